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

    /// <summary>The clear pixels on each side of a rimmed texture. One of them is left in its first smaller copy.</summary>
    const int Rim = 2;

    long newPixels;

    sealed class Entry : CachedTexture
    {
        public int Version = -1;

        /// <summary>It has the smaller copies that a smooth bitmap is drawn with.</summary>
        public bool HasMipmaps;

        /// <summary>How many of the bitmap's pixels lie side by side in one of the texture.</summary>
        public int Side;
    }

    readonly TextureCache<BitmapData, Entry> entries = new(atlas), rimmed = new(atlas);

    /// <summary>Textures that one with more detail has replaced, and when: what this build has drawn already still shows them.</summary>
    readonly List<(Texture Texture, int Stamp)> replaced = [];

    /// <summary>What runs that show the bitmap are drawn with. Enlarged pixels stay sharp unless it is smooth.</summary>
    /// <param name="scale">How large a pixel of the bitmap shows: a large one that is smooth needs no more of them than that.</param>
    public Surface ImageOf(BitmapData bitmap, bool smooth, float scale) =>
        ImageOf(entries[bitmap], bitmap, smooth, smooth && (long)bitmap.W * bitmap.H > ManyPixels ? SideFor(scale) : 1, rim: 0);

    /// <summary>The same of a smooth bitmap with clear pixels around it, and how wide these are in its own pixels.</summary>
    public (Surface Surface, float Across, float Down) RimmedImageOf(BitmapData bitmap, float scale)
    {
        // never much finer than it shows: the rim of a large texture would be too thin to be seen
        var entry = rimmed[bitmap];
        var surface = ImageOf(entry, bitmap, smooth: true, SideFor(scale), Rim);
        return (surface, (float)Rim * bitmap.W / (surface.Texture.Width - 2 * Rim), (float)Rim * bitmap.H / (surface.Texture.Height - 2 * Rim));
    }

    Surface ImageOf(Entry entry, BitmapData bitmap, bool smooth, int side, int rim)
    {
        // larger than the GPU can show: a smaller copy looks the same on any screen
        int most = gpu.LargestTexture - 2 * rim;
        side = Math.Max(side, (Math.Max(bitmap.W, bitmap.H) + most - 1) / most);

        if (entry.Texture == null || entry.Version != bitmap.Version || side < entry.Side || smooth && !entry.HasMipmaps)
        {
            entry.Side = side;
            entry.HasMipmaps |= smooth;
            long start = Stopwatch.GetTimestamp();
            if (entry.Texture == null) newPixels += (long)bitmap.W * bitmap.H;
            Upload(entry, bitmap, rim);
            entry.Version = bitmap.Version;
            times.CountImage((long)bitmap.W * bitmap.H, Stopwatch.GetElapsedTime(start));
        }
        return new(entry.Texture!, smooth ? Filter.Mipmap : Filter.Point);
    }

    // in powers of two, or an object that grows would have its texture made anew in every frame
    static int SideFor(float scale) => scale > 0 ? 1 << (int)Math.Clamp(MathF.Log2(1 / scale), 0, 8) : 1;

    void Upload(Entry entry, BitmapData bitmap, int rim)
    {
        int side = entry.Side, fullWidth = bitmap.W, inner = (fullWidth + side - 1) / side, rows = (bitmap.H + side - 1) / side;
        int width = inner + 2 * rim, height = rows + 2 * rim;
        var pixels = Buffers.Rent<byte>(width * height * 4);
        if (rim > 0) pixels.AsSpan(0, width * height * 4).Clear();
        Rows.Each(rows, bitmap.Px.Length, y =>
        {
            var to = pixels.AsSpan(((y + rim) * width + rim) * 4, inner * 4);
            if (side == 1)
            {
                PixelRows.FromArgb(bitmap.Px.AsSpan(y * inner, inner), to);
                return;
            }

            int merged = Math.Min(side, bitmap.H - y * side);
            var block = Buffers.Rent<byte>(merged * fullWidth * 4);
            PixelRows.FromArgb(bitmap.Px.AsSpan(y * side * fullWidth, merged * fullWidth), block);
            var (row, _, _) = PixelRows.Shrink(block, fullWidth, merged, side);
            row.AsSpan(0, inner * 4).CopyTo(to);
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

    public void ForgetBefore(int stamp)
    {
        entries.ForgetBefore(stamp);
        rimmed.ForgetBefore(stamp);
    }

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
        rimmed.Dispose();
        foreach (var (texture, _) in replaced) texture.Dispose();
    }
}
