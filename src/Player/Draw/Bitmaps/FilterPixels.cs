using System.Runtime.Intrinsics;

namespace Plumiver.Player;

/// <summary>Blur, glow and drop shadow on the processor, for pixels as <see cref="BitmapData"/> holds them.</summary>
public static class FilterPixels
{
    /// <summary>How many pixels beyond its object a filter reaches.</summary>
    public static int Padding(AsObject? filter, double scale) => filter switch
    {
        GlowFilter f => Reach(f.blurX, f.blurY, f.quality, 0, scale),
        BlurFilter f => Reach(f.blurX, f.blurY, f.quality, 0, scale),
        DropShadowFilter f => Reach(f.blurX, f.blurY, f.quality, f.distance, scale),
        _ => 0,
    };

    public static int Reach(double blurX, double blurY, int quality, double distance, double scale) =>
        (int)Math.Ceiling((Math.Abs(distance) + Math.Max(blurX, blurY) * 0.5 * Math.Max(1, quality)) * scale) + 1;

    /// <summary>How many pixels a blur of some length averages.</summary>
    public static int Window(double blur) => Math.Max(1, (int)Math.Round(blur));

    /// <summary>By how much an image may shrink before it is blurred: in a strong blur nobody sees the difference.</summary>
    internal static int Reduction(double blurX, double blurY) => Math.Min(blurX, blurY) >= 4 ? 2 : 1;

    /// <summary>Filters an image in place; a filter that isn't computed here leaves it alone.</summary>
    /// <param name="scale">Pixels a unit of the filter's lengths.</param>
    public static void Apply(uint[] pixels, int w, int h, AsObject? filter, double scale)
    {
        if (w < 1 || h < 1) return;

        if (filter is BlurFilter f) Blur(pixels, w, h, Window(f.blurX * scale), Window(f.blurY * scale), f.quality);
        else Shine.Of(filter, scale)?.Apply(pixels, w, h);
    }

    static void Blur(uint[] pixels, int w, int h, int nx, int ny, int quality)
    {
        // colours count by their alpha, or clear pixels would darken the edges
        using var plane = new BoxPlane(w, h, channels: 4);
        Rows.Each(h, w * h, y => Weigh(pixels.AsSpan(y * w, w), BoxPlane.Pixels(plane.Row(y))));
        plane.Soften(nx, ny, quality);
        Rows.Each(h, w * h, y => Unweigh(BoxPlane.Pixels(plane.Row(y)), pixels.AsSpan(y * w, w)));
    }

    /// <summary>Splits pixels into blue, green and red, each times alpha, and alpha.</summary>
    static void Weigh(ReadOnlySpan<uint> pixels, Span<ulong> samples)
    {
        // away from the edges, neighbours are alike
        uint last = 0;
        ulong sample = 0;
        for (int i = 0; i < pixels.Length; i++)
        {
            if (pixels[i] != last) (last, sample) = (pixels[i], Weigh(pixels[i]));
            samples[i] = sample;
        }
    }

    static ulong Weigh(ulong pixel)
    {
        // sixteen bits apart, the three colours take one multiplication
        ulong alpha = pixel >> 24;
        return (pixel & 0xFF | (pixel & 0xFF00) << 8 | (pixel & 0xFF0000) << 16) * alpha | alpha << 48;
    }

    static void Unweigh(ReadOnlySpan<ulong> samples, Span<uint> pixels)
    {
        // away from the edges, neighbours are alike
        ulong last = 0;
        uint pixel = 0;
        for (int i = 0; i < pixels.Length; i++)
        {
            if (samples[i] != last) (last, pixel) = (samples[i], Unweigh(samples[i]));
            pixels[i] = pixel;
        }
    }

    static uint Unweigh(ulong sample)
    {
        int alpha = (int)(sample >> 48);
        if (alpha == 0) return 0;

        // half a step more keeps a float from falling short of a whole number
        var weighted = Vector128.ConvertToSingle(Vector128.WidenLower(Vector128.CreateScalarUnsafe(sample).AsUInt16()).AsInt32());
        var colours = Vector128.MinNative((weighted + Vector128.Create(0.5f)) / alpha, Vector128.Create(255f));
        return Channels.ToPixel(colours) & 0xFFFFFF | (uint)alpha << 24;
    }
}
