/*
 * Draws musical instruments, toys and sports gear as lists of pieces. Callers go through All or
 * Level, which hold the drawing methods as delegates, and each call builds its object again from
 * constants, with nothing remembered in between. A method uses a local variable where one outline
 * has to serve both as a piece and as the limit for a pattern laid on it. Repeated parts such as
 * strings, jingles and blades come from short sequences instead of being written out.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Weapons
{
    /// <summary>Instruments, toys and things for sport.</summary>
    static class Pastimes
    {
        public static Func<Piece[]>[] All =>
        [
            Saxophone, Recorder, Lyre, Tambourine, Maraca, Keytar, Handbell, Megaphone, Boombox, Gamepad, Pinwheel, Kite,
            YoYo, BubbleWand, WaterPistol, Football, Basketball, Paddle, HockeyStick, CheerPompom, RibbonStick, Dumbbell, Surfboard,
        ];

        /// <summary>
        /// Each name here also appears in All. Neither list is derived from the other, so a change
        /// to a method's name has to reach both.
        /// </summary>
        public static Func<Piece[]>[] Level => [Saxophone, Lyre, Handbell, Boombox, Gamepad, YoYo, Surfboard];

        /// <summary>
        /// The ribbon widens from 2 at the neck to 10 at the bell, and the two ellipses are set at
        /// 24,-3, beside its last point 24,-2, to form the opening. Move them along with that
        /// point.
        /// </summary>
        static Piece[] Saxophone() =>
        [
            Tube("-10,-44 -18,-43", 1.9, dark),
            new(Ribbon("-11,-44,2 -2,-40,2.6 0,-20,3.6 0,10,5 10,24,6 21,12,6.4 24,-2,10", true), Shine: ["-2,8,0 1,19,1.2 8,25,0"]),
            Inset(Ellipse(24, -3, 12.4, 4.6, 14)), Dyed(Ellipse(24, -3, 8, 2.2, 14), dark),
            .. Dotted("3,-28 3.6,-21 4,-14 4.4,-7", (x, y) => Bead(x, y, 2.6, c3)),
        ];

        static Piece[] Recorder() =>
        [
            new(Even("0,-54 2.4,-53! 4.8,-44 4,-34! 3.6,12! 6.4,21! 0,22"), Side: (1.6, 0)), Inset(Slab(-5, -36, 10, 4)),
            Inset(Slab(-4.6, 10, 9.2, 3.6)),
            Dyed(Join(Box(-1.8, -45, 3.6, 4), Puffs("0,-26,1.3 0,-20,1.3 0,-14,1.3 0,-8,1.3")), dark), Badge(12, 15, -48, 7, c3),
        ];

        /// <summary>
        /// The strings are given by their top x, and the lower end is drawn in to 0.8 of it, so the
        /// outer ones run from 7.5 to 6. They come first so that the crossbar and the body cover
        /// their ends.
        /// </summary>
        static Piece[] Lyre() =>
        [
            .. new[] { -7.5, -2.5, 2.5, 7.5 }.Select(x => Tube($"{x},-42 {x * 0.8},-6", 0.6, white)), Tube("-17,-42 17,-42", 2, c3),
            .. Paired(new(Ribbon("0,-3,5 -15,-10,4.4 -19,-24,3.4 -14,-40,2.8 -17,-50,2.4 -22,-48,2"), Side: (1.4, 0.6))),
            Inset(Slab(-9, -9, 18, 11, 4)),
        ];

        /// <summary>
        /// The jingles are set 18 out from 0,0 and then moved to the drum's centre at 0,-19. That
        /// puts them on the rim, between the skin's radius of 14.6 and the frame's 20. The ribbons
        /// come first and hang behind the drum.
        /// </summary>
        static Piece[] Tambourine() =>
        [
            Frond(14, -8, 22, 150, c3, 0.14), Frond(14, -8, 20, 122, c1, 0.14), new(Ellipse(0, -19, 20)), Inset(Ellipse(0, -19, 14.6), white),
            Badge(0, 0, -19, 8, c3), .. Around(6, Ellipse(0, -18, 4.6, 2.8)).Select(jingle => Inset(Moved(jingle, 0, -19), gold)),
        ];

        static Piece[] Maraca()
        {
            // Used for the head and again as the limit for its coloured band. The band runs from x
            // -14 to 14 but the head is only 12.6 to each side, so without the limit its ends
            // would stick out.
            var head = Ellipse(0, -32, 12.6, 16);
            return
            [
                new(Ribbon("0,11,2.6 0,-6,2 0,-18,3"), wood), new(head, Shine: ["-8,-38,0 -6,-43,1.2 -1,-45,0"]),
                Dyed(Wire("-14,-32 0,-30 14,-32", 5), c3, head),
                Dyed(Wire("-12,-30 -8,-33! -4,-28! 0,-33! 4,-28! 8,-33! 12,-30", 0.8), dark),
            ];
        }

        /// <summary>
        /// The lines between the white keys and the short dark keys use the same start, count and
        /// step: y -15, seven times, 5.2 apart, ending at 16.2. That keeps each dark key on a
        /// dividing line, so change both Repeated calls together. Merged turns the dark set into
        /// one shape that Dyed can fill.
        /// </summary>
        static Piece[] Keytar() =>
        [
            new("-4,-64! 5,-68! 5,-32! 17,-22! 17,30! -12,20! -12,-24! -4,-34!", Side: (2.6, 1)),
            Inset(Box(1, -20, 13, 42), white, Repeated("1,-15 14,-15", 7, 0, 5.2)),
            Dyed(Merged(Repeated("1,-15 7,-15", 7, 0, 5.2, 1.2)), dark),
            Inset(Slab(-1.6, -58, 4, 18)), .. Dotted("-6,-18 -6,-10 -6,12", (x, y) => Bead(x, y, 2.4, c3)),
        ];

        static Piece[] Handbell() =>
        [
            new(Ribbon("0,-9,3.4 0,2,2.2 0,12,2.4"), wood), Ball(0, 37, 3.8, gold),
            new(Even("0,10 8,14 11,26 16,34! 0,36"), Ink: Seams("-13,30 0,32 13,30"), Shine: ["-8,26,0 -6,18,1.3 -2,14,0"]),
            .. Bow(0, 10, 0.6, 0, c3),
        ];

        static Piece[] Megaphone() =>
        [
            new(Slab(-3, -14, 7, 24), dark), new("0,-24! 16,-27 32,-37! 32,-1! 16,-11 0,-13!", Side: (0, 3)),
            new(Slab(-10, -25, 13, 13, 4), c3),
            Inset(Ellipse(32, -19, 5.4, 18.6)), Dyed(Ellipse(33, -19, 2.6, 13), dark), Badge(0, 18, -19, 5, white),
        ];

        /// <summary>
        /// The handle and aerial come before the case, which covers their lower ends. Each speaker
        /// is written once, on the left at x -15, and Paired adds the right one.
        /// </summary>
        static Piece[] Boombox() =>
        [
            Tube("20,10 28,-10", 0.8, steel), Tube("-16,10 -13,3 0,0 13,3 16,10", 1.6, dark), new(Slab(-26, 8, 52, 28, 4)),
            .. Paired(Bead(-15, 24, 8.4, c3)), .. Paired(Bead(-15, 24, 3.8, dark)), Inset(Slab(-5, 20, 10, 9, 1), white),
            Inset(Slab(-13, 11, 26, 4, 1), white),
        ];

        static Piece[] Gamepad() =>
        [
            new(Even("0,-20 14,-21 21,-14 23,0 16,2 10,-5 0,-6", 14), Shine: ["-5,-12,0 -2,-17,1 4,-19,0"]),
            Dyed(Join(Box(-1.6, -14, 9, 3), Box(1.4, -17, 3, 9)), dark),
            .. Dotted("26,-16 30,-12.4 22,-12.4 26,-9", (x, y) => Bead(x, y, 2, c3)),
        ];

        /// <summary>
        /// Every blade is drawn from 0,0 and turned about the hub at 0,-46 by 20, 110, 200 or 290
        /// degrees. Its two triangles share the edge from 0,0 to 13,-12, which reads as a fold. The
        /// bead comes last to cover the point where all the blades meet.
        /// </summary>
        static Piece[] Pinwheel() =>
        [
            Rod(16, -44, 1.5, white),
            .. Enumerable.Range(0, 4).SelectMany(i => Set(0, -46, 20 + i * 90, 1, Inset("0,0! 0,-25! 13,-12!", c1),
                Inset("0,0! 13,-12! 13,-3 8,1"))),
            Bead(0, -46, 3),
        ];

        /// <summary>
        /// The string and its bows come before the kite, so they pass behind it. The spars cross at
        /// 31,-93, and the two insets recolour opposite quarters, top right and bottom left,
        /// leaving the others in the sail's own colour. Moving a corner means changing it in the
        /// sail and in the inset that uses it.
        /// </summary>
        static Piece[] Kite() =>
        [
            Tube("0,4 4,-30 22,-70", 0.6, white), Tube("24,-58 36,-46 32,-32 42,-20", 0.6, white), .. Bow(35, -46, 0.4, 30, c3),
            .. Bow(34, -29, 0.4, -20),
            new("36,-116! 54,-88! 23,-56! 10,-98!"), Inset("36,-116! 54,-88! 31,-93!"), Inset("10,-98! 31,-93! 23,-56!"),
            Rod(-5, 7, 2.6, wood),
        ];

        /// <summary>
        /// Two equal discs 5 apart in x give the toy its thickness; the near one is listed second
        /// and overlaps the far one.
        /// </summary>
        static Piece[] YoYo() =>
            [Tube("0,0 0,34", 0.6, white), Ball(4, 42, 12, c3), Ball(-1, 42, 12), Inset(Ellipse(-1, 42, 7), white), Badge(6, -1, 42, 5, c3)];

        static Piece[] BubbleWand() =>
        [
            Rod(12, -18, 1.8, c1), Hoop(0, -26, 9.6, 3, c1), Ball(14, -48, 10, c3), Ball(-5, -58, 6, c3), Ball(24, -68, 5, c3),
            Ball(7, -74, 3.4, c3),
        ];

        static Piece[] WaterPistol() =>
        [
            new("-3,-10! 6,-10! 3,11! -6,10!", c3), Tube("26,-14 38,-14", 2.6, gold),
            new(Slab(-4, -32, 24, 12, 6), c3, Shine: ["0,-27,0 6,-29,1 13,-29,0"]),
            new(Slab(-10, -21, 42, 13, 5), Side: (1, 2.4)), Inset(Slab(14, -10, 15, 6), white, Repeated("18,-10 18,-4", 3, 3.6, 0)),
            Badge(8, 46, -17, 3.6, c3), Badge(8, 53, -11, 2.8, c3),
        ];

        static Piece[] Football()
        {
            var ball = Ellipse(0, -19, 18);
            // Built around 0,0, with one patch in the middle and five at distance 18. That equals
            // the ball's radius, so about half of each outer patch falls outside, and passing ball
            // to Dyed below trims it off.
            var patches = Join([Star(0, 0, 6.4, 0.81), .. Around(5, Star(0, -18, 6.4, 0.81))]);
            // Each seam runs from 5 to 14 out from the centre, bridging the space between the
            // middle patch and an outer one. The seams belong to the ball's own piece, so the
            // patches that follow cover their ends.
            Line[] seams = [.. Around(5, Wire("0,-5 0,-14", 0.45)).Select(seam => Moved(seam, 0, -19))];
            return [new(ball, c3, seams, (3, 3)), Dyed(Moved(patches, 0, -19), c1, ball)];
        }

        /// <summary>
        /// Ball supplies the piece and the with expression copies it with only Ink replaced, so its
        /// other settings stay as Ball made them. The bars in the string separate four seams, each
        /// running from edge to edge of the ball.
        /// </summary>
        static Piece[] Basketball() =>
            [
                Ball(0, -19, 18) with { Ink = Seams("0,-38 1,-19 0,0 | -19,-19 0,-17 19,-19 | -13,-33 -7,-19 -13,-5 | 13,-33 8,-19 13,-5",
                    0.7) },
            ];

        /// <summary>
        /// The blade's ellipse would reach down to y -9, but Cut takes off what is below -12 to
        /// leave a flat edge. The band from -14 to -11 then covers that cut.
        /// </summary>
        static Piece[] Paddle() =>
        [
            new(Even("8,-14! 3,-6 3.4,12! 0,13"), wood), new(Cut(Ellipse(0, -27, 16, 18), Below(-12)), Side: (3, 1)),
            Inset(Slab(-9, -14, 18, 3, 1)),
            Ball(22, -46, 4.6, white),
        ];

        static Piece[] HockeyStick() =>
        [
            new("-2.6,-34! 2.6,-34! 3,46! 5,52 11,55! 32,54! 33,63! 8,64! 0,59 -2.6,48!"),
            Inset(Slab(-3.2, -36, 6.4, 18, 1), c3, Repeated("-3,-31 3,-33", 4, 0, 4)),
            Inset(Box(13, 54, 13, 10.4), white, Repeated("16,54 17,64", 3, 3.4, 0)), Inset(Slab(37, 58, 13, 6), dark),
        ];

        /// <summary>
        /// Three stars share the centre 0,-6 and shrink from 23 to 17 to 11, so each leaves the
        /// tips of the one before showing. They differ in point count, and the middle one is also
        /// turned by 12 degrees, which keeps the tips from lining up.
        /// </summary>
        static Piece[] CheerPompom() =>
        [
            new(Star(0, -6, 23, 0.72, 15), Side: (3, 3)), new(Turned(Star(0, -6, 17, 0.62, 12), 12, 0, -6), c3, Line: 0.6),
            new(Star(0, -6, 11, 0.55, 9), Line: 0.6),
        ];

        /// <summary>
        /// The streamer starts at 0,-42, the upper end of the stick, with a width of 0.6, and
        /// narrows to 0 at its far end.
        /// </summary>
        static Piece[] RibbonStick() =>
        [
            new(Ribbon("0,-42,.6 12,-58,3 32,-58,4 34,-44,1.2 22,-34,3.6 30,-22,4 48,-20,1.2 48,-4,3.6 32,6,3.6 38,22,0"), Side: (1.4, 1)),
            Rod(10, -42, 1.3, white), Rod(10, -6, 2, c3), Badge(0, 0, -43, 4.6, c3),
        ];

        static Piece[] Dumbbell() =>
        [
            Tube("-24,0 24,0", 2.2, steel), .. Paired(new(Slab(-22, -9, 6, 18), c3)),
            .. Paired(new(Slab(-17, -13, 8, 26, 3), Shine: ["-15,-9,0 -15,-4,.9 -15,2,0"])),
        ];

        static Piece[] Surfboard()
        {
            // Its second argument is the x of the centre line, so the half outline is measured
            // from x 10, where the flower also sits. The stripes run from y -84 to 56, past the
            // board's -80 to 50, and depend on this outline being passed to Dyed to stop at its
            // edge.
            var board = Even("0,-80! 13,-46 15,0 9,50! 0,44!", 10);
            return [new(board, Side: (4, 0)), Dyed(Join(Box(5, -84, 3, 140), Box(11, -84, 5, 140)), c3, board), .. Flower(10, -38, 10)];
        }
    }
}
