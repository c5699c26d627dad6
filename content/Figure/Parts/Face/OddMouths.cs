/*
 * Enters the talking mouth and mouths 181 to 202, and holds the colours, the middle line and the
 * Mouth helper that the other mouths of this class share. A mouth is a set of dark lines plus
 * fills painted beneath them in the order given. Nothing in Mouth trims a fill to the lips, so
 * whatever could stick out is first cut to shape with Meet. Outlined makes the usual rim, with
 * finer seams on request.
 */
using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>The last mouths: jokes, ailments and monsters.</summary>
sealed partial class Expressions
{
    /// <summary>
    /// Talking takes its number from FigureDetails, so that whoever shows it can name it; the
    /// others carry theirs as literals. A mouth missing from this list is never entered.
    /// </summary>
    void OddMouths() => AddAll(
        Talking, HeartLips, Braces, GapTooth, SawTeeth, Zipper, Stitches, Cross, ChickBeak, ForkedTongue, PumpkinGrin, Grille, GoldTooth,
        RabbitTeeth, Underbite, Raspberry, PuffedCheeks, Panting, HeartShout, Scream, BittenLip, Moan, Squiggle);

    /// <summary>A mouth with something in a colour of its own, which lies below its lines.</summary>
    void Mouth(int frame, SKPath lines, params (SKPath Shape, string Colour)[] fills) => Add($"mouth/{frame}", () =>
    [
        new("light", Moved(lines, 0, 1.7), SkinLight, 0.68),
        .. fills.Select(fill => new Layer("paint", fill.Shape, fill.Colour)),
        new("gchContour", lines, "#661a2c"),
    ]);

    const string Gullet = "#98303f", Tongue = "#ff969a", Enamel = "#fffdfb";
    /// <summary>
    /// The mouth is centred slightly left of 0. Shapes made with Even or Heart take this value, but
    /// many strings have -2.4 written into them and would not follow a change here.
    /// </summary>
    const double LipsMiddle = -2.4;

    /// <summary>
    /// Each read builds the path again through Even, so callers get equal outlines and not a shared
    /// one. It spans x -16.4 to 11.6 and y 22 to 35.
    /// </summary>
    static SKPath Grin => Even("0,25 14,22! 11,31 0,35", LipsMiddle);
    /// <summary>
    /// Seams in more are split at each | and drawn at 0.45, about half the rim's 0.95. Without them
    /// Join is handed a null part, which it has to accept.
    /// </summary>
    static SKPath Outlined(SKPath shape, string? more = null) => Join(Rim(shape, 0.95), more == null ? null : Merged(Seams(more, 0.45)));

    /// <summary>Whoever speaks in the town's chat shows it while the line is typed.</summary>
    void Talking() => Mouth(FigureDetails.TalkingMouth, "-13,25.6! -2.4,23.4 8.2,25.6! 7,32.6 -2.4,36.6 -11.8,32.6",
        "-12,37 -2.4,31.6 7,37 -2,42", "-16,18! 12,18! 8,27.4 -2.4,26.4 -13,27.4");

    void HeartLips() => Mouth(181, Wire("-10,26.4 -2.4,28 5,26", 0.6), (Heart(LipsMiddle, 28.4, 1), "#d82a5c"));

    void Braces() => Mouth(182, Outlined(Grin), (Grin, Enamel), (Meet(Grin, Wire("-16,26 -2.4,29.4 11,26", 0.5)), "#7c86a8"),
        (Puffs("-11,27.8,1.4 -5.4,29.2,1.4 .6,29.2,1.4 6.2,27.8,1.4"), "#58a6e8"));

    /// <summary>
    /// The teeth are the part of the grin above y 29.6, where the ellipse ends, less a box from x
    /// -2 to 2.4 that makes the gap. The gullet, painted first, shows through it.
    /// </summary>
    void GapTooth() => Mouth(183, Outlined(Grin), (Grin, Gullet), (Meet(Grin, Ellipse(-2, 36, 7, 4)), Tongue),
        (Cut(Meet(Grin, Ellipse(-2.4, 20, 18, 9.6)), Box(-2, 20, 4.4, 12)), Enamel));

    void SawTeeth() =>
        Mouth(184, Outlined(Grin, "-15,25! -11,30! -8.6,26! -5.4,32! -2.4,27! .6,32! 3.8,26! 6.2,30! 10,25!"), (Grin, Enamel));

    /// <summary>
    /// Seven teeth step by 3 from x -13, so the last stands at 5, just before the slider begins at
    /// 6.
    /// </summary>
    void Zipper() =>
        Mouth(185, Join(Merged(Repeated("-13,25 -13,30", 7, 3, 0, 0.5)), Wire("-14,27.4 7,27.4", 0.6), Rim(Slab(6, 26, 5, 10), 0.8)),
        (Slab(6, 26, 5, 10), "#f6c958"));

    void Stitches() => Mouth(186, Merged(Seams("-17,24 -2.4,30 12,23.4 | -11,24 -14,30 | -5,26 -6,33 | 1,26 2,32.6 | 6,23.6 9,29", 0.6)));

    void Cross() => Mouth(187, Merged(Seams("-7,24.4 2,32 | 2,24.4 -7,32", 0.9)));

    void ChickBeak()
    {
        var beak = Even("0,21 11,27! 0,35", LipsMiddle);
        Mouth(188, Outlined(beak, "-13,27 -2.4,29 8.4,27"), (beak, "#ffc24a"));
    }

    void ForkedTongue()
    {
        var tongue = Shape("-4,28! 0,28! 0,34 3,40! -2,36.6! -7,40! -4,34");
        Mouth(189, Join(Rim(tongue, 0.6), Wire("-13,24.6 -2.4,28 8,24", 0.7)), (tongue, Tongue));
    }

    void PumpkinGrin()
    {
        var hole = Shape("-19,21! -11,26! -8,23! -2.4,28! 3,23! 6,26! 14,21! 9,33! 4,31! 1,37! -2.4,34! -6,37! -9,31! -14,33!");
        Mouth(190, Outlined(hole), (hole, "#ff9a2e"));
    }

    void Grille() =>
        Mouth(191, Outlined(Slab(-14, 23, 23, 10, 3), "-9.4,23.4 -9.4,32.6 | -4.8,23.4 -4.8,32.6 | -.2,23.4 -.2,32.6 | 4.4,23.4 4.4,32.6"),
        (Slab(-14, 23, 23, 10, 3), "#9ff0f0"));

    void GoldTooth()
    {
        // The gold box runs from x -1 to 4.6, exactly between two of the seams, and Meet trims it
        // to the lips. Move a seam and the box must go with it.
        var leer = Shape("-13,27! 0,25.6 11,20! 9,29 -1,33.4");
        Mouth(192, Outlined(leer, "-6,27 -6,32 | -1,26 -1,33 | 4.6,24 4.6,31.6"), (leer, Enamel),
            (Meet(leer, Box(-1, 18, 5.6, 20)), "#f6c958"));
    }

    void RabbitTeeth()
    {
        // The block is 8.8 wide about -2.4, so the upright seam there splits it into two equal
        // teeth.
        var teeth = Slab(-6.8, 26.4, 8.8, 8.4, 1.6);
        Mouth(193, Join(Rim(teeth, 0.7), Merged(Seams("-13,24 -8,27 -2.4,24! 3,27 8,24 | -2.4,21 -2.4,34", 0.6))), (teeth, Enamel));
    }

    void Underbite()
    {
        var tusks = Join(Shape("-12,30! -11,21! -6.6,28.4!"), Shape("7,30! 6,21! 1.8,28.4!"));
        Mouth(194, Join(Rim(tusks, 0.6), Wire("-14,31 -2.4,28.6 9,31", 0.8)), (tusks, Enamel));
    }

    void Raspberry()
    {
        var tongue = Even("0,26.6 6,26.6! 6,35 0,39.6", LipsMiddle);
        Mouth(195, Join(Outlined(tongue, "-2.4,27 -2.4,34"), Wire("-12,26.6 7,26.6", 0.8)), (tongue, Tongue),
            (Puffs("9,34,1.4 12,38,1 -14,35,1.2"), "#8fd4ff"));
    }

    void PuffedCheeks() => Mouth(196, Merged(Seams("-11,23 -8,28 -11,33 | 6,23 3,28 6,33 | -8,28 -2.4,27 3,28", 0.7)),
        (Join(Ellipse(-16, 28, 5, 4), Ellipse(11, 28, 5, 4)), "#ff9fa4"));

    void Panting()
    {
        SKPath hole = Even("0,23! 5,26 11,23! 8,31 0,33", LipsMiddle), tongue = Shape("-7,29 -2,27.6 4,29 5,37 0,41 -5.6,38");
        // Lines lie above fills, so the lip's rim would run across the tongue hanging over it.
        // Cutting the tongue out of that rim first prevents this.
        Mouth(197, Join(Cut(Rim(hole, 0.95), tongue), Outlined(tongue, "-1.4,29 -.6,35")), (hole, Gullet), (tongue, Tongue));
    }

    void HeartShout()
    {
        var hole = Heart(LipsMiddle, 30, 1.7);
        // The tongue reaches beyond the point of the heart, hence the Meet.
        Mouth(198, Outlined(hole), (hole, Gullet), (Meet(hole, Ellipse(-2.4, 37, 6, 5)), Tongue));
    }

    void Scream()
    {
        var hole = Even("0,20 6,23 4.6,31 6,39 0,42", LipsMiddle);
        // No Meet is needed here: the ellipse spans y 21.6 to 27.6, well within the hole.
        Mouth(199, Outlined(hole), (hole, "#4a1830"), (Ellipse(-2.4, 24.6, 1.5, 3), Tongue));
    }

    void BittenLip()
    {
        var teeth = Shape("-8,26.6! 3,25.6! 2,30! -7,30.6!");
        // The lip is painted before the teeth, so they seem to bite into it.
        Mouth(200, Join(Rim(teeth, 0.55), Wire("-12,27.6 -3,26 7,25", 0.7)), (Ellipse(-2.4, 30.6, 8, 3.2, -4), "#f0788a"), (teeth, Enamel));
    }

    void Moan()
    {
        var hole = Shape("-15,31 -11,24 -7,26 -2.4,23 2,26 6,24 10,31 5,34 1,32 -2.4,34.6 -6,32 -10,34");
        Mouth(201, Outlined(hole), (hole, Gullet));
    }

    void Squiggle() => Mouth(202, Wire("-13,25 -6,29 2,28 7,24 4.6,21.6 2.6,24.6 6,28 10,28", 0.65));
}
