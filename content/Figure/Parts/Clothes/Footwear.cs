/*
 * Builds footwear drawings, each as an array of Piece values on a grid whose y grows downwards to
 * a ground line near 53. All hands out one delegate per drawing, and the Piece array is built only
 * when a delegate is called. Array order is paint order, so blades, studs, fins and flames that
 * belong behind the foot come first, while faces, buckles and soles come last. Shoe, Shaft and
 * Sock supply outlines that several drawings start from. Nothing is kept between calls, so
 * drawings can be built in whatever order.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Shoes
{
    /// <summary>Shoes for sports, trades and costumes.</summary>
    static class Footwear
    {
        /// <summary>
        /// The drawing methods are private, so this list is the only way to reach them from outside
        /// the class, and a new one stays unseen until it is added here. Each read makes a fresh
        /// array of delegates but draws nothing.
        /// </summary>
        public static Func<Piece[]>[] All =>
        [
            IceSkates, Clogs, Gladiator, Flippers, MoonBoots, GlassSlippers, HikingBoots, Hooves, FootballBoots, SharkSlippers, RocketBoots,
            Moccasins, ClownShoes, FlipFlops, BuckledBoots, BirdFeet, CatSocks, Spats, LeafShoes, RobotFeet, DuckBoots, Bandaged,
            PilgrimShoes, DragonFeet, Wedges, InlineSkates, Spurs,
        ];

        static Piece Shoe(string on = c1) => new(low, on, Shine: [toeShine]);
        /// <summary>
        /// A smaller top gives a taller leg: BuckledBoots passes 6 for a high boot and HikingBoots
        /// 32 for a short one.
        /// </summary>
        static Piece Shaft(double top, string on = c1) => new(Boot(top), on, Shine: [toeShine]);
        /// <summary>
        /// Only the upper edge follows top, dipping 1.4 in the middle, so Sock(20) runs through
        /// 0,21.4. The lower points stay at 34 and 46, so top has to remain well below 34 or the
        /// outline folds over itself. It ends at the ankle, so the caller must draw the foot.
        /// </summary>
        static Piece Sock(double top, string on = white) =>
            new($"-6.2,{top}! 0,{top + 1.4} 6.1,{top}! 5,34 4.8,46! -5,46! -5.2,34", on, Side: (2, 0));

        /// <summary>
        /// The blade and its two posts come first so that the boot, which reaches down to 48.6,
        /// covers the post tops at 48.
        /// </summary>
        static Piece[] IceSkates() =>
        [
            Tube("-8,48 -8,53", 1, steel), Tube("3,48 3,53", 1, steel), Tube("-14,49 -15,52 -11,53.4 8,53.4", 1.3, steel),
            new("-6.6,26! 6.6,26! 6.4,38 7,48.6! -12,48.6! -13,45 -7.4,40.6 -6.4,36"), Lace(-2, 33), Lace(-2, 37), Lace(-3.6, 41),
            Fur(-5.4, 5.4, 25, 2.4, c3),
        ];

        static Piece[] Clogs() =>
        [
            Sock(30, c3), new("7,41! 8,47 6,52.4! -8,52.4 -15,48 -17,41! -11,42 -5,38.6! 0,42", wood, Shine: ["-13,45,0 -9,44,.8 -6,42,0"]),
            Badge(1, -4, 46.6, 3.8),
        ];

        /// <summary>
        /// The first number of each band shrinks from 6.0 to 4.6 as the leg narrows. The beads are
        /// listed separately, each 1.6 below its band (14 gives 15.6, 35 gives 36.6), so a moved
        /// band needs its bead moved too.
        /// </summary>
        static Piece[] Gladiator() =>
        [
            Tube("-.6,14 -1,40 -6,46", 1.3),
            .. new[] { (6.0, 14), (5.7, 21), (5.0, 28), (4.6, 35) }.Select(band => Strap(band.Item1, band.Item2, c1)),
            Tube("-8,45.6 -5,51", 1.4), Tube("-3,42 4,50", 1.4), .. Dotted("-1,15.6 -1,22.6 -1,29.6 -1,36.6", (x, y) => Bead(x, y, 1.5)),
            Inset(Slab(-13, 50, 19, 3, 1.4)),
        ];

        static Piece[] Flippers() =>
        [
            new("4,44! -6,41! -21,40! -19.2,45 -22,48! -18.8,50.4 -19,54! 4,52.4!", Ink: Seams("-20,48 -4,47 | -19.4,42 -4,44")),
            new("-5,38! 0,40 5.4,38! 7,46 6,52.4! -5,52.4! -8,46", c3),
        ];

        /// <summary>
        /// The rolls are stacked from the ankle up and overlap by 1: they span 30 to 39, 22 to 31
        /// and 15 to 23. Without the overlap, gaps would open between them.
        /// </summary>
        static Piece[] MoonBoots() =>
        [
            new("-8,36! 8,36! 9,50! -14,50! -15,45 -9,40"), new(Slab(-9, 30, 18, 9, 4.4), white), new(Slab(-9.4, 22, 18.8, 9, 4.4)),
            new(Slab(-9, 15, 18, 8, 4), white), new(Slab(-15.4, 48, 24.6, 5.4, 2.6), c3), Dyed(Star(1, 43.4, 3.6), gold),
        ];

        static Piece[] GlassSlippers() =>
        [
            Inset("3,45! 6.6,43! 5.6,53! 3.6,53!", steel),
            new("5,39! 7,43 3,48 -4,52.4 -15,52.4! -9,45.6! -4,47.6 1,45", Shine: ["-11,51,0 -4,50,.9 3,45,0"]),
            Strap(4.2, 36, white, 1), Jewel(-8, 46, 3, white), Badge(15, 7, 34, 4, gold),
        ];

        /// <summary>
        /// The sock starts at 24 and the shaft at 32, which leaves 8 units of sock showing above
        /// the boot.
        /// </summary>
        static Piece[] HikingBoots() =>
        [
            Sock(24, c3), Strap(6.4, 25, white, 2.2), Shaft(32), Inset("-14,50! -13,45 -9,42.6 -6,45 -6,50!", wood),
            Inset("1,50! 3,43 7,41! 7,50!", wood),
            Dyed(Wire("-6,35! -1,37! -7,39! -2,42!", 0.6), berry),
            Inset("-14.6,48.6! 7.6,48.6! 7.4,53! 3,53! 2,51.6! 0,53! -4,53! -5,51.6! -7,53! -13.6,53!", dark),
        ];

        /// <summary>
        /// The hoof goes first because the ragged lower edge of the fur, between 42 and 47, has to
        /// hang over the hoof's top at 42.
        /// </summary>
        static Piece[] Hooves() =>
        [
            new("-7,42! 6,42! 8,52.6! -13,52.6!", c3, Seams("-6,46 -8,53", 0.6)),
            new("-6.4,16! -3,19! 0,15! 3,19! 6.4,16! 6,30 9,44! 5,42! 2,47! -2,43! -6,47! -8,44! -12,46! -6.4,32",
                Ink: Seams("-2,28 -3,35 | 2,32 3,38")),
        ];

        /// <summary>
        /// The studs use only x from the dots, centred by the 1.4 offset, and always span 49 to 54.
        /// The boot follows and ends at 50.4, hiding their tops.
        /// </summary>
        static Piece[] FootballBoots() =>
        [
            Sock(8, c3), Strap(6.2, 11, white, 1.2), Strap(6, 15, white, 1.2),
            .. Dotted("-10,52 -5,52 4,52", (x, y) => Inset(Slab(x - 1.4, 49, 2.8, 5, 1), steel)),
            new("-5.6,39! 0,41 5.4,38.4! 7,45 6.4,50.4! -12,50.4! -14.6,47.6 -11.6,44.4 -7.4,42.4"), Dyed(Emblem(6, 0, 45.6, 4), gold),
            Lace(-5, 43),
        ];

        static Piece[] SharkSlippers() =>
        [
            new("4,46! 8,36! 9,43! 12,46! 6,50!"), new("-9,42! -7,34! -2,41!"), new("7,42! 7,49 3,52.6 -12,52.6 -17,45! -10,40.6 0,42"),
            Inset("-16,47.6! -5,47! -8,51.6 -13,51.6", c3),
            Dyed("-15,47.6! -13.4,50.4! -11.6,48! -10,50.4! -8.4,48! -7,50! -6,47.2!", white),
            Ball(-9.6, 44, 1.7, white), Dyed(Ellipse(-10, 44, 0.9), dark),
        ];

        /// <summary>
        /// The flame and the fin are painted before the shaft, so they seem to come from behind the
        /// heel.
        /// </summary>
        static Piece[] RocketBoots() =>
        [
            .. Set(8.4, 40, 172, 0.42, Blaze(0, 0, 1, berry)), new(Even("0,20! 3.6,27 3.6,40! 0,40", 8), steel), Shaft(22),
            Strap(7, 23, c3, 2.2),
            Ball(-1, 33, 3, gold), Inset("-14,50! -13,45 -9,42.6 -6,45 -6,50!", steel), Sole(c3),
        ];

        /// <summary>
        /// Range(-2, 5) gives -2 to 2, so the fringe starts at x -6 to 6 and ends at -7 to 7,
        /// spreading slightly as it falls. The strap comes after it to finish the top edge.
        /// </summary>
        static Piece[] Moccasins() =>
        [
            Shaft(28), .. Enumerable.Range(-2, 5).Select(i => Tube($"{i * 3},30 {i * 3.5},39", 1.4, c3, flat: true)),
            Strap(7.2, 28, dough, 2),
            .. Dotted("-10,46 -6.6,45 -3.2,46", (x, y) => Bead(x, y, 1.4, white)), Sole(dough),
        ];

        static Piece[] ClownShoes()
        {
            // The sock is kept because its own outline is also handed to Stripes; a change to its
            // height then reaches both.
            var sock = Sock(20);
            return
            [
                sock, Stripes(sock.Fill.Path, 23, 6, 1.4, 3, 1),
                new("6,38! 7.4,46 6.6,51! -14,51! -19,44 -14,37 -6,41 0,40", Shine: ["-16,44,0 -14,40,1.2 -10,40,0"]),
                Ball(-4, 39, 3.4, berry), Inset(Slab(-18, 49.6, 25, 3.4, 1.6), gold),
            ];
        }

        static Piece[] FlipFlops() =>
            [Inset(Slab(-14, 50, 21, 3.6, 1.8)), Tube("-8,50 -5,45 3,50", 1.5, c3), .. Flower(-6, 44.6, 5.4)];

        /// <summary>
        /// SelectMany keeps each strap directly before its hoop, which sits 1.4 lower. The cast is
        /// needed because a collection expression has no type of its own from which the result type
        /// could be inferred.
        /// </summary>
        static Piece[] BuckledBoots() =>
        [
            Shaft(6), .. new[] { 12, 21, 30 }.SelectMany(y => (Piece[])[Strap(7.3, y, c3, 1.8), Hoop(-2, y + 1.4, 2.8, 1.3, steel)]),
            Inset("-14.6,47! 7.6,47! 7.6,53! 2,53! 1,51! -1,53! -14,53!", dark),
            Dyed(Puffs("-11,49.6,.9 -7,49.6,.9 -3,49.6,.9 5,49.6,.9"), steel),
        ];

        /// <summary>
        /// Leg and toes are joined into one shape, so no outline crosses where they meet. The
        /// feathers follow, and the strap comes last to cover their roots at 17 and 18.
        /// </summary>
        static Piece[] BirdFeet() =>
        [
            new(Join(Wire("0,28 0,47", 5), Ribbon("0,47,4 -9,45,3 -16,46,1"), Ribbon("0,49,4 -9,50,3 -17,52,1"),
                Ribbon("0,49,3 6,50,2.4 10,52,1")), gold,
                Repeated("-5,35 5,35", 3, 0, 4), (1, 1)),
            Frond(-3, 18, 16, 196, c3), Frond(3, 18, 16, 164, c3), Frond(0, 17, 18, 180, c1, 0.34), Strap(6, 17, c1, 2),
        ];

        /// <summary>
        /// Joining the sock to the low shoe outline avoids a seam at the ankle. The toe patch is
        /// made from that same outline, so its edge keeps to the shoe if low changes.
        /// </summary>
        static Piece[] CatSocks() =>
        [
            .. Paired(new("1.6,8! 6,0! 6.6,10!")), new(Join(Sock(6).Fill.Path, Shape(low))), .. Paired(Ball(2.8, 12.6, 1.9, white)),
            Dyed(Puffs("-2.8,12.6,.9 2.8,12.6,.9"), dark), Dyed(Heart(0, 16.4, 0.3), berry),
            Inset(Meet(Shape(low), Ellipse(-12, 49, 7)), c3, Seams("-11,52 -11,49 | -8,52 -8,49", 0.3)),
        ];

        static Piece[] Spats() =>
        [
            Shoe(), Sole(dark), new("-6,27! 0,28.4 6,27! 6,38 7.4,48! -1,46 -9,46! -6,39", white), Strap(6, 27.4, c3, 1.2),
            .. Buttons(2, 33, 4, 3, dark, 1.1),
        ];

        static Piece[] LeafShoes() =>
        [
            Tube("-4,38 4,33 -4.6,27 5,21", 1, leaf), Frond(4, 22, 9, 30), Frond(2, 51, 20, 14, c3, 0.3), Frond(7, 49, 26, -82, c1, 0.22),
            Frond(-2, 46, 14, -30), Badge(Flowers, -1, 44, 3.6, white),
        ];

        /// <summary>
        /// The steel ankle spans 30 to 44 and is painted first, so the shin, ending at 32, and the
        /// foot, starting at 41, both overlap it.
        /// </summary>
        static Piece[] RobotFeet() =>
        [
            new(Slab(-5, 30, 10, 14), steel, Repeated("-5,35 5,35", 2, 0, 3)), new("-6.4,10! 6.4,10! 8.6,32! -8.6,32!"),
            Inset(Slab(-3.6, 15, 7.2, 11, 1)),
            new("-14.6,52.6! -14.6,47! -8,41! 8,41! 8,52.6!"), Ball(2, 45, 3.4, gold), Inset(Box(-14.6, 49.6, 22.6, 3.2), steel),
        ];

        static Piece[] DuckBoots() =>
        [
            Shaft(26), Strap(7, 26.4, c3, 1.8), Inset("-7,45! -13,44 -18,46 -16,50 -7,50!", gold, Seams("-17,47.4 -9,47.6", 0.3)),
            Ball(-4.6, 40, 2.6, white),
            Dyed(Ellipse(-5.2, 40, 1.2), dark), Frond(0, 45, 10, 56, white, 0.34), Sole(gold),
        ];

        /// <summary>
        /// Five wraps climb the leg in steps of 4.2, less than their height of 5.2, so neighbours
        /// overlap. The expression i % 2 * 22 - 11 tilts them by -11 and 11 degrees in turn, and
        /// the pivot moves up with each wrap: i = 1 starts at 32.8 and turns about 0,34.8. The
        /// loose end is painted first, behind them.
        /// </summary>
        static Piece[] Bandaged() =>
        [
            Tube("4,26 9,31 8,38 11,43", 1.6, c3, flat: true),
            Inset("-4.4,41! 4.6,41! 5.4,48 3,52.6! -6,52.6! -7.6,45!", white, Seams("-6,46 4,51 | -5,52 4,44")),
            .. Enumerable.Range(0, 5).Select(i => Inset(Turned(Slab(-5.8, 37 - i * 4.2, 11.6, 5.2, 1.4), i % 2 * 22 - 11, 0, 39 - i * 4.2),
                i % 2 == 0 ? c1 : white)),
        ];

        /// <summary>
        /// The buckle is a plate of 8 by 7 with a hole of 3.6 by 2.6, which leaves a rim of 2.2 on
        /// each side.
        /// </summary>
        static Piece[] PilgrimShoes() =>
        [
            Sock(12), Strap(6.2, 14, c3), .. Bow(4, 16, 0.3, 0, c3), new("-7,43! -8,34! -2,36! 0,42!"),
            new("-6,40! 0,42 5.6,39.4! 7,45 6.4,52.6! 1.6,52.6! 1,49.6! -3,52.4 -14.6,52.4! -14.6,47! -9,44"),
            Inset(Cut(Slab(-9.6, 41, 8, 7, 1), Box(-7.4, 43.2, 3.6, 2.6)), gold),
        ];

        /// <summary>
        /// The spines come before the leg, which hides their inner edge; the claws come after the
        /// foot. Both are worked out from one anchor point: the spine at 6,26 becomes 6,23 12,24
        /// 6,30.
        /// </summary>
        static Piece[] DragonFeet() =>
        [
            .. Dotted("6,26 6,33 6.6,40", (x, y) => Inset($"{x},{y - 3}! {x + 6},{y - 2}! {x},{y + 4}!")),
            new("-6.6,22! -3,25! 0,20! 3,25! 6.6,22! 7,36 8,46 6,52.4! -11,52.4! -12,45 -7,39",
                Ink: Seams("-4,30 -2,32 0,30 | 0,35 2,37 4,35 | -5,38 -3,40 -1,38")),
            .. Dotted("-10,46 -6,48 -1,48", (x, y) => Inset($"{x + 2},{y}! {x - 3},{y - 0.6} {x - 6.4},{y + 5}! {x + 1},{y + 4}!", white)),
        ];

        static Piece[] Wedges() =>
        [
            Inset("6,44! 6.4,53! -13,53! -13,50.4! -4,50", dough, Seams("-2,51.4 6,50.6 | 2,48.6 6,47.6", 0.3)),
            new("-12,50! -9,44.6 -5,43! -2,49.4!"),
            Tube("-4,31 4,36", 1, c3), Tube("4,31 -4,37 5,44", 1, c3), .. Bow(2, 30, 0.42),
        ];

        /// <summary>
        /// The wheels stand 5.6 apart. The rail, from 46 to 49.4, is painted over their upper part,
        /// and the boot then covers the top of the rail.
        /// </summary>
        static Piece[] InlineSkates() =>
        [
            .. Dotted("-11.4,50.6 -5.8,50.6 -.2,50.6 5.4,50.6", (x, y) => Ball(x, y, 2.9, gold)), Inset(Slab(-12, 46, 18, 3.4, 1), steel),
            new("-7,24! 7,22! 7,36 7.4,46.6! -12,46.6! -13,43 -7.4,38.6"), Strap(7.4, 27, c3, 1.8),
            Tube("-8,38 2,43", 1.8, white, flat: true),
        ];

        /// <summary>
        /// It has its own outline instead of Shaft, because the upper edge dips to a point at 0,14.
        /// </summary>
        static Piece[] Spurs() =>
        [
            new("-7.4,10! -3.9,9.7 0,14! 3.9,9.7 7.4,10! 6.6,36 7,45 5.6,53! 1,53! 1,50! -4,52 -17,51! -12,45 -7,40 -6.6,34", Shine: [toeShine]),
            Inset("-7,17! 0,21! 7,17! 6.8,26! 0,30! -6.8,26!"), Inset("-17,51! -13,46! -10,51.6!", steel),
            Tube("-6,41 0,44 8,44", 1.2, wood),
            Inset(Star(9.6, 44, 4.4, 0.5, 6), gold),
        ];
    }
}
