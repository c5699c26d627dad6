namespace Plumiver.Player;

/// <summary>The wide commands carry two numbers more than they need, so that every command may take four.</summary>
enum PathCommand { Move = 1, Line, Curve, WideMove, WideLine, CubicCurve }

/// <summary>Collects the commands of a path for <see cref="Graphics.drawPath"/> and <see cref="Graphics.DrawCurves"/>.</summary>
[Script]
public sealed partial class GraphicsPath(AsObject? commands = null, AsObject? data = null, string? winding = null) : AsObject
{
    /// <summary>How far, in pixels, a polyline may stray from its curve.</summary>
    internal const double Tolerance = 0.1;

    /// <summary>A path of very many curves gets fewer points for each.</summary>
    const int MostSteps = 256, FewestSteps = 8, PointsOfAPath = 1 << 20;

    public Value commands = commands ?? new Vector<int>(), data = data ?? new Vector<double>();
    public string? winding = winding;

    internal int CommandCount => (commands.Object as VectorBase)?.Count ?? 0;

    public void moveTo(double x = 0, double y = 0) => Add(PathCommand.Move, x, y);
    public void lineTo(double x = 0, double y = 0) => Add(PathCommand.Line, x, y);
    public void curveTo(double cx = 0, double cy = 0, double ax = 0, double ay = 0) => Add(PathCommand.Curve, cx, cy, ax, ay);

    public void cubicCurveTo(double c1x = 0, double c1y = 0, double c2x = 0, double c2y = 0, double ax = 0, double ay = 0) =>
        Add(PathCommand.CubicCurve, c1x, c1y, c2x, c2y, ax, ay);

    void Add(PathCommand command, params ReadOnlySpan<double> coordinates)
    {
        if (commands.Is(out Vector<int>? kinds) && data.Is(out Vector<double>? numbers))
        {
            kinds.L.Add((int)command);
            numbers.L.AddRange(coordinates);
            return;
        }

        // scripts may have brought lists of their own
        Push(commands, (int)command);
        foreach (double coordinate in coordinates) Push(data, coordinate);
    }

    static void Push(Value list, Value value)
    {
        if (list.IsNothing) throw Throw.NullAccess("push");
        (list.Object ?? throw Throw.TypeError("Error #1034: Type Coercion failed.")).CallMember("push", [value]);
    }

    /// <summary>The box around the path, to a thousandth of its size or so.</summary>
    public Rectangle Bounds()
    {
        const double Pixels = 100;
        var rough = Measure(zoom: 0);
        return Measure(Pixels / Math.Max(rough.width, rough.height));

        Rectangle Measure(double zoom)
        {
            DisplayObject.Box box = default;
            foreach (var line in Flatten(zoom))
                foreach (var (x, y) in line) box.Add(x, y);
            return box.Any ? new(box.X0, box.Y0, box.X1 - box.X0, box.Y1 - box.Y0) : new();
        }
    }

    /// <summary>Polylines that look like the curves at so many pixels a unit.</summary>
    /// <param name="reach">Half the thickness of a line along the path: its outer edge bends on a wider arc.</param>
    internal List<List<Spot>> Flatten(double zoom, double reach = 0)
    {
        if (commands.Object is not VectorBase kinds || data.Object is not VectorBase numbers) return [];

        List<List<Spot>> lines = [];
        List<Spot>? line = null;
        Spot pen = default;
        int at = 0, mostSteps = Math.Clamp(PointsOfAPath / (kinds.Count + 1), FewestSteps, MostSteps);
        for (int i = 0; i < kinds.Count; i++)
        {
            var command = (PathCommand)kinds.GetBoxed(i).Int;
            if (command is PathCommand.WideMove or PathCommand.WideLine) at += 2;
            switch (command)
            {
                case PathCommand.Move or PathCommand.WideMove:
                    (pen, line) = (Next(), null);
                    break;
                case PathCommand.Line or PathCommand.WideLine:
                    LineTo(Next());
                    break;
                case PathCommand.Curve:
                    Spot control = Next(), end = Next();
                    CurveTo(pen + (control - pen) * (2.0 / 3), end + (control - end) * (2.0 / 3), end);
                    break;
                case PathCommand.CubicCurve:
                    CurveTo(Next(), Next(), Next());
                    break;
            }
        }
        return lines;

        Spot Next() => new(numbers.GetBoxed(at++).Number, numbers.GetBoxed(at++).Number);

        void LineTo(Spot to)
        {
            if (line == null) lines.Add(line = [pen]);
            line.Add(pen = to);
        }

        void CurveTo(Spot first, Spot second, Spot end)
        {
            // a chord strays from a cubic by no more than three quarters of its bend, over the square of the steps
            var start = pen;
            double bend = Math.Max((start - first * 2 + second).Length, (first - second * 2 + end).Length) + reach;
            int steps = Math.Clamp((int)Math.Ceiling(Math.Sqrt(0.75 * bend * zoom / Tolerance)), 2, mostSteps);

            // caps and joins take their direction from the first and last piece, so those are short
            double tip = 0.125 / steps;
            if (reach > 0) LineTo(At(tip));
            for (int step = 1; step < steps; step++) LineTo(At((double)step / steps));
            if (reach > 0) LineTo(At(1 - tip));
            LineTo(end);

            Spot At(double t)
            {
                double u = 1 - t;
                return (start * (u * u * u) + first * (3 * t * u * u) + second * (3 * t * t * u) + end * (t * t * t)) with { IsBend = true };
            }
        }
    }
}

/// <summary>A point or a direction, in full precision: drawings come in any units, and far from their origin.</summary>
readonly record struct Spot(double X, double Y)
{
    /// <summary>A point within a curve: the line has no corner here, however tightly it turns.</summary>
    public bool IsBend { get; init; }

    public static Spot operator +(Spot a, Spot b) => new(a.X + b.X, a.Y + b.Y);
    public static Spot operator -(Spot a, Spot b) => new(a.X - b.X, a.Y - b.Y);
    public static Spot operator *(Spot a, double factor) => new(a.X * factor, a.Y * factor);

    public double Length => Math.Sqrt(X * X + Y * Y);

    public Graphics.Pt ToPt() => new((float)X, (float)Y);
}
