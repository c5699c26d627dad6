using System.Diagnostics;
using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>The bitmaps of scripts as textures, brought up to date when a changed one is drawn.</summary>
sealed class BitmapTextures(Gpu gpu, ShapeAtlas atlas, RenderTimes times) : IDisposable
{
    /// <summary>Smaller bitmaps are not worth a texture of another size.</summary>
    const int ManyPixels = 1 << 18;

    /// <summary>So many pixels of new bitmaps may come before those that show no more are let go ahead of their time.</summary>
    const long CrowdPixels = 8 << 20;

    long newPixels;

    sealed class Entry : CachedTexture
    {
        public int Version = -1;

        /// <summary>It has the smaller copies that a smooth bitmap is drawn with.</summary>
        public bool HasMipmaps;

        /// <summary>How many of the bitmap's pixels lie side by side in one of the texture.</summary>
        public int Side;
    }

    readonly TextureCache<BitmapData, Entry> entries = new(atlas);

    /// <summary>Textures that one with more detail has replaced, and when: what this build has drawn already still shows them.</summary>
    readonly List<(Texture Texture, int Stamp)> replaced = [];

    /// <summary>What runs that show the bitmap are drawn with. Enlarged pixels stay sharp unless it is smooth.</summary>
    /// <param name="scale">How large a pixel of the bitmap shows: a large one that is smooth needs no more of them than that.</param>
    public Surface ImageOf(BitmapData bitmap, bool smooth, float scale)
    {
        var entry = entries[bitmap];
        int side = smooth && (long)bitmap.W * bitmap.H > ManyPixels ? SideFor(scale) : 1;

        // larger than the GPU can show: a smaller copy looks the same on any screen
        side = Math.Max(side, (Math.Max(bitmap.W, bitmap.H) + gpu.LargestTexture - 1) / gpu.LargestTexture);

        if (entry.Texture == null || entry.Version != bitmap.Version || side < entry.Side || smooth && !entry.HasMipmaps)
        {
            entry.Side = side;
            entry.HasMipmaps |= smooth;
            long start = Stopwatch.GetTimestamp();
            if (entry.Texture == null) newPixels += (long)bitmap.W * bitmap.H;
            Upload(entry, bitmap);
            entry.Version = bitmap.Version;
            times.CountImage((long)bitmap.W * bitmap.H, Stopwatch.GetElapsedTime(start));
        }
        return new(entry.Texture!, smooth ? Filter.Mipmap : Filter.Point);
    }

    // in powers of two, or an object that grows would have its texture made anew in every frame
    static int SideFor(float scale) => scale > 0 ? 1 << (int)Math.Clamp(MathF.Log2(1 / scale), 0, 8) : 1;

    void Upload(Entry entry, BitmapData bitmap)
    {
        int side = entry.Side, fullWidth = bitmap.W, width = (fullWidth + side - 1) / side, height = (bitmap.H + side - 1) / side;
        var pixels = Buffers.Rent<byte>(width * height * 4);
        Rows.Each(height, bitmap.Px.Length, y =>
        {
            if (side == 1)
            {
                PixelRows.FromArgb(bitmap.Px.AsSpan(y * width, width), pixels.AsSpan(y * width * 4));
                return;
            }

            int rows = Math.Min(side, bitmap.H - y * side);
            var block = Buffers.Rent<byte>(rows * fullWidth * 4);
            PixelRows.FromArgb(bitmap.Px.AsSpan(y * side * fullWidth, rows * fullWidth), block);
            var (row, _, _) = PixelRows.Shrink(block, fullWidth, rows, side);
            row.AsSpan(0, width * 4).CopyTo(pixels.AsSpan(y * width * 4));
            Buffers.Return(row);
        });

        var used = pixels.AsSpan(0, width * height * 4);
        int mipmaps = entry.HasMipmaps ? (int)Math.Log2(Math.Max(width, height)) : 0;
        if (entry.Texture is { } texture && (texture.Width, texture.Height, texture.Mipmaps) == (width, height, mipmaps))
            texture.Upload(0, 0, width, height, used);
        else
        {
            if (entry.Texture != null) replaced.Add((entry.Texture, atlas.Stamp));
            entry.Texture = new(gpu, $"Bitmap {width} x {height}", width, height, used, mipmaps);
        }

        for (int mipmap = 1; mipmap <= mipmaps; mipmap++)
        {
            int smallWidth = Math.Max(1, width / 2), smallHeight = Math.Max(1, height / 2);
            var small = Buffers.Rent<byte>(smallWidth * smallHeight * 4);
            Mipmaps.Halve(pixels, width, height, small);
            entry.Texture.Upload(0, 0, smallWidth, smallHeight, small.AsSpan(0, smallWidth * smallHeight * 4), mipmap);
            Buffers.Return(pixels);
            (pixels, width, height) = (small, smallWidth, smallHeight);
        }
        Buffers.Return(pixels);
    }

    public void ForgetBefore(int stamp) => entries.ForgetBefore(stamp);

    /// <summary>After a build of the stage. A dragged colour makes a large bitmap in every step, and each is held here.</summary>
    public void ForgetCrowded(int buildStamp)
    {
        for (int i = replaced.Count - 1; i >= 0; i--)
        {
            if (replaced[i].Stamp >= buildStamp) continue;
            replaced[i].Texture.Dispose();
            replaced.RemoveAt(i);
        }
        if (newPixels < CrowdPixels) return;
        newPixels = 0;
        ForgetBefore(buildStamp);
    }

    public void Dispose()
    {
        entries.Dispose();
        foreach (var (texture, _) in replaced) texture.Dispose();
    }
}
