/*
 * Draws the tied-up hairdos of the figure as strands, braids, loops and buns, with bows, rings or
 * flowers where they are bound. Describe hands the drawing methods to AddAll; a drawing method
 * ends in Hair, mostly by way of Tail, which builds the frame key and fills in the tips range and
 * the light. The drawings share one grid on which y grows downward, so hair that rises above the
 * crown has strongly negative heights. The class keeps no fields, so one hairdo can be changed
 * without touching another. What has to agree inside a hairdo is the root of its strands and the
 * place of its tie, since both are written by hand.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Ponytails, and the strands that stand up from the crown.</summary>
sealed class Ponytails : Hairdressing
{
    /// <summary>
    /// A new hairdo needs an entry here as well as a method, or it never reaches AddAll. The place
    /// in this list does not give the frame number, which the method itself names: TwoTonedTails
    /// follows number 28 but takes 39.
    /// </summary>
    public override void Describe() => AddAll(
        HighSideTail, TwinTails, NeckTail, CrownTail, LongTwinTails, ShortBunches, TwinCorkscrews, HighBraids, SweepingTail,
        FountainTail, PompomBunches, SideBraid, LongLoops, LowTwinTails, RibbonBun, FanOfSpikes, CurledUpTails, RibbonRingTail, LowBuns,
        HalfUpTail, ButterflyBunches, CurlClouds, SpikyTails, ShoulderWave, CrownBraid, BeadedTails, CrestOfLoops, ThinLongTails,
        TwoTonedTails);

    /// <summary>
    /// Calls Hair directly, though its tips (0, 90) and its light are what Tail would give for 90.
    /// The strands start within two units of one root near (66,-74), where the bow sits. The last
    /// one is built with new because it sets its own Side; the plain strings take the defaults.
    /// </summary>
    void HighSideTail() => Hair("ponytail/1", tips: (0, 90), tie: Bow(68, -74, 1.15, 30), light: Band(104, -24, 34, 34, 0.34), masses: [
        "66,-74,8 104,-66,17 116,-16,17 108,30,13 122,66,0",
        "66,-72,8 94,-50,16 98,4,17 90,48,13 96,88,0",
        new("66,-76,8 108,-72,16 124,-34,15 122,8,11 139,34,0", Side: (4, 0)),
    ]);

    /// <summary>
    /// Goes past Tail because its tips range is 102 long, not 90, and it passes no light. Both
    /// sides are written out instead of going through Both, three strands a side, so a change on
    /// the left must be repeated on the right. The sides balance about x = 15 or 16, not 0: the
    /// tips at -98 and 130 are a pair.
    /// </summary>
    void TwinTails() => Hair("ponytail/2", tips: (10, 112), tie: [.. Bow(-70, -38, 1, -24), .. Bow(98, -38, 1.05, 24)], masses: [
        "-58,-34,7 -88,-26,15 -96,22,15 -88,64,11 -98,98,0",
        "-58,-34,7 -78,-14,14 -78,36,14 -72,74,10 -76,110,0",
        "-58,-36,7 -94,-38,13 -110,0,13 -108,38,9 -122,64,0",
        "88,-34,7 118,-26,16 126,24,16 118,68,12 130,104,0",
        "88,-34,7 108,-14,15 108,38,15 102,78,11 108,116,0",
        new("88,-36,7 124,-38,14 140,2,14 138,42,10 153,68,0", Side: (4, 0)),
    ]);

    /// <summary>
    /// Its tips range, 30 to 90, is shorter than the 90 that Tail would give, so it calls Hair
    /// itself.
    /// </summary>
    void NeckTail()
    {
        // The ring is drawn round the origin, tilted there and only then moved to (70, 14), over
        // the root of the strands. Moving it first would make the turn swing it away from that
        // spot.
        var ring = new Piece(Moved(Turned(Shape("-4,-6! 4,-6! 5,0 4,6! -4,6! -5,0"), 20), 70, 14), Side: (1.4, 0));
        Hair("ponytail/3", tips: (30, 90), tie: [ring], masses: [
            "66,12,6 88,18,11 98,44,10 94,66,7 106,84,0", "66,12,6 82,26,10 86,52,9 80,72,6 86,90,0",
        ]);
    }

    /// <summary>From the crown, falling to both sides close enough for a hat.</summary>
    void CrownTail() => Tail(4, [
        .. Both("10,-92,7 -28,-88,11 -60,-54,12 -80,-16,11 -100,6,0", "10,-90,6 -34,-70,10 -66,-20,12 -76,14,9 -90,40,0"),
    ], 40, [new(Ellipse(13, -96, 10, 8), Side: (2, 1))]);

    /// <summary>Two high tails down to the hips.</summary>
    void LongTwinTails() => Tail(5, [
        .. Both("-46,-76,8 -92,-70,17 -112,-10,18 -100,50,17 -116,108,0", "-46,-76,8 -76,-40,17 -88,20,18 -78,80,15 -88,134,0"),
    ], 130, [.. Bow(-48, -78, 1, -34), .. Bow(74, -77, 1.04, 34)]);

    /// <summary>
    /// Both gets only the left-hand strands, but the ties are placed singly. Left and right x add
    /// up to about 27 here (-60 and 87), so the right-hand x is not just the left one negated. The
    /// tilt does change sign, 20 against -20.
    /// </summary>
    void ShortBunches() =>
        Tail(6, [.. Both("-58,-50,8 -84,-60,14 -100,-46,11 -116,-28,0", "-58,-50,8 -86,-38,15 -98,-16,11 -104,6,0")], 10, [
            new(Ellipse(-60, -50, 6, 8, 20), Side: (1.4, 0.6)), new(Ellipse(87, -50, 6, 8, -20), Side: (1.4, 0.6)),
        ]);

    /// <summary>
    /// Short stubs run from the head to y = -36, and the ringlets start higher, at about -50, so
    /// the two overlap and no gap shows at the join.
    /// </summary>
    void TwinCorkscrews() => Tail(7, [
        .. Both("-40,-66,9 -66,-70,11 -84,-56,12 -86,-36,10"), .. Ringlet(-88, -50, 11, 21.3, -0.7), .. Ringlet(114, -48, 11, 22.3, 0.7),
    ], 90, [.. Bow(-58, -70, 1, -20), .. Bow(85, -69, 1.04, 20)]);

    /// <summary>
    /// The tufts and lower bows must follow the braids by hand. On the left, 8 steps of -1.6 and 15
    /// from (-84,-40) lead to about (-97, 80), and the tuft starts a little below, at (-96, 92). A
    /// longer braid needs both moved down.
    /// </summary>
    void HighBraids() => Tail(8, [
        .. Both("-40,-66,9 -66,-70,11 -84,-56,12 -86,-36,10"), .. Braid(-84, -40, -1.6, 8, 15), .. Braid(110, -38, 1.6, 8, 15),
        "-96,92,7 -100,106,9 -98,124,0",
        "122,94,7 126,108,9 124,126,0",
    ], 120, [.. Bow(-96, 92, 0.8), .. Bow(122, 94, 0.84)]);

    /// <summary>
    /// Two strands leave the same root at (40,-88); the second takes a tighter path inside the
    /// first, which gives the tail its breadth.
    /// </summary>
    void SweepingTail() =>
        Tail(9, ["40,-88,10 92,-104,20 128,-50,21 116,20,20 136,74,13 124,116,0", "40,-88,10 86,-78,18 102,-20,20 88,44,18 100,110,0"], 110,
            Bow(46, -90, 1.2, 16));

    /// <summary>
    /// The strands climb from about y = -94, so the end of the tips range is negative too: -140
    /// makes it -230 to -140. The small ellipse covers the common root.
    /// </summary>
    void FountainTail() => Tail(10, [
        "22,-94,7 0,-122,10 -22,-128,7 -40,-116,0", "22,-94,7 14,-130,10 4,-146,6 -14,-150,0", "24,-94,7 34,-132,10 46,-146,6 62,-146,0",
        "26,-94,7 50,-120,10 72,-122,7 88,-108,0",
    ], -140, [new(Ellipse(24, -92, 9, 6), Side: (1.6, 0.8))]);

    /// <summary>
    /// The circles of the two clouds mirror each other about x = 13 (-72 and 98, -90 and 116), but
    /// the curl lines do not: their angles are chosen for each side, such as 130 to 300 on the left
    /// and 170 to 340 on the right. The range ends at -20, close to the lower edge of the clouds,
    /// -40 + 18 = -22.
    /// </summary>
    void PompomBunches() =>
        Tail(11, [Curled(Cloud((-72, -74, 18), (-90, -60, 17), (-84, -40, 18), (-62, -50, 16)), ((-84, -42, 12), 130, 300),
            ((-90, -60, 12), 120, 270)),
            Curled(Cloud((98, -74, 18), (116, -60, 17), (110, -40, 18), (88, -50, 16)), ((110, -42, 12), 170, 340),
                ((116, -60, 12), 210, 350))],
            -20, [.. Bow(-56, -52, 0.7, -50), .. Bow(82, -51, 0.74, 50)]);

    /// <summary>
    /// Seven steps of 1 and 15 from (92, 10) end near (99, 115), so the tuft starts at (98, 124)
    /// and the bow sits just below that, over the join.
    /// </summary>
    void SideBraid() => Tail(12, [.. Braid(92, 10, 1, 7, 15), "98,124,8 104,138,10 98,158,0"], 156, Bow(98, 126, 0.9));

    /// <summary>
    /// The right loop and bow are slightly larger than the left ones, 31 against 30 and 1.04
    /// against 1. Other pairs of bows in this class differ in the same direction.
    /// </summary>
    void LongLoops() => Tail(13, [Loop(-82, -18, 30), Loop(107, -16, 31)], 30, [.. Bow(-66, -44, 1, -24), .. Bow(92, -43, 1.04, 24)]);

    /// <summary>Low and straight at both sides.</summary>
    void LowTwinTails() => Tail(14, [.. Both("-54,24,8 -74,50,13 -72,96,12 -78,134,0", "-54,24,8 -60,60,12 -58,104,10 -60,144,0")], 140, [
        new(Ellipse(-57, 28, 8, 5, -20), Side: (1.4, 0.4)), new(Ellipse(84, 29, 8, 5, 20), Side: (1.4, 0.4)),
    ]);

    /// <summary>
    /// The flowers are passed as ties and lie on the lower right of the bun, the second smaller and
    /// turned by 30 so that it does not repeat the first.
    /// </summary>
    void RibbonBun() => Tail(15, [Bun(70, -86, 30)], -60, [.. Flower(92, -66, 13), .. Flower(80, -56, 8, 30)]);

    /// <summary>
    /// Four spikes leave a short stretch of the head, x 50 to 56, and spread until their tips lie
    /// between y = -118 and -2. The tilted ellipse gathers the roots, so it must move with them.
    /// </summary>
    void FanOfSpikes() => Tail(16, [
        "50,-70,10 84,-96,12 100,-104,7 120,-118,0", "54,-66,10 94,-74,13 114,-74,7 138,-82,0", "56,-60,10 94,-50,13 114,-44,7 138,-42,0",
        "54,-54,10 86,-28,12 100,-14,7 120,-2,0",
    ], 0, [new(Ellipse(62, -66, 7, 12, -20), Side: (1.6, 0.8))]);

    /// <summary>
    /// The strand falls to y = 66 and turns up again to end at 50. The range therefore ends at 60,
    /// between the lowest point and the tip.
    /// </summary>
    void CurledUpTails() => Tail(17, [.. Both("-56,-46,8 -96,-50,16 -108,4,16 -92,44,13 -112,66,9 -132,50,0")], 60,
        [.. Bow(-60, -48, 0.9, -24), .. Bow(86, -47, 0.94, 24)]);

    /// <summary>
    /// The three rings must keep to the course of the tail. The tail's point at (112,-10) carries
    /// 16, and the first ring spans 96 to 128, which is 112 less and plus 16. Bending or thinning
    /// the tail means placing the rings anew.
    /// </summary>
    void RibbonRingTail() => Tail(18, ["60,-70,10 100,-66,16 112,-10,16 100,50,16 112,100,12 104,146,0"], 140,
        [.. Bow(64, -72, 1, 30), new(Ribbon("96,-26,4 128,-24,4", true), Side: (1.4, 0)),
            new(Ribbon("88,26,4 120,30,4", true), Side: (1.4, 0)), new(Ribbon("90,76,3.6 122,76,3.6", true), Side: (1.4, 0))]);

    /// <summary>Two round buns low behind the ears.</summary>
    void LowBuns() => Tail(19, [Bun(-72, 22, 22), Bun(98, 24, 23, true)], 40, [.. Bow(-58, 4, 0.8, -30), .. Bow(84, 5, 0.84, 30)]);

    /// <summary>Half up: a little tail behind the crown.</summary>
    void HalfUpTail() =>
        Tail(20, ["40,-92,8 70,-112,11 92,-98,10 100,-70,0", "38,-92,8 62,-98,10 78,-78,8 80,-56,0"], -60, Bow(42, -92, 0.9, 20));

    /// <summary>
    /// The first two strings on a side are the outlines of the upper and lower wing; the next two
    /// are strands inside them. The wings come first so that they do not cover the strands.
    /// </summary>
    void ButterflyBunches() => Tail(21, [
        .. Both("-50,-56! -70,-96 -108,-104 -122,-76 -108,-50 -84,-42!", "-52,-50! -86,-44 -112,-28 -108,2 -84,8 -62,-18!",
            "-52,-56,3 -76,-80,9 -100,-84,6 -110,-74,0", "-54,-48,3 -78,-34,8 -96,-18,5 -96,-4,0"),
    ], 10, [.. Bow(-54, -54, 0.9, -60), .. Bow(80, -53, 0.94, 60)]);

    /// <summary>
    /// One recipe serves both sides, with x as the middle of the bunch. The offsets are not
    /// mirrored: x - 10 lies outward on the left (-100) but inward on the right (106). The circles
    /// shrink from 22 to 11 on the way down, and the curl lines reuse their centres with smaller
    /// radii, which keeps them inside the outline.
    /// </summary>
    void CurlClouds() =>
        Tail(22, [.. new[] { -90.0, 116 }
            .Select(x => Curled(Cloud((x, -40, 21), (x - 10, -14, 22), (x + 8, 8, 21), (x - 6, 34, 20), (x + 4, 58, 16), (x - 3, 76, 11)),
            ((x - 10, -14, 16), 110, 270), ((x + 8, 8, 15), 220, 380), ((x - 6, 34, 14), 110, 280), ((x + 4, 58, 11), 210, 380),
            ((x, -40, 15), 170, 330)))],
            80, [.. Bow(-72, -56, 0.9, -30), .. Bow(98, -55, 0.94, 30)]);

    /// <summary>
    /// The four spikes start at x = -54, only six units apart in height, so one upright ellipse a
    /// side can cover the roots.
    /// </summary>
    void SpikyTails() => Tail(23, [
        .. Both("-54,-46,8 -84,-66,13 -104,-74,7 -126,-92,0", "-54,-44,8 -92,-44,14 -116,-42,8 -142,-48,0",
            "-54,-42,8 -90,-20,14 -110,-8,8 -134,-2,0", "-54,-40,8 -78,2,13 -90,20,7 -106,36,0"),
    ], 20, [new(Ellipse(-58, -46, 6, 9, 0), Side: (1.4, 0.6)), new(Ellipse(85, -46, 6, 9, 0), Side: (1.4, 0.6))]);

    /// <summary>
    /// Both strands start at (68, 22) and part on the way down, and the bow at (70, 22) hides the
    /// shared start.
    /// </summary>
    void ShoulderWave() =>
        Tail(24, ["68,22,9 96,40,17 88,80,18 104,116,13 90,150,0", "68,22,9 82,52,16 70,90,16 84,130,11 72,158,0"], 150,
            Bow(70, 22, 1, 20));

    /// <summary>
    /// A short strand carries the hair from the crown to (104,-96), where the braid takes over at
    /// (108,-92). Nine steps of 15 bring the braid to about y = 43, so the tuft starts at 52. A bow
    /// covers either end.
    /// </summary>
    void CrownBraid() => Tail(25, ["36,-92,10 74,-114,15 104,-96,14", .. Braid(108, -92, 1.6, 9, 15), "124,52,8 130,68,10 124,88,0"], 80,
        [.. Bow(40, -94, 1, 16), .. Bow(123, 54, 0.8)]);

    /// <summary>Tails bound again and again, like beads.</summary>
    void BeadedTails() =>
        Tail(26, [.. Both("-50,-50,8 -70,-62,11 -84,-50,11 -84,-38,9"),
            .. new[] { -84.0,
                110 }.SelectMany(x => Enumerable.Range(0, 5).Reverse()
                    .Select(i => new Mass(Ellipse(x + (x < 0 ? -2 : 2) * i, -34 + i * 27, 17 - i * 1.4, 16), Side: (3, 1.4),
                        Glint: [$"{x - 10},{-40 + i * 27},0 {x - 4},{-45 + i * 27},1.4 {x + 4},{-46 + i * 27},0"])))],
            90,
            [.. new[] { -84.0,
                110 }.SelectMany(x => Enumerable.Range(0, 5)
                    .Select(i =>
                        new Piece(Ellipse(x + (x < 0 ? -2 : 2) * (i - 0.5), -48 + i * 27, 9, 3.6), Side: (1.4, 0.4), Line: 0.7)))]);

    /// <summary>A cluster of loops behind the ear.</summary>
    void CrestOfLoops() => Tail(27, [Loop(102, -14, 18), Loop(88, 38, 19), Loop(110, 16, 21)], 50, Bow(94, 8, 1, -20));

    /// <summary>
    /// The range ends at 170, just above the tips at 176. Flowers stand in for bows, and their
    /// right-hand places are given by hand because Both mirrors only the strands it gets.
    /// </summary>
    void ThinLongTails() => Tail(28, [.. Both("-50,-66,6 -92,-72,9 -116,-10,9 -104,60,9 -120,130,7 -108,176,0")], 170,
        [.. Flower(-54, -66, 10), .. Flower(82, -65, 10)]);

    /// <summary>Two-toned: here the ornament's colour is hair, and stays when the ornaments are off.</summary>
    void TwoTonedTails() => Tail(39, [.. Both("-56,-50,9 -96,-50,18 -112,10,18 -100,60,16 -112,104,0")], 100, [
        .. new[] { "-56,-50,5 -84,-30,10 -94,20,10 -84,66,8 -90,104,0", "82,-50,5 110,-30,10 120,20,10 110,66,8 116,104,0" }
            .Select(t => new Piece(Ribbon(t, true), Side: (2, 0))),
    ]);

    /// <summary>
    /// Gives the tips range a fixed length of 90 that ends at the given height: 130 becomes (40,
    /// 130). Callers choose a height near the ends of the hair, so a tail made longer needs a
    /// larger value. The light is the same for all callers. Because tie is a Piece array, the
    /// result of Bow can be passed as it is or spread together with others.
    /// </summary>
    void Tail(int frame, Mass[] masses, double to, params Piece[] tie) =>
        Hair($"ponytail/{frame}", masses, (to - 90, to), Band(104, -24, 34, 34, 0.34), tie: tie);
}
