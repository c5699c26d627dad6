using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The colour box: a palette for parts, and one for skin. It covers its tab, and the theme doesn't reach it.</summary>
static class ColourSheet
{
    /// <summary>Where the clip stands. The game moves swatches to its x 300 when they are not to be seen: off the stage from here.</summary>
    public const float X = 600;

    /// <summary>The palettes count their hues in tens: each ten is a column, so that like hues stand in a row.</summary>
    sealed record Board(string Title, SKColor[] Colours, float Left, string MarkClass, string Catcher)
    {
        const int Rows = 10;
        const float Margin = 12, Top = 64, Right = 844, Gap = 3, RowHeight = 35, Height = RowHeight - Gap;

        float ColumnWidth => (Right - Left - Margin) / (Colours.Length / Rows);
        float Width => ColumnWidth - Gap;

        SKRect Cell(int number) =>
            SKRect.Create(Left + Margin + ColumnWidth * ((number - 1) / Rows), Top + RowHeight * ((number - 1) % Rows), Width, Height);

        public Frame Content =>
        [
            // the probe that follows the pointer: narrower than the gaps, so that it never touches two swatches
            Named("hitter", new Clip(Round(-1, -1, 2, 2, 0, White)), Left + Margin, Top),
            Seen(El("sheet", Left, 0, 859 - Left, 424)),
            Seen(Awning(Left, 0, 859 - Left)),
            Seen(Label(Title, Left + 16, 34, 19)),
            .. Enumerable.Range(1, Colours.Length).Select(n => Named($"colorbt{n}", Swatch(Colours[n - 1]), Cell(n).Left, Cell(n).Top)),
            Named("coloron", Mark()),
            Area(Catcher, Left + Margin, Top, Right - Left - Margin, RowHeight * Rows),
        ];

        Clip Swatch(SKColor colour) => new(Round(0, 0, Width, Height, 7, Seen(Ink).WithAlpha(70)) + Round(1, 1, Width - 2, Height - 2, 6, colour));

        Clip Mark()
        {
            var ring = Round(0, 0, Width, Height, 7, Seen(Accent), 5) + Round(1.5f, 1.5f, Width - 3, Height - 3, 5.5f, White, 2);
            var clip = OneOf(MarkClass, Colours.Length, n => ring.At(Cell(n).Left, Cell(n).Top));
            clip[Colours.Length + 1] = [];
            return clip;
        }

        /// <summary>What stands in the place of a swatch that is taken away.</summary>
        public Drawing Hole(int number) => Seen(Line("M-5 -5L5 5M5 -5L-5 5", Accent, 2)).At(Cell(number).MidX, Cell(number).MidY);
    }

    static readonly Board parts = new("Colours", Palettes.Parts, 259, "colorpiicck_4951", "mouseclicka");
    static readonly Board skins = new("Skin", Palettes.Skins, 407, "slelelctocloksin_4955", "mouseclickb");

    static readonly Clip noSkin = new(
    [
        Seen(Text("Shirts and pants can't have the colour of the skin.", 788, 35, 11, Accent, Align.Right)),
        .. SkinTones.Swatches.Select(n => (Placed)parts.Hole(n)),
    ]);

    static Placed Close(string name) => Button(name, Seen(El("close", 801, 14, 42, 42)));

    public static readonly Clip Clip = new("colorwheelbox_4949")
    {
        [1] = [],
        [2] = OnStage(
        [
            .. parts.Content,
            Named("hideskin", noSkin),
            Button("removebt", Seen(Push(651, 18, 140, 33, "No colour", "bin"))),
            Close("closebta"),
        ]),
        [3] = OnStage([.. skins.Content, Close("closebtb")]),
    };

    static Frame OnStage(Frame frame) => [.. frame.Select(thing => thing.At(-X, 0))];
}
