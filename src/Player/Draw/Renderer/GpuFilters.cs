using System.Numerics;
using Plumiver.Engine;
using Mode = Plumiver.Engine.ShineMode;

namespace Plumiver.Player;

/// <summary>
/// Blurs, glows and drop shadows on the GPU, for objects on the stage. Other filters are passed over.
/// </summary>
static class GpuFilters
{
    const int LargestWindow = 255;

    /// <summary>Applies the filters one after the other. Takes the texture, and answers with the one that the caller now owns.</summary>
    /// <param name="scale">Pixels of the texture for a length of 1 in a filter.</param>
    public static Texture Run(Gpu gpu, Texture texture, AsArray filters, float scale)
    {
        for (int i = 0; i < filters.length; i++)
        {
            if (One(gpu, texture, filters[i].As<AsObject>(), scale) is not { } filtered) continue;
            texture.Dispose();
            texture = filtered;
        }
        return texture;
    }

    static Texture? One(Gpu gpu, Texture texture, AsObject? filter, float scale)
    {
        if (filter is BlurFilter blur)
        {
            using var soft = Soft(gpu, texture, blur.blurX * scale, blur.blurY * scale, blur.quality);
            var result = gpu.Rent(texture.Width, texture.Height);
            gpu.Copy(soft, result);
            return result;
        }
        return Shine.Of(filter, scale) is { } shine ? Light(gpu, texture, shine) : null;
    }

    static Texture Light(Gpu gpu, Texture texture, Shine shine)
    {
        var mode = shine switch
        {
            { Inner: true, Knockout: true } => Mode.InnerKnockout,
            { Inner: true } => Mode.Inner,
            { HideObject: true } => Mode.Alone,
            { Knockout: true } => Mode.Knockout,
            _ => Mode.Under,
        };
        var bgr = Channels.Of(shine.Rgb) / 255;
        var colour = new Colour(bgr[2], bgr[1], bgr[0], (float)shine.Alpha);
        var shift = new Vector2((float)(shine.ShiftX / texture.Width), (float)(shine.ShiftY / texture.Height));

        using var blurred = Soft(gpu, texture, shine.BlurX, shine.BlurY, shine.Quality);
        var result = gpu.Rent(texture.Width, texture.Height);
        gpu.Shine(texture, blurred, result, colour, shift, (float)shine.Strength, mode);
        return result;
    }

    /// <summary>A blurred copy, which may be smaller.</summary>
    static Texture Soft(Gpu gpu, Texture texture, double blurX, double blurY, int quality)
    {
        int reduction = FilterPixels.Reduction(blurX, blurY);
        int width = Math.Max(1, texture.Width / reduction), height = Math.Max(1, texture.Height / reduction);
        int across = Window(blurX / reduction), down = Window(blurY / reduction);

        var soft = gpu.Rent(width, height);
        gpu.Copy(texture, soft);
        for (int pass = 0; pass < Math.Max(1, quality); pass++)
        {
            if (across > 1) soft = Box(gpu, soft, across, pass, new(1f / width, 0));
            if (down > 1) soft = Box(gpu, soft, down, pass, new(0, 1f / height));
        }
        return soft;
    }

    public static int Window(double blur) => Math.Min(FilterPixels.Window(blur), LargestWindow);

    // the odd texel of an even window lies after the centre in one pass and before it in the next, so that the texture stays in place
    static Texture Box(Gpu gpu, Texture texture, int taps, int pass, Vector2 step)
    {
        int first = -((taps - 1) / 2) - (pass % 2 == 1 && taps % 2 == 0 ? 1 : 0);
        var result = gpu.Rent(texture.Width, texture.Height);
        gpu.Blur(texture, result, step, first, taps);
        texture.Dispose();
        return result;
    }
}
