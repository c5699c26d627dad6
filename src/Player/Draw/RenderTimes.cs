/*
 * Gathers counts and durations of drawing work until a report is taken. Callers add to the public
 * fields directly, while vector drawings go through CountVector, which also notes the slow ones by
 * size. Take turns the sums into text and sets them back to zero, so each report covers only the
 * time since the one before.
 */
using System.Globalization;
using System.Text;

namespace Plumiver.Player;

/// <summary>What drawing cost since the last report, for the log lines on slow frames.</summary>
sealed class RenderTimes
{
    /// <summary>A drawing that takes longer is named.</summary>
    const double LongVectorMs = 15;

    public int ImmediateArt, DeferredArt, Images, Filters, Letters;
    public long ImagePixels;
    public TimeSpan Image, Filter, Letter, Layout, Walk;

    int vectors;
    TimeSpan vector;
    readonly StringBuilder longVectors = new();

    public void CountVector(in RasterFrame frame, int items, TimeSpan time)
    {
        vectors++;
        vector += time;
        // A drawing of 640 by 480 with 12 items that took 20.4 ms adds " [640x480 items 12 20ms]";
        // one of exactly 15 ms adds nothing.
        if (time.TotalMilliseconds > LongVectorMs)
            longVectors.Append(CultureInfo.InvariantCulture, $" [{frame.W}x{frame.H} items {items} {time.TotalMilliseconds:F0}ms]");
    }

    /// <summary>One line with only what happened; then counting starts anew.</summary>
    public string Take()
    {
        var text = new StringBuilder();
        var culture = CultureInfo.InvariantCulture;
        if (ImmediateArt + DeferredArt > 0) text.Append(culture, $" art-now {ImmediateArt} art-later {DeferredArt}");
        if (Images > 0) text.Append(culture, $" images {Images} megapixels {ImagePixels / 1e6:F1} in {Image.TotalMilliseconds:F0}ms");
        if (Filters > 0) text.Append(culture, $" filtered {Filters} in {Filter.TotalMilliseconds:F0}ms");
        if (Letters > 0) text.Append(culture, $" letters {Letters} in {Letter.TotalMilliseconds:F0}ms");
        // Called outside the condition below, so it runs for every report, even one without
        // vectors.
        string steps = World.Current.Raster.TakeTimes();
        if (vectors > 0) text.Append(culture, $" vectors {vectors} in {vector.TotalMilliseconds:F0}ms {steps}{longVectors}");
        // There is no count to go by here, so the time itself decides; less than 1 ms is dropped,
        // not carried over.
        if (Layout.TotalMilliseconds >= 1) text.Append(culture, $" layout {Layout.TotalMilliseconds:F0}ms");
        if (Walk.TotalMilliseconds >= 1) text.Append(culture, $" walk {Walk.TotalMilliseconds:F0}ms");

        ImmediateArt = DeferredArt = Images = Filters = Letters = vectors = 0;
        ImagePixels = 0;
        Image = Filter = Letter = Layout = Walk = vector = default;
        longVectors.Clear();
        return text.ToString();
    }
}
