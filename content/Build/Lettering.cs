using SkiaSharp;
namespace Plumiver.Content;

/// <summary>Labels drawn in a font of ours, as outlines: the finished game needs no font for them.</summary>
sealed class Lettering
{
    /// <summary>The interface font.</summary>
    public static readonly Lettering Interface = new("Fonts/Comfortaa-Bold.ttf");

    readonly SKTypeface face;

    Lettering(string file) => face = Fonts.Face(file);

    SKFont Sized(float size) => new(face, size) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };

    public float Width(string text, float size)
    {
        using var font = Sized(size);
        return font.MeasureText(text);
    }

    /// <summary>One line round its middle, or beginning or ending at 0; capitals stand evenly round y 0.</summary>
    public Drawing Line(string text, float size, SKColor colour, Align align)
    {
        using var font = Sized(size);
        foreach (char ch in text)
            if (font.GetGlyph(ch) == 0) throw new InvalidOperationException($"The font lacks the '{ch}' of \"{text}\"");

        float width = font.MeasureText(text), left = align switch { Align.Left => 0, Align.Right => -width, _ => -width / 2 };
        var path = font.GetTextPath(text, new SKPoint(left, size * 0.3f));
        var box = path.Bounds;
        box.Inflate(1, 1);
        return new(box, canvas =>
        {
            using var paint = new SKPaint { Color = colour, IsAntialias = true };
            canvas.DrawPath(path, paint);
        });
    }

    public SKPath Outline(string text, float size)
    {
        using var font = Sized(size);
        return font.GetTextPath(text, new SKPoint(0, 0));
    }
}
