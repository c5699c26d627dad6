using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Ears, horns, flowers and what else sits on the hair.</summary>
sealed partial class Wardrobe
{
    /// <summary>What grows out of the hair ends here, without a line.</summary>
    static readonly SKPath scalp = Ellipse(13, -10, 71, 74);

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
        double M(double x) => far ? 26 - x : x;
        var all = Ribbon($"{M(-34)},-66,10 {M(-50)},-88,9.4 {M(-57)},-112,6.4 {M(-45)},-131,0", true);
        Line Ring(double a, double b, double c, double d) => Ribbon($"{M(a - 3)},{b},0 {M((a + c) / 2)},{(b + d) / 2 + 2.4},.6 {M(c + 3)},{d},0");
        return
        [
            Grow(all, side: (far ? 4 : 3, 0), ink: [Ring(-49, -83, -34, -92), Ring(-57, -97, -42, -101)]),
            new(Meet(all, Box(-90, -150, 200, 40)), c3, Side: (2, 0), Drop: None),
        ];
    }

    static Piece[] Flower(double x, double y, double r, double turn = 0) =>
    [
        .. new[] { 0, 72, 144, 216, 288 }.Select(a => new Piece(
            Moved(Turned(Sized(Shape("0,0! -5.4,-5 -5,-10.6 0,-12! 5,-10.6 5.4,-5"), r / 12), a + turn), x, y),
            Side: (1, 1), Drop: (0.4, 0.8), Ink: [Moved(Turned(Ribbon($"0,0,.4 0,{-r * 0.5},0"), a + turn), x, y)])),
        new(Ellipse(x, y, r * 0.24), gold, Side: (0.6, 0.6)),
    ];

    void HeadOrnaments()
    {
        // 1 cat's ears
        Cloth("other/1", edge: 0, pieces: [
            .. Ear("-62,-40! -72,-88 -60,-122! -34,-110 -4,-78! -20,-50!", "-50,-50! -59,-90 -54,-109! -38,-99 -20,-78! -30,-50!",
                "-42,-62,4 -47,-82,3.4 -51,-97,0", "-30,-66,4 -37,-82,3 -42,-94,0"),
            .. Ear("86,-40! 100,-86 90,-121! 64,-110 32,-78! 46,-50!", "76,-50! 88,-88 83,-108! 66,-99 47,-78! 56,-50!",
                "71,-62,4 76,-82,3.4 81,-97,0", "58,-66,4 65,-82,3 71,-94,0"),
        ]);
        // 2 horns
        Cloth("other/2", edge: 0, pieces: [.. Horn(false), .. Horn(true)]);
        // 3 flowers
        Cloth("other/3", [
            new(On: c3, Fill: "70,-50! 82,-44 96,-46! 90,-34 76,-34 66,-42", Side: (1.4, 1), Ink: ["70,-46,.4 80,-40,.4 90,-42,0"]),
            new(On: c3, Fill: "52,-74! 48,-86 54,-98! 64,-90 66,-76 60,-68", Side: (1.4, 1), Ink: ["56,-74,.4 56,-84,.4 55,-92,0"]),
            .. Flower(78, -62, 17, 12), .. Flower(58, -60, 11, 40), .. Flower(84, -42, 10),
        ]);
        // 4 halo
        Cloth("other/4", [new(Cut(Ellipse(14, -118, 43, 12.4), Ellipse(14, -119, 33, 5)), Side: (0, 2), Shine: ["-24,-120,0 -14,-125,1.2 4,-127.4,0"])], edge: 1.2);
    }
}
