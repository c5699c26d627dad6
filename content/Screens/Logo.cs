/*
 * Builds the lettering and a quill as two drawings over the same box, and stacks them with the
 * quill on top. Each method shapes its path before it returns, and its callback paints that path
 * several times, the widest line first, so that the narrower coats leave the wider ones showing as
 * outlines. Both paths lie in shared coordinates, so either drawing can also be used alone and
 * still be in place.
 */
using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The game's name, and the quill that has just written it; 372 wide.</summary>
static class Logo
{
    const string Name = "Plumiver";

    /// <summary>The outline of a feather, from its foot up to the right.</summary>
    public const string Vane = "M0 0C2-22 10-48 32-66C44-76 58-80 70-79C68-70 64-62 58-55L50-54L54-49C50-42 44-36 37-30L28-30L32-25C24-17 14-8 0 0Z";

    static readonly SKColor night = SKColor.Parse("#2A1458");

    /// <summary>Where the quill's tip rests.</summary>
    public static readonly SKPoint Tip = new(335.9f, 98.4f);

    public static Drawing Draw() => Drawing.Stack(Letters(), Quill());

    public static Drawing Letters()
    {
        // Brings the name to a width of 328, whatever it measures at size 76. The line widths
        // below are multiplied by it too, which keeps the edges in proportion to the letters.
        float letter = 328 / Lettering.Interface.Width(Name, 76);
        var letters = Lettering.Interface.Outline(Name, 76);
        letters.Transform(SKMatrix.CreateScaleTranslation(letter, letter, 8, 92));

        return new(new SKRect(-8, -4, 416, 124), canvas =>
        {
            // Half of a line falls outside its path: at a scale of 1 the dark coat reaches 12 out
            // and the white one 6.5, which leaves a dark rim of 5.5.
            Draw(canvas, letters, night, 24 * letter);
            Draw(canvas, letters, SKColors.White, 13 * letter);
            Draw(canvas, letters, SKColor.Parse("#7A3FB8"), 3 * letter);
            using var fall = SKShader.CreateLinearGradient(new(0, letters.Bounds.Top), new(0, letters.Bounds.Bottom),
                [SKColor.Parse("#FFEBB0"), SKColor.Parse("#FF9CC8"), SKColor.Parse("#B46BF0")], [0, 0.45f, 1], SKShaderTileMode.Clamp);
            Draw(canvas, letters, SKColors.White, 0, fall);
        });
    }

    public static Drawing Quill()
    {
        var feather = SKPath.ParseSvgPathData(Vane);
        feather.Transform(SKMatrix.CreateScaleTranslation(0.9f, 0.9f, 344, 84));

        return new(new SKRect(-8, -4, 416, 124), canvas =>
        {
            Draw(canvas, feather, night, 11);
            Draw(canvas, feather, SKColors.White, 3.6f);
            var box = feather.Bounds;
            using (var sheen = SKShader.CreateLinearGradient(new(box.Left, box.Bottom), new(box.Right, box.Top),
                [SKColor.Parse("#FF9CC8"), SKColor.Parse("#FFE3F0"), SKColors.White], [0, 0.6f, 1], SKShaderTileMode.Clamp))
                Draw(canvas, feather, SKColors.White, 0, sheen);

            Line($"M{Tip.X} {Tip.Y}Q353 53.4 399.8 17.4", SKColor.Parse("#B0488E"), 2.4f).Paint(canvas);
        });
    }

    static void Draw(SKCanvas canvas, SKPath path, SKColor colour, float line, SKShader? shader = null)
    {
        using var paint = new SKPaint
        {
            Color = colour, Shader = shader, IsAntialias = true, StrokeWidth = line, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round,
        };
        // A line of 0 keeps the paint's default style, a plain fill; stroking at width 0 would add
        // a hairline.
        if (line > 0) paint.Style = SKPaintStyle.StrokeAndFill;
        canvas.DrawPath(path, paint);
    }
}
