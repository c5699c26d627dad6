using System.Buffers.Binary;
using System.IO.Hashing;

namespace Plumiver.Player;

/// <summary>Writes images as PNG files of 8-bit red, green, blue and alpha.</summary>
public static class PNGEncoder
{
    public static ByteArray encode(BitmapData bitmap) => new(Encode(bitmap.Px, bitmap.W, bitmap.H));

    /// <param name="argb">Words as <see cref="BitmapData"/> holds them.</param>
    /// <param name="opaque">Leaves the alpha out of the file.</param>
    public static byte[] Encode(uint[] argb, int width, int height, bool opaque = false)
    {
        var file = new MemoryStream();
        var png = new PngWriter(file, width, height, opaque);
        for (int y = 0; y < height; y++) png.Add(argb.AsSpan(y * width, width));
        png.Finish();
        return file.ToArray();
    }

    /// <summary>The file around rows that are already compressed.</summary>
    internal static byte[] FileOf(int width, int height, params ReadOnlySpan<byte[]> zlibStream)
    {
        var file = new MemoryStream();
        WriteHeader(file, width, height, PngReader.Rgba);
        Chunk(file, PngReader.IDAT, zlibStream);
        Chunk(file, PngReader.IEND);
        return file.ToArray();
    }

    internal static void WriteHeader(Stream file, int width, int height, byte colourType)
    {
        file.Write(PngReader.SignatureBytes);
        Chunk(file, PngReader.IHDR, [.. Big(width), .. Big(height), 8, colourType, 0, 0, 0]);
    }

    internal static void Chunk(Stream file, int type, params ReadOnlySpan<byte[]> data)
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

    internal static byte[] Big(int value)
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
