using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Shoes and socks, on the grid of the foot.</summary>
sealed partial class Wardrobe
{
    const string low = "-5.6,39! 0,40.4 5.4,38.4! 6.4,43 7,47 6.4,52! -12,52! -13.6,48 -11.6,43.8 -7.4,42";

    static Piece Lace(double x, double y) => new(Ribbon($"{x - 3.4},{y + 1},.75 {x + 1.8},{y - 0.4},.75"), white, Line: 0.35, Side: None, Drop: None);

    void Shoes()
    {
        // 1 canvas shoes, short socks
        Cloth("shoe/1", [
            new(On: c3, Fill: "-5,35! 0,36.4 5,35! 5,44! -5,44!", Ink: ["-5,37.6,.35 0,39,.35 5,37.6,.35"], Side: (2, 0)),
            new(low, Side: (2, 0.6)),
            new(On: c3, Fill: "-13.6,49! -13.2,45.6 -10.8,43.6 -8,44.6 -7,49!", Side: None),
            Lace(-1.4, 42), Lace(-3.6, 45),
            new(On: c3, Fill: Star(2.6, 44.6, 2.5), Line: 0, Side: None, Drop: None),
            new(On: white, Fill: "-14.2,48.4! 6.8,48.4! 7,52.4! -13,52.4!", Side: None, Drop: None),
        ]);
        // 2 strap shoes with long socks
        Cloth("shoe/2", [
            new(On: c3, Fill: "-6.2,14! -6,22 -5,32 -4.8,48! 4.8,48! 4.8,32 5.8,22 6,14! 0,15.6", Ink: ["-6,17.6,.45 0,19.4,.45 5.8,17.6,.45"], Side: (2.2, 0)),
            new("-5.6,43.4! -2,47.4 2.4,47 5,42! 6.6,45 6.4,49 5.2,52! -11.4,52! -13.6,49 -12.2,45 -9,43", Side: (1.6, 0.6), Shine: ["-11.4,47.4,0 -9.8,45.2,.8 -7.8,44.4,0"]),
            new(On: dark, Fill: "-13.6,50! 6.2,50! 5.8,52.4! -12,52.4!", Side: None, Drop: None),
            new(Ribbon("-6,42.6,1 -.4,42.6,1 5.2,43.6,1", true), Side: None, Drop: None, Line: 0.7),
            new(On: gold, Fill: Ellipse(-3.4, 42.5, 1.3), Line: 0.4, Side: None, Drop: None),
        ]);
        // 3 tall boots, turned over
        Cloth("shoe/3", [
            new("-7.6,15! 7.6,15! 7.8,26 7.4,37 8,45 7.4,52! -12.6,52! -14.8,48 -12.8,43.4 -8,40.4 -7.5,32 -7.8,24",
                Side: (2.6, 0),
                Ink: ["-6.4,38.6,0 -2.6,40.4,.5 1.4,39,0", "6.6,33,0 3,34.6,.45 .4,34,0"],
                Shine: ["-12,46.6,0 -9.8,44.2,1 -7,43.4,0"]),
            new(On: dark, Fill: "-14.6,49.6! 7.4,49.6! 7.2,52.4! 1.6,52.4! .8,51.6! -.4,52.4! -13.2,52.4!", Side: None, Drop: None),
            new(On: c3, Fill: "-8.4,10.4! -8.2,19.4! 0,21.6 8.2,19.4! 8.4,10.4! 0,12.6", Side: (2.4, 0)),
            new(On: gold, Fill: Ellipse(-4, 17, 1.3), Line: 0.4, Side: None, Drop: None),
        ]);
        // 4 loafers with a short sock
        Cloth("shoe/4", [
            new(On: c3, Fill: "-5,34! 0,35.6 4.9,34! 5,45! -5,45!", Ink: ["-4.8,37,.35 0,38.6,.35 4.7,37,.35"], Side: (2, 0)),
            new("-5.2,41.4! 0,43 5,41! 6.6,45 6.4,52! -12,52! -14,48.8 -12.4,44.6 -8,42.6", Side: (1.8, 0.6), Shine: ["-11.8,47.4,0 -9.8,45,.8 -7.6,44.2,0"]),
            new("-8,42.4! -5,45.8 -5.4,49! -2.4,48.6! -1.2,45 -3,41.8!", Side: None),
            new(On: dark, Fill: "-14,50! 6.6,50! 6.4,52.4! 1.8,52.4! 1,51.6! -.2,52.4! -12.6,52.4!", Side: None, Drop: None),
        ]);
    }
}
