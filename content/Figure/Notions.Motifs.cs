/*
 * Builds decorations either as bare paths, which the caller colours, or as pieces that bring their
 * own colour, light and shadow. Most shapes are written as point strings round 0,0, then sized,
 * turned and moved, in that order, so that a turn stays about the shape's own middle. Where a
 * method returns several pieces, the later ones lie over the earlier. Nothing is kept between
 * calls. The last helpers serve curves: one sets a shape on a ribbon by the width and direction
 * there, another rewrites a curve's text with x as 26 - x, a mirror about HairMiddle.
 */
using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>What many things are decorated with.</summary>
static partial class Notions
{
    /// <summary>
    /// The size is a factor, not a radius: the shape reaches 5 units up and down, so 1.8 puts its
    /// lower tip 9 below the middle.
    /// </summary>
    public static SKPath Heart(double x, double y, double size) =>
        Moved(Sized(Shape("0,5! -4.6,.6 -5.4,-3 -3,-5 0,-2.6! 3,-5 5.4,-3 4.6,.6"), size), x, y);

    /// <summary>
    /// The waist is the share of r at which the notches between the tips lie; nearer to 1 gives a
    /// blunter star.
    /// </summary>
    public static SKPath Star(double x, double y, double r, double waist = 0.45, int tips = 5)
    {
        // Two knots for each tip, so tips and notches still alternate where the outline closes.
        var p = Enumerable.Range(0, 2 * tips).Select(i =>
        {
            // Less a quarter turn, because y grows downwards: knot 0 is a tip pointing straight
            // up. With five tips the next knot is a notch 36 degrees on, at r * waist.
            var (a, d) = (Math.PI * i / tips - Math.PI / 2, i % 2 == 1 ? r * waist : r);
            return new Knot(x + Math.Cos(a) * d, y + Math.Sin(a) * d, 0, true);
        });
        return Curve.Closed([.. p]);
    }

    /// <summary>A bow: two tails, two loops, a knot.</summary>
    public static Piece[] Bow(double x, double y, double size = 1, double degrees = 0, string on = c1)
    {
        SKPath Put(SKPath p) => Moved(Turned(Sized(p, size), degrees), x, y);
        // Only the paths go through Put; the offsets of light and shadow stay the same at any
        // size. Without a fold, as for tails and knot, there is neither ink nor shine.
        Piece Loop(string fill, string? fold = null) => new(
            Put(Shape(fill)), on, Side: (1.4, 0.8), Drop: (0.6, 1.2),
            Ink: fold == null ? null : [Put(Ribbon(fold))],
            Shine: fold == null ? null : [Put(Ribbon("-11.6,-4.4,0 -9,-6,.9 -5.6,-5.2,0"))]);
        // The knot comes last to cover the ends of both loops, which meet at x = 0.
        return
        [
            Loop("-1.4,1! -5.6,7 -9.4,14.4! -5.8,13.4 -3.4,16! -.4,8 1.6,1!"),
            Loop("1,1! 4.6,7 9.6,13.4! 6,13.4 4.4,16.4! .6,8 -1.6,1!"),
            Loop("0,-1.6! -6,-7.6 -13,-8.6 -14.6,-.6 -12.4,6.4 -6,5.4 0,1.6!", "-2,-.6,.4 -6,-2,.5 -9.6,-1,0"),
            Loop("0,-1.6! 6,-7.6 13,-8.6 14.6,-.6 12.4,6.4 6,5.4 0,1.6!", "2,-.6,.4 6,-2,.5 9.6,-1,0"),
            Loop("-2.8,-3.2 2.8,-3.2 3.2,0 2.8,3.4 -2.8,3.4 -3.2,0"),
        ];
    }

    /// <summary>
    /// The petal is drawn 12 long and scaled by r / 12, while its vein is already measured in r and
    /// is only turned and moved. For r = 10 the petals reach 10, the veins 5, and the gold middle,
    /// last so that it hides where they meet, 2.4.
    /// </summary>
    public static Piece[] Flower(double x, double y, double r, double turn = 0) =>
    [
        .. new[] { 0, 72, 144, 216, 288 }.Select(a => new Piece(
            Moved(Turned(Sized(Shape("0,0! -5.4,-5 -5,-10.6 0,-12! 5,-10.6 5.4,-5"), r / 12), a + turn), x, y),
            Side: (1, 1), Drop: (0.4, 0.8), Ink: [Moved(Turned(Ribbon($"0,0,.4 0,{-r * 0.5},0"), a + turn), x, y)])),
        new(Ellipse(x, y, r * 0.24), gold, Side: (0.6, 0.6)),
    ];

    /// <summary>A printed flower.</summary>
    public static Piece[] Petals(double x, double y, double r) =>
    [
        new Piece(Join(new[] { 0, 72, 144, 216, 288 }.Select(a => Moved(Turned(Ellipse(0, -r * 0.62, r * 0.46, r * 0.5), a), x, y))),
            c3).Flat,
        new Piece(Ellipse(x, y, r * 0.3), gold).Flat,
    ];

    /// <summary>A petal of a skirt that hangs from the waist to x, y.</summary>
    public static Piece Petal(double x, double y, double side = 2) => new(
        $"{x * 0.34 - 5},-13! {x * 0.8 - 9.4},{y * 0.45} {x},{y}! {x * 0.8 + 9.4},{y * 0.45} {x * 0.34 + 5},-13!",
        c1, [$"{x * 0.92},{y - 5},0 {x * 0.6},{y * 0.3},.4 {x * 0.4},-8,0"], (side, 0), (1.2, 1.6));

    /// <summary>Curls grown together.</summary>
    public static SKPath Cloud(params (double X, double Y, double R)[] curls) => Join(curls.Select(c => Ellipse(c.X, c.Y, c.R)));

    /// <summary>Balls on an arch round 0, y, from one angle to another; 0 degrees is straight up.</summary>
    public static SKPath Fleece(double y, double rx, double ry, double reach, int count, double r) =>
        Join(Enumerable.Range(0, count).Select(i =>
    {
        // The balls have count - 1 gaps between them, so one stands at each end and at least two
        // are needed. A reach of 90 with five balls gives -90, -45, 0, 45 and 90 degrees; the one
        // at 0 sits at the top, y - ry.
        double angle = double.DegreesToRadians(-reach + 2 * reach * i / (count - 1));
        return Ellipse(rx * Math.Sin(angle), y - ry * Math.Cos(angle), r);
    }));

    /// <summary>The eyes of a toy animal.</summary>
    public static Piece[] BeadEyes(double apart, double y, double r = 5) =>
    [
        Dyed(Join(Ellipse(-apart, y, r, r * 1.2), Ellipse(apart, y, r, r * 1.2)), dark),
        Dyed(Puffs($"{-apart - r * 0.3},{y - r * 0.4},{r * 0.4} {apart - r * 0.3},{y - r * 0.4},{r * 0.4}"), white),
    ];

    /// <summary>Tears or drool.</summary>
    public static Layer[] Drops(params string[] drops) => [new("tears", drops.Select(Shape), "#d6f0ff", 0.9),
        new("tearline", drops.Select(d => Rim(Shape(d), 0.7)), "#5b93c4", 0.8)];

    // ---- curves

    public static SKPath[] Ribbons(params IEnumerable<string> lines) => [.. lines.Select(l => Ribbon(l))];

    /// <summary>A shape that is drawn ten units wide, set down on a ribbon.</summary>
    public static SKPath Put(SKPath shape, Curve.Station at) => Moved(Turned(Sized(shape, at.W / 10), at.Degrees), at.X, at.Y);

    /// <summary>The same on the other side of the head.</summary>
    public static string Mirrored(string curve) =>
        string.Join(' ', Curve.Points(curve).Select(q =>
            $"{26 - q.X},{q.Y}{(q.W > 0 || curve.AsSpan(0, curve.IndexOf(' ')).Count(',') == 2 ? $",{q.W}" : "")}{(q.Corner ? "!" : "")}"));
}
