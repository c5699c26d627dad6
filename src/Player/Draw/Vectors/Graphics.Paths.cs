namespace Plumiver.Player;

/// <summary>Gradients from script arrays, and paths given as lists of commands.</summary>
partial class Graphics
{
    static Matrix Copy(Matrix? matrix) => matrix?.clone() ?? new();

    /// <param name="ratios">Where each colour stands, from 0 to 255; without them the colours are spread evenly.</param>
    static Paint GradientPaint(string? type, AsArray? colors, AsArray? alphas, AsArray? ratios, Matrix? matrix)
    {
        int count = colors?.length ?? 0;
        var paint = new Paint
        {
            Radial = type == "radial",
            Colors = new uint[count],
            Alphas = new float[count],
            Ratios = new float[count],
            Grad = Copy(matrix),
        };
        for (int i = 0; i < count; i++)
        {
            paint.Colors[i] = colors![i].UInt;
            paint.Alphas[i] = alphas == null ? 1 : (float)alphas[i].Number;
            paint.Ratios[i] = ratios == null ? (float)i / Math.Max(1, count - 1) : (float)(ratios[i].Number / 255);
        }
        return paint;
    }

    /// <summary>Draws commands with their coordinates, as <see cref="GraphicsPath"/> collects them.</summary>
    public void drawPath(VectorBase? commands, VectorBase? data, string? winding = null)
    {
        if (commands == null || data == null) return;

        int at = 0;
        for (int i = 0; i < commands.Count; i++)
            switch ((PathCommand)commands.GetBoxed(i).Int)
            {
                case PathCommand.Move: moveTo(Next(), Next()); break;
                case PathCommand.Line: lineTo(Next(), Next()); break;
                case PathCommand.Curve: curveTo(Next(), Next(), Next(), Next()); break;
                case PathCommand.WideMove: at += 2; moveTo(Next(), Next()); break;
                case PathCommand.WideLine: at += 2; lineTo(Next(), Next()); break;
                case PathCommand.CubicCurve: cubicCurveTo(Next(), Next(), Next(), Next(), Next(), Next()); break;
            }

        double Next() => data.GetBoxed(at++).Number;
    }
}

/// <summary>The wide commands carry two numbers more than they need, so that every command may take four.</summary>
enum PathCommand { Move = 1, Line, Curve, WideMove, WideLine, CubicCurve }

/// <summary>Collects the commands of a path for <see cref="Graphics.drawPath"/>.</summary>
[Script]
public sealed partial class GraphicsPath(AsObject? commands = null, AsObject? data = null, string? winding = null) : AsObject
{
    public Value commands = commands ?? new Vector<int>(), data = data ?? new Vector<double>();
    public string? winding = winding;

    public void moveTo(double x = 0, double y = 0) => Add(PathCommand.Move, x, y);
    public void lineTo(double x = 0, double y = 0) => Add(PathCommand.Line, x, y);
    public void curveTo(double cx = 0, double cy = 0, double ax = 0, double ay = 0) => Add(PathCommand.Curve, cx, cy, ax, ay);

    public void cubicCurveTo(double c1x = 0, double c1y = 0, double c2x = 0, double c2y = 0, double ax = 0, double ay = 0) =>
        Add(PathCommand.CubicCurve, c1x, c1y, c2x, c2y, ax, ay);

    void Add(PathCommand command, params ReadOnlySpan<double> coordinates)
    {
        Push(commands, (int)command);
        foreach (double coordinate in coordinates) Push(data, coordinate);
    }

    static void Push(Value list, Value value)
    {
        if (list.IsNothing) throw Throw.NullAccess("push");
        (list.Object ?? throw Throw.TypeError("Error #1034: Type Coercion failed.")).CallMember("push", [value]);
    }
}
