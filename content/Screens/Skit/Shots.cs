using System.Numerics;
using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>
/// Where the two speakers of a skit stand, and how large: five kinds of 25 shots, each five rows of five.
/// All leave room on the stage for both faces, and for two bubbles of three lines side by side.
/// </summary>
static class Shots
{
    /// <summary>From the feet to the top of such a bubble, and from its middle to its side, at size 1.</summary>
    const float Headroom = 404, HalfBubble = 88;

    const float Middle = 425;

    /// <param name="Feet">In close-ups far below the stage.</param>
    /// <param name="Tilt">In degrees, clockwise.</param>
    readonly record struct Spot(float X, float Feet, float Size, float Tilt = 0);

    readonly record struct Shot(Spot First, Spot Second)
    {
        public Shot Swapped => new(Second, First);
    }

    // the nearer somebody stands, the lower are the feet; beyond the stage they sink until the bubble fits
    static Spot At(float x, float size, float lower = 0) => new(x, Math.Max(330 + 135 * size, Headroom * size + 6) + lower, size);

    static float Leftmost(float size) => HalfBubble * size + 12;

    // the words keep clear of the button in the corner
    static float Rightmost(float size) => Math.Min(796 - 68 * size, 838 - HalfBubble * size);

    /// <summary>Two of one size: talking, side by side, far apart, on the left, on the right.</summary>
    static Shot[] Pairs(float size, float lower = 0)
    {
        float near = 2 * HalfBubble * size, left = Leftmost(size), right = Rightmost(size);
        float talking = Math.Min(105 + 48 * size, right - Middle);
        Shot Pair(float first, float second) => new(At(first, size, lower), At(second, size, lower));
        return
        [
            Pair(Middle - talking, Middle + talking), Pair(Middle - near / 2, Middle + near / 2), Pair(left, right),
            Pair(left, left + near), Pair(right - near, right),
        ];
    }

    /// <summary>One in front, one behind: the first in front and then the second, apart and then close; last the first from the right.</summary>
    static Shot[] Depths(float near, float far)
    {
        float gap = HalfBubble * (near + far) + 10, left = Leftmost(near) + 30, right = Rightmost(near) - 20;
        return
        [
            new(At(left, near), At(660, far, -20)), new(At(190, far, -20), At(right, near)),
            new(At(left + 50, near), At(left + 50 + gap, far, -20)), new(At(right - 50 - gap, far, -20), At(right - 50, near)),
            new(At(right, near), At(190, far, -20)),
        ];
    }

    static Shot Leaning(float size, float first, float second) => new(Lean(Talking(size).First, first), Lean(Talking(size).Second, second));

    // about the neck, so that the face stays where it was
    static Spot Lean(Spot spot, float degrees) =>
        spot with { X = spot.X - 250 * spot.Size * MathF.Sin(degrees * MathF.PI / 180), Feet = spot.Feet + 10 * spot.Size, Tilt = degrees };

    static Shot Talking(float size) => Pairs(size)[0];

    static readonly Shot[] all =
    [
        // far
        .. Pairs(0.88f), .. Pairs(0.8f, -30), .. Pairs(0.8f, 40), .. Pairs(0.7f, -50), .. Pairs(0.7f, 45),

        // normal
        .. Pairs(1), .. Pairs(1.08f), .. Pairs(1.16f), .. Pairs(1.16f, 70), .. Pairs(1.28f, 30),

        // close-up
        .. Pairs(1.4f), .. Pairs(1.52f), .. Pairs(1.64f), .. Pairs(1.76f), .. Pairs(1.88f),

        // perspective
        .. Depths(1.1f, 0.75f), .. Depths(1.3f, 0.85f), .. Depths(1.5f, 1), .. Depths(1.7f, 0.8f), .. Depths(1.88f, 1.1f),

        // other: sides changed, one above the other, looking over the edge, leaning, on a slant
        .. new[] { 0.8f, 1, 1.2f, 1.5f, 1.85f }.Select(size => Talking(size).Swapped),
        new(At(260, 0.8f, -105), At(590, 0.8f, 45)), new(At(260, 0.8f, 45), At(590, 0.8f, -105)),
        new(At(270, 1.1f, -25), At(580, 1.1f, 150)), new(At(270, 1.1f, 150), At(580, 1.1f, -25)), new(At(425, 0.75f, -120), At(170, 1.3f, 140)),
        .. Pairs(1.2f, 170),
        Leaning(0.9f, 8, -8), Leaning(0.9f, -8, 8), Leaning(1.3f, 8, -8), Leaning(1.3f, -8, 8), Leaning(1.7f, 6, -6),
        Leaning(1, 9, 9), Leaning(1, -9, -9), Leaning(1.4f, 9, 9), Leaning(1.4f, -9, -9), Leaning(1.8f, -6, -6),
    ];

    /// <summary>Both speakers, the nearer one in front. Figures are drawn looking left, so whoever stands on the left is mirrored.</summary>
    /// <param name="scale">Of the whole stage.</param>
    static IEnumerable<Placed> Stand(Shot shot, Thing first, Thing second, float scale = 1, float figure = 1) =>
        from speaker in new[] { (Spot: shot.First, Placed: Named("char1", first)), (Spot: shot.Second, Placed: Named("char2", second)) }
        orderby speaker.Spot.Size
        let spot = speaker.Spot
        let towardsOther = spot.X < Math.Max(shot.First.X, shot.Second.X) ? -1 : 1
        select speaker.Placed with
        {
            Matrix = Matrix3x2.CreateScale(spot.Size * figure * towardsOther, spot.Size * figure) * Matrix3x2.CreateRotation(spot.Tilt * MathF.PI / 180)
                * Matrix3x2.CreateTranslation(spot.X * scale, spot.Feet * scale),
        };

    // ---- in small ---------------------------------------------------------------------------------------

    public const float ThumbWidth = 122, ThumbHeight = 72, ThumbScale = ThumbWidth / 850;

    /// <summary>The size in which <see cref="Dolls"/> are drawn.</summary>
    public const float DollSize = 0.32f;

    /// <summary>The first speaker in pink, the second in blue: as placed, and mirrored.</summary>
    public static readonly Clip[] Dolls = [Doll(new(1, 0.8f, 0.88f)), Doll(new(0.76f, 0.93f, 1))];

    static Clip Doll(Tint tint)
    {
        Placed doll = Dressed.Plain(Figure.Shared.Mannequin).Coloured(tint).At(0, 0, DollSize);
        return new() { [1] = [doll], [2] = [doll.At(0, 0, -1, 1)] };
    }

    public static readonly Clip Thumbnail = MakeThumbnail();

    static Clip MakeThumbnail()
    {
        Placed ground = Window(0, 0, ThumbWidth, ThumbHeight,
            Round(0, 0, ThumbWidth, ThumbHeight, 0, SKColor.Parse("#FFFCFD")) + Round(0, 50, ThumbWidth, 22, 0, SKColor.Parse("#FBDDEE")));
        Placed rim = Seen(Round(0, 0, ThumbWidth, ThumbHeight, 7, Faint, 1.6f));
        var window = Area("", 0, 0, ThumbWidth, ThumbHeight) with { Masks = 2 };
        var button = Area("bt", 0, 0, ThumbWidth, ThumbHeight).Keep();

        var clip = new Clip("scennepicka_5150");
        foreach (var (index, shot) in all.Index())
            clip[index + 1] = [ground, window, .. Stand(shot, Dolls[0], Dolls[1], ThumbScale, ThumbScale / DollSize), rim, button];
        return clip;
    }

    // ---- on the stage ---------------------------------------------------------------------------------------

    public static readonly Clip Clip = MakeStage();

    static Clip MakeStage()
    {
        var holder = new Clip(Named("char", Class("character_11")));
        var clip = new Clip("charsmakkersscenes_5184") { [Counts.Shots + 1] = [] };
        for (int n = 1; n <= Counts.Shots; n++) clip[n] = [.. Stand(all[n - 1], holder, holder)];
        return clip;
    }
}
