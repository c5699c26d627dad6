/*
 * Paints fairy-tale scenes with the tools inherited from Easel, one public method to a scene, from
 * the farthest layer to the nearest. Scopes such as At, Standing, Lit and Shining act on what is
 * drawn until they are disposed, so where a scope closes matters as much as the order of calls.
 * Lollipop, Pumpkin and Spire draw motifs for the scenes; the first two work from a foot at the
 * origin, the last in stage coordinates.
 */
namespace Plumiver.Content;

/// <summary>Out of doors in fairy tales.</summary>
sealed class Fairylands : Easel
{
    public void Castle()
    {
        Mountain(120, 290, 420, 150, Lilac);
        Mountain(750, 290, 420, 170, Lilac);
        Woods(306);
        Tower(425, 200, 62, 104, Cream, Rose);
        BothSides(() => Tower(350, 220, 44, 100, Cream, Blue));
        // Hides the feet of the side towers, which stand at 220, and shares its own foot with the
        // front towers: 210 + 104 = 314.
        Bricks(250, 210, 350, 104, Blush, 26);
        // Blocks 17 wide every 27 leave gaps of 10; they reach 2 into the wall so that no seam
        // shows.
        foreach (float x in Steps(254, 590, 27)) Box(x, 198, 17, 14, Snowy(Blush));
        BothSides(() =>
        {
            Tower(240, 314, 60, 150, Cream, Rose);
            Fill("M312 226h30v52l-15 -11l-15 11Z", Violet);
            Star(327, 244, 8, Gold);
        });
        Arch(381, 222, 88, 92, White);
        // Inset by 8 at the left, right and top, with both feet at 314, so the white arch remains
        // as a frame.
        ArchedPane(389, 230, 72, 84);
        Lawn(314);
        Fill("M386 314h78L640 500H210Z", Snowy(Cream).To(Snowy(Stone)));
        Pool(425, 260, 280, 190, 0.7f);
        BothSides(() =>
        {
            Bush(310, 344, 66, Red);
            Bush(240, 376, 90, Red);
            StreetLamp(160, 392, 1, Gold.Dark);
            Line("M60 410V300", Cocoa, 7);
            Crown(60, 340, 40, Leaves);
            Crown(60, 280, 28, Leaves);
            Box(34, 392, 52, 34, Stone.Soft, 5);
        });
    }

    public void CandyLand()
    {
        foreach (var (x, scoop) in new[] { (90, Mint), (290, Pink), (560, Butter), (770, Lilac) })
        {
            Oval(x, 300, 150, 130, scoop.Soft);
            Fill($"M{x - 96} 200q96 -64 192 0q-10 30 -32 8q-16 40 -42 6q-24 34 -46 0q-20 28 -38 -4q-24 20 -34 -10Z", White);
            Disc(x, 160, 13, Red.Soft);
        }
        Hills(310, 14, Blush.To(Pink));
        Trail(430, 316, Cocoa.Light);
        Strew(90, 0, 336, 850, 164, (x, y) => Line($"M{x} {y}l{Any(-7, 7)} {Any(-3, 3)}", AnyOf(White, Butter, Sky, Mint), 3.4f));
        using (Standing(425, 324, 1, 100))
        {
            Fill("M-80 0V-96L0 -164L80 -96V0Z", Wood.Soft);
            Line("M-96 -86L0 -170L96 -86", White, 18);
            // The factor is the roof's slope, a fall of 84 over a half width of 96, or 0.875. At x
            // = 84 a drop sits at -96.5; a new roof line needs a new factor.
            foreach (float x in Steps(-84, 84, 24)) Disc(x, -170 + Math.Abs(x) * 0.875f, 6, Pastel.Shade);
            Arch(-20, -66, 40, 66, Rose);
            Casement(-64, -70, 28, 30);
            Casement(36, -70, 28, 30);
            using (Shining()) Heart(0, -110, 16, Red);
            Pool(0, -20, 200, 130);
        }
        BothSides(() =>
        {
            Lollipop(220, 350, 0.8f);
            Lollipop(50, 400, 1.35f);
            Line("M140 384V270a24 24 0 0 1 48 0", White, 14);
            Line("M135 370l10 -6M135 344l10 -6M135 318l10 -6M135 292l10 -6M137 262l10 4M164 241v10M183 264l10 -3", Red, 6);
            foreach (var (x, y) in new[] { (290, 340), (96, 424), (20, 456) }) Arch(x - 19, y - 32, 38, 32, Pastel.Shade.Soft);
        });
    }

    void Lollipop(float x, float y, float size)
    {
        var sugar = Pastel.Shade;
        using var lollipop = Standing(x, y, size, 20);
        Line("M0 0V-120", Cream, 7);
        Pool(0, -60, 110, 130, 0.7f);
        // Opened after the stick and the pool of light, so only the sweet is drawn in it. Both
        // scopes last to the end of the method and close in reverse order.
        using var shining = Shining();
        Disc(0, -150, 42, sugar);
        // The spiral is a chain of half circles with diameters 10, 24, 38 and 54, swinging from
        // side to side, and a shorter closing arc. It stays within the disc's radius of 42.
        Line("M0 -150a5 5 0 0 1 10 0a12 12 0 0 1 -24 0a19 19 0 0 1 38 0a27 27 0 0 1 -54 0a33 33 0 0 1 54 -26", White, 6);
    }

    public void MushroomWood()
    {
        Box(0, 0, 850, 330, Violet.Alpha(0.45f).To(Mint.Alpha(0.7f)));
        foreach (float x in Steps(30, 850, 98)) Mushroom(x, 312, Any(1.6f, 3), AnyOf(Lilac, Sky, Blush));
        Lawn(306, 30);
        Trail(430, 326, Lilac);
        using (Standing(425, 332, 1, 90))
        {
            Fill("M-66 0Q-76 -70 -48 -130H48Q76 -70 66 0Z", Peach.To(Cream));
            Arch(-22, -70, 44, 70, Teal.Soft);
            Pane(-9, -58, 18, 18, radius: 9);
            ArchedPane(32, -92, 20, 28);
            ArchedPane(-52, -92, 20, 28);
            Fill("M-140 -116C-130 -260 130 -260 140 -116Q0 -92 -140 -116Z", Red.Soft);
            foreach (var (x, y, radius) in new[] { (-84, -146, 20), (-20, -190, 22), (56, -168, 24), (106, -134, 12), (-10, -132, 14) })
                Oval(x, y, radius, radius * 0.7f, Cream);
            Pool(0, -30, 200, 130);
        }
        Mushroom(70, 390, 4.4f, Violet, glows: true);
        Mushroom(790, 396, 4, Teal, glows: true);
        BothSides(() =>
        {
            Mushroom(220, 356, 1.3f, Pastel.Shade, glows: true);
            Mushroom(140, 410, 0.8f, Pastel.Shade, glows: true);
            // Rooted at 504, just below the stage, so that no foot shows.
            foreach (float x in Steps(0, 90, 30)) Tuft(x, 504, Any(3, 5), Pine);
        });
        Strew(16, 0, 40, 850, 260, (x, y) => Spark(x, y, Any(3, 7), White));
        Fireflies(26, Pink);
    }

    public void Graveyard()
    {
        Box(0, 0, 850, 330, Plum.Alpha(0.55f).To(Orange.Alpha(0.35f)));
        Fill("M180 320Q425 190 670 320Z", Plum.Light);
        Tower(372, 270, 40, 110, Slate, Plum.Dark);
        Tower(486, 270, 36, 130, Slate, Plum.Dark);
        House(425, 272, 0.66f, Slate.Light, Plum.Dark);
        Hills(312, 12, Violet.Dark.To(Plum));
        Trail(430, 308, Steel);
        BothSides(() =>
        {
            Railing(0, 330, 320, 54, Coal, 20);
            // The spikes share the railing's spacing of 20, so change both together.
            foreach (float x in Steps(0, 320, 20)) Peak(x, 274, 8, 14, Coal);
            Line("M50 396Q76 300 50 220", Coal, 30);
            Line("M50 230Q30 150 70 90M56 250Q120 220 140 150M52 220Q10 190 -6 140", Coal, 15);
            Line("M68 94q30 -30 16 -60M64 110q50 -10 76 -44M138 160q40 -4 56 -40q-2 -16 -16 -10M128 180q-16 -30 -8 -54", Coal, 6);
            foreach (var (x, y) in new[] { (160, 366), (260, 350) })
            {
                // Closes with each pass, so a stone does not inherit the tilt of the last. Size
                // comes from depth: 366 gives about 1.05 and 350 about 0.91.
                using var stone = At(x, y, (y - 250) / 110f, Any(-7, 7));
                Arch(-22, -60, 44, 60, Steel.Soft);
                Line("M-10 -38h20M-10 -29h20M-6 -20h12", Slate, 2.4f);
            }
            Pumpkin(110, 420, 1.1f);
            Pumpkin(316, 352, 0.6f);
            using (At(270, Any(70, 120))) Fill("M0 -4Q14 -16 28 -4Q20 -4 18 4Q10 0 0 9Q-10 0 -18 4Q-20 -4 -28 -4Q-14 -16 0 -4Z", Coal);
        });
        Halo(600, 200, 60, Ice);
        using (Shining()) Fill("M578 232V194a22 22 0 0 1 44 0v38l-7 -7l-8 7l-7 -7l-7 7l-8 -7Z", White.To(Ice.Alpha(0.6f)));
        // The face is drawn after the Shining scope has ended, so it stays a plain dark mark on
        // the ghost.
        Line("M592 194v3M608 194v3M600 206v1", Coal, 5);
    }

    void Pumpkin(float x, float y, float size)
    {
        using var pumpkin = Standing(x, y, size, 34);
        Pool(0, -10, 130, 80);
        Line("M0 -44q0 -8 6 -11", Pine, 6);
        Oval(0, -23, 32, 23, Orange.Shade);
        Oval(0, -23, 19, 23, Orange);
        using (Shining()) Fill("M-19 -26l7 -10l6 10ZM19 -26l-7 -10l-6 10ZM-19 -18l10 3l4 -3l5 4l5 -4l4 3l10 -3Q0 6 -19 -18Z", Butter);
    }

    public void Dream()
    {
        Box(0, 0, 850, 500, Navy.To(Pink));
        foreach (float radius in Steps(70, 490, 70)) Ring(425, 190, radius, radius * 0.8f, White.Alpha(0.07f), 30);
        using (Shining()) Stars(70);
        Checks(Lilac.Light, Plum.Light, 56);
        Box(0, 328, 850, 70, Pink.Fading);
        foreach (float x in Steps(0, 850, 120)) Puff(x, 336, 170, Any(24, 48), Lilac, Blush);
        // The stairs flatten as they climb: the square term takes back part of the rise, which
        // falls from about 21 at the bottom to 14 at the top. The last tread lies at x = 668, y =
        // 161.
        for (int step = 0; step < 8; step++) Box(500 + step * 24, 286 - step * 22 + step * step * 0.6f, 48, 9, Pastel.Light, 3);
        foreach (var (x, y, size, turn) in new[] { (425, 322, 1, 0), (150, 230, 0.7f, -16), (730, 150, 0.6f, 12) })
        {
            using var door = At(x, y, size, turn);
            Pool(0, -30, 190, 190);
            Arch(-48, -166, 96, 166, White);
            using (Shining()) Arch(-40, -158, 80, 158, Butter.To(White));
            // The leaf is 26 wide against an opening of 80, and its free edge is taller than the
            // hinge side, so the door looks swung open.
            Fill("M-40 0V-122Q-36 -150 -14 -166V14Z", Pastel.Shade.Soft);
            Disc(-20, -70, 3.4f, Gold);
        }
        using (At(280, 110, 1, -20)) Clock(0, 0, 34, Gold);
        using (At(780, 270, 2.6f, 18)) Cup(0, 0, Mint);
        using (Shining()) Planet(570, 76, 24, Teal);
        Fish(60, 80, 1.4f, Gold);
        Fish(270, 240, 1, Coral);
    }

    public void IcePalace()
    {
        // Comes before the first drawing, so that whatever asks for the season while the scene is
        // painted finds winter.
        Season = Season.Winter;
        // The casts make the tuples hold a Wash, whose Alpha is called below; a bare number has no
        // such method.
        foreach (var (y, veil) in new[] { (20, (Wash)0x4CFFC0), (70, (Wash)0xF070FF) })
        {
            using var aurora = Lit();
            using var height = At(0, y);
            Fill("M0 70Q200 -60 425 30T850 0v70Q640 190 425 100T0 140Z", veil.Alpha(0).To(veil.Alpha(0.5f)));
        }
        Mountain(130, 310, 460, 190, Sky);
        Mountain(730, 310, 460, 170, Sky);
        // Spires grow taller towards the middle and are painted in that order, with the great one
        // at 425 last, in front of its neighbours.
        BothSides(() =>
        {
            Spire(270, 130, 44);
            Spire(320, 190, 52);
            Spire(372, 230, 50);
        });
        Spire(425, 290, 84);
        Arch(395, 226, 60, 90, White);
        using (Shining()) Arch(402, 233, 46, 83, Teal.Light.To(Ice));
        Lawn(316);
        Oval(425, 420, 350, 66, Sky.Light.To(Blue.Light));
        Ring(425, 420, 350, 66, White, 6);
        Line("M220 420q90 -40 170 -10t200 -16M300 450q120 16 240 -14", Gleam, 2.4f);
        BothSides(() =>
        {
            Fir(160, 346, 0.85f, Blue.Light);
            Fir(46, 390, 1.5f, Blue.Light);
        });
        Strew(14, 100, 60, 650, 380, (x, y) => Spark(x, y, Any(4, 9), White));
        Pool(425, 260, 280, 260, 0.75f);
    }

    void Spire(float x, float height, float width)
    {
        // The foot is fixed at 320, and the point takes as much height as the spire is wide.
        // Height 290 and width 84 put the tip at 30 and the shoulder at 114. Height must exceed
        // width, or the shoulder drops below the foot.
        float half = width / 2, shoulder = 320 - height + width;
        Fill($"M{x - half} 320V{shoulder}L{x} {320 - height}L{x + half} {shoulder}V320Z", White.To(Sky));
        Fill($"M{x + half / 3} 320V{shoulder}L{x} {320 - height}L{x + half} {shoulder}V320Z", Blue.Alpha(0.4f));
        // Ends 3 right of the middle, short of the shaded face, which starts at a third of the
        // half width.
        ArchedPane(x - 9, shoulder + 12, 12, 28);
    }
}
