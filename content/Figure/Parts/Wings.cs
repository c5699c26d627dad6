using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Wings: the near one, its root at 0,0; the far one is its mirror image.</summary>
sealed partial class Wardrobe
{
    void Wings()
    {
        // 1 feathers
        Cloth("wings/1", [
            .. new[] { (22, 44, 9.4), (42, 42, 10), (62, 34, 10.4), (80, 18, 10.4), (93, -4, 10.2), (100, -30, 9.6) }.Select((f, i) =>
                Feather(6 + i * 6, -2 - i * 8, f.Item1, f.Item2, f.Item3, 0.7, c3)),
            .. new[] { (16, 22, 8.4), (35, 20, 9), (52, 11, 9.2), (66, -5, 9), (75, -25, 8.6) }.Select((f, i) =>
                Feather(4 + i * 6, -6 - i * 8, f.Item1, f.Item2, f.Item3, 0.8, c1)),
            new("-2,3! -3,-12 8,-30 28,-48 54,-60 80,-62! 78,-50 66,-37 50,-24! 39,-21 31,-8! 19,-6 12,5!", Side: (2, 2), Shine: ["8,-24,0 28,-43,2 52,-54,0"]),
        ]);
        // 2 dragon
        Cloth("wings/2", [
            new(
                On: c3,
                Fill: "0,4! 10,-16 34,-40 62,-58! 78,-44 94,-22 100,0! 88,-8 76,-6 70,4! 62,-4 52,0 46,14! 38,4 26,6 18,18! 12,10 6,6",
                Side: (3, 2),
                Ink: ["62,-56,.7 74,-30,.6 70,2,0", "58,-54,.7 52,-26,.6 46,12,0", "52,-50,.7 30,-22,.6 19,15,0"]),
            new("-2,6! 4,-14 28,-42 58,-62! 60,-74! 67,-62 70,-54! 84,-42 97,-20 101,2! 88,-22 76,-36 63,-46! 40,-34 16,-10 6,8!",
                Side: (2, 1),
                Shine: ["10,-18,0 28,-37,1.2 50,-53,0"]),
        ]);
        // 3 fairy: the colours are thin enough to see through
        Gauze(3, "0,2! 4,-22 26,-56 62,-76 92,-70 96,-44 72,-14 36,2 8,6!", "2,0! 16,6 42,18 60,40 56,60 38,60 18,38 4,12!",
            "5,0,.7 34,-28,.6 78,-60,0", "18,-14,.6 30,-38,.5 54,-64,0", "26,-20,.6 52,-24,.5 80,-34,0", "5,5,.6 26,20,.5 46,50,0", "16,13,.5 32,20,.4 52,38,0");
    }

    static Piece Feather(double rootX, double rootY, double x, double y, double w, double root, string on) =>
        new(Ribbon($"{rootX},{rootY},{w * root} {x * 0.6 + 4},{y * 0.52 - 7},{w} {x},{y},0", true), on, Side: (2, 1));

    void Gauze(int frame, string above, string below, params string[] veins) => Draw($"wings/{frame}", () =>
    {
        var (upper, lower) = (Shape(above), Shape(below));
        return
        [
            new("c1", upper, alpha: 0.62),
            new("c3", lower, alpha: 0.62),
            new("glow", [upper, lower], "#ffffff", fade: Fade.Around(0, 0, 100, 90, 0.7, 0.3, 0)),
            new("shine", Ribbons("22,-48,0 42,-64,1.8 66,-69,0", "78,-36,0 68,-20,1.4 52,-10,0")),
            new("gchContour", Join([Rim(upper, 1.2), Rim(lower, 1.2), .. Ribbons(veins)])),
        ];
    });
}
