/*
 * Draws tails as lists of pieces, each design a method without arguments that is reached through
 * All. A tail starts near 0,0 and runs off to the right, in coordinates where y grows downwards.
 * Pieces run from back to front, so whatever must hide a joint comes after the parts it joins.
 * Jointed tails draw one part at the origin and let Set turn, size and place copies of it, from
 * tuples that hold x, y, degrees and sometimes size. The methods share no state, and each call
 * makes new pieces.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Tails
{
    /// <summary>Tails of rarer animals, of machines and of spirits; their root at 0,0.</summary>
    static class FancyTails
    {
        /// <summary>
        /// Refers to the methods without calling them, so reading the list draws nothing. An entry
        /// is known by its place alone, and inserting one shifts those after it.
        /// </summary>
        public static Func<Piece[]>[] All =>
        [
            Lion, Mouse, Shark, Whale, Stegosaur, Rattlesnake, Bee, Rooster, Phoenix, TwinCat, CurledDog, Skunk, Poodle, Tentacle,
            Plug, Robot, WindUpKey, Bones, Ghost, Vine, Crystals, Shrimp, Goldfish, Swallow, Plait, Firefly, Leopard,
        ];

        static Piece[] Lion() =>
        [
            Tube("0,0 18,26 44,36 66,22 72,0", 3.2),
            new("72,6! 61,-2 60,-16! 65,-12! 68,-24 80,-34! 80,-22 86,-22! 85,-6", c3, Seams("72,2 70,-8 73,-18 | 76,0 80,-10")),
        ];

        /// <summary>
        /// The third number of each point is the ribbon's thickness there, which falls from 4 at
        /// the root to 0.8 at the tip. The five rings step along by 7 and 1.4, and need moving if
        /// the ribbon's bend changes.
        /// </summary>
        static Piece[] Mouse() =>
        [
            new(Ribbon("0,0,4 20,26,3.6 46,36,3.2 66,20,2.8 68,-4,2.4 82,-20,2 96,-14,.8"), Ink: Repeated("24,22 20,40", 5, 7, 1.4),
                Side: (1, 1)),
            .. Bow(68, 6, 0.9, 10, c3),
        ];

        static Piece[] Shark()
        {
            // The one outline serves both the body and the pale belly stripe that is dyed with it,
            // so a change of shape reaches both. The fin is listed before the body, which hides
            // its base.
            var body = Shape("-4,-4! 24,6 50,10 68,4! 78,-16 96,-30! 90,-8 86,10! 90,22 96,36! 80,30 68,20! 42,32 14,28 -6,14!");
            return [new("28,8! 38,-8 50,-14! 48,0 50,12!"), new(body, Ink: Repeated("22,12 24,17 22,22", 3, 4.6, 0.6)),
                Dyed(Wire("0,26 36,32 70,22", 6), c3, body)];
        }

        static Piece[] Whale()
        {
            // Meet trims the thick belly stroke to this outline; without it, the stroke would
            // stick out below the tail.
            var body = Shape("-4,-4! 26,10 50,8 60,-6! 46,-12 40,-28! 54,-24 66,-18! 76,-28 92,-30! 88,-14 74,-5! 66,24 38,38 8,30 -6,14!");
            return [new(body, Side: (3, 2)), Inset(Meet(body, Wire("2,30 40,38 70,16", 8))), Badge(8, 96, -6, 5, c3),
                Badge(8, 88, 8, 3.6, c3)];
        }

        /// <summary>
        /// The tuples hold x, y, length and angle. The plates get shorter and more upright towards
        /// the tip, from 22 long at 20 degrees to 14 at 0, and come before the body so that it
        /// covers their roots.
        /// </summary>
        static Piece[] Stegosaur() =>
        [
            .. new[] { (26, 14, 22, 20), (43, 22, 21, 18), (59, 28, 18, 10),
                (73, 30, 14, 0) }.Select(p => Frond(p.Item1, p.Item2, p.Item3, p.Item4, c3, 0.4)),
            new("-4,-6! 26,8 58,24 98,24! 70,42 34,42 -6,22!", Side: (2, 4)), Dyed(Puffs("28,22,3.4 40,30,2.6 52,31,2.2 30,33,2")),
        ];

        /// <summary>
        /// The rattle's four rings go on from the ribbon's end at 78,-6. Each is 3.4 further right,
        /// 4.4 higher and 1 less in its first radius, so the last is at 90.2,-21.2 with 3.4. The
        /// jewels lie along the ribbon's bends and must move with them.
        /// </summary>
        static Piece[] Rattlesnake() =>
        [
            new(Ribbon("-2,2,8 20,30,8 46,44,7.4 62,30,6.6 54,12,6 66,-2,5 78,-6,4"), Side: (2, 2)),
            .. Dotted("20,30 34,41 50,43 61,30 55,13", (x, y) => Jewel(x, y, 3.6)),
            .. Enumerable.Range(0, 4).Select(i => Inset(Ellipse(80 + i * 3.4, -8 - i * 4.4, 6.4 - i, 3.6, 36))),
        ];

        static Piece[] Bee()
        {
            // Shared by the body and its stripes. The ellipse is tilted by 28 degrees, and the
            // stripes step by 14 and 7, a slope of about 27 degrees, so that they follow its
            // length.
            var body = Ellipse(32, 18, 32, 21, 28);
            return
            [
                new("54,26! 76,44! 50,38!", dark), new(body, Side: (3, 4)),
                Dyed(Merged(Repeated("30,-10 26,12 10,32", 3, 14, 7, 3.8)), c3, body),
                Dyed(Ellipse(38, 7, 8, 2, 30), white),
            ];
        }

        static Piece[] Rooster() =>
        [
            new(Ribbon("4,4,3 30,-26,7 64,-32,8 90,-8,0")), new(Ribbon("4,6,3 34,-12,7 64,-12,8 82,18,0"), c3),
            new(Ribbon("4,8,3 32,2,6 56,8,7 66,38,0")), new(Ribbon("4,10,3 26,14,5 42,24,6 46,48,0"), c3),
        ];

        /// <summary>
        /// Each tuple gives the end of its plume twice, once as the last point of the string and
        /// once as the numbers that place the flame. Change both, or the flame comes off the plume.
        /// The last number turns the flame to the plume's direction, and the fronds come last to
        /// cover the three roots.
        /// </summary>
        static Piece[] Phoenix() =>
        [
            .. new[] { ("0,4 34,8 60,-4 76,-14", 76, -14, 62), ("0,6 30,22 58,22 78,26", 78, 26, 100),
                ("0,8 22,32 40,46 54,58", 54, 58, 132) }
                .SelectMany(p => (Piece[])[Tube(p.Item1, 3), .. Set(p.Item2, p.Item3, p.Item4, 1, Blaze(0, 6, 1))]),
            .. new[] { 84, 136, 110 }.Select(a => Frond(4, 6, 38, a, c1, 0.2)),
        ];

        /// <summary>
        /// The coloured tips are short tubes laid over the ends of the long ones, with the same
        /// thickness and the same last points, 64,-24 and 90,8. They have to change along with
        /// them.
        /// </summary>
        static Piece[] TwinCat() =>
        [
            Tube("0,4 24,24 48,14 54,-10 64,-24", 5.4), Tube("56,-14 64,-24", 5.4, c3), Tube("0,8 26,40 60,42 78,20 90,8", 5.4),
            Tube("81,16 90,8", 5.4, c3),
            .. Blaze(82, -14, 0.6),
        ];

        static Piece[] CurledDog() =>
        [
            new("0,8! 14,-2 22,-20 40,-28! 38,-24! 56,-20 66,-4! 62,-5! 62,14 48,26! 48,23! 26,26 6,20!", Side: (3, 3)),
            Inset(Ribbon("18,18,0 42,16,5 53,0,6 42,-13,5.6 32,-5,4.4 40,3,0")),
        ];

        static Piece[] Skunk()
        {
            // The stripe is a ribbon cut to this outline by Meet, so it may be drawn loosely and
            // still ends at the fur's edge.
            var bush = Shape("-2,4! 24,14 38,0 42,-26 64,-42 90,-34 100,-12! 88,-16 82,-10! 80,18 58,42 24,42 -4,18!");
            return [new(bush, Side: (4, 2)), Inset(Meet(bush, Ribbon("6,18,1 36,28,5 58,8,7 64,-22,7 82,-28,4 98,-14,0")))];
        }

        static Piece[] Poodle() =>
        [
            Tube("0,4 30,16 56,2", 3), new(Puffs("54,-10,9 66,-16,9 76,-6,9 70,6,9 58,4,9 64,-4,10"),
                Ink: Seams("60,-8 64,-11 68,-8 | 65,2 69,3 72,0"), Side: (3, 3)),
            .. Bow(43, 11, 0.75, -40, c3),
        ];

        /// <summary>
        /// The suckers come first and lie along the lower edge of the arm, which hides about half
        /// of each. At 22,28 the ribbon is 10 thick to each side, so its edge is at y 38, right
        /// where the first sucker has its centre.
        /// </summary>
        static Piece[] Tentacle() =>
        [
            .. Dotted("22,38 35,45 49,45 62,38 70,26 72,13", (x, y) => Inset(Ellipse(x, y, 4.6))),
            new(Ribbon("-2,4,11 22,28,10 48,36,8.4 64,18,6.6 66,-6,5 80,-18,4 90,-8,2.8 83,-1,1.4"), Shine: ["24,23,0 38,30,1.6 52,27,0"]),
        ];

        /// <summary>
        /// Pins and housing are drawn upright round 0,0 and set as one group, so they turn together
        /// at the end of the cord. The pins reach down to y -14 and the housing starts at -16, so
        /// it must follow them to hide their ends.
        /// </summary>
        static Piece[] Plug() =>
        [
            Tube("0,2 20,30 44,34 48,16 34,16 42,38 66,32 74,10", 2.2),
            .. Set(75, 6, 14, 1, [.. Paired(Inset(Slab(-6, -26, 3.6, 12, 1), gold)),
                new(Even("10,-16! 9,-4 3.6,4!"), c3, Seams("-9,-11 9,-11"))]),
            Badge(6, 96, -22, 6, gold),
        ];

        /// <summary>
        /// The dark tube shows between the links, which are placed along it by hand. Their angles
        /// go from 42 through -10 to -70 as the tube bends upwards. The claw's ball comes last in
        /// its group, over the roots of both prongs.
        /// </summary>
        static Piece[] Robot() =>
        [
            Tube("0,4 22,24 48,28 68,12 74,-8", 3, dark),
            .. new[] { (14, 18, 42), (29, 27, 18), (46, 28, -10), (61, 20, -42), (71, 5, -70) }
                .SelectMany(p => Set(p.Item1, p.Item2, p.Item3, 1, new Piece(Slab(-6.6, -7, 13.2, 14, 3)), Inset(Slab(-1.4, -4, 2.8, 8, 1)))),
            .. Set(75, -10, 12, 1, [.. Paired(new(Ribbon("-3,0,3 -10,-10,3 -4,-22,.6"), steel)), Ball(0, 0, 6, c3)]),
        ];

        /// <summary>
        /// The bow of the key is joined first and cut second, so the two holes go through the whole
        /// shape and let what is behind show. Painted spots would not.
        /// </summary>
        static Piece[] WindUpKey() =>
        [
            Tube("0,-8 46,-8", 3.6, c3), Inset(Slab(30, -14, 5, 12)),
            new(Cut(Join(Puffs("56,-22,14 56,6,14"), Slab(43, -15, 14, 14)), Puffs("57,-23,6 57,7,6")),
                Shine: ["46,-22,0 48,-29,1.2 54,-33,0"]),
        ];

        /// <summary>
        /// One bone is used six times, smaller towards the tip: 1.1 - i * 0.05 gives 1.1 for the
        /// first and 0.85 for the last.
        /// </summary>
        static Piece[] Bones() =>
        [
            .. new[] { (14, 16, 44), (27, 26, 28), (42, 30, 4), (56, 26, -28), (67, 15, -56), (73, 1, -72) }.SelectMany((p, i) =>
                Set(p.Item1, p.Item2, p.Item3, 1.1 - i * 0.05,
                    new Piece("-7,-4! -3,-4! 2,-12! 3,-4! 7,-4! 7,4! 3,4! 2,12! -3,4! -7,4!", Side: (1, 1)))),
            .. Set(75, -5, 14, 1, new Piece(Even("0,-28! 9,-4! 0,-7!"), c3), Inset(Ellipse(0, -2, 4), c1)),
        ];

        static Piece[] Ghost() =>
        [
            new("-2,2! 22,22 44,18 52,0 56,-20 74,-30 92,-18 90,2 76,20 50,36 18,34", Side: (3, 3)), Smiley(73, -14, 1.6),
            Dyed(Join(Ellipse(62, -8, 3, 2), Ellipse(84, -8, 3, 2))), .. Blaze(94, 34, 0.55),
        ];

        static Piece[] Vine() =>
        [
            Tube("0,2 20,28 46,32 64,14 72,-10", 2.2, c3), Frond(22, 29, 20, 190, c3), Frond(34, 33, 20, 10, c3), Frond(52, 29, 20, 130, c3),
            Frond(64, 14, 18, 96, c3), .. Flower(74, -16, 17),
        ];

        /// <summary>
        /// The tuples hold x, y, angle and size. The largest crystal, 38 * 1.2 = 45.6 long, comes
        /// last to stand before the two that share a root at 66,12. Shade on the right half and
        /// shine on the left facet belong to the piece and turn with it.
        /// </summary>
        static Piece[] Crystals() =>
        [
            new(Ribbon("-2,2,8 22,24,7.4 48,26,6 66,10,5")),
            .. new[] { (26, 20, -4, 0.5), (42, 22, 4, 0.6), (66, 12, -6, 0.8), (66, 12, 84, 0.8), (64, 14, 38, 1.2) }
                .SelectMany(p => Set(p.Item1, p.Item2, p.Item3, p.Item4,
                    new Piece(Even("0,-38! 8,-27! 4,0!"), c3, Side: None, Shade: [Box(0, -40, 10, 42)],
                        Shine: [Shape("0,-38! -8,-27! 0,-24!")]))),
        ];

        /// <summary>
        /// Goes from the tip to the root: first the fan, its middle frond last, and then the shells
        /// from size 0.7 up to 1.05. Each shell thus lies over the smaller one behind it, and the
        /// smallest hides the roots of the fan.
        /// </summary>
        static Piece[] Shrimp() =>
        [
            .. new[] { -16, 56, 20 }.Select(a => Frond(68, 4, 30, a, c3, 0.28)),
            .. new[] { (64, 10, -56, 0.7), (54, 20, -30, 0.82), (40, 25, -4, 0.92), (25, 22, 24, 1), (11, 13, 40, 1.05) }.SelectMany(p =>
                Set(p.Item1, p.Item2, p.Item3, p.Item4, new Piece("-10,-12! 7,-13! 11,0 7,13! -10,12!", Shine: ["-2,-9,0 2,-9,1.2 6,-8,0"]))),
        ];

        static Piece[] Goldfish() =>
        [
            new("26,12! 46,-14 72,-26 96,-18! 86,-8 90,4! 76,6 70,16! 84,26 84,42! 72,42 66,60! 46,48", c3,
                Seams("32,12 56,-8 82,-16 | 34,14 56,6 76,5 | 34,16 58,24 76,38 | 32,18 50,34 62,52"), (3, 3)),
            new("-4,-4! 20,2 40,14! 20,26 -6,20!", Ink: Repeated("16,6 20,10 16,14! 20,18 16,22", 2, 8, 0)),
        ];

        static Piece[] Swallow() =>
        [
            new("0,-2! 46,2 98,-4! 66,12 48,22! 62,38 80,66! 38,40 -4,16!", Ink: Seams("10,6 46,10 74,5 | 10,12 40,28 62,48"), Side: (2, 3)),
            .. new[] { 96, 132, 114 }.Select(a => Frond(2, 6, 38, a, c3, 0.17)),
        ];

        /// <summary>
        /// The plait too is laid from its end to its root, each step being two ellipses that lean
        /// 30 degrees opposite ways. The bow comes last, since it hides where the tuft meets the
        /// plait.
        /// </summary>
        static Piece[] Plait() =>
        [
            new("50,54! 42,68 50,88! 53,78! 62,84! 64,68 56,54!", Ink: Seams("53,58 52,74")),
            .. new[] { (52, 47, 84), (49, 35, 72), (43, 23, 58), (33, 13, 40), (20, 6, 22), (7, 2, 10) }.SelectMany(p =>
                Set(p.Item1, p.Item2, p.Item3, 1, new Piece(Ellipse(3, 4, 9, 5, -30)), new Piece(Ellipse(-2, -4, 9, 5, 30)))),
            .. Bow(53, 55, 0.85, -8, c3),
        ];

        /// <summary>
        /// Each ray runs from 26 to 34 away from the centre of the light, whose radius is 20, which
        /// leaves a gap of 6. Light and rays share the centre 56,20 and must move together. The
        /// body's rings follow, the one nearest the root on top.
        /// </summary>
        static Piece[] Firefly() =>
        [
            .. new[] { 20, 60, 100, 140 }.SelectMany(a => Set(56, 20, a, 1, Inset(Wire("0,-26 0,-34", 1.6), gold))), Ball(56, 20, 20, c3),
            new(Ellipse(36, 16, 11, 17, 12)), new(Ellipse(24, 12, 10, 15, 16)), new(Ellipse(11, 7, 10, 13, 20)),
        ];

        /// <summary>
        /// A spot is an ellipse with a hole off its centre, so its ring is uneven: the hole's left
        /// edge is 3.4 in from the spot's, its right edge just 0.6. As the hole is cut out, the fur
        /// shows through it.
        /// </summary>
        static Piece[] Leopard() =>
        [
            new(Ribbon("-2,2,6 16,34,7 40,56,8 70,54,9 84,32,9.4 76,16,9"), Side: (2, 2.4)),
            .. Dotted("15,31 27,47 43,57 60,57 76,47 83,31", (x, y) => Dyed(Cut(Ellipse(x, y, 4.6, 4), Ellipse(x + 1.4, y - 1, 2.6)))),
            Ball(76, 16, 9, c3),
        ];
    }
}
