/*
 * Paints furniture, goods and ornaments from back to front, so that a later shape covers what lies
 * behind it. Many floor pieces open with Standing, which moves the origin to their foot and lays a
 * shadow; smaller things such as Cake and Teddy open with At and throw none. Table and Shelving
 * work in the room's perspective through Level, Near and Front instead. A scope held by a using
 * gives the caller its plane back when the method ends. Shelves hands its compartments to a
 * callback, and Books, Jars, Bottles and Packets have the signature for it.
 */
namespace Plumiver.Content;

// What stands in rooms. Pieces with a size stand with the middle of their foot on x, y.
abstract partial class Easel
{
    /// <summary>Moves the origin to a piece's foot, and paints its shadow.</summary>
    protected Scope Standing(float x, float y, float size, float halfWidth)
    {
        // The caller owns this scope and must dispose it. The shadow comes after the move, so it
        // lies at the foot and grows with the piece, and before the caller's shapes, so it stays
        // beneath them.
        var piece = At(x, y, size);
        Oval(0, 0, halfWidth, 3 + halfWidth / 12, Shadow);
        return piece;
    }

    protected void Sofa(float x, float y, float size, Wash cloth, int seats = 3)
    {
        // A seat is 62 wide, so three give a half of 93 and cushions that start at -93, -31 and
        // 31. The steps below end at half - 1 so that the right edge does not start another.
        float half = seats * 31;
        using var sofa = Standing(x, y, size, half + 30);
        Line($"M{-half} -12V-2M{half} -12V-2", Cocoa, 7);
        Box(-half - 6, -92, 2 * half + 12, 70, cloth.Dark, 18);
        foreach (float left in Steps(-half, half - 1, 62))
        {
            Box(left + 1, -88, 60, 48, cloth.Soft, 13);
            Disc(left + 31, -68, 2.4f, cloth.Dark);
        }
        Box(-half - 8, -32, 2 * half + 16, 23, cloth.Shade, 6);
        foreach (float left in Steps(-half, half - 1, 62)) Box(left + 0.5f, -46, 61, 19, cloth.Pale.To(cloth), 8);
        Box(-half - 20, -60, 24, 51, cloth.Soft, 11);
        Box(half - 4, -60, 24, 51, cloth.Soft, 11);
        using var cushion = At(-half + 24, -59, 1, -12);
        Box(-16, -16, 32, 32, Cream.Soft, 8);
        Heart(0, 0, 8, Rose);
    }

    /// <summary>
    /// Coordinates are those of the back wall; from and depth say how far the back and front edges
    /// come towards the viewer. The far legs go first, then the near ones, and the top last to
    /// cover their upper ends. depth - 4 must stay below 600, where Near would divide by zero.
    /// </summary>
    protected void Table(float x, float width, Wash wood, float depth, float from, float top = 278)
    {
        // Block lays a shadow only for what reaches down to Foot, and a raised top does not, so
        // the table paints its own.
        using (Level()) Box(x, from, width, depth - from + 4, Shadow, 8);
        foreach (float legs in (float[])[from + 4, depth - 4])
            using (Near(legs)) Line($"M{x + 7} {top + 6}V{Foot - 2}M{x + width - 7} {top + 6}V{Foot - 2}", wood.Dark, 5);
        Block(x, top, width, 7, wood, depth, from, wood.Light);
    }

    /// <summary>Its top is 62 high.</summary>
    protected void RoundTable(float x, float y, float size, Wash top)
    {
        using var table = Standing(x, y, size, 42);
        Line("M0 -56V-12M-20 -1Q0 -22 20 -1", Cocoa, 5);
        Oval(0, -57, 48, 10, top.Dark);
        Oval(0, -61, 48, 10, top.Light);
    }

    /// <summary>Seen from the side, facing right.</summary>
    protected void Chair(float x, float y, float size, Wash wood)
    {
        using var chair = Standing(x, y, size, 24);
        Line("M-17 0L-14 -38L-20 -84M16 0L13 -38M-15 -17H14", wood.Shade, 4.5f);
        Line("M-18 -82L-15 -58", wood.Light, 9);
        Box(-18, -43, 37, 8, wood.Light, 4);
    }

    protected void Stool(float x, float y, float size, Wash seat)
    {
        using var stool = Standing(x, y, size, 20);
        Line("M-14 0L-9 -42M14 0L9 -42M-12 -15H12", Steel.Shade, 3.5f);
        Box(-19, -50, 38, 11, seat.Soft, 5.5f);
    }

    protected void Bench(float x, float y, float size, Wash wood)
    {
        using var bench = Standing(x, y, size, 68);
        Line("M-48 0V-66M48 0V-66", Slate, 5);
        foreach (float top in Steps(-70, -46, 12)) Box(-60, top, 120, 9, wood.Soft, 3);
        Box(-65, -31, 130, 9, Snowy(wood.Light), 3);
        Box(-63, -23, 126, 3, wood.Dark);
    }

    /// <summary>Open shelves against the back wall.</summary>
    /// <param name="stock">Fills a shelf, given its left end, its top and its length.</param>
    protected void Shelving(float x, float y, float width, int rows, Wash wood, Action<float, float, float> stock, float depth = 20)
    {
        using var front = Front(x, y, width, Foot - y, wood, depth);
        Shelves(x, y, width, rows, wood, stock);
    }

    /// <summary>
    /// Paints on whatever plane is open. stock gets the lower edge of a compartment, so goods rise
    /// from it by subtracting their height, and the clip cuts off what is too tall. rows must be
    /// above zero, since it divides the height.
    /// </summary>
    protected void Shelves(float x, float y, float width, int rows, Wash wood, Action<float, float, float> stock)
    {
        // With y at 90 and four rows the pitch is 57: compartments start at 97, 154, 211 and 268,
        // and the last ends at 319, a little above the floor.
        float pitch = (Foot - y - 12) / rows;
        Box(x, y, width, Foot - y, wood.Soft);
        foreach (float top in Steps(y + 7, Foot - pitch, pitch))
        {
            Box(x + 6, top, width - 12, pitch - 6, wood.Deep.To(wood.Shade));
            using (Within(x + 6, top, width - 12, pitch - 6)) stock(x + 9, top + pitch - 6, width - 18);
        }
        Box(x - 3, y - 4, width + 6, 6, wood.Light, 2);
    }

    protected void Books(float x, float y, float width)
    {
        // The last book starts before x + width - 8 and is at most 11 thick, so it can pass the
        // given width by up to 3. Shelves keeps that much free inside its compartment.
        for (float left = x; left < x + width - 8;)
        {
            float thick = Any(6, 11), tall = Any(22, 32);
            Box(left, y - tall, thick, tall, AnyOf(Rose, Gold, Teal, Blue, Coral, Violet, Cream, Green), 1);
            Box(left, y - tall + 5, thick, 2.4f, White.Alpha(0.6f));
            left += thick + (Any(0, 1) < 0.1f ? 9 : 0.8f);
        }
    }

    protected void Jars(float x, float y, float width)
    {
        foreach (float left in Steps(x + 2, x + width - 16, 22))
        {
            float tall = Any(18, 26);
            Box(left, y - tall, 16, tall, Ice, 4);
            // The filling stops 1.5 above the foot of the glass: in a jar 20 tall it reaches from
            // 1.5 to 14.
            Box(left + 1.5f, y - tall * 0.7f, 13, tall * 0.7f - 1.5f, Pastel, 3);
            Box(left + 1, y - tall - 3, 14, 4.5f, Wood, 1.5f);
            Box(left + 3, y - tall + 5, 2.4f, tall - 9, Gleam, 1);
        }
    }

    protected void Bottles(float x, float y, float width)
    {
        foreach (float middle in Steps(x + 10, x + width - 8, 21))
        {
            using var bottle = At(middle, y, Any(0.85f, 1.1f));
            bool round = Any(0, 1) < 0.5f;
            Fill(round ? "M-3 -26h6v9a9 9 0 1 1 -6 0Z" : "M-2.5 -28h5v8q4 2 4 6V0h-13v-14q0 -4 4 -6Z", Ice.To(Pastel.Shade));
            // The necks of the two outlines end at 26 and 28, so the stopper moves with the choice
            // to overlap either by 1.
            Box(-3, round ? -29 : -31, 6, 4, Wood, 1);
            Oval(-3, -9, 1.3f, 3, White.Alpha(0.7f));
        }
    }

    protected void Packets(float x, float y, float width)
    {
        // A group is two packets of 16 set 18 apart, 34 in all, so the last group starts at least
        // 34 before the end. Colour and height are taken once per group to make the pair match.
        foreach (float group in Steps(x, x + width - 34, 38))
        {
            var colour = Pastel;
            float tall = Any(20, 29);
            foreach (float left in Steps(group, group + 18, 18))
            {
                Box(left, y - tall, 16, tall, colour, 2);
                Disc(left + 8, y - tall / 2, 4.4f, White);
            }
        }
    }

    protected void Cup(float x, float y, Wash china)
    {
        Ring(x + 7, y - 7, 3.4f, 3, china, 1.8f);
        Fill($"M{x - 7} {y - 12}h14q0 12 -7 12t-7 -12Z", china);
        Oval(x, y, 10, 1.6f, White);
    }

    protected void Cake(float x, float y, float size, Wash icing)
    {
        using var cake = At(x, y, size);
        Box(-17, -21, 34, 19, Sand, 3);
        Box(-17, -10, 34, 3, icing.Shade);
        Fill("M-18 -15v-5q0 -4 4 -4h28q4 0 4 4v5q-4.5 5 -9 0q-4.5 5 -9 0q-4.5 5 -9 0q-4.5 5 -9 0Z", icing);
        foreach (float berry in Steps(-10, 10, 10)) Disc(berry, -26, 3, Red);
        Box(-22, -3, 44, 3, White, 1.5f);
    }

    protected void Plant(float x, float y, float size, Wash pot)
    {
        using var plant = Standing(x, y, size, 22);
        // The outermost leaves come first and the inner ones overlap them. The more a leaf leans,
        // the shorter it is: a turn of 58 gives a scale of 0.79, a turn of 12 gives 1.04.
        foreach (float turn in (float[])[-58, 56, -34, 32, -12, 12])
        {
            using var leaf = At(0, -28, 1.1f - Math.Abs(turn) / 190, turn);
            Fill("M0 0V-18C-17 -32 -12 -58 0 -72C12 -58 17 -32 1 -18V0Z", Math.Abs(turn) is > 20 and < 40 ? Pine.Soft : Green.Soft);
            Line("M0 0V-58", Pine.Shade, 1.2f);
        }
        Fill("M-17 -28H17L13 0H-13Z", pot.Soft);
        Box(-19, -32, 38, 8, pot.Light, 3);
    }

    /// <summary>A large plant on the floor, which makes way for a tree in winter.</summary>
    protected void FloorPlant(float x, float y, float size, Wash pot)
    {
        // The festive tree is kept 66 from either side of the 850 wide stage, while an ordinary
        // plant stays where it was asked for.
        if (IsWinter) FestiveTree(Math.Clamp(x, 66, 784), y, size * 0.85f);
        else Plant(x, y, size, pot);
    }

    protected void Vase(float x, float y, float size, Wash china)
    {
        using var vase = At(x, y, size);
        Line("M0 -16L-11 -36M0 -16V-44M0 -16L11 -35", Pine, 1.6f);
        Bloom(-11, -37, 7, Pink);
        Bloom(11, -36, 7, White);
        Bloom(0, -45, 7, Coral);
        Fill("M-4 -22h8q-1 5 4 10q3 8 -3 12h-10q-6 -4 -3 -12q5 -5 4 -10Z", china.Soft);
    }

    /// <summary>
    /// height reaches from the foot to a level within the shade. At 100 the pole ends 94 above y,
    /// hidden by the shade, which spans 86 to 118.
    /// </summary>
    protected void Lamp(float x, float y, float height, Wash shade)
    {
        Pool(x, y - height * 0.6f, 80 + height / 2, 70 + height * 0.7f);
        Oval(x, y - 1, 13, 3.4f, Gold.Shade);
        Line($"M{x} {y - 2}v{-height + 8}", Gold.Shade, 3.4f);
        Halo(x, y - height, 62);
        string outline = $"M{x - 13} {y - height - 18}h26l10 32h-46Z";
        Fill(outline, shade.Soft);
        using (Lit()) Fill(outline, Cream.To(Lamplight));
    }

    /// <summary>A screen in its casing; within the scope, paint what it shows.</summary>
    protected Scope Screen(float x, float y, float width, float height, Wash ground)
    {
        Pool(x + width / 2, y + height, width * 1.1f, height * 1.5f, 0.5f);
        Box(x - 4, y - 4, width + 8, height + 8, Coal, 4);
        // Glow and casing are painted before this scope opens, so they stay out of it. The caller
        // must dispose what is returned.
        var shining = Shining();
        Within(x, y, width, height);
        Box(x, y, width, height, ground);
        return shining;
    }

    /// <summary>
    /// Screen does not move the origin, so the picture is still placed from x and y. The casing
    /// reaches down to y - 11 and covers the top of the stand.
    /// </summary>
    protected void Computer(float x, float y, Wash ground)
    {
        Fill($"M{x - 4} {y - 14}h8v10l10 4h-28l10 -4Z", Slate);
        using var screen = Screen(x - 27, y - 49, 54, 34, ground.Soft);
        Box(x - 22, y - 44, 24, 22, White.Alpha(0.8f), 2);
        Line($"M{x + 7} {y - 41}h14m-14 7h14m-14 7h9", White);
    }

    protected void Crate(float x, float y, float size, Wash wood)
    {
        using var crate = Standing(x, y, size, 34);
        Box(-28, -52, 56, 52, wood.Light, 2);
        Boards(-22, -46, 44, 40, wood.Shade, 11);
        Line("M-21 -7L21 -45", wood.Light, 6);
    }

    protected void Barrel(float x, float y, float size)
    {
        using var barrel = Standing(x, y, size, 30);
        Fill("M-20 0Q-32 -31 -20 -62H20Q32 -31 20 0Z", Wood.Soft);
        Line("M-8 -1Q-13 -31 -8 -61M8 -1Q13 -31 8 -61", Wood.Dark, 1.4f);
        Line("M-24 -15Q0 -11 24 -15M-24 -48Q0 -44 24 -48", Slate, 4);
        Oval(0, -62, 20, 4, Oak);
    }

    protected void Chest(float x, float y, float size)
    {
        using var chest = Standing(x, y, size, 44);
        Fill("M-36 0V-34Q-36 -56 -16 -56H16Q36 -56 36 -34V0Z", Wood.To(Cocoa));
        Line("M-35 -31H35M-22 -2V-53M22 -2V-53", Gold, 5);
        Box(-7, -37, 14, 17, Butter, 3);
        Disc(0, -28, 2.4f, Cocoa);
    }

    /// <summary>
    /// Drawn with a radius of 20 and its middle 20 above the foot, then scaled: a radius of 30
    /// gives 1.5, and the ball still touches y.
    /// </summary>
    protected void Ball(float x, float y, float radius, Wash colour)
    {
        using var ball = Standing(x, y, radius / 20, 19);
        Disc(0, -20, 20, colour.Soft);
        Fill("M0 -40Q-22 -20 0 0Q-6 -20 0 -40Q22 -20 0 0Q10 -20 0 -40Z", White.Alpha(0.85f));
    }

    protected void Present(float x, float y, float size)
    {
        var paper = Pastel;
        using var present = Standing(x, y, size, 34);
        Box(-26, -44, 52, 44, paper.Shade, 2);
        Box(-30, -52, 60, 13, paper, 3);
        Box(-5, -52, 10, 52, White);
        Line("M0 -53C-26 -78 -26 -50 0 -53C26 -78 26 -50 0 -53", White, 4);
    }

    /// <summary>
    /// Here x and y are the middle of the balloon, not a foot, and the string hangs down to y + 88.
    /// </summary>
    protected void Balloon(float x, float y, Wash colour)
    {
        Line($"M{x} {y + 18}q-7 22 0 40t0 30", White, 1.2f);
        Peak(x, y + 23, 7, 7, colour);
        Oval(x, y, 15, 19, colour.Soft);
        Oval(x - 6, y - 7, 3, 5, Gleam);
    }

    protected void Teddy(float x, float y, float size, Wash fur)
    {
        using var teddy = At(x, y, size);
        Oval(0, -13, 14, 13, fur.Shade);
        // side mirrors the ears and feet; the head comes after them to cover the inner part of the
        // ears.
        foreach (int side in (int[])[-1, 1])
        {
            Disc(side * 11, -45, 6, fur.Shade);
            Oval(side * 12, -4, 7, 5, fur);
        }
        Disc(0, -35, 14, fur);
        Oval(0, -30, 6, 4.6f, Cream);
        Line("M-6 -37v.1M6 -37v.1M0 -32v.1", Coal, 3.4f);
        Fill("M-8 -25l16 8v-8l-16 8Z", Red);
    }

    protected void SleepingCat(float x, float y, float size, Wash fur)
    {
        using var cat = At(x, y, size);
        Fill("M-14 0Q-16 -24 8 -24Q30 -24 28 0Z", fur.Soft);
        Fill("M-29 -12l0 -15l9 6h6l9 -6v15q0 12 -12 12t-12 -12Z", fur.Light);
        Line("M26 -3Q20 4 2 0", fur.Shade, 6);
        Line("M-25 -11q2.5 3 5 0M-14 -11q2.5 3 5 0", Plum, 1.2f);
    }
}
