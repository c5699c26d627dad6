/*
 * Draws what a figure wears on its face, ears or in its mouth, and registers each under an
 * accessory number. Describe runs first and hands groups of methods to AddAll; each method then
 * builds its drawing when it is called. Most of the drawings here are lists of pieces given to
 * Cloth, where a later piece lies over an earlier one. The veil alone sets up its layers directly.
 * Positions are absolute on the face, so pieces that touch must be moved together.
 */
using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Accessories on the face.</summary>
sealed partial class Accessories : Category
{
    /// <summary>
    /// The shape is drawn upright around 0,0, turned, and only then moved to the cheek. Moving
    /// first would make the turn swing it round 0,0 to another place.
    /// </summary>
    static SKPath OnCheek(string shape) => Moved(Turned(Shape(shape), -22), 33, 25);

    /// <summary>
    /// Numbers must not collide between the groups: Originals takes 1 to 20, NosesAndBeards 53 to
    /// 63, Masks 64 to 74, Mouthfuls 75 to 84, and Adorn is given 85 to 96.
    /// </summary>
    public override void Describe()
    {
        Originals();
        AddAll(FacePaints, PlastersAndJewels, NosesAndBeards, Masks, Mouthfuls, Novelties);
        Adorn("accessory", "85-96", 0.8, Adorned.OnFace);
    }

    /// <summary>
    /// These are the methods themselves, not their results; one that is not named in such a list
    /// registers nothing. The order follows the numbers, 1 to 20.
    /// </summary>
    void Originals() => AddAll(
        CheekPlaster, PlainEyepatch, PlainEarring, PlasterOnNose, BrowScar, CheekStars, FaceMask, EarFlower, Hoops, EarDrop, BubbleGum,
        LollipopInMouth, Toast, RoseInTeeth, BeautySpot, CheekGems, PointedEars, CheekStripes, Veil, HeadsetMicrophone);

    /// <summary>
    /// Strip and pad both go through OnCheek, so they keep the same slant. The pad has the strip's
    /// full height, -3 to 3, and only its middle, -2.8 to 2.8. In a piece, Fill is the shape and On
    /// the colour.
    /// </summary>
    void CheekPlaster() => Cloth("accessory/1", edge: 1, pieces: [
        new(OnCheek("-7,-3! 7,-3! 9.6,0 7,3! -7,3! -9.6,0")),
        new(On: c3, Fill: OnCheek("-2.8,-3! 2.8,-3! 2.8,3! -2.8,3!"), Side: None, Drop: None, Line: 0.5),
    ]);

    /// <summary>
    /// The strap runs unbroken from x -50 to 58 and comes first, so that the patch hides its
    /// middle.
    /// </summary>
    void PlainEyepatch() => Cloth("accessory/2", edge: 1.2, pieces: [
        new(Ribbon("-50,-24,1 10,-20,1.1 58,-10,1", true), Side: None, Line: 0.5),
        new("10,-19! 30,-23 50,-17! 50.6,2 42,17 31,21.4 19,17 10,2", Side: (3, 2)),
        new(On: c3, Fill: Heart(30, 0, 1.9), Side: (1.4, 0.8), Drop: None),
    ]);

    /// <summary>
    /// The star's top, at 22.4 - 6.4 = 16, overlaps the hook's end at 17, so no gap shows. The
    /// other ear pieces hang near x 62 as well; move them together.
    /// </summary>
    void PlainEarring() => Cloth("accessory/3", edge: 0.9, pieces: [
        new(Ribbon("62,12.6,.6 62.6,17,.6"), Side: None, Line: 0.3),
        new(On: c3, Fill: Star(62.8, 22.4, 6.4, 0.5), Side: (1.2, 0.6), Line: 0.8),
    ]);

    void PlasterOnNose() =>
        Cloth("accessory/4", [new("-19,10! 9,9! 13,13 9,17! -19,18! -23,14"), new("-11,9.8! 1,9.4! 1,17.2! -11,17.6!", c3, Side: None,
            Drop: None, Line: 0.5)], edge: 1);

    /// <summary>
    /// The third number of a ribbon's point is its thickness: the scar starts and ends at 0 and so
    /// tapers to points, while the two cross strokes keep .9 throughout.
    /// </summary>
    void BrowScar() => Cloth("accessory/5", [
        new(Ribbon("24,-34,0 30,-20,1.3 36,0,1.4 38,26,0"), Side: None, Line: 0.4), new(Ribbon("22,-22,.9 30,-24,.9", true), c3,
            Line: 0.3, Side: None),
        new(Ribbon("33,20,.9 42,18,.9", true), c3, Line: 0.3, Side: None),
    ], edge: 0.5);

    void CheekStars() => Cloth("accessory/6", [
        new(Star(36, 22, 5.6), Side: (0.8, 0.4), Line: 0.6), new(Star(44, 14, 3.6), c3, Side: None, Line: 0.5), new(Star(27, 28, 3), c3,
            Side: None, Line: 0.5),
    ], edge: 0.7);

    /// <summary>
    /// The ear loop comes first, so that the mask covers its near end.
    /// </summary>
    void FaceMask() => Cloth("accessory/7", [
        new(Ribbon("38,14,.7 52,4,.7 60,-4,.7"), white, Side: None, Line: 0.3),
        new("-46,16 -30,12 -8,9 14,12 40,14 36,30 16,42 -8,47 -30,40 -43,28", Side: (4, 3), Ink: ["-42,23,0 -8,19,.6 36,21,0",
            "-38,31,0 -8,28,.6 30,29,0"]),
        new(Heart(24, 24, 0.8), c3, Line: 0.5, Side: None, Drop: None),
    ], edge: 1.1);

    /// <summary>
    /// Flower gives several pieces, so it is spread into the list, after the leaf that it partly
    /// covers.
    /// </summary>
    void EarFlower() =>
        Cloth("accessory/8", [new("62,-24! 76,-20 84,-10! 72,-10 62,-16", c3, Side: (1, 0.6)), .. Flower(62, -22, 15, 10)], edge: 1);

    /// <summary>
    /// Both radii shrink by 2.2, which leaves a band of even width. The stud sits at y 13, the
    /// ring's top edge (22 - 9).
    /// </summary>
    void Hoops() => Cloth("accessory/9", [
        new(Cut(Ellipse(62, 22, 8, 9), Ellipse(62, 22, 5.8, 6.8)), Side: (0.8, 0.6)), new(Ellipse(62, 13, 1.6), c3, Line: 0.4,
            Side: None),
    ], edge: 0.9);

    void EarDrop() => Cloth("accessory/10", [
        new(Ellipse(62, 12, 2), gold, Line: 0.5, Side: None),
        new("62,15! 67,25 65.4,31 62,33 58.6,31 57,25", Side: (1.6, 0.6), Shine: ["59.4,25,0 59.6,28,.7 61,30,0"]),
    ], edge: 0.9);

    void BubbleGum() => Cloth("accessory/11", [new(Ellipse(0, 34, 15, 14), Side: (3, 2), Shine: ["-9,32,0 -6,26,1.8 0,23,0"])], edge: 1);

    /// <summary>
    /// The stick ends at 22,36, well within the sweet's radius of 9 around 28,38, so the sweet
    /// hides that end.
    /// </summary>
    void LollipopInMouth() => Cloth("accessory/12", [
        new(Ribbon("2,29,.9 22,36,.9"), white, Side: None, Line: 0.4), new(Ellipse(28, 38, 9), Side: (1.6, 1)),
        new(Ribbon("28,38,.9 31,36,1.1 28,33,1.2 23.6,36,1.2 24,42,1.2 31,44,1.1"), c3, Line: 0, Side: None, Drop: None),
    ], edge: 1);

    /// <summary>Late for school: a slice of toast.</summary>
    void Toast() => Cloth("accessory/13", [
        new("-16,26 -4,22 8,24 14,30 9,33! 11,48! -13,50! -14,35! -20,31", Side: (2, 1)),
        new("-12,29 -3,26 6,28 8,32 6,45! -9.6,46.6! -11,35", c3, Side: None, Drop: None, Line: 0.5),
    ], edge: 1.1);

    void RoseInTeeth() => Cloth("accessory/14", [
        new(Ribbon("-26,32,1 -2,29,1.1 22,26,1"), c3, Side: None, Line: 0.4), new("0,29! 6,22 14,21! 12,27 6,29", c3, Side: (0.8, 0.4)),
            .. Flower(27, 24, 9, 20),
    ], edge: 1);

    /// <summary>
    /// With edge and line both 0, only the bare dot is left.
    /// </summary>
    void BeautySpot() => Cloth("accessory/15", [new(Ellipse(15, 24, 1.5), dark, Side: None, Line: 0)], edge: 0);

    /// <summary>Gems below the eyes.</summary>
    void CheekGems() => Cloth("accessory/16", [
        .. new[] { (20, 23, 1.8), (27, 25, 2.4), (34, 23.6, 1.8), (-22, 23, 1.7), (-29, 25, 2.2), (-35, 23.6, 1.7) }.Select((g, i) =>
            new Piece(Ellipse(g.Item1, g.Item2, g.Item3 * 0.9, g.Item3 * 1.2), i % 3 == 1 ? c1 : c3, Line: 0.5, Side: (0.6, 0))),
    ], edge: 0.6);

    void PointedEars() => Cloth("accessory/17", [
        new("54,-12 66,-18 92,-30! 84,-8 68,8 57,11", Side: (2, 1)), new("60,-7! 70,-14 84,-23! 77,-8 66,3", c3, Side: None, Drop: None,
            Line: 0.6),
    ], edge: 1.2);

    /// <summary>Two stripes of paint on each cheek.</summary>
    void CheekStripes() => Cloth("accessory/18", edge: 0, pieces: [
        new Piece(Ribbon("27,23,.4 35,22.4,1.4 44,19,0")).Flat, new Piece(Ribbon("27,28,.4 33,27.6,1.2 40,25,0"), c3).Flat,
        new Piece(Ribbon("-29,23,.4 -37,22.4,1.3 -44,19,0")).Flat, new Piece(Ribbon("-29,28,.4 -34,27.6,1.1 -40,25,0"), c3).Flat,
    ]);

    /// <summary>A veil below the eyes.</summary>
    void Veil() =>
        Add("accessory/19", () =>
        {
            // The trim follows the upper edge one unit lower, but is thick enough to spill over
            // it; Meet cuts off what lies outside the veil. The fill's alpha of 0.55 lets the face
            // show through.
            var veil = Shape("-54,12! -20,16 10,16 60,4! 54,30 30,54 -4,62 -36,52 -52,32"); return [new("c1", veil,
            alpha: 0.55), new("c3", Meet(Ribbon("-54,13,1.8 -20,17,1.8 10,17,1.8 60,5,1.8", true), veil)), new("gchContour", Rim(veil, 1),
            alpha: 0.6)];
        });

    /// <summary>
    /// The arm comes first, so that the microphone covers its lower end and the earpiece its upper
    /// one.
    /// </summary>
    void HeadsetMicrophone() => Cloth("accessory/20", [
        new(Ribbon("62,4,1.1 54,26,1 34,36,1"), dark, Side: None, Line: 0.3), new(Ellipse(31, 36.4, 4, 3), Side: (0.8, 0.8)),
        new(Ellipse(63, -2, 9, 12), c3, Side: (1.6, 1)), new(Ellipse(64, -2, 5, 7), Side: (1, 0.6)),
    ], edge: 1);
}
