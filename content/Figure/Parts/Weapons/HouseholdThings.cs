/*
 * Draws seventeen of the hand's frames, each a list of pieces given to Cloth, with the hand at
 * 0,0. Things that are held up, such as the umbrella, extend into negative y, while the lantern,
 * broom and watering can hang below into positive y. Describe calls Upright with the numbers of
 * the frames that stay level, and eight of those are drawn here: 3, 18, 20, 25, 27, 30, 40 and 44.
 * Repeated parts such as fan sticks, petals and lines of print are computed from small number
 * lists and spread into the piece list.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Things from kitchen, desk and garden.</summary>
sealed partial class Weapons
{
    /// <summary>
    /// Renumbering one of these drawings means checking the Upright list in Describe too, since
    /// that list knows a frame only by its number.
    /// </summary>
    void HouseholdThings() => AddAll(
        OpenBook, Umbrella, Broom, Bouquet, FoldingFan, Phone, IceCream, FryingPan, Lantern, Teacup, BubbleTea, Lollipop, Sunflower,
        WateringCan, MagnifyingGlass, CakeSlice, Carrot);

    /// <summary>
    /// Each y gives one line of print on the left page and its mirror on the right: -13 runs
    /// through -13, -14 and -11.4, following the sag of the paper toward the spine. Four values
    /// make eight lines, plus the fold. The cover's edge comes after the pages to frame them, and
    /// the bookmark last, hanging out below at 22.
    /// </summary>
    void OpenBook() => Cloth("weapon/3", [
        new(On: c3, Fill: "-21,-17! 0,-13 21,-17! 21,13! 0,17 -21,13!", Side: None, Line: 0.6),
        new(
            On: white, Fill: "-19,-18! -9,-20 0,-15.6! 9,-20 19,-18! 19,10! 9,8.4 0,13! -9,8.4 -19,10!",
            Side: (2, 0), Ink: [
                "0,-15,.5 0,12.6,.5",
                .. new[] { -13, -8, -3, 2 }
                    .SelectMany(y =>
                        Ribbons($"-15.6,{y},.35 -10,{y - 1},.35 -3.6,{y + 1.6},.35", $"3.6,{y + 1.6},.35 10,{y - 1},.35 15.6,{y},.35")),
            ]),
        new("-23,-16! -19,-16.6! -19,11.4! -9,10 0,14.6! 9,10 19,11.4! 19,-16.6! 23,-16! 23,15! 10,14.6 0,19 -10,14.6 -23,15!",
            Side: (2, 0)),
        new(On: c3, Fill: Ribbon("6,-14,1.3 6.6,4,1.3 8,22,1.3", true), Side: None, Line: 0.5),
    ]);

    /// <summary>Umbrella, tall enough for the head beneath it.</summary>
    void Umbrella() => Cloth("weapon/4", [
        new(Ribbon("0,-124,1.3 0,4,1.3 2,12,1.4 8,13,1.4 10,7,1.2"), dark, Side: None, Line: 0.4),
        new("0,-130! -34,-124 -58,-100 -62,-78! -52,-86 -40,-76! -28,-86 -14,-76! 0,-86 14,-76! 28,-86 40,-76! 52,-86 "
            + "62,-78! 58,-100 34,-124",
            Side: (6, 0), Shine: ["-46,-100,0 -34,-114,2.4 -18,-122,0"]),
        new("0,-130! -24,-110 -40,-76! -28,-86 -14,-76! -10,-108", c3, Side: (3, 0), Drop: None),
        new("0,-130! 10,-108 14,-76! 28,-86 40,-76! 24,-110", c3, Side: (3, 0), Drop: None),
        new(Ribbon("0,-138,.7 0,-128,1.3"), dark, Side: None, Line: 0.4),
        new(Ellipse(0, -129, 2.6, 2), c3, Side: (0.8, 0.4)),
    ]);

    /// <summary>
    /// The stick ends at 34 and the bristles begin at 32; the band from 30 to 37 hides both ends,
    /// and the bow is tied over it.
    /// </summary>
    void Broom() => Cloth("weapon/13", [
        new(Ribbon("0,-60,1.8 0,34,1.8"), dark, Side: (1, 0)),
        new("-5,32! -12,50 -17,74! -11,71 -7,76! -2,72 3,77! 8,72 14,75! 12,50 5,32!", Side: (3, 0),
            Ink: ["-7,72,.5 -4,44,0", "3,73,.5 2,44,0"]),
        new("-6,30! 6,30! 7,37! -7,37!", c3, Side: (1.4, 0)), .. Bow(0, 29, 0.42, 0, c3),
    ]);

    /// <summary>
    /// The paper comes first so that the blooms lie over its rim. The second and fourth flowers are
    /// recoloured by copying only their c1 pieces to c3, which leaves pieces of other colours as
    /// Flower made them.
    /// </summary>
    void Bouquet() => Cloth("weapon/14", [
        new("-3,14! -9,-6 -20,-20! 0,-14 20,-20! 9,-6 3,14!", white, ["-2,10,.4 -8,-10,0", "2,10,.4 8,-10,0"], (3, 0)),
        .. Flower(-14, -28, 11),
        .. Flower(14, -28, 11, 30).Select(p => p.On == c1 ? p with { On = c3 } : p), .. Flower(0, -38, 13, 10),
        .. Flower(0, -20, 10, 50).Select(p => p.On == c1 ? p with { On = c3 } : p), .. Bow(0, 2, 0.5, 0, c3),
    ]);

    /// <summary>
    /// Nine sticks are turned from -64 to 64 in steps of 16, with c1 on the even ones, so both
    /// outer sticks match. A stick is about 15 degrees wide at its outer corners, so neighbours
    /// nearly touch there and overlap toward the rivet, which comes last to cover their feet.
    /// Changing the step means changing the stick's width.
    /// </summary>
    void FoldingFan() => Cloth("weapon/17", [
        .. Enumerable.Range(0, 9).Select(i => -64 + i * 16)
            .Select((a, i) => new Piece(Turned(Shape("-1.6,-2! -6.4,-48! 0,-52 6.4,-48! 1.6,-2!"), a), i % 2 == 0 ? c1 : c3,
                [Turned(Ribbon("0,-2,.5 0,-48,.4"), a)], (1.4, 0), (0.6, 0.4))),
        new(Ellipse(0, 0, 3), gold, Side: (0.8, 0.6)),
    ]);

    /// <summary>
    /// The screen stays 2 inside the body on either side. The charm's strand ends at 14,-4 under
    /// its star, so the two move together.
    /// </summary>
    void Phone() => Cloth("weapon/18", [
        new("-8,-24! 8,-24! 9.4,-22.6 9.4,6.6 8,8! -8,8! -9.4,6.6 -9.4,-22.6", Side: (1.4, 0.6)),
        new("-7.4,-21! 7.4,-21! 7.4,3! -7.4,3!", c3, Side: None, Drop: None, Line: 0.5),
        new(Heart(0, -9, 0.9), Side: None, Line: 0.4, Drop: None),
        new(Ribbon("9,-20,.5 15,-12,.5 14,-4,.5"), gold, Line: 0.2, Side: None), new(Star(14, -1, 4), gold, Line: 0.5, Side: None),
    ]);

    /// <summary>
    /// Drawn from the bottom up, each scoop overlapping the thing below: the lower scoop reaches
    /// about -12 and so hides the cone's rim at -14.
    /// </summary>
    void IceCream() => Cloth("weapon/20", [
        new("-9,-14! 9,-14! 1,12! -1,12!", gold, ["-7,-10,.4 2,8,.3", "0,-13,.4 4,0,.3", "7,-10,.4 -2,8,.3", "0,-13,.4 -4,0,.3"], (2, 0)),
        new(Cloud((-5, -20, 8), (6, -20, 8)), Side: (2, 2)), new(Ellipse(0, -30, 8.4), c3, Side: (2, 2)),
        new(Ellipse(2, -39.6, 3.4), Side: (1, 0.8)),
    ]);

    /// <summary>
    /// The handle runs up to -20, beneath the pan's edge at -18. The dark disc is 5.4 smaller than
    /// the pan, and that difference is the visible rim; egg white and yolk then follow in that
    /// order.
    /// </summary>
    void FryingPan() => Cloth("weapon/23", [
        new(Ribbon("0,12,2.4 0,-20,2"), c3, Side: (1, 0)), new(Ellipse(0, -42, 24), Side: (3, 2)),
        new(Ellipse(0, -42, 18.6), dark, Side: (2, 2)),
        new(Join(Ellipse(-3, -43, 10, 8.4), Ellipse(5, -39, 8, 7)), white, Side: (1, 1), Line: 0.7),
        new(Ellipse(-2, -43, 4.4), gold, Side: (1, 1), Line: 0.6),
    ]);

    /// <summary>
    /// The cap ends where the glass begins, at 20, and the base starts at 43, one unit over the
    /// glass. The flame follows the glass because it would be covered otherwise.
    /// </summary>
    void Lantern() => Cloth("weapon/25", [
        new(Ribbon("0,0,1.6 0,12,1.6 0,14,1.6"), dark, Line: 0.4, Side: None), new("-9,14! 9,14! 11,20! -11,20!", Side: (2, 0)),
        new("-10,20! 10,20! 12,32 10,44! -10,44! -12,32", c3, ["-4,20,.5 -4.6,44,.5", "4,20,.5 4.6,44,.5"], (2, 0)),
        new("0,26! 4,34 3,40 0,41.6 -3,40 -4,34", gold, Side: (0.8, 0.4), Line: 0.5), new("-11,43! 11,43! 9,49! -9,49!", Side: (2, 0)),
    ]);

    /// <summary>
    /// The handle is a full ring centred on the cup's edge at 13; the cup drawn after it hides the
    /// inner half. The dark ellipse matches the rim's half-width of 13, so widening the cup means
    /// widening both.
    /// </summary>
    void Teacup() => Cloth("weapon/27", [
        new(Cut(Ellipse(13, -10, 6, 6), Ellipse(13, -10, 3.4, 3.4)), Side: (0.8, 0.4)),
        new("-13,-18! 13,-18! 11,-4 5,2! -5,2! -11,-4", Side: (3, 0), Shine: ["-10,-14,0 -9,-8,1 -6,-3,0"]),
        new(Ellipse(0, -18, 13, 3.4), dark, Side: None),
        new(Ribbon("-12,-13,1 0,-11.6,1 12,-13,1", true), c3, Line: 0.4, Side: None), new(Ellipse(0, 3.4, 15, 2.8), c3, Side: (1, 0.6)),
        // the label of a tea bag; steam would drift across the face of whoever drinks
        Dyed(Wire("-6,-16 -7,-10 -5,-6", 0.4), dark), Inset("-8.4,-7! -2,-7! -2,0! -8.4,0!", white), Dyed(Heart(-5.2, -3.4, 0.42), berry),
    ]);

    /// <summary>
    /// The straw comes first, so the cup hides its lower part and only the length above the lid
    /// shows. The six pearls are joined into one shape and thus need just one piece.
    /// </summary>
    void BubbleTea() => Cloth("weapon/30", [
        new(Ribbon("3,-12,1.5 7,-36,1.5"), c3, Line: 0.5, Side: None),
        new("-9,-20! 9,-20! 6.6,8! -6.6,8!", Side: (2.4, 0), Shine: ["-6.6,-14,0 -5.8,-6,1 -5,2,0"]),
        new(Join(new[] { (-3, 4), (1, 5), (4, 3), (-1, 1), (3, -1), (-4, 0) }.Select(p => Ellipse(p.Item1, p.Item2, 1.6))), dark,
            Side: None, Line: 0, Drop: None),
        new("-10.4,-22! 10.4,-22! 10,-18! -10,-18!", white, Side: (1.6, 0)),
    ]);

    /// <summary>
    /// The swirl starts at the disc's centre, 0,-48, and thins to 0 while still inside the radius
    /// of 21. It is flat so as to look like part of the sweet.
    /// </summary>
    void Lollipop() => Cloth("weapon/34", [
        Rod(14, -30, 1.6, white), new(Ellipse(0, -48, 21), Side: (3, 2)), .. Bow(0, -24, 0.6, 0, c3),
        new Piece(Ribbon("0,-48,1.4 5,-51,2 0,-57,2.4 -8,-50,2.6 -3,-39,2.6 10,-41,2.6 13,-55,2.6 0,-65,2.4 -14,-58,1.6 -17,-46,0"),
            c3).Flat,
    ]);

    /// <summary>
    /// The petals are arranged around 0,0 first and only then moved up to -62; moving the petal
    /// beforehand would make it circle the grip instead. The centre, radius 10, hides the petals'
    /// inner ends at 7.
    /// </summary>
    void Sunflower() => Cloth("weapon/35", [
        Rod(24, -54, 1.8, c3), Badge(13, 10, -26, 10, c3),
        .. Around(12, Shape("0,-7! -5,-16 0,-25! 5,-16"))
            .Select(petal => new Piece(Moved(petal, 0, -62), Side: (1, 0.6), Drop: (0.4, 0.6))),
        Bead(0, -62, 10, dark),
    ]);

    /// <summary>
    /// The handle is a ring from -1 to 21 whose top band, 3 thick, passes through the grip. The
    /// body starts at 9 and covers the lower part.
    /// </summary>
    void WateringCan() => Cloth("weapon/40", [
        new(Ribbon("-10,26,3 -22,16,2.4 -29,6,2")), new(Ellipse(-30, 4, 7, 3, -36), c3),
        new(Cut(Ellipse(2, 10, 11), Ellipse(2, 10, 8)), c3),
        new("-11,9! 15,9! 17,33! 2,35 -13,33!", Side: (4, 0)), .. Petals(2, 22, 7),
    ]);

    /// <summary>
    /// The lens has the same centre as the frame and is 4 smaller, which leaves the ring. The
    /// handle goes first, its end tucked beneath the frame.
    /// </summary>
    void MagnifyingGlass() => Cloth("weapon/42", [
        Rod(12, -14, 2.6), new(Ellipse(0, -30, 17)), new(Ellipse(0, -30, 13), c3, Drop: None, Shine: ["-9,-30,0 -6,-37,1.6 1,-40,0"]),
    ]);

    /// <summary>
    /// The icing reaches 1 past the cake on either side and comes after it, so that it hides the
    /// slanting top edge and drips over the front.
    /// </summary>
    void CakeSlice() => Cloth("weapon/44", [
        new(Ellipse(0, -2, 21, 4), white), new("-15,-22! 15,-26! 15,-3! -15,-3!", c3, Side: (3, 0)), Strap(15, -13, c1, 2),
        new("-16,-20! -16,-24! 4,-32! 16,-28! 16,-22! 6,-19 0,-22! -8,-18"),
        Badge(1, 3, -35, 5.4, gold),
    ]);

    /// <summary>
    /// The leaves go outer, outer, middle, so the middle one lies in front. For x = -10 a leaf
    /// bends through -7,-52 and ends at -10,-64. The root's top at -41 covers where they start, at
    /// -38.
    /// </summary>
    void Carrot() => Cloth("weapon/45", [
        .. new[] { -10, 10, 0 }.Select(x => new Piece(Ribbon($"0,-38,1.6 {x * 0.7},-52,4 {x},-64,0"), c3)),
        new("0,16! -7,-16 -9,-34 0,-41 9,-34 7,-16", Side: (3, 0), Ink: ["-8,-28,.5 -2,-27,0", "7,-18,.5 1,-17,0", "-5,-8,.5 0,-7,0"]),
    ]);
}
