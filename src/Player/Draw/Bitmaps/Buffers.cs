using System.Buffers;
using System.Runtime.CompilerServices;

namespace Plumiver.Player;

/// <summary>
/// Borrowed arrays for pixels on their way. The shared pool keeps all that it gets for minutes, for each core, and a few scenes
/// would hold hundreds of megabytes: this one keeps a few of each size, and leaves large ones to the collector.
/// </summary>
static class Buffers
{
    const int LargestKept = 4 << 20, KeptOfEachSize = 4;

    static class Pool<T> where T : unmanaged
    {
        public static readonly ArrayPool<T> Arrays = ArrayPool<T>.Create(LargestKept / Unsafe.SizeOf<T>(), KeptOfEachSize);
    }

    public static T[] Rent<T>(int length) where T : unmanaged =>
        (long)length * Unsafe.SizeOf<T>() <= LargestKept ? Pool<T>.Arrays.Rent(length) : GC.AllocateUninitializedArray<T>(length);

    public static void Return<T>(T[] buffer) where T : unmanaged
    {
        if ((long)buffer.Length * Unsafe.SizeOf<T>() <= LargestKept) Pool<T>.Arrays.Return(buffer);
    }
}
