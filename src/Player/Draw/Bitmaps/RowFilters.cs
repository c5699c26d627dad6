using System.Runtime.Intrinsics;
using System.Runtime.InteropServices;

namespace Plumiver.Player;

/// <summary>Undoes the filters that PNG files put on rows of pixels of four bytes.</summary>
static class RowFilters
{
    public const int None = 0, Sub = 1, Up = 2, Average = 3, Paeth = 4;

    /// <summary>Restores a row in place; the row above is all zeroes for the first. Any other filter leaves the row as it is.</summary>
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

    static void UndoAverage(Span<byte> row, ReadOnlySpan<byte> above)
    {
        for (int i = 0; i < 4; i++) row[i] += (byte)(above[i] >> 1);
        for (int i = 4; i < row.Length; i++) row[i] += (byte)(row[i - 4] + above[i] >> 1);
    }

    // adds whichever of left, above and upper left comes closest to left + above - upper left; four channels at once
    static void UndoPaeth(Span<byte> row, ReadOnlySpan<byte> above)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(row);
        var aboves = MemoryMarshal.Cast<byte, uint>(above);
        Vector128<short> left = default, upperLeft = default;

        for (int i = 0; i < pixels.Length; i++)
        {
            var up = Wide(aboves[i]);
            var fromLeft = Vector128.Abs(up - upperLeft);
            var fromUp = Vector128.Abs(left - upperLeft);
            var fromUpperLeft = Vector128.Abs(left + up - upperLeft - upperLeft);

            var guess = Vector128.ConditionalSelect(Vector128.LessThanOrEqual(fromUp, fromUpperLeft), up, upperLeft);
            guess = Vector128.ConditionalSelect(
                Vector128.LessThanOrEqual(fromLeft, fromUp) & Vector128.LessThanOrEqual(fromLeft, fromUpperLeft), left, guess);

            left = Wide(pixels[i]) + guess & Vector128.Create((short)255);
            upperLeft = up;
            pixels[i] = Vector128.Narrow(left.AsUInt16(), left.AsUInt16()).AsUInt32().ToScalar();
        }
    }

    static Vector128<short> Wide(uint pixel) =>
        Vector128.WidenLower(Vector128.CreateScalarUnsafe(pixel).AsByte()).AsInt16();
}
