/*
 * Paints a decorated tree, garlands, stockings, snowflakes and figures for the cold season. The
 * larger pieces are put together from small private ones: Sprig makes the needles, Bauble the
 * coloured balls and Bow the ribbons, each placed by the caller's loop or callback. Only InWinter
 * looks at the season; the other methods paint whenever they are called. Many of them draw random
 * turns, sizes or colours, so their order affects the look of what comes later.
 */
namespace Plumiver.Content;

// How rooms are decked out in winter.
abstract partial class Easel
{
    static readonly Wash evergreen = 0x3C9474, frost = 0x8FC0F0;

    protected void InWinter(Action paint)
    {
        // When paint is skipped, so are its random draws, and whatever is painted afterwards with
        // Any or AnyOf can differ between winter and the other seasons.
        if (IsWinter) paint();
    }

    /// <summary>About 240 high, with presents.</summary>
    protected void FestiveTree(float x, float y, float size)
    {
        using var tree = Standing(x, y, size, 70);
        Glow(0, -120, 130, 160, Lamplight.Alpha(0.45f));
        Box(-8, -40, 16, 30, Cocoa);
        Fill("M-22 -22H22L17 0H-17Z", Red.Soft);
        for (int tier = 0; tier < 4; tier++)
        {
            // Tiers go from the bottom up, each overlapping the one below, at scales 1.2, 0.98,
            // 0.76 and 0.54. The scope closes at the end of each round, so the offsets do not add
            // up.
            using var boughs = At(0, -30 - tier * 43, 1.2f - tier * 0.22f);
            Fill("M0 -78Q-22 -30 -58 -4Q-42 6 -28 -2Q-14 8 0 0Q14 8 28 -2Q42 6 58 -4Q22 -30 0 -78Z", evergreen.Shade.To(evergreen.Light));
            Fill("M0 -78Q10 -30 28 -2Q42 6 58 -4Q22 -30 0 -78Z", Shadow);
            Line(tier % 2 == 0 ? "M-30 -30Q0 -8 43 -15" : "M30 -30Q0 -8 -43 -15", Butter, 3);
            // The two lower tiers get four baubles, the upper two three. The radius grows with the
            // tier to offset part of the shrinking scale: 5.4 * 1.2 is about 6.5, 7.2 * 0.54 about
            // 3.9.
            foreach (float left in Steps(-36, 36, tier < 2 ? 24 : 36)) Bauble(left, Any(-14, -4), 5.4f + tier * 0.6f);
        }
        Glow(0, -212, 36, 36, Butter);
        Star(0, -212, 18, Butter.To(Gold));
        Present(-44, 6, 0.6f);
        Present(42, 8, 0.48f);
    }

    void Bauble(float x, float y, float radius)
    {
        Disc(x, y, radius, AnyOf(Red, Gold, Pink, Sky, White).Soft);
        Disc(x - radius * 0.32f, y - radius * 0.32f, radius * 0.26f, White);
    }

    void Bow(float x, float y, float size)
    {
        using var bow = At(x, y, size);
        Fill("M-2 0L-11 19L-5 17L-2 22L0 6L2 22L5 17L11 19L2 0Z", Wine);
        Fill("M0 0C-22 -20 -24 14 0 0C22 -20 24 14 0 0Z", Red.Soft);
        Disc(0, 0, 3.6f, Gold);
    }

    /// <summary>Swags of fir, with a bow where two meet.</summary>
    protected void Evergreens(float x, float y, float width, int swags, float sag = 22)
    {
        // Needs at least one swag, as the width is divided by it.
        float span = width / swags;
        foreach (float left in Steps(x, x + width - 1, span))
        {
            // A quadratic curve sinks half as far as its control point, hence 2 * sag: a sag of 22
            // puts the control point 44 down and the curve 22.
            Line($"M{left} {y + 5}q{span / 2} {2 * sag} {span} 0", Shadow, 16);
            Garland(left, y, span, sag, (along, top) => Sprig(along, top, evergreen.Shade), 9);
            Garland(left, y - 2, span, sag, (along, top) => Sprig(along, top, AnyOf(evergreen, evergreen.Light)), 14);
            Garland(left, y + 3, span, sag, (along, top) => Bauble(along, top + Any(-3, 4), 4.6f), 32);
        }
        // Runs to the far end as well, so there are swags + 1 bows, the outer two at the ends.
        foreach (float knot in Steps(x, x + width, span)) Bow(knot, y, 1);
    }

    void Sprig(float x, float y, Wash needles)
    {
        // The star has five points and looks alike after 72 degrees, so this range covers every
        // direction it can take.
        using (At(x, y, 1, Any(0, 72))) Star(0, 0, Any(10, 13), needles);
    }

    protected void Wreath(float x, float y, float radius)
    {
        using var wreath = At(x, y, radius / 28);
        Ring(0, 0, 21, 21, evergreen.Shade, 13);
        // Turns count in half circles, so 2 would fall on 0 again. Stopping at 1.9 gives 14 even
        // places, the last at 13/7; the baubles below get 7 in the same way.
        foreach (float turn in Steps(0, 1.9f, 1 / 7f)) Sprig(21 * float.CosPi(turn), 21 * float.SinPi(turn), AnyOf(evergreen, evergreen.Light));
        foreach (float turn in Steps(0.1f, 1.9f, 2 / 7f)) Bauble(21 * float.CosPi(turn), 21 * float.SinPi(turn), 3.4f);
        Bow(0, 21, 0.85f);
    }

    protected void Stockings(float x, float y, int count, float pitch = 38)
    {
        for (int n = 0; n < count; n++)
        {
            // The origin is the middle of the cuff's upper edge, so a stocking swings about the
            // point it hangs from.
            using var stocking = At(x + n * pitch, y, 1, Any(-7, 7));
            Fill("M-10 8H10V36Q10 50 -6 52L-16 53Q-27 50 -21 40L-10 32Z", (n % 2 == 0 ? Red : Teal).Soft);
            Spark(0, 26, 6, White);
            Box(-13, 0, 26, 12, White, 5);
        }
    }

    /// <summary>Paper snowflakes on threads from the ceiling.</summary>
    protected void PaperFlakes(float from, float to, float pitch = 70, float lowest = 84)
    {
        foreach (var (n, x) in Steps(from, to, pitch).Index())
        {
            // Odd flakes hang 38 higher than even ones. With lowest at 84, even ones end up
            // between 74 and 84, odd ones between 36 and 46.
            float y = lowest - n % 2 * 38 - Any(0, 10), radius = Any(15, 21);
            Line($"M{x} -20V{y}", frost, 1.2f);
            Snowflake(x, y, radius, frost.Shade, 4.6f);
            Snowflake(x, y, radius, White, 2);
        }
    }

    protected void Snowflake(float x, float y, float radius, Wash wash, float line)
    {
        // Each stroke runs through the centre and has a tip at both ends, so three turns make six
        // arms. The scale applies to the line too: radius 32 doubles its width.
        foreach (float turn in Steps(0, 120, 60))
            using (At(x, y, radius / 16, turn)) Line("M0 -16V16M-4.5 -13L0 -8.5L4.5 -13M-4.5 13L0 8.5L4.5 13", wash, line);
    }

    /// <summary>Snow that has blown against a pane, and the rime above it.</summary>
    void Drift(float x, float y, float width, float height)
    {
        // A fifth of the pane's height, but at most 16, which is reached at a height of 80.
        float depth = Math.Min(height / 5, 16), foot = y + height;
        Box(x, foot - 2.4f * depth, width, 2.4f * depth, White.Alpha(0).To(White.Alpha(0.5f)));
        Fill($"M{x} {foot}v{-1.3f * depth}q{width * 0.3f} {depth} {width * 0.6f} {depth * 0.8f}T{x + width} {foot - depth}V{foot}Z",
            White.To(Ice));
    }

    protected void Snowman(float x, float y, float size)
    {
        using var snowman = Standing(x, y, size, 46);
        Line("M-24 -64L-56 -86M24 -64L56 -84", Cocoa, 3.4f);
        Disc(0, -36, 38, White.To(Lilac.Light));
        Disc(0, -90, 26, White.To(Ice.Shade));
        Line("M-20 -68Q0 -60 20 -68M12 -64l5 24", Red, 9);
        // Strokes only 0.1 long: their round caps turn them into dots 5.5 across for eyes and
        // buttons.
        Line("M-9 -95h.1M9 -95h.1M0 -44h.1M0 -28h.1", Coal, 5.5f);
        Fill("M0 -91L-20 -85L0 -83Z", Orange);
        Fill("M-26 -108v-6h10v-24h32v24h10v6Z", Navy);
    }

    protected void Skis(float x, float y, float size, Wash paint)
    {
        using var pair = Standing(x, y, size, 26);
        foreach (float turn in (float[])[-7, 7])
        {
            // Each ski stands on the side away from its lean, at x = 14 for -7 degrees and -14 for
            // 7, so the two cross. The second lies in front.
            using var ski = At(-turn * 2, 0, 1, turn);
            Fill("M-6 0V-150Q0 -176 6 -150V0Z", turn < 0 ? paint.Shade : paint.Soft);
            Line("M-4 -132h8M-4 -124h8", White, 3);
            Box(-7, -74, 14, 18, Slate, 3);
        }
    }
}
