using System.Buffers.Binary;
using SkiaSharp;

namespace Plumiver.Engine;

/// <summary>A JPEG that is read row after row, the right way up. For any thread.</summary>
public sealed unsafe class JpegFile : IDisposable
{
    /// <summary>Rows that are decoded at once; the format packs them in blocks of 8 or 16.</summary>
    const int BlockRows = 16;

    /// <summary>
    /// A camera stores its rows as the sensor lay. To be turned, they are kept up to this many pixels; the file of a larger photo
    /// is decoded again for each such part.
    /// </summary>
    const int MostTurnedPixels = 16 << 20;

    /// <summary>What may be kept of a file that refines the whole image scan by scan: by the decoder, and of the rows that are turned.</summary>
    const long MostScanBytes = 320 << 20;

    readonly Stream file;
    readonly long start;
    readonly SKEncodedOrigin origin;
    readonly int storedWidth, storedHeight;
    readonly uint[] block, turned;
    SKCodec codec;
    int blockTop, blockRows, turnedTop, next;

    JpegFile(Stream file, long start, SKCodec codec, int mostTurnedPixels)
    {
        (this.file, this.start, this.codec, origin) = (file, start, codec, codec.EncodedOrigin);
        (storedWidth, storedHeight) = (codec.Info.Width, codec.Info.Height);
        (Width, Height) = IsOnItsSide ? (storedHeight, storedWidth) : (storedWidth, storedHeight);
        block = new uint[BlockRows * storedWidth];
        turned = origin == SKEncodedOrigin.TopLeft ? [] : new uint[Math.Clamp(mostTurnedPixels / Width, 1, Height) * Width];
        turnedTop = -Height;
    }

    public int Width { get; }
    public int Height { get; }

    /// <summary>Null when the stream holds no JPEG, or one of too many pixels. One that would need too much memory raises an error that says so.</summary>
    /// <param name="file">Can be sought; it is closed with the image.</param>
    public static JpegFile? Open(Stream file, int mostTurnedPixels = MostTurnedPixels)
    {
        long start = file.Position;
        long scanBytes = BytesForScans(file);
        if (scanBytes > MostScanBytes) throw TooMuchToKeep();

        file.Position = start;
        var codec = SKCodec.Create(new SKManagedStream(file));
        bool isKnown = codec?.EncodedFormat == SKEncodedImageFormat.Jpeg && (long)codec.Info.Width * codec.Info.Height is > 0 and <= Shell.MostPixels;
        var image = isKnown ? new JpegFile(file, start, codec!, mostTurnedPixels) : null;
        bool isTooMuch = scanBytes + image?.turned.Length * 4L > MostScanBytes;
        if (image != null && !isTooMuch && Start(codec!)) return image;

        codec?.Dispose();
        return isTooMuch ? throw TooMuchToKeep() : null;
    }

    static InsufficientMemoryException TooMuchToKeep() => new("JPEG: too much to keep of its scans");

    /// <summary>What the decoder keeps of the whole image: nothing, unless that is spread over several scans.</summary>
    static long BytesForScans(Stream file)
    {
        const int StartOfImage = 2, CoefficientBytes = 2;

        Span<byte> marker = stackalloc byte[4], frame = stackalloc byte[6 + 3 * 4];
        long samples = 0;
        int components = 0;
        for (file.Position += StartOfImage; file.ReadAtLeast(marker, 4, throwOnEndOfStream: false) == 4 && marker[0] == 0xFF;)
        {
            // any number of these may stand before a marker
            long next = file.Position - 3;
            if (marker[1] != 0xFF)
            {
                int length = BinaryPrimitives.ReadUInt16BigEndian(marker[2..]);
                next += 1 + length;
                if (marker[1] is >= 0xC0 and <= 0xC2 or 0xC9 or 0xCA)
                {
                    file.ReadAtLeast(frame, frame.Length, throwOnEndOfStream: false);
                    components = Math.Min((int)frame[5], 4);
                    samples = SamplesIn(frame, components);
                    if (marker[1] is 0xC2 or 0xCA) return samples * CoefficientBytes;
                }
                else if (marker[1] == 0xDA) return file.ReadByte() < components ? samples * CoefficientBytes : 0;
            }
            file.Position = next;
        }
        return 0;
    }

    // a component may have fewer samples than the image has pixels
    static long SamplesIn(ReadOnlySpan<byte> frame, int components)
    {
        long pixels = (long)BinaryPrimitives.ReadUInt16BigEndian(frame[1..]) * BinaryPrimitives.ReadUInt16BigEndian(frame[3..]);
        int most = 1, sum = 0;
        for (int i = 0; i < components; i++)
        {
            int sampling = (frame[7 + 3 * i] >> 4) * (frame[7 + 3 * i] & 15);
            (most, sum) = (Math.Max(most, sampling), sum + sampling);
        }
        return pixels * sum / most;
    }

    // without a colour space the values stay as they are in the file
    static bool Start(SKCodec codec) =>
        codec.StartScanlineDecode(new(codec.Info.Width, codec.Info.Height, SKColorType.Bgra8888, SKAlphaType.Opaque)) == SKCodecResult.Success;

    void Restart()
    {
        codec.Dispose();
        file.Position = start;
        codec = SKCodec.Create(new SKManagedStream(file));
        (blockTop, blockRows) = (0, 0);
        if (codec == null || !Start(codec)) throw new InvalidDataException("JPEG: it can't be read again");
    }

    /// <summary>Reads the next row as ARGB words. A damaged file raises <see cref="InvalidDataException"/>.</summary>
    public void Read(Span<uint> row)
    {
        int y = next++;
        if (origin == SKEncodedOrigin.TopLeft)
        {
            if (y >= blockTop + blockRows) ReadBlock();
            block.AsSpan((y - blockTop) * storedWidth, storedWidth).CopyTo(row);
            return;
        }

        if (y >= turnedTop + turned.Length / Width) Turn(y);
        turned.AsSpan((y - turnedTop) * Width, Width).CopyTo(row);
    }

    void ReadBlock()
    {
        blockTop += blockRows;
        blockRows = Math.Min(BlockRows, storedHeight - blockTop);
        fixed (uint* pixels = block)
            if (codec.GetScanlines((nint)pixels, blockRows, storedWidth * 4) < blockRows) throw new InvalidDataException("JPEG: the file is cut off");
    }

    bool IsOnItsSide => origin >= SKEncodedOrigin.LeftTop;

    /// <summary>Reads the whole file for the rows from that one on.</summary>
    void Turn(int top)
    {
        bool fromRight = origin is SKEncodedOrigin.TopRight or SKEncodedOrigin.BottomRight or SKEncodedOrigin.RightTop or SKEncodedOrigin.RightBottom;
        bool fromBottom = origin is SKEncodedOrigin.BottomRight or SKEncodedOrigin.BottomLeft or SKEncodedOrigin.RightBottom or SKEncodedOrigin.LeftBottom;
        int bottom = Math.Min(Height, top + turned.Length / Width);
        if (top > 0) Restart();
        turnedTop = top;

        while (blockTop + blockRows < storedHeight)
        {
            ReadBlock();
            if (IsOnItsSide)
            {
                // a stored column is a row; of each block, it gets a run of neighbours
                for (int y = top; y < bottom; y++)
                {
                    int column = fromBottom ? Height - 1 - y : y, to = (y - top) * Width;
                    for (int i = 0; i < blockRows; i++)
                        turned[to + (fromRight ? Width - 1 - blockTop - i : blockTop + i)] = block[i * storedWidth + column];
                }
                continue;
            }
            for (int i = 0; i < blockRows; i++)
            {
                int y = fromBottom ? Height - 1 - blockTop - i : blockTop + i;
                if (y < top || y >= bottom) continue;

                var to = turned.AsSpan((y - top) * Width, Width);
                block.AsSpan(i * storedWidth, storedWidth).CopyTo(to);
                if (fromRight) to.Reverse();
            }
        }
    }

    public void Dispose()
    {
        codec.Dispose();
        file.Dispose();
    }
}
