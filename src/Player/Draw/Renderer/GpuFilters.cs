using System.Numerics;
using Plumiver.Engine;
using Mode = Plumiver.Engine.Shine;

namespace Plumiver.Player;

/// <summary>
/// Blurs, glows and drop shadows on the graphics card, for objects on the stage. Other filters are passed over.
/// </summary>
static class GpuFilters
{
    const int LargestWindow = 255;

    /// <summary>Applies the filters one after the other. Takes the picture, and answers with the one that the caller now owns.</summary>
    /// <param name="scale">Pixels of the picture for a length of 1 in a filter.</param>
    public static Texture Apply(Gpu gpu, Texture picture, AsArray filters, float scale)
    {
        for (int i = 0; i < filters.length; i++)
        {
            if (Apply(gpu, picture, filters[i].As<AsObject>(), scale) is not { } filtered) continue;
            picture.Dispose();
            picture = filtered;
        }
        return picture;
    }

    static Texture? Apply(Gpu gpu, Texture picture, AsObject? filter, float scale)
    {
        switch (filter)
        {
            case BlurFilter blur:
                using (var soft = Soften(gpu, picture, blur.blurX * scale, blur.blurY * scale, blur.quality))
                {
                    var result = gpu.Rent(picture.Width, picture.Height);
                    gpu.Copy(soft, result);
                    return result;
                }

            case GlowFilter glow:
                return Light(gpu, picture, glow.color, glow.alpha, glow.blurX * scale, glow.blurY * scale, glow.strength, glow.quality,
                    default, ModeOf(glow.inner, glow.knockout, hideObject: false));

            case DropShadowFilter shadow:
                var (sin, cos) = Math.SinCos(shadow.angle * Math.PI / 180);
                var shift = new Vector2((float)(cos * shadow.distance * scale / picture.Width), (float)(sin * shadow.distance * scale / picture.Height));
                return Light(gpu, picture, shadow.color, shadow.alpha, shadow.blurX * scale, shadow.blurY * scale, shadow.strength, shadow.quality,
                    shift, ModeOf(shadow.inner, shadow.knockout, shadow.hideObject));

            default:
                return null;
        }
    }

    static Mode ModeOf(bool inner, bool knockout, bool hideObject) =>
        inner ? knockout ? Mode.InnerKnockout : Mode.Inner
        : hideObject ? Mode.Alone
        : knockout ? Mode.Knockout
        : Mode.Under;

    static Texture Light(Gpu gpu, Texture picture, uint color, double alpha, double blurX, double blurY, double strength, int quality, Vector2 shift, Mode mode)
    {
        using var blurred = Soften(gpu, picture, blurX, blurY, quality);
        var result = gpu.Rent(picture.Width, picture.Height);
        var colour = new Colour((color >> 16 & 255) / 255f, (color >> 8 & 255) / 255f, (color & 255) / 255f, (float)alpha);
        gpu.Shine(picture, blurred, result, colour, shift, (float)strength, mode);
        return result;
    }

    /// <summary>A blurred copy; a strong blur is made at half the size, where nobody sees the difference.</summary>
    static Texture Soften(Gpu gpu, Texture picture, double blurX, double blurY, int quality)
    {
        int reduction = Math.Min(blurX, blurY) >= 4 ? 2 : 1;
        int width = Math.Max(1, picture.Width / reduction), height = Math.Max(1, picture.Height / reduction);
        int across = Window(blurX / reduction), down = Window(blurY / reduction);

        var soft = gpu.Rent(width, height);
        gpu.Copy(picture, soft);
        for (int pass = 0; pass < Math.Max(1, quality); pass++)
        {
            if (across > 1) soft = Box(gpu, soft, across, pass, new(1f / width, 0));
            if (down > 1) soft = Box(gpu, soft, down, pass, new(0, 1f / height));
        }
        return soft;
    }

    public static int Window(double blur) => (int)Math.Clamp(Math.Round(blur), 1, LargestWindow);

    // the odd texel of an even window lies after the centre in one pass and before it in the next, so that the picture stays in place
    static Texture Box(Gpu gpu, Texture picture, int taps, int pass, Vector2 step)
    {
        int first = -((taps - 1) / 2) - (pass % 2 == 1 && taps % 2 == 0 ? 1 : 0);
        var result = gpu.Rent(picture.Width, picture.Height);
        gpu.Blur(picture, result, step, first, taps);
        picture.Dispose();
        return result;
    }
}
