using System.Diagnostics;
using System.Runtime.InteropServices;
using static Plumiver.Player.Graphics;

namespace Plumiver.Player;

/// <summary>
/// Paints items in order into a block of pixels. Rows don't depend on each other, so large blocks are cut
/// into bands that are painted side by side.
/// </summary>
static class Rasteriser
{
    // smaller images are done before other threads have woken up
    const int ParallelPixels = 40_000;
    const int FewestRows = 24;

    /// <summary>From the drawing's units to pixels.</summary>
    public readonly record struct View(float OriginX, float OriginY, float Zoom)
    {
        public Pt Map(Pt p) => new((p.X - OriginX) * Zoom, (p.Y - OriginY) * Zoom);
    }

    /// <summary>An item with the rows that it may touch.</summary>
    readonly record struct Layer(Item Item, Brush Brush, float First, float End)
    {
        public static Layer Of(Item item, View view)
        {
            float first = float.PositiveInfinity, end = float.NegativeInfinity;
            foreach (var path in item.Paths)
                foreach (var point in path)
                {
                    if (point.Y < first) first = point.Y;
                    if (point.Y > end) end = point.Y;
                }

            // a square cap on a slanted line reaches furthest; smoothing adds a pixel
            float margin = item.IsStroke ? item.Reach * view.Zoom * 1.5f + 2 : 1;
            return new(item, Brush.For(item.Fill, view), view.Map(new(0, first)).Y - margin, view.Map(new(0, end)).Y + margin);
        }
    }

    public static void Draw(List<Item> items, float zoom, RasterFrame frame, byte[] pixels)
    {
        var (width, height, originX, originY) = frame;
        var view = new View(originX, originY, zoom);
        var layers = new Layer[items.Count];
        for (int i = 0; i < layers.Length; i++) layers[i] = Layer.Of(items[i], view);

        var times = World.Current.Raster;
        if (width * height < ParallelPixels)
        {
            Band(0, height);
            return;
        }

        int rows = Math.Max(FewestRows, height / (2 * Environment.ProcessorCount) + 1);
        Parallel.For(0, (height + rows - 1) / rows, i => Band(i * rows, Math.Min(height, (i + 1) * rows)));

        void Band(int top, int bottom)
        {
            using var fill = new FillCoverage(width, top, bottom);
            using var stroke = new StrokeCoverage(width, top, bottom);
            var block = MemoryMarshal.Cast<byte, uint>(pixels.AsSpan(0, width * height * 4));
            long fills = 0, strokes = 0, painting = 0;
            foreach (var (item, brush, first, end) in layers)
            {
                if (first >= bottom || end <= top) continue;

                long start = Stopwatch.GetTimestamp(), covered;
                if (item.IsStroke)
                {
                    stroke.Add(item, view);
                    covered = Stopwatch.GetTimestamp();
                    strokes += covered - start;
                    stroke.Paint(block, brush);
                }
                else
                {
                    foreach (var path in item.Paths) fill.Add(CollectionsMarshal.AsSpan(path), view);
                    fill.Close();
                    covered = Stopwatch.GetTimestamp();
                    fills += covered - start;
                    fill.Paint(block, brush);
                }
                painting += Stopwatch.GetTimestamp() - covered;
            }
            times.Count(strokes, fills, painting);
        }
    }

    /// <summary>Fills outlines given in pixels with white.</summary>
    public static void Fill(List<List<Pt>> outlines, int width, int height, byte[] pixels)
    {
        using var fill = new FillCoverage(width, 0, height);
        foreach (var outline in outlines) fill.Add(CollectionsMarshal.AsSpan(outline), new(0, 0, 1));
        fill.Close();
        fill.Paint(MemoryMarshal.Cast<byte, uint>(pixels.AsSpan()), new SolidBrush(0xFFFFFF, 1));
    }
}
