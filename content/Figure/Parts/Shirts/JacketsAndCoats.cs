/*
 * Draws fourteen jackets, waistcoats and coats as layered pieces. JacketsAndCoats hands the
 * drawing methods to AddAll, and each method gives Cloth the pieces for the upper body under a key
 * such as shirt/4-body. What falls below the waist follows under the same number, through a second
 * Cloth call with a belt key or through Hem; Waistcoat alone has no such part. Pieces are listed
 * from the bottom up, so shirt and tie come before fronts and lapels. The outlines snug and loose
 * and the fold lines in waist are shared, so a change to them shows in several garments.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Jackets, waistcoats and coats.</summary>
sealed partial class Shirts
{
    /// <summary>
    /// AddAll receives the methods themselves, so a new garment has to be listed here to be reached
    /// by it. Moving an entry does not renumber it, because each method writes its own number into
    /// its keys.
    /// </summary>
    void JacketsAndCoats() => AddAll(
        Blazer, WrappedJacket, OpenJacket, CollegeJacket, LongCoat, Raincoat, TrackJacket, StrappedJacket, Waistcoat, ThreePieceSuit,
        QuiltedWaistcoat, RidingCoat, DoctorCoat, HoodedJacket);

    /// <summary>Blazer with tails, tie and a star on the lapel.</summary>
    void Blazer()
    {
        // At the foot the first front reaches x -2.4 and the second, listed later, x -3.4, so the
        // second closes over the first and hides the shirt. At y -34 they stand at -5.8 and 3.4,
        // and shirt and tie show between them.
        Cloth("shirt/4-body", [
            new(On: white, Fill: "-7,-62! -11,-54 -9,-30 -8,2! 8,2! 8,-30 9,-54 5.4,-62! -.8,-54", Side: None, Line: 0),
            new(On: c3, Fill: "-2.8,-55! 1.6,-55! 2.2,-51.4 1.2,-49.4! 3,-34 -.6,-28.4! -4,-34 -2.4,-49.4! -3.4,-51.4", Side: (1.2, 0)),
            new("-7.6,-63! -15,-57.4 -18,-50 -16.8,-40 -13.2,-28 -12.4,-18 -14.6,-8 -15.4,4! -2.4,4! -1.4,-18! -5.8,-34 -8.6,-48",
                Ink: ["-13,-24,0 -9,-21.4,.45 -5.6,-22,0"],
                Side: (1, 0)),
            new("6,-63! 14.2,-57.8 17.2,-50 15.2,-39 12,-28 11.4,-18 14.2,-8 15,4! -3.4,4! -2.6,-16! 3.4,-34 6.8,-48",
                Ink: ["12,-24,0 8,-21,.5 4.6,-21.6,0"],
                Side: (4, 0)),
            new(On: c3, Fill: "-7.8,-64! -14.2,-56.6 -14,-48.4! -11.2,-47.6! -11.4,-43.8! -3,-21.6! -6.4,-40 -7.4,-54", Side: (0.8, 0)),
            new(On: c3, Fill: "6.2,-64! 12.8,-57 12.4,-48.6! 9.6,-47.8! 9.8,-44! -1.6,-20.6! 4.2,-40 5.6,-54", Side: (1.4, 0)),
            new(On: gold, Fill: Star(8.2, -41, 2.5), Line: 0.5, Side: None),
        ]);
        // The box starts at y -22 and is 4 high, so it holds the top edges of both skirt halves at
        // -19.6. If those edges move, the box has to move with them.
        var seam = Box(-11.2, -22, 21.6, 4);
        // Down to y -8 the halves overlap by one unit, at x -1.6 and -2.6; by y 4 they have parted
        // to -5 and 2.8. The two beads at y -15.6 and -10.6 therefore sit where the coat is still
        // closed.
        Cloth("shirt/4-belt", edge: 0, pieces: [
            new("-12.6,-19.6! -15.6,-16 -16,-8 -18.4,6 -20.6,17! -14,20 -6.4,18.6! -5,4 -1.6,-8! -1.6,-19.6!", Line: 1.3, Open: [seam],
                Ink: ["-13.6,19,.5 -12.6,8,.4 -10.6,-2,0"]),
            new("11.6,-19.6! 14.8,-16 15.4,-8 18,6 20.4,17! 13,20 4.6,18.6! 2.8,4 -2.6,-8! -2.6,-19.6!", Line: 1.3, Open: [seam],
                Ink: ["13,19.2,.5 12.4,8,.4 10.4,-2,0"], Side: (4, 0)),
            new(On: c3, Fill: "-20,14.4! -20.8,18.2! -14,21.2 -6,19.8! -5.8,16.2! -13.6,17.2", Side: (1, 0), Drop: None),
            new(On: c3, Fill: "19.8,14.4! 20.6,18.2! 13,21.2 4.2,19.8! 4.2,16.2! 13,17.2", Side: (2, 0), Drop: None),
            Bead(0.4, -15.6, 1.5), Bead(0.4, -10.6, 1.5),
        ]);
    }

    /// <summary>Wrapped jacket with a broad sash.</summary>
    void WrappedJacket()
    {
        // The order of the last two pieces decides which side wraps over: the second collar
        // crosses the middle down to x -12.8 and covers the tip of the first at -.4,-38.
        Cloth("shirt/7-body", [
            new(snug, Side: (4, 0), Ink: ["-15.4,-36,0 -11.6,-33.4,.4 -8,-34.4,0", "14.6,-38,0 11,-35.4,.45 8,-36,0"]),
            new(On: white, Fill: "-6,-62! -1.4,-46! 5.6,-62!", Side: None, Line: 0),
            new(On: c3, Fill: "-7.4,-64! -12,-59.6! -8,-49 -.4,-38! 2,-43! -2,-49 -4.2,-56!", Side: (1, 0)),
            new(On: c3, Fill: "5.6,-64! 10,-59.6! 5,-45 -8.6,-23! -12.8,-26! -3,-42 2.8,-56!", Side: (1, 0)),
        ]);
        // The sash spans y -25.4 to -8 and comes after the two panels, so it hides their upper
        // edges, which lie between -18 and -12. Band, knot and the two loose ends follow it to lie
        // on top.
        Cloth("shirt/7-belt", edge: 0, pieces: [
            new("-12.4,-18! -15.6,-6 -19,8 -20.4,16! -10,19.4 0,19.8! 2,4 -1,-12!", Line: 1.3, Open: [Above(-12)]),
            new("11.4,-18! 15,-6 18.6,8 20,16! 8,20 -5,19.6! -5,4 -6,-12!", Line: 1.3, Open: [Above(-12)], Side: (4, 0),
                Ink: ["9,19.4,.5 8.6,8,.4 6,-4,0"]),
            new(On: c3, Fill: "-13,-25.4! -13.8,-10.6! 0,-8 13.4,-10.6! 12,-25.4! 0,-23", Side: (3, 0),
                Ink: ["-13,-20,.4 0,-17.6,.4 12.4,-20,.4"]),
            new(Ribbon("-13.4,-16,1.1 0,-13.6,1.1 13,-16,1.1", true), Side: None, Drop: None),
            new(Ellipse(-1, -13.8, 2.6, 2.4), Side: (0.8, 0.4)),
            new("-2.4,-12! -4.6,-6 -6,-1! -3.6,-1.6! -1.4,-6 -.4,-12!", Side: (0.6, 0)),
            new("-1,-12! .6,-6 1.6,.6! 3.6,-.6! 2.4,-6 .8,-12!", Side: (0.6, 0)),
        ]);
    }

    /// <summary>Open jacket over a white top.</summary>
    void OpenJacket()
    {
        // The extra neck point is joined to the text of snug, so its leading blank is needed to
        // keep it apart from the last point there. The white top comes first, and the two fronts
        // leave it showing between them.
        Cloth("shirt/12-body", [
            new(snug + " -.8,-52", white, Side: None, Line: 0),
            new("-7.4,-63! -15.4,-57.4 -18.4,-50 -17.6,-40 -15,-26 -15,-14 -16,4! -7,4! -6.4,-20 -8,-44", Side: (1.4, 0),
                Ink: ["-14.4,-34,.4 -8.4,-33,.4", "-13,-24,0 -10,-22,.4 -8,-22.6,0"]),
            new("5.8,-63! 14.4,-57.8 17.8,-50 17,-40 14.6,-26 14.8,-14 15.8,4! 6,4! 5.6,-20 6.6,-44", Side: (4, 0),
                Ink: ["13.8,-34,.4 7,-33,.4"]),
            new("-8,-64! -14,-59 -13,-47.6! -8,-44! -7.6,-54", c3, Side: (0.8, 0)),
            new("6.2,-64! 12.4,-59 11.4,-47.6! 6.6,-44! 6,-54", c3, Side: (1.2, 0)),
        ]);
        Hem(12, [.. JacketTails(8), .. Buttons(-12, 2, 1, 1), .. Buttons(12, 2, 1, 1)], plain: false);
    }

    void CollegeJacket()
    {
        // One line serves the body and the hem below, so the front edge runs on unbroken; change
        // it here and both follow.
        Line front = "-1,-46,.5 -.8,-20,.5 -1,4,.5";
        // The patch is a block from x 5 to 12 with a smaller one cut out. The cut runs to x 12.4,
        // past the block's edge, so the right side stays open and a C is left, with arms 2 and 2.2
        // high and a back 2.2 wide.
        Cloth("shirt/13-body", [
            new(loose, Side: (4, 0), Ink: [front, .. waist[2..]]),
            new("-8,-64! -13.4,-58.6 -5,-50 -.8,-46.4! 3.6,-50 12,-58.8 6.4,-64! 3.6,-55 -.8,-51 -5,-55", c3,
                ["-10,-58,.4 -4,-51.6,.4 -.8,-48.6,.4 3,-51.6,.4 9,-58,.4"], (1.4, 0.4)),
            new(Cut(Shape("5,-40! 12,-40! 12,-30.6! 5,-30.6!"), Shape("7.2,-38! 12.4,-38! 12.4,-32.8! 7.2,-32.8!")), c3, Side: None,
                Line: 0.4, Drop: None),
            .. Buttons(-0.8, -40, 9, 4, white),
        ]);
        // The body's four buttons start at y -40 in steps of 9 and end at -13. The hem's run
        // starts at that same -13, so its second button, at -4, carries on the row in step.
        Hem(13, [
            new("-17.4,2! -17,8.6! 0,10.8 16.6,8.6! 17,2! 0,4.2", c3, ["-17,4.4,.5 0,6.8,.5 16.8,4.4,.5"], (3, 0)),
            .. Buttons(-0.8, -13, 9, 2, white),
        ], [front]);
    }

    void LongCoat()
    {
        // Both button rows take the same start, step and count, which keeps the pairs level at y
        // -32, -22, -12 and -2. The collar ends at y -38, clear of the first pair.
        Cloth("shirt/22-body", [
            new(loose, Side: (4, 0), Ink: ["-.8,-44,.5 -.6,-20,.5 -.8,4,.5", .. waist]),
            new("-8,-65! -16,-59 -14,-48 -7,-43 -1,-38! 4.8,-43 12.4,-48 14.4,-59 6.4,-65! 4.6,-55 -1,-48! -6.4,-55", c3, Side: (1.8, 0.4)),
            .. Buttons(-5.6, -32, 10, 4), .. Buttons(4, -32, 10, 4),
        ]);
        // The second half starts at x -1 and the first ends at -.6, so they overlap slightly and
        // no gap opens down the front. The belt comes after both, and its large button at y -12.6
        // sits on the belt's lowest point, -12.4.
        Cloth("shirt/22-belt", edge: 0, pieces: [
            new("-15.4,-18! -18,0 -23,30! -12,34 -1,33! -.6,6 -.6,-14!", Line: 1.2, Open: [Above(-14)], Side: (1, 0)),
            new("15,-18! 18,0 22.6,30! 11,34 -2,33! -1,6 -1,-14!", Line: 1.2, Open: [Above(-14)], Side: (5, 0)),
            new("-14,2! -7,3! -7.4,7! -14.4,6!", c3, Side: None), new("13.6,2! 6.6,3! 7,7! 14,6!", c3, Side: None),
            new(Ribbon("-15.4,-15,2.2 0,-12.4,2.2 15,-15,2.2", true), c3, Side: (1.6, 0)), .. Buttons(-1, -12.6, 1, 1, r: 2),
        ]);
    }

    void Raincoat()
    {
        // The front line starts at y -46, just above the lower edge of the broad collar, which is
        // listed last and so covers the line's upper end.
        Cloth("shirt/23-body", [
            new(loose, Side: (4, 0), Ink: ["2.4,-46,.5 2.8,-20,.5 2.6,4,.5"]), .. Buttons(-1, -38, 9, 3, c3, 1.6),
            new("-8,-65! -18,-60 -17.6,-51 -9,-45.6 -1,-45 7.4,-45.6 16.2,-51 16.6,-60 6.4,-65! 6,-57 -1,-52.4! -7.6,-57", Side: (2.4, 1),
                Ink: ["-13.6,-60,0 -12.4,-54,.45 -5,-49.4,0"]),
        ]);
        Cloth("shirt/23-belt", edge: 0, pieces: [
            Skirt(23, 22, 2, dip: 0.6, waist: 15.4, top: -14), new("-16,3! -8,4! -8.4,11 -12,12 -16.4,10", c3, Side: None),
            new("15,3! 7,4! 7.4,11 11,12 15.4,10", c3, Side: (1, 0)),
        ]);
    }

    void TrackJacket()
    {
        // The zip is kept as a piece because it is used twice: whole on the body, and through
        // BelowWaist in the hem, so that both parts line up.
        Piece zip = new(Ribbon("-1,-50,1 -.8,-20,1 -1,4,1", true), c3, Line: 0.4, Side: None);
        // The slanting bands stop at x -1.4 and -.4. They are listed after the zip, and this
        // one-unit gap is what keeps them from covering it.
        Cloth("shirt/24-body", [
            new(loose, Side: (4, 0), Ink: waist), zip,
            new(Shape("-17.8,-46! -1.4,-35! -1.4,-30! -17.4,-40!"), c3, Side: None, Line: 0, Drop: None),
            new(Shape("17,-46! -.4,-35! -.4,-30! 16.6,-40!"), c3, Side: None, Line: 0, Drop: None),
            new("-8,-66! -10,-57! -1,-49 8.4,-57! 6.8,-66! -.8,-59", c3, Side: (1.4, 0)),
        ]);
        Hem(24, [BelowWaist(zip), new("-17.2,2! -16.8,7.4! 0,9.6 16.4,7.4! 16.8,2! 0,4.2", c3, Side: (3, 0))], waist);
    }

    /// <summary>High-collared jacket with straps across.</summary>
    void StrappedJacket()
    {
        // Body and hem get the same fold lines, so the folds meet where the two parts overlap.
        Line[] folds = ["-1,-54,.5 -.8,-20,.5 -1,4,.5", .. waist];
        // SelectMany yields strap, bead, strap, bead, so each bead follows its own strap and lies
        // on it. For y -44 the bead's centre is at -42.4, as it sits 1.6 below the strap's y.
        Cloth("shirt/25-body", [
            new(loose, Side: (4, 0), Ink: folds),
            .. new[] { -44, -35, -26 }.SelectMany(y => new[] { Strap(8, y), Bead(-0.8, y + 1.6, 1.6) }),
            new("-9,-67! -12,-56! -1,-50! 10.4,-56! 7.6,-67! -1,-58!", c3, Side: (1.4, 0.4)),
        ]);
        Hem(25, [Strap(17.4, 5, width: 1.8)], folds);
    }

    /// <summary>Waistcoat and bow tie.</summary>
    void Waistcoat() => Cloth("shirt/27-body", [
        new(snug, white, [waist[2]], (4, 0)),
        new("-13.4,-56! -15,-38 -12.6,-28 -11.4,-18 -14.6,-6 -8,6! -.8,-2! 6.6,6! 14,-6 11,-18 11.4,-28 13.6,-38 12,-56! "
            + "8,-56! -.8,-32! -9,-56!",
            Side: (4, 0), Ink: ["-.8,-32,.5 -.8,-2,.5"]),
        .. Buttons(-0.8, -28, 7, 4), .. Bow(-0.8, -54, 0.52, 0, c3),
    ]);

    void ThreePieceSuit()
    {
        // The waistcoat has to follow the tie: at y -42 its neckline has narrowed to about x -1.8
        // to .3, while the tie there is -3.8 to 2.4 wide, so the tie's end tucks in behind it. The
        // jacket fronts and lapels then cover the waistcoat's sides.
        Cloth("shirt/28-body", [
            new(snug, white, Side: None), new("-2.6,-56! 1,-56! 2.4,-42! -3.8,-42!", dark, Side: None, Line: 0.5),
            new("-9,-56! -.8,-40! 7.6,-56! 9,2! -10,2!", c3, Side: (2, 0)), .. Buttons(-0.8, -35, 6, 4, r: 1.1), .. JacketFronts(6.4),
            new("-8,-64! -14,-57 -13.4,-49! -10.6,-48! -11.4,-44! -6.4,-28! -7.4,-48", Side: (0.8, 0)),
            new("6.2,-64! 12.6,-57 12,-49! 9.2,-48! 10,-44! 5.4,-28! 6,-48", Side: (1.2, 0)),
        ]);
        Hem(28, JacketTails(13), plain: false);
    }

    /// <summary>Quilted waistcoat over a pullover.</summary>
    void QuiltedWaistcoat()
    {
        // Returns a copy of the piece in which only the ink is replaced, any ink it had being
        // lost. The six seams are 10 apart and sag by 2 in the middle: y -46 gives -20,-46 to
        // 0,-44 to 20,-46. They run from x -20 to 20 so as to cross either half.
        Piece Quilted(Piece half) =>
            half with { Ink = [.. new[] { -46, -36, -26, -16, -6, 4 }.Select(y => (Line)$"-20,{y},.5 0,{y + 2},.5 20,{y},.5")] };
        Cloth("shirt/37-body", [
            new(loose, c3, Side: (4, 0)), new("-8.4,-66! -9.6,-57! -1,-53.6 8,-57! 7,-66! -1,-63.6", c3, Side: (2, 0)),
            .. JacketFronts(2.6).Select(Quilted),
        ]);
        // JacketTails gets the same 2.6 as JacketFronts above, and both go through Quilted, so
        // opening and seams agree above and below the waist. The pullover comes first and shows
        // between the tails.
        Hem(37, [new("-9,-20.4! -9,2! 0,3.6 9,2! 9,-20.4!", c3, Side: None, Open: [Above(-17)]), .. JacketTails(6, 2.6).Select(Quilted)],
            plain: false);
    }

    /// <summary>Riding coat with a lace cravat.</summary>
    void RidingCoat()
    {
        // The front line bends from x 4 to 6 and back to 5, between the button rows at x 0 and
        // 8.6. The cravat comes after the collar so that it falls over it, and the gold pin comes
        // last.
        Cloth("shirt/42-body", [
            new(snug, Side: (4, 0), Ink: ["4,-44,.5 6,-20,.5 5,4,.5", waist[2]]), .. Buttons(0, -36, 9, 4), .. Buttons(8.6, -36, 9, 4),
            new("-8,-66! -17,-58 -12,-46 -3,-34! -5,-50", c3, Side: (1.4, 0.4)),
            new("6.4,-66! 15.4,-58.4 11,-46 3.6,-34! 3.6,-50", c3, Side: (1.8, 0.4)),
            new("-1,-60! -6.4,-53 -5,-47! -6,-42! -1.6,-43! -.6,-38! 1.8,-42.6! 5,-42! 3.4,-47! 4.8,-53", white,
                ["-1,-56,0 -3,-50,.4 -3.4,-45,0", "-.4,-56,0 1.4,-50,.4 1.8,-45,0"], (0.8, 0.4)),
            new(Ellipse(-0.9, -56.4, 2), gold, Line: 0.5, Side: None),
        ]);
        // The tails start 9 apart, at x -4 and 5, and swing out to -20 and 19 near y 40. The
        // waistband, listed last, covers their upper ends.
        Cloth("shirt/42-belt", edge: 0, pieces: [
            new("-12.6,-18! -20,8 -28,44! -20,40 -12,16 -4,-12!", Line: 1.2, Open: [Above(-14)], Side: (1.4, 0),
                Ink: ["-24,41,0 -16,12,.5 -9,-10,0"]),
            new("12,-18! 20,8 27.6,44! 19,40 12,16 5,-12!", Line: 1.2, Open: [Above(-14)], Side: (3, 0),
                Ink: ["23,41,0 16,12,.5 10,-10,0"]),
            new("-13,-21! -13.8,-15! 0,-12.6 13.2,-15! 12.2,-21! 0,-18.6", c3, Side: (2, 0)),
        ]);
    }

    void DoctorCoat()
    {
        // The bead reaches from y -36.4 to -31.6 and is listed after the cord, so it hides the
        // cord's end at -36.
        Cloth("shirt/50-body", [
            new(snug + " -.8,-54", c3, Side: None), .. JacketFronts(4), .. Lapels(c1), Cord("-9,-58,.8 -10,-44,.8 -8,-36,.8", dark),
            Bead(-7.6, -34, 2.4, white),
        ]);
        // The 4 matches the one given to JacketFronts, as the two parts share one opening. The
        // pockets follow the tails to lie on them.
        Hem(50, [.. JacketTails(36, 4), new("8,4! 16,4! 16.6,13! 8.4,13!", Side: None), new("-9,4! -17,4! -17.6,13! -9.4,13!", Side: None)],
            plain: false);
    }

    /// <summary>Hooded jacket, open over a tee with a star.</summary>
    void HoodedJacket()
    {
        // The tee and its star come before the fronts, which may therefore cover the star's
        // points. The cords start at y -47, over the hood's lower edge, and so are listed after
        // it.
        Cloth("shirt/71-body", [
            new(loose + " -.8,-54", white, Side: None), new(Star(-0.6, -35, 5.4), gold, Line: 0.5, Side: None, Drop: None),
            .. JacketFronts(7.4),
            new("-8,-66! -18,-61 -18.4,-53 -13,-47.6 -7.4,-46! -7,-56", c3, Side: (1.4, 0.6)),
            new("6.4,-66! 16.6,-61 17,-53 11.6,-47.6 6.4,-46! 5.6,-56", c3, Side: (2, 0.6)),
            Cord("-10.4,-47,.7 -11,-35,.7", white), Cord("9.4,-47,.7 10,-35,.7", white),
        ]);
        // The tee is drawn again for the part below the waist, its top edge at y -15 lying inside
        // the region opened above -12. The 7.4 repeats the opening of the body's fronts.
        Hem(71, [
            new("-9,-15! -9,2! 0,3.6 9,2! 9,-15!", white, Side: None, Open: [Above(-12)]), .. JacketTails(6, 7.4),
            new("-17.6,3! -17.2,8.6! -7,10.4! -7,5!", c3, Side: None), new("17.2,3! 16.8,8.6! 6,10.4! 6,5!", c3, Side: (3, 0)),
        ], plain: false);
    }
}
