using System.Diagnostics;
using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>The bitmaps of scripts as textures, brought up to date when a changed one is drawn.</summary>
sealed class BitmapTextures(Gpu gpu, ShapeAtlas atlas, RenderTimes times) : IDisposable
{
    /// <summary>Rows of larger bitmaps are converted side by side.</summary>
    const int LargeBitmap = 65536;

    sealed class Entry : KeptPicture
    {
        public int Version = -1;
        public bool HasMipmaps;
    }

    readonly KeptPictures<BitmapData, Entry> entries = new(atlas);

    /// <summary>What runs that show the bitmap are drawn with. Enlarged pixels stay sharp unless it is smooth.</summary>
    public Surface SurfaceOf(BitmapData bitmap, bool smooth)
    {
        var entry = entries[bitmap];

        if (entry.Texture == null || entry.Version != bitmap.Version)
        {
            long start = Stopwatch.GetTimestamp();
            Upload(entry, bitmap);
            entry.Version = bitmap.Version;
            entry.HasMipmaps = false;
            times.Images++;
            times.ImagePixels += (long)bitmap.W * bitmap.H;
            times.Image += Stopwatch.GetElapsedTime(start);
        }
        if (smooth && !entry.HasMipmaps)
        {
            entry.Texture!.UpdateMipmaps();
            entry.HasMipmaps = true;
        }
        return new(entry.Texture!, smooth ? Filter.Mipmap : Filter.Point);
    }

    void Upload(Entry entry, BitmapData bitmap)
    {
        int width = bitmap.W, height = bitmap.H;
        var pixels = Buffers.Rent<byte>(width * height * 4);
        if (width * height < LargeBitmap)
            PixelRows.FromArgb(bitmap.Px, pixels);
        else
            Parallel.For(0, height, y => PixelRows.FromArgb(bitmap.Px.AsSpan(y * width, width), pixels.AsSpan(y * width * 4)));

        // larger than the card can show: a smaller copy looks the same on any screen
        int side = (Math.Max(width, height) + gpu.LargestTexture - 1) / gpu.LargestTexture;
        if (side > 1)
        {
            var small = Buffers.Rent<byte>(((width + side - 1) / side) * ((height + side - 1) / side) * 4);
            PixelRows.Shrink(pixels, width, height, side, small);
            Buffers.Return(pixels);
            (pixels, width, height) = (small, (width + side - 1) / side, (height + side - 1) / side);
        }

        var used = pixels.AsSpan(0, width * height * 4);
        if (entry.Texture is { } texture && texture.Width == width && texture.Height == height)
            texture.Upload(0, 0, width, height, used);
        else
        {
            entry.Texture?.Dispose();
            entry.Texture = new(gpu, $"Bitmap {width} x {height}", width, height, used, mipmaps: 12);
        }
        Buffers.Return(pixels);
    }

    public void EndBuild() => entries.EndBuild();

    public void Dispose() => entries.Dispose();
}
