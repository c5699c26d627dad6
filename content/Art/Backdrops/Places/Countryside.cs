/*
 * Paints outdoor scenes with the drawing tools inherited from Easel, one public method to a scene.
 * The order of calls is the order of depth: far hills and woods come first, then the ground, then
 * what stands on it. Private methods draw a motif upwards from its foot at the origin, inside an
 * At or Standing scope that places and scales it until disposed. Any and AnyOf vary the details,
 * and IsWinter or Season changes some of them.
 */
namespace Plumiver.Content;

/// <summary>Woods, fields and gardens.</summary>
sealed class Countryside : Easel
{
    public void Forest()
    {
        Woods(250, 130);
        Box(0, 248, 850, 70, Grass.Dark);
        foreach (float x in Steps(20, 850, 74)) Fir(x, Any(292, 304), Any(0.8f, 1.2f), Teal.Light);
        Lawn(300);
        Trail(440, 300, Sand);
        // Nearer trees stand lower and larger, and come later in the list so that they overlap the
        // farther ones.
        foreach (var (x, y, size) in new[] { (300, 316, 0.85f), (570, 318, 0.95f), (180, 336, 1.2f), (690, 338, 1.25f) }) Tree(x, y, size);
        BothSides(() =>
        {
            Fill("M-10 420Q24 380 14 200L4 0H84L72 190Q66 370 110 416Q60 404 50 424Q24 408 -10 420Z", Cocoa.Soft);
            Line("M40 380Q48 280 38 170M58 130L150 50", Cocoa.Shade, 7);
            foreach (float x in Steps(0, 300, 100)) Crown(x, 44 - x / 6, 84, Leaves.Shade);
            Bush(30, 506, 190, White);
        });
        Mushroom(130, 412, 0.7f, Red, glows: true);
        Mushroom(160, 420, 0.45f, Red, glows: true);
        // Inside this scope y = 0 is the ground at 380 and heights are negative; the mushroom's
        // foot at -30 lies just within the log's top edge at -32.
        using (Standing(660, 380, 1, 70))
        {
            Box(-60, -32, 120, 32, Wood.Soft, 12);
            Oval(-54, -16, 11, 16, Sand);
            Ring(-54, -16, 5, 8, Oak);
            Mushroom(24, -30, 0.4f, Gold, glows: true);
        }
        Fireflies(30);
        Pool(430, 400, 260, 90, 0.45f);
    }

    public void Meadow()
    {
        Hills(236, 34, Teal.Pale);
        Hills(268, 24, Lime);
        House(170, 268, 0.4f, White, Red);
        Tree(236, 270, 0.3f);
        using (At(620, 276))
        {
            Fill("M-42 0L-26 -120H26L42 0Z", Cream.Soft);
            Fill("M14 0L10 -120H26L42 0Z", Shadow);
            Fill("M-32 -118Q0 -176 32 -118Z", Red.Soft);
            ArchedPane(-11, -36, 22, 36);
            ArchedPane(-7, -84, 14, 22);
            foreach (float turn in Steps(25, 295, 90))
            {
                // The scope ends with each pass, so a sail turns from the mill's own axis and the
                // angles do not add up.
                using var sail = At(0, -124, 1, turn);
                Tiles(0, -104, 26, 78, Sand, 13);
                Line("M0 0V-106", Cocoa, 4);
            }
            Pool(0, 0, 130, 70);
        }
        Box(0, 274, 850, 70, Green);
        foreach (var (y, petals) in new[] { (280, Butter), (290, Pink), (303, Lilac), (319, Coral), (338, Gold) })
        {
            // Size follows depth: the row at 280 gets about 0.36, the one at 338 about 0.89. Band,
            // spacing and tulips share it, so the rows close up with distance.
            float size = (y - 240) / 110f;
            Box(0, y - 22 * size, 850, 12 * size, petals.Shade);
            foreach (float x in Steps(0, 850, 15 * size)) Tulip(x, y + Any(-2, 2), size, petals);
        }
        Lawn(346, 46);
        BothSides(() => Strew(9, 0, 450, 130, 56, (x, y) => Tulip(x, y, 1.7f, AnyOf(Red, Pink, White))));
        using (At(330, 96))
        {
            Line("M-12 40l5 18M12 40l-5 18", Cocoa, 1.2f);
            Fill("M-12 42C-70 -20 -30 -46 0 -46S70 -20 12 42Z", Coral.Soft);
            Fill("M-5 42C-30 -10 -16 -46 0 -46S30 -10 5 42Z", Cream);
            Box(-9, 56, 18, 13, Wood, 3);
            Bulb(0, 48, 3, Orange);
        }
        Fireflies(26);
    }

    void Tulip(float x, float y, float size, Wash petals)
    {
        using var tulip = At(x, y, size);
        Line("M0 0V-16M0 0L-6 -10", Pine);
        Fill("M-6 -27L-3 -23L0 -28L3 -23L6 -27Q8 -14 0 -14T-6 -27Z", petals);
    }

    public void Farm()
    {
        Hills(236, 30, Grass.Pale);
        Hills(272, 20, Snowy(Butter));
        Lawn(304, 12);
        Trail(330, 318, Oak);
        Arch(432, 110, 70, 210, Steel.Light.Soft);
        Line("M433 150h68M433 196h68M433 242h68M433 288h68", Steel);
        const string Barn = "M200 322V200L240 136L320 104L400 136L440 200V322Z";
        // The boards fill the barn's bounding box, 240 by 222 from (200, 100), and the clip cuts
        // them to shape. A larger outline needs a larger box.
        using (Within(Barn)) Boards(200, 100, 240, 222, Red.Shade, 16);
        // Drawn once the clip has ended, as the eaves reach 8 beyond the walls on either side.
        Line("M192 206L236 134L320 100L404 134L448 206", Snowy(Slate), 12);
        Line("M268 320V226H372V320M320 226V320M268 226L320 320L372 226M268 320L320 226L372 320", White, 5);
        Casement(302, 150, 36, 38);
        Bulb(320, 210, 6);
        Pool(320, 320, 230, 130);
        House(730, 300, 0.7f, Cream, Teal);
        Railing(500, 336, 360, 38, Oak, 60);
        Tree(70, 350, 1.1f);
        if (!IsWinter) Strew(9, -10, 110, 160, 100, (x, y) => Disc(x, y, 6, Red));
        // The last bale rests on the other two: 308 plus its height of 32 gives 340, so it must be
        // painted after them.
        foreach (var (x, y) in new[] { (150, 336), (204, 340), (176, 308) })
        {
            Box(x, y, 54, 32, Gold.Soft, 7);
            Line($"M{x + 15} {y + 1}v30M{x + 39} {y + 1}v30", Wood);
        }
        Sheep(590, 364, 1);
        Sheep(690, 356, -0.8f);
        foreach (float x in Steps(770, 840, 32))
        {
            // Ending the range at 340 keeps the head above the leaves, which leave the stem at 372
            // and 390. In winter the petals are left out; stem and seed disc remain.
            float y = Any(300, 340);
            Line($"M{x} 430V{y}M{x} 390l-14 -12M{x} 372l14 -12", Pine, 5);
            if (!IsWinter) Bloom(x, y, 23, Gold);
            Disc(x, y, 9, Cocoa);
        }
    }

    /// <summary>
    /// A negative size makes the animal face the other way. The legs go first so that the fleece
    /// covers their tops, and the strokes only 0.1 long serve as dots for the eyes.
    /// </summary>
    void Sheep(float x, float y, float size)
    {
        using var sheep = Standing(x, y, size, 34);
        Line("M-16 -16V-1M14 -16V-1", Slate, 5);
        Crown(0, -32, 28, White);
        Oval(-29, -38, 11, 13, Slate);
        Line("M-38 -46l-7 3M-20 -46l7 3", Slate, 5);
        Line("M-33 -39h.1M-25 -39h.1", White, 3);
    }

    public void Campsite()
    {
        Mountain(200, 256, 520, 180, Blue.Light);
        Mountain(640, 256, 480, 140, Violet.Light);
        foreach (float x in Steps(0, 850, 26)) Fir(x, 260, Any(0.18f, 0.3f), Teal);
        Water(258, 70, IsWinter ? Ice : Sky.Shade);
        Fill("M470 290h110q-14 16 -34 16h-42q-20 0 -34 -16Z", Coral.Soft);
        Lawn(322, 10);
        Fir(40, 372, 1.7f);
        Fir(820, 378, 1.8f);
        Fir(740, 344, 1.15f);
        using (Standing(200, 368, 1, 130))
        {
            Line("M0 -132L-140 0M0 -132L140 0", Cream, 1.4f);
            Fill("M-112 0Q-50 -60 0 -136Q50 -60 112 0Z", Orange.Soft);
            Peak(0, 0, 84, 110, Cocoa);
            using (Lit()) Peak(0, 0, 84, 110, Butter.To(Gold));
            Fill("M0 -112Q-14 -50 -58 -28L-42 0ZM0 -112Q14 -50 58 -28L42 0Z", Butter);
            Pool(0, -30, 170, 110);
        }
        Garland(200, 232, 540, 14, (x, y) => Bulb(x, y + 4, 3.6f, Pastel), 44);
        Oval(470, 374, 70, 12, Snowy(Oak));
        Line("M444 372l52 -14M496 372l-52 -14", Cocoa, 10);
        Flame(470, 364, 1);
        // The stones bend into the front of a ring: y is 382 in the middle and about 376 at x =
        // 430. They follow the flame because they lie before it.
        foreach (float x in Steps(430, 510, 20)) Rock(x, 382 - Math.Abs(x - 470) / 7, 0.26f, Steel);
        Box(570, 352, 110, 26, Wood.Soft, 12);
        Oval(576, 365, 9, 13, Sand);
        Cup(640, 352, Red);
    }

    public void CherryAvenue()
    {
        Mountain(425, 290, 520, 170, Blue.Light);
        Woods(300, 50);
        Lawn(294, 30);
        Fill("M396 294h58L760 500H90Z", Snowy(Cream).To(Snowy(Peach)));
        // A function and not a variable, so that each call picks again in summer and the crowns
        // can differ; in other seasons it gives Leaves.
        Wash Petals() => Season == Season.Summer ? AnyOf(Pink.Light, Pink, 0xFFD0E2) : Leaves;
        // Petals grow with nearness, from about 2 at y = 350 to 5.5 at 500, and are less than half
        // as high as wide, so they seem to lie flat.
        Strew(80, 60, 350, 730, 150, (x, y) => Oval(x, y, (y - 260) / 44, (y - 260) / 100, Petals()));
        BothSides(() =>
        {
            Tree(340, 304, 0.42f, Petals());
            Tree(272, 322, 0.72f, Petals());
            Tree(168, 354, 1.12f, Petals());
            StreetLamp(250, 362, 0.8f, Cocoa);
            Tree(20, 410, 1.65f, Petals());
            Crown(200, 6, 80, Petals());
            PaperLantern(130, 196, 0.9f, Coral);
        });
        Bench(716, 400, 1, Wood);
    }

    public void BambooGrove()
    {
        Box(0, 60, 850, 280, Mint.Alpha(0).To(Mint));
        // Keeps a lane free round x = 425. The test uses the place before the random shift, so a
        // cane may come up to 7 nearer.
        foreach (float x in Steps(6, 850, 27))
            if (Math.Abs(x - 425) > 40) Bamboo(x + Any(-7, 7), 322, 0.5f, 0xA4DCB0);
        Lawn(312, 0);
        Trail(430, 310, Stone);
        BothSides(() =>
        {
            foreach (float x in Steps(20, 320, 50)) Bamboo(x + Any(-10, 10), 350 - x / 14, 0.9f, 0x6CC07C);
            Railing(0, 366, 230, 36, Sand.Shade, 23);
            StoneLantern(270, 372, 0.9f);
            Bamboo(20, 440, 1.5f, 0x3F9A68);
            Bamboo(70, 414, 1.25f, 0x52AE70);
        });
        Fireflies(20);
    }

    void Bamboo(float x, float y, float size, Wash green)
    {
        using var cane = At(x, y, size, Any(-3, 3));
        // Segments of 62 are stacked upwards until they pass the top of the stage, which lies at
        // -y / size in local units: about -293 for y = 440 and size 1.5. The extra 62 lets the
        // last segment run beyond it. Size must be above zero.
        foreach (float top in Steps(-62, -y / size - 62, -62))
        {
            Box(-8, top, 16, 62, green.Soft, 3);
            Line($"M-8 {top}h16", green.Dark, 3);
            // The two lowest joints, at -62 and -124, stay bare; higher ones carry leaves about
            // six times in ten.
            if (top > -150 || Any(0, 1) < 0.4f) continue;

            using (At(0, top, Any(0, 1) < 0.5f ? -1 : 1, Any(-20, 10)))
                Fill("M6 0Q34 -26 66 -20Q40 -4 6 0Q40 -4 62 14Q30 14 6 0Q26 14 34 38Q12 24 6 0Z", green.Shade);
        }
    }

    void StoneLantern(float x, float y, float size)
    {
        using var lantern = Standing(x, y, size, 26);
        Pool(0, -20, 160, 110);
        Fill("M-20 0V-8L-8 -14V-46L-20 -52V-58H20V-52L8 -46V-14L20 -8V0Z", Stone.Shade.Soft);
        Box(-14, -82, 28, 25, Stone);
        Halo(0, -70, 40);
        ArchedPane(-7, -78, 14, 17);
        Fill("M-30 -82Q-10 -88 0 -106Q10 -88 30 -82Q0 -76 -30 -82Z", Snowy(Steel));
    }

    public void Shrine()
    {
        Hills(220, 40, Teal.Pale);
        Woods(300, 110);
        Box(0, 298, 850, 34, Grass);
        Paving(Snowy(Stone), 46);
        Boards(320, 200, 210, 104, Cream, 21);
        Line("M322 200V302M380 200V302M470 200V302M528 200V302", Red.Shade, 8);
        Pane(392, 226, 66, 76);
        Railing(392, 304, 66, 78, Wood, 11);
        Eaves(425, 206, 320, 62, Teal.Shade);
        Stairs(340, 170, 3, Stone);
        BothSides(() =>
        {
            Tree(50, 346, 1.3f, Season == Season.Summer ? Coral : null);
            Fill("M246 368L256 96H278L274 368Z", Red.Soft);
            Box(242, 344, 36, 26, Coal.Light, 3);
            StoneLantern(160, 378, 1.15f);
            PaperLantern(336, 176, 0.85f, Cream);
        });
        // The beams span the whole gate and so stand outside BothSides. They follow the posts to
        // cover their tops, and the two upper beams come after the plaque to overlap its upper
        // edge.
        Box(216, 128, 418, 17, Red.Soft);
        Box(410, 96, 30, 38, Gold, 2);
        Fill("M196 76Q425 98 654 76L644 100Q425 114 206 100Z", Red.Soft);
        Fill("M180 58Q425 86 670 58L660 80Q425 100 190 80Z", Snowy(Coal.Light));
    }
}
