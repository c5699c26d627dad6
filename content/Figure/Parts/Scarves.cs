using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Scarves and what else lies round the neck, on the grid of the body.</summary>
sealed partial class Wardrobe
{
    void Scarves()
    {
        // 1 knitted, one end hanging
        Cloth("scarf/1", [
            new("5,-50! 15,-51! 17.4,-38 17,-22! 6.4,-20! 6.6,-36",
                Side: (2.4, 0),
                Ink: ["8.6,-20.4,.4 8.8,-24,.3", "11.6,-21,.4 11.8,-24.6,.3", "14.4,-21.6,.4 14.6,-25.2,.3"]),
            new Piece(On: c3, Fill: "6.5,-31! 17.2,-33! 17.2,-28.6! 6.5,-26.6!").Flat,
            new("-15,-64 -18.4,-56.4 -13.4,-50 -1,-47.4 11.6,-49.6 17.4,-56 14,-64 0,-66",
                Side: (3, 2),
                Ink: ["-17,-58.6,0 -8,-53,.5 5,-51.6,0", "16,-58,0 9,-52,.5 2,-50.6,0", "-11,-61.6,0 -2,-57.4,.45 8,-58.4,0"]),
        ]);
        // 2 neckerchief
        var triangle = Shape("-13,-61! -14,-55 -10,-50 -2.4,-40! 6,-50 11.6,-55 11,-61! -1,-56");
        Cloth("scarf/2", [
            new(triangle, Side: (2, 0), Ink: ["-9,-54,0 -4,-48,.4 -2.6,-44,0"]),
            new Piece(On: c3, Fill: Meet(Cut(Moved(triangle, 0, -1.6), Moved(triangle, 0, -3.4)), Box(-20, -56, 40, 20))).Flat,
            new("3,-55! 8.4,-52 13.6,-46.4! 9.6,-46! 8.6,-43! 4.6,-49 1.6,-53!", Side: (1, 0)),
            new(Ellipse(2.4, -54.6, 2.6, 2.8), Side: (0.8, 0.4)),
        ]);
        // 3 fluffy collar with pompoms
        Cloth("scarf/3", [
            .. Pompom(-5.6, -38), .. Pompom(4, -36.4),
            new(
                Join(Cloud((-14, -58, 5.6), (-11, -52.6, 5.6), (-5, -49.6, 5.8), (1.4, -49, 5.8), (7.6, -51, 5.8), (12.4, -55.6, 5.6), (12.6, -61, 4.8), (-14, -62, 4.6)), Ellipse(-1, -57, 13, 6)),
                Side: (2, 2.4),
                Ink: ["-9,-50.6,0 -7.6,-53.4,.4 -5,-54.4,0", "-1.6,-47.6,0 -1,-51,.4 1.4,-52.6,0", "5,-48.6,0 5,-52,.4 7.4,-54,0"]),
        ]);
    }

    static Piece[] Pompom(double x, double y) =>
    [
        new(Ribbon($"-1,-50,.5 {x * 0.7},{y - 6},.5 {x},{y},.5"), c3, Line: 0.4, Side: None),
        new(Ellipse(x, y + 2, 3.3), c3, Side: (1.2, 1)),
    ];
}
