/*
 * Paints land, water, plants, animals and sky. Season decides IsWinter, Leaves, Grass and Snowy,
 * from which the plants and the ground take their look. Puff and Crown stack layers from Bulges,
 * which writes a random bumpy outline as path text; Bush and Woods build on Puff, and Tree on
 * Crown. Wide scenes such as Lawn and Trail are laid in stage units and scatter details with
 * Strew, larger towards the bottom so that they seem nearer. Single things mostly open with At or
 * Standing and are drawn round their own origin.
 */
namespace Plumiver.Content;

// Land, water and what grows. Leaves and grass follow the season.
abstract partial class Easel
{
    protected bool IsWinter => Season == Season.Winter;

    /// <summary>
    /// In autumn each read picks one of three colours again. Keep the result in a local where parts
    /// must match, as Tree does, and read it anew for a mixed look, as Woods and Lawn do.
    /// </summary>
    protected Wash Leaves => Season switch { Season.Autumn => AnyOf(0xF59A56, 0xF2B84F, 0xE9775F), Season.Winter => 0xC9DCF0, _ => 0x6FC296 };
    protected Wash Grass => Season switch { Season.Autumn => 0xDDC47C, Season.Winter => 0xE9F0FF, _ => 0x97D69A };

    /// <summary>The colour of something that snow would cover.</summary>
    protected Wash Snowy(Wash bare) => IsWinter ? 0xF1F4FF : bare;

    /// <summary>Bulges round an ellipse; as a dome, only the upper half on a flat foot.</summary>
    string Bulges(float x, float y, float rx, float ry, int count, bool dome)
    {
        // Points run clockwise from the left end, with turn in half circles: 0 is the left, 0.5
        // the top, 1 the right and 2 the left again.
        string outline = $"M{x - rx} {y}";
        var (lastX, lastY) = (x - rx, y);
        for (int n = 1; n <= count; n++)
        {
            // Inner points shift by up to a fifth of a step, too little to change their order. The
            // last one is exact, so a dome ends on its foot line and a full ellipse where it
            // began.
            float turn = (dome ? 1f : 2f) * (n == count ? n : n + Any(-0.2f, 0.2f)) / count;
            var (toX, toY) = (x - rx * float.CosPi(turn), y - ry * float.SinPi(turn));
            // An arc needs a radius of at least half its chord, and one just above that is nearly
            // a half circle: a chord of 20 gets 10.8 to 12.4. The sweep flag of 1 makes it bulge
            // outwards.
            float radius = float.Hypot(toX - lastX, toY - lastY) * Any(0.54f, 0.62f);
            outline += $"A{radius:0.##} {radius:0.##} 0 0 1 {toX:0.##} {toY:0.##}";
            (lastX, lastY) = (toX, toY);
        }
        return outline + "Z";
    }

    /// <summary>A heap with a lit side: a cloud, a bush, foam.</summary>
    protected void Puff(float x, float y, float width, float height, Wash low, Wash lit)
    {
        Fill(Bulges(x, y, width / 2, height, 6, dome: true), low);
        Fill(Bulges(x - width * 0.05f, y, width * 0.4f, height * 0.84f, 5, dome: true), lit);
    }

    /// <summary>
    /// Three layers, each smaller and further up and left than the last, make the light seem to
    /// come from there. In winter the middle one turns pale and the top one takes the colour of
    /// snow.
    /// </summary>
    protected void Crown(float x, float y, float radius, Wash leaves)
    {
        Fill(Bulges(x, y, radius, radius * 0.82f, 10, dome: false), leaves.Shade.To(leaves.Dark));
        Fill(Bulges(x - radius * 0.08f, y - radius * 0.14f, radius * 0.82f, radius * 0.64f, 9, dome: false), IsWinter ? leaves.Pale : leaves);
        Fill(Bulges(x - radius * 0.24f, y - radius * 0.34f, radius * 0.46f, radius * 0.3f, 7, dome: false), Snowy(leaves.Light));
        Strew(8, x - radius * 0.7f, y - radius * 0.4f, radius * 1.4f, radius, (left, top) =>
            Oval(left, top, radius * 0.065f, radius * 0.035f, AnyOf(leaves.Pale, leaves.Shade).Alpha(0.8f)));
    }

    protected void Tree(float x, float y, float size, Wash? foliage = null)
    {
        var leaves = foliage ?? Leaves;
        using var tree = Standing(x, y, size, 62);
        Fill("M-18 2Q-7 -40 -11 -84L-48 -130L-38 -136L-4 -104L0 -150H12L12 -108L40 -136L47 -128L13 -84Q10 -36 22 2Q2 -4 -18 2Z", Cocoa.Soft);
        Line("M7 -8Q3 -40 5 -74", Cocoa.Dark.Alpha(0.5f), 3);
        Crown(46, -146, 54, leaves);
        Crown(-48, -150, 56, leaves);
        Crown(0, -192, 68, leaves);
    }

    protected void Fir(float x, float y, float size, Wash? needles = null)
    {
        var green = needles ?? Pine;
        using var fir = Standing(x, y, size, 44);
        Box(-7, -26, 14, 26, Cocoa);
        // The lowest tier comes first and the next ones overlap it: y is -20, -56, -92 and -128,
        // while the scale falls from 1 to 0.43. boughs closes at the end of each round, so the
        // scales do not multiply.
        for (int tier = 0; tier < 4; tier++)
        {
            using var boughs = At(0, -20 - tier * 36, 1 - tier * 0.19f);
            Fill("M0 -78Q-22 -30 -58 -4Q-42 6 -28 -2Q-14 8 0 0Q14 8 28 -2Q42 6 58 -4Q22 -30 0 -78Z", green.Light.To(green.Shade));
            Fill("M0 -78Q10 -30 28 -2Q42 6 58 -4Q22 -30 0 -78Z", Shadow);
            if (IsWinter) Fill("M0 -79Q-19 -38 -44 -16Q-30 -10 -20 -20Q-8 -8 4 -20Q22 -8 44 -16Q19 -38 0 -79Z", White.To(Ice));
        }
    }

    protected void Palm(float x, float y, float size)
    {
        using var palm = Standing(x, y, size, 50);
        Fill("M-13 0Q-14 -130 26 -230L38 -226Q8 -130 13 0Z", Oak.To(Wood));
        Line("M-11 -30h21M-9 -64h20M-5 -98l18 2M1 -132l17 3M9 -166l15 4M18 -198l12 4", Wood.Shade);
        foreach (int side in (int[])[-1, 1])
            foreach (float turn in Steps(-62, 34, 32))
            {
                using var frond = At(32, -228, side * Any(0.85f, 1.05f), turn);
                Fill("M0 0Q44 -40 108 14L84 8L80 17L60 4L54 14L36 0L28 9Z", AnyOf(Green, Pine.Light).Soft);
                Line("M4 -2Q46 -26 100 9", Lime.Alpha(0.6f), 1.5f);
            }
        // Painted last to cover the point where the fronds meet the trunk.
        Line("M24 -220v.1M39 -218v.1", Cocoa, 15);
    }

    protected void Bush(float x, float y, float width, Wash? blossom = null)
    {
        var leaves = Leaves;
        Puff(x, y, width, width * 0.42f, leaves.Shade, IsWinter ? White.To(Ice) : leaves.Light.To(leaves));
        // Blossom shows only in summer, whatever season the caller passes it in; null means none.
        if (blossom is { } petals && Season == Season.Summer)
            Strew(7, x - width * 0.36f, y - width * 0.33f, width * 0.72f, width * 0.26f, (left, top) =>
                Bloom(left, top, 2 + width / 30, petals));
    }

    protected void Bloom(float x, float y, float radius, Wash petals)
    {
        // turn counts in half circles, so a step of 0.4 is 72 degrees and five petals close the
        // ring, the first at the top.
        foreach (float turn in Steps(0, 1.6f, 0.4f))
            Disc(x + radius * 0.58f * float.SinPi(turn), y - radius * 0.58f * float.CosPi(turn), radius * 0.44f, petals);
        Disc(x, y, radius * 0.28f, Gold);
    }

    /// <summary>Rolling land over the whole width, and all below it.</summary>
    protected void Hills(float y, float swell, Wash wash)
    {
        string outline = $"M-10 500V{y}";
        // A wave is 220 long and the next starts at least 220 on, so they do not overlap. Even
        // ones rise and odd ones dip less far. A curve reaches half its control height, so a swell
        // of 7 rises 3.5 to 7. The last wave ends by 1070, short of the closing edge at 1100.
        foreach (var (n, x) in Steps(-10, 850, Any(220, 300)).Index())
            outline += $"L{x} {y}q110 {swell * Any(1, 2) * (n % 2 == 0 ? -1 : 0.4f)} 220 0";
        Fill(outline + $"L1100 {y}V500Z", wash);
    }

    protected void Mountain(float x, float y, float width, float height, Wash rock, bool snow = true)
    {
        const string Outline = "M-50 0L-27 -24L-21 -26L-4 -48Q0 -52 4 -48L20 -27L27 -23L50 0Z";
        // The outline is 100 wide and 50 high, so width and height can stretch it independently
        // while its foot stays on y.
        using var mountain = Through(SkiaSharp.SKMatrix.CreateScaleTranslation(width / 100, height / 50, x, y));
        Fill(Outline, rock.To(rock.Pale));
        // Snow and shadow are rough shapes that reach past the slopes; this clip trims them.
        using var slopes = Within(Outline);
        if (snow) Fill("M-20 -52H20V-30L12 -34L8 -28L2 -35L-5 -29L-9 -35L-20 -29Z", White);
        Fill("M0 -52L4 -36L-1 -26L10 -14L7 0H52V-52Z", Shadow);
    }

    /// <summary>Far woods along a line.</summary>
    protected void Woods(float y, float size = 70)
    {
        // Puffs are at least size wide but stand 0.75 of it apart, so they overlap.
        foreach (float x in Steps(0, 880, size * 0.75f))
        {
            var leaves = Leaves.Light;
            Puff(x, y, size * Any(1, 1.3f), size * Any(0.45f, 0.85f), leaves, leaves.Light);
        }
    }

    /// <summary>Grass from y down, with patches of light, tufts and flowers.</summary>
    protected void Lawn(float y = Foot - 14, int flowers = 24)
    {
        Hills(y, 7, Grass.Pale.To(Grass.Shade));
        Strew(7, 0, y + 30, 850, 460 - y, (x, top) => Oval(x, top, Any(50, 120), Any(5, 10), White.Alpha(IsWinter ? 0.6f : 0.16f)));
        if (IsWinter) return;

        // A tuft at 350 has a size of 0.5 and one at 460 a size of 1. Sizes reach zero at 240, so
        // y must stay above 210.
        Strew(26, 0, y + 30, 850, 470 - y, (x, top) => Tuft(x, top, (top - 240) / 220, Grass.Dark.Alpha(0.6f)));
        if (Season == Season.Autumn) Strew(50, 0, y + 24, 850, 476 - y, (x, top) => Oval(x, top, (top - 220) / 40, (top - 220) / 100, Leaves));
        else Strew(flowers, 0, y + 30, 850, 470 - y, (x, top) => Bloom(x, top, (top - 240) / 36, AnyOf(White, White, Pink, Butter)));
    }

    protected void Tuft(float x, float y, float size, Wash wash)
    {
        using (At(x, y, size)) Fill("M-4 0Q-5 -7 -11 -12Q-3 -10 -1 -4Q-2 -11 1 -17Q3 -10 2 -4Q5 -9 11 -11Q5 -6 4 0Z", wash);
    }

    /// <summary>A way that winds from a far point to the viewer.</summary>
    protected void Trail(float x, float y, Wash earth)
    {
        string outline = $"M{x - 18} {y}C{x - 90} {y + 40} 360 400 190 500H680C560 420 {x - 10} {y + 50} {x + 22} {y}Z";
        var wash = IsWinter ? Lilac.Pale : earth;
        Fill(outline, wash.Pale.To(wash));
        // Pebbles are strewn over a rectangle, and the clip keeps them on the way. Their size is
        // zero at 260, so y must be above 250.
        using var way = Within(outline);
        Strew(40, 240, y + 10, 400, 490 - y, (left, top) =>
            Oval(left, top, (top - 260) / 16, (top - 260) / 55, AnyOf(wash.Shade, White).Alpha(0.45f)));
    }

    protected void Water(float y, float height, Wash wash)
    {
        Box(0, y, 850, height, wash.Pale.To(wash));
        Ripples(0, y + 4, 850, height - 8);
    }

    /// <summary>
    /// There is one ripple for each 1800 square units, rounded down, so a small area gets none. A
    /// ripple starts at least 30 before the right edge but can be 44 long, and so may pass it by
    /// 14.
    /// </summary>
    protected void Ripples(float x, float y, float width, float height) =>
        Strew((int)(width * height / 1800), x, y, width - 30, height, (left, top) =>
            Line($"M{left} {top}h{Any(12, 44)}", White.Alpha(0.55f), 1.8f));

    protected void Rock(float x, float y, float size, Wash stone)
    {
        using var rock = Standing(x, y, size, 44);
        Fill("M-40 0Q-42 -16 -28 -30Q-16 -44 4 -42Q26 -38 34 -22Q42 -10 40 0Z", stone.Soft);
        Fill("M4 -42Q26 -38 34 -22Q42 -10 40 0H8Q22 -18 4 -42Z", Shadow);
        Line("M-28 -22Q-18 -36 -4 -36", Snowy(stone.Pale), IsWinter ? 9 : 3);
    }

    protected void Mushroom(float x, float y, float size, Wash cap, bool glows = false)
    {
        using var mushroom = Standing(x, y, size, 16);
        Fill("M-9 0Q-4 -16 -6 -34H6Q5 -16 10 0Q0 3 -9 0Z", Peach.To(Cream));
        Oval(0, -31, 26, 4.4f, Peach.Shade);
        if (glows) Pool(0, -16, 55, 46, 0.7f);
        // Opened after stem and glow, so the role covers only the cap and its spots.
        using var top = As(glows ? MarkRole.Shining : MarkRole.Solid);
        Fill("M-28 -32C-26 -62 26 -62 28 -32Q0 -37 -28 -32Z", cap.Soft);
        Oval(-14, -42, 5, 3.4f, Cream);
        Oval(2, -49, 4.4f, 2.8f, Cream);
        Oval(16, -41, 3.8f, 2.8f, Cream);
    }

    protected void Flame(float x, float y, float size)
    {
        using var fire = At(x, y, size);
        Pool(0, -10, 200, 130);
        Halo(0, -22, 70, Orange);
        using var shining = Shining();
        Fill("M0 0C-30 0 -26 -24 -16 -36Q-14 -26 -9 -25Q-12 -46 3 -60Q4 -42 14 -34Q17 -37 17 -42C30 -22 26 0 0 0Z", Coral.To(Orange));
        Fill("M0 0C-17 0 -13 -16 -6 -20Q-4 -28 2 -34Q3 -24 9 -18C15 -8 11 0 0 0Z", Gold.To(Cream));
    }

    protected void Fireflies(int count, Wash? colour = null) => Strew(count, 20, 150, 810, 260, (x, y) =>
    {
        Halo(x, y, 11, colour ?? Lime);
        using (Lit()) Disc(x, y, 2, Cream);
    });

    protected void Birds(float x, float y, Wash wash)
    {
        using (At(x, y)) Line("M-12 -4Q-5 -8 0 0Q5 -8 12 -4M22 -18Q27 -21 31 -15Q35 -21 40 -18M36 8Q40 6 43 10Q46 6 50 8", wash);
    }

    protected void Fish(float x, float y, float size, Wash scales)
    {
        using var fish = At(x, y, size);
        Fill("M-12 0L-25 -9Q-21 0 -25 9ZM-6 -8Q0 -17 6 -9Z", scales.Shade);
        Oval(0, 0, 16, 10, scales.Soft);
        Line("M1 -8Q-2 0 1 8M-7 -7Q-9 0 -7 7", White.Alpha(0.8f), 2.4f);
        Disc(9, -2, 1.8f, Coal);
    }

    protected void Seaweed(float x, float y, float size, Wash wash)
    {
        using var weed = At(x, y, size);
        Fill("M-4 0C-22 -30 4 -50 -8 -80Q-12 -100 2 -116Q-2 -98 6 -80C16 -50 -6 -30 6 0Z", wash.Soft);
        Fill("M6 0C6 -24 26 -30 20 -52Q20 -66 30 -74Q28 -62 31 -50C34 -28 14 -20 14 0Z", wash.Shade);
    }

    protected void CoralBranch(float x, float y, float size, Wash wash)
    {
        using (At(x, y, size))
            Line("M0 0V-58M0 -14Q-24 -18 -24 -46M0 -24Q22 -26 22 -54M-22 -30Q-36 -30 -37 -40M20 -36Q34 -36 35 -46M0 -42L-10 -54", wash.Soft, 8);
    }

    protected void Bubble(float x, float y, float radius)
    {
        Disc(x, y, radius, White.Alpha(0.2f));
        Ring(x, y, radius, radius, White.Alpha(0.7f), 1.1f);
        Disc(x - radius * 0.4f, y - radius * 0.4f, radius * 0.2f, White);
    }

    protected void Stars(int count, float height = 320) => Strew(count, 0, 0, 850, height, (x, y) =>
    {
        if (Any(0, 1) < 0.12f) Spark(x, y, Any(3, 7), White);
        else Disc(x, y, Any(0.6f, 1.5f), White.Alpha(Any(0.5f, 1)));
    });

    protected void Planet(float x, float y, float radius, Wash wash)
    {
        // Drawn with a radius of 40, so a radius of 20 gives a scale of 0.5 and a ring that
        // reaches 34 to either side.
        using var planet = At(x, y, radius / 40, -16);
        Ring(0, 0, 68, 15, Butter.Shade, 6);
        Disc(0, 0, 40, wash.Light.To(wash.Dark));
        Line("M-32 -18Q0 -10 32 -18M-36 -4Q0 4 36 -4", Gleam, 4);
        // The whole ring lies under the globe; this paints its lower half again on top, so it
        // seems to pass in front.
        Line("M-68 0A68 15 0 0 0 68 0", Butter, 6);
    }
}
