/*
 * Draws the hair that hangs behind the body, in three styles with one Hair call each. The first
 * mass covers the head and shoulders and the rest hang from it as strands or braids. The two long
 * styles share the Shoulders outline, while the braided one has a shorter outline of its own.
 */
using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Back hair, behind the body.</summary>
sealed partial class Wardrobe
{
    static readonly (double, double, double, double) behind = (8, 46, 76, 92);
    const string Shoulders = "-50,-40! -64,0 -64,50 -50,90! 10,96 76,92! 92,50 90,0 74,-40!";

    void BackHair()
    {
        // 1 long and straight
        Hair("backhair/1", deep: behind, tips: (50, 172), masses: [
            Shoulders,
            "6,30,18 4,90,18 -2,140,13 6,172,0",
            "-20,20,17 -30,86,17 -36,134,13 -28,162,0",
            "36,20,18 44,90,18 42,138,14 56,168,0",
            "-42,0,16 -58,66,16 -62,116,12 -54,146,0",
            "62,0,17 80,70,17 80,122,13 96,152,0",
        ]);
        // 2 long waves
        Hair("backhair/2", deep: behind, tips: (50, 166), masses: [
            Shoulders,
            "8,30,18 18,76,18 4,116,16 16,148,10 6,166,0",
            "-18,20,17 -18,70,17 -38,108,15 -26,140,10 -42,160,0",
            "38,20,18 56,74,18 42,114,16 60,146,10 50,168,0",
            "-42,0,16 -52,50,16 -72,90,14 -58,122,10 -76,142,0",
            "62,0,17 88,52,17 76,96,15 96,128,10 86,152,0",
        ]);
        // 3 two braids over the shoulders' line, with bows
        Hair("backhair/3", deep: behind, tips: (60, 160), tie: [.. Bow(-68, 134, 0.8, 6), .. Bow(95, 136, 0.8, -6)], masses: [
            "-44,-40! -60,0 -64,40 -40,46! 10,40 62,48! 88,40 86,0 70,-40!",
            .. Braid(-60, 36, -1.4),
            .. Braid(86, 38, 1.4),
            "-69,132,6 -72,144,8 -70,160,0",
            "95,134,6 99,146,8 97,164,0",
        ]);
    }

    /// <summary>A braid that hangs down from x, y, thinner towards its end.</summary>
    static IEnumerable<Mass> Braid(double x, double y, double lean, int plaits = 6, double width = 12) => Enumerable.Range(0, plaits).SelectMany(i =>
    {
        // Each plait sits 16 lower and is 0.8 narrower than the one before. With the six plaits
        // used here the last starts 80 below y, at width 8: the left braid goes from (-60, 36) to
        // (-67, 116). The bow and the loose end are placed by hand just below, so they must move
        // if plaits, lean or start change. The width reaches 0 at the sixteenth plait.
        var (px, py, w) = (x + lean * i, y + i * 16, width - i * 0.8);
        return (Mass[])
        [
            new($"{px - w},{py - 4} {px - w * 0.9},{py + 8} {px},{py + 14} {px + w * 0.5},{py + 4} {px},{py - 6}", Side: (2, 1)),
            new($"{px + w},{py + 2} {px + w * 0.9},{py + 14} {px},{py + 20} {px - w * 0.5},{py + 10} {px},{py}", Side: (2, 1)),
        ];
    });
}
