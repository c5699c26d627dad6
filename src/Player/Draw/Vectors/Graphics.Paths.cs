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

    /// <summary>
    /// Gives a whole path the fill and the line that are set, and ends the fill. The path keeps its curves for the
    /// <see cref="ExactPainter"/>; it is not copied, so it must not change.
    /// </summary>
    /// <param name="nonZero">Inside is what the path winds around at all, not what it winds around an odd number of times.</param>
    public void DrawCurves(GraphicsPath path, bool nonZero)
    {
        if (fill != null) Items[Items.LastIndexOf(fill)] = new(fill.Fill) { Curves = path, NonZero = nonZero };
        if (linePaint != null)
            Items.Add(new(linePaint) { Curves = path, IsStroke = true, Thickness = lineThick, Caps = lineCaps, Joints = lineJoints });
        endFill();
    }
}
