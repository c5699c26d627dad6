using System.Buffers;
using System.Runtime.InteropServices;
using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>Where a picture lies on an atlas page: texture points of its corners, and its size in stage units.</summary>
readonly record struct AtlasRegion(AtlasPage Page, float U0, float V0, float U1, float V1, float Width, float Height);

/// <summary>A large texture that holds many pictures, so that one run of polygons can show them all.</summary>
sealed class AtlasPage : IDisposable
{
    /// <summary>
    /// Four clear pixels around each picture, and every place a multiple of eight: then no pixel of the three smaller
    /// copies holds parts of two pictures, and even portraits have smooth edges.
    /// </summary>
    public const int Margin = 4, Mipmaps = 3, Grid = 1 << Mipmaps;

    // a little sharper than the card would choose
    const float Sharpness = -0.4f;

    readonly Texture texture;
    int shelfX, shelfY, shelfHeight;

    public AtlasPage(Gpu gpu, int size)
    {
        // each picture brings its margin, so the page needs no clearing
        texture = gpu.Rent(size, size, Mipmaps);
        Surface = new(texture, Filter.Mipmap, Sharpness: Sharpness);
    }

    /// <summary>What runs that show this page are drawn with.</summary>
    public Surface Surface { get; }

    public int Size => texture.Width;

    /// <summary>The build that used the page last, and how often it did.</summary>
    public int Stamp, Uses;

    /// <summary>The screen shows pictures of this page.</summary>
    public bool Presented;

    /// <summary>The longest side that a picture may have on a page of this size.</summary>
    public static int LargestOn(int size) => size - 2 * Margin;

    public void Touch(int stamp)
    {
        Uses = Stamp == stamp ? Uses + 1 : 1;
        Stamp = stamp;
    }

    /// <summary>Forgets all places; what lies there is covered piece by piece.</summary>
    public void Empty() => shelfX = shelfY = shelfHeight = 0;

    /// <summary>Puts a picture where there is room: premultiplied pixels, the top row first.</summary>
    public bool TryPut(ReadOnlySpan<byte> pixels, int width, int height, float displayWidth, float displayHeight, out AtlasRegion region)
    {
        region = default;
        int cellWidth = RoundUp(width + 2 * Margin), cellHeight = RoundUp(height + 2 * Margin);
        if (!TryFit(cellWidth, cellHeight, out int x, out int y)) return false;

        Upload(pixels, width, height, x, y, cellWidth, cellHeight);
        float left = x + Margin, top = y + Margin;
        region = new(this, left / Size, top / Size, (left + width) / Size, (top + height) / Size, displayWidth, displayHeight);
        return true;
    }

    static int RoundUp(int length) => length + Grid - 1 & -Grid;

    // pictures stand side by side on shelves as high as their tallest one
    bool TryFit(int width, int height, out int x, out int y)
    {
        (x, y) = (shelfX, shelfY);
        int tallest = shelfHeight;
        if (x + width > Size) (x, y, tallest) = (0, shelfY + shelfHeight, 0);
        if (width > Size || y + height > Size) return false;

        (shelfX, shelfY, shelfHeight) = (x + width, y, Math.Max(tallest, height));
        return true;
    }

    // the margin goes up with the picture, since an older one may have left its pixels there
    void Upload(ReadOnlySpan<byte> pixels, int width, int height, int x, int y, int cellWidth, int cellHeight)
    {
        var cell = ArrayPool<byte>.Shared.Rent(cellWidth * cellHeight * 4);
        var half = ArrayPool<byte>.Shared.Rent(cellWidth * cellHeight);
        try
        {
            int stride = cellWidth * 4, used = width * 4, left = Margin * 4;
            cell.AsSpan(0, Margin * stride).Clear();
            for (int row = 0; row < height; row++)
            {
                var to = cell.AsSpan((row + Margin) * stride, stride);
                to[..left].Clear();
                pixels.Slice(row * used, used).CopyTo(to[left..]);
                to[(left + used)..].Clear();
            }
            cell.AsSpan((height + Margin) * stride, (cellHeight - height - Margin) * stride).Clear();
            texture.Upload(x, y, cellWidth, cellHeight, cell.AsSpan(0, cellHeight * stride));

            for (int mipmap = 1; mipmap <= Mipmaps; mipmap++)
            {
                PixelRows.Shrink(cell, cellWidth, cellHeight, 2, half);
                (x, y, cellWidth, cellHeight) = (x / 2, y / 2, cellWidth / 2, cellHeight / 2);
                texture.Upload(x, y, cellWidth, cellHeight, half.AsSpan(0, cellWidth * cellHeight * 4), mipmap);
                (cell, half) = (half, cell);
            }
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(cell);
            ArrayPool<byte>.Shared.Return(half);
        }
    }

    public void Dispose() => texture.Dispose();
}
