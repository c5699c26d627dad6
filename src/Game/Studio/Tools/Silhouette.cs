using System.Runtime.Intrinsics;

namespace Plumiver.Game;

/// <summary>The shape of what a bitmap shows, grown evenly in all directions: the outline to lay under it.</summary>
static class Silhouette
{
    /// <summary>Each pixel gets the highest alpha within the radius, in one colour. The bitmap needs that much clear margin.</summary>
    public static BitmapData Widened(BitmapData source, int radius, uint colour)
    {
        byte[] alpha = Array.ConvertAll(source.Px, pixel => (byte)(pixel >> 24)), across = [.. alpha], disc = new byte[alpha.Length];

        // a disc is a pile of rows that grow wider towards its middle: one pass for each row, instead of one for each of its pixels
        int halfWidth = 0;
        for (int dy = radius; dy >= 0; dy--)
        {
            int wanted = (int)Math.Sqrt((radius + 0.5) * (radius + 0.5) - dy * dy);
            while (halfWidth < wanted) Spread(across, alpha, ++halfWidth);
            Spread(disc, across, dy * source.W);
        }

        var widened = new BitmapData(source.W, source.H, true, 0);
        for (int i = 0; i < disc.Length; i++) widened.Px[i] = (uint)disc[i] << 24 | colour & 0xFFFFFF;
        return widened;
    }

    /// <summary>Raises each value to those that lie so far before and after its place in the source.</summary>
    static void Spread(Span<byte> target, ReadOnlySpan<byte> source, int distance)
    {
        Raise(target[distance..], source[..^distance]);
        Raise(target[..^distance], source[distance..]);
    }

    static void Raise(Span<byte> target, ReadOnlySpan<byte> source)
    {
        int i = 0;
        for (; i <= target.Length - Vector128<byte>.Count; i += Vector128<byte>.Count)
            Vector128.Max(Vector128.Create<byte>(target[i..]), Vector128.Create(source[i..])).CopyTo(target[i..]);
        for (; i < target.Length; i++) target[i] = Math.Max(target[i], source[i]);
    }
}
