/*
 * Maps the rig's frame numbers to poses: single stills first, then the moments of each animation
 * in turn. Stances yields these with the fitting each is drawn with, and Labels names the frames
 * where animations start. CloseUps writes its two frames into the rig directly, from one neutral
 * pose. First, StanceOf and Moment all take their bounds from animationEnds, so that table,
 * LoopStart and CloseUp have to agree.
 */
using System.Numerics;

namespace Plumiver.Content;

/// <summary>The rig's frames: stills first, then the animations one after the other, then two close-ups.</summary>
sealed partial class Figure
{
    public const int Stills = Tables.Stances.Stills;

    /// <summary>Animation n is this stance plus n.</summary>
    const int BeforeAnimations = Tables.Stances.LastStill;

    /// <summary>
    /// The last frame of animation n stands at index n - 1, in rising order.
    /// </summary>
    static readonly IReadOnlyList<int> animationEnds = Tables.Stances.AnimationEnds;

    /// <summary>Where the part begins that is repeated.</summary>
    const int LoopStart = 1409;

    const int CloseUp = 2840;

    static int First(int animation) => animation == 1 ? Stills + 1 : animationEnds[animation - 2] + 1;

    /// <summary>
    /// Counts the animations that have ended before the frame. With ends at 300 and 340, frame 300
    /// still gives BeforeAnimations + 1, and 301 gives BeforeAnimations + 2.
    /// </summary>
    public static int StanceOf(int frame) => frame <= Stills ? frame : BeforeAnimations + 1 + animationEnds.Count(end => end < frame);

    IEnumerable<(int Frame, Pose Pose, Fitting Fitting)> Stances()
    {
        for (var still = 1; still <= Stills; still++) yield return (still, Still(still), Fitting.For(Still(still)));
        for (var animation = 1; animation <= animationEnds.Count; animation++)
        {
            int first = First(animation);
            // All moments are worked out before the first is yielded, because the whole animation
            // shares one fitting made from all of them.
            Pose[] moments = [.. Enumerable.Range(first, animationEnds[animation - 1] - first + 1).Select(frame => Moment(animation, frame))];
            var fitting = Fitting.For(moments);
            foreach (var (i, pose) in moments.Index()) yield return (first + i, pose, fitting);
        }
    }

    /// <summary>A few frames of each animation.</summary>
    public IEnumerable<(string Name, int Frame)> Moments(int count) =>
        from animation in Enumerable.Range(1, animationEnds.Count)
        let length = (animationEnds[animation - 1] - First(animation)) / poses.Animation(animation).Rounds
        from i in Enumerable.Range(0, count)
        select ($"{animation} {poses.Animation(animation).Name}", First(animation) + length * i / count);

    IEnumerable<(string Label, int Frame)> Labels()
    {
        for (var animation = 1; animation <= animationEnds.Count; animation++) yield return ($"pose{animation}", First(animation));
        yield return ($"pose{Tables.Stances.TwoPartAnimation}loop", LoopStart);
        yield return ("break", CloseUp);
        yield return ("break2", CloseUp + 1);
    }

    Pose Still(int number) => poses.Still(number);

    Pose Moment(int animation, int frame)
    {
        var (movement, first, last) = (poses.Animation(animation), First(animation), animationEnds[animation - 1]);
        // Progress counts from the loop's start here, so earlier frames get a negative share; the
        // 1 added below lifts it above zero before the remainder is taken.
        if (animation == Tables.Stances.TwoPartAnimation) first = LoopStart;
        // With 2 rounds over frames 100 to 140, frame 110 gives 1.5 % 1 = 0.5, and 140 gives 0
        // again like frame 100, which closes the loop. First and last must differ, or 0 / 0 gives
        // NaN.
        return movement.At((1 + (double)movement.Rounds * (frame - first) / (last - first)) % 1);
    }

    /// <summary>The head alone, large; then the parts laid out apart. Children that don't show stand far to the left.</summary>
    void CloseUps(Clip rig, Child children)
    {
        Dictionary<string, Matrix3x2> large = new() { ["head"] = Scaled(2, 9, -90), ["backhair"] = Scaled(2, 9, -90) };
        Dictionary<string, Matrix3x2> apart = new()
        {
            ["head"] = Scaled(1, 0, -190), ["backhair"] = Scaled(1, 0, -190), ["body"] = Scaled(1.1f, 0, -70), ["belt"] = Scaled(1.1f, 0, -66),
            ["shoulder"] = Scaled(1.1f, 46, -130), ["handx"] = Scaled(1.1f, 46, -86), ["backshoulder"] = Scaled(1.1f, -46, -130),
            ["backhand"] = Scaled(1.1f, -46, -86),
            ["thigh"] = Scaled(1.1f, 24, -56), ["foot"] = Scaled(1.1f, 46, -58), ["backthigh"] = Scaled(1.1f, -24, -56),
            ["backfoot"] = Scaled(1.1f, -46, -58),
        };
        foreach (var (frame, shown) in new[] { (CloseUp, large), (CloseUp + 1, apart) })
        {
            var places = Stance(children, new Pose(), new(Drape.Hanging, 0));
            // The matrix replaces the one from the stance and isn't combined with it.
            rig[frame] = [.. places.Select(p => p with { Matrix = shown.GetValueOrDefault(p.Name, Scaled(1, -5000, 0)) })];
        }
    }

    static Matrix3x2 Scaled(float size, float x, float y) => new(size, 0, 0, size, x, y);
}
