namespace Plumiver.Game;

/// <summary>Names for players who can't think of one.</summary>
static class RandomNames
{
    /// <summary>All names, in the order of the alphabet.</summary>
    public static readonly string[] All = DataFile.Lines("names.txt");

    public static string Draw() => All[Dice.Roll(All.Length) - 1];
}
