using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>What clothes are cut from: their colours, the ends of limbs, and the larger pieces.</summary>
static partial class Notions
{
    public const string c1 = "c1", c3 = "c3", white = "white", gold = "gold", dark = "dark";
    public const string steel = "steel", wood = "wood", dough = "dough", leaf = "leaf", berry = "berry";

    public static readonly (double X, double Y) None = Piece.None;

    // ---- skin

    /// <summary>Light on skin, beside a line that a dark skin would swallow.</summary>
    public const string SkinLight = "#ffc4b0";

    /// <summary>The line of bare skin: the game's flat colour over a warm one, so that it never looks grey.</summary>
    public static Layer[] SkinLine(params SKPath[] paths) => [new("warm", paths), new("c2", paths, alpha: 0.62)];

    // ---- limbs

    public static SKPath Above(double y) => Box(-80, y - 90, 160, 90);
    public static SKPath Below(double y) => Box(-80, y, 160, 90);

    /// <summary>
    /// The end of an upper piece at a joint y: its sides stop there, and discs cover the joint without a line.
    /// A disc is one line smaller than the round, outlined top of the lower piece, so no gap opens at any angle.
    /// </summary>
    public static SKPath Ending(SKPath fill, double y, params (double X, double Radius)[] discs) =>
        Join([Cut(fill, [Below(y), .. discs is [var (_, r)] ? Corners(r, y) : []]), .. discs.Select(d => Ellipse(d.X, y, d.Radius - 1.2))]);

    /// <summary>Without these corners the line of a limb ends in a point: inside a bent elbow or knee it reads as a crease.</summary>
    static SKPath[] Corners(double r, double y) =>
        [.. new[] { -1, 1 }.Select(side =>
            Sized(Shape($"{r + 0.3},{y - 5}! {r - 0.3},{y - 2.2} {r - 1.4},{y + 0.1}! {r + 3},{y + 0.1}!"), side, 1))];

    /// <summary>A piece that goes on below the joint y.</summary>
    public static Piece Upper(string fill, double y, (double X, double Radius)[] discs, (double X, double Y)? side = null,
        Line[]? ink = null, string on = c1)
    {
        var whole = Shape(fill);
        return Ended(new(whole, on, ink, None, None), new(whole, y, discs, side ?? (2.6, 0)));
    }

    /// <summary>Line and shade are those of the whole limb, so that the lower piece carries both on without a step.</summary>
    public static Piece Ended(Piece piece, Stump end) => piece with
    {
        Fill = Ending(end.Whole, end.Y, end.Discs),
        Shade = [Side(end.Whole, end.Side.X, end.Side.Y)],
        Outline = Meet(Rim(end.Whole, 1.3), Above(end.Y)),
        End = end,
    };

    // ---- clothes

    /// <summary>The body is turned a little, so its front lies beside its middle.</summary>
    public const double Midline = -0.8;

    /// <summary>The head looks to the left, so the middle of its hair lies to the right.</summary>
    public const double HairMiddle = 13;

    /// <summary>The shape of a plain belt.</summary>
    public const string beltLine = "-15,-16! -15.4,-10.2! 0,-8 14.6,-10.2! 14,-16! 0,-13.8";

    /// <summary>A skirt that hangs from the waist: w wide at its hem, which ends in folds.</summary>
    /// <param name="dip">how far the hem hangs between two folds</param>
    public static Piece Skirt(double w, double length, int folds = 4, string on = c1, double dip = 3, double waist = 12.4, double top = -20,
        double side = 4)
    {
        double middle = top + (length - top) * 0.5, broad = waist * 0.5 + w * 0.5;
        double Hem(double x) => length + 4 * (1 - x * x / w / w);
        double Fold(int i) => -w + 2 * w * i / folds;
        var hem =
            Enumerable.Range(1, folds).Select(i => $"{Fold(i) - w / folds},{Hem(Fold(i) - w / folds) + dip} {Fold(i)},{Hem(Fold(i))}!");
        return new(
            $"{-waist},{top}! {-broad},{middle} {-w},{length}! {string.Join(' ', hem)} {broad},{middle} {waist - 0.6},{top}! 0,{top + 2}",
            on,
            [.. Enumerable.Range(1, folds - 1)
                .Select(i => (Line)$"{Fold(i)},{Hem(Fold(i))},.6 {Fold(i) * 0.84},{middle},.5 {Fold(i) * 0.55},{top + 9},0")],
            (side, 0), Line: 1.2, Open: [Above(top + 2)]);
    }

    /// <summary>One tier of a frilled skirt, from its upper edge y down.</summary>
    public static Piece Tier(double y, double w, double h, string on) => new(
        $"{-w},{y}! {-w * 1.16},{y + h * 0.5} {-w * 1.34},{y + h}! {-w * 0.98},{y + h + 3} {-w * 0.62},{y + h + 1.4}! "
        + $"{-w * 0.3},{y + h + 4} 0,{y + h + 2.2}! "
        + $"{w * 0.3},{y + h + 4} {w * 0.62},{y + h + 1.4}! {w * 0.98},{y + h + 3} {w * 1.34},{y + h}! "
        + $"{w * 1.16},{y + h * 0.5} {w},{y}! 0,{y + 1.6}",
        on, [.. new[] { -0.62, 0, 0.62 }.Select(k => Ribbon($"{w * k},{y + h + 1.8},.5 {w * k * 0.94},{y + h * 0.5},0"))], (3, 0));

    /// <summary>A band round a limb that is r wide at y.</summary>
    public static Piece Strap(double r, double y, string on = c3, double width = 1.4) =>
        new(Ribbon($"{-r},{y},{width} 0,{y + 1.6},{width} {r},{y},{width}", true), on, Side: None, Drop: (0.4, 1), Line: 0.5);

    public static Piece Pocket(double x, double y, double width = 7, string on = c1) =>
        Inset(Even($"{width / 2},{y}! {width / 2},{y + width * 0.8}! 0,{y + width * 1.05}!", x), on,
            Seams($"{x - width},{y + 2.4} {x + width},{y + 2.4}", 0.3));

    /// <summary>Buttons down the front.</summary>
    public static IEnumerable<Piece> Buttons(double x, double from, double step, int count, string on = gold, double r = 1.3) =>
        Enumerable.Range(0, count).Select(i => new Piece(Ellipse(x, from + i * step, r), on, Side: None, Line: 0.5, Drop: (0.4, 0.6)));

    /// <summary>Fur along a line.</summary>
    public static Piece Fur(double from, double to, double y, double r, string on = white)
    {
        int count = (int)((to - from) / r / 1.3);
        var tufts = Enumerable.Range(0, count + 1).Select(i => Ellipse(from + (to - from) * i / count, y + 3 * Math.Sin(Math.PI * i / count),
            r));
        return new(Join(tufts), on, Side: (1, 1.4), Line: 0.7);
    }

    /// <summary>Stripes of the second colour across a piece.</summary>
    public static Piece Stripes(SKPath on, double from, double step, double width, int count, double bend = 2) => new Piece(
        Meet(Join(Enumerable.Range(0, count)
            .Select(i => Ribbon($"-40,{from + i * step},{width} 0,{from + i * step + bend},{width} 40,{from + i * step},{width}", true))),
            on),
        c3).Flat;

    /// <summary>Checks of fine lines over broad bands.</summary>
    public static Piece[] Checks(Piece cloth, double step, string on = c3) =>
    [
        Dyed(Merged(Repeated("-40,-57 0,-55 40,-57", (int)(100 / step), 0, step, step * 0.17)), on, cloth.Fill.Path),
        Dyed(Merged(Repeated("-27,-70 -27,60", (int)(56 / step) + 1, step, 0, 0.55)), white, cloth.Fill.Path),
    ];

    /// <summary>A band along the lower edge of a piece, so far above it.</summary>
    public static Piece Border(Piece cloth, double above, double width, string on = c3)
    {
        var whole = cloth.Fill.Path;
        return Dyed(Cut(Moved(whole, 0, -above), Moved(whole, 0, -above - width), Above(whole.TightBounds.Bottom - above - width - 9)), on,
            whole);
    }
}
