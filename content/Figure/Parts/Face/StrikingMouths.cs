/*
 * Draws mouths from strings of points, each under its own frame number, as one path for the line
 * and a list of coloured fills. Gape, Teeth, Rouge and Open all end in Mouth; the other mouths
 * here call it directly. Fills are listed from back to front: Gape starts with the gullet and
 * Teeth with the enamel, so whatever follows lies over them. The shapes share one coordinate space
 * with y growing downwards, and many are balanced about x -2.4.
 */
using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>
/// Mouths that are told from all others at a glance, where a face is no larger than a thumb: by outline, colour, or what is in them.
/// </summary>
sealed partial class Expressions
{
    void StrikingMouths() => AddAll(LoudMoods, PaintedLips, BitesAndTongues, MadeFaces, Treats);

    /// <summary>
    /// A bar in the string starts a new stroke: "-12,24.6 7.2,24.6 | -12,30.6 7.2,30.6" gives the
    /// two level lines of frame 173. Merged into one path, a whole set can be joined to a rim or
    /// cut to an outline in one step.
    /// </summary>
    static SKPath Lines(string lines, double width = 0.75) => Merged(Seams(lines, width));

    /// <summary>A line that is bent sharply at each of its points.</summary>
    static SKPath Bent(string points, double width) =>
        Join(Curve.Points(points).Zip(Curve.Points(points).Skip(1),
            (a, b) => Curve.Ribbon([a with { W = width }, b with { W = width }], false)));

    /// <summary>An open mouth with more to see in it than teeth above and a tongue.</summary>
    void Gape(int frame, SKPath hole, string? more = null, params (SKPath Shape, string Colour)[] within) => Mouth(
        frame, Join(Rim(hole, 0.95), more == null ? null : Lines(more, 0.6)),
        [(hole, Gullet), .. within.Select(fill => (Meet(fill.Shape, hole), fill.Colour))]);

    /// <summary>Clenched teeth.</summary>
    /// <param name="gaps">the lines between them</param>
    void Teeth(int frame, SKPath all, string gaps, params (SKPath Shape, string Colour)[] more) =>
        Mouth(frame, Join(Rim(all, 0.95), Meet(all, Lines(gaps, 0.4))), [(all, Enamel), .. more]);

    /// <summary>Feelings, which go with every face.</summary>
    void LoudMoods()
    {
        // quiet and content: half a smile, with a dimple
        Mouth(35, lip: "-6,32.8,0 -3,33.6,.5 0,32.6,0",
            lines: ["-11,27.4,.4 -5,29,.9 1,27.8,.9 5.4,24.6,.3", "7.4,21.6,0 9,24.4,.6 8.2,27.6,0"]);
        // a crooked laugh
        Gape(39, Shape("-13,26.6! -3,26.4 11,19.4! 12,29 5,35.6 -5,33.6"), "9.6,18,0 11.4,19.4 12.6,22",
            (Shape("-16,20! 16,14! 12,25.4 -3,30 -13,29.4"), Enamel), (Ellipse(4, 36, 7, 4.4), Tongue));
        // a cat's, with the tip of its tongue
        Mouth(43, Join(Lines("-13,23.4 -8.6,28 -2.4,24.6! 3.8,28 8.2,23.4"), Rim(Even("0,26 4.6,27.6! 3.6,33 0,35", LipsMiddle), 0.7)),
            (Even("0,26 4.6,27.6! 3.6,33 0,35", LipsMiddle), Tongue));
        // a cat's laugh
        Gape(38, Shape("-14,22! -8.4,27.6 -2.4,24! 3.6,27.6 9.2,22! 6,34 -2.4,38 -10.8,34"), null, (Ellipse(-2.4, 37.4, 6.4, 5), Tongue));
        // queasy
        Mouth(45, Lines("-14.6,30 -9,23.6 -2.4,28.4 4,33.4 9.8,27", 1.05));
        // downcast
        Mouth(44, Lines("-15,33.4 -9.4,26.6 -2.4,24.4 4.6,26.4 10,33 | -6,33 -2.4,31.6 1.2,33", 1));
        // caught in the act
        var teeth = Shape("-15,25! -9,22.6 -3,25 3,22.4 10,24! 9.4,33! 3,30.6 -3,33.4 -9,30.8 -14.4,33.4!");
        // Mouth is called without Teeth, so nothing trims the seam between the two rows and its
        // ends have to stop inside the outline: at y 29.4 the left edge is near x -14.7, and the
        // seam starts at -14.6.
        Mouth(48, Join(Rim(teeth, 0.95), Lines("-14.6,29.4 -9,26.6 -3,29.2 3,26.4 9.6,28.6", 0.4)), (teeth, Enamel));
        // blowing a kiss
        Mouth(49, Lines("-7,21.6 1,22.4 -.6,27! 2.6,31 -5.6,34", 0.95));
        // hurrah
        Gape(58, Even("0,23.4 13,21.8! 0,39.4!", LipsMiddle), null, (Ellipse(-2.4, 37, 7, 6.4), Tongue));
        // howling
        Gape(73, Shape("-8.6,21.4! 3.8,21.4! 12,36.4! -2.4,39 -17,36.4!"), null, (Ellipse(-2.4, 38.6, 9, 5), Tongue),
            (Box(-10, 20, 16, 5), Enamel));
        // yawning
        Gape(64, Ellipse(-2.4, 30.6, 8, 11.6), null, (Ellipse(-2.4, 39.6, 6.4, 7), Tongue), (Box(-8, 18, 11, 4.4), Enamel));
        // gnashing
        var gnashing = Shape("-9.4,22! 4.6,22! 13,35.4! -2.4,33 -17.8,35.4!");
        // The gaps may overshoot, because Teeth cuts them to the outline. The uprights run from y
        // 20 to 38 while the corners lie between 22 and 35.4, and the bite line starts at x -17,
        // where the slanted side is near -13.5.
        Teeth(60, gnashing, "-17,28.6 -2.4,27.4 12,28.6 | -7.6,20 -10,38 | -2.4,20 -2.4,38 | 2.8,20 5.2,38");
        // fuming
        Mouth(93, Bent("-15,28 -11.6,22.6 -9,33 -5.4,22.6 -2.8,33 .8,22.6 3.4,33 7,22.6 10,28", 0.85));
        // at a loss
        Mouth(110, Bent("-14,24 -7,24 -7,32 2.2,32 2.2,24 9.2,24", 0.95));
        // sour
        Mouth(125, Join(Rim(Ellipse(-2.4, 28, 3, 2.6), 0.9),
            Lines("-8,28 -13,28 | 3.2,28 8.2,28 | -5.6,23.4 -8.4,19.8 | .8,23.4 3.6,19.8 | -5.6,32.6 -8.4,36.2 | .8,32.6 3.6,36.2", 0.65)),
            (Ellipse(-2.4, 28, 3, 2.6), Gullet));
        // appalled
        Gape(129, Even("0,18.6! 14,29! 0,39.4!", LipsMiddle), null, (Box(-20, 16, 40, 8.6), Enamel), (Box(-20, 34.6, 40, 8), Enamel));
        // sulking: the lower lip pushed out
        var lip = Even("0,27 9,29.6! 6,35.4 0,36.4", LipsMiddle);
        Mouth(130, Join(Rim(lip, 0.7), Lines("-13.4,31 -2.4,26.6 8.6,31", 0.9)), (lip, "#f0788a"), (Ellipse(-4.6, 31, 3, 1), "#ffc0c4"));
        // a sigh that can be seen
        Mouth(97, Join(Lines("-10,29.4 -2,27.4 5,29.4", 0.85), Rim(Puffs("12,31,4 17.6,28.6,4.6 18.4,34,4"), 0.6)),
            (Puffs("12,31,4 17.6,28.6,4.6 18.4,34,4"), "#ffffff"));
        // whistling, and singing
        SKPath puckered = Ellipse(-5, 28.4, 3.4, 3.8), singing = Ellipse(-4, 29, 6.4, 8.4);
        // A note is a plain fill and no part of the line, so it has no rim. With its head at 11,33
        // the stem starts at x 12.8 and reaches from y 33 up to 21.
        Mouth(143, Join(Rim(puckered, 1), Lines("-11.6,24 -13,28.4 -11.6,32.6", 0.5)), (puckered, Gullet), Note(11, 33));
        // Gape would cut the notes to the hole. That reaches only from x -10.4 to 2.4 and both
        // notes lie wholly outside it, so they would vanish; Mouth leaves them whole.
        Mouth(157, Rim(singing, 0.95), (singing, Gullet), (Ellipse(-4, 35, 4.6, 2.2), Tongue), Note(13, 31), Note(-21, 36));
        // deadpan
        Mouth(173, Lines("-12,24.6 7.2,24.6 | -12,30.6 7.2,30.6", 1));
        // a sharp smirk
        Mouth(167, Bent("-11,25 -5.6,32.4 11.4,20", 1.1));
        // its heart beats faster
        Mouth(169, Bent("-19,28.6 -10,28.6 -6.6,20 -1.6,37 2,28.6 13,28.6", 0.9));
        // in love
        Mouth(135, Join(Lines("-10,23 -3,24.4 -4.6,28! -2,31.4 -9,34", 0.95), Rim(Heart(13, 27, 1.2), 0.6)),
            (Heart(13, 27, 1.2), "#f2405e"));
        // disgusted
        var sick = Shape("-6,28! 1.6,28! 3,36 1.4,41.4 -2.4,42.6 -6,41 -7.4,35");
        Mouth(168, Join(Lines("-15,32 -9,26.6 -2.4,25.4 4,26.6 10,32", 1), Rim(sick, 0.7), Lines("-2.4,30 -2.4,37", 0.4)),
            (sick, "#9fd07a"));
    }

    /// <summary>A quaver with its head at x, y.</summary>
    static (SKPath, string) Note(double x, double y) =>
        (Join(Ellipse(x, y, 3.2, 2.4, -20), Box(x + 1.8, y - 12, 1.4, 12),
            Shape($"{x + 1.8},{y - 12.4}! {x + 8},{y - 8} {x + 6.6},{y - 3}! {x + 5.4},{y - 7} {x + 2},{y - 8}!")), "#7a48b8");

    /// <summary>Lips bring their colours along, since the game gives a mouth only its line.</summary>
    void PaintedLips()
    {
        // Each string is half an outline, from x 0 back to x 0, which Even completes about
        // LipsMiddle. The paths are shared: still serves frames 160, 74, 105 and 99, so reshaping
        // it changes all four.
        SKPath
            smiling = Even("0,26! 4,24 14,22.4! 7,33 0,35.4", LipsMiddle),
            pouting = Even("0,22.6! 4.4,20.6 9.4,27.4! 6,34 0,36", LipsMiddle),
            still = Even("0,25! 4,22.8 12.6,28! 6,33.4 0,34.4", LipsMiddle),
            parted = Even("0,23.6! 4.4,21 13,26.4! 7,35.6 0,37", LipsMiddle);
        // Extra colours come last and may cover the gloss. The gloss keeps one place, about x -8.4
        // to -2.8 near y 31, and is not cut to the lips, so lips passed in have to extend under
        // it.
        void Rouge(int frame, SKPath lips, string parting, string colour, string gloss, params (SKPath, string)[] more) =>
            Mouth(frame, Join(Rim(lips, 0.6), Lines(parting, 0.65)), [(lips, colour), (Ellipse(-5.6, 31.2, 2.8, 1, 8), gloss), .. more]);
        // The points of Smile from -9,27 to 4.2,27 are repeated as the lower edge of the second
        // colour in frame 122. The colours meet along the parting only while both copies agree.
        const string Smile = "-16,22.4 -9,27 -2.4,28.8 4.2,27 11.2,22.4", Straight = "-14.4,28 -6,27.6 -2.4,28.6 1.2,27.6 9.6,28";

        Rouge(62, smiling, Smile, "#ff7a5c", "#ffd0bc"); // coral
        Rouge(160, still, Straight, "#e0324e", "#ffb0b8"); // red
        // Rouge doesn't trim the parting, and these lips are only 18.8 wide. Smile spans 27.2 and
        // Straight 24, so both would stick out; this one spans 17.4.
        Rouge(68, pouting, "-11,27.4 -2.4,28.4 6.4,27.4", "#8a3f9e", "#e0b0ee"); // plum, pursed
        Rouge(74, still, "-14.4,30 -6,27.6 -2.4,28.4 1.2,27.6 9.6,30", "#3a2440", "#9a84a8"); // black
        Rouge(102, pouting, "-11,29 -6,27 -2.4,28.4 1.2,27 6.4,29", "#f0b83c", "#fff2c0"); // gold
        Rouge(105, still, "-14,28! -10,26! -6.6,30! -2.4,26! 1.8,30! 5.4,26! 9.4,28!", "#86b4ee", "#e4f0ff"); // blue with cold
        // two colours
        Rouge(122, smiling, Smile, "#ff86b8", "#ffd8ea",
            (Meet(smiling, Shape("-20,21! -9,27 -2.4,28.8 4.2,27 15,21! -2,18")), "#6c7ff0"));

        void Open(int frame, string colour, params (SKPath, string)[] within)
        {
            // The hole has to stay smaller than parted, or no lip is left around it: 8.6 to each
            // side against 13, with 2.8 of lip above and 4 below at the middle.
            var hole = Even("0,26.4 8.6,26.4! 5,32 0,33", LipsMiddle);
            Mouth(frame, Join(Rim(parted, 0.6), Rim(hole, 0.7)),
                [(parted, colour), (hole, Gullet), .. within.Select(w => (Meet(w.Item1, hole), w.Item2))]);
        }
        Open(153, "#ff5f9e", (Box(-20, 20, 40, 10), Enamel)); // a film star's
        Open(155, "#2fa98c"); // a mermaid's

        // a zebra's
        var stripes = Join(Enumerable.Range(0, 6).Select(i => Turned(Box(i * 4 - 13, 18, 1.9, 20), 14, -2.4, 28)));
        // With Enamel for both colours the gloss disappears into the lips. The six stripes start
        // at x -13 and follow every 4, up to 7; they are turned first and cut to the lips
        // afterwards, so their ends follow the outline.
        Rouge(99, still, Straight, Enamel, Enamel, (Meet(still, stripes), "#3a2440"));
        // a china doll's, with cracks
        var rosebud = Even("0,25! 2.6,23.4 6,27.6! 3.6,31.6 0,32.6", LipsMiddle);
        SKPath cracks = Join(Bent("5,30 9,34 8,37.4 13,42", 0.55), Bent("9,34 14,33 17,29", 0.45), Bent("-9,26 -14,23.6 -15,19 -21,17", 0.5));
        // The cracks belong to the line and are not cut to the lips: the rosebud is 6 to each
        // side, and they run on over the face to 13,42 and -21,17.
        Mouth(119, Join(Rim(rosebud, 0.5), cracks), (rosebud, "#d8304a"));

        // a clown's
        var paint = Even("0,22.6 20,16.6! 17,32 0,39", LipsMiddle);
        Mouth(84, Join(Rim(paint, 0.6), Lines("-17,22 -10,29 -2.4,31 5.2,29 12.2,22", 0.9)), (paint, "#ffffff"),
            (Even("0,27.4 15.4,21! 11,32 0,35.4", LipsMiddle), "#e8384a"));
    }

    void BitesAndTongues()
    {
        // a tongue blue from sweets
        var blue = Even("0,28 6,27.6! 6.4,36 0,41", LipsMiddle);
        Mouth(65, Join(Lines("-14,23 -8.4,27 -2.4,28 3.6,27 9.2,23"), Rim(blue, 0.75), Lines("-2.4,29.6 -2.4,36", 0.4)), (blue, "#5aa8f0"));
        // one tooth, and proud of it
        Gape(78, Even("0,24.4 14,21! 11,33 0,37.6", LipsMiddle), null, (Slab(-1, 30, 7, 10, 1.4), Enamel));
        // sabres
        SKPath sabres = Join(Shape("-12.6,26! -7,27.4! -9.4,42!"), Shape("7.8,26! 2.2,27.4! 4.6,42!"));
        // The right tooth mirrors the left about x -2.4, so each x is -4.8 minus its twin: -12.6
        // becomes 7.8 and -9.4 becomes 4.6. Change both together, as with the fangs and tusks
        // below.
        Mouth(79, Join(Rim(sabres, 0.65), Lines("-16,24.6 -9,27.4 -2.4,26.4 4.2,27.4 11.2,24.6", 0.95)), (sabres, Enamel));
        // a vampire's after dinner
        SKPath fangs = Join(Shape("-9.6,25.6! -5.6,26.6! -7.6,32.4!"), Shape("4.8,25.6! .8,26.6! 2.8,32.4!")),
            drop = Join(Shape("6.4,25! 9.6,24! 10,33 9.6,40 7.6,41.6 5.8,40 6.4,33"), Ellipse(7.8, 39.4, 2.4));
        Mouth(82, Join(Rim(fangs, 0.5), Lines("-14,23 -8,26.4 -2.4,27 3.2,26.4 9.4,23", 0.9)), (drop, "#c8102e"), (fangs, Enamel));
        // from ear to ear
        var cheshire = Shape("-25,20! -14,26.6 -2.4,28.4 9,26 20,18.4! 13,32 -2.4,38 -18,33");
        Teeth(91, cheshire, "-18,20 -16,36 | -12,20 -11,40 | -6,20 -5.6,40 | 0,20 0,40 | 6,20 5.6,40 | 12,20 11,40");
        // all gold
        Teeth(113, Grin, "-11,20 -10,38 | -6.6,20 -6.4,38 | -2.4,20 -2.4,38 | 1.8,20 1.6,38 | 6.2,20 5.2,38", (Grin, "#f6c03c"),
            (Meet(Grin, Shape("-12,24! -8,24! -10,34! -14,34!")), "#fff0b0"));
        // a leech's
        var ring = Ellipse(-2.4, 29.4, 10.6);
        // Nine teeth 40 degrees apart close the circle; another count needs a step of 360 divided
        // by it. Each is drawn at the top and turned about the ring's centre. Its base corners are
        // about 10.1 from there, inside the radius of 10.6, so nothing has to be trimmed.
        Mouth(126, Join(Rim(ring, 1)), [(ring, "#6b1830"), .. Enumerable.Range(0, 9).Select(i =>
            (Turned(Shape("-4.8,19.6! 0,19.6! -2.4,25.6!"), i * 40, -2.4, 29.4), Enamel))]);
        // a long tongue out of the corner
        var lolling = Shape("0,27.4! 9.4,23! 13.4,32 12,41 8,43.4 3.6,41 2.6,34");
        Mouth(134, Join(Lines("-14,24 -8.4,27.6 -2.4,28.6 4,26.8 10.4,22", 0.9), Rim(lolling, 0.75), Lines("5.6,28 7.6,36", 0.4)),
            (lolling, Tongue));
        // a demon's
        var jaws = Even("0,24 13,29! 15,34! 0,31", LipsMiddle);
        SKPath tusks = Join(Shape("-14,31! -8.6,30! -12.6,19.6!"), Shape("9.2,31! 3.8,30! 7.8,19.6!"));
        Mouth(137, Join(Rim(jaws, 0.8), Rim(tusks, 0.6)), (jaws, "#a81c34"), (tusks, Enamel));
        // a nutcracker's
        Mouth(152, Join(Rim(Slab(-15, 20.6, 25.2, 17, 3), 0.7),
            Lines("-12,29 7.2,29 | -7.2,23.6 -7.2,34.6 | -2.4,23.6 -2.4,34.6 | 2.4,23.6 2.4,34.6", 0.5)),
            (Slab(-15, 20.6, 25.2, 17, 3), "#d23a4a"), (Box(-12, 23.6, 19.2, 11), Enamel));
        // piano keys
        var keys = Shape("-17,22! -2.4,25 12.2,22! 11,33.4! -2.4,36.6 -15.8,33.4!");
        // A black key 3 wide is centred on each seam but the middle one: the box at x -14 has its
        // centre at -12.5, by the seam at -12.4. The boxes start at y 18, above the outline, so
        // the cut gives them its upper edge, and they end at 30.4, short of the white keys.
        Teeth(83, keys, "-12.4,20 -12,40 | -7.4,20 -7.2,40 | -2.4,20 -2.4,40 | 2.6,20 2.4,40 | 7.6,20 7.2,40",
            (Meet(keys, Join(new[] { -14, -9, 1, 6 }.Select(x => Box(x, 18, 3, 12.4)))), "#3a2440"));
        // icicles
        SKPath cold = Even("0,23 12,22! 9,33 0,36.6", LipsMiddle),
            ice = Join(Shape("-14,20! -7.6,20! -10.4,35!"), Shape("-8,20! -2,20! -5,31!"), Shape("-2.4,20! 3.6,20! .8,38!"),
            Shape("3.4,20! 9.4,20! 6,32!"));
        // The icicles start at y 20, above the lips at 23, and one reaches 38, past the lower edge
        // at 36.6. Both their fill and their rims are cut, or they would stick out.
        Mouth(131, Join(Rim(cold, 0.95), Meet(cold, Rim(ice, 0.4))), (cold, "#35508c"), (Meet(cold, ice), "#c8f0ff"));
        // a slice of melon
        Mouth(146, Rim(Grin, 0.95), [(Grin, "#3f9c4c"), (Even("0,25 12,22.6! 9,28.6 0,31.6", LipsMiddle), "#ff5a66"),
            .. Curve.Points("-8,27 -2.4,28.4 3.2,27").Select(seed => (Ellipse(seed.X, seed.Y, 0.9, 1.5), "#4a1830"))]);
    }
}
