/*
 * Composes windows, curtains, doors, pictures, lamps and garlands from simple shapes such as Box,
 * Disc, Line and Fill. Artwork replays marks in the order they were made and lets later solid ones
 * cover earlier ones, so methods paint from back to front, and callers must too. Scopes such as
 * Hole, Lit, Shining and As decide which layer the marks inside them join, while At and Within
 * place or clip them. Larger fittings build on smaller ones: a chandelier on candles, fairy lights
 * on Garland and Bulb.
 */
namespace Plumiver.Content;

// What is built into rooms or hangs on their walls.
abstract partial class Easel
{
    /// <summary>
    /// The rectangle is the glass alone; frame, sill and shadow reach beyond it. Light shafts and
    /// dolls are added only when FacesViewer holds.
    /// </summary>
    protected void Window(float x, float y, float width, float height, int across = 2, int down = 2, Wash? frame = null, bool arched = false)
    {
        var wood = frame ?? White;
        string Outline(float rim) => arched
            ? ArchOutline(x - rim, y - rim, width + 2 * rim, height + 2 * rim)
            : $"M{x - rim} {y - rim}H{x + width + rim}V{y + height + rim}H{x - rim}Z";

        // Outline widens the opening by its rim on each side: for x 100 and width 80 the shadow
        // spans 91 to 189 and the wood 93 to 187.
        Fill(Outline(9), Shadow);
        Fill(Outline(7), wood);
        // The wood was filled across the whole opening, so the hole must come after it. Artwork
        // draws it with DstOut, where only the opacity of the white counts, not its colour.
        using (Hole()) Fill(Outline(0), White);
        // Comes after the hole, which would otherwise cut away the glint, snow and bars as well.
        // The clip reaches half a unit past the glass, so that they meet the frame.
        using (Within(Outline(0.5f)))
        {
            Fill($"M{x + width * 0.45f} {y}h{width * 0.2f}L{x} {y + height * 0.9f}v{-height * 0.28f}Z", White.Alpha(0.13f));
            // Pane n is in column n % across and row n / across, a whole-number division: with 2
            // by 2 panes, n = 3 is the second column of the second row.
            if (IsWinter)
                for (int n = 0; n < across * down; n++)
                    Drift(x + n % across * width / across, y + n / across * height / down, width / across, height / down);
            // One bar fewer than there are panes, each centred on its boundary: width 90 with 3
            // across puts bars at 28 to 32 and 58 to 62 from the left edge.
            for (int n = 1; n < across; n++) Box(x + width * n / across - 2, y, 4, height, wood);
            for (int n = 1; n < down; n++) Box(x, y + height * n / down - 2, width, 4, wood);
        }
        Box(x - 13, y + height + 9, width + 26, 5, Shadow);
        Box(x - 14, y + height + 3, width + 28, 7, wood, 2);

        // a side wall would squeeze the dolls and turn the light along itself
        if (!FacesViewer) return;
        // An arch is narrow at its top, so its light starts a quarter of the width lower.
        Shaft(x, arched ? y + width / 4 : y, width, height);
        InRain(() =>
        {
            SunshineDoll(x + width / 2 - 15, y + 2, Red);
            if (width > 110) SunshineDoll(x + width / 2 + 17, y - 4, Teal);
        });
    }

    /// <summary>The light that falls from a window to the floor, in a band for every few panes.</summary>
    protected void Shaft(float x, float y, float width, float height)
    {
        using var shaft = As(MarkRole.Shaft);
        // Rounding up keeps a band at 70 or less: width 150 gives 3 bands of 50. The width must be
        // above 0, or this divides zero by zero.
        float band = width / MathF.Ceiling(width / 70);
        Glow(x + width / 2, y + height / 2, width / 2 + 130, height / 2 + 120, White.Alpha(0.4f));
        // The end is 1 short of the right edge, so that no band starts there and falls beside the
        // window. SunPatch and Panels do the same.
        foreach (float left in Steps(x, x + width - 1, band))
        {
            // Bands fan out from the viewer's axis and lean 40 to the right: one that starts 100
            // right of EyeX lands 195 right of it, one 100 left lands 115 left.
            float foot = EyeX + (left - EyeX) * 1.55f + 40;
            Fill($"M{left + 4} {y}h{band - 8}L{foot + band * 1.35f} 440H{foot}Z", White.Alpha(0.6f).Fading);
        }
    }

    /// <summary>The light of a window in the back wall, on the floor. Paint it before the furniture.</summary>
    protected void SunPatch(float x, float width, int panes = 2, float from = 110)
    {
        // Artwork erases from this layer what later solid marks cover. Furniture painted earlier
        // would have the patch lying over it.
        using var sunlit = As(MarkRole.Sunlit);
        using var floor = Level();
        // Two rows of patches, 62 deep and 70 apart. The second row is shifted by 70 * 0.3 = 21,
        // which continues the slant of the first, 18 over 62.
        foreach (float left in Steps(x, x + width - 1, width / panes))
            foreach (float depth in Steps(from, from + 70, 70))
                Fill($"M{left + (depth - from) * 0.3f} {depth}h{width / panes - 7}l18 62h{7 - width / panes}Z", White);
    }

    /// <summary>Two curtains, tied back beside a window.</summary>
    protected void Curtains(float x, float y, float width, float height, Wash cloth)
    {
        if (IsWinter) cloth = Red;
        foreach (int side in (int[])[1, -1])
        {
            // One drawing serves both halves: side 1 starts at x - 24, and side -1 at x + width +
            // 24, where the negative scale turns it to face the first.
            using var half = At(x + width / 2 - side * (width / 2 + 24), y - 16, side);
            // Measured from 16 above the window: at height 100 the tie is at 66 and the hem at
            // 144, which is 28 below the glass.
            float tie = height * 0.66f, hem = height + 44;
            Fill($"M0 0H62Q58 {tie * 0.7f} 24 {tie}Q38 {hem - 24} 36 {hem}Q18 {hem + 7} 0 {hem}Z", cloth.Soft);
            Line($"M14 4Q14 {tie / 2} 8 {tie}L10 {hem - 3}M30 4Q28 {tie * 0.6f} 14 {tie}L24 {hem - 2}M46 4Q42 {tie * 0.6f} 19 {tie}",
                cloth.Dark.Alpha(0.45f));
            Box(-1, tie - 4, 28, 8, Gold, 4);
        }
        Line($"M{x - 30} {y - 17}h{width + 60}", Gold, 6);
    }

    protected void Door(float x, float width, Wash wood, float top = 160, bool glazed = false)
    {
        Box(x - 6, top - 6, width + 12, Foot - top + 6, White);
        Box(x, top, width, Foot - top, wood.Soft);
        // Two panels of 36 % and margins of 12 leave 28 % less 24 between them, so they would
        // overlap on a door less than about 86 tall.
        float panel = (Foot - top) * 0.36f;
        if (glazed) Pane(x + 10, top + 12, width - 20, panel);
        else Box(x + 10, top + 12, width - 20, panel, wood.Shade, 3);
        Box(x + 10, Foot - panel - 12, width - 20, panel, wood.Shade, 3);
        Disc(x + width - 9, (top + Foot) / 2, 3.6f, Gold);
    }

    /// <summary>Glass that mirrors the day, and is lit at night.</summary>
    protected void Pane(float x, float y, float width, float height, bool lit = true, float radius = 1)
    {
        // A solid mark and not a hole, so no sky shows through; the second box covers it only
        // while lights are on.
        Box(x, y, width, height, ((Wash)0x8FC7F5).To(Ice), radius);
        if (lit)
            using (Lit()) Box(x, y, width, height, Butter.To(0xFFBE6A), radius);
    }

    /// <summary>Doors or drawers side by side.</summary>
    protected void Panels(float x, float y, float width, float height, int count, Wash wash)
    {
        foreach (float left in Steps(x, x + width - 1, width / count))
        {
            Box(left + 2, y + 2, width / count - 4, height - 4, wash.Shade, 3);
            Box(left + 3.5f, y + 3, width / count - 7, height - 8, wash.Light, 2);
            // The handle sits 9 down, or higher on a low drawer: at height 16 it is at 6.
            Box(left + width / count / 2 - 6, y + Math.Min(9, height / 2 - 2), 12, 3, wash.Deep, 1.5f);
        }
    }

    /// <summary>A frame on the wall; within the scope, paint its picture.</summary>
    protected Scope Framed(float x, float y, float width, float height, Wash ground, Wash? frame = null)
    {
        Box(x - 3, y - 2, width + 10, height + 10, Shadow, 2);
        Box(x - 5, y - 5, width + 10, height + 10, frame ?? White, 2);
        Box(x, y, width, height, ground);
        // The caller must dispose of this scope, or what it paints next is clipped to the picture
        // too. Only clipping changes: coordinates inside are still those of the room.
        return Within(x, y, width, height);
    }

    protected void Landscape(float x, float y, float width, float height, Wash? frame = null)
    {
        using var picture = Framed(x, y, width, height, Sky.To(Blush), frame);
        Disc(x + width * 0.72f, y + height * 0.3f, height * 0.14f, Butter);
        Peak(x + width * 0.3f, y + height, width * 0.9f, height * 0.72f, Violet.Light);
        Oval(x + width * 0.75f, y + height, width * 0.55f, height * 0.36f, Green);
        Oval(x + width * 0.15f, y + height * 1.05f, width * 0.5f, height * 0.26f, Pine.Light);
    }

    protected void Seascape(float x, float y, float width, float height, Wash? frame = null)
    {
        using var picture = Framed(x, y, width, height, Pink.To(Butter), frame);
        // The sun spans 42 to 82 % of the height and the sea starts at 66 %, so the sea must
        // follow to hide its lower part.
        Disc(x + width * 0.3f, y + height * 0.62f, height * 0.2f, White);
        Box(x, y + height * 0.66f, width, height * 0.34f, Sky.To(Blue));
        using var boat = At(x + width * 0.64f, y + height * 0.82f, height / 70);
        Fill("M-2 -44L-18 -10H-2ZM2 -38L16 -10H2Z", White);
        Fill("M-20 -7H20L13 1H-14Z", Wine);
    }

    protected void StillLife(float x, float y, float width, float height, Wash? frame = null)
    {
        using var picture = Framed(x, y, width, height, Teal.Light.To(Teal), frame);
        Box(x, y + height * 0.8f, width, height * 0.2f, Sand);
        Vase(x + width * 0.42f, y + height * 0.9f, height / 64, Gold);
        Disc(x + width * 0.76f, y + height * 0.82f, height * 0.09f, Red);
    }

    protected void Poster(float x, float y, float width, Wash ground, Action<float, float, float, Wash> emblem)
    {
        using var picture = Framed(x, y, width, width * 1.35f, ground.Soft);
        // The emblem gets its centre, a size and a colour: on a poster 100 wide and 135 tall, the
        // centre is 50 across and 48 down, and the size 30.
        emblem(x + width / 2, y + width * 0.48f, width * 0.3f, White);
        Box(x + width * 0.18f, y + width * 0.98f, width * 0.64f, width * 0.07f, White, 2);
        Box(x + width * 0.3f, y + width * 1.13f, width * 0.4f, width * 0.06f, Gleam, 2);
    }

    protected void Pinboard(float x, float y, float width, float height)
    {
        using var board = Framed(x, y, width, height, Oak, Wood);
        foreach (float top in Steps(y + 8, y + height - 28, 34))
            foreach (float left in Steps(x + 18, x + width - 14, 29))
            {
                using var note = At(left, top + Any(-2, 3), 1, Any(-9, 9));
                Box(-11, 0, 22, 26, AnyOf(White, Blush, Butter, Ice));
                Line("M-6 10h12M-6 15h12M-6 20h7", Steel, 1.2f);
                Disc(0, 2, 2.4f, Red);
            }
    }

    protected void Clock(float x, float y, float radius, Wash rim)
    {
        using var face = At(x, y, radius / 20);
        Disc(1.5f, 2, 20, Shadow);
        Disc(0, 0, 20, rim);
        Disc(0, 0, 16.5f, White);
        Line("M0 -14v2M0 14v-2M-14 0h2M14 0h-2", Steel, 1.5f);
        Line("M0 -9V0L7 4", Plum, 2.2f);
    }

    protected void Sign(string text, float x, float y, float size, Wash board, Wash letters)
    {
        float width = Lettering.Interface.Width(text, size) + size * 1.4f;
        Box(x - width / 2 + 1, y - size * 0.85f + 3, width, size * 1.7f, Shadow, size * 0.4f);
        // Opened after the shadow, which thus darkens with the wall while board and letters keep
        // their colours.
        using var shining = Shining();
        Box(x - width / 2, y - size * 0.85f, width, size * 1.7f, board, size * 0.4f);
        Write(text, x, y, size, letters);
    }

    protected void Neon(string path, Wash colour)
    {
        using var shining = Shining();
        // The same path three times, from wide and faint to narrow and bright; in another order
        // the glow would veil the core.
        Line(path, colour.Alpha(0.16f), 15);
        Line(path, colour.Alpha(0.5f), 7);
        Line(path, colour.Pale, 3);
    }

    /// <summary>A board on the wall, its top at y.</summary>
    protected void Shelf(float x, float y, float width, Wash wood)
    {
        Box(x + 2, y + 5, width - 2, 7, Shadow.Fading);
        Box(x, y, width, 5, wood, 2);
    }

    protected void Column(float x, float top, float width, Wash stone, float foot = Foot)
    {
        Box(x - width / 2, top, width, foot - top, stone.Light);
        Box(x + width * 0.2f, top, width * 0.3f, foot - top, stone.Shade);
        Box(x - width * 0.3f, top, width * 0.12f, foot - top, Gleam);
        // Comparing floats with == works here because y is taken unchanged from the array. The
        // upper plate starts 4 above top, the lower one ends exactly at foot.
        foreach (float y in (float[])[top, foot - 14])
        {
            Box(x - width * 0.62f, y - 4, width * 1.24f, 18, stone.Shade, 3);
            Box(x - width * 0.72f, y == top ? y - 4 : y + 4, width * 1.44f, 10, stone.Pale, 2);
        }
    }

    /// <summary>Steps that rise away from the viewer, up to the back wall.</summary>
    protected void Stairs(float x, float width, int count, Wash stone, float rise = 10, float tread = 14)
    {
        // From the lowest up, each step shallower: 3 steps with the default sizes rise 10, 20 and
        // 30 above Foot and are 42, 28 and 14 deep.
        for (int step = 0; step < count; step++)
            Block(x, Foot - rise * (step + 1), width, rise, stone.Shade, tread * (count - step), top: stone.Pale);
    }

    // ---- lights and garlands -------------------------------------------------------------------------------

    protected void Bulb(float x, float y, float radius, Wash? colour = null)
    {
        Halo(x, y, radius * 4, colour);
        using (Shining()) Disc(x, y, radius, (colour ?? Butter).Pale);
    }

    /// <summary>The light that a lamp of this width throws down in the dark.</summary>
    void Cone(float x, float y, float width)
    {
        using (Lit()) Fill($"M{x - width / 2} {y}h{width}l95 250h{-width - 190}Z", Lamplight.Light.Alpha(0.42f).Fading);
    }

    protected void Pendant(float x, float y, Wash shade)
    {
        Pool(x, y + 130, 190, 230);
        Line($"M{x} -40V{y - 20}", shade.Dark);
        Cone(x, y, 50);
        Bulb(x, y + 1, 8);
        // The shade comes last because it must hide the upper half of the bulb; being solid, it
        // also cuts the cone and bulb out of the lights layer there.
        using var lamp = At(x, y);
        Fill("M-26 0Q-24 -22 0 -24Q24 -22 26 0Z", shade.Soft);
        Line("M-17 -7Q-15 -16 -6 -18", Gleam, 3);
        Box(-28, -2, 56, 4, shade.Pale, 2);
    }

    /// <summary>A flat lamp on the ceiling or high on a wall.</summary>
    protected void Striplight(float x, float y, float width = 90)
    {
        Pool(x, y + 150, 200, 260, 0.8f);
        Cone(x, y + 6, width);
        Box(x - width / 2 - 3, y - 3, width + 6, 8, Steel, 2);
        using (Lit()) Glow(x, y + 6, width, 26, Cream.Alpha(0.6f));
        using (Shining()) Box(x - width / 2, y + 2, width, 6, Cream.Pale, 3);
    }

    protected void Candle(float x, float y, float height = 18)
    {
        Pool(x, y - height, 70, 70, 0.5f);
        Box(x - 3, y - height, 6, height, Cream, 1.5f);
        Halo(x, y - height - 6, 20);
        using (Shining()) Fill($"M{x} {y - height - 13}q8 11 0 12q-8 -1 0 -12Z", Gold.To(Orange));
    }

    protected void Chandelier(float x, float y)
    {
        Pool(x, y + 130, 260, 280);
        Line($"M{x} -20V{y + 20}", Gold.Shade, 3);
        foreach (float arm in Steps(-56, 56, 28))
        {
            Line($"M{x} {y + 12}q{arm} 26 {arm} -12", Gold, 3);
            Oval(x + arm, y, 8, 2.6f, Gold.Shade);
            Spark(x + arm * 0.8f, y + 34 - Math.Abs(arm) / 6, 6, Ice);
            Candle(x + arm, y - 1, 13);
        }
    }

    protected void PaperLantern(float x, float y, float size, Wash paper)
    {
        using var lantern = At(x, y, size);
        Pool(0, 40, 110, 130, 0.7f);
        Halo(0, 0, 46, Orange);
        Line("M0 -34V26", Cocoa, 1.5f);
        Box(-8, -20, 16, 40, Cocoa, 2);
        Oval(0, 0, 18, 17, paper.Soft);
        // Covers the plain paper when lights are on. The ring follows, so that the ribs still show
        // on the lit paper.
        using (Lit()) Oval(0, 0, 18, 17, Butter.To(paper));
        Ring(0, 0, 9, 16.5f, paper.Dark.Alpha(0.4f), 1);
    }

    /// <summary>A sagging string, with something hung on it at even distances.</summary>
    protected void Garland(float x, float y, float width, float sag, Action<float, float> hang, float pitch = 34)
    {
        // A quadratic curve passes its middle at half the height of its control point, so 2 * sag
        // makes the string hang by sag. Its height at t is 4 * sag * t * (1 - t), which is where
        // things are hung.
        Line($"M{x} {y}q{width / 2} {2 * sag} {width} 0", Cocoa.Light, 1.4f);
        // Rounds down, and things hang in the middle of equal shares: width 170 at pitch 34 gives
        // 5, at t = 0.1, 0.3, 0.5, 0.7 and 0.9. The width must be at least the pitch, or count is
        // 0 and the steps are infinite.
        int count = (int)(width / pitch);
        foreach (float t in Steps(0.5f / count, 1, 1f / count)) hang(x + width * t, y + 4 * sag * t * (1 - t));
    }

    protected void Bunting(float x, float y, float width, float sag = 24)
    {
        // Winter swaps the flags for evergreens. Otherwise the negative height makes each peak
        // point down from the string.
        if (IsWinter) Evergreens(x, y, width, 2, sag);
        else Garland(x, y, width, sag, (left, top) => Peak(left, top, 21, -20, Pastel));
    }

    /// <summary>
    /// The bulbs have radius 4 and hang 4 lower, so that their tops touch the string.
    /// </summary>
    protected void FairyLights(float x, float y, float width, float sag = 24) =>
        Garland(x, y, width, sag, (left, top) => Bulb(left, top + 4, 4, Gold));
}
