/*
 * Draws staffs, wands and other conjuring props, each method returning the pieces of one object as
 * an array. The lists All and Level hand these methods out as delegates, so a prop is built only
 * when its delegate is called, and built anew each time. Many props repeat one motif, such as a
 * feather, card, candle or paper fold, by projecting a few numbers or positions through a small
 * expression and spreading the result into the array. Pieces that should overlap others are placed
 * later in the list.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Weapons
{
    /// <summary>What witches, priests and conjurers carry.</summary>
    static class Magic
    {
        public static Func<Piece[]>[] All =>
        [
            CrystalBall, WingedStaff, DruidStaff, SerpentStaff, SkullStaff, Sceptre, GenieLamp, Hourglass,
            Scroll, Cards, Candelabra, Fireball, PaperWand, SnowflakeWand, Dreamcatcher,
        ];

        /// <summary>
        /// A subset of All, kept by hand: each name must stay in both lists for the two to agree.
        /// </summary>
        public static Func<Piece[]>[] Level => [CrystalBall, GenieLamp, Hourglass, Scroll, Candelabra, Fireball, Dreamcatcher];

        static Piece[] CrystalBall() =>
        [
            Ball(0, -24, 17), Dyed(Ribbon("-11,-18,0 -2,-14,2 8,-20,2.2 5,-29,1.6 -2,-26,0")), Dyed(Star(-4, -23, 3.6, 0.35, 4), white),
            new(Even("0,-9 7,-10 13,-15! 9,-5! 13,1! 0,2"), gold), Jewel(0, -4, 2.6), Badge(15, 20, -42, 5, c3),
        ];

        /// <summary>
        /// Each pair in the list is a feather's length and angle. Paired adds the opposite wing, so
        /// three entries give six feathers, all rooted close to the shaft at y -68, where the gold
        /// collar that follows covers their roots.
        /// </summary>
        static Piece[] WingedStaff() =>
        [
            Rod(50, -62, 2.1, c3),
            .. new[] { (20, -105), (26, -80), (32, -54) }.SelectMany(f => Paired(Frond(-5, -68, f.Item1, f.Item2, white, 0.2))),
            new(Even("0,-68 9,-72! 6,-61 2.4,-54!"), gold), Ball(0, -77, 11), Hoop(0, -96, 10, 2.2, gold, 4.4), Jewel(0, 52, 3.6, c1),
        ];

        static Piece[] DruidStaff() =>
        [
            new(Ribbon("1,52,1.8 -1,10,2.4 2,-24,2.6 -3,-56,3.2 -6,-78,3.6 8,-92,3.4 22,-82,2.8 19,-68,1.4"), wood,
                Seams("0,-30 -1,-42 | -5,-66 -5,-78")),
            Tube("8,-89 8,-78", 0.5, white), Jewel(8, -71, 6, c1), Frond(-7, -82, 17, -50), Frond(-1, -90, 14, -14), Frond(1, -38, 14, 52),
            Tube("-5,-52 2,-50", 1.6, c3), Tube("-4,-47 3,-45", 1.6, c3),
        ];

        /// <summary>
        /// The third number of each ribbon point is its width, which grows from 0 at the tail to
        /// 3.6 at the neck. The x values swing from side to side of the rod, so the body winds
        /// along it, and the head is then drawn where the ribbon ends.
        /// </summary>
        static Piece[] SerpentStaff() =>
        [
            Rod(50, -70, 2.2, c3), Ball(0, -72, 4.6, gold),
            new(Ribbon("4,-12,0 -6,-22,2.2 7,-36,2.8 -8,-52,3.2 10,-68,3.4 0,-86,3.6 8,-95,3.6"), Side: (1.4, 0.6)),
            Tube("20,-92 28,-90", 0.8, berry), new("4,-96 10,-101 22,-95 20,-90 8,-89"), Dyed(Ellipse(13, -96, 1.4), dark),
        ];

        /// <summary>
        /// Flames, horns and skull go from back to front. The horns start at -8,-74, inside the
        /// skull's ellipse, so the skull hides their roots. The tooth lines step by 3 from x -3 to
        /// 3, evenly about the middle.
        /// </summary>
        static Piece[] SkullStaff() =>
        [
            Rod(50, -56, 2.2, c1), .. Blaze(0, -70, 1.25), .. Paired(new(Ribbon("-8,-74,3.4 -18,-78,2.8 -19,-92,0"))),
            new(Join(Ellipse(0, -69, 12, 11), Slab(-7, -63, 14, 10)), white, Repeated("-3,-58 -3,-53", 3, 3, 0)),
            Dyed(Join(Puffs("-4.8,-68,3.3 4.8,-68,3.3"), Shape("0,-64! 1.6,-61! -1.6,-61!")), dark), Frond(1, -52, 20, 160, c3),
        ];

        static Piece[] Sceptre() =>
        [
            Rod(18, -38, 2.3, c1), Ball(0, -53, 10, c3), new(Even("0,-54! 5,-46! 13,-54! 9,-38! 0,-37"), gold),
            Inset(Slab(-6, -38, 12, 4), gold),
            Badge(15, 0, -68, 7, gold), Jewel(0, -43, 2.4, c1), Bead(0, -20, 3.6), Bead(0, 19, 3.8),
        ];

        /// <summary>
        /// The smoke is listed first so that it rises from behind the spout: its ribbon starts at
        /// 46,-14, next to the spout's tip at 47,-14, with a width of 0.
        /// </summary>
        static Piece[] GenieLamp() =>
        [
            new(Ribbon("46,-14,0 42,-24,2.4 50,-34,4.6 42,-44,6"), c3), new(Puffs("34,-46,6 43,-51,7 52,-46,5.6"), c3), Hoop(2, -3, 7.4, 2.8),
            new(Even("0,4 3,5 9,12! 0,13", 20), gold), new("6,-6! 20,-9 32,-5 47,-14! 38,0 22,8 10,3", Shine: ["11,-3,0 15,2,1 21,4,0"]),
            Inset(Even("0,-14 5,-12 8,-7!", 19), gold), Bead(19, -16, 2.4, c3),
        ];

        static Piece[] Hourglass()
        {
            // Also passed to Dyed as the limit for the sand. The upper sand is a plain box 24
            // wide, broader than the glass at any height, and only this outline gives it the shape
            // of the bulb; the thin box from y -24 to -12 is the stream through the neck.
            var glass = Even("10,-42! 9,-32 2,-23! 9,-14 10,-4!");
            return
            [
                new(glass, white), Dyed(Join(Box(-12, -34, 24, 11), Shape("0,-15! 12,-6! 12,0! -12,0! -12,-6!"), Box(-0.6, -24, 1.2, 12)),
                    c3, glass),
                .. Paired(Tube("-13,-42 -13,-4", 1.5, gold)), new(Slab(-17, -47, 34, 6)), new(Slab(-17, -5, 34, 6)),
            ];
        }

        /// <summary>
        /// The sheet comes before the rollers, whose slabs are centred on x 0 and 39 and so cover
        /// its left and right edges, at 0 and 38.
        /// </summary>
        static Piece[] Scroll() =>
        [
            new("0,-34! 20,-31 38,-35! 38,3! 20,7 0,4!", white, Repeated("9,-24 20,-23 31,-25", 3, 0, 6)), Badge(11, 25, -3, 5, c3),
            Tube("0,-41 0,11", 1.8, gold), new(Slab(-4, -37, 8, 44)), Tube("39,-42 39,10", 1.8, gold), new(Slab(35, -38, 8, 44)),
        ];

        static Piece[] Cards()
        {
            // Draws one upright card and its emblem, then turns both together about a shared point
            // below the card, which is what makes the cards fan out.
            Piece[] Card(double degrees, string on, int emblem) =>
                Set(0, 9, degrees, 1, new Piece(Slab(-10, -40, 20, 32), white, Side: (1, 0)), Inset(Emblem(emblem, 0, -29, 5.4), on));
            // The outer cards come first and the upright one last, so that it lies over both.
            return [.. Card(-38, c1, 7), .. Card(38, c1, 4), .. Card(0, c3, 1)];
        }

        /// <summary>
        /// Each candle is drawn standing on its own 0,0, with its flame at y -22 above it, and Set
        /// carries it to a holder. The side positions are the two ends of the curved arm; the
        /// middle one is higher, just above the tip of the rod at -34.
        /// </summary>
        static Piece[] Candelabra() =>
        [
            Tube("-17,-28 -13,-16 0,-13 13,-16 17,-28", 1.9), Rod(8, -34, 2.2, c1), new(Even("0,5 3,6 10,13! 0,14")), Ball(0, -13, 3.8),
            .. new[] { (-17, -28), (17, -28), (0, -36) }.SelectMany(at => Set(at.Item1, at.Item2, 0, 1,
                Inset(Slab(-3, -16, 6, 16, 1), c3), Inset(Slab(-5.4, -2, 10.8, 3.6), c1), Inset(Emblem(8, 0, -22, 5.6), gold))),
        ];

        static Piece[] Fireball() =>
        [
            new("0,-6 -15,-13 -19,-28 -15,-42! -10,-34! -7,-48 2,-62! 6,-46 10,-40! 16,-48! 20,-28 15,-13"),
            Dyed("0,-9 -11,-16 -10,-29! -6,-25! 1,-44! 7,-28! 11,-32! 11,-16"), Dyed(Ellipse(0, -18, 7), gold), Smiley(0, -19, 0.9),
            Badge(8, -20, -52, 4), Badge(8, 19, -60, 3.4, c3),
        ];

        /// <summary>
        /// The paper folds run from i 3 down to 0, so the topmost comes last and overlaps the one
        /// below it. Fold 3 sits at 15.2,-32 and fold 0 at 2,-62, each step moving 4.4 across and
        /// 10 down, with even folds white.
        /// </summary>
        static Piece[] PaperWand() =>
        [
            Rod(16, -64, 1.9, c1),
            .. Enumerable.Range(0, 4).Reverse().SelectMany(i =>
                Paired(Inset(Moved(Shape("0,0! 9,-2! 11,11! 2,13!"), 2 + i * 4.4, -62 + i * 10), i % 2 == 0 ? white : c3))),
            Bead(0, -64, 3.6),
        ];

        static Piece[] SnowflakeWand()
        {
            // One arm pointing up from 0,0, which Around repeats six times before Moved lifts the
            // flake to y -54. The downward arm then reaches -33 and overlaps the rod's tip at -36;
            // a shorter arm could leave a gap there.
            var arm = Join(Wire("0,0 0,-21", 2), Wire("0,-11 6,-17", 1.7), Wire("0,-11 -6,-17", 1.7));
            return [Rod(14, -36, 1.9, c3), new(Moved(Join(Around(6, arm)), 0, -54), Side: (0.8, 0.6)), Inset(Star(0, -54, 8, 0.7, 6)),
                Jewel(0, 17, 3, c1)];
        }

        /// <summary>
        /// The three hanging feathers are drawn at 0,0 and placed by Set. They and the string come
        /// before the web and hoop, which cover their upper ends. A Frond angle of 180 points
        /// straight down.
        /// </summary>
        static Piece[] Dreamcatcher() =>
        [
            Tube("0,0 0,10", 0.7, white), .. new[] { (-11, 34), (11, 34), (0, 41) }.SelectMany(at => Set(at.Item1, at.Item2, 0, 1,
                Tube("0,0 0,10", 0.6, white), Frond(0, 8, 20, 180, c3, 0.22), Bead(0, 7, 2.2))),
            new(Ellipse(0, 24, 15), white, [Stroke(Star(0, 24, 14, 0.5, 7), 0.7)]), Hoop(0, 24, 17, 3.6, c1), Ball(0, 24, 3.4, c3),
        ];
    }
}
