/*
 * Draws boys' front hair numbered 230 to 250. FrontHair's Describe passes BoysBarberCuts to
 * AddAll, and each style hands Boy, or Curly for the two built of curls, an ordered list of
 * masses. Many begin with a shorn head or a combed cap, and later masses lie over it, so the order
 * decides what shows. Where two closing numbers are given they run from root to tip: FlatTop,
 * which stands up, goes from -50 to -100, while WetLook, combed down, goes from -70 to -24.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Boys' front hair from the barber's.</summary>
sealed partial class FrontHair
{
    void BoysBarberCuts() => AddAll(
        FlatTop, Pompadour, StraightCrop, RazoredParting, ShavedLightning, BrushedRidge, MushroomCut, CommaFringe, HedgehogCut,
        BrushedWaves, UprightTuft, GentlemanParting, Sideburns, PileOfCurls, ShortTwists, WhippedCream, Topknot, LightningFringe,
        MopOfCurls, TwoPoints, WetLook);

    /// <summary>
    /// The hem runs right to left and the crown left to right, so that together they close one
    /// outline. The crown rises only from -98 to -102, which keeps the top flat.
    /// </summary>
    void FlatTop() => Boy(230, [
        ShornHead(),
        Combed("78,-46! 62,-48 46,-54 26,-58 6,-59 -16,-56 -38,-48 -56,-44!", 12, -190, "-54,-70 -50,-98! 12,-102 72,-98! 76,-70"),
    ], -50, -100);

    /// <summary>A pompadour that juts out.</summary>
    void Pompadour() => Boy(231, [
        Combed(Hairline, 90, -60), "56,-40! 68,-34 66,-6 62,12! 54,10! 56,-14",
        new("62,-76! 30,-100 -24,-104 -68,-92 -82,-68 -66,-48 -28,-46 14,-54 44,-56",
            ["-72,-60,0 -62,-80,.7 -16,-90,.7 44,-82,0", "-56,-50,0 -46,-68,.7 -6,-76,.7 46,-70,0", "-30,-47,0 -14,-60,.6 34,-63,0"],
            (0, 1), Side: (2, 4), Open: Box(36, -84, 40, 30)),
    ], -50, -100);

    /// <summary>
    /// Between the notches the hem keeps to about -37, which makes it blunt; each notch is 7 or 8
    /// wide and climbs about 10. The space that ends the first string has to stay, as it parts two
    /// points.
    /// </summary>
    void StraightCrop() => Boy(232, [
        ShornHead(),
        Fringe("84,-42! 62,-38! 58,-46! 54,-37! 36,-37! 32,-47! 28,-37! 8,-37! 5,-47! 1,-37! -18,-36! -21,-46! -25,-36! -46,-34! "
            + "-62,-40!",
            2, 14, "-52,-68 -18,-88 16,-92 50,-86 76,-66"),
    ]);

    /// <summary>
    /// The shaved line starts at 50,-54, where the hair's edge is at x 44. Hair widened to the
    /// right would lie over the line and hide it.
    /// </summary>
    void RazoredParting() => Boy(233, [
        ShornHead("50,-54,1.2 60,-66,1.2 66,-72,0"),
        Combed("56,-84! 52,-68 44,-54! 20,-55 -4,-52 -28,-46 -48,-36! -64,-40!", 60, -96, "-62,-66 -36,-92 4,-100 36,-96"),
    ], -50, -96);

    /// <summary>Lightning shaved into the side.</summary>
    void ShavedLightning() => Boy(234, [
        ShornHead(), Trinket(Shape("46,-76! 72,-58! 65,-54! 80,-36! 75,-34! 82,-12! 66,-37! 71,-39! 54,-56! 60,-59!"), white),
        Curls("-44,-54,11 -24,-72,14 4,-80,15 30,-76,12"), Curls("-30,-52,9 -4,-60,11 26,-60,9"),
    ], -50, -90);

    void BrushedRidge() => Boy(235, [
        ShornHead(),
        Combed("66,-52! 52,-49 36,-52 16,-54 -4,-53 -24,-49 -44,-43!", 2, -116,
            "-44,-74 -32,-91! -26,-82! -14,-102! -8,-94! 4,-112! 14,-96! 24,-105! 30,-90! 44,-95! 50,-83 63,-73"),
    ], -60, -110);

    /// <summary>A mushroom above shaved sides.</summary>
    void MushroomCut() => Boy(236, [
        ShornHead(),
        Combed("96,-30! 78,-25 56,-24 30,-24 4,-24 -22,-24 -48,-25 -72,-30!", 12, -98, "-60,-64 -24,-90 13,-95 52,-89 84,-64"),
    ]);

    /// <summary>
    /// Three masses share the parting at 30: Parted, the right lock from 32,-78 and the left
    /// outline, which leaves 32,-86 and returns to 30,-62 after hooking inward at 6,-28. Move one
    /// and the others must follow.
    /// </summary>
    void CommaFringe() => Boy(237, [
        .. shortSides, Parted(30), "32,-78,4 52,-60,10 60,-38,8 52,-20,0",
        new("32,-86! -8,-91 -44,-70 -58,-40 -44,-22 -16,-18 6,-28! -10,-34 -8,-48 12,-60 30,-62!",
            ["-16,-19,0 -30,-38,.7 -14,-64,.6 26,-78,0", "-42,-24,0 -46,-46,.6 -22,-74,0"], (0, 1), Side: (2, 2)),
    ]);

    /// <summary>
    /// Crown points alternate between out and in, giving eleven spikes from -76,-42 round to
    /// 97,-14. Add or remove them in pairs, or two neighbours will fall on the same side.
    /// </summary>
    void HedgehogCut() => Boy(238, [
        Fringe("84,2! 74,-2 66,-18 62,-38! 54,-36! 48,-50! 36,-42! 28,-55! 16,-44! 6,-56! -6,-44! -14,-54! -28,-41! -34,-47! -46,-32! "
            + "-54,-8!", 3, 12,
            "-70,-20! -63,-30! -76,-42! -62,-50! -68,-68! -52,-68! -50,-88! -34,-82! -26,-100! -12,-90! 2,-105! 14,-92! 30,-104! 38,-88! "
            + "56,-96! 60,-79! 78,-81! 76,-64! 94,-60! 85,-46! 100,-36! 87,-28! 97,-14! 86,-10!"),
    ], -50, -104);

    /// <summary>
    /// Each ring is a lift and a half width. Eleven points run across, centred on x = 12; the
    /// square term drops the ends by 25 * 0.36 = 9, and each odd point drops a further 2.6 for the
    /// ripple. In the first ring i = 0 gives -50,-53, i = 5 gives 12,-59.4 and i = 10 gives 74,-53.
    /// The end points get 0 as their third number, so the lines taper out.
    /// </summary>
    void BrushedWaves() => Boy(239, [
        new($"{TightDome} 83,2! 74,2! 66,-16 62,-34! 52,-36! 50,-52! 6,-56 -38,-50! -42,-34! -50,-30! -54,-8!",
            Ink: [.. new[] { (0, 62), (9, 52), (18, 38) }.Select(ring => (Line)string.Join(' ', Enumerable.Range(0, 11).Select(i =>
                $"{12 + (i - 5) * ring.Item2 / 5.0},{-62 - ring.Item1 + Math.Pow(i - 5, 2) * 0.36 + i % 2 * 2.6},{(i % 10 == 0 ? 0 : 0.8)}")))]),
    ]);

    void UprightTuft() => Boy(240, [
        Combed(Hairline, -6, -70, TightDome), "10,-56,9 6,-78,12 14,-96,7 30,-104,0", "-14,-52,8 -20,-74,12 -12,-96,8 6,-108,0",
        "-30,-48,5 -38,-66,8 -34,-86,0",
    ], -50, -106);

    /// <summary>A gentleman's middle parting, curled at the ends.</summary>
    void GentlemanParting() => Boy(241, [
        Parted(8, TightDome), Coil("6,-76,3 -8,-60,8", -30, -44, 13, 30, 1), Coil("10,-76,3 26,-60,8", 48, -44, 13, 150, -1),
    ]);

    /// <summary>Sideburns, and a lock that falls.</summary>
    void Sideburns() => Boy(242, [
        "-46,-36! -60,-30 -57,0 -49,18! -49,0", "58,-40! 68,-30 59,0 42,20! 53,-4",
        Combed(Hairline, 40, -112, "-66,-36 -60,-72 -30,-98 10,-104 52,-94 80,-68 89,-32"),
        "4,-70,4 -12,-56,5 -14,-40,3.4 -2,-28,0", "14,-68,3 4,-54,3 8,-40,0",
    ]);

    /// <summary>A high pile of tight curls.</summary>
    void PileOfCurls() => Curly(243, [
        ShornHead(), Curls("-42,-74,14 -24,-94,14 12,-100,15 46,-94,14 64,-74,14"), Curls("-24,-76,14 12,-80,15 46,-76,14"),
        Curls("-44,-54,10 -18,-60,10 12,-63,10 42,-60,10 66,-54,10"),
    ], -50, -110);

    /// <summary>
    /// Two twists are left out of Pair because they stand in the middle: a mirrored copy of x 12
    /// would land on 14, almost on top of it.
    /// </summary>
    void ShortTwists() => Boy(244, [
        ShornHead(),
        .. Pair(Rope, "-36,-58,6 -62,-56,5", "-28,-68,6 -50,-82,5", "-10,-74,6 -22,-98,5", "-22,-66,6 -42,-38,5", "0,-74,6 -12,-40,5"),
        Rope("12,-76,6 14,-102,5"), Rope("14,-78,6 13,-44,5"),
    ], -60, -104);

    /// <summary>Whipped up like cream.</summary>
    void WhippedCream() => Boy(245, [
        .. shortSides, bareForehead, "74,-38,3 40,-54,14 -16,-46,13 -64,-22,0", "66,-60,3 30,-70,13 -22,-64,11 -62,-50,0",
        "48,-76,2 16,-82,11 -18,-86,8 -30,-104,0",
    ]);

    /// <summary>
    /// Both strands start at 16,-88, Combed is given 16,-92 and the clasp spans x 9 to 23 across
    /// them, so a moved knot changes all four.
    /// </summary>
    void Topknot() => Boy(246, [
        "16,-88,5 22,-104,7 44,-106,8 64,-92,0", "16,-88,5 8,-104,6 -10,-106,0",
        Combed("83,6! 73,0 64,-20 56,-48! 34,-56 8,-46! -18,-56 -42,-46! -49,-24 -55,0!", 16, -92, TightDome),
        Clasp("9,-91,4 23,-91,4", white),
    ], -50, -106);

    /// <summary>
    /// The bolt is one closed outline, down its left edge to -22,-10 and back up the right; it is
    /// listed last so that the fringe does not cover it.
    /// </summary>
    void LightningFringe() => Boy(247, [
        .. shortSides, Combed("88,-2! 76,-12 64,-34! 50,-30! 44,-46! 10,-52 -20,-44! -40,-24! -48,-34! -64,-6!", 30, -92),
        Streaked("34,-88! 0,-70! 8,-64! -20,-44! -8,-40! -22,-10! 18,-42! 8,-48! 36,-64! 28,-70!"),
    ]);

    /// <summary>A mop of curls down to the eyes.</summary>
    void MopOfCurls() => Curly(248, [
        ShornHead(), Ellipse(8, -46, 50, 14), Curls("-54,-48,14 -30,-76,16 10,-86,16 50,-76,16 74,-50,13"),
        Curls("-26,-58,15 10,-64,16 48,-56,14"),
        Curls("-50,-30,11 -26,-34,13 2,-32,14 30,-36,13 56,-36,10"),
    ], -70, -16);

    /// <summary>A crown of hair, swept to two points.</summary>
    void TwoPoints() => Boy(249, [
        Combed("85,4! 74,0 66,-16 58,-42! 34,-54 6,-38! -18,-54 -42,-42! -50,-24 -55,0!", 12, -120,
            "-70,-30 -76,-62 -66,-100! -52,-80 -30,-78! 12,-90 54,-78! 76,-82 92,-100! 100,-62 93,-28"),
    ], -40, -100);

    /// <summary>A wet look, combed forward in points.</summary>
    void WetLook() => Boy(250, [
        Combed(Hairline, 30, -90, TightDome), "44,-78,6 60,-54,8 58,-26,0", "34,-82,6 40,-56,9 30,-28,0", "24,-84,6 16,-58,9 2,-28,0",
        "14,-84,6 -10,-60,9 -26,-28,0", "2,-84,5 -32,-62,8 -52,-28,0",
    ], -70, -24);
}
