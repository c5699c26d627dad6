using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>
/// A row of the customisation box: a part between two arrows, most with two colours beside it.
/// Its clip lies below the preview and the texts, and these below the areas that take the presses.
/// </summary>
static class PartRow
{
    const float Left = -112, Top = -54, Right = 173, WellLeft = -70;

    static readonly Clip flat = new("coolorsal_4879") { [1] = [Round(-20, -17, 40, 34, 6, White)] };

    /// <summary>A box that turns into one flat colour. The second frame stands for "none".</summary>
    public static readonly Clip ColourBox = new("allcoolrsin_4878")
    {
        [1] = [.. Swatch(false)],
        [2] = [.. Swatch(true)],
    };

    /// <summary>The colour button that the game makes more of, as large as the boxes of a row.</summary>
    public static readonly Clip ColourButton = new("colorsmol_4914") { [1] = [.. Swatch(false)] };

    static IEnumerable<Placed> Swatch(bool none) =>
    [
        Round(-24, -21, 48, 42, 9, SKColor.Parse("#5F2C5E")),
        Round(-22.4f, -19.4f, 44.8f, 38.8f, 7.6f, White),
        Named("colx", flat),
        none ? Line("M-12 10L12 -10", SKColor.Parse("#DF4F89"), 4) : Line("M-14 -12H-4", White.WithAlpha(166), 2),
    ];

    static float WellWidth(bool colours) => colours ? 146 : 201;
    static float RightArrow(bool colours) => WellLeft + WellWidth(colours) + 6;

    /// <summary>The colour boxes in their sockets, which are what remains while the part isn't worn. The game lays its column between them.</summary>
    static Frame Sockets() =>
    [
        El("well", 124, -46, 46, 40), El("well", 124, 6, 46, 40),
        Named("colbox1", ColourBox, 147, -26).Keep(), Named("colbox2", ColourBox, 147, 26).Keep(),
    ];

    static Clip Ground(string @class, bool colours)
    {
        float arrow = RightArrow(colours);
        Frame Show(bool left, bool right) =>
        [
            .. Card(Left, Top, Right - Left, 113),
            El("card-head", Left, Top, Right - Left, 34),
            left ? Pressed(-106, -15, 30, 68, -1) : Back("arrow", -106, -15, 30, 68),
            right ? Pressed(arrow, -15, 30, 68, 1) : El("arrow", arrow, -15, 30, 68),
            El("well", WellLeft, -15, WellWidth(colours), 68),
            .. colours ? [.. Sockets()] : (Placed[])[],
        ];
        return new(@class) { [1] = Show(false, false), [2] = Show(true, false), [3] = Show(false, true) };
    }

    public static Drawing Pressed(float x, float y, float width, float height, int way)
    {
        var arrow = El("button-down", 0, 0, width, height) + Chevron(width / 2, height / 2, 13);
        return (way < 0 ? arrow.Mirrored() : arrow).At(x, y);
    }

    static readonly Clip withColours = Ground("doublecolorposts_4921", true), without = Ground("categorry_4911", false);

    static readonly float[] lefts = [375, 669], tops = [118, 237, 357];

    /// <summary>The rows of these parts, two by two.</summary>
    public static Frame Rows(string parts) => Place(parts, n => (lefts[n % 2], tops[n / 2]));

    /// <summary>The rows of these parts, below each other.</summary>
    public static Frame Column(string parts) => Place(parts, n => (lefts[0], tops[n]));

    static Frame Place(string parts, Func<int, (float X, float Y)> place) =>
    [
        .. parts.Split(' ').SelectMany((name, n) =>
            Row(PartCategory.All.Single(part => part.Name == name)).Select(thing => thing.At(place(n).X, place(n).Y))),
    ];

    static Frame Row(PartCategory part)
    {
        bool colours = part.Swatches.Length > 0;
        string name = part.NameInBox;

        // the game puts the eyebrows' colour before their name
        float indent = name == "eyebrows" ? 30 : 0;
        return
        [
            Named(part.RowClip, colours ? withColours : without),
            Named(part.PreviewClip, colours ? Previews.Row : Previews.PlainRow, WellLeft + WellWidth(colours) / 2, 19.4f),
            Words(part.TextField, -101 + indent, -36.5f, 156 - indent, 13, align: Align.Left, text: part.Label),

            Area($"left{name}bt", -106, -15, 30, 68),
            Area($"right{name}bt", RightArrow(colours), -15, 30, 68),
            Area($"{name}bt", WellLeft, -15, WellWidth(colours), 68),
            .. part.Swatches.Select((colour, n) =>
                AreaRound(ColourChoice.All.Single(choice => choice.Name == colour.Name).Button, 147, -26 + 52 * n, 48, 42)),
        ];
    }
}
