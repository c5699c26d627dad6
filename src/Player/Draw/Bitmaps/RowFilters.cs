using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Plumiver.Player;

/// <summary>
/// The filters of PNG files, which make rows easier to pack: of each byte only the difference from a guess is kept, and neighbours give that.
/// </summary>
static class RowFilters
{
    public const int None = 0, Sub = 1, Up = 2, Average = 3, Paeth = 4;

    /// <summary>A filter takes so many bytes at once, and may write up to so many behind its row.</summary>
    public const int Slack = 16;

    // ---- writing ----

    /// <summary>The length of a row for <see cref="Filter"/>: it has a clear pixel before it and clear bytes behind.</summary>
    public static int RoomFor(int width, int pixelBytes) => pixelBytes * (width + 1) + Slack;

    /// <summary>Writes the number of the filter that leaves the least, and then what it leaves.</summary>
    public static void Filter(ReadOnlySpan<byte> row, ReadOnlySpan<byte> above, int pixelBytes, Span<byte> into)
    {
        int length = row.Length - pixelBytes - Slack;
        Vector128<uint> none = default, sub = default, up = default, average = default, paeth = default;
        for (int i = 0; i < length; i += Slack)
        {
            var near = new Neighbours(row, above, i, pixelBytes);
            none += SizeOf(near.Byte);
            sub += SizeOf(near.Byte - near.Guess(Sub));
            up += SizeOf(near.Byte - near.Guess(Up));
            average += SizeOf(near.Byte - near.Guess(Average));
            paeth += SizeOf(near.Byte - near.Guess(Paeth));
        }
        ReadOnlySpan<uint> sums = [Vector128.Sum(none), Vector128.Sum(sub), Vector128.Sum(up), Vector128.Sum(average), Vector128.Sum(paeth)];
        int best = None;
        for (int filter = Sub; filter <= Paeth; filter++)
            if (sums[filter] < sums[best]) best = filter;

        into[0] = (byte)best;
        for (int i = 0; i < length; i += Slack)
        {
            var near = new Neighbours(row, above, i, pixelBytes);
            (near.Byte - near.Guess(best)).CopyTo(into[(1 + i)..]);
        }
    }

    // each byte counts as a number around zero
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector128<uint> SizeOf(Vector128<byte> rest)
    {
        var size = Vector128.Min(rest, Vector128<byte>.Zero - rest);
        var pairs = Vector128.WidenLower(size) + Vector128.WidenUpper(size);
        return Vector128.WidenLower(pairs) + Vector128.WidenUpper(pairs);
    }

    /// <summary>Some bytes of a row, and for each the same channel to its left, above it, and above that.</summary>
    readonly ref struct Neighbours(ReadOnlySpan<byte> row, ReadOnlySpan<byte> above, int at, int pixelBytes)
    {
        public readonly Vector128<byte> Byte = Vector128.Create(row[(at + pixelBytes)..]);
        readonly Vector128<byte> left = Vector128.Create(row[at..]), up = Vector128.Create(above[(at + pixelBytes)..]), upperLeft = Vector128.Create(above[at..]);

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public Vector128<byte> Guess(int filter) => filter switch
        {
            Sub => left,
            Up => up,
            Average => (left & up) + ((left ^ up) >>> 1),
            Paeth => Vector128.Narrow(
                Nearest(Vector128.WidenLower(left), Vector128.WidenLower(up), Vector128.WidenLower(upperLeft)),
                Nearest(Vector128.WidenUpper(left), Vector128.WidenUpper(up), Vector128.WidenUpper(upperLeft))),
            _ => Vector128<byte>.Zero,
        };

        static Vector128<ushort> Nearest(Vector128<ushort> left, Vector128<ushort> up, Vector128<ushort> upperLeft) =>
            RowFilters.Nearest(left.AsInt16(), up.AsInt16(), upperLeft.AsInt16()).AsUInt16();
    }

    // ---- reading ----

    /// <summary>Restores a row of pixels of any size.</summary>
    public static void Unfilter(int filter, Span<byte> row, ReadOnlySpan<byte> above, int pixelBytes)
    {
        if (pixelBytes == 4 || filter is None or Up)
        {
            Unfilter(filter, row, above);
            return;
        }
        for (int i = 0; i < row.Length; i++)
        {
            int left = i < pixelBytes ? 0 : row[i - pixelBytes], up = above[i], upperLeft = i < pixelBytes ? 0 : above[i - pixelBytes];
            row[i] += (byte)(filter == Sub ? left : filter == Average ? left + up >> 1 : Nearest(left, up, upperLeft));
        }
    }

    // of left, above and upper left, whichever comes closest to left + above - upper left
    static int Nearest(int left, int up, int upperLeft)
    {
        int fromLeft = Math.Abs(up - upperLeft), fromUp = Math.Abs(left - upperLeft), fromUpperLeft = Math.Abs(left + up - 2 * upperLeft);
        return fromLeft <= fromUp && fromLeft <= fromUpperLeft ? left : fromUp <= fromUpperLeft ? up : upperLeft;
    }

    /// <summary>
    /// Restores a row of pixels of four bytes in place; the row above is all zeroes for the first. Any other filter leaves the row as it is.
    /// </summary>
    public static void Unfilter(int filter, Span<byte> row, ReadOnlySpan<byte> above)
    {
        switch (filter)
        {
            case Sub: UndoSub(row); break;
            case Up: UndoUp(row, above); break;
            case Average: UndoAverage(row, above); break;
            case Paeth: UndoPaeth(row, above); break;
        }
    }

    static void UndoUp(Span<byte> row, ReadOnlySpan<byte> above)
    {
        int i = 0;
        for (; i <= row.Length - 16; i += 16)
            (Vector128.Create<byte>(row[i..]) + Vector128.Create(above[i..])).CopyTo(row[i..]);
        for (; i < row.Length; i++) row[i] += above[i];
    }

    static void UndoSub(Span<byte> row)
    {
        var left = Vector128<byte>.Zero;
        foreach (ref uint pixel in MemoryMarshal.Cast<byte, uint>(row))
        {
            left += Vector128.CreateScalarUnsafe(pixel).AsByte();
            pixel = left.AsUInt32().ToScalar();
        }
    }

    // each pixel waits for the one to its left, so what counts in these two loops is how few steps lie between them; numbers of
    // 16 bits that are added as bytes stay within 255 by themselves

    static void UndoAverage(Span<byte> row, ReadOnlySpan<byte> above)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(row);
        var aboves = MemoryMarshal.Cast<byte, uint>(above);
        Vector128<short> left = default;

        for (int i = 0; i < pixels.Length; i++)
        {
            left = (Wide(pixels[i]).AsByte() + (left + Wide(aboves[i]) >> 1).AsByte()).AsInt16();
            pixels[i] = Narrow(left);
        }
    }

    static void UndoPaeth(Span<byte> row, ReadOnlySpan<byte> above)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(row);
        var aboves = MemoryMarshal.Cast<byte, uint>(above);
        Vector128<short> left = default, upperLeft = default;

        for (int i = 0; i < pixels.Length; i++)
        {
            var up = Wide(aboves[i]);
            left = (Wide(pixels[i]).AsByte() + Nearest(left, up, upperLeft).AsByte()).AsInt16();
            upperLeft = up;
            pixels[i] = Narrow(left);
        }
    }

    // the same as above without the three distances: upper left wins unless it lies far enough to one side of the others
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector128<short> Nearest(Vector128<short> left, Vector128<short> up, Vector128<short> upperLeft)
    {
        Vector128<short> low = Vector128.Min(left, up), high = Vector128.Max(left, up);
        var side = upperLeft + upperLeft + upperLeft - up - left;
        var guess = Vector128.ConditionalSelect(Vector128.GreaterThan(high, side), upperLeft, low);
        return Vector128.ConditionalSelect(Vector128.GreaterThan(side, low), guess, high);
    }

    static Vector128<short> Wide(uint pixel) =>
        Vector128.WidenLower(Vector128.CreateScalarUnsafe(pixel).AsByte()).AsInt16();

    static uint Narrow(Vector128<short> pixel) => Vector128.Narrow(pixel.AsUInt16(), pixel.AsUInt16()).AsUInt32().ToScalar();
}
