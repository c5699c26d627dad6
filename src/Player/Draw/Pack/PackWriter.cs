using System.IO.Compression;
using System.Text;

namespace Plumiver.Player;

/// <summary>
/// Writes a picture pack ("shapes.pak"): one picture for each art id, drawn at <see cref="Zoom"/> pixels a stage unit
/// over the art's rectangle. Pictures may be added from several threads at once. Only <see cref="Finish"/> makes
/// the file a pack, so one that was broken off is refused instead of showing half its pictures.
/// </summary>
public sealed class PackWriter(string path) : IDisposable
{
    /// <summary>Pixels a stage unit.</summary>
    public const float Zoom = 3;

    readonly record struct Entry(int Art, long Offset, int Length, int Width, int Height);

    readonly Stream file = StartFile(path);
    readonly List<Entry> entries = [];
    readonly Lock writing = new();

    static Stream StartFile(string path)
    {
        var file = Disk.Create(path);
        file.Write(new byte[PackFile.HeaderSize]);
        return file;
    }

    /// <summary>Adds a picture: bytes red, green, blue, alpha, top row first.</summary>
    public void Add(int art, int width, int height, ReadOnlySpan<byte> rgba, bool premultiplied = false)
    {
        if (width < 1 || height < 1 || rgba.Length != width * height * 4L)
            throw new ArgumentException($"Art {art}: {rgba.Length} bytes for {width} x {height} pixels");

        AddPng(art, width, height, Encode(width, height, rgba, premultiplied));
    }

    /// <summary>Adds a picture that is a PNG file already.</summary>
    public void AddPng(int art, int width, int height, ReadOnlySpan<byte> png)
    {
        lock (writing)
        {
            entries.Add(new(art, file.Position, png.Length, width, height));
            file.Write(png);
        }
    }

    /// <summary>Writes the index and the header: from now on the file is a pack.</summary>
    public void Finish()
    {
        entries.Sort((a, b) => a.Art.CompareTo(b.Art));

        var indexOffset = file.Position;
        using var writer = new BinaryWriter(file, Encoding.ASCII, leaveOpen: true);
        writer.Write(entries.Count);
        foreach (var entry in entries)
        {
            writer.Write(entry.Art);
            writer.Write(entry.Offset);
            writer.Write(entry.Length);
            writer.Write(entry.Width);
            writer.Write(entry.Height);
        }

        writer.Seek(0, SeekOrigin.Begin);
        writer.Write(PackFile.Magic);
        writer.Write(PackFile.Version);
        writer.Write(indexOffset);
    }

    public void Dispose() => file.Dispose();

    // even art shrinks most as it is, shaded art as the difference of each row from the one above: the shorter wins.
    // The other filters gain little and cost more to undo
    static byte[] Encode(int width, int height, ReadOnlySpan<byte> rgba, bool premultiplied)
    {
        var pixels = rgba.ToArray();
        if (premultiplied) Unmultiply(pixels);

        int Trial(int filter) => Deflate(pixels, width * 4, filter, CompressionLevel.Fastest).Length;
        int best = Trial(RowFilters.None) < Trial(RowFilters.Up) ? RowFilters.None : RowFilters.Up;
        return PNGEncoder.FileOf(width, height, Deflate(pixels, width * 4, best, CompressionLevel.SmallestSize));
    }

    static byte[] Deflate(ReadOnlySpan<byte> pixels, int stride, int filter, CompressionLevel level)
    {
        var line = new byte[stride + 1];
        line[0] = (byte)filter;

        var packed = new MemoryStream();
        using (var zlib = new ZLibStream(packed, level, leaveOpen: true))
        {
            for (var start = 0; start < pixels.Length; start += stride)
            {
                pixels.Slice(start, stride).CopyTo(line.AsSpan(1));
                if (filter == RowFilters.Up && start > 0)
                    for (var i = 0; i < stride; i++) line[i + 1] -= pixels[start - stride + i];
                zlib.Write(line);
            }
        }
        return packed.ToArray();
    }

    // rounded up, so that multiplying again, which rounds down, gives back the same byte;
    // transparent pixels become plain zeroes, which compress best
    static void Unmultiply(Span<byte> row)
    {
        for (var i = 0; i < row.Length; i += 4)
        {
            int alpha = row[i + 3];
            if (alpha == 255) continue;
            for (var c = i; c < i + 3; c++)
                row[c] = alpha == 0 ? (byte)0 : (byte)Math.Min(255, (row[c] * 255 + alpha - 1) / alpha);
        }
    }
}
