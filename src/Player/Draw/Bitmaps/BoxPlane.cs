using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Plumiver.Player;

/// <summary>
/// Samples in rows, one or four to a pixel, that are softened by averaging their neighbours. The sums slide along,
/// so a wide window costs no more than a narrow one.
/// </summary>
sealed class BoxPlane(int width, int height, int channels) : IDisposable
{
    // a strip of columns whose sums stay close at hand
    const int Strip = 512;

    readonly int length = width * channels;
    ushort[] samples = Buffers.Rent<ushort>(width * height * channels);
    ushort[] spare = Buffers.Rent<ushort>(width * height * channels);

    public Span<ushort> Row(int y) => samples.AsSpan(y * length, length);
    Span<ushort> Spare(int y) => spare.AsSpan(y * length, length);

    /// <summary>Four samples as one word.</summary>
    public static Span<ulong> Pixels(Span<ushort> samples) => MemoryMarshal.Cast<ushort, ulong>(samples);

    public void Dispose()
    {
        Buffers.Return(samples);
        Buffers.Return(spare);
    }

    /// <summary>Averages windows of <paramref name="nx"/> by <paramref name="ny"/> samples, again for each step of quality.</summary>
    public void Soften(int nx, int ny, int quality)
    {
        for (int pass = 0; pass < Math.Max(1, quality); pass++)
        {
            if (nx >= 2)
            {
                var window = new Window(nx, pass);
                if (channels == 1) Rows.Each(height, width * height, y => Along(Row(y), Spare(y), window));
                else Rows.Each((height + 1) / 2, width * height, pair =>
                {
                    // a last row without a partner is done twice
                    int y = pair * 2, next = Math.Min(y + 1, height - 1);
                    Along(Pixels(Row(y)), Pixels(Row(next)), Pixels(Spare(y)), Pixels(Spare(next)), window);
                });
                (samples, spare) = (spare, samples);
            }
            if (ny >= 2)
            {
                var window = new Window(ny, pass);
                Rows.Each((length + Strip - 1) / Strip, width * height, i => Down(i * Strip, Math.Min(length, (i + 1) * Strip), window));
                (samples, spare) = (spare, samples);
            }
        }
    }

    /// <summary>The samples that count to either side. An even window leans left and right in turns, or the image would drift.</summary>
    readonly record struct Window
    {
        public readonly int Size, Left, Right;
        readonly float share, middle;

        const int SureSize = 32;

        public Window(int size, int pass)
        {
            Size = size;
            Left = (size - 1) / 2 + (size % 2 == 0 ? pass % 2 : 0);
            Right = size - 1 - Left;
            share = 1f / size;
            middle = (size / 2 + 0.5f) / size;
        }

        /// <summary>The mean of a window, rounded.</summary>
        public int Mean(int sum) => (sum + Size / 2) / Size;

        /// <summary>
        /// The same for several. In windows of this size a share is never so near to a whole number that the fractions
        /// of a float could miss it; in wider ones the guess is off by one at most, and then put right.
        /// </summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public Vector256<int> Mean(Vector256<int> sums)
        {
            if (Size <= SureSize)
                return Vector256.ConvertToInt32Native(Vector256.ConvertToSingle(sums) * share + Vector256.Create(middle));

            var all = sums + Vector256.Create(Size / 2);
            var mean = Vector256.ConvertToInt32Native(Vector256.ConvertToSingle(all) * share);
            var rest = all - mean * Size;
            return mean - Vector256.GreaterThanOrEqual(rest, Vector256.Create(Size)) + Vector256.LessThan(rest, Vector256<int>.Zero);
        }
    }

    static void Along(ReadOnlySpan<ushort> from, Span<ushort> into, Window window)
    {
        int sum = 0;
        foreach (ushort sample in from[..Math.Min(from.Length, window.Right + 1)]) sum += sample;
        for (int i = 0; i < into.Length; i++)
        {
            into[i] = (ushort)window.Mean(sum);
            int enter = i + window.Right + 1, leave = i - window.Left;
            if (enter < from.Length) sum += from[enter];
            if (leave >= 0) sum -= from[leave];
        }
    }

    /// <summary>The same for pixels of four samples, in two rows at once.</summary>
    // optimised at once, since the first screens draw before the runtime has warmed up
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Along(ReadOnlySpan<ulong> upper, ReadOnlySpan<ulong> lower, Span<ulong> intoUpper, Span<ulong> intoLower, Window window)
    {
        var sums = Vector256<int>.Zero;
        for (int i = 0; i < Math.Min(upper.Length, window.Right + 1); i++) sums += Pixels(upper, lower, i);
        for (int i = 0; i < upper.Length; i++)
        {
            var pixels = Narrow(window.Mean(sums)).AsUInt64();
            intoUpper[i] = pixels.ToScalar();
            intoLower[i] = pixels.GetElement(1);

            int enter = i + window.Right + 1, leave = i - window.Left;
            if ((uint)enter < upper.Length) sums += Pixels(upper, lower, enter);
            if (leave >= 0) sums -= Pixels(upper, lower, leave);
        }
    }

    static Vector256<int> Pixels(ReadOnlySpan<ulong> upper, ReadOnlySpan<ulong> lower, int i) =>
        Wide(Vector128.Create(upper[i], lower[i]).AsUInt16());

    static Vector256<int> Wide(Vector128<ushort> samples) =>
        Vector256.WidenLower(samples.ToVector256Unsafe()).AsInt32();

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector128<ushort> Narrow(Vector256<int> means)
    {
        if (!Vector256.IsHardwareAccelerated) return Vector128.Narrow(means.GetLower(), means.GetUpper()).AsUInt16();

        // the same in two steps instead of six
        var lowHalves = Vector256.Create((ushort)0, 2, 4, 6, 0, 0, 0, 0, 8, 10, 12, 14, 8, 8, 8, 8);
        return Vector256.Shuffle(Vector256.Shuffle(means.AsUInt16(), lowHalves).AsUInt64(), Vector256.Create(0UL, 2, 0, 0)).GetLower().AsUInt16();
    }

    /// <summary>Averages the columns from one sample to another, a row at a time.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Down(int from, int to, Window window)
    {
        Span<int> sums = stackalloc int[Strip];
        sums = sums[..(to - from)];
        sums.Clear();
        for (int y = 0; y < Math.Min(height, window.Right + 1); y++)
        {
            var row = Row(y)[from..to];
            for (int i = 0; i < sums.Length; i++) sums[i] += row[i];
        }
        for (int y = 0; y < height; y++)
        {
            int enter = y + window.Right + 1, leave = y - window.Left;
            Slide(sums, Spare(y)[from..to], window,
                enter < height ? Row(enter)[from..to] : default, leave >= 0 ? Row(leave)[from..to] : default);
        }
    }

    /// <summary>Writes the means of one row and moves the sums on to the next.</summary>
    // without checks of its own for each place, which take a quarter of its time
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Slide(Span<int> sums, Span<ushort> means, Window window, ReadOnlySpan<ushort> enter, ReadOnlySpan<ushort> leave)
    {
        ref int sum = ref MemoryMarshal.GetReference(sums);
        ref ushort mean = ref MemoryMarshal.GetReference(means[..sums.Length]);
        ref ushort coming = ref MemoryMarshal.GetReference(enter), going = ref MemoryMarshal.GetReference(leave);
        bool comes = enter.Length >= sums.Length, goes = leave.Length >= sums.Length;
        nuint i = 0, end = (nuint)sums.Length;
        for (; i + 8 <= end; i += 8)
        {
            var all = Vector256.LoadUnsafe(ref sum, i);
            Narrow(window.Mean(all)).StoreUnsafe(ref mean, i);
            if (comes) all += Wide(Vector128.LoadUnsafe(ref coming, i));
            if (goes) all -= Wide(Vector128.LoadUnsafe(ref going, i));
            all.StoreUnsafe(ref sum, i);
        }
        for (int rest = (int)i; rest < sums.Length; rest++)
        {
            means[rest] = (ushort)window.Mean(sums[rest]);
            if (comes) sums[rest] += enter[rest];
            if (goes) sums[rest] -= leave[rest];
        }
    }
}
