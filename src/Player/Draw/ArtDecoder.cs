using System.Buffers;
using System.Buffers.Binary;
using System.IO.Compression;
using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>Turns the picture files of a pack into pixels and hit masks, on any thread.</summary>
static class ArtDecoder
{
    /// <summary>A pixel with more alpha than this takes clicks.</summary>
    const int InkAlpha = 16;

    /// <summary>Deflate cannot pack more bytes than this into one.</summary>
    const int DeflateLimit = 1032;

    /// <summary>Reads and decodes a picture of the pack; null when it is no picture.</summary>
    /// <param name="units">The width of the art's rectangle.</param>
    public static ArtPicture? Decode(PackFile pack, int art, float units)
    {
        int length = pack.LengthOf(art);
        var file = ArrayPool<byte>.Shared.Rent(length);
        try
        {
            pack.Read(art, file);
            return Decode(art, units, file, length);
        }
        catch (IOException)
        {
            return null;
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(file);
        }
    }

    public static ArtPicture? Decode(int art, float units, byte[] file, int length)
    {
        try
        {
            if (DecodePng(art, units, file, length) is { } picture) return picture;
        }
        catch (InvalidDataException)
        {
            // damaged for this decoder; the system's may still make something of it
        }

        return Shell.Decode(file.AsSpan(0, length)) is { } slow ? Finish(art, units, slow.Width, slow.Height, slow.Pixels) : null;
    }

    /// <summary>Pixels a stage unit: as the pack is drawn, unless the picture's width tells otherwise.</summary>
    public static float ZoomOf(float units, int pixelWidth) =>
        units > 0 && Math.Abs(pixelWidth - MathF.Ceiling(units * PackWriter.Zoom)) > 1 ? pixelWidth / units : PackWriter.Zoom;

    // the pack's own kind: 8 bits for each of red, green, blue and alpha, not interlaced
    static ArtPicture? DecodePng(int art, float units, byte[] file, int length)
    {
        if (!TryReadChunks(file.AsSpan(0, length), out int width, out int height, out var data, out int packed)) return null;

        int stride = width * 4, size = height * (stride + 1);
        var raw = ArrayPool<byte>.Shared.Rent(size);
        byte[]? joined = null;
        try
        {
            var source = file;
            int start = data[0].Start.Value;
            if (data.Count > 1)
            {
                source = joined = ArrayPool<byte>.Shared.Rent(packed);
                start = 0;
                int at = 0;
                foreach (var part in data)
                {
                    file.AsSpan(part).CopyTo(joined.AsSpan(at));
                    at += part.End.Value - part.Start.Value;
                }
            }

            // past the two bytes of the zlib header
            using var inflate = new DeflateStream(new MemoryStream(source, start + 2, packed - 2), CompressionMode.Decompress);
            if (inflate.ReadAtLeast(raw.AsSpan(0, size), size, throwOnEndOfStream: false) < size) return null;

            Unfilter(raw, stride, height);
            return Finish(art, units, width, height, raw);
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(raw);
            if (joined != null) ArrayPool<byte>.Shared.Return(joined);
        }
    }

    static bool TryReadChunks(ReadOnlySpan<byte> file, out int width, out int height, out List<Range> data, out int packed)
    {
        (width, height, packed) = (0, 0, 0);
        data = [];
        for (int at = 8; at <= file.Length - 12;)
        {
            int length = BinaryPrimitives.ReadInt32BigEndian(file[at..]);
            if (length < 0 || length > file.Length - at - 12) return false;

            var type = file.Slice(at + 4, 4);
            var body = file.Slice(at + 8, length);
            if (type.SequenceEqual("IHDR"u8))
            {
                if (length < 13 || body[8] != 8 || body[9] != 6 || body[12] != 0) return false;
                width = BinaryPrimitives.ReadInt32BigEndian(body);
                height = BinaryPrimitives.ReadInt32BigEndian(body[4..]);
            }
            else if (type.SequenceEqual("IDAT"u8))
            {
                data.Add(new(at + 8, at + 8 + length));
                packed += length;
            }
            else if (type.SequenceEqual("IEND"u8)) break;

            at += 12 + length;
        }

        // a size that the data can't fill would only cost memory
        return width > 0 && height > 0 && packed > 2
            && height * (width * 4L + 1) <= Math.Min(Array.MaxLength, packed * (long)DeflateLimit);
    }

    // leaves the rows without their filter bytes, one after the other
    static void Unfilter(byte[] raw, int stride, int height)
    {
        ReadOnlySpan<byte> above = new byte[stride];
        for (int y = 0; y < height; y++)
        {
            int filter = raw[y * (stride + 1)];
            var row = raw.AsSpan(y * stride, stride);
            raw.AsSpan(y * (stride + 1) + 1, stride).CopyTo(row);
            RowFilters.Undo(filter, row, above);
            above = row;
        }
    }

    static ArtPicture Finish(int art, float units, int width, int height, byte[] straight)
    {
        var pixels = ArrayPool<byte>.Shared.Rent(width * height * 4);
        PixelRows.Premultiply(straight.AsSpan(0, width * height * 4), pixels);

        float zoom = ZoomOf(units, width);
        return new(art, width, height, pixels)
        {
            DisplayWidth = width / zoom,
            DisplayHeight = height / zoom,
            Mask = MaskOf(pixels, width, height, units >= 1 ? 3 : 1),
        };
    }

    static HitMask MaskOf(byte[] pixels, int width, int height, int step)
    {
        int columns = width / step + 1;
        var bits = new byte[(columns * (height / step + 1) + 7) / 8];
        for (int y = 0; y < height; y++)
        {
            int cell = y / step * columns;
            var alphas = pixels.AsSpan(y * width * 4, width * 4);
            for (int left = 0; left < width; left += step, cell++)
            {
                if ((bits[cell >> 3] >> (cell & 7) & 1) != 0) continue;
                for (int x = left; x < Math.Min(left + step, width); x++)
                {
                    if (alphas[x * 4 + 3] <= InkAlpha) continue;
                    bits[cell >> 3] |= (byte)(1 << (cell & 7));
                    break;
                }
            }
        }
        return new(width, height, step, columns, bits);
    }
}
