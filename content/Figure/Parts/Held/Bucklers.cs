/*
 * Draws four playful shields around 0,0, each a function that returns its pieces in painting
 * order. All offers them without building any. Patterns are made by repeating one part around the
 * middle or by cutting shapes against each other.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Shields
{
    /// <summary>Shields that nobody would take to a war.</summary>
    static class Bucklers
    {
        public static Func<Piece[]>[] All => [Scallop, Dartboard, Biscuit, Lifebuoy];

        /// <summary>
        /// The ribs fan out from 0,22 and end on a curve: x = 5 ends at y = -22.2, x = 22 at -7.9.
        /// Dividing by 32.0 keeps the fractions that whole numbers would lose.
        /// </summary>
        static Piece[] Scallop() =>
        [
            new("-11,25! -8,14! 8,14! 11,25!", c3),
            new(Join(Shape("0,22! -24,0! 0,-20! 24,0!"), Fleece(0, 19, 18, 84, 7, 7)),
                Ink: [.. new[] { -22, -15, -5, 5, 15, 22 }.Select(x => (Line)$"0,22,0 {x},{x * x / 32.0 - 23},.6")]),
            Ball(0, 12, 5.4, white),
        ];

        static Piece[] Dartboard() =>
        [
            Ball(0, 0, 24, c3), Inset(Ellipse(0, 0, 19), white), Inset(Ellipse(0, 0, 14), c1), Inset(Ellipse(0, 0, 9), white),
            Inset(Ellipse(0, 0, 4.4), berry),
            Tube("0,0 -17,-17", 1.3, wood), .. Set(-17, -17, -45, 1, Inset(Even("0,-4! 4.6,-9! 4.6,1! 0,5!"), gold)),
        ];

        /// <summary>
        /// The icing has its own bite, set slightly inwards, so a margin of dough shows beside it.
        /// </summary>
        static Piece[] Biscuit() =>
        [
            new(Cut(Join(Ellipse(0, 0, 21), Fleece(0, 20, 20, 166, 13, 5.4)), Puffs("-22,-16,8 -14,-23,8")), dough),
            Inset(Cut(Ellipse(0, 0, 17), Puffs("-20,-14,10 -12,-21,10")), c1),
            .. Dotted("-8,2 2,-8 9,3 0,10 1,1", (x, y) => Dyed(Ellipse(x, y, 3, 1.3, x * 17), x > 0 ? c3 : white)),
        ];

        /// <summary>
        /// One wedge is turned to four places and met with the ring, so the bands follow its curves
        /// exactly.
        /// </summary>
        static Piece[] Lifebuoy()
        {
            var ring = Cut(Ellipse(0, 0, 23), Ellipse(0, 0, 11));
            return [Hoop(0, 0, 27, 2.6, c3), new(ring, white),
                .. Around(4, Shape("0,0! 11,-28! 28,-11!")).Select(band => Inset(Meet(ring, band), c1))];
        }
    }
}
