namespace Plumiver.Player;

/// <summary>
/// Paints the marks that touch one piece of the canvas. Tiles know nothing of each other, and a layer is only as large as its tile,
/// so a huge drawing takes all cores and little memory.
/// </summary>
sealed class ExactTile(PixelBox tile, PaintBudget budget) : IDisposable
{
    const int Wide = 4096, High = 64;

    readonly FillCoverage coverage = new(tile.Width, 0, tile.Height);

    /// <summary>Gives a brush the places of the whole canvas, fades it, and counts its pixels.</summary>
    sealed class TileBrush(FillMark fill, PixelBox tile) : Brush
    {
        public long Pixels;

        public override void Paint(Span<uint> run, int x, int y, float cover)
        {
            Pixels += run.Length;
            fill.Brush.Paint(run, tile.Left + x, tile.Top + y, cover * fill.Alpha);
        }
    }

    /// <summary>How many tiles side by side a box touches.</summary>
    public static int ColumnsIn(PixelBox box) => (box.Right - 1) / Wide - box.Left / Wide + 1;

    public static long CountIn(PixelBox box) => (long)ColumnsIn(box) * ((box.Bottom - 1) / High - box.Top / High + 1);

    /// <summary>The whole canvas; null when the budget runs out on the way.</summary>
    public static DecodedImage? PaintAll(List<Mark> marks, int width, int height, PaintBudget budget)
    {
        var canvas = new PixelBox(0, 0, width, height);
        var image = new DecodedImage(width, height, new uint[width * height]);
        int columns = ColumnsIn(canvas);
        Parallel.For(0, (int)CountIn(canvas), i =>
        {
            int left = i % columns * Wide, top = i / columns * High;
            using var tile = new ExactTile(canvas & new PixelBox(left, top, left + Wide, top + High), budget);
            tile.PaintInto(image, marks);
        });
        return budget.IsSpent ? null : image;
    }

    void PaintInto(DecodedImage image, List<Mark> marks)
    {
        var block = Painted(marks, tile);
        for (int y = tile.Top; y < tile.Bottom; y++)
            PixelRows.Over(Row(block, tile, y), image.Argb.AsSpan(y * image.Width + tile.Left, tile.Width));
        Buffers.Return(block);
    }

    Span<uint> Row(uint[] block, PixelBox part, int y) => block.AsSpan((y - tile.Top) * tile.Width + part.Left - tile.Left, part.Width);

    /// <summary>A borrowed block of the tile's size, of which only the given part means anything.</summary>
    uint[] Painted(List<Mark> marks, PixelBox part)
    {
        var block = Buffers.Rent<uint>(tile.Width * tile.Height);
        for (int y = part.Top; y < part.Bottom; y++) Row(block, part, y).Clear();

        foreach (var mark in marks)
        {
            if ((mark.Box & part).IsEmpty || budget.IsSpent) continue;

            if (mark is FillMark fill) Fill(fill, block);
            else Blend((LayerMark)mark, block, mark.Box & part);
        }
        return block;
    }

    void Fill(FillMark fill, uint[] block)
    {
        coverage.NonZero = fill.NonZero;
        foreach (var polygon in fill.Polygons) coverage.Add(polygon, new(tile.Left, tile.Top, 1));
        coverage.Close();

        var brush = new TileBrush(fill, tile);
        coverage.Paint(block, brush);
        budget.Spend(brush.Pixels * fill.PixelCost);
    }

    void Blend(LayerMark layer, uint[] block, PixelBox part)
    {
        budget.Spend((long)part.Width * part.Height * PaintBudget.LayerPixel);
        var content = Painted(layer.Content, part);
        var mask = layer.Mask == null ? null : Painted(layer.Mask, part);
        for (int y = part.Top; y < part.Bottom; y++)
        {
            Span<uint> from = Row(content, part, y), to = Row(block, part, y), shown = mask == null ? [] : Row(mask, part, y);
            for (int x = 0; x < from.Length; x++)
            {
                if (from[x] == 0) continue;

                float weight = mask == null ? layer.Alpha : layer.Alpha * (shown[x] >> 24) / 255;
                to[x] = Channels.Over(Channels.Of(from[x]) * weight, to[x]);
            }
        }
        Buffers.Return(content);
        if (mask != null) Buffers.Return(mask);
    }

    public void Dispose() => coverage.Dispose();
}
