/*
 * Paints the rooms of a home, one public method to a room, by calling drawing helpers inherited
 * from Easel with fixed coordinates on a picture 850 wide. Later calls paint over earlier ones, so
 * a room starts with floor and walls, goes on to window and furniture, and ends with the extras
 * handed to InWinter and InRain as lambdas. A using block opens a scope, such as a side wall, the
 * floor plane or an object's own origin, and the calls inside it count from there. PaperScreen and
 * Kotatsu are private helpers of TatamiRoom. The class declares no fields.
 */
namespace Plumiver.Content;

/// <summary>The rooms of a house.</summary>
sealed class HomeRooms : Easel
{
    public void Kitchen()
    {
        Checks(Cream, Mint.Shade.Alpha(0.7f));
        // The cover lambda gets the x and width of a stretch of wall, so the tiles must be placed
        // from those and not from fixed numbers. They end at 180 + 150 = 330, the line where the
        // fronts standing against the back wall end too, such as the counter at 254 + 76.
        Walls(Butter.Light, 60, cover: (x, width) => Tiles(x, 180, width, 150, Ice));
        Window(345, 70, 160, 130);
        Awning(332, 56, 186, Coral, 20);
        // Repeats the x and width of the window above, 345 and 160, so that the light on the floor
        // falls in line with it. Move or widen the window and this call has to follow; the other
        // rooms pair the two calls in the same way.
        SunPatch(345, 160);
        // The door panels sit 2 inside the cupboard front on each side: 180 + 2 = 182, 62 + 2 =
        // 64, 130 - 4 = 126 and 88 - 4 = 84.
        using (Front(180, 62, 130, 88, Mint, 18)) Panels(182, 64, 126, 84, 2, Mint);
        Shelf(665, 110, 110, Wood);
        Jars(672, 110, 100);
        Shelf(665, 160, 110, Wood);
        foreach (float x in Steps(682, 760, 26)) Cup(x, 159, Pastel);
        Fill("M575 20h44v70l32 42H543l32 -42Z", Steel.Pale.To(Steel));
        Box(540, 130, 114, 9, White, 2);
        Line("M196 186h100", Wood, 3);
        // Each utensil hangs from the rail at y 186: the handle runs 22 down to 208, and the oval
        // at 214 is painted over its lower end.
        foreach (float x in Steps(210, 284, 24))
        {
            Line($"M{x} 186v22", Slate, 2.6f);
            Oval(x, 214, Any(5, 10), 10, Pastel.Shade);
        }
        Line("M425 254V226q0 -12 11 -12t11 12", Steel, 5);
        using (Front(170, 254, 620, 76, Mint, 40, top: Oak))
        {
            Box(170, 254, 620, 6, Wood);
            // The two runs of doors leave a gap for the oven. The first ends at 174 + 366 = 540
            // and the second starts at 644, while the oven fills 544 to 638.
            Panels(174, 263, 366, 62, 6, Mint);
            Panels(644, 263, 144, 62, 2, Mint);
            Oval(425, 251, 44, 2.6f, Steel);
            Box(544, 254, 94, 76, White.Soft);
            Pane(554, 280, 74, 38, radius: 5);
            // A stroke only .1 long shows hardly more than its ends, so the width of 7 sets the
            // size of each knob. The four lie evenly about x 591, the middle of the oven.
            Line("M560 267h.1M580 267h.1M602 267h.1M622 267h.1", Slate, 7);
            Box(560, 226, 42, 25, Red.Soft, 5);
            Line("M556 227h50M578 221h6", Wine, 4);
            Box(240, 228, 42, 24, Pink.Soft, 8);
            Box(248, 220, 26, 9, Oak, 4);
            Line("M700 236h.1M716 234h.1M708 228h.1", Orange, 15);
            Fill("M686 238h44q-4 14 -22 14t-22 -14Z", Blue);
            Plant(350, 252, 0.42f, Coral);
        }
        using (Front(76, 136, 94, 194, Pink.Light, 50))
        {
            // This line at y 204 parts the upper door from the lower. The handles below keep clear
            // of it, one ending at 192 and the other starting at 218.
            Line("M77 204H169", Pink.Dark);
            Line("M158 168v24M158 218v36", White, 5);
            Box(94, 222, 28, 34, White);
            Heart(108, 238, 8, Red);
            Star(104, 168, 9, Gold);
        }
        Pendant(425, 34, Coral);
        Pool(640, 220, 170, 120);
        InWinter(() =>
        {
            // The winter pieces rely on places fixed above: the wreath's x of 597 is the middle of
            // the hood, which is 540 + 114 / 2.
            Evergreens(60, 18, 730, 5);
            Wreath(597, 84, 30);
            FestiveTree(790, 404, 0.95f);
        });
        InRain(() =>
        {
            Washing(520, 22, 330);
            Umbrella(770, 410, 1, Red);
            Wellies(70, 396, 1, Gold);
        });
    }

    public void LivingRoom()
    {
        Planks(Oak);
        Walls(Peach.Light, cover: (x, width) => Stripes(x, width, White.Alpha(0.25f)));
        Window(320, 70, 210, 150, 3);
        Curtains(320, 70, 210, 150, Teal.Light);
        using (LeftWall()) Door(40, 90, Oak);
        using (RightWall()) Seascape(40, 110, 90, 70, Wood);
        Rug(425, 425, 250, Coral.Light);
        SunPatch(320, 210, 3);
        Poster(590, 80, 42, Pink, Heart);
        Landscape(655, 92, 64, 44);
        // Books is passed as a method, to fill the shelves. The nursery hands over a lambda in the
        // same place, which shows the shape needed: x, y and width of a shelf.
        Shelving(116, 130, 116, 4, Cream, Books);
        Plant(150, 124, 0.5f, Coral);
        Clock(205, 76, 20, Wood);
        Lamp(268, 348, 150, Butter);
        Sofa(425, 362, 1.15f, Blue.Light);
        SleepingCat(480, 313, 0.9f, Orange);
        using (Front(590, 280, 150, 50, Wood, 30))
        {
            Panels(592, 284, 146, 42, 3, Wood);
            Box(650, 268, 30, 10, Slate);
            // The using declaration keeps the screen open to the end of this block, so the sun and
            // hills are drawn in it, and it closes before the cabinet front does. The hills are
            // centred at y 272 and 274, below the screen's lower edge at 196 + 72 = 268, so only
            // their tops rise into the picture.
            using var screen = Screen(602, 196, 126, 72, Sky.To(Ice));
            Disc(700, 214, 10, Gold);
            Oval(640, 272, 70, 26, Green);
            Oval(720, 274, 50, 20, Pine.Light);
        }
        FloorPlant(812, 392, 1.35f, White);
        Pendant(425, 38, Butter);
        InWinter(() =>
        {
            Evergreens(100, 18, 650, 4);
            Stockings(142, 134, 3, 34);
            Present(60, 420, 1.1f);
        });
        InRain(() =>
        {
            Umbrella(84, 416, 1.1f, Gold);
            Wellies(196, 384, 0.9f, Red);
            Washing(0, 30, 290);
        });
    }

    public void Bathroom()
    {
        Checks(White, Sky.Alpha(0.6f), 36);
        // The blue strip is painted after the tiles because it covers their upper edge: it runs
        // from 144 to 152 and the tiles begin at 150.
        Walls(Ice, 120, cover: (x, width) =>
        {
            Tiles(x, 150, width, 180, Sky.Light, 30);
            Box(x, 144, width, 8, Blue.Light);
        });
        Window(245, 56, 120, 110, arched: true);
        SunPatch(245, 120);
        // The mirror is two ovals with one centre. The inner one is 6 smaller both ways, which
        // leaves a gold rim 6 wide, and the bulbs sit 70 to either side of the same centre.
        Oval(590, 150, 50, 62, Gold);
        Oval(590, 150, 44, 56, Sky.To(White));
        Line("M566 150l34 -36M576 164l26 -28", White, 4);
        Bulb(520, 120, 9);
        Bulb(660, 120, 9);
        Pool(590, 220, 220, 220);
        using (Front(525, 256, 130, 74, Pink.Light, 34))
        {
            Panels(528, 262, 124, 62, 2, Pink.Light);
            Line("M590 240v-16q0 -7 9 -5", Gold, 4);
            Fill("M556 236h68q-4 18 -22 18h-24q-18 0 -22 -18Z", White.Soft);
            Bottles(626, 254, 30);
        }
        using (RightWall())
        {
            Line("M20 200H150", Gold, 4);
            Box(32, 196, 48, 76, Coral.Light, 4);
            Box(90, 196, 48, 62, Butter, 4);
            Line("M33 260h46M91 246h46", White, 4);
        }
        Shelf(410, 190, 80, White);
        Bottles(414, 190, 76);
        Line("M168 290V104q0 -22 30 -14", Gold, 5);
        Fill("M186 102l26 -18l8 26Z", Gold.Shade);
        // Inside this scope 0, 0 is the point on the floor at 300, 366, and heights are negative.
        // The foam comes first so that the tub and its rim hide the lower part of it; the duck
        // comes last, so that it shows in front of the rim.
        using (Standing(300, 366, 1, 160))
        {
            foreach (float x in Steps(-100, 100, 50)) Puff(x, -82, 80, Any(20, 34), Blush, White);
            Line("M-96 -16l-10 14M96 -16l10 14", Gold, 10);
            Fill("M-146 -84H146Q142 -10 84 -10H-84Q-142 -10 -146 -84Z", White.To(Lilac.Light));
            Box(-154, -90, 308, 13, White, 6);
            Fill("M40 -112q14 6 26 -2a10 10 0 1 1 16 0q6 20 -18 20q-22 0 -24 -18Z", Gold);
            Line("M84 -117h6", Orange, 4);
            Disc(77, -119, 1.6f, Coal);
        }
        // Strew takes a count, then the x, y, width and height of the area, then a lambda that
        // draws one item at the spot it is given. These 12 bubbles fall between x 180 and 440 and
        // between y 150 and 250, over the tub.
        Strew(12, 180, 150, 260, 100, (x, y) => Bubble(x, y, Any(5, 12)));
        Rug(430, 430, 150, Pink);
        FloorPlant(50, 400, 1.2f, Sky);
        Pendant(425, 46, White);
        InWinter(() =>
        {
            // Two spans, 40 to 200 and 500 to 820, leave out the window, which lies between 245
            // and 365.
            PaperFlakes(40, 200, 76);
            PaperFlakes(500, 820, 76, 70);
            Wreath(590, 150, 30);
        });
        InRain(() =>
        {
            Washing(460, 30, 390);
            Umbrella(760, 420, -1.05f, Rose);
            Wellies(660, 384, 0.9f, Gold);
        });
    }

    public void Nursery()
    {
        Planks(Sand);
        Walls(Sky.Light, cover: (x, width) =>
        {
            Strew(14, x, 30, width, 200, (left, top) => Star(left, top, 6, White));
            Dado(x, width, Cream);
        });
        // Each band is a half circle about x 250, from 250 - radius across 2 * radius, bending
        // upwards. The radii are 52, 66.6, 81.2 and 95.8; the step of 14.6 against a stroke of 14
        // leaves a thin gap between bands. The puffs drawn next, 74 to each side of 250, hide the
        // feet.
        foreach (float radius in Steps(52, 96, 14.6f)) Line($"M{250 - radius} 200a{radius} {radius} 0 0 1 {2 * radius} 0", Pastel, 14);
        Puff(176, 214, 90, 28, Ice, White);
        Puff(324, 214, 90, 28, Ice, White);
        Window(440, 76, 130, 140, arched: true);
        Curtains(440, 76, 130, 140, Butter);
        Bunting(100, 28, 310);
        // Lays 18 floor tiles in six columns and three rows; the remainder picks the column and
        // the whole-number division the row. For n = 7 that is column 1, row 1, so x is 325 and y
        // is 202. Under Level, y counts depth across the floor instead of height in the picture.
        using (Level())
            for (int n = 0; n < 18; n++) Box(275 + n % 6 * 50, 150 + n / 6 * 52, 49, 50, Pastel.Light, 4);
        SunPatch(440, 130);
        Oval(245, 358, 116, 9, Shadow);
        // The order puts the teddy in the cot: mattress, teddy, then the railing over both.
        // Mattress and railing share x 146 and width 198, and the posts stand 4 outside them.
        Box(146, 308, 198, 26, Pink.Light, 6);
        Teddy(200, 310, 0.9f, Oak);
        Railing(146, 340, 198, 76, White, 18);
        Line("M142 356V250M348 356V250", White, 9);
        Shelving(630, 200, 110, 3, White, (x, y, width) => Packets(x + 8, y, width));
        Lamp(722, 194, 36, Pink);
        Teddy(674, 195, 0.9f, Lilac);
        // Block C rests on the other two. Its bottom, 300 + 30, is their top, and its middle at
        // 451 lies halfway between A, which ends at 450, and B, which starts at 452. The 15 added
        // to x and y puts the letter at the middle of a block 30 wide.
        foreach (var (x, y, letter) in new[] { (420, 330, "A"), (452, 330, "B"), (436, 300, "C") })
        {
            Box(x, y, 30, 30, Pastel.Soft, 4);
            Write(letter, x + 15, y + 15, 18, White);
        }
        using (Standing(770, 420, 1, 70))
        {
            Line("M-62 -16Q0 14 62 -16", Wood, 7);
            Line("M-26 -50L-38 -7M26 -50L38 -7M-26 -60L-36 -96", Cream, 11);
            Line("M-24 -108Q-12 -90 -14 -72M38 -62Q58 -66 54 -36", Rose, 9);
            Oval(2, -58, 40, 17, Cream);
            Line("M-34 -100L-56 -88", Cream, 21);
            Box(-8, -76, 28, 22, Teal, 7);
            Disc(-42, -100, 2.2f, Coal);
        }
        Ball(70, 420, 24, Coral);
        Balloon(50, 190, Pink);
        Pendant(385, 66, Pink);
        InWinter(() =>
        {
            Stockings(190, 266, 4);
            PaperFlakes(640, 820, 60);
            FestiveTree(590, 372, 0.8f);
        });
        InRain(() =>
        {
            Washing(600, 40, 250);
            Umbrella(580, 384, -0.85f, Green);
            Wellies(140, 420, 0.8f, Red);
        });
    }

    public void Attic()
    {
        Planks(Wood.Light);
        Boards(0, 0, 850, Foot, Oak, 34);
        Window(365, 86, 120, 130, frame: Cream, arched: true);
        SunPatch(365, 120);
        // BothSides draws the same thing again mirrored, x becoming 850 - x, so one slope of the
        // roof is enough here. The slopes end at 400 and 450 at the top, and the crossbeam drawn
        // next spans 330 to 520 to tie them together.
        BothSides(() =>
        {
            Fill("M0 0H400L110 250V330L0 372Z", Wood.Shade.To(Wood));
            Line("M330 0L60 250M250 0L0 232M160 0L0 148M70 0L0 64", Wood.Dark);
            Line("M420 -14L110 250V330M110 250L-10 262", Cocoa, 16);
            Line("M190 -14L-10 160", Cocoa, 24);
        });
        Box(330, 44, 190, 14, Cocoa);
        FairyLights(235, 140, 120, 20);
        FairyLights(495, 140, 120, 20);
        Rug(425, 428, 220, Violet.Light);
        // The stack is built from the floor up, since the small crate at y 295 and the books have
        // to be painted over the crates that carry them.
        Crate(170, 352, 1.1f, Oak);
        Crate(236, 348, 0.85f, Sand);
        Crate(182, 295, 0.75f, Sand);
        Books(214, 304, 46);
        Chest(340, 352, 1);
        Lamp(340, 297, 34, Coral);
        Sofa(640, 362, 1, Wine.Light, 1);
        SleepingCat(646, 320, 0.8f, Steel);
        using (Standing(520, 354, 1, 36))
        {
            Line("M0 -76L-26 0M0 -76L26 0M0 -76V-4", Cocoa, 4);
            Line("M24 -70L-10 -94", Navy.Light, 11);
            Line("M-10 -94L-38 -114", Gold, 17);
        }
        using (At(740, 290, 1, 8)) StillLife(0, 0, 70, 84, Gold);
        Barrel(50, 410, 1.2f);
        Pendant(425, 66, Teal);
        InWinter(() =>
        {
            Evergreens(300, 50, 250, 2, 14);
            Skis(120, 390, 1, Red);
            FestiveTree(776, 416, 1.05f);
        });
        InRain(() =>
        {
            DripBucket(270, 384, 130);
            DripBucket(700, 410, 200);
            Washing(190, 190, 170);
            Washing(500, 180, 170);
        });
    }

    public void Den()
    {
        Planks(Steel);
        Walls(Violet.Shade, skirting: Plum);
        Window(140, 76, 130, 140, frame: Lilac);
        // Each slat is 6 high on a step of 8, which leaves gaps of 2. The last can reach no lower
        // than 112 + 6 = 118, so the blind looks half drawn up on a window that goes down to 216.
        foreach (float y in Steps(72, 112, 8)) Box(134, y, 142, 6, Lilac.Light, 2);
        SunPatch(140, 130);
        Neon("M100 32H750", Pink);
        Neon("M400 84h56q20 0 24 34q0 14 -14 8l-14 -12h-48l-14 12q-14 6 -14 -8q4 -34 24 -34ZM398 100h14M405 93v14M448 100h.1M459 100h.1", Teal);
        Poster(526, 72, 54, Coral, Star);
        Poster(300, 90, 44, Teal, Crescent);
        using (LeftWall()) Poster(40, 100, 80, Rose, Note);
        Shelving(626, 110, 112, 5, Slate, Books);
        Teddy(700, 102, 0.8f, Pink);
        Rug(425, 430, 230, Navy.Light);
        Table(300, 290, Coal.Light, 46, 4, 264);
        // Everything that stands on the desk shares this scope, so that it is all set at one
        // depth, 26 out from the wall.
        using (Near(26))
        {
            Computer(350, 263, Rose);
            using (Screen(392, 186, 112, 64, Navy.To(Violet)))
            {
                // The ground strip ends at 238 + 12 = 250, the lower edge of the screen. The white
                // figure stands on it, as 226 + 12 = 238, and the star hangs over the middle of
                // the orange ledge at 450 + 17.
                Box(392, 238, 112, 12, Green);
                Box(450, 218, 34, 7, Orange);
                Box(414, 226, 10, 12, White, 3);
                Star(467, 206, 7, Gold);
            }
            Box(438, 254, 20, 9, Coal);
            Box(526, 200, 42, 64, Coal, 4);
            Neon("M547 210a8 8 0 1 0 .1 0M547 238a8 8 0 1 0 .1 0", Sky);
        }
        using (Standing(300, 378, 1, 40))
        {
            Line("M0 -44V-10M-30 -2L0 -12L30 -2", Coal, 6);
            Box(-28, -136, 56, 92, Red.Soft, 20);
            Box(-15, -124, 30, 74, Coal, 12);
            Box(-36, -54, 72, 15, Red.Shade, 7);
        }
        Oval(770, 412, 74, 10, Shadow);
        Fill("M704 404Q690 360 744 346Q790 300 826 340Q856 400 820 412Q760 422 704 404Z", Gold.Soft);
        Line("M730 366Q770 388 808 352", Orange, 3);
        Lamp(56, 396, 170, Pink);
        InWinter(() =>
        {
            Evergreens(100, 20, 650, 5, 16);
            Stockings(652, 114, 3, 32);
            FestiveTree(160, 380, 0.95f);
        });
        InRain(() =>
        {
            Umbrella(160, 396, 1, Teal);
            Wellies(660, 378, 0.95f, Gold);
            Washing(590, 44, 260);
        });
    }

    public void TatamiRoom()
    {
        Floor(0xD9DFA0);
        // Draws the mats in rows 90 deep. Odd rows start their seams at 85, half of the 170
        // between seams, so joints never line up from one row to the next: row 0 has them at 0 and
        // 170, row 1 at 85 and 255. The straw lines stay between 12 and 84 of a row, clear of its
        // edges.
        using (Level())
            foreach (var (row, depth) in Steps(0, 360, 90).Index())
            {
                Box(0, depth, 850, 4, Pine.Shade);
                foreach (float x in Steps(row % 2 * 85, 850, 170)) Box(x - 1, depth, 2, 90, Pine.Light);
                foreach (float straw in Steps(depth + 12, depth + 84, 12)) Box(0, straw, 850, 1, White.Alpha(0.25f));
            }
        Walls(Sand.Light, 90, skirting: Wood, cover: (x, width) => Box(x, 70, width, 9, Wood));
        Window(340, 88, 220, 228, 1, 1, Wood);
        SunPatch(340, 220, 1, 40);
        // Drawn after the window so that the screens cover its sides. This one ends at 342, 2 past
        // the window's left edge, and the next starts at 558, 2 before its right edge at 560.
        PaperScreen(250, 92);
        PaperScreen(558, 92);
        PaperScreen(650, 92);
        using (LeftWall()) PaperScreen(20, 130);
        using (RightWall()) PaperScreen(20, 130);
        Box(104, 80, 132, 250, Sand.Shade);
        using (Framed(146, 104, 48, 130, Cream, Teal.Shade))
        {
            Disc(176, 130, 10, Red);
            Line("M148 226Q170 196 164 160M162 196L188 176", Cocoa, 2.6f);
            Strew(6, 154, 156, 34, 44, (x, y) => Bloom(x, y, 5, Pink));
        }
        Block(104, 316, 132, 14, Wood, 22);
        Vase(160, 318, 1.2f, Navy.Light);
        Table(370, 150, Cocoa, 110, 60, 304);
        Oval(450, 308, 15, 12, Pine.Soft);
        Line("M440 298q10 -18 20 0M463 308l9 -7", Pine.Shade, 3);
        Cup(412, 319, White);
        Cup(492, 319, White);
        Box(284, 344, 66, 15, Wine.Light.Soft, 7);
        Box(548, 344, 66, 15, Wine.Light.Soft, 7);
        PaperLantern(450, 44, 1.4f, Cream);
        Pool(450, 320, 300, 160);
        InWinter(() =>
        {
            // Painted late on purpose: the quilt and its tabletop go over the plain table and cups
            // drawn above, which stay in the picture underneath.
            Kotatsu();
            PaperFlakes(40, 330, 72, 76);
            PaperFlakes(560, 830, 66, 76);
        });
        InRain(() =>
        {
            Umbrella(110, 410, 1.25f, Wine.Light);
            Umbrella(750, 396, -1, Violet);
            Washing(560, 74, 290);
        });
    }

    /// <summary>The low table under its winter quilt, with tangerines.</summary>
    void Kotatsu()
    {
        // One path serves both to paint the quilt and to bound the snowflakes, so the pattern
        // cannot run past the edge when the shape is changed.
        const string Quilt = "M-96 -52H96Q104 -20 134 -2Q70 10 0 5Q-70 10 -134 -2Q-104 -20 -96 -52Z";
        using var table = Standing(450, 366, 1, 140);
        Fill(Quilt, Red.Soft);
        // Two rows of nine flakes, the second 22 lower and shifted by 14, half the spacing of 28.
        // For n = 10 the flake lands at -120 + 28 + 14 = -78 and -34 + 22 = -12.
        using (Within(Quilt))
            for (int n = 0; n < 18; n++) Snowflake(-120 + n % 9 * 28 + n / 9 * 14, -34 + n / 9 * 22, 7, Cream, 3);
        Box(-102, -66, 204, 17, Cocoa.Light.To(Cocoa), 4);
        // The fruit is drawn before the bowl, which then hides the lower part of the front two;
        // the third sits above and midway between them.
        Line("M-12 -78h.1M10 -78h.1M-1 -88h.1", Orange, 17);
        Fill("M-26 -76H24Q20 -62 0 -62T-26 -76Z", Oak);
        Cup(-64, -63, White);
        Cup(60, -63, White);
    }

    /// <summary>
    /// Draws a sliding screen from its left edge, in whatever scope is open, so it serves on the
    /// back wall and on the side walls alike. The paper ends at 291 and the frame at 328, which
    /// leaves a wooden panel at the foot.
    /// </summary>
    void PaperScreen(float x, float width)
    {
        Box(x, 80, width, 248, Wood);
        Box(x + 5, 85, width - 10, 206, Cream.Pale.To(Cream));
        // Two uprights cut the paper into three. The limit of width - 9 keeps a third one off the
        // right edge: at width 48 they stand at 16 and 32, and the next would be at 48, past the
        // limit of 39.
        foreach (float left in Steps(x + width / 3, x + width - 9, width / 3)) Box(left - 1, 85, 2, 206, Wood.Light);
        foreach (float y in Steps(114, 270, 29.4f)) Box(x + 5, y, width - 10, 2, Wood.Light);
    }

    public void PartyRoom()
    {
        Planks(Peach);
        Walls(Blush, cover: (x, width) => Dado(x, width, Pink.Light));
        BothSides(() =>
        {
            Window(150, 96, 96, 130);
            Curtains(150, 96, 96, 130, Lilac);
            Bunting(100, 24, 325, 22);
        });
        // The windows come from BothSides but the sun patches are written out, so the mirrored
        // place is worked out by hand: 850 - 150 - 96 = 604.
        SunPatch(150, 96);
        SunPatch(604, 96);
        Sign("Happy Birthday!", 425, 118, 24, White, Rose);
        Strew(70, 0, 360, 850, 140, (x, y) => Oval(x, y, 4, 1.8f, Pastel));
        using (Front(300, 272, 250, 58, White, 60, 10))
        {
            Awning(300, 276, 250, Pink, 14);
            // The cake is built upwards about x 425, the middle of the table: large tier, small
            // tier, then the candles.
            Cake(425, 270, 1.9f, Pink);
            Cake(425, 229, 1.2f, White);
            foreach (float x in Steps(413, 437, 12)) Candle(x, 198, 13);
            Bottles(310, 270, 50);
            Peak(500, 270, 22, 36, Teal);
            Peak(528, 270, 22, 36, Gold);
        }
        BothSides(() =>
        {
            Balloon(40, 210, Pastel);
            Balloon(76, 236, Pastel);
            Balloon(66, 180, Pastel);
            Present(62, 400, 1.2f);
            Present(124, 376, 0.85f);
            Present(236, 354, 0.7f);
        });
        Pool(425, 280, 340, 220);
        InWinter(() =>
        {
            BothSides(() => FestiveTree(84, 404, 1.1f));
            Wreath(425, 62, 26);
        });
        InRain(() =>
        {
            Umbrella(190, 404, 0.9f, Sky);
            UmbrellaStand(660, 384, 1);
            Wellies(590, 384, 0.8f, Gold);
        });
    }
}
