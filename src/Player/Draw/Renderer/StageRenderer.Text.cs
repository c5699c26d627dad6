/*
 * Draws a text field into the mesh as quads, back to front: background, border, selection,
 * letters, caret. The layout is brought up to date first, since what follows reads its results.
 * Letters are textures from the glyph cache, made for their size on screen, while solid parts
 * stretch one white texture that Colour tints.
 */
using System.Diagnostics;

namespace Plumiver.Player;

partial class StageRenderer
{
    void Text(TextField field, in Mat world, in Tint tint)
    {
        long start = Stopwatch.GetTimestamp();
        field.EnsureLayout();
        Times.Layout += Stopwatch.GetElapsedTime(start);

        float x = (float)field.FieldX, y = (float)field.FieldY, w = (float)field.FieldW, h = (float)field.FieldH;
        if (field.background) Rect(x, y, w, h, field.backgroundColor, world, tint);
        if (field.border)
        {
            Rect(x, y, w, 1, field.borderColor, world, tint);
            Rect(x, y + h - 1, w, 1, field.borderColor, world, tint);
            Rect(x, y, 1, h, field.borderColor, world, tint);
            Rect(x + w - 1, y, 1, h, field.borderColor, world, tint);
        }

        int masks = painter.Masks;
        // Cuts selection, letters and caret, but not the background and border drawn before; the
        // old count is put back at the end, or later objects would be cut too.
        painter.PushMask(x, y - field.Rise, w, h + field.Rise, world);

        if (field.ShowsCaret)
        {
            // behind the letters, in a breath of their own colour: it suits every field
            var faint = tint with { am = tint.am * 0.25f };
            foreach (var (left, top, width, height) in field.SelectedParts) Rect(x + left, y + top, width, height, field.textColor, world, faint);
        }

        float pixels = ScaleOf(world) * PixelsPerUnit;
        var glyphs = field.Glyphs;
        for (int i = 0; i < glyphs.Count; i++)
        {
            var glyph = glyphs[i];
            // The index goes by reference and may move on, so the glyph is read before this call.
            int code = field.CharacterAt(ref i);
            if (code is '\r' or '\n' or ' ' or '\u00A0') continue;

            int pixelSize = GlyphCache.PixelSize(glyph.Size * pixels);
            var lacking = Gaps.None;
            GlyphCache.Placed? found;
            // A glyph without room is tried once more if a batch could be painted to free pages;
            // otherwise its gap joins the build's.
            do found = offscreen.Glyphs.Get(glyph, code, pixelSize, ref lacking);
            while (MadeRoomFor(ref lacking));
            if (found is not var (region, left, top, coloured)) continue;

            // Turns texture pixels back into field units: size 12 rasterised at 24 gives 0.5, so
            // an offset of 3 pixels becomes 1.5 units.
            float unit = glyph.Size / pixelSize, glyphX = x + glyph.X + left * unit, glyphY = y + glyph.Baseline + top * unit;
            painter.Quad(region, glyphX, glyphY, world, coloured ? tint : Colour(glyph.Color, tint), scale: unit);
        }

        // The caret shows during even periods of BlinkMs and hides during odd ones.
        if (field.ShowsCaret && (long)(Platform.Current.Milliseconds / TextField.BlinkMs) % 2 == 0)
        {
            var (caretX, caretTop, caretHeight) = field.CaretPosition;
            Rect(x + caretX, y + caretTop, 1, caretHeight, field.textColor, world, tint);
        }
        painter.Masks = masks;
    }

    void Rect(float x, float y, float w, float h, uint rgb, in Mat world, in Tint tint) =>
        painter.Quad(offscreen.White, x, y, w, h, world, Colour(rgb, tint));

    /// <summary>Puts a colour in the place of the texture's own, of which only the coverage remains.</summary>
    static Tint Colour(uint rgb, in Tint tint) => new(0, 0, 0, tint.am,
        (rgb >> 16 & 255) / 255f * tint.rm + tint.ra,
        (rgb >> 8 & 255) / 255f * tint.gm + tint.ga,
        (rgb & 255) / 255f * tint.bm + tint.ba, 0);
}
