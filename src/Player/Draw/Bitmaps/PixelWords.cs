using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Plumiver.Player;

/// <summary>Between the two orders of a pixel's bytes: ARGB words of bitmaps, and red, green, blue, alpha in files and textures.</summary>
static class PixelWords
{
    /// <summary>Swaps red and blue, which leads from either order to the other.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void SwapRedBlue(ReadOnlySpan<uint> from, Span<uint> to)
    {
        int i = 0;
        var order = Vector128.Create((byte)2, 1, 0, 3, 6, 5, 4, 7, 10, 9, 8, 11, 14, 13, 12, 15);
        for (; i <= from.Length - Vector128<uint>.Count; i += Vector128<uint>.Count)
            Vector128.Shuffle(Vector128.Create(from[i..]).AsByte(), order).AsUInt32().CopyTo(to[i..]);
        for (; i < from.Length; i++)
            to[i] = from[i] & 0xFF00FF00 | from[i] >> 16 & 0xFF | (from[i] & 0xFF) << 16;
    }

    public static Span<uint> Of(Span<byte> bytes) => MemoryMarshal.Cast<byte, uint>(bytes);
    public static ReadOnlySpan<uint> Of(ReadOnlySpan<byte> bytes) => MemoryMarshal.Cast<byte, uint>(bytes);
}
