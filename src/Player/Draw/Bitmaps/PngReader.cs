using System.Buffers.Binary;
using System.Diagnostics.CodeAnalysis;
using System.IO.Compression;
using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>
/// Reads the PNG files that people and this program make most: 8-bit red, green, blue and alpha, not interlaced.
/// Everything else is for the platform's decoder. Runs on any thread.
/// </summary>
public static class PngReader
{
    public const int IHDR = 0x49484452, IDAT = 0x49444154, IEND = 0x49454E44;

    /// <summary>The colour type of red, green, blue and alpha.</summary>
    public const byte Rgb = 2, Rgba = 6;

    // signature, then the header chunk of 25 bytes
    const int FirstChunk = 8, HeaderEnd = FirstChunk + 25;

    // deflate turns one byte into no more than this
    internal const int MaxGrowth = 1032;

    public static ReadOnlySpan<byte> SignatureBytes => [137, 80, 78, 71, 13, 10, 26, 10];

    public static bool Signature(ReadOnlySpan<byte> file) => file.Length >= HeaderEnd && file.StartsWith(SignatureBytes);
    public static int Int32At(ReadOnlySpan<byte> file, int at) => BinaryPrimitives.ReadInt32BigEndian(file[at..]);

    public static bool CanRead(ReadOnlySpan<byte> file) =>
        Signature(file) && Int32At(file, 12) == IHDR && file[24] == 8 && file[25] == Rgba && file[28] == 0;

    /// <summary>Whether a PNG of any kind holds enough data for the size it claims; a file of another format does.</summary>
    public static bool CanHold(ReadOnlySpan<byte> file)
    {
        if (!Signature(file)) return true;

        int channels = file[25] switch { Rgb => 3, 4 => 2, Rgba => 4, _ => 1 };
        long width = Int32At(file, 16), height = Int32At(file, 20), rowBits = width * channels * file[24];
        return width > 0 && height > 0 && Fit(height, (rowBits + 7) / 8, (long)file.Length * MaxGrowth);
    }

    // each row has a byte for its filter; divided, since the product of two wild numbers would overflow
    static bool Fit(long rows, long rowBytes, long room) => rows <= room / (rowBytes + 1);

    /// <summary>Decodes into ARGB words, top row first; false for a file that this reader doesn't handle.</summary>
    public static bool TryRead(byte[] file, out int w, out int h, out uint[]? argb)
    {
        argb = null;
        if (!TryOpen(file, file.Length, out w, out h, out var rows)) return false;

        using (rows)
        {
            var pixels = GC.AllocateUninitializedArray<uint>(w * h);
            byte[] row = new byte[4 * w + 1], up = new byte[row.Length];
            for (int y = 0; y < h; y++)
            {
                if (rows.ReadAtLeast(row, row.Length, throwOnEndOfStream: false) < row.Length || row[0] > RowFilters.Paeth) return false;

                RowFilters.Unfilter(row[0], row.AsSpan(1), up.AsSpan(1));
                PixelWords.SwapRedBlue(PixelWords.Of(row.AsSpan(1)), pixels.AsSpan(y * w, w));
                (row, up) = (up, row);
            }
            argb = pixels;
            return true;
        }
    }

    /// <summary>Gives the rows as the file holds them: a byte for the filter, then four for each pixel.</summary>
    /// <param name="length">The file's bytes; its buffer may be longer.</param>
    internal static bool TryOpen(byte[] file, int length, out int w, out int h, [NotNullWhen(true)] out Stream? rows)
    {
        (w, h, rows) = (0, 0, null);
        if (!CanRead(file.AsSpan(0, length))) return false;

        (w, h) = (Int32At(file, 16), Int32At(file, 20));
        if (w < 1 || h < 1 || (long)w * h > Shell.MostPixels) return false;

        // a few bytes must not reserve gigabytes
        if (!TryGather(file, length, out var data) || !Fit(h, 4L * w, data.Length * MaxGrowth)) return false;

        // the two bytes of the zlib header say nothing that an image needs
        data.Position = 2;
        rows = new DeflateStream(data, CompressionMode.Decompress);
        return true;
    }

    /// <summary>Joins the data chunks; false when a chunk runs past the end of the file.</summary>
    static bool TryGather(byte[] file, int fileLength, out MemoryStream data)
    {
        data = new(fileLength);
        for (int at = FirstChunk; fileLength - at >= 12;)
        {
            int length = Int32At(file, at), type = Int32At(file, at + 4);
            if (length < 0 || length > fileLength - at - 12) return false;

            if (type == IEND) break;
            if (type == IDAT) data.Write(file, at + 8, length);
            at += 12 + length;
        }
        return data.Length >= 2;
    }
}
