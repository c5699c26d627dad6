using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Ponytails, and the strands that stand up from the crown.</summary>
sealed partial class Wardrobe
{
    void Ponytails()
    {
        // 1 high at the side
        Hair("ponytail/1", tips: (0, 90), tie: Bow(68, -74, 1.15, 30), light: Band(104, -24, 34, 34, 0.34), masses: [
            "66,-74,8 104,-66,17 116,-16,17 108,30,13 122,66,0",
            "66,-72,8 94,-50,16 98,4,17 90,48,13 96,88,0",
            new("66,-76,8 108,-72,16 124,-34,15 122,8,11 139,34,0", Side: (4, 0)),
        ]);
        // 2 two tails
        Hair("ponytail/2", tips: (10, 112), tie: [.. Bow(-70, -38, 1, -24), .. Bow(98, -38, 1.05, 24)], masses: [
            "-58,-34,7 -88,-26,15 -96,22,15 -88,64,11 -98,98,0",
            "-58,-34,7 -78,-14,14 -78,36,14 -72,74,10 -76,110,0",
            "-58,-36,7 -94,-38,13 -110,0,13 -108,38,9 -122,64,0",
            "88,-34,7 118,-26,16 126,24,16 118,68,12 130,104,0",
            "88,-34,7 108,-14,15 108,38,15 102,78,11 108,116,0",
            new("88,-36,7 124,-38,14 140,2,14 138,42,10 153,68,0", Side: (4, 0)),
        ]);
        // 3 a short tail at the neck
        var ring = new Piece(Moved(Turned(Shape("-4,-6! 4,-6! 5,0 4,6! -4,6! -5,0"), 20), 70, 14), Side: (1.4, 0));
        Hair("ponytail/3", tips: (30, 90), tie: [ring], masses: ["66,12,6 88,18,11 98,44,10 94,66,7 106,84,0", "66,12,6 82,26,10 86,52,9 80,72,6 86,90,0"]);
    }

    void Ahoges()
    {
        Hair("ahoge/1", edge: 0, masses: ["16,-82,3.4 8,-102,5.4 -10,-112,4.4 -28,-101,0"]);
        Hair("ahoge/2", edge: 0, masses: ["17,-82,3 10,-100,4.6 -4,-108,3.6 -18,-102,0", "18,-82,3 26,-102,5 42,-110,4 56,-99,0"]);
        Hair("ahoge/3", edge: 0, masses: ["14,-82,3.6 20,-100,5.6 10,-114,5 2,-106,3.6 12,-100,0"]);
    }
}
