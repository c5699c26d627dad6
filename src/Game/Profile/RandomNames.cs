namespace Plumiver.Game;

/// <summary>Names for players who can't think of one.</summary>
static class RandomNames
{
    /// <summary>All names, in the order of the alphabet.</summary>
    public static readonly string[] GRN_NAMES = DataFile.Lines("names.txt");

    public static string Draw() => GRN_NAMES[Dice.Roll(GRN_NAMES.Length) - 1];
}
