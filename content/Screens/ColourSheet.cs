using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The colour box: a palette for parts, and one for skin. Its first frame is closed.</summary>
static class ColourSheet
{
    const int Colours = 120, Skins = 50;

    /// <summary>Where the clip stands. The game moves swatches to its x 300 when they are not to be seen: off the stage from here.</summary>
    public const float X = 600;

    static (float X, float Y) Swatch(int n, int columns) => (308 + 24 * (n % columns), 100 + 24 * (n / columns));

    static Clip Mark(string @class, int count, int columns)
    {
        var clip = OneOf(@class, count, n => Round(-2, -2, 24, 24, 6, Seen(Accent), 3).At(Swatch(n - 1, columns).X, Swatch(n - 1, columns).Y));
        clip[count + 1] = [];
        return clip;
    }

    static readonly Clip part = Mark("colorpiicck_4951", Colours, 15), skin = Mark("slelelctocloksin_4955", Skins, 10);

    static Frame Sheet(string title, int count, int columns, SKColor[] colours, Clip mark, string catcher) =>
    [
        Seen(El("panel", 290, 56, 30 + 24 * columns, 90 + 24 * (count / columns))),
        Seen(Label(title, 308, 80, 14)),
        // touches no swatch when it lies between two
        Named("hitter", new Clip(Round(-1, -1, 2, 2, 0, White)), 296, 66),
        .. Enumerable.Range(0, count).Select(n =>
            Named($"colorbt{n + 1}", new Clip(Round(0, 0, 20, 20, 5, colours[n])), Swatch(n, columns).X, Swatch(n, columns).Y)),
        Named("coloron", mark),
        Area(catcher, 304, 96, 24 * columns + 4, 24 * (count / columns) + 4),
    ];

    public static readonly Clip Clip = new("colorwheelbox_4949")
    {
        [1] = [],
        [2] = OnStage(
        [
            .. Sheet("Colours", Colours, 15, Palettes.Parts, part, "mouseclicka"),
            Button("removebt", Seen(Push(308, 300, 100, 34, "No colour", size: 11))),
            Button("closebta", Seen(El("close", 636, 60, 42, 42))),
            Named("hideskin", new Clip() { [1] = [] }, Parked),
        ]),
        [3] = OnStage([.. Sheet("Skin", Skins, 10, Palettes.Skins, skin, "mouseclickb"), Button("closebtb", Seen(El("close", 516, 60, 42, 42)))]),
    };

    static Frame OnStage(Frame frame) => [.. frame.Select(thing => thing.At(-X, 0))];
}
