/*
 * Makes fifteen kinds of trousers, shorts and leggings as Legwear values. A value holds a number
 * close to the thigh's half-breadth at the top, then lists of pieces for body, thigh and foot;
 * shorts may leave out the last list. Thigh and foot are separate frames, so a leg that goes past
 * the knee is drawn in two parts that should agree there. Short, Tights and Hose supply common
 * bases, and most methods lay plates, straps or patterns over them, with later pieces on top.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Trousers
{
    /// <summary>
    /// Trousers and shorts, on the grids of body, thigh and foot. The hems of long shirts begin at -20, so a waist that is higher shows above them.
    /// </summary>
    static class Breeches
    {
        /// <summary>
        /// Holds the makers, not finished clothes: each has to be called to get its Legwear. Others
        /// may rely on the order, so check the users of this list before changing it.
        /// </summary>
        public static Func<Legwear>[] All =>
        [
            BibShorts, SailorTrousers, Greaves, FurryLegs, Chaps, Jodhpurs, SkiTrousers, Motley,
            Fishnets, TrunkHose, LegWarmers, KneePads, PaperBag, Puttees, BoneLeggings,
        ];

        /// <summary>
        /// A round top of radius r at the hip and a hem at y that sags by 2 in the middle.
        /// Short(9.6, 20) is 10 to each side at y 10, 9.8 at the hem's corners and reaches 22 at
        /// its middle.
        /// </summary>
        static Piece Short(double r, double y, string on = c1) =>
            new($"0,{-r} {-r},0 {-r - 0.4},{y / 2} {-r - 0.2},{y}! 0,{y + 2} {r + 0.2},{y}! {r + 0.4},{y / 2} {r},0", on);
        /// <summary>
        /// The with expression copies the piece that Thigh returns, here with another colour and
        /// without its ink, so patterns can be laid on plain cloth.
        /// </summary>
        static Piece Tights(string on) => Thigh(8, 6.2) with { On = on, Ink = null };
        static Piece Hose(string on) => new(stocking, on, Side: (2.2, 0));

        /// <summary>
        /// The strap at 19 is broader than the hem (10.4 against 9.8), so it covers the edge as a
        /// cuff. With no list for the foot, the lower leg stays bare.
        /// </summary>
        static Legwear BibShorts() => new(9.6,
            [
                .. Paired(Tube("-9.6,-59 -7,-38", 1.7, c1, true), -0.6), new(Even("9,-41! 10,-22 14.4,-14! 14.6,-9! 0,-7", -0.4)),
                Pocket(-0.6, -33, 10, c3),
                .. Paired(Bead(-7, -38.6, 1.5), -0.6), .. Paired(Bead(-12, -11.6, 1.2), -0.4),
            ],
            [Short(9.6, 20), Strap(10.4, 19, c3, 2.6)]);

        /// <summary>
        /// The two stripes have different breadths, 11 and 11.6, because the leg flares from 10 at
        /// y 16 to 12 at y 32.
        /// </summary>
        static Legwear SailorTrousers() => new(9,
            [new(Even("0,-18.2 12.8,-20! 13.2,-14 14.8,-7! 0,-5", -0.4)), .. Buttons(-6.6, -15.4, 4.6, 3), .. Buttons(5.6, -15.4, 4.6, 3)],
            [Thigh(9, 8.6)],
            [new("0,-8.6 8.6,0 10,16 12,32! 0,34 -12,32! -10,16 -8.6,0"), Strap(11, 24, c3, 1), Strap(11.6, 28, c3, 1)]);

        /// <summary>
        /// The thigh plates go from the lowest (22) up, so each overlaps the next one down, as in
        /// real armour. At y = 22 the upper corners are 8.3 to each side, at y = 6 they are 9.1,
        /// following the thigh. The knee plate is last in its list and covers the top of the shin
        /// plate.
        /// </summary>
        static Legwear Greaves() => new(9,
            [.. Paired(Inset("-3,-9! -15,-11! -18,5! -6,9!", c1), -0.3), waistband with { On = c3 }, Jewel(-0.4, -11, 3, gold)],
            [
                Tights(dark), .. new[] { 22, 14, 6 }.Select(y => new Piece(
                    Even($"{9.4 - y * 0.05},{y - 3}! {9 - y * 0.06},{y + 6}! 0,{y + 10}!"),
                    Shine: [$"-5,{y + 2},0 -5,{y + 4},.9 -4,{y + 7},0"])),
            ],
            [
                Hose(dark), new(Even("7.4,4! 7.4,18 5.6,38! 0,41!"), Shade: [Box(0, 0, 10, 44)], Side: None,
                    Shine: ["-4,14,0 -4,22,1 -3,32,0"]), new(Even("0,-7! 8.4,2! 0,13!"), c3),
            ]);

        /// <summary>
        /// The thigh has no line below 34, so no stroke shows across the knee where the lower leg
        /// takes over.
        /// </summary>
        static Legwear FurryLegs() => new(10.4,
            [Fur(-13, 12.4, -13, 3.4, c3)],
            [
                new(Even("0,-10 10.6,0 13,12! 11,11! 13,23! 10,21! 10.6,32! 8,30! 7.4,38 0,45"),
                    Ink: Seams("-4,16 -2,20! 0,16 | 1,26 3,30! 5,26"), Open: [Below(34)]),
            ],
            [
                new("0,-8.4 8.4,0 10,13! 7.6,11! 8.6,23! 6,21! 6,32! -6,32! -6,21! -8.6,23! -7.6,11! -10,13! -8.4,0",
                    Ink: Seams("-3,12 -1,16! 1,12")), Inset("-6.4,28! 6.4,28! 9,39! 4,36! 0,41! -4,36! -9,39!"),
            ]);

        static Legwear Chaps()
        {
            // The fringe ends at y + 5 * count + 2, with count cuts 4 apart. Fringes(10, 4)
            // reaches from 10 to 32 and its cuts start at 14, 18, 22 and 26.
            Piece[] Fringes(double y, int count) =>
                Paired(Inset($"5,{y}! 12.6,{y + 5}! 13,{y + count * 5 + 2}! 5,{y + count * 5 - 3}!", c3,
                    Repeated($"6,{y + 4} 13,{y + 8}", count, 0, 4)));
            // The fringes come before the leg, which hides their inner part; only what sticks out
            // at the sides remains.
            return new(9,
                [waistband with { On = wood }, Inset(Ellipse(-0.4, -11, 4.6, 3.4), gold)],
                [.. Fringes(10, 4), Thigh(9, 7.6), Bead(0, 16, 1.8, steel), Bead(0, 26, 1.8, steel)],
                [.. Fringes(2, 7), new("0,-7.6 7.6,0 8,20 9,40! 0,37 -9,40! -8,20 -7.6,0"), Badge(0, 0, 24, 4, c3)]);
        }

        /// <summary>
        /// The thigh is ended at 38 with radius 6.4, which is the outline's own half-breadth there.
        /// Keep the two numbers equal, or the knee gets a step.
        /// </summary>
        static Legwear Jodhpurs() => new(9.4,
            [waistband, .. Buttons(-9, -5, 4, 2, gold, 1), .. Buttons(8, -5, 4, 2, gold, 1)],
            [
                Upper("0,-9.4 -9.4,0 -13,14 -9,28 -6.4,38 -6.4,50! 6.4,50! 6.4,38 9,28 13,14 9.4,0", 38, [(0, 6.4)]),
                Inset(Ellipse(0, 27, 4, 7)),
            ],
            [Hose(c1), Inset("-6.6,8! 0,10 6.6,8! 5,38! -5.4,38!"), .. Buttons(1.6, 14, 6, 4, gold, 1)]);

        /// <summary>
        /// On the lower leg the padding goes from the bottom up: rolls at 22 and 11, each 13 high,
        /// overlap by 2, and the knee piece reaches 13.6 to cover the upper roll's top. The fur is
        /// last and hides the lowest edge.
        /// </summary>
        static Legwear SkiTrousers() => new(10.4,
            [waistband with { On = c3 }, Inset(Slab(-3.6, -14, 6.4, 5, 1), white)],
            [Thigh(10.4, 9.4) with { Ink = Repeated("-11,12 0,15 11,12", 3, 0, 9) }, Dyed(Wire("-9.6,16 0,20! 9.6,16", 1.6, true))],
            [
                .. new[] { 22, 11 }.Select(y => new Piece(Slab(-9.6, y, 19.2, 13, 5))), new(Slab(-9.5, -9.4, 19, 23, 8)),
                Fur(-7, 7, 34, 3, c3),
            ]);

        static Legwear Motley()
        {
            // Diamonds are 12.8 high and 13 apart, so they nearly touch, and each is 0.4 narrower
            // to either side than the one above. Diamonds(17, 2) puts them at 17 and 30 with
            // half-breadths 4.8 and 4.4.
            Piece Diamonds(double y, int count) => Dyed(Join(Enumerable.Range(0,
                count).Select(i => Moved(Even($"0,-6.4! {4.8 - i * 0.4},0! 0,6.4!"), 0, y + i * 13))));
            return new(8.2, [Inset("-14.6,-15! 0,-13 13.6,-15! 16,-2! 9,-7! 5,1! -.4,-6! -6,1! -10,-7! -17,-2!")],
                [Tights(c1), Diamonds(17, 2)], [Hose(c1), Diamonds(12, 2), Fur(-4.6, 4.6, 34, 2.6, c3)]);
        }

        static Legwear Fishnets()
        {
            // Two sets of nine slanting lines, 6 apart and leaning opposite ways, form the mesh.
            // It is cut to the outline of the given leg, so pass the same piece that lies beneath
            // it.
            Piece Net(Piece leg) => Dyed(Join(Merged(Repeated("-10,-4 10,12", 9, 0, 6, 0.35)),
                Merged(Repeated("10,-4 -10,12", 9, 0, 6, 0.35))), dark, leg.Fill.Path);
            return new(9.2,
                [
                    waistband with { On = dark }, Tube("-13,-10 -10,-1 -3,-9", 0.7, steel),
                    .. Dotted("2,-11 6,-11.6 10,-12.2", (x, y) => Bead(x, y, 1, steel)),
                ],
                [Tights(c3), Net(Tights(c3)), new("0,-9.2 -9.2,0 -9.6,14! -6,12! -3,16! 0,13! 4,16! 6,12! 9.6,14! 9.2,0")],
                [Hose(c3), Net(Hose(c3))]);
        }

        static Legwear TrunkHose()
        {
            // The puff's lower edge is at 20 with half-breadth 7; the gold strap below sits at the
            // same height and is slightly broader, so it gathers the hem.
            var puff = Shape("0,-10 -11,-2 -13,10 -7,20! 7,20! 13,10 11,-2");
            return new(10.6,
                [waistband with { On = gold }],
                [Tights(white), new(puff), .. new[] { -7, 0, 7 }.Select(x => Inset(Ellipse(x, 11, 1.8, 7, x * 1.4))), Strap(7.8, 20, gold)],
                [Hose(white), Strap(6.3, 9, c1, 1), .. Bow(0, 10, 0.36, 0, c3)]);
        }

        /// <summary>
        /// Rings 9 high at steps of 7 overlap by 2. They run from 30 up to 9, so each upper ring
        /// lies over the next, and the index alternates the colours.
        /// </summary>
        static Legwear LegWarmers() => new(9,
            [waistband with { On = white }, .. Bow(-0.4, -11, 0.36, 0, c3)],
            [new("0,-9 -9,0 -9.4,8 -5,13 0,14 5,13 9.4,8 9,0"), Tube("-9,7 -5,12.4 0,13.4 5,12.4 9,7", 1.1, white)],
            [
                .. new[] { 30, 23, 16, 9 }.Select((y, i) => new Piece(Slab(-7.8, y, 15.6, 9, 4), i % 2 == 0 ? c3 : c1,
                    Repeated($"-4,{y + 3} -4,{y + 7}", 3, 4, 0, 0.25))),
            ]);

        /// <summary>
        /// The two straps come before the pad, which covers them from -4 to 12 in height; being a
        /// little broader, they show only at its sides.
        /// </summary>
        static Legwear KneePads() => new(9.6,
            [waistband with { On = dark }, Inset(Slab(-3, -13.6, 5.4, 4.6, 1), steel)],
            [Short(9.6, 25), Pocket(0, 13, 9, c3)],
            [
                Strap(5.8, 0, dark, 1.6), Strap(6, 7, dark, 1.6), new(Slab(-5.6, -4, 11.2, 16, 5), c3, Shine: ["-3,6,0 -3,2,.9 -1,-1,0"]),
                Badge(0, 0.4, 5, 2.8, white),
            ]);

        /// <summary>
        /// The frill narrows at -14.6 and the belt sits there, at -14.4, so the cloth looks
        /// gathered by it. Move one and the other must follow.
        /// </summary>
        static Legwear PaperBag() => new(10,
            [
                new("-15,-20! -10,-18.4! -6,-20! -.6,-18.4! 5,-20! 9,-18.4! 14,-20! 12.8,-14.6! 14.6,-7! 0,-5 -15.2,-7! -13.6,-14.6!",
                    Ink: Repeated("-9,-18.4 -9,-6", 4, 5.6, 0, 0.3)), Strap(13.6, -14.4, c3, 1.7), .. Bow(-0.6, -12.4, 0.65, 0, c3),
            ],
            [Thigh(10.2, 8) with { Ink = Repeated("-4,6 -3.6,34", 3, 3.8, 0, 0.3) }],
            [new("0,-8 8,0 7.6,14 6,27! -6,27! -7.6,14 -8,0", Ink: Repeated("-3.6,9 -3,27", 3, 3.6, 0, 0.3)), Strap(6.8, 26, c1, 2.4)]);

        /// <summary>
        /// Four pairs of crossing lines, 7 apart from 13 down, make the wrapping. The baggy knee
        /// piece comes after the hose and ends at 13 to 14, so it hides where the wrapping begins.
        /// </summary>
        static Legwear Puttees() => new(10,
            [waistband with { On = c3 }, Frond(-8, -11, 16, 195, c3, 0.16), Frond(-8, -11, 13, 165, c3, 0.16), Bead(-8, -11, 2.4, c3)],
            [Thigh(10.4, 9.4), Strap(10, 20, c3, 1.2)],
            [
                Hose(c3) with { Ink = [.. Repeated("-7,13 7,19", 4, 0, 7), .. Repeated("7,13 -7,19", 4, 0, 7)] },
                new("0,-9.4 9.4,0 9.6,7 6,13! 0,14 -6,13! -9.6,7 -9.4,0", Ink: Seams("-3,13 -4.6,7 | 3,13 4.6,7")),
            ]);

        static Legwear BoneLeggings()
        {
            // A shaft with two knobs at each end, 1.5 to either side. All are joined before
            // dyeing, so the bone is one white shape without lines inside.
            Piece Bone(double from, double to) => Dyed(Join(Wire($"0,{from} 0,{to}", 1.5),
                Puffs($"-1.5,{from},2 1.5,{from},2 -1.5,{to},2 1.5,{to},2")), white);
            return new(8.2, [narrowBand with { On = c3 }], [Tights(c1), Bone(13, 31)], [Hose(c1), Bone(10, 31)]);
        }
    }
}
