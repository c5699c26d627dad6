using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Plumiver.Player;

/// <summary>The rows of a PNG file of any kind.</summary>
public sealed class PngRows : ImageRows
{
    const int HeaderLength = 33, MostColours = 256;

    /// <summary>A row must fit the memory; others read no wider ones either.</summary>
    const int WidestRow = 1_000_000;

    const int PLTE = 0x504C5445, tRNS = 0x74524E53;

    enum Kind { Grey = 0, Rgb = 2, Palette = 3, GreyAlpha = 4, Rgba = 6 }

    readonly Kind kind;
    readonly int depth, bitsPerPixel;
    readonly PngData data;
    readonly Stream rows;
    readonly Interlace? interlace;

    /// <summary>What each sample stands for, where a pixel is one sample of up to 8 bits.</summary>
    readonly uint[]? colours;

    /// <summary>The samples of the one colour that is clear, or null.</summary>
    readonly ushort[]? clear;

    // the filtered row, and the one above; whole words, so that the last pixel can be read as one
    byte[] row, above;

    PngRows(Kind kind, int width, int height, int depth, bool interlaced, PngData data, byte[] palette, byte[] transparency)
        : base(width, height)
    {
        (this.kind, this.depth, this.data) = (kind, depth, data);
        bitsPerPixel = depth * SamplesOf(kind);
        if (kind is Kind.Grey or Kind.Palette && depth <= 8) colours = ColoursOf(kind, depth, palette, transparency);
        else if (kind is Kind.Grey or Kind.Rgb && transparency.Length >= 2 * SamplesOf(kind))
            clear = [.. Enumerable.Range(0, SamplesOf(kind)).Select(i => BinaryPrimitives.ReadUInt16BigEndian(transparency.AsSpan(2 * i)))];

        row = new byte[4 * width + 8 + BytesFor(width)];
        above = new byte[row.Length];
        rows = new DeflateStream(data, CompressionMode.Decompress);
        if (interlaced) interlace = new(this);
    }

    /// <summary>Null when the stream holds no PNG, or too little data for the size that it claims.</summary>
    /// <param name="file">Is closed with the rows, and read from where it stands.</param>
    public static PngRows? Open(Stream file)
    {
        Span<byte> header = stackalloc byte[HeaderLength];
        if (file.ReadAtLeast(header, HeaderLength, throwOnEndOfStream: false) < HeaderLength || !PngReader.Signature(header)
            || PngReader.Int32At(header, 12) != PngReader.IHDR) return null;

        int width = PngReader.Int32At(header, 16), height = PngReader.Int32At(header, 20), depth = header[24];
        var (kind, interlaced) = ((Kind)header[25], header[28] != 0);
        bool isKnown = kind switch
        {
            Kind.Grey => depth is 1 or 2 or 4 or 8 or 16,
            Kind.Palette => depth is 1 or 2 or 4 or 8,
            Kind.Rgb or Kind.GreyAlpha or Kind.Rgba => depth is 8 or 16,
            _ => false,
        };
        if (!isKnown || header[26] != 0 || header[27] != 0 || header[28] > 1) return null;
        if (width is < 1 or > WidestRow || height < 1 || (long)width * height > DecodedImage.MostPixels) return null;

        // a few bytes must not keep the processor busy with millions of rows
        long rowBytes = ((long)width * depth * SamplesOf(kind) + 7) / 8 + 1;
        if (rowBytes * height > (file.Length - HeaderLength) * PngReader.MaxGrowth) return null;

        byte[] palette = [], transparency = [];
        var data = new PngData(file);
        while (data.NextChunk() is not PngReader.IDAT and var type)
        {
            if (type == PngReader.IEND) return null;
            if (type == PLTE) palette = data.Content(3 * MostColours);
            if (type == tRNS) transparency = data.Content(MostColours);
        }

        // the two bytes of the zlib header say nothing that an image needs
        if (data.ReadAtLeast(stackalloc byte[2], 2, throwOnEndOfStream: false) < 2) return null;
        return new(kind, width, height, depth, interlaced, data, palette, transparency);
    }

    static int SamplesOf(Kind kind) => kind switch { Kind.Rgb => 3, Kind.GreyAlpha => 2, Kind.Rgba => 4, _ => 1 };

    int BytesFor(int pixels) => (int)(((long)pixels * bitsPerPixel + 7) / 8);

    static uint[] ColoursOf(Kind kind, int depth, byte[] palette, byte[] transparency)
    {
        var colours = new uint[1 << depth];
        for (int i = 0; i < colours.Length; i++)
        {
            uint grey = (uint)(i * 255 / (colours.Length - 1)) * 0x010101;
            if (kind == Kind.Grey) colours[i] = grey | (transparency is [var high, var low, ..] && (high << 8 | low) == i ? 0 : 0xFF000000);
            else if (3 * i + 2 < palette.Length)
                colours[i] = (uint)(i < transparency.Length ? transparency[i] : 255) << 24
                    | (uint)palette[3 * i] << 16 | (uint)palette[3 * i + 1] << 8 | palette[3 * i + 2];
            else colours[i] = 0xFF000000;
        }
        return colours;
    }

    public override void Read(Span<uint> pixels)
    {
        if (interlace != null) interlace.Read(pixels);
        else ReadPass(pixels[..Width]);
    }

    /// <summary>Reads a row of the file, which is shorter where an interlaced one begins.</summary>
    void ReadPass(Span<uint> pixels)
    {
        int length = BytesFor(pixels.Length), filter = rows.ReadByte();
        if (filter is < 0 or > RowFilters.Paeth) throw new InvalidDataException($"PNG: no row filter {filter}");

        // pixels of 3 bytes are filtered as if they had a fourth, since that takes them one word at a time
        bool isWidened = kind == Kind.Rgb && depth == 8;
        var bytes = isWidened ? row.AsSpan(4 * pixels.Length + 4, length) : row.AsSpan(0, length);
        rows.ReadExactly(bytes);
        if (isWidened)
        {
            Widen(bytes, row);
            bytes = row.AsSpan(0, 4 * pixels.Length);
        }
        RowFilters.Unfilter(filter, bytes, above.AsSpan(0, bytes.Length), isWidened ? 4 : Math.Max(1, bitsPerPixel / 8));
        Convert(bytes, pixels);
        (row, above) = (above, row);
    }

    // the narrow pixels lie behind the place of the wide ones, which never overtake them
    static void Widen(ReadOnlySpan<byte> from, Span<byte> to)
    {
        var spread = Vector128.Create((byte)0, 1, 2, 255, 3, 4, 5, 255, 6, 7, 8, 255, 9, 10, 11, 255);
        for (; from.Length >= 16; from = from[12..], to = to[16..]) Vector128.Shuffle(Vector128.Create(from), spread).CopyTo(to);
        for (; from.Length >= 3; from = from[3..], to = to[4..]) (to[0], to[1], to[2], to[3]) = (from[0], from[1], from[2], 0);
    }

    void Convert(ReadOnlySpan<byte> bytes, Span<uint> pixels)
    {
        if (colours != null)
        {
            int perByte = 8 / depth, mask = (1 << depth) - 1;
            if (perByte == 1)
                for (int x = 0; x < pixels.Length; x++) pixels[x] = colours[bytes[x]];
            else
                for (int x = 0; x < pixels.Length; x++) pixels[x] = colours[bytes[x / perByte] >> 8 - depth * (x % perByte + 1) & mask];
        }
        else if (depth == 8 && kind != Kind.GreyAlpha)
        {
            PixelWords.SwapRedBlue(MemoryMarshal.Cast<byte, uint>(bytes), pixels);
            if (kind == Kind.Rgb)
                foreach (ref uint pixel in pixels) pixel |= 0xFF000000;
            if (clear != null)
                foreach (ref uint pixel in pixels)
                    if ((pixel & 0xFFFFFF) == (uint)(clear[0] << 16 | clear[1] << 8 | clear[2])) pixel &= 0xFFFFFF;
        }
        else
        {
            int samples = SamplesOf(kind), sampleBytes = depth / 8;
            for (int x = 0; x < pixels.Length; x++, bytes = bytes[(samples * sampleBytes)..]) pixels[x] = PixelAt(bytes, samples, sampleBytes);
        }
    }

    uint PixelAt(ReadOnlySpan<byte> bytes, int samples, int sampleBytes)
    {
        uint first = bytes[0], alpha = samples is 2 or 4 ? bytes[(samples - 1) * sampleBytes] : 255u;
        if (clear != null && IsClear(bytes)) alpha = 0;
        return alpha << 24 | (samples < 3 ? first * 0x010101 : first << 16 | (uint)bytes[sampleBytes] << 8 | bytes[2 * sampleBytes]);
    }

    bool IsClear(ReadOnlySpan<byte> bytes)
    {
        for (int i = 0; i < clear!.Length; i++)
            if (BinaryPrimitives.ReadUInt16BigEndian(bytes[(2 * i)..]) != clear[i]) return false;
        return true;
    }

    public override void Dispose()
    {
        rows.Dispose();
        data.Dispose();
    }

    /// <summary>
    /// An interlaced file brings every eighth pixel first and then what lies between, so rows are there only at its end.
    /// Of a large one, no more is read than gives its longest side so many pixels: each stands for its neighbours too.
    /// </summary>
    sealed class Interlace
    {
        const int EnoughPixels = 4096;

        static readonly (int X, int Y, int Across, int Down)[] passes =
            [(0, 0, 8, 8), (4, 0, 8, 8), (0, 4, 4, 8), (2, 0, 4, 4), (0, 2, 2, 4), (1, 0, 2, 2), (0, 1, 1, 2)];

        readonly int step = 1, columns;
        readonly uint[] grid;
        int next;

        public Interlace(PngRows png)
        {
            while (step < 8 && Math.Max(png.Width, png.Height) / (2 * step) >= EnoughPixels) step *= 2;
            columns = (png.Width + step - 1) / step;
            grid = new uint[columns * ((png.Height + step - 1) / step)];

            var pixels = new uint[png.Width];
            foreach (var (left, top, across, down) in passes)
            {
                if (left % step != 0 || top % step != 0) break;

                var read = pixels.AsSpan(0, (png.Width - left + across - 1) / across);
                if (read.IsEmpty) continue;

                Array.Clear(png.above);
                for (int y = top; y < png.Height; y += down)
                {
                    png.ReadPass(read);
                    for (int i = 0; i < read.Length; i++) grid[y / step * columns + (left + i * across) / step] = read[i];
                }
            }
        }

        public void Read(Span<uint> row)
        {
            var from = grid.AsSpan(next++ / step * columns, columns);
            for (int x = 0; x < row.Length; x++) row[x] = from[x / step];
        }
    }
}

/// <summary>The chunks of a PNG file; read as a stream, the image data that lies in one or more of them.</summary>
sealed class PngData(Stream file) : ForwardStream
{
    int left;
    bool hasBegun, hasEnded;

    /// <summary>Goes to the next chunk, and answers its type.</summary>
    public int NextChunk()
    {
        const int Checksum = 4;

        Span<byte> header = stackalloc byte[8];
        if (hasBegun) file.Seek(left + Checksum, SeekOrigin.Current);
        hasBegun = true;
        file.ReadExactly(header);
        left = PngReader.Int32At(header, 0);
        return left >= 0 ? PngReader.Int32At(header, 4) : throw new InvalidDataException($"PNG: a chunk of {left} bytes");
    }

    /// <summary>The bytes of this chunk, at most so many.</summary>
    public byte[] Content(int most)
    {
        var content = new byte[Math.Min(most, left)];
        file.ReadExactly(content);
        left -= content.Length;
        return content;
    }

    public override int Read(Span<byte> buffer)
    {
        while (left == 0 && !hasEnded) hasEnded = NextChunk() != PngReader.IDAT;
        if (hasEnded) return 0;

        int read = file.Read(buffer[..Math.Min(buffer.Length, left)]);
        left -= read;
        return read;
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing) file.Dispose();
    }
}
