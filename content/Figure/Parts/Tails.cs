/*
 * Draws the tails, one picture each under tail/ and a frame number, on a grid whose y grows
 * downwards. Describe first adds the twenty tails drawn here, then numbers those of FancyTails and
 * OddTails from 21 on. A tail is a list of pieces handed to Cloth and painted in list order, so a
 * later piece covers an earlier one. Tails with a plain coloured tip go through Furry, which trims
 * the tip to the outline; the others put their pieces together themselves.
 */
using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Tails, their root at 0,0.</summary>
sealed partial class Tails : Category
{
    public override void Describe()
    {
        Originals();
        // The range begins after frame 20, the last number written into the methods of Originals.
        // A further tail drawn here needs a number outside 21-65, and the range has to keep pace
        // with the length of the two lists.
        foreach (var (frame, tail) in Numbered("21-65", [.. FancyTails.All, .. OddTails.All])) Cloth($"tail/{frame}", tail);
    }

    void Originals() => AddAll(
        CatTail, FoxTail, DemonTail, RabbitTail, WolfTail, SquirrelTail, DragonTail, FishTail, PeacockTail, CowTail, PigTail,
        RingedTail, ThreeFoxTails, CometTail, MonkeyTail, BeaverTail, ScorpionTail, LizardTail, BowTail, HorseTail);

    /// <summary>
    /// Of the tip's outline only the zigzag from 58,-24 to 82,-26 shows as a colour border. The
    /// points 110,-30, 110,-60 and 58,-60 just lead round the outside of the tail, and Furry cuts
    /// that surplus away.
    /// </summary>
    void CatTail() => Furry(1, "-2,4 12,22 36,32 58,22 64,0 62,-22 74,-42 84,-44 85,-35 78,-26 78,-6 74,20 60,40 34,47 8,36 -8,14",
        "58,-24! 64,-18 69,-25 74,-18 82,-26! 110,-30! 110,-60! 58,-60!", [], "20,33,0 40,37,1.6 58,27,0");

    void FoxTail() => Furry(2, "-4,4 6,20 22,26 26,8 34,-22 54,-48 84,-66! 88,-36 84,-4 70,26 46,46 18,48 -4,32 -12,14",
        "40,-30! 51,-25 55,-28! 67,-17 70,-20! 78,-10 84,-12! 110,-20! 110,-90! 40,-90!",
        ["26,14,0 34,24,.6 46,27,0", "34,-8,0 42,4,.6 56,8,0", "66,26,.6 58,22,.4 52,14,0"], "34,-14,0 46,-34,2 62,-49,0");

    void DemonTail() => Cloth("tail/3", [
        new(Ribbon("0,0,3.4 16,28,3.2 44,34,3 62,12,2.6 64,-12,2.2 74,-30,1.8"), Side: (1.4, 0.8)),
        new(On: c3, Fill: "73,-27! 60,-30 56,-44! 66,-44 78,-60! 85,-44 96,-40! 88,-28 77,-25!", Side: (2, 1)),
    ]);

    /// <summary>
    /// The second cloud is a patch of colour within the fluff, so it gets no line, side or drop
    /// that would give it an edge of its own.
    /// </summary>
    void RabbitTail() => Cloth("tail/4", [
        new(Cloud((12, -2, 10), (24, -10, 10), (28, 3, 11), (18, 10, 10), (20, 0, 11)), Side: (3, 3)),
        new(Cloud((26, 5, 4), (30, 0, 4)), c3, Side: None, Line: 0, Drop: None),
    ]);

    void WolfTail() =>
        Furry(5, "-3,3 10,16 30,18 46,4 58,-18! 63,-9 73,-11! 73,-1 84,6! 70,26 50,40 26,40 6,28 -6,14",
            "48,-24! 50,-4 58,4! 60,14 66,18! 100,10! 90,-30!", ["20,26,0 34,30,.6 48,24,0", "24,12,0 36,12,.5 46,4,0"],
            "14,18,0 30,22,1.6 42,14,0");

    void SquirrelTail() =>
        Furry(6, "-3,4 12,12 20,0 14,-24 18,-58 40,-80 66,-78 78,-58 68,-42 54,-44 50,-36 60,-14 56,14 36,32 10,28 -6,16",
            "30,-90! 36,-60 50,-58! 56,-44 66,-36! 100,-40! 90,-100!", ["28,22,0 38,4,.7 34,-22,0", "36,-40,0 40,-56,.6 54,-62,0"],
            "24,-30,0 28,-52,2 40,-66,0");

    /// <summary>
    /// The spikes come before the body so that it covers their bases. Each is a triangle around a
    /// point on the lower edge: 22,22 gives 17,24, 24,36 and 28,19. From the third on the tip leans
    /// 9 to the right instead of 2, and from the fourth on it hangs 4 down instead of 14, because
    /// the tail turns upwards there.
    /// </summary>
    void DragonTail() => Cloth("tail/7", [
        .. new[] { (22, 22), (40, 27), (58, 22), (72, 6), (78, -14) }
            .Select((p, i) => new Piece(Shape(
                $"{p.Item1 - 5},{p.Item2 + 2}! {p.Item1 + (i < 2 ? 2 : 9)},{p.Item2 + (i < 3 ? 14 : 4)}! {p.Item1 + 6},{p.Item2 - 3}!"),
                c3, Side: (1, 0.6))),
        new("-4,4 12,26 38,34 64,24 78,0 82,-28 94,-52! 74,-36 66,-10 54,10 36,17 16,10 4,-2", Side: (3, 2),
            Ink: ["14,14,0 16,20,.6 12,26,0", "34,20,0 36,27,.6 34,33,0", "54,13,0 59,19,.6 62,24,0", "66,-4,0 72,0,.6 77,2,0"]),
        new("88,-46! 80,-58 84,-72! 96,-66 108,-68! 104,-52 94,-44!", c3, Side: (2, 1)),
    ]);

    /// <summary>
    /// The fin follows the body in the list and starts at 50,-12 and 56,-6, on both sides of the
    /// body's end at 56,-8, so it hides the join.
    /// </summary>
    void FishTail() => Cloth("tail/8", [
        new("-6,2 12,22 32,20 46,4 56,-8! 48,-16 30,0 16,2 4,-4", Side: (3, 1.6),
            Ink: ["16,8,0 20,13,.6 18,20,0", "28,6,0 33,10,.6 33,18,0", "38,-2,0 43,2,.6 45,6,0"]),
        new("50,-12! 66,-36 92,-40! 84,-24 86,-12! 98,0 94,20! 74,12 56,-6!", c3,
            ["58,-12,.7 74,-24,.5 84,-32,0", "60,-8,.7 74,-8,.5 84,-12,0", "60,-4,.7 76,6,.5 88,12,0"], (2, 2)),
    ]);

    /// <summary>
    /// Seven feathers stand 24 degrees apart, from -70 to 74. Each is drawn upright and its parts
    /// are turned by the same angle, which keeps the eye on its feather. The three pieces of a
    /// feather stay together in the list, so a feather lies whole over the one before it.
    /// </summary>
    void PeacockTail() => Cloth("tail/9", [.. new[] { -70, -46, -22, 2, 26, 50, 74 }.SelectMany((a, i) => new Piece[]
    {
        new(Turned(Ribbon("0,0,2 0,-50,9 0,-84,8 0,-96,0", true), a), Side: (2, 0), Ink: [Turned(Ribbon("0,-6,.7 0,-60,.5 0,-76,0"), a)],
            Drop: (1, 1)),
        new(Turned(Ellipse(0, -78, 6, 8), a), c3, Side: None, Line: 0.7),
        new(Turned(Ellipse(0, -77, 2.6, 3.6), a), dark, Side: None, Line: 0, Drop: None),
    })]);

    /// <summary>
    /// The tuft spans the end of the ribbon at 30,64 and is painted after it, which hides the blunt
    /// end.
    /// </summary>
    void CowTail() => Cloth("tail/10", [
        new(Ribbon("0,0,3 18,20,2.6 32,44,2.2 30,64,2"), Side: (1.2, 0)),
        new("27,60! 20,74 26,90! 31,84 36,92! 40,76 33,60!", c3, Side: (2, 0), Ink: ["30,64,.5 29,80,0"]),
    ]);

    void PigTail() =>
        Cloth("tail/11", [new(Ribbon("0,0,3.6 18,5,3.6 30,-6,3.4 22,-17,3 13,-7,2.8 26,6,2.6 42,0,2 48,-10,0"), Side: (1.2, 0.8))]);

    void RingedTail() => Cloth("tail/12", () =>
    {
        const string Shape = "-4,4 8,22 30,26 44,10 50,-16 66,-38 84,-42 92,-28 84,-4 70,22 48,44 20,46 -2,30 -10,16";
        // The constant Shape hides the method of the same name here, so the call needs Pencil in
        // front. The rings below are straight bands longer than the tail is wide; Meet trims them,
        // so their ends follow its edge.
        var all = Pencil.Shape(Shape);
        return
        [
            new(all, Side: (5, 2)),
            .. new[] { "18,22,5 20,56,5", "40,14,5 64,40,5", "48,-8,5 90,4,5", "62,-40,5 98,-22,5" }
                .Select(r => new Piece(Meet(Ribbon(r, true), all), c3, Side: (2, 1), Drop: Piece.None, Line: 0.5)),
        ];
    });

    void ThreeFoxTails() => Cloth("tail/13", [.. new[] { (-34, 0.9), (28, 0.94), (-4, 1.04) }.SelectMany(t =>
    {
        // Sizes first, then turns. Outline and tip must both go through Put with the same t, or
        // the tip would no longer fit. The middle tail is the largest, at 1.04, and comes last, so
        // it lies in front of the two at -34 and 28.
        SKPath Put(string s) => Turned(Sized(Shape(s), t.Item2), t.Item1);
        var all = Put("-4,4 6,20 22,26 26,8 34,-22 54,-48 84,-66! 88,-36 84,-4 70,26 46,46 18,48 -4,32 -12,14");
        return (Piece[])
        [
            new(all, Side: (5, 2)),
            new(Meet(all, Put("40,-30! 51,-25 55,-28! 67,-17 70,-20! 78,-10 84,-12! 110,-20! 110,-90! 40,-90!")), c3, Side: (3, 1),
                Drop: None),
        ];
    })]);

    void CometTail() => Cloth("tail/14", [
        new("-2,3! 20,16 48,12 76,-6 100,-30! 96,-4 74,26 42,40 12,28!", c3, ["14,14,0 46,22,.6 80,6,0"], (3, 2)),
        new("0,3! 24,12 52,4 82,-20! 70,8 44,24 16,18!", Side: (2, 1)), new(Star(10, 8, 13), gold, Side: (2, 1)),
        new(Star(62, -14, 5), Line: 0.6, Side: None),
        new(Star(84, -2, 4), Line: 0.6, Side: None),
    ]);

    /// <summary>
    /// The second ribbon repeats the last four points and widths of the first, so the coloured end
    /// covers it exactly. Change both together.
    /// </summary>
    void MonkeyTail() => Cloth("tail/15", [
        new(Ribbon("0,0,3.4 20,22,3.4 46,20,3.4 58,-4,3.2 50,-30,3 58,-50,2.8 74,-50,2.6 76,-36,2.4 66,-34,2"), Side: (1.4, 0.8)),
        new(Ribbon("58,-50,2.8 74,-50,2.6 76,-36,2.4 66,-34,2"), c3, Side: (1, 0.6), Drop: None),
    ]);

    void BeaverTail() => Cloth("tail/16", [
        new("-4,2 10,18 26,20 50,14 74,24 80,42 66,58 42,54 20,38 2,26", Side: (4, 2),
            Ink: ["20,22,.5 60,52,.5", "34,18,.5 72,44,.5", "28,40,.5 48,16,.5", "44,52,.5 66,22,.5"]),
    ]);

    /// <summary>
    /// The segments are written from root to tip but painted from tip to root, so each overlaps the
    /// next one outwards. The colours count after the reversal: the tip segment, index 0, has c1
    /// and the root segment, index 5, has c3. The sting comes last and lies over the tip segment.
    /// </summary>
    void ScorpionTail() => Cloth("tail/17", [
        .. new[] { (16, 16, 12), (36, 22, 12), (54, 14, 11.4), (65, -3, 11), (67, -23, 10.4), (59, -40, 9.4) }.Reverse()
            .Select((p, i) => new Piece(Ellipse(p.Item1, p.Item2, p.Item3), i % 2 == 0 ? c1 : c3, Side: (2, 1.4))),
        new("56,-48! 44,-58 30,-54! 40,-50 48,-38!", dark, Side: (1, 0.6)),
    ]);

    void LizardTail() => Cloth("tail/18", [
        new(Ribbon("-2,2,7 20,22,7 48,20,6 62,-2,5 50,-20,4 36,-12,3 40,0,2 48,-4,0"), Side: (2.4, 1.4),
            Ink: ["10,10,0 14,16,.6 12,24,0", "28,16,0 32,23,.6 30,30,0", "48,12,0 54,18,.6 56,24,0"]),
        new(Ribbon("4,14,1.6 22,27,1.6 50,25,1.4 68,0,1"), c3, Line: 0, Side: None, Drop: None),
    ]);

    /// <summary>A bow with long ends.</summary>
    void BowTail() => Cloth("tail/19", [
        .. Bow(14, 2, 2.2, 8),
        new("16,6! 30,30 32,58 42,78! 30,76 22,82! 18,52 10,12!", c3, Side: (2, 0), Ink: ["16,14,.5 24,48,.4 28,70,0"]),
    ]);

    void HorseTail() => Furry(20, "-2,0! 18,0 40,20 48,50 46,86! 40,84 31,94! 22,87 13,89! 9,56 10,30 -4,12!",
        "0,62! 12,69 20,62! 28,70 36,62! 44,68 60,60! 60,100! 0,100!", ["12,12,0 28,36,.7 34,74,0", "6,16,0 20,42,.6 22,72,0"]);

    /// <summary>A tail whose tip has the second colour.</summary>
    void Furry(int frame, string shape, string tip, Line[] ink, params Line[] shine) => Cloth($"tail/{frame}", () =>
    {
        // The tip may reach far beyond the tail, as Meet keeps only what lies inside the outline.
        // It has no drop, since it lies wholly on the body.
        var all = Shape(shape);
        return [new(all, Side: (4, 1.6), Ink: ink, Shine: shine), new(Meet(all, Shape(tip)), c3, Side: (3, 0.6), Drop: None)];
    });
}
