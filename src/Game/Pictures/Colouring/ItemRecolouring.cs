using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using Lanes = System.Runtime.Intrinsics.Vector256<int>;

namespace Plumiver.Game;

/// <summary>
/// Puts an item's colours in the place of a picture's anchors. Each pixel keeps its mix of the three, and what the mix doesn't
/// explain: all of its light and shade, and of its own hue the less, the further the colours move.
/// </summary>
sealed class ItemRecolouring(Anchors anchors, ItemColours colours) : Recolouring
{
    /// <summary>When a channel moves so far, nothing is left of a pixel's own hue.</summary>
    const int FarShift = 128;

    /// <summary>A character is never shown so large that more pixels would be seen.</summary>
    const int LongestSide = 2048;

    readonly Anchors target = new(colours.Main ?? anchors.Main, colours.Line, colours.Second ?? anchors.Second);

    public Anchors Anchors => anchors;
    public ItemColours Colours => colours;

    bool ChangesAnything => target.Main != anchors.Main ||
        MixTable.HasLine(anchors) && target.Line != anchors.Line ||
        MixTable.HasSecond(anchors) && target.Second != anchors.Second;

    public override DecodedImage Apply(DecodedImage source, MixTables tables)
    {
        if (!ChangesAnything) return source;

        var (width, height, from) = source.Within(LongestSide);
        var table = tables.For(anchors);
        table.Learn(from);

        var to = GC.AllocateUninitializedArray<uint>(from.Length);
        Rows.Each(height, from.Length, y => Repaint(from.AsSpan(y * width, width), to.AsSpan(y * width, width), table.Mixes));
        return new(width, height, to);
    }

    /// <summary>One channel of three anchors, ready to be mixed for eight pixels at once.</summary>
    readonly struct Channel(Anchors anchors, int shift)
    {
        readonly Lanes main = Vector256.Create((int)(anchors.Main >> shift & 255) * MixTable.Whole);
        readonly Lanes toLine = Vector256.Create((int)(anchors.Line >> shift & 255) - (int)(anchors.Main >> shift & 255));
        readonly Lanes toSecond = Vector256.Create((int)(anchors.Second >> shift & 255) - (int)(anchors.Main >> shift & 255));

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public Lanes Mix(Lanes line, Lanes second) => main + line * toLine + second * toSecond >> 8;
    }

    // eight pixels at a time: dragging a colour repaints every picture of the item at each step
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Repaint(ReadOnlySpan<uint> from, Span<uint> to, ReadOnlySpan<int> table)
    {
        // the mixes wait where the result will stand; a row's last pixels are filled up to eight
        int whole = from.Length - from.Length % Lanes.Count;
        if (whole < from.Length)
        {
            Span<uint> rest = stackalloc uint[Lanes.Count], painted = stackalloc uint[Lanes.Count];
            from[whole..].CopyTo(rest);
            Repaint(rest, painted, table);
            painted[..(from.Length - whole)].CopyTo(to[whole..]);
        }
        for (int x = 0; x < whole; x++) to[x] = (uint)table[MixTable.CellOf(from[x])];

        Channel oldRed = new(anchors, 16), oldGreen = new(anchors, 8), oldBlue = new(anchors, 0);
        Channel newRed = new(target, 16), newGreen = new(target, 8), newBlue = new(target, 0);
        Lanes lowByte = Vector256.Create(255), lineBits = Vector256.Create((1 << MixTable.WeightBits) - 1);
        var pixels = MemoryMarshal.Cast<uint, Lanes>(from);
        var results = MemoryMarshal.Cast<uint, Lanes>(to);
        for (int i = 0; i < pixels.Length; i++)
        {
            Lanes pixel = pixels[i], line = results[i] & lineBits, second = results[i] >> MixTable.WeightBits;
            Lanes wasRed = oldRed.Mix(line, second), wasGreen = oldGreen.Mix(line, second), wasBlue = oldBlue.Mix(line, second);
            Lanes red = newRed.Mix(line, second), green = newGreen.Mix(line, second), blue = newBlue.Mix(line, second);

            Lanes restRed = (pixel >> 16 & lowByte) - wasRed, restGreen = (pixel >> 8 & lowByte) - wasGreen;
            var restBlue = (pixel & lowByte) - wasBlue;
            var light = restRed * 54 + restGreen * 183 + restBlue * 19 >> 8;

            var shift = Vector256.Max(Vector256.Abs(red - wasRed), Vector256.Abs(green - wasGreen));
            var kept = Vector256.Max(Vector256.Create(FarShift) - Vector256.Max(shift, Vector256.Abs(blue - wasBlue)), Lanes.Zero);

            var alpha = pixel >>> 24;
            var result = alpha << 24 |
                Shade(red, restRed, light, kept) << 16 | Shade(green, restGreen, light, kept) << 8 | Shade(blue, restBlue, light, kept);
            results[i] = Vector256.ConditionalSelect(Vector256.Equals(alpha, Lanes.Zero), pixel, result);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Lanes Shade(Lanes mixed, Lanes rest, Lanes light, Lanes kept) =>
        Vector256.Clamp(mixed + light + (kept * (rest - light) >> 7), Lanes.Zero, Vector256.Create(255));
}
