namespace Plumiver.Game;

/// <summary>The addresses behind the credits, from one list that a maintainer can fill in.</summary>
static class Links
{
    static readonly Lazy<string[]> all = new(Read);

    public const int Credits = 23, People = 35;

    /// <summary>Stands where somebody has a single address.</summary>
    public const string None = "aaa";

    /// <summary>One for each button of the credits.</summary>
    public static string OfCredits(int row) => all.Value[row - 1];

    /// <summary>Each name of the list has a page (side 1) and pictures (side 2).</summary>
    public static string OfPerson(int row, int side) => all.Value[Credits + (row - 1) * 2 + side - 1];

    static string[] Read()
    {
        using var reader = new StreamReader(typeof(Links).Assembly.GetManifestResourceStream("links.txt")!);
        string[] links = [.. reader.ReadToEnd().Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Where(l => l[0] != '#')];
        return links.Length == Credits + People * 2 ? links : throw new InvalidDataException($"{links.Length} links, not {Credits + People * 2}");
    }
}
