/*
 * Builds things worn round the neck as arrays of Piece values, painted first to last, with y
 * negative above the waist and the neck near -58. All lists the drawings as delegates that make
 * their pieces when called. Two helpers carry the shared geometry: Chain draws a hanging cord from
 * a lowest point, and Strung spreads pieces along a curve. Drawings then add their pendants, knots
 * or clasps on top, often mirrored round Midline by Paired.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Scarves
{
    /// <summary>Collars, chains and companions round the neck, on the grid of the body.</summary>
    static class Neckwear
    {
        /// <summary>
        /// The methods are private, so a drawing missing from this list cannot be reached from
        /// outside.
        /// </summary>
        public static Func<Piece[]>[] All =>
        [
            BowTie, Stethoscope, Whistle, Goggles, Towel, SpikedCollar, SunCollar, Fangs, PrayerBeads, Snood, Boa, Gorget,
            KnottedJumper, LaceCollar, Binoculars, Snake, SleepingCat, HighCollar, PocketWatch, BoloTie, NeckPillow, LeafCollar, FairyLights,
            Aiguillette,
        ];

        /// <summary>
        /// The path is symmetric about x -.8. Its shoulder points lie halfway between -58 and low,
        /// so low = -42 puts them at -50 and the cord keeps its curve at other lengths. The ends
        /// stay at -60.
        /// </summary>
        static Piece Chain(double low, string on = gold, double width = 0.7) =>
            Tube($"-8,-60 -5.6,{(low - 58) / 2} -.8,{low}! 4,{(low - 58) / 2} 6.4,-60", width, on);

        /// <summary>Pieces that hang along a curve round the neck, each turned outwards; the middle ones lie on top.</summary>
        static IEnumerable<Piece> Strung(int count, double reach, double low, Func<int, Piece> piece) =>
            from i in Enumerable.Range(0, count)
            let t = 2.0 * i / (count - 1) - 1
            orderby Math.Abs(t) descending
            select Set(Midline + t * reach, low - (low + 58) * t * t, -t * 55, 1, piece(i))[0];

        /// <summary>
        /// The knot is listed last so that it covers the inner ends of both bows.
        /// </summary>
        static Piece[] BowTie() =>
        [
            Strap(6.4, -58, white), .. Paired(new("-1,-54! -10,-59! -11,-54 -10,-48.6!", Ink: Seams("-2,-54 -6,-54"), Side: (0.8, 1)),
                Midline),
            Dyed(Puffs("-8,-56,.8 -8,-51.6,.8 6.4,-56,.8 6.4,-51.6,.8")), Inset(Slab(-3, -56.6, 4.4, 5.2)),
        ];

        static Piece[] Stethoscope() =>
        [
            Tube("-7,-61 -10,-52 -9,-42", 1.2), Tube("5.6,-61 8.6,-50 7,-36", 1.2),
            Tube("-12.6,-31 -12.6,-38 -9,-42 -5.4,-38 -5.4,-31", 0.9, steel),
            Ball(7, -33, 4, steel), Bead(7, -33, 2.2, c3), Bead(-12, -30.6, 1.4, c3), Bead(-6, -30.6, 1.4, c3),
        ];

        static Piece[] Whistle() =>
            [Chain(-42, c3, 0.9), Inset(Join(Ellipse(1, -37, 4.2), Slab(-9, -41.2, 10, 3.6, 0.6)), c1), Dyed(Ellipse(1, -37, 1.5), dark)];

        static Piece[] Goggles() =>
        [
            Tube("-10,-60 -11,-53 -1,-49 9.4,-53 8.4,-60", 1.8, dark), Ball(-6.6, -49, 5.8), Ball(5, -49, 5.8), Ball(-6.6, -49, 3.8, c3),
            Ball(5, -49, 3.8, c3),
        ];

        /// <summary>
        /// The right end hangs 4 higher than the left, so its stripes start at -37 instead of -33
        /// to stay equally far from the hem.
        /// </summary>
        static Piece[] Towel() =>
        [
            new("-6,-63! -14,-58 -14.6,-44 -14,-29! -5,-29! -5.4,-48"), new("4.4,-63! 12.4,-58 13,-46 12.6,-33! 3.6,-33! 3.8,-48"),
            Dyed(Merged([.. Repeated("-13.6,-33 -5.6,-33", 2, 0, -3, 0.8), .. Repeated("4.2,-37 12.2,-37", 2, 0, -3, 0.8)])),
        ];

        /// <summary>
        /// The band follows the spikes to hide their bases. Five spikes give t = -1, -.5, 0, .5 and
        /// 1, with heights -58, -55, -54, -55 and -58.
        /// </summary>
        static Piece[] SpikedCollar() =>
        [
            .. Strung(5, 8.6, -54, _ => Inset("-1.8,0! 1.8,0! 0,6.4!")), Tube("-9,-59 -.8,-55 7.4,-59", 2.3, c1, true),
            .. Dotted("-5,-56 -.8,-55 3.4,-56", (x, y) => Bead(x, y, 0.9, steel)),
        ];

        static Piece[] SunCollar() =>
        [
            .. Strung(9, 15, -44, _ => Inset(Emblem(8, 0, 2.6, 2.8), gold)), new(Even("0,-55 6,-61! 16,-57! 11,-47 0,-43", Midline)),
            Tube("-13,-58 -9,-51 -.8,-48.4 7.4,-51 11.4,-58", 1.6, c3, true), Jewel(Midline, -48, 3, gold),
        ];

        static Piece[] Fangs() =>
        [
            Tube("-10,-59 -7,-52 -.8,-49 5.4,-52 8.4,-59", 0.7, dark), .. Strung(3, 7, -49, _ => Inset("-2,2! 2,2! 1.6,7 -1.6,12! -1,7", c1)),
            .. Strung(7, 9, -49, _ => Bead(0, 0, 1.6, c3)),
        ];

        /// <summary>
        /// With nine beads, i runs from left to right, so i == 4 is the middle one, at the lowest
        /// point, -38. At i = 2, t is -.5, which gives a height of -43 and a turn of 27.5 degrees.
        /// Paint order differs from i, since Strung puts the outer beads first.
        /// </summary>
        static Piece[] PrayerBeads() =>
            [
                Inset(Even("1.2,-36! 3.4,-24!", Midline), c3, Seams("-.8,-32 -.8,-24")),
                .. Strung(9, 11, -38, i => Ball(0, 0, 3.3, i == 4 ? c3 : c1)),
            ];

        /// <summary>
        /// The lower fold is painted first; the upper one reaches down to -47 and lies over its top
        /// edge.
        /// </summary>
        static Piece[] Snood() =>
        [
            new(Even("0,-58 14,-60 17,-52 10,-42 0,-39", Midline), c3, Repeated("-12,-52 -11,-40", 7, 3.6, 0, 0.3)),
            new(Even("0,-62 13,-65 17,-57 10,-49 0,-47", Midline), Ink: Repeated("-13,-57 -11.4,-53! -9.8,-57", 6, 4.2, 0.2, 0.35)),
        ];

        /// <summary>
        /// Each tuft turns about its own centre by 17 degrees more than the one before, so the
        /// equal stars don't look copied. Both sides are listed from the bottom up, letting higher
        /// tufts overlap lower ones.
        /// </summary>
        static Piece[] Boa() =>
        [
            .. new[] { (-12, -16), (-14, -23), (-13, -31), (-14, -39), (-13, -47), (12, -28), (11, -36), (12, -45), (11, -54), (-12, -55) }
                .Select((p, i) => new Piece(Turned(Star(p.Item1, p.Item2, 6.6, 0.72, 8), i * 17, p.Item1, p.Item2), i % 3 == 0 ? c3 : c1,
                    Side: (1, 1), Line: 0.5)),
        ];

        /// <summary>A knight's collar of plates. Pauldrons would lose one to the near arm.</summary>
        static Piece[] Gorget() =>
        [
            new(Even("0,-50 11.6,-55! 10.6,-43 0,-31!", Midline), c3, Side: (2, 0)),
            new(Even("0,-54 11.8,-59! 11,-48 0,-38!", Midline), Shine: ["-10,-55,0 -9,-49,1 -5,-45,0"]),
            new(Even("0,-59 8,-63! 9,-55 0,-49!", Midline), steel), Jewel(Midline, -45, 2.6),
        ];

        static Piece[] KnottedJumper() =>
        [
            .. Paired(new(Ribbon("-13,-58,4 -8,-50,3.4 -1,-45,2.6"), Side: (1, 1)), Midline), Tube("-1,-44 -5,-37 -6,-30", 2.6, c1, true),
            Tube("0,-44 4,-38 6,-32", 2.6, c1, true), Inset(Slab(-9, -31, 6, 3.6, 1)), Inset(Slab(3, -33, 6, 3.6, 1)),
            Inset(Ellipse(Midline, -45, 3.6), c1),
        ];

        static Piece[] LaceCollar() =>
        [
            .. Paired(Inset(Puffs("-15,-55,3 -13,-50,3 -9,-47,3 -4.6,-48,3")), Midline),
            .. Paired(Inset("-7,-62! -15,-57 -10,-49 -3,-50 -.8,-55!", c1), Midline),
            Inset(Ellipse(Midline, -52, 3, 3.8), gold), Dyed(Ellipse(Midline, -52, 1.7, 2.4)),
        ];

        /// <summary>
        /// The straps end at -42 and are painted first, so the bridge and barrels lie over them.
        /// </summary>
        static Piece[] Binoculars() =>
        [
            .. Paired(Tube("-8,-60 -8,-50 -6,-42", 0.7, dark), Midline), Inset(Box(-4, -39, 6, 4), dark),
            .. Paired(new(Even("2.4,-44! 2.6,-40! 4,-38! 4.2,-29!", -6), Side: (1.2, 0)), Midline),
            .. Paired(Inset(Ellipse(-6, -29, 4.4, 2.2)), Midline),
        ];

        static Piece[] Snake() =>
        [
            new(Ribbon("8,-60,3 13,-50,3 9,-40,2.4 13,-31,1.8 9,-24,0")), Tube("10,-58 0,-52 -12,-55 -19,-49 -15,-41", 3),
            Tube("-9,-37 -5,-35", 0.6, berry),
            Inset(Ellipse(-13, -40, 5.2, 3.8, 26), c1), Dyed(Ellipse(-12.4, -41, 0.9), dark),
            Dyed(Puffs("5,-54,1.3 -2,-52,1.3 -9,-54,1.3 -17,-52,1.3 12,-48,1.3")),
        ];

        /// <summary>
        /// Tail, body and paws come before the head, which rests on them; the closed eyes are ink
        /// lines on the head itself.
        /// </summary>
        static Piece[] SleepingCat() =>
        [
            Tube("12,-54 13,-42 9,-34 11,-29", 2.2), Tube("9,-34 11,-29", 2.2, c3), Tube("-10,-55 0,-53 11,-57", 5),
            Tube("-13,-48 -13,-40", 2, c3),
            Tube("-7,-48 -7,-41", 2, c3),
            new(Emblem(5, -12, -52, 8.4), Ink: Seams("-17,-51 -15.4,-49.8 -13.8,-51 | -10.4,-51 -8.8,-49.8 -7.2,-51"), Side: (1, 1)),
            Dyed(Ellipse(-12, -48.4, 1, 0.7), berry),
        ];

        static Piece[] HighCollar() =>
        [
            .. Paired(new("-2,-50! -14,-51 -22,-58 -29,-69! -16,-66 -7,-62!"), Midline),
            .. Paired(Inset("-5,-54! -14,-55 -23,-65! -8,-60!"), Midline),
            Tube("-7,-50 -.8,-45 5.4,-50", 0.7, gold), .. Paired(Jewel(-7, -50, 2.2, berry), Midline),
        ];

        /// <summary>
        /// The hands meet at -.8,-36, written out in the path, while the case is placed by Midline.
        /// Moving the watch means changing both.
        /// </summary>
        static Piece[] PocketWatch() =>
            [
                Chain(-44, c3), Bead(Midline, -43.6, 1.6, c1), Ball(Midline, -36, 6.6),
                Inset(Ellipse(Midline, -36, 4.7), white, Seams("-.8,-39.4 -.8,-36! 1.8,-35")),
            ];

        /// <summary>
        /// The tips start at -3.4,-35, exactly where the cords end, and the clasp comes last to
        /// cover the crossing at -50.
        /// </summary>
        static Piece[] BoloTie() =>
        [
            Chain(-50, dark), .. Paired(Tube("-1.6,-50 -3,-42 -3.4,-35", 0.7, dark), Midline),
            .. Paired(Tube("-3.4,-35 -3.6,-31", 1.1, c3), Midline),
            Inset(Star(Midline, -50, 5.6, 0.78, 8)), Ball(Midline, -50, 3),
        ];

        static Piece[] NeckPillow() =>
        [
            .. Paired(new(Ribbon("-11,-61,5 -13,-54,5.6 -7.6,-48,5.4"), Side: (1.4, 1.4)), Midline), Badge(2, -11, -52, 3.4, c3),
            Badge(0, 9, -52, 3.4, c3),
        ];

        /// <summary>
        /// The leaves are turned by 180 to hang down before Strung tilts them. Seven leaves put i =
        /// 3 in the middle, so the alternation comes out the same on both sides.
        /// </summary>
        static Piece[] LeafCollar() =>
            [
                .. Strung(7, 10, -53, i => Frond(0, -1, 14, 180, i % 2 == 0 ? c3 : c1, 0.28)), Ball(-2.6, -53, 2, berry),
                Ball(1, -53, 2, berry),
            ];

        /// <summary>
        /// Strung places the lights on the neck; the two on the loose end are set by hand beside
        /// its cord.
        /// </summary>
        static Piece[] FairyLights() =>
        [
            Tube("-12,-58 -8,-50 -.8,-47 6.4,-50 10.4,-58", 0.7, leaf), Tube("-8,-50 -10,-40 -6,-32", 0.7, leaf),
            .. Strung(5, 11, -47, i => Inset(Emblem(8, 0, 3.6, 3.6), i % 2 == 0 ? c1 : c3)), Inset(Emblem(8, -11, -36, 3.4), gold),
            Inset(Emblem(8, -5, -29, 3.4), c1),
        ];

        static Piece[] Aiguillette() =>
        [
            Tube("-15,-54 -11,-40 0,-46", 1, c3), Tube("-16,-54 -12,-33 0,-45", 1, c3), Tube("0,-45 1,-34", 0.9, c3), Bead(0, -46, 2.2),
            .. Paired(Inset("-22,-56! -12,-56! -12,-48! -23,-47!", c3, Repeated("-20,-55 -20.4,-47", 4, 2.2, 0, 0.3)), Midline),
            .. Paired(Inset(Ellipse(-15, -57, 8, 2.8, -12), c1), Midline),
        ];
    }
}
