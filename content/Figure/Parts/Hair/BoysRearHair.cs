/*
 * Draws the back layer of boys' hair, numbered 201 to 220 and 261. BoysRearHair hands the styles
 * to AddAll; each gives Rear a number, an ordered list of masses, a height for the tips and
 * sometimes ties, while ShortBacks calls Hair itself. Heights grow downward, so knots on the crown
 * have negative ones. A mass listed later lies over the earlier ones, which is why tails and knots
 * that belong behind the head come before shortBack.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>The back of the boys' heads.</summary>
sealed partial class RearHair
{
    /// <summary>
    /// A new style needs its place here as well as its own number, since the number stands in the
    /// method and does not come from this order.
    /// </summary>
    void BoysRearHair() => AddAll(
        ShortBacks, LongNape, SmallTail, CrownKnot, RearSpikes, ShoulderWaves, StraightMane, ShavedNape, ThinBraids, StandingMane,
        NeckTails, ShoulderCurls, ShoulderPlait, TallTail, StandingLayers, SmoothBowl, MonkKnots, WildLock, SoftTips);

    /// <summary>201 is short at the neck, 202 longer, 203 cropped.</summary>
    void ShortBacks()
    {
        // All three outlines begin at -40,-50 and end at 60,-56, so the crown stays put while the
        // length changes; the second tips number follows the length, 36, 50 and 20.
        Hair("rearhair/201", gap: neckGap, tips: (-10, 36), masses: [
                "-40,-50! -60,-24 -60,4 -50,20! 0,20 50,24! 80,8 84,-24 60,-56!",
                "44,-20,12 60,8,12 56,24,8 64,38,0",
                "60,-30,12 77,2,11 72,20,8 82,32,0",
                "-40,-20,11 -55,6,9 -50,18,6 -60,30,0"]);
        Hair("rearhair/202", gap: neckGap, tips: (-10, 50), masses: [
                "-40,-50! -62,-24 -62,6 -52,30! 0,22 50,32! 82,8 86,-24 60,-56!",
                "44,-10,11 54,20,10 52,38,7 60,54,0",
                "50,-20,13 66,14,13 62,36,9 75,52,0",
                "64,-30,12 82,4,12 78,26,8 91,40,0",
                "-40,-20,12 -57,12,10 -53,30,7 -65,44,0"]);
        Hair("rearhair/203", gap: neckGap, tips: (-10, 20),
            masses: ["-40,-50! -60,-24 -58,0 -48,14! 0,18 54,20! 76,8 82,-8 82,-28 60,-56!"]);
    }

    /// <summary>Long at the neck only.</summary>
    void LongNape() => Rear(204, [shortBack, "-32,0,11 -40,34,10 -40,52,7 -52,70,0", "50,0,11 54,36,10 56,56,7 66,76,0",
        "60,-6,12 68,26,10 74,44,7 88,58,0"], 70);

    /// <summary>
    /// The ellipse at 74,8 covers the roots of both tail locks, at 72,4 and 70,6, so they have to
    /// move together.
    /// </summary>
    void SmallTail() => Rear(205, ["72,4,7 92,16,11 98,36,9 112,52,0", "70,6,7 82,24,10 84,44,8 92,62,0", shortBack], 60,
        [new(Ellipse(74, 8, 5, 6.4), Side: (1.4, 0.4))]);

    void CrownKnot() => Rear(206, [
        Bun(38, -100, 19), "30,-108,5 14,-120,6 -4,-122,0", "46,-112,5 58,-124,5 74,-124,0", shortBack,
    ], 30, [new(Ellipse(34, -86, 9, 5, 14), Side: (1.4, 0.4))]);

    void RearSpikes() => Rear(207, [
        shortBack,
        .. Both("-44,-40,11 -62,-26,10 -72,-16,6 -88,-12,0", "-42,-20,12 -60,-2,11 -70,10,6 -86,18,0",
            "-34,-6,12 -48,18,10 -52,30,6 -62,44,0"),
    ], 40);

    void ShoulderWaves() => Rear(208, [
        shortBack, "-34,-20,13 -52,8,12 -44,30,11 -58,48,8 -46,64,0", "40,-16,13 58,14,12 48,34,11 64,54,8 52,70,0",
            "60,-30,13 84,0,13 78,26,11 96,48,8 84,66,0",
    ], 66);

    void StraightMane() => Rear(209, [
        shortBack, "-34,0,13 -42,50,12 -40,84,9 -48,112,0", "-42,-20,15 -60,40,13 -58,78,10 -70,106,0",
            "52,0,13 58,54,12 56,90,9 64,116,0",
        "58,-20,16 80,44,15 78,82,10 92,110,0",
    ], 110);

    /// <summary>Shaved below, a fringe of hair above.</summary>
    void ShavedNape() => Rear(210, [new("-40,-50! -60,-30 -60,-10! -44,-6 60,0! 82,-6 84,-30 60,-56!")], 0);

    /// <summary>
    /// Five braids from one pattern. For x = -50 the ribbon starts at -50 * 0.9 + 1 = -44 and ends
    /// at -50,58; an odd i ends 12 lower, at 70, which is also the tips number. The six marks
    /// follow every 11 units, the last centred at 53, so they stop short of the shorter end.
    /// </summary>
    void ThinBraids() => Rear(211, [shortBack, .. new[] { -50, -34, 46, 64, 82 }.Select((x, i) =>
        new Mass(Ribbon($"{x * 0.9 + 1},-20,6 {x},10,6.4 {x + 1},{40 + i % 2 * 10},6 {x},{58 + i % 2 * 12},4.6"),
        Ink: [.. Enumerable.Range(0, 6).Select(k => (Line)$"{x - 6},{-6 + k * 11},0 {x},{-2 + k * 11},.6 {x + 6},{-7 + k * 11},0")],
            Side: (2, 0)))], 70);

    void StandingMane() => Rear(212, [
        back,
        .. Both("-48,-36,12 -70,-18,11 -80,-10,6 -94,-8,0", "-48,-20,13 -70,4,12 -80,16,7 -94,24,0",
            "-44,-6,14 -62,26,12 -70,40,7 -82,54,0", "-30,6,12 -44,38,10 -46,50,6 -54,66,0"),
    ], 60);

    /// <summary>
    /// Both mirrors the tails, but the two ties are placed by hand and must follow them.
    /// </summary>
    void NeckTails() => Rear(213, [.. Both("-44,16,7 -62,26,10 -66,46,7 -78,56,0", "-44,18,7 -54,36,9 -52,54,0"), shortBack], 56, [
        new(Ellipse(-48, 18, 5, 4, 30), Side: (1.2, 0.4)), new(Ellipse(75, 19, 5, 4, -30), Side: (1.2, 0.4)),
    ]);

    /// <summary>
    /// One joined outline without shortBack: the ellipse, from x -58 to 82, fills the space between
    /// the puffs at each side. Each arc is centred on or just below a puff with a smaller radius,
    /// such as 12 inside 17 at -64,4, so a moved puff needs its arc moved too.
    /// </summary>
    void ShoulderCurls() =>
        Rear(214, [Curled(Join(Cloud((-58, -20, 17), (-64, 4, 17), (-58, 26, 16), (-40, 42, 15), (84, -20, 18), (92, 4, 18), (84, 28, 17),
            (64, 44, 16)), Ellipse(12, 4, 70, 40)),
            ((-64, 4, 12), 120, 270), ((-58, 28, 11), 130, 280), ((92, 4, 12), 200, 350), ((84, 30, 11), 190, 340),
                ((64, 46, 10), 180, 330))], 40);

    /// <summary>A long plait over one shoulder.</summary>
    void ShoulderPlait() => Rear(215, [shortBack, .. Braid(-58, 18, -1, 5, 11), "-63,96,6 -66,108,7 -64,122,0"], 118,
        [new(Ellipse(-63, 97, 6, 4), Side: (1.4, 0.4))]);

    /// <summary>A tall tail behind the crown.</summary>
    void TallTail() => Rear(216, [
        "46,-90,9 78,-116,15 108,-104,14 122,-66,11 128,-30,0", "44,-88,9 70,-98,14 92,-80,12 100,-44,0", shortBack,
    ], -20, [new(Ellipse(48, -90, 9, 7, 30), Side: (1.6, 0.6))]);

    /// <summary>Layers that stand away from the neck.</summary>
    void StandingLayers() =>
        Rear(217, [shortBack, .. Both("-40,-10,12 -56,14,11 -64,24,7 -78,26,0", "-34,0,12 -44,26,11 -50,38,7 -64,44,0")], 50);

    void SmoothBowl() => Rear(218, [new("-44,-56! -68,-30 -72,-2 -62,20! -30,26 40,28 80,22! 94,0 92,-30 62,-62!")], 24);

    /// <summary>
    /// Each tie sits 14 below its knot's centre, and the right-hand knot of the pair is the one
    /// given true.
    /// </summary>
    void MonkKnots() => Rear(219, [Bun(-16, -98, 16), Bun(46, -97, 17, true), shortBack], 20, [
        new(Ellipse(-14, -84, 8, 4), Side: (1.2, 0.4)), new(Ellipse(44, -83, 8, 4), Side: (1.2, 0.4)),
    ]);

    /// <summary>One wild lock over the shoulder.</summary>
    void WildLock() => Rear(220, [shortBack, "58,0,14 60,44,15 74,82,13 58,116,8 70,144,0"], 146);

    void SoftTips() => Rear(261, [shortBack, "-38,-16,11 -52,10,9 -52,22,5 -63,32,0", "44,-10,12 60,16,12 60,30,7 72,40,0",
        "60,-26,12 78,6,11 79,20,6 92,28,0"], 40);
}
