/*
 * Draws tools, office things and travel gear, one method to an object, each returning its pieces
 * in the order they are to overlap. All and Level expose the private methods as delegates, and the
 * work is done only when one is called. The methods share no state and do not call one another.
 * Holes and slots are made by cutting one shape from another, while rows of teeth, bristles, ticks
 * or stripes come from short sequences whose steps have to fit the shape beneath them.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Weapons
{
    /// <summary>What people work with.</summary>
    static class Tools
    {
        public static Func<Piece[]>[] All =>
        [
            Spanner, Pickaxe, Spade, Saw, Scissors, Whisk, GiantFork, Duster, Mop, PaintersPalette, Quill,
            Syringe, Clipboard, Laptop, Clapperboard, Spyglass, FishingRod, Suitcase, Magnet, Globe, SprayCan,
        ];

        /// <summary>
        /// Lists names that are all in All as well; the two arrays are separate literals and have
        /// to be kept in step by hand.
        /// </summary>
        public static Func<Piece[]>[] Level => [PaintersPalette, Clipboard, Laptop, Clapperboard, Suitcase, Globe, SprayCan];

        /// <summary>
        /// Cut removes two shapes from the joined shaft and ends. The slab reaches from y -66,
        /// above the head's top at -62, down to -46, so the jaw is open at the top; the small
        /// ellipse leaves a ring 4.4 wide at the other end.
        /// </summary>
        static Piece[] Spanner() =>
        [
            new(Cut(Join(Wire("0,14 0,-40", 4.4), Puffs("0,-48,14 0,18,8")), Slab(-5.4, -66, 10.8, 20, 3), Ellipse(0, 18, 3.6)),
                Shine: ["-10,-44,0 -10.6,-50,1 -8.6,-56,0"]),
            Inset(Slab(-5, -26, 10, 32, 3), c3, Repeated("-3,-21 3,-21", 3, 0, 4)),
        ];

        static Piece[] Pickaxe() =>
        [
            Rod(22, -62, 2.6, wood), new(Even("0,-65 20,-60 36,-43! 18,-52 0,-54"), Side: (0, 3), Shine: ["-26,-53,0 -17,-59,1 -8,-61,0"]),
            Inset(Slab(-5, -67, 10, 16)), Tube("0,8 0,-8", 3.2, c3, true),
        ];

        /// <summary>
        /// The blade turns off its usual side shading with Side: None and gives its own Shade box
        /// instead, which starts at x 0 and so darkens just the right half.
        /// </summary>
        static Piece[] Spade() =>
        [
            Rod(-20, 36, 2.2, wood), new(Cut(Even("9,-36! 8,-25 2.6,-18!"), Even("5,-32! 4,-26 0,-23")), c3),
            new(Even("13,36! 12,54 0,68!"), Shade: [Box(0, 30, 20, 40)], Side: None), Inset(Even("3.4,28! 3.4,42 0,50!"), c1),
        ];

        /// <summary>
        /// The toothed edge is generated as text in the same point format as the rest of the
        /// outline; the leading space in each part keeps it apart from the point before. Tooth 0
        /// gives 6,-68 and 3,-63, and tooth 9 gives 13.2,-15.8 and 10.2,-10.8. The blade thus
        /// widens towards the handle, which starts at -16 and covers its end.
        /// </summary>
        static Piece[] Saw() =>
        [
            new("-8,-10! -6,-68!"
                    + string.Concat(Enumerable.Range(0, 10).Select(i => $" {6 + i * 0.8},{-68 + i * 5.8}! {3 + i * 0.8},{-63 + i * 5.8}!")),
                c3, Side: None, Shine: ["-3,-60,0 -3.4,-42,1.2 -4,-24,0"]),
            new(Cut(Slab(-10, -16, 23, 26, 7), Slab(-4, -7, 11, 10, 4))), Bead(-4, -12, 1.5), Bead(6, -12, 1.5),
        ];

        /// <summary>
        /// One blade and one handle are written and Paired adds the others. Each blade starts at x
        /// -5 and ends at 15, so the mirrored pair crosses near the middle, and the rivet comes
        /// last at 0,-24 to cover the crossing.
        /// </summary>
        static Piece[] Scissors() =>
        [
            .. Paired(new("-5,-8! -3,-30 15,-70! 10,-40 1,-18!", c3, Side: (1.6, 0))),
            .. Paired(new(Cut(Join(Ellipse(-9, 2, 8.4, 11, 20), Wire("-6,-6 -1,-20", 3)), Ellipse(-9, 2, 4.6, 7, 20)), Side: (1, 0.6))),
            Bead(0, -24, 2.6),
        ];

        /// <summary>
        /// Three loops of falling width, 14, 8.6 and 4.6, share their top and bottom points. They
        /// end at y -12, and the handle starts at -15, so it has to follow them to hide where they
        /// meet.
        /// </summary>
        static Piece[] Whisk() =>
        [
            .. new[] { 14, 8.6, 4.6 }.Select(w => Inset(Stroke(Even($"0,-56 {w},-43 0,-12!"), 2), steel)), new(Slab(-3.4, -15, 6.8, 28, 3)),
            Inset("-11,-50! -7,-57 1,-59 5,-65! 9,-57 12,-49! 7,-46 3,-49 -2,-43 -5,-49"),
        ];

        /// <summary>
        /// The three prongs, 9.6 apart and narrowing to 1 at the tips, are joined with the neck, so
        /// the head is one piece with one outline.
        /// </summary>
        static Piece[] GiantFork() =>
        [
            new(Join([Even("12,-62! 10,-50 2.6,-42! 2.6,-10!"),
                .. new[] { -9.6, 0, 9.6 }.Select(x => Ribbon($"{x},-58,2.6 {x},-72,2.4 {x},-86,1"))]), c3),
            new(Ribbon("0,-22,3 0,4,3.6 0,26,5.6")), Badge(1, 0, 25, 3.4, c3), .. Bow(0, -26, 0.6),
        ];

        /// <summary>
        /// The index sets both length and colour: the feathers grow from 30 to 39.6, and numbers 2
        /// and 3, the inner pair at -24 and 24, take the other colour. The outermost come first and
        /// the upright one last, on top.
        /// </summary>
        static Piece[] Duster() =>
        [
            Rod(14, -28, 1.8, wood), .. new[] { -44, 44, -24, 24,
                0 }.Select((a, i) => Frond(0, -26, 30 + i * 2.4, a, i is 2 or 3 ? c3 : c1, 0.22)),
            Inset(Slab(-4.4, -30, 8.8, 7), gold),
        ];

        /// <summary>
        /// Each x is one strand, scaled by 0.3 at the top and 1.15 at the tip, so the strands
        /// gather under the head and spread below: -19 starts at -5.7 and ends at -21.85. The slab
        /// after them covers their tops at y 42.
        /// </summary>
        static Piece[] Mop() =>
        [
            Rod(-52, 40, 2, c1), .. new[] { -19, 19, -12, 12, -5,
                4 }.Select(x => Tube($"{x * 0.3},42 {x * 0.75},54 {x * 0.85},64 {x * 1.15},72", 3, c3)),
            new(Slab(-10, 36, 20, 8, 3)), Rod(-54, -42, 2.8, dark),
        ];

        static Piece[] PaintersPalette() =>
        [
            new(Cut(Shape("-10,-8 -8,-26 12,-36 34,-28 39,-10 28,0 19,-5 12,4 -2,3"), Ellipse(2, -7, 3.6)), dough),
            .. new[] { (-1, -21, c1), (9, -28, berry), (21, -28, c3), (31, -20, leaf),
                (29, -9, white) }.Select(p => Ball(p.Item1, p.Item2, 4.2, p.Item3)),
        ];

        static Piece[] Quill() =>
        [
            new("0,-8! -9,-26 -8,-38! -4,-35! -6,-46 2,-62 16,-74! 17,-54 14,-42! 10,-43! 12,-34 8,-20", Ink: Seams("0,-8 3,-40 12,-66")),
            Dyed("-2,-55! 2,-62 16,-74! 17,-54! 8,-52"), Rod(8, -10, 1.5, white), Inset(Even("2.6,5! 3,10 0,18!"), gold),
        ];

        /// <summary>
        /// The marks run from y -37 to -17 in steps of 5, inside the fluid's slab from -42 to -11.
        /// Change the two together.
        /// </summary>
        static Piece[] Syringe() =>
        [
            Tube("0,-54 0,-76", 0.9, steel), Rod(18, -6, 2.4, c3), Inset(Slab(-8, 16, 16, 4)), Inset(Slab(-3.4, -58, 6.8, 8)),
            new(Slab(-8, -52, 16, 44, 4), white), Inset(Slab(-6, -42, 12, 31), c1, Repeated("0,-37 6,-37", 5, 0, 5)),
            Inset(Slab(-13, -10, 26, 4)),
            Badge(8, 6, -78, 3.6),
        ];

        /// <summary>
        /// Text lines and ticks both repeat three times with a step of 8, which keeps each tick
        /// beside its line.
        /// </summary>
        static Piece[] Clipboard() =>
        [
            new(Slab(-6, -38, 32, 42, 3)), Inset(Box(-2, -33, 24, 33), white, Repeated("8,-24 19,-24", 3, 0, 8)),
            Dyed(Merged(Repeated("1,-25 3,-22! 6,-28", 3, 0, 8, 0.8))), Inset(Join(Slab(3, -38, 14, 6), Ellipse(10, -39, 3.4)), steel),
        ];

        /// <summary>
        /// The key lines step by 4 from x -12 to 12, so seven of them stay centred on the keyboard.
        /// </summary>
        static Piece[] Laptop() =>
        [
            new(Slab(-20, -36, 40, 28, 3)), Inset(Slab(-17, -33, 34, 21, 1), c3), Smiley(0, -24, 1.4),
            new(Even("20,-9! 25,0! 24,2!"), Side: (0, 1.4)),
            Inset(Even("16,-7.4! 18.6,-2.4!"), white, Repeated("-12,-8 -12,-2", 7, 4, 0, 0.3)),
        ];

        static Piece[] Clapperboard()
        {
            // Drawn with its left end at 0,0 so that Set can turn it about the hinge. It also
            // limits the stripes below, which run from y 2 to -8 and so pass both edges of the
            // bar, at 0 and -6.
            var bar = Box(0, -6, 36, 6);
            // Used for both bars: the lower one lies flat on the slate and the upper one is turned
            // by -22 degrees to stand open. A change here shows on both.
            Piece[] striped = [new(bar, Side: None), Dyed(Merged(Repeated("3,2 9,-8", 4, 9, 0, 2)), c3, bar)];
            return
            [
                new(Slab(-4, -20, 36, 24)), Dyed(Merged(Seams("1,-12 27,-12 | 1,-4 27,-4 | 14,-12 14,-4", 0.6)), white),
                .. Set(-4, -18, 0, 1, striped), .. Set(-4, -24, -22, 1, striped), Bead(-2, -24, 2.2, steel),
            ];
        }

        static Piece[] Spyglass() =>
        [
            new(Slab(-3.6, -6, 7.2, 22, 1), c3), new(Slab(-5.2, -26, 10.4, 24, 1), c3),
            new(Even("8,-54! 6.6,-24!"), Shine: ["-4,-48,0 -4,-40,1 -3.6,-30,0"]),
            Inset(Slab(-7.6, -27, 15.2, 4), gold), Inset(Slab(-5, 13, 10, 4), gold), Inset(Slab(-9.4, -58, 18.8, 7), gold),
            Inset(Ellipse(0, -58, 8, 2.6), white),
        ];

        /// <summary>
        /// The line starts at 40,-88, where the rod's ribbon ends, so the two points must move
        /// together. The catch is turned by Set, but its eye is written in the drawing's own
        /// coordinates after that call, and has to be moved by hand if the catch moves.
        /// </summary>
        static Piece[] FishingRod() =>
        [
            Tube("40,-88 41,-30", 0.5, white), new(Ribbon("0,18,2.2 1,-30,1.9 14,-70,1.5 40,-88,1"), Side: (0.8, 0)), Rod(18, -6, 2.8, dough),
            Ball(6, -13, 5.4, steel), Ball(40.6, -58, 3.6, berry), .. Set(41, -22, 90, 1, Badge(16, 0, 0, 13, c3)),
            Dyed(Ellipse(42.6, -29, 1.2), dark),
        ];

        /// <summary>
        /// The straps run from y 6.4 to 38.6, a little past the case's 7 to 38, so they appear to
        /// wrap round its edges.
        /// </summary>
        static Piece[] Suitcase() =>
        [
            Tube("-7,9 -6,3 0,0 6,3 7,9", 1.7, dark), new(Slab(-23, 7, 46, 31, 4), Side: (3, 2)), .. Paired(Inset(Box(-16, 6.4, 5, 32.2))),
            .. Paired(Inset(Slab(-17, 16, 7, 5, 1), gold)), Badge(0, -3, 19, 5, white),
            Inset(Turned(Slab(-2, 26, 10, 7, 1), -14, 3, 29), berry),
        ];

        static Piece[] Magnet() =>
        [
            new(Wire("-13,-38 -14,-18 0,-3 14,-18 13,-38", 5.6, true), Shine: ["-16,-28,0 -16,-17,1.2 -10,-8,0"]),
            .. Paired(new(Box(-18.6, -42, 11.6, 10), c3)),
            Badge(6, -12, -53, 6, gold), Badge(6, 13, -53, 6, gold),
        ];

        /// <summary>
        /// The land shapes are limited to an ellipse of radius 14 on the centre of the ball, whose
        /// radius is 15, so a rim of sea 1 wide stays clear all round.
        /// </summary>
        static Piece[] Globe() =>
        [
            Rod(4, -10, 2.2, gold), new(Ellipse(0, 6, 11, 3.6), wood), Tube("8,-47 19,-32 12,-13 -8,-11", 1.7, gold), Ball(0, -29, 15),
            Dyed(Join(Shape("-13,-36 -5,-40 -2,-34 -6,-29 -2,-23 -6,-17 -9,-26"), Shape("3,-40 12,-37 14,-28 8,-21 5,-28 2,-33")), c3,
                Ellipse(0, -29, 14)),
        ];

        static Piece[] SprayCan() =>
        [
            new(Puffs("16,-35,4 23,-37,6.4 31,-41,7 31,-31,6.4 38,-35,5"), c3), Inset(Slab(-2.4, -37, 7, 7, 1), white),
            new(Ellipse(0, -25, 7.6, 7), steel),
            new(Slab(-8.4, -26, 16.8, 36), Shine: ["-5,-22,0 -5,-12,1 -5,2,0"]), Badge(11, 1, -14, 5.6, c3),
        ];
    }
}
