using System.Numerics;
using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>
/// An image with its clear margin and its smaller copies, ready for a place on an atlas page. Making it is most of the
/// work, and any thread may do that. The buffers are borrowed and go back on disposal.
/// </summary>
sealed class AtlasCell : IDisposable
{
    /// <summary>
    /// Four clear pixels around each image, and every place a multiple of eight: then no pixel of the three smaller
    /// copies holds parts of two images, and even portraits have smooth edges.
    /// </summary>
    public const int Margin = 4, Mipmaps = 3, Grid = 1 << Mipmaps;

    readonly byte[][] copies = new byte[Mipmaps + 1][];

    /// <param name="pixels">Premultiplied, the top row first.</param>
    public AtlasCell(ReadOnlySpan<byte> pixels, int width, int height)
    {
        Extent = new(width, height);
        (Width, Height) = (SizeFor(width), SizeFor(height));
        for (int i = 0; i < copies.Length; i++) copies[i] = Buffers.Rent<byte>(BytesOf(i));

        // a place may hold what an older image left, so the margin is a part of this one
        int stride = Width * 4, used = width * 4, left = Margin * 4;
        var cell = copies[0].AsSpan(0, BytesOf(0));
        cell[..(Margin * stride)].Clear();
        for (int row = 0; row < height; row++)
        {
            var to = cell.Slice((row + Margin) * stride, stride);
            to[..left].Clear();
            pixels.Slice(row * used, used).CopyTo(to[left..]);
            to[(left + used)..].Clear();
        }
        cell[((height + Margin) * stride)..].Clear();

        for (int i = 1; i < copies.Length; i++) PixelRows.Halve(copies[i - 1].AsSpan(0, BytesOf(i - 1)), Width >> i - 1, copies[i]);
    }

    /// <summary>
    /// The image's size in pixels. An odd side that was halved ends within its last pixel: squeezing all of that in would shift
    /// a colour layer against its outline.
    /// </summary>
    public Vector2 Extent { get; init; }

    /// <summary>With the margin.</summary>
    public int Width { get; }
    public int Height { get; }

    int BytesOf(int copy) => (Width >> copy) * (Height >> copy) * 4;

    /// <summary>The side of a place for an image.</summary>
    public static int SizeFor(int side) => side + 2 * Margin + Grid - 1 & -Grid;

    /// <summary>The longest side of an image for a place or page of this size.</summary>
    public static int LargestIn(int size) => (size & -Grid) - 2 * Margin;

    public void UploadTo(Texture page, int x, int y)
    {
        for (int i = 0; i < copies.Length; i++)
            page.Upload(x >> i, y >> i, Width >> i, Height >> i, copies[i].AsSpan(0, BytesOf(i)), mipmap: i);
    }

    public void Dispose()
    {
        foreach (var copy in copies) Buffers.Return(copy);
    }
}
