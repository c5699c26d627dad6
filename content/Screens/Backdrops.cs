using System.Numerics;
using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>
/// The numbered backgrounds: each painting and pattern, then the same at other hours of the day, and mirrored.
/// Number 22 is plain white.
/// </summary>
static class Backdrops
{
    const int Count = 600, White = 22, OnPage = 25;

    /// <summary>A new painting is a file among the art and a name here.</summary>
    static readonly string[] paintings = ["home", "classroom", "park", "street", "bedroom", "beach", "festival", "title"];

    static readonly Drawing[] scenes = [.. paintings.Select(Scene), .. Patterns.All];

    // how the hour changes a painting's colours
    static readonly Tint[] hours =
    [
        new(0.96f, 0.76f, 0.78f, 1, 16, 12, 24),          // evening
        new(0.45f, 0.52f, 0.68f, 1, 2, 8, 42),            // night
        new(0.92f, 0.88f, 0.94f, 1, 26, 14, 16),          // dawn
        new(0.74f, 0.82f, 0.86f, 1, 10, 14, 22),          // rain
        new(1.02f, 0.92f, 0.72f, 1, 8, 6, 4),             // late sun
        new(0.66f, 0.54f, 0.82f, 1, 22, 6, 46),           // dusk
        new(0.8f, 0.94f, 0.98f, 1, 30, 22, 20),           // snow light
        new(0.34f, 0.36f, 0.5f, 1, 4, 4, 26),             // deep night
    ];

    /// <summary>Daylight and the hours.</summary>
    static int Lights => 1 + hours.Length;

    static readonly Picture[]
        whole = [.. scenes.Select(scene => new Picture(Window(0, 0, 850, 500, scene, 0)))],
        small = [.. scenes.Select(scene => new Picture(Window(0, 0, 143, 84, scene.At(0, 0, 143 / 850f), 8)))];

    /// <summary>All scenes by day first. From then on neighbours differ in their hour, too; after all combinations they begin again.</summary>
    static Placed Show(int number, Picture[] pictures, float width)
    {
        int n = (number > White ? number - 2 : number - 1) % (scenes.Length * Lights * 2);
        int scene = n % scenes.Length, round = n / scenes.Length;
        return new(pictures[scene])
        {
            Tint = round % Lights == 0 ? Tint.None : hours[(round + scene) % hours.Length],
            Matrix = round >= Lights ? new Matrix3x2(-1, 0, 0, 1, width, 0) : Matrix3x2.Identity,
        };
    }

    public static readonly Clip Clip = OneOf("skitbgs_4817", Count, n => n == White
        ? Round(0, 0, 850, 500, 0, SKColors.White)
        : Show(n, whole, 850));

    /// <summary>The same frames in 143 × 84, with round corners.</summary>
    public static readonly Clip Thumbnails = OneOf("", Count, n => n == White ? Round(0, 0, 143, 84, 8, SKColors.White) : Show(n, small, 143));

    /// <summary>The pictures of a picker's page, five in a row.</summary>
    public static readonly Clip Pages = MakePages();

    static Clip MakePages()
    {
        var pages = new Clip();
        for (int page = 0; page < Count / OnPage; page++)
            pages[page + 1] =
            [
                .. Grid(OnPage, 5, 56, 64, 149, 87, (x, y, n) => Round(x - 2, y - 2, 147, 88, 10, SKColors.White)),
                .. Grid(OnPage, 5, 56, 64, 149, 87, (x, y, n) => Number(page, n) == White
                    ? Round(x, y, 143, 84, 8, SKColors.White)
                    : Show(Number(page, n), small, 143).At(x, y)),
            ];
        return pages;
    }

    static int Number(int page, int n) => page * OnPage + n + 1;
}

/// <summary>The picker of backgrounds. The game shows it smaller, below a header of its own: hence a sheet beyond the stage.</summary>
static class SceneSheet
{
    /// <summary>The open picker, for every screen that has one.</summary>
    public static Frame Open =>
    [
        El("sheet", -60, -70, 970, 580),
        Label("Choose a scene", 58, 35, 19),
        Named("allbgs", Backdrops.Pages),
        Words("pagex", 740, 35, 70, 14),
        .. Grid(25, 5, 56, 64, 149, 87, (x, y, n) => Area($"bgbt{n + 1}", x, y, 143, 84)),
        Button("leftbt", Back("arrow", 8, 200, 42, 150)),
        Button("rightbt", El("arrow", 800, 200, 42, 150)),
        Button("closebt", El("close", 800, 12, 42, 42)),
    ];

    public static readonly Clip Clip = new("bgshoow_4972") { [1] = [], [2] = Open };
}
