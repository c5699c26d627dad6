using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Plumiver.Engine;

/// <summary>A painted glyph: four bytes a pixel, red first, multiplied by alpha, the top row first. A space has no pixels.</summary>
/// <param name="Left">From the pen to the left edge.</param>
/// <param name="Top">From the baseline up to the top edge.</param>
/// <param name="Advance">How far the pen moves on, in pixels.</param>
/// <param name="Coloured">It brings its own colours. Any other is white, and takes those of its text.</param>
public sealed record Glyph(int Width, int Height, int Left, int Top, float Advance, byte[] Pixels, bool Coloured = false);

/// <summary>Paints glyphs of the embedded font (Latin and Cyrillic), and of whatever font the system has for the others. Any thread may ask.</summary>
public sealed class GlyphPainter : IDisposable
{
    /// <summary>From here on, characters are pictures rather than letters: whoever has a font with colours wants to see them.</summary>
    const int FirstPictogram = 0x1F000;

    static readonly string[] colourFamilies = ["Noto Color Emoji", "Segoe UI Emoji", "Apple Color Emoji"];

    readonly SKTypeface embedded = SKTypeface.FromStream(typeof(GlyphPainter).Assembly.GetManifestResourceStream("overlay.ttf"));
    readonly Dictionary<int, SKTypeface?> faces = [];
    readonly List<SKTypeface> system = [];
    readonly SKFont font = new() { Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None, Subpixel = true };
    readonly SKPaint ink = new() { IsAntialias = true, Color = SKColors.White };
    readonly IEnumerator<SKTypeface> untried = SystemFonts.All().GetEnumerator();
    SKTypeface[]? colourFaces;

    /// <summary>Null when no font has the character.</summary>
    [MethodImpl(MethodImplOptions.Synchronized)]
    public Glyph? Paint(int character, float size, bool bold = false, bool italic = false)
    {
        if (!Choose(character, size, bold, italic)) return null;

        ReadOnlySpan<ushort> one = [font.GetGlyph(character)];
        var advance = font.MeasureText(one, out var bounds, ink);
        if (bounds.IsEmpty) return new Glyph(0, 0, 0, 0, advance, []);

        // a font's pictures may not have an outline
        using var outline = HasColours(font.Typeface) ? null : font.GetGlyphPath(one[0]);
        var painted = Draw(bounds, advance, canvas =>
        {
            if (outline != null) canvas.DrawPath(outline, ink);
            else canvas.DrawText(char.ConvertFromUtf32(character), 0, 0, SKTextAlign.Left, font, ink);
        });
        return painted with { Coloured = outline == null && !IsWhite(painted.Pixels) };
    }

    /// <summary>A box for a character that no font has, in the room that its text leaves for it.</summary>
    public Glyph PaintMissing(float size, float advance)
    {
        float line = Math.Max(1, size / 14), gap = size / 12;
        var box = new SKRect(gap, -0.7f * size, Math.Max(advance - gap, 2 * gap), 0);
        using var pen = new SKPaint { IsAntialias = true, Color = SKColors.White, IsStroke = true, StrokeWidth = line };
        return Draw(box, advance, canvas => canvas.DrawRoundRect(SKRect.Inflate(box, -line / 2, -line / 2), gap, gap, pen));
    }

    static Glyph Draw(SKRect bounds, float advance, Action<SKCanvas> draw)
    {
        // a pixel more on each side for the soft edge
        int left = (int)MathF.Floor(bounds.Left) - 1, top = (int)MathF.Floor(bounds.Top) - 1;
        int width = (int)MathF.Ceiling(bounds.Right) + 1 - left, height = (int)MathF.Ceiling(bounds.Bottom) + 1 - top;
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul, null));
        bitmap.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(bitmap);
        canvas.Translate(-left, -top);
        draw(canvas);
        return new Glyph(width, height, left, -top, advance, bitmap.GetPixelSpan().ToArray());
    }

    static bool HasColours(SKTypeface face) => face.GetTableTags().Any(tag => tag is Cbdt or Colr or Sbix or Svg);

    // names of tables are four letters in a number
    const uint Cbdt = 0x43424454, Colr = 0x434F4C52, Sbix = 0x73626978, Svg = 0x53564720;

    static bool IsWhite(ReadOnlySpan<byte> pixels)
    {
        for (int i = 0; i < pixels.Length; i += 4)
            if (pixels[i] != pixels[i + 3] || pixels[i + 1] != pixels[i + 3] || pixels[i + 2] != pixels[i + 3]) return false;
        return true;
    }

    /// <summary>
    /// How far the pen moves on at size 1, in every style; null when the embedded font lacks the character.
    /// The system's fonts are not asked, so every machine gives the same answer.
    /// </summary>
    [MethodImpl(MethodImplOptions.Synchronized)]
    public float? Advance(int character)
    {
        if (!Has(embedded, character)) return null;

        // at the size of the font's own grid, advances are whole numbers
        Choose(character, embedded.UnitsPerEm, bold: false, italic: false);
        return MathF.Round(font.MeasureText([font.GetGlyph(character)])) / embedded.UnitsPerEm;
    }

    bool Choose(int character, float size, bool bold, bool italic)
    {
        if (!faces.TryGetValue(character, out var face)) faces[character] = face = FaceWith(character);
        if (face == null) return false;

        font.Typeface = face;
        font.Size = size;
        font.Embolden = bold;
        font.SkewX = italic ? -0.25f : 0;
        return true;
    }

    SKTypeface? FaceWith(int character)
    {
        if (Has(embedded, character)) return embedded;

        if (character >= FirstPictogram)
        {
            colourFaces ??= [.. colourFamilies.Select(SystemFonts.Find).OfType<SKTypeface>()];
            foreach (var face in colourFaces)
                if (Has(face, character)) return face;
        }

        foreach (var known in system)
            if (Has(known, character)) return known;

        while (untried.MoveNext())
        {
            system.Add(untried.Current);
            if (Has(untried.Current, character)) return untried.Current;
        }
        return null;
    }

    bool Has(SKTypeface face, int character)
    {
        font.Typeface = face;
        return font.ContainsGlyph(character);
    }

    public void Dispose()
    {
        font.Dispose();
        ink.Dispose();
        embedded.Dispose();
        untried.Dispose();
        foreach (var face in system.Concat(colourFaces ?? [])) face.Dispose();
    }
}
