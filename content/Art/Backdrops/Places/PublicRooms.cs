/*
 * Paints the public places of a town, one method to a place, with the drawing helpers inherited
 * from Easel. Each starts with the floor or the back wall and works forward, because later calls
 * paint over earlier ones. BothSides takes a lambda for one half and draws the other mirrored
 * about x 425, so what must appear on one side only is kept outside it. Using scopes change what a
 * drawing counts as, or where its coordinates start. The methods share no state and can be called
 * in any order.
 */
namespace Plumiver.Content;

/// <summary>Where the town works, travels, gets well and goes out.</summary>
sealed class PublicRooms : Easel
{
    public void Hospital()
    {
        Checks(Ice, Mint.Alpha(0.6f), 64);
        // The teal rail is painted last because it covers the upper edge of the mint band: it
        // spans 236 to 243, and the band starts at 240 and goes down to 330.
        Walls(Ice, cover: (x, width) =>
        {
            Box(x, 240, width, 90, Mint);
            Box(x, 236, width, 7, Teal.Light);
        });
        Window(355, 80, 140, 130);
        SunPatch(355, 140);
        using (RightWall()) Door(36, 96, Sky, glazed: true);
        using (LeftWall()) Poster(40, 110, 70, Pink, Heart);
        using (Framed(594, 96, 56, 56, White)) Line("M622 110v28M608 124h28", Teal, 12);
        // Each row of letters is 19 lower and 4.4 smaller than the one before. Row 0 is 22 in size
        // at y 92 and row 3 is 8.8 at y 149; a fifth would be at 168, below the frame's edge at
        // 160.
        using (Framed(672, 76, 52, 84, White))
            foreach (var (row, letters) in ((string[])["E", "F P", "T O Z", "L P E D"]).Index())
                Write(letters, 698, 92 + row * 19, 22 - row * 4.4f, Slate);
        using (Screen(150, 130, 84, 54, Navy)) Line("M152 160h20l7 -18l9 32l8 -20l5 6h32", Lime, 2.4f);
        BothSides(() =>
        {
            Box(112, 206, 200, 20, White, 4);
            Line("M130 216h.1M146 216h.1", Teal, 8);
            Line("M250 216h.1", Red, 9);
            Line("M100 62H322", Steel, 4);
            // The bed is drawn about its own point on the floor, with heights negative. The At
            // scope for the pillow is nested in it, so the pillow moves along with the bed.
            using (Standing(222, 366, 1, 118))
            {
                Line("M-84 -8V-30M84 -8V-30M-104 -32H104", Steel.Shade, 7);
                Line("M-84 -5h.1M84 -5h.1", Slate, 13);
                Box(-112, -116, 14, 92, Oak.Soft, 6);
                Box(98, -88, 14, 64, Oak.Soft, 6);
                Box(-100, -62, 200, 26, White.Soft, 8);
                using (At(-72, -72, 1, 18)) Box(-27, -12, 54, 24, White.To(Lilac.Light), 12);
                Fill("M-40 -68Q20 -82 96 -66L100 -28H-40Z", Blue.Light.Soft);
                // The hearts zigzag because the step of 23 is odd: x - 10 is even and gives y -46,
                // 13 is odd and gives -51, 36 gives -46 again. An even step would put them in one
                // straight row.
                foreach (float x in Steps(-10, 84, 23)) Heart(x, -46 - x % 2 * 5, 5, White);
                Box(-46, -71, 18, 44, Ice, 5);
            }
            Fill("M274 66h50q4 110 -2 190q-26 8 -40 0q6 -90 -8 -190Z", Pink.Light.Soft);
            Line("M286 70q10 90 6 184M300 70q6 90 3 186M313 70q3 90 0 186", Pink.Shade.Alpha(0.6f));
            Striplight(250, 26);
        });
        // The drip stand is outside BothSides, so only the left bed has one. The tube starts at
        // 92, 232, the middle of the bag's lower edge.
        Line("M76 384V190M58 384h36M60 194h32", Steel, 4);
        Box(82, 198, 20, 34, Sky.Light, 6);
        Line("M92 232q0 60 44 64", Sky, 1.6f);
        using (Front(392, 276, 66, 54, Cream, 30))
        {
            Panels(394, 280, 62, 22, 1, Cream);
            Panels(394, 304, 62, 22, 1, Cream);
            Vase(425, 274, 1, Pink);
        }
        Teddy(640, 296, 0.8f, Oak);
        InWinter(() =>
        {
            PaperFlakes(40, 300, 64);
            Evergreens(560, 40, 290, 2);
            FestiveTree(790, 420, 1);
            Stockings(318, 286, 1);
        });
        InRain(() =>
        {
            UmbrellaStand(800, 410, 1.1f);
            Umbrella(100, 440, 1, Rose);
            Wellies(480, 372, 0.85f, Gold);
        });
    }

    public void Office()
    {
        Checks(Steel.Light, Steel.Alpha(0.4f), 70);
        Walls(Stone.Light);
        Window(250, 50, 350, 200, 4, 1, Slate.Light);
        SunPatch(250, 350, 4);
        using (Framed(124, 90, 96, 84, White, Steel))
        {
            // The bars share one foot, since the top rises by the same 12 that the height gains: n
            // = 0 gives 150 + 16 and n = 3 gives 114 + 52, both 166.
            for (int n = 0; n < 4; n++) Box(136 + n * 19, 150 - n * 12, 13, 16 + n * 12, Pastel);
            Line("M134 138l24 -14l14 4l32 -28", Red);
        }
        Clock(680, 84, 22, Slate);
        Shelving(630, 150, 104, 4, White, Books);
        using (LeftWall()) Pinboard(30, 110, 110, 80);
        BothSides(() =>
        {
            Table(190, 190, Oak, 76, 26, 272);
            using (Front(192, 279, 52, 51, White, 74, 30))
                foreach (float y in Steps(281, 313, 16)) Panels(194, y, 48, 16, 1, White);
            Computer(270, 276, Pastel.Shade);
            Lamp(196, 277, 40, Teal);
            Cup(344, 278, Pastel);
            // The chair is painted after the desk because it stands in front of it. Its stem,
            // feet, back and seat are all centred on x 312.
            Line("M312 330V366M286 376l26 -10l26 10", Slate, 5);
            Box(286, 270, 52, 50, Blue.Shade.Soft, 14);
            Box(282, 322, 60, 12, Blue.Dark, 6);
            Striplight(270, 20);
        });
        FloorPlant(425, 346, 0.95f, White);
        using (Standing(790, 392, 1.1f, 30))
        {
            // The bottle stands on the cooler's body: it runs from -134 to -84, and the body goes
            // from there to the floor at 0.
            Box(-22, -84, 44, 84, White.Soft, 4);
            Box(-19, -134, 38, 50, Sky.Alpha(0.9f).Soft, 12);
            Box(-14, -68, 28, 24, Steel, 3);
            Bubble(4, -110, 4);
        }
        InWinter(() =>
        {
            Evergreens(244, 44, 362, 3, 16);
            Wreath(172, 52, 24);
            Present(70, 410, 1.1f);
            Present(126, 400, 0.75f);
        });
        InRain(() =>
        {
            Umbrella(86, 416, 1.1f, Navy.Light);
            UmbrellaStand(716, 384, 1);
            DripBucket(425, 392, 30);
        });
    }

    public void Train()
    {
        Checks(Steel.Light, Steel.Alpha(0.45f), 34);
        using (Level()) Line("M0 84H850M0 96H850", Butter, 5);
        Box(0, 0, 850, Foot, Cream.Light.To(Cream.Shade));
        Box(0, 0, 850, 34, Steel.Light.To(White));
        Box(0, 240, 850, 90, Mint.Shade);
        Box(348, 94, 154, 236, Steel.Shade, 5);
        using (Level()) Box(352, 2, 146, 22, Gold);
        Sign("Next stop", 425, 70, 15, Coal, Orange);
        BothSides(() =>
        {
            // One door leaf; the mirror image makes the other. It ends at 424 and its twin starts
            // at 426, which leaves a slit of 2 down the middle of the doorway.
            Box(355, 101, 69, 229, Steel.Pale.To(Steel.Light), 3);
            Box(355, 250, 69, 9, Teal);
            // Hole is the role that Classroom in KitPlaces gives to sky, so this pane counts as an
            // opening in the leaf and not as something white painted on it.
            using (Hole()) Box(367, 120, 46, 112, White, 12);
            Window(30, 112, 270, 116, 2, 1, Steel.Light);
            SunPatch(80, 220);
            foreach (float x in Steps(20, 260, 76))
            {
                // Declared inside the loop, the frame closes at the end of each pass, before the
                // next advert opens its own.
                using var advert = Framed(x, 46, 60, 28, Pastel);
                Bloom(x + 14, 60, 9, White);
                Line($"M{x + 29} 55h24m-24 9h16", White, 3);
            }
            Line("M0 92H326M0 98H326", Steel, 2.4f);
            // Seat backs 63 wide on a step of 65 leave gaps of 2. They reach down to 294, and the
            // cushion block drawn after them starts at 290 and hides their lower edge.
            foreach (float x in Steps(-4, 270, 65)) Box(x, 244, 63, 50, Teal.Soft, 12);
            Block(0, 308, 322, 22, Steel.Shade, 30);
            Block(0, 290, 324, 18, Teal.Shade, 46, top: Teal.Light);
            Line("M322 340V84Q322 70 306 70H0M322 262l8 -14", Steel.Shade, 6);
            // The same rail again, thinner and shifted by 1 to the left and up, which gives the
            // steel a highlight along one edge.
            Line("M321 338V84Q321 69 306 69H0", White, 2);
            foreach (float x in Steps(44, 290, 60))
            {
                Line($"M{x} 68v34", Slate.Light, 5);
                Ring(x, 114, 11, 11, Gold, 4.4f);
            }
            Striplight(170, 16, 130);
        });
        Box(664, 262, 52, 36, Coral.Soft, 9);
        Line("M678 262q12 -18 24 0M666 278h48", Wine, 3);
        InWinter(() =>
        {
            Evergreens(0, 36, 850, 7, 10);
            Skis(530, 362, 1, Red);
            Present(130, 298, 0.8f);
        });
        InRain(() =>
        {
            Puddle(425, 356, 70);
            Umbrella(90, 420, 1, Gold);
            Wellies(760, 380, 0.9f, Red);
        });
    }

    public void Stage()
    {
        Planks(Wood);
        Box(0, 0, 850, Foot, Navy.To(Violet));
        using (Shining()) Stars(60, 260);
        // The thread runs from the top edge down to the star's centre, and the star is painted
        // after it to hide the end.
        foreach (var (x, y) in new[] { (250, 150), (340, 108), (520, 116), (610, 168) })
        {
            Line($"M{x} 0V{y}", Lilac, 1.2f);
            using (Shining()) Star(x, y, 19, Gold);
        }
        using (Shining()) Crescent(428, 140, 46, Butter);
        Tower(300, 330, 40, 96, Lilac, Rose);
        Tower(550, 330, 40, 110, Lilac, Rose);
        // The clouds are drawn after the towers so that they hide the tower feet at y 330.
        foreach (float x in Steps(150, 700, 110)) Puff(x, 332, 150, Any(32, 50), Lilac, Blush);
        BothSides(() =>
        {
            using (Shining()) Fill("M200 30h24L520 420H250Z", Cream.Alpha(0.3f).Fading);
            // The curtain is narrowest at y 262, where it is 88 wide. The folds drawn next bend in
            // at the same height, and the gold tie, from 254 to 268, covers the waist.
            Fill("M0 0H220Q196 190 88 262Q130 330 128 384Q60 396 0 388Z", Red.Shade.To(Wine));
            Line("M44 0Q50 180 28 262L24 382M100 0Q98 180 48 262L62 386M160 0Q142 180 68 262L100 384", Wine.Dark.Alpha(0.6f), 7);
            Line("M72 0Q74 170 38 254M130 0Q120 170 58 254", Coral.Alpha(0.5f), 4);
            Box(-8, 254, 102, 14, Gold, 7);
        });
        // The step is a little under 850 / 7, so that an eighth swag still falls within the limit,
        // at 849.8 by the right edge. The gold oval reaches down to 56 and the red one over it to
        // 50, which leaves a gold hem.
        foreach (float x in Steps(0, 850, 121.4f))
        {
            Oval(x, 0, 74, 56, Gold);
            Oval(x, -4, 72, 54, Wine.To(Red.Shade));
            Line($"M{x - 50} 6q50 50 100 0", Wine.Dark.Alpha(0.5f), 4);
        }
        Glow(425, 420, 300, 60, Cream.Alpha(0.6f));
        Pool(425, 400, 360, 170, 1);
        Box(0, 490, 850, 10, Cocoa);
        // Starting at 47 with a step of 84, the last bulb stands at 803, as far from the right
        // edge as the first is from the left.
        foreach (float x in Steps(47, 810, 84)) Bulb(x, 490, 7);
    }

    public void Cinema()
    {
        Floor(Wine.Dark);
        // Stars on the carpet grow towards the viewer: at y 380 the size is 80 / 30, about 2.7,
        // and at y 500 it is about 6.7.
        Strew(50, 0, 380, 850, 120, (x, y) => Star(x, y, (y - 300) / 30, Gold.Alpha(0.35f)));
        Walls(Plum.Shade, 120, cover: (x, width) => Stripes(x, width, Shadow, 44), skirting: Wine);
        using (Screen(200, 50, 450, 200, Violet.To(Peach)))
        {
            Disc(425, 200, 62, Butter);
            Mountain(280, 230, 260, 110, Plum.Light);
            Mountain(590, 230, 240, 84, Plum.Light);
            Water(220, 30, Violet);
            Sailboat(430, 236, 0.8f, Wine);
            Birds(500, 110, Plum);
        }
        Curtains(180, 44, 490, 200, Red.Shade);
        BothSides(() =>
        {
            using (LeftWall())
            {
                Poster(50, 130, 70, Pastel.Shade, Star);
                Bulb(85, 96, 8);
            }
            // The row farther back, at 40, comes first so that the nearer one at 110 covers part
            // of it. The cast gives the bracketed list the array type that foreach needs.
            foreach (float depth in (float[])[40, 110])
                using (Near(depth))
                {
                    foreach (float x in Steps(116, 340, 52))
                    {
                        Box(x, 276, 47, 54, Red.Soft, 13);
                        Box(x + 8, 283, 31, 22, Red.Light, 8);
                        Box(x + 44, 304, 11, 28, Wine.Dark, 4);
                    }
                    Bulb(383, 326, 2.6f);
                }
        });
        Pool(425, 400, 320, 110, 0.6f);
        // The using declaration lasts to the end of the method, so the lines below are all placed
        // from the tub's foot. The puff goes first and the tub then hides its lower part.
        using var popcorn = Standing(796, 440, 1, 36);
        Puff(0, -66, 66, 24, Butter, Cream);
        Fill("M-32 -68H32L24 0H-24Z", White);
        Line("M-20 -64L-15 -4M0 -64V-4M20 -64L15 -4", Red, 8);
    }

    public void Aquarium()
    {
        const string Glass = "M60 300V130Q60 40 180 40H670Q790 40 790 130V300Z";
        Paving(Blue.Dark, 70);
        Box(0, 0, 850, Foot, Navy.To(Navy.Light));
        // The stroke is centred on the glass path, so half of its 16 lies inside. The water,
        // bounded by the same path, is painted over that half and leaves a rim of 8.
        Line(Glass, Steel, 16);
        using (Shining())
        using (Within(Glass))
        {
            // The cast is needed because To is called on the number itself; the second colour is
            // an argument and converts without one.
            Box(0, 30, 850, 280, ((Wash)0x8FE6EE).To(0x3F8FD8));
            // Each ray is 46 wide at the top and 80 at the bottom, and leans to the left: the one
            // at x 140 ends between 56 and 136.
            foreach (float x in Steps(140, 800, 130)) Fill($"M{x} 30h46l-50 260h-80Z", White.Alpha(0.25f).Fading);
            Hills(286, 12, Sand);
            using (At(430, 140))
            {
                Fill("M110 0C100 -56 0 -50 -70 -8Q-96 -8 -128 -40Q-122 -12 -112 0Q-126 14 -128 32Q-96 10 -72 12C0 50 104 44 110 0Z",
                    Blue.Shade.Soft);
                Fill("M108 10C80 44 0 44 -50 20Q30 28 108 10ZM30 26L-10 62Q24 60 52 28Z", Ice.To(Blue.Light));
                Strew(16, -40, -22, 100, 26, (x, y) => Disc(x, y, 2.4f, White));
                Disc(82, -4, 3.6f, Coal);
            }
            Strew(9, 70, 296, 710, 8, (x, y) => Seaweed(x, y, Any(0.5f, 1), Green));
            // AnyOf is called inside the lambda, so the colour is picked for each branch on its
            // own and not once for the whole batch.
            Strew(7, 90, 296, 670, 6, (x, y) => CoralBranch(x, y, Any(0.6f, 1), AnyOf(Coral, Pink, Gold)));
            Strew(6, 90, 80, 190, 140, (x, y) => Fish(x, y, Any(0.7f, 1.1f), AnyOf(Orange, Gold)));
            Strew(7, 580, 80, 190, 150, (x, y) => Fish(x, y, -Any(0.6f, 1), AnyOf(Pink, Butter)));
            Strew(20, 70, 50, 700, 200, (x, y) => Bubble(x, y, Any(2, 6)));
        }
        // Drawn after the tank because the sill hides its lower edge at y 300 and the roots of the
        // plants.
        Box(0, 300, 850, 32, Navy.Light.Soft);
        foreach (float x in Steps(65, 800, 120)) Bulb(x, 316, 3.4f, Sky);
        using (Shining()) Box(40, 334, 770, 130, Sky.Alpha(0.35f).Fading, 30);
        Ripples(60, 346, 730, 50);
    }

    public void Museum()
    {
        Checks(Cream, Stone, 62);
        Walls(Wine.Light, 80, cover: (x, width) => Dado(x, width, Cream, 270));
        Arch(270, 40, 310, 290, Cream);
        Window(290, 60, 270, 190, 4, 3, Cream, arched: true);
        SunPatch(290, 270, 4, 130);
        Landscape(112, 110, 104, 90, Gold);
        // The portrait is layered from back to front: hair, shoulders, face, features. The
        // shoulders are centred at 210, just under the frame's edge at 208, so only their upper
        // half rises into the picture.
        using (Framed(646, 96, 84, 112, Navy.Light, Gold))
        {
            Oval(688, 146, 27, 34, Cocoa);
            Oval(688, 210, 36, 34, Teal);
            Disc(688, 148, 18, Peach);
            Line("M680 146v2M696 146v2M684 157q4 3 8 0", Cocoa);
        }
        Block(270, 312, 310, 18, Stone, 70, 10);
        using (At(425, 318))
        {
            var bone = Wood;
            // The spine is drawn twice along one path, dark at 12 and light at 7, which leaves an
            // outline of 2.5 on either side. A change to one path has to be made in both.
            Line("M-168 -40Q-100 -40 -50 -104Q0 -140 50 -116Q76 -112 86 -150", Cocoa, 12);
            Line("M-168 -40Q-100 -40 -50 -104Q0 -140 50 -116Q76 -112 86 -150", bone.Light, 7);
            // The ribs are longest near x 14 and shorten to both sides: 40 long at x -14, 52 at 18
            // and 36 at 50.
            foreach (float x in Steps(-14, 50, 16)) Line($"M{x} -122q14 24 0 {54 - Math.Abs(x - 14) / 2}", bone, 5);
            Line("M-44 -104L-16 -62L-44 -30L-34 0h20M-34 -108L14 -58L0 -28L12 0h20M58 -108l16 26l14 -4", bone, 8);
            Fill("M72 -164Q84 -190 116 -180L152 -168Q160 -152 148 -150L108 -150L142 -136Q136 -126 120 -130L80 -142Z", bone.Light.To(bone));
            Disc(100, -168, 6, Cocoa);
            Line("M120 -150v5M131 -150v5M142 -150v5", White, 3);
        }
        BothSides(() =>
        {
            Column(250, 24, 30, Cream);
            // The rope ends at 240 + 185 = 425, the mirror line, so the two halves meet at the
            // middle post.
            Line("M240 338q92 34 185 0", Red, 4);
            Line("M240 334v40M425 334v40", Gold, 5);
            Column(70, 310, 44, White, 392);
            Fill("M58 306q-26 -36 2 -56l-6 -12h32l-6 12q28 20 2 56Z", Pastel.Shade.Soft);
            Line("M48 276h44", Cream, 5);
            Striplight(164, 84, 50);
        });
        Pool(425, 260, 220, 170);
        InWinter(() =>
        {
            BothSides(() => Evergreens(80, 22, 170, 1));
            Evergreens(250, 22, 350, 2, 14);
            BothSides(() => FestiveTree(170, 384, 0.9f));
        });
        InRain(() =>
        {
            UmbrellaStand(160, 384, 1.05f);
            WetFloorSign(680, 394);
            DripBucket(600, 384, 40);
        });
    }
}
