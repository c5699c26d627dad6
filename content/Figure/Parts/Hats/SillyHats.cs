/*
 * Makes novelty hats, each from a method that takes nothing and returns its pieces from back to
 * front. All offers these methods as delegates, so a hat's pieces are made only when its delegate
 * is called. Shapes are drawn round x 0: Even builds a whole outline from its right half, Paired
 * puts a piece on both sides, and Set places a group that was drawn round its own 0,0. Glossy,
 * Hatband, TurnUp, AliceBand and Skullcap come from the other part of Hats.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Hats
{
    /// <summary>Party hats, and things that were never meant for a head.</summary>
    static class SillyHats
    {
        /// <summary>
        /// The array is built anew at each read. No number stands beside a hat here, so to a reader
        /// that counts places, a moved entry is a different hat.
        /// </summary>
        public static Func<Piece[]>[] All =>
        [
            Cake, Acorn, PaperBoat, Sunflower, Teacup, TrafficCone, FriedEgg, Umbrella, Books, Pineapple, Saucepan, FlyingSaucer,
            Flowerpot, Sombrero, Rainbow,
        ];

        /// <summary>
        /// Each candle is a tube 26 high, standing on its dot. The flames are placed by hand at the
        /// resulting tops: -112 - 26 gives -138 for the outer two, and -116 - 26 gives -142 for the
        /// middle one. Move a candle and its flame must move too.
        /// </summary>
        static Piece[] Cake() =>
        [
            new(Ellipse(0, -66, 76, 14), steel), Glossy("-60,-112! 60,-112! 60,-70! 0,-60 -60,-70!"), Hatband(60, -86, 7),
            new(Join(Ellipse(0, -112, 62, 12), Puffs("-53,-104,9 -35,-99,10 -13,-98,11 11,-96,10 33,-99,11 53,-104,9")), white),
            .. Dotted("-26,-112 0,-116 26,-112", (x, y) => Tube($"{x},{y} {x},{y - 26}", 4.4, c3, flat: true)),
            .. Blaze(-26, -138, 0.7, berry), .. Blaze(0, -142, 0.7, berry), .. Blaze(26, -138, 0.7, berry),
            .. Paired(Ball(46, -115, 8, berry)),
        ];

        /// <summary>
        /// Two sets of 11 slanting lines, 22 apart, cross to make the net. Both span -150 to 150,
        /// far wider than the cap's 88, so that the slant leaves no corner bare.
        /// </summary>
        static Piece[] Acorn() =>
        [
            Tube("0,-118 2,-138 14,-150", 6, wood), Frond(4, -130, 50, -68),
            Glossy(Even("0,-124 56,-110 88,-72 88,-44! 43,-56 0,-60"),
                ink: [.. Repeated("-150,-30 -70,-130", 11, 22, 0, 0.6), .. Repeated("-70,-30 -150,-130", 11, 22, 0, 0.6)]),
            new(Fleece(-38, 84, 20, 84, 15, 9.6), c3, Side: (2, 3)),
        ];

        static Piece[] PaperBoat() =>
        [
            Tube("0,-140 0,-172", 2.2, wood), new("2,-172! 32,-163! 2,-154!", c3),
            new("0,-148! 70,-70! -70,-70!", white, [.. Seams("0,-148 0,-70", 0.6), .. Repeated("-30,-100 -8,-100", 3, 0, 7, 1)], (8, 0)),
            Inset(Slab(8, -108, 20, 18, 1)),
            new("-116,-94! 0,-78! 116,-94! 80,-44! 0,-56 -80,-44!", Ink: Seams("-80,-44 0,-78! 80,-44", 0.6), Side: (6, 3)),
        ];

        /// <summary>
        /// The 12 back petals stand at -110, -90 and so on, the 13 front ones at -120, -100 and so
        /// on, so each back petal shows between two front ones. The wire comes last and covers the
        /// roots.
        /// </summary>
        static Piece[] Sunflower() =>
        [
            Frond(-60, 30, 46, -140), Frond(58, 30, 46, 140),
            .. Enumerable.Range(0, 12).Select(i => Petal(-110 + i * 20, 50, c3)),
            .. Enumerable.Range(0, 13).Select(i => Petal(-120 + i * 20, 44, c1)),
            new(Wire("-66,28 -76,-20 -52,-66 0,-82 52,-66 74,-20 64,28", 7), wood, Side: (2, 2)),
        ];

        /// <summary>
        /// Degrees count from the top, and a positive value goes to the right. The root lies on a
        /// circle of 72 round 0,-10, so 0 degrees gives 0,-82, the top of the wire in Sunflower.
        /// </summary>
        static Piece Petal(double degrees, double length, string on)
        {
            double angle = double.DegreesToRadians(degrees);
            // Math.Sin and Math.Cos need radians, but Frond takes the degrees, which turn the
            // petal to point away from the middle.
            return Frond(72 * Math.Sin(angle), -10 - 72 * Math.Cos(angle), length, degrees, on, 0.28);
        }

        /// <summary>
        /// The handle is listed before the cup, which hides its inner side. The white mouth has the
        /// cup's own rim width of 46, and the darker ellipse of 38 inside it leaves a white edge
        /// showing.
        /// </summary>
        static Piece[] Teacup() => Set(10, -80, 8, 1,
            new(Ellipse(0, 0, 62, 12), c3, [Rim(Ellipse(0, -1, 44, 7), 0.8)]), Hoop(48, -34, 18, 8, gold),
            Glossy(Even("0,-54 46,-54! 38,-20 18,-2! 0,1")), new(Ellipse(0, -54, 46, 10), white), Dyed(Ellipse(0, -53, 38, 6), wood),
            Badge(1, -2, -24, 12, white), new(Ribbon("-12,-62,2 -18,-72,4 -10,-82,3.4 -14,-92,0"), white),
            new(Ribbon("12,-62,2 6,-70,3.6 14,-78,3 10,-86,0"), white));

        static Piece[] TrafficCone()
        {
            // Kept in a variable because the stripes are cut from the same outline. Their wires
            // run from -40 to 40, wider than the cone at either height, and Meet trims them to its
            // sloping sides.
            var cone = Shape("-9,-92! 0,-95 9,-92! 42,-4! 0,5 -42,-4!");
            return Set(-8, -78, -8, 1,
                new("-68,2! -44,-14! 46,-14! 68,2! 66,10! 0,16 -66,10!", c3), new(cone, Side: (8, 0)),
                Inset(Meet(cone, Wire("-40,-38 0,-30 40,-38", 8)), white), Inset(Meet(cone, Wire("-40,-72 0,-64 40,-72", 6)), white));
        }

        /// <summary>
        /// The yolk is built round x -6 by the second argument of Even, and the face uses the same
        /// -6, so the two must be moved together.
        /// </summary>
        static Piece[] FriedEgg() =>
        [
            new(Ribbon("22,-92,8 46,-100,8 62,-88,8 84,-88,8 98,-72,8", flat: true), c3, Seams("22,-92 46,-100 62,-88 84,-88 98,-72", 0.8)),
            new("-72,-50 -62,-82 -20,-100 30,-98 64,-76 66,-48 48,-44 32,-56 10,-46 -14,-56 -36,-52 -54,-36", white, Side: (4, 4)),
            Glossy(Even("0,-118 24,-106 30,-86 0,-72", -6)), Smiley(-6, -92, 2.6), Frond(36, -72, 16, 50), Frond(36, -72, 14, 110),
        ];

        static Piece[] Umbrella()
        {
            // The white panels are cut from this outline. They are drawn down to -90, past the
            // hem, so that Meet gives them the hem's scallops.
            var cloth = Even("0,-160 64,-144 108,-100! 86,-105 66,-96! 44,-103 24,-94! 0,-101");
            return
            [
                Tube("0,-170 0,-80", 3, steel), AliceBand(c3), Glossy(cloth),
                .. Paired(Inset(Meet(cloth, Shape("0,-160! 44,-136 66,-96! 66,-90! 24,-90! 24,-94! 18,-130")), white)),
                Ball(0, -168, 5, c3),
            ];
        }

        static Piece[] Books()
        {
            // The pages start 10 from the left edge and stop 2 short of the right one, which
            // leaves a spine. With half 58 the cover runs from -58 to 58 and the pages from -48 to
            // 56.
            static Piece[] Book(double x, double y, double degrees, double half, string on) => Set(x, y, degrees, 1,
                new Piece(Slab(-half, -10, 2 * half, 20, 5), on),
                Inset(Box(10 - half, -5.4, 2 * half - 12, 10.8), white, Seams("-34,0 60,0")));
            // The books are 20 thick and stand 20 and 19 apart, so each rests on the one below.
            // The small fruit on top swaps Glossy's own Side of (8, 2) for (3, 2).
            return
            [
                .. Book(0, -90, -2, 58, c1), .. Book(6, -110, 3, 48, c3), .. Book(-4, -129, -3, 42, wood),
                Inset("26,-90! 36,-90! 36,-68! 31,-73! 26,-68!", gold),
                Frond(0, -164, 18, 56), Glossy(Even("0,-163! 11,-166 17,-153 9,-139 0,-140!"), berry) with { Side = (3, 2) },
            ];
        }

        /// <summary>
        /// The tuples hold degrees first and length second, and Frond takes them the other way
        /// round. The leaves start at -112, just below the cap's top of -117, so the cap covers
        /// their roots.
        /// </summary>
        static Piece[] Pineapple() =>
        [
            .. new[] { (-68, 46), (68, 46), (-42, 56), (42, 56), (-18, 62), (18, 62),
                (0, 50) }.Select(l => Frond(0, -112, l.Item2, l.Item1, leaf, 0.17)),
            Glossy(Skullcap, ink: [.. Repeated("-170,-30 -80,-120", 9, 30, 0, 0.8), .. Repeated("-70,-30 -160,-120", 9, 30, 0, 0.8)]),
            .. Dotted("-60,-70 -30,-70 0,-70 30,-70 60,-70 -45,-85 -15,-85 15,-85 45,-85 -30,-100 0,-100 30,-100",
                (x, y) => Dyed(Star(x, y, 5, 0.4, 4), gold)),
            TurnUp(c3, 9),
        ];

        /// <summary>
        /// The ellipse cut from the handle makes the hole for hanging it up. It sits at -18.5,
        /// halfway down a slab that runs from -26 to -11.
        /// </summary>
        static Piece[] Saucepan() => Set(0, -52, -7, 1,
            new(Cut(Slab(70, -26, 62, 15, 7), Ellipse(122, -18.5, 3.4)), wood),
            Glossy("-76,-4! -74,-50 -60,-66! 0,-70 60,-66! 74,-50 76,-4! 0,-8"),
            Dyed(Puffs("-48,-28,6 -22,-48,6 0,-28,6 24,-48,6 48,-28,6"), c3), Tube("-80,0 0,-6 80,0", 5.4, steel),
            new(Ribbon("-52,4,3.4 -56,16,3.4 -50,26,3.4 -56,36,3"), dough), new(Ribbon("60,4,3.4 66,18,3.4 60,32,3.4 68,44,3"), dough));

        /// <summary>
        /// The beam stays outside Set and hangs straight while the saucer tilts by -6 degrees. The
        /// hull follows the green figure and hides its lower edge, which seats it in the dome.
        /// </summary>
        static Piece[] FlyingSaucer() =>
        [
            new("-18,-104! 18,-104! 40,-76! 0,-82 -40,-76!", gold, Seams("-8,-104 -16,-80 | 8,-104 16,-80"), Line: 0.5),
            .. Set(0, -116, -6, 1,
            [
                Glossy(Even("0,-50 28,-36 34,-8! 0,-4"), steel), new(Ellipse(0, -22, 17, 15), leaf), .. BeadEyes(7, -24, 3.6),
                new(Ellipse(0, 10, 36, 10), c3), new(Even("0,-9 36,-13! 74,2! 40,12 0,14"), Side: (5, 3)),
                .. Dotted("-46,2 -18,4 18,4 46,2", (x, y) => Ball(x, y, 5, white)),
            ]),
        ];

        static Piece[] Flowerpot() =>
        [
            Tube("0,-116 -4,-134 2,-150", 3, leaf), Frond(-2, -120, 34, -58), Frond(0, -120, 32, 60),
            new(Even("0,-156! 8,-172! 12,-162! 20,-170! 19,-150 0,-138", 2), c3), Glossy("-34,-108! 34,-108! 26,-76! 0,-72 -26,-76!"),
            new(Slab(-40, -122, 80, 16, 4)), Badge(1, 0, -91, 9, white),
        ];

        static Piece[] Sombrero()
        {
            // The front of the brim is drawn over the crown, so an ellipse is cut out of it. That
            // hollow reaches down to -82 + 22 = -60, exactly where the crown ends.
            var brim = Even("0,-66 80,-72 130,-84! 122,-52 70,-32 0,-27");
            return
            [
                .. Dotted("-116,-40 -92,-28 -66,-22 66,-22 92,-28 116,-40", (x, y) => Ball(x, y, 6, berry)),
                new(Ellipse(0, -78, 128, 16), c3),
                Glossy(Even("0,-160 26,-142 50,-66! 0,-60")), Hatband(44, -98, 16, gold),
                new(Cut(brim, Ellipse(0, -82, 126, 22)), Side: (5, 3)),
                Dyed(Wire("-108,-60! -92,-48! -76,-56! -58,-39! -40,-50! -20,-35! 0,-48! 20,-35! 40,-50! 58,-39! 76,-56! 92,-48! 108,-60!",
                    2), white),
            ];
        }

        /// <summary>
        /// Ring i reaches from 84 - 8i in to 76 - 8i, so each begins where the last one stops: 84
        /// to 76, then 76 to 68, down to 44. The box removes all below -66, and the clouds cover
        /// the cut feet.
        /// </summary>
        static Piece[] Rainbow() =>
        [
            .. new[] { berry, gold, leaf, c1, c3 }.Select((on, i) =>
                Inset(Cut(Ellipse(0, -66, 84 - i * 8, 84 - i * 8), Ellipse(0, -66, 76 - i * 8), Box(-90, -66, 180, 90)), on)),
            .. Paired(new(Puffs("48,-62,13 64,-70,16 82,-62,14 72,-52,13 56,-52,11"), white, Side: (3, 3))),
        ];
    }
}
