using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Gloves, made from the hands, so that they fit every gesture.</summary>
sealed partial class Wardrobe
{
    static SKPath Grown(SKPath path, double w) => Join(path, Stroke(path, 2 * w));

    /// <summary>A glove for every shape of the hand. pieces gets hand and wrist, and the lines between the fingers.</summary>
    void Glove(int frame, Func<SKPath, Line[], Piece[]> pieces)
    {
        foreach (var shape in hands.Keys)
            Cloth($"glove/{frame}-{shape}", () => pieces(Join(Hand(shape), wrist), HandLines(shape)), edge: 1.1, line: 0.8);
    }

    void Gloves()
    {
        // 1 white gloves with a heart at the wrist
        Glove(1, (hand, lines) => [
            new(Grown(hand, 0.7), Ink: lines, Side: (1.6, 0)),
            new(On: c3, Fill: "-5,14.6! -4.6,20.6! 0,22 4.6,20.6! 5,14.6! 0,15.8", Side: (1.6, 0)),
            new(On: c3, Fill: Heart(0.2, 18.4, 0.42), Line: 0.4, Side: None, Drop: None),
        ]);
        // 2 without fingers
        Glove(2, (hand, lines) => [
            new(Meet(Grown(hand, 0.5), Box(-12, 15, 24, 13.4)), Ink: lines, Side: (1.4, 0)),
            new(On: c3, Fill: Ribbon("-4.4,20.4,1.2 0,21.4,1.2 4.4,20.4,1.2", true), Side: None),
        ]);
        // 3 gauntlets
        Glove(3, (hand, lines) => [
            new(Grown(hand, 0.7), Ink: lines, Side: (1.6, 0)),
            new("-7.4,6! 0,8.6 7.4,6! 6,14 4.6,21! 0,22.4 -4.6,21! -6,14", Side: (2.4, 0)),
            new(On: c3, Fill: "-7.6,5.4! 0,8 7.6,5.4! 7,10! 0,12.4 -7,10!", Side: (1.8, 0)),
        ]);
        // 4 to the elbow
        Glove(4, (hand, lines) => [new(Join(Grown(hand, 0.7), Shape("-5,3! -5.4,10 -4,20! 4,20! 5.2,10 5,3! 0,4.6")), Ink: [.. lines, "-4.8,12,0 -2,13.4,.4 0,12.6,0"], Side: (1.6, 0)), new("-5.6,1.6! -5.6,5.4! 0,7 5.6,5.4! 5.6,1.6! 0,3.2", c3, Side: (1.4, 0))]);
        // 5 mittens of wool
        Glove(5, (hand, lines) => [new(Grown(hand, 1.3), Side: (1.8, 0.4)), new("-5.6,13.6! -5,21! 0,22.4 5,21! 5.6,13.6! 0,15", c3, [.. new[] { -2.6, 0, 2.6 }.Select(x => (Line)$"{x},16,.35 {x},21.6,.35")], (1.6, 0))]);
        // 6 bandages
        Glove(6, (hand, lines) => [new(Meet(Grown(hand, 0.6), Box(-12, 10, 24, 19)), Ink: ["-5,18,.4 5,20.6,.4", "-5,22.4,.4 5,21,.4", "-6,25.6,.4 6,27,.4"], Side: (1.4, 0)), new(Ribbon("3.6,17,1 8,20,1 9,25,.9", true), Line: 0.4, Side: None)]);
        // 7 bracelets
        Glove(7, (hand, lines) => [new(Ribbon("-4,16,1.2 0,17.4,1.2 4,16,1.2", true), Line: 0.5, Side: None), new(Ribbon("-3.8,19.4,.9 0,20.8,.9 3.8,19.4,.9", true), c3, Line: 0.4, Side: None), new(Ellipse(0.4, 17.6, 1.7), c3, Line: 0.4, Side: None)]);
        // 8 lace
        Glove(8, (hand, lines) => [new(Meet(Grown(hand, 0.5), Box(-12, 14, 24, 14)), Ink: lines, Side: (1.2, 0)), new("-5,13! -6.6,17.6! -3.4,16.8 -1.8,19.4! 0,17.6 1.8,19.4! 3.4,16.8 6.6,17.6! 5,13! 0,14.4", c3, Side: (1.2, 0))]);
        // 9 paws
        Glove(9, (hand, lines) => [new(Join(Grown(hand, 1.2), Ellipse(0, 27, 7, 7.4)), Side: (2, 0.6)), new(Join(Ellipse(0, 28.6, 3, 2.6), Ellipse(-3.6, 25, 1.2), Ellipse(0, 23.8, 1.3), Ellipse(3.6, 25, 1.2)), c3, Line: 0.4, Side: None, Drop: None), new(Cloud((-3.6, 17.6, 2.6), (0, 18.6, 2.8), (3.6, 17.6, 2.6)), c3, Side: (1, 0.8))]);
        // 10 wristwatch
        Glove(10, (hand, lines) => [new(Ribbon("-3.8,18,1.3 0,19.2,1.3 3.8,18,1.3", true), Line: 0.5, Side: None), new(Ellipse(0, 18.8, 2.8), c3, ["0,18.8,.35 0,17.2,.35", "0,18.8,.35 1.2,19.2,.35"], None)]);
    }
}
