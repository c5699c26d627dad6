/*
 * Draws the everyday tops, one method for each, from outline strings in which y grows downward:
 * the neck lies near -62, the waist near -20 and the end of the body near 4. CasualTops lists the
 * methods, and Describe passes that list to AddAll. Each method gives Cloth the pieces of a
 * "-body" picture, listed from the undermost to the topmost. Tops that hang over the trousers add
 * a "-belt" picture under the same number, mostly through Hem. The outlines snug and loose, the
 * waist folds and the collars are shared with the other groups of shirts, so a change to one of
 * them shows in many garments.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Tees, blouses and knitwear for every day.</summary>
sealed partial class Shirts
{
    void CasualTops() => AddAll(
        PlainTop, TankTop, CatHoodie, StarTee, Turtleneck, StripedTop, RibbonBlouse, SailorBlouse, LacedBodice, OffShoulderTop,
        YokeJumper, DiamondPullover, Pyjamas, PoloShirt, Cardigan, Dungarees, Poncho, FootballShirt, LacedTunic);

    /// <summary>
    /// The slice waist[..2] leaves out the third fold, the one below the arm, since this outline is
    /// cut in at the armholes. There is no belt picture, so the top ends with the body at y 4.
    /// </summary>
    void PlainTop() => Cloth("shirt/1-body", [
        new("-9.6,-59! -10.6,-50 -14.4,-43.6! -15.6,-39 -12.2,-28 -11.2,-20 -14.2,-8 -14.8,4! 14.8,4! 13.8,-8 10.4,-20 11.2,-28 "
            + "14.2,-38! 12.6,-43.6! 9.2,-50 8,-59.4! 5.4,-53.4 -.8,-50 -7.2,-53.4",
            Ink: waist[..2],
            Side: (4, 0)),
    ]);

    void TankTop() => Cloth("shirt/2-body", [
        new("-10.4,-61! -11.4,-50 -14.4,-43.6! -15.6,-39 -12.2,-28 -11.2,-20 -14.2,-8 -14.8,4! 14.8,4! 13.8,-8 10.4,-20 11.2,-28 "
            + "14.2,-38! 12.6,-43.6! 9.8,-50 8.8,-61! 5,-61! 3.6,-53 -.8,-49.6 -5.4,-53 -6.8,-61!",
            Side: (4, 0), Ink: waist[..2]),
        new(Heart(-0.8, -36, 1.3), c3, Line: 0.6, Side: (1, 0.6), Drop: None),
    ]);

    /// <summary>Hoodie: its pocket is a cat's face.</summary>
    void CatHoodie()
    {
        // Each cord of the hood is a white ribbon with a tip of its own. The tip starts at y
        // -35.6, a little before the white ends at -35.4, so no gap opens between the two.
        Cloth("shirt/3-body", [
            new(loose, Side: (4, 0),
                Ink: ["-15.8,-30,0 -12,-27.4,.45 -9,-28,0", "15.4,-30,0 11.4,-27,.5 8,-27.6,0", "16.6,-40,0 13,-38,.4 10.6,-38.6,0"]),
            new("-8,-65! -17.4,-59.6 -17,-52 -9,-46.6 -1,-46 7.4,-46.6 15.6,-52 16,-59.6 6.4,-65! 6,-57 -1,-52.4! -7.6,-57",
                Side: (2.4, 1), Ink: ["-13.6,-60,0 -12.4,-54,.45 -5,-49.4,0", "12.4,-60,0 11,-54,.45 3.6,-49.4,0"]),
            new(On: white, Fill: Ribbon("-6.4,-47.6,.65 -6.8,-41,.65 -7.2,-35.4,.65"), Line: 0.5, Side: None),
            new(On: c3, Fill: Ribbon("-7.2,-35.6,.9 -7.3,-32.4,1"), Line: 0.5, Side: None),
            new(On: white, Fill: Ribbon("4.6,-47.6,.65 5.2,-41,.65 5.4,-35.4,.65"), Line: 0.5, Side: None),
            new(On: c3, Fill: Ribbon("5.4,-35.6,.9 5.5,-32.4,1"), Line: 0.5, Side: None),
        ]);
        // Hem is not used, because this end starts higher, at y -22, and is wider; Seam gets the
        // same -22 so that the open stretch sits on the upper edge. The short ribs of the
        // waistband rise towards the sides with x squared: at x 0 they run from 7.8 to 11, at
        // -12.6 from about 6.5 to 9.7, which follows the curve of the band. The band comes first,
        // so the hoodie covers its upper edge.
        Cloth("shirt/3-belt", edge: 0, pieces: [
            new(
                On: c3, Fill: "-17.4,4! -16.8,10.6! 0,12.6 16.4,10.6! 17,4! 0,6.4",
                Side: (3, 0), Ink: [.. new[] { -12.6, -8.4, -4.2, 0, 4.2, 8.4, 12.4 }
                    .Select(x => Ribbon($"{x},{7.8 - x * x * 0.008},.4 {x},{11 - x * x * 0.008},.4"))]),
            new("-15.5,-22! -16,-14 -18.4,-2 -18,6! 0,8.6 17.6,6! 18,-2 16,-14 15.4,-22!", Line: 1.3, Open: [Seam(-22)], Side: (4, 0)),
            new(On: c3, Fill: "-11.4,3.4! -11.8,-4 -9.6,-13.6! -5,-9.4! -.8,-9.8 3.4,-9.4! 8,-13.6! 10.4,-4 10,3.4! 0,5", Side: (1.6, 0.8),
                Drop: (0.8, 1.4)),
            new Piece(On: dark, Fill: Join(Ellipse(-5, -3.2, 1, 1.3), Ellipse(3.6, -3.2, 1, 1.3),
                Ribbon("-3,-.6,.1 -1.8,.8,.45 -.7,-.6,.3 .4,.8,.45 1.6,-.6,.1"))).Flat,
        ]);
    }

    void StarTee()
    {
        // The point added to loose comes between its last point, 5.4,-62, and its first, -7,-62,
        // and so pulls the neckline down to y -50. The band at the neck reaches from -51.6 to
        // -47.4 in the middle and hides that edge.
        Cloth("shirt/6-body", [
            new(loose + " -.8,-50", Side: (4, 0), Ink: ["-15.6,-24,0 -12,-21.6,.45 -9,-22.4,0", "15.4,-24,0 11.4,-21,.5 8,-21.6,0"]),
            new(On: c3, Fill: "-9.4,-62! -8,-54 -.8,-47.4 6.4,-54 7.6,-62! 4,-56 -.8,-51.6 -5.6,-56", Side: None),
            new(On: c3, Fill: Star(-1, -34, 7.6), Line: 0, Side: (1.4, 0.6), Drop: None),
        ]);
        // A longer end than Hem gives: 7 at the sides and 9.6 in the middle, against 6 and 8.6.
        // The stitched line keeps about 3 above the edge, so both have to move together.
        Cloth("shirt/6-belt", edge: 0, pieces: [
            new("-15.4,-20! -15.9,-12 -17.4,-2 -17.6,7! 0,9.6 17.2,7! 17.1,-2 15.7,-12 15.3,-20!",
                Line: 1.3, Open: [Seam(-20)],
                Side: (4, 0), Ink: ["-17,4,.4 0,6.4,.4 16.6,4,.4", "-8,-1,0 -4,1,.4 0,.4,0"]),
        ]);
    }

    void Turtleneck()
    {
        // The ribs run from y -52 to -6 and so cross the seam at -20. Body and hem therefore get
        // the same array, or the ribs would break off at the waist. They spread by 4 percent on
        // the way down: the one at -10 ends at -10.4.
        Line[] folds = [.. waist, .. new[] { -10, -4, 2, 8 }.Select(x => (Line)$"{x},-52,0 {x * 1.04},-30,.3 {x},-6,0")];
        Cloth("shirt/8-body", [
            new(loose, Side: (4, 0), Ink: folds),
            new("-8.4,-66! -10.4,-57! -1,-53.6 8.8,-57! 7,-66! -1,-63.6", c3,
                [.. new[] { -6, -2.6, 1, 4.6 }.Select(x => (Line)$"{x},-63,.35 {x * 1.1},-56,.35")],
                (2.4, 0)),
        ]);
        // The ribbed band comes after Hem's plain piece and covers its lower edge: it starts at y
        // 2 and ends at 8.4 at the sides, where the plain piece ends at 6.
        Hem(8, [
            new("-17.4,2! -17,8.4! 0,10.6 16.6,8.4! 17,2! 0,4.2", c3,
                [.. new[] { -12, -6, 0, 6, 12 }.Select(x => (Line)$"{x},5,.35 {x},8.6,.35")], (3, 0)),
        ], folds);
    }

    /// <summary>
    /// The neck point is added for the shirt alone; the stripes are made from the bare snug
    /// outline.
    /// </summary>
    void StripedTop() => Cloth("shirt/9-body", [new(snug + " -.8,-54", Side: (4, 0), Ink: waist), Stripes(Shape(snug), -48, 9, 2.2, 6)]);

    /// <summary>
    /// The buttons share x -0.8 with the inked line of the opening. The bow comes last because it
    /// has to cover the place where the two halves of the collar meet.
    /// </summary>
    void RibbonBlouse() => Cloth("shirt/10-body", [
        new(snug, Side: (4, 0), Ink: [.. waist, "-.8,-48,.4 -.6,-20,.4 -.8,2,.4"]),
        .. Buttons(-0.8, -40, 8, 5, c3, 1.1),
        new("-1,-54! -6,-62! -13.6,-58 -12,-50 -5,-48.6!", c3, Side: (1, 0.4)),
        new("-.6,-54! 4.6,-62! 12.4,-58.4 11,-50.4 3.6,-48.6!", c3, Side: (1.4, 0.4)),
        .. Bow(-0.8, -49, 0.5, 0, c3),
    ]);

    /// <summary>Sailor blouse: wide collar, a bow.</summary>
    void SailorBlouse() => Cloth("shirt/11-body", [
        new(snug + " -.8,-46!", Side: (4, 0), Ink: waist),
        new(On: c3,
            Fill: "-8.6,-63! -17,-55.6 -15.8,-45! -8,-44.6 -1.4,-36! 4.8,-44.6 13.4,-45.6! 15.8,-56 6.6,-63! 3.8,-51 -1,-43! -5.8,-51",
            Side: (1.6, 0)),
        new Piece(Ribbon("-14.2,-47,.5 -8,-46.8,.5 -1.4,-39.4,.5 4.6,-46.8,.5 12,-47.6,.5", true)).Flat,
        new(On: c3, Fill: "-1.2,-38! -5,-33 -7.6,-27! -4.8,-27.6 -2.6,-25.4! -1,-32 0,-37!", Side: (0.8, 0)),
        new(On: c3, Fill: "-1.6,-38! 1.2,-32.4 2.4,-25! 4.4,-27.6 7,-27! 4,-33 .2,-38!", Side: (0.8, 0)),
        new(On: c3, Fill: "-1.4,-39! -6,-43.6 -10.6,-42.6 -11,-36.6 -7.4,-34.4 -1.4,-37!", Ink: ["-2,-38.2,.4 -5,-39,.4 -7.8,-38.6,0"]),
        new(On: c3, Fill: "-.8,-39! 3.6,-43.8 8,-42.8 8.6,-36.8 5,-34.4 -.8,-37!", Ink: ["0,-38.2,.4 2.8,-39.2,.4 5.4,-38.6,0"],
            Side: (1, 0)),
        new(On: c3, Fill: Ellipse(-1.1, -38.1, 2, 2.1), Side: (0.6, 0.2)),
    ]);

    /// <summary>
    /// The blouse gets just the third fold, since the bodice lies over the waist, where the other
    /// two are. Each y gives two ribbons that cross: for -36 they go from -4,-36 to 2.6,-31 and
    /// from 2.6,-36 to -4,-31. The next pair starts at -30, so a gap of 1 stays between the
    /// crosses.
    /// </summary>
    void LacedBodice() => Cloth("shirt/19-body", [
        new(snug + " -.8,-50", white, waist[2..], (4, 0)),
        new("-14.6,-42! -12.2,-28 -11.2,-20 -14.2,-8 -14.8,4! 14.8,4! 13.8,-8 10.4,-20 11.2,-28 13.6,-42! 6,-39 -.8,-42! -7.6,-39",
            Side: (4, 0), Ink: ["-8,-38,0 -7.4,-20,.4 -9,-2,0", "6.6,-38,0 6,-20,.4 8,-2,0"]),
        .. new[] { -36, -30, -24, -18, -12 }.SelectMany(y => new[] { $"-4,{y},.6 2.6,{y + 5},.6", $"2.6,{y},.6 -4,{y + 5},.6" })
            .Select(l => new Piece(Ribbon(l), c3, Line: 0.3, Side: None, Drop: None)),
    ]);

    /// <summary>
    /// The body starts only at y -44, which leaves the shoulders bare. The frill is drawn over it,
    /// from -51 down to its scallops, and so hides the upper edge of the body.
    /// </summary>
    void OffShoulderTop() => Cloth("shirt/20-body", [
        new("-14.6,-44! -15.2,-38 -12.2,-28 -11.2,-20 -14.2,-8 -14.8,4! 14.8,4! 13.8,-8 10.4,-20 11.2,-28 13.8,-38 13.4,-44! 0,-42",
            Side: (4, 0), Ink: waist[..2]),
        new("-18,-51! -19,-42! -14.4,-38 -10,-40! -5.4,-36 -.8,-38! 4,-36 8.4,-40! 13,-38 17.4,-42! 16.4,-51! 0,-46.6", c3,
            ["-10,-40,.5 -9.6,-46,0", "-.8,-38,.5 -.8,-44,0", "8.4,-40,.5 8,-46,0"], (2.4, 0.4)),
    ]);

    void YokeJumper()
    {
        // The band of the yoke is drawn too wide, from -20 to 20, and Meet trims it to the jumper.
        // The hearts climb by 0.28 for each unit away from the middle, close to the band's own
        // rise of 6 over 20: at x 3 the heart is at y -38.44, at -12 at -40.96.
        Cloth("shirt/29-body", [
            new(loose + " -.8,-55", Side: (4, 0), Ink: waist),
            new Piece(Meet(Shape(loose), Shape("-20,-46! 0,-40 20,-46! 20,-36! 0,-30 -20,-36!")), c3).Flat,
            .. new[] { -12, -4.5, 3, 10.5 }
                .Select(x => new Piece(Heart(x, -37.6 - Math.Abs(x) * 0.28, 0.6), Line: 0.3, Side: None, Drop: None)),
            new("-8.4,-63! -9.6,-57! -.8,-52.4 8.4,-57! 6.8,-63! -.8,-58", c3, Side: (1.4, 0)),
        ]);
        Hem(29, [new("-17.4,2! -17,8.4! 0,10.6 16.6,8.4! 17,2! 0,4.2", c3, Side: (3, 0))], waist);
    }

    /// <summary>Sleeveless pullover with diamonds over a shirt.</summary>
    void DiamondPullover()
    {
        // Shirt and tie come first and show through the deep neck of the pullover. The tie reaches
        // to y -40 and the neck only to -43, so its lower end is tucked in. From y -26 down the
        // pullover has the same points as loose, which is what lets it join the end that Hem
        // draws.
        Cloth("shirt/34-body", [
            new(snug, white, Side: None), new("-2.6,-56! 1,-56! 2,-50! 1.6,-40! -3,-40! -3.4,-50!", c3, Side: (0.8, 0)),
            new("-13.4,-58! -17,-40 -15.8,-26 -15.4,-14 -16.4,4! 16,4! 15.4,-14 15.6,-26 16,-40 12.2,-58! 7.6,-58! -.8,-43! -9,-58!",
                Side: (4, 0)),
            .. new[] { -8.8, -0.8, 7.2 }.Select(x => new Piece(Star(x, -31, 7, 0.56, 2), c3).Flat), .. ShirtCollar(white),
        ]);
        Hem(34, [new("-17.4,2! -17,8! 0,10.2 16.6,8! 17,2! 0,4.2", c3, Side: (3, 0))]);
    }

    void Pyjamas()
    {
        // Kept in a variable because the piping crosses the waist: the body takes it whole, and
        // BelowWaist takes the part under y -20 for the hem. Its outline is made from the uncut
        // path with the same width of 0.4, so no line runs across the cut.
        Piece piping = new(Ribbon("-1,-48,.9 -.8,-20,.9 -1,4,.9", true), c3, Line: 0.4, Side: None);
        // A moon is a circle of 2.8 less a circle of 2.3 that is shifted by 1.5 to the right and
        // 0.8 up. The smaller circle reaches past the edge of the larger one there, so the
        // crescent opens to the upper right.
        Cloth("shirt/35-body", [
            new(loose, Side: (4, 0), Ink: waist), piping, .. Buttons(2, -38, 10, 2, white),
            .. new[] { (-10, -40), (9, -32) }
                .Select(d => new Piece(Cut(Ellipse(d.Item1, d.Item2, 2.8), Ellipse(d.Item1 + 1.5, d.Item2 - 0.8, 2.3)), white).Flat),
            new("-7.6,-64! -14,-58 -11,-49! -1,-45! -5,-54", c3, Side: (1, 0.4)),
            new("5.8,-64! 12.4,-58.4 10,-49.4! -1,-45! 3.4,-54", c3, Side: (1.4, 0.4)),
        ]);
        Hem(35, [
            BelowWaist(piping), .. Buttons(2, -16, 10, 2, white),
            new(Ribbon("-17,5,1.2 0,7.4,1.2 16.6,5,1.2", true), c3, Line: 0.4, Side: None),
            .. new[] { (-9, -6), (8, -3) }
                .Select(d => new Piece(Cut(Ellipse(d.Item1, d.Item2, 2.8), Ellipse(d.Item1 + 1.5, d.Item2 - 0.8, 2.3)), white).Flat),
        ], waist);
    }

    void PoloShirt()
    {
        // The line round the opening has no upper side. Its ends at y -54 lie just under the lower
        // edge of the collar, which is drawn later. The opening runs from x -3 to 1.4, so its
        // middle is -0.8, where the buttons are.
        Cloth("shirt/46-body", [
            new(loose, Side: (4, 0), Ink: ["-3,-54,.4 -3,-41,.4! 1.4,-41,.4! 1.4,-54,.4", .. waist]), .. Buttons(-0.8, -49, 5, 2, white, 1),
            .. ShirtCollar(c3),
            Badge(9, 8.4, -42, 3, c3),
        ]);
        Hem(46, [], waist);
    }

    /// <summary>Cardigan over a blouse.</summary>
    void Cardigan()
    {
        // With a gap of 4.6 the fronts end at x -5.2 and 3.8 at the bottom, and the blouse shows
        // between them. The buttons at -7.6 lie on the left front, a little in from its edge.
        Cloth("shirt/47-body", [
            new(snug, white, Side: None), .. JacketFronts(4.6), .. Buttons(-7.6, -40, 8, 4, c3), .. ShirtCollar(white),
            .. Bow(-0.8, -52, 0.48, 0, c3),
        ]);
        // The tails need the same gap as the fronts: 4.6 gives inner edges at x -5 and 3.6 on both
        // sides of the seam, while the default of 6.4 would make them jump outwards at the waist.
        // The plain end is left out because it would close the jacket in front.
        Hem(47, [.. JacketTails(6, 4.6), new("7.6,-6! 14.6,-6! 14.6,0 11,2 7.6,0", c3, Side: None),
            new("-8.6,-6! -15,-6! -15,0 -12,2 -8.6,0", c3, Side: None)],
            plain: false);
    }

    void Dungarees()
    {
        // The straps run 2 below the upper edge of the bib, and the beads cover the joints. From y
        // -20 down the bib is as wide as the plain end from Hem, which therefore goes on from the
        // dungarees and not from the shirt.
        Cloth("shirt/48-body", [
            new(loose + " -.8,-55", c3, Side: (4, 0)), Cord("-9,-60,1.9 -7,-42,1.9", c1), Cord("7.6,-60,1.9 5.6,-42,1.9", c1),
            new("-10,-44! 8.6,-44! 9.6,-26! 15.4,-20! 16,4! -16.4,4! -15.6,-20! -11,-26!", Side: (3, 0),
                Ink: ["-5.6,-37,.4 4,-37,.4! 3.6,-30,.4 -.8,-28,.4 -5.2,-30,.4 -5.6,-37,.4"]),
            Bead(-7, -42, 1.6), Bead(5.6, -42, 1.6),
        ]);
        Hem(48, [Bead(-13, -12, 1.4), Bead(12.6, -12, 1.4)]);
    }

    void Poncho()
    {
        // The stripes begin and end beyond the sides of the poncho, at x -26 and 25, and Meet
        // trims them to its edge. The poncho's lowest point is y -21, just above the seam, so
        // nothing of it has to go on in the hem.
        Cloth("shirt/49-body", [
            new(loose, Side: (4, 0)), new(poncho, Side: (4, 0)),
            new Piece(Meet(Shape(poncho), Ribbon("-26,-44,2.4 -1,-28,2.4! 25,-44,2.4", true)), c3).Flat,
            new Piece(Meet(Shape(poncho), Ribbon("-26,-51,1 -1,-35,1! 25,-51,1", true)), white).Flat,
            new("-8.4,-65! -10,-56! -1,-51 8.6,-56! 7,-65! -1,-61", c3, Side: (2, 0)),
        ]);
        Hem(49, [Strap(17.4, 4.6)]);
    }

    void FootballShirt()
    {
        // The ribbon goes across and then down to the left, which makes a 7. The cord turns at
        // -.8,-50, the same point that is added to loose for the neck, so trim and neckline have
        // to move together.
        Cloth("shirt/51-body", [
            new(loose + " -.8,-50!", Side: (4, 0), Ink: waist), new Piece(Ribbon("-6.4,-41,1.7 4.4,-41,1.7! -2,-24,1.7", true), c3).Flat,
            Cord("-8,-61,1.4 -.8,-50,1.4! 6.4,-61,1.4", c3),
        ]);
        Hem(51, [Strap(17.4, 4.6)], waist);
    }

    void LacedTunic()
    {
        Cloth("shirt/52-body", [
            new(loose + " -.8,-55", Side: (4, 0), Ink: waist), new("-7,-61! -.8,-39! 5.4,-61! -.8,-57", c3, Side: None),
            Cord("-5,-53,.5 2.6,-48,.5", dark), Cord("3.4,-53,.5 -4,-48,.5", dark),
        ]);
        // Two skirts take the place of the plain end from Hem. The longer one comes first, so that
        // 5 units of it show as a border below the shorter one: 20 against 15.
        Cloth("shirt/52-belt", edge: 0, pieces: [
            Skirt(22, 20, 5, c3, -3, 15), Skirt(21, 15, 5, c1, -3, 15), Strap(15.2, -16, dark, 2), Bead(-0.6, -14.4, 2.6),
        ]);
    }
}
