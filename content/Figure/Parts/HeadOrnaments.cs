/*
 * Draws the head ornaments filed under other/1 to other/38, on a grid whose middle line is x = 13.
 * Describe leads: Originals hands over twenty hand-drawn methods, a loop adds a numbered run of
 * trinkets, and Adorn adds the frames between them. A hand-drawn method gives Cloth its key and a
 * list of pieces, and later pieces lie over earlier ones, so whatever hides a joint must come
 * last. Ears and horns go through Grow, which cuts fill and outline at the shared scalp ellipse,
 * and those sets pass edge 0. Things that hang, float or are pinned on are plain pieces that skip
 * this cut.
 */
using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Ears, horns, flowers and what else sits on the hair.</summary>
sealed partial class HeadOrnaments : Category
{
    /// <summary>What grows out of the hair ends here, without a line.</summary>
    static readonly SKPath scalp = Ellipse(13, -10, 71, 74);

    /// <summary>
    /// The fill loses what lies inside the scalp. The outline is taken from the uncut fill, so the
    /// new edge along the scalp gets no line of its own, and what Stroke(scalp, 3) covers is
    /// removed as well. Without a side given, the shading offset is (4, 0).
    /// </summary>
    static Piece Grow(SKPath fill, string on = c1, (double X, double Y)? side = null, Line[]? ink = null) =>
        new(Cut(fill, scalp), on, ink, side ?? (4, 0), None, Outline: Cut(Rim(fill, 1.5), Stroke(scalp, 3)));

    /// <summary>An animal's ear with tufts of fur.</summary>
    static Piece[] Ear(string outer, string inner, params string[] tufts) =>
    [
        Grow(Shape(outer)),
        Grow(Shape(inner), c3, (3, -2)),
        .. tufts.Select(t => new Piece(Cut(Ribbon(t), scalp), white).Flat),
    ];

    /// <summary>A horn with a pale tip; the far one is mirrored.</summary>
    static Piece[] Horn(bool far)
    {
        // The far horn is mirrored about x = 13: the foot at -34 lands on 26 + 34 = 60. Heights
        // stay as they are.
        double M(double x) => far ? 26 - x : x;
        // Each triple is x, y and the thickness there, so the horn thins from 10 at the foot to 0
        // at the tip.
        var all = Ribbon($"{M(-34)},-66,10 {M(-50)},-88,9.4 {M(-57)},-112,6.4 {M(-45)},-131,0", true);
        // A groove runs from one edge of the horn to the other, 3 past each end, with its middle
        // lowered by 2.4 so that it sags. Ring(-49, -83, -34, -92) goes from -52,-83 through
        // -41.5,-85.1 to -31,-92.
        Line Ring(double a, double b, double c, double d) =>
            Ribbon($"{M(a - 3)},{b},0 {M((a + c) / 2)},{(b + d) / 2 + 2.4},.6 {M(c + 3)},{d},0");
        // The tip is the same ribbon met with a box from y = -150 to -110. The box reaches from x
        // = -90 to 110, so it serves the near and the far horn alike.
        return
        [
            Grow(all, side: (far ? 4 : 3, 0), ink: [Ring(-49, -83, -34, -92), Ring(-57, -97, -42, -101)]),
            new(Meet(all, Box(-90, -150, 200, 40)), c3, Side: (2, 0), Drop: None),
        ];
    }

    /// <summary>Horns drawn as ribbons, on both sides.</summary>
    static IEnumerable<Piece> Twice(string[] horns, (double X, double Y) side, params string[] rings) =>
        new[] { (Func<string, string>)(t => t), Mirrored }
            .SelectMany(way => horns.Select(h => new Piece(Ribbon(way(h)), Side: side, Ink: [.. rings.Select(r => (Line)way(r))])));

    /// <summary>
    /// The three steps use separate numbers: 1 to 20, then 27 to 38, then 21 to 26. A new ornament
    /// needs a number outside these.
    /// </summary>
    public override void Describe()
    {
        // These carry their keys in their own methods, so their order in the list does not number
        // them.
        Originals();
        // A trinket is built inside the lambda, when Cloth asks for its pieces. Set shifts it from
        // its own middle to HairMiddle, with no turn and at scale 1.
        foreach (var (frame, trinket) in Numbered("27-38", Trinkets.All))
            Cloth($"other/{frame}", () => Set(HairMiddle, 0, 0, 1, trinket()));
        // Frames 21 to 26 are not drawn here; Adorn gets the range and the place they are meant
        // for.
        Adorn("other", "21-26", 1.2, Adorned.InHair);
    }

    /// <summary>
    /// A drawing method has to be named here to be registered, as nothing else in the class calls
    /// it.
    /// </summary>
    void Originals() => AddAll(
        CatEars, CurvedHorns, HairFlowers, Halo, FoxEars, RabbitEars, BearEars, DogEars, Antlers, SingleHorn, RamHorns, Feelers,
        HairFeather, HairButterfly, Cherries, Sprout, HairClips, SmallHorns, SideBows, RainCloud);

    /// <summary>
    /// The strings for an ear are its outer shape, its inner shape and then the tufts. The tufts
    /// are cut at the scalp too, since they start as low as y = -62. The two ears are drawn
    /// separately and are not exact mirrors.
    /// </summary>
    void CatEars() => Cloth("other/1", edge: 0, pieces: [
        .. Ear("-62,-40! -72,-88 -60,-122! -34,-110 -4,-78! -20,-50!", "-50,-50! -59,-90 -54,-109! -38,-99 -20,-78! -30,-50!",
            "-42,-62,4 -47,-82,3.4 -51,-97,0", "-30,-66,4 -37,-82,3 -42,-94,0"),
        .. Ear("86,-40! 100,-86 90,-121! 64,-110 32,-78! 46,-50!", "76,-50! 88,-88 83,-108! 66,-99 47,-78! 56,-50!",
            "71,-62,4 76,-82,3.4 81,-97,0", "58,-66,4 65,-82,3 71,-94,0"),
    ]);

    /// <summary>
    /// Both horns come from one set of coordinates, so a change in Horn moves the pair together.
    /// </summary>
    void CurvedHorns() => Cloth("other/2", edge: 0, pieces: [.. Horn(false), .. Horn(true)]);

    /// <summary>
    /// The two leaves come first, so that the blossoms lie over their inner ends.
    /// </summary>
    void HairFlowers() => Cloth("other/3", [
        new(On: c3, Fill: "70,-50! 82,-44 96,-46! 90,-34 76,-34 66,-42", Side: (1.4, 1), Ink: ["70,-46,.4 80,-40,.4 90,-42,0"]),
        new(On: c3, Fill: "52,-74! 48,-86 54,-98! 64,-90 66,-76 60,-68", Side: (1.4, 1), Ink: ["56,-74,.4 56,-84,.4 55,-92,0"]),
        .. Flower(78, -62, 17, 12), .. Flower(58, -60, 11, 40), .. Flower(84, -42, 10),
    ]);

    /// <summary>
    /// The hole's centre is 1 higher than the ring's, which makes the front of the band thicker:
    /// 6.4 at the back, 8.4 at the front.
    /// </summary>
    void Halo() =>
        Cloth("other/4",
            [new(Cut(Ellipse(14, -118, 43, 12.4), Ellipse(14, -119, 33, 5)), Side: (0, 2), Shine: ["-24,-120,0 -14,-125,1.2 4,-127.4,0"])],
            edge: 1.2);

    /// <summary>Fox, with dark tips.</summary>
    void FoxEars() => Cloth("other/5", edge: 0, pieces: [
        .. Ear("-60,-40! -84,-90 -78,-132! -44,-116 0,-80! -20,-50!", "-50,-52! -69,-92 -70,-116! -46,-104 -18,-80! -30,-52!",
            "-44,-62,4 -54,-84,3.4 -62,-102,0"),
        .. Ear("84,-40! 112,-88 108,-130! 72,-114 28,-80! 46,-50!", "74,-52! 98,-90 100,-114! 74,-102 46,-80! 56,-52!",
            "70,-62,4 82,-84,3.4 92,-102,0"),
        new(Meet(Shape("-84,-90 -78,-132! -44,-116 0,-80!"), Shape("-96,-100! -70,-108 -50,-126! -50,-150! -100,-150!")), dark, Side: None,
            Drop: None),
        new(Meet(Shape("28,-80! 72,-114 108,-130! 112,-88"), Shape("124,-98! 98,-106 78,-124! 78,-150! 124,-150!")), dark, Side: None,
            Drop: None),
    ]);

    /// <summary>
    /// Without tuft strings an ear is just its outer and inner piece.
    /// </summary>
    void RabbitEars() => Cloth("other/6", edge: 0, pieces: [
        .. Ear("-40,-60! -56,-110 -46,-160 -24,-166 -8,-130 0,-76!", "-32,-66! -44,-112 -37,-146 -27,-150 -16,-126 -10,-76!"),
        .. Ear("62,-60! 82,-104 78,-158 54,-166 34,-132 24,-76!", "54,-66! 71,-106 68,-146 57,-150 42,-128 34,-76!"),
    ]);

    /// <summary>
    /// The feet at y = -52 and -70 lie inside the scalp and are cut off by Grow, so they need not
    /// follow the hair.
    /// </summary>
    void BearEars() => Cloth("other/7", edge: 0, pieces: [
        .. Ear("-62,-52! -78,-92 -48,-118 -14,-100 -8,-70!", "-52,-58! -64,-88 -46,-105 -24,-92 -20,-66!"),
        .. Ear("88,-52! 104,-92 74,-119 40,-101 34,-70!", "78,-58! 90,-88 72,-106 50,-93 46,-66!"),
    ]);

    /// <summary>
    /// These flaps hang beside the head down to y = 8 and 10, so they must not go through Grow,
    /// which would cut away what lies within the scalp. The inner pieces have a thinner line and no
    /// drop.
    /// </summary>
    void DogEars() => Cloth("other/8", edge: 1.3, pieces: [
        new("-46,-74! -74,-72 -92,-40 -90,-2 -76,8 -62,-14 -54,-50!", Side: (3, 1)),
        new("-60,-62! -78,-44 -82,-14 -74,-4 -66,-20 -58,-48!", c3, Side: (2, 0), Drop: None, Line: 0.7),
        new("72,-74! 102,-72 120,-40 118,0 104,10 90,-12 80,-50!", Side: (4, 1)),
        new("86,-62! 106,-44 110,-12 102,-2 94,-18 86,-48!", c3, Side: (2, 0), Drop: None, Line: 0.7),
    ]);

    /// <summary>
    /// Twice turns the three branches into six pieces: the whole near side first, then the mirrored
    /// one.
    /// </summary>
    void Antlers() => Cloth("other/9", edge: 1.2, pieces: [
        .. Twice(["-24,-84,5 -40,-112,4.6 -42,-140,0", "-36,-106,3.6 -60,-116,3.4 -72,-138,0", "-40,-122,3 -28,-134,2.6 -26,-150,0"],
            (2, 0)),
    ]);

    /// <summary>
    /// The three grooves shorten as the horn narrows, from 31 wide to 24 to 17. The stars float
    /// clear of the scalp, so they are plain pieces with a thin line.
    /// </summary>
    void SingleHorn() => Cloth("other/10", edge: 0, pieces: [
        Grow(Shape("0,-78! 10,-120 20,-158! 28,-118 32,-78!"), side: (5, 0),
            ink: ["0,-92,0 16,-96,.8 31,-104,0", "4,-108,0 16,-112,.8 28,-120,0", "9,-124,0 17,-128,.8 26,-136,0"]),
        new(Star(46, -92, 7), c3, Side: (1, 0.6), Line: 0.6), new(Star(-16, -92, 5), c3, Side: (1, 0.6), Line: 0.6),
    ]);

    /// <summary>
    /// Twice gives all the rings to each ribbon it makes, which works here because a side has a
    /// single ribbon. Shapes and rings are mirrored, but the side offset is passed on unchanged to
    /// both horns.
    /// </summary>
    void RamHorns() => Cloth("other/11", edge: 1.3, pieces: [
        .. Twice(["-40,-74,13 -74,-88,12 -96,-62,11 -88,-32,9 -66,-32,6 -68,-46,0"], (3, 2),
            ["-60,-92,0 -64,-84,.8 -56,-70,0", "-80,-88,0 -80,-76,.8 -68,-70,0", "-102,-72,0 -90,-66,.8 -84,-70,0",
                "-102,-48,0 -90,-50,.8 -82,-56,0", "-88,-24,0 -82,-34,.8 -80,-42,0"]),
    ]);

    /// <summary>
    /// The stalks are mirrored by Twice but the knobs are placed by hand, so keep them in step: 26
    /// + 44 = 70.
    /// </summary>
    void Feelers() => Cloth("other/12", edge: 1, pieces: [
        .. Twice(["-4,-88,2 -20,-112,1.8 -40,-128,1.6"], (0.8, 0)), new(Ellipse(-44, -131, 8), c3, Side: (2, 1)),
        new(Ellipse(70, -131, 8), c3, Side: (2, 1)),
    ]);

    /// <summary>
    /// The ribbon is written out twice, for the feather and for its tip above y = -110; change both
    /// together. The gold bead comes last and covers the foot of the quill.
    /// </summary>
    void HairFeather() => Cloth("other/13", edge: 1.2, pieces: [
        new(Ribbon("74,-50,3 92,-84,10 88,-122,9 70,-148,0", true), Side: (3, 0),
            Ink: ["75,-50,.8 88,-90,.6 74,-138,0", "96,-96,0 90,-92,.5", "80,-108,0 86,-102,.5"]),
        new(Meet(Ribbon("74,-50,3 92,-84,10 88,-122,9 70,-148,0", true), Box(40, -150, 80, 40)), c3, Side: (2, 0), Drop: None),
        new(Ellipse(74, -50, 5), gold, Side: (1, 0.6)),
    ]);

    /// <summary>
    /// The wings meet near x = 67, and the dark body painted after them hides their roots.
    /// </summary>
    void HairButterfly() => Cloth("other/14", edge: 1.1, pieces: [
        new("66,-66! 50,-92 34,-92 32,-74 46,-62!", Side: (1.6, 1)), new("68,-66! 84,-94 102,-94 104,-76 88,-62!", Side: (2, 1)),
        new("64,-62! 46,-60 42,-46 54,-44!", c3, Side: (1, 0.6)), new("70,-62! 90,-60 94,-46 80,-44!", c3, Side: (1.4, 0.6)),
        new(Ribbon("67,-72,2 67,-48,1.6"), dark, Side: None), new(Ribbon("66,-72,.6 60,-82,.5"), dark, Line: 0.2, Side: None),
        new(Ribbon("68,-72,.6 74,-82,.5"), dark, Line: 0.2, Side: None),
    ]);

    /// <summary>
    /// The stalks end at y = -50 and -48, just inside the cherries, which are painted later and
    /// cover the ends.
    /// </summary>
    void Cherries() => Cloth("other/15", edge: 1, pieces: [
        new(Ribbon("72,-74,.9 62,-62,.9 58,-50,.9"), c3, Line: 0.3, Side: None),
        new(Ribbon("72,-74,.9 80,-62,.9 80,-48,.9"), c3, Line: 0.3, Side: None),
        new("72,-74! 84,-86 98,-82! 90,-72", c3, Side: (1, 0.6)),
        new(Ellipse(57, -43, 9), Side: (2, 1.6), Shine: ["52,-45,0 54,-48,1 57,-49.4,0"]),
        new(Ellipse(80, -41, 9), Side: (2, 1.6), Shine: ["75,-43,0 77,-46,1 80,-47.4,0"]),
    ]);

    /// <summary>
    /// Both leaves start at y = -110, over the top of the stem, so they follow it in the list.
    /// </summary>
    void Sprout() => Cloth("other/16", edge: 1, pieces: [
        new(Ribbon("14,-88,1.8 13,-104,1.6 15,-112,1.4"), c3, Side: None),
        new("14,-110! -6,-112 -26,-126! -22,-140 2,-132 14,-114!", Side: (1.6, 1), Ink: ["12,-112,.5 -8,-126,0"]),
        new("15,-110! 34,-112 56,-124! 52,-140 28,-132 15,-114!", Side: (2.4, 1), Ink: ["17,-112,.5 38,-126,0"]),
    ]);

    /// <summary>
    /// The second clip is the first one moved by (4, -10).
    /// </summary>
    void HairClips() => Cloth("other/17", edge: 0.9, pieces: [
        new(Ribbon("34,-56,2.4 58,-44,2.4"), Side: (0.8, 0.4)), new(Ribbon("38,-66,2.4 62,-54,2.4"), c3, Side: (0.8, 0.4)),
        new(Star(72, -64, 9), gold, Side: (1.4, 0.8)),
    ]);

    /// <summary>
    /// The right horn mirrors the left point by point with 26 - x, for example -26 to 52. The side
    /// offsets 3 and 4 match those in Horn.
    /// </summary>
    void SmallHorns() => Cloth("other/18", edge: 0, pieces: [
        Grow(Shape("-36,-72! -38,-98 -26,-114! -16,-98 -8,-84!"), side: (3, 0)),
        Grow(Shape("62,-72! 64,-98 52,-114! 42,-98 34,-84!"), side: (4, 0)),
    ]);

    /// <summary>
    /// The bows stand at mirrored places and lean opposite ways, by -34 and 34. The knots share
    /// their centres and come last to lie on top.
    /// </summary>
    void SideBows() => Cloth("other/19", [
        .. Bow(-52, -66, 1.6, -34), .. Bow(78, -66, 1.7, 34), new(Ellipse(-52, -66, 3), c3, Side: None, Line: 0.6),
        new(Ellipse(78, -66, 3), c3, Side: None, Line: 0.6),
    ], edge: 1.1);

    /// <summary>
    /// The drops come before the cloud, so the middle one tucks its tip beneath it. For x = 10 a
    /// drop is 10,-112 13.4,-103 10,-99 6.6,-103.
    /// </summary>
    void RainCloud() => Cloth("other/20", [
        .. new[] { -14, 10, 34 }.Select(x =>
            new Piece(Shape($"{x},-112! {x + 3.4},-103 {x},-99 {x - 3.4},-103"), c3, Side: (0.8, 0.4), Line: 0.6)),
        new(Cloud((-18, -130, 13), (0, -140, 16), (24, -140, 17), (44, -129, 13), (12, -126, 16)), Side: (3, 3)),
    ], edge: 1.1);
}
