using System.Globalization;
using System.Text;

namespace Plumiver.Player;

/// <summary>What drawing cost since the last report, for the log lines on slow frames.</summary>
sealed class RenderTimes
{
    /// <summary>A drawing that takes longer is named.</summary>
    const double LongVectorMs = 15;

    public int DeferredArt, Images, Filters, Letters;
    public long ImagePixels;
    public TimeSpan Image, Filter, Letter, Layout, Walk;

    int immediateArt, vectors;
    string? firstWait;
    TimeSpan vector;
    readonly StringBuilder longVectors = new();

    /// <summary>Counts a picture that the frame has to wait for; the first object that wants one is named.</summary>
    public void CountWait(DisplayObject o)
    {
        immediateArt++;
        firstWait ??= PathOf(o);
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
        if (immediateArt + DeferredArt > 0) text.Append(culture, $" art-now {immediateArt} art-later {DeferredArt} first {firstWait}");
        if (Images > 0) text.Append(culture, $" images {Images} megapixels {ImagePixels / 1e6:F1} in {Image.TotalMilliseconds:F0}ms");
        if (Filters > 0) text.Append(culture, $" filtered {Filters} in {Filter.TotalMilliseconds:F0}ms");
        if (Letters > 0) text.Append(culture, $" letters {Letters} in {Letter.TotalMilliseconds:F0}ms");
        string steps = World.Current.Raster.TakeTimes();
        if (vectors > 0) text.Append(culture, $" vectors {vectors} in {vector.TotalMilliseconds:F0}ms {steps}{longVectors}");
        if (Layout.TotalMilliseconds >= 1) text.Append(culture, $" layout {Layout.TotalMilliseconds:F0}ms");
        if (Walk.TotalMilliseconds >= 1) text.Append(culture, $" walk {Walk.TotalMilliseconds:F0}ms");

        firstWait = null;
        immediateArt = DeferredArt = Images = Filters = Letters = vectors = 0;
        ImagePixels = 0;
        Image = Filter = Letter = Layout = Walk = vector = default;
        longVectors.Clear();
        return text.ToString();
    }
}
