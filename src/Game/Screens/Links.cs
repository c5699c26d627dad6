namespace Plumiver.Game;

/// <summary>The addresses outside the game, from one list that a maintainer can fill in.</summary>
static class Links
{
    static readonly Lazy<string[]> all = new(Read);

    public const int Credits = 23, People = 35, Banner = 2;

    /// <summary>Stands where somebody has a single address.</summary>
    public const string None = "aaa";

    /// <summary>One for each button of the credits.</summary>
    public static string OfCredits(int row) => all.Value[row - 1];

    /// <summary>Each name of the list has a page (side 1) and pictures (side 2).</summary>
    public static string OfPerson(int row, int side) => all.Value[Credits + (row - 1) * 2 + side - 1];

    /// <summary>One for each slide of the home screen's banner, from 0.</summary>
    public static string OfBanner(int slide) => all.Value[Credits + People * 2 + slide];

    static string[] Read()
    {
        using var reader = new StreamReader(typeof(Links).Assembly.GetManifestResourceStream("links.txt")!);
        string[] links = [.. reader.ReadToEnd().Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Where(l => l[0] != '#')];
        const int Count = Credits + People * 2 + Banner;
        return links.Length == Count ? links : throw new InvalidDataException($"{links.Length} links, not {Count}");
    }
}
