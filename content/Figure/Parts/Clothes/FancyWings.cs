/*
 * Draws wings for one side, as lists of pieces that begin near 0,0 and spread to the right. Each
 * method in All takes no arguments and returns a new list, ordered from back to front: hind wing
 * before fore wing, skin before bones. Where a design repeats a part, a local function draws it
 * once at the origin and Set turns and sizes the copies. Markings are placed by hand on the shapes
 * below them, so a changed outline usually means moving its markings too.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Wings
{
    /// <summary>The right one of a pair of wings, its root at 0,0.</summary>
    static class FancyWings
    {
        /// <summary>
        /// The list holds methods and draws nothing by itself. What it gives is a right wing, so
        /// the left one has to be made from it by the caller.
        /// </summary>
        public static Func<Piece[]>[] All =>
            [Beetle, Swallowtail, Aeroplane, Origami, FlyingFish, Blossom, Demon, Seraph, Curled, Pixel, StainedGlass];

        static Piece[] Beetle()
        {
            // Kept apart because the spots are dyed with the same outline that the shell is drawn
            // from. The thin hind wing comes before the shell, which covers its upper part.
            var shell = Shape("0,-6! 30,-30 68,-30 92,-4! 50,8 10,6!");
            return
            [
                new("2,2! 50,4 84,26 72,42 34,32", white, Seams("6,4 74,32 | 30,14 54,36 | 36,14 72,18")), new(shell, Side: (3, 3)),
                Dyed(Puffs("34,-12,7 58,-20,7 56,0,6 76,-10,5.4"), c3, shell),
            ];
        }

        static Piece[] Swallowtail() =>
        [
            new("0,2! 40,2 64,20 58,34! 62,50 76,68! 56,58 46,44! 32,48! 14,30", Side: (2, 2)), Inset("10,8! 38,9 52,22 42,36 26,34"),
            new("0,0! 30,-38 100,-56! 88,-34 86,-20! 76,-12 72,0! 36,4", Side: (3, 2)),
            Inset("12,-5! 36,-31 80,-44! 66,-10 38,-4", c3, Seams("12,-5 74,-32 | 30,-12 68,-18")),
            Dyed(Puffs("90,-47,2.4 82,-34,2.4 78,-22,2.4 71,-8,2.4"), white), Ball(50, 38, 4.4, berry),
        ];

        static Piece[] Aeroplane()
        {
            // The white stripe is a plain box from y -20 to 20, taller than the wing, and it is
            // handed this outline along with its colour. The later pieces stack up: disc on disc
            // for the mark, then engine, propeller and hub.
            var wing = Shape("0,-14! 96,-8 106,2 96,10 0,20!");
            return
            [
                new(wing, Ink: Seams("30,12 86,5 86,11"), Side: (0, 4)), Dyed(Box(88, -20, 8, 40), white, wing), Ball(72, -1, 8, white),
                Ball(72, -1, 4, berry),
                new(Slab(34, -4, 22, 32, 10), c3), new(Ellipse(45, 28, 24, 4, -16), steel), Ball(45, 28, 5, gold),
            ];
        }

        /// <summary>
        /// The folds are separate triangles that share corners: 78,34 is in two of them, and
        /// 108,-40 and 68,-14 likewise. Move a corner in each triangle that has it, or the paper
        /// comes apart.
        /// </summary>
        static Piece[] Origami() =>
        [
            new("0,4! 46,14! 40,52!", c3), new("0,2! 62,-4! 78,34!", white), new("0,2! 78,34! 38,24!"), new("0,0! 48,-44! 108,-40!"),
            new("0,0! 108,-40! 68,-14!", white), new("0,0! 68,-14! 98,2!", c3),
        ];

        static Piece[] FlyingFish() =>
        [
            new("0,4! 50,24! 42,30 42,42! 30,40 22,50! 8,28", c3, Seams("2,6 42,42 | 2,6 22,50")),
            new("0,0! 40,-32 104,-42! 90,-28 98,-14! 84,-8 84,8! 68,6 60,20! 30,10",
                Ink: Seams("2,0 50,-18 98,-14 | 2,0 46,-6 84,8 | 2,0 60,20", 0.7), Side: (2, 2)),
            Hoop(82, 28, 6, 2.4, white), Hoop(96, 16, 4, 2, white),
        ];

        /// <summary>
        /// The three ribbons are joined into one branch, so no outline crosses where the twigs
        /// fork. Leaves and flowers come later and hide the twigs' ends.
        /// </summary>
        static Piece[] Blossom() =>
        [
            new(Join(Ribbon("0,0,4 34,-8,3.4 66,-26,2.8 98,-30,1.4"), Ribbon("30,-7,3 56,4,2.4 84,2,1.4"),
                Ribbon("10,-2,3 30,22,2.4 56,34,1.4")), wood),
            Frond(74, -28, 20, 20, c3), Frond(66, 5, 20, 130, c3), Frond(32, 24, 20, 190, c3), .. Flower(94, -30, 13),
            .. Flower(58, -18, 15, 20),
            .. Flower(84, 2, 12, 40), .. Flower(54, 32, 13), .. Flower(34, 8, 10, 30),
        ];

        /// <summary>
        /// The holes are cut through the skin, not painted on. The finger bones fan out from 56,-40
        /// to 108,14, 84,44 and 52,50, which are also points of the skin's edge, so bones and skin
        /// must change together.
        /// </summary>
        static Piece[] Demon() =>
        [
            new(Cut(Shape("0,0! 56,-40! 108,14! 99,15 84,44! 69,38 52,50! 35,33 22,34! 14,14"), Ellipse(80, 6, 3.4, 6, -20),
                Ellipse(42, 10, 3, 5)), c3),
            new(Join(Ribbon("0,0,5 28,-12,4 56,-40,5"), Ribbon("56,-40,4 88,-22,3.4 108,14,1"), Ribbon("56,-40,3 74,-4,2.6 84,44,1"),
                Ribbon("56,-40,3 56,4,2.6 52,50,1"))),
            Inset("52,-42! 58,-56 72,-60! 63,-50 62,-39!", white), Inset("84,-27! 98,-32! 91,-19!", white),
        ];

        static Piece[] Seraph()
        {
            // Draws one layer of feathers pointing right, then turns and sizes it about 2,0. The
            // seams are part of the piece, so they stay in line with the notches at any angle.
            static Piece[] Pinion(double degrees, double size, string on) => Set(2, 0, degrees, size,
                new Piece("0,0! 26,-18 64,-20 104,-28! 94,-12 80,-8! 90,-4! 76,4 62,3! 68,10! 54,14 42,10! 44,17! 20,13", on,
                    Seams("80,-8 56,-8 | 62,3 40,-1 | 42,10 24,5"), (2, 2)));
            // The smallest layer goes at the back and the full-sized one in front. The ring comes
            // last, round the roots of the three.
            return [.. Pinion(62, 0.7, c1), .. Pinion(26, 0.86, c3), .. Pinion(-12, 1, c1), Hoop(20, 0, 13, 3.4)];
        }

        static Piece[] Curled() =>
        [
            new("0,2! 34,8 50,30 44,48 56,58! 36,56 22,30", c3), new("0,0! 26,-32 66,-44 96,-60! 92,-26 60,-2", Side: (3, 2)),
            Dyed(Merged(Seams("8,-4 44,-16 70,-20 76,-32 66,-34 66,-28 | 22,-12 38,-28 50,-30 | 10,8 32,20 36,32 30,30", 1)), white),
            Badge(15, 80, 8, 8, gold), Badge(15, 66, 30, 5, gold),
        ];

        /// <summary>
        /// Each edge is level or upright and the outline keeps to steps of 12, which gives the
        /// blocky look; the shading keeps to steps of 6. The two small boxes lie clear of the
        /// outline, like squares that have come loose.
        /// </summary>
        static Piece[] Pixel() =>
        [
            new("0,0! 0,-12! 24,-12! 24,-24! 48,-24! 48,-36! 96,-36! 96,-12! 84,-12! 84,12! "
                + "60,12! 60,24! 48,24! 48,36! 24,36! 24,12! 12,12! 12,0!"),
            Dyed("36,0! 60,0! 60,-12! 72,-12! 72,6! 54,6! 54,18! 42,18! 42,30! 36,30!"), Dyed(Box(54, -30, 24, 6), white),
            Inset(Box(90, 12, 9, 9)), Inset(Box(68, 28, 8, 8), c1),
        ];

        static Piece[] StainedGlass()
        {
            // Draws one upright window, 104 tall with its foot at 0,0, so that turning it swings
            // it about the wing's root. The dark piece comes first and shows between the panes as
            // the leading. The two side panes mirror each other number for number but are separate
            // pieces, as one of them is white.
            static Piece[] Window(double degrees, double size) => Set(0, 0, degrees, size,
                new Piece(Even("0,-104! 22,-66 0,0!"), dark), Inset("0,-96! 15,-72! 0,-60! -15,-72!", c1),
                Inset("-2,-57! -17,-68! -14,-44! -2,-36!"),
                Inset("2,-57! 17,-68! 14,-44! 2,-36!", white), Inset("0,-33! 12,-40! 0,-8! -12,-40!", c1), Ball(0, -59, 5, gold));
            // The windows grow towards the front, from 104 * 0.66 = 68.6 long to 104 * 1.04 =
            // 108.2, and each overlaps the one before near the shared foot.
            return [.. Window(138, 0.66), .. Window(102, 0.86), .. Window(64, 1.04)];
        }
    }
}
