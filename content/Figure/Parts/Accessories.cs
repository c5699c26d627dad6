/*
 * Adds three face accessories, a plaster, an eyepatch and an earring, each with one Cloth call
 * whose name carries its number and whose pieces start with the base and end with the parts in the
 * c3 colour.
 */
using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Accessories on the face.</summary>
sealed partial class Wardrobe
{
    /// <summary>
    /// Turns the shape by -22 before moving it by (33, 25). The plaster and its pad both pass
    /// through here, so they stay lined up.
    /// </summary>
    static SKPath OnCheek(string shape) => Moved(Turned(Shape(shape), -22), 33, 25);

    void Accessories()
    {
        // 1 plaster
        Cloth("accessory/1", edge: 1, pieces: [
            new(OnCheek("-7,-3! 7,-3! 9.6,0 7,3! -7,3! -9.6,0")),
            new(On: c3, Fill: OnCheek("-2.8,-3! 2.8,-3! 2.8,3! -2.8,3!"), Side: None, Drop: None, Line: 0.5),
        ]);
        // 2 eyepatch
        Cloth("accessory/2", edge: 1.2, pieces: [
            new(Ribbon("-50,-24,1 10,-20,1.1 58,-10,1", true), Side: None, Line: 0.5),
            new("10,-19! 30,-23 50,-17! 50.6,2 42,17 31,21.4 19,17 10,2", Side: (3, 2)),
            new(On: c3, Fill: Heart(30, 0, 1.9), Side: (1.4, 0.8), Drop: None),
        ]);
        // 3 earring
        Cloth("accessory/3", edge: 0.9, pieces: [
            new(Ribbon("62,12.6,.6 62.6,17,.6"), Side: None, Line: 0.3),
            new(On: c3, Fill: Star(62.8, 22.4, 6.4, 0.5), Side: (1.2, 0.6), Line: 0.8),
        ]);
    }
}
