
namespace Plumiver.Player;

/// <summary>
/// A decoded picture on its way to an atlas page: red, green, blue and alpha of each pixel, colours multiplied by
/// alpha, the top row first. The buffer is borrowed and goes back on disposal.
/// </summary>
sealed class ArtPicture(int art, int width, int height, byte[] buffer) : IDisposable
{
    byte[]? buffer = buffer;
    AtlasCell? cell;

    public int Art => art;
    public int Width { get; private set; } = width;
    public int Height { get; private set; } = height;

    /// <summary>The size in stage units, which stays when the picture shrinks.</summary>
    public float DisplayWidth { get; init; }
    public float DisplayHeight { get; init; }

    public HitMask? Mask { get; init; }

    public ReadOnlySpan<byte> Pixels => buffer.AsSpan(0, Width * Height * 4);

    /// <summary>The picture as a page takes it. Whoever decodes should ask for it already: that keeps the game's thread free.</summary>
    public AtlasCell Cell => cell ??= new(Pixels, Width, Height);

    /// <summary>Halves the picture until neither side is longer.</summary>
    public void ShrinkTo(int edge)
    {
        while (Math.Max(Width, Height) > Math.Max(1, edge)) Shrink(2);
    }

    /// <summary>Makes each block of so many pixels a side one pixel, their mean; blocks at the far edges may hold fewer.</summary>
    public void Shrink(int side)
    {
        int width = (Width + side - 1) / side, height = (Height + side - 1) / side;
        var small = Buffers.Rent<byte>(width * height * 4);
        PixelRows.Shrink(Pixels, Width, Height, side, small);
        Buffers.Return(buffer!);
        (buffer, Width, Height) = (small, width, height);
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
