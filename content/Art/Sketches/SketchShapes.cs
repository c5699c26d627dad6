/*
 * Turns the text of an outline into an SKPath. Read splits it at " + " and merges the parts; for
 * each, One tells by the beginning whether it is path data, half of a mirrored path, or a shape's
 * name with its place and measures. Shape picks a builder for a name, and the builders draw
 * relative to the origin with y running down. One then flips and moves the result, while path data
 * and mirrored halves keep their own coordinates.
 */
using System.Globalization;
using SkiaSharp;
namespace Plumiver.Content;

/// <summary>The outlines that a stroke of a sketch can name.</summary>
static class SketchShapes
{
    /// <summary>Shapes of radius 1.</summary>
    static readonly Dictionary<string, string> emblems = new()
    {
        ["heart"] = "M0 1C-1.7-.2-.7-1.4 0-.5C.7-1.4 1.7-.2 0 1Z",
        ["drop"] = "M0-1C.3-.5 .7-.1 .7 .35C.7 1.2-.7 1.2-.7 .35C-.7-.1-.3-.5 0-1Z",
        ["flame"] = "M.05-1C.1-.6 .4-.5 .42-.1Q.55-.2 .58-.4C1 .4 .6 1 0 1C-.7 1-.9 .3-.55-.2Q-.5 0-.36 .05C-.45-.4-.3-.7 .05-1Z",
        ["moon"] = "M.2-.98A1 1 0 1 0 .92 .4A.8 .8 0 0 1 .2-.98Z",
    };

    /// <param name="upright">Keeps hearts and stars the right way up in a sketch whose y runs upwards.</param>
    public static SKPath Read(string text, SKMatrix upright) => text.Split(" + ").Select(part => One(part, upright))
        .Aggregate((all, part) => all.Op(part, SKPathOp.Union) ?? throw new InvalidDataException("These shapes can't be joined"));

    static SKPath One(string text, SKMatrix upright)
    {
        if (text[0] == 'M') return Path(text);

        string[] words = text.Split(' ', 2);
        if (words[0] == "sym") return Symmetric(Path(words[1]));

        // "star 32 20 10" gives [32, 20, 10]: the place, then one measure.
        float[] v = Numbers(words[1]);
        var path = Shape(words[0], v[2..]);

        // a rectangle's corner is the one nearest to the origin, whichever way y runs
        if (words[0] != "r") path.Transform(upright);
        // Moved after the flip, which would otherwise turn a place at y 20 into -20.
        path.Offset(v[0], v[1]);
        return path;
    }

    /// <summary>
    /// The count of measures chooses the arm as much as the name does. An optional one that is left
    /// out becomes 0, or for a can's top the width. "star 32 20 10 4" has two measures, fits no arm
    /// and is reported with its 4 numbers.
    /// </summary>
    static SKPath Shape(string kind, float[] measures) => (kind, measures) switch
    {
        ("o", [var radius]) => Oval(radius, radius),
        ("o", [var rx, var ry, .. var turn]) => Turned(Oval(rx, ry), turn.FirstOrDefault()),
        ("r", [var width, var height, var radius]) => Box(SKRect.Create(width, height), radius),
        ("b", [var width, var height, .. var radius]) => Box(SKRect.Create(-width / 2, -height, width, height), radius.FirstOrDefault()),
        ("t", [var width, var height, var top]) =>
            Polygon([new(-width / 2, 0), new(width / 2, 0), new(top / 2, -height), new(-top / 2, -height)]),
        ("can", [var width, var height, .. var top]) => Can(width / 2, height, top.FirstOrDefault(width) / 2),
        ("cloud", [var rx, var ry, var bumps]) => Cloud(rx, ry, (int)bumps),
        ("leaf", [var length, var width, var turn]) => Turned(Leaf(length, width), turn),
        ("burst", [var radius, var waist, var points]) => Star(radius, waist, (int)points),
        ("star", [var radius]) => Star(radius, radius * 0.5f, 5),
        ("spark", [var radius]) => Star(radius, radius * 0.3f, 4),
        ("flower", [var radius]) => Flower(radius),
        (_, [var radius]) when emblems.TryGetValue(kind, out string? emblem) => Through(Path(emblem), SKMatrix.CreateScale(radius, radius)),
        _ => throw new InvalidDataException($"There is no shape \"{kind}\" of {measures.Length + 2} numbers"),
    };

    static SKPath Path(string text) => SKPath.ParseSvgPathData(text) ?? throw new InvalidDataException("The path is unreadable");

    static SKPath Symmetric(SKPath half) => Paths.Drawn(path =>
    {
        path.AddPath(half);
        // The mirrored half runs backwards, to go on where the first one ends: M0 0L5 5L0 10
        // returns by -5 5 to 0 0. Extend keeps both in one contour. The axis is x = 0.
        path.AddPath(Paths.Drawn(back => back.ReverseAddPath(Through(half, SKMatrix.CreateScale(-1, 1)))), SKPathAddMode.Extend);
        path.Close();
    });

    static SKPath Oval(float rx, float ry) => Paths.Drawn(path => path.AddOval(new(-rx, -ry, rx, ry)));
    static SKPath Box(SKRect box, float radius) => Paths.Drawn(path => path.AddRoundRect(box, radius, radius));
    static SKPath Polygon(SKPoint[] corners) => Paths.Drawn(path => path.AddPoly(corners));

    /// <summary>
    /// Tips and notches take turns: 5 points make 10 corners, 36 degrees apart, with the first tip
    /// at the top.
    /// </summary>
    static SKPath Star(float radius, float waist, int points) =>
        Polygon([.. Enumerable.Range(0, 2 * points).Select(n => Round(n * 180f / points, n % 2 == 0 ? radius : waist))]);

    // seen a little from above: foot and rim are ellipses a fifth as high as wide
    static SKPath Can(float foot, float height, float top) => Paths.Drawn(path =>
    {
        path.MoveTo(-foot, 0);
        // From left to right along the front of the foot; the next arc returns over the back of
        // the rim. The walls are the lines that join the arcs and close the path. A can 20 wide
        // and 30 high spans y from -32 to 2.
        path.ArcTo(new SKRect(-foot, -foot / 5, foot, foot / 5), 180, -180, forceMoveTo: false);
        path.ArcTo(new SKRect(-top, -height - top / 5, top, top / 5 - height), 0, -180, forceMoveTo: false);
        path.Close();
    });

    static SKPath Leaf(float length, float width) => Paths.Drawn(path =>
    {
        // Such a curve reaches three quarters as far as its control points: 0.75 * 0.68 makes 0.51
        // of the width on either side.
        float bulge = width * 0.68f;
        path.MoveTo(0, 0);
        path.CubicTo(-bulge, -length * 0.28f, -bulge, -length * 0.7f, 0, -length);
        path.CubicTo(bulge, -length * 0.7f, bulge, -length * 0.28f, 0, 0);
        path.Close();
    });

    static SKPath Flower(float radius) => Paths.Drawn(path =>
    {
        // Each petal ends where the next begins, the last at 324 degrees, which is -36 again.
        path.MoveTo(Round(-36, radius * 0.55f));
        for (int n = 0; n < 360; n += 72)
            path.CubicTo(Round(n - 28, radius * 1.35f), Round(n + 28, radius * 1.35f), Round(n + 36, radius * 0.55f));
        path.Close();
    });

    static SKPath Cloud(float rx, float ry, int bumps) => Paths.Drawn(path =>
    {
        // bumps of one size would look like a biscuit
        SKPoint Notch(int n)
        {
            // The remainder gives Notch(bumps) the same shift as Notch(0), so the outline ends
            // where it began. With 6 bumps a notch strays at most 8.4 degrees from its even place.
            var on = Round((n + 0.5f + 0.14f * MathF.Sin(n % bumps * 2.4f)) * 360 / bumps, 0.88f);
            return new(on.X * rx, on.Y * ry);
        }

        path.MoveTo(Notch(0));
        for (int n = 1; n <= bumps; n++)
        {
            // Half the distance is the least radius that can span it; 0.57 leaves each bump a
            // little flatter than a half circle.
            float radius = SKPoint.Distance(Notch(n - 1), Notch(n)) * 0.57f;
            path.ArcTo(new SKPoint(radius, radius), 0, SKPathArcSize.Small, SKPathDirection.Clockwise, Notch(n));
        }
        path.Close();
    });

    static SKPath Turned(SKPath path, float degrees) => Through(path, SKMatrix.CreateRotationDegrees(degrees));

    public static SKPath Through(SKPath path, SKMatrix matrix)
    {
        var moved = new SKPath(path);
        moved.Transform(matrix);
        return moved;
    }

    /// <summary>A point on a circle, clockwise from its top.</summary>
    static SKPoint Round(float degrees, float radius) => new(radius * float.SinPi(degrees / 180), -radius * float.CosPi(degrees / 180));

    public static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
    /// <summary>
    /// Exactly one space between numbers: a second would leave an empty text, which doesn't parse.
    /// </summary>
    static float[] Numbers(string text) => [.. text.Split(' ').Select(Number)];
}
