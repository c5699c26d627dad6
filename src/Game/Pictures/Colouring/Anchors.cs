namespace Plumiver.Game;

/// <summary>
/// The three colours that a picture is drawn in: its body, its dark outline and an accent. Every pixel is taken as a mix
/// of these, so that an item's colours can stand in for them.
/// </summary>
readonly record struct Anchors(uint Main, uint Line, uint Second)
{
    // an outline is thin and dark; an accent is more than a few stray pixels
    const double LeastLineShare = 0.003, BrightestLine = 110, LeastSecondShare = 0.02;

    /// <summary>Nearer than this, squared, to a blend of outline and body, a colour is only the soft edge between them.</summary>
    const double EdgeGap = 30 * 30;

    const double GreySaturation = 0.12, FamilyDegrees = 30;

    public static Anchors Find(DecodedImage picture) => Among(CommonColour.In(picture));

    /// <param name="ranked">The picture's colours, the most frequent first.</param>
    public static Anchors Among(CommonColour[] ranked)
    {
        if (ranked.Length == 0) return new(Rgb.White, Rgb.Black, Rgb.White);

        var dark = Array.FindAll(ranked, common => common is { Share: >= LeastLineShare, Luminance: < BrightestLine });
        uint line = dark.Length > 0 ? dark.MinBy(common => common.Luminance).Colour : Rgb.Black;

        uint? body = CommonColour.First(ranked, common => common.DiffersFrom(line));
        uint main = body ?? ranked[0].Colour;
        if (body == null) line = main;

        uint? accent = CommonColour.First(ranked, common =>
            common.Share >= LeastSecondShare && common.DiffersFrom(main) && common.DiffersFrom(line) &&
            SegmentGap(common.Colour, line, main) > EdgeGap && !SameHueFamily(common.Colour, main));
        return new(main, line, accent ?? main);
    }

    /// <summary>The squared distance from a colour to the nearest blend of two others.</summary>
    public static double SegmentGap(uint colour, uint from, uint to) =>
        ColourPoint.Of(colour).NearestBlend(ColourPoint.Of(from), ColourPoint.Of(to)).Gap;

    /// <summary>Greys are a family of their own.</summary>
    public static bool SameHueFamily(uint one, uint other)
    {
        Hsv a = Hsv.Of(one), b = Hsv.Of(other);
        if (Math.Min(a.Saturation, b.Saturation) < GreySaturation) return Math.Max(a.Saturation, b.Saturation) < GreySaturation;

        double degrees = Math.Abs(a.Hue - b.Hue);
        return Math.Min(degrees, 360 - degrees) < FamilyDegrees;
    }

    /// <summary>Reads them as the library keeps them; null for anything but a list of three.</summary>
    public static Anchors? From(Value stored) => stored.As<AsArray>() is { length: 3 } list
        ? new(list[0].UInt & Rgb.White, list[1].UInt & Rgb.White, list[2].UInt & Rgb.White)
        : null;

    public AsArray ToArray() => AsArray.Of(Main, Line, Second);
}
