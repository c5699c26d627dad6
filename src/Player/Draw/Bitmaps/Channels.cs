using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Plumiver.Player;

/// <summary>The four bytes of a pixel as numbers from 0 to 255, to reckon with all at once.</summary>
static class Channels
{
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector128<float> Of(uint pixel) =>
        Vector128.ConvertToSingle(Vector128.WidenLower(Vector128.WidenLower(Vector128.CreateScalarUnsafe(pixel).AsByte())).AsInt32());

    /// <summary>Rounds down. The numbers must lie within a byte: nothing checks that.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static uint ToPixel(Vector128<float> channels)
    {
        var lowBytes = Vector128.Create((byte)0, 4, 8, 12, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0);
        return Vector128.Shuffle(Vector128.ConvertToInt32Native(channels).AsByte(), lowBytes).AsUInt32().ToScalar();
    }

    /// <summary>Lays a colour over a pixel; both are multiplied by their alpha.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static uint Over(Vector128<float> top, uint under) =>
        ToPixel(Vector128.MinNative(top + Of(under) * (1 - top.GetElement(3) / 255) + Vector128.Create(0.5f), Vector128.Create(255f)));
}
