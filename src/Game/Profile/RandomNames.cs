namespace Plumiver.Game;

/// <summary>Names for players who can't think of one.</summary>
static class RandomNames
{
    /// <summary>All names, in the order of the alphabet.</summary>
    public static readonly string[] All = Read();

    public static string Draw() => All[Dice.Roll(All.Length) - 1];

    static string[] Read()
    {
        using var reader = new StreamReader(typeof(RandomNames).Assembly.GetManifestResourceStream("names.txt")!);
        return reader.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
    }
}
