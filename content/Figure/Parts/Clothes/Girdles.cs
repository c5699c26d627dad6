/*
 * Builds belt drawings, each as an array of Piece values painted first to last, on a grid where y
 * grows downwards and the belt lies at roughly -16 to -6. All offers the drawings as delegates, so
 * pieces are made only on call. Many drawings begin with Leather and hang things over it, while
 * others bring their own sash or cord. Where something is tucked behind the belt, it is listed
 * before it.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Belts
{
    /// <summary>Belts and the things that are carried on them.</summary>
    static class Girdles
    {
        /// <summary>
        /// Being private, the methods can be reached from outside only through this list, so a new
        /// belt has to be entered here.
        /// </summary>
        public static Func<Piece[]>[] All =>
        [
            Obi, Skulls, Quiver, Player, Horn, Dagger, WalletChain, Cummerbund, Shells, Lasso, Harness, Cogs, Butterfly, Canteen, Snake,
            Basket,
            Planets, Brushes,
        ];

        static Piece Leather(string on = c1) => new(beltLine, on, Side: (2.4, 0));
        /// <summary>
        /// An outer square of 8 less an inner one of 4 leaves a frame 2 wide. Both are placed from
        /// x, so the default -0.6 spans -4.6 to 3.4; Quiver and Canteen pass 4 and 6 to keep clear
        /// of the load on the left.
        /// </summary>
        static Piece Buckle(double x = -0.6) => Inset(Cut(Slab(x - 4, -15.6, 8, 8, 1.4), Box(x - 2, -13.6, 4, 4)), gold);

        static Piece[] Obi() =>
        [
            new(Even("0,-30 14.6,-32! 15.4,-12! 0,-10", -0.4)), Strap(14.4, -32, white, 1.4), Strap(15.2, -22, c3, 1.3),
            Tube("-2,-20 -5,-6", 0.9, c3), Inset(Even("1,-7! 2.6,1!", -5)), Badge(Flowers, -1, -20.6, 4.6, gold),
        ];

        static Piece[] Skulls() =>
        [
            Leather(), .. Paired(Inset(Join(Wire("0,-11 9,-16", 1.4), Wire("0,-11 9,-6", 1.4), Puffs("9,-16,2.2 9,-6,2.2"))), -0.6),
            Inset(Join(Ellipse(-0.6, -12, 6.4, 5.6), Slab(-4.2, -9, 7.2, 6)), white, Seams("-1.8,-5.6 -1.8,-3 | .6,-5.6 .6,-3", 0.3)),
            Dyed(Puffs("-3.2,-11.6,1.7 2,-11.6,1.7"), dark),
        ];

        /// <summary>
        /// The parts inside Set are drawn round their own origin and then placed together. The two
        /// fronds precede the case, so their lower ends vanish into it.
        /// </summary>
        static Piece[] Quiver() =>
        [
            Leather(c3), Buckle(4), .. Set(-11, -4, -24, 1,
                Frond(-2, -11, 11, -10, berry), Frond(2, -11, 12, 8, white), new(Slab(-4.6, -12, 9.2, 26, 3)), Strap(5.2, -10, gold)),
        ];

        /// <summary>
        /// The cable ends at -5,-16, just inside the case that starts at -17 and is painted over
        /// it.
        /// </summary>
        static Piece[] Player() =>
        [
            Leather(c3), Tube("-5,-16 2,-26 -4,-40 0,-56", 0.6, white), new(Slab(-13, -17, 15, 19), Side: (1.4, 0)),
            Inset(Slab(-11, -14.6, 11, 7, 1), white),
            Dyed(Puffs("-8,-11,1.5 -3,-11,1.5"), dark), Dyed("-7,-5.4! -3,-3! -7,-.6!", gold),
        ];

        static Piece[] Horn() =>
        [
            Tube("11,-56 0,-34 -12,-10", 1.4, c3), new(Ribbon("-14,-10,5.6 -5,1,4 7,1,2.4 13,-6,1", flat: true)),
            Tube("-18,-6 -10,-14", 1.7, gold),
            Tube("-4,-2.6 -5,5", 1.2, gold), Ball(13, -6, 2, gold),
        ];

        /// <summary>
        /// The dagger is listed before the sash, so the sash crosses it and the blade looks tucked
        /// in. Moving the sash to the front of the array would leave the dagger lying on top.
        /// </summary>
        static Piece[] Dagger() =>
        [
            .. Set(-3, -10, -30, 1, new Piece("-3,-6! 3,-6! 3.4,10 -3,21!", c3), Tube("0,-8 0,-15", 1.8, wood),
                Tube("-5,-7 5,-7", 1.4, gold), Ball(0, -17, 2.6, berry)),
            new(Even("0,-15 14.4,-18! 15.4,-9! 0,-6", -0.4), Ink: Seams("-14,-15 0,-9 15,-11 | -4,-15 14,-14", 0.3)),
        ];

        static Piece[] WalletChain() =>
        [
            Leather(), Buckle(), .. Dotted("-13,-8 -13,-4 -11.6,0 -8.6,3 -4.6,2.6 -3,-1 -4,-5", (x, y) => Ball(x, y, 2.5, steel)),
            Inset(Slab(6, -10, 4, 12, 1)), Hoop(8, 4, 4, 2.4, steel),
        ];

        static Piece[] Cummerbund() =>
        [
            new(Even("0,-26 13,-23! 15,-11! 0,-7", -0.4), Ink: Repeated("-15,-21 0,-21.6 15,-21", 3, 0, 4, 0.3)),
            Tube("-9,-16 -3,-6 5,-14", 0.7, gold),
            Ball(-9, -16, 2, c3), Ball(5, -14, 2, c3),
        ];

        static Piece[] Shells() =>
        [
            Tube("-14.6,-14 0,-9 14.4,-14", 1.2, c3), Badge(0, -11, -7, 5.6, berry), Ball(7, -10, 2, white), Ball(11, -11.6, 2, white),
            Inset(Join(Shape("-.6,-12! 6,-2! -7,-2!"), Puffs("-5,-2,2.6 -.6,0,3 4,-2,2.6")), c1, Seams("-.6,-11 -3,1 | -.6,-11 2,1", 0.3)),
        ];

        /// <summary>
        /// Two equal hoops, shifted by 2 and 1, read as coils of one rope, and the loop painted
        /// last holds them to the belt.
        /// </summary>
        static Piece[] Lasso() =>
        [
            Leather(), Ball(3, -11.4, 4, steel), Hoop(-10, 0, 8, 2.2, dough, 11), Hoop(-8, 1, 8, 2.2, dough, 11),
            Inset(Slab(-11, -15, 4.4, 8, 1)),
        ];

        /// <summary>
        /// The straps run down to -14 or end at the sides, and the belt follows so that it covers
        /// where they meet it.
        /// </summary>
        static Piece[] Harness() =>
        [
            .. Paired(Tube("10,-57 0,-40! 12,-26", 1.7, c1, true), -0.6), Tube("-.6,-40 -.6,-14", 1.7, c1, true), Leather(),
            Ball(-0.6, -40, 4.4, c3),
            Hoop(-9, -4, 4, 2.4, steel, 6), Hoop(8, -4, 4, 2.4, steel, 6), Buckle(),
        ];

        static Piece[] Cogs() =>
        [
            Leather(), Inset(Star(-10, -7, 6, 0.74, 8), steel), Inset(Star(8, -14, 5, 0.72, 7)), Inset(Star(-0.6, -12, 8, 0.78, 10), gold),
            Ball(-0.6, -12, 4.2, white), Dyed(Wire("-.6,-15 -.6,-12! 1.6,-11", 0.4), dark), Dyed(Puffs("-10,-7,1.6 9,-14,1.3"), dark),
        ];

        /// <summary>
        /// Lower wings, upper wings, spots and body are painted in that order, so the body hides
        /// where the wings join.
        /// </summary>
        static Piece[] Butterfly() =>
        [
            Leather(c3), .. Paired(Inset("0,-12! 8,-9 8,-2 3,-3", white), -0.6),
            .. Paired(new("0,-13! 6,-23 14,-23! 11,-13", Side: None), -0.6),
            .. Paired(Dyed(Ellipse(8, -18, 2), gold), -0.6), Tube("-.6,-17 -.6,-8", 1.4, dark),
        ];

        static Piece[] Canteen() =>
        [
            Leather(c3), Buckle(6), Inset(Slab(-10.6, -15, 5.2, 6, 1), steel), Ball(-8, -1, 9.4), Inset(Box(-17, -3, 18, 3.4), wood),
            Badge(8, -8, -1, 4, white),
        ];

        static Piece[] Snake() =>
        [
            Tube("-14,-19 0,-16 13,-19", 2.6), new(Ribbon("14,-13,2.8 0,-9,2.8 -13,-12,2.6 -16,-2,2 -10,8,0")),
            Dyed(Puffs("-8,-10,1.2 -1,-9,1.2 6,-10,1.2 -7,-17,1.2")),
            Tube("2,-24 -1,-29", 0.7, berry), new(Ellipse(5, -21, 5.4, 3.8, 40)), Ball(4.4, -22, 1.5, gold),
        ];

        /// <summary>
        /// The weave is two sets of three lines: level ones 3.4 apart from y -3, and upright ones 4
        /// apart from x -11. The wooden rim is painted last, over the top edge at -7.
        /// </summary>
        static Piece[] Basket() =>
        [
            Leather(), Frond(-12, -10, 11, -24), Ball(-9, -9, 3.6, berry), Ball(-3.6, -9, 3.4, c3),
            new("-16,-7! 2,-7! 0,7! -14,7!", dough,
                [.. Repeated("-16,-3 2,-3", 3, 0, 3.4, 0.3), .. Repeated("-11,-7 -11,7", 3, 4, 0, 0.3)]),
            Tube("-16,-7 2,-7", 1.4, wood),
        ];

        static Piece[] Planets() =>
        [
            Tube("-17,-14 -19,-9 -2,-7 18,-15 15,-19", 1, gold), Ball(13, -13, 3, white), Ball(-16, -8, 4, c3), Ball(-1, -8, 6),
            Tube("-9,-5 -1,-7 7,-12", 1.1, c3), Badge(15, 9, -2, 3.6, gold),
        ];

        /// <summary>
        /// Each handle rises from -8 to 3 below its dot, so -11,-22 gives a handle ending at -19.
        /// The badges repeat the same three points by hand and must move with them. The pouch, from
        /// -12 to 2, comes later and hides the lower ends.
        /// </summary>
        static Piece[] Brushes() =>
        [
            .. Dotted("-11,-22 -6,-25 -1,-21", (x, y) => Tube($"{x},-8 {x},{y + 3}", 1.2, wood)), Badge(8, -11, -22, 3.6, berry),
            Badge(8, -6, -25, 3.6, gold),
            Badge(8, -1, -21, 3.6, leaf), Leather(c3), new(Slab(-14.6, -12, 17, 14), Ink: Seams("-9,-12 -9,2 | -3.4,-12 -3.4,2", 0.3)),
            Dyed(Puffs("-11,-3,1.8 -1,-6,1.4"), white),
        ];
    }
}
