/*
 * Draws the hair that shows behind the head, with one method for each numbered style. Describe
 * hands the groups to AddAll; each style method builds its masses of hair and passes them to Hair
 * under a "rearhair/n" name. Styles 6 to 30 go through Rear, which adds the neck gap and works out
 * where the tips begin. Many of them start from the shared outline back and add locks, braids,
 * buns or ribbons. The number stands in the style method itself, so it does not follow from the
 * order of the lists.
 */
using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Rear hair, behind the head.</summary>
sealed partial class RearHair : Hairdressing
{
    /// <summary>Rear hair lies before the body. It parts round the neck and the chest, or it would hang there like a beard.</summary>
    static readonly SKPath neckGap = Shape("-26,170! -27,70 -24,38 -12,10 8,2 30,10 41,34 43,70 42,170!");

    /// <summary>
    /// Adds methods, not finished pictures: a new style must stand in one of these groups, with a
    /// frame number no other style uses.
    /// </summary>
    public override void Describe() => AddAll(GirlsRearHair, GirlsFancyRearHair, BoysRearHair);

    void GirlsRearHair() => AddAll(
        HairCrown, TurnedOutEnds, StraightBob, BunsWithBows, SoftWaves, RearCurls, ShortNape, CurledBob, FluffyBob, TwoLowBuns, TopBun,
        LittleBuns, ShortBraids, FlickedLayers, BackBow, OneSidedBob);

    /// <summary>The pickers complete every style with it.</summary>
    void HairCrown() =>
        Hair("crown/1", [Fringe("86,-4! 76,-14 62,-34! 48,-26! 38,-42! 16,-28! 8,-44! -14,-28! -22,-42! -42,-26! -48,-34! -62,-6!")]);

    /// <summary>
    /// The first mass is the full outline with its lower edge at y 24 to 38; the four locks after
    /// it reach on to y 52 to 60 and turn outwards there.
    /// </summary>
    void TurnedOutEnds() => Hair("rearhair/1", gap: neckGap, tips: (0, 62), masses: [
        "-44,-60! -62,-30 -64,6 -56,34! -20,26 8,24 40,28 72,38! 88,6 86,-30 62,-62!",
        "-30,-20,14 -44,16,12 -40,36,9 -52,56,0",
        "44,-20,14 62,18,13 60,40,10 74,60,0",
        "-44,-30,14 -58,10,13 -56,34,10 -70,54,0",
        "60,-30,14 78,12,14 78,36,11 94,58,0"]);

    /// <summary>
    /// The two strands start on the corners of the lower edge, at -42,56 and 52,58, and fade to
    /// width 0 higher up. Move a corner and its strand has to move too.
    /// </summary>
    void StraightBob() => Hair("rearhair/2", gap: neckGap, tips: (0, 62), masses: [
        new("-44,-60! -66,-30 -71,10 -70,50! -56,55 -42,56! -10,44 20,44 52,58! 72,58 94,55! 96,10 88,-30 62,-62!",
            Strands: ["-42,56,.5 -50,34,.5 -54,10,0", "52,58,.5 66,36,.5 70,10,0"]),
    ]);

    /// <summary>
    /// The third mass repeats the outline of back, so a change to back does not reach this style.
    /// The tips start at 0 here, where Rear with the same end of 46 would start them at -4.
    /// </summary>
    void BunsWithBows() => Hair("rearhair/3", gap: neckGap, tips: (0, 46), tie: [.. Bow(-38, -69, 0.72, -24), .. Bow(67, -67, 0.76, 24)],
        masses: [
        Bun(-43, -86, 20),
        Bun(72, -85, 21, true),
        "-44,-60! -62,-30 -64,6 -54,30! -20,26 8,24 40,28 68,34! 86,6 86,-30 62,-62!",
        "-40,-20,12 -56,10,10 -52,26,7 -62,40,0",
        "60,-20,12 76,10,11 72,28,8 86,44,0",
    ]);

    /// <summary>
    /// Each lock swings out, in and out again before its tip, and the outer pair is drawn wider
    /// than the inner one, out to x -76 and 99, so that the waves show at both sides of the head.
    /// </summary>
    void SoftWaves() => Hair("rearhair/4", gap: neckGap, tips: (0, 68), masses: [
        "-44,-60! -62,-30 -66,6 -58,40! -20,30 8,28 40,32 74,44! 90,6 86,-30 62,-62!",
        "-36,-20,14 -54,6,13 -46,28,12 -60,46,9 -48,64,0",
        "50,-20,14 70,6,14 62,30,13 78,50,10 64,68,0",
        "-46,-30,12 -64,0,12 -60,26,11 -76,44,8 -68,60,0",
        "64,-30,12 86,0,13 82,28,12 99,48,8 90,66,0"]);

    /// <summary>
    /// The circles make the bumpy rim, and the ellipse joined to them fills the middle they leave
    /// open. The curls are arcs inside that rim: a centre with a radius, then the angles where the
    /// arc begins and ends. Their centres have to follow the circles if those are moved.
    /// </summary>
    void RearCurls() => Hair("rearhair/5", gap: neckGap, tips: (0, 60), masses: [
        Curled(
            Join(Cloud((-68, 0, 17), (-70, 22, 17), (-56, 42, 17), (90, 0, 18), (92, 24, 18), (78, 46, 18), (-34, 46, 14),
                (56, 50, 14)), Ellipse(12, 10, 80, 46)),
            ((-68, 20, 12), 130, 270), ((88, 22, 12), 200, 350), ((-54, 40, 11), 150, 290), ((77, 44, 12), 200, 350)),
    ]);

    /// <summary>
    /// Has its own outline, ending at y 20 to 26, because back would reach too low for so short a
    /// style. With an end of 36, Rear lets the tips begin at -14.
    /// </summary>
    void ShortNape() => Rear(6, [
        "-40,-50! -60,-24 -60,0 -48,20! 0,24 54,26! 78,8 84,-26 60,-56!", .. Both("-36,-20,12 -54,4,10 -52,18,6 -64,26,0",
            "-32,0,11 -42,22,9 -39,32,6 -48,42,0"),
    ], 36);

    void CurledBob() => Rear(7, [back, .. Both("-44,-50! -74,-40 -84,-6 -78,28 -58,44 -38,40! -34,26 -46,0")], 50);

    void FluffyBob() => Rear(8, [back, .. Both("-30,-10,16 -50,26,15 -40,48,10 -54,64,0", "-44,-30,18 -74,10,17 -72,38,11 -92,54,0",
        "-50,-50,14 -86,-20,14 -92,10,10 -112,24,0")], 60);

    /// <summary>
    /// The buns hang at y 34 and 36, beside the lower edge of back, and the bows sit about 20 above
    /// their middles, where the hair is tied.
    /// </summary>
    void TwoLowBuns() =>
        Rear(9, [Bun(-66, 34, 21), Bun(92, 36, 22, true), back], 60, [.. Bow(-52, 14, 0.66, -40), .. Bow(78, 16, 0.7, 40)]);

    /// <summary>
    /// Takes shortBack in place of back and an end of 40, so the tips run from -10 to 40 and the
    /// large bun at y -108 stays the main thing. The bow lies 24 below its middle.
    /// </summary>
    void TopBun() => Rear(10, [Bun(14, -108, 32), shortBack, .. Both("-36,-20,11 -52,8,9 -48,22,6 -58,34,0")], 40, Bow(14, -84, 1.3));

    void LittleBuns() => Rear(11, [Bun(-50, -82, 17), Bun(78, -81, 18, true), back, .. Both("-40,-20,12 -56,10,10 -52,28,7 -62,42,0")], 44);

    /// <summary>
    /// The third argument of the braids is 0.8 on the left and -0.8 on the right, so that the two
    /// lean opposite ways. Loose ends start at y 70 and 72, and the bows at 72 and 74 cover the
    /// place where braid and end meet; a longer braid needs both moved.
    /// </summary>
    void ShortBraids() => Rear(12, [
        back, .. Both("-30,-30,16 -50,4,15 -60,34,10"), .. Braid(-62, 24, 0.8, 3, 13), .. Braid(90, 26, -0.8, 3, 13), "-60,70,7 -62,80,8 -60,92,0", "88,72,7 90,82,8 88,94,0",
    ], 90, [.. Bow(-60, 72, 0.7), .. Bow(88, 74, 0.72)]);

    void FlickedLayers() => Rear(13, [back, .. Both("-36,-20,13 -50,22,11 -50,42,8 -66,54,0", "-44,-36,13 -64,4,12 -66,24,8 -84,32,0",
        "-46,-54,12 -70,-22,11 -76,-4,7 -94,0,0")], 50);

    /// <summary>A large bow on the back of the head, low enough for a hat.</summary>
    void BackBow() => Rear(14, [back, .. Both("-36,-20,14 -54,14,13 -52,36,10 -64,54,0")], 60, Bow(96, -6, 1.8, -20));

    /// <summary>Long on one side only.</summary>
    void OneSidedBob() => Rear(15, [back, "-30,-20,15 -46,30,14 -42,58,11 -52,86,0", "-44,-36,16 -66,22,15 -64,56,12 -78,92,0",
        "50,-20,13 70,8,11 66,24,7 78,36,0"], 90);

    void GirlsFancyRearHair() => AddAll(
        LoopedBraids, ShortCorkscrews, JaggedBob, CloudBob, StreamerBuns, WaveAtEnd, CatEarKnots, GreatCorkscrews, NeckRoll, SlantedBob,
        StarBuns, CrownCrescent, BoundLocks, BowOfHair, RuffledBob);

    void LoopedBraids() =>
        Rear(16, [Loop(-74, 10, 26), Loop(100, 12, 27), back], 50, [.. Bow(-58, -18, 0.8, -30), .. Bow(84, -17, 0.84, 30)]);

    /// <summary>
    /// The outer corkscrews stand before back in the list and the thinner inner ones after it,
    /// which keeps the two rows apart in depth.
    /// </summary>
    void ShortCorkscrews() => Rear(17, [.. Ringlet(-66, -2, 5, 17, 0.6), .. Ringlet(92, 0, 5, 18, -0.6), back, .. Ringlet(-44, 24, 4, 14),
        .. Ringlet(70, 26, 4, 14)], 70);

    void JaggedBob() => Rear(18, [
        back,
        .. Both("-50,-40,12 -70,-20,11 -80,-6,6 -96,2,0", "-46,-20,13 -66,6,12 -74,22,6 -90,34,0",
            "-40,-6,13 -56,26,12 -62,42,6 -74,58,0", "-32,0,12 -39,34,10 -41,48,6 -47,66,0"),
    ], 60);

    /// <summary>
    /// Built like RearCurls, but with larger circles that climb to y -44, so the hair also stands
    /// out beside the temples. The ellipse spans x -71 to 97 and closes the space between the
    /// circles.
    /// </summary>
    void CloudBob() => Rear(19, [Curled(
        Join(Cloud((-62, -44, 24), (-78, -16, 25), (-80, 16, 25), (-66, 44, 23), (-36, 58, 20), (88, -44, 24), (104, -16, 26),
            (106, 16, 26), (92, 46, 24), (62, 60, 20)), Ellipse(13, 10, 84, 50)),
        ((-80, 16, 18), 110, 260), ((-66, 46, 16), 130, 280), ((-78, -18, 18), 120, 250), ((106, 16, 18), 210, 350),
            ((92, 46, 16), 190, 340), ((104, -16, 18), 220, 350), ((62, 60, 13), 190, 330))], 70);

    /// <summary>
    /// The streamers begin at y -80, close to the middles of the buns, and come before them in the
    /// list, so the buns lie over their upper ends.
    /// </summary>
    void StreamerBuns() => Rear(20, [
        .. Both("-50,-80,8 -86,-60,9 -96,-10,9 -88,30,7 -100,62,0", "-50,-80,8 -78,-50,8 -80,0,8 -72,36,0"), Bun(-46, -84, 21),
            Bun(74, -83, 22, true), back,
    ], 60);

    /// <summary>
    /// One outline makes the whole style: it narrows at y 34 to 36 and flares again at 52 to 54.
    /// Both strands start on its lower corners, -30,48 and 56,50.
    /// </summary>
    void WaveAtEnd() => Rear(21, [
        new("-44,-60! -68,-30 -72,6 -62,34 -76,52! -50,58 -30,48! -10,36 30,38 56,50! 78,60 104,54! 88,36 96,6 92,-30 62,-62!",
            ["-30,48,.5 -46,24,.5 -52,-6,0", "56,50,.5 72,26,.5 76,-6,0"]),
    ], 56);

    /// <summary>Tied up like a cat's ears.</summary>
    void CatEarKnots() => Rear(22, [
        .. Both("-62,-44! -76,-80 -72,-118! -46,-108 -18,-86!"), back, .. Both("-40,-20,12 -56,10,10 -52,26,7 -62,40,0"),
    ], 40, [.. Bow(-54, -62, 0.7, -50), .. Bow(80, -61, 0.74, 50)]);

    /// <summary>One great corkscrew at each side.</summary>
    void GreatCorkscrews() =>
        Rear(23, [.. Ringlet(-74, -4, 9, 23, 0.6), .. Ringlet(100, -2, 9, 24, -0.6), back], 100, [.. Bow(-70, -18, 1, -24),
            .. Bow(96, -17, 1.04, 24)]);

    /// <summary>Rolled up all round the neck.</summary>
    void NeckRoll() => Rear(24, [back, Bun(-62, 26, 18), Bun(88, 28, 19, true), Bun(-36, 42, 17), Bun(62, 44, 18, true)], 50);

    /// <summary>Longer in front than behind.</summary>
    void SlantedBob() => Rear(25, [
        new("-44,-60! -70,-30 -76,10 -84,62! -60,50 -40,34! -10,28 30,28 60,38! 84,56 110,68! 100,14 92,-30 62,-62!",
            ["-40,34,.6 -52,14,.5 -54,-14,0", "60,38,.6 74,18,.5 78,-10,0"]),
    ], 66);

    void StarBuns() => Rear(26, [
        new(Star(-44, -84, 29, 0.62), Side: (3, 3)), new(Star(74, -83, 30, 0.62), Side: (3, 3)), back,
            .. Both("-40,-20,12 -56,10,10 -52,28,7 -62,42,0"),
    ], 44, [.. Bow(-34, -64, 0.7, -20), .. Bow(64, -63, 0.74, 20)]);

    /// <summary>
    /// The crescent is an ellipse with a higher one cut out of it. At x 14 the outer one spans y
    /// -134 to -18 and the inner one -146 to -42, so the top is open and a band 24 high remains
    /// below. Raise the inner one's lower edge and the band grows thicker.
    /// </summary>
    void CrownCrescent() => Rear(27, [new(Cut(Ellipse(14, -76, 66, 58), Ellipse(14, -94, 50, 52)), Side: (3, 2)), back,
        .. Both("-36,-20,14 -54,14,13 -52,36,10 -64,54,0")], 54);

    /// <summary>Small locks bound in ribbon.</summary>
    void BoundLocks() => Rear(28, [back, .. Both("-46,10,9 -70,26,12 -72,44,6 -74,54,9 -84,78,0")], 76, [
        new(Ellipse(-73, 45, 9, 5, 6), Side: (1.6, 0.4)), new(Ellipse(99, 45, 9, 5, -6), Side: (1.6, 0.4)),
    ]);

    /// <summary>
    /// The two loops meet at x 12 and 16, y -88, and the small ellipse comes after them to hide the
    /// join as the knot. The strands run out from the same corners.
    /// </summary>
    void BowOfHair() =>
        Rear(29, [new("12,-88! -14,-116 -48,-122 -58,-100 -44,-80 -12,-76!", ["12,-88,.6 -16,-98,.6 -36,-100,0"], Side: (3, 2)),
            new("16,-88! 42,-116 76,-122 86,-100 72,-80 40,-76!", ["16,-88,.6 44,-98,.6 64,-100,0"], Side: (3, 2)),
            new(Ellipse(14, -88, 12, 13), Side: (3, 2)),
            back, .. Both("-36,-20,14 -54,14,13 -52,36,10 -64,54,0")], 54);

    /// <summary>Ruffled like feathers.</summary>
    void RuffledBob() => Rear(30, [
        back,
        .. Both("-48,-44,10 -74,-34,9 -88,-38,0", "-50,-26,11 -78,-12,9 -94,-14,0", "-50,-8,11 -78,10,9 -94,10,0",
            "-46,8,11 -70,30,9 -86,34,0", "-36,16,11 -52,44,9 -64,54,0"),
    ], 60);

    /// <summary>
    /// The common back of the head, down to y 24 to 34. It is shared by many styles, so a change
    /// here shows in each of them; longer styles add locks below it.
    /// </summary>
    const string back = "-44,-60! -62,-30 -64,6 -54,30! -20,26 8,24 40,28 68,34! 86,6 86,-30 62,-62!";

    /// <summary>
    /// The tips span at least 50: an end of 36 gives -14 to 36, while 50 gives 0 to 50 and 90 gives
    /// 0 to 90. The end is chosen near the lowest point of the masses, so lengthen both together.
    /// </summary>
    void Rear(int frame, Mass[] masses, double to = 50, Piece[]? tie = null) =>
        Hair($"rearhair/{frame}", masses, (Math.Min(0, to - 50), to), tie: tie, gap: neckGap);
}
