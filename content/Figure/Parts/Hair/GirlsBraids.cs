/*
 * Draws girls' front hair numbered 66 to 81, made of plaits, ropes and knots. Each style hands
 * Front an ordered list of masses and at times a root and a tip height. Paired work is written for
 * the left side only: Both mirrors plain locks, and Pair runs a maker such as Plait or Rope on
 * each string for both sides. Matching ornaments placed by hand use the same mirror line, x = 13,
 * so a left x becomes 26 - x: LongPlaits has bows at -51 and 77.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Girls' front hair that is plaited or twisted.</summary>
sealed partial class FrontHair
{
    void GirlsBraids() => AddAll(
        LongPlaits, PlaitedFringe, LoopedPlaits, WaterfallBraid, BoxerBraids, BoxBraids, BeadedFringe, TwistedRopes, BubbleTails,
        FeatherBraid, CoiledPlaits, CuffedLocs, LittleKnots, StiffPlaits, DrapedPlaits, BlossomPlait);

    /// <summary>Two long plaits from a middle parting.</summary>
    void LongPlaits() => Front(66, [
        .. Both("-50,74,4 -51,88,8 -46,106,0"), .. Pair(Plait, "-60,-6,12 -60,36,11 -51,74,8"), Parted(12),
        .. Pinned([.. Bow(-51, 80, 0.7), .. Bow(77, 80, 0.7)], rose),
    ], 20, 100);

    /// <summary>The fringe plaited across the forehead.</summary>
    void PlaitedFringe() => Front(67, [
        .. shoulderLocks, Parted(40), .. Plait("40,-66,9 6,-56,11 -30,-42,11 -58,-18,8"), Trinket(Ellipse(-63, -10, 6)),
    ]);

    /// <summary>Plaits looped beside the cheeks.</summary>
    void LoopedPlaits() => Front(68, [
        .. Pair(Rope, "-60,-14,6 -80,16,6.4 -76,50,6.4 -58,48,6.4 -55,16,6 -58,-10,6"),
        Combed("88,-8! 76,-18 62,-28! 34,-31 6,-32 -22,-30 -46,-26! -65,-10!", 13, -92),
        .. Pinned([.. Bow(-61, -14, 0.8, -20), .. Bow(87, -14, 0.8, 20)], white),
    ]);

    /// <summary>A waterfall: locks drop out of a plait.</summary>
    void WaterfallBraid() => Front(69, [
        "-40,-54,10 -61,-16,10 -58,24,8 -66,58,0", Combed("88,-4! 76,-14 56,-36 20,-46 -10,-58! -30,-40 -48,-16 -62,4!", -14, -90),
        "82,-34,6 94,4,7 90,40,6 98,70,0", Streaked("68,-46,6 78,-4,7 74,34,6 80,78,0"), "52,-56,6 63,-20,6 62,14,5 66,46,0",
        .. Plait("-6,-76,7 30,-68,8 64,-52,8 90,-28,7"),
    ], 0, 76);

    /// <summary>A boxer's braids, tight from the forehead.</summary>
    void BoxerBraids() => Front(70, [
        Combed(Hairline, 12, -90, TightDome), .. Both("-60,56,3 -62,66,5 -58,80,0"),
        .. Pair(Plait, "-6,-66,9 -36,-64,12 -59,-34,12 -65,10,10 -60,56,6"), .. Pair(band => Clasp(band, dark), "-65,60,2 -56,60,2"),
    ], 10, 80);

    /// <summary>Box braids thrown to one side.</summary>
    void BoxBraids() => Front(71, [
        Parted(40), Rope("46,-82,5 78,-58,5 92,-16,5 94,56,4.6"), Rope("44,-70,5 68,-48,5 80,-10,5 82,68,4.6"),
        Rope("36,-88,5 -14,-88,5 -56,-62,5 -74,-10,5 -76,60,4.6"), Rope("36,-78,5 -12,-77,5 -48,-52,5 -63,-6,5 -65,76,4.6"),
        Rope("36,-67,5 -8,-64,5 -40,-42,5 -53,-2,5 -54,66,4.6"), Rope("36,-58,4.6 -2,-52,4.6 -30,-34,4.6 -44,-14,4"),
    ], 10, 76);

    /// <summary>
    /// The two lists of six x values, 17 apart, must stay alike: one makes the ropes, the other the
    /// bead under each. For x = -32 the rope starts at -32 * 0.4 + 8 = -4.8, ends at -32,-36 and
    /// has its bead at -32,-28. The factor 0.4 gathers the roots into 34 units where the ends span
    /// 85. Even i is gold, odd i white. The side beads also start 8 below their ropes.
    /// </summary>
    void BeadedFringe() => Front(72, [
        Combed(Hairline, 12, -90),
        .. Pair(Rope, "-30,-74,5 -60,-40,5 -68,0,5 -68,30,4.6", "-22,-72,5 -48,-40,5 -56,0,5 -56,40,4.6"),
        .. new[] { -32, -15, 2, 19, 36, 53 }.Select(x => Rope($"{x * 0.4 + 8},-82,4.6 {x * 0.9 + 1},-58,5.4 {x},-36,5")),
        .. new[] { -32, -15, 2, 19, 36, 53 }.Select((x, i) => Trinket(Ellipse(x, -28, 4.6), i % 2 == 0 ? gold : white)),
        .. Pair(beads => Pearls(beads), "-68,38,4.4 -68,54,4.4"), .. Pair(beads => Pearls(beads, gold), "-56,48,4.4 -56,64,4.4"),
    ]);

    /// <summary>Thick ropes, twisted back from the parting.</summary>
    void TwistedRopes() => Front(73, [
        Parted(12), .. Both("-58,62,4 -60,76,8 -52,94,0"), .. Pair(Rope, "2,-68,7 -30,-54,10 -54,-24,11 -62,20,10 -58,62,7"),
        "10,-62,2 2,-44,3 4,-24,0",
    ], 10, 90);

    /// <summary>
    /// The loose ends begin at -66,70, just under the last bubble at -66,64, and are listed first
    /// so that the bubbles lie over the join.
    /// </summary>
    void BubbleTails() => Front(74, [
        .. Both("-66,70,3 -67,80,5 -63,94,0"), .. Pair(Bubbles, "-62,-6,13 -67,30,12 -66,64,9"),
        Fringe("90,-6! 78,-16 66,-36! 54,-24 34,-22! 22,-36 12,-56! 0,-34 -16,-22! -36,-24 -46,-36! -56,-18 -67,-8!", 2, 12),
    ], 10, 90);

    /// <summary>
    /// The rope ends at 70,40, the feather starts at 70,44 and the rose ellipse, listed last,
    /// covers the join. Each "with" makes a changed copy, so Streak and Ink touch these masses
    /// alone.
    /// </summary>
    void FeatherBraid() => Front(75, [
        "-40,-54,11 -64,-18,12 -62,20,9 -70,46,0", "66,-54,10 88,-18,11 90,16,8 98,40,0",
        Fringe("90,-2! 78,-18 62,-44 48,-60! 36,-38 12,-20! 12,-32 10,-42! -10,-24 -34,-15! -32,-28 -30,-38! -48,-20 -66,-6!", 1, 48),
        Rope("50,-70,4.4 66,-36,4.6 70,4,4.4 70,40,4") with { Streak = true },
        Trinket(Shape("70,44! 79,60 78,78 70,92! 63,76 63,58"), white) with { Ink = ["70,46,.6 71,66,.5 70,88,0", "71,66,.4 78,72,0"] },
        Trinket(Ellipse(70, 44, 4.4), rose),
    ]);

    /// <summary>Plaits coiled over the ears.</summary>
    void CoiledPlaits() => Front(76, [
        Parted(12),
        .. Pair(Rope, "-62,-16,6 -80,-6,7 -78,18,7 -58,19,7 -53,0,6 -60,-12,6"), Bun(-67, 4, 11), Bun(93, 4, 11, true),
    ], -30, 30);

    /// <summary>
    /// The cuffs are placed by hand, each on a different loc. The left loc that runs from -50,-14
    /// to -52,42 is mirrored to 76 and 78, so its right-hand cuff spans x 73 to 83; shift a loc and
    /// its cuff has to follow.
    /// </summary>
    void CuffedLocs() => Front(77, [
        Parted(4),
        .. Pair(Loc, "-6,-86,6 -50,-68,6 -73,-22,6 -78,36,5", "0,-80,6 -42,-58,6 -62,-14,6 -64,60,5",
            "6,-70,5 -30,-50,6 -50,-14,6 -52,42,5"),
        Loc("6,-72,4 -8,-48,5 -12,-22,4.6"), Clasp("-69,30,3.4 -59,30,3.4"), Clasp("73,16,3.4 83,16,3.4"), Clasp("97,4,3.4 107,3,3.4"),
    ], 0, 60);

    /// <summary>Little knots all over.</summary>
    void LittleKnots() => Front(78, [
        Bun(-62, -52, 13), Bun(88, -52, 13, true), Bun(-30, -86, 14), Bun(56, -86, 14, true), Bun(13, -96, 13),
        new($"{TightDome} {Hairline}", Light: false, Ink:
        [
            "-8,-57,.7 -10,-72,.7 -8,-88,.5", "32,-55,.7 36,-70,.7 36,-86,.5", "-42,-40,.7 -46,-56,.7 -48,-70,.5",
            "58,-40,.7 68,-54,.7 72,-64,.5",
        ]),
        Bun(-27, -63, 12), Bun(12, -71, 13), Bun(52, -63, 12, true),
    ], -60, -110);

    /// <summary>
    /// Each tuft starts at -86,-16, where the plait ends, and turns up to -46; the clasp crosses it
    /// just above. The fringe comes last, over the plaits' roots.
    /// </summary>
    void StiffPlaits() => Front(79, [
        .. Both("-86,-16,4 -92,-28,7 -90,-46,0"), .. Pair(Plait, "-56,-8,10 -74,-4,9 -86,-16,7"),
        .. Pair(band => Clasp(band, rose), "-94,-18,2.4 -84,-25,2.4"),
        Fringe("88,0! 76,-14 64,-38! 58,-30! 48,-42! 36,-30! 28,-46! 14,-33! 6,-46! -10,-31! -16,-45! -34,-30! -40,-40! -52,-20 "
            + "-63,-2!", 3, 12),
    ], -30, 10);

    /// <summary>Thin plaits draped like a curtain's cords.</summary>
    void DrapedPlaits() => Front(80, [
        .. Both("-44,-50,11 -66,-10,11 -64,34,10 -54,72,0"), Parted(12),
        .. Pair(Rope, "8,-78,4.4 -20,-58,4.6 -46,-48,4.6 -60,-46,4", "9,-66,4.4 -14,-42,4.6 -42,-27,4.6 -66,-26,4"),
        Trinket(Emblem(4, 12, -58, 7)),
    ], 10, 72);

    /// <summary>
    /// There is one plait, on the left, so nothing is paired. Its loose end starts at -46,88, next
    /// to the plait's last point at -47,86, and the three flowers are placed along it, so they must
    /// move with it.
    /// </summary>
    void BlossomPlait() => Front(81, [
        "64,-54,9 82,-20,9 78,8,5 84,28,0", "-46,88,5 -44,100,9 -50,118,0", .. Plait("-58,-13,14 -61,36,14.4 -47,86,9"),
        Combed("88,-6! 76,-18 58,-40 40,-58! 16,-38 -16,-24 -46,-8! -68,0!", 44, -90),
        .. Pinned([.. Flower(-62, -8, 11), .. Flower(-66, 34, 8, 20), .. Flower(-50, 66, 7)], white),
    ], 20, 116);
}
