using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>What is worn round the waist, over everything.</summary>
sealed partial class Wardrobe
{
    void Belts()
    {
        // 1 leather, with a pouch
        Cloth("belt/1", [
            new("-15,-16! -15.4,-10.2! 0,-8 14.6,-10.2! 14,-16! 0,-13.8", Side: (2.4, 0)),
            new("8.4,-12.4! 8,-4 10.4,-1 16,-1.6 18.4,-5 17.4,-12.8!", Side: (2, 1)),
            new("7.6,-13! 7.8,-8 13,-5.4 18.2,-8.4 17.8,-13.4! 12.6,-12", Side: (1, 0)),
            new(On: gold, Fill: Ellipse(13, -6.6, 1.1), Line: 0.45, Side: None),
            new(On: c3, Fill: Cut(Shape("-5,-15.8! 3.4,-15.8! 3.4,-7.6! -5,-7.6!"), Shape("-2.8,-13.6! 1.2,-13.6! 1.2,-9.8! -2.8,-9.8!")), Side: None),
            new(On: c3, Fill: Ribbon("-2.8,-11.6,.55 2,-11.6,.55"), Line: 0.4, Side: None),
        ]);
        // 2 sash with a large bow behind
        Cloth("belt/2", [
            new("10,-17! 17,-25 27,-27 29.4,-18 26,-10 17,-10!", Side: (2, 1), Ink: ["13,-16,.5 19,-18.6,.5 24,-17.6,0"]),
            new("12,-14! 18,-4 26,6! 20.6,7 18.4,11! 12,2 9,-12!", Side: (1.6, 0), Ink: ["12.6,-10,.4 17,0,0"]),
            new("-13,-21.4! -13.8,-10.8! 0,-8.6 13.2,-10.8! 12.2,-21.4! 0,-19", Side: (3, 0), Ink: ["-13,-16,.4 0,-13.8,.4 12.6,-16,.4"]),
            new Piece(On: c3, Fill: Ribbon("-13.6,-12,.8 0,-9.8,.8 13,-12,.8", true)).Flat,
            new(On: c3, Fill: Ellipse(11.4, -15.6, 3.2, 4), Side: (1, 0.6)),
        ]);
        // 3 a skirt of petals, worn over anything
        Cloth("belt/3", [
            Petal(-20, 12), Petal(19, 13, 3), Petal(-11, 19), Petal(11, 20, 3), Petal(0, 23),
            new(On: c3, Fill: "-14,-16.4! -14.6,-10.4! 0,-8.2 13.6,-10.4! 12.8,-16.4! 0,-14.2", Side: (2.4, 0)),
            new(On: c3, Fill: Star(-1, -11.6, 4.4, 0.5), Side: (1, 0.4)),
        ]);
    }

    static Piece Petal(double x, double y, double side = 2) => new(
        $"{x * 0.34 - 5},-13! {x * 0.8 - 9.4},{y * 0.45} {x},{y}! {x * 0.8 + 9.4},{y * 0.45} {x * 0.34 + 5},-13!",
        c1, [$"{x * 0.92},{y - 5},0 {x * 0.6},{y * 0.3},.4 {x * 0.4},-8,0"], (side, 0), (1.2, 1.6));
}
