/*
 * Paints the insides of shops and eating places, one public method per scene. A scene is a run of
 * drawing calls on Easel's inherited tools, laid down from back to front, with floor and walls
 * before fittings, so a later shape covers an earlier one and the order matters. Scopes opened
 * with using set a frame or an effect for the calls inside them. Loaves, Dress, Bouquet and
 * Cabinet draw the pieces that scenes repeat. FlowerShop also changes the shared Season for part
 * of its work and puts it back. Apart from Arcade, the scenes end by handing extras to InWinter
 * and InRain.
 */
namespace Plumiver.Content;

/// <summary>Where the town eats and buys.</summary>
sealed class Shops : Easel
{
    public void Cafe()
    {
        Planks(Wood.Light);
        // The cover callback paints from the x and width it is given, not from fixed edges, so the
        // brickwork fits whatever stretch of wall Walls asks for. Only the height, 330, is fixed,
        // and fittings against the back wall end on that same line.
        Walls(Brick, 70, cover: (x, width) => Bricks(x, 0, width, 330, Brick.Light), skirting: Cocoa);
        Window(110, 80, 240, 170, 3, 1, Pine);
        Awning(98, 62, 264, Pine.Light, 22);
        SunPatch(130, 240, 3);
        using (Framed(410, 76, 130, 110, Coal.Light, Oak))
        {
            Write("Menu", 475, 96, 18, Butter);
            // The gap in the middle of a row makes up for its first dash, so the second dashes
            // line up: 424 + 64 + 20, 424 + 50 + 34 and 424 + 70 + 14 all come to 508. Change a
            // dash and its gap together.
            Line("M424 122h64m20 0h16M424 140h50m34 0h16M424 158h70m14 0h16", Cream, 2.6f);
            Heart(475, 174, 6, Pink);
        }
        Shelf(580, 112, 180, Cocoa);
        Jars(586, 112, 170);
        Shelf(580, 164, 180, Cocoa);
        foreach (float x in Steps(598, 745, 29)) Cup(x, 163, Pastel.Light);
        using (Front(420, 256, 340, 74, Pine.Light, 54, 10))
        {
            Boards(420, 262, 340, 68, Pine.Light, 20);
            // The counter top begins at y 253, and the things on it are placed to end there: the
            // cakes and vase take 253 as their y, the red box is 196 + 57 and the dome 204 + 49.
            // Move the slab and these must move with it.
            Box(414, 253, 352, 9, Oak, 3);
            Box(650, 196, 92, 57, Red.Soft, 8);
            Box(658, 220, 76, 28, Coal, 3);
            // A segment only 0.1 long at width 8 reads as a dot, so this one path gives three
            // round lights.
            Line("M670 208h.1M686 208h.1M720 208h.1", White, 8);
            Cup(678, 247, White);
            Cup(712, 247, White);
            Cake(470, 253, 1.1f, Pink);
            Arch(442, 204, 56, 49, Gleam);
            Cake(540, 253, 0.9f, Cocoa.Light);
            Vase(600, 253, 0.9f, White);
        }
        foreach (float x in Steps(480, 720, 110)) Stool(x, 372, 1.15f, Gold);
        // The chairs stand 75 to either side of the table's x of 215, with opposite signs so that
        // one mirrors the other. They come before the table, which may then overlap them.
        Chair(140, 372, 1, Cream);
        Chair(290, 372, -1, Cream);
        RoundTable(215, 374, 1.1f, White);
        Cup(192, 308, Pink);
        Vase(228, 308, 0.8f, Sky);
        FloorPlant(34, 400, 1.3f, Cream);
        FairyLights(70, 26, 710, 12);
        Pendant(380, 54, Gold);
        Pendant(590, 58, Gold);
        Lamp(815, 390, 160, Cream);
        Pool(215, 300, 170, 130, 0.6f);
        InWinter(() =>
        {
            // This garland repeats the awning's left edge and width, 98 and 264, so it has to
            // follow if the awning moves.
            Evergreens(98, 64, 264, 2, 16);
            Evergreens(420, 268, 368, 3, 14);
            Stockings(610, 170, 4);
        });
        InRain(() =>
        {
            UmbrellaStand(374, 366, 1.05f);
            Umbrella(120, 436, 1, Gold);
            Wellies(770, 420, 1, Red);
        });
    }

    public void Grocery()
    {
        Checks(White, Mint.Alpha(0.8f));
        Walls(Cream, 130, cover: (x, width) => Box(x, 50, width, 26, Green));
        Sign("Market", 425, 62, 24, Red, White);
        Window(365, 130, 120, 186, 2, 1, Steel);
        Line("M416 220v30M434 220v30", Slate, 4);
        SunPatch(365, 120, 2, 40);
        Shelving(146, 126, 190, 5, White, Packets);
        using (Front(516, 120, 190, 210, Blue.Light, 20))
        {
            // Shining covers the shelves alone and ends with this statement, so the door lines
            // below are drawn without it. Those lines cut the 178 wide shelf area into thirds: 522
            // + 178 / 3 is about 581, and one third more is about 641.
            using (Shining()) Shelves(522, 138, 178, 4, Ice, Bottles);
            Line("M581 138V326M641 138V326", Blue, 4);
        }
        // Both side walls can start at x 20 because inside LeftWall and RightWall x is measured
        // along that wall, not across the picture.
        using (LeftWall()) Shelves(20, 126, 170, 5, White, Jars);
        using (RightWall()) Shelves(20, 126, 170, 5, White, Packets);
        using (Near(110))
            foreach (var (x, fruit) in new[] { (110, Red), (176, Orange), (242, Lime.Shade) })
            {
                Oval(x, 330, 38, 5, Shadow);
                // Integer division and remainder stack nine fruits in two rows. For n from 0 to 4
                // they sit at x - 24 to x + 24 on y 284; for n from 5 to 8 the row is shifted by 6
                // and raised by 9, giving x - 18 to x + 18 on y 275. The crate is drawn next, from
                // y 286, and hides the bottom edge of the lower row.
                for (int n = 0; n < 9; n++) Disc(x - 24 + n % 5 * 12 + n / 5 * 6, 284 - n / 5 * 9, 7, fruit.Soft);
                Boards(x - 31, 286, 62, 44, Oak, 15.5f);
                Box(x - 12, 296, 24, 14, White, 2);
            }
        using (Front(590, 274, 150, 56, Green, 130, 80, Slate.Light))
        {
            Box(590, 292, 150, 8, White);
            Computer(690, 271, Teal);
            Packets(606, 271, 40);
        }
        foreach (float x in Steps(230, 620, 195)) Striplight(x, 20);
        InWinter(() =>
        {
            BothSides(() => Evergreens(130, 84, 220, 2, 16));
            Wreath(425, 176, 30);
            FestiveTree(800, 430, 1.05f);
        });
        InRain(() =>
        {
            UmbrellaStand(340, 356, 0.95f);
            WetFloorSign(530, 376);
            Umbrella(80, 446, 0.95f, Rose);
        });
    }

    public void Bakery()
    {
        Checks(Cream, Wood.Alpha(0.35f), 42);
        Walls(Blush, cover: (x, width) => Stripes(x, width, White.Alpha(0.45f)));
        Window(620, 90, 96, 140, arched: true);
        SunPatch(580, 96);
        Shelving(120, 110, 160, 5, Wood, Loaves);
        using (LeftWall()) Shelves(24, 150, 120, 4, Wood, Loaves);
        Sign("Bakery", 445, 64, 24, Cocoa, Cream);
        // The bricks fill the same rectangle the outline was made from, so the clip cuts them to
        // the arch and leaves no gap. The openings that follow keep the centre at x 445: 350 + 95,
        // 395 + 50 and 403 + 42.
        using (Within(ArchOutline(350, 104, 190, 226))) Bricks(350, 104, 190, 226, Brick, 28);
        Arch(395, 150, 100, 76, Cream);
        using (Shining()) Arch(403, 158, 84, 64, Wine.To(Orange));
        Flame(445, 222, 0.7f);
        using (Front(290, 250, 320, 80, Pink, 60, 20, White))
        {
            Pool(450, 280, 230, 110);
            Box(298, 256, 304, 50, Cream.To(Ice), 4);
            foreach (float x in Steps(328, 580, 49)) Cake(x, 304, 1.05f, AnyOf(Pink, White, Cocoa.Light, Mint, Butter));
            // The pale slanted bands come after the cakes, so they lie over them like a reflection
            // on the glass.
            Fill("M330 256h30l-30 50h-30ZM500 256h16l-30 50h-16Z", White.Alpha(0.3f));
            Loaves(300, 248, 76);
            Cake(570, 248, 1.3f, White);
        }
        using (Standing(760, 396, 1.1f, 40))
        {
            // Coordinates here are local to the stand, with y 0 at its foot and negative y
            // upwards. A loaf's top moves out further than its bottom, so they fan: a lean of -20
            // runs from x -10 to x -26. The basket filled next starts at y -54 and hides the lower
            // ends at y -30.
            foreach (float lean in Steps(-20, 20, 13)) Line($"M{lean / 2} -30L{lean * 1.3f} {Any(-118, -96)}", AnyOf(Oak, Orange.Light), 13);
            Fill("M-32 -54H32L26 0H-26Z", Wood.Soft);
            Line("M-30 -42H30M-28 -28H28M-26 -14H26", Cocoa.Light);
        }
        Pendant(315, 70, Rose);
        Pendant(578, 70, Rose);
        InWinter(() =>
        {
            Evergreens(100, 18, 650, 5, 14);
            Wreath(200, 76, 26);
            Stockings(376, 122, 1);
            Stockings(516, 122, 1);
            FestiveTree(90, 416, 1.05f);
        });
        InRain(() =>
        {
            UmbrellaStand(680, 370, 1);
            Umbrella(100, 420, 1.1f, Teal);
            Wellies(220, 384, 0.9f, Gold);
        });
    }

    /// <summary>
    /// Takes a left edge, a base line and a width, the shape of callback that Shelving and Shelves
    /// are given, so Bakery can pass it by name as well as call it directly.
    /// </summary>
    void Loaves(float x, float y, float width)
    {
        // A loaf is 32 wide, so the last left edge allowed is 32 short of the end and nothing
        // hangs over. With x 300 and width 76 the limit is 344, which gives loaves at 300 and 336,
        // the second ending at 368.
        foreach (float left in Steps(x, x + width - 32, 36))
        {
            Fill($"M{left} {y}c-3 -26 35 -26 32 0Z", AnyOf(Oak, Gold, Orange.Light).Soft);
            Line($"M{left + 8} {y - 9}l3 -5m4 5l3 -6m4 6l3 -5", Cream);
        }
    }

    public void Boutique()
    {
        Planks(Blush);
        Walls(Lilac.Light, cover: (x, width) => Dado(x, width, White));
        Rug(425, 420, 210, Violet.Light);
        Arch(366, 84, 118, 246, Gold);
        // The glass is set 8 inside the gold arch at the left, right and top: 366 + 8, 84 + 8 and
        // 118 - 16. The frame has to be drawn first, as it is a solid shape and not an outline.
        Arch(374, 92, 102, 232, Sky.Light.To(White));
        Line("M392 190l56 -60M400 214l44 -48", White, 5);
        // BothSides mirrors about the middle of the picture, x 425, so a bulb at 366 gets a twin
        // at 484. That is the frame's right edge, 366 + 118, so this works only while the mirror
        // stays centred.
        foreach (float y in Steps(150, 300, 50)) BothSides(() => Bulb(366, y, 5));
        Shelf(124, 130, 210, White);
        foreach (float x in Steps(156, 304, 72))
        {
            // Held in a local so that crown and brim share one colour, instead of reading Pastel
            // again for the brim.
            var felt = Pastel;
            Arch(x - 15, 104, 30, 24, felt.Soft);
            Box(x - 15, 119, 30, 6, White);
            Oval(x, 127, 29, 4, felt.Shade);
        }
        Line("M126 350V176H334V350", Gold, 5);
        // A hanger begins 13 above the y passed to Dress, so 190 brings its top to 177, right at
        // the rail drawn along y 176.
        foreach (float x in Steps(160, 304, 36)) Dress(x, 190, 1, Pastel);
        Box(520, 120, 110, 210, Plum.Light);
        Box(524, 124, 102, 200, Rose.Soft);
        foreach (float x in Steps(536, 620, 17)) Line($"M{x} 126V322", Rose.Shade, 3);
        Line("M514 120H636", Gold, 6);
        Window(664, 100, 60, 120, 1, 3, arched: true);
        Oval(720, 386, 56, 12, White);
        Line("M720 384V200", Gold, 5);
        Disc(720, 196, 11, Cream);
        // At size 1.5 the hanger reaches 19.5 above 214, to about y 194, and so meets the knob at
        // 196. The stand is drawn first because the dress has to cover its pole.
        Dress(720, 214, 1.5f, Red.Light);
        using (LeftWall()) Poster(40, 100, 76, Pink, Heart);
        Sofa(70, 408, 0.9f, Teal.Light, 1);
        Chandelier(425, 40);
        BothSides(() => Pool(190, 240, 170, 170, 0.6f));
        InWinter(() =>
        {
            PaperFlakes(130, 330, 66, 76);
            PaperFlakes(520, 820, 72, 76);
            FestiveTree(590, 376, 0.95f);
        });
        InRain(() =>
        {
            Umbrella(580, 386, -0.95f, Gold);
            UmbrellaStand(812, 420, 1.1f);
            Wellies(180, 380, 0.9f, Rose);
            Wellies(270, 376, 0.9f, Teal);
        });
    }

    /// <summary>
    /// Draws in a local frame whose origin is the neckline, with the hanger above it and the skirt
    /// below, so size scales the whole dress about that point. The frame lasts until the method
    /// returns.
    /// </summary>
    void Dress(float x, float y, float size, Wash cloth)
    {
        using var dress = At(x, y, size);
        // The hanger goes first so that the cloth hides the ends of its arms.
        Line("M0 -13V-5L-15 2M0 -5L15 2", Wood);
        Fill("M-8 0Q0 8 8 0L21 8L16 18L11 15L9 32L28 88Q0 98 -28 88L-9 32L-11 15L-16 18L-21 8Z", cloth.Soft);
        Line("M-9 32H9M-26 86Q0 95 26 86", White, 4);
        Line("M-4 40L-11 82M4 40L11 82", cloth.Shade, 1.5f);
    }

    public void Diner()
    {
        Checks(White, Slate.Alpha(0.75f), 40);
        Walls(Mint, 80, cover: (x, width) =>
        {
            Box(x, 250, width, 80, Red.Light);
            Box(x, 244, width, 6, White);
        });
        BothSides(() =>
        {
            Window(116, 96, 190, 124, 2, 1, Steel.Light);
            // The side is used both to place a bench and to flip it. Side 1 stands at 205 - 116 =
            // 89 and opens to the right, side -1 stands at 321 and opens to the left, so both
            // seats face the table at 205. BothSides then repeats the booth across the room.
            foreach (int side in (int[])[-1, 1])
            {
                using var seat = At(205 - side * 116, 366, side);
                Box(0, -108, 24, 104, Red.Soft, 11);
                Box(0, -44, 62, 44, Red.Shade, 5);
                Box(14, -52, 52, 16, Red.Light, 8);
            }
            RoundTable(205, 366, 1.15f, White);
            // The glass ends at 262 + 32 and the bun at 274 + 20, both y 294, so they stand on one
            // line. They must come after the table to show on top of it.
            Fill("M180 262h18l-4 32h-10Z", Pink);
            Puff(189, 263, 20, 8, Cream, White);
            Disc(189, 251, 3, Red);
            Arch(212, 274, 28, 20, Orange.Light);
            Line("M212 287h28", Green, 3);
            Line("M213 290h26", Cocoa, 3);
            Pendant(205, 62, Red);
        });
        Sign("Diner", 425, 92, 34, Navy, Pink);
        // A rounded frame with corners of radius 14. It spans x 338 to 512 and y 56 to 128, so its
        // centre is 425, 92, the very point given to Sign above.
        Neon("M352 56H498a14 14 0 0 1 14 14V114a14 14 0 0 1 -14 14H352a14 14 0 0 1 -14 -14V70a14 14 0 0 1 14 -14", Rose);
        using (Standing(425, 352, 1, 62))
        {
            Pool(0, -60, 150, 170);
            Arch(-54, -168, 108, 168, Wine);
            // Declared without a block of its own, this effect runs to the end of the enclosing
            // using block. It takes in the coloured arches and the grille but not the wine casing
            // drawn before it.
            using var shining = Shining();
            Arch(-47, -161, 94, 155, Gold.To(Coral));
            Arch(-38, -152, 76, 146, Teal.Soft);
            Arch(-30, -144, 60, 138, Cream);
            Disc(0, -112, 21, Coal);
            Disc(0, -112, 7, Red);
            Tiles(-24, -76, 48, 62, Wine.Light, 8);
        }
        InWinter(() =>
        {
            Evergreens(80, 18, 690, 6, 14);
            BothSides(() => Wreath(211, 150, 30));
            FestiveTree(800, 430, 1);
        });
        InRain(() =>
        {
            UmbrellaStand(346, 366, 0.95f);
            WetFloorSign(780, 420);
            Umbrella(80, 436, 1, Gold);
        });
    }

    public void FlowerShop()
    {
        Paving(Brick.Light, 40);
        // The bars bend at y 110 and lean towards the middle as they rise, since the upper end
        // keeps only 0.6 of the distance from x 425. The bar at x 0 ends at 170 and the one at 425
        // stays upright, which gives the slope of a glass roof.
        foreach (float x in Steps(0, 850, 85)) Line($"M{x} 260V110L{425 + (x - 425) * 0.6f} -10", White, 6);
        Box(0, 0, 850, 260, Mint.Alpha(0.22f));
        Line("M0 110H850M0 186H850M0 46H850", White, 5);
        Bricks(0, 256, 850, 76, Cream.Shade);
        Box(0, 252, 850, 8, White);
        SunPatch(255, 340, 4);
        Shaft(255, 46, 340, 200);

        // under glass it blooms all year
        var outside = Season;
        // The season is read into a local before this change, and what is drawn from here to the
        // restoring line is drawn as summer. Season on the right names the type, not the property.
        Season = Season.Summer;
        foreach (float x in Steps(128, 730, 198))
        {
            Line($"M{x - 24} 104L{x} 46L{x + 24} 104", Cocoa, 1.4f);
            Bush(x, 106, 70, Pastel);
            // The bowl comes after the bush so that it covers its lower leaves.
            Fill($"M{x - 28} 104h56q-4 26 -28 26t-28 -26Z", Wood.Soft);
            Line($"M{x - 28} 106q-10 24 -2 52M{x + 28} 106q10 20 2 38", Green, 5);
        }
        Sign("Flowers", 425, 152, 22, Pine, Cream);
        BothSides(() =>
        {
            Table(110, 220, Oak, 40, 6, 268);
            foreach (float x in Steps(116, 310, 48)) Bouquet(x, 270, 0.75f);
            foreach (float x in Steps(126, 300, 56)) Bouquet(x, 364, 0.95f);
            PaperLantern(226, 62, 0.8f, Butter);
            Pool(220, 290, 220, 170);
        });
        // Put back before the floor plants and the seasonal extras, so that they and later users
        // of Season see the value the method started with. New drawing that should follow the real
        // season belongs below this line.
        Season = outside;
        BothSides(() => FloorPlant(36, 404, 1.7f, Coral));
        Line("M446 330l26 -26M404 316q-24 0 -2 26", Teal, 5);
        Box(402, 312, 46, 40, Teal.Soft, 6);
        FairyLights(0, 16, 850, 10);
        InWinter(() =>
        {
            BothSides(() => Wreath(227, 150, 30));
            Evergreens(0, 250, 850, 7, 10);
        });
        InRain(() =>
        {
            Umbrella(520, 380, -0.95f, Red);
            Wellies(350, 380, 0.95f, Gold);
            DripBucket(720, 410, 60);
        });
    }

    void Bouquet(float x, float y, float size)
    {
        // One read of Pastel serves the whole bunch, so its flowers differ only between that
        // colour and its lighter form. The pot is filled last, to cover the lower part of the
        // greenery.
        var petals = Pastel;
        using var bouquet = Standing(x, y, size, 22);
        Crown(0, -50, 24, Green);
        Strew(8, -22, -72, 44, 30, (left, top) => Bloom(left, top, 9, AnyOf(petals, petals.Light)));
        Fill("M-18 -34H18L14 0H-14Z", AnyOf(Steel.Light, Brick, White).Soft);
    }

    public void Arcade()
    {
        Floor(Navy);
        // A spark grows with its y, so the floor seems to come nearer: about 2.3 at y 340 and
        // about 8.5 at y 500.
        Strew(60, 0, 340, 850, 160, (x, y) => Spark(x, y, (y - 280) / 26, Pastel.Alpha(0.6f)));
        Walls(Plum.Dark, 90, skirting: Navy);
        Sign("ARCADE", 425, 74, 36, Coal, Gold);
        BothSides(() =>
        {
            Neon("M0 6L90 44H300", Teal);
            Neon("M130 110l24 -30l24 30l24 -30l24 30l24 -30l24 30", Rose);
            // The machines run from far to near, with y and size rising together, so a nearer one
            // overlaps the one behind it.
            Cabinet(250, 352, 1);
            Cabinet(156, 356, 1.04f);
            Cabinet(48, 396, 1.3f);
        });
        // This frame and the Shining below stay open until the method returns. Anything added
        // after them is placed relative to the claw machine, so drawing meant for the whole room
        // has to go above.
        using var claw = Standing(425, 354, 1, 90);
        Pool(0, -40, 220, 170);
        Box(-78, -214, 156, 214, Rose.Soft, 10);
        Box(-56, -50, 46, 36, Wine, 5);
        Line("M34 -60V-46M12 -40h.1M56 -40h.1", Gold, 9);
        using var shining = Shining();
        Box(-68, -186, 136, 116, Sky.To(Ice), 4);
        Line("M14 -186v34m0 0q-20 8 -10 26m10 -26q20 8 10 26", Slate, 3);
        // The teddies stand at y -70, the floor of the glass box, which is -186 + 116.
        foreach (float x in Steps(-48, 48, 32)) Teddy(x, -70, 0.75f, Pastel);
        foreach (float x in Steps(-60, 60, 20)) Bulb(x, -200, 4);
    }

    void Cabinet(float x, float y, float size)
    {
        // Casing is chosen once and its paler and darker forms are taken from it, so that a
        // machine stays in one family of colours.
        var casing = Pastel.Shade;
        using var cabinet = Standing(x, y, size, 48);
        Box(-40, -176, 80, 176, casing.Soft, 6);
        using (Shining()) Box(-34, -170, 68, 20, casing.Pale, 4);
        Star(0, -160, 8, casing.Dark);
        using (Screen(-29, -140, 58, 48, Navy.To(Blue.Dark)))
        {
            // The blocks start between y -136 and -114 and are 5 high, so they end by -109 and
            // leave the lower part of the screen to the white peak at -95.
            Strew(8, -26, -136, 46, 22, (left, top) => Box(left, top, 6, 5, Pastel));
            Peak(Any(-16, 16), -95, 13, 11, White);
        }
        Fill("M-40 -84H40L46 -64H-46Z", casing.Dark);
        Line("M-22 -72V-84", White, 3);
        Line("M-22 -87h.1M8 -74h.1M24 -74h.1", Gold, 9);
        Box(-13, -46, 26, 28, casing.Deep, 3);
    }
}
