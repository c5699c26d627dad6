/*
 * Draws one wing for each of the frames 1 to 20 and takes frames 21 to 31 from FancyWings.All.
 * Describe is the entry point; Originals hands the drawing methods to AddAll, and they pass their
 * pieces to Cloth. The two see-through wings, FairyWings and DragonflyWings, go through Gauze
 * instead, which builds layers itself and calls Add. A wing grows from its root at 0,0 toward
 * positive x, with negative y upward. Pieces are listed from back to front, so most roots are
 * hidden by a front edge drawn late.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Wings: the near one, its root at 0,0; the far one is its mirror image.</summary>
sealed partial class Wings : Category
{
    /// <summary>
    /// The two groups must keep to separate numbers: the first twenty write theirs out, the rest
    /// get theirs from the range below.
    /// </summary>
    public override void Describe()
    {
        // These twenty carry their numbers in their own methods.
        Originals();
        // The position in FancyWings.All picks the frame, beginning with 21. Inserting a wing in
        // the middle would therefore shift the later ones to other frames; add new ones at the end
        // and widen the range to fit.
        foreach (var (frame, wing) in Numbered("21-31", FancyWings.All)) Cloth($"wings/{frame}", wing);
    }

    /// <summary>
    /// The list happens to run in frame order, 1 to 20, but the numbers come from the strings in
    /// the methods, or from Gauze's first argument.
    /// </summary>
    void Originals() => AddAll(
        FeatherWings, DragonWings, FairyWings, BatWings, ButterflyWings, MetalWings, SmallWings, LeafWings, CrystalWings, FlameWings,
        DragonflyWings, BoneWings, HeartWings, RibbonWings, OwlWings, PhoenixWings, ClockworkWings, CloudWings, EyeSpotWings,
        TornWings);

    /// <summary>
    /// Two rows of feathers, the six longer ones in c3 behind and the five shorter ones in c1 over
    /// them, then the front edge to hide their roots. The roots climb along the arm with i: in the
    /// back row from 6,-2 to 36,-42, while the tips swing from 22,44 round to 100,-30.
    /// </summary>
    void FeatherWings() => Cloth("wings/1", [
        .. new[] { (22, 44, 9.4), (42, 42, 10), (62, 34, 10.4), (80, 18, 10.4), (93, -4, 10.2), (100, -30, 9.6) }.Select((f, i) =>
            Feather(6 + i * 6, -2 - i * 8, f.Item1, f.Item2, f.Item3, 0.7, c3)),
        .. new[] { (16, 22, 8.4), (35, 20, 9), (52, 11, 9.2), (66, -5, 9), (75, -25, 8.6) }.Select((f, i) =>
            Feather(4 + i * 6, -6 - i * 8, f.Item1, f.Item2, f.Item3, 0.8, c1)),
        new("-2,3! -3,-12 8,-30 28,-48 54,-60 80,-62! 78,-50 66,-37 50,-24! 39,-21 31,-8! 19,-6 12,5!", Side: (2, 2),
            Shine: ["8,-24,0 28,-43,2 52,-54,0"]),
    ]);

    /// <summary>
    /// The membrane lies behind and the arm over its upper edge. The inks are the finger bones:
    /// each runs from the arm to just short of a sharp corner of the lower edge, as 70,2 does for
    /// the corner at 70,4. Move a corner and its ink together.
    /// </summary>
    void DragonWings() => Cloth("wings/2", [
        new(
            On: c3, Fill: "0,4! 10,-16 34,-40 62,-58! 78,-44 94,-22 100,0! 88,-8 76,-6 70,4! 62,-4 52,0 46,14! 38,4 26,6 18,18! 12,10 6,6",
            Side: (3, 2), Ink: ["62,-56,.7 74,-30,.6 70,2,0", "58,-54,.7 52,-26,.6 46,12,0", "52,-50,.7 30,-22,.6 19,15,0"]),
        new("-2,6! 4,-14 28,-42 58,-62! 60,-74! 67,-62 70,-54! 84,-42 97,-20 101,2! 88,-22 76,-36 63,-46! 40,-34 16,-10 6,8!",
            Side: (2, 1), Shine: ["10,-18,0 28,-37,1.2 50,-53,0"]),
    ]);

    /// <summary>Fairy: the colours are thin enough to see through.</summary>
    void FairyWings() =>
        Gauze(3, "0,2! 4,-22 26,-56 62,-76 92,-70 96,-44 72,-14 36,2 8,6!", "2,0! 16,6 42,18 60,40 56,60 38,60 18,38 4,12!",
            "5,0,.7 34,-28,.6 78,-60,0", "18,-14,.6 30,-38,.5 54,-64,0", "26,-20,.6 52,-24,.5 80,-34,0", "5,5,.6 26,20,.5 46,50,0",
            "16,13,.5 32,20,.4 52,38,0");

    /// <summary>
    /// Built like the dragon's wing: skin first, arm last. The two bones stop 2 above the corners
    /// at 46,4 and 28,10, so a changed scallop needs its bone changed too.
    /// </summary>
    void BatWings() => Cloth("wings/4", [
        new("0,4! 8,-20 30,-34 54,-36! 62,-20 64,-4! 54,-6 46,4! 38,-2 28,10! 18,4 8,12!", c3, Side: (2, 1),
            Ink: ["52,-34,.6 50,-18,.5 46,2,0", "48,-32,.6 34,-14,.5 28,8,0"]),
        new("-2,6! 4,-16 28,-36 54,-38! 56,-46! 62,-32 64,-8! 57,-24 48,-30! 26,-26 10,-8 6,10!", Side: (2, 1)),
    ]);

    /// <summary>
    /// The lower wing overlaps the upper at the root. The large spot is two ellipses with the same
    /// centre, 72,-58, and the same tilt of -30; they must be moved and turned together to stay
    /// concentric.
    /// </summary>
    void ButterflyWings() => Cloth("wings/5", [
        new("0,2! 6,-24 26,-58 58,-80 92,-78 98,-50 78,-22 44,-4 10,4!", Side: (4, 2),
            Ink: ["6,0,.7 40,-32,.6 78,-66,0", "10,2,.6 46,-18,.5 84,-38,0"]),
        new("2,2! 30,4 58,12 72,32 62,56 42,60 20,40 6,16!", Side: (3, 2), Ink: ["6,6,.6 30,24,.5 54,48,0"]),
        new(Ellipse(72, -58, 13, 11, -30), c3, Side: None, Line: 0.8), new(Ellipse(72, -58, 6, 5, -30), Side: None, Line: 0.6),
        new(Ellipse(52, 34, 9, 8), c3, Side: None, Line: 0.8), new(Ellipse(50, -26, 6, 5), c3, Side: None, Line: 0.7),
    ]);

    /// <summary>
    /// Each blade is worked out from its tip p and its index: the root slides by 3,5 per step and
    /// the two shoulders hang on the tip. The first starts at 14,-18, passes 84,-47, peaks at
    /// 96,-36 and returns by 83,-31 to 10,-4. The front plate then covers the roots, and the rivets
    /// go on top of it.
    /// </summary>
    void MetalWings() => Cloth("wings/6", [
        .. new[] { (96, -36), (94, -10), (84, 14), (68, 34), (48, 48) }
            .Select((p, i) =>
                new Piece(Shape($"{14 + i * 3},{-18 + i * 5}! {p.Item1 - 12},{p.Item2 - 11}! {p.Item1},{p.Item2}! "
                    + $"{p.Item1 - 13},{p.Item2 + 5}! {10 + i * 3},{-4 + i * 5}!"),
                c3, [$"{16 + i * 3},{-10 + i * 5},0 {p.Item1 - 12},{p.Item2 - 3},.6"], (2, 2))),
        new("-3,6! -2,-14 18,-38 54,-58 88,-60! 76,-48 50,-38! 34,-20 20,8!", Side: (3, 2), Shine: ["8,-18,0 30,-40,2 56,-52,0"]),
        .. new[] { (6, -4), (26, -30), (54, -48) }
            .Select(p => new Piece(Ellipse(p.Item1, p.Item2, 3.4), gold, Side: (0.8, 0.8), Line: 0.6)),
    ]);

    /// <summary>Small and white-feathered.</summary>
    void SmallWings() => Cloth("wings/7", [
        .. new[] { (14, 20, 6.4), (28, 16, 7), (40, 6, 7), (48, -8, 6.8), (52, -24, 6) }
            .Select((f, i) => Feather(3 + i * 4, -i * 5, f.Item1, f.Item2, f.Item3, 0.8, i % 2 == 0 ? c1 : c3)),
        new("-2,4! -2,-10 8,-26 28,-38 50,-40! 44,-28 30,-16 14,0!", Side: (2, 1.6)),
    ]);

    /// <summary>
    /// A leaf is given by its tip and a colour flag, 1 for c3. Its two side points are opposite
    /// offsets from the halfway point: the tip 98,-14 has its middle at 49,-7 and side points at
    /// 52.36,-26.6 and 45.64,12.6. The main vein ends at 0.92 of the way with width 0, and so stays
    /// short of the tip.
    /// </summary>
    void LeafWings() =>
        Cloth("wings/8", [.. new[] { (86, -52, 0), (98, -14, 1), (84, 22, 0), (54, 46, 1) }
            .Select(p =>
                new Piece(Shape($"0,0! {p.Item1 * 0.5 - p.Item2 * 0.24},{p.Item2 * 0.5 - p.Item1 * 0.2} {p.Item1},{p.Item2}! "
                    + $"{p.Item1 * 0.5 + p.Item2 * 0.24},{p.Item2 * 0.5 + p.Item1 * 0.2}"),
                p.Item3 == 1 ? c3 : c1,
            [$"0,0,.9 {p.Item1 * 0.5},{p.Item2 * 0.5},.7 {p.Item1 * 0.92},{p.Item2 * 0.92},0",
                $"{p.Item1 * 0.4},{p.Item2 * 0.4},.5 {p.Item1 * 0.62 - p.Item2 * 0.14},{p.Item2 * 0.62 - p.Item1 * 0.12},0"],
            (3, 2)))]);

    /// <summary>
    /// Each crystal is given as centre x, centre y, size and angle. Later ones lie over earlier
    /// ones, and the colours alternate by index.
    /// </summary>
    void CrystalWings() =>
        Cloth("wings/9", [.. new[] { (22, -28, 24, -40), (46, -36, 34, -30), (72, -34, 40, -16), (40, -4, 26, 10), (66, 2, 30, 16),
            (30, 22, 18, 40) }
            .Select((c, i) =>
        {
            // A diamond reaching 0.28 of the size sideways and 0.7 up and down, turned about its
            // own centre so that it stays in place. The first, size 24 and angle -40, reaches 6.72
            // and 16.8 and is turned by 20.
            var crystal = Turned(Shape($"{c.Item1 - c.Item3 * 0.28},{c.Item2}! {c.Item1},{c.Item2 - c.Item3 * 0.7}! "
                + $"{c.Item1 + c.Item3 * 0.28},{c.Item2}! {c.Item1},{c.Item2 + c.Item3 * 0.7}!"),
                60 + c.Item4, c.Item1, c.Item2);
            // The streak takes the same turn and centre as the crystal, otherwise it would lie
            // askew. It reaches 0.66 of the size, so it stops just inside the points at 0.7.
            return new Piece(crystal, i % 2 == 0 ? c1 : c3,
                [Turned(
                    Ribbon($"{c.Item1},{c.Item2 - c.Item3 * 0.66},.4 {c.Item1 - 1},{c.Item2},.6 {c.Item1},{c.Item2 + c.Item3 * 0.66},.4"),
                    60 + c.Item4, c.Item1, c.Item2)],
                (3, 1.6));
        })]);

    /// <summary>
    /// The inner flame repeats the outer one's jagged rhythm at a smaller scale and stays within
    /// it. It casts no shadow, so it looks like a hotter core and not a second wing.
    /// </summary>
    void FlameWings() => Cloth("wings/10", [
        new("-2,8! 0,-20 20,-46! 24,-34 32,-32! 44,-58 76,-74! 70,-56 76,-46! 92,-50 106,-44! 88,-34 84,-22! 94,-12 96,2! 78,-6 66,2! "
            + "66,18 56,28! 48,14 36,14! 30,28 18,32! 18,16 8,12!",
            Side: (4, 2)),
        new("4,2! 12,-16 34,-22! 44,-36 60,-44! 58,-30 66,-24! 56,-16 52,-4! 40,-6 30,4! 18,2 10,8!", c3, Side: (2, 1), Drop: None),
    ]);

    /// <summary>
    /// Upper and lower wing are both long and narrow and meet at the root. The first and last veins
    /// run their lengths; the middle one branches off in the upper wing.
    /// </summary>
    void DragonflyWings() =>
        Gauze(11, "0,0! 20,-20 60,-44 96,-54 104,-44 84,-24 40,-4 6,4!", "2,2! 30,2 74,4 96,16 92,26 64,26 26,14 4,6!",
            "4,-1,.7 44,-26,.6 92,-48,0",
            "20,-12,.5 52,-18,.4 84,-28,0", "5,4,.7 44,12,.5 88,20,0");

    /// <summary>
    /// The first ribbon is the arm; the other four start close to its outer stretch and taper as
    /// they hang down. The joints come last to cover the places where bones meet: the root, the
    /// elbow at 26,-30 and the wrist near 60,-56.
    /// </summary>
    void BoneWings() => Cloth("wings/12", [
        .. new[] { "0,2,3.4 26,-30,3 60,-56,2.8", "58,-54,2.6 82,-34,2.2 96,-2,1.6", "54,-52,2.4 66,-26,2 70,10,1.4",
            "46,-46,2.2 46,-18,1.8 44,16,1.2", "34,-38,2 26,-10,1.6 20,20,1" }
            .Select(b => new Piece(Ribbon(b), Side: (1, 0.6))),
        .. new[] { (0, 2, 4.6), (58, -55, 5), (26, -30, 3.8) }
            .Select(p => new Piece(Ellipse(p.Item1, p.Item2, p.Item3), c3, Side: (1.2, 0.8))),
    ]);

    /// <summary>
    /// Each heart is turned about the same point it is placed at, so the turn changes its direction
    /// without moving it. To shift one, change both pairs of numbers. The ribbon links the hearts
    /// to the root.
    /// </summary>
    void HeartWings() => Cloth("wings/13", [
        new(Turned(Heart(50, -24, 7), 64, 50, -24), Side: (4, 2), Shine: ["30,-44,0 44,-58,2.4 58,-58,0"]),
        new(Turned(Heart(52, -24, 4), 64, 52, -24), c3, Side: (2, 1)), new(Turned(Heart(26, 20, 3.6), 116, 26, 20), c3, Side: (2, 1)),
        new(Ribbon("0,2,2 14,-4,2 22,-8,2"), Side: (1, 0)),
    ]);

    /// <summary>
    /// The trailing end lies behind the two loops, and the knot at 2,1 comes last because both
    /// loops start there.
    /// </summary>
    void RibbonWings() => Cloth("wings/14", [
        new(Ribbon("0,4,3 30,26,5 58,20,5 70,36,5 62,52,4", true), c3, Side: (1.6, 0)),
        new("0,0! 22,-40 60,-60 84,-46 78,-20 40,-4!", Side: (3, 2), Ink: ["4,-2,.8 36,-24,.6 60,-30,0"]),
        new("0,2! 30,-2 56,6 62,26 42,34 16,20!", Side: (2.4, 1.6), Ink: ["4,4,.7 28,12,.5 44,20,0"]),
        new(Ellipse(2, 1, 6, 7), c3, Side: (1.4, 1)),
    ]);

    /// <summary>An owl's: broad and barred.</summary>
    void OwlWings() => Cloth("wings/15", () =>
    {
        // The outline is kept in a local since it is used twice, as the wing itself and as the
        // mask for its bars; this is why the method passes a lambda to Cloth.
        var all =
            Shape("-2,4! 0,-18 22,-46 56,-56 84,-48 96,-22! 90,-14 94,0! 84,4 82,18! 72,18 66,30! 56,24 44,34! 36,22 22,24! 14,12 4,10!");
        // The bars are drawn longer than needed, one ending at 96,-12 beyond the notch at 90,-14,
        // and Meet trims them to the outline. They therefore follow the feathered edge even when
        // it is reshaped.
        return
        [
            new(all, Side: (4, 2), Ink: ["20,-30,0 46,-10,.6 60,22,0", "36,-42,0 64,-16,.6 80,10,0"]),
            new Piece(Meet(all, Join(Ribbon("30,30,2.4 60,2,2.4 96,-12,2.4", true), Ribbon("10,22,2.4 44,-8,2.4 90,-32,2.4", true))),
                c3).Flat,
        ];
    });

    /// <summary>
    /// A plume starts 5 wide at its root, swells to its third number and runs out to 0 at the tip.
    /// The first goes from 8,-12 through 61.6,-46.4 to 112,-64. Subtracting 8 from the middle y
    /// lifts it into an arch, and the ink is raised by 4 for the same reason.
    /// </summary>
    void PhoenixWings() => Cloth("wings/16", [
        .. new[] { (112, -64, 8), (116, -34, 8), (108, -4, 8), (92, 24, 8), (66, 44, 7) }
            .Select((f, i) => new Piece(
                Ribbon($"{8 + i * 3},{-12 + i * 4},5 {f.Item1 * 0.55},{f.Item2 * 0.6 - 8},{f.Item3} {f.Item1},{f.Item2},0 ", true),
                i % 2 == 0 ? c3 : c1, [$"{f.Item1 * 0.3},{f.Item2 * 0.4 - 4},0 {f.Item1 * 0.86},{f.Item2 * 0.88},.4"], (2, 1))),
        new("-2,6! 0,-18 24,-44 60,-58! 48,-38 30,-14 10,8!", Side: (2, 2)),
    ]);

    /// <summary>
    /// Each gear is followed at once by its hub, sized 0.34 of the gear: 17 gives 5.78. The rod
    /// ends at 28,-30, the first gear's centre, so the two need to move together.
    /// </summary>
    void ClockworkWings() => Cloth("wings/17", [
        .. new[] { (28, -30, 17, 10), (60, -46, 13, 8), (54, -14, 15, 9), (84, -24, 11, 8), (28, 8, 12, 8), (72, 12, 9, 7) }
            .SelectMany((g, i) => new Piece[] { new(Star(g.Item1, g.Item2, g.Item3, 0.78, g.Item4), i % 2 == 0 ? c1 : c3, Side: (2, 1.4)),
                new(Ellipse(g.Item1, g.Item2, g.Item3 * 0.34), gold, Line: 0.6, Side: (0.8, 0.8)) }),
        new(Ribbon("0,2,2.4 14,-14,2.4 28,-30,2.4"), dark, Side: (0.8, 0)),
    ]);

    /// <summary>
    /// Each puff is a centre and a radius. The first, at 14 with radius 13, reaches back to x 1 and
    /// so keeps the cloud close to the root. The c3 patch lies inside as soft shading, with no
    /// shadow of its own.
    /// </summary>
    void CloudWings() => Cloth("wings/18", [
        new(Cloud((14, -6, 13), (34, -20, 18), (58, -32, 18), (80, -34, 14), (54, -10, 17), (34, 6, 14), (74, -14, 13)), Side: (3, 3)),
        new(Cloud((40, -2, 9), (56, -6, 10), (70, -10, 8)), c3, Side: (2, 2), Drop: None, Line: 0.7),
    ]);

    /// <summary>One great eye-spotted fan.</summary>
    void EyeSpotWings() => Cloth("wings/19", [
        .. new[] { -8, 16, 40, 64,
            88 }.SelectMany((a, i) => new Piece[] { new(Turned(Shape("0,0! -9,-50 0,-92! 9,-50"), a), i % 2 == 0 ? c1 : c3,
                [Turned(Ribbon("0,-6,.6 0,-80,.4"), a)], (2, 1)),
                new(Turned(Ellipse(0, -62, 4, 6), a), gold, Line: 0.6, Side: None) }),
    ]);

    /// <summary>
    /// The trailing edge runs between sharp teeth and notches. The two dark ellipses are painted
    /// over the skin as holes; they don't cut through it, so nothing behind the wing shows there.
    /// </summary>
    void TornWings() => Cloth("wings/20", [
        new("0,4! 8,-22 32,-50 66,-70! 71,-54 84,-50! 81,-39 92,-28! 85,-21 88,-6! 77,-4 72,8! 63,4 52,16! 43,9 30,18! 23,10 8,10!", c3,
            ["62,-66,.6 66,-34,.5 62,0,0", "56,-62,.6 42,-28,.5 42,4,0"], (3, 2)),
        new("-2,6! 6,-22 32,-52 66,-72! 68,-64 40,-42 14,-8 6,9!", Side: (2, 1)),
        new(Ellipse(58, -32, 4, 6, 20), dark, Line: 0.6, Side: None),
        new(Ellipse(40, -14, 3, 5, 10), dark, Line: 0.6, Side: None),
    ]);

    /// <summary>
    /// Makes one feather as a ribbon from root to tip: w times root wide at the start, w in the
    /// middle and 0 at the end. The middle point is bent off the straight line, by 0.6x + 4 and
    /// 0.52y - 7. For the tip 22,44 with w 9.4 and root 0.7, it starts 6.58 wide and bends through
    /// 17.2,15.88.
    /// </summary>
    static Piece Feather(double rootX, double rootY, double x, double y, double w, double root, string on) =>
        new(Ribbon($"{rootX},{rootY},{w * root} {x * 0.6 + 4},{y * 0.52 - 7},{w} {x},{y},0", true), on, Side: (2, 1));

    /// <summary>
    /// Shared by the two see-through wings. It composes named layers for Add where the other wings
    /// give pieces to Cloth, because its fills need an alpha of their own. The veins are ribbons,
    /// and any number of them may be given.
    /// </summary>
    void Gauze(int frame, string above, string below, params string[] veins) => Add($"wings/{frame}", () =>
    {
        // Both shapes are reused for fill, glow, clipping and rim, so the layers stay aligned. The
        // shine has fixed coordinates for whichever wing is drawn, and Within keeps it inside the
        // joined outline. Rims and veins merge into a single contour layer, listed last so that it
        // stays crisp over the thin colours.
        var (upper, lower) = (Shape(above), Shape(below));
        return
        [
            new("c1", upper, alpha: 0.62),
            new("c3", lower, alpha: 0.62),
            new("glow", [upper, lower], "#ffffff", fade: Fade.Around(0, 0, 100, 90, 0.7, 0.3, 0)),
            new Layer("shine", Ribbons("22,-48,0 42,-64,1.8 66,-69,0", "78,-36,0 68,-20,1.4 52,-10,0")).Within(Join(upper, lower)),
            new("gchContour", Join([Rim(upper, 1.2), Rim(lower, 1.2), .. Ribbons(veins)])),
        ];
    });
}
