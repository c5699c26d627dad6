using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Plumiver.Engine;

/// <summary>A painted glyph: one byte of coverage a pixel, the top row first. A space has no pixels.</summary>
/// <param name="Left">From the pen to the left edge.</param>
/// <param name="Top">From the baseline up to the top edge.</param>
/// <param name="Advance">How far the pen moves on, in pixels.</param>
public sealed record Glyph(int Width, int Height, int Left, int Top, float Advance, byte[] Coverage);

/// <summary>Paints glyphs of the embedded font (Latin and Cyrillic), and of whatever font the system has for the others. Any thread may ask.</summary>
public sealed class GlyphPainter : IDisposable
{
    readonly SKTypeface embedded = SKTypeface.FromStream(typeof(GlyphPainter).Assembly.GetManifestResourceStream("overlay.ttf"));
    readonly Dictionary<int, SKTypeface?> faces = [];
    readonly List<SKTypeface> system = [];
    readonly SKFont font = new() { Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None, Subpixel = true };
    readonly SKPaint ink = new() { IsAntialias = true, Color = SKColors.White };
    int familiesTried;

    /// <summary>Null when no font has the character.</summary>
    [MethodImpl(MethodImplOptions.Synchronized)]
    public Glyph? Paint(int character, float size, bool bold = false, bool italic = false)
    {
        if (!Choose(character, size, bold, italic)) return null;

        var glyph = font.GetGlyph(character);
        ReadOnlySpan<ushort> one = [glyph];
        var advance = font.MeasureText(one, out var bounds, ink);
        if (bounds.IsEmpty) return new Glyph(0, 0, 0, 0, advance, []);

        // a pixel more on each side for the soft edge
        int left = (int)MathF.Floor(bounds.Left) - 1, top = (int)MathF.Floor(bounds.Top) - 1;
        int width = (int)MathF.Ceiling(bounds.Right) + 1 - left, height = (int)MathF.Ceiling(bounds.Bottom) + 1 - top;
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Alpha8, SKAlphaType.Premul, null));
        bitmap.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(bitmap);
        using var outline = font.GetGlyphPath(glyph);
        if (outline != null)
        {
            canvas.Translate(-left, -top);
            canvas.DrawPath(outline, ink);
        }

        var coverage = new byte[width * height];
        var rows = bitmap.GetPixelSpan();
        for (var y = 0; y < height; y++) rows.Slice(y * bitmap.RowBytes, width).CopyTo(coverage.AsSpan(y * width));
        return new Glyph(width, height, left, -top, advance, coverage);
    }

    /// <summary>
    /// How far the pen moves on at size 1, in every style; null when the embedded font lacks the character.
    /// The system's fonts are not asked, so every machine gives the same answer.
    /// </summary>
    [MethodImpl(MethodImplOptions.Synchronized)]
    public float? Advance(int character)
    {
        ReadOnlySpan<ushort> one = [embedded.GetGlyph(character)];
        if (one[0] == 0) return null;

        // at the size of the font's own grid, advances are whole numbers
        Choose(character, embedded.UnitsPerEm, bold: false, italic: false);
        return MathF.Round(font.MeasureText(one)) / embedded.UnitsPerEm;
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

    /// <summary>Goes through the system's fonts itself: not every build of the library can look for a character.</summary>
    SKTypeface? FaceWith(int character)
    {
        if (embedded.GetGlyph(character) != 0) return embedded;

        foreach (var known in system)
            if (known.GetGlyph(character) != 0) return known;

        var manager = SKFontManager.Default;
        while (familiesTried < manager.FontFamilyCount)
        {
            var next = manager.MatchFamily(manager.GetFamilyName(familiesTried++));
            if (next == null) continue;

            system.Add(next);
            if (next.GetGlyph(character) != 0) return next;
        }
        return null;
    }

    public void Dispose()
    {
        font.Dispose();
        ink.Dispose();
        embedded.Dispose();
        foreach (var face in system) face.Dispose();
    }
}
