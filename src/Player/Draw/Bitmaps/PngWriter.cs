using System.IO.Compression;

namespace Plumiver.Player;

/// <summary>
/// Writes a PNG file from its rows, as they come. They are packed in parts, side by side, and memory holds no more of them than that.
/// </summary>
public sealed class PngWriter
{
    // large enough that its parts compress about as well as the whole, small enough to keep all processors busy
    const int PartBytes = 512 * 1024;

    /// <summary>Some rows as compressed data that more can follow, with the checksum of the bytes they came from.</summary>
    readonly record struct Part(byte[] Deflated, Adler32 Checksum);

    readonly Stream file;
    readonly int pixelBytes, rowLength, rowsInPart, cores;
    readonly Queue<Task<Part>> packing = [];

    // the rows of the next part, and before them the one above, which their filters look at
    byte[] rows;
    int filled;

    byte[] unwritten = [0x78, 0x9C];    // the header of the zlib stream
    Adler32 checksum = Adler32.Empty;

    /// <param name="opaque">Leaves the alpha out of the file.</param>
    /// <param name="besideGame">Leaves processors to the game, which goes on meanwhile.</param>
    public PngWriter(Stream file, int width, int height, bool opaque = false, bool besideGame = false)
    {
        this.file = file;
        cores = Math.Max(1, Environment.ProcessorCount / (besideGame ? 2 : 1));
        pixelBytes = opaque ? 3 : 4;
        rowLength = RowFilters.RoomFor(width, pixelBytes);
        rowsInPart = Math.Clamp(PartBytes / rowLength, 1, Math.Max(1, height));
        rows = NewRows();
        Width = width;
        PNGEncoder.WriteHeader(file, width, height, opaque ? PngReader.Rgb : PngReader.Rgba);
    }

    public int Width { get; }

    // clear pixels lie around the rows
    byte[] NewRows()
    {
        var cleared = Buffers.Rent<byte>((rowsInPart + 1) * rowLength);
        Array.Clear(cleared);
        return cleared;
    }

    /// <summary>Adds the next row, as words 0xAARRGGBB.</summary>
    public void Add(ReadOnlySpan<uint> argb)
    {
        var row = rows.AsSpan(++filled * rowLength + pixelBytes, Width * pixelBytes);
        if (pixelBytes == 4) PixelWords.SwapRedBlue(argb, PixelWords.Of(row));
        else WithoutAlpha(argb, row);
        if (filled == rowsInPart) PackRows();
    }

    static void WithoutAlpha(ReadOnlySpan<uint> argb, Span<byte> rgb)
    {
        for (int x = 0; x < argb.Length; x++, rgb = rgb[3..])
            (rgb[0], rgb[1], rgb[2]) = ((byte)(argb[x] >> 16), (byte)(argb[x] >> 8), (byte)argb[x]);
    }

    void PackRows()
    {
        var (part, count) = (rows, filled);
        rows = NewRows();
        part.AsSpan(count * rowLength, rowLength).CopyTo(rows);
        filled = 0;

        packing.Enqueue(Task.Run(() => Pack(part, count)));
        if (packing.Count >= cores) WriteNext();
    }

    Part Pack(byte[] rows, int count)
    {
        int length = 1 + Width * pixelBytes;
        var filtered = Buffers.Rent<byte>(count * length + RowFilters.Slack);
        var deflated = new MemoryStream(count * length / 2);
        using var deflate = new DeflateStream(deflated, CompressionLevel.Optimal, leaveOpen: true);
        for (int i = 0; i < count; i++)
        {
            RowFilters.Filter(rows.AsSpan((i + 1) * rowLength, rowLength), rows.AsSpan(i * rowLength, rowLength), pixelBytes, filtered.AsSpan(i * length));
            deflate.Write(filtered.AsSpan(i * length, length));
            Rows.GiveWay(i, Width);
        }

        // a flushed stream ends on a whole byte and may go on; what closing it would add is left out
        deflate.Flush();
        var part = new Part(deflated.ToArray(), Adler32.Of(filtered.AsSpan(0, count * length)));
        Buffers.Return(rows);
        Buffers.Return(filtered);
        return part;
    }

    void WriteNext()
    {
        var part = packing.Dequeue().GetAwaiter().GetResult();
        checksum = checksum.Then(part.Checksum);
        if (unwritten.Length > 2) PNGEncoder.Chunk(file, PngReader.IDAT, unwritten);
        unwritten = unwritten.Length > 2 ? part.Deflated : [.. unwritten, .. part.Deflated];
    }

    /// <summary>Ends the file; the stream stays open.</summary>
    public void Finish()
    {
        if (filled > 0) PackRows();
        while (packing.Count > 0) WriteNext();
        Buffers.Return(rows);

        // an empty last block closes the stream
        PNGEncoder.Chunk(file, PngReader.IDAT, unwritten, [3, 0], PNGEncoder.Big((int)checksum.Value));
        PNGEncoder.Chunk(file, PngReader.IEND);
    }
}
