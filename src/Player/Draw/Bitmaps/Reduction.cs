using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Plumiver.Player;

/// <summary>Makes a smaller copy of an image from its rows, as they come: each pixel of the copy is the mean of those that it covers.</summary>
public sealed class Reduction
{
    readonly int fullWidth, fullHeight, width, height;
    readonly uint[] copy;

    /// <summary>For each column, the sum over the rows of the copy's present row: colours times alpha, and alpha. None where nothing shrinks.</summary>
    readonly Vector128<float>[] sums = [];
    int row, y;

    /// <param name="longestSide">The most pixels that the copy has on a side.</param>
    public Reduction(int fullWidth, int fullHeight, int longestSide)
    {
        (this.fullWidth, this.fullHeight) = (fullWidth, fullHeight);
        (width, height) = SizeWithin(fullWidth, fullHeight, longestSide);
        copy = GC.AllocateUninitializedArray<uint>(width * height);
        if ((width, height) != (fullWidth, fullHeight)) sums = new Vector128<float>[fullWidth];
    }

    /// <summary>The size of a copy that keeps its proportions; the image's own if no side is longer.</summary>
    public static (int Width, int Height) SizeWithin(int width, int height, int longestSide)
    {
        long longest = Math.Max(width, height);
        return longest <= longestSide ? (width, height)
            : (Math.Max(1, (int)(width * (long)longestSide / longest)), Math.Max(1, (int)(height * (long)longestSide / longest)));
    }

    /// <summary>Takes the next row.</summary>
    public void Add(ReadOnlySpan<uint> pixels)
    {
        if (sums.Length == 0)
        {
            pixels[..width].CopyTo(copy.AsSpan(row++ * width));
            return;
        }

        // where the row lies between two of the copy, it counts for both in part
        double end = (row + 1.0) * fullHeight / height;
        float inside = (float)Math.Min(1, end - y++);
        AddUp(pixels, sums, inside);
        if (y < end) return;

        Finish((float)fullHeight / height);
        if (inside < 1 && row < height) AddUp(pixels, sums, 1 - inside);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void AddUp(ReadOnlySpan<uint> pixels, Span<Vector128<float>> sums, float weight)
    {
        for (int x = 0; x < sums.Length; x++)
        {
            // colours count by their alpha, or clear pixels would darken the edges
            uint pixel = pixels[x], alpha = pixel >> 24;
            if (alpha != 0) sums[x] += Channels.Of(pixel | 0xFF000000) * (weight * alpha);
        }
    }

    /// <summary>Writes a row of the copy, and begins the next.</summary>
    void Finish(float rows)
    {
        double across = (double)fullWidth / width;
        var to = copy.AsSpan(row++ * width, width);
        for (int x = 0; x < to.Length; x++)
        {
            double left = x * across, right = Math.Min(fullWidth, left + across);
            int first = (int)left, last = Math.Min(fullWidth - 1, (int)right);
            var sum = sums[first] * (float)(Math.Min(first + 1, right) - left);
            for (int i = first + 1; i < last; i++) sum += sums[i];
            if (last > first) sum += sums[last] * (float)(right - last);

            float alpha = sum.GetElement(3) / 255;
            to[x] = alpha == 0 ? 0 : Channels.ToPixel(Vector128.MinNative(
                (sum / alpha).WithElement(3, alpha / (rows * (float)across)) + Vector128.Create(0.5f), Vector128.Create(255f)));
        }
        Array.Clear(sums);
    }

    /// <summary>The copy, once all rows have been taken.</summary>
    public DecodedImage Copy => new(width, height, copy);
}
