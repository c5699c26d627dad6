/*
 * Draws the accessories numbered 53 to 84: noses and beards, masks, and things held in the mouth.
 * Three lists hand their methods to AddAll, and each method passes its number and pieces to
 * Accessory, except the stubble, which goes through FacePaint. Pieces are stacked in the order
 * given, so what is to be hidden, such as the end of a stem or tube, comes before what hides it.
 * Symmetrical parts are written for the right side only and doubled by OnBothSides. Openings for
 * eyes and mouth are cut out of the shape itself, so the face shows through them.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Accessories that hide part of the face, and things to keep in the mouth.</summary>
sealed partial class Accessories
{
    /// <summary>All of the face below the eyes.</summary>
    const string LowerFace = "-52,14! -30,19 -6,11 22,20 53,8! 46,25 29,39 7,47 -11,49 -31,43 -46,29";

    /// <summary>
    /// Each of the three lists runs in number order, here 53 to 63, which makes the next free
    /// number easy to see.
    /// </summary>
    void NosesAndBeards() => AddAll(
        ClownNose, PigSnout, Beak, PuppyMuzzle, WaxedMoustache, WalrusMoustache, MusketeerBeard, FullBeard, WizardBeard, Stubble,
        Tusks);

    /// <summary>
    /// The type is written out wherever Flat follows, because a bare new(...) has no type to read a
    /// member from.
    /// </summary>
    void ClownNose() => Accessory(53, new Piece(OnBothSides(Ellipse(33, 26, 6.4, 5.4)), c3).Flat, new(Ellipse(-6, 15, 8.4),
        Shine: ["-11,14,0 -9,11,1.4 -5,10,0"]));

    void PigSnout() => Accessory(54, new(Ellipse(-6, 16, 12, 8.6)), new(Join(Ellipse(-10.6, 16, 2.2, 3.6), Ellipse(-2, 16, 2.2, 3.6)), c3));

    /// <summary>
    /// The lower half comes first and starts at y 26; the upper half reaches down to 31 in the
    /// middle and so covers the join.
    /// </summary>
    void Beak() => Accessory(55, new("-17,27! -4,26 11,27! 4,36 -6,39 -14,35", c3),
        new("-22,26! -14,19 -5,13 5,18 15,25! -5,31", Ink: ["-9,19,.7 -10,21,.5", "-2,19,.7 -1,21,.5"],
            Shine: ["-17,24,0 -13,22,.8 -10,24,0"]));

    /// <summary>
    /// The tongue starts at y 30 and the muzzle lies over it, so it shows only below the notch at
    /// -4,29. The ink strokes only .4 long come out as dots.
    /// </summary>
    void PuppyMuzzle() => Accessory(56, new("-9,30! 2,30! 3,39 -3,43 -9,39", c3, Ink: ["-3,32,.5 -3,39,0"]),
        new("-4,14 10,17 16,27 7,34 -4,29! -14,34 -23,27 -18,17", Ink: ["-4,20,.6 -4,29,.6", "6,25,.6 6.4,25,.6",
            "-14,25,.6 -14.4,25,.6"]),
        new("-11,15 -4,13 3,15 -4,22", dark, Shine: ["-8,15,.6 -5,14.6,.6"]));

    void WaxedMoustache() => Accessory(57, new Piece(OnBothSides(Ribbon("-1,21,2.4 8,22,4 18,25,2.8 26,21,1.5 24,15,.9 20,17,0")),
        Shine: ["2,20,0 8,20,.7 14,22,0"]));

    /// <summary>
    /// Each ink line starts at a notch of the lower edge, as 4,29 and -10,29 do. If a notch moves,
    /// its line must move too.
    /// </summary>
    void WalrusMoustache() =>
        Accessory(58, new Piece("-4,18! 10,18 20,26 22,35! 14,31! 10,34! 4,29! -3,32! -10,29! -16,34! -20,31! -27,35! -25,26 -16,18",
            Ink: ["4,29,.5 2,22,0", "-10,29,.5 -9,22,0", "14,31,.5 10,23,0", "-20,31,.5 -16,23,0"]));

    void MusketeerBeard() =>
        Accessory(59, new(OnBothSides(Ribbon("0,21,1.2 9,22,1.8 22,17,0"))), new("-9,37! -4,38 2,37! 0,47 -7,56! -8,46",
            Ink: ["-4,41,0 -5,50,.4"]));

    /// <summary>
    /// The mouth opening spans y 23.6 to 36.4, while the beard's upper edge is at 19 there, so a
    /// strip stays above the lip as a moustache.
    /// </summary>
    void FullBeard() =>
        Accessory(60, new Piece(Cut(Shape("-51,10! -40,24 -20,23 -4,19 14,23 38,23 53,4! 52,28 36,48 14,58 -8,62 -32,54 -49,34"),
            Ellipse(-3, 30, 12, 6.4)),
            Side: (3, 3), Ink: ["-30,38,0 -26,48,.6 -20,54,0", "-6,44,0 -6,52,.6 -4,58,0", "20,38,0 18,48,.6 12,54,0",
                "38,32,0 34,42,.5 30,46,0"]));

    /// <summary>
    /// The opening starts at y 26, just 2 below the beard's upper edge. The moustache is therefore
    /// a piece of its own, laid over that thin strip.
    /// </summary>
    void WizardBeard() => Accessory(61,
        new(Cut(Shape("-49,18! -28,28 -4,24 26,27 50,14! 42,44 24,66! 22,60! 10,82 -10,100! -14,82 -26,64! -29,68! -42,46"),
            Ellipse(-3, 31, 8, 5)),
            Side: (4, 2), Ink: ["-22,42,0 -16,62,.6 -10,80,0", "2,44,0 2,64,.6 -4,86,0", "26,38,0 22,60,.6"]),
        new(OnBothSides(Ribbon("-1,21,2 10,24,4.4 22,32,3 30,42,0")), c3));

    /// <summary>
    /// Every place along a curve becomes a tiny oval, and each row is joined into one path. The
    /// second row lies further in, with smaller ovals.
    /// </summary>
    void Stubble() =>
        FacePaint(62, Join(Curve.Along("-40,28,2 -26,38,2 -10,42,2 14,38,2 42,19,2", 2.4).Select(at => Ellipse(at.X, at.Y, 0.8, 1.3))),
            Join(Curve.Along("-32,28,2 -20,35,2 -6,38,2 14,33,2 34,22,2", 2.8).Select(at => Ellipse(at.X, at.Y, 0.7, 1.1))));

    void Tusks() => Accessory(63, new(OnBothSides(Shape("8,32! 13,25 14,15! 19,25 16,34!"))), new(Ribbon("11,29,1.2 18,30,1.2"), c3));

    void Masks() => AddAll(
        BanditKerchief, Respirator, OgreJaws, SharkGrin, FoxMask, PhantomMask, ButterflyMask, PlagueMask, RobotJaw, PaperCharm,
        CucumberSlices);

    /// <summary>
    /// The six stars are joined first, so the whole pattern is a single flat piece.
    /// </summary>
    void BanditKerchief() => Accessory(64, new("-53,13! -28,19 -6,12 24,20 55,7! 44,32 18,52 -8,68! -30,50 -47,31", Side: (4, 2),
        Ink: ["-40,26,0 -8,32,.6 36,26,0"]),
        new Piece(Join(new[] { (-28, 37), (-8, 42), (14, 38), (-8, 56), (32, 32), (-6, 22) }.Select(at =>
            Star(at.Item1, at.Item2, 3.6, 0.5, 4))), c3).Flat);

    /// <summary>
    /// The filters go over the body, and their dark middles over them; those sit one unit further
    /// out, at 27 instead of 26.
    /// </summary>
    void Respirator() =>
        Accessory(65, Cord("20,24,2 54,6,2", dark), Cord("-28,24,2 -51,12,2", dark), new("-6,9 14,20 22,36 -5,50 -30,36 -23,20",
            Side: (3, 2)),
            new(OnBothSides(Ellipse(26, 36, 10, 11)), c3), new(OnBothSides(Ellipse(27, 36, 5, 6)), dark),
            new(Ellipse(-5, 34, 8), c3, Ink: ["-10,31,.6 0,31,.6", "-11,34,.6 1,34,.6", "-10,37,.6 0,37,.6"]));

    /// <summary>
    /// LowerFace also shapes SharkGrin, so a change to it moves the edge of both. The upright ink
    /// lines part the white band into teeth, and the tusks come last to stand in front of it.
    /// </summary>
    void OgreJaws() => Accessory(66, new(LowerFace, Side: (3, 2), Ink: ["-15,20,0 -10,17,.8 -6,20,.6 -2,17,.8 4,20,0"]),
        new("-32,26! -4,29 28,25! 18,38 -4,42 -24,38", white, Ink: ["-28,32,.5 -4,35,.6 24,31,.5", "-12,28,.4 -12,42,.4",
            "-4,29,.4 -4,42,.4", "5,28,.4 5,41,.4"]),
        new(OnBothSides(Shape("13,38! 17,28 24,19! 24,31 20,39!")), c3));

    /// <summary>
    /// One zigzag makes both rows of teeth: its points alternate between about y 27 and y 40, so
    /// each stroke is the side of an upper and of a lower tooth.
    /// </summary>
    void SharkGrin() => Accessory(67, Cord("48,14,.8 60,-2,.8", c3), new(LowerFace, Side: (3, 2)),
        new("-36,24! -4,28 32,23! 18,38 -5,43 -25,38", c3,
            Ink: ["-32,27,.6 -24,36,.6! -17,28,.6! -10,41,.6! -3,29,.6! 4,40,.6! 11,28,.6! 17,36,.6! 27,26,.6"]));

    /// <summary>A fox's mask, over the eyes.</summary>
    void FoxMask() => Accessory(68,
        new(Cut(Shape("-52,-22! -50,-52! -26,-32! 0,-35 26,-32! 52,-54! 57,-20! 52,10 30,21 8,18! -6,25! -18,18! -36,21 -52,8"),
            OnBothSides(Shape("13,7! 24,-9 46,-10! 38,10"))), Side: (3, 2)),
        new Piece(Join(OnBothSides(Strokes("14,-14,0 26,-20,2 42,-18,0", "34,16,0 44,10,1.4 51,2,0")), Emblem(8, -3, -18, 6)), c3).Flat,
            Bead(-6, 21, 3, dark));

    /// <summary>
    /// Only the right part of the face is covered, from about x -6 on, so there is one eye opening
    /// and nothing is mirrored.
    /// </summary>
    void PhantomMask() =>
        Accessory(69, new(Cut(Shape("-2,-40! 30,-44 54,-26 54,6 40,28 24,30! 14,20 -6,19! -2,-6"), Ellipse(30, 0, 15, 14, -10)),
            Side: (3, 2), Shine: ["6,-20,0 10,-32,1.6 24,-37,0"]),
            new Piece(Strokes("14,-18,0 30,-23,1.4 47,-14,0", "26,21,0 38,19,1 47,10,0"), c3).Flat);

    /// <summary>
    /// The eye opening is cut from one wing before the wing is mirrored, so both sides match. The
    /// ribbon comes last and covers the seam near x -2, where the wings meet.
    /// </summary>
    void ButterflyMask() => Accessory(70,
        new(OnBothSides(Cut(Shape("-2,-4! 18,-24 46,-32 62,-28! 58,-8 50,4! 52,20 38,28 14,18 -2,6!"), Ellipse(29, 0, 15, 14))),
            Side: (2, 2)),
        new Piece(OnBothSides(Join(Ellipse(51, -22, 4), Ellipse(40, -23, 2.4), Ellipse(42, 20, 3))), c3).Flat,
            new(Ribbon("-2,-10,2.6 -3,12,2"), c3));

    /// <summary>A plague doctor's beak.</summary>
    void PlagueMask() => Accessory(71, Cord("16,24,2 54,6,2", c3), new("-4,8! 14,18 18,34 4,44! -26,48 -58,62! -44,32 -24,15", Side: (3, 3),
        Ink: ["10,32,0 -24,36,.7 -56,60,.3"]),
        new(Ribbon("-4,9,2.4 13,20,2.4 16,34,2.4 4,44,2.4"), c3), Bead(8, 15, 1.2), Bead(15, 27, 1.2), Bead(11, 39, 1.2));

    /// <summary>
    /// The ink seams at x -26 and 20 frame the four bars, which run from -17 to 7. The bolt on the
    /// left is a little smaller than the right one.
    /// </summary>
    void RobotJaw() =>
        Accessory(72, new("-51,12! -34,22! -14,20! -6,14! 4,20! 30,22! 53,6! 48,26! 22,44! -8,50! -34,43! -48,28!", Side: (3, 2),
                Ink: ["-26,22,.5 -26,44,.5", "20,22,.5 20,44,.5"]),
            new(Strokes("-17,28,1.5 -17,39,1.5", "-9,27,1.5 -9,42,1.5", "-1,27,1.5 -1,42,1.5", "7,28,1.5 7,39,1.5"), c3),
                Bead(35, 28, 3, c3), Bead(-38, 30, 2.6, c3));

    void PaperCharm() => Accessory(73, new("-13,-40! 9,-40! 8,-10 10,20! -14,21! -12,-10", Side: (2, 0)),
        new Piece(Join(Strokes("-8,-14,.9 4,-14,.9", "-2,-20,.9 -2,4,.9", "-8,-6,.8 4,-8,.8! -7,2,.8! 5,1,.8"), Ellipse(-2, 12, 4)),
            c3).Flat);

    /// <summary>
    /// The seeds are set in a ring around 0,0, then moved to the eye at 30,0, then mirrored; moving
    /// them earlier would spread the ring around the wrong centre. Radii of 20 and 16.4 leave 3.6
    /// of peel.
    /// </summary>
    void CucumberSlices() => Accessory(74, new(OnBothSides(Ellipse(30, 0, 20))), new(OnBothSides(Ellipse(30, 0, 16.4)), c3),
        new Piece(OnBothSides(Moved(Join(Around(6, Ellipse(0, -8, 1.8, 3.6))), 30, 0)), white).Flat);

    void Mouthfuls() => AddAll(
        Dummy, FishInMouth, BoneInMouth, EarOfWheat, DoughnutInMouth, PartyHorn, Whistle, BubblePipe, Toothbrush, Snorkel);

    /// <summary>
    /// The knob comes last and covers the top of the ring, which lies at 37 - 7.6 = 29.4.
    /// </summary>
    void Dummy() =>
        Accessory(75, new("-17,28 -10,21 -3,23 5,21 12,28 6,36 -3,35 -11,36"), new(Cut(Ellipse(-3, 37, 7.6), Ellipse(-3, 37, 5)), c3),
            Bead(-3, 29, 4, c3));

    /// <summary>
    /// The tail's tip at x 16 is tucked under the body, which reaches to 20.
    /// </summary>
    void FishInMouth() => Accessory(76, new("16,31! 30,21! 27,31! 31,41!", c3), new("-32,32! -18,22 2,23 20,31! 2,40 -18,40",
        Ink: ["-17,25,0 -14,31,.6 -17,38,0"]),
        new("-8,30! 2,27 3,36!", c3), Bead(-23, 30, 1.6, dark));

    /// <summary>
    /// The shaft's ends lie midway between their knobs: y 31 between 27 and 35 on the left, y 28
    /// between 24 and 32 on the right.
    /// </summary>
    void BoneInMouth() =>
        Accessory(77, new Piece(Join(Ribbon("-24,31,3.4 20,28,3.4"), Cloud((-26, 27, 4.6), (-25, 35, 4.6), (22, 24, 4.6), (23, 32, 4.6)))));

    /// <summary>
    /// Each place along the curve yields two grains, 9 to either side of the stalk and slanted
    /// opposite ways. They are drawn around 0,0, and Put brings them to their place.
    /// </summary>
    void EarOfWheat() => Accessory(78, [Cord("0,28,.8 20,26,.8 40,28,.7 60,40,.5", c3),
        .. Curve.Along("36,27,3 48,32,3 60,40,3", 1.9).SelectMany(at => new Piece[]
            { new(Put(Ellipse(4, -9, 13, 6, -30), at)), new(Put(Ellipse(4, 9, 13, 6, 30), at)) })]);

    /// <summary>
    /// The icing's hole, 6 by 5, is larger than the dough's, 4.4 by 3.6, so a rim of dough shows
    /// inside it.
    /// </summary>
    void DoughnutInMouth() => Accessory(79, new(Cut(Ellipse(-3, 39, 16, 14), Ellipse(-3, 39, 4.4, 3.6)), c3),
        new(Cut(Shape("-17,36 -12,28 -2,25.6 9,29 12,38 7,44 3,47 -3,46 -10,47 -13,42"), Ellipse(-3, 38.6, 6, 5))),
        new Piece(Strokes("-12,34,.7 -10,32,.7", "-3,29,.7 0,30,.7", "6,34,.7 7,37,.7", "-10,42,.7 -8,43,.7"), white).Flat);

    /// <summary>
    /// The coil covers the tube's far end: -40,34 is about 6.4 from its centre, within the radius
    /// of 9.
    /// </summary>
    void PartyHorn() =>
        Accessory(80, new(Ribbon("-8,29,3 -40,34,4", true)), new Piece(Strokes("-16,27,1 -18,33,1", "-26,28,1 -28,35,1"), c3).Flat,
            new(Ellipse(-44, 29, 9), Ink: ["-42,36,.5 -50,30,.6 -44,24,.6 -40,29,.5 -44,31,0"]), new(Ribbon("-1,28,2 -9,29,2.6"), c3));

    void Whistle() =>
        Accessory(81, Cord("14,38,.7 22,50,.7 16,62,.7", c3), new(Join(Ribbon("-3,28,2.6 12,30,2.8", true), Ellipse(13, 34, 7)),
            Shine: ["9,33,0 11,30,.8 15,30,0"]),
            Bead(13, 34, 2.4, c3));

    /// <summary>
    /// The bowl follows the stem and hides its end at 28,41.
    /// </summary>
    void BubblePipe() => Accessory(82, [new(Ribbon("1,28,1.2 12,33,1.5 20,41,2 28,41,2.4"), dark), new("23,30! 36,30! 35,41 29,45 24,41"),
        .. new[] { (32, 24, 4.0), (44, 20, 3), (54, 24, 5.6) }.Select(b => new Piece(Ellipse(b.Item1, b.Item2, b.Item3), c3,
            Line: 0.4))]);

    void Toothbrush() => Accessory(83, new(Ribbon("2,29,1.6 16,32,1.8 36,39,2.8")), new(Ribbon("22,34,1 32,37.6,1.2"), c3),
        new(Cloud((-9, 29, 3.4), (-3, 31, 4.4), (3, 28, 3.6), (-6, 36, 2.2)), white));

    /// <summary>
    /// The band ends at y -16, 2 beyond the tube, and is thicker, 4.4 against 3.4, so it caps the
    /// tube. The mouthpiece hides the other end at 2,31.
    /// </summary>
    void Snorkel() => Accessory(84, new(Ribbon("2,31,3.4 26,39,3.4 48,28,3.4 55,4,3.4 55,-14,3.4"), Shine: ["26,37,0 45,27,.8 53,8,0"]),
        new(Ribbon("55,-4,4.4 55,-16,4.4", true), c3), new(Ellipse(-3, 29, 10, 6.4), c3));
}
