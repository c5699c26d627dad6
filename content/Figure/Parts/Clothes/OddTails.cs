/*
 * Builds tails as arrays of Piece values that start near 0,0 and mostly stretch towards positive
 * x, with y growing downwards. All hands out the drawings as delegates, and pieces exist only once
 * one is called. Earlier pieces are painted below later ones, so each array is ordered to hide
 * joints: spikes before bodies, feet before the belly, fans from the outside in. Repeated parts
 * come from dot lists, angles or small formulas in an index.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Tails
{
    /// <summary>Tails from the far ends of the zoo, and from dreams; their root at 0,0.</summary>
    static class OddTails
    {
        /// <summary>
        /// Only this list makes the private drawing methods reachable from outside, so a new tail
        /// must be added to it.
        /// </summary>
        public static Func<Piece[]>[] All =>
        [
            Chameleon, Duck, Crocodile, Porcupine, Club, Candy, Kite, Flame, Rainbow, Dragonfly, Serpent, Donkey, Spring, Ray, Lyrebird,
            Caterpillar, BallAndChain, NineTails,
        ];

        static Piece[] Chameleon() =>
        [
            new(Ribbon("0,2,9 26,28,9 60,32,8 82,8,7 70,-16,6 48,-10,5 50,10,4 64,6,3 61,-2,1.6"), Side: (2, 2)),
            Dyed(Puffs("16,20,3.4 32,31,3.6 50,34,3.4 68,27,3.2 81,12,3 79,-7,2.6 62,-17,2.2")),
        ];

        static Piece[] Duck() =>
        [
            Frond(26, 12, 44, 34, c3), Frond(26, 14, 46, 58, white),
            new("-4,-2! 22,4 46,-10! 44,2! 60,0! 50,14! 58,18! 30,32 -4,20!", Side: (2, 3)),
            Badge(8, 68, 26, 4, steel),
        ];

        static Piece[] Crocodile()
        {
            // The body is kept because the belly is cut from it: taking away a copy moved by 2,-7,
            // mostly upwards, leaves a strip along the lower edge. A change to the ribbon
            // therefore reshapes both. The back spikes are painted before the body, which covers
            // their bases.
            var body = Ribbon("0,4,11 26,32,12 62,44,9 90,36,5 104,20,0");
            return
            [
                .. Dotted("22,16 35,25 49,31 63,33 77,32 88,26", (x, y) => Inset($"{x - 7},{y + 4}! {x + 2},{y - 9}! {x + 7},{y + 6}!")),
                new(body, Side: (2, 2)), Inset(Cut(body, Moved(body, 2, -7)), dough, Repeated("14,20 8,60", 9, 9, 2)),
            ];
        }

        /// <summary>
        /// The angles are 16 degrees apart but listed from the outside in, so the middle quills at
        /// 68 and 84 end up on top. The star covers the point where they meet.
        /// </summary>
        static Piece[] Porcupine() =>
        [
            .. new[] { 20, 132, 36, 116, 52, 100, 68, 84 }.SelectMany(degrees => Set(10, 12, degrees, 1,
                new Piece(Even("0,-70! 4.6,-36 0,0!"), Side: None), Dyed(Even("0,-69! 3,-50! 0,-50"), white),
                Dyed(Box(-3.6, -40, 7.2, 6)))),
            new(Star(14, 12, 22, 0.7, 10), c3),
        ];

        /// <summary>
        /// Spikes are made round 0,0 and moved to 74,12, the centre of the ball. The ball is
        /// painted last and hides their inner ends, so both places must change together.
        /// </summary>
        static Piece[] Club() =>
        [
            .. Around(7, Shape("-5,-12! 0,-27! 5,-12!")).Select(spike => Inset(Moved(spike, 74, 12), white)),
            new(Ribbon("0,2,10 24,28,9 52,30,7 70,16,6"), Ink: Seams("22,14 10,28 | 32,20 28,40 | 46,22 48,40", 0.6)), Ball(74, 12, 16, c3),
        ];

        static Piece[] Candy()
        {
            // One path serves as the cane and is handed to the stripes as well, because the
            // slanting stripe lines run from x -20 to 110, far beyond the cane.
            var cane = Wire("0,2 22,28 50,28 62,0 66,-22 82,-26 88,-10", 6);
            return [new(cane, white), Dyed(Merged(Repeated("-20,-44 110,-84", 12, 0, 13, 3)), c1, cane), .. Bow(56, 20, 1, -30, c3)];
        }

        /// <summary>
        /// The kite is drawn round its own origin: a full diamond first, then two opposite quarters
        /// over it. Set places all three together.
        /// </summary>
        static Piece[] Kite() =>
        [
            Tube("0,2 18,28 44,34 64,14", 1.2, white), .. Bow(22, 30, 0.6, 30, c3), .. Bow(48, 32, 0.6, -30, berry),
            .. Set(76, -8, 28, 1, new Piece("0,-26! 20,-6! 0,28! -20,-6!"), Inset("0,-26! 20,-6! 0,-6!", white),
                Inset("0,28! -20,-6! 0,-6!")),
        ];

        static Piece[] Flame() =>
        [
            new("0,0! 22,16 38,8 40,-10! 50,4! 58,-16 76,-36! 76,-12! 88,-20! 84,14 60,38 24,34 -4,10!", Side: (2, 2)),
            Dyed("14,20! 40,22 52,10! 56,16! 68,-10! 72,10 56,30 32,30"), Dyed("34,27! 52,24 63,12! 60,26 48,30", gold),
            Badge(8, 54, -26, 4.6, c3),
        ];

        /// <summary>
        /// The bands lie 3 apart at the root, 6.4 in the middle and 6 at the end, so the rainbow
        /// widens from the root. The cloud is painted last, over the ends at x 78.
        /// </summary>
        static Piece[] Rainbow() =>
        [
            .. new[] { c3, c1, leaf, gold,
                berry }.Select((on, i) => Tube($"0,{14 - i * 3} 34,{32 - i * 6.4} 78,{14 - i * 6}", 3.6, on, flat: true)),
            new(Puffs("78,-10,10 88,-2,11 86,12,10 76,14,9 76,2,9"), white),
        ];

        /// <summary>
        /// Reverse paints the tip first, so each segment overlaps the next one out. The square term
        /// bends the row back up: i = 6 sits at 84,14.4, close to the wings at 88,14.
        /// </summary>
        static Piece[] Dragonfly() =>
        [
            Frond(88, 14, 18, 46, white), Frond(88, 14, 18, 100, white),
            .. Enumerable.Range(0, 7).Reverse().Select(i => new Piece(Ellipse(6 + i * 13, 6 + i * 8 - i * i * 1.1, 9, 8 - i * 0.6,
                30 - i * 9), i % 2 == 0 ? c1 : c3)),
        ];

        static Piece[] Serpent() =>
        [
            Tube("92,-20 104,-16", 1.2, berry), new(Ribbon("0,2,6 22,30,6.6 52,32,6.6 60,8,6 62,-16,6 76,-24,6"), Side: (2, 2)),
            .. Dotted("16,24 34,35 52,31 60,12 60,-6", (x, y) => Dyed(Star(x, y, 4.6, 0.7, 2))), new(Ellipse(82, -23, 14, 9.6, 12)),
            Ball(82, -26, 4, gold), Dyed(Ellipse(82.6, -26, 1, 2.8), dark), Inset("88,-15! 93,-16! 90,-8!", white),
        ];

        /// <summary>
        /// The tuft precedes the tail, which overlaps it, and the bow hides the joint. The ink is
        /// added using a with expression on the Piece that Tube returns.
        /// </summary>
        static Piece[] Donkey() =>
        [
            new("52,34! 62,36 70,50 68,70! 62,62! 58,72! 54,62! 46,68! 46,48", c3),
            Tube("0,2 28,4 48,18 55,38", 4) with { Ink = Repeated("22,-2 22,10", 3, 6, 1.6) },
            .. Bow(54, 34, 0.9, -10, berry),
        ];

        /// <summary>
        /// The same bend as in Dragonfly brings the last coil to 64.4,10.4, next to the ball at
        /// 80,2.
        /// </summary>
        static Piece[] Spring() =>
        [
            .. Enumerable.Range(0, 7).Select(i => Hoop(8 + i * 9.4, 8 + i * 7 - i * i * 1.1, 7.6, 3.2, steel, 12)), Ball(80, 2, 14),
            Badge(0, 80, 2, 9, c3),
        ];

        static Piece[] Ray() =>
        [
            new(Ribbon("0,2,7 28,26,5 62,26,3.4 84,4,2.6 86,-18,2"), Side: (1, 1)), new("22,20! 40,-2! 44,26!", c3),
            new("30,30! 52,48! 50,28!", c3),
            new(Even("0,-40! 8,-16! 0,-20!", 86), white),
        ];

        static Piece[] Lyrebird() =>
        [
            .. new[] { 56, 70, 84 }.Select(degrees => Frond(10, 14, 76, degrees, white, 0.08)),
            new(Ribbon("4,10,3 24,-8,6 50,-14,6.6 72,-26,5 70,-38,3.4 60,-34,1.6")),
            new(Ribbon("4,14,3 32,32,6 58,24,6.6 84,22,5 90,34,3.4 80,38,1.6")),
            Dyed(Puffs("26,-8,3 42,-12,3 58,-16,3 32,32,3 48,28,3 66,22,3")),
        ];

        /// <summary>
        /// Feet go below the body and feelers below the head, so only their outer ends show.
        /// </summary>
        static Piece[] Caterpillar() =>
        [
            .. Dotted("22,36 40,44 58,40", (x, y) => Ball(x, y, 4, dark)), Ball(6, 10, 12), Ball(22, 24, 12, c3), Ball(40, 31, 12),
            Ball(58, 27, 12, c3),
            Tube("70,0 66,-16", 1.2, dark), Tube("78,0 84,-16", 1.2, dark), Ball(66, -17, 3, berry), Ball(84, -17, 3, berry),
            Ball(73, 11, 14), Smiley(74, 11, 1.3),
        ];

        /// <summary>
        /// The steel slab spans x 54 to 63 and bridges the last link at 52 and the ball, which is
        /// painted over its end.
        /// </summary>
        static Piece[] BallAndChain() =>
        [
            .. Dotted("4,6 12,15 21,22 31,27 42,30 52,31", (x, y) => Hoop(x, y, 7, 3, steel, 5.4)), Inset(Slab(54, 25, 9, 12)),
            Ball(78, 30, 19),
            Dyed(Emblem(1, 80, 32, 8)),
        ];

        /// <summary>
        /// Nine angles, 16 degrees apart, alternate from the outside in, leaving 72, the middle, on
        /// top. SelectMany keeps each tip right after its own tail, so the next tail can cover
        /// both.
        /// </summary>
        static Piece[] NineTails() =>
        [
            .. new[] { 8, 136, 24, 120, 40, 104, 56, 88, 72 }.SelectMany(degrees => Set(4, 10, degrees, 1,
                new Piece(Even("0,-86! 11,-56 0,0!"), Side: (2, 0)), Inset(Even("0,-86! 9.6,-65! 4.6,-68! 0,-61!")))),
        ];
    }
}
