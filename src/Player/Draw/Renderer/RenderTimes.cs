using System.Globalization;
using System.Text;
using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>What drawing cost since the last report, for the log lines on slow frames.</summary>
sealed class RenderTimes
{
    /// <summary>A drawing that takes longer is named.</summary>
    const double LongVectorMs = 15;

    public int Glyphs;
    public TimeSpan Image, Filter, Glyph, Placing, Layout, Walk;

    int immediateArt, deferredArt, images, filters, vectors;
    long imagePixels;
    string? firstWait;
    TimeSpan vector;
    readonly StringBuilder longVectors = new();

    public TimeSpan Vector => vector;

    /// <summary>Bitmaps and filtered images so far.</summary>
    public int Made { get; private set; }

    /// <summary>The size of the image that was filtered last.</summary>
    public string FilteredSize => $"{filtered.Width}x{filtered.Height}";
    (int Width, int Height) filtered;

    /// <summary>Counts an image that an object lacks; the first object that the frame has to wait for is named.</summary>
    public void CountMissing(DisplayObject o, bool deferred)
    {
        if (deferred)
        {
            deferredArt++;
            return;
        }
        immediateArt++;
        firstWait ??= PathOf(o);
    }

    public void CountImage(long pixels, TimeSpan time)
    {
        images++;
        Made++;
        imagePixels += pixels;
        Image += time;
    }

    public void CountFiltered(Texture texture, TimeSpan time)
    {
        filters++;
        Made++;
        Filter += time;
        filtered = (texture.Width, texture.Height);
    }

    static string PathOf(DisplayObject o) => (o.Parent == null ? "" : PathOf(o.Parent)) + "/" + (o.OwnName ?? o.GetType().Name);

    public void CountVector(in RasterFrame frame, int items, TimeSpan time)
    {
        vectors++;
        vector += time;
        if (time.TotalMilliseconds > LongVectorMs)
            longVectors.Append(CultureInfo.InvariantCulture, $" [{frame.W}x{frame.H} items {items} {time.TotalMilliseconds:F0}ms]");
    }

    /// <summary>One line with only what happened; then counting starts anew.</summary>
    public string Take()
    {
        var text = new StringBuilder();
        var culture = CultureInfo.InvariantCulture;
        if (immediateArt + deferredArt > 0) text.Append(culture, $" art-now {immediateArt} art-later {deferredArt} first {firstWait}");
        if (images > 0) text.Append(culture, $" images {images} megapixels {imagePixels / 1e6:F1} in {Image.TotalMilliseconds:F0}ms");
        if (filters > 0) text.Append(culture, $" filtered {filters} in {Filter.TotalMilliseconds:F0}ms");
        if (Glyphs > 0) text.Append(culture, $" letters {Glyphs} in {Glyph.TotalMilliseconds:F0}ms");
        string steps = World.Current.Raster.TakeTimes();
        if (vectors > 0) text.Append(culture, $" vectors {vectors} in {vector.TotalMilliseconds:F0}ms {steps}{longVectors}");
        if (Placing.TotalMilliseconds >= 1) text.Append(culture, $" placing {Placing.TotalMilliseconds:F0}ms");
        if (Layout.TotalMilliseconds >= 1) text.Append(culture, $" layout {Layout.TotalMilliseconds:F0}ms");
        if (Walk.TotalMilliseconds >= 1) text.Append(culture, $" walk {Walk.TotalMilliseconds:F0}ms");

        firstWait = null;
        immediateArt = deferredArt = images = filters = Glyphs = vectors = 0;
        imagePixels = 0;
        Image = Filter = Glyph = Placing = Layout = Walk = vector = default;
        longVectors.Clear();
        return text.ToString();
    }
}
