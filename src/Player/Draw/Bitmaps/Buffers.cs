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

        /// <summary>Until the collector takes them, they serve again: one background after the other would leave 25 MB of garbage each.</summary>
        public static readonly List<WeakReference<T[]>> Large = [];
    }

    public static T[] Rent<T>(int length) where T : unmanaged
    {
        if (!IsLarge<T>(length)) return Pool<T>.Arrays.Rent(length);

        var large = Pool<T>.Large;
        lock (large)
            for (int i = 0; i < large.Count; i++)
                if (large[i].TryGetTarget(out var array) && array.Length >= length && array.Length / 2 < length)
                {
                    large.RemoveAt(i);
                    return array;
                }
        return GC.AllocateUninitializedArray<T>(length);
    }

    public static void Return<T>(T[] buffer) where T : unmanaged
    {
        if (!IsLarge<T>(buffer.Length))
        {
            Pool<T>.Arrays.Return(buffer);
            return;
        }

        var large = Pool<T>.Large;
        lock (large)
        {
            if (large.Count == KeptOfEachSize) large.RemoveAt(0);
            large.Add(new(buffer));
        }
    }

    static bool IsLarge<T>(int length) where T : unmanaged => (long)length * Unsafe.SizeOf<T>() > LargestKept;
}
