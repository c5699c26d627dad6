using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>What the hand holds: the grip at 0,0, upright.</summary>
sealed partial class Wardrobe
{
    void Weapons()
    {
        // 1 sword
        Cloth("weapon/1", [
            new("-4.6,-9! -5,-66 0,-80! 5,-66 4.6,-9!", Side: (4.8, 0), Ink: ["0,-70,0 0,-40,.6 0,-12,0"], Shine: ["-3,-60,0 -2.8,-44,.8 -3,-26,0"]),
            new(On: c3, Fill: "-13,-14! -10,-8 0,-6.6 10,-8 13,-14! 14.6,-9 10,-3.6 0,-2.4 -10,-3.6 -14.6,-9", Side: (1.6, 1)),
            new(On: dark, Fill: Ribbon("0,-3,2.1 0,9,2.1", true), Side: (1, 0), Ink: ["-2,0,.4 2,1.6,.4", "-2,3.4,.4 2,5,.4"]),
            new(On: c3, Fill: Ellipse(0, 11.6, 3.4), Side: (1, 1)),
            new(Ellipse(0, -8, 2.2), Side: (0.8, 0.8), Line: 0.6),
        ]);
        // 2 staff with a moon and a star
        Cloth("weapon/2", [
            new(Ribbon("0,46,2.2 0,-50,2.2"), Side: (1.4, 0)),
            new(On: c3, Fill: Ribbon("0,-42,3.2 0,-48,3.4", true), Side: (1, 0)),
            new(On: c3, Fill: "0,-48! -16,-54 -20,-72 -8,-86! -10,-72 0,-62 12,-64 18,-74! 20,-58 10,-49", Side: (2, 2), Shine: ["-16.4,-62,0 -16.6,-71,1 -13,-78,0"]),
            new(On: gold, Fill: Star(5, -78, 9.4, 0.46), Side: (1.6, 0.8)),
        ]);
        // 3 book
        Cloth("weapon/3", [
            new(On: c3, Fill: "-21,-17! 0,-13 21,-17! 21,13! 0,17 -21,13!", Side: None, Line: 0.6),
            new(
                On: white,
                Fill: "-19,-18! -9,-20 0,-15.6! 9,-20 19,-18! 19,10! 9,8.4 0,13! -9,8.4 -19,10!",
                Side: (2, 0),
                Ink: [
                    "0,-15,.5 0,12.6,.5",
                    .. new[] { -13, -8, -3, 2 }.SelectMany(y => Ribbons($"-15.6,{y},.35 -10,{y - 1},.35 -3.6,{y + 1.6},.35", $"3.6,{y + 1.6},.35 10,{y - 1},.35 15.6,{y},.35")),
                ]),
            new("-23,-16! -19,-16.6! -19,11.4! -9,10 0,14.6! 9,10 19,11.4! 19,-16.6! 23,-16! 23,15! 10,14.6 0,19 -10,14.6 -23,15!", Side: (2, 0)),
            new(On: c3, Fill: Ribbon("6,-14,1.3 6.6,4,1.3 8,22,1.3", true), Side: None, Line: 0.5),
        ]);
        // 4 umbrella, tall enough for the head beneath it
        Cloth("weapon/4", [
            new(Ribbon("0,-124,1.3 0,4,1.3 2,12,1.4 8,13,1.4 10,7,1.2"), dark, Side: None, Line: 0.4),
            new("0,-130! -34,-124 -58,-100 -62,-78! -52,-86 -40,-76! -28,-86 -14,-76! 0,-86 14,-76! 28,-86 40,-76! 52,-86 62,-78! 58,-100 34,-124",
                Side: (6, 0), Shine: ["-46,-100,0 -34,-114,2.4 -18,-122,0"]),
            new("0,-130! -24,-110 -40,-76! -28,-86 -14,-76! -10,-108", c3, Side: (3, 0), Drop: None),
            new("0,-130! 10,-108 14,-76! 28,-86 40,-76! 24,-110", c3, Side: (3, 0), Drop: None),
            new(Ribbon("0,-138,.7 0,-128,1.3"), dark, Side: None, Line: 0.4),
            new(Ellipse(0, -129, 2.6, 2), c3, Side: (0.8, 0.4)),
        ]);
    }
}
