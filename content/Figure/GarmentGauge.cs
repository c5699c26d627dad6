using System.Numerics;
using SkiaSharp;

namespace Plumiver.Content;

/// <summary>Measures a garment on a bitmap: its lines are filled shapes, which don't know their width.</summary>
sealed class GarmentGauge : IDisposable
{
    const float PixelsPerUnit = 6, Step = 1 / PixelsPerUnit;

    /// <summary>Where lines meet, the ink goes on for longer than any line is wide.</summary>
    const float WidestLine = 1.5f;

    /// <summary>How far beside an edge one looks to tell its two sides apart.</summary>
    const float Beside = 0.2f;

    readonly SKRect box;
    readonly SKBitmap ink, cloth;

    public GarmentGauge(Part garment)
    {
        box = SKRect.Inflate(garment.Bounds, 2, 2);
        ink = Mask(garment.Layers.Where(layer => layer.Id == "gchContour"));
        cloth = Mask(garment.Layers);
    }

    /// <summary>
    /// How far it is from a point on a line's edge to its middle; less than 0 where that lies against the given direction.
    /// The garment's outer edge counts as a middle, or the cloth would show beyond its line.
    /// </summary>
    public float ToMiddle(Vector2 edge, Vector2 across)
    {
        bool ahead = Covers(ink, edge + Beside * across), behind = Covers(ink, edge - Beside * across);
        if (ahead == behind) return 0;

        int side = ahead ? 1 : -1;
        var inwards = side * across;
        if (!Covers(cloth, edge - 2 * Beside * inwards)) return 0;

        float width = Beside;
        while (width < WidestLine && Covers(ink, edge + (width + Step / 2) * inwards)) width += Step;
        return side * (Covers(cloth, edge + (width + 2 * Beside) * inwards) ? width / 2 : width);
    }

    /// <summary>From the garment's left edge to its right one, at a height.</summary>
    public float ClothWidth(float y)
    {
        float[] covered = [.. Enumerable.Range(0, cloth.Width).Select(i => box.Left + i * Step).Where(x => Covers(cloth, new(x, y)))];
        return covered is [var left, .., var right] ? right - left : 0;
    }

    SKBitmap Mask(IEnumerable<Layer> layers)
    {
        int width = (int)(box.Width * PixelsPerUnit), height = (int)(box.Height * PixelsPerUnit);
        var mask = new SKBitmap(width, height, SKColorType.Alpha8, SKAlphaType.Premul);
        using var canvas = new SKCanvas(mask);
        canvas.Clear();
        canvas.Scale(PixelsPerUnit);
        canvas.Translate(-box.Left, -box.Top);
        foreach (var layer in layers) layer.Draw(canvas);
        return mask;
    }

    bool Covers(SKBitmap mask, Vector2 point)
    {
        int x = (int)((point.X - box.Left) * PixelsPerUnit), y = (int)((point.Y - box.Top) * PixelsPerUnit);
        return (uint)x < mask.Width && (uint)y < mask.Height && mask.GetPixel(x, y).Alpha > 90;
    }

    public void Dispose()
    {
        ink.Dispose();
        cloth.Dispose();
    }
}
