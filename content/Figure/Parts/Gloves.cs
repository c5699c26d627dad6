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
    }
}
