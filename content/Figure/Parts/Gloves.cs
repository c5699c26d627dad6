/*
 * Builds gloves as layers of cloth pieces, with one picture for each shape of the hand. Describe
 * adds the fixed designs through Originals and then those of FancyGloves; both pass through Glove,
 * which gives a design the outline of hand and wrist and the lines between the fingers. A design
 * grows or trims that outline, or draws fixed shapes instead. Pieces are listed from back to
 * front, and y grows from the arm over the wrist, near 18, to the fingertips.
 */
using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Gloves, made from the hands, so that they fit every gesture.</summary>
sealed partial class Gloves : Category
{
    /// <summary>
    /// A stroke lies half inside and half outside the outline, so it has to be twice as wide as the
    /// growth wanted.
    /// </summary>
    static SKPath Grown(SKPath path, double w) => Join(path, Stroke(path, 2 * w));

    /// <summary>A glove for every shape of the hand. pieces gets hand and wrist, and the lines between the fingers.</summary>
    void Glove(int frame, Func<SKPath, Line[], Piece[]> pieces)
    {
        // The design runs anew for each shape, inside the callback, so it must draw from its
        // arguments and work for any gesture. Number and shape together make the key.
        foreach (var shape in Body.HandShapes)
            Cloth($"glove/{frame}-{shape}", () => pieces(Join(Body.Hand(shape), Body.Wrist), Body.HandLines(shape)), edge: 1.1, line: 0.8);
    }

    public override void Describe()
    {
        Originals();
        // These designs bring no numbers of their own, so their place in the list decides which
        // they get. 30 is left out because Sweatbands holds it, and 1 to 20 belong to the other
        // originals.
        foreach (var (frame, glove) in Numbered("21-29 31-36", FancyGloves.All)) Glove(frame, glove);
    }

    void Originals() => AddAll(
        HeartGloves, FingerlessGloves, Gauntlets, ElbowGloves, Mittens, Bandages, Bracelets, LaceGloves, PawGloves, Wristwatch,
        RubberGloves, SpikedBands, FingerRings, FrilledCuffs, Claws, StripedWarmers, BoxingGloves, WristRibbon, Handcuffs,
        LongLaceGloves, Sweatbands);

    /// <summary>White gloves with a heart at the wrist.</summary>
    void HeartGloves() => Glove(1, (hand, lines) => [
        new(Grown(hand, 0.7), Ink: lines, Side: (1.6, 0)),
        new(On: c3, Fill: "-5,14.6! -4.6,20.6! 0,22 4.6,20.6! 5,14.6! 0,15.8", Side: (1.6, 0)),
        new(On: c3, Fill: Heart(0.2, 18.4, 0.42), Line: 0.4, Side: None, Drop: None),
    ]);

    /// <summary>
    /// The box keeps only y 15 to 28.4, so whatever part of the fingers lies beyond stays bare in
    /// every gesture.
    /// </summary>
    void FingerlessGloves() => Glove(2, (hand, lines) => [
        new(Meet(Grown(hand, 0.5), Box(-12, 15, 24, 13.4)), Ink: lines, Side: (1.4, 0)),
        new(On: c3, Fill: Ribbon("-4.4,20.4,1.2 0,21.4,1.2 4.4,20.4,1.2", true), Side: None),
    ]);

    void Gauntlets() => Glove(3, (hand, lines) => [
        new(Grown(hand, 0.7), Ink: lines, Side: (1.6, 0)),
        new("-7.4,6! 0,8.6 7.4,6! 6,14 4.6,21! 0,22.4 -4.6,21! -6,14", Side: (2.4, 0)),
        new(On: c3, Fill: "-7.6,5.4! 0,8 7.6,5.4! 7,10! 0,12.4 -7,10!", Side: (1.8, 0)),
    ]);

    /// <summary>
    /// The sleeve is joined to the hand before it is drawn, so both are one piece of cloth. The hem
    /// comes later and covers the sleeve's end at y 3.
    /// </summary>
    void ElbowGloves() => Glove(4, (hand, lines) => [
        new(Join(Grown(hand, 0.7), Shape("-5,3! -5.4,10 -4,20! 4,20! 5.2,10 5,3! 0,4.6")), Ink: [.. lines, "-4.8,12,0 -2,13.4,.4 0,12.6,0"],
            Side: (1.6, 0)),
        new("-5.6,1.6! -5.6,5.4! 0,7 5.6,5.4! 5.6,1.6! 0,3.2", c3, Side: (1.4, 0)),
    ]);

    /// <summary>
    /// The finger lines are left out on purpose of the shape: growing by 1.3 closes gaps between
    /// fingers up to 2.6 wide, and lines would part them again.
    /// </summary>
    void Mittens() => Glove(5, (hand, lines) => [
        new(Grown(hand, 1.3), Side: (1.8, 0.4)),
        new("-5.6,13.6! -5,21! 0,22.4 5,21! 5.6,13.6! 0,15", c3, [.. new[] { -2.6, 0, 2.6 }.Select(x => (Line)$"{x},16,.35 {x},21.6,.35")],
            (1.6, 0)),
    ]);

    void Bandages() => Glove(6, (hand, lines) => [
        new(Meet(Grown(hand, 0.6), Box(-12, 10, 24, 19)), Ink: ["-5,18,.4 5,20.6,.4", "-5,22.4,.4 5,21,.4", "-6,25.6,.4 6,27,.4"],
            Side: (1.4, 0)),
        new(Ribbon("3.6,17,1 8,20,1 9,25,.9", true), Line: 0.4, Side: None),
    ]);

    /// <summary>
    /// Uses neither hand nor lines, so the picture is the same for every gesture. That works
    /// because the wrist, unlike the hand, doesn't depend on the shape.
    /// </summary>
    void Bracelets() => Glove(7, (hand, lines) => [
        new(Ribbon("-4,16,1.2 0,17.4,1.2 4,16,1.2", true), Line: 0.5, Side: None),
        new(Ribbon("-3.8,19.4,.9 0,20.8,.9 3.8,19.4,.9", true), c3, Line: 0.4, Side: None),
        new(Ellipse(0.4, 17.6, 1.7), c3, Line: 0.4, Side: None),
    ]);

    void LaceGloves() => Glove(8, (hand, lines) => [
        new(Meet(Grown(hand, 0.5), Box(-12, 14, 24, 14)), Ink: lines, Side: (1.2, 0)),
        new("-5,13! -6.6,17.6! -3.4,16.8 -1.8,19.4! 0,17.6 1.8,19.4! 3.4,16.8 6.6,17.6! 5,13! 0,14.4", c3, Side: (1.2, 0)),
    ]);

    void PawGloves() => Glove(9, (hand, lines) => [
        new(Join(Grown(hand, 1.2), Ellipse(0, 27, 7, 7.4)), Side: (2, 0.6)),
        new(Join(Ellipse(0, 28.6, 3, 2.6), Ellipse(-3.6, 25, 1.2), Ellipse(0, 23.8, 1.3), Ellipse(3.6, 25, 1.2)), c3, Line: 0.4, Side: None,
            Drop: None),
        new(Cloud((-3.6, 17.6, 2.6), (0, 18.6, 2.8), (3.6, 17.6, 2.6)), c3, Side: (1, 0.8)),
    ]);

    void Wristwatch() => Glove(10, (hand, lines) => [
        new(Ribbon("-3.8,18,1.3 0,19.2,1.3 3.8,18,1.3", true), Line: 0.5, Side: None),
        new(Ellipse(0, 18.8, 2.8), c3, ["0,18.8,.35 0,17.2,.35", "0,18.8,.35 1.2,19.2,.35"], None),
    ]);

    /// <summary>Rubber, up to the elbow.</summary>
    void RubberGloves() => Glove(11, (hand, lines) => [
        new(Join(Grown(hand, 0.8), Shape("-5.4,1! -5.4,12 -4.4,20! 4.4,20! 5.4,12 5.4,1! 0,2.4")), Ink: lines, Side: (1.8, 0),
            Shine: ["-3.8,5,0 -3.6,10,.9 -3,15,0"]),
        new("-6.4,.4! -5.8,5! 0,6.6 5.8,5! 6.4,.4! 0,2", c3, ["-3,1.6,.4 -3,5.8,.4", "0,2,.4 0,6.4,.4", "3,1.6,.4 3,5.8,.4"], (1.4, 0)),
    ]);

    /// <summary>
    /// The sign of x mirrors the spikes: 4.6 gives roots at 3.22 and a tip at 7.82. They come
    /// before the band, which reaches about 4.6 to each side and hides the roots.
    /// </summary>
    void SpikedBands() => Glove(12, (hand, lines) => [
        .. new[] { -4.6, 4.6 }.Select(x => new Piece(Shape($"{x * 0.7},14.6! {x * 1.7},17! {x * 0.7},19.4!"), c3, Side: None)),
        new("-4.6,13.4! -4.2,20.4! 0,21.8 4.2,20.4! 4.6,13.4! 0,14.8", Side: (1.4, 0)),
        new(Shape("-1.8,15.4! 0,19.8! 1.8,15.4!"), c3, Side: None, Line: 0.5),
    ]);

    /// <summary>
    /// The ribbons are cut to the hand itself and not to a grown one, so a ring ends at the edge of
    /// the finger.
    /// </summary>
    void FingerRings() => Glove(13, (hand, lines) => [
        new(Meet(Ribbon("-8,31,.6 0,31.4,.6", true), hand), gold, Line: 0.3, Side: None),
        new(Meet(Ribbon("0,30.6,.6 8,30.8,.6", true), hand), c3, Line: 0.3, Side: None),
        new(Ellipse(-1.6, 31.2, 1.2), Line: 0.4, Side: None),
    ]);

    void FrilledCuffs() => Glove(14, (hand, lines) => [
        new("-4.4,12! -8.6,18! -5,17.6 -3,21.4! 0,18.8 3,21.4! 5,17.6 8.6,18! 4.4,12! 0,13.4", Side: (1.6, 0),
            Ink: ["-3,21,.4 -2,14,0", "3,21,.4 2,14,0"]),
        new("-4.8,10.6! -4.6,14! 0,15.4 4.6,14! 4.8,10.6! 0,12", c3, Side: (1.2, 0)),
    ]);

    /// <summary>
    /// The claws come first so that the glove, which reaches y 30, covers their roots at 28 and 29.
    /// Tips at x -6.6, -1 and 4.6 spread them outwards.
    /// </summary>
    void Claws() => Glove(15, (hand, lines) => [
        .. new[] { -4, 0, 4 }.Select(x => new Piece(Shape($"{x - 1.6},28! {x * 1.4 - 1},41! {x + 1.8},29!"), c3, Side: (0.8, 0))),
        new(Meet(Grown(hand, 0.8), Box(-12, 14, 24, 16)), Ink: lines, Side: (1.6, 0)),
        new(Ribbon("-5,16,1.4 0,17.4,1.4 5,16,1.4", true), c3, Line: 0.5, Side: None),
    ]);

    /// <summary>
    /// Each stripe dips by 1.4 at the middle, as both hems do (2 to 3.4 and 24 to 25.4), so stripes
    /// and edges run parallel.
    /// </summary>
    void StripedWarmers() => Glove(16, (hand, lines) => [
        new("-4.8,2! -5,12 -4.4,24! 0,25.4 4.6,24! 5,12 4.8,2! 0,3.4", Side: (1.6, 0)),
        .. new[] { 5, 11, 17 }.Select(y =>
            new Piece(Ribbon($"-4.9,{y},1.3 0,{y + 1.4},1.3 4.9,{y},1.3", true), c3, Line: 0, Side: None, Drop: None)),
    ]);

    /// <summary>
    /// One fixed shape stands in for all gestures and has to be large enough to hide the fingers;
    /// it reaches y 38.6.
    /// </summary>
    void BoxingGloves() => Glove(17, (hand, lines) => [
        new("-5,19! 5,19! 9,25 8.4,34 2,38.6 -6,37.4 -9.4,31 -8,23", Side: (2.6, 1.4), Shine: ["-6.6,29,0 -5.6,24.6,1.2 -2,22,0"],
            Ink: ["-9,28,.6 -3,29.4,.5 -1,26,0"]),
        new("-5.6,13! -5.2,20.4! 0,22 5.2,20.4! 5.6,13! 0,14.4", c3, Side: (1.4, 0)),
    ]);

    void WristRibbon() => Glove(18, (hand, lines) => [
        new(Ribbon("-3.8,18,1 0,19.2,1 3.8,18,1", true), Line: 0.4, Side: None), .. Bow(0.4, 18.6, 0.42),
        new(Ellipse(0.4, 18.6, 1), c3, Line: 0.3, Side: None),
    ]);

    /// <summary>Handcuffs, the chain torn.</summary>
    void Handcuffs() => Glove(19, (hand, lines) => [
        new(Cut(Ellipse(5, 24, 2, 1.6), Ellipse(5, 24, 1, 0.7)), c3, Line: 0.3, Side: None),
        new(Cut(Ellipse(7, 27, 2, 1.6), Ellipse(7, 27, 1, 0.7)), c3, Line: 0.3, Side: None),
        new(Ribbon("-4.2,18,2 0,19.4,2 4.2,18,2", true), Side: (1, 0)),
        new(Ellipse(3, 19, 1), dark, Line: 0, Side: None, Drop: None),
    ]);

    void LongLaceGloves() => Glove(20, (hand, lines) => [
        new(Join(Grown(hand, 0.6), Shape("-4.8,2! -5,10 -3.8,20! 3.8,20! 4.8,10 4.8,2! 0,3.4")),
            Ink: [.. lines, "-4.6,7,.4 4.4,12,.4", "4.6,7,.4 -4.4,12,.4", "-4.4,13,.4 3.8,18,.4", "4.4,13,.4 -3.8,18,.4"], Side: (1.4, 0)),
        new("-5,0! -6.8,4.4! -3.4,3.8 -1.8,6.2! 0,4.4 1.8,6.2! 3.4,3.8 6.8,4.4! 5,0! 0,1.4", c3, Side: (1.2, 0)),
    ]);

    /// <summary>
    /// Both straps share one place. The second is narrower, 0.8 against 2.2, and leaves the first
    /// showing on either side as a stripe.
    /// </summary>
    void Sweatbands() => Glove(30, (hand, lines) => [Strap(4.6, 19.6, c1, 2.2), Strap(4.6, 19.6, c3, 0.8).Flat]);
}
