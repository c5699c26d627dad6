/*
 * Draws the dresses, each as a "-body" picture down to the waist and a "-belt" picture with the
 * skirt that hangs over the legs. Both must carry the same number, and Frocks lists the methods
 * for Describe. None of them uses Hem: the skirts come from Skirt or from outlines written out
 * here. Where skirts lie in layers, the longer one is listed first, so that its end shows below
 * the next. A sash or waistband usually follows and covers the upper edges.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Dresses, from the pinafore to the ball gown.</summary>
sealed partial class Shirts
{
    void Frocks() => AddAll(
        LaceDress, BallGown, SummerDress, ApronDress, Pinafore, SummerKimono, HighCollarDress, DottedDress, PartyDress, CapeCollarDress,
        CorsetDress);

    /// <summary>Dress: lace collar, a bell of a skirt with a frill.</summary>
    void LaceDress()
    {
        // The collar is one outline, but its outer and inner edges almost touch in the middle, at
        // y -53.4 and -53.6, so it looks like two halves.
        Cloth("shirt/5-body", [
            new(snug + " -.8,-52!", Side: (4, 0), Ink: waist[..2]),
            .. new[] { -34, -28, -22 }.Select(y => new Piece(On: c3, Fill: Ellipse(-1, y, 1.25), Line: 0.5, Side: None)),
            new(
                On: c3, Fill: "-7,-63! -12.4,-59.4 -15.4,-54.4! -13.6,-50.4 -9.8,-50.6! -7.4,-46.6 -3.8,-47.6! -2.4,-50 -1,-53.4! .6,-50 "
                    + "2.2,-47.6! 5.8,-46.6 8.2,-50.6! 12,-50.6 13.8,-54.6! 10.8,-59.6 5.4,-63! 3.4,-57 -.8,-53.6! -5,-57",
                Side: (1.2, 0.4)),
        ]);
        // Kept in a variable because the frill is the same outline moved down by 4.4. Its scallops
        // therefore stay in line with those of the skirt, whatever the shape.
        var bell = "-12,-20! -16.6,-8 -23,6 -28,20! -21,25 -14,23! -7,27 0,24.6! 7,27 14,23! 21,25 27.6,19.4! 22.6,5 16,-8 11.2,-20! 0,-18";
        // The frill comes first, and only the 4.4 units below the skirt stay in sight; its short
        // folds begin near its own edge, at y 29, and end at the skirt's, at 25. Each shaded fold
        // of the skirt starts along one of the inked lines, with nearly the same points, so line
        // and shade have to be moved together.
        Cloth("shirt/5-belt", edge: 0, pieces: [
            new(On: c3, Fill: Moved(Shape(bell), 0, 4.4), Side: (4, 0),
                Ink: ["-21,29,.5 -20,25,0", "-7,31,.5 -6.6,27,0", "7,31,.5 6.6,27,0", "21,29,.5 20,25,0"]),
            new(bell,
                Line: 1.2, Open: [Above(-18)],
                Side: (4.4, 0), Ink: ["-14,23,.6 -13.4,8,.5 -9,-10,0", "0,24.6,.6 -.6,8,.5 -1,-8,0", "14,23,.6 12.8,8,.5 8,-10,0"],
                Shade: ["-14,23.4! -13.4,8 -9,-9! -9,8 -7.4,27!", "0,25! -.6,8 -1,-7! 3,8 6.6,27!", "14,23.4! 12.8,8 8,-9! 16,6 20.4,25!"]),
            new(On: c3, Fill: "-13,-21! -14,-15.4! 0,-13 13.4,-15.4! 12.2,-21! 0,-18.6", Side: (2, 0)),
            new(On: c3, Fill: Heart(-1, -16, 0.8), Side: (0.8, 0.4)),
        ]);
    }

    void BallGown()
    {
        // The dress has no shoulders: the body starts between y -50 and -45, and the frill, drawn
        // later, covers that whole edge. The heart sits where the frill dips lowest in the middle.
        Cloth("shirt/14-body", [
            new("-14.6,-46! -15,-40 -12,-28 -11,-20 -14.2,-8 -14.8,4! 14.8,4! 13.8,-8 10.2,-20 11,-28 13.8,-40 "
                + "13,-46! 6,-50 -.8,-45! -8,-50",
                Side: (4, 0), Ink: ["-6,-46,0 -7,-34,.5 -5,-20,0", "5,-46,0 6,-34,.5 4,-20,0"]),
            new("-16,-48! -15,-42.6! -8,-45.6 -.8,-41! 6,-45.6 14,-42.6! 14.6,-48! 6,-52 -.8,-46.6! -8,-52", c3, Side: (1.6, 0)),
            new(Heart(-0.8, -42.4, 0.7), gold, Side: (0.6, 0.4), Line: 0.5),
        ]);
        // The underskirt is both wider and longer, 44 by 70 against 38 by 56, so it shows at the
        // sides as well as 14 units below. The bow comes after the sash, to lie on it.
        Cloth("shirt/14-belt", edge: 0, pieces: [
            Skirt(44, 70, 6, c3), Skirt(38, 56, 5, dip: 4, side: 6),
            new("-13,-22! -14,-16! 0,-13.6 13.4,-16! 12.2,-22! 0,-19.6", c3, Side: (2, 0)), .. Bow(8, -15, 0.8, 10, c3),
        ]);
    }

    void SummerDress()
    {
        // The straps belong to the outline of the dress: between x -9.6 and -7.4 on the left and
        // 5.8 and 8 on the right it runs up to y -59, and between them it drops to -47 for the
        // neck.
        Cloth("shirt/15-body", [
            new("-9.6,-59! -10.6,-50 -14.4,-43.6! -15.6,-39 -12.2,-28 -11.2,-20 -14.2,-8 -14.8,4! 14.8,4! 13.8,-8 10.4,-20 11.2,-28 "
                + "14.2,-38! 12.6,-43.6! 9.2,-50 8,-59.4! 5.8,-59! 5.4,-51 -.8,-47 -7,-51 -7.4,-59!",
                Side: (4, 0), Ink: waist[..2]),
            .. Petals(-6, -38, 2.4), .. Petals(5, -33, 2.4),
        ]);
        Cloth("shirt/15-belt", edge: 0, pieces: [
            Skirt(27, 30, 4), .. Petals(-13, 16, 3), .. Petals(2, 24, 3), .. Petals(14, 10, 3), .. Petals(-3, 0, 2.6),
            new("-12.8,-21! -13.4,-17! 0,-14.8 13,-17! 12,-21! 0,-18.8", c3, Side: (2, 0)),
        ]);
    }

    void ApronDress()
    {
        Cloth("shirt/16-body", [
            new(snug + " -.8,-54", Side: (4, 0), Ink: waist[..2]),
            new("-8,-52! -8.6,-34 -7,-18! 6.4,-18! 8,-34 7,-52! -.6,-49", white, Side: (2, 0)),
            new("-11,-62! -14.6,-52 -14,-42! -11,-40! -8.4,-44! -8,-54", white, Side: (1, 0)),
            new("9.4,-62! 13,-52 12.6,-42! 9.8,-40! 7,-44! 6.6,-54", white, Side: (1.4, 0)),
            .. Bow(-0.8, -55, 0.62, 0, c3),
        ]);
        // The apron is a second skirt that is narrower and shorter, 18 by 17 against 29 by 24, so
        // the dress shows on both sides and below. The white band comes last and joins the apron
        // to its bib, which ends at y -18 on the body.
        Cloth("shirt/16-belt", edge: 0, pieces: [
            Skirt(29, 24, 6), Skirt(18, 17, 3, white, 4, 9.4),
            new("-13,-21! -13.8,-15.4! 0,-13 13.2,-15.4! 12.2,-21! 0,-18.6", white, Side: (2, 0)),
        ]);
    }

    void Pinafore()
    {
        // Blouse first, then the pinafore as a single outline with a square notch from x -5.4 to
        // 3.8 and down to y -44, through which the blouse shows. The buttons stand in the middle
        // of the two straps, just below the notch.
        Cloth("shirt/21-body", [
            new(snug + " -.8,-56", white, waist[2..], (4, 0)),
            new("-9,-60! -9.6,-46! -12.4,-34 -11.2,-20 -14.2,-8 -14.8,4! 14.8,4! 13.8,-8 10.4,-20 11,-34 8,-46! 7.4,-60! 3.8,-60! "
                + "3.8,-44! -5.4,-44! -5.4,-60!",
                Side: (4, 0)),
            .. Buttons(-7.4, -43, 1, 1, r: 1.5), .. Buttons(5.8, -43, 1, 1, r: 1.5),
            new("-5,-36! 3.4,-36! 3,-28 -.8,-26.4 -4.6,-28", c3, Side: None, Line: 0.7),
        ]);
        // The border is made from a second skirt with the same numbers. Both calls have to be
        // changed together, or the border would no longer follow the hem.
        Cloth("shirt/21-belt", open: Above(-16), pieces: [
            Skirt(24, 18, 4, dip: 1.6), Border(Skirt(24, 18, 4, dip: 1.6), 3, 3),
        ]);
    }

    /// <summary>Summer kimono down to the ankles.</summary>
    void SummerKimono()
    {
        // The right side of the collar is listed after the left and runs on across it to the hip,
        // from 5.6,-64 to -12.8,-26. This order decides which side is wrapped over the other.
        Cloth("shirt/26-body", [
            new(snug, Side: (4, 0), Ink: [waist[2]]), new("-6,-62! -1.4,-46! 5.6,-62!", white, Side: None, Line: 0),
            new("-7.4,-64! -12,-59.6! -8,-49 -.4,-38! 2,-43! -2,-49 -4.2,-56!", c3, Side: (1, 0)),
            new("5.6,-64! 10,-59.6! 5,-45 -8.6,-23! -12.8,-26! -3,-42 2.8,-56!", c3, Side: (1, 0)), .. Petals(9, -38, 2.6),
        ]);
        // The inked line from the hem up to -4,-6 is the edge of the wrapped cloth, and it ends
        // under the wide sash. The sash reaches from y -27 to -6.6 and so covers the upper edge of
        // the skirt at -16, which has no line. The white cord comes last, over the sash.
        Cloth("shirt/26-belt", edge: 0, pieces: [
            new("-13,-16! -18.6,10 -23,40 -24,68! 0,71 20,68! 19.6,40 17,10 12,-16!", Line: 1.2, Open: [Above(-12)], Side: (5, 0),
                Ink: ["6,69,.6 5,30,.5 -4,-6,0"]),
            .. Petals(-9, 22, 3.4), .. Petals(10, 40, 3.4), .. Petals(-7, 54, 3), .. Petals(11, 8, 2.8),
            new("-13.4,-27! -14.4,-9! 0,-6.6 14,-9! 12.4,-27! 0,-24.6", c3, ["-13.6,-18,.4 0,-15.6,.4 13,-18,.4"], (3, 0)),
            new(Ribbon("-14,-17,1.2 0,-14.6,1.2 13.6,-17,1.2", true), white, Line: 0.4, Side: None),
        ]);
    }

    /// <summary>High collar, closed at the side.</summary>
    void HighCollarDress()
    {
        // The trim starts at y -57, under the collar that is drawn after it, and leads over the
        // chest to the side at 13.4,-38. The gold buttons lie on its course, so they have to move
        // with it.
        Cloth("shirt/31-body", [
            new(snug, Side: (4, 0), Ink: waist[..2]), new(Ribbon("-1,-57,.9 3,-51,.9 10,-46,.9 13.4,-38,.9"), c3, Line: 0.4, Side: None),
            new("-7,-67! -8.6,-58! -.8,-55 7.4,-58! 6,-67! -.8,-64", c3, Side: (1.4, 0)),
            new(Ellipse(3.4, -50.4, 1.5), gold, Line: 0.5, Side: None), new(Ellipse(10.2, -45.4, 1.5), gold, Line: 0.5, Side: None),
            .. Petals(-6, -34, 3),
        ]);
        // open at the side, from the hip down
        var skirt = Shape("-11.6,-20! -15.8,-14 -16.6,0 -16,36! -4,40 7,38! 10.6,16 15,-3! 15,-14 10.8,-20!");
        // The second piece is a narrow strip along the right side and the hem. It is what is left
        // of the skirt after taking away the same skirt moved 1.8 to the left and 2 up, everything
        // above y -2, and the rim. The rim has the width of the skirt's line, 1.3, so the strip
        // stays clear of the line; the two numbers must stay equal.
        Cloth("shirt/31-belt", edge: 0, pieces: [
            new(skirt, Line: 1.3, Open: [Box(-10.4, -22, 20, 4)], Side: (4, 0)),
            Dyed(Cut(skirt, Moved(skirt, -1.8, -2), Above(-2), Rim(skirt, 1.3))), .. Petals(-8, 20, 3.6),
        ]);
    }

    /// <summary>Dress with dots, tied behind the neck.</summary>
    void DottedDress()
    {
        // The neck is tied high and narrow: the outline climbs to y -64 between x -4.4 and 3 and
        // leaves the shoulders free. The dots are placed by hand and not trimmed, so they have to
        // stay inside the outline.
        Cloth("shirt/33-body", [
            new("-4.4,-64! -12.6,-46! -15.2,-38 -12.2,-28 -11.2,-20 -14.2,-8 -14.8,4! 14.8,4! 13.8,-8 10.4,-20 11.2,-28 13.8,-38 "
                + "11.4,-46! 3,-64! 1.4,-52 -.8,-44! -3,-52",
                Side: (4, 0), Ink: waist[..2]),
            .. new[] { (-8, -38), (1, -33), (8, -40), (-5, -27), (6, -25) }.Select(d => new Piece(Ellipse(d.Item1, d.Item2, 1.7), c3).Flat),
        ]);
        // The dots follow both skirts and lie on the upper one, whose length is 19 against 24. The
        // waistband has the same values as the shared sash but is written out here, so a change to
        // sash does not reach it.
        Cloth("shirt/33-belt", edge: 0, pieces: [
            Skirt(33, 24, 5, c3), Skirt(31, 19, 5),
            .. new[] { (-9, -4), (2, 0), (11, -5), (-17, 9), (-5, 11), (8, 12), (20, 9) }
                .Select(d => new Piece(Ellipse(d.Item1, d.Item2, 2.3), c3).Flat),
            new("-13,-22! -14,-16! 0,-13.6 13.4,-16! 12.2,-22! 0,-19.6", c3, Side: (2, 0)),
        ]);
    }

    /// <summary>Party dress in three tiers.</summary>
    void PartyDress()
    {
        // The straps are separate ribbons that begin at the upper edge of the dress, near y -47,
        // and end at -60.
        Cloth("shirt/43-body", [
            new("-14.6,-45! -15,-39 -12.2,-28 -11.2,-20 -14.2,-8 -14.8,4! 14.8,4! 13.8,-8 10.4,-20 11.2,-28 13.8,-39 13,-45! "
                + "6.6,-48.6 -.8,-44.4! -8.4,-48.6",
                Side: (4, 0), Ink: waist[..2]),
            new(Ribbon("-11,-47,1.3 -9.4,-60,1.3"), c3, Line: 0.5, Side: None),
            new(Ribbon("9.4,-47,1.3 8,-60,1.3"), c3, Line: 0.5, Side: None), .. Flower(-7, -43, 3.4),
            .. Flower(-1, -41, 2.6),
        ]);
        // The tiers are listed from the bottom up, with the lengths 30, 16 and 1, so each covers
        // the top of the one below and leaves about 14 units of it free. The with expression makes
        // a copy in another colour, and the sash that the other dresses share stays as it is.
        Cloth("shirt/43-belt", edge: 0, pieces: [
            Skirt(34, 30, 7, c3, 2.4), Skirt(29, 16, 6, dip: 2.4), Skirt(23, 1, 5, c3, 2.4), sash with { On = c1 },
        ]);
    }

    void CapeCollarDress()
    {
        // The two rows of buttons stand 4.2 to the left and right of x -0.8, the middle of the
        // body.
        Cloth("shirt/44-body", [
            new(snug, Side: (4, 0), Ink: waist[..2]), .. Buttons(-5, -34, 7, 2), .. Buttons(3.4, -34, 7, 2),
            new("-7,-63! -16,-56 -16,-46 -8,-42 -.8,-47! 6.4,-42 14.4,-46 14.4,-56 5.4,-63! -.8,-57", c3, Side: (2, 0.6)),
            .. Bow(-0.8, -52, 0.45, 0, white),
        ]);
        Cloth("shirt/44-belt", edge: 0, pieces: [Skirt(29, 31, 6, white, 2), Skirt(28, 26, 4, dip: 1.6), sash]);
    }

    /// <summary>A dress with a corset and a ragged hem.</summary>
    void CorsetDress()
    {
        // The number 78 is left out of the ranges that Describe gives to Numbered, which go from
        // 72-77 on to 79-100, so this dress does not clash with the uniforms, dresses and costumes
        // counted there. The corset reaches down to y -16, below the waist, where the sash of the
        // belt picture begins at -22.
        Cloth("shirt/78-body", [
            new(snug, Side: (4, 0)), new("-12.6,-36! -.8,-32! 11.6,-36! 11,-16! -11.6,-16!", c3, Side: (3, 0)), .. Buttons(-0.8, -28, 5, 2),
            .. ShirtCollar(white),
            .. Bow(-0.8, -52, 0.5, 0, c3),
        ]);
        // The fifth number is below zero here, while the smooth skirts have it above; it shapes
        // the ragged hem. Both layers use -4, and the lower one shows by 9 units.
        Cloth("shirt/78-belt", edge: 0, pieces: [Skirt(30, 30, 7, c3, -4), Skirt(27, 21, 5, c1, -4), sash]);
    }
}
