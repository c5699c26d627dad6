using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Sleeves, on the grids of upper arm and forearm.</summary>
sealed partial class Wardrobe
{
    void Sleeves()
    {
        // 1 short and plain
        Cloth("sleeves/1-shoulder", [
            new("-4.6,-5 -6.4,0 -6.6,8 -6.4,13! 0,14.8 6.4,13! 6.6,8 6.6,0 4.8,-5 0,-6.6", Ink: ["-6,10.6,.4 0,12.2,.4 6,10.6,.4"], Side: (2.6, 0)),
        ]);
        // 2 puffed, with a band
        Cloth("sleeves/2-shoulder", [
            new(On: c3, Fill: "-5.4,9.6! -5.2,14.2! 0,15.4 5.2,14.2! 5.4,9.6! 0,9"),
            new("-4.4,-5.6 -8,-.4 -8,7 -5.4,11.4! 0,12.4 5.4,11.4! 8.2,7 8.2,-.8 4.8,-5.8 0,-7",
                Ink: ["-3,11.8,.5 -4,8.4,.4 -3.6,5.6,0", ".4,12,.5 0,8.4,.4 .6,5,0", "3.4,11.6,.5 4.6,8.4,.4 4.4,6,0", "-1.8,-6.6,.4 -2.2,-3.6,0", "2,-6.6,.4 2.6,-4,0"]),
        ]);
        // 3 long and soft, knitted cuffs
        Cloth("sleeves/3-shoulder", edge: 0, pieces: [
            Upper("0,-6.8 -4.8,-5.2 -6.8,1 -6.9,12 -6.4,24 -6.4,36! 6.4,36! 6.4,24 7,12 7,1 5,-5.2", 24, [(0, 6.5)], side: (2.8, 0), ink: ["6.6,17,0 3,19,.45 .4,18.2,0"]),
        ]);
        Cloth("sleeves/3-hand", [
            new(On: c3, Fill: "-4.9,14! -4.6,20.4! 0,21.8 4.6,20.4! 4.9,14!", Ink: [.. new[] { -2.4, 0, 2.4 }.Select(x => Ribbon($"{x},17,.35 {x},20.6,.35"))]),
            new("0,-6.4 6.4,0 7,8 6.6,14 4.4,17.2! 0,18 -4.4,17.2! -6.8,14 -7,8 -6.4,0",
                Side: (2.6, 0),
                Ink: ["-3,17,.45 -3.8,13.6,0", "2.6,17,.45 3.4,13.4,0", "-6,4.6,0 -2.6,6.2,.4 0,5.4,0"]),
        ]);
        // 4 tailored, a turned cuff with a button
        Cloth("sleeves/4-shoulder", edge: 0, pieces: [
            Upper("0,-6.2 -4.4,-4.8 -5.8,1 -5.9,12 -5.2,24 -5.2,36! 5.2,36! 5.2,24 6,12 6,1 4.6,-4.8", 24, [(0, 5.3)], side: (2.4, 0), ink: ["5.4,18,0 2.4,19.8,.4 0,19,0"]),
        ]);
        Cloth("sleeves/4-hand", [
            new("0,-5.2 5.2,0 5.6,8 5,18! 0,19 -5,18! -5.6,8 -5.2,0", Side: (2.4, 0), Ink: ["-5,4,0 -2,5.6,.4 .4,4.8,0"]),
            new(On: c3, Fill: "-5.8,13! -5.4,20! 0,21.4 5.4,20! 5.8,13! 0,14.4", Side: (1.8, 0)),
            new(On: gold, Fill: Ellipse(-3, 17.6, 1.1), Line: 0.45, Side: None),
        ]);
        // 5 wide: the lower half hangs like a bell
        Cloth("sleeves/5-shoulder", edge: 0, pieces: [
            Upper("0,-6.4 -4.6,-5 -6.2,1 -6.6,12 -6.8,24 -6.8,36! 6.8,36! 6.8,24 6.8,12 6.4,1 4.8,-5", 24, [(0, 6.9)], side: (2.6, 0)),
        ]);
        Cloth("sleeves/5-hand", [
            new(On: dark, Fill: "-10,17! 0,15 11,18.6! 0,22.4", Side: None),
            new("0,-6.8 6.8,0 9.4,9 12.4,19! 0,17 -11.6,18! -9,9 -6.8,0", Side: (3, 0), Ink: ["4,17.2,.45 4.4,12,0"]),
            new(On: c3, Fill: "-11,14.6! -11.8,18.6! 0,17.6 12.6,19.4! 11.2,15.2! 0,13.4", Side: (2, 0), Drop: None),
        ]);
    }
}
