/*
 * Draws thirteen of the hand's frames in the same way as the other weapons: each method lists
 * pieces from back to front and gives them to Cloth under its own number. Strings, frets and
 * valves are generated from short number lists, so their spacing is changed in one place. Clipping
 * with Meet and hollowing with Cut make nets and frames whose parts must keep the same centre. The
 * bear's frame, 28, is also in the Upright list in Describe.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Instruments, toys and things for sport.</summary>
sealed partial class Weapons
{
    /// <summary>
    /// Passing a method here is what gets its drawing added; its place in the list is free, as the
    /// number is in the method.
    /// </summary>
    void Playthings() => AddAll(
        Guitar, Balloon, Paintbrush, Microphone, GiantPencil, Racket, Flag, CuddlyBear, BaseballBat, ButterflyNet, Violin, Trumpet,
        Skateboard);

    /// <summary>
    /// Eight frets run from -24 to -66 in steps of 6, as wide as the neck's 2.4 to either side. The
    /// two strings come last so that they cross neck, sound hole and bridge.
    /// </summary>
    void Guitar() => Cloth("weapon/12", [
        new(Ribbon("0,-18,2.4 0,-74,2.4", true), dark,
            [.. Enumerable.Range(0, 8).Select(i => (Line)$"-2.4,{-24 - i * 6},.3 2.4,{-24 - i * 6},.3")], (0.8, 0)),
        new("-4,-74! 4,-74! 6,-90! -5,-88!", c3, Side: (1, 0)),
        new("-5,-20 -15,-14 -12,-2 -18,12 -10,26 0,28 10,26 18,12 12,-2 15,-14 5,-20", Side: (4, 1), Shine: ["-13,8,0 -12,16,1.2 -8,22,0"]),
        new(Ellipse(0, 2, 5), dark, Side: None), new("-6,15! 6,15! 6,18! -6,18!", c3, Side: None),
        new(Ribbon("-1,17,.3 -1,-84,.3"), white, Line: 0, Side: None, Drop: None),
        new(Ribbon("1,17,.3 1,-84,.3"), white, Line: 0, Side: None, Drop: None),
    ]);

    /// <summary>
    /// The string starts just below the grip and ends at -72, where the knot, drawn last, covers
    /// both it and the balloon's lower point.
    /// </summary>
    void Balloon() => Cloth("weapon/15", [
        new(Ribbon("0,8,.5 3,-20,.5 -2,-48,.5 2,-72,.5"), white, Line: 0.2, Side: None),
        new("0,-74! -24,-90 -28,-114 -14,-134 4,-138 22,-132 32,-112 26,-90 4,-74!", Side: (6, 4),
            Shine: ["-18,-112,0 -12,-124,2.6 -2,-129,0"]),
        new("2,-75! -3,-69! 7,-69!", c3, Side: None),
    ]);

    /// <summary>
    /// The paint on the tip shares the point 0,-78 with the bristles, and its lower edge is uneven
    /// so that it looks dipped. The bristles start at -51, inside the metal sleeve.
    /// </summary>
    void Paintbrush() => Cloth("weapon/16", [
        new(Ribbon("0,20,1.2 0,-6,2.2 0,-44,2"), dark, Side: (1, 0)), new("-3.4,-42! 3.4,-42! 3.8,-52! -3.8,-52!", gold, Side: (1, 0)),
        new("-4,-51! -6,-62 0,-78! 6,-62 4,-51!", c3, Side: (2, 0)),
        new("-5.4,-58! 0,-62 5.6,-58! 5,-66 0,-78! -5,-66", Side: (2, 0), Drop: None),
    ]);

    /// <summary>
    /// The grille's cross lines lie 4.6 above and below the centre at -21 and are cut to 6.6 to
    /// either side, as the head is only about 6.9 wide there.
    /// </summary>
    void Microphone() => Cloth("weapon/19", [
        new("-3,-14! 3,-14! 2.4,14! -2.4,14!", Side: (1.4, 0)),
        new(Ellipse(0, -21, 8, 9), c3,
            ["-8,-21,.4 8,-21,.4", "-6.6,-25.6,.4 6.6,-25.6,.4", "-6.6,-16.4,.4 6.6,-16.4,.4", "0,-29,.4 0,-13,.4"], (2, 1.4)),
        new(Ribbon("-5,-13,1.6 5,-13,1.6", true), gold, Line: 0.5, Side: None),
    ]);

    /// <summary>Pencil, as long as an arm.</summary>
    void GiantPencil() => Cloth("weapon/22", [
        new("-5.4,-50! 5.4,-50! 5.4,24! -5.4,24!", Side: (3.4, 0), Ink: ["-1.8,-48,.5 -1.8,22,.5"]),
        new("-5.4,-50! 0,-68! 5.4,-50! 2.7,-48.6 0,-50! -2.7,-48.6", white, Side: (2, 0)), new("-1.7,-62! 0,-68! 1.7,-62!", c3, Side: None),
        new("-5.6,22! 5.6,22! 5.6,28! -5.6,28!", gold, Side: (2, 0)), new("-5.4,28! 5.4,28! 5.4,34 0,37 -5.4,34", c3, Side: (2, 0)),
    ]);

    /// <summary>
    /// Each d gives two strings: an upright one at x = d and a level one at -46 + 1.3d, so -10
    /// gives x -10 and y -59. Both are clipped to an ellipse 0.4 larger than the opening of 16 by
    /// 20, so that their ends reach onto the frame and leave no gap. Moving the head means moving
    /// all these ellipses.
    /// </summary>
    void Racket() => Cloth("weapon/24", [
        new(Ribbon("0,14,2.4 0,-14,2"), c3, Side: (1, 0)), new("-2,-14! -12,-26 -9,-29! 0,-18 9,-29! 12,-26 2,-14!", Side: (1, 0)),
        new(Cut(Ellipse(0, -46, 19, 23), Ellipse(0, -46, 16, 20)), Side: (1.6, 1)),
        .. new[] { -10, -5, 0, 5,
            10 }.SelectMany(d => new[] { Meet(Ribbon($"{d},-70,.3 {d},-22,.3"), Ellipse(0, -46, 16.4, 20.4)),
                Meet(Ribbon($"-20,{-46 + d * 1.3},.3 20,{-46 + d * 1.3},.3"), Ellipse(0, -46, 16.4, 20.4)) })
            .Select(s => new Piece(s, white, Line: 0, Side: None, Drop: None)),
    ]);

    /// <summary>
    /// The cloth starts at x 1, inside the pole's half-width of 1.6, so no gap opens between them.
    /// The inks follow the folds.
    /// </summary>
    void Flag() => Cloth("weapon/26", [
        new(Ribbon("0,30,1.6 0,-96,1.6"), dark, Side: (0.8, 0)),
        new("1,-94! 20,-100 36,-90 56,-96! 54,-74 57,-56! 38,-50 22,-60 1,-54!", Side: (4, 2),
            Ink: ["20,-96,0 20,-78,.5 22,-62,0", "38,-88,0 37,-70,.5 38,-54,0"]),
        new(Heart(28, -76, 1.9), c3, Line: 0.6, Side: None, Drop: None), new(Ellipse(0, -98, 3.4), gold, Side: (0.8, 0.6)),
    ]);

    /// <summary>
    /// Ears and feet come first so that head and body overlap them. The head ends near -6.4 and the
    /// body starts at -10; the bow at -7 sits on that seam. Eyes and nose are joined into one piece
    /// without outline or shadow.
    /// </summary>
    void CuddlyBear() => Cloth("weapon/28", [
        new(Ellipse(-9, -30, 5.4), Side: (1, 1)), new(Ellipse(9, -30, 5.4), Side: (1, 1)), new(Ellipse(-9, 16, 5, 6), Side: (1, 1)),
        new(Ellipse(9, 16, 5, 6), Side: (1, 1)), new(Ellipse(0, 4, 12, 14), Side: (3, 1)),
        new(Ellipse(0, 6, 7, 8.6), c3, Side: None, Line: 0.5),
        new(Ellipse(0, -19, 14, 12.6), Side: (3, 2)), new(Ellipse(0, -15, 6, 4.4), c3, Side: None, Line: 0.5),
        new(Join(Ellipse(-5, -21, 1.3, 1.7), Ellipse(5, -21, 1.3, 1.7), Ellipse(0, -17, 1.8, 1.2)), dark, Side: None, Line: 0, Drop: None),
        .. Bow(0, -7, 0.44, 0, c3),
    ]);

    /// <summary>
    /// The bat swells from 2.2 at the knob to 6.6 at the end; the coloured wrap follows it to cover
    /// the thin part.
    /// </summary>
    void BaseballBat() => Cloth("weapon/32", [
        new(Ribbon("0,12,2.2 0,-14,2.6 0,-44,6 0,-66,6.6"), Side: (3, 0), Shine: ["-3,-64,0 -3,-52,1 -2,-36,0"]), Rod(10, -8, 2.6, c3),
        Bead(0, 14, 3.6, c1),
    ]);

    /// <summary>
    /// The net's open side runs along x 0 from -94 to -60. Both corners fall within the hoop's
    /// band, so the hoop, drawn last, hides that edge.
    /// </summary>
    void ButterflyNet() => Cloth("weapon/33", [
        Rod(30, -60, 1.7, c1),
        new("0,-94! 26,-92 44,-70 30,-60 0,-60!", white,
            ["10,-94,.3 14,-60,.3", "22,-93,.3 26,-60,.3", "0,-82,.3 40,-80,.3", "0,-71,.3 44,-70,.3"]),
        new(Cut(Ellipse(0, -77, 11, 19), Ellipse(0, -77, 8, 16)), c3),
    ]);

    /// <summary>
    /// The two sound holes mirror each other. The cord comes after neck and fingerboard because it
    /// has to run over both.
    /// </summary>
    void Violin() => Cloth("weapon/36", [
        new("-4,-52 -13,-48 -13,-36! -9,-31 -14,-25! -15,-12 0,-4 15,-12 14,-25! 9,-31 13,-36! 13,-48 4,-52", Side: (3, 1),
            Ink: ["-6,-32,.3 -7,-26,.6 -6,-20,.3", "6,-32,.3 7,-26,.6 6,-20,.3"]),
        Rod(-34, -76, 2), Bead(0, -79, 3.6, c1), Rod(-8, -18, 2.4, c3), Cord("0,-16,.4 0,-74,.4", white),
    ]);

    /// <summary>
    /// The ring of tubing lies behind the body. The ellipse closes the bell with the same
    /// half-width of 14, and three valves sit 6 apart along one side.
    /// </summary>
    void Trumpet() => Cloth("weapon/37", [
        new(Cut(Ellipse(6, -10, 8, 20), Ellipse(6, -10, 4.6, 16.6))), new("-2,22! -2,-30 -5,-44 -14,-54! 14,-54! 5,-44 2,-30 2,22!"),
        new(Ellipse(0, -54, 14, 3.6), c3),
        .. new[] { -16, -10, -4 }.Select(y => Bead(-4.6, y, 2, c3)),
    ]);

    /// <summary>
    /// The wheels go first: centred on the deck's edge at x 10 with radius 4, they are half hidden
    /// by it.
    /// </summary>
    void Skateboard() => Cloth("weapon/39", [
        Bead(10, -34, 4, white), Bead(10, 24, 4, white), new(Ribbon("0,-42,10 0,32,10"), Side: (3, 0)), Badge(6, 0, -18, 8, c3),
        Strap(9, 14), Strap(9, 20),
    ]);
}
