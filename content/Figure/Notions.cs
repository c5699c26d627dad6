using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>The small pieces that clothes and things are put together from, each with the light and line that suit it.</summary>
static partial class Notions
{
    // ---- shapes

    /// <summary>A symmetric shape from one of its halves, top to bottom.</summary>
    public static SKPath Even(string half, double axis = 0)
    {
        var points = Curve.Points(half);
        var other = points.Where(p => p.X != 0).Reverse().Select(p => p with { X = -p.X });
        return Moved(Curve.Outline([.. points, .. other]), axis, 0);
    }

    public static SKPath Slab(double x, double y, double width, double height, double corner = 2) =>
        Paths.Drawn(path => path.AddRoundRect(SKRect.Create((float)x, (float)y, (float)width, (float)height), (float)corner, (float)corner));

    /// <summary>Round puffs, each written "x,y,radius".</summary>
    public static SKPath Puffs(string puffs) => Join(Curve.Points(puffs).Select(p => Ellipse(p.X, p.Y, p.W)));

    /// <summary>A line of one width through points "x,y".</summary>
    public static SKPath Wire(string points, double width, bool flat = false) =>
        Curve.Ribbon([.. Curve.Points(points).Select(p => p with { W = width })], flat);

    /// <summary>Seams and folds, parted by bars: "x,y x,y | x,y x,y".</summary>
    public static Line[] Seams(string lines, double width = 0.4) => [.. lines.Split('|').Select(line => Wire(line, width))];

    /// <summary>One seam again and again, each a step further.</summary>
    public static Line[] Repeated(string line, int count, double stepX, double stepY, double width = 0.4) =>
        [.. Enumerable.Range(0, count).Select(i => Moved(Wire(line, width), i * stepX, i * stepY))];

    public static SKPath Merged(Line[] lines) => Join(lines.Select(line => line.Path));

    // ---- pieces

    public static Piece Tube(string points, double width, string on = c1, bool flat = false) =>
        new(Wire(points, width, flat), on, Side: (width * 0.45, width * 0.25), Drop: (0.6, 1), Line: Math.Min(0.9, 0.25 + width * 0.2));

    public static Piece Hoop(double x, double y, double r, double thickness, string on = gold, double? ry = null) =>
        new(Cut(Ellipse(x, y, r, ry), Ellipse(x, y, r - thickness, (ry ?? r) - thickness)), on, Side: None, Drop: (0.5, 0.8), Line: 0.5);

    public static Piece Ball(double x, double y, double r, string on = c1) => new(
        Ellipse(x, y, r), on, Side: (r * 0.2, r * 0.16), Drop: (0.6, 1), Line: Math.Min(0.95, 0.35 + r * 0.06),
        Shine: [Ellipse(x - r * 0.4, y - r * 0.45, r * 0.28, r * 0.16, -40)]);

    /// <summary>A small piece that is sewn on or let in: a fine line, little shadow.</summary>
    public static Piece Inset(Form shape, string on = c3, Line[]? ink = null) => new(shape, on, ink, (0.7, 0.4), (0.4, 0.7), Line: 0.55);

    /// <summary>Colour without a line, kept inside a shape if one is given.</summary>
    public static Piece Dyed(Form shape, string on = c3, SKPath? inside = null) =>
        new Piece(inside == null ? shape.Path : Meet(shape.Path, inside), on).Flat;

    public static Piece Jewel(double x, double y, double r, string on = c3) => new(
        $"{x},{y - r * 1.25}! {x + r},{y}! {x},{y + r * 1.25}! {x - r},{y}!", on, Side: None, Drop: (0.4, 0.7),
        Line: Math.Min(0.9, 0.3 + r * 0.07),
        Shade: [Box(x, y - 2 * r, 2 * r, 4 * r)], Shine: [Box(x - r, y - 2 * r, r, 2 * r)]);

    /// <summary>A leaf, petal or feather that grows from x, y; upwards, unless it is turned.</summary>
    public static Piece Frond(double x, double y, double length, double degrees, string on = leaf, double breadth = 0.26) => new(
        Moved(Turned(Even($"0,{-length}! {length * breadth},{-length * 0.45} 0,0!"), degrees), x, y), on,
        [Moved(Turned(Ribbon($"0,0,.4 0,{-length * 0.75},0"), degrees), x, y)], (length * 0.06, 0.4), (0.5, 0.8),
        Line: Math.Min(0.9, 0.3 + length * 0.03));

    public static Piece Smiley(double x, double y, double size = 1) => Dyed(
        Moved(Sized(Join(Ellipse(-4, 0, 1.1, 1.4), Ellipse(4, 0, 1.1, 1.4), Wire("-1.6,1.8 0,3 1.6,1.8", 0.4)), size), x, y), dark);

    /// <summary>A flame that stands on x, y.</summary>
    public static Piece[] Blaze(double x, double y, double size, string on = c3) => Set(x, y, 0, size,
        new("0,0 -8,-5 -9,-14 -6,-21! -3.6,-16! -1,-24 2,-32! 7,-22 10,-12 7,-4", on, Drop: None, Line: 0.6),
        Dyed("0,-2 -4.6,-6 -3,-12 1,-19! 4,-11 4.6,-5", gold));

    // ---- pieces elsewhere

    /// <summary>A piece with all its shapes changed, but for its end at a joint: <see cref="Physique"/> lays that anew.</summary>
    public static Piece Mapped(Piece piece, Func<SKPath, SKPath> map) => piece with
    {
        Fill = map(piece.Fill.Path),
        Ink = piece.Ink?.Select(line => (Line)map(line.Path)).ToArray(),
        Shine = piece.Shine?.Select(line => (Line)map(line.Path)).ToArray(),
        Glint = piece.Glint?.Select(line => (Line)map(line.Path)).ToArray(),
        Shade = piece.Shade?.Select(form => (Form)map(form.Path)).ToArray(),
        Outline = piece.Outline is { } outline ? map(outline) : null,
        Open = piece.Open?.Select(map).ToArray(),
    };

    /// <summary>Pieces drawn round 0,0, sized, turned and set down at x, y.</summary>
    public static Piece[] Set(double x, double y, double degrees, double size, params Piece[] pieces) =>
        [.. pieces.Select(piece => Mapped(piece, path => Moved(Turned(Sized(path, size), degrees), x, y)))];

    /// <summary>A piece and its mirror image; the light stays on the left.</summary>
    public static Piece[] Paired(Piece piece, double axis = 0) =>
        [piece, Mapped(piece, path => Sized(path, -1, 1, axis, 0)) with { Shine = null }];

    /// <summary>A piece at each of some points "x,y".</summary>
    public static IEnumerable<Piece> Dotted(string points, Func<double, double, Piece> piece) =>
        Curve.Points(points).Select(p => piece(p.X, p.Y));
}
