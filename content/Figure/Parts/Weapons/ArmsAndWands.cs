/*
 * Draws sixteen of the hand's frames as lists of pieces, handing each list to Cloth under a fixed
 * weapon/number name. Describe passes ArmsAndWands to AddAll, which in turn is given the drawing
 * methods. The grip lies at 0,0 and negative y runs upward, so the sword's tip is at -80 and its
 * pommel near 12. Later pieces lie over earlier ones, and the joints depend on that: guards,
 * collars and knobs come after the parts whose ends they hide.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Blades, shafts and wands.</summary>
sealed partial class Weapons
{
    /// <summary>
    /// The frame number stands in each method's own Cloth call, so the order here doesn't set it. A
    /// new drawing needs both an entry here and a number from 1 to 46 that no other weapon uses; 47
    /// and up are handed out in Describe.
    /// </summary>
    void ArmsAndWands() => AddAll(
        Sword, MoonStaff, Dagger, Axe, BowAndArrow, Spear, HeartWand, Hammer, CurvedBlade, Scythe, Trident, Rapier, Torch,
        ShepherdCrook, GreatSword, LightBlade);

    /// <summary>
    /// The guard comes after the blade to hide its cut foot at -9, and the pommel, reaching up to
    /// 8.2, covers the grip's end at 9.
    /// </summary>
    void Sword() => Cloth("weapon/1", [
        new("-4.6,-9! -5,-66 0,-80! 5,-66 4.6,-9!", Side: (4.8, 0), Ink: ["0,-70,0 0,-40,.6 0,-12,0"],
            Shine: ["-3,-60,0 -2.8,-44,.8 -3,-26,0"]),
        new(On: c3, Fill: "-13,-14! -10,-8 0,-6.6 10,-8 13,-14! 14.6,-9 10,-3.6 0,-2.4 -10,-3.6 -14.6,-9", Side: (1.6, 1)),
        new(On: dark, Fill: Ribbon("0,-3,2.1 0,9,2.1", true), Side: (1, 0), Ink: ["-2,0,.4 2,1.6,.4", "-2,3.4,.4 2,5,.4"]),
        new(On: c3, Fill: Ellipse(0, 11.6, 3.4), Side: (1, 1)),
        new(Ellipse(0, -8, 2.2), Side: (0.8, 0.8), Line: 0.6),
    ]);

    /// <summary>
    /// The collar from -42 to -48 hides where the crescent's foot meets the staff, and the star
    /// hangs in the opening between the horns.
    /// </summary>
    void MoonStaff() => Cloth("weapon/2", [
        new(Ribbon("0,46,2.2 0,-50,2.2"), Side: (1.4, 0)),
        new(On: c3, Fill: Ribbon("0,-42,3.2 0,-48,3.4", true), Side: (1, 0)),
        new(On: c3, Fill: "0,-48! -16,-54 -20,-72 -8,-86! -10,-72 0,-62 12,-64 18,-74! 20,-58 10,-49", Side: (2, 2),
            Shine: ["-16.4,-62,0 -16.6,-71,1 -13,-78,0"]),
        new(On: gold, Fill: Star(5, -78, 9.4, 0.46), Side: (1.6, 0.8)),
    ]);

    /// <summary>
    /// Guard, grip and pommel overlap by about a unit each, so no gap shows between them.
    /// </summary>
    void Dagger() => Cloth("weapon/5", [
        new("-3.6,-8! -4.4,-26 0,-42! 4.4,-26 3.6,-8!", Side: (4, 0), Ink: ["0,-36,0 0,-9,.5"]),
        new("-9,-9! 0,-6 9,-9! 8,-4.4! 0,-2 -8,-4.4!", c3, Side: (1.2, 0.6)),
        new(Ribbon("0,-3,1.9 0,7,1.9", true), dark, Side: None), new(Ellipse(0, 9, 2.8), c3, Side: (0.8, 0.6)),
    ]);

    /// <summary>
    /// Blade and back spike stop at x 2 and -2; the sleeve, 3 wide to either side, comes last and
    /// covers both seams.
    /// </summary>
    void Axe() => Cloth("weapon/6", [
        new(Ribbon("0,24,2 0,-62,2"), dark, Side: (1, 0)),
        new("2,-60! 14,-72 30,-72! 36,-54 28,-32! 14,-36 2,-44!", Side: (3, 1), Ink: ["22,-70,.7 26,-54,.6 21,-35,.7"]),
        new("-2,-58! -12,-62 -16,-52 -12,-42 -2,-46!", c3, Side: (1, 0.6)), new(Ribbon("0,-64,3 0,-40,3", true), c3, Side: (1, 0)),
    ]);

    /// <summary>
    /// String and arrow meet at 14,0, the point the string is drawn back to, so move both together.
    /// The bow follows them and passes in front, its middle on the grip.
    /// </summary>
    void BowAndArrow() => Cloth("weapon/7", [
        new(Ribbon("-12,-46,.4 14,0,.4 -12,46,.4"), white, Line: 0.2, Side: None),
        new(Ribbon("-50,0,1 14,0,1"), dark, Line: 0.4, Side: None),
        new("-62,0! -48,-5! -50,0! -48,5!", c3, Side: None), new("14,0! 20,-5! 12,-5! 6,0! 12,5! 20,5!", c3, Side: None, Line: 0.5),
        new(Ribbon("-12,-48,1 -6,-40,2.4 -6,-20,2.8 0,0,3.2 -6,20,2.8 -6,40,2.4 -12,48,1"), Side: (1.4, 0)),
        new(Ribbon("-1,-6,3.4 -1,6,3.4", true), c3, Line: 0.6, Side: None),
    ]);

    /// <summary>
    /// Shaft and head both end at -70; the collar from -72 to -64 bridges them, and the two
    /// streamers are tied over it.
    /// </summary>
    void Spear() => Cloth("weapon/8", [
        new(Ribbon("0,54,1.9 0,-70,1.9"), dark, Side: (1, 0)),
        new("0,-104! 8,-84 4,-70! -4,-70! -8,-84", Side: (7, 0), Ink: ["0,-96,0 0,-72,.6"]),
        new("-6,-72! 6,-72! 4,-64! -4,-64!", c3, Side: (1, 0)), new("-3,-66! -12,-54 -10,-42! -6,-50 0,-62!", c3, Side: (1, 0)),
        new("2,-64! 8,-52 5,-40! 2,-50 -1,-62!", c3, Side: (1, 0)),
    ]);

    /// <summary>
    /// The wings are mirror images that start from 0,-44, where the heart drawn after them hides
    /// their roots.
    /// </summary>
    void HeartWand() => Cloth("weapon/9", [
        new(Ribbon("0,14,1.7 0,-38,1.7"), white, Side: (0.8, 0)), new("0,-44! -20,-58 -36,-52! -28,-42 -14,-36!", c3, Side: (1.4, 1)),
        new("0,-44! 20,-58 36,-52! 28,-42 14,-36!", c3, Side: (2, 1)),
        new(Heart(0, -50, 3), Side: (2.4, 1.4), Shine: ["-9,-54,0 -7,-58,1.4 -3,-59,0"]),
        new(Ellipse(0, 15, 3), gold, Side: (0.8, 0.6)),
    ]);

    /// <summary>
    /// The end caps reach past the head on both sides, and the star sits at -59, halfway between
    /// its top at -74 and its bottom at -44.
    /// </summary>
    void Hammer() => Cloth("weapon/10", [
        new(Ribbon("0,20,2.4 0,-50,2.4"), dark, Side: (1, 0)),
        new("-24,-74! 24,-74! 26,-44! -26,-44!", Side: (6, 2), Shine: ["-20,-68,0 -20,-60,1.6 -20,-52,0"]),
        new("-27,-76! -17,-76! -17,-42! -28,-42!", c3, Side: (2, 0)), new("17,-76! 27,-76! 28,-42! 17,-42!", c3, Side: (3, 0)),
        new(Star(0, -59, 8), c3, Side: (1, 0.6), Line: 0.6),
    ]);

    /// <summary>
    /// The wrapping is three ink crosses set 6 apart, starting at -2, 4 and 10, which keeps them
    /// inside the grip from -5 to 16.
    /// </summary>
    void CurvedBlade() => Cloth("weapon/11", [
        new("-2.6,-8! -3,-40 2,-72 10,-92! 8,-66 3,-40 2.8,-8!", Side: (2, 0), Ink: ["-.6,-10,.4 0,-44,.4 6,-78,0"]),
        new(Ellipse(0, -7, 7, 2.6), gold, Side: (1, 0.6)),
        new(Ribbon("0,-5,2.1 0,16,2.1", true), c3,
            ["-2,-2,.5 2,2,.5", "2,-2,.5 -2,2,.5", "-2,4,.5 2,8,.5", "2,4,.5 -2,8,.5", "-2,10,.5 2,14,.5", "2,10,.5 -2,14,.5"], None),
    ]);

    /// <summary>Scythe, its blade away from the head.</summary>
    void Scythe() => Cloth("weapon/21", [
        new(Ribbon("-2,54,2 2,0,2 -2,-84,2"), dark, Side: (1, 0)),
        new("-6,-88! 20,-92 48,-78 62,-50! 42,-66 18,-74 -6,-74!", Side: (2, 3), Ink: ["-2,-80,.6 24,-82,.6 46,-68,0"]),
        new("-10,-92! 4,-92! 4,-70! -10,-70!", c3, Side: (2, 0)), new(Ellipse(-3, -81, 3), gold, Side: None, Line: 0.6),
    ]);

    /// <summary>
    /// The outer prongs mirror each other and taper to width 0. The boss at -57, with radius 5,
    /// comes last to cover the feet of all three prongs.
    /// </summary>
    void Trident() => Cloth("weapon/29", [
        new(Ribbon("0,50,1.9 0,-60,1.9"), Side: (1, 0)), new("0,-96! 5,-80 3,-60! -3,-60! -5,-80", c3, Side: (3, 0)),
        new(Ribbon("-2,-58,2.4 -14,-62,2.4 -16,-74,2 -17,-88,0"), Side: (1, 0)),
        new(Ribbon("2,-58,2.4 14,-62,2.4 16,-74,2 17,-88,0"), Side: (1, 0)),
        new(Ellipse(0, -57, 5), gold, Side: (1.2, 1)),
    ]);

    /// <summary>
    /// The cord bows out from the guard and ends at 2,12, under the bead that closes the hilt.
    /// </summary>
    void Rapier() => Cloth("weapon/31", [
        new("-1.8,-8! -1.6,-70 0,-90! 1.6,-70 1.8,-8!", Side: (1.6, 0)), Rod(-4, 10, 1.9), Cord("8,-6,1.2 11,4,1.2 2,12,1.2", c3),
        new("-10,-4! -7,-11 0,-14 7,-11 10,-4!", c3), Bead(0, 12, 2.8),
    ]);

    /// <summary>
    /// The flame is drawn first so that the cup, from -34 to -25, hides its foot at -30 and the
    /// handle's top at -28.
    /// </summary>
    void Torch() => Cloth("weapon/38", [
        new("0,-30! -12,-38 -13,-52 -7,-62! -5,-54! 0,-66 2,-78! 10,-62 14,-48 10,-36", Side: (3, 0)),
        new(Emblem(8, 0, -43, 10), gold, Line: 0, Drop: None),
        new("-2,16! -4.6,-28! 4.6,-28! 2,16!", dark), new("-9,-34! 9,-34! 6,-25! -6,-25!", c3),
    ]);

    /// <summary>A crook with a bow and a bell.</summary>
    void ShepherdCrook() => Cloth("weapon/41", [
        new(Ribbon("0,50,2.3 0,-30,2.3 0,-68,2.3 10,-84,2.3 24,-78,2.3 24,-62,2.3 18,-58,2"), Side: (1.2, 0)), Bead(0, -42, 4.6),
        .. Bow(0, -52, 1, 0, c3),
    ]);

    /// <summary>
    /// The groove narrows to nothing at -74, well short of the tip. Its type is written out because
    /// a bare new(...) has no target type once .Flat follows it.
    /// </summary>
    void GreatSword() => Cloth("weapon/43", [
        new("-8,-12! -9,-78! 0,-96! 9,-78! 8,-12!", Side: (8, 0), Shine: ["-6,-74,0 -5.6,-54,1 -5.6,-30,0"]),
        new Piece(Ribbon("0,-74,0 0,-44,1.8 0,-14,1.8"), c3).Flat, Rod(-6, 14, 2.3),
        new("-19,-20! -10,-14! 10,-14! 19,-20! 15,-7! -15,-7!", c3), Badge(4, 0, -11, 5, gold), Bead(0, 16, 3.6, c3),
    ]);

    /// <summary>
    /// The badge at -11 covers the blade's foot at -12, and the flat streak ends at -76 to stay
    /// inside the tip at -92.
    /// </summary>
    void LightBlade() => Cloth("weapon/46", [
        new("-4,-12! -11,-34! -6,-38! -10,-60! -4,-62! 2,-92! 9,-58! 5,-54! 10,-34! 4,-12!", Side: (4, 0)),
        new Piece(Ribbon("0,-12,2 0,-44,3 1,-76,0"), c3).Flat,
        Rod(-6, 12, 2.1), Badge(10, 0, -11, 12, c3),
    ]);
}
