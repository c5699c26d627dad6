using System.Diagnostics;

namespace Plumiver.Player;

/// <summary>Paints each glyph once for each size, and keeps it on the atlas pages.</summary>
sealed class GlyphCache(Offscreen offscreen)
{
    /// <summary>Glyphs of other sizes are drawn from these, smaller or larger.</summary>
    const int Smallest = 6, Largest = 160;

    /// <summary>A glyph's image, and where it begins, in its own pixels from the pen on the baseline.</summary>
    /// <param name="Coloured">It has its own colours, and takes none from the text.</param>
    public readonly record struct Placed(AtlasRegion Region, int Left, int Top, bool Coloured);

    readonly record struct Offsets(int Left, int Top, bool Coloured = false, bool Empty = false);

    readonly Dictionary<RasterKey, Offsets> known = [];

    /// <summary>The size in which a glyph is painted to be drawn so many pixels high.</summary>
    public static int PixelSize(float size) => (int)Math.Clamp(MathF.Round(size), Smallest, Largest);

    /// <summary>The glyph on its page; null when it is blank, or there is no room for it.</summary>
    /// <param name="code">The whole character, which may take two places in the text.</param>
    public Placed? Get(in LaidGlyph glyph, int code, int pixelSize, ref Gaps gaps)
    {
        // below zero, the system's font in one of its styles
        int from = OutlineOf(glyph, out var face) != null ? face!.Id : -1 - FontBank.StyleOf(glyph.Bold, glyph.Italic);
        RasterKey key = new((ulong)(uint)from << 32 | (uint)code, -pixelSize);
        AtlasRegion region = default;
        if (!known.TryGetValue(key, out var offsets) || !offsets.Empty && !offscreen.Atlas.TryGetRaw(key, out region))
        {
            long start = Stopwatch.GetTimestamp();
            var painted = Paint(glyph, code, pixelSize);
            offscreen.Times.Glyphs++;
            offscreen.Times.Glyph += Stopwatch.GetElapsedTime(start);

            if (painted is { } p && !offscreen.Atlas.TryAddRaw(key, p.Pixels, p.Width, p.Height, 1, out region))
            {
                gaps |= Gaps.NoRoom;
                return null;
            }
            known[key] = offsets = painted is { } made ? new(made.Left, made.Top, made.Coloured) : new(0, 0, Empty: true);
        }
        return offsets.Empty ? null : new(region, offsets.Left, offsets.Top, offsets.Coloured);
    }

    /// <summary>The glyph in white, at any size; null when it is blank.</summary>
    public GlyphFace.Painted? Paint(in LaidGlyph glyph, int code, int pixelSize) => OutlineOf(glyph, out _) is { } outline
        ? GlyphFace.Paint(outline, pixelSize)
        : PaintFallback(glyph, code, pixelSize);

    GlyphFace.Glyph? OutlineOf(in LaidGlyph glyph, out GlyphFace? face)
    {
        face = offscreen.Fonts.Face(glyph.Font, glyph.Bold, glyph.Italic);
        return face?.Glyphs.GetValueOrDefault(glyph.C);
    }

    GlyphFace.Painted? PaintFallback(in LaidGlyph glyph, int code, int size)
    {
        if (TextField.IsSkinTone(code)) return null;

        var painter = offscreen.Fonts.Fallback;
        var painted = painter.Paint(code, size, glyph.Bold, glyph.Italic);

        // pictures are often wider than the em that they get
        if (painted is { Coloured: true } && painted.Advance > size)
            painted = painter.Paint(code, size * size / painted.Advance, glyph.Bold, glyph.Italic);

        // a hole would look like a space
        if (painted == null && glyph.Advance > 0 && !char.IsControl(glyph.C) && !char.IsWhiteSpace(glyph.C))
            painted = painter.PaintMissing(size, size * glyph.Advance / glyph.Size);
        return painted is { Width: > 0, Height: > 0 } p ? new(p.Pixels, p.Width, p.Height, p.Left, -p.Top, p.Coloured) : null;
    }
}
