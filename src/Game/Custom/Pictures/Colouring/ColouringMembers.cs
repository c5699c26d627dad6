/*
 * Turns script arrays and values into the types that Anchors, MixTable and ItemRecolouring work
 * with, and their results back into script values.
 */
namespace Plumiver.Game;

/// <summary>Recolouring as scripts reach it, by name and with their own values.</summary>
sealed class ColouringMembers(Func<MixTables> tables)
{
    public AsArray gpaFindAnchors(BitmapData picture) => Anchors.Find(picture.Pixels).ToArray();
    public bool gpaHueFamily(uint one, uint other) => Anchors.SameHueFamily(one, other);
    public double gpaSegmentGap(uint colour, uint from, uint to) => Anchors.SegmentGap(colour, from, to);
    public double gpaDistance(uint one, uint other) => ColourPoint.SquaredDistance(one, other);
    public string gpaRGB(uint colour) => Rgb.Hex(colour & Rgb.White);

    /// <summary>
    /// Each array needs red, green and blue at indexes 0 to 2. A missing line or second colour is
    /// passed on as null, not as black.
    /// </summary>
    public int gpaMixWeights(double red, double green, double blue, AsArray main, AsArray? line, AsArray? second) =>
        MixTable.Solve(new(red, green, blue), PointOf(main), line == null ? null : PointOf(line), second == null ? null : PointOf(second));

    static ColourPoint PointOf(AsArray channels) => new(channels[0].Number, channels[1].Number, channels[2].Number);

    public BitmapData gpaRepaint(BitmapData source, AsArray anchors, Value swatches, int longestSide)
    {
        // Without usable anchors the caller gets the source itself, not a copy, so disposing of
        // the result would end the source too.
        if (Anchors.From(anchors) is not { } known) return source;

        // The tables are asked for at each repaint and not stored here, so a replaced set takes
        // effect at once.
        return TintCache.Wrap(new ItemRecolouring(known, ItemColours.From(swatches)).Apply(source.Pixels, tables(), longestSide), source);
    }
}
