/*
 * Paints indoor scenes from fairy tales and space on a picture 850 wide and 500 high. A public
 * method builds its scene from back to front with Easel's tools, using scopes to change the frame,
 * clip or lighting, and a later call covers an earlier one. ThroneRoom, WizardsStudy and Tavern
 * finish with extras for InWinter and InRain, while CrystalCave and Spaceship have none.
 * CrystalCave relies on Vault for its layers of rock and on Crystals for its glowing clusters.
 */
namespace Plumiver.Content;

/// <summary>Indoors in fairy tales and among the stars.</summary>
sealed class StoryRooms : Easel
{
    public void ThroneRoom()
    {
        Checks(Cream, Lilac.Alpha(0.7f), 56);
        // The bricks start at y -20 to match the raised wall and are 350 high, so they still end
        // at 330, where the floor begins. Change the start and the height together.
        Walls(Lilac.Light, 110, -20, (x, width) => Bricks(x, -20, width, 350, Lilac.Light, 54), Gold);
        BothSides(() =>
        {
            Window(176, 60, 84, 190, 2, 4, Cream, arched: true);
            // The banner is drawn only for the left wall. The surrounding BothSides supplies its
            // mirror image on the right.
            using (LeftWall())
            {
                Fill("M40 50h64V220l-32 -24l-32 24Z", Wine.Light.Soft);
                Star(72, 120, 20, Gold);
            }
        });
        SunPatch(176, 84);
        SunPatch(560, 84);
        Box(345, 30, 160, 280, Wine.Soft);
        Curtains(350, 44, 150, 220, Red);
        Stairs(310, 230, 3, Cream, 10, 20);
        // The carpet lies over the stairs, so it must follow them. It widens from 78 at y 300 to
        // 270 at y 500, with a bend at 344, and the gold lines run just inside its edges with
        // their bends at the same height.
        Fill("M386 300h78l10 44L560 500H290L376 344Z", Red.Soft);
        Line("M391 302l-9 42L304 500M459 302l9 42L546 500", Gold, 3);
        // From here the throne is drawn around its own base point, with negative y upwards: the
        // back first, then arms and seat, and the crown on top.
        using (At(425, 304))
        {
            Arch(-42, -150, 84, 130, Gold.Soft);
            Arch(-32, -140, 64, 110, Red.Soft);
            Line("M-42 -2V-62M42 -2V-62M-42 -24H42", Gold.Shade, 12);
            Box(-37, -44, 74, 17, Red.Light, 7);
            Fill("M-20 -152l-5 -28l15 12l10 -20l10 20l15 -12l-5 28Z", Butter.To(Gold));
        }
        BothSides(() =>
        {
            Column(116, -10, 40, Cream, 350);
            Line("M280 360V264M262 360h36M258 250q0 22 22 22t22 -22M280 264V244", Gold.Shade, 4);
            // The steps give 258, 280 and 302. The middle candle stands 6 higher because the stem
            // under it reaches y 244 while the side arms end at 250. The exact comparison holds
            // since these are small whole numbers, which a float stores exactly; a fractional
            // start or step could break it.
            foreach (float x in Steps(258, 302, 22)) Candle(x, x == 280 ? 244 : 250);
            Chandelier(218, 36);
        });
        Pool(425, 260, 170, 200);
        InWinter(() =>
        {
            Evergreens(320, 26, 210, 2, 18);
            BothSides(() => FestiveTree(90, 410, 1.35f));
        });
        InRain(() =>
        {
            DripBucket(190, 384, 90);
            DripBucket(700, 400, 30);
            Umbrella(90, 430, 1.1f, Violet);
        });
    }

    public void WizardsStudy()
    {
        Paving(Violet.Light, 56);
        Walls(Plum.Light, cover: (x, width) => Bricks(x, 0, width, 330, Violet.Shade, 48), skirting: Cocoa);
        Window(365, 50, 120, 170, 2, 3, Wood, arched: true);
        // The two using statements share one block, so the circle is both shining and laid flat on
        // the floor. They close in reverse order, Level first.
        using (Shining())
        using (Level())
        {
            Ring(425, 230, 130, 90, Butter.Alpha(0.8f), 2.4f);
            Ring(425, 230, 112, 77, Butter.Alpha(0.8f), 1.4f);
            Crescent(425, 230, 44, Butter.Alpha(0.6f));
            // CosPi and SinPi take their angle in multiples of pi, so a step of 0.25 is an eighth
            // of a turn. The limit of 1.9 stops at 1.75, because 2 would put a ninth spark on top
            // of the first. The radii 84 and 58 are about three quarters of the inner ring's 112
            // and 77, which keeps the sparks inside it.
            foreach (float turn in Steps(0, 1.9f, 0.25f)) Spark(425 + 84 * float.CosPi(turn), 230 + 58 * float.SinPi(turn), 11, Butter);
        }
        Shelving(116, 80, 170, 6, Cocoa, Books);
        using (LeftWall()) Shelves(26, 120, 120, 5, Cocoa, Jars);
        using (RightWall()) Poster(40, 100, 80, Navy.Light, Crescent);
        foreach (float y in Steps(110, 210, 50))
        {
            Shelf(570, y, 160, Wood);
            using (Shining()) Bottles(576, y, 150);
        }
        Table(560, 170, Cocoa.Light, 64, 14);
        Halo(640, 254, 70, Pink);
        using (Shining()) Disc(640, 254, 23, Blush.To(Violet));
        Spark(633, 248, 9, White);
        // The stand comes after the ball and overlaps it: the ball reaches down to 254 + 23 = 277,
        // and the stand's upper edge is at 273.
        Fill("M622 284l6 -11h24l6 11Z", Gold);
        Fill("M680 284q18 -8 26 -54l18 14l-10 -2q2 30 24 42Z", Navy.Light);
        Pool(650, 270, 190, 170);
        Flame(350, 366, 0.6f);
        // The pot follows the flame so that it hides the tips. The rim and then the smaller lime
        // oval go on top, leaving a ring of rim visible, and the bubbles rise from there.
        Fill("M304 300H396Q414 356 350 356T304 300Z", Slate.To(Coal));
        Oval(350, 298, 52, 9, Slate);
        Halo(350, 284, 76, Green);
        using (Shining())
        {
            Oval(350, 297, 44, 5.5f, Lime);
            Strew(7, 320, 230, 60, 58, (x, y) => Disc(x, y, Any(3, 8), Lime.Alpha(0.8f)));
        }
        foreach (var (x, y) in new[] { (310, 90), (334, 150), (520, 80), (540, 160) }) Candle(x, y, 24);
        Line("M812 240L786 370", Wood, 6);
        Fill("M776 360l22 4l8 52l-52 -8Z", Gold.Soft);
        SleepingCat(170, 376, 1.2f, Coal.Light);
        InWinter(() =>
        {
            PaperFlakes(40, 300, 64, 66);
            Evergreens(566, 50, 284, 2);
            Stockings(590, 292, 4);
            Snowman(70, 430, 0.9f);
        });
        InRain(() =>
        {
            DripBucket(510, 376, 30);
            Umbrella(90, 436, 1.05f, Navy.Light);
            Washing(560, 26, 290);
        });
    }

    public void Tavern()
    {
        Planks(Wood);
        Walls(Cream.Shade, 80, skirting: Cocoa, cover: (x, width) =>
        {
            Boards(x, 240, width, 90, Wood);
            // Posts start from the stretch's own x and repeat every 138. Braces reach 44 to each
            // side, so between two neighbours 138 - 88 = 50 stays open at the top.
            foreach (float post in Steps(x, x + width, 138)) Line($"M{post} 0V330M{post} 76l44 -56M{post} 76l-44 -56", Cocoa, 11);
        });
        Window(112, 110, 76, 100, 3, 4, Cocoa, arched: true);
        SunPatch(150, 90);
        Bricks(350, 14, 150, 190, Steel, 34);
        // The parts of the fireplace share the centre x 425 and must move together: 350 + 75, 320
        // + 105, 308 + 117 and 364 + 61. The hearth ends at y 336, a little below the wall's 330,
        // so it stands out into the room.
        Bricks(320, 200, 210, 136, Steel, 34);
        Box(308, 192, 234, 13, Cocoa, 3);
        Arch(364, 226, 122, 110, Coal);
        Line("M394 330h62", Cocoa, 11);
        Flame(425, 326, 1.25f);
        // The two lines cross at 425, 114, where the shield and its star are drawn next, so the
        // crossing is hidden.
        Line("M384 70l82 88M466 70l-82 88", White, 5);
        Fill("M395 84h60v34q0 26 -30 38q-30 -12 -30 -38Z", Red.Soft);
        Star(425, 114, 15, Gold);
        BothSides(() => Candle(334, 192));
        Pinboard(232, 120, 64, 76);
        foreach (float y in Steps(130, 190, 56))
        {
            Shelf(570, y, 190, Cocoa);
            Bottles(576, y, 180);
        }
        using (Front(570, 256, 210, 74, Wood, 60, 20))
        {
            Boards(570, 260, 210, 70, Wood, 21);
            Box(564, 252, 222, 9, Oak, 3);
            foreach (float x in Steps(600, 700, 44)) Cup(x, 251, Gold);
        }
        Stool(630, 378, 1.1f, Cocoa);
        Stool(720, 378, 1.1f, Cocoa);
        Barrel(40, 404, 1.3f);
        Chair(120, 376, 1, Cocoa.Light);
        RoundTable(200, 378, 1.1f, Oak);
        Candle(200, 312);
        Rug(425, 424, 170, Wine.Light);
        BothSides(() => PaperLantern(218, 62, 0.9f, Gold));
        Pool(660, 260, 180, 160, 0.7f);
        InWinter(() =>
        {
            // Uses the mantelpiece's left edge and width, 308 and 234, and needs changing along
            // with it.
            Evergreens(308, 196, 234, 2, 8);
            Stockings(340, 212, 1);
            Stockings(514, 212, 1);
            FestiveTree(800, 424, 1.1f);
            Skis(286, 356, 0.9f, Teal);
        });
        InRain(() =>
        {
            Washing(296, 168, 258);
            Wellies(340, 366, 0.85f, Green);
            Wellies(510, 366, 0.85f, Red);
            DripBucket(800, 416, 40);
        });
    }

    public void CrystalCave()
    {
        Box(0, 0, 850, 500, Navy.To(Blue));
        Glow(425, 230, 300, 220, Sky);
        // The three vaults go from far to near. Each later one has its walls further out and its
        // roof higher, from 270 and 84 to 50 and 10, so the one behind still shows through the
        // opening.
        Vault(270, 84, Blue.Shade.To(Violet));
        using (Shining()) Water(292, 56, Teal.Light);
        Vault(160, 46, Violet.Dark.To(Violet.Shade));
        Oval(425, 308, 90, 12, Violet.Shade);
        Crystals(425, 306, 1.25f, Sky);
        using (Shining()) Box(385, 320, 80, 26, White.Alpha(0.6f).Fading, 10);
        Hills(344, 8, Violet.To(Plum.Shade));
        Strew(18, 0, 366, 850, 130, (x, y) => Oval(x, y, Any(14, 44), Any(3, 7), Lilac.Alpha(0.2f)));
        Vault(50, 10, Plum.Deep.To(Plum));
        Crystals(220, 356, 0.75f, Mint);
        Crystals(640, 358, 0.6f, Gold);
        Rock(150, 392, 0.8f, Plum.Light);
        Crystals(56, 414, 1.6f, Pink);
        Crystals(800, 410, 1.35f, Lilac);
        // The y is worked out from the size, so that a larger mushroom stands lower and seems
        // nearer: size 0.9 gives 386 and size 0.6 gives 374.
        foreach (var (x, size) in new[] { (690, 0.9f), (722, 0.6f), (280, 0.55f) }) Mushroom(x, 350 + 40 * size, size, Teal, glows: true);
        // The cluster is drawn at 0, 0 inside a turned frame, so it swings about its own base.
        // Angles of 150 and 205 degrees point it mostly downwards, as if it grew from the roof.
        using (At(150, 70, 1, 150)) Crystals(0, 0, 0.55f, Sky);
        using (At(690, 56, 1, 205)) Crystals(0, 0, 0.5f, Pink);
        using (Shining()) Strew(30, 0, 40, 850, 300, (x, y) => Spark(x, y, Any(2, 6), Ice));
    }

    /// <summary>An arch of rock, with dripstones above and below.</summary>
    void Vault(float wall, float roof, Wash rock) => BothSides(() =>
    {
        // A wall further out has its foot lower in the picture and so seems closer: wall 270 gives
        // about 297, and wall 50 gives 381.
        float foot = 400 - wall * 0.38f;
        // Only the left half is outlined. It runs to x 426, one past the middle, so that it
        // overlaps its mirror image and no seam shows.
        Fill($"M0 0H426V{roof}Q{wall + 60} {roof - 10} {wall + 16} {roof + 80}Q{wall - 30} 230 {wall + 26} {foot}H0Z", rock);
        Line($"M{wall - 24} {roof + 90}q-16 50 -6 96M{wall - 52} {roof + 170}q-2 40 10 70", Lilac.Alpha(0.22f), 4);
        foreach (float x in Steps(wall + 44, 410, 42))
        {
            // The root follows the curve of the roof. The fourth power is close to 0 near the
            // middle and grows quickly towards the wall: with wall 50 and roof 10, x 94 gives
            // about 28.7 and x 410 gives about 2. Wall has to stay below 425, or the divisor
            // reaches zero.
            float root = roof - 8 + 44 * MathF.Pow((425 - x) / (425 - wall), 4), length = Any(30, 70);
            // Both ends of the gradient are the rock's top colour, so the dripstone blends into
            // the roof it hangs from. The stone rising from the ground uses the bottom colour for
            // the same reason.
            Fill($"M{x - 20} {root}q15 {length / 3} 18 {length}h4q3 {-length / 1.5f} 18 {-length}Z", new(rock.Top, rock.Top));
        }
        Fill($"M{wall + 16} {foot}q16 -20 20 -64h5q4 44 22 64Z", new(rock.Bottom, rock.Bottom));
    });

    void Crystals(float x, float y, float size, Wash colour)
    {
        Pool(x, y - 20, 170 * size, 110 * size, 0.7f);
        using var shining = Shining();
        Glow(x, y - 44 * size, 90 * size, 90 * size, colour.Alpha(0.4f));
        // The leaning crystals come first and the upright, full-length one last, so that it stands
        // in front.
        foreach (var (turn, length) in new[] { (-44, 0.55f), (42, 0.6f), (-20, 0.8f), (22, 0.75f), (0, 1) })
        {
            // The base shifts the way the crystal leans, which spreads the cluster: at size 1 a
            // turn of -44 starts about 14.7 to the left. The frame closes at the end of each pass,
            // so the turns do not add up.
            using var crystal = At(x + turn * size / 3, y, size * length, turn);
            Fill("M-12 0L-18 -90L0 -120L18 -90L12 0Z", colour.Pale.To(colour));
            Fill("M3 0L5 -88L0 -120L18 -90L12 0Z", colour.Dark.Alpha(0.6f));
            Line("M-11 -84L-8 -30", Gleam, 3);
        }
    }

    public void Spaceship()
    {
        // One outline serves both as the window frame and as the clip for the view, so the two
        // cannot drift apart.
        const string Glass = "M170 60H680L750 130L710 250H140L100 130Z";
        Paving(Steel, 84);
        Walls(Stone.Light, 70, cover: (x, width) => Tiles(x, 0, width, 330, Steel.Light, 71), skirting: Slate);
        // The 22 wide stroke lies half inside the outline. The clipped sky painted next covers
        // that inner half and leaves a border about 11 wide, so the order must stay.
        Line(Glass, Slate, 22);
        using (Shining())
        using (Within(Glass))
        {
            Box(90, 50, 670, 210, Coal.Deep.To(Navy));
            Glow(300, 170, 240, 80, Rose.Alpha(0.5f));
            Stars(150, 250);
            Planet(560, 150, 54, Violet);
            Disc(240, 116, 16, Teal.Soft);
        }
        Line("M310 60L290 250M540 60L560 250", Slate, 6);
        Neon("M250 34H600", Sky);
        // An arc that ends exactly where it starts draws nothing, so this one stops 0.1 short and
        // looks like a closed ellipse.
        using (Level()) Neon("M425 160a130 70 0 1 0 .1 0", Sky);
        BothSides(() =>
        {
            using (LeftWall()) Neon("M50 60V300M80 60V300", Sky);
            using (Front(120, 266, 200, 64, White, 54, 6, Slate))
            {
                using (Shining())
                    for (int n = 0; n < 16; n++) Box(138 + n % 8 * 21, 278 + n / 8 * 13, 15, 8, Pastel, 2);
                using (Screen(150, 222, 62, 36, Navy)) Line("M152 244q8 -22 15 0t15 -4t15 0t14 -6", Lime);
                using (Screen(232, 222, 62, 36, Navy)) Ring(263, 240, 13, 13, Sky);
            }
        });
        // The frame stays open until the method ends, so the closing Pool is also measured from
        // the seat: 0, 20 means 425, 380 in the picture.
        using var seat = Standing(425, 360, 1, 46);
        Fill("M-30 0L-8 -14V-40H8V-14L30 0Z", Slate);
        Box(-32, -132, 64, 94, White.Soft, 22);
        Box(-21, -120, 42, 72, Coral.Soft, 15);
        Line("M-42 -66V-44H42V-66", White.Shade, 13);
        Pool(0, 20, 280, 130, 0.7f);
    }
}
