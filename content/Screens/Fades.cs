using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>
/// What covers the stage for a moment between screens. Code counts their frames, so those stay as they are;
/// all are clear when they rest, and only the blocking ones take a press.
/// </summary>
static class Fades
{
    // so faint a picture can't be pressed; the placement makes it opaque
    const int Faint = 15;

    // one colour needs few pixels, and the title has to wait for them
    const int Stretch = 10;
    static readonly Drawing sheet = Round(-1, -1, 87, 52, 0, SKColors.White.WithAlpha(Faint));

    static Placed Cover(float opacity) => ((Placed)sheet).At(0, 0, Stretch) with
    {
        Tint = new(0, 0, 0, opacity * 255 / Faint, 255, 221, 236),
    };

    static Clip Fade(string @class, int frames, Func<int, float> opacity)
    {
        var clip = new Clip(@class, frames);
        for (int frame = 1; frame <= frames; frame++) clip[frame] = opacity(frame) <= 0 ? [] : [Cover(opacity(frame))];
        return clip;
    }

    /// <summary>Opens a screen: from "start", covered, to clear.</summary>
    public static readonly Clip Start = MakeStart();
    static Clip MakeStart()
    {
        var clip = Fade("bigfasde_5", 8, frame => frame == 1 ? 0 : (8 - frame) / 6f);
        clip.Labels.Add(("start", 2));
        return clip;
    }

    /// <summary>Leaves the title.</summary>
    public static readonly Clip Out = Fade("fadeouut_4816", 9, frame => (frame - 1) / 8f);

    /// <summary>A short cover from frame 3 on.</summary>
    public static readonly Clip Short = Fade("fade_4942", 10, frame => frame < 3 ? 0 : (9 - frame) / 6f);

    /// <summary>Eleven frames, clear on the first and the last. In between it takes all presses: the place behind it is changing.</summary>
    public static Clip Blocking(string @class, Func<int, float> opacity)
    {
        const int Frames = 11;
        var clip = new Clip(@class) { [1] = [], [Frames] = [] };
        for (int frame = 2; frame < Frames; frame++) clip[frame] = [Cover(opacity(frame)), Area("", 0, 0, 850, 500)];
        return clip;
    }

    /// <summary>Uncovers a rectangle; its last frame is clear.</summary>
    public static Clip Over(string @class, int frames, float x, float y, float width, float height)
    {
        const int Lasting = 7;
        var clip = new Clip(@class, frames);
        for (int frame = 1; frame < Lasting; frame++)
            clip[frame] = [Cover(1 - frame / (float)Lasting).At(Stretch, Stretch).At(x, y, width / 870, height / 520)];
        clip[Lasting] = [];
        return clip;
    }

    /// <summary>The ripple of a tap, which nobody sees.</summary>
    public static readonly Clip Ripple = new("clickcircleani_4", 11) { [1] = [] };
}
