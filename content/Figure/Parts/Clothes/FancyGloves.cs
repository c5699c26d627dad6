/*
 * Builds gloves as lists of pieces that lie on a hand, or on its wrist. The caller picks a method
 * from All and calls it with the outline of the hand and the lines between its fingers; no piece
 * is made before that call, and no state is kept between calls. A list runs from back to front, so
 * a piece covers those named before it, and changing the order changes what shows. Coordinates are
 * those of the hand, with y growing from the wrist towards the fingertips.
 */
using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Gloves
{
    /// <summary>Each is handed the hand in one of its shapes, and the lines between the fingers.</summary>
    static class FancyGloves
    {
        /// <summary>
        /// Holds the methods themselves, in a new array at each read. They must share one signature
        /// to fit in it, which is why Corsage, Bells, RingChain and Gadget take a hand and lines
        /// but use neither.
        /// </summary>
        public static Func<SKPath, Line[], Piece[]>[] All =>
        [
            Driving, Plated, Studded, Evening, OvenMitt, Skeleton, Catcher, Puppet, Robot, Pincers, Corsage, Bells, RingChain, Webbed,
            Gadget,
        ];

        /// <summary>
        /// Grows the outline by 0.7, so that the cloth reaches a little past the skin, and draws
        /// the finger lines on it as ink. An empty array leaves the fingers unmarked, as Pincers
        /// does under its claws.
        /// </summary>
        static Piece Snug(SKPath hand, Line[] lines, string on = c1) => new(Grown(hand, 0.7), on, lines, (1.6, 0));

        static Piece[] Driving(SKPath hand, Line[] lines) =>
            [Snug(hand, lines), Inset(Ellipse(0, 24.6, 2.6, 2.8)), Strap(4.8, 19, c3, 1.6), Bead(1.6, 20.4, 1.3)];

        static Piece[] Plated(SKPath hand, Line[] lines) =>
        [
            Snug(hand, lines, steel), Inset(Even("0,21 5,21! 5.6,27! 0,30!"), c1),
            new(Even("0,4! 3,9! 8,7! 5,21! 0,23!"), steel, Seams("-6,14 0,17 6,14")),
            Jewel(0, 13, 2.6),
        ];

        /// <summary>
        /// The box spans y 15 to 30, and Meet keeps what the grown hand shares with it, so longer
        /// fingers come out bare beyond y 30.
        /// </summary>
        static Piece[] Studded(SKPath hand, Line[] lines) =>
        [
            new(Meet(Grown(hand, 0.7), Box(-12, 15, 24, 15)), Side: (1.4, 0)), Strap(5, 13, c3, 1.6), Strap(4.8, 17.4, c3, 1.6),
            .. Dotted("-3,27 0,27.6 3,27", (x, y) => Bead(x, y, 1.4, steel)),
        ];

        static Piece[] Evening(SKPath hand, Line[] lines) =>
            [Snug(hand, lines), new(Even("0,10 4.8,9! 4,21! 0,22")), .. Buttons(0, 15, 3.4, 3, white, 1.1), Fur(-4.4, 4.4, 7, 2.4, c3)];

        static Piece[] OvenMitt(SKPath hand, Line[] lines) =>
        [
            new(Join(Grown(hand, 1.6), Even("0,14 6,14! 7.4,28 5,37 0,39"), Ellipse(-7, 27, 3, 5.4, 30)),
                Ink: [.. Repeated("-10,12 10,24", 4, 0, 6, 0.25), .. Repeated("10,12 -10,24", 4, 0, 6, 0.25)]),
            Strap(6.6, 14, c3, 2), Badge(1, 0, 27, 3.6, berry),
        ];

        static Piece[] Skeleton(SKPath hand, Line[] lines) =>
        [
            Snug(hand, lines), Dyed(Merged(Seams("-1.6,24 -3,29 | 0,24.4 0,30 | 1.6,24 3,29", 0.7)), white, hand),
            Dyed(Puffs("-1.4,22,1.2 1.4,22,1.2 -3,31.6,.8 0,32.6,.8 2.8,31.6,.8"), white, hand), Strap(4.6, 17.6),
        ];

        static Piece[] Catcher(SKPath hand, Line[] lines) =>
        [
            new(Join(Grown(hand, 1.2), Ellipse(0, 28, 8), Wire("-5,28 -9,33", 2.8), Wire("-3,30 -3.6,38", 2.6), Wire("1,30 1.4,39", 2.6),
                Wire("5,30 6,37", 2.6)),
                Ink: Seams("-1,33 -1,40 | 3.6,33 4,39")),
            Strap(5.4, 19.6, c3, 2), Ball(0, 28.6, 4, white), Dyed(Wire("-1,25.4 .6,28.6 -1,31.8", 0.4), berry),
        ];

        /// <summary>
        /// The ears come first, so that the head covers their inner halves. The pupils at x -2.8
        /// and 2.8 must follow the eyes, which Paired makes from the one at x 3.
        /// </summary>
        static Piece[] Puppet(SKPath hand, Line[] lines) =>
        [
            .. Paired(new(Ellipse(6.6, 23, 3.2), c3)), new(Join(Grown(hand, 0.7), Even("0,12 5,12! 5.4,21 8,30 5,38 0,39.4"))),
            Strap(5.4, 12.4, c3, 1.8),
            .. Paired(Ball(3, 28, 2.5, white)), Dyed(Puffs("-2.8,28.4,1.1 2.8,28.4,1.1"), dark), Inset(Even("0,33 3.6,33! 0,37"), berry),
        ];

        static Piece[] Robot(SKPath hand, Line[] lines) =>
        [
            Snug(hand, lines, steel), Inset(Slab(-5, 21, 10, 8), c1), Ball(0, 25, 2.4, c3),
            new(Slab(-7, 12, 14, 8), Ink: Repeated("-3,14 -3,18", 3, 3, 0)),
        ];

        static Piece[] Pincers(SKPath hand, Line[] lines) =>
        [
            Snug(hand, [], c3), new("-3,23! -9,28 -7,40! -2,32!", c3),
            new("-5,20! 5,20! 9,29 6,39 -1,44! 1,36 -2,34! -6,29", Shine: ["3,24,0 6,29,1 5,35,0"]),
            Strap(5.4, 18.6, c1, 2.2),
        ];

        static Piece[] Corsage(SKPath hand, Line[] lines) =>
            [Strap(4.2, 17, c3), Frond(0, 18, 10, 40), Frond(0, 18, 10, -130), .. Flower(0, 18, 6.4)];

        /// <summary>
        /// Each bell gets its slit from its own centre: the one at 0,21 has a line from y 21.6 to
        /// 24, just past its lower rim at 23.8.
        /// </summary>
        static Piece[] Bells(SKPath hand, Line[] lines) =>
        [
            Strap(4.6, 15, c1, 2.2), Strap(4.6, 15, c3, 0.7).Flat,
            .. Dotted("-4.6,19.6 4.6,19.6 0,21", (x, y) => Ball(x, y, 2.8, gold) with { Ink = Seams($"{x},{y + 0.6} {x},{y + 3}") }),
        ];

        static Piece[] RingChain(SKPath hand, Line[] lines) =>
            [Inset(Even("0,19 4,19! 0,30!"), c1), Strap(4.4, 14, gold, 1.1), Strap(4.2, 17.6, gold, 1.6), Jewel(0, 23, 2)];

        /// <summary>
        /// The web goes under the fingers, and its corners at 9,35 and 0,40 lie close to the round
        /// tips at 8,35 and 0,39. Move a finger and its corner of the web together.
        /// </summary>
        static Piece[] Webbed(SKPath hand, Line[] lines) =>
        [
            new(Join(Grown(hand, 0.7), Shape("-4,22! 4,22! 9,35! 4,35 0,40! -4,35 -9,35!")), c3),
            new(Join(Wire("0,18 0,27", 4.6), Wire("-2,27 -8,35", 1.7), Wire("0,27 0,38", 1.7),
                Wire("2,27 8,35", 1.7), Puffs("-8,35,2.6 0,39,2.6 8,35,2.6")), Side: (1, 0)),
        ];

        /// <summary>
        /// The aerial starts at y 10, inside the case that begins at y 7, and comes first so that
        /// the case hides its foot. The screen, its trace and the two knobs must follow the case.
        /// </summary>
        static Piece[] Gadget(SKPath hand, Line[] lines) =>
        [
            Tube("5,10 9,1", 0.9, steel), Ball(9, 1, 1.7, berry), new(Slab(-6.4, 7, 12.8, 14, 3)), Inset(Slab(-4.4, 9.4, 8.8, 6.4, 1)),
            Dyed(Wire("-3.4,13! -1.4,13! 0,11! 1.4,14.4! 3.4,12.6!", 0.4), white), Dyed(Puffs("-2,18,1 2,18,1"), gold),
        ];
    }
}
