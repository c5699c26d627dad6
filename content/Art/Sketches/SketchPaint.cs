using SkiaSharp;
using static Plumiver.Content.SketchColours;
namespace Plumiver.Content;

/// <summary>How the strokes of a sketch look. All is in the finished drawing's units, so light always comes from the upper left.</summary>
static class SketchPaint
{
    const float ThinnestGloss = 9, GradientLight = 0.24f;

    static readonly SKColor gloss = SKColor.Parse("#66FFFFFF"), shadow = SKColor.Parse("#4D6B3450");

    /// <summary>A filled shape, or a line of that width.</summary>
    public static Drawing Flat(SKPath path, SKColor colour, float line = 0) =>
        new(SKRect.Inflate(path.TightBounds, line / 2, line / 2), canvas => Paint(canvas, path, colour, line));

    /// <param name="marks">Patterns on the body, under its shade. They may be added until it is painted.</param>
    public static Drawing Body(SKPath path, SKColor colour, List<Drawing> marks, SketchStyle style, float outline)
    {
        var box = path.TightBounds;
        float thickness = Math.Min(box.Width, box.Height), depth = Math.Clamp(thickness / 8, 0.8f, style.DeepestShade);

        return new(SKRect.Inflate(box, outline / 2, outline / 2), canvas =>
        {
            using var light = style.Glossy ? Falling(box, Mix(colour, SKColors.White, GradientLight), colour) : null;
            Paint(canvas, path, light == null ? colour : SKColors.White, shader: light);

            canvas.Save();
            Clip(canvas, path, 0, 0);
            foreach (var mark in marks) mark.Paint(canvas);
            if (style.Glossy && thickness > ThinnestGloss) Gloss(canvas, path, Math.Min(depth, 3));
            Clip(canvas, path, -depth, -depth * 0.8f, SKClipOperation.Difference);
            Paint(canvas, path, Shade);
            canvas.Restore();

            Paint(canvas, path, style.Edge(colour), outline);
        });
    }

    // a thin band a little inside the upper left edge, which stops short of the shaded side
    static void Gloss(SKCanvas canvas, SKPath path, float inset)
    {
        float from = 1 + inset * 0.7f, to = from + 0.8f + inset * 0.5f;
        canvas.Save();
        Clip(canvas, path, from, from);
        Clip(canvas, path, -2.5f * inset, 0);
        Clip(canvas, path, 0, -2 * inset);
        Clip(canvas, path, to, to, SKClipOperation.Difference);
        Paint(canvas, path, gloss);
        canvas.Restore();
    }

    /// <summary>Light that fades from the middle of an ellipse to its edge.</summary>
    public static Drawing Glow(SKRect oval, SKColor colour) => Fading(oval, colour, 0.5f, 0.42f);

    /// <summary>The shadow under what stands between left and right.</summary>
    public static Drawing Ground(float left, float right)
    {
        float rx = (right - left) * 0.54f + 12, ry = Math.Min(rx * 0.16f, 10);
        return Fading(SKRect.Create((left + right) / 2 - rx, -ry, 2 * rx, 2 * ry), shadow, 0.65f, 0.7f);
    }

    static Drawing Fading(SKRect oval, SKColor colour, float knee, float leftAtKnee) => new(oval, canvas =>
    {
        SKColor[] colours = [colour, colour.WithAlpha((byte)(colour.Alpha * leftAtKnee)), colour.WithAlpha(0)];
        var stretch = SKMatrix.CreateScaleTranslation(oval.Width / 2, oval.Height / 2, oval.MidX, oval.MidY);
        using var shader = SKShader.CreateRadialGradient(SKPoint.Empty, 1, colours, [0, knee, 1], SKShaderTileMode.Clamp, stretch);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(oval, paint);
    });

    static SKShader Falling(SKRect box, SKColor top, SKColor bottom) =>
        SKShader.CreateLinearGradient(new(0, box.Top), new(0, box.Bottom), [top, bottom], [0, 0.75f], SKShaderTileMode.Clamp);

    static void Clip(SKCanvas canvas, SKPath path, float dx, float dy, SKClipOperation operation = SKClipOperation.Intersect)
    {
        using var moved = SketchShapes.Through(path, SKMatrix.CreateTranslation(dx, dy));
        canvas.ClipPath(moved, operation, antialias: true);
    }

    static void Paint(SKCanvas canvas, SKPath path, SKColor colour, float line = 0, SKShader? shader = null)
    {
        using var paint = new SKPaint
        {
            Color = colour, Shader = shader, IsAntialias = true, IsStroke = line > 0, StrokeWidth = line,
            StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(path, paint);
    }
}
