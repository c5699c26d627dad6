/*
 * Paints outdoor scenes around the town, from the far background to the nearest objects, one
 * public method per scene and without private helpers. Later shapes cover earlier ones, so the
 * order of calls sets what stands in front. Level, Side, At and Standing open frames in which
 * coordinates have a local meaning, and these last until their using ends. Instead of separate
 * winter extras, surfaces such as paving and roofs pass their colour through Snowy.
 */
namespace Plumiver.Content;

/// <summary>Out of doors in the town.</summary>
sealed class Streets : Easel
{
    public void Suburb()
    {
        Hills(250, 30, Grass.Pale);
        Woods(300);
        Box(0, 296, 850, 50, Grass);
        House(150, 316, 1.1f, Blush, Rose.Shade);
        House(425, 312, 1.15f, Butter.Light, Teal);
        House(700, 316, 1.1f, Ice, Violet);
        Tree(288, 322, 0.62f);
        Tree(566, 322, 0.66f);
        Paving(Snowy(Stone));
        Fence(0, 338, 384, White);
        // The first fence ends at 384 and this one begins at 468, which leaves a gap of 84 in
        // front of the middle house. It runs on to 858, past the picture's edge at 850, so no end
        // shows.
        Fence(468, 338, 390, White);
        foreach (float x in (float[])[70, 240, 620, 790]) Bush(x, 346, 70, Pastel);
        Box(0, 440, 850, 8, White);
        Box(0, 448, 850, 52, Snowy(Steel).Shade.To(Snowy(Steel)));
        // Dashes are 80 long and 150 apart. The last one starts at 770 and ends exactly at the
        // right edge, 850.
        foreach (float x in Steps(20, 850, 150)) Box(x, 482, 80, 6, White, 3);
        // The post goes first so that the letter box covers its top. Both are centred on x 494,
        // since 479 + 15 = 494.
        Line("M494 356V306", Wood, 5);
        Arch(479, 282, 30, 28, Red.Soft);
        Box(485, 295, 18, 3, Wine);
        BothSides(() => StreetLamp(30, 396, 1.2f));
    }

    public void City()
    {
        Skyline(330, 260, Blue.Light);
        Floor(Snowy(Steel));
        using (Level())
        {
            foreach (float x in Steps(322, 520, 26)) Box(x, 200, 15, 90, White.Alpha(0.9f));
            foreach (float depth in Steps(0, 150, 50)) Box(423, depth, 4, 28, Butter);
        }
        BothSides(() =>
        {
            using (Level())
            {
                Box(-100, 0, 408, 380, White);
                // This slab is 5 narrower than the white one beneath it, 403 against 408, so a
                // white strip stays visible as the kerb.
                Box(-100, 0, 403, 380, Snowy(Stone));
            }
            using (Side(230))
                foreach (var (depth, top) in new[] { (0, 40), (116, -40), (232, 0) })
                {
                    var wall = Pastel.Light;
                    // The height is taken from Foot, so a front ends at the ground whatever its
                    // top is, even when the top is above the picture.
                    Box(depth, top, 116, Foot - top, wall.Soft);
                    Box(depth, top, 4, Foot - top, wall.Dark);
                    // The number of rows comes from integer division of the space above the shop
                    // window by the row height: tops of 40, -40 and 0 give 3, 5 and 4 rows. They
                    // end at y 188, 196 and 192, clear of the awning at 236.
                    Storeys(depth + 14, top + 16, 3, (210 - top) / 44, 33, 44);
                    Casement(depth + 14, 256, 90, 62);
                    Awning(depth + 8, 236, 102, wall.Dark, 14);
                }
            Tree(250, 350, 0.5f);
            StreetLamp(196, 392, 1.1f);
        });
        Sign("Hotel", 110, 120, 20, Rose, White);
        Sign("Books", 746, 150, 20, Teal, White);
        Line("M590 372V150H500", Slate, 5);
        Box(470, 138, 68, 26, Coal, 9);
        foreach (var (x, light) in new[] { (484, Red), (504, Gold), (524, Green) })
            using (Shining()) Disc(x, 151, 7, light);
        // The taxi's frame lasts until the method returns, so anything placed in street
        // coordinates has to come before it.
        using var taxi = Standing(470, 340, 0.8f, 48);
        // The wheels are drawn before the body, which then covers their upper parts.
        Line("M-28 -8v4M28 -8v4", Coal, 13);
        Fill("M-34 -36L-26 -64H26L34 -36Z", Gold);
        Pane(-24, -59, 48, 20, lit: false, radius: 4);
        Box(-42, -38, 84, 30, Gold.Soft, 9);
        Bulb(-29, -24, 6);
        Bulb(29, -24, 6);
    }

    public void Alley()
    {
        Skyline(260, 170, Lilac);
        Paving(Snowy(Steel), 34);
        Boards(180, 220, 490, 112, Wood, 18);
        // The y of 220 is the top edge of the board fence, so the cat lies along it.
        SleepingCat(480, 220, 0.9f, Coal.Light);
        Poster(340, 244, 40, Pink, Note);
        Poster(398, 250, 36, Gold, Star);
        Line("M490 290q6 -44 18 -30t14 22q10 -40 22 -22t20 -6", Mint, 6);
        Heart(588, 258, 13, Pink);
        BothSides(() =>
        {
            using var wall = Side(180);
            Bricks(0, 0, 270, 330, AnyOf(Brick, Violet.Light, Brick.Shade), 30);
            Storeys(20, 40, 3, 2, 70, 74);
            Door(30, 56, Pastel.Dark, 216, glazed: true);
            Bulb(58, 196, 6);
            Line("M112 0V322l8 6", Slate.Light, 6);
        });
        // The neon signs stay outside BothSides so that the walls can differ. Side(180) and
        // Side(670) are the two walls, as 850 - 180 = 670.
        using (Side(180)) Neon("M144 250l20 -44l20 44l-44 -28h48Z", Teal);
        using (Side(670)) Neon("M170 256c-50 -30 -20 -60 0 -36c20 -24 50 6 0 36", Rose);
        // The callback is handed a point on the line and draws a shirt hanging from it, balanced
        // about x: the sleeves reach 21 to either side and the body 11.
        Garland(150, 70, 550, 22, (x, y) => Fill($"M{x - 12} {y}h24l9 10l-6 6l-4 -4v22h-22v-22l-4 4l-6 -6Z", Pastel.Light), 56);
        FairyLights(90, 130, 670, 20);
        Crate(640, 352, 0.95f, Oak);
        Crate(706, 364, 1.15f, Wood.Light);
        foreach (var (x, y, size) in new[] { (250, 348, 0.9f), (186, 358, 1.1f) })
        {
            using var bin = Standing(x, y, size, 30);
            Fill("M-24 -58H24L20 0H-20Z", Teal.Shade.Soft);
            Line("M-11 -48l1 40M0 -48v40M11 -48l-1 40", Teal.Dark);
            Box(-28, -66, 56, 10, Snowy(Teal.Light), 5);
        }
        Oval(450, 440, 90, 11, Sky.Alpha(0.7f));
        BothSides(() => Pool(190, 330, 210, 170));
    }

    public void Station()
    {
        Hills(200, 30, Grass.Pale);
        Woods(240);
        Box(0, 236, 850, 100, Slate);
        Fill("M-10 160H690Q770 164 800 270Q804 322 770 322H-10Z", White.To(Stone));
        Box(-10, 152, 690, 12, Snowy(Steel), 5);
        // The stripe's slanted right end follows the curve of the nose, which passes x 800 at y
        // 270, so changing one shape means changing the other.
        Fill("M0 268H799L801 290H0Z", Teal);
        Fill("M700 182Q750 186 772 246H700Z", Navy.Light.To(Sky));
        Bulb(782, 302, 7);
        // Carriage sections start at 20, 250 and 480. A window and a double door take up 212 of
        // the 230, and the last door ends at 692, just before the windscreen at 700.
        foreach (float x in Steps(20, 500, 230))
        {
            Pane(x, 186, 120, 60, radius: 9);
            Box(x + 138, 176, 74, 146, Steel.Light, 4);
            Pane(x + 145, 188, 26, 62, radius: 5);
            Pane(x + 179, 188, 26, 62, radius: 5);
            Line($"M{x + 175} 178V320", Slate, 1.5f);
        }
        // The platform is laid after the train and its white edge starts at y 322, exactly where
        // the body and the doors end.
        Paving(Stone, 60);
        Box(0, 322, 850, 10, White);
        Box(0, 342, 850, 10, Gold);
        Box(0, 0, 850, 40, Pine.Shade.To(Pine));
        Awning(0, 38, 850, Pine.Light, 8);
        BothSides(() =>
        {
            Column(90, 50, 18, Pine.Light, 380);
            Line("M90 130Q96 62 170 54M90 130Q84 62 10 54", Pine.Light, 5);
            Striplight(240, 58);
            Pool(220, 400, 260, 100);
        });
        // The hangers run down to y 84 and are drawn before the clock, whose top is at 100 - 22 =
        // 78, so that it covers their ends.
        Line("M380 50V84M470 50V84M590 50V84", Slate, 3);
        Sign("Platform 1", 425, 96, 19, Navy, White);
        Clock(590, 100, 22, Pine);
        Bench(190, 384, 1, Wood);
        VendingMachine(812, 396, 1.1f, Blue);
        Line("M672 344v-22h18v22", Slate, 3);
        Box(660, 340, 42, 50, Rose.Soft, 7);
    }

    public void Harbour()
    {
        Hills(232, 16, Lilac.Light);
        Water(236, 100, Blue);
        Rock(700, 262, 2, Steel);
        using (At(700, 200))
        {
            // The beam starts at the lamp and reaches 710 to the left, to x -10, so its far end
            // lies outside the picture. It comes first so that the tower and lamp room cover its
            // source.
            using (Lit()) Fill("M0 -126L-710 -200V-60Z", Cream.Alpha(0.2f));
            Fill("M-26 0L-16 -110H16L26 0Z", White.Soft);
            // The red bands follow the taper of the tower, which narrows by 10 on each side over
            // 110 of height: at 22 up the half width is 26 - 2 = 24, as written here. A change to
            // the tower's outline needs new numbers.
            Fill("M-24 -22L-22 -46H22L24 -22ZM-20 -68L-18 -90H18L20 -68Z", Red);
            Pane(-12, -136, 24, 24);
            Halo(0, -124, 54);
            Box(-22, -114, 44, 6, Slate, 2);
            Peak(0, -135, 38, 20, Red);
        }
        Sailboat(470, 296, 1.3f, Coral);
        Sailboat(330, 262, 0.7f, Gold);
        Sailboat(570, 250, -0.4f, Teal);
        Birds(380, 100, White);
        Planks(Snowy(Oak));
        foreach (float x in Steps(180, 800, 124))
        {
            // The rope spans 124, the same as the step, so it ends at the next post. That post is
            // drawn afterwards and covers the join.
            Line($"M{x} 298q62 36 124 0", Sand, 4);
            Box(x - 9, 286, 18, 54, Wood.Soft, 5);
        }
        using (Front(-20, 150, 190, 180, Sky, 40))
        {
            Boards(-20, 150, 190, 180, Sky, 19);
            Fill("M-30 154V100H150L186 154Z", Snowy(Navy.Light).Soft);
            Casement(50, 216, 96, 54);
            Awning(40, 196, 116, Coral, 16);
            Fish(100, 174, 1.1f, Gold);
            Lifebuoy(100, 300, 19);
        }
        Barrel(190, 372, 1);
        Crate(760, 388, 1.1f, Wood.Light);
        StreetLamp(822, 400, 1.25f, Navy.Light);
        Pool(120, 360, 220, 120);
    }

    public void Funfair()
    {
        Woods(310);
        Lawn(306, 0);
        Paving(Snowy(Peach), 40);
        using (At(425, 160))
        {
            Line("M-66 168L0 0L66 168", Violet, 9);
            Ring(0, 0, 124, 124, White, 5);
            Ring(0, 0, 76, 76, Pink, 3);
            // The angle is in multiples of pi, so a step of one sixth gives twelve cabins. The
            // limit of 1.9 lies between the last angle, about 1.83, and 2, which would repeat the
            // first, so rounding in the step does no harm.
            foreach (float turn in Steps(0, 1.9f, 1 / 6f))
            {
                var (x, y) = (124 * float.CosPi(turn), 124 * float.SinPi(turn));
                Line($"M0 0L{x} {y}", White, 2.4f);
                // 0.61 of the radius 124 is about 76, which puts the bulb on the inner ring.
                Bulb(x * 0.61f, y * 0.61f, 3.4f, Pink);
                // The cabin is placed at the rim point but not turned with the spoke, so it hangs
                // upright at any angle.
                Box(x - 14, y, 28, 27, Pastel.Soft, 9);
                Pane(x - 9, y + 5, 18, 9, radius: 3);
            }
            using (Shining()) Star(0, 0, 21, Gold);
        }
        using (Standing(140, 358, 1, 130))
        {
            Box(-104, -130, 208, 116, Blush.Shade);
            Box(-118, -18, 236, 18, Rose.Soft, 6);
            foreach (float x in Steps(-72, 72, 72))
            {
                Line($"M{x} -130V-18", Gold, 4);
                // The frame opens after the pole is drawn and closes at the end of the pass. The
                // horse therefore takes its own height while its pole keeps the full length.
                using var horse = At(x, Any(-70, -52));
                Line("M-14 0H14M14 0L20 -20L30 -15", White, 15);
                Line("M-16 4l-8 18M14 4l12 8l-2 10", White, 5);
                Line("M-22 -4q-10 0 -9 14M15 -26l-6 14M-2 -6v6", Pastel.Shade, 6);
            }
            Fill("M-122 -146Q-30 -166 0 -210Q30 -166 122 -146Z", Snowy(Rose).Soft);
            Awning(-122, -146, 244, Rose, 14);
            foreach (float x in Steps(-110, 110, 27.5f)) Bulb(x, -146, 3.4f);
            Pool(0, -40, 220, 150);
        }
        using (Standing(715, 356, 1, 130))
        {
            Awning(-112, -104, 224, Red, 96);
            Fill("M-126 -100Q-40 -136 0 -196Q40 -136 126 -100Z", Snowy(Red).Soft);
            Fill("M-72 -100Q-24 -140 0 -196L-24 -100ZM72 -100Q24 -140 0 -196L24 -100Z", White);
            Fill("M0 -196v-24l26 8l-24 8Z", Gold);
            ArchedPane(-28, -76, 56, 78);
            FairyLights(-124, -102, 248, 4);
            Pool(0, -20, 200, 130);
        }
        Strew(5, 540, 230, 56, 44, (x, y) => Balloon(x, y, Pastel));
        Pool(425, 400, 300, 100, 0.6f);
    }

    public void WeddingGarden()
    {
        Hills(260, 26, Mint.Light);
        Woods(304);
        Lawn(302);
        using (Level()) Box(375, 0, 100, 380, White.To(Blush));
        Strew(40, 330, 340, 190, 160, (x, y) => Oval(x, y, 4, 2, Pink));
        Oval(425, 334, 130, 14, White);
        Line("M340 330V190a85 85 0 0 1 170 0V330", White, 9);
        BothSides(() => Fill("M425 108Q352 116 342 200L334 328H362Q350 250 356 226Q376 140 425 108Z", White.Alpha(0.75f)));
        // The flowers follow the arch, whose curve is centred on 425, 190 with radius 85. The
        // angle starts below 0 and passes 1, so they reach a little below the centre on both
        // sides, to about y 241. SinPi is subtracted because y grows downwards.
        foreach (float turn in Steps(-0.2f, 1.2f, 0.07f))
        {
            var (x, y) = (425 + 86 * float.CosPi(turn), 190 - 86 * float.SinPi(turn));
            Disc(x + Any(-7, 7), y + Any(-7, 7), 11, Green);
            Bloom(x, y, Any(9, 13), AnyOf(Pink, White, Rose));
        }
        Fill("M409 164q4 -6 4 -16a12 12 0 0 1 24 0q0 10 4 16Z", Gold.Soft);
        BothSides(() =>
        {
            Tree(40, 340, 1.25f);
            FairyLights(70, 130, 284, 26);
            foreach (float depth in (float[])[50, 120])
                using (Near(depth))
                    foreach (float x in Steps(150, 300, 48))
                    {
                        Line($"M{x + 3} 310v20M{x + 31} 310v20", Stone, 3.4f);
                        Arch(x, 270, 34, 44, White.Soft);
                        // The path crosses itself and forms two triangles that meet at x + 17, the
                        // middle of the 34 wide chair back, which makes a bow.
                        Fill($"M{x + 5} 290l24 14v-14l-24 14Z", Pink);
                    }
            Column(318, 300, 16, White, 344);
            Candle(318, 296);
        });
        Pool(425, 310, 300, 210);
    }
}
