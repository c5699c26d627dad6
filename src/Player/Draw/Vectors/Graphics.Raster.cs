using System.Diagnostics;
using System.Globalization;

namespace Plumiver.Player;

/// <summary>The pixels that a drawing covers at some zoom, and where the first of them lies in the drawing.</summary>
public readonly record struct RasterFrame(int W, int H, float OriginX, float OriginY);

/// <summary>Turning a drawing into pixels: bytes red, green, blue, alpha, colours multiplied by alpha, top row first.</summary>
partial class Graphics
{
    // the renderer leaves room for an edge around what it keeps
    const int LargestKept = 4090, Largest = 4096;

    /// <summary>The size that the drawing would have; false when it is empty or too large to keep.</summary>
    public bool RasterSize(float zoom, out RasterFrame frame) =>
        TryFrame(zoom, out frame) && frame is { W: > 0 and <= LargestKept, H: > 0 and <= LargestKept };

    /// <summary>Draws at so many pixels a unit; null when there is nothing to draw, or too much.</summary>
    /// <param name="reuseBuffer">Answer with a buffer that the next such call overwrites. It may be longer than the image.</param>
    public byte[]? Rasterize(float zoom, out RasterFrame frame, bool reuseBuffer = false)
    {
        if (!TryFrame(zoom, out frame) || frame is not { W: > 0 and <= Largest, H: > 0 and <= Largest })
        {
            frame = default;
            return null;
        }

        int length = frame.W * frame.H * 4;
        var pixels = reuseBuffer ? World.Current.Raster.Clear(length) : new byte[length];
        Rasteriser.Draw(Items, zoom, frame, pixels);
        return pixels;
    }

    /// <summary>Fills closed polylines given in pixels; every channel holds how much of the pixel they cover.</summary>
    public static byte[] RasterOutline(List<List<Pt>> outlines, int w, int h)
    {
        var pixels = new byte[w * h * 4];
        Rasteriser.Fill(outlines, w, h, pixels);
        return pixels;
    }

    bool TryFrame(float zoom, out RasterFrame frame)
    {
        frame = default;
        var box = Extent;
        if (!box.Any) return false;

        // a spare unit on every side for what smoothing adds
        float originX = MathF.Floor((float)box.X0) - 1, originY = MathF.Floor((float)box.Y0) - 1;
        float w = MathF.Ceiling((MathF.Ceiling((float)box.X1) + 1 - originX) * zoom);
        float h = MathF.Ceiling((MathF.Ceiling((float)box.Y1) + 1 - originY) * zoom);
        frame = new((int)w, (int)h, originX, originY);
        return true;
    }

    /// <summary>The bounds with strokes, kept until something is drawn: the renderer asks in every frame.</summary>
    DisplayObject.Box Extent
    {
        get
        {
            if (!measured)
            {
                extent = default;
                AddBounds(new(), ref extent, strokes: true);
                measured = true;
            }
            return extent;
        }
    }

    bool measured;
    DisplayObject.Box extent;
}

/// <summary>What drawings share between calls: a buffer, and how long the steps of drawing took.</summary>
public sealed class RasterState
{
    byte[] pixels = [];

    long strokes, fills, painting;

    /// <summary>Adds ticks of the stopwatch; drawing on several threads counts all of them.</summary>
    internal void Count(long strokes, long fills, long painting)
    {
        Interlocked.Add(ref this.strokes, strokes);
        Interlocked.Add(ref this.fills, fills);
        Interlocked.Add(ref this.painting, painting);
    }

    /// <summary>How long the steps of drawing took since the last report, in milliseconds.</summary>
    public string TakeTimes()
    {
        string text = string.Create(CultureInfo.InvariantCulture, $"(stroke {Ms(strokes):F0} fill {Ms(fills):F0} paint {Ms(painting):F0})");
        strokes = fills = painting = 0;
        return text;

        static double Ms(long ticks) => Stopwatch.GetElapsedTime(0, ticks).TotalMilliseconds;
    }

    /// <summary>Gives up a buffer that one large drawing has left behind.</summary>
    internal void Shrink()
    {
        const int LargestKept = 4 << 20;
        if (pixels.Length > LargestKept) pixels = [];
    }

    /// <summary>The shared buffer, cleared over the length asked for.</summary>
    internal byte[] Clear(int length)
    {
        if (pixels.Length < length) pixels = new byte[length];
        else pixels.AsSpan(0, length).Clear();
        return pixels;
    }
}

partial class World
{
    public readonly RasterState Raster = new();
}
