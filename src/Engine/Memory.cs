using System.Runtime.InteropServices;

namespace Plumiver.Engine;

/// <summary>Gives memory that the program has freed back to the system; both heaps would keep it for later.</summary>
public static unsafe class Memory
{
    /// <summary>The C library's heap, where software OpenGL has its textures. Only GNU's needs to be told.</summary>
    public static void TrimNative()
    {
        if (NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out nint trim))
            ((delegate* unmanaged<nuint, int>)trim)(0);
    }

    /// <summary>
    /// Gives large blocks, such as an atlas page of software OpenGL, memory of their own: it goes back with them, where in the
    /// common heap whatever lies above would hold it. That keeps what a frame has used for the next one, until <see cref="TrimNative"/>:
    /// to get it back from the system would double the time for a frame.
    /// </summary>
    public static void KeepLargeBlocksApart()
    {
        const int TrimThreshold = -1, MmapThreshold = -3, Large = 4 << 20, OfAFrame = 16 << 20;
        if (!NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out nint mallopt)) return;

        var set = (delegate* unmanaged<int, int, int>)mallopt;
        set(MmapThreshold, Large);
        set(TrimThreshold, OfAFrame);
    }

    /// <summary>The managed heap. All threads stand still for some hundredths of a second.</summary>
    public static void Collect() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
}
