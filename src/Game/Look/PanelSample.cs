namespace Plumiver.Game;

/// <summary>What a small picture of an object tells: how much of it is drawn, and whether in the colours of a panel.</summary>
[Script]
sealed partial class PanelSample : AsObject
{
    const int LongestSide = 56, Opaque = 201;

    /// <summary>The object's own bounds when it was looked at.</summary>
    public readonly Rectangle lb;

    /// <summary>The share of the picture that is opaque.</summary>
    public readonly double cov;

    /// <summary>That share is grey or bluish, on average.</summary>
    public readonly bool ui;

    public bool ok => cov > 0;

    public PanelSample(DisplayObject o)
    {
        lb = o.getBounds(o);
        if (lb.width < 2 || lb.height < 2) return;

        double scale = Math.Min(1, LongestSide / Math.Max(lb.width, lb.height));
        int Pixels(double side) => Math.Max(2, (int)Math.Ceiling(side * scale));

        // a panel under its skin is transparent, and must be seen all the same
        var colours = o.Tint.Copy();
        (colours.alphaMultiplier, colours.alphaOffset) = (1, 0);

        var bitmap = new BitmapData(Pixels(lb.width), Pixels(lb.height), true, 0);
        try
        {
            bitmap.draw(o, new(scale, 0, 0, scale, -lb.x * scale, -lb.y * scale), colours);
            (cov, ui) = Judge(bitmap);
        }
        catch (AsThrow)
        {
            // what can't be drawn is no panel
        }
        finally
        {
            bitmap.dispose();
        }
    }

    static (double Share, bool IsCool) Judge(BitmapData bitmap)
    {
        var opaque = new List<uint>();
        for (int y = 0; y < bitmap.height; y++)
            for (int x = 0; x < bitmap.width; x++)
                if (bitmap.getPixel32(x, y) is var pixel && pixel >> 24 >= Opaque) opaque.Add(pixel);
        if (opaque.Count == 0) return (0, false);

        double Mean(int shift) => opaque.Average(pixel => pixel >> shift & 255);
        double red = Mean(16), green = Mean(8), blue = Mean(0);
        double spread = Math.Max(red, Math.Max(green, blue)) - Math.Min(red, Math.Min(green, blue));
        return ((double)opaque.Count / (bitmap.width * bitmap.height), spread <= 110 && red <= blue + 30 && green <= blue + 30);
    }
}
