using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Shields, on the forearm.</summary>
sealed partial class Wardrobe
{
    void Shields()
    {
        Cloth("shield/1", [
            new(On: c3, Fill: Ellipse(0, 0, 23), Side: (3, 2)),
            new(Ellipse(0, 0, 18.4), Side: (3, 2.4), Shine: ["-13,-6,0 -9,-12,1.4 -2,-15,0"]),
            new(On: gold, Fill: Star(0, 0, 11, 0.48), Side: (1.6, 0.8)),
        ]);
        Cloth("shield/2", [
            new(On: c3, Fill: "0,-27! -10,-23 -21,-23! -22,0 -14,18 0,29! 14,18 22,0 21,-23! 10,-23", Side: (3, 1)),
            new("0,-21.6! -9,-18 -17,-18! -17.6,0 -11,14 0,23! 11,14 17.6,0 17,-18! 9,-18", Side: (3, 1)),
            new(On: c3, Fill: Heart(0, 0, 2.1), Side: (1.4, 0.8)),
        ]);
        Cloth("shield/3", [
            new("0,-27! -7,-16 -19,-19! -16,-7 -27,0! -16,7 -19,19! -7,16 0,27! 7,16 19,19! 16,7 27,0! 16,-7 19,-19! 7,-16", Side: (3, 1.6)),
            new(On: c3, Fill: Ellipse(0, 0, 13.4), Side: (2.4, 2), Shine: ["-9,-4,0 -6,-8.4,1.2 -1,-10.4,0"]),
            new(On: gold, Fill: Ellipse(0, 0, 4.4), Side: (1, 1)),
        ]);
    }
}
