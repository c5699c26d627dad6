/*
 * Paints eight school interiors, one per public method, through the drawing helpers of Easel. Each
 * scene lays its floor, then the walls, then the furnishings, and ends with extras wrapped in
 * InWinter and InRain; later shapes cover earlier ones, so that order has to be kept. The private
 * methods draw parts for the scenes: some are called directly, while Shoes is passed as a callback
 * that fills shelves. The class has no fields, so a scene depends on its own literals and on what
 * Easel supplies.
 */
namespace Plumiver.Content;

/// <summary>Inside the school.</summary>
sealed class SchoolRooms : Easel
{
    public void Corridor()
    {
        Checks(Cream, Peach.Alpha(0.55f), 42);
        // Walls passes the callback the x and width of a stretch to cover, while the heights are
        // fixed here. 262 + 68 = 330 is the foot of the wall, and the covers in the other rooms
        // end at 330 too.
        Walls(Cream, 170, 40, (x, width) => Box(x, 262, width, 68, Mint.Shade));
        // Has to come after Walls, since it paints over the back wall.
        FarCorridor();
        Door(204, 84, Oak, 160, glazed: true);
        Sign("1-A", 246, 132, 14, Teal, White);
        Clock(425, 82, 19, Wood);
        Pinboard(560, 140, 96, 76);
        FloorPlant(604, 342, 0.9f, Coral);
        // Coordinates inside LeftWall run along the wall's depth, giving windows at 24, 108 and
        // 192.
        using (LeftWall())
            foreach (float depth in Steps(24, 200, 84)) Window(depth, 96, 62, 152, 2, 3);
        using (As(MarkRole.Sunlit))
        using (Level())
            foreach (float depth in Steps(44, 220, 84)) Fill($"M215 {depth}l140 14v56l-140 -14Z", White);
        using (As(MarkRole.Shaft)) Fill("M0 20L156 92L380 450H60Z", White.Alpha(0.6f).Fading);
        using (RightWall())
            foreach (float depth in Steps(12, 250, 30))
            {
                // Picked once per locker and kept, because the frame, door and vents must be
                // shades of one colour. Blue.Light is listed twice, which favours it two to one if
                // the pick is even.
                var paint = AnyOf(Blue.Light, Sky, Blue.Light);
                Box(depth, 140, 30, 190, paint.Dark);
                // The door is inset by 1.2 on either side (1.2 + 27.6 + 1.2 = 30), so the darker
                // box behind shows as a seam between lockers.
                Box(depth + 1.2f, 142, 27.6f, 182, paint.Soft, 1);
                Line($"M{depth + 8} 154h14m-14 6h14m-14 6h14", paint.Dark, 1.6f);
                Box(depth + 4, 228, 2.6f, 18, White, 1);
            }
        using (Near(50)) BothSides(() => Striplight(290, 42, 70));
        BothSides(() => Bunting(170, 54, 220, 12));
        InWinter(() =>
        {
            PaperFlakes(30, 150, 60, 90);
            PaperFlakes(710, 830, 60, 80);
            Wreath(246, 202, 22);
        });
        InRain(() =>
        {
            UmbrellaStand(312, 346, 0.85f);
            Umbrella(130, 420, 1, Gold);
            WetFloorSign(700, 392);
        });
    }

    /// <summary>Seen through an opening in the back wall.</summary>
    void FarCorridor()
    {
        // Depths below zero lie behind the back wall. The floor, side walls and end wall all take
        // their far limit from this length; the door depths further down are plain numbers and
        // must be kept within it.
        const float Length = 520;
        Box(322, 108, 206, 222, White);
        // Stays in force until the method returns, holding everything after it to the opening. The
        // white box before it is 8 larger on the left, top and right, and so forms the frame.
        using var opening = Within(330, 116, 190, 215);
        Box(330, 116, 190, 215, Cream.Shade);
        using (Level())
            foreach (var (row, depth) in Steps(-Length, 0, 52).Index()) Box(330, depth, 190, 53, row % 2 == 0 ? Cream : Peach.Light);
        BothSides(() =>
        {
            using var wall = Side(330);
            Box(-Length, 116, Length, 214, Peach.Light.Shade);
            Box(-Length, 262, Length, 68, Mint.Dark);
            // Three doors, at -460, -290 and -120. The last ends at -30, just short of the
            // opening.
            foreach (float depth in Steps(-460, -100, 170)) Box(depth, 176, 90, 154, Oak.Shade);
        });
        // Sets the end wall at the depth where the floor and side walls begin, so that the three
        // meet.
        using (Near(-Length))
        {
            Box(330, 116, 190, 214, Cream);
            Box(330, 262, 190, 68, Mint.Shade);
            using (Hole()) Box(360, 140, 130, 112, White);
            Line("M360 140h130v112h-130ZM425 140v112M360 196h130", White, 8);
        }
    }

    public void Hall()
    {
        Paving(Stone, 64);
        Walls(Cream, 70, cover: (x, width) => Dado(x, width, Oak));
        Window(335, 44, 180, 140, 4, 3);
        SunPatch(335, 180, 4, 160);
        Stairs(330, 190, 11, Oak, 11, 9);
        BothSides(() =>
        {
            // Posts follow the slope of the handrail: at t = 0 the top is at (328, 166), at t = 1
            // it is at (308, 304), close to the rail's ends at (329, 164) and (306, 304). The rail
            // is drawn next and covers the tops.
            foreach (float t in Steps(0, 1, 0.2f)) Line($"M{328 - 20 * t} {212 + 138 * t}v-46", White, 4);
            Line("M329 164L306 304V352", Wood, 8);
            Disc(306, 298, 8, Gold);
            Shelving(90, 196, 180, 4, Oak, Shoes);
            Striplight(190, 30);
            FloorPlant(36, 392, 1.25f, Teal);
        });
        Pinboard(104, 84, 150, 78);
        Clock(580, 100, 24, Teal);
        Shelf(630, 150, 130, Wood);
        foreach (float x in Steps(652, 740, 42))
        {
            // The origin sits on the shelf at y = 150, so a random size changes the cup's height
            // but leaves it standing on the board. The placement is released at the end of each
            // pass.
            using var trophy = At(x, 150, Any(0.85f, 1.2f));
            Line("M-10 -32q-12 2 0 12M10 -32q12 2 0 12", Gold.Shade);
            Fill("M-11 -36H11Q11 -16 2 -14V-6H9V0H-9V-6H-2V-14Q-11 -16 -11 -36Z", Gold.Soft);
        }
        Carpet(330, 130, 190, 150, Red.Light, Cream);
        Pool(425, 330, 240, 180, 0.7f);
        InWinter(() =>
        {
            BothSides(() => Evergreens(90, 196, 180, 2, 12));
            Evergreens(70, 18, 710, 5, 14);
        });
        InRain(() =>
        {
            UmbrellaStand(286, 366, 1);
            UmbrellaStand(566, 366, 1);
            Wellies(150, 380, 0.9f, Red);
            Umbrella(700, 400, -1, Gold);
        });
    }

    /// <summary>
    /// Fills one shelf with shoes and dividers. Its signature has to fit the callback that Shelving
    /// takes; y is the surface of the board and everything is drawn upwards from it.
    /// </summary>
    void Shoes(float x, float y, float width)
    {
        // With x at 0 and a width of 180, shoes start at 0, 33, 66, 99 and 132. A shoe takes up 3
        // to 24 of its 33 and the divider 28 to 31.
        foreach (float left in Steps(x, x + width - 20, 33))
        {
            Fill($"M{left + 3} {y}v-12h8q4 5 10 6q4 2 3 6Z", AnyOf(White, Pink, Sky, Butter));
            Box(left + 28, y - 30, 3, 30, Oak);
        }
    }

    public void Library()
    {
        Planks(Wood.Light);
        Walls(Sand, 110, skirting: Wood);
        Window(360, 56, 130, 190, 2, 4, Cream, arched: true);
        Carpet(270, 130, 310, 170, Pine.Light, Butter);
        SunPatch(360, 130);
        BothSides(() =>
        {
            Shelving(122, 60, 104, 6, Wood, Books, 10);
            Shelving(228, 60, 104, 6, Wood, Books, 10);
            using (LeftWall()) Shelves(14, 60, 170, 6, Wood.Shade, Books);
        });
        Line("M586 84L606 352M622 84L646 352", Oak, 5);
        // Rungs are fitted between two rails that lean and spread: the left edge moves 20 across
        // over 268 down, and the length grows from 36 at the top to 40 at the foot. Moving a rail
        // means changing these figures too.
        foreach (float t in Steps(0.08f, 0.95f, 0.12f)) Line($"M{586 + 20 * t} {84 + 268 * t}h{36 + 4 * t}", Oak, 4);
        Chair(312, 360, 0.95f, Cocoa.Light);
        // Stands as far right of 425 as the other chair stands left, 113, with the sign of the
        // size reversed so that the pair mirror each other.
        Chair(538, 360, -0.95f, Cocoa.Light);
        Table(345, 160, Wood, 90, 40);
        Lamp(390, 286, 40, Green);
        Books(470, 286, 40);
        Fill("M418 288l4 -9q11 -4 20 1q9 -5 20 -1l4 9Z", White);
        using (Standing(150, 378, 1, 28))
        {
            Line("M0 -2V-40M-18 -1H18M0 -40A34 34 0 0 0 14 -104", Gold.Shade, 4);
            Disc(0, -73, 28, Sky.Soft);
            Fill("M-20 -86q12 -14 20 -4q-2 10 -10 12q4 14 -6 14q-8 -10 -4 -22ZM8 -72q12 -8 16 2q-4 16 -14 14Z", Green);
        }
        Pendant(250, 40, Pine);
        Pendant(600, 40, Pine);
        InWinter(() =>
        {
            BothSides(() => Evergreens(118, 58, 214, 2, 16));
            Wreath(425, 96, 28);
            FestiveTree(750, 406, 1.1f);
        });
        InRain(() =>
        {
            Umbrella(750, 410, -1.1f, Sky);
            UmbrellaStand(60, 410, 1.1f);
            DripBucket(250, 376, 70);
        });
    }

    public void Gym()
    {
        Planks(Oak.Light);
        // Court markings lie in the floor plane and come before Walls, so the walls cover whatever
        // would reach them.
        using (Level())
        {
            Box(345, 20, 160, 150, Coral.Alpha(0.55f));
            Line("M120 20H730M345 20V170H505V20M365 170a60 60 0 0 0 120 0M200 20V100a225 190 0 0 0 450 0V20", White, 3);
        }
        Walls(Ice, 50, cover: (x, width) => Boards(x, 200, width, 130, Oak), skirting: Blue);
        // Listed by hand because the gap in the middle, left for the backboard, breaks the even
        // spacing. The set is symmetrical: 86 from the left edge matches 664 + 100, which is 86
        // from the right.
        foreach (float x in (float[])[86, 216, 534, 664]) Window(x, 52, 100, 96, 2, 2);
        Line("M400 20V80M450 20V80", Steel, 5);
        using (Framed(370, 76, 110, 72, White, Red)) Line("M405 140V108h40v32", Red, 3);
        Line("M406 144l9 34h20l9 -34M415 144l14 34M435 144l-14 34M410 160h30", White.Shade, 1.6f);
        Ring(425, 143, 21, 4, Orange, 3.4f);
        foreach (float y in Steps(184, 316, 16.5f)) Line($"M90 {y}h150", Wood, 4);
        Line("M90 174V330M165 174V330M240 174V330", Wood.Shade, 7);
        using (Screen(560, 212, 104, 40, Coal)) Write("12 : 09", 612, 232, 22, Gold);
        // Stacked from the floor up: the first mat covers 320 to 330 and the third 300 to 310.
        for (int mat = 0; mat < 3; mat++) Block(270, 320 - 10 * mat, 90, 10, Pastel.Shade, 40);
        using (Standing(590, 352, 1, 52))
        {
            Fill("M-46 0L-34 -62H34L46 0Z", Sand.Soft);
            Line("M-42 -16H42M-39 -32H39M-36 -47H36", Wood);
            Box(-38, -74, 76, 15, Wine.Light, 7);
        }
        foreach (float x in Steps(700, 770, 30)) Ball(x, 346, 15, Orange);
        // The upper balls, at 715 and 745, rest over the gaps between those at 700, 730 and 760.
        // The railing comes afterwards so that it stands in front of them.
        foreach (float x in Steps(715, 760, 30)) Ball(x, 322, 15, Pastel);
        Railing(680, 354, 104, 52, Steel, 26);
        Bunting(50, 160, 300, 8);
        Bunting(500, 160, 300, 8);
        foreach (float x in Steps(200, 650, 225)) Striplight(x, 22);
        InWinter(() =>
        {
            Skis(60, 396, 1.1f, Red);
            Skis(120, 380, 1, Teal);
            FestiveTree(790, 410, 1.1f);
        });
        InRain(() =>
        {
            DripBucket(350, 372, 30);
            DripBucket(510, 384, 40);
            WetFloorSign(90, 410);
            Umbrella(770, 420, -1, Red);
        });
    }

    public void Laboratory()
    {
        Checks(Ice, Steel.Alpha(0.35f));
        Walls(Mint.Light, cover: (x, width) => Tiles(x, 220, width, 110, White));
        Window(590, 70, 130, 130);
        SunPatch(560, 130);
        using (Framed(310, 66, 240, 124, White, Steel))
        {
            foreach (float turn in Steps(0, 120, 60))
                using (At(366, 126, 1, turn)) Ring(0, 0, 42, 15, Blue);
            Disc(366, 126, 7, Red);
            Write("E = mc²", 480, 96, 20, Plum);
            Line("M460 130l17 10v20l-17 10l-17 -10v-20ZM477 140l20 -10l20 10M497 130v-10", Teal, 2.4f);
        }
        using (Framed(128, 70, 144, 84, White))
            for (int n = 0; n < 45; n++)
                if (n >= 18 || n % 9 is 0 or > 5) Box(133 + n % 9 * 15, 75 + n / 9 * 15, 13, 13, n % 9 < 2 ? Coral : n % 9 < 6 ? Gold : Sky, 2);
        Shelf(128, 204, 144, Steel);
        Bottles(132, 204, 140);
        using (LeftWall()) Shelves(30, 120, 120, 5, White, Jars);
        using (RightWall()) Poster(40, 100, 74, Violet, Spark);
        using (Front(170, 264, 510, 66, White, 56, 10, Slate.Light))
        {
            Box(168, 262, 514, 7, Slate);
            Panels(174, 273, 502, 52, 7, Sky.Light);
            Line("M350 258V186h30M380 208q40 -50 80 14", Steel, 3);
            Flask(380, 258, 1.2f, Green);
            Flask(462, 258, 0.9f, Rose);
            Flask(220, 258, 1, Violet);
            foreach (float x in Steps(262, 310, 12)) Box(x, 228, 7, 30, Ice.To(Pastel), 3.5f);
            Line("M256 238h66M256 258h66", Wood, 4);
            Line("M580 256h40M610 254q14 -24 -8 -38M584 240h24", Slate, 6);
            Line("M606 202L592 228", White.Shade, 11);
        }
        Stool(260, 378, 1, Teal);
        Stool(590, 378, 1, Teal);
        Striplight(280, 24);
        Striplight(570, 24);
        InWinter(() =>
        {
            PaperFlakes(40, 820, 78, 70);
            FestiveTree(770, 404, 1);
        });
        InRain(() =>
        {
            DripBucket(720, 384, 30);
            Umbrella(100, 416, 1.05f, Violet);
            Wellies(790, 420, 1, Green);
        });
    }

    /// <summary>
    /// Places a flask with its foot centre at (x, y). The brew paint colours the halo, the liquid
    /// and, in a lighter shade, the bubbles, so one argument changes all three.
    /// </summary>
    void Flask(float x, float y, float size, Wash brew)
    {
        using var flask = At(x, y, size);
        Fill("M-6 -44H6V-28L20 -4Q21 0 16 0H-16Q-21 0 -20 -4L-6 -28Z", Sky.Light);
        Halo(0, -10, 34, brew);
        // Begins only after the glass and halo, so it applies to the liquid and bubbles alone.
        // Using declarations are released in reverse, so this ends before the placement does.
        using var shining = Shining();
        Fill("M-10 -18H10L18 -3H-18Z", brew);
        // Each stroke is a mere .1 long, so with round ends it shows as a dot about as wide as the
        // line, here 5.
        Line("M-2 -52h.1M5 -61h.1M-3 -70h.1", brew.Light, 5);
    }

    public void MusicRoom()
    {
        Planks(Oak);
        Walls(Lilac.Light, cover: (x, width) => Dado(x, width, Violet.Light));
        Window(140, 70, 130, 150, arched: true);
        Curtains(140, 70, 130, 150, Rose);
        SunPatch(160, 130);
        using (Framed(340, 76, 250, 110, Pine.Shade.Soft, Wood))
        {
            // Gives the five lines of a stave, at 106, 118, 130, 142 and 154.
            foreach (float y in Steps(106, 156, 12)) Line($"M352 {y}H578", White.Alpha(0.6f), 1.2f);
            // Random heights stay between 108 and 146, which keeps the notes within the stave
            // above.
            foreach (float x in Steps(374, 560, 30)) Note(x, Any(108, 146), 15, Pastel.Pale);
        }
        Poster(640, 80, 60, Gold, Note);
        Rug(425, 430, 230, Wine.Light);
        using (Standing(290, 368, 1, 120))
        {
            Line("M-86 -56V-3M20 -56V-6M92 -56V-3", Coal, 9);
            Fill("M-60 -92L84 -176Q112 -150 100 -128L-20 -92Z", Slate.To(Coal));
            Line("M70 -92L78 -150", Gold, 3);
            Box(-102, -96, 210, 44, Slate.To(Coal), 9);
            Box(-96, -72, 130, 13, White, 2);
            // Drawn over the white strip and shorter than it, 8 against 13, so that white shows
            // below the dark keys.
            foreach (float x in Steps(-90, 26, 9)) Box(x, -72, 4, 8, Coal);
            Fill("M-62 -96l4 -30h46l-4 30Z", Cream);
        }
        using (Standing(600, 364, 1, 90))
        {
            Line("M-70 0V-104M74 0V-118M-84 0l14 -18l14 18M60 0l14 -18l14 18", Steel, 3);
            Oval(-70, -104, 28, 4.4f, Gold);
            Oval(74, -118, 28, 4.4f, Gold);
            // Offsets of -44 and 4 with a width of 40 leave 4 free on each side of the centre. The
            // large disc comes later and overlaps the lower edge of both drums.
            foreach (float x in (float[])[-44, 4])
            {
                Box(x, -100, 40, 26, Red.Soft, 3);
                Oval(x + 20, -100, 20, 5, White);
            }
            Disc(0, -38, 38, Red);
            Disc(0, -38, 31, Cream);
            Star(0, -38, 17, Gold);
        }
        using (At(780, 392, 1.15f, 9))
        {
            Line("M0 -60V-132", Cocoa, 7);
            Fill("M0 0C-40 0 -30 -34 -17 -42C-28 -76 28 -76 17 -42C30 -34 40 0 0 0Z", Orange.Soft);
            Disc(0, -40, 8, Cocoa);
            Line("M0 -18V-128", Cream, 1.2f);
        }
        Pendant(320, 46, Gold);
        Pendant(612, 46, Gold);
        InWinter(() =>
        {
            Evergreens(340, 70, 250, 2, 14);
            PaperFlakes(720, 830, 52);
            FestiveTree(76, 406, 1.15f);
        });
        InRain(() =>
        {
            Umbrella(90, 416, 1.1f, Teal);
            UmbrellaStand(460, 356, 0.9f);
            Wellies(710, 388, 0.9f, Gold);
        });
    }

    public void ArtRoom()
    {
        Planks(Sand);
        Walls(Cream, cover: (x, width) => Bricks(x, 0, width, 330, Cream.Shade.Light));
        Window(310, 54, 230, 170, 4, 3, Teal);
        SunPatch(310, 230, 4);
        // Strew supplies the position; the random width always exceeds the height, so the splashes
        // look as if they lie flat on the floor.
        Strew(16, 30, 370, 790, 120, (x, y) => Oval(x, y, Any(7, 20), Any(3, 5), Pastel.Alpha(0.8f)));
        // Subtracting 16, half the poster's width of 32, centres each sheet under its hanging
        // point.
        Garland(110, 60, 180, 12, (x, y) => Poster(x - 16, y + 6, 32, Pastel, Bloom), 56);
        Seascape(590, 64, 120, 76, Gold);
        using (LeftWall()) Poster(36, 100, 84, Blue, Star);
        using (RightWall()) Poster(36, 100, 84, Coral, Heart);
        Shelving(596, 190, 140, 3, Oak, Jars);
        CanvasOnStand(200, 366, 1.1f, StillLife);
        CanvasOnStand(790, 410, 1, Landscape);
        Table(350, 150, Wood, 70, 24);
        Vase(400, 284, 1.4f, Blue);
        Line("M440 276h.1M456 277h.1", Red, 15);
        Line("M484 266l-6 -24M488 266v-28M492 266l7 -22", Wood, 2.6f);
        Box(478, 264, 20, 21, Mint, 3);
        Column(550, 280, 30, White, 356);
        Fill("M528 276q2 -16 16 -18v-8a15 18 0 1 1 12 0v8q14 2 16 18Z", White.To(Stone));
        Stool(110, 392, 1.05f, Coral);
        Pendant(250, 36, Teal);
        Pendant(570, 36, Teal);
        InWinter(() =>
        {
            PaperFlakes(600, 830, 56, 70);
            Evergreens(300, 48, 250, 2, 14);
            Snowman(660, 390, 0.9f);
            FestiveTree(64, 416, 1);
        });
        InRain(() =>
        {
            Washing(580, 26, 270);
            Umbrella(670, 396, -0.95f, Coral);
            DripBucket(294, 378, 90);
        });
    }

    /// <summary>
    /// Draws the easel and lets the caller choose the picture through a delegate, which must accept
    /// x, y, width, height and an optional paint.
    /// </summary>
    void CanvasOnStand(float x, float y, float size, Action<float, float, float, float, Wash?> painting)
    {
        using var stand = Standing(x, y, size, 46);
        Line("M-36 0L-6 -170M36 0L6 -170M0 -160V-6", Wood, 5);
        // Called while the stand's placement is in force, so the picture scales with it; at size
        // 1.1 the 84-wide canvas comes out 92.4 wide. It follows the legs in order to hide them,
        // and the ledge then goes in 5 below its lower edge.
        painting(-42, -146, 84, 72, White);
        Box(-52, -69, 104, 7, Wood.Shade, 2);
    }

    public void Canteen()
    {
        Checks(Cream, Orange.Alpha(0.3f));
        Walls(Butter.Light, 80, cover: (x, width) => Box(x, 250, width, 80, Teal.Light));
        BothSides(() => Window(112, 84, 104, 130));
        SunPatch(112, 104);
        // Sun patches are placed by hand, whereas the windows come from one BothSides call, so
        // moving the windows does not move the light.
        SunPatch(600, 104);
        Tiles(260, 120, 330, 140, Ice);
        Shelf(280, 186, 290, Steel);
        Jars(290, 186, 110);
        foreach (float x in Steps(430, 550, 30)) Disc(x, 173, 13, Pastel.Light);
        Awning(250, 100, 350, Orange, 22);
        Sign("Lunch", 425, 64, 24, Teal, White);
        using (Front(254, 258, 342, 72, Orange.Light, 40, top: Steel.Pale))
        {
            Line("M258 274H592M258 280H592", White, 3);
            foreach (float x in Steps(296, 560, 64))
            {
                // One pick per dish, kept so that both paints of the food match. The five dishes
                // stand 64 apart, leaving 12 between trays 52 wide.
                var dish = AnyOf(Gold, Green, Coral, Cream);
                Puff(x, 246, 44, 12, dish.Shade, dish);
                // Drawn after the food so that the tray's edge covers its base.
                Box(x - 26, 245, 52, 11, Steel.Soft, 3);
                Line($"M{x} 224q-6 -7 0 -13t0 -13", White.Alpha(0.8f), 3);
            }
        }
        BothSides(() =>
        {
            Table(70, 150, White, 130, 70, 284);
            // Brings the tray and cup forward to go with the table. The tray's lower edge, 280 +
            // 4, equals the 284 passed to Table, so the two numbers belong together.
            using (Near(100))
            {
                Box(130, 280, 44, 4, Red, 2);
                Cup(196, 283, Blue);
                Puff(150, 280, 24, 8, Oak, Gold);
            }
            Table(76, 140, Teal, 160, 142, 304);
            Pendant(240, 50, Orange);
        });
        InWinter(() =>
        {
            Evergreens(80, 18, 690, 6, 14);
            Evergreens(246, 276, 358, 3, 16);
            BothSides(() => Wreath(164, 116, 26));
        });
        InRain(() =>
        {
            UmbrellaStand(226, 372, 1);
            WetFloorSign(610, 384);
            Umbrella(760, 444, -0.95f, Blue);
        });
    }
}
