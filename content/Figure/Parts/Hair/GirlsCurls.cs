/*
 * Draws girls' front hair numbered 82 to 95 from curls, coils, rolls and waves. Three styles go
 * through Curly, which builds the frame's name, sets cast and uses -20 to 40 when no range is
 * given; the boys' PileOfCurls and MopOfCurls call it too. The others go to Front. Masses are
 * listed from back to front. Paired coils are written out for both sides, with opposite turns of 1
 * and -1.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Girls' front hair with curls, rolls and waves.</summary>
sealed partial class FrontHair
{
    /// <summary>Curls have sparks in place of the band of light.</summary>
    void Curly(int frame, Mass[] masses, double from = -20, double to = 40) => Hair($"fronthair/{frame}", masses, (from, to), cast: true);

    void GirlsCurls() => AddAll(
        HaloOfCurls, TwoPuffs, FatTwists, GreatDrills, KissCurls, RolledFringe, MermaidWaves, ShortSet, TumblingCurls, LambFleece,
        CourtRolls, SpiralEnds, FlameLocks, SoftPile);

    /// <summary>A full halo with a blossom.</summary>
    void HaloOfCurls() => Curly(82, [
        Curls("-66,16,16 -80,-24,19 -62,-72,20 12,-100,20 86,-72,20 104,-24,19 92,18,16"),
        Curls("-58,-8,11 -52,-44,17 -20,-68,19 20,-72,19 58,-58,18 78,-28,15 80,-4,11"), .. Pinned(Flower(70, -52, 16), white),
    ], -40, -116);

    /// <summary>Two puffs, and edges laid in swirls.</summary>
    void TwoPuffs() => Front(83, [
        .. Pair(Curls, "-62,-44,14 -76,-62,15 -64,-84,15 -42,-84,14 -46,-62,16"), Parted(12, TightDome),
        .. Pair(band => Clasp(band), "-57,-54,3 -48,-67,3.4 -36,-76,3"),
        Coil("-36,-50,3", -34, -35, 7, 200, -1), Coil("52,-50,3", 48, -35, 7, -20, 1),
    ], -40, -100);

    /// <summary>Fat twists that taper over the forehead.</summary>
    void FatTwists() => Front(84, [
        bareForehead, Rope("-36,-62,12 -62,-22,12 -66,40,5"), Rope("60,-62,12 86,-22,13 90,42,5"),
        Rope("-8,-76,11 -32,-52,12 -40,-18,4"), Rope("34,-76,11 54,-52,12 60,-14,4"),
        Rope("4,-80,10 -8,-54,12 -12,-20,4"), Rope("20,-80,10 24,-54,12 22,-22,4"),
    ]);

    /// <summary>
    /// The turns are listed from the bottom, 64, up to -16, so each lies over the one beneath it.
    /// Their third number falls from 11 at the top to 6 at the bottom, which narrows the drill, and
    /// the loose tip from -72,66 is listed before them so that the lowest turn covers its root.
    /// </summary>
    void GreatDrills() => Front(85, [
        .. Both("-72,66,6 -66,82,4 -74,98,0"),
        .. Pair(turn => new Mass(Ribbon(turn), Side: (2, 3), Light: false),
            "-76,64,6 -66,60,6", "-80,50,8 -64,43,8", "-83,31,10 -63,22,10", "-83,8,11 -62,-2,11", "-76,-16,11 -60,-26,11"),
        Fringe("88,-14! 76,-24 64,-40! 50,-28 30,-26! 20,-40 13,-64! 4,-40 -8,-26! -30,-28 -44,-40! -54,-24 -65,-16!", 2, 13),
    ], 0, 96);

    /// <summary>Kiss curls on a sleek cap.</summary>
    void KissCurls() => Front(86, [
        Coil("-52,-40,8 -60,-4,7", -48, 18, 12, 170, -1), Coil("74,-40,9 78,-2,8", 60, 22, 13, 10, 1), Parted(-16, TightDome),
        Coil("-10,-68,4 6,-58,5", 4, -38, 12, -20, 1), Coil("20,-66,4 38,-54,4.4", 37, -38, 10, -20, 1),
    ]);

    /// <summary>
    /// The roll takes the fringe's place and is listed last, because it has to lie over the front
    /// edge of the cap.
    /// </summary>
    void RolledFringe() => Front(87, [
        .. Both("-42,-52,10 -63,-16,11 -58,16,10 -68,36,8 -56,54,0"), Combed(Hairline, 13, -96), Roll(4, -48, 62, 18, -2),
    ]);

    /// <summary>
    /// The locks at the parting start at -6 and -10, two to each side of Parted(-8). The star is
    /// turned about its own centre, so 68,-52 is written twice and must change in both places;
    /// otherwise the turn would also shift it.
    /// </summary>
    void MermaidWaves() => Front(88, [
        .. Both("-46,-50,11 -72,-18,11 -68,14,11 -82,44,10 -72,74,8 -84,104,0",
            "-40,-50,9 -58,-16,9 -53,16,9 -64,46,9 -52,74,7 -60,98,0"),
        Parted(-8), "-6,-76,5 20,-62,12 40,-42,11 62,-32,8 74,-10,0", "-10,-76,4 -30,-58,9 -40,-38,7 -56,-22,0",
        Trinket(Turned(Star(68, -52, 14, 0.42), 16, 68, -52), rose), Pearls("78,-36,2.6 84,-24,2.6 86,-10,2.6"),
    ], 10, 104);

    /// <summary>A short set with a lifted wave.</summary>
    void ShortSet() => Front(89, [
        Coil("-48,-20,10 -66,0,9", -64, 22, 14, 210, -1), Coil("74,-20,10 92,0,9", 90, 24, 15, -30, 1),
        Combed(Hairline, 60, -80), Bun(-62, -18, 16), Bun(87, -20, 17, true),
        new("44,-58! 36,-88 2,-102 -38,-90 -62,-60 -56,-34 -34,-26 -18,-36! -34,-42 -32,-56 -4,-68 24,-66",
            ["40,-64,0 10,-86,.7 -32,-76,.7 -48,-52,.6 -38,-34,0"], Side: (2, 3)),
    ]);

    void TumblingCurls() => Curly(90, [
        Combed(Hairline, 30, -88, TightDome),
        Curls("40,-86,13 0,-90,17 -44,-72,18 -68,-30,17 -72,16,15 -64,60,11"),
        Curls("36,-66,11 4,-58,15 -28,-42,15 -50,-16,11 -54,26,9"), Clasp("62,-52,1.8 78,-40,1.8"), Clasp("60,-43,1.8 76,-31,1.8"),
    ], -20, 70);

    /// <summary>A lamb's fleece, with coils like horns.</summary>
    void LambFleece() => Curly(91, [
        .. Pair(Curls, "-58,0,11 -62,24,11 -54,42,8"), Ellipse(12, -60, 62, 20),
        Curls("-52,-52,15 -20,-78,16 14,-84,16 48,-78,16 78,-52,15"),
        Curls("-38,-44,12 -14,-52,16 10,-46,18 36,-52,16 60,-44,12"),
        Bun(-66, -26, 21) with { Streak = true }, Bun(90, -26, 22, true) with { Streak = true },
    ]);

    /// <summary>Rolls in tiers, as at court.</summary>
    void CourtRolls() => Front(92, [
        Combed(Hairline, 13, -108, "-64,-36 -54,-74 -24,-98 13,-104 50,-98 78,-74 88,-34"),
        .. new[] { 26, 5, -17 }.SelectMany(y => new[] { Roll(-66, y, 14, 11, 6), Roll(88, y, 16, 11, -6) }),
        Pearls("-48,-66,3 -18,-70,3 12,-84,3 44,-70,3 72,-66,3"), .. Pinned(Bow(12, -86, 0.8), rose),
    ]);

    /// <summary>
    /// The front coils start at 20 and 22, beside the parting at 20. In the long pair the right
    /// coil turns the other way and has 180 minus the left one's angle, here 180 against 0; the
    /// front pair is only roughly mirrored, with -50 and 210.
    /// </summary>
    void SpiralEnds() => Front(93, [
        Coil("-44,-52,10 -60,-10,10 -56,26,8", -72, 50, 17, 0, 1), Coil("68,-52,10 84,-10,11 80,28,8", 96, 52, 17, 180, -1),
        Parted(20), Coil("20,-78,4 0,-66,9", -22, -40, 16, -50, 1), Coil("22,-78,4 36,-64,7", 50, -40, 13, 210, -1),
    ], 0, 70);

    /// <summary>
    /// The lower side locks come before the cap and the upper flames after it, so the cap covers
    /// the roots of the former only. The range goes upward, from -30 to -108, because the highest
    /// tips are at -106 and -112.
    /// </summary>
    void FlameLocks() => Front(94, [
        .. Both("-48,20,7 -66,14,9 -78,-4,6 -92,-12,0", "-50,-4,9 -68,-16,11 -74,-36,7 -88,-52,0"),
        Combed(Hairline, 13, -100), .. Both("-44,-32,6 -56,-54,11 -50,-74,7 -58,-94,0", "-20,-48,5 -30,-68,12 -20,-88,7 -26,-106,0"),
        Streaked("6,-42,3 16,-62,14 6,-84,10 16,-112,0"), .. Both("-48,-34,6 -54,0,6 -48,24,4 -54,44,0"),
    ], -30, -108);

    /// <summary>A soft pile with a knot, and tendrils.</summary>
    void SoftPile() => Front(95, [
        .. Both("-48,-24,3 -56,0,3 -50,18,2.6 -58,36,2 -52,52,0"), Bun(13, -98, 17),
        Combed("84,-2! 70,-14 58,-36! 40,-46 14,-52! -14,-46 -42,-36! -52,-16 -62,-6!", 13, -96,
            "-80,-34 -66,-68 -28,-86 13,-90 54,-86 90,-68 103,-32"),
        Clasp("-4,-88,2.6 13,-85,3 30,-88,2.6", dark),
    ], -40, 50);
}
