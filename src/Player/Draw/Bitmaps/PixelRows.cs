using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Plumiver.Player;

/// <summary>Work on rows of pixels of four bytes, alpha last.</summary>
static class PixelRows
{
    /// <summary>Multiplies colours by alpha, rounding down.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Premultiply(ReadOnlySpan<byte> straight, Span<byte> into)
    {
        var from = PixelWords.Of(straight);
        var to = PixelWords.Of(into)[..from.Length];
        var alphas = Vector128.Create(0xFF000000);
        int i = 0;
        while (i < from.Length)
        {
            // most pixels are clear or opaque, and so are their neighbours
            if (i <= from.Length - 4)
            {
                var pixels = Vector128.Create(from[i..]);
                if ((pixels & alphas) == alphas)
                {
                    pixels.CopyTo(to[i..]);
                    i += 4;
                    continue;
                }
                if ((pixels & alphas) == Vector128<uint>.Zero)
                {
                    to.Slice(i, 4).Clear();
                    i += 4;
                    continue;
                }
            }
            int end = Math.Min(i + 4, from.Length);
            for (; i < end; i++) to[i] = Premultiply(from[i]);
        }
    }

    static uint Premultiply(uint pixel)
    {
        uint alpha = pixel >> 24;
        return Scaled(pixel & 255, alpha) | Scaled(pixel >> 8 & 255, alpha) << 8 | Scaled(pixel >> 16 & 255, alpha) << 16 | alpha << 24;
    }

    // channel * alpha / 255, rounded down, without dividing
    static uint Scaled(uint channel, uint alpha)
    {
        uint product = channel * alpha;
        return product + (product >> 8) + 1 >> 8;
    }

    /// <summary>Words 0xAARRGGBB with straight alpha, as scripts hold them, to premultiplied bytes.</summary>
    public static void FromArgb(ReadOnlySpan<uint> argb, Span<byte> into)
    {
        into = into[..(argb.Length * 4)];
        PixelWords.SwapRedBlue(argb, PixelWords.Of(into));
        Premultiply(into, into);
    }

    /// <summary>Lays premultiplied pixels, red first, over words 0xAARRGGBB with straight alpha.</summary>
    public static void Over(ReadOnlySpan<uint> drawn, Span<uint> argb)
    {
        for (int i = 0; i < argb.Length; i++)
        {
            uint top = drawn[i], alpha = top >> 24;
            if (alpha == 0) continue;

            uint under = argb[i], rest = (under >> 24) * (255 - alpha), sum = alpha + rest / 255;
            argb[i] = sum << 24
                | Mix(top & 255, under >> 16 & 255) << 16
                | Mix(top >> 8 & 255, under >> 8 & 255) << 8
                | Mix(top >> 16 & 255, under & 255);

            uint Mix(uint above, uint below) => Math.Min(255, (below * rest / 255 + above * 255) / sum);
        }
    }

    /// <summary>Makes each block of two by two pixels one, their mean. Width and height are even.</summary>
    public static void Halve(ReadOnlySpan<byte> pixels, int width, Span<byte> into)
    {
        int stride = width * 4;
        for (; pixels.Length >= 2 * stride; pixels = pixels[(2 * stride)..], into = into[(stride / 2)..])
            HalveRow(pixels[..stride], pixels.Slice(stride, stride), into);
    }

    // first needed for large images, which would be slow until the runtime has found out that it pays to optimise this
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void HalveRow(ReadOnlySpan<byte> upper, ReadOnlySpan<byte> lower, Span<byte> into)
    {
        int x = 0;
        for (; x <= upper.Length - 16; x += 16)
        {
            Vector128<byte> a = Vector128.Create(upper[x..]), b = Vector128.Create(lower[x..]);
            var left = Vector128.WidenLower(a) + Vector128.WidenLower(b);
            var right = Vector128.WidenUpper(a) + Vector128.WidenUpper(b);
            var sum = Vector128.Create(left.GetLower(), right.GetLower()) + Vector128.Create(left.GetUpper(), right.GetUpper());
            var mean = sum + Vector128.Create((ushort)2) >> 2;
            Vector128.Narrow(mean, mean).GetLower().CopyTo(into[(x / 2)..]);
        }
        for (; x < upper.Length; x += 8)
            for (int c = 0; c < 4; c++)
                into[x / 2 + c] = (byte)(upper[x + c] + upper[x + c + 4] + lower[x + c] + lower[x + c + 4] + 2 >> 2);
    }

    /// <summary>Makes each block of so many pixels a side one pixel: the mean of those inside the image.</summary>
    /// <param name="pixels">Borrowed from <see cref="Buffers"/>; they go back, and the answer is borrowed in their place.</param>
    public static (byte[] Pixels, int Width, int Height) Shrink(byte[] pixels, int width, int height, int side)
    {
        int columns = (width + side - 1) / side, rows = (height + side - 1) / side;
        var small = Buffers.Rent<byte>(columns * rows * 4);
        for (int row = 0; row < rows; row++)
        {
            int top = row * side, bottom = Math.Min(top + side, height);

            // halving is what nearly everyone asks for, and whole blocks of it go many at a time
            int done = side == 2 && bottom - top == 2 ? width / 2 : 0;
            if (done > 0)
                HalveRow(pixels.AsSpan(top * width * 4, done * 8), pixels.AsSpan((top + 1) * width * 4), small.AsSpan(row * columns * 4));

            for (int column = done; column < columns; column++)
            {
                int left = column * side, right = Math.Min(left + side, width);
                int r = 0, g = 0, b = 0, a = 0, count = (right - left) * (bottom - top);
                for (int y = top; y < bottom; y++)
                {
                    foreach (uint pixel in PixelWords.Of(pixels.AsSpan((y * width + left) * 4, (right - left) * 4)))
                    {
                        r += (int)(pixel & 255);
                        g += (int)(pixel >> 8 & 255);
                        b += (int)(pixel >> 16 & 255);
                        a += (int)(pixel >> 24);
                    }
                }
                var to = small.AsSpan((row * columns + column) * 4, 4);
                to[0] = (byte)(r / count);
                to[1] = (byte)(g / count);
                to[2] = (byte)(b / count);
                to[3] = (byte)(a / count);
            }
        }
        Buffers.Return(pixels);
        return (small, columns, rows);
    }
}
