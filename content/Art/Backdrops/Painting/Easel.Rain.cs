/*
 * Paints umbrellas, boots, a bucket under a leak, washing and other signs of a wet day. InRain
 * runs a painting action in the Rainy role; the other methods do not open that role themselves, so
 * the caller decides what goes through it. Things that drip paint a Puddle first, so that the
 * water lies beneath them.
 */
namespace Plumiver.Content;

// What a rainy day brings into rooms.
abstract partial class Easel
{
    protected void InRain(Action paint)
    {
        using (As(MarkRole.Rainy)) paint();
    }

    protected void Puddle(float x, float y, float radius)
    {
        using var puddle = At(x, y, radius / 50);
        Fill("M-50 0C-52 -9 -24 -11 -8 -8C14 -14 52 -9 50 0C56 9 22 12 4 9C-18 14 -48 9 -50 0Z", Blue.Alpha(0.6f).To(Sky.Alpha(0.8f)));
        Line("M-34 1h16M14 4h18", White.Alpha(0.8f), 1.6f);
    }

    /// <summary>Open and lying on its rim, to dry; the handle points right.</summary>
    protected void Umbrella(float x, float y, float size, Wash cloth)
    {
        using var place = At(x, y, size);
        Puddle(0, 2, 74);
        // This turn is nested in the place above, so the umbrella leans while its puddle stays
        // level.
        using var umbrella = At(-8, -52, 1, -42);
        Line("M0 -50V58", Slate, 3);
        Line("M0 56v14a8 8 0 0 1 -16 0", Wood, 6);
        Fill("M-72 0Q-58 -46 0 -46Q58 -46 72 0Q58 -9 44 1H-44Q-58 -9 -72 0Z", cloth.Soft);
        // A narrower pale layer, then a still narrower one in cloth, leave five panels of
        // alternating colour.
        Fill("M-45 2Q-36 -42 0 -46Q36 -42 45 2Q30 -7 16 3H-16Q-30 -7 -45 2Z", cloth.Pale);
        Fill("M-16 4Q-13 -34 0 -46Q13 -34 16 4Q0 -5 -16 4Z", cloth.Soft);
        Line("M-52 -16h.1M0 -14h.1M54 -14h.1M2 -30h.1", White, 6);
    }

    protected void UmbrellaStand(float x, float y, float size)
    {
        using var stand = At(x, y, size);
        Puddle(6, 1, 48);
        // The two that lean stand a third of their turn off the middle, about 4.3 to either side,
        // and the upright one comes last to be in front. The box painted afterwards hides their
        // lower ends.
        foreach (var (turn, cloth) in new[] { (-13, Gold), (13, Teal), (0, Red) })
        {
            using var umbrella = At(turn / 3f, -6, 1, turn);
            Line("M0 -84v-22a7 7 0 0 1 14 0", Wood, 4.4f);
            Fill("M0 0L-11 -84L-4 -80L0 -88L4 -80L11 -84Z", cloth.Soft);
            Line("M-8 -66L8 -62", White, 2.6f);
        }
        Box(-21, -50, 42, 50, Navy.Light.Soft, 5);
        Line("M-19 -42H19M-19 -8H19", Ice, 2.4f);
    }

    protected void Wellies(float x, float y, float size, Wash rubber)
    {
        using var pair = At(x, y, size);
        Puddle(6, 2, 44);
        // The far boot comes first, in shade; the near one overlaps it and stands 3 lower.
        foreach (float left in (float[])[4, -18])
        {
            using var boot = At(left, left < 0 ? 3 : 0);
            Fill("M-9 -40H10L9 -18Q25 -16 25 -3H-9Z", left < 0 ? rubber.Soft : rubber.Shade);
            Line("M-8 -2H24", rubber.Deep, 4);
            Line("M-9 -39H10M-4 -30V-14", White.Alpha(0.75f), 3);
        }
    }

    /// <summary>Under a leak at the height of <paramref name="leak"/>.</summary>
    protected void DripBucket(float x, float y, float leak)
    {
        Puddle(x, y + 1, 46);
        Fill($"M{x - 22} {y - 40}h44l-6 40h-32Z", Steel.Soft);
        Oval(x, y - 40, 23, 6, Steel.Pale);
        Oval(x, y - 40, 19, 4, Blue);
        Line($"M{x - 22} {y - 36}q22 30 44 0", Slate, 1.8f);
        Line($"M{x - 6} {y - 46}l-6 -7M{x + 6} {y - 46}l6 -7", Sky, 2.4f);
        // Drops start at leak and stop short of the rim: with leak at 100 and y at 340 they hang
        // at 100, 152, 204 and 256.
        foreach (float top in Steps(leak, y - 70, 52)) Fill($"M{x} {top}c11 17 -11 17 0 0Z", Ice.To(Blue));
    }

    protected void WetFloorSign(float x, float y)
    {
        using var sign = At(x, y);
        Puddle(14, 4, 66);
        Fill("M12 -70L34 -4H20Z", Gold.Dark);
        Fill("M-14 -72H14L26 2H16L14 -8H-14L-16 2H-26Z", Butter.To(Gold));
        Line("M0 -54L14 -24H-14Z", Red, 3);
        Line("M0 -44v8M0 -30v.1", Coal, 3);
    }

    /// <summary>Washing that would not dry outside.</summary>
    protected void Washing(float x, float y, float width)
    {
        // PeggedUp goes along as the callback that paints a piece of washing at a given point.
        Garland(x, y, width, 14, PeggedUp, 56);
        Line($"M{x} {y}h.1m{width} 0h.1", Wood, 7);
    }

    void PeggedUp(float x, float y)
    {
        const string Shirt = "M-12 0H12L26 12L19 20L14 16V44H-14V16L-19 20L-26 12Z", Trousers = "M-15 0H15L20 46H4L0 16L-4 46H-20Z",
            Socks = "M-16 0h11v24q0 8 -13 9q-7 -4 2 -11ZM6 0h11v24q0 8 -13 9q-7 -4 2 -11Z", Dress = "M-9 0H9L8 16L22 50Q0 56 -22 50L-8 16Z";
        // nextPastel picks the garment and must not be negative: 4, 5, 6 and 7 give shirt,
        // trousers, socks and dress.
        string outline = ((string[])[Shirt, Trousers, Socks, Dress])[nextPastel % 4];
        using var piece = At(x, y, 1, Any(-4, 4));
        using (At(2, 4)) Fill(outline, Shadow);
        Fill(outline, Pastel.Shade.Soft);
        // The stripes run straight across, so the clip is what gives them the garment's shape.
        using (Within(outline)) Line("M-26 9H26M-26 15H26", White.Alpha(0.7f), 2.4f);
        Line("M-9 -4v7M9 -4v7", Wood, 3);
    }

    /// <summary>A rag doll that is hung in a window to bring the sun back.</summary>
    void SunshineDoll(float x, float y, Wash ribbon)
    {
        // x and y are the top of the thread, and the doll tilts about that point by up to 8 either
        // way.
        using var doll = At(x, y, 1, Any(-8, 8));
        Line("M0 0V24", White, 1.2f);
        Fill("M-4 40L-14 60Q-8 65 -4 60Q0 66 5 60Q9 65 14 60L4 40Z", White.To(Ice));
        Disc(0, 32, 10.5f, White);
        Line("M-5 42H5", ribbon, 3);
        Line("M-4 31v.1M4 31v.1", Coal, 2.4f);
        Line("M-2.4 35q2.4 2.4 4.8 0", Red, 1);
    }
}
