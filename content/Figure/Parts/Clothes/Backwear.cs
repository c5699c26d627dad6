/*
 * Makes the pieces of twenty further things worn on the back. Each method returns a fresh array,
 * and Capes.Describe takes the methods from All and turns them into frames. Within an array, order
 * is depth: what hangs behind comes first, then the main body, then bands, badges and studs. Many
 * pieces are drawn for one side and doubled with Paired, while tilted or repeated objects are
 * drawn around 0,0 and put in place with Set. Local functions serve objects that repeat with other
 * sizes or colours.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Capes
{
    /// <summary>Cloaks, packs and shells. The body hides their middle, so what tells them apart lies at their sides.</summary>
    static class Backwear
    {
        /// <summary>
        /// Position in this list decides the frame number, from Ermine at 21 to Drums at 40.
        /// Inserting or reordering entries therefore gives existing numbers to other objects.
        /// </summary>
        public static Func<Piece[]>[] All =>
        [
            Ermine, Jetpack, Greatcoat, GiantBow, TurtleShell, Stole, Quiver, Peacock, Quilt, Teddy, StrawCoat, SunDisc, SnailShell, Cobweb,
            AirTanks, Pelt, Banners, Balloons, HikersPack, Drums,
        ];

        /// <summary>
        /// The dark marks come last and their points lie on the white bands and the hem, so they
        /// must be moved along with those.
        /// </summary>
        static Piece[] Ermine() =>
        [
            new(Even("0,-4 24,4 44,56 66,116! 0,124"), Side: (5, 0)), new(Even("0,0 14,10 28,60 38,118! 0,122"), c3),
            .. Paired(Tube("17,8 31,60 41,116", 5.4, white)), Fur(-62, 62, 117, 7), new(Even("0,-6 28,0 42,26! 0,34"), white),
            .. Dotted("-34,20 34,20 -31,60 31,60 -37,92 37,92 -54,119 54,119 -26,121 26,121", (x, y) => Dyed(Emblem(8, x, y, 3), dark)),
        ];

        /// <summary>
        /// Flames first, then nozzles and tanks over their upper ends. Nozzles and tanks are drawn
        /// around x = 32, and the white band matches: it starts at 20.6 and is 22.8 wide, so its
        /// middle is also 32.
        /// </summary>
        static Piece[] Jetpack() =>
        [
            .. Set(-32, 64, 180, 1.2, Blaze(0, 0, 1, berry)), .. Set(32, 64, 180, 1.2, Blaze(0, 0, 1, berry)),
            new(Slab(-26, 12, 52, 34, 6), steel),
            .. Paired(new("42,34! 56,52 56,66! 42,56!", c3)), .. Paired(new(Even("7,54! 10,66!", 32), steel)),
            .. Paired(new(Even("0,-6! 10,8 12,30 11,56! 0,57", 32), Shine: ["25,12,0 24,28,1.4 25,44,0"])),
            .. Paired(Inset(Box(20.6, 14, 22.8, 6), white)),
        ];

        /// <summary>
        /// Coat and inner panel share the points 8,106 and 0,84, which cut the vent up the middle;
        /// change them in both or the vent no longer lines up. Cuffs and epaulettes come after the
        /// sleeves they sit on.
        /// </summary>
        static Piece[] Greatcoat() =>
        [
            new(Even("0,-4 26,0 34,44 46,102! 8,106! 0,84!"), Side: (4, 0)), new(Even("0,0 16,6 24,50 32,103! 8,106! 0,84!"), c3),
            .. Paired(new("22,0! 36,4 48,34 58,66! 44,71! 32,38")), .. Paired(Inset("54.6,55! 58.6,66! 44,71.6! 40,61!", c3)),
            .. Paired(Inset("18,-2! 36,0 41,12! 24,10!", gold, Repeated("28,6 30,12", 3, 4, 0))), .. Paired(Bead(37, 84, 2)),
        ];

        /// <summary>
        /// The knot is last because tails and loops all meet at the middle, where it covers their
        /// ends.
        /// </summary>
        static Piece[] GiantBow() =>
        [
            .. Paired(new("4,44! 30,66 54,112! 40,106! 34,120! 16,78", c3)),
            .. Paired(new("0,40! 30,14 62,8! 68,36 60,64! 30,60 0,48!", Ink: Seams("10,42 34,32 52,30 | 10,46 34,48 50,52", 0.5),
                Side: (3, 3))),
            .. Paired(Dyed(Wire("57,12 62,36 56,61", 1.6), gold)), new(Slab(-9, 34, 18, 20, 6)),
        ];

        /// <summary>
        /// Eight lines through 0,38, each 22.5 degrees further, make 16 spokes. The smaller ellipse
        /// then covers all but a ring 8 units broad, so the spokes remain only as marks on the rim.
        /// </summary>
        static Piece[] TurtleShell() =>
        [
            new(Ellipse(0, 38, 48, 50), c3,
                [.. Enumerable.Range(0, 8).Select(i => (Line)Turned(Wire("0,-14 0,90", 0.5), i * 22.5, 0, 38))]),
            new(Ellipse(0, 38, 40, 42), Side: (5, 4), Shine: ["-33,30,0 -26,12,2 -12,3,0"],
                Ink: Seams("0,18! 18,28! 18,48! 0,58! -18,48! -18,28! 0,18! 0,-6! | "
                    + "18,28 38,16 | 18,48 38,60 | -18,28 -38,16 | -18,48 -38,60 | 0,58 0,82", 0.7)),
        ];

        static Piece[] Stole() =>
        [
            .. Paired(new(Ribbon("18,46,3 44,60,6 44,86,3 62,100,6 78,92,0"), c3)),
            .. Paired(new(Ribbon("0,-4,5 44,-8,6 70,12,7 58,38,3 18,46,5", flat: true), Shine: ["50,-7,0 68,4,1.4 71,18,0"])),
            .. Paired(Badge(15, 74, 62, 6, gold)),
        ];

        /// <summary>
        /// Drawn upright around 0,0 and then tilted by 52 degrees as a whole. The shafts begin at
        /// -30, below the quiver's top at -40, so the quiver hides their lower ends. The same three
        /// points place shafts and feathers and must stay equal; the test x == 1 picks out the
        /// middle arrow for its own colour.
        /// </summary>
        static Piece[] Quiver() => Set(6, 36, 52, 1,
        [
            .. Dotted("-7,-62 1,-70 8,-60", (x, y) => Tube($"{x * 0.6},-30 {x},{y}", 1.3, wood)),
            .. Dotted("-7,-62 1,-70 8,-60",
                (x, y) => Inset(Even($"0,{y - 2}! 5,{y - 8}! 5,{y + 6}! 0,{y + 12}!", x), x == 1 ? berry : white)),
            new(Slab(-11.6, -40, 23.2, 94, 8), Side: (4, 0)), Strap(12.6, -37, c3, 3.4), Strap(11, 40, c3, 2.6), Badge(13, 0, -22, 6, gold),
        ]);

        /// <summary>
        /// The angles go from the outside in, so the middle feathers lie on top. Each feather turns
        /// about its root at 0,54, and its quill stops at -56, just where the gold eye begins (-66
        /// + 10).
        /// </summary>
        static Piece[] Peacock() =>
        [
            .. new[] { -124, 124, -102, 102, -80, 80, -58, 58, -35, 35, -12, 12 }.SelectMany(degrees => Set(0, 54, degrees, 1,
                new Piece(Even("0,-82 13,-66 0,0!"), Ink: Seams("0,0 0,-56")), Inset(Ellipse(0, -66, 7.6, 10), gold),
                Dyed(Ellipse(0, -65, 4.4, 6)))),
        ];

        static Piece[] Quilt()
        {
            var cloth = Even("0,-4 24,2 42,44 52,96! 0,104");
            // A board of 6 by 6 squares of 18 units, of which those with an even sum are drawn;
            // the cloth shows through as the rest. Row 1, column 3 has sum 4 and gives a white
            // square at 0,16. The board is larger than the cloth, so each square is cut to it.
            var squares = from row in Enumerable.Range(0, 6)
                          from column in Enumerable.Range(0, 6)
                          where (row + column) % 2 == 0
                          select Dyed(Box(column * 18 - 54, row * 18 - 2, 18, 18), row % 2 == 0 ? c3 : white, cloth);
            return [new(cloth, Side: (4, 0)), .. squares, Tube("-51,95 0,102 51,95", 4, dough), Badge(1, 27, 43, 6, berry),
                Badge(0, -27, 61, 6, gold)];
        }

        /// <summary>
        /// The bear is built upright and tilted as a whole. The ears come before the head, which
        /// covers their lower halves, and the face comes after it.
        /// </summary>
        static Piece[] Teddy() => Set(24, 40, 22, 1,
        [
            .. Paired(new(Ellipse(14, 32, 8, 11, -24))), .. Paired(new(Ellipse(20, 8, 7, 12, -50))), new(Ellipse(0, 14, 18, 21)),
            Inset(Ellipse(0, 17, 11, 13)), .. Paired(Ball(15, -29, 7.4)), new(Ellipse(0, -15, 20, 17)), Inset(Ellipse(0, -9, 8, 6)),
            .. BeadEyes(9, -17, 2.2), Dyed(Ellipse(0, -11, 2.8, 2), dark), .. Bow(0, 3, 0.7, 0, berry),
        ]);

        static Piece[] StrawCoat()
        {
            // A zigzag of 17 points from -r to r: even points lie on y, odd ones 9 higher, so both
            // ends are low. Multiplying by r first keeps the division in doubles; (i - 8) / 8
            // alone would be cut to whole numbers.
            static string Ragged(double y, double r) =>
                string.Join(' ', Enumerable.Range(0, 17).Select(i => $"{r * (i - 8) / 8},{y - i % 2 * 9}!"));
            // The eight ink lines start at r * (2i - 7) / 8 and y - 9, which are exactly the
            // notches of Ragged. Change the number of points or the depth there and these must
            // follow.
            static Piece Thatch(double y, double r, string on) => new(
                $"{-r * 0.6},{y - 36}! {Ragged(y, r)} {r * 0.6},{y - 36}!", on,
                [.. Enumerable.Range(0, 8).Select(i => (Line)$"{r * (2 * i - 7) / 8},{y - 9},.5 {r * (2 * i - 7) / 11},{y - 30},0")]);
            // Lowest tier first. Each is 36 high and they are 28 apart, so every tier overlaps the
            // one below by 8.
            return [Thatch(88, 56, c1), Thatch(60, 49, dough), Thatch(32, 42, c1), Tube("-26,-2 0,2 26,-2", 3, c3)];
        }

        /// <summary>
        /// The studs are spread around 0,0 and only then moved down by 22 to the disc's centre;
        /// moving them first would turn them about the wrong point. Their distance of 50.5 is 56 -
        /// 11 / 2, the middle of the broad hoop.
        /// </summary>
        static Piece[] SunDisc() =>
        [
            new(Cut(Star(0, 22, 80, 0.66, 14), Ellipse(0, 22, 48)), c3), Hoop(0, 22, 56, 11, c1), Hoop(0, 22, 40, 4),
            .. Around(8, Ellipse(0, -50.5, 4)).Select(stud => Inset(Moved(stud, 0, 22), gold)),
        ];

        static Piece[] SnailShell()
        {
            // A spiral around 36,42: each point turns 0.8 radians further and lies 2.2 further
            // out, from 39,42 to a radius of 38.2 after about two turns.
            var turns = Enumerable.Range(0,
                17).Select(i => $"{36 + (3 + i * 2.2) * Math.Cos(i * 0.8)},{42 + (3 + i * 2.2) * Math.Sin(i * 0.8)}");
            var (shell, spiral) = (Ellipse(32, 40, 42, 40), string.Join(' ', turns));
            // The last point of the spiral falls just outside the shell, so the wire is cut to the
            // shell's outline.
            return [new(shell, Side: (5, 4)), Inset(Meet(shell, Wire(spiral, 3.4))), Frond(58, 10, 18, 50),
                Badge(Flowers, 58, 10, 7, white)];
        }

        /// <summary>
        /// The thread hangs at x = 62, and the spider's legs are mirrored about that same line, not
        /// about the middle of the back. Its body comes last and hides the roots of the legs.
        /// </summary>
        static Piece[] Cobweb() =>
        [
            new(Even("0,-4 22,2 44,40 70,78! 50,78 40,98! 22,90 0,106!"), Side: (4, 0)),
            .. Paired(Dyed(Merged(Seams("4,0 68,77 | 2,0 40,96 | 0,84! 16,72 32,77! 38,62 55,62! | 0,58! 11,50 22,53! 27,42 38,42!", 0.8)),
                white)),
            Tube("62,78 62,96", 0.7, white),
            .. Paired(Dyed(Merged(Seams("62,101 69,95 72,99 | 62,102 70,102 72,107 | 62,103 67,108 67,112", 0.7)), dark), 62),
            Ball(62, 102, 5.4, c3),
        ];

        /// <summary>
        /// The tanks cover the lower parts of their valves, and the two belts come last because
        /// they run across both tanks.
        /// </summary>
        static Piece[] AirTanks() =>
        [
            Tube("28,4 46,-2 56,20 48,50 54,66", 2.4, dark), Ball(55, 70, 7, steel), Ball(55, 70, 4.4, white),
            .. Paired(new(Slab(22, -2, 12, 12), steel)),
            .. Paired(new(Slab(14, 6, 28, 64, 13), Side: (4, 0), Shine: ["20,18,0 19,36,1.6 20,56,0"])), new(Slab(-43, 24, 86, 8), c3),
            new(Slab(-43, 48, 86, 6), c3),
        ];

        static Piece[] Pelt() =>
        [
            new(Ribbon("0,70,5 14,98,11 38,112,9 56,106,0"), c3),
            .. Paired(new(Ribbon("24,60,10 42,78,7 48,92,7"), Ink: Seams("46,98 45,92 | 51,97 50,91"))),
            new(Even("0,-4 28,0 44,30! 36,30! 44,54! 35,52! 38,76! 24,72! 16,88! 0,80!"), Side: (4, 1)),
            new(Even("0,-8 30,-6 48,6! 40,8! 48,22! 36,20! 34,32! 22,26! 0,34!"), c3),
        ];

        static Piece[] Banners()
        {
            // The flag stands upright on a pole from 0,0 and is then turned about its foot at
            // 6,56. The pole follows the cloth, so it covers the cloth's inner edge.
            static Piece[] Flag(double degrees, string on) => Set(6, 56, degrees, 1,
                new Piece("0,-92! 16,-84 36,-70! 18,-62 0,-50!", on), Ball(12, -72, 5, white), Tube("0,0 0,-96", 1.8, wood),
                Jewel(0, -99, 4, gold));
            // Two flags, at 42 and 74 degrees, are mirrored piece by piece, which makes four.
            return [.. Flag(42, c3).Concat(Flag(74, c1)).SelectMany(piece => Paired(piece))];
        }

        static Piece[] Balloons()
        {
            // The cord runs from 0,40 to y + 18, the lowest point of a ball of radius 18. For
            // -86,-26 it bends at -60.2,28.2 and ends at -86,-8. The ball comes last and covers
            // the top of the knot.
            static Piece[] Balloon(double x, double y, string on) =>
            [
                Tube($"0,40 {x * 0.7},{y * 0.3 + 36} {x},{y + 18}", 0.8, white), Inset(Even($"0,{y + 16}! 4,{y + 23}!", x), on),
                Ball(x, y, 18, on),
            ];
            return [.. Balloon(-86, -26, c1), .. Balloon(-60, 14, gold), .. Balloon(102, -34, c3), .. Balloon(92, 0, berry),
                .. Balloon(62, 16, c1)];
        }

        /// <summary>
        /// The bands have the same top and height as the rolled mat, 62 and 17, so they go right
        /// round it; move them together.
        /// </summary>
        static Piece[] HikersPack() =>
        [
            .. Paired(new(Slab(26, 26, 18, 30, 5), c3, Seams("26,35 44,35"))),
            new(Slab(-32, 2, 64, 62, 12), Side: (5, 1), Ink: Seams("-32,22 0,28 32,22")),
            new(Slab(-46, 62, 92, 17, 8), leaf), .. Paired(Inset(Box(28, 62, 5, 17), wood)), new(Slab(-42, -6, 84, 15, 7), white),
            Tube("44,28 52,38", 1.2, dark), Ball(53, 48, 10, steel), Inset(Slab(-54, 38, 12, 14, 3), berry),
        ];

        /// <summary>
        /// The drums' centres lie about 71 to 72 units from the hoop's centre at 0,16, so they sit
        /// on the hoop and hide it where they cross. Each drum is drawn at 0,0 and then set on its
        /// point.
        /// </summary>
        static Piece[] Drums() =>
        [
            Hoop(0, 16, 74, 5, c3),
            .. Curve.Points("-71,6 -62,50 -30,81 71,6 62,50 30,81").SelectMany(at =>
                Set(at.X, at.Y, 0, 1, Ball(0, 0, 15), Inset(Ellipse(0, 0, 10.6), white), Badge(6, 0, 0, 7.4, gold))),
        ];
    }
}
