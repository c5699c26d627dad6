namespace Plumiver.Game;

/// <summary>The addresses outside the game, from one list that a maintainer can fill in.</summary>
static class Links
{
    static readonly Lazy<string[]> all = new(Read);

    public const int Credits = 23, People = 35;
    const int Banner = 2, Gift = 2, Count = Credits + People * 2 + Banner + Gift;

    /// <summary>Stands where somebody has a single address.</summary>
    public const string None = "aaa";

    /// <summary>One for each button of the credits.</summary>
    public static string OfCredits(int row) => all.Value[row - 1];

    /// <summary>Each name of the list has a page (side 1) and pictures (side 2).</summary>
    public static string OfPerson(int row, int side) => all.Value[Credits + (row - 1) * 2 + side - 1];

    /// <summary>One for each slide of the home screen's banner, from 0.</summary>
    public static string OfBanner(int slide) => all.Value[Credits + People * 2 + slide];

    /// <summary>The gift panel's two: the page of our friends, and the one where characters are rated.</summary>
    public static string Friends => all.Value[^2];
    public static string Rating => all.Value[^1];

    static string[] Read()
    {
        string[] links = DataFile.Lines("links.txt");
        return links.Length == Count ? links : throw new InvalidDataException($"{links.Length} links, not {Count}");
    }
}
