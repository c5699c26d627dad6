using SkiaSharp;

namespace Plumiver.Content;

/// <summary>A filled shape, written as a closed curve or made already.</summary>
readonly struct Form
{
    readonly string? text;
    readonly SKPath? path;

    Form(string? text, SKPath? path) => (this.text, this.path) = (text, path);

    public bool IsRibbon => text != null && text.AsSpan(0, text.IndexOf(' ')).Count(',') == 2;
    public string Text => text ?? throw new InvalidOperationException("This shape was not written as text");
    public SKPath Path => path ?? Pencil.Shape(Text);

    public static implicit operator Form(string text) => new(text, null);
    public static implicit operator Form(SKPath path) => new(null, path);
}

/// <summary>A drawn line, written as a ribbon or made already.</summary>
readonly struct Line
{
    readonly string? text;
    readonly SKPath? path;

    Line(string? text, SKPath? path) => (this.text, this.path) = (text, path);

    public SKPath Path => path ?? Pencil.Ribbon(text!);

    public static implicit operator Line(string text) => new(text, null);
    public static implicit operator Line(SKPath path) => new(null, path);
}

/// <summary>The pencil case: shapes and the operations on them. Every function returns a new path and changes none.</summary>
static class Pencil
{
    public static SKPath Shape(string text) => Curve.Outline(Curve.Points(text));
    public static SKPath Ribbon(string text, bool flat = false) => Curve.Ribbon(Curve.Points(text), flat);

    public static SKPath Box(double x, double y, double width, double height) =>
        Paths.Drawn(path => path.AddRect(SKRect.Create((float)x, (float)y, (float)width, (float)height)));

    public static SKPath Ellipse(double x, double y, double rx, double? ry = null, double degrees = 0)
    {
        var (w, h) = ((float)rx, (float)(ry ?? rx));
        return Turned(Paths.Drawn(path => path.AddOval(new((float)x - w, (float)y - h, (float)x + w, (float)y + h))), degrees, x, y);
    }

    // ---- operations

    public static bool Empty(SKPath? path) => path == null || path.IsEmpty;

    public static SKPath Join(params IEnumerable<SKPath?> paths) =>
        Solid(paths).Aggregate(new SKPath(), (a, b) => a.IsEmpty ? b : Combined(a, b, SKPathOp.Union));

    public static SKPath Cut(SKPath? from, params IEnumerable<SKPath?> paths) =>
        Solid(paths).Aggregate(from ?? new SKPath(), (a, b) => a.IsEmpty ? a : Combined(a, b, SKPathOp.Difference));

    public static SKPath Meet(SKPath? a, SKPath? b) => Empty(a) || Empty(b) ? new SKPath() : Combined(a!, b!, SKPathOp.Intersect);

    static IEnumerable<SKPath> Solid(IEnumerable<SKPath?> paths) => paths.Where(p => !Empty(p))!;

    /// <summary>
    /// Now and then Skia errs where curves touch. So each answer is tried at a few points, and asked for again a hair's breadth away.
    /// </summary>
    static SKPath Combined(SKPath a, SKPath b, SKPathOp operation)
    {
        if (!Touch(a, b))
            return operation switch
            {
                SKPathOp.Intersect => new SKPath(),
                SKPathOp.Difference => a,
                _ => a.Op(b, operation) ?? throw Lost(),
            };

        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)
        [
            (0, 0), (0.004, 0.003), (-0.005, 0.007), (0.011, -0.008), (-0.023, -0.017), (0.041, 0.029),
        ])
        {
            var near = x == 0 ? b : Moved(b, x, y);
            var path = a.Op(near, operation);
            if (path != null && Holds(path, a, near, operation)) return path;
        }
        // or on paper that is turned and larger
        foreach (var degrees in (ReadOnlySpan<double>)[11, 37, 71])
        {
            using SKPath a2 = Turned(Sized(a, 16), degrees), b2 = Turned(Sized(b, 16), degrees);
            using var found = a2.Op(b2, operation);
            if (found != null && Sized(Turned(found, -degrees), 1 / 16.0) is var path && Holds(path, a, b, operation)) return path;
        }
        // a hole that lies wholly inside its shape needs no operation
        var holed = Paths.Drawn(both =>
        {
            both.FillType = SKPathFillType.EvenOdd;
            both.AddPath(a);
            both.AddPath(b);
        });
        if (operation == SKPathOp.Difference && a.Bounds.Contains(b.Bounds) && Holds(holed, a, b, operation)) return holed;
        throw Lost();

        Exception Lost() => new InvalidOperationException($"Skia finds no {operation} of {a.ToSvgPathData()} and {b.ToSvgPathData()}");
    }

    static bool Touch(SKPath a, SKPath b) => a.Bounds.IntersectsWithInclusive(b.Bounds);

    static bool Holds(SKPath result, SKPath a, SKPath b, SKPathOp operation)
    {
        const int Side = 10;
        var box = a.TightBounds;

        // an error may run along an edge of b, between the points that are tried below
        var room = operation == SKPathOp.Union ? SKRect.Union(box, b.TightBounds) : box;
        if (operation == SKPathOp.Intersect) room.Intersect(b.TightBounds);
        if (!result.IsEmpty && !SKRect.Inflate(room, 0.1f, 0.1f).Contains(result.TightBounds)) return false;

        // a small shape that joins a large one may fill what lies between two points there: a line, the curl that it surrounds
        return HoldsIn(box, 1) && (operation != SKPathOp.Union || HoldsIn(b.TightBounds, 6));

        bool HoldsIn(SKRect part, int onEdges)
        {
            var wrong = 0;
            for (var i = 0; i < Side * Side; i++)
            {
                var x = part.Left + part.Width * (i % Side + 0.53f) / Side;
                var y = part.Top + part.Height * (i / Side + 0.47f) / Side;
                var (inA, inB) = (a.Contains(x, y), b.Contains(x, y));
                var expected = operation switch
                {
                    SKPathOp.Union => inA || inB,
                    SKPathOp.Difference => inA && !inB,
                    _ => inA && inB,
                };
                if (result.Contains(x, y) != expected) wrong++;
            }
            return wrong <= onEdges;
        }
    }

    public static SKPath Stroke(SKPath path, double width)
    {
        using var paint = new SKPaint
        {
            Style = SKPaintStyle.Stroke, StrokeWidth = (float)width, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round,
        };
        var outline = paint.GetFillPath(path, 8f) ?? new SKPath();
        return outline.Simplify() ?? outline;
    }

    public static SKPath Moved(SKPath path, double x, double y) => Mapped(path, SKMatrix.CreateTranslation((float)x, (float)y));

    public static SKPath Sized(SKPath path, double sx, double? sy = null, double x = 0, double y = 0) =>
        Mapped(path, SKMatrix.CreateScale((float)sx, (float)(sy ?? sx), (float)x, (float)y));

    public static SKPath Turned(SKPath path, double degrees, double x = 0, double y = 0) =>
        degrees == 0 ? path : Mapped(path, SKMatrix.CreateRotationDegrees((float)degrees, (float)x, (float)y));

    static SKPath Mapped(SKPath path, SKMatrix matrix)
    {
        var mapped = new SKPath();
        path.Transform(matrix, mapped);
        return mapped;
    }

    /// <summary>The same outline with each of its points elsewhere.</summary>
    public static SKPath Warped(SKPath path, Func<double, double, (double X, double Y)> map)
    {
        const float LongestStep = 8;
        using var warped = new SKPathBuilder { FillType = path.FillType };
        using var segments = path.CreateRawIterator();
        var p = new SKPoint[4];
        for (SKPathVerb verb; (verb = segments.Next(p)) != SKPathVerb.Done;)
        {
            if (verb == SKPathVerb.Move) warped.MoveTo(Mapped(p[0]));
            else if (verb == SKPathVerb.Close) warped.Close();
            else
            {
                int last = verb switch { SKPathVerb.Line => 1, SKPathVerb.Cubic => 3, _ => 2 };
                float weight = verb == SKPathVerb.Conic ? segments.ConicWeight() : 1;
                int steps = 1 + (int)(SKPoint.Distance(p[0], p[last]) / LongestStep);
                SKPoint At(float step) => Mapped(OnSegment(p, last, weight, step / steps));

                for (int i = 0; i < steps; i++)
                {
                    if (last == 1) warped.LineTo(At(i + 1));
                    else Through(At(i), At(i + 1 / 3f), At(i + 2 / 3f), At(i + 1));
                }
            }
        }
        return warped.Detach();

        SKPoint Mapped(SKPoint point)
        {
            var (x, y) = map(point.X, point.Y);
            return new((float)x, (float)y);
        }

        void Through(SKPoint a, SKPoint b, SKPoint c, SKPoint d) => warped.CubicTo(
            (-5 * a.X + 18 * b.X - 9 * c.X + 2 * d.X) / 6, (-5 * a.Y + 18 * b.Y - 9 * c.Y + 2 * d.Y) / 6,
            (2 * a.X - 9 * b.X + 18 * c.X - 5 * d.X) / 6, (2 * a.Y - 9 * b.Y + 18 * c.Y - 5 * d.Y) / 6, d.X, d.Y);
    }

    /// <summary>The point at t on a line or curve with so many points after its first.</summary>
    public static SKPoint OnSegment(SKPoint[] p, int last, float weight, float t)
    {
        float s = 1 - t;
        ReadOnlySpan<float> shares = last switch
        {
            1 => [s, t],
            2 => [s * s, 2 * s * t * weight, t * t],
            _ => [s * s * s, 3 * s * s * t, 3 * s * t * t, t * t * t],
        };
        float x = 0, y = 0, sum = 0;
        for (int i = 0; i <= last; i++) (x, y, sum) = (x + shares[i] * p[i].X, y + shares[i] * p[i].Y, sum + shares[i]);
        return new(x / sum, y / sum);
    }

    // ---- light and line

    /// <summary>A line along the inside of a shape, a little heavier on its lower right.</summary>
    public static SKPath Rim(SKPath path, double width) =>
        Cut(path, Moved(Cut(path, Stroke(path, 2 * width)), -0.18 * width, -0.22 * width));

    /// <summary>The side of a shape that is turned away from the light.</summary>
    public static SKPath Side(SKPath path, double x, double y) => Cut(path, Moved(path, -x, -y));
}
