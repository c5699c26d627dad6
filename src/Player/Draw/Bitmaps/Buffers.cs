using System.Buffers;
using System.Runtime.CompilerServices;

namespace Plumiver.Player;

/// <summary>
/// Borrowed arrays for pixels on their way. The shared pool keeps what it gets for minutes, for each core: large arrays
/// are left to the collector instead, or a few scenes would hold hundreds of megabytes.
/// </summary>
static class Buffers
{
    const int LargestKept = 4 << 20;

    public static T[] Rent<T>(int length) where T : unmanaged =>
        (long)length * Unsafe.SizeOf<T>() <= LargestKept ? ArrayPool<T>.Shared.Rent(length) : GC.AllocateUninitializedArray<T>(length);

    public static void Return<T>(T[] buffer) where T : unmanaged
    {
        if ((long)buffer.Length * Unsafe.SizeOf<T>() <= LargestKept) ArrayPool<T>.Shared.Return(buffer);
    }
}
