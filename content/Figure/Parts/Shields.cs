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
        // 4 wood, bound with iron
        Cloth("shield/4", [new(Ellipse(0, 0, 24), Side: (4, 2), Ink: ["-12,-21,.6 -12,21,.6", "0,-24,.6 0,24,.6", "12,-21,.6 12,21,.6"]), new(Cut(Ellipse(0, 0, 24), Ellipse(0, 0, 20)), c3, Side: (2, 1)), new(Ellipse(0, 0, 7), c3, Side: (2, 1.6)), .. new[] { 0, 60, 120, 180, 240, 300 }.Select(a => new Piece(Ellipse(22 * Math.Cos(a * Math.PI / 180), 22 * Math.Sin(a * Math.PI / 180), 1.4), gold, Line: 0.4, Side: None, Drop: None))]);
        // 5 long and pointed
        Cloth("shield/5", [new("0,-30! -20,-26 -22,-8 -14,20 0,40! 14,20 22,-8 20,-26", Side: (4, 1)), new Piece(Meet(Shape("0,-30! -20,-26 -22,-8 -14,20 0,40! 14,20 22,-8 20,-26"), Join(Box(-3.4, -32, 6.8, 80), Box(-30, -12, 60, 6.8))), c3).Flat, new(Ellipse(0, -8.6, 5), gold, Side: (1, 0.8))]);
        // 6 ice
        Cloth("shield/6", [.. new[] { 0, 60, 120, 180, 240, 300 }.SelectMany(a => new Piece[] { new(Turned(Shape("0,0! -7,-15! 0,-29! 7,-15!"), a), Side: (3, 1), Ink: [Turned(Ribbon("0,0,.4 0,-27,.4"), a)]), new(Turned(Shape("0,-2! -4,-13! 0,-19! 4,-13!"), a + 30), c3, Side: (2, 1)) }), new(Ellipse(0, 0, 5), white, Side: (1, 1))]);
        // 7 a turtle's
        Cloth("shield/7", [new(Ellipse(0, 0, 22, 25), Side: (4, 2)), new("0,-9! 8,-4.6! 8,4.6! 0,9! -8,4.6! -8,-4.6!", c3, Side: (1.6, 0.8)), .. new[] { 0, 60, 120, 180, 240, 300 }.Select(a => new Piece(Turned(Shape("-5.6,-11! 5.6,-11! 7.6,-18 0,-21 -7.6,-18"), a), c3, Side: (1.2, 0.6)))]);
        // 8 a paw
        Cloth("shield/8", [new(Ellipse(0, 0, 23), Side: (4, 2)), new(Shape("0,0 7,5 8,12 0,13 -8,12 -7,5"), c3, Side: (1.4, 0.8)), .. new[] { (-11, -1), (-4.6, -9), (4.6, -9), (11, -1) }.Select(p => new Piece(Ellipse(p.Item1, p.Item2, 3.4, 4.4), c3, Side: (1, 0.6)))]);
        // 9 a mirror
        Cloth("shield/9", [new(Ellipse(0, 0, 21, 25), Side: (3, 2)), new(Ellipse(0, 0, 16, 20), white, Side: (2, 2), Shine: ["-10,-8,0 -6,-15,1.6 0,-17,0"]), new Piece(Shape("-8,14! 10,-14! 13,-8! -3,17!"), c3).Flat, new(Heart(0, -27, 1), c3, Side: (1, 0.6)), new(Ellipse(0, 26, 3), gold, Side: (0.8, 0.6))]);
        // 10 the sun and the moon
        Cloth("shield/10", [.. Enumerable.Range(0, 12).Select(i => new Piece(Turned(Shape("-4,-19! 0,-29! 4,-19!"), i * 30), i % 2 == 0 ? c1 : c3, Side: (1, 0.6))), new(Ellipse(0, 0, 20), Side: (3, 2)), new(Cut(Ellipse(0, 0, 13), Ellipse(6, -2, 11)), c3, Side: (1.4, 1)), new(Star(7, -1, 5), gold, Side: (0.8, 0.6), Line: 0.6)]);
    }
}
