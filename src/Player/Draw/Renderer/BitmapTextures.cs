using System.Diagnostics;
using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>The bitmaps of scripts as textures, brought up to date when a changed one is drawn.</summary>
sealed class BitmapTextures(Gpu gpu, ShapeAtlas atlas, RenderTimes times) : IDisposable
{
    /// <summary>As many as a texture of any size can have.</summary>
    const int AllMipmaps = 16;

    /// <summary>So many pixels of new bitmaps may come before those that show no more are let go ahead of their time.</summary>
    const long CrowdPixels = 8 << 20;

    long newPixels;

    sealed class Entry : CachedTexture
    {
        public int Version = -1;
        public bool HasMipmaps;
    }

    readonly TextureCache<BitmapData, Entry> entries = new(atlas);

    /// <summary>What runs that show the bitmap are drawn with. Enlarged pixels stay sharp unless it is smooth.</summary>
    /// <param name="stopAt">After this timestamp, the smaller copies that a smooth one needs are left to the next build.</param>
    public Surface ImageOf(BitmapData bitmap, bool smooth, long stopAt = long.MaxValue)
    {
        var entry = entries[bitmap];

        if (entry.Texture == null || entry.Version != bitmap.Version)
        {
            long start = Stopwatch.GetTimestamp();
            if (entry.Texture == null) newPixels += (long)bitmap.W * bitmap.H;
            Upload(entry, bitmap);
            entry.Version = bitmap.Version;
            entry.HasMipmaps = false;
            times.CountImage((long)bitmap.W * bitmap.H, Stopwatch.GetElapsedTime(start));
        }
        if (smooth && !entry.HasMipmaps && Stopwatch.GetTimestamp() < stopAt)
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
        Rows.Each(height, width * height, y => PixelRows.FromArgb(bitmap.Px.AsSpan(y * width, width), pixels.AsSpan(y * width * 4)));

        // larger than the GPU can show: a smaller copy looks the same on any screen
        int side = (Math.Max(width, height) + gpu.LargestTexture - 1) / gpu.LargestTexture;
        if (side > 1) (pixels, width, height) = PixelRows.Shrink(pixels, width, height, side);

        var used = pixels.AsSpan(0, width * height * 4);
        if (entry.Texture is { } texture && texture.Width == width && texture.Height == height)
            texture.Upload(0, 0, width, height, used);
        else
        {
            entry.Texture?.Dispose();
            entry.Texture = new(gpu, $"Bitmap {width} x {height}", width, height, used, AllMipmaps);
        }
        Buffers.Return(pixels);
    }

    public void ForgetBefore(int stamp) => entries.ForgetBefore(stamp);

    /// <summary>After a build of the stage. A dragged colour makes a large bitmap in every step, and each is held here.</summary>
    public void ForgetCrowded(int buildStamp)
    {
        if (newPixels < CrowdPixels) return;
        newPixels = 0;
        ForgetBefore(buildStamp);
    }

    public void Dispose() => entries.Dispose();
}
