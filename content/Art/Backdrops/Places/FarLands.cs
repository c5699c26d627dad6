/*
 * Paints far-off places with the tools inherited from Easel, one public method to a scene, layer
 * over layer from the horizon to the foreground. Larger pieces have private methods: Waterfall
 * builds its rock and water from Crag and Cascade, and PirateShip calls Sail, Cabin and Cannon in
 * the order in which they overlap. Some outlines are both filled and used as a clip through
 * Within, so details can be drawn roughly and still end at the edge. Scatterings come from Strew,
 * which hands random places to a function.
 */
namespace Plumiver.Content;

/// <summary>Where journeys lead.</summary>
sealed class FarLands : Easel
{
    public void Seaside()
    {
        Puff(640, 232, 170, 26, Teal, Green.Light);
        Water(230, 120, 0x48BFE0);
        Sailboat(470, 250, 0.5f, Red);
        Birds(330, 120, White);
        // Foam, wet sand and dry sand: each shape is filled down to 500 and starts about 12 lower
        // than the one before, so only a strip of the earlier ones stays visible. Their order
        // cannot change.
        Fill("M0 330Q140 306 290 326T580 322T850 318V500H0Z", White.Alpha(0.85f));
        Fill("M0 342Q140 318 290 338T580 334T850 330V500H0Z", Sand.Shade);
        Fill("M0 354Q140 332 290 350T580 346T850 344V500H0Z", Sand.Light.To(Sand));
        Strew(50, 0, 366, 850, 134, (x, y) => Oval(x, y, 2.4f, 1.2f, Oak));
        using (Standing(740, 372, 1, 96))
        {
            Boards(-76, -130, 152, 130, Teal.Light, 19);
            Pane(-58, -104, 116, 50);
            Bottles(-52, -54, 104);
            Box(-70, -55, 140, 8, White, 3);
            Fill("M-104 -118L-50 -182H50L104 -118l-20 -4l-12 8l-18 -8l-18 8l-18 -8l-18 8l-18 -8l-18 8l-18 -8l-18 8l-12 -8Z", Gold.Soft);
            FairyLights(-92, -120, 184, 4);
            Lifebuoy(0, -24, 17);
            Pool(-20, -10, 240, 120);
        }
        Oval(634, 316, 16, 62, Coral.Soft);
        Line("M634 258V374", White, 4);
        Palm(40, 384, 1.2f);
        Fill("M140 384h110l24 28H140l-14 -14Z", Blue.Light);
        Line("M170 386l6 24M204 386l12 24", White, 8);
        Parasol(190, 386, 0.95f, Red);
        // The tall middle tower is last so that it overlaps its neighbours' roofs. Roofs are 26
        // wide on towers of 22 and stand on the tower's top, at 380 - height.
        foreach (var (x, height) in new[] { (500, 26), (544, 26), (522, 42) })
        {
            Box(x - 11, 380 - height, 22, height, Oak.Soft);
            Peak(x, 380 - height, 26, 14, Oak.Shade);
        }
        Star(90, 462, 15, Coral);
        Star(770, 456, 11, Pink);
        PaperLantern(120, 160, 0.8f, Coral);
        Pool(170, 390, 170, 80, 0.6f);
    }

    public void SnowVillage()
    {
        // Set before any drawing, so that the season is winter for the whole scene.
        Season = Season.Winter;
        Mountain(170, 280, 520, 220, Blue.Light);
        Mountain(680, 280, 560, 190, Steel);
        Hills(276, 20, Ice.To(White));
        foreach (float x in Steps(20, 850, 58)) Fir(x, Any(286, 298), Any(0.35f, 0.55f), Teal);
        Lawn(308);
        Trail(430, 316, Stone);
        House(240, 326, 0.9f, Wood.Light, Red);
        House(620, 322, 0.8f, Coral.Light, Teal);
        Fir(430, 326, 1.1f);
        // Strew serves as a source of number pairs: side runs from -1 to 1, and its sign chooses
        // left or right of the trunk. The reach widens downwards, from (180 - 150) / 3 = 10 to
        // about 49 at 296, which keeps the bulbs within the tree's triangle.
        Strew(14, -1, 180, 2, 116, (side, y) => Bulb(430 + Math.Sign(side) * Any(0.1f, 1) * (y - 150) / 3, y, 3.6f, Pastel.Shade));
        using (Shining()) Star(430, 146, 14, Gold);
        Pool(430, 310, 150, 130);
        Fir(30, 400, 1.6f);
        StreetLamp(130, 384, 1.05f, Navy.Light);
        Fir(836, 380, 1.4f);
        Snowman(742, 398, 1);
    }

    public void Desert()
    {
        foreach (var (x, width, height) in new[] { (560, 300, 170), (730, 200, 110), (400, 130, 70) })
        {
            Peak(x, 280, width, height, Sand.To(Gold.Light));
            // The shaded face runs from the tip to the right corner. The divisions are between
            // whole numbers: (560, 300, 170) gives the points (560, 110), (710, 280) and (597,
            // 280), as 300 / 8 is 37.
            Fill($"M{x} {280 - height}L{x + width / 2} 280H{x + width / 8}Z", Orange.Shade.Alpha(0.55f));
        }
        Hills(276, 20, Peach);
        Hills(308, 22, Sand.To(Orange.Light));
        Oval(210, 326, 150, 20, Green.Light);
        Oval(214, 326, 126, 13, Teal.Light.To(Sky));
        Palm(110, 322, 0.75f);
        Palm(300, 316, -0.55f);
        Hills(362, 14, Sand.Light.To(Oak));
        Strew(22, 0, 380, 820, 116, (x, y) => Line($"M{x} {y}q20 -7 40 0t40 0", Wood.Alpha(0.3f)));
        using (Standing(650, 366, 1, 100))
        {
            Awning(-80, -66, 160, Wine.Light, 58);
            Fill("M-96 -62Q-30 -82 0 -124Q30 -82 96 -62Z", Wine.Light.Soft);
            ArchedPane(-22, -58, 44, 60);
        }
        Flame(530, 374, 0.55f);
        Line("M514 376h32", Cocoa, 7);
        Cactus(50, 420, 1.3f);
        Cactus(806, 410, 1);
        Rock(124, 426, 0.6f, Brick);
    }

    void Cactus(float x, float y, float size)
    {
        using var cactus = Standing(x, y, size, 30);
        // The arms start on the trunk's middle line and are drawn first, so the trunk, 26 wide,
        // hides the joints.
        Line("M0 -46Q-30 -44 -30 -84M0 -62Q28 -60 28 -100", Green.Shade, 17);
        Arch(-13, -130, 26, 130, Green.Soft);
        Line("M-5 -6V-118M5 -6V-118", Pine, 1.2f);
        Bloom(2, -131, 9, Rose);
    }

    public void Waterfall()
    {
        Mountain(430, 120, 420, 100, Blue.Light);
        Woods(116, 70);
        Box(0, 112, 850, 200, Violet.Shade.To(Steel));
        Cascade(372, 104, 110, 96);
        // Starts at 194 while the upper fall ends at 200, so that no gap shows at the step.
        Cascade(330, 194, 196, 116);
        foreach (var (x, y, width) in new[] { (170, 84, 216), (470, 92, 190), (-20, 40, 230), (630, 56, 240) }) Crag(x, y, width, Violet.Light);
        // Painted between two rows of rock, over the farther crags and before the nearer ones.
        Cascade(668, 72, 34, 238);
        Bush(686, 84, 76, White);
        foreach (var (x, y, width) in new[] { (206, 184, 140), (514, 204, 130), (60, 214, 170), (716, 176, 150) }) Crag(x, y, width, Steel);
        // The crags run down to 310, so water from 296 covers their feet.
        Water(296, 80, Teal);
        Box(340, 300, 176, 60, White.Alpha(0.5f).Fading, 20);
        // The cast gives the bracketed list a type, which foreach needs. The spray hides where the
        // falls meet the water.
        foreach (float x in (float[])[340, 516, 396, 460]) Puff(x, 312, 90, Any(20, 32), Ice, White);
        Puff(685, 306, 64, 16, Ice, White);
        Glow(428, 290, 190, 60, White.Alpha(0.5f));
        foreach (var (x, y) in new[] { (236, 334), (290, 348), (570, 342), (630, 330) })
        {
            Fill($"M{x} {y}l20 3a23 6 0 1 1 2 -5Z", Green);
            using (Shining()) Bloom(x - 6, y - 5, 8, Pink);
        }
        Lawn(364);
        Rock(150, 372, 1.1f, Steel);
        Rock(196, 376, 0.55f, Stone);
        Rock(716, 374, 0.8f, Stone);
        Tree(6, 396, 1.25f);
        Tree(850, 390, -1.05f, Pink);
        BothSides(() => Bush(30, 506, 170, Pink));
        Pool(425, 260, 190, 220, 0.7f);
        Fireflies(26, Sky);
    }

    void Cascade(float x, float y, float width, float height)
    {
        Box(x, y, width, height, Teal.Light.To(Ice), 9);
        // About one streak to 8 of width: 110 gives 13. Streaks are at most 48 long and start at
        // least 48 above the foot, since 8 + (height - 56) leaves just that much, so none runs out
        // below. Height must be above 56.
        Strew((int)width / 8, x + 5, y + 8, width - 10, height - 56, (left, top) =>
            Line($"M{left} {top}v{Any(24, 48)}", AnyOf(White, White, Sky).Alpha(0.8f), Any(2, 5)));
        foreach (float left in Steps(x + 16, x + width - 12, 27)) Puff(left, y + 8, 38, 9, Ice, White);
    }

    /// <summary>A pillar of rock down to the water, overgrown on top.</summary>
    void Crag(float x, float y, float width, Wash stone)
    {
        float middle = (y + 310) / 2, right = x + width;
        // The rock ends at 310 and spreads there by 8 on the left and 10 on the right. The same
        // outline is filled and then used as the clip for shade and cracks.
        string outline = $"M{x - 8} 310L{x + 4} {middle}L{x - 2} {y + 20}L{x + 16} {y}H{right - 16}L{right} {y + 24}"
            + $"L{right - 6} {middle + 10}L{right + 10} 310Z";
        Fill(outline, stone.Light.To(stone.Shade));
        using (Within(outline))
        {
            Fill($"M{right - 44} {y}l12 50l-20 {middle - y - 30}L{right - 34} 310H{right + 12}V{y}Z", Shadow);
            foreach (float ledge in Steps(y + 44, 290, 34))
            {
                // A crack spans 0.4 of the width and starts in the left half, so it ends by 0.9 of
                // it. It is drawn twice, the second time 3 lower as a light edge.
                string crack = $"l{width * 0.24f} 5l{width * 0.16f} -6";
                float left = x + Any(0, width * 0.5f);
                Line($"M{left} {ledge}{crack}", stone.Dark.Alpha(0.6f), 2.6f);
                Line($"M{left} {ledge + 3}{crack}", Gleam);
            }
        }
        // Outside the clip, as leaves may hang over the edge. They lie 8 apart down a vine, and
        // leaf % 16 is 0 or 8 in turn, so they sit 4 left and 4 right of its line.
        Strew(3, x + 16, y + 8, width - 32, 2, (left, top) =>
        {
            foreach (float leaf in Steps(0, Any(24, 60), 8)) Oval(left + leaf % 16 - 4, top + leaf, 6, 4, Leaves.Shade);
        });
        foreach (float left in Steps(x + 26, right - 10, 44)) Bush(left, y + Any(8, 14), Any(60, 80), White);
    }

    public void PirateShip()
    {
        Puff(110, 204, 170, 30, Teal, Green.Light);
        Palm(110, 186, 0.25f);
        Water(200, 140, Blue);
        Sailboat(740, 214, 0.4f, Wine);
        Birds(690, 110, White);
        Planks(Wood.Light);
        BothSides(() =>
        {
            // The ropes draw together as they rise, from 120 wide at the rail to 30 at the top of
            // the stage.
            foreach (float x in Steps(10, 130, 40)) Line($"M{x} 280L{200 + x / 4} 0", Cocoa, 2.4f);
            // t is the share of the way up, and the rungs end on the outer ropes: at 0.1 one lies
            // at y = 252 from 29.2 to 140.2. Moving the ropes means changing 192 and 102 too.
            foreach (float t in Steps(0.1f, 0.95f, 0.12f)) Line($"M{10 + 192 * t} {280 - 280 * t}H{130 + 102 * t}", Cocoa, 1.8f);
            Box(0, 282, 260, 50, Wood.Shade.To(Wood.Dark));
            Line("M0 299H260M0 316H260", Cocoa, 1.4f);
            Line("M0 280H260", Oak, 9);
            Line("M0 289H260", Red, 4);
        });
        Box(412, 0, 26, 220, Wood.To(Cocoa));
        // The sail must follow the mast to hide part of it, and the cabin comes next because its
        // roof edge at 214 covers the mast's foot at 220.
        Sail();
        Cabin();
        Cannon(130, 366, 1);
        Cannon(716, 366, -1);
        Barrel(36, 416, 1.2f);
        foreach (float turn in Steps(0, 15, 5)) Ring(112, 422 - turn, 30 - turn / 2, 8, turn % 10 == 0 ? Oak : Sand, 6);
        Chest(790, 424, 1.15f);
        Strew(16, 726, 420, 110, 16, (x, y) => Oval(x, y, 6, 3, AnyOf(Gold, Butter)));
        BothSides(() => Pool(250, 360, 240, 120));
    }

    void Sail()
    {
        const string Cloth = "M262 16H588Q622 90 596 158Q425 120 254 158Q228 90 262 16Z";
        Fill(Cloth, White.To(Sand));
        using (Within(Cloth)) BothSides(() => Line("M290 16Q262 90 284 160M346 16Q328 90 342 150", Red.Light, 22));
        Line("M246 16H604", Cocoa, 10);
        Line("M392 62L458 114M458 62L392 114", Coal, 7);
        Line("M388 64h.1M394 57h.1M462 64h.1M456 57h.1M388 112h.1M394 119h.1M462 112h.1M456 119h.1", Coal, 9);
        Disc(425, 76, 28, Cream);
        Disc(425, 76, 24, Coal);
        Box(412, 90, 26, 17, Coal, 5);
        Line("M415 78h.1M435 78h.1", Cream, 12);
        Line("M421 101v5M429 101v5M425 88v2", Cream);
    }

    /// <summary>The captain's, with the helm on its roof.</summary>
    void Cabin()
    {
        // A bar crosses the hub, so half a turn in steps of 45 degrees gives the full set of
        // spokes. Rim and hub follow, and the roof edge then hides the handles that point down.
        foreach (float turn in Steps(0, 135, 45))
            using (At(425, 182, 1, turn)) Line("M-38 0H38", Cocoa, 5);
        Ring(425, 182, 27, 27, Wood, 8);
        Disc(425, 182, 8, Gold);
        Boards(250, 222, 350, 114, Wood, 22);
        Box(250, 336, 350, 9, Shadow.Fading);
        Box(240, 214, 370, 13, Wine, 3);
        Line("M244 228H606", Gold, 3);
        Arch(393, 238, 64, 98, Gold);
        Arch(398, 243, 54, 93, Cocoa.Soft);
        Disc(442, 296, 3.4f, Gold);
        BothSides(() =>
        {
            Railing(248, 216, 120, 32, Oak, 20);
            Disc(326, 274, 24, Gold);
            Pane(308, 256, 36, 36, radius: 18);
            PaperLantern(258, 258, 0.7f, Gold);
        });
    }

    void Cannon(float x, float y, float size)
    {
        using var cannon = Standing(x, y, size, 56);
        // The barrel tilts by 16 degrees, and this scope closes before the carriage so that
        // carriage and wheels stay level and lie over the barrel. Wheels of radius 13 centred at
        // -13 touch the ground at 0.
        using (At(0, -42, 1, 16))
        {
            Disc(48, 0, 7, Coal);
            Fill("M-62 -11L24 -19C50 -19 50 19 24 19L-62 11Z", Slate.To(Coal));
            Box(-70, -15, 12, 30, Slate, 5);
            Line("M-24 -13V13M16 -17V17", Gold, 4);
            Line("M-52 -6L-30 -8M-17 -9L9 -11", Gleam, 3);
        }
        Fill("M-30 -10V-30L-8 -40H6L44 -20V-10Z", Wine.Soft);
        foreach (float axle in (float[])[-16, 30])
        {
            Disc(axle, -13, 13, Cocoa);
            Disc(axle, -13, 8, Oak);
            Disc(axle, -13, 3, Coal);
        }
    }

    public void Volcano()
    {
        const string Cone = "M110 312Q250 270 306 200T372 112L396 120L426 110L452 120L478 110Q500 170 560 222T740 312Z";
        Box(0, 0, 850, 330, Plum.Dark.To(Coral));
        Box(0, 170, 850, 150, Orange.Alpha(0).To(Gold));
        foreach (var (x, y) in new[] { (110, 110), (740, 140), (230, 176) })
            Puff(x, y, 200, 30, Wine.Alpha(0.6f).Fading, Rose.Alpha(0.5f).Fading);
        foreach (var (x, y, radius) in new[] { (610, 14, 62), (330, 16, 50), (520, 26, 64), (410, 36, 58), (436, 84, 36) })
            Puff(x, y + radius / 2, radius * 2.4f, radius, Plum.To(Coral), Plum.Light.To(Wine.Light));
        Mountain(110, 310, 380, 130, Wine.Dark, snow: false);
        Mountain(760, 310, 400, 150, Wine.Dark, snow: false);
        Fill(Cone, Plum.To(Coal));
        using (Within(Cone))
        {
            Fill("M452 110L470 190L530 250L540 312H750V110Z", Coal.Alpha(0.5f));
            Fill("M376 120L340 210L240 300L322 208ZM400 190L372 262L330 310L358 254ZM520 200L590 276L660 306L580 286Z", Rose.Alpha(0.35f));
        }
        Halo(425, 100, 130, Orange);
        using (Shining())
        {
            Fill("M372 112Q425 96 478 110L492 146Q478 160 468 138Q456 200 486 250L520 312H470Q432 230 434 150Q420 176 410 140"
                + "Q396 200 350 240Q384 180 386 132Q372 154 360 140Z", Gold.To(Coral));
            Line("M448 128Q442 214 494 306M398 126Q398 160 386 190", Butter, 3.4f);
            Line("M410 104Q396 60 366 62M426 100V52M442 104Q458 62 490 66", Gold.To(Orange), 5);
            // The lava covers the volcano's foot at 312, and the hills from 352 then cover the
            // lava's lower part.
            Box(0, 304, 850, 60, Gold.To(Red));
            Ripples(0, 310, 850, 36);
        }
        foreach (float x in (float[])[250, 372, 600]) Rock(x, Any(322, 336), Any(0.35f, 0.55f), Plum);
        Hills(352, 10, Wine.Dark.To(Coal));
        // Cracked ground in rows, odd ones shifted by 34, half the slab step of 68. A slab spans x
        // + 3 to x + 65 whatever its random corners do, so a gap of 6 stays between neighbours.
        using (Within(0, 362, 850, 138))
        using (Level())
            foreach (var (row, depth) in Steps(130, 370, 48).Index())
                foreach (float x in Steps(-30 + row % 2 * 34, 850, 68))
                    Fill($"M{x + 3} {depth + 22}l{Any(10, 18)} -20l32 {Any(-3, 3)}L{x + 65} {depth + 22}l{-Any(10, 18)} 21l-32 {Any(-3, 3)}Z",
                        AnyOf(Plum, Plum.Shade, Plum.Dark).Alpha(0.8f));
        BothSides(() =>
        {
            // A column is a side, a tinted right half and a lid, painted in that order so that the
            // lid closes the top. Later columns stand in front of earlier ones.
            foreach (var (x, top, foot) in new[] { (78, 250, 396), (36, 170, 408), (-6, 216, 424), (104, 336, 410) })
            {
                Fill($"M{x - 24} {foot}V{top + 8}l24 -8l24 8V{foot}l-24 7Z", Plum.To(Coal));
                Fill($"M{x} {foot + 7}V{top + 16}l24 -8V{foot}Z", Coral.Alpha(0.45f).To(Wine.Alpha(0.2f)));
                Fill($"M{x - 24} {top + 8}l24 -8l24 8l-24 8Z", Plum.Light);
            }
        });
        using (Shining()) Strew(36, 20, 40, 810, 280, (x, y) => Disc(x, y, Any(1, 3), AnyOf(Gold, Butter, Orange)));
        Pool(425, 350, 520, 110);
    }

    public void Moon()
    {
        Box(0, 0, 850, 340, Coal.Deep.To(Navy));
        Glow(300, 130, 340, 110, Violet.Alpha(0.4f));
        using (Shining())
        {
            Stars(130);
            Glow(640, 110, 100, 100, Sky.Alpha(0.5f));
            Disc(640, 110, 62, Sky.To(Blue));
            Fill("M598 80q20 -26 44 -20q4 18 -14 26q10 18 -4 34q-24 -8 -26 -40ZM652 112q24 -18 42 0q-4 34 -30 44q-14 -20 -12 -44Z", Green);
            Line("M590 124q20 10 40 4M644 80q22 -2 38 10", White.Alpha(0.8f), 6);
            Planet(340, 80, 20, Coral);
        }
        Hills(286, 30, Steel.Shade);
        Hills(318, 12, Stone.Light.To(Steel));
        Strew(13, 0, 340, 850, 150, (x, y) =>
        {
            // Craters grow with nearness: the base is 0.35 at y = 340 and 1.1 at 490, times a
            // random 0.6 to 1.3.
            using var crater = At(x, y, (y - 270) / 200 * Any(0.6f, 1.3f));
            Oval(0, 0, 50, 12, Stone.Pale);
            Oval(0, -1, 41, 8, Steel.Shade.To(Stone));
        });
        using (Standing(130, 366, 1, 70))
        {
            Fill("M-30 -90Q-70 -60 -62 0L-26 -34H26L62 0Q70 -60 30 -90Z", Red.Soft);
            Fill("M-28 -26Q-62 -150 0 -244Q62 -150 28 -26Z", White.To(Stone));
            Fill("M-29 -186Q-18 -218 0 -244Q18 -218 29 -186Z", Red);
            Disc(0, -136, 22, Steel);
            Pane(-16, -152, 32, 32, radius: 16);
            Pool(0, -60, 190, 190);
        }
        Fill("M640 334a84 78 0 0 1 168 0Z", Sky.Alpha(0.75f).Soft);
        Tree(724, 332, 0.26f);
        Line("M690 332q0 -60 34 -76q34 16 34 76M654 294h140", White.Alpha(0.7f));
        // Covers the lower edge of the dome and the foot of the tree inside it.
        Box(632, 330, 184, 14, White.Soft, 5);
        Pool(724, 320, 170, 110);
        Line("M540 350V262", White, 3);
        Box(541, 262, 50, 32, Pink);
        Heart(566, 278, 9, White);
    }

    public void SeaFloor()
    {
        // The cast is needed because To is called on the number; the second colour converts by
        // itself as an argument.
        Box(0, 0, 850, 500, ((Wash)0x7FE3E6).To(0x2F6FC0));
        foreach (float x in Steps(120, 860, 150)) Fill($"M{x} 0h56l-70 330h-100Z", White.Alpha(0.22f).Fading);
        Hills(286, 36, Blue.Shade);
        // Listed from the outside in, so the widest and tallest tower, in the middle, overlaps the
        // ones beside it.
        foreach (var (x, width, height) in new[] { (340, 40, 90), (510, 40, 90), (386, 44, 130), (464, 44, 130), (425, 56, 160) })
            Tower(x, 324, width, height, Lilac, Teal.Light);
        Pool(425, 260, 200, 180);
        Hills(326, 10, Mint.To(Sand));
        Strew(20, 0, 350, 820, 146, (x, y) => Line($"M{x} {y}q16 -8 32 0t32 0", White.Alpha(0.4f), 2.4f));
        BothSides(() =>
        {
            // The weed shrinks towards the middle: its size is 1 to 2 at x = 0 and 0.4 to 1.4 at
            // 240.
            Strew(5, 0, 350, 240, 30, (x, y) => Seaweed(x, y, Any(1, 2) - x / 400, AnyOf(Green, Teal)));
            Rock(50, 410, 1.5f, Violet.Light);
            using (Shining()) Strew(3, 20, 380, 190, 30, (x, y) => CoralBranch(x, y, Any(0.8f, 1.3f), AnyOf(Coral, Pink, Gold)));
        });
        Chest(590, 364, 0.8f);
        Star(120, 466, 16, Coral);
        Strew(7, 120, 70, 200, 130, (x, y) => Fish(x, y, Any(0.7f, 1.2f), AnyOf(Orange, Gold)));
        Strew(3, 570, 60, 220, 130, (x, y) =>
        {
            Halo(x, y, 56, Pink);
            using var shining = Shining();
            // The arms go before the bell so that it covers where they start.
            foreach (float arm in Steps(-14, 14, 9)) Line($"M{x + arm} {y}q-7 14 0 26t0 24", Blush.Alpha(0.8f));
            Fill($"M{x - 25} {y}c0 -38 50 -38 50 0q-25 8 -50 0Z", Blush.To(Pink));
        });
        Strew(26, 0, 10, 850, 300, (x, y) => Bubble(x, y, Any(3, 9)));
    }
}
