/*
 * Builds a list of backdrops as Drawing values joined with +, the earlier terms lying beneath the
 * later ones. Each starts with Fall, which covers the 850 by 500 stage, and lays motifs over it
 * with Stack, Rows or Strewn. These take a function from a number to a Drawing; Strewn works
 * through Rows, and Rows through Stack. Motifs are drawn round the origin and put in place with At
 * and Turned, while scenery carries its own place.
 */
using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>Backgrounds of a few shapes, calm enough for any figure to stand before. All fill the stage, and may reach beyond it.</summary>
static class Patterns
{
    /// <summary>
    /// Reading this builds the drawings anew. Some entries rest on matching sums: the 18 rays are
    /// about 10 degrees wide and 20 apart, so gaps equal rays, and the diamonds, 84 by 120, touch
    /// at their tips because they take every other row of an 84 by 60 grid.
    /// </summary>
    public static IEnumerable<Drawing> All =>
    [
        Fall("#FFD9E8", "#FFB9D3") + Rows(64, 46, _ => Disc(0, 0, 12, Veiled(0.75f))),
        Fall("#FFF3B8", "#FFD08A") + Stack(18, n => Fill("M0 0L640 -56V56Z", Veiled(0.42f)).Turned(20 * n)).At(431, 250) + Spot,
        Fall("#1F2160", "#6A4FB0") + Strewn(60, 48, n => Sparkle(3 + n % 7 * 1.6f, Colour(n, "#FFE9A8", "#FFFFFF", "#FFC9EE"))) + Moon,
        Fall("#D5F7E8", "#A6E6D2") + Stack(20, n => Fill("M0 0H36L-464 500H-500Z", Veiled(0.5f)).At(72 * n, 0)),
        Fall("#9CD6FF", "#E9F7FF") + Rainbow + Cloud.At(90, 90, 0.5f)
            + Cloud.At(130, 444, 1.7f) + Cloud.At(730, 444, 1.7f) + Cloud.At(450, 510, 2.8f),
        Fall("#FF9DB8", "#F8729E") + Rows(96, 62, n => Heart(n % 2 == 0 ? Veiled(0.55f) : SKColor.Parse("#FFD3E0")).Turned(n % 3 * 14 - 14)),
        Fall("#FFFFFF", "#F4FAFF") + Stack(11, n => Round(80 * n, 0, 40, 500, 0, Check)) + Stack(7, n => Round(0, 80 * n - 10, 850, 40, 0, Check)),
        Fall("#7FE3E6", "#2A7FC4") + Stack(6, n => Fill("M0 0H54L-40 500H-170Z", Veiled(0.09f)).At(170 * n + 40, 0)) + Strewn(110, 84, Bubble),
        Fall("#E6D6FF", "#C4A8F2") + Rows(84, 60, n => n / Across(84) % 2 == 0 ? Diamond : Sparkle(9, Veiled(0.9f))),
        Fall("#A9C9F2", "#E8F2FF") + Hills("#DCE9FB", "#FFFFFF")
            + Strewn(84, 70, n => n % 3 == 0 ? Flake.Turned(n * 17) : Disc(0, 0, 2 + n % 4, White)),
        Fall("#FFFBF0", "#FFEFDC") + Strewn(56, 50, n => Confetti(n).Turned(n * 47)),
        Fall("#A8DEFF", "#F1FBE4") + Cloud.At(150, 120, 0.8f) + Cloud.At(720, 170, 0.6f) + Hills("#A9DD8E", "#84CC7C") + Daisies,
        Fall("#BFE3F5", "#BFE3F5") + Rows(100, 26, _ => Stack(4, n => Disc(0, 0, 52 - 11 * n, Colour(n, "#E9F7FD", "#A5D5EE")))),
        Fall("#FFE2C8", "#FFC2AE") + Rows(110, 70, n => Flower(Colour(n, "#FFFFFF", "#FF9FA8", "#FFF3D6")).At(0, 0, n % 2 == 0 ? 1.3f : 0.9f)),
        Fall("#FFFDF6", "#FBF5E6") + Stack(15, n => Line("M0 0H850", SKColor.Parse("#BBD6EE"), 1.4f).At(0, 56 + 31 * n))
            + Line("M92 0V500", SKColor.Parse("#F5A3B4"), 2) + Stack(6, n => Disc(40, 50 + 80 * n, 11, SKColor.Parse("#DDD3C4"))),
    ];

    // ---- laying out ------------------------------------------------------------------------------------------

    static Drawing Stack(int count, Func<int, Drawing> draw) => Drawing.Stack(Enumerable.Range(0, count).Select(draw));

    /// <summary>
    /// Enough places for a row shifted left by half a place to still pass the right edge: a step of
    /// 84 gives 10 + 3 = 13. The diamond pattern divides by this count to find its row.
    /// </summary>
    static int Across(float dx) => (int)(850 / dx) + 3;

    /// <summary>Rows over the whole stage, every other shifted by half a place.</summary>
    static Drawing Rows(float dx, float dy, Func<int, Drawing> draw)
    {
        int across = Across(dx);
        // The first row lies one step above the stage, and odd rows move left. With steps of 64
        // and 46 there are 16 columns and 13 rows; n = 17 is column 1 of row 1, at x = 0.5 * 64 =
        // 32, y = 0.
        return Stack(across * ((int)(500 / dy) + 3), n => draw(n).At((n % across - n / across % 2 / 2f) * dx, (n / across - 1) * dy));
    }

    /// <summary>The same, each a little off its place.</summary>
    public static Drawing Strewn(float dx, float dy, Func<int, Drawing> draw)
    {
        // The fixed seed gives the same scatter at each build. The motif receives a random number
        // from 0 to 999 and not its index, so it cannot work out its row.
        var random = new Random(5);
        return Rows(dx, dy, _ => draw(random.Next(1000)).At(dx * 0.7f * (random.NextSingle() - 0.5f), dy * 0.7f * (random.NextSingle() - 0.5f)));
    }

    /// <summary>The stage in a colour that changes downwards.</summary>
    public static Drawing Fall(string top, string bottom) => new(SKRect.Create(850, 500), canvas =>
    {
        // The gradient runs from 0 down to 500; the same colour twice makes a plain ground.
        using var fall = SKShader.CreateLinearGradient(default, new(0, 500), [SKColor.Parse(top), SKColor.Parse(bottom)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fall };
        canvas.DrawRect(0, 0, 850, 500, paint);
    });

    static SKColor Veiled(float opacity) => White.WithAlpha((byte)(255 * opacity));
    /// <summary>
    /// Goes round the list by remainder: 7 with three colours takes the second. It needs n of zero
    /// or more and at least one colour.
    /// </summary>
    static SKColor Colour(int n, params string[] turns) => SKColor.Parse(turns[n % turns.Length]);
    /// <summary>
    /// Alpha comes first in the eight digits: 5A is 90 of 255, so crossing stripes look darker
    /// where they overlap.
    /// </summary>
    static SKColor Check => SKColor.Parse("#5A8CC4F2");

    // ---- motifs, round the origin ------------------------------------------------------------------------------

    static Drawing Heart(SKColor colour) => Fill("M0 16C-30 -4 -14 -24 0 -9C14 -24 30 -4 0 16Z", colour);
    static Drawing Diamond => Fill("M0 -60L42 0L0 60L-42 0Z", Veiled(0.32f));
    static Drawing Flake => Stack(6, n => Line("M0 0V-11M-3 -9L0 -6L3 -9", White, 1.6f).Turned(60 * n));

    public static Drawing Flower(SKColor petals) =>
        Stack(5, n => Disc(0, -9, 6.5f, petals).Turned(72 * n)) + Disc(0, 0, 4.5f, SKColor.Parse("#FFC94D"));

    public static Drawing Cloud => Disc(-52, 8, 28, White) + Disc(-14, -12, 40, White) + Disc(30, -2, 32, White) + Round(-80, 6, 166, 38, 19, White);

    static Drawing Bubble(int n) =>
        (Disc(0, 0, 10, Veiled(0.16f)) + Disc(0, 0, 10, Veiled(0.6f), 0.9f) + Line("M-6.5 -2A7 7 0 0 1 -2 -6.5", White, 1.3f))
            .At(0, 0, 0.5f + n % 7 * 0.3f);

    static Drawing Confetti(int n)
    {
        var colour = Colour(n, "#FF9CC0", "#FFD36B", "#8FD3FF", "#9FE0B8", "#C4A8F2");
        return (n % 3) switch
        {
            0 => Disc(0, 0, 4.5f, colour),
            1 => Round(-9, -3, 18, 6, 2, colour),
            _ => Line("M-12 0Q-6 -9 0 0T12 0", colour, 3),
        };
    }

    // ---- scenery, at its place on the stage --------------------------------------------------------------------

    /// <summary>Light behind the figure.</summary>
    static Drawing Spot => Glow(560, 560, Veiled(0.7f)).At(431, 250);

    static Drawing Moon =>
        (Glow(260, 260, Veiled(0.3f)) + Fill("M14 -42A44 44 0 1 0 42 14A34 34 0 0 1 14 -42Z", SKColor.Parse("#FFF1C4"))).At(610, 96);

    /// <summary>
    /// The rings are 24 apart but 25 wide, so no ground shows between the bands.
    /// </summary>
    static Drawing Rainbow =>
        Stack(6, n => Disc(431, 450, 370 - 24 * n, Colour(n, "#FFA3B5", "#FFC99B", "#FFF0A8", "#B5EBB8", "#A5D2FF", "#CDB4F6"), 25));

    static Drawing Hills(string far, string near) =>
        Fill("M0 320Q150 250 340 330Q600 250 850 320V500H0Z", SKColor.Parse(far)) + Fill("M0 400Q430 320 850 400V500H0Z", SKColor.Parse(near));

    /// <summary>The nearer, the larger.</summary>
    static Drawing Daisies => Stack(26, n =>
    {
        // Steps of 37 wrapped at 90 scatter the depth: 0, 37, 74, 21, 58. It sets both height and
        // size, from 0.35 to about 0.75.
        float near = n * 37 % 90;
        return Flower(Colour(n, "#FFFFFF", "#FFC2D8", "#FFFFFF")).At(14 + 33 * n, 404 + near, 0.35f + near / 220);
    });
}
