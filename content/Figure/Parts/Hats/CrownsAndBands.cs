/*
 * Builds hats as numbered lists of drawn pieces. CrownsAndBands hands the methods to AddAll
 * uncalled, and each method, once run, passes its own number and pieces to Hat. Pieces are listed
 * from back to front, so a knot or jewel comes after whatever it has to cover. Centred hats here
 * are laid out directly round x 12 or 13, not round x 0 like the shared hat shapes, so a shape
 * borrowed from those must be shifted first.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Crowns, wreaths and bands, which leave the hair to be seen.</summary>
sealed partial class Hats
{
    /// <summary>
    /// A new hat needs an entry here as well as its method. The number stands in the hat's own Hat
    /// call, so moving an entry renumbers nothing.
    /// </summary>
    void CrownsAndBands() => AddAll(
        TallCrown, Tiara, Headphones, EnormousBow, FlowerWreath, FrilledHeadband, FlyerGoggles, WingedCirclet, GoldLaurel, StarHairBand,
        BrowBand, SmallCrown, BowHairBand);

    /// <summary>
    /// The five balls repeat the tips of the outline, each 2 higher: the tip at 12,-132 has its
    /// ball at 12,-134. Move a tip and its tuple must follow.
    /// </summary>
    void TallCrown() => Hat(7, [
        new("-46,-56! -54,-112! -26,-86! -14,-124! 6,-92! 12,-132! 20,-92! 40,-124! 52,-86! 80,-112! 72,-56! 12,-42", Side: (7, 1),
            Shine: ["-42,-92,0 -40,-78,2 -38,-64,0"]),
        new("-48,-68! 12,-54 74,-68! 73,-52! 12,-38 -47,-52!", c3, Side: (4, 0)),
        .. new[] { (-54, -114), (-14, -126), (12, -134), (40, -126), (80, -114) }
            .Select(p => new Piece(Ellipse(p.Item1, p.Item2, 5), c3, Side: (1.4, 1))),
        new(Ellipse(12, -47, 6, 5), white, Side: (1.4, 1)), new(Ellipse(-20, -50, 4, 3.6), gold, Side: (1, 1)),
        new(Ellipse(44, -50, 4, 3.6), gold, Side: (1, 1)),
    ]);

    void Tiara() => Hat(8, [
        new("-44,-62! -30,-78 -10,-86! -2,-100 12,-116! 26,-100 34,-86! 54,-78 68,-62! 52,-70 32,-76 12,-78 -8,-76 -28,-70", Side: (2, 1)),
        new(Heart(12, -92, 1.7), c3, Side: (1.4, 1)), new(Ellipse(-14, -80, 3), c3, Side: (0.8, 0.6)),
        new(Ellipse(38, -80, 3), c3, Side: (0.8, 0.6)),
    ]);

    /// <summary>
    /// The cups come after the band and hide its cut ends. They are not mirrored: the right one is
    /// 19 by 23 with a second ellipse inside, the left one only 11 by 20.
    /// </summary>
    void Headphones() => Hat(17, [
        new("-71,-12! -66,-50 -38,-85 12,-98 62,-86 90,-52 95,-8! 84,-8! 79,-48 55,-75 12,-85 -31,-74 -56,-46 -61,-12!", Side: (3, 2),
            Shine: ["-54,-60,0 -35,-80,1.6 -8,-90,0"]),
        new(Ellipse(79, -1, 19, 23, -4), c3, Side: (3, 2)), new(Ellipse(83, -1, 11, 15, -4), Side: (2, 1)),
        new(Ellipse(-63, -4, 11, 20, 4), c3, Side: (1.6, 1)),
    ]);

    void EnormousBow() => Hat(18, [.. Bow(14, -104, 4, -4), .. Bow(14, -104, 2, -4, c3)]);

    /// <summary>
    /// Nine flowers stand every 18 degrees from 198 to 342, evenly about 270, which is the top
    /// because y grows downwards.
    /// </summary>
    void FlowerWreath() => Hat(19, [.. Enumerable.Range(0, 9).Select(i => 198 + i * 18).SelectMany((a, i) =>
    {
        // At 270 degrees this gives 13,-78, the crest of the wreath; at 198 it gives about
        // -57,-49.
        double x = 13 + 74 * Math.Cos(a * Math.PI / 180), y = -36 + 42 * Math.Sin(a * Math.PI / 180);
        // Each leaf has its base at 0,0 and is turned before it is moved, which keeps the base
        // under its flower. Even places get the larger flower, so both ends of the wreath have
        // one.
        return (Piece[])
        [
            new(Moved(Turned(Shape("0,0! 5,-10 0,-22! -5,-10"), a + 60), x, y), c3, Side: (1, 0)),
            new(Moved(Turned(Shape("0,0! 5,-10 0,-22! -5,-10"), a + 130), x, y), c3, Side: (1, 0)),
            .. Flower(x, y, i % 2 == 0 ? 15 : 10, i * 25),
        ];
    })]);

    void FrilledHeadband() => Hat(20, [
        .. Enumerable.Range(0, 10).Select(i =>
        {
            // Ten puffs run from 205 to 336.4 degrees. Neighbours lie less than 20 apart and are
            // 24 wide, so they overlap into one unbroken frill.
            var a = (205 + i * 14.6) * Math.PI / 180;
            return new Piece(Ellipse(13 + 76 * Math.Cos(a), -34 + 70 * Math.Sin(a), 12, 13), Side: (2, 2));
        }),
        new("-64,-50! -42,-86 12,-100 68,-86 92,-50! 82,-46! 60,-77 12,-90 -34,-77 -55,-46!", c3, Side: (2, 1)),
        .. Bow(-58, -50, 0.9, -50, c3),
        .. Bow(86, -50, 0.9, 50, c3),
    ]);

    /// <summary>
    /// The lenses stand 30 to each side of x 12, and (x - 12) * 0.3 tilts them by -9 and 9 degrees.
    /// The box from 7 to 17 bridges the gap between them.
    /// </summary>
    void FlyerGoggles() => Hat(30, [
        new("-72,-50! -34,-68 12,-74 58,-68 98,-50! 97,-38! 57,-56 12,-62 -33,-56 -71,-38!", dark, Side: (3, 0)),
        .. new[] { -18,
            42 }.SelectMany(x => new Piece[] { new(Ellipse(x, -66, 26, 18, (x - 12) * 0.3), Side: (3, 2)),
                new(Ellipse(x, -66, 18, 11.6, (x - 12) * 0.3), c3, Side: (2, 2), Shine: [$"{x - 10},-66,0 {x - 4},-72,2 {x + 4},-73,0"]) }),
        new(Box(7, -71, 10, 8), Side: None),
    ]);

    void WingedCirclet() => Hat(33, [.. HeadWing(-1), .. HeadWing(1), new(hairBand, Side: (2, 1)), Badge(4, 13, -79, 8, c3)]);

    void GoldLaurel() => Hat(38, [.. new[] { 0, 1 }.SelectMany(side => Enumerable.Range(0, 8).SelectMany(i =>
    {
        // The two branches climb from 196 and 344 degrees and stop at 263.2 and 276.8. The ellipse
        // at 13,-82 fills the gap left at the top.
        var a = (side == 0 ? 196 + i * 9.6 : 344 - i * 9.6) * Math.PI / 180;
        // The lean changes sign with the side and grows by 7 degrees a step, from 30 to 79, so the
        // leaves tip over towards the middle.
        double x = 13 + 78 * Math.Cos(a), y = -36 + 46 * Math.Sin(a), lean = side == 0 ? 30 + i * 7 : -30 - i * 7;
        return (Piece[])
        [
            new(Moved(Turned(Shape("0,3! 6,-8 0,-23! -5,-8"), lean - 26), x, y), Side: (1.4, 0.6),
                Ink: [Moved(Turned(Ribbon("0,1,.5 0,-16,0"), lean - 26), x, y)]),
            new(Moved(Turned(Shape("0,3! 6,-8 0,-21! -5,-8"), lean + 34), x, y), Side: (1.4, 0.6)),
        ];
    })), new(Ellipse(13, -82, 7), c3, Side: (1.6, 1.2), Shine: ["9,-84,0 11,-87,1 14,-87.6,0"])]);

    void StarHairBand() =>
        Hat(39, [new(hairBand, Side: (2, 1)), Badge(0, 40, -78, 10, c3), Badge(0, 78, -46, 9, c3), Badge(0, 62, -66, 16)]);

    /// <summary>
    /// Both ribbon tails start at x 90 and come first, so that the ellipse at 91,-35 covers their
    /// roots as a knot.
    /// </summary>
    void BrowBand() => Hat(52, [
        new(Ribbon("90,-36,4 110,-36,6 128,-22,0")), new(Ribbon("90,-34,4 102,-18,6 108,4,0")),
        new("-66,-44! -30,-57 12,-61 56,-57 90,-42! 91,-28! 56,-43 12,-47 -30,-43 -68,-30!", Side: (4, 0)), new(Ellipse(91, -35, 7)),
        Badge(11, 4, -54, 5.6, c3),
    ]);

    void SmallCrown() => Hat(61, [
        new("22,-84! 16,-118! 34,-104! 48,-124! 54,-100! 76,-106! 62,-72! 44,-82", Side: (4, 1)), Cord("22,-86,3 44,-84,3 62,-74,3", c3),
        Bead(16, -119, 3.6, c3), Bead(48, -125, 3.6, c3), Bead(77, -107, 3.6, c3),
    ]);

    void BowHairBand() => Hat(64, [new(hairBand, c3, Side: (2, 1)), .. Bow(58, -76, 2.1, 28)]);
}
