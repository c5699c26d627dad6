/*
 * Paints backdrops on a frame 850 wide and 500 high: skies, weather and window views. The methods
 * paint straight onto the Easel they inherit, so what is called later lies over what came before.
 * A sky starts with Air, whose first box covers the whole frame, and so has to be called ahead of
 * its weather or view. Lights, stars, Clouds or Overcast then go on top of the air. Much is placed
 * through Any and Strew, so positions and sizes vary within the ranges given.
 */
namespace Plumiver.Content;

/// <summary>What all places share: the sky behind them, the weather before them, and the views from their windows.</summary>
sealed class Skies : Easel
{
    /// <summary>
    /// The horizon colour fills the frame first, then two gradients cover its top 280 units. The
    /// upper one is 151 high while the lower starts at 150, so they overlap by one and no seam
    /// shows between them.
    /// </summary>
    void Air(Wash zenith, Wash middle, Wash horizon)
    {
        Box(0, 0, 850, 500, horizon);
        Box(0, 0, 850, 151, zenith.To(middle));
        Box(0, 150, 850, 130, middle.To(horizon));
    }

    void Clouds(Wash low, Wash lit)
    {
        // Height follows width: the cloud 220 wide is 50 high.
        foreach (var (x, y, width) in new[] { (120, 130, 190), (400, 84, 120), (730, 160, 220), (540, 200, 110), (270, 206, 130) })
            Puff(x, y, width, width / 4.4f, low.To(low.Alpha(0.3f)), lit.To(lit.Alpha(0.4f)));
    }

    void Overcast(Wash cloud)
    {
        // Rows go upwards from 150, each laid over the one below it. Puffs 280 wide stand 190
        // apart, so neighbours overlap by 90, and each row starts at its own offset so that they
        // don't line up in columns.
        foreach (float y in Steps(150, 50, -50))
            foreach (float x in Steps(Any(-80, 0), 900, 190)) Puff(x, y + Any(0, 24), 280, 60, cloud.Shade.Fading, cloud.Fading);
    }

    public void Day()
    {
        Air(0x6FB2F2, 0xB4DCFC, 0xF4F6FA);
        Glow(590, 70, 170, 170, White.Alpha(0.7f));
        Clouds(0xD6E3FA, White);
    }

    public void Dawn()
    {
        Air(0xA9B4F0, 0xFBD0E4, 0xFFF2C8);
        Glow(220, 220, 280, 190, Cream);
        Disc(220, 206, 30, White);
        Clouds(Lilac, Blush.Light);
    }

    public void Evening()
    {
        Air(0x7A5CB8, 0xF58A9E, 0xFFD98E);
        Glow(470, 210, 280, 170, Butter.Alpha(0.8f));
        Disc(470, 196, 44, Cream.To(Gold));
        Clouds(0xB468AE, 0xFBA9A6);
    }

    public void Night(float moonX, float moonY)
    {
        Air(0x1B1D58, 0x35378A, 0x7460B4);
        Stars(150, 260);
        Glow(moonX, moonY, 100, 100, Ice.Alpha(0.3f));
        Crescent(moonX, moonY, 27, 0xFFF3CF);
        Line("M250 44l-50 22", White.Alpha(0).To(White), 1.8f);
    }

    public void Grey()
    {
        Air(0x8490B8, 0xB0BCD8, 0xDAE2EE);
        Overcast(0xA4AED0);
    }

    public void DarkClouds()
    {
        Air(0x20244E, 0x3A4276, 0x62649A);
        Overcast(0x474E86);
    }

    public void Pale()
    {
        Air(0xA4BEEC, 0xD2DEF8, 0xFBEFF6);
        Overcast(0xE6ECFC);
    }

    // ---- weather -----------------------------------------------------------------------------------------

    public void Rain()
    {
        // Drops run 6 to the left while they fall 24, so they are strewn from above the top and
        // past the right edge; otherwise the upper right would stay thin.
        Strew(260, 0, -20, 880, 500, (x, y) => Line($"M{x} {y}l-6 24", Ice.Alpha(Any(0.25f, 0.6f)), 1.3f));
        // Ripples grow towards the viewer: about 7 by 1.6 at y 380, nearly 18 by 4 at 496. The
        // divisions need y above 300.
        Strew(30, 0, 380, 850, 116, (x, y) => Ring(x, y, (y - 300) / 11, (y - 300) / 50, Ice.Alpha(0.45f), 1.2f));
    }

    public void Snow() => Strew(190, 0, 0, 850, 500, (x, y) => Disc(x, y, Any(1.2f, 3.6f), White.Alpha(Any(0.7f, 1))));

    /// <summary>Rain as it runs down a window.</summary>
    public void WetGlass()
    {
        Box(0, 0, 850, 500, ((Wash)0x3C5596).Alpha(0.6f).To(Teal.Dark.Alpha(0.25f)));
        Strew(90, 0, 0, 850, 290, (x, y) =>
        {
            // Taken once, since the trail and the drop at its lower end must agree on it.
            float length = Any(22, 54);
            Line($"M{x} {y}q{Any(-4, 4)} {length / 2} 0 {length}", Ice.Alpha(0).To(Ice.Alpha(0.75f)), 2.2f);
            Oval(x, y + length, 2.6f, 3.6f, Ice);
        });
        Strew(260, 0, 0, 850, 330, (x, y) => Oval(x, y, 1.4f, Any(1.5f, 2.6f), Ice.Alpha(0.7f)));
    }

    /// <summary>From a warm room a winter's day looks blue, and the flakes by the window large.</summary>
    public void ColdGlass()
    {
        Box(0, 0, 850, 500, ((Wash)0x3F66D0).Alpha(0.7f).To(Blue.Alpha(0)));
        Strew(200, 0, 0, 850, 330, (x, y) => Disc(x, y, Any(1.6f, 3.4f), White));
        Strew(30, 0, 40, 850, 170, (x, y) => Snowflake(x, y, Any(6, 9), White, 2.6f));
    }

    public void FallingLeaves() => Strew(30, 0, 0, 850, 440, (x, y) =>
    {
        using (At(x, y, Any(0.6f, 1.1f), Any(0, 360))) Fill("M-9 0Q0 -9 10 0Q0 9 -9 0Z", AnyOf(Orange, Gold, Coral));
    });

    public void Mist()
    {
        foreach (float y in Steps(250, 340, 45)) Strew(3, 0, y, 850, 20, (x, top) => Glow(x, top, 280, 34, White.Alpha(0.3f)));
    }

    // ---- views: their horizon lies where rooms have their windows ------------------------------------------------

    public void Gardens()
    {
        Hills(196, 22, Grass.Pale);
        foreach (float x in Steps(50, 850, 128)) House(x, 232, 0.3f, Pastel.Pale, Pastel.Shade);
        // The trees start 64 to the left of the houses at the same spacing, so each stands midway
        // between two of them.
        foreach (float x in Steps(-14, 850, 128)) Tree(x, 238, Any(0.26f, 0.36f));
        Lawn(232);
        foreach (float x in Steps(0, 850, 90)) Bush(x, Any(270, 300), 80, Pink);
    }

    public void Highlands()
    {
        foreach (float x in Steps(20, 850, 200)) Mountain(x, 220, 320, Any(80, 120), AnyOf(Violet.Light, Blue.Light));
        Hills(214, 16, Grass.Pale);
        foreach (float x in (float[])[150, 222, 440, 630]) Tower(x, 232, 15, 54, Cream, Rose);
        foreach (float x in Steps(0, 850, 26)) Fir(x, Any(232, 252), Any(0.16f, 0.26f), Teal.Shade);
        Lawn(250);
    }

    public void Towers()
    {
        Skyline(300, 190, Sky.Shade.Light);
        Skyline(340, 170, Lilac.Shade);
        Woods(350, 90);
        // Painted last, from 348 to the bottom edge, to cover whatever of the skylines and woods
        // reaches below.
        Box(0, 348, 850, 152, Grass);
    }
}
