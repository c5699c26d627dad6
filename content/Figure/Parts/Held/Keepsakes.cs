/*
 * Builds small hand-held drawings, such as flowers, a caged bird and a bagged goldfish, as arrays
 * of Piece values. Weapons reaches them through two lists of delegates, All and Level, since the
 * drawing methods are private to the nested class; calling a delegate runs one method, which makes
 * its pieces afresh from literal coordinates. No state is kept, so the methods can run in any
 * order. Within a drawing a smaller y is higher up, and array order matters: a shape comes before
 * the details that lie on it.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Weapons
{
    /// <summary>Plants, small companions and things for a festival.</summary>
    static class Keepsakes
    {
        /// <summary>
        /// Each read makes a new array of delegates, and no Piece is built until one of them is
        /// called. A new drawing method must be added here before Weapons can reach it.
        /// </summary>
        public static Func<Piece[]>[] All =>
        [
            Rose, LilyOfTheValley, LotusLeaf, Dandelion, CherryBranch, Toadstool, Cactus, BigFish, PicnicBasket, Birdcage,
            RubberDuck, PlushRabbit, PaperLantern, LaceParasol, Sparkler, LoveLetter, PumpkinPail, PaperPlane, GoldfishBag,
        ];

        /// <summary>
        /// Each entry here is also in All, so a drawing renamed or removed there has to change here
        /// too. Delegates for the same static method compare equal, so an entry can be matched
        /// against All even though the two arrays are built separately.
        /// </summary>
        public static Func<Piece[]>[] Level => [Cactus, PicnicBasket, Birdcage, RubberDuck, PlushRabbit, PaperLantern, PumpkinPail,
            GoldfishBag];

        static Piece[] Rose() =>
        [
            Tube("0,16 1,-12 0,-36", 1.4, leaf), Frond(1, -16, 16, 56), Frond(0, -22, 14, -58), .. Paired(Frond(0, -35, 10, 100)),
            new(Ellipse(0, -52, 9, 6), Ink: Seams("-5,-52 0,-55 4,-53 0,-51")), new("12,-53! 11,-41 0,-34 -6,-38! 2,-48"),
            new("-12,-53! -11,-41 0,-34 6,-36! -1,-47", Shine: ["-9,-48,0 -8,-42,1 -4,-38,0"]), .. Bow(0, -8, 0.45, 0, c3),
        ];

        /// <summary>
        /// Each bell is outlined around its own 0,0 and then placed by Set at a point along the
        /// bent stem with a turn of -16 degrees, so one outline serves all four. The index i
        /// alternates the colour: bells 0 and 2 get one, bells 1 and 3 the other.
        /// </summary>
        static Piece[] LilyOfTheValley() =>
        [
            Frond(0, 4, 52, -16, leaf, 0.16), Tube("0,14 2,-30 12,-58 30,-60", 1.3, leaf),
            .. new[] { (30, -60), (17, -54), (12, -36), (9, -19) }.SelectMany((at, i) => Set(at.Item1, at.Item2, -16, 1,
                new Piece(Even("0,0 5.6,4 6,9 8,13! 3,11.6! 0,14!"), i % 2 == 0 ? c1 : c3, Side: (1.6, 0.6)))),
        ];

        static Piece[] LotusLeaf() =>
        [
            Tube("0,16 2,-40 -2,-96", 2, c3),
            new("-42,-88! -28,-106 0,-114 28,-108 44,-90! 30,-86 18,-90! 2,-84 -14,-89! -28,-84", Side: (4, 3),
                Ink: Seams("0,-112 -10,-102 -14,-89 | 0,-112 12,-103 18,-90 | 0,-112 -22,-103 -34,-89 | 0,-112 24,-104 36,-91")),
            Badge(8, 44, -79, 4.6, white), Ball(-16, -108, 3.6, white),
        ];

        /// <summary>
        /// The fluffy head is laid out around 0,0, because Around spreads its copies about that
        /// point, and Moved then lifts it to 0,-50. The disc has radius 14 and the twelve tufts sit
        /// 14 out, so they straddle its rim. The rays need the same shift as the head, and the bead
        /// is written straight at 0,-50; change all three together.
        /// </summary>
        static Piece[] Dandelion() =>
        [
            Tube("0,14 2,-16 0,-42", 1.3, leaf), Frond(1, -6, 18, 44),
            new(Moved(Join([Ellipse(0, 0, 14), .. Around(12, Ellipse(0, -14, 4.4))]), 0, -50), c3,
                [.. Around(12, Ribbon("0,-3,.4 0,-15,.15")).Select(ray => Moved(ray, 0, -50))]),
            Bead(0, -50, 4, c1), .. Dotted("25,-64 34,-52 36,-74",
                (x, y) => Inset(Join(Ellipse(x, y, 4, 2.4, 30), Wire($"{x},{y} {x - 3},{y + 6}", 0.7)))),
        ];

        /// <summary>
        /// The twig starts at 2,-20, right beside the branch's own point at 2,-18, and Join makes
        /// one shape of the two, so the fork is a single piece of wood rather than one stroke laid
        /// on another.
        /// </summary>
        static Piece[] CherryBranch() =>
        [
            new(Join(Ribbon("0,14,2.4 2,-18,2.2 -4,-42,1.8 4,-68,1.2"), Ribbon("2,-20,1.8 14,-34,1.5 22,-50,1.2")), wood),
            .. Flower(4, -66, 10), .. Flower(-8, -44, 11, 30), .. Flower(21, -46, 10, 14),
            .. Dotted("12,-27 -8,-59 26,-60", (x, y) => Ball(x, y, 3, c3)),
        ];

        static Piece[] Toadstool() =>
        [
            new(Ribbon("0,8,5.6 1,-16,4.4 0,-40,4"), white), Inset(Even("5,-30! 9,-21! 0,-19"), white), new(Ellipse(0, -39, 25, 5.4), c3),
            new(Even("0,-68 19,-60 28,-41! 0,-41"), Side: (4, 1)), Dyed(Puffs("-14,-51,4.4 0,-60,4 13,-50,5 -2,-47,2.4 -11,-60,1.8")),
        ];

        static Piece[] Cactus() =>
        [
            new(Join(Wire("0,-12 0,-38", 7), Wire("-4,-24 -13,-27 -14,-35", 3.4), Wire("4,-20 13,-23 14,-30", 3.4)), leaf),
            Smiley(0, -30, 0.8),
            .. Petals(4, -45, 5.6), new(Even("10,-12! 7.6,3!")), new(Slab(-12, -15, 24, 6)),
        ];

        static Piece[] BigFish()
        {
            // Held in a variable because it is used twice: as the fish's own outline and as the
            // third argument of Dyed, which keeps the white belly inside it. The belly's straight
            // left edge at x -14 lies beyond the body's widest x of -12, so it relies on that
            // limit.
            var body = Even("0,-68! 12,-52 12,-30 3,-2!");
            return
            [
                new(Even("3,-5! 13,14! 0,8!"), c3, Seams("-1,0 -6,10 | 1,0 6,10")), new("10,-48! 21,-36! 9,-22!", c3),
                new(body, Ink: [.. Seams("-12,-47 0,-43 12,-47"), .. Repeated("0,-36 3,-33 6,-36", 3, -1, 7)]),
                Dyed("-14,-46! -6,-43 -4,-22 0,0! -14,0!", white, body), Bead(3, -54, 3.4, white), Dyed(Ellipse(3, -54, 1.6), dark),
            ];
        }

        /// <summary>
        /// The food comes before the basket so that the basket covers its lower part. The weave is
        /// two sets of stepped lines: three rows at y 26, 30.6 and 35.2, and five uprights from x
        /// -14 to 14 in steps of 7, which keeps them centred.
        /// </summary>
        static Piece[] PicnicBasket() =>
        [
            Tube("-16,22 -12,6 0,0 12,6 16,22", 1.8, wood), Ball(-7, 18, 6, berry), Tube("4,20 12,8", 4, dough),
            new(Even("21,20! 18,34 13,39!"), Ink: [.. Repeated("-21,26 21,26", 3, 0, 4.6), .. Repeated("-14,20 -14,39", 5, 7, 0)]),
            Inset("-22,19! 8,19! -7,32!"), Dyed(Puffs("-13,22,1.2 -7,27,1.2 -2,22,1.2"), white),
        ];

        /// <summary>
        /// The bird is listed before the bars so that they cross in front of it. Each width w gives
        /// one bent wire outline: for 17 it passes 13.6,15 on its way to 17,28 and then drops to
        /// 17,44, where the base slab, starting at y 41, covers the ends.
        /// </summary>
        static Piece[] Birdcage() =>
        [
            Hoop(0, 2, 5, 2.2, c1), Inset(Join(Puffs("1,34,7 -2,26,5.4"), Shape("5,30! 13,27! 8,37!"))),
            Inset("-7,24.6! -11,26.6! -7,28.4!", gold),
            Dyed(Ellipse(-3.6, 25, 1), dark), .. new[] { 17,
                8.6 }.Select(w => Inset(Stroke(Even($"0,8 {w * 0.8},15 {w},28 {w},44!"), 1.9), c1)),
            new(Slab(-20, 41, 40, 6)), Ball(0, 8, 3.4),
        ];

        static Piece[] RubberDuck() =>
        [
            new("-14,-12 -6,-18 8,-16 18,-22! 17,-7 6,1 -8,0"), Inset("-14,-28! -24,-27 -21,-22 -13,-22!"), Ball(-6, -26, 10),
            Inset("-2,-11! 11,-13! 7,-6 1,-6", c1), Dyed(Ellipse(-9, -28, 1.4, 1.8), dark),
        ];

        static Piece[] PlushRabbit() =>
        [
            Tube("0,-2 4,14", 3.6), new(Ribbon("11,16,3 19,8,4 26,15,3.4")), Tube("2,42 -1,52", 3.8), Tube("12,42 15,52", 3.8),
            Tube("12,32 20,39", 3),
            Tube("2,32 -5,39", 3), new(Ellipse(7, 38, 8.4, 10)), Inset(Ellipse(7, 40, 4.6, 5.6)), new(Ellipse(7, 22, 12, 10)),
            Smiley(6, 22, 1.1),
            .. Bow(7, 31, 0.4, 0, c3),
        ];

        static Piece[] PaperLantern() =>
        [
            Tube("0,12 4,-26 28,-52", 1.5, wood), Tube("28,-52 28,8", 0.6, white), Inset(Even("1.6,-2! 4,14!", 28)),
            new(Ellipse(28, -24, 16, 17), Ink: Repeated("10,-36 28,-34 46,-36", 5, 0, 5.6, 0.3), Side: (4, 1)),
            Badge(Flowers, 27, -24, 7.4, c3),
            Inset(Slab(20, -44, 16, 5, 1), dark), Inset(Slab(20, -9, 16, 5, 1), dark),
        ];

        /// <summary>
        /// The lace edge is eleven scallops with i running from -5 to 5, so x goes from -47 to 47.
        /// The i * i term raises the outer ones, from y -84 in the middle to -89 at both ends, to
        /// follow the canopy's rising hem. They come before the canopy, which hides their upper
        /// halves.
        /// </summary>
        static Piece[] LaceParasol() =>
        [
            Tube("0,-110 0,6 -2,13 -8,13 -10,8", 1.4, white),
            new(Join(Enumerable.Range(-5, 11).Select(i => Ellipse(i * 9.4, -84 - i * i * 0.2, 6.4))), c3, Side: (0, 2)),
            new(Even("0,-132! 12,-118 38,-106 52,-91! 28,-88 0,-86"), Ink: Seams("0,-130 -12,-108 -20,-87 | 0,-130 12,-108 20,-87"),
                Side: (6, 0),
                Shine: ["-42,-97,0 -32,-105,1.6 -18,-111,0"]),
            Ball(0, -133, 3, c3), .. Bow(0, -92, 0.8, 0, c3),
        ];

        static Piece[] Sparkler() =>
        [
            Rod(14, -40, 1.1, steel), Rod(-18, -40, 1.9), new(Star(0, -48, 22, 0.3, 9), Side: None, Line: 0.5),
            Dyed(Star(0, -48, 11, 0.45, 7), white),
            .. Dotted("-21,-66 22,-64 24,-34 -22,-32 2,-76", (x, y) => Badge(15, x, y, 4.6, c3)),
        ];

        /// <summary>
        /// The letter and its emblems all go through one Set call, so the placing and the turn of
        /// -14 degrees apply to the whole group. A part added outside that call would stay upright.
        /// </summary>
        static Piece[] LoveLetter() => Set(10, -12, -14, 1,
            new(Slab(-18, -13, 36, 25), c3, Seams("-18,12 -4,0 | 18,12 4,0")), Inset("-18,-13! 18,-13! 0,3!"), Badge(1, 0, 1, 6),
            Badge(1, 12, -22, 4), Badge(1, 21, -28, 2.8));

        /// <summary>
        /// The two sweets are listed before the pail so that it hides their lower halves: the first
        /// spans y 9.6 to 18.4, while the pail's top is at 14. The face comes last, on top of the
        /// pail.
        /// </summary>
        static Piece[] PumpkinPail() =>
        [
            Tube("-13,18 -9,4 0,0 9,4 13,18", 1.2, dark), Ball(-5, 14, 4.4, c3), Ball(4, 13, 4.4, berry),
            .. Paired(new(Ellipse(-9, 28, 10, 13))),
            new(Ellipse(0, 28, 10, 14)), .. Paired(Dyed("-11,27! -7,21! -3,27!", dark)),
            Dyed("-10,31! -4,33! -2,31! 1,33! 10,31! 5,37 -5,37", dark),
        ];

        /// <summary>
        /// The three facets share the nose at 40,-26, so moving the tip means changing that point
        /// in all three outlines.
        /// </summary>
        static Piece[] PaperPlane() =>
        [
            new("40,-26! -2,-6! 0,5!", c3), new("40,-26! -16,-18! -4,-8!", Side: None), new("40,-26! 1,-5! 16,2!", Side: (0, 2)),
        ];

        static Piece[] GoldfishBag()
        {
            // Shared by the bag itself and by Meet, which keeps only the part of it under y 22. As
            // the outline runs from 9 to 44, the water fills it from 22 down and follows its sides
            // if the outline changes.
            var bag = Even("2,9! 13,22 15,36 0,44");
            return
            [
                Inset(Even("7,1! 2,10!"), white), new(bag, white), Inset(Meet(bag, Below(22)), c3), Badge(16, 0, 33, 9),
                Dyed(Ellipse(-5, 32, 1), dark),
                Dyed(Puffs("-9,27,1.2 -6,25,.9"), white), Tube("-3.6,9 3.6,9", 1.5),
            ];
        }
    }
}
