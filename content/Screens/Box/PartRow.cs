using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>
/// A row of the customisation box: a part between two arrows, most with two colours beside it.
/// Its clip lies below the preview and the texts, and these below the areas that take the presses.
/// </summary>
sealed record PartRow(string Part, string Title, bool Colours = true)
{
    const float Left = -112, Top = -54, Right = 173;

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
        Round(-24, -21, 48, 42, 9, SkiaSharp.SKColor.Parse("#5F2C5E")),
        Round(-22.4f, -19.4f, 44.8f, 38.8f, 7.6f, White),
        Named("colx", flat),
        none ? Line("M-12 10L12 -10", SkiaSharp.SKColor.Parse("#DF4F89"), 4) : Line("M-14 -12H-4", White.WithAlpha(166), 2),
    ];

    static Clip Ground(string @class, bool colours)
    {
        float arrow = colours ? 82 : 137;
        Frame Show(bool left, bool right) =>
        [
            .. Card(Left, Top, Right - Left, 113),
            El("card-head", Left, Top, Right - Left, 34),
            left ? Pressed(-106, -15, 30, 68, -1) : Back("arrow", -106, -15, 30, 68),
            right ? Pressed(arrow, -15, 30, 68, 1) : El("arrow", arrow, -15, 30, 68),
            El("well", -70, -15, colours ? 146 : 201, 68),
            .. colours ? [Named("colbox1", ColourBox, 147, -26).Keep(), Named("colbox2", ColourBox, 147, 26).Keep()] : (Placed[])[],
        ];
        return new(@class) { [1] = Show(false, false), [2] = Show(true, false), [3] = Show(false, true) };
    }

    public static Drawing Pressed(float x, float y, float width, float height, int way)
    {
        var arrow = El("button-down", 0, 0, width, height) + Chevron(width / 2, height / 2, 13);
        return (way < 0 ? arrow.Mirrored() : arrow).At(x, y);
    }

    static readonly Clip withColours = Ground("doublecolorposts_4921", true), without = Ground("categorry_4911", false);

    // ---- names that break the pattern -----------------------------------------------------------------------

    string Clip => Part == "accessory" ? "accx" : Part + "x";
    string Show => Part == "frontweapon" ? "weaponshow" : Part + "show";
    (string, string) ColourButtons => Part switch
    {
        "eyes" => ("lefteyecolorbt", "righteyecolorbt"),
        "pupil" => ("leftpupilcolorbt", "rightpupilcolorbt"),
        _ => ($"{Part}colorbt1", $"{Part}colorbt2"),
    };

    // hair, mouth and eyebrows stand in the same clip as the picker's cells
    Clip Preview => Colours ? Previews.Row : Previews.Cell;

    Frame Pictures(float x, float y) =>
    [
        Named(Clip, Colours ? withColours : without, x, y),
        Named(Show, Preview, x + (Colours ? 3 : 30), y + 19, 0.95f),
        Words(Part + "txt", x - 101, y - 36.5f, 156, 13, align: Align.Left, text: Title),
    ];

    Frame Buttons(float x, float y)
    {
        var (first, second) = ColourButtons;
        return
        [
            Area($"left{Part}bt", x - 106, y - 15, 30, 68),
            Area($"right{Part}bt", x + (Colours ? 82 : 137), y - 15, 30, 68),
            Area($"{Part}bt", x - 70, y - 15, Colours ? 146 : 201, 68),
            .. Colours ? [Area(first, x + 123, y - 47, 48, 42), Area(second, x + 123, y + 5, 48, 42)] : (Placed[])[],
        ];
    }

    static readonly float[] lefts = [375, 669], tops = [118, 237, 357];

    /// <summary>Up to six rows, two by two.</summary>
    public static Frame Rows(params PartRow[] rows) =>
    [
        .. rows.SelectMany((row, n) => row.Pictures(lefts[n % 2], tops[n / 2])),
        .. rows.SelectMany((row, n) => row.Buttons(lefts[n % 2], tops[n / 2])),
    ];

    /// <summary>Up to three rows below each other.</summary>
    public static Frame Column(params PartRow[] rows) =>
    [
        .. rows.SelectMany((row, n) => row.Pictures(lefts[0], tops[n])),
        .. rows.SelectMany((row, n) => row.Buttons(lefts[0], tops[n])),
    ];
}
