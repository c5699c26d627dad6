/*
 * Draws face paint and the things stuck to or hung on the face, as accessories 21 to 52. Paint
 * goes through FacePaint, which cuts two shapes to the skull and outlines them faintly; solid
 * things go through Accessory, which fills in missing Side and Drop values and passes the pieces
 * to Cloth. Symmetrical designs are drawn for the near side, and OnBothSides adds the far one
 * through Across. The frame number in each method becomes part of the accessory's name.
 */
using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Accessories that lie flat on the skin, and those that are stuck or hung on it.</summary>
sealed partial class Accessories
{
    /// <summary>The same on the far side of the face, which is narrower.</summary>
    static SKPath Across(SKPath near) => Moved(Sized(near, -0.9, 1), -4, 0);
    /// <summary>
    /// Across maps x to -0.9x - 4, so a whisker starting at 24 reappears at -25.6 with its height
    /// unchanged. Pass the near side only.
    /// </summary>
    static SKPath OnBothSides(SKPath near) => Join(near, Across(near));
    static SKPath Strokes(params string[] lines) => Join(Ribbons(lines));

    /// <summary>Paint in both colours. Its faint line keeps it in sight on a skin of its own colour.</summary>
    void FacePaint(int frame, SKPath main, SKPath second) => Add($"accessory/{frame}", () =>
    {
        // The rims are taken from the whole shapes and cut afterwards, so no line is drawn where
        // the skull's edge cuts the paint off.
        var skin = Heads.Skull(1);
        return
        [
            new(c1, Meet(main, skin)), new(c3, Meet(second, skin)),
            new("gchContour", [Meet(Rim(main, 0.5), skin), Meet(Rim(second, 0.5), skin)], alpha: 0.5),
        ];
    });

    /// <summary>
    /// Only values left null are filled in, so a piece such as the pad in EyePad keeps its own Side
    /// of 3 and 2.
    /// </summary>
    void Accessory(int frame, params Piece[] pieces) =>
        Cloth($"accessory/{frame}", [.. pieces.Select(p => p with { Side = p.Side ?? (1.2, 0.8), Drop = p.Drop ?? (0.5, 0.9) })], 0.9, 0.7);

    void FacePaints() => AddAll(
        CatWhiskers, TigerStripes, LightningPaint, FanFlags, RainbowPaint, TendrilPaint, PierrotTears, Circuits, MermaidScales,
        StitchedSmile, Cobweb, PawPrint, KissMark, WarPaint, ThirdEye, Constellation);

    void CatWhiskers() => FacePaint(21, OnBothSides(Strokes("24,22,.9 48,17,.3", "24,26,.9 47,27,.3", "22,30,.9 40,36,.3")),
        Shape("-11,14! -5,13 1,14! -5,21!"));

    void TigerStripes() =>
        FacePaint(22, OnBothSides(Strokes("49,12,2.6 41,19,2 30,21,0", "43,24,2.4 34,28,1.8 22,27,0", "33,33,2 26,35,1.4 17,33,0")),
            Strokes("-12,-10,0 -3,-8,1.8 7,-10,0", "-11,-3,0 -3,-1,1.6 5,-3,0", "-9,4,0 -4,5,1.3 2,4,0"));

    /// <summary>Lightning over one eye.</summary>
    void LightningPaint() =>
        FacePaint(23, Shape("28,-38! 46,-36! 36,-22! 22,-20!"), Shape("22,19! 40,17! 33,25! 38,26! 18,41! 25,28! 19,27!"));

    /// <summary>
    /// The second colour fills the gap between two stripes: at the near end they lie at 23 and 30,
    /// and it runs at 26.5.
    /// </summary>
    void FanFlags() =>
        FacePaint(24, OnBothSides(Strokes("23,23,1.8 41,20,1.8", "24,30,1.8 39,27,1.8")), OnBothSides(Ribbon("23.6,26.5,1.7 40,23.5,1.7")));

    /// <summary>A rainbow between two clouds.</summary>
    void RainbowPaint() => FacePaint(25, Strokes("14,31,1.4 24,21,1.4 38,22,1.4", "18,32,1.2 25,25,1.2 35,25,1.2"),
        Cloud((12, 33, 3.4), (17, 34, 3.6), (21, 33, 2.6), (34, 25, 3), (38, 22, 3.4)));

    void TendrilPaint() => FacePaint(26, Strokes("12,38,.3 26,32,1.1 38,23,1.1 48,10,.9 51,-6,.3", "30,30,.9 27,23,.8 21,24,.6 23,27,.3"),
        Join(Ellipse(42, 25, 4.4, 2.2, 10), Ellipse(38, 19, 4, 2, 70), Ellipse(29, 35, 4, 2, 20), Ellipse(52, 10, 3.6, 1.8, -20)));

    void PierrotTears() => FacePaint(27, Emblem(8, 27, 26, 7), Join(Emblem(8, -33, 25, 5.4), Emblem(8, 37, 21, 3.2)));

    void Circuits() => FacePaint(28, OnBothSides(Strokes("50,12,.8 41,22,.8! 27,22,.8", "45,23,.8 38,29,.8! 30,29,.8! 25,34,.8")),
        OnBothSides(Join(Ellipse(25, 22, 2.3), Ellipse(23.6, 35, 2.3))));

    static SKPath Scale(double x, double y) => Moved(Shape("-3.4,-1! 0,-2 3.4,-1! 2.4,2.6 0,3.8 -2.4,2.6"), x, y);

    void MermaidScales() => FacePaint(29, OnBothSides(Join(Scale(45, 16), Scale(38, 21), Scale(30, 23), Scale(22, 23))),
        OnBothSides(Join(Scale(35, 28), Scale(26, 30))));

    /// <summary>
    /// The near line starts at 9 and its mirror at -12.1, which leaves the middle of the face free.
    /// </summary>
    void StitchedSmile() =>
        FacePaint(30, OnBothSides(Ribbon("9,26,.6 24,26,.9 40,20,.6")), OnBothSides(Strokes("17,22,.8 18,31,.8", "26,21,.8 28,30,.8",
            "34,19,.8 37,26,.8")));

    void Cobweb() => FacePaint(31,
        Strokes("49,14,.5 22,22,.5", "49,14,.5 24,32,.5", "49,14,.5 36,31,.5", "28,20,.5 30,25,.5 29,29,.5! 34,28,.5 38,28,.5",
            "38,17,.5 39,22,.5 43,22,.5"),
        Join(Ellipse(-32, 27, 3.4), Strokes("-38,22,.5 -26,32,.5", "-26,22,.5 -38,32,.5", "-39,27,.5 -25,27,.5", "-32,18,.4 -32,25,.4")));

    void PawPrint() => FacePaint(32, Shape("25,31 31,25 37,30 35,34 31,33 27,35"),
        Join(Ellipse(23, 26, 2, 2.6, -20), Ellipse(28, 21.6, 2, 2.6), Ellipse(34, 21.4, 2, 2.6), Ellipse(39, 25, 2, 2.6, 20)));

    /// <summary>
    /// Both halves run from -18 to 4, but at -7 their facing edges lie at -2.6 and -0.4, so a slit
    /// of 2.2 stays open between the lips.
    /// </summary>
    void KissMark() => FacePaint(33, OnCheek("-18,-2! -11,-7 -7,-5! -3,-7 4,-2! -7,-2.6"), OnCheek("-18,-1! -7,-.4 4,-1! -2,4 -12,4"));

    /// <summary>A warrior's band and chin.</summary>
    void WarPaint() =>
        FacePaint(34, Ribbon("-48,20,1 -30,22,2.6 -5,14,3 26,23,2.8 47,18,1"), Strokes("-12,36,1.2 -12,44,.6", "-5,37,1.4 -5,46,.6",
            "2,36,1.2 2,43,.6"));

    /// <summary>
    /// Cutting the inner diamond from the outer leaves a frame, 2 across at the side corners and 4
    /// at top and bottom, and the second colour sits in its opening.
    /// </summary>
    void ThirdEye() =>
        FacePaint(35, Join(Cut(Shape("-2,-28! 5,-16 -2,-4! -9,-16"), Shape("-2,-24! 3,-16 -2,-8! -7,-16")), Ellipse(-2, 0, 1.4)),
            Ellipse(-2, -16, 3, 4.4));

    /// <summary>
    /// The same seven points stand in the line and in the list of stars, so a point has to be moved
    /// in both.
    /// </summary>
    void Constellation() =>
        FacePaint(36, Strokes("-42,21,.4 -32,27,.4! -20,20,.4! -4,11,.4! 14,21,.4! 28,28,.4! 42,20,.4"),
            Join(new[] { (-42, 21), (-32, 27), (-20, 20), (-4, 11), (14, 21), (28, 28), (42, 20) }.Select(at =>
                Star(at.Item1, at.Item2, 4.4, 0.4, 4))));

    void PlastersAndJewels() => AddAll(
        CrossedPlasters, TapedGauze, EyeBandage, EyePad, RoseEyepatch, Blindfold, SleepMask, NoseChain, LipRing, DancerJewels,
        EarTassel, EarCherries, EarFeather, EarFins, RobotEar, PencilBehindEar);

    void CrossedPlasters() =>
        Accessory(37, new Piece(Ribbon("23,20,3 39,32,3")), new Piece(Ribbon("23,33,3 40,19,3")), new Piece(Ellipse(31.4, 26, 3), c3));

    void TapedGauze() => Accessory(38, new(OnCheek("-10,-5! 8,-5! 8,9! -10,9!"), white), new(OnCheek("-8,-8! -4,-8! -4,12! -8,12!")),
        new(OnCheek("2,-8! 6,-8! 6,12! 2,12!"), c3));

    /// <summary>A bandage wound over one eye.</summary>
    void EyeBandage() => Accessory(39, new(Ribbon("-20,-42,6 20,-14,8 53,10,6", true)), new(Ribbon("4,-26,5 30,4,9 44,22,4", true), c3),
        new(Ribbon("8,12,3 32,-4,8 58,-22,6", true), Ink: ["14,8,0 32,-4,.4 52,-18,0"]));

    void EyePad() =>
        Accessory(40, Cord("-50,-26,.6 14,-14,.6", c3), Cord("-50,18,.6 -10,19,.6 14,14,.6", c3), Cord("46,-14,.6 60,-10,.6", c3),
            Cord("46,14,.6 58,6,.6", c3),
            new("12,-18! 48,-18! 49,0 47,19! 13,19! 11,0", white, Side: (3, 2)), new(Join(Box(27, -8, 6, 17), Box(21.6, -2.6, 17, 6))));

    /// <summary>
    /// The range [..^1] drops the last piece of each flower, and a single ellipse at their shared
    /// centre 30,0 takes its place for both.
    /// </summary>
    void RoseEyepatch() =>
        Accessory(41, [Cord("-50,-26,1 14,-10,1 58,8,1", dark), new("36,14! 50,16 54,28! 42,26", c3), new("20,14! 8,16 6,26! 18,24", c3),
            .. Flower(30, 0, 23)[..^1], .. Flower(30, 0, 14, 36)[..^1], new(Ellipse(30, 0, 5), Ink: ["27,1,0 30,-2,.5 32,2,0"])]);

    void Blindfold() => Accessory(42, new("56,-4! 74,4 84,24! 74,20! 70,30! 62,12", c3),
        new("-53,-20! 0,-22 60,-18! 58,10! 30,20 -4,14! -30,20 -51,15!", Side: (3, 3), Ink: ["56,-6,.6 20,-10,.6 -20,-8,0",
            "54,2,.6 24,8,.5 0,4,0"]));

    /// <summary>
    /// The closed eyes name Piece in full because Flat is read from it, and a bare new has no type
    /// to read a member from.
    /// </summary>
    void SleepMask() =>
        Accessory(43, Cord("46,-4,2.4 62,-8,2.4", c3),
            new("-53,-4 -42,-21 0,-22 44,-21 54,-2 42,20 16,20 -3,13 -20,20 -44,18", Side: (3, 3)),
            new Piece(OnBothSides(Strokes("16,-2,.8 29,6,1.5 42,-2,.8", "22,4,1 19,10,.4", "29,6,1 29,13,.4", "36,4,1 39,10,.4")),
                c3).Flat);

    void NoseChain() => Accessory(44, [.. Curve.Along("2,19,1.3 24,30,1.3 48,24,1.3 61,11,1.3", 3).Select(at => Bead(at.X, at.Y, 1.5, c3)),
        new(Cut(Ellipse(-1, 19, 4.4), Ellipse(-1, 19, 2.8))), Badge(8, 26, 35, 4), Bead(61, 11, 3, c1)]);

    /// <summary>
    /// Besides the inner oval, a box from 0 to 3.6 across and 26 to 31 down is cut out, which opens
    /// the ring at its upper left.
    /// </summary>
    void LipRing() =>
        Accessory(45, new(Cut(Ellipse(4, 33, 3.4, 4.4), Ellipse(4, 33, 1.8, 2.8), Box(0, 26, 3.6, 5))), Bead(-11, 34, 1.8, c3),
            Bead(-9, 3, 1.7, c3),
            Bead(3, 3, 1.7, c3), Bead(0, 17, 1.5, c1), Bead(42, -27, 1.8, c1), Bead(44, -20, 1.8, c1));

    /// <summary>
    /// Each listed point gives two beads. The far one uses the rule of Across written out for plain
    /// numbers, so 12 becomes -14.8, and it is a little smaller.
    /// </summary>
    void DancerJewels() =>
        Accessory(46, [Badge(8, -2, -14, 6.4), Bead(-2, -4, 1.8), .. new[] { (12, -20), (19, -24), (44, -22), (49, -15), (50, 12), (45, 19),
            (38, 23) }
            .SelectMany(at => new[] { Bead(at.Item1, at.Item2, 1.7, c3), Bead(-4 - at.Item1 * 0.9, at.Item2, 1.6, c3) })]);

    void EarTassel() =>
        Accessory(47, Cord("62,12,.6 62,22,.6"), new("59,24! 65,24! 69,52! 62,54 55,52!", Ink: ["60,30,0 59,53,.4", "64,30,0 65,53,.4"]),
            Bead(62, 22, 4, c3));

    /// <summary>
    /// The stalks end at 55,30 and 68,32, inside the cherries, whose tops are at 27 and 30, so no
    /// gap shows.
    /// </summary>
    void EarCherries() =>
        Accessory(48, Cord("62,10,.7 57,20,.7 55,30,.7", c3), Cord("62,10,.7 67,20,.7 68,32,.7", c3), new("62,11! 70,8 77,13! 69,16", c3),
            new(Ellipse(55, 33, 6), Shine: ["52,32,1 53,30,1"]), new(Ellipse(68, 36, 6), Shine: ["65,35,1 66,33,1"]));

    void EarFeather() => Accessory(49, new("62,18! 69,30 68,46 61,58! 55,44 56,29", Ink: ["62,20,.5 62,40,.5 61,55,0", "62,36,.4 68,32,0",
        "62,42,.4 56,38,0"]),
        Bead(62, 13, 2.2), Bead(62, 18, 2.8, c3));

    /// <summary>
    /// The list of one shape only gives the fin a name, so that it can be used twice. The far copy
    /// is cut by the skull and shows just where it stands out beyond it, while the near one stays
    /// whole.
    /// </summary>
    void EarFins() =>
        Accessory(50, [.. new[] { Shape("55,-10! 72,-26 92,-30! 85,-18! 96,-8! 84,-2! 88,12! 74,8! 70,20! 55,9!") }.SelectMany(fin =>
            new Piece[]
            { new(Cut(Across(fin), Heads.Skull(1))), new(fin), new(Strokes("57,-4,1.2 90,-28,.4", "57,0,1.2 93,-8,.4", "57,4,1.2 86,11,.4"), c3,
                Line: 0) })]);

    void RobotEar() => Accessory(51, new("62,-10! 84,-48! 88,-44! 74,-2!", c3), new(Ellipse(63, 0, 12, 15)), new(Ellipse(64, 0, 7, 9), c3),
        Bead(64, 0, 3, white));

    /// <summary>
    /// The white tip's base has its middle at 50,-6, where the shaft begins; the piece at the other
    /// end starts at 83,-29, a little before the shaft stops, so the two overlap.
    /// </summary>
    void PencilBehindEar() =>
        Accessory(52, new(Ribbon("50,-6,3 84,-30,3", true), Ink: ["50,-6,.3 84,-30,.3"]), new("48.3,-8.4! 51.7,-3.6! 41,0!", white),
            new(Ribbon("83,-29,3 88,-33,3"), c3));
}
