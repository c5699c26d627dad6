using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Tails, their root at 0,0.</summary>
sealed partial class Wardrobe
{
    void Tails()
    {
        // 1 cat
        Furry(1, "-2,4 12,22 36,32 58,22 64,0 62,-22 74,-42 84,-44 85,-35 78,-26 78,-6 74,20 60,40 34,47 8,36 -8,14",
            "58,-24! 64,-18 69,-25 74,-18 82,-26! 110,-30! 110,-60! 58,-60!", [], "20,33,0 40,37,1.6 58,27,0");
        // 2 fox
        Furry(2, "-4,4 6,20 22,26 26,8 34,-22 54,-48 84,-66! 88,-36 84,-4 70,26 46,46 18,48 -4,32 -12,14",
            "40,-30! 50,-20 55,-28! 64,-12 70,-20! 76,-6 84,-12! 110,-20! 110,-90! 40,-90!",
            ["26,14,0 34,24,.6 46,27,0", "34,-8,0 42,4,.6 56,8,0", "66,26,.6 58,22,.4 52,14,0"], "34,-14,0 46,-34,2 62,-49,0");
        // 3 demon
        Cloth("tail/3", [
            new(Ribbon("0,0,3.4 16,28,3.2 44,34,3 62,12,2.6 64,-12,2.2 74,-30,1.8"), Side: (1.4, 0.8)),
            new(On: c3, Fill: "73,-27! 60,-30 56,-44! 66,-44 78,-60! 85,-44 96,-40! 88,-28 77,-25!", Side: (2, 1)),
        ]);
    }

    /// <summary>A tail whose tip has the second colour.</summary>
    void Furry(int frame, string shape, string tip, Line[] ink, Line shine) => Cloth($"tail/{frame}", () =>
    {
        var all = Shape(shape);
        return [new(all, Side: (4, 1.6), Ink: ink, Shine: [shine]), new(Meet(all, Shape(tip)), c3, Side: (3, 0.6), Drop: None)];
    });
}
