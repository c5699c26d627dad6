using System.Numerics;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>Clips whose frames are computed.</summary>
static class Motion
{
    /// <summary>
    /// Every frame lists the same things in the same order, and they stay the same objects: code can hold on to them,
    /// and playing the clip allocates nothing. What a frame doesn't show is <see cref="Faded"/> to nothing.
    /// </summary>
    public static Clip Animate(string @class, int frames, Func<int, Frame> show, params (string Name, int Frame)[] labels)
    {
        var clip = new Clip(@class, frames);
        for (int frame = 1; frame <= frames; frame++) clip[frame] = [.. show(frame).Select((thing, n) => thing with { Depth = n + 1 })];
        clip.Labels.AddRange(labels);
        return clip;
    }

    /// <summary>Frame N shows the Nth of them.</summary>
    public static Clip Switch(string @class, params Placed[] looks) =>
        Animate(@class, looks.Length, frame => [.. looks.Select((look, n) => look.ShownIf(n + 1 == frame))]);

    /// <summary>How far a frame is on the way between two others, from 0 to 1.</summary>
    public static float Progress(int frame, int first, int last) => Math.Clamp((frame - first) / (float)(last - first), 0, 1);

    /// <summary>Fast at first, then settling.</summary>
    public static float Ease(float t) => 1 - (1 - t) * (1 - t);

    /// <summary>From nearly nothing to 1, a little beyond it on the way.</summary>
    public static float Pop(float t) => Math.Max(0.01f, 1 + 2.7f * MathF.Pow(t - 1, 3) + 1.7f * MathF.Pow(t - 1, 2));

    public static Placed Faded(this Placed thing, float opacity) =>
        opacity <= 0 ? Park(thing) : thing with { Tint = thing.Tint with { Alpha = opacity } };

    public static Placed ShownIf(this Placed thing, bool shown) => shown ? thing : Park(thing);

    /// <summary>Turned clockwise about the origin.</summary>
    public static Placed Turned(this Placed thing, float degrees) =>
        thing with { Matrix = thing.Matrix * Matrix3x2.CreateRotation(float.DegreesToRadians(degrees)) };
}
