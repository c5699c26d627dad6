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
    readonly Pass[] passes;
    int next;

    /// <summary>What each sample stands for, where a pixel is one sample of up to 8 bits.</summary>
    readonly uint[]? colours;

    /// <summary>The samples of the one colour that is clear, or null.</summary>
    readonly ushort[]? clear;

    PngRows(Kind kind, int width, int height, int depth, bool interlaced, PngData data, byte[] palette, byte[] transparency)
        : base(width, height)
    {
        (this.kind, this.depth) = (kind, depth);
        bitsPerPixel = depth * SamplesOf(kind);
        if (kind is Kind.Grey or Kind.Palette && depth <= 8) colours = ColoursOf(kind, depth, palette, transparency);
        else if (kind is Kind.Grey or Kind.Rgb && transparency.Length >= 2 * SamplesOf(kind))
            clear = [.. Enumerable.Range(0, SamplesOf(kind)).Select(i => BinaryPrimitives.ReadUInt16BigEndian(transparency.AsSpan(2 * i)))];
        passes = interlaced ? Interlaced(data) : [new(this, data, begin: 0, left: 0, top: 0, across: 1, down: 1)];
    }

    /// <summary>
    /// An interlaced file brings every eighth pixel first, and then in six more passes what lies between: its first row is whole only
    /// near the end. So that nothing has to wait in memory, which could be 800 MB, each pass is read by itself and beside the others.
    /// To skip what comes before them takes no longer than to read the file once more.
    /// </summary>
    Pass[] Interlaced(PngData data)
    {
        ReadOnlySpan<(int Left, int Top, int Across, int Down)> places =
            [(0, 0, 8, 8), (4, 0, 8, 8), (0, 4, 4, 8), (2, 0, 4, 4), (0, 2, 2, 4), (1, 0, 2, 2), (0, 1, 1, 2)];
        var all = new Pass[places.Length];
        long begin = 0;
        for (int i = 0; i < all.Length; i++)
        {
            var (left, top, across, down) = places[i];
            all[i] = new(this, data.Again(), begin, left, top, across, down);
            begin += all[i].Length;
        }
        return all;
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
        foreach (var pass in passes)
            if (next % pass.Down == pass.Top) pass.Read(pixels[..Width]);
        next++;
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
        foreach (var pass in passes) pass.Dispose();
    }

    /// <summary>The rows of a pass: every so many pixels across of every so many rows down, all of them in a file that isn't interlaced.</summary>
    /// <param name="begin">Where it begins in the unpacked data.</param>
    sealed class Pass(PngRows png, PngData data, long begin, int left, int top, int across, int down) : IDisposable
    {
        readonly DeflateStream rows = new(data, CompressionMode.Decompress);
        readonly int width = (png.Width - left + across - 1) / across, height = (png.Height - top + down - 1) / down;

        // pixels of 3 bytes are filtered as if they had a fourth, since that takes them one word at a time
        readonly bool isWidened = png.kind == Kind.Rgb && png.depth == 8;

        // the filtered row, and the one above
        byte[] row = [], above = [];
        uint[] pixels = [];

        public int Top => top;
        public int Down => down;

        /// <summary>Its bytes in the unpacked data.</summary>
        public long Length => width == 0 ? 0 : (long)height * (1 + png.BytesFor(width));

        /// <summary>Reads its next row into the places of its pixels.</summary>
        public void Read(Span<uint> into)
        {
            if (width == 0) return;
            if (row.Length == 0) Start();
            if (across == 1)
            {
                ReadRow(into);
                return;
            }
            ReadRow(pixels);
            for (int i = 0, x = left; i < pixels.Length; i++, x += across) into[x] = pixels[i];
        }

        void Start()
        {
            const int AtOnce = 8192;

            row = new byte[png.BytesFor(width) + (isWidened ? 4 * width + 4 : 0)];
            above = new byte[row.Length];
            if (across > 1) pixels = new uint[width];

            Span<byte> skipped = stackalloc byte[AtOnce];
            for (long before = begin; before > 0; before -= AtOnce) rows.ReadExactly(skipped[..(int)Math.Min(before, AtOnce)]);
        }

        void ReadRow(Span<uint> pixels)
        {
            int length = png.BytesFor(width), filter = rows.ReadByte();
            if (filter is < 0 or > RowFilters.Paeth) throw new InvalidDataException($"PNG: no row filter {filter}");

            var bytes = isWidened ? row.AsSpan(4 * width + 4, length) : row.AsSpan(0, length);
            rows.ReadExactly(bytes);
            if (isWidened)
            {
                Widen(bytes, row);
                bytes = row.AsSpan(0, 4 * width);
            }
            RowFilters.Unfilter(filter, bytes, above.AsSpan(0, bytes.Length), isWidened ? 4 : Math.Max(1, png.bitsPerPixel / 8));
            png.Convert(bytes, pixels);
            (row, above) = (above, row);
        }

        public void Dispose() => rows.Dispose();
    }
}

/// <summary>The chunks of a PNG file; read as a stream, the image data that lies in one or more of them.</summary>
sealed class PngData(Stream file) : ForwardStream
{
    // others may read the same file
    long position = file.Position;
    int left;
    bool hasBegun, hasEnded;

    /// <summary>The same data once more, from where this stands.</summary>
    public PngData Again() => new(file) { position = position, left = left, hasBegun = true };

    /// <summary>Goes to the next chunk, and answers its type.</summary>
    public int NextChunk()
    {
        const int Checksum = 4;

        Span<byte> header = stackalloc byte[8];
        if (hasBegun) position = Math.Min(position + left + Checksum, file.Length);
        hasBegun = true;
        Take(header);
        left = PngReader.Int32At(header, 0);
        return left >= 0 ? PngReader.Int32At(header, 4) : throw new InvalidDataException($"PNG: a chunk of {left} bytes");
    }

    /// <summary>The bytes of this chunk, at most so many.</summary>
    public byte[] Content(int most)
    {
        var content = new byte[Math.Min(most, left)];
        Take(content);
        left -= content.Length;
        return content;
    }

    public override int Read(Span<byte> buffer)
    {
        while (left == 0 && !hasEnded) hasEnded = NextChunk() != PngReader.IDAT;
        if (hasEnded) return 0;

        if (file.Position != position) file.Position = position;
        int read = file.Read(buffer[..Math.Min(buffer.Length, left)]);
        position += read;
        left -= read;
        return read;
    }

    void Take(Span<byte> bytes)
    {
        file.Position = position;
        file.ReadExactly(bytes);
        position += bytes.Length;
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing) file.Dispose();
    }
}
