namespace Plumiver.Tables;

/// <summary>Something that the game is made with.</summary>
/// <param name="Icon">Empty for what has no tile on the credits' first page.</param>
sealed record Credit(string Icon, string Name, string Role, string Page, string Licence);

/// <summary>The addresses outside the game. They come from one list, which gives the credits their words too.</summary>
static class Links
{
    /// <summary>How many buttons the two pages of the credits have; those beyond the list are parked.</summary>
    public const int Credits = 23, People = 35;

    /// <summary>Stands where there is no address.</summary>
    public const string None = "aaa";

    public static readonly Credit[] All = [.. DataFile.Lines("credits.txt")
        .Select(line => line.Split('|', StringSplitOptions.TrimEntries))
        .Select(cells => new Credit(cells[0], cells[1], cells[2], cells[3], cells.ElementAtOrDefault(4) ?? None))];

    public static readonly Credit[] Tiles = Array.FindAll(All, credit => credit.Icon != "");

    /// <summary>One for each button of the credits.</summary>
    public static string OfCredits(int button) => Tiles.ElementAtOrDefault(button - 1)?.Page ?? None;

    /// <summary>Each name of the list has a page (side 1) and a licence (side 2).</summary>
    public static string OfPerson(int row, int side) => All.ElementAtOrDefault(row - 1) is { } credit ? side == 1 ? credit.Page : credit.Licence : None;

    /// <summary>One for each slide of the home screen's banner, from 0: a program to draw with, and the letters of the game.</summary>
    public static string OfBanner(int slide) => slide == 0 ? "https://www.gimp.org/" : PageOf("Comfortaa");

    /// <summary>The gift panel's two.</summary>
    public static string Friends => PageOf("SDL");
    public static string Rating => PageOf("Skia");

    static string PageOf(string name) => All.First(credit => credit.Name == name).Page;
}
