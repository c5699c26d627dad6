/*
 * Checks the bitmap filters in two ways. Small tests pin the blur window, the reach of each filter
 * and one blur that can be worked out by hand. The large one runs FilterPixels and PlainFilters on
 * equal copies of the same noisy picture and compares them channel by channel. PlainFilters thus
 * serves as the definition of the rules: a change to rounding, edges or the order of passes has to
 * be made on both sides.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class FilterTests
{
    /// <summary>
    /// Halves round to the even neighbour, so 2.5 gives 2 and 3.5 gives 4. Whatever comes out below
    /// one, and NaN, counts as one pixel, which means no blur.
    /// </summary>
    [Theory]
    [InlineData(0.4, 1)]
    [InlineData(2.5, 2)]
    [InlineData(3.5, 4)]
    [InlineData(double.NaN, 1)]
    public void A_blur_averages_whole_pixels(double blur, int window) => Assert.Equal(window, FilterPixels.Window(blur));

    [Fact]
    public void Filters_tell_how_far_they_reach()
    {
        // The figures fit half the larger window for each pass, plus the distance of a shadow,
        // plus one: 6 / 2 × 2 + 1 = 7, then 4 / 2 + 4 + 1 = 7. For the blur, 6 × 4 = 24 gives 24 /
        // 2 + 1 = 13, with quality 0 counted as one pass.
        Assert.Equal(7, FilterPixels.Padding(new GlowFilter(0, 1, 6, 6, 1, 2), 1));
        Assert.Equal(7, FilterPixels.Padding(new DropShadowFilter(4, 45, 0, 1, 4, 4, 1, 1), 1));
        Assert.Equal(13, FilterPixels.Padding(new BlurFilter(2, 6, 0), 4));
        Assert.Equal(0, FilterPixels.Padding(new ColorMatrixFilter(), 1));
    }

    [Fact]
    public void One_white_pixel_spreads_over_nine()
    {
        var pixels = new uint[25];
        pixels[12] = 0xFFFFFFFF;
        FilterPixels.Apply(pixels, 5, 5, new BlurFilter(3, 3, 1), 1);
        // An alpha of 255 shared by nine pixels is 28, or 1C. The colour stays white, because it
        // is averaged with its alpha and divided by it again.
        Assert.Equal(9, pixels.Count(p => p == 0x1CFFFFFF));
        Assert.Equal(16, pixels.Count(p => p == 0));
    }

    /// <summary>Filters with every rule of theirs, small and large: the second picture is worked on by several threads.</summary>
    public static TheoryData<string, int, int, double> Cases
    {
        get
        {
            var cases = new TheoryData<string, int, int, double>();
            string[] filters = ["blur", "blur wide", "blur far", "glow", "glow fine", "glow inside", "glow cut out", "glow inside cut out", "shadow", "shadow alone", "shadow inside"];
            foreach (string filter in filters)
            {
                // Both sizes have odd sides, which leaves partly filled cells at the edge when a
                // glow is worked out at half size.
                cases.Add(filter, 37, 23, 1);
                cases.Add(filter, 301, 263, 1.5);
            }
            return cases;
        }
    }

    /// <summary>
    /// Called once for each implementation, so the two never share a filter object. The last arm
    /// takes every name not listed above it, which is how "shadow inside" gets its filter; a new
    /// name needs an arm of its own.
    /// </summary>
    static AsObject Filter(string name) => name switch
    {
        "blur" => new BlurFilter(4, 3, 3),
        "blur wide" => new BlurFilter(60, 1, 2),
        "blur far" => new BlurFilter(5000, 7, 1),
        "glow" => new GlowFilter(0x2080F0, 0.8, 8, 5, 3, 2),
        "glow fine" => new GlowFilter(0x2080F0, 1, 2, 3, 200, 1),
        "glow inside" => new GlowFilter(0x2080F0, 0.8, 6, 6, 2, 1, true),
        "glow cut out" => new GlowFilter(0x2080F0, 0.8, 6, 6, 2, 1, false, true),
        "glow inside cut out" => new GlowFilter(0x2080F0, 0.8, 6, 6, 2, 1, true, true),
        "shadow" => new DropShadowFilter(4, 45, 0x101010, 0.7, 4, 4, 1, 3),
        "shadow alone" => new DropShadowFilter(5, 200, 0x101010, 0.7, 2, 2, 1, 1, false, false, true),
        _ => new DropShadowFilter(5, 120, 0x101010, 0.7, 5, 6, 1, 1, true),
    };

    [Theory, MemberData(nameof(Cases))]
    public void Fast_filters_give_what_their_rules_say(string name, int w, int h, double scale)
    {
        // soft blobs, hard edges and noise
        var random = new Random(3);
        // The fixed seed repeats the same picture in each run. Clear pixels get random colours
        // too, so a filter that lets hidden colour leak into its result is found out.
        var pixels = new uint[w * h];
        for (int i = 0; i < pixels.Length; i++)
        {
            int x = i % w, y = i / w;
            uint alpha = (x / 9 + y / 7) % 3 == 0 ? 0u : x % 5 == 0 ? (uint)random.Next(256) : 255;
            pixels[i] = alpha << 24 | (uint)random.Next(1 << 24);
        }

        // Both implementations write into the array they are given, so the copy must be taken
        // before either runs.
        var expected = (uint[])pixels.Clone();
        PlainFilters.Apply(expected, w, h, Filter(name), scale);
        FilterPixels.Apply(pixels, w, h, Filter(name), scale);

        // a shine is computed with fractions, so a channel may round to its neighbour
        int tolerance = name.StartsWith("blur", StringComparison.Ordinal) ? 0 : 1;
        for (int i = 0; i < pixels.Length; i++)
            for (int shift = 0; shift < 32; shift += 8)
                Assert.InRange((int)(pixels[i] >> shift & 255) - (int)(expected[i] >> shift & 255), -tolerance, tolerance);
    }
}

/// <summary>The filters written down as plainly as can be, sample by sample.</summary>
static class PlainFilters
{
    public static void Apply(uint[] pixels, int w, int h, AsObject filter, double scale)
    {
        switch (filter)
        {
            case BlurFilter f: Blur(pixels, w, h, f.blurX * scale, f.blurY * scale, f.quality); break;
            case GlowFilter f: Shine(pixels, w, h, f.color, f.quality, f.inner, f.knockout, false, f.alpha, f.blurX * scale, f.blurY * scale, f.strength, 0, 0); break;
            case DropShadowFilter f:
                double turn = f.angle * Math.PI / 180, far = f.distance * scale;
                // The offset is rounded to whole pixels after scaling: distance 4 at 45 degrees is
                // 2.83, so 3 to the right and 3 down.
                Shine(pixels, w, h, f.color, f.quality, f.inner, f.knockout, f.hideObject, f.alpha, f.blurX * scale, f.blurY * scale, f.strength,
                    (int)Math.Round(Math.Cos(turn) * far), (int)Math.Round(Math.Sin(turn) * far));
                break;
        }
    }

    /// <summary>
    /// Averages the plane in place, first along rows and then along columns, once for each pass.
    /// Every average is rounded to a whole number before the next begins, so the order affects the
    /// result.
    /// </summary>
    static void Soften(int[] plane, int w, int h, double blurX, double blurY, int quality)
    {
        for (int pass = 0; pass < quality; pass++)
        {
            Box(blurX, h, w, w, 1);
            Box(blurY, w, h, 1, w);

            void Box(double blur, int lines, int count, int perLine, int step)
            {
                // An even window has no middle, so it leans right on even passes and left on odd
                // ones, and two passes cancel the shift. A window of 4 covers k-1 to k+2 first,
                // then k-2 to k+1.
                int n = Math.Max(1, (int)Math.Round(blur)), left = (n - 1) / 2 + (n % 2 == 0 && pass % 2 == 1 ? 1 : 0);
                if (n < 2) return;
                var sums = new long[count + 1];
                for (int line = 0; line < lines; line++)
                {
                    // The running sums of the line must be complete before the next loop
                    // overwrites it. Their differences are divided by the full n even where the
                    // window hangs over the edge, so what lies outside counts as zero.
                    for (int k = 0; k < count; k++) sums[k + 1] = sums[k] + plane[line * perLine + k * step];
                    for (int k = 0; k < count; k++)
                        plane[line * perLine + k * step] = (int)((sums[Math.Min(count, k + n - left)] - sums[Math.Max(0, k - left)] + n / 2) / n);
                }
            }
        }
    }

    static int Byte(uint pixel, int shift) => (int)(pixel >> shift & 255);

    static void Blur(uint[] pixels, int w, int h, double blurX, double blurY, int quality)
    {
        // Colours are multiplied by alpha before blurring and keep their full product, up to
        // 65025, so that clear pixels add no colour.
        int[] Plane(int shift) => [.. pixels.Select(p => shift == 24 ? Byte(p, 24) : Byte(p, shift) * Byte(p, 24))];
        int[][] planes = [Plane(0), Plane(8), Plane(16), Plane(24)];
        foreach (var plane in planes) Soften(plane, w, h, blurX, blurY, quality);
        for (int i = 0; i < pixels.Length; i++)
        {
            int a = planes[3][i];
            // Alpha and colour are rounded separately, so the quotient can pass 255: one white
            // pixel under a 3 by 3 blur gives 7225 / 28 = 258. It is evaluated only where alpha is
            // not zero.
            int Color(int channel) => Math.Min(255, planes[channel][i] / a) << channel * 8;
            pixels[i] = a == 0 ? 0 : (uint)(a << 24 | Color(0) | Color(1) | Color(2));
        }
    }

    static void Shine(uint[] pixels, int w, int h, uint color, int quality, bool inner, bool knockout, bool hide,
        double alpha, double blurX, double blurY, double strength, int dx, int dy)
    {
        // If both blurs are at least 4, the glow is worked out on a plane of half the size. The
        // extra column and row hold the last odd pixel and give the interpolation below a
        // neighbour to read.
        int ds = Math.Min(blurX, blurY) >= 4 ? 2 : 1, pw = w / ds + 1, ph = h / ds + 1;
        var plane = new int[pw * ph];
        for (int y = 0; y < h; y++)
            for (int x = 0; x < w; x++)
                if (x - dx >= 0 && x - dx < w && y - dy >= 0 && y - dy < h)
                {
                    int a = Byte(pixels[x - dx + (y - dy) * w], 24);
                    // An inner glow starts from what is clear, hence the inverted alpha. Samples
                    // whose source falls outside the picture add nothing in either case.
                    plane[x / ds + y / ds * pw] += inner ? 255 - a : a;
                }
        if (ds == 2) for (int i = 0; i < plane.Length; i++) plane[i] /= 4;
        Soften(plane, pw, ph, blurX / ds, blurY / ds, quality);

        for (int y = 0; y < h; y++)
            for (int x = 0; x < w; x++)
            {
                uint pixel = pixels[x + y * w];
                int cx = x / ds, cy = y / ds, e = plane[cx + cy * pw];
                if (ds == 2)
                {
                    // Going back to full size, a pixel lies a quarter cell from the centre of its
                    // own cell, towards the side its parity tells. Weights of 3/4 and 1/4 each way
                    // make 9, 3, 3 and 1 sixteenths.
                    int nx = x % 2 == 1 ? Math.Min(w / 2, cx + 1) : Math.Max(0, cx - 1), ny = y % 2 == 1 ? Math.Min(h / 2, cy + 1) : Math.Max(0, cy - 1);
                    e = (9 * e + 3 * plane[nx + cy * pw] + 3 * plane[cx + ny * pw] + plane[nx + ny * pw]) / 16;
                }
                bool plain = !inner && !knockout && !hide;
                // Under a plain outer glow, pixels that get no light or are opaque already keep
                // their exact value instead of going through the rounding below.
                if (plain && (e == 0 || Byte(pixel, 24) == 255)) continue;

                // Strength is applied and capped before alpha, so a strength of 200 turns even a
                // faint 2 into full light, yet never more than the filter's own alpha.
                double f = Byte(pixel, 24) / 255.0, g = Math.Min(1, e / 255.0 * strength) * alpha;
                // The order of the arms decides: inner comes before hide, and hide before
                // knockout. Channel has to choose in the same order, since it divides by this
                // total.
                double total = (inner, knockout, hide) switch
                {
                    (true, true, _) => f * g,
                    (true, false, _) => f,
                    (_, _, true) => g,
                    (_, true, _) => (1 - f) * g,
                    _ => f + (1 - f) * g,
                };
                uint Channel(int shift)
                {
                    double s = Byte(pixel, shift) / 255.0, c = Byte(color, shift) / 255.0;
                    double p = (inner, knockout, hide) switch
                    {
                        (true, true, _) => c * f * g,
                        (true, false, _) => c * f * g + s * (f - f * g),
                        (_, _, true) => c * g,
                        (_, true, _) => c * (1 - f) * g,
                        _ => s * f + c * (1 - f) * g,
                    };
                    return (uint)Math.Clamp(p / total * 255 + 0.5, 0, 255) << shift;
                }
                // Channel divides by the total, so a total of zero must be caught first. Writing
                // in place is possible because the light is read from the plane and not from
                // neighbouring pixels.
                pixels[x + y * w] = total <= 0 ? 0 : (uint)Math.Clamp(total * 255 + 0.5, 0, 255) << 24 | Channel(16) | Channel(8) | Channel(0);
            }
    }
}
