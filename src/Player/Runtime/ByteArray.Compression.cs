using System.Buffers.Binary;
using System.IO.Compression;

namespace Plumiver.Player;

partial class ByteArray
{
    /// <summary>More than any picture or share code needs; a small file can't fill the memory.</summary>
    public const int MaxUncompressedBytes = 32 << 20;

    const int HeaderSize = 2, ChecksumSize = 4;

    /// <summary>Puts a zlib stream in place of the content, whatever format is named.</summary>
    public void compress(string? algorithm = "zlib")
    {
        using var stream = new MemoryStream();
        using (var zlib = new ZLibStream(stream, CompressionLevel.Optimal, leaveOpen: true)) zlib.Write(Content);

        // the library writes nothing at all for no bytes, where a stream needs its header, end mark and checksum
        if (len == 0) stream.Write([0x78, 0x9C, 0x03, 0x00, 0, 0, 0, 1]);
        Replace(stream.ToArray());
        position = len;
    }

    public void uncompress(string? algorithm = "zlib") => Uncompress(algorithm, MaxUncompressedBytes);

    /// <summary>Puts the unpacked bytes in place of the content, which stays as it is when anything is wrong.</summary>
    public void Uncompress(string? algorithm, int limit)
    {
        bool zlib = algorithm == "zlib";
        if (!zlib && algorithm != "deflate") throw new InvalidDataException("Unsupported compression.");
        if (len < (zlib ? HeaderSize + ChecksumSize : 1)) throw new InvalidDataException("Truncated compressed data.");
        if (zlib && ((d[0] & 15) != 8 || (d[1] & 32) != 0 || (d[0] * 256 + d[1]) % 31 != 0))
            throw new InvalidDataException("Invalid zlib header.");

        byte[] unpacked = Inflate(zlib ? new(d, HeaderSize, len - HeaderSize - ChecksumSize) : new(d, 0, len), limit);
        if (zlib && Adler32.Of(unpacked).Value != BinaryPrimitives.ReadUInt32BigEndian(Content[^ChecksumSize..]))
            throw new InvalidDataException("Invalid zlib checksum.");

        Replace(unpacked);
        position = 0;
    }

    static byte[] Inflate(MemoryStream packed, int limit)
    {
        using var inflate = new DeflateStream(packed, CompressionMode.Decompress);
        using var unpacked = new MemoryStream();
        byte[] piece = new byte[8192];
        for (int count; (count = inflate.Read(piece)) > 0; unpacked.Write(piece, 0, count))
            if (unpacked.Length + count > limit) throw new InvalidDataException("Распакованный файл превышает допустимый размер.");
        return unpacked.ToArray();
    }

    void Replace(byte[] content)
    {
        d = content;
        len = content.Length;
    }

    public void deflate() => Rt.Missing("ByteArray.deflate");
    public void inflate() => Rt.Missing("ByteArray.inflate");
}
