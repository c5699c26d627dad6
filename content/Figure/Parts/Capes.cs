/*
 * Registers forty things worn on the back, as frames cape/1 to cape/40. Describe first runs the
 * twenty methods listed in Originals, each of which names its own frame, and then numbers the
 * makers in Backwear.All from 21 on. Nearly all build a list of pieces for Cloth, where order is
 * depth: linings and lower rows come first, collars and trimmings last. MistCape goes straight to
 * Add, because it sets the opacity of its layers. FeatherDown is the shared building block for the
 * feathered capes.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Capes, behind everything; their joint is the neck.</summary>
sealed partial class Capes : Category
{
    public override void Describe()
    {
        // These carry their numbers in their own frame names, so their order in the list does not
        // decide which number they get.
        Originals();
        // The range holds 20 numbers, one for each entry of Backwear.All; change the two together.
        foreach (var (frame, cape) in Numbered("21-40", Backwear.All)) Cloth($"cape/{frame}", cape, edge: 1.1);
    }

    void Originals() => AddAll(
        LinedCape, ScallopedCape, TornCape, TravellerCloak, LeafCape, ButterflyCape, HalfCape, StarTrain, RaggedCape, FeatherCape,
        SailorCape, FlameCape, FlagCape, CoatTails, MistCape, ScaleCloak, PetalCape, Backpack, StarNet, WingCocoon);

    /// <summary>
    /// The lining comes first. The two front halves part from about -5 and 5 at the neck to -22 and
    /// 35 at the hem, and the lining shows in the gap between them.
    /// </summary>
    void LinedCape() => Cloth("cape/1", [
        new(
            On: c3, Fill: "-14,-2! -24,24 -30,56 -32,86! -18,92 -4,88! 10,94 24,88! 38,91 48,82! 40,50 28,22 14,-2!",
            Side: None, Ink: ["-4,88,.6 -5,50,.5 -6,12,0", "24,88,.6 16,50,.5 8,12,0"]),
        new("-13,-3! -20,8 -29,40 -38,88! -30,92 -22,88! -21,50 -12,16 -5,-1!", Side: (2, 0)),
        new("12,-3! 22,8 38,40 54,84! 45,90 35,87! 28,50 16,16 5,-1!", Side: (3, 0)),
    ]);

    /// <summary>
    /// The trim repeats the scallops about one unit lower, for example -21,42 below the cape's
    /// -21,41, so it covers the hem's edge. Move both outlines together.
    /// </summary>
    void ScallopedCape() => Cloth("cape/2", [
        new("-13,-3! -22,8 -29,24 -33,40! -27,45 -21,41! -14,47 -7,43! 1,48.6 8,43.4! 15,47.6 22,41.4! 29,44.6 35,38.6! 31,22 22,7 12,-3!",
            Side: (4, 0),
            Ink: ["-21,41,.6 -17,22,.4 -11,6,0", "-7,43,.6 -6,24,.4 -4,8,0", "8,43.4,.6 7,24,.4 4,8,0", "22,41.4,.6 18,22,.4 11,6,0"]),
        new(
            On: c3,
            Fill: "-32,34! -34,40.6! -27,46 -21,42! -14,48 -7,44! 1,49.6 8,44.4! 15,48.6 22,42.4! 29,45.6 36,39! 34,33! 28,39 21.6,36! "
                + "15,42 8,38! 1,43 -7,38! -14,42 -21,36! -27,39",
            Side: (2, 0), Drop: None),
    ]);

    /// <summary>Blown to the side, torn.</summary>
    void TornCape() => Cloth("cape/3", [
        new(On: c3, Fill: "6,-3! 22,8 46,28 78,42! 74,48 62,54! 40,44 14,30!", Side: None),
        new("-12,-3! 8,-4! 24,12 44,38 78,62! 66,63 60,72! 52,66 44,68! 42,78 32,86! 28,76 18,74! 12,82 0,84! 2,74 -6,68! "
            + "-16,72 -24,70! -20,40 -20,14",
            Side: (4, -1), Ink: ["44,68,.6 28,46,.5 10,10,0", "18,74,.6 10,48,.5 0,10,0", "-6,68,.6 -10,46,.4 -8,12,0"]),
    ]);

    /// <summary>
    /// Lining, two halves, then the collar, which must be last to cover the tops of both halves at
    /// the neck.
    /// </summary>
    void TravellerCloak() => Cloth("cape/4", [
        new("-14,-2! -26,30 -34,84! -12,92 14,92 46,84! 32,28 14,-2!", c3, Side: None),
        new("-13,-3! -24,16 -36,60 -42,88! -30,95 -18,90! -17,50 -10,16 -4,0!", Side: (2, 0)),
        new("12,-3! 25,16 42,58 52,86! 40,95 27,91! 22,50 14,16 4,0!", Side: (3, 0)),
        new("-16,-6 -19,4 -10,11 0,13 10,11 18,4 15,-6 0,-10", Side: (2, 2), Ink: ["-13,4,0 0,8,.5 12,4,0"]),
    ]);

    /// <summary>
    /// Rows run from the lowest (60) to the highest (2), so each row of leaves lies over the stems
    /// of the one below. The row index also shifts the colour: c3 falls on leaves 1 and 4 in the
    /// first row, on 0 and 3 in the second.
    /// </summary>
    void LeafCape() =>
        Cloth("cape/5", [.. new[] { (60, 5), (40, 4), (20, 4), (2, 3) }.SelectMany((row, r) => Enumerable.Range(0, row.Item2).Select(i =>
        {
            // Spreads the leaves evenly from -w to w. The row at 60 has w = 14 + 25.2 = 39.2, so
            // its five leaves stand at -39.2, -19.6, 0, 19.6 and 39.2. A row of one is put at 0,
            // since the division would otherwise be 0/0 and give NaN.
            double w = 14 + row.Item1 * 0.42, x = row.Item2 == 1 ? 0 : -w + 2 * w * i / (row.Item2 - 1);
            return new Piece(
                Shape($"{x * 0.8},{row.Item1 - 6}! {x - 9},{row.Item1 + 8} {x * 1.1},{row.Item1 + 27}! {x + 9},{row.Item1 + 8}"),
                (i + r) % 3 == 1 ? c3 : c1, [$"{x * 0.84},{row.Item1},0 {x * 1.06},{row.Item1 + 22},.4"], (2, 0));
        }))]);

    /// <summary>
    /// The lower wings follow the upper ones and overlap them; the two spots come last, or the
    /// wings would hide them.
    /// </summary>
    void ButterflyCape() => Cloth("cape/6", [
        new("-8,0! -30,-6 -52,6 -50,26 -34,40 -16,36 -6,16!", Side: (2, 1), Ink: ["-10,4,0 -28,10,.6 -42,14,0"]),
        new("8,0! 30,-6 54,6 52,26 36,40 16,36 6,16!", Side: (4, 1), Ink: ["10,4,0 28,10,.6 44,14,0"]),
        new("-8,18! -26,38 -32,62 -20,76 -8,62 -2,30!", c3, Side: (2, 0)), new("8,18! 26,38 34,62 22,76 8,62 2,30!", c3, Side: (3, 0)),
        new(Ellipse(-40, 16, 6, 7), c3, Line: 0.7, Side: None), new(Ellipse(42, 16, 6, 7), c3, Line: 0.7, Side: None),
    ]);

    /// <summary>Half a cape over one shoulder.</summary>
    void HalfCape() => Cloth("cape/7", [
        new("-15,-5! -30,6 -44,36 -50,66! -38,70 -28,64! -16,70 -6,62! -2,30 4,0!", Side: (3, 0), Ink: ["-28,64,.6 -20,34,.4 -10,8,0"]),
        new("-50,60! -51,67! -38,71.6 -28,65.6! -16,71.6 -5.6,63.6! -5,57! -16,64 -28,58.6! -38,64", c3, Side: (1.6, 0), Drop: None),
    ]);

    /// <summary>
    /// The stars are placed by hand as x, y and size on top of the train, so a change to its
    /// outline means checking that they still lie on it.
    /// </summary>
    void StarTrain() => Cloth("cape/8", [
        new("-13,-3! -22,24 -30,58 -44,94! -20,98 4,95 30,98 58,94! 40,56 26,22 12,-3!", Side: (6, 0),
            Ink: ["-10,96,.6 -8,50,.5 -6,12,0", "22,97,.6 16,50,.5 8,12,0"]),
        .. new[] { (-24, 70, 5.0), (2, 60, 4), (28, 76, 5), (10, 34, 3.4), (-12, 40, 3.4), (38, 54, 3.4), (-2, 84, 4) }
            .Select(q => new Piece(Star(q.Item1, q.Item2, q.Item3), c3, Line: 0.4, Side: None, Drop: None)),
    ]);

    void RaggedCape() => Cloth("cape/9", [
        new("-13,-3! -26,18 -36,46! -31,46 -26,54! -20,51 -12,58! -7,53 2,60! 10,54 16,56! 21,49 30,52! 32,45 40,44! 28,18 12,-3!",
            Side: (4, 0), Ink: ["-12,40,0 -10,20,.5 -6,4,0", "14,40,0 12,20,.5 6,4,0"]),
    ]);

    /// <summary>
    /// Long feathers first, then the shorter row over them, then the collar, which hides the roots
    /// of both.
    /// </summary>
    void FeatherCape() => Cloth("cape/10", [
        .. new[] { (-36, 66, 9.6), (44, 64, 9.6), (-20, 80, 10), (28, 80, 10), (4, 86, 10.4) }
            .Select(q => FeatherDown(q.Item1, q.Item2, q.Item3, c3)),
        .. new[] { (-30, 42, 9.4), (34, 42, 9.4), (-12, 52, 9.6), (16, 52, 9.6) }.Select(q => FeatherDown(q.Item1, q.Item2, q.Item3, c1)),
        new("-15,-6 -22,8 -14,18 0,20 14,18 21,8 14,-6 0,-9", Side: (3, 2), Ink: ["-14,8,0 -8,14,.5 -4,8,0", "4,8,0 10,14,.5 14,8,0"]),
    ]);

    /// <summary>A sailor's collar, as it hangs behind.</summary>
    void SailorCape() => Cloth("cape/11", () =>
    {
        // Kept in a local because it is used twice: as the collar itself and as the limit for the
        // stripe, which may not run past its edge.
        var collar = Even("0,-4 10,-7! 21,0 26,9 30,36! 0,39");
        return [new(collar, Side: (4, 0)), Dyed(Wire("-12,-10 -20,4 -23,12 -26,31.6! 0,34.4 26,31.6! 23,12 20,4 12,-10", 1.2), c3, collar),
            .. Bow(0, 8, 0.7, 0, c3)];
    });

    /// <summary>
    /// The inner flame sits wholly within the outer one and has no drop of its own.
    /// </summary>
    void FlameCape() => Cloth("cape/12", [
        new("-13,-3! -31,19 -46,30! -34,36 -40,58 -54,68! -36,74 -28,88! -16,83 -4,94! 7,84 20,90! 30,76 48,74! 38,60 "
            + "40,38 56,28! 34,18 12,-3!",
            Side: (4, 0)),
        new("-7,4! -16,30 -26,46! -19,51 -18,66! -9,65 0,76! 11,65 20,64! 20,48 30,40! 16,26 8,4!", c3, Side: (3, 0), Drop: None),
    ]);

    void FlagCape() => Cloth("cape/13", () =>
    {
        // The stripes are drawn from -50 to 50, wider than the cape at its hem (-34 to 44), and
        // then cut to this outline, so their ends follow its sides exactly.
        var all = Shape("-13,-3! -26,26 -34,70! -14,76 4,72 26,78 44,70! 30,26 12,-3!");
        return
        [
            new(all, Side: (5, 0)), new Piece(Meet(all, Join(Ribbon("-50,30,6 50,34,6", true), Ribbon("-50,58,6 50,62,6", true))), c3).Flat,
            new(Star(0, 12, 9), gold, Side: (1.4, 0.8)),
        ];
    }, edge: 1.3);

    /// <summary>
    /// The hem bands reach one unit beyond the tails, 89 against 88 at the outer corner, so that
    /// they cover the hem instead of leaving a sliver below.
    /// </summary>
    void CoatTails() => Cloth("cape/14", [
        new("-12,0! -20,40 -30,88! -18,86 -10,92! -2,50 2,10!", Side: (2, 0), Ink: ["-18,84,.5 -9,40,0"]),
        new("12,0! 22,40 34,88! 22,86 12,92! 4,50 -2,10!", Side: (4, 0), Ink: ["22,84,.5 12,40,0"]),
        new("-29.4,80! -30.4,89! -18,87.4 -10,93! -8,84! -18,79", c3, Side: None, Drop: None),
        new("33,80! 34.4,89! 22,87.4 12,93! 10,84! 22,79", c3, Side: (1.6, 0), Drop: None),
    ]);

    /// <summary>A hood of mist: two thin layers.</summary>
    void MistCape() => Add("cape/15", () =>
    {
        // Both outlines are used twice below, for the fill and for the rim, so fill and edge
        // cannot drift apart.
        var (outer, inner) = (Shape("-13,-3! -30,30 -46,80! -24,90 -4,82 16,92 34,82 54,84! 38,32 12,-3!"),
            Shape("-8,-1! -18,30 -26,66! -8,74 10,66 26,74 34,64! 24,30 8,-1!"));
        return
        [
            new("c1", outer, alpha: 0.5), new("c3", inner, alpha: 0.55),
            new("shine", Ribbons("-18,20,0 -30,56,1.6 -36,74,0", "22,16,0 36,50,1.6 44,72,0")),
            new("gchContour", [Rim(outer, 1.1), Rim(inner, 0.8)], alpha: 0.5),
        ];
    });

    /// <summary>
    /// Rows run from r = 5 down to 0 with r + 3 scales each, 8 at the bottom and 3 at the neck, so
    /// upper rows overlap lower ones. The colour alternates along a row and from row to row.
    /// </summary>
    void ScaleCloak() => Cloth("cape/16", [.. Enumerable.Range(0, 6).Reverse().SelectMany(r => Enumerable.Range(0, r + 3).Select(i =>
    {
        // Centres run from -w to w. At r = 5, w is 39 and the step 78 / 7, about 11.1; at r = 0 it
        // is 24 / 2 = 12. Both are less than a scale's breadth of 14, so neighbours overlap. The
        // divisor is at least 2.
        double w = 12 + r * 5.4, x = -w + 2 * w * i / (r + 2);
        return new Piece(Shape($"{x - 7},{r * 12 - 4}! {x - 7},{r * 12 + 8} {x},{r * 12 + 15}! {x + 7},{r * 12 + 8} {x + 7},{r * 12 - 4}!"),
            (i + r) % 2 == 0 ? c1 : c3, Side: (1.6, 0.6), Drop: (0.6, 1));
    }))]);

    /// <summary>
    /// Outer petals come first and the middle one last, on top. Length falls with distance from the
    /// middle: the tip for x = -46 lies at 78 - 23 = 55, the one for x = 2 at 77.
    /// </summary>
    void PetalCape() => Cloth("cape/17", [
        .. new[] { -46, 50, -24, 28, 2 }
            .Select((x, i) => new Piece(
                Shape($"{x * 0.1 - 6},-2! {x - 14},{40 + i * 3} {x},{78 - Math.Abs(x) * 0.5}! {x + 14},{40 + i * 3} {x * 0.1 + 6},-2!"),
                i % 2 == 0 ? c1 : c3, [$"{x * 0.2},10,0 {x * 0.9},{62 - Math.Abs(x) * 0.4},.6"], (3, 0))),
    ]);

    /// <summary>
    /// The side pockets and the handle precede the pack, which hides their inner ends; straps and
    /// front pocket follow it.
    /// </summary>
    void Backpack() => Cloth("cape/18", [
        .. Paired(new(Slab(30, 26, 19, 32, 6), c3, Seams("30,35 50,35"))), Tube("-9,-6 -6,-14 6,-14 9,-6", 2, c3),
        new(Even("0,-9 24,-6 37,10 40,40 36,60 24,66 0,67"), Side: (5, 1)), .. Paired(Tube("10,-2 17,-9 27,-3 34,16 33,40 24,60", 3.4, c3)),
        new(Slab(-13, 20, 26, 23, 5), Ink: Seams("-13,27 13,27")),
    ]);

    /// <summary>
    /// Each thread stops short of the star centres: the one from the star at -30,40 to the star at
    /// -34,74 runs from y 46 to 68. Moving a star therefore means moving its threads.
    /// </summary>
    void StarNet() => Cloth("cape/19", [
        .. new[] { (-30, 40), (34, 42), (-16, 66), (20, 68), (2, 46), (-34, 74), (40, 76), (2, 84) }
            .Select((s, i) => new Piece(Star(s.Item1, s.Item2, 9), i % 2 == 0 ? c1 : c3, Side: (1.4, 0.8))),
        .. new[] { "-10,0,.9 -30,34,.9", "-8,0,.9 2,40,.9", "8,0,.9 34,36,.9", "-30,46,.8 -34,68,.8", "-28,44,.8 -16,60,.8",
            "2,50,.8 -14,62,.8", "4,50,.8 20,62,.8", "34,48,.8 40,70,.8", "32,46,.8 22,62,.8", "-14,70,.8 0,80,.8", "18,72,.8 4,80,.8" }
            .Select(l => new Piece(Ribbon(l), Line: 0.3, Side: None, Drop: None)),
    ]);

    /// <summary>
    /// Two rows of feathers, the longer one behind, with the wing tops last to cover their roots.
    /// </summary>
    void WingCocoon() => Cloth("cape/20", [
        .. new[] { (-30, 88, 8.6), (34, 86, 8.6), (-18, 92, 8.6), (22, 90, 8.6) }.Select(q => FeatherDown(q.Item1, q.Item2, q.Item3, c3)),
        .. new[] { (-34, 62, 9.0), (38, 60, 9), (-22, 66, 9), (26, 64, 9) }.Select(q => FeatherDown(q.Item1, q.Item2, q.Item3, c1)),
        new("-4,0! -20,0 -32,14 -34,34! -20,30 -8,16!", Side: (2, 1)), new("4,0! 22,0 36,14 38,34! 24,30 8,16!", Side: (3, 1)),
    ]);

    /// <summary>
    /// The feather leaves the neck at 0.24x, is broadest halfway down and ends in a point at x,y.
    /// For -36, 66 and w 9.6 it starts at -8.64,0 with 5.76, passes -25.2,33 with 9.6 and ends at
    /// -36,66 with 0. Only the tip needs to be given, and a row of tips fans out by itself.
    /// </summary>
    static Piece FeatherDown(double x, double y, double w, string on) =>
        new(Ribbon($"{x * 0.24},0,{w * 0.6} {x * 0.7},{y * 0.5},{w} {x},{y},0", true), on,
            [$"{x * 0.5},{y * 0.4},0 {x * 0.9},{y * 0.86},.4"], (2, 0));
}
