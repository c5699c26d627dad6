using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Plumiver.Player;

/// <summary>
/// The smaller copies of an image that is drawn reduced. They are made before it goes to the GPU: software OpenGL would compile a
/// program for each kind of texture first, and the game would stand still meanwhile.
/// </summary>
static class Mipmaps
{
    /// <summary>Makes the next smaller copy: each side is half as long, rounded down.</summary>
    public static void Halve(byte[] pixels, int width, int height, byte[] into)
    {
        int columns = Math.Max(1, width / 2), rows = Math.Max(1, height / 2), stride = width * 4;
        bool even = width % 2 == 0 && height % 2 == 0;
        Rows.Each(rows, width * height, y =>
        {
            var row = into.AsSpan(y * columns * 4, columns * 4);
            if (even) PixelRows.Halve(pixels.AsSpan(2 * y * stride, 2 * stride), width, row);
            else Spread(PixelWords.Of(pixels.AsSpan(0, height * stride)), width, height, y, rows, PixelWords.Of(row));
        });
    }

    /// <summary>Spreads an odd number of pixels over the row evenly: to drop the last would shift the image a little with each copy.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Spread(ReadOnlySpan<uint> pixels, int width, int height, int y, int rows, Span<uint> row)
    {
        float across = width / (float)row.Length, down = height / (float)rows, top = y * down, bottom = Math.Min(top + down, height);
        for (int x = 0; x < row.Length; x++)
        {
            float left = x * across, right = Math.Min(left + across, width);
            var sum = Vector128.Create(0.5f);
            for (int fromY = (int)top; fromY < bottom; fromY++)
            {
                float part = (Math.Min(fromY + 1, bottom) - Math.Max(fromY, top)) / (across * down);
                for (int fromX = (int)left; fromX < right; fromX++)
                    sum += Channels(pixels[fromY * width + fromX]) * (part * (Math.Min(fromX + 1, right) - Math.Max(fromX, left)));
            }
            var mean = Vector128.ConvertToInt32(sum).AsByte();
            row[x] = Vector128.Shuffle(mean, Vector128.Create((byte)0, 4, 8, 12, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0)).AsUInt32().ToScalar();
        }
    }

    static Vector128<float> Channels(uint pixel) =>
        Vector128.ConvertToSingle(Vector128.WidenLower(Vector128.WidenLower(Vector128.CreateScalar(pixel).AsByte())).AsInt32());
}
