using System.Diagnostics;
using System.Numerics;
using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>
/// Draws single objects into textures and bitmaps, as if each stood alone: for filters, clip shapes, thumbnails,
/// exports and imports. The objects themselves are not touched.
/// </summary>
public sealed class Offscreen(Gpu gpu, ShapeAtlas atlas, FontBank fonts) : IDisposable
{
    /// <summary>Larger images are drawn piece by piece, since not every GPU has textures for them.</summary>
    const int Tile = 2048;

    // a drawing may need others first, for its own filters; each depth has its renderer
    readonly List<StageRenderer> renderers = [];
    int depth;

    internal Gpu Gpu => gpu;
    internal ShapeAtlas Atlas => atlas;
    internal FontBank Fonts => fonts;
    internal RenderTimes Times { get; } = new();
    internal BitmapTextures Bitmaps => field ??= new(gpu, atlas, Times);
    internal GlyphCache Glyphs => field ??= new(this);
    internal ContentHasher Hasher { get; } = new();

    /// <summary>For areas of one colour.</summary>
    internal Surface White => white ??= new(new(gpu, "White", 1, 1, [255, 255, 255, 255]), Filter.Point);
    Surface? white;

    /// <summary>Draws an object on a clear image from the pool, which the caller disposes.</summary>
    /// <param name="at">From the object's own coordinates to pixels.</param>
    internal Texture DrawToTexture(DisplayObject source, int width, int height, in Mat at, bool fromCatalog, out Gaps gaps)
    {
        var mesh = Build(source, at, Tint.Identity, fromCatalog, out gaps);

        // art has soft edges of its own, and software OpenGL pays for every sample
        return Paint(mesh, 0, 0, width, height, null, smooth: !gpu.Software);
    }

    /// <summary>The renderer for one more depth; the caller counts back when it is done.</summary>
    StageRenderer Descend()
    {
        if (depth == renderers.Count) renderers.Add(new(this, thumbnails: null));
        return renderers[depth++];
    }

    Mesh Build(DisplayObject source, in Mat at, in Tint tint, bool fromCatalog, out Gaps gaps)
    {
        var renderer = Descend();
        try
        {
            gaps = renderer.Build(source, at, tint, fromCatalog);
            return renderer.Mesh;
        }
        finally
        {
            depth--;
        }
    }

    Texture Paint(Mesh mesh, int left, int top, int width, int height, Area? part, bool smooth)
    {
        var texture = gpu.Rent(width, height);
        gpu.Clear(texture, Colour.Clear);
        gpu.Draw(texture, mesh, Matrix3x2.CreateTranslation(-left, -top), part, smooth);
        return texture;
    }

    /// <summary>Draws an object over a bitmap, within the clip rectangle if there is one. What can't be drawn raises an error.</summary>
    public void DrawToBitmap(DisplayObject source, BitmapData target, Matrix? matrix, ColorTransform? color, Rectangle? clip)
    {
        int left = 0, top = 0, right = target.W, bottom = target.H;
        if (clip != null)
        {
            (left, top) = (Math.Max(0, Numbers.ToInt(clip.x)), Math.Max(0, Numbers.ToInt(clip.y)));
            (right, bottom) = (Math.Min(right, Numbers.ToInt(clip.right)), Math.Min(bottom, Numbers.ToInt(clip.bottom)));
        }
        if (left >= right || top >= bottom) return;

        var renderer = Descend();
        try
        {
            if (!renderer.BuildInBatches(source, matrix?.ToMat() ?? Mat.Identity, color?.ToTint() ?? Tint.Identity, PaintTiles))
                throw Throw.Error("Error #1000: The system is out of memory.");
        }
        finally
        {
            depth--;
        }

        void PaintTiles(Mesh mesh)
        {
            // counted from the bitmap's corner, so that a part has the very pixels that it has when all is painted at once
            for (int y = top / Tile * Tile; y < bottom; y += Tile)
                for (int x = left / Tile * Tile; x < right; x += Tile)
                    PaintTile(mesh, target, x, y, Math.Max(x, left), Math.Max(y, top), Math.Min(x + Tile, right), Math.Min(y + Tile, bottom));
        }
    }

    /// <summary>Makes images that <see cref="DrawToBitmap"/> will need, for about so long; true when all are there.</summary>
    public bool Prepare(DisplayObject source, Matrix matrix, double budgetMs)
    {
        var renderer = Descend();
        try
        {
            return renderer.Prepare(source, matrix.ToMat(), budgetMs);
        }
        finally
        {
            depth--;
        }
    }

    void PaintTile(Mesh mesh, BitmapData target, int tileX, int tileY, int left, int top, int right, int bottom)
    {
        int width = right - left, height = bottom - top;
        Area part = new(left - tileX, top - tileY, width, height);
        var pixels = Buffers.Rent<byte>(width * height * 4);
        using (var texture = Paint(mesh, tileX, tileY, Math.Min(Tile, target.W - tileX), Math.Min(Tile, target.H - tileY), part, smooth: true))
            gpu.Read(texture, pixels.AsSpan(0, width * height * 4), part);

        Rows.Each(height, width * height, y => PixelRows.Over(
            PixelWords.Of(pixels.AsSpan(y * width * 4, width * 4)),
            target.Px.AsSpan(left + (top + y) * target.W, width)));
        Buffers.Return(pixels);
    }

    /// <summary>The pixels of a drawing, valid until the next is rasterised; none when it is empty or too large.</summary>
    internal ReadOnlySpan<byte> Rasterize(Graphics drawing, float zoom, out RasterFrame frame)
    {
        long start = Stopwatch.GetTimestamp();
        var pixels = drawing.Rasterize(zoom, out frame, reuseBuffer: true);
        Times.CountVector(frame, drawing.Items.Count, Stopwatch.GetElapsedTime(start));
        return pixels.AsSpan(0, frame.W * frame.H * 4);
    }

    internal void ForgetBefore(int stamp)
    {
        Bitmaps.ForgetBefore(stamp);
        foreach (var renderer in renderers) renderer.ForgetBefore(stamp);
        World.Current.Raster.Shrink();
    }

    internal void ForgetCrowded()
    {
        foreach (var renderer in renderers) renderer.ForgetCrowded();
    }

    /// <summary>What drawing cost since the last call, for the log.</summary>
    public string TakeFrameDetail() => Times.Take();

    public void Dispose()
    {
        foreach (var renderer in renderers) renderer.Dispose();
        Bitmaps.Dispose();
        white?.Texture.Dispose();
    }
}
