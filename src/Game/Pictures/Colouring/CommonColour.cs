using System.Runtime.InteropServices;

namespace Plumiver.Game;

/// <summary>One of the colours that a picture is mostly made of, with the share of it that it covers.</summary>
readonly record struct CommonColour(uint Colour, double Share)
{
    const int MostColours = 48;

    /// <summary>Colours that agree in these bits count as one.</summary>
    const uint BucketBits = 0xF8F8F8;

    /// <summary>Further apart than this, squared, two colours are different to the eye, not shades of one.</summary>
    const double Apart = 50 * 50;

    record struct Bucket(int First, uint Count, uint Red, uint Green, uint Blue)
    {
        public readonly uint Mean => Red / Count << 16 | Green / Count << 8 | Blue / Count;
    }

    public double Luminance => ColourPoint.Of(Colour).Luminance;

    public bool DiffersFrom(uint other) => ColourPoint.SquaredDistance(Colour, other) > Apart;

    /// <summary>The most frequent first, equals as they are met from the top left. Pixels that are more than half clear don't count.</summary>
    public static CommonColour[] In(ReadOnlySpan<uint> sample)
    {
        int total = 0;
        Dictionary<uint, Bucket> buckets = [];
        foreach (uint pixel in sample)
        {
            if (pixel >> 24 < 128) continue;

            ref var bucket = ref CollectionsMarshal.GetValueRefOrAddDefault(buckets, pixel & BucketBits, out bool known);
            var (red, green, blue) = Rgb.Channels(pixel);
            bucket = new(known ? bucket.First : total, bucket.Count + 1, bucket.Red + red, bucket.Green + green, bucket.Blue + blue);
            total++;
        }

        var ranked = buckets.Values.OrderByDescending(bucket => bucket.Count).ThenBy(bucket => bucket.First).Take(MostColours);
        return [.. ranked.Select(bucket => new CommonColour(bucket.Mean, (double)bucket.Count / total))];
    }

    public static CommonColour[] In(DecodedImage picture)
    {
        var sample = new PixelSample(picture.Width, picture.Height);
        for (int y = 0; y < picture.Height; y++) sample.Add(picture.Argb.AsSpan(y * picture.Width, picture.Width));
        return In(sample.Pixels);
    }

    public static uint? First(CommonColour[] ranked, Predicate<CommonColour> fits) =>
        Array.FindIndex(ranked, fits) is >= 0 and var index ? ranked[index].Colour : null;
}

/// <summary>Pixels from all over a picture, gathered from its rows as they come: about as many whatever its size.</summary>
sealed class PixelSample(int width, int height)
{
    const double Wanted = 18000;

    readonly int step = Math.Max(1, (int)Math.Sqrt((double)width * height / Wanted));
    readonly List<uint> pixels = [];
    int y;

    public ReadOnlySpan<uint> Pixels => CollectionsMarshal.AsSpan(pixels);

    /// <summary>Takes the next row.</summary>
    public void Add(ReadOnlySpan<uint> row)
    {
        if (y++ % step != 0) return;
        for (int x = 0; x < row.Length; x += step) pixels.Add(row[x]);
    }
}
