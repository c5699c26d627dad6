/*
 * Enters accessories 97 to 104, each a number and a list of parts made by helpers such as Tube,
 * Ball and Inset. The parts use the face's own coordinates, except where Set places a group that
 * was drawn about 0,0. Order within a list matters where parts overlap, as a fill must come before
 * the detail upon it.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>The last accessories: jokes and ailments.</summary>
sealed partial class Accessories
{
    void Novelties() => AddAll(
        Thermometer, LongNose, Leek, SleepBubble, ButterflyOnCheek, NosePeg, Crumbs, Straw);

    void Thermometer() => Accessory(97,
        Tube("0,29 34,38", 3.2, white), Dyed(Wire("2,29.6 24,35.4", 1), berry), Ball(35, 38, 5), Badge(8, 52, -14, 5, c3));

    void LongNose() => Accessory(98, new(Ribbon("-2,16,4.4 -24,19,3.6 -46,21,2.8")), Frond(-36, 21, 12, 200), Frond(-35, 21, 10, 150, c3));

    void Leek() => Accessory(99,
        Frond(22, 29, 26, 66), Frond(22, 29, 28, 92), Tube("-30,31 0,29 26,28", 3, white), Inset(Box(12, 25, 5, 7), c1),
        Ball(-30, 31, 3.6, c3));

    void SleepBubble() => Accessory(100, Ball(-15, 22, 10), Ball(-30, 12, 3.4, c3), Ball(-3, 17, 2.6));

    /// <summary>
    /// Paired takes one wing, drawn to the right of x 0, and gives it with its mirror image, hence
    /// the spreads. The body lies on the axis and is added once.
    /// </summary>
    void ButterflyOnCheek() => Accessory(101, Set(38, 22, 20, 1,
    [
        .. Paired(Inset("0,0! 7,3 6,9 2,7")), .. Paired(Inset("0,0! 5,-10 13,-10! 10,-1", c1)),
        .. Paired(Dyed(Ellipse(7.6, -5.6, 1.8), white)),
        Tube("0,-4 0,5", 1.2, dark),
    ]));

    void NosePeg() => Accessory(102,
        Set(-3, 10, -8, 1, [.. Paired(new("0,9! 4,9! 4,-2 7,-13! 3,-14! 0,-3!")), Ball(0, -1, 2.6, c3)]));

    void Crumbs() => Accessory(103,
        Inset("8,28 16,26 24,29 22,35 18,34 16,40 12,36 7,34", c1), Inset(Ellipse(-22, 31, 3, 1.7, 30), white),
        Inset(Ellipse(-27, 25, 3, 1.7, -40), white), Bead(29, 27, 1.8, c3), Bead(-15, 37, 1.6, c3));

    /// <summary>
    /// The straw ends at y 46, below the glass's rim at 42, and the glass comes after it to cover
    /// the end.
    /// </summary>
    void Straw() => Accessory(104,
        Tube("-1,29 12,30 20,36 21,46", 1.8, white), new(Slab(12, 42, 18, 22)), Inset(Box(12, 42, 18, 5)), Badge(1, 21, 55, 5, white));
}
