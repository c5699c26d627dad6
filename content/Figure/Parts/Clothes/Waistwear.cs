/*
 * Draws things worn round the waist, each as an array of pieces listed from back to front. Many
 * start from Leather, the plain belt, and add what hangs from it; others use a strap or a shape of
 * their own. Straps and tails usually come before the knot, buckle or pouch that hides their ends,
 * so reordering a list can uncover a join. Repeated items are made from small tables of places and
 * colours. All offers the methods as delegates, called when a picture is wanted.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Belts
{
    /// <summary>Belts with what hangs from them, and other things round the waist.</summary>
    static class Waistwear
    {
        /// <summary>
        /// Built anew on each read. The place in the array identifies an entry, so new ones are
        /// least disruptive at the end.
        /// </summary>
        public static Func<Piece[]>[] All =>
        [
            Champion, Corset, Braces, SwimRing, TiedShirt, BumBag, Scabbard, PotionBelt, Holster, KarateBelt, CoinScarf, GrassSkirt,
            Keys, Spellbook, FurWrap, SacredRope, Bandolier, DaisyChain, Gadget, Drum, Peplum, Gourd,
        ];

        /// <summary>
        /// Makes a new piece at each call along the shared beltLine, so a caller may vary it by
        /// with, as KarateBelt does to add a line.
        /// </summary>
        static Piece Leather(string on = c1) => new(beltLine, on, Side: (2.4, 0));

        /// <summary>
        /// The star, the ball and the sign share the centre -0.4,-11.6 with radii 10, 6 and 3.6, so
        /// each leaves a rim of the one beneath.
        /// </summary>
        static Piece[] Champion() =>
        [
            new(Even("0,-17 15,-19! 15.6,-8! 0,-5", -0.4)), .. Paired(Inset(Slab(-14, -16, 4.6, 7, 1), gold), -0.4),
            new(Star(-0.4, -11.6, 10, 0.84, 12), gold, Side: (1.2, 1)), Ball(-0.4, -11.6, 6, c3), Badge(9, -0.4, -11.6, 3.6, gold),
        ];

        /// <summary>
        /// The lacing is two sets of four slanting lines, each set stepping down by 5. The first
        /// line runs from y -29 to -24 and the last ends at -9, just above the bow at -8. The sets
        /// cross at x -0.6, the middle of the corset.
        /// </summary>
        static Piece[] Corset() =>
        [
            new(Even("0,-31! 7,-35 13.6,-33! 12.4,-21 15,-9! 0,-4!", -0.6), Ink: Seams("-8,-34 -7.4,-21 -9,-7 | 7,-34 6.4,-21 8,-7")),
            Dyed(Merged([.. Repeated("-4,-29 2.8,-24", 4, 0, 5, 0.55), .. Repeated("2.8,-29 -4,-24", 4, 0, 5, 0.55)])),
            .. Bow(-0.6, -8, 0.4, 0, c3),
        ];

        /// <summary>
        /// The braces run down to y -14, under the belt, and the lower clips are listed after the
        /// belt so that they lie over both.
        /// </summary>
        static Piece[] Braces() =>
        [
            .. Paired(Tube("-10.6,-57 -9,-36 -8,-14", 1.8, c1, true), -0.6), Leather(c3),
            .. Paired(Inset(Slab(-10.6, -17, 5, 5, 1), gold), -0.6),
            .. Paired(Inset(Slab(-11.8, -41, 5.2, 2.6, 0.6), gold), -0.6),
        ];

        static Piece[] SwimRing()
        {
            // Used twice: as the body of the ring and as the limit for its stripes, which are
            // drawn longer than the ring is thick.
            var ring = Wire("-19,-13 -16,-7 0,-3 16,-7 19,-13", 7);
            return
            [
                new(ring, Side: (1, 3), Shine: ["-20,-12,0 -15,-9,1.2 -9,-7,0"]),
                Dyed(Merged(Seams("-6,-12 -8,6 | 9,-14 13,4", 3)), c3, ring),
                Tube("-22,-12 -25,-24", 3.6), Inset("-30,-29! -37,-26! -30,-24!", gold), Ball(-26, -27, 6), Dyed(Ellipse(-28, -28, 1), dark),
            ];
        }

        /// <summary>
        /// Both hanging sleeves start near 0,-9, where the ellipse at the end of the list covers
        /// them as a knot. The two slabs do the same for the sleeves' lower ends.
        /// </summary>
        static Piece[] TiedShirt() =>
        [
            .. Paired(new("-14,-14! -20,2 -22,18! -13,20! -12,0 -9,-10!",
                Ink: [.. Repeated("-24,-2 -8,0", 3, 0, 7), .. Seams("-14,-8 -17.6,19")]), -0.4),
            Tube("-14,-13 0,-9 13.4,-13", 3), Tube("-1,-9 -5,0 -5,7", 2.6, c1, true), Tube("0,-9 5,-2 6,4", 2.6, c1, true),
            Inset(Slab(-8, 6, 6, 3.6, 1)), Inset(Slab(3, 3, 6, 3.6, 1)), Inset(Ellipse(-0.4, -9, 3.8), c1),
        ];

        /// <summary>
        /// The strap comes first so that the pouch hides its middle.
        /// </summary>
        static Piece[] BumBag() =>
        [
            Strap(15, -14, dark), new("-13,-13! -1,-14 10,-11! 8,-2 -2,1 -11,-3"), Inset("-9,-7! 6,-6! 4,-2 -2,-1 -7,-3"),
            Tube("-11,-11 -1,-11.4 8,-9.4", 0.5, white), Bead(5, -8, 1.2),
        ];

        /// <summary>Steep, or it would be bent like a wide skirt; and high, or it would stick in the ground of whoever sits there.</summary>
        static Piece[] Scabbard() =>
        [
            Leather(dark), .. Set(-14, -14, 18, 0.8, new Piece(Even("3.4,0! 3.2,40! 0,46!"), Side: (1.4, 0)), Inset(Even("3.2,36! 3,41 0,47!")),
                Tube("0,-3 0,-14", 1.7, dark), Inset(Slab(-7, -4, 14, 3.4)), Bead(0, -15, 2.4, c3), Inset(Slab(-3.6, 5, 7.2, 3, 1))),
            Bead(1, -11, 2.6, c3),
        ];

        /// <summary>
        /// Each pair gives a place along the belt and the colour of the contents. The bottle is
        /// drawn round its own origin, so its ball at y 6 ends up at -4.
        /// </summary>
        static Piece[] PotionBelt() =>
        [
            Leather(), .. new[] { (-10, c3), (-1, berry), (8, leaf) }.SelectMany(p => Set(p.Item1, -10, 0, 1,
                Inset(Slab(-1.6, -5, 3.2, 3, 0.6), wood), Inset(Slab(-1.8, -2.6, 3.6, 6, 0.6), white), Ball(0, 6, 4, p.Item2))),
        ];

        /// <summary>
        /// The three small slabs follow the slope of the belt, rising as x grows. Each is centred
        /// on its point by taking 3, half its height, from y.
        /// </summary>
        static Piece[] Holster() =>
        [
            Tube("-15,-7 0,-8 14.4,-14", 2.8, c1, true),
            .. Dotted("2,-8.6 5.4,-9.8 8.8,-11.2", (x, y) => Inset(Slab(x - 1, y - 3, 2.2, 6, 1), gold)),
            Tube("-14,-6 -14,-13 -9,-16", 2.2, wood), new("-19,-7! -9,-6! -11,4 -13,15! -18,14!", c3, Side: (1.4, 0)),
            Badge(0, -14.4, 0, 3.2, gold),
        ];

        /// <summary>
        /// Both tails begin at y -11 beneath the knot, which therefore comes last. The short lines
        /// near the tails' ends have to move with them.
        /// </summary>
        static Piece[] KarateBelt() =>
        [
            Leather() with { Ink = Seams("-15,-13 0,-11 14.4,-13") }, Tube("-1,-11 -7,-2 -10,10", 2.3, c1, true),
            Tube("0,-11 6,-3 10,8", 2.3, c1, true),
            Dyed(Merged(Seams("-11,5.4 -7.6,6.2 | 7,4.4 10.2,3.2", 0.9))), Inset("-4,-15! 3,-14! 4,-8! -3,-6.6!", c1),
        ];

        /// <summary>
        /// The coins follow the scarf's lower edge and come first, so the cloth covers their upper
        /// parts. Adding 1 to y lowers the whole row.
        /// </summary>
        static Piece[] CoinScarf() =>
        [
            .. Dotted("-16,-3 -12,2 -8,6 -3,8 2,5 6,1 10,-2 14,-6", (x, y) => Bead(x, y + 1, 2.1)),
            new("-14.6,-16! 0,-13 14,-16! 15,-9! 6,-2 -4,6! -12,-1 -16,-6!", Ink: Seams("-13,-10 -3,-6 11,-11")),
            Dyed(Wire("-14,-6 -4,2! 13,-9", 0.9)),
            Frond(-15, -12, 14, 214, c3),
        ];

        /// <summary>
        /// The blades are listed in pairs from the outside in, so the middle ones lie on top. At
        /// 180 degrees a blade hangs straight down; x -12 gives 198 and x 12 gives 162, which
        /// spreads the skirt outwards. The strap and flowers then cover the roots.
        /// </summary>
        static Piece[] GrassSkirt() =>
        [
            .. new[] { -12, 12, -9, 9, -5.6, 5.6, -2, 2 }.Select(x => Frond(x, -12, 34, 180 - x * 1.5, c1, 0.11)),
            Strap(14.6, -14, wood, 1.8),
            .. Petals(-10, -12, 4.6), .. Petals(-0.4, -10.6, 4.6), .. Petals(9, -12, 4.6),
        ];

        /// <summary>
        /// The three keys hang from one point, -8,-3, on the ring, turned by 26, -24 and 0 degrees.
        /// The straight gold one is last and lies on top.
        /// </summary>
        static Piece[] Keys() =>
        [
            Leather(), Hoop(-8, -6, 5, 1.5, steel), .. new[] { (26, c3), (-24, c3), (0, gold) }.SelectMany(key => Set(-8, -3, key.Item1, 1,
                Inset(Join(Wire("0,5 0,17", 1.1), Box(0, 12, 4, 1.8), Box(0, 15.4, 4, 1.8)), key.Item2), Hoop(0, 3, 3, 1.7, key.Item2))),
        ];

        /// <summary>
        /// The white slab comes first and reaches 2 units further right and down than the cover, so
        /// a strip of it shows as pages.
        /// </summary>
        static Piece[] Spellbook() =>
        [
            Leather(dark), .. Set(-10, 1, 10, 1, Inset(Slab(-6, -7, 14, 18, 1), white), new Piece(Slab(-8, -8, 14, 17, 1), Side: (1, 1)),
                Tube("-1,-14 -1,-5", 1.3, c3, true), Badge(2, -1, 2, 4, c3)),
            Bead(3, -11, 2.4),
        ];

        /// <summary>
        /// The puffs along the top are 5 apart with a radius of 3.8, so they overlap and hide the
        /// wrap's straight upper edge.
        /// </summary>
        static Piece[] FurWrap() =>
        [
            new("-15,-12! 14.4,-12! 19,8! 14,5! 12,14! 7,9! 2,18! -3,10! -9,15! -12,6! -19,10!"),
            Dyed(Puffs("-10,0,2 -2,5,2.4 7,1,2 1,-3,1.4"), dark),
            new(Puffs("-13,-13,3.8 -8,-11.6,3.8 -3,-11,3.8 2,-11,3.8 7,-11.6,3.8 12,-13,3.8"), c3, Side: (1, 1.4)),
        ];

        /// <summary>
        /// Each paper strip is three folds made from the bottom up, so the upper fold lies over the
        /// next; they shift by -1, 1 and -1 for the zigzag. The rope's seven strands sag: the
        /// middle one is at y -11 and the outer ones, 9 * 0.3 higher, at -13.7. For negative odd i
        /// the remainder is -1, which is still not 0, so the colours alternate throughout.
        /// </summary>
        static Piece[] SacredRope() =>
        [
            .. new[] { -11, 7 }.SelectMany(x => Enumerable.Range(0, 3).Reverse().Select(i =>
                Inset(Moved(Shape("0,0! 4.6,-1! 5,6! .4,7!"), x + i % 2 * 2 - 1, -9 + i * 5.4), white))),
            Inset(Even("1.4,-8! 3.6,7!", -0.4)), .. Enumerable.Range(-3,
                7).Select(i => Inset(Ellipse(i * 4.6 - 0.4, -11 - i * i * 0.3, 5.4, 3, -52), i % 2 == 0 ? c1 : c3)),
        ];

        /// <summary>
        /// The three places lie along the slanting strap and share one turn of 58 degrees, so both
        /// must be adjusted if the strap's course changes.
        /// </summary>
        static Piece[] Bandolier() =>
        [
            Tube("-12,-57 0,-35 13,-13", 3, c1, true), Leather(),
            .. new[] { (-7, -47), (-1.6, -38), (4, -28) }.SelectMany(at => Set(at.Item1, at.Item2, 58, 1,
                Inset(Slab(-3.4, -4.6, 6.8, 9.2, 1.4), c3, Seams("-3.4,-1 0,.6! 3.4,-1")))),
            .. Buckle(steel),
        ];

        /// <summary>
        /// Stems and leaves come before the blossoms, and the last petals sit on the hanging stem's
        /// end at -9,9.
        /// </summary>
        static Piece[] DaisyChain() =>
        [
            Tube("-15,-13 0,-9 14.4,-13", 1, leaf), Tube("-9,-10 -11,0 -9,9", 0.8, leaf), Frond(-11, 0, 8, 110), Frond(-5, -10, 8, 150),
            Frond(5, -10, 8, 30),
            .. Flower(-10, -11, 6), .. Flower(10, -11, 5.4, 30), .. Petals(0, -9, 4.6), .. Petals(-9, 9, 4.4),
        ];

        /// <summary>
        /// The ball and the white sign share the centre -0.4,-11.6; the sign's 3.4 against the
        /// ball's 5.2 leaves a coloured rim.
        /// </summary>
        static Piece[] Gadget() =>
        [
            Leather(steel), .. Paired(Inset(Slab(-17, -17, 5, 11), c1), -0.4), new(Even("7,-19! 10,-12! 7,-4!", -0.4), Side: (1.4, 1)),
            Ball(-0.4, -11.6, 5.2, c3), Dyed(Emblem(6, -0.4, -11.6, 3.4), white),
        ];

        /// <summary>
        /// The sling comes first and vanishes behind the drum. The skin is a smaller white ellipse,
        /// 11.4 by 3, on one of 14 by 4.6, so the larger one remains as a rim.
        /// </summary>
        static Piece[] Drum() =>
        [
            Tube("11,-57 0,-36 -10,-16", 1.4, white), new(Even("13,-15! 13,2! 0,5.6", -2)),
            Dyed(Wire("-14,-12 -9,3! -4,-10! 1,4! 6,-11! 10,1", 0.6), white),
            Tube("-15,1 -2,4.6 11,1", 1.5, c3), Inset(Ellipse(-2, -15, 14, 4.6)), Inset(Ellipse(-2, -15.4, 11.4, 3), white),
        ];

        /// <summary>
        /// The lower tier comes first so that the upper one overlaps it, and the strap hides the
        /// top edge.
        /// </summary>
        static Piece[] Peplum() => [Tier(-7, 17, 8, c3), Tier(-13, 14.4, 7, c1), Strap(14.4, -15, c3, 1.8), Ball(-0.4, -13.4, 2.8, white)];

        /// <summary>
        /// The upper ball reaches down to y 2.6 and the lower one up to 0.6, so they merge, and the
        /// bow at 1.6 sits in the middle of that narrow neck.
        /// </summary>
        static Piece[] Gourd() =>
        [
            Strap(14.8, -15, c3), Strap(15, -12, c3), Inset(Slab(-13, -10, 3.6, 5, 1), wood),
            new(Puffs("-11,-2,4.6 -12,8,7.4"), Shine: ["-17,8,0 -16,4.6,.9 -13,3,0"]), .. Bow(-11.4, 1.6, 0.36, 0, c3),
        ];
    }
}
