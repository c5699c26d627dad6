using System.Numerics;

namespace Plumiver.Player;

/// <summary>
/// A decoded image on its way to an atlas page: red, green, blue and alpha of each pixel, colours multiplied by
/// alpha, the top row first. The buffer is borrowed and goes back on disposal.
/// </summary>
sealed class ArtImage(int art, int width, int height, byte[] buffer) : IDisposable
{
    const int LargePixels = 512 * 512, LargeSide = 1024;

    /// <summary>Smaller images save too little to be read a second time when they grow on the screen.</summary>
    const int WorthHalving = 128 * 128;

    /// <summary>With fewer of its pixels for one of the screen, an image would look softer than the full one does.</summary>
    const float LeastOversampling = 1.15f;

    byte[]? buffer = buffer;
    AtlasCell? cell;
    Vector2 extent = new(width, height);

    public int Art => art;
    public int Width { get; private set; } = width;
    public int Height { get; private set; } = height;

    /// <summary>The size in stage units, which stays when the image shrinks.</summary>
    public float DisplayWidth { get; init; }
    public float DisplayHeight { get; init; }

    public bool Shrunk { get; private set; }
    public HitMask? Mask { get; init; }

    /// <summary>Screen pixels a stage unit up to which nobody sees that it has shrunk.</summary>
    public float GoodUpTo { get; private set; } = float.PositiveInfinity;

    /// <summary>Large images get a page to themselves: it wastes no room, and goes when they do.</summary>
    public bool IsLarge => Width * Height > LargePixels || Math.Max(Width, Height) > LargeSide;

    /// <summary>How long the disk took over its file.</summary>
    public TimeSpan Reading { get; set; }

    public ReadOnlySpan<byte> Pixels => buffer.AsSpan(0, Width * Height * 4);

    /// <summary>The image as a page takes it. Whoever decodes should ask for it already: that keeps the game's thread free.</summary>
    public AtlasCell Cell => cell ??= new(Pixels, Width, Height) { Extent = extent };

    /// <summary>Halves the image if the screen would show that mipmap anyway. Once only: what grows would be read again and again.</summary>
    /// <param name="detail">Screen pixels a stage unit.</param>
    public void ShrinkFor(float detail)
    {
        float halfIsGoodUpTo = Width / DisplayWidth / 2 / LeastOversampling;
        if (Width * Height < WorthHalving || !(detail <= halfIsGoodUpTo)) return;

        Shrink(2);
        GoodUpTo = halfIsGoodUpTo;
    }

    /// <summary>Halves the image until neither side is longer.</summary>
    public void ShrinkTo(int edge)
    {
        while (Math.Max(Width, Height) > Math.Max(1, edge)) Shrink(2);
    }

    /// <summary>Makes each block of so many pixels a side one pixel, their mean; blocks at the far edges may hold fewer.</summary>
    public void Shrink(int side)
    {
        (buffer, Width, Height) = PixelRows.Shrink(buffer!, Width, Height, side);
        extent /= side;
        Shrunk = true;
        cell?.Dispose();
        cell = null;
    }

    public void Dispose()
    {
        cell?.Dispose();
        cell = null;
        if (buffer == null) return;
        Buffers.Return(buffer);
        buffer = null;
    }
}
