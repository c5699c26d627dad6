/*
 * Draws what the figure wears round the neck, from scarves and ties to necklaces, a camera and a
 * fox. Describe registers the hand-drawn pieces first through Originals, then numbers the lists of
 * Neckwear and Collars into the remaining frames and leaves one range to Adorn. A drawing is a
 * list of pieces passed to Cloth with its frame key, and later pieces lie over earlier ones, so
 * the order in a list is part of the drawing. The neck is centred near x = -0.8 and y grows
 * downward. Only the striped scarf and the pompoms share anything beyond that: an outline and a
 * helper.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Scarves and what else lies round the neck, on the grid of the body.</summary>
sealed partial class Scarves : Category
{
    /// <summary>
    /// The sources must not claim the same number. Originals takes 1 to 20, 28 and 44; Neckwear
    /// fills 21 to 27, 29 to 43 and 45 to 46; Adorn has 47 to 54 and Collars 55 to 76, so 1 to 76
    /// are used once. Numbers go to a list by position, so an item inserted in the middle shifts
    /// the frames after it. The collars are passed as lambdas, and each keeps its own collar
    /// because the loop variable is new on every turn.
    /// </summary>
    public override void Describe()
    {
        Originals();
        foreach (var (frame, scarf) in Numbered("21-27 29-43 45-46", Neckwear.All)) Cloth($"scarf/{frame}", scarf, edge: 0.7);
        foreach (var (frame, collar) in Numbered("55-76", Collars.All))
            Cloth($"scarf/{frame}", () => Set(Midline, 0, 0, 1, collar()), edge: 0.7);
        Adorn("scarf", "47-54", 0.9, Adorned.AtNeck);
    }

    /// <summary>
    /// The last two are LongRibbon with frame 28 and StripedScarf with 44, the numbers left out of
    /// the Neckwear ranges. Whoever renumbers them must change those ranges too.
    /// </summary>
    void Originals() => AddAll(
        KnittedScarf, Neckerchief, FluffyCollar, ThroatBow, BlownScarf, Necktie, PearlNecklace, Pendant, BellChoker, NeckHeadphones,
        Ruff, Shawl, FlowerGarland, Medal, SailorKnot, Bib, NeckCamera, ShellString, FoxStole, JewelCravat, LongRibbon, StripedScarf);

    /// <summary>Knitted, one end hanging.</summary>
    void KnittedScarf() => Cloth("scarf/1", [
        new("5,-50! 15,-51! 17.4,-38 17,-22! 6.4,-20! 6.6,-36",
            Side: (2.4, 0), Ink: ["8.6,-20.4,.4 8.8,-24,.3", "11.6,-21,.4 11.8,-24.6,.3", "14.4,-21.6,.4 14.6,-25.2,.3"]),
        new Piece(On: c3, Fill: "6.5,-31! 17.2,-33! 17.2,-28.6! 6.5,-26.6!").Flat,
        new("-15,-64 -18.4,-56.4 -13.4,-50 -1,-47.4 11.6,-49.6 17.4,-56 14,-64 0,-66",
            Side: (3, 2), Ink: ["-17,-58.6,0 -8,-53,.5 5,-51.6,0", "16,-58,0 9,-52,.5 2,-50.6,0", "-11,-61.6,0 -2,-57.4,.45 8,-58.4,0"]),
    ]);

    /// <summary>
    /// The coloured stripe is made from the cloth itself: a copy raised by 1.6 minus a copy raised
    /// by 3.4 leaves a strip 1.8 high along the lower edge. The box keeps only what lies between y
    /// = -56 and -36, which drops the remains near the neck.
    /// </summary>
    void Neckerchief()
    {
        // Held in a variable because the cloth and its stripe are both made from it; a change to
        // the outline carries over to the stripe.
        var triangle = Shape("-13,-61! -14,-55 -10,-50 -2.4,-40! 6,-50 11.6,-55 11,-61! -1,-56");
        Cloth("scarf/2", [
            new(triangle, Side: (2, 0), Ink: ["-9,-54,0 -4,-48,.4 -2.6,-44,0"]),
            new Piece(On: c3, Fill: Meet(Cut(Moved(triangle, 0, -1.6), Moved(triangle, 0, -3.4)), Box(-20, -56, 40, 20))).Flat,
            new("3,-55! 8.4,-52 13.6,-46.4! 9.6,-46! 8.6,-43! 4.6,-49 1.6,-53!", Side: (1, 0)),
            new(Ellipse(2.4, -54.6, 2.6, 2.8), Side: (0.8, 0.4)),
        ]);
    }

    /// <summary>
    /// The pompoms come first so that the collar covers the start of their strings at (-1,-50). The
    /// cloud circles run round the neck, and the joined ellipse fills the middle they would leave
    /// open.
    /// </summary>
    void FluffyCollar() => Cloth("scarf/3", [
        .. Pompom(-5.6, -38), .. Pompom(4, -36.4),
        new(
            Join(Cloud((-14, -58, 5.6), (-11, -52.6, 5.6), (-5, -49.6, 5.8), (1.4, -49, 5.8), (7.6, -51, 5.8), (12.4, -55.6, 5.6),
                (12.6, -61, 4.8), (-14, -62, 4.6)),
                Ellipse(-1, -57, 13, 6)),
            Side: (2, 2.4),
            Ink: ["-9,-50.6,0 -7.6,-53.4,.4 -5,-54.4,0", "-1.6,-47.6,0 -1,-51,.4 1.4,-52.6,0", "5,-48.6,0 5,-52,.4 7.4,-54,0"]),
    ]);

    /// <summary>
    /// The band goes round the neck first, and the bow then covers its lowest point at (-1,-54).
    /// </summary>
    void ThroatBow() => Cloth("scarf/4", [new(Ribbon("-9,-59,1.6 -1,-54,1.6 8.6,-59,1.6", true), Side: None), .. Bow(-0.8, -53, 0.95)]);

    /// <summary>A long scarf blown back.</summary>
    void BlownScarf() => Cloth("scarf/5", [
        new("8,-58! 24,-56 40,-48 56,-50! 54,-42 58,-34! 40,-36 24,-44 8,-48!", Side: (2, 2), Ink: ["16,-52,0 32,-46,.5 46,-44,0"]),
        new("49,-50.4! 56,-50! 54,-42 58,-34! 51,-34.6! 47,-42", c3, Side: (1, 1), Drop: None),
        new("-15,-64 -18.4,-56.4 -13.4,-50 -1,-47.4 11.6,-49.6 17.4,-56 14,-64 0,-66", Side: (3, 2),
            Ink: ["-17,-58.6,0 -8,-53,.5 5,-51.6,0", "16,-58,0 9,-52,.5 2,-50.6,0"]),
    ]);

    /// <summary>
    /// The blade starts at y = -54 and the knot reaches down to -52, so the knot, listed later,
    /// hides the blade's upper edge. The two white collar points come last and meet at (-.8,-57).
    /// </summary>
    void Necktie() => Cloth("scarf/6", [
        new("-3.4,-54! 1.8,-54! 3.4,-34 -.8,-26! -5,-34", Side: (1.4, 0), Ink: ["-4.4,-44,.6 2.6,-40,.6", "-4.8,-37,.6 3,-33,.6"]),
        new("-4,-57! 2.4,-57! 1.8,-52! -3.4,-52!", Side: (0.8, 0)), new("-7,-62! -11,-57! -4,-54! -.8,-57!", white, Side: (0.8, 0)),
        new("5.4,-62! 9.4,-57! 2.4,-54! -.8,-57!", white, Side: (0.8, 0)),
    ]);

    /// <summary>
    /// Eleven pearls hang on a curve. They stand about 1.9 apart in x with a radius of 1.7, so
    /// neighbours overlap and no thread needs drawing.
    /// </summary>
    void PearlNecklace() => Cloth("scarf/7", edge: 0.7, pieces: [
        .. Enumerable.Range(0, 11).Select(i =>
        {
            // Runs from -1 to 1 across the pearls; the 10.0 keeps the division from being done in
            // whole numbers. At i = 0 the pearl lies at (-10.2,-57), and at i = 5, where t is 0,
            // at the lowest point (-0.8,-49), which is the one coloured c3.
            var t = i / 10.0 * 2 - 1;
            return new Piece(Ellipse(-0.8 + t * 9.4, -49 - 8 * t * t, 1.7), i == 5 ? c3 : c1, Line: 0.4, Side: (0.6, 0.6),
                Drop: (0.4, 0.8));
        }),
    ]);

    /// <summary>
    /// The chain turns at (-.8,-43), and the heart, centred three units lower, is drawn over it.
    /// Moving one without the other would leave the heart loose.
    /// </summary>
    void Pendant() => Cloth("scarf/8", edge: 0.8, pieces: [
        new(Ribbon("-8,-60,.6 -5,-50,.6 -.8,-43,.6 3.6,-50,.6 6.6,-60,.6", true), Line: 0.3, Side: None),
        new(Heart(-0.8, -40, 0.9), c3, Side: (0.8, 0.6), Line: 0.7),
    ]);

    /// <summary>
    /// The bell's centre at -57 and radius of 2.9 put its top at -59.9, just touching the band's
    /// lowest point at -59.6. The dark dot goes last, on the slot line.
    /// </summary>
    void BellChoker() => Cloth("scarf/9", edge: 0.9, pieces: [
        new(Ribbon("-6,-62,1.6 -.8,-59.6,1.6 4.6,-62,1.6", true), Side: None, Line: 0.5),
        new(Ellipse(-0.8, -57, 2.9), gold, ["-3.4,-57,.4 1.8,-57,.4"], (0.8, 0.6), Line: 0.6),
        new(Ellipse(-0.8, -55.6, 0.7), dark, Line: 0, Side: None, Drop: None),
    ]);

    /// <summary>Headphones resting on the shoulders.</summary>
    void NeckHeadphones() => Cloth("scarf/10", [
        new(Cut(Ellipse(-0.8, -56, 15, 9), Ellipse(-0.8, -58, 12, 7.4)), Side: (1.6, 1)),
        new(Ellipse(-14, -53, 4.4, 6, -16), c3, Side: (1.2, 0.6)),
        new(Ellipse(12.6, -53, 4.4, 6, 16), c3, Side: (1.6, 0.6)), new(Ellipse(-13.4, -53, 2, 3.2, -16), Line: 0.5, Side: None),
        new(Ellipse(12, -53, 2, 3.2, 16), Line: 0.5, Side: None),
    ]);

    /// <summary>
    /// Nine folds overlap from left to right, later over earlier. The colours alternate by index,
    /// so both ends and the middle fold are c1.
    /// </summary>
    void Ruff() => Cloth("scarf/11", [
        .. Enumerable.Range(0, 9).Select(i =>
        {
            // Sets place and tilt together, from -1 to 1. The first fold lies at (-14.8,-60)
            // turned by 50, the middle one at (-0.8,-51) upright and the last turned by -50, so
            // they fan out round the neck.
            var t = i / 8.0 * 2 - 1;
            return new Piece(Ellipse(-0.8 + t * 14, -51 - 9 * t * t, 4.6, 5.4, -t * 50), i % 2 == 0 ? c1 : c3,
                [$"{-0.8 + t * 11},{-55 - 7 * t * t},.4 {-0.8 + t * 14},{-49 - 9 * t * t},0"], (1, 0.6));
        }),
    ]);

    /// <summary>
    /// The trim repeats the lower edge a little further in, its point at y = -27 against -24 for
    /// the cloth, and has to be edited along with it. The gold brooch is last so that it stays on
    /// top.
    /// </summary>
    void Shawl() => Cloth("scarf/12", [
        // it stays between the arms, since the near one would cover its end
        new("-8,-63! -12.6,-56 -12.4,-40! -1,-24! 10.4,-40! 10.6,-56 6,-63! 3,-54 -1,-49! -5,-54",
            Side: (2.4, 0.6), Ink: ["-8,-56,0 -7,-46,.5 -4,-38,0", "6,-56,0 5,-46,.5 2,-38,0"]),
        new(Ribbon("-11.4,-41,1.1 -1,-27,1.1! 9.4,-41,1.1", true), c3, Line: 0.4, Side: None, Drop: None),
        new(Ellipse(-1, -47, 2.6), gold, Side: (0.8, 0.6), Line: 0.6),
    ]);

    /// <summary>
    /// Flowers with an odd index have their c1 pieces changed to c3, while pieces of another
    /// colour, such as a centre, stay as they are. Those are the two on the right. The largest
    /// flower is last and lies over its neighbours, and the turn of i * 20 keeps the flowers from
    /// looking alike.
    /// </summary>
    void FlowerGarland() => Cloth("scarf/13", [
        .. new (double, double, double)[] { (-11, -56, 5.4), (9.6, -56, 5.4), (-7, -49.6, 6), (5.8, -49.4, 6), (-0.8, -46, 6.6) }
            .SelectMany((f, i) => Flower(f.Item1, f.Item2, f.Item3, i * 20).Select(p => i % 2 == 1 && p.On == c1 ? p with { On = c3 } : p)),
    ]);

    /// <summary>
    /// The two straps cross near y = -41, and the disc, with its centre at -36 and a radius of 5,
    /// reaches up to that height and covers their ends.
    /// </summary>
    void Medal() => Cloth("scarf/14", edge: 0.9, pieces: [
        new("-8.4,-61! -5.4,-61! .6,-42! -2.2,-40!", Side: (0.8, 0)), new("4,-61! 7,-61! .4,-40! -2.2,-42!", c3, Side: (0.8, 0)),
        new(Ellipse(-0.8, -36, 5), gold, Side: (1.2, 0.8)), new(Star(-0.8, -36, 3), white, Line: 0.4, Side: None, Drop: None),
    ]);

    /// <summary>
    /// The two tails start at y = -43 under the collar's point, and the knot at -42.6 is drawn last
    /// to hide where the three meet.
    /// </summary>
    void SailorKnot() => Cloth("scarf/15", [
        new("-9,-62! -15,-55 -6,-48 -1,-42! 4,-48 13,-55 7,-62! 3.6,-54 -1,-48! -5.6,-54", Side: (1.6, 0.4)),
        new("-2,-43! -7,-36 -8,-27! -4.4,-29 -1,-40!", c3, Side: (1, 0)), new("-.4,-43! 4.6,-36 6,-27! 2,-29 -1.4,-40!", c3, Side: (1, 0)),
        new(Ellipse(-1.2, -42.6, 2.6, 2.4), Side: (0.8, 0.4)),
    ]);

    /// <summary>
    /// The trim is not derived from the bib's outline. It follows it by hand about two units
    /// inside, with its lowest point at -34 against -32, so the two must be changed together.
    /// </summary>
    void Bib() => Cloth("scarf/16", [
        new("-7,-61! -13,-50 -11,-38 -1,-32 9,-38 11,-50 4.6,-61! -1,-55", white, Side: (2.4, 0.6)),
        new(Ribbon("-11.6,-46,1.2 -9.6,-39,1.2 -1,-34,1.2 7.6,-39,1.2 9.8,-46,1.2"), Line: 0.3, Side: None, Drop: None),
        new(Heart(-1, -46, 0.9), c3, Line: 0.5, Side: None),
    ]);

    /// <summary>
    /// The straps end at y = -32, below the camera's upper edge at -34, and the body is listed
    /// after them so that it covers the ends.
    /// </summary>
    void NeckCamera() => Cloth("scarf/17", [
        new(Ribbon("-9,-60,.9 -9,-42,.9 -6,-32,.9"), dark, Line: 0.3, Side: None),
        new(Ribbon("7,-60,.9 7,-42,.9 4,-32,.9"), dark, Line: 0.3, Side: None),
        new("-9,-34! -4,-34! -3,-36.6! 2,-36.6! 3,-34! 8,-34! 8,-23! -9,-23!", Side: (1.6, 0.6)),
        new(Ellipse(-0.4, -28.4, 4.2), c3, Side: (1, 0.8)),
        new(Ellipse(-0.4, -28.4, 2), dark, Line: 0.4, Side: None),
    ]);

    /// <summary>
    /// Seven shells hang on the same kind of curve as the pearls, alternating in colour with c1 at
    /// both ends.
    /// </summary>
    void ShellString() => Cloth("scarf/18", edge: 0.8, pieces: [
        .. Enumerable.Range(0, 7).Select(i =>
        {
            // From -1 to 1, and it also drives the tilt. A shell is drawn upright in its place and
            // then turned about its own middle; the first turns by 40 about (-11.8,-56). Without
            // that centre the turn would go about the origin and carry the shell off the string.
            var t = i / 6.0 * 2 - 1;
            return new Piece(Turned(Shape($"{-0.8 + t * 11},{-52 - 8 * t * t}! {-4 + t * 11},{-46 - 8 * t * t} "
                + $"{-0.8 + t * 11},{-44 - 8 * t * t} {2.4 + t * 11},{-46 - 8 * t * t}"),
                -t * 40, -0.8 + t * 11, -48 - 8 * t * t),
                i % 2 == 0 ? c1 : c3, [$"{-0.8 + t * 11},{-51 - 8 * t * t},.3 {-0.8 + t * 11},{-45 - 8 * t * t},.3"], (0.8, 0.4));
        }),
    ]);

    /// <summary>
    /// The order builds the animal from back to front: body, hanging end with its white tip, ears,
    /// head, eyes, nose. The ears precede the head so that it covers their base.
    /// </summary>
    void FoxStole() => Cloth("scarf/19", [
        new("-16,-62 -20,-54 -12,-47 0,-46 11,-49 17,-56 13,-63 0,-60", Side: (3, 2)),
        new("8,-52! 18,-44 20,-28! 12,-24 8,-36!", Side: (2, 0)),
        new("20,-30! 15,-18! 11,-26 14,-31", white, Side: (1, 0)), new("-20,-56! -21,-63! -15,-60!", Side: (0.8, 0)),
        new("-13,-60! -9,-66! -7,-59!", Side: (0.8, 0)),
        new("-21,-55 -18,-61 -10,-61 -6,-56 -12,-49 -17,-47!", Side: (1.6, 0.6)),
        new(Join(Ellipse(-16, -55, 0.9), Ellipse(-10.6, -55, 0.9)), dark, Line: 0, Side: None, Drop: None),
        new("-18,-50 -17,-46.6! -13,-49", c3, Side: None, Line: 0.5),
    ]);

    /// <summary>
    /// The gold setting is an ellipse with one of exactly the stone's size cut out, which leaves a
    /// rim 1.2 wide. That is why it can follow the stone without hiding it; if the stone changes
    /// size, the cut must too.
    /// </summary>
    void JewelCravat() => Cloth("scarf/20", [
        new("-4,-52! -9,-42 -7,-34! -4.3,-34.4 -1,-31! 3.1,-34.4 6,-34! 7.6,-42 2.6,-52!", Side: (2, 0),
            Ink: ["-4,-34.6,.5 -2.6,-48,0", "2.8,-34.6,.5 1.4,-48,0"]),
        new("-9,-60! -9,-54! -1,-50 8,-54! 7.4,-60! -1,-56", Side: (1.6, 0.4)), new(Ellipse(-0.8, -50, 3, 3.4), c3, Side: (0.8, 0.6)),
        new(Cut(Ellipse(-0.8, -50, 4.2, 4.6), Ellipse(-0.8, -50, 3, 3.4)), gold, Line: 0.4, Side: None),
    ]);

    /// <summary>
    /// Both ends start at y = -54, at the height of the bow, which comes last and hides the starts.
    /// </summary>
    void LongRibbon() => Cloth("scarf/28", [
        new(Ribbon("-1,-54,1.2 -6,-42,1.8 -7,-28,1.8", true), c3), new(Ribbon("0,-54,1.2 4,-42,1.8 6,-30,1.8", true), c3),
        .. Bow(-0.8, -54, 0.6),
    ], edge: 0.9);

    /// <summary>A striped scarf, one end over the shoulder.</summary>
    void StripedScarf() => Cloth("scarf/44", [
        new(scarfEnd, c3, Side: (1.6, 2)),
        new Piece(Meet(Shape(scarfEnd), Join(Ribbon("36,-60,1.8 26,-36,1.8"), Ribbon("43,-56,1.8 33,-32,1.8"))), white).Flat,
        new("-13,-65 -15.4,-58 -11,-53.6 -1,-51.6 9.6,-53.4 14.4,-58 12,-65 0,-66", c3, Side: (2, 1.6)),
        new Piece(Ribbon("-14,-60,0 -8,-56.4,1 4,-55.6,1 13,-59,0")).Flat,
    ]);

    /// <summary>
    /// Used twice by StripedScarf, once as the cloth and once to clip the white stripes. Sharing it
    /// keeps the stripes from running over the edge when the outline changes.
    /// </summary>
    const string scarfEnd = "8,-63! 22,-60 34,-52 48,-48! 42,-42 41,-35! 28,-41 18,-50 6,-53!";

    /// <summary>
    /// Draws one pompom for FluffyCollar. The string runs from the fixed point (-1,-50) to (x, y),
    /// bending on the way at 0.7 of x and six units above the end: (-5.6,-38) bends at (-3.92,-44).
    /// The ball is centred two units below the end and drawn second, so it covers the tip of the
    /// string.
    /// </summary>
    static Piece[] Pompom(double x, double y) =>
    [
        new(Ribbon($"-1,-50,.5 {x * 0.7},{y - 6},.5 {x},{y},.5"), c3, Line: 0.4, Side: None),
        new(Ellipse(x, y + 2, 3.3), c3, Side: (1.2, 1)),
    ];
}
