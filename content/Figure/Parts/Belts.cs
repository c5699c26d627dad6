/*
 * Draws belts, sashes, bags and overskirts for the waist. Describe takes them from three sources:
 * the methods here, which make belt/1 to belt/20, two lists that share the numbers 21 to 42 and 49
 * to 66, and the emblem bearers of Adorned with 43 to 48. Each method here makes one Cloth call
 * with a name and a list of pieces. Several share beltLine as the band, and three share Buckle, so
 * a change to either shows on more than one belt.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>What is worn round the waist, over everything.</summary>
sealed partial class Belts : Category
{
    public override void Describe()
    {
        Originals();
        // The two ranges hold 22 and 18 numbers, 40 in all, and skip 43 to 48 for the call below.
        // Both lists are joined before they are numbered, so an entry added to Waistwear.All would
        // shift the ones from Girdles.All.
        foreach (var (frame, belt) in Numbered("21-42 49-66", [.. Waistwear.All, .. Girdles.All])) Cloth($"belt/{frame}", belt, edge: 0.8);
        Adorn("belt", "43-48", 1.1, Adorned.AtWaist);
    }

    /// <summary>
    /// The order here follows the numbers, but each method holds its own name, so moving an entry
    /// does not rename a belt.
    /// </summary>
    void Originals() => AddAll(
        PouchBelt, BowSash, PetalOverskirt, StuddedBelt, RopeBelt, ChainBelt, WaistApron, ToolBelt, HeartBelt, LongSash, FeatherBelt,
        HipSatchel, BellBelt, OpenOverskirt, LanternBelt, CrossedBelts, FringedSash, DollBelt, HipPlates, TrailingRibbons);

    /// <summary>
    /// The frame and tongue in c3 have the same points as those in Buckle but are written out here,
    /// so a change to Buckle does not reach this belt.
    /// </summary>
    void PouchBelt() => Cloth("belt/1", [
        new("-15,-16! -15.4,-10.2! 0,-8 14.6,-10.2! 14,-16! 0,-13.8", Side: (2.4, 0)),
        new("8.4,-12.4! 8,-4 10.4,-1 16,-1.6 18.4,-5 17.4,-12.8!", Side: (2, 1)),
        new("7.6,-13! 7.8,-8 13,-5.4 18.2,-8.4 17.8,-13.4! 12.6,-12", Side: (1, 0)),
        new(On: gold, Fill: Ellipse(13, -6.6, 1.1), Line: 0.45, Side: None),
        new(On: c3, Fill: Cut(Shape("-5,-15.8! 3.4,-15.8! 3.4,-7.6! -5,-7.6!"), Shape("-2.8,-13.6! 1.2,-13.6! 1.2,-9.8! -2.8,-9.8!")),
            Side: None),
        new(On: c3, Fill: Ribbon("-2.8,-11.6,.55 2,-11.6,.55"), Line: 0.4, Side: None),
    ]);

    /// <summary>Sash with a large bow behind.</summary>
    void BowSash() => Cloth("belt/2", [
        new("10,-17! 17,-25 27,-27 29.4,-18 26,-10 17,-10!", Side: (2, 1), Ink: ["13,-16,.5 19,-18.6,.5 24,-17.6,0"]),
        new("12,-14! 18,-4 26,6! 20.6,7 18.4,11! 12,2 9,-12!", Side: (1.6, 0), Ink: ["12.6,-10,.4 17,0,0"]),
        new("-13,-21.4! -13.8,-10.8! 0,-8.6 13.2,-10.8! 12.2,-21.4! 0,-19", Side: (3, 0), Ink: ["-13,-16,.4 0,-13.8,.4 12.6,-16,.4"]),
        new Piece(On: c3, Fill: Ribbon("-13.6,-12,.8 0,-9.8,.8 13,-12,.8", true)).Flat,
        new(On: c3, Fill: Ellipse(11.4, -15.6, 3.2, 4), Side: (1, 0.6)),
    ]);

    /// <summary>A skirt of petals, worn over anything.</summary>
    void PetalOverskirt() => Cloth("belt/3", [
        Petal(-20, 12), Petal(19, 13, 3), Petal(-11, 19), Petal(11, 20, 3), Petal(0, 23),
        new(On: c3, Fill: "-14,-16.4! -14.6,-10.4! 0,-8.2 13.6,-10.4! 12.8,-16.4! 0,-14.2", Side: (2.4, 0)),
        new(On: c3, Fill: Star(-1, -11.6, 4.4, 0.5), Side: (1, 0.4)),
    ]);

    /// <summary>
    /// The studs follow the curve of the band: y is -11.8 minus 0.006 times x squared, about -12.2
    /// at x 8.4 and -12.7 at x 12. They leave out the middle, where the buckle covers x -5 to 3.4.
    /// </summary>
    void StuddedBelt() => Cloth("belt/4", [
        new(beltLine, Side: (2.4, 0)),
        .. new[] { -12, -8, 8.4, 12 }.Select(x =>
            new Piece(Ellipse(x, -11.8 + x * x * -0.006, 1.1), c3, Line: 0.4, Side: None, Drop: None)),
        .. Buckle(c3),
    ]);

    /// <summary>Rope, knotted at the side.</summary>
    void RopeBelt() => Cloth("belt/5", [
        new(Ribbon("-14.8,-13,2 0,-10.6,2 14.2,-13,2", true),
            Ink: [.. Enumerable.Range(0, 10).Select(i => (Line)$"{-13 + i * 2.9},-14,.4 {-12 + i * 2.9},-9,.4")],
            Side: (1, 0)),
        new(Ribbon("7,-11,1.6 9,-2,1.6 8,8,1.5"), Side: (0.8, 0)), new(Ribbon("8,-11,1.6 13,-3,1.6 13.6,4,1.5"), Side: (0.8, 0)),
        new(Ellipse(7.6, -11, 3), Side: (1, 0.6)), new(Ellipse(8, 9.4, 2), c3, Side: (0.6, 0.4)),
        new(Ellipse(13.6, 5.4, 2), c3, Side: (0.6, 0.4)),
    ]);

    void ChainBelt() => Cloth("belt/6", edge: 0.8, pieces: [
        .. Enumerable.Range(0, 9).Select(i =>
        {
            // Nine links go from x -13.6 to 13.6. A link is 4.6 wide and the step is 3.4, so
            // neighbours overlap by 1.2 and the chain has no gaps.
            var x = -13.6 + i * 3.4;
            // A shallow parabola makes the chain sag: y is -10 in the middle and about -12.3 at
            // both ends, where x squared is close to 190.
            var y = -12.4 + 2.4 * (1 - x * x / 190);
            return new Piece(Cut(Ellipse(x, y, 2.3, 1.8), Ellipse(x, y, 1.1, 0.7)), i % 2 == 0 ? c1 : c3, Line: 0.4, Side: None,
                Drop: (0.4, 0.8));
        }),
        new(Star(4, -4, 4), Line: 0.6, Side: (0.8, 0.4)), new(Ribbon("4,-10,.6 4,-6,.6"), Line: 0.3, Side: None),
    ]);

    void WaistApron() => Cloth("belt/7", [
        Skirt(17, 22, 3, waist: 10, top: -14), new("-7,2! 6.6,2! 6,11 -.2,13 -6.4,11", c3, Side: (1.4, 0)), new(beltLine, c3, Side: (2, 0)),
        .. Bow(12, -12, 0.6, 20, c3),
    ]);

    /// <summary>
    /// The left pouch is made of two pieces with the tools between them. The tools reach down to y
    /// -4 and the front piece starts at y -5, so their lower ends are tucked behind it. Keep this
    /// order when adding a tool.
    /// </summary>
    void ToolBelt() => Cloth("belt/8", [
        new("-14,-11! -14.6,2! -7.4,3! -7,-10!", c3, Side: (1.4, 0.4)), new(Ribbon("-12,-14,1 -11.6,-4,1"), dark, Line: 0.4, Side: None),
        new(Ribbon("-9.4,-15,1.1 -9.6,-4,1.1"), gold, Line: 0.4, Side: None), new("-14,-5! -14.6,2! -7.4,3! -7,-4!", c3, Side: (1.4, 0.4)),
        new(Ribbon("10,-10,1.6 10.6,6,1.6"), dark, Side: (0.8, 0)), new("6,4! 15,5! 15.4,9.6! 5.6,8.6!", white, Side: (1, 0.8)),
        new(beltLine, Side: (2.4, 0)),
        .. Buckle(gold),
    ]);

    /// <summary>A broad band with a heart.</summary>
    void HeartBelt() => Cloth("belt/9", [
        new("-12.4,-22! -14.6,-9.6! 0,-7.2 13.8,-9.6! 11.6,-22! 0,-19.6", Side: (3, 0)), new(Heart(-0.6, -14.4, 1.1), c3, Side: (1, 0.6)),
        new(Ribbon("-13,-19.4,.7 0,-17,.7 12.2,-19.4,.7", true), c3, Line: 0.3, Side: None),
    ]);

    /// <summary>Knotted at the hip, with flat ends: one cut at a slant, one fringed.</summary>
    void LongSash() => Cloth("belt/10", [
        new("9,-13! 17,-6 27,5! 21.4,12.4! 14,5 8,-8!", Side: (1.6, 0), Ink: ["12,-8,.4 17,-1,.4 22,5,0"]),
        new("9,19! 8.6,28.6! 11.8,24.6! 13.8,28.6! 16,23! 18.4,26.4! 19.8,21! 24.4,22.4! 22.2,13!", c3, Side: (1.4, 0)),
        new("8,-12! 9,8 8.8,22.4! 16,20 23,15! 18.4,4 13,-12!", Side: (2, 0), Drop: (0.6, 0.6),
            Ink: ["10.6,-8,.5 13.4,6,.4 13.6,17,0", "12,-8,.4 16.4,4,.4 18.6,13,0"]),
        new(beltLine, Side: (2.4, 0)),
        new(Ellipse(10.6, -11.6, 3.6, 4), Side: (1, 0.6)),
    ]);

    /// <summary>
    /// The feathers are listed in pairs from the outside in, with the middle one last. As left and
    /// right take turns, the colour test gives c1 to the left ones and the middle, and c3 to the
    /// right ones. Tips rise towards the sides: y is 17 at x 0 and 11.9 at x 17.
    /// </summary>
    void FeatherBelt() => Cloth("belt/11", [
        .. new[] { -17, 17, -11, 11, -5, 5, 0 }
            .Select((x, i) => new Piece(Ribbon($"{x * 0.7},-10,1.6 {x},4,3.2 {x * 1.06},{17 - Math.Abs(x) * 0.3},0", true),
                i % 2 == 0 ? c1 : c3, [$"{x * 0.7},-8,.3 {x},8,.3"], (1, 0))),
        new(beltLine, c3, Side: (2, 0)), new(Ellipse(-0.4, -11.4, 2.8), gold, Line: 0.6, Side: (0.8, 0.4)),
    ]);

    /// <summary>
    /// The strap starts up at the shoulder, at y -56, and ends at (10, -8), just inside the bag,
    /// which starts at about y -10.
    /// </summary>
    void HipSatchel() => Cloth("belt/12", [
        new(Ribbon("-12,-56,1.2 0,-34,1.2 10,-8,1.2", true), c3, Line: 0.5, Side: None),
        new("4,-10! 20,-9! 20.6,5 19,8! 5,8! 3.6,4", Side: (2.4, 1)),
        new("3.4,-11! 20.8,-10! 20,-1 12,1.6 4,-1", Side: (1.4, 0.6)), new(Ellipse(12, 0.4, 1.7), gold, Line: 0.5, Side: None),
    ]);

    /// <summary>
    /// Each x gives two pieces, the bell and the dark hole in it, hence SelectMany. The hole comes
    /// straight after its own bell.
    /// </summary>
    void BellBelt() => Cloth("belt/13", [
        new(beltLine, Side: (2.4, 0)),
        .. new[] { -10, -3, 4,
            11 }.SelectMany(x => new Piece[] { new(Ellipse(x, -6.4, 2.8), gold, [$"{x - 2.6},-6,.4 {x + 2.6},-6,.4"], (0.8, 0.6),
                Line: 0.6),
                new(Ellipse(x, -4.9, 0.7), dark, Line: 0, Side: Piece.None, Drop: Piece.None) }),
    ]);

    /// <summary>
    /// Two panels leave the front open. Their inner edges are 9 apart at the waist, from x -5 to 4,
    /// and 25 apart at y 33, from x -13 to 12.
    /// </summary>
    void OpenOverskirt() => Cloth("belt/14", [
        new("-13.6,-14! -22,4 -31,34! -22,38 -13,33! -8,10 -5,-12!", Side: (2, 0), Ink: ["-20,36,.6 -15,8,0"]),
        new("12.8,-14! 21.4,4 30.6,33! 21,38 12,33! 7.6,10 4,-12!", Side: (4, 0), Ink: ["19,36,.6 14.4,8,0"]),
        new(beltLine, c3, Side: (2, 0)),
        .. Bow(-0.4, -11, 0.66, 0, c3),
    ]);

    /// <summary>
    /// The lantern hangs on a cord from y -10 to -4, where its body begins. The band and buckle
    /// come last, after the upper end of the cord.
    /// </summary>
    void LanternBelt() => Cloth("belt/15", [
        new(Ribbon("11,-10,.6 11.6,-4,.6"), dark, Line: 0.3, Side: None),
        new("7,-4! 16,-4! 17,6! 6,6!", c3, ["11.4,-4,.5 11.4,6,.5"], (1.4, 0)),
        new(Ellipse(11.4, 1.4, 2), gold, Line: 0.4, Side: None), new("6.4,-6! 16.6,-6! 15,-3! 8,-3!", Side: (1, 0)),
        new(beltLine, Side: (2.4, 0)), .. Buckle(gold),
    ]);

    /// <summary>
    /// Both straps pass through (0, -7), and the gold clasp is centred almost there to cover the
    /// crossing. If the middle point of a strap moves, the clasp has to follow.
    /// </summary>
    void CrossedBelts() => Cloth("belt/16", [
        new(Ribbon("-15.4,-15,2 0,-7,2 15,3,2", true), Side: (1, 0)), new(Ribbon("14.6,-15,2 0,-7,2 -16,3,2", true), c3, Side: (1, 0)),
        new(Ellipse(-0.4, -7, 3.6), gold, Side: (1, 0.6), Line: 0.7),
    ]);

    /// <summary>
    /// The stripe is drawn from x -20 to 10, wider than the hanging end, and Meet trims it to that
    /// outline. The outline is written twice, once as the piece and once inside Meet, so both must
    /// change together. The fringe starts at y -4, behind the cloth, and shows below its edge at
    /// about y 5.
    /// </summary>
    void FringedSash() => Cloth("belt/17", [
        .. new[] { -10, -7, -4 }.Select(x => new Piece(Ribbon($"{x},-4,.9 {x - 1},12,.9"), c3, Line: 0.3, Side: None)),
        new("-12,-12! -13,4! -1.4,5! -1,-12!", Side: (1.4, 0)),
        new Piece(Meet(Shape("-12,-12! -13,4! -1.4,5! -1,-12!"), Ribbon("-20,0,1.3 10,1,1.3", true)), c3).Flat,
        new("-13,-20! -14,-10! 0,-7.6 13.4,-10! 12.2,-20! 0,-17.6", Side: (2.6, 0)),
        new(Ribbon("-13.4,-15,1.2 0,-12.6,1.2 12.8,-15,1.2", true), c3, Line: 0.3, Side: None),
    ]);

    /// <summary>
    /// Join makes one outline of the head and both ears, so no line runs where they overlap. The
    /// eyes are joined too and make one piece.
    /// </summary>
    void DollBelt() => Cloth("belt/18", [
        new(beltLine, Side: (2.4, 0)), new(Ellipse(11, 3.4, 3.4, 4), Side: (1, 0.4)),
        new(Join(Ellipse(8, -6.4, 1.8), Ellipse(14, -6.4, 1.8), Ellipse(11, -3.4, 4.4)), c3, Side: (1, 0.6)),
        new(Join(Ellipse(9.6, -3.6, 0.6), Ellipse(12.4, -3.6, 0.6)), dark, Line: 0, Side: None, Drop: None),
    ]);

    /// <summary>Plates of armour at both hips.</summary>
    void HipPlates() => Cloth("belt/19", [
        new("-9,-13! -17,-10 -21,6! -16,15 -9,12! -7,-2", Side: (2, 0), Ink: ["-19,4,.6 -12,6,.4 -8,4,0"]),
        new("8.4,-13! 16.6,-10 20.6,6! 15.4,15 8.6,12! 6.6,-2", Side: (3, 0), Ink: ["18.4,4,.6 12,6,.4 7.6,4,0"]),
        new(beltLine, c3, Side: (2, 0)),
        .. Buttons(-12, -1, 1, 1), .. Buttons(11.6, -1, 1, 1),
    ]);

    /// <summary>
    /// Both ribbons start at about y -14, above the lower edge of the band. The band and then the
    /// knot follow in the list, to cover where they begin.
    /// </summary>
    void TrailingRibbons() => Cloth("belt/20", [
        new("12,-14! 24,0 28,24 36,44! 26,42 20,47! 15,24 9,-6!", Side: (2, 0), Ink: ["13,-8,.5 20,20,.4 25,38,0"]),
        new("10,-14! 16,6 15,30 18,50! 10,46 5,50! 6,26 5,-8!", c3, Side: (1.6, 0)), new(beltLine, Side: (2.4, 0)),
        new(Ellipse(10.6, -12, 4, 4.6), c3, Side: (1, 0.8)),
    ]);

    /// <summary>
    /// Makes a square frame, 2.2 wide on each side, and a tongue that reaches 0.8 onto its right
    /// side. The place is fixed to suit beltLine, and the callers spread it after the band. Only
    /// the colour can be chosen.
    /// </summary>
    static Piece[] Buckle(string on) =>
    [
        new(Cut(Shape("-5,-15.8! 3.4,-15.8! 3.4,-7.6! -5,-7.6!"), Shape("-2.8,-13.6! 1.2,-13.6! 1.2,-9.8! -2.8,-9.8!")), on,
            Side: Piece.None),
        new(Ribbon("-2.8,-11.6,.55 2,-11.6,.55"), on, Line: 0.4, Side: Piece.None),
    ];
}
