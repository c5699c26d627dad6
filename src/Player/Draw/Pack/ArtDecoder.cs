using System.Diagnostics;
using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>Turns the image files of a pack into pixels and hit masks, on any thread.</summary>
static class ArtDecoder
{
    /// <summary>A pixel with more alpha than this takes clicks.</summary>
    const uint InkAlpha = 16, FaintestInk = (InkAlpha + 1) << 24;

    /// <summary>Reads and decodes an image of the pack; null when it is no image.</summary>
    /// <param name="units">The width of the art's rectangle.</param>
    /// <param name="besideGame">Nobody waits for it yet, so it gives way to those who do.</param>
    public static ArtImage? Decode(PackFile pack, int art, float units, bool besideGame = false)
    {
        int length = pack.LengthOf(art);
        var file = Buffers.Rent<byte>(length);
        try
        {
            long start = Stopwatch.GetTimestamp();
            pack.Read(art, file);
            var reading = Stopwatch.GetElapsedTime(start);

            var image = Decode(art, units, file, length, besideGame);
            image?.Reading = reading;
            return image;
        }
        catch (IOException)
        {
            return null;
        }
        finally
        {
            Buffers.Return(file);
        }
    }

    static ArtImage? Decode(int art, float units, byte[] file, int length, bool besideGame)
    {
        try
        {
            if (DecodePng(art, units, file, length, besideGame) is { } image) return image;
        }
        catch (InvalidDataException)
        {
            // damaged for this decoder; the system's may still make something of it
        }

        var bytes = file.AsSpan(0, length);
        return PngReader.CanHold(bytes) && Shell.Decode(bytes) is { } other ? DecodeSlowly(art, units, other) : null;
    }

    /// <summary>Pixels a stage unit: as the pack is drawn, unless the image's width tells otherwise.</summary>
    public static float ZoomOf(float units, int pixelWidth) =>
        units > 0 && Math.Abs(pixelWidth - MathF.Ceiling(units * PackWriter.Zoom)) > 1 ? pixelWidth / units : PackWriter.Zoom;

    // the pack's own kind of image, row by row while each is still in the processor's cache
    static ArtImage? DecodePng(int art, float units, byte[] file, int length, bool besideGame)
    {
        if (!PngReader.TryOpen(file, length, out int width, out int height, out var rows)) return null;

        int stride = 4 * width;
        byte[] row = new byte[stride + 1], above = new byte[stride + 1];
        var pixels = Buffers.Rent<byte>(stride * height);
        using (rows)
        {
            for (int y = 0; y < height; y++)
            {
                if (rows.ReadAtLeast(row, row.Length, throwOnEndOfStream: false) < row.Length)
                {
                    Buffers.Return(pixels);
                    return null;
                }
                RowFilters.Unfilter(row[0], row.AsSpan(1), above.AsSpan(1));
                PixelRows.Premultiply(row.AsSpan(1), pixels.AsSpan(y * stride, stride));
                (row, above) = (above, row);
                if (besideGame) Rows.GiveWay(y, width);
            }
        }
        return Finish(art, units, width, height, pixels);
    }

    static ArtImage DecodeSlowly(int art, float units, RgbaImage image)
    {
        var pixels = Buffers.Rent<byte>(image.Pixels.Length);
        PixelRows.Premultiply(image.Pixels, pixels);
        return Finish(art, units, image.Width, image.Height, pixels);
    }

    static ArtImage Finish(int art, float units, int width, int height, byte[] pixels)
    {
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
            // ink comes in long runs, whose ends are found many pixels at a time
            var row = PixelWords.Of(pixels.AsSpan(y * width * 4, width * 4));
            int firstCell = y / step * columns;
            for (int x = 0; row[x..].IndexOfAnyInRange(FaintestInk, uint.MaxValue) is >= 0 and var clear;)
            {
                int from = x + clear, inked = row[from..].IndexOfAnyExceptInRange(FaintestInk, uint.MaxValue);
                x = inked < 0 ? width : from + inked;
                SetBits(bits, firstCell + from / step, firstCell + (x - 1) / step);
            }
        }
        return new(width, height, step, columns, bits);
    }

    static void SetBits(byte[] bits, int first, int last)
    {
        for (int at = first / 8; at <= last / 8; at++)
        {
            int from = Math.Max(0, first - at * 8), to = Math.Min(7, last - at * 8);
            bits[at] |= (byte)((2 << to) - (1 << from));
        }
    }
}
