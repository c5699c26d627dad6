using System.Diagnostics;

namespace Plumiver.Player;

/// <summary>Paints each letter once for each size, and keeps it on the atlas pages.</summary>
sealed class GlyphCache(Offscreen offscreen)
{
    /// <summary>Letters of other sizes are drawn from these, smaller or larger.</summary>
    const int Smallest = 6, Largest = 160;

    readonly record struct Offsets(int Left, int Top, bool Empty = false);

    readonly Dictionary<RasterKey, Offsets> known = [];

    /// <summary>The size in which a letter is painted to be drawn so many pixels high.</summary>
    public static int PixelSize(float size) => (int)Math.Clamp(MathF.Round(size), Smallest, Largest);

    /// <param name="code">The whole character, which may take two places in the text.</param>
    public bool TryGet(in LaidGlyph glyph, int code, int pixelSize, out AtlasRegion region, out int left, out int top)
    {
        (region, left, top) = (default, 0, 0);
        var face = offscreen.Fonts.Face(glyph.Font, glyph.Bold, glyph.Italic);
        GlyphFace.Glyph? outline = null;
        face?.Glyphs.TryGetValue(glyph.C, out outline);

        // below zero, the system's font in one of its styles
        int from = outline != null ? face!.Id : -1 - FontBank.StyleOf(glyph.Bold, glyph.Italic);
        RasterKey key = new((ulong)(uint)from << 32 | (uint)code, -pixelSize);
        if (!known.TryGetValue(key, out var offsets) || !offsets.Empty && !offscreen.Atlas.TryGetRaw(key, out region))
        {
            long start = Stopwatch.GetTimestamp();
            var painted = outline != null ? GlyphFace.Paint(outline, pixelSize) : PaintFallback(code, pixelSize, glyph.Bold, glyph.Italic);
            offscreen.Times.Glyphs++;
            offscreen.Times.Glyph += Stopwatch.GetElapsedTime(start);

            if (painted is { } p && !offscreen.Atlas.TryAddRaw(key, p.Pixels, p.Width, p.Height, 1, out region)) return false;
            known[key] = offsets = painted is { } made ? new(made.Left, made.Top) : new(0, 0, Empty: true);
        }
        (left, top) = (offsets.Left, offsets.Top);
        return !offsets.Empty;
    }

    GlyphFace.Painted? PaintFallback(int code, int size, bool bold, bool italic)
    {
        if (offscreen.Fonts.Fallback.Paint(code, size, bold, italic) is not { Width: > 0, Height: > 0 } glyph) return null;

        var pixels = new byte[glyph.Coverage.Length * 4];
        for (int i = 0; i < pixels.Length; i++) pixels[i] = glyph.Coverage[i / 4];
        return new(pixels, glyph.Width, glyph.Height, glyph.Left, -glyph.Top);
    }
}
