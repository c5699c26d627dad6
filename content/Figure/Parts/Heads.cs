/*
 * Draws the bare head in five jaw shapes and ten blushes that are laid over it as separate
 * entries. Describe registers both groups; Skulls loops over the jaws table, while Blushes
 * composes its entries from small local helpers for cheeks and strokes. Skull is the shared piece:
 * it closes a jaw with a common crown, and Blushes uses one such head to trim its cheeks. Layers
 * in an entry are painted in order, so lines and strokes follow the colour beneath them.
 */
using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Head skins and blushes, on the head grid: 0,0 lies between the eyes, the face looks a little to the left.</summary>
sealed class Heads : Category
{
    /// <summary>1 soft, 2 round, 3 pointed, 4 broad, 5 small.</summary>
    static readonly string[] jaws =
    [
        "-51,-22 -51.5,-6 -50,11 -43.5,27 -29,40.5 -11,46.5 7,44 28,35.5 44,21.5 53,4",
        "-51,-22 -52,-6 -52,13 -46,31 -30,43 -10,46.5 10,44.5 33,35 48,19 53,4",
        "-51,-22 -51,-6 -49,10 -41.5,26.5 -26,41.5 -10,48.4 5,44.6 25,34 43,20 53,4",
        "-51,-22 -52,-6 -51.5,14 -47,30 -34,42 -12,45.4 8,44.4 30,39 48,24 53,4",
        "-51,-22 -50.4,-6 -47,9 -39,24 -26,36.6 -12,44.4 4,42 22,33 41,20 53,4",
    ];

    /// <summary>
    /// The chin counts from 1 to 5; anything else is outside the table and throws. Each jaw must
    /// start at -51,-22 and end at 53,4, because the four crown points added here close the head
    /// between those two.
    /// </summary>
    public static SKPath Skull(int chin) => Shape($"{jaws[chin - 1]} 62,-18 52,-56 10,-72 -36,-56");

    public override void Describe() => AddAll(Skulls, Blushes);

    void Skulls()
    {
        // Ear and hollow do not depend on the jaw, so they are made once for all five.
        SKPath ear = Shape("54,-12 63,-15 68.5,-7 66,6 58,13 50,9"), hollow = Shape("57,-7! 62,-10 64.5,-5 62,2 57.5,6 60,-1");
        for (var chin = 1; chin <= jaws.Length; chin++)
        {
            // The ear is cut out of the head's line and, further down, the head out of the ear's
            // line, so no line crosses the skin where the two join.
            var skull = Skull(chin);
            var outline = Cut(Rim(skull, 1.5), ear);
            // The box keeps the side shade to the part below y = 8, so the brow and the upper
            // cheeks stay free of it.
            Add($"headskin/{chin}",
            [
                new("c1", Join(skull, ear)),
                new("shade", [Meet(Side(skull, 2.4, 4), Box(-60, 8, 110, 60)), Cut(hollow, skull)], like: "skinshade"),
                new("noselight", Ellipse(-4.3, 15.1, 2.1, 2.7), SkinLight, 0.7), // a dark skin swallows the line
                new("nose", Ribbon("-6.4,14.4,0 -7.8,17.2,.5 -5,18.2,0"), "#b04a48", 0.75),
                .. SkinLine(outline, Cut(Rim(ear, 1.3), skull), Ribbon("56,-6,0 61,-10.4,.45 64.4,-5.6,.1")),
            ]);
        }
    }

    void Blushes()
    {
        // Cheek trims itself to this head; strokes, freckles, hearts and whiskers are not trimmed
        // and must be placed inside the face.
        var slim = Skull(3); // a blush fits every chin
        // The strength falls from a in the middle to 0, so the patch has no hard rim: a = 0.5
        // gives 0.5, 0.4 and 0.
        Layer Cheek(double x, double y, double w, double h, double a) =>
            new("cheek", Meet(Ellipse(x, y, w, h), slim), "#ff5f63", fade: Fade.Around(x, y, w, h, a, a * 0.8, 0));
        // The right cheek is slightly larger, as the face is turned to the left.
        Layer[] Cheeks(double a) => [Cheek(-37, 21, 11.5, 7.4, a), Cheek(32, 21.4, 13, 7.6, a)];
        // A stroke leans left as it falls and thickens on the way: x = -43 at y = 19.4 runs from
        // -41.7,19.4 to -44.1,24.6.
        SKPath[] Strokes(double y, params double[] xs) => [.. xs.Select(x => Ribbon($"{x + 1.3},{y},.3 {x - 1.1},{y + 5.2},.5"))];

        Add("blush/1", Cheeks(0.5)); // soft
        Add("blush/2", [.. Cheeks(0.55), new("strokes", Strokes(19.4, -43, -39, -35, 30, 34, 38), "#dc4656", 0.7)]); // with strokes
        Add("blush/3", // across the nose
            [.. Cheeks(0.7), Cheek(-3, 17, 34, 7, 0.42),
                new("strokes", [.. Strokes(18.6, -41, -36, -31, 28, 33, 38), .. Strokes(13.2, -8, -3, 2)], "#dc4656", 0.6)]);
        (double, double)[] freckles = [(-42, 20), (-37, 23), (-33, 19.6), (-29, 23.4), (-15, 16), (5, 16.4), (25, 23), (30, 19.6),
            (34.6, 23.4), (39.4, 20)];
        // The ten freckles form one layer, so they share a colour and a strength.
        Add("blush/4", [.. Cheeks(0.34), new("freckles", freckles.Select(f => Ellipse(f.Item1, f.Item2, 1, 0.85)), "#a8543c", 0.62)]);
        Add("blush/5", [new("strokes", [.. Strokes(18, -45, -40, -35, -30, 26, 31, 36, 41)], "#e0485c", 0.75)]); // strokes alone
        Add("blush/6", [Cheek(-36, 23, 15, 10, 0.6), Cheek(31, 23.4, 17, 10.4, 0.6)]); // large and round
        Add("blush/7", [Cheek(-3, 8, 52, 24, 0.5), .. Cheeks(0.6),
            new("strokes", Strokes(19, -42, -37, -32, 28, 33, 38), "#dc4656", 0.6)]); // the whole face
        Add("blush/8", [new("hearts", [Heart(-38, 21, 0.9), Heart(33, 21, 1)], "#ff6f8d", 0.85)]);
        Add("blush/9", [Cheek(-3, 16, 13, 8, 0.75), .. Cheeks(0.3)]); // a cold nose
        Add("blush/10", [new("whiskers", Ribbons("-31,18,.7 -45,15,0", "-31,22,.7 -46,22,0", "-31,26,.7 -44,29,0", "26,18,.7 42,14,0",
            "26,22,.7 43,22,0", "26,26,.7 41,30,0"), "#6a3040", 0.8)]);
    }
}
