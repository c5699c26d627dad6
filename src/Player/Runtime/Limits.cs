using System.Runtime.InteropServices;

namespace Plumiver.Player;

/// <summary>What texts, files and scripts may ask for: a few bytes must not take all memory or stack.</summary>
static class Limits
{
    /// <summary>Lists within lists. Each level takes stack, and running out of it ends the program.</summary>
    public const int Nesting = 200;

    /// <summary>Elements of a list, far above anything the game keeps.</summary>
    public const int Elements = 1 << 24;

    /// <summary>Cuts a list, or fills it up with what a new element holds.</summary>
    public static void SetLength<T>(this List<T> list, int length)
    {
        if ((uint)length > Elements) throw Throw.OutOfBounds();
        int before = list.Count;
        CollectionsMarshal.SetCount(list, length);
        if (length > before) CollectionsMarshal.AsSpan(list)[before..].Clear();
    }
}
