using System.Runtime.InteropServices;
namespace Plumiver.Content;

/// <summary>
/// Most of a packed picture's bytes go to its antialiased edges, where hardly a pixel is like another. With 33 shades
/// instead of 256 an edge looks as smooth, and its pixels recur. Opaque fills and gradients, which would show bands, stay exact.
/// </summary>
static class EdgeShades
{
    const int Step = 8, LeastLeap = Step / 2;
    const uint Colour = 0x00FFFFFF, Alpha = 0xFF000000;

    /// <param name="rgba">Not premultiplied, the top row first.</param>
    public static byte[] Reduce(ReadOnlySpan<byte> rgba, int width)
    {
        byte[] reduced = rgba.ToArray();
        var from = MemoryMarshal.Cast<byte, uint>(rgba);
        var to = MemoryMarshal.Cast<byte, uint>(reduced.AsSpan());

        for (int i = width; i < from.Length - width; i++)
        {
            uint pixel = from[i], left = from[i - 1], right = from[i + 1];
            if (!LiesBetween(pixel, left, right) && !LiesBetween(pixel, from[i - width], from[i + width])) continue;

            // where a fill only fades out, its colour is cheaper to repeat than to change
            bool fades = pixel < Alpha && (((pixel ^ left) & Colour) == 0 || ((pixel ^ right) & Colour) == 0);
            to[i] = fades ? pixel & Colour | Rounded(pixel) & Alpha : Rounded(pixel);
        }
        RepeatFaintColours(to, width);
        return reduced;
    }

    // glows and veils: a neighbour's colour will do wherever the screen would be off by one level at most
    static void RepeatFaintColours(Span<uint> pixels, int width)
    {
        for (int i = width; i < pixels.Length; i++)
        {
            uint pixel = pixels[i];
            if (pixel is <= Colour or >= Alpha) continue;

            if (StandsFor(pixels[i - 1], pixel)) pixels[i] = pixels[i - 1] & Colour | pixel & Alpha;
            else if (StandsFor(pixels[i - width], pixel)) pixels[i] = pixels[i - width] & Colour | pixel & Alpha;
        }
    }

    static bool StandsFor(uint neighbour, uint pixel)
    {
        int alpha = (int)(pixel >> 24);
        for (int shift = 0; shift < 24; shift += 8)
            if (Math.Abs((byte)(neighbour >> shift) * alpha / 255 - (byte)(pixel >> shift) * alpha / 255) > 1) return false;
        return true;
    }

    static bool LiesBetween(uint pixel, uint before, uint after) => pixel != before && Leaps(before, pixel) && Leaps(pixel, after);

    static bool Leaps(uint from, uint to)
    {
        for (int shift = 0; shift < 32; shift += 8)
            if (Math.Abs((byte)(from >> shift) - (byte)(to >> shift)) >= LeastLeap) return true;
        return false;
    }

    static uint Rounded(uint pixel)
    {
        uint rounded = 0;
        for (int shift = 0; shift < 32; shift += 8)
            rounded |= (uint)Math.Min(255, ((byte)(pixel >> shift) + Step / 2) / Step * Step) << shift;
        return rounded;
    }
}
