using System.Buffers.Binary;
using System.IO.Compression;
using System.IO.Hashing;

namespace Plumiver.Player;

/// <summary>Writes images as PNG files of 8-bit red, green, blue and alpha.</summary>
public static class PNGEncoder
{
    // large enough that its parts compress about as well as the whole, small enough to keep all processors busy
    const int PartBytes = 512 * 1024;

    /// <summary>Some rows as compressed data that more can follow, with the checksum of the bytes they came from.</summary>
    readonly record struct Part(byte[] Deflated, Adler32 Checksum);

    public static ByteArray encode(BitmapData bitmap) => new(Encode(bitmap.Px, bitmap.W, bitmap.H));

    /// <param name="argb">Words as <see cref="BitmapData"/> holds them.</param>
    /// <param name="opaque">Leaves the alpha out of the file.</param>
    public static byte[] Encode(uint[] argb, int width, int height, bool opaque = false)
    {
        int rows = Math.Max(1, PartBytes / (4 * width + 1));
        var parts = new Part[(height + rows - 1) / rows];
        Parallel.For(0, parts.Length, i => parts[i] = Compress(argb, width, i * rows, Math.Min(height, (i + 1) * rows), opaque));

        var checksum = parts.Aggregate(Adler32.Empty, (sum, part) => sum.Then(part.Checksum));

        // an empty last block closes the stream
        byte[] zlibHeader = [0x78, 0x9C], end = [3, 0, .. Big((int)checksum.Value)];

        return FileOf(width, height, opaque ? PngReader.Rgb : PngReader.Rgba, [zlibHeader, .. parts.Select(p => p.Deflated), end]);
    }

    /// <summary>The file around rows that are already compressed.</summary>
    internal static byte[] FileOf(int width, int height, params ReadOnlySpan<byte[]> zlibStream) =>
        FileOf(width, height, PngReader.Rgba, zlibStream);

    static byte[] FileOf(int width, int height, byte colourType, ReadOnlySpan<byte[]> zlibStream)
    {
        var file = new MemoryStream();
        file.Write(PngReader.SignatureBytes);
        Chunk(file, PngReader.IHDR, [.. Big(width), .. Big(height), 8, colourType, 0, 0, 0]);
        Chunk(file, PngReader.IDAT, zlibStream);
        Chunk(file, PngReader.IEND);
        return file.ToArray();
    }

    static Part Compress(uint[] argb, int width, int from, int to, bool opaque)
    {
        int length = (opaque ? 3 : 4) * width + 1;
        var raw = new byte[(to - from) * length];
        for (int y = from; y < to; y++)
        {
            // the first byte of a row says that it is not filtered
            var row = raw.AsSpan((y - from) * length + 1, length - 1);
            if (opaque) WithoutAlpha(argb.AsSpan(y * width, width), row);
            else PixelWords.SwapRedBlue(argb.AsSpan(y * width, width), PixelWords.Of(row));
        }

        var deflated = new MemoryStream(raw.Length / 4);
        using var deflate = new DeflateStream(deflated, CompressionLevel.Optimal, leaveOpen: true);
        deflate.Write(raw);

        // a flushed stream ends on a whole byte and may go on; what closing it would add is left out
        deflate.Flush();
        return new(deflated.ToArray(), Adler32.Of(raw));
    }

    static void WithoutAlpha(ReadOnlySpan<uint> argb, Span<byte> rgb)
    {
        for (int x = 0; x < argb.Length; x++)
            for (int channel = 0; channel < 3; channel++) rgb[3 * x + channel] = (byte)(argb[x] >> 16 - 8 * channel);
    }

    static void Chunk(Stream file, int type, params ReadOnlySpan<byte[]> data)
    {
        int length = 0;
        foreach (var part in data) length += part.Length;
        file.Write(Big(length));

        var crc = new Crc32();
        Write(Big(type));
        foreach (var part in data) Write(part);
        file.Write(Big((int)crc.GetCurrentHashAsUInt32()));

        void Write(byte[] bytes)
        {
            crc.Append(bytes);
            file.Write(bytes);
        }
    }

    static byte[] Big(int value)
    {
        var bytes = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(bytes, value);
        return bytes;
    }
}

/// <summary>What scripts hand to <c>encode</c>; every image is written the same way.</summary>
[Script]
public sealed partial class PNGEncoderOptions(bool fastCompression = false) : AsObject
{
    public bool fastCompression = fastCompression;
}
