using System.IO.Hashing;
using System.Runtime.InteropServices;

namespace Plumiver.Player;

/// <summary>One number for everything that a drawing shows, under which the renderer keeps its images.</summary>
partial class Graphics
{
    const long EmptyHash = 17;

    bool hashed;
    long hash, hashedVersions;

    /// <summary>Equal for drawings that look the same, also in another run of the program.</summary>
    public long ContentHash
    {
        get
        {
            // a bitmap may change without its drawing being told
            long versions = ImageVersions();
            if (!hashed || versions != hashedVersions) (hash, hashed, hashedVersions) = (HashItems(), true, versions);
            return hash;
        }
    }

    // versions only grow, so the sum changes with any of them
    long ImageVersions()
    {
        long versions = 0;
        foreach (var item in Items) versions += item.Fill.Image?.Version ?? 0;
        return versions;
    }

    long HashItems()
    {
        if (IsEmpty) return EmptyHash;

        var content = new XxHash3();
        foreach (var item in Items)
        {
            Mix(content, item.IsStroke ? 1 : 0);
            Mix(content, item.Thickness);
            Mix(content, item.Caps == "none" ? 1 : item.Caps == "square" ? 2 : 0);
            Mix(content, item.Fill);
            foreach (var path in item.Paths)
            {
                Mix(content, path.Count);
                content.Append(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(path)));
            }
        }
        return (long)content.GetCurrentHashAsUInt64();
    }

    static void Mix(XxHash3 content, Paint paint)
    {
        Mix(content, paint.Color & 0xFFFFFF);
        Mix(content, paint.Alpha);
        Mix(content, paint.Colors.Length);
        if (paint.Colors.Length > 0)
        {
            Mix(content, paint.Radial ? 1 : 0);
            content.Append(MemoryMarshal.AsBytes(paint.Colors.AsSpan()));
            content.Append(MemoryMarshal.AsBytes(paint.Alphas.AsSpan()));
            content.Append(MemoryMarshal.AsBytes(paint.Ratios.AsSpan()));
            Mix(content, paint.Grad!);
        }
        if (paint.Image != null)
        {
            Mix(content, paint.Image.ContentHash);
            Mix(content, paint.Smooth ? 1 : 0);
            Mix(content, paint.ImageMatrix!);
        }
    }

    static void Mix(XxHash3 content, Matrix m)
    {
        ReadOnlySpan<double> values = [m.a, m.b, m.c, m.d, m.tx, m.ty];
        content.Append(MemoryMarshal.AsBytes(values));
    }

    static void Mix<T>(XxHash3 content, T value) where T : unmanaged =>
        content.Append(MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in value)));
}
