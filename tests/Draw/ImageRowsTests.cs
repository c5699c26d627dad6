/*
 * Tests the readers that deliver an image row by row, as well as the shrinking of decoded images.
 * Png builds files of any colour type, depth and interlacing from random bytes, and PngRows must
 * yield the same pixels from them as the platform's decoder. Other tests measure how much memory
 * reading takes, compare reduced copies with means worked out by hand, and check that JpegRows
 * turns down an oversized photo on opening. Rows come in order from the top, so ReadAll reads from
 * one ImageRows just once.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.IO.Hashing;
using Plumiver.Engine;
using Plumiver.Player;

namespace Plumiver.Tests;

public class ImageRowsTests
{
    /// <summary>A PNG of any kind over random bytes, with random filters.</summary>
    static byte[] Png(int width, int height, byte colourType, byte depth, bool interlaced, byte[]? transparency = null)
    {
        // The seed depends only on type and depth, so a failing case can be repeated with the same
        // bytes.
        var random = new Random(colourType * 100 + depth);
        int samples = colourType switch { 2 => 3, 4 => 2, 6 => 4, _ => 1 };
        // Each pass gives its first column and row and its steps across and down. The seven
        // interlaced passes are those of the PNG standard; a plain file is one pass over every
        // pixel.
        var raw = new MemoryStream();
        (int X, int Y, int Across, int Down)[] passes = interlaced
            ? [(0, 0, 8, 8), (4, 0, 8, 8), (0, 4, 4, 8), (2, 0, 4, 4), (0, 2, 2, 4), (1, 0, 2, 2), (0, 1, 1, 2)]
            : [(0, 0, 1, 1)];
        // A pass that starts to the right of the last column writes nothing, not even filter
        // bytes. For a width of 1 that drops the passes starting at column 4, 2 or 1.
        foreach (var pass in passes)
            for (int y = pass.Y; y < height && pass.X < width; y += pass.Down)
            {
                // Both divisions round up, first to whole pixels and then to whole bytes. At width
                // 37 the first interlaced pass has (37 + 7) / 8 = 5 pixels; with three samples of
                // 16 bits these take 30 bytes.
                var row = new byte[((width - pass.X + pass.Across - 1) / pass.Across * samples * depth + 7) / 8];
                random.NextBytes(row);
                // A row is preceded by its filter type, from 0 to 4. Any bytes are valid after it,
                // so random content still makes a proper picture.
                raw.WriteByte((byte)random.Next(5));
                raw.Write(row);
            }

        var packed = new MemoryStream();
        // The compressor must be closed before the packed bytes are fetched, because it writes its
        // last block and checksum only then.
        using (var zlib = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true)) zlib.Write(raw.ToArray());
        byte[] colours = new byte[3 * 256], data = packed.ToArray();
        random.NextBytes(colours);

        var file = new MemoryStream();
        file.Write(PngReader.SignatureBytes);
        Chunk("IHDR", [.. Big(width), .. Big(height), depth, colourType, 0, 0, interlaced ? (byte)1 : (byte)0]);
        // A palette has three bytes for each of the 2^depth colours: at depth 2 that is 3 << 2 =
        // 12.
        if (colourType == 3) Chunk("PLTE", colours[..(3 << depth)]);
        if (transparency != null) Chunk("tRNS", transparency);

        // writers cut the data wherever their buffer is full
        Chunk("IDAT", data[..(data.Length / 3)]);
        Chunk("IDAT", data[(data.Length / 3)..]);
        Chunk("IEND", []);
        return file.ToArray();

        void Chunk(string type, byte[] content)
        {
            // The checksum covers the type and the content but not the length, so those two are
            // joined first.
            byte[] named = [.. System.Text.Encoding.ASCII.GetBytes(type), .. content];
            file.Write([.. Big(content.Length), .. named, .. Big((int)Crc32.HashToUInt32(named))]);
        }

        static byte[] Big(int value)
        {
            var bytes = new byte[4];
            BinaryPrimitives.WriteInt32BigEndian(bytes, value);
            return bytes;
        }
    }

    static uint[] ReadAll(ImageRows rows)
    {
        var pixels = new uint[rows.Width * rows.Height];
        for (int y = 0; y < rows.Height; y++) rows.Read(pixels.AsSpan(y * rows.Width, rows.Width));
        return pixels;
    }

    /// <summary>
    /// Colour type, depth and the content of the tRNS chunk. For grey images the chunk names one
    /// grey value in two bytes that counts as clear. For palettes it lists the alphas of the first
    /// colours, and later ones stay opaque.
    /// </summary>
    public static TheoryData<byte, byte, byte[]?> Kinds => new()
    {
        { 0, 1, null }, { 0, 2, [0, 1] }, { 0, 4, null }, { 0, 8, [0, 77] }, { 0, 16, null },
        { 2, 8, null }, { 2, 16, null }, { 3, 1, null }, { 3, 2, [9] }, { 3, 4, null }, { 3, 8, [0, 128, 255] },
        { 4, 8, null }, { 4, 16, null }, { 6, 8, null }, { 6, 16, null },
    };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_png_of_any_kind_has_the_pixels_that_other_programs_see(byte colourType, byte depth, byte[]? transparency)
    {
        // A width of 1 leaves several interlaced passes empty, and odd widths end in partly used
        // bytes at depths below 8.
        foreach (bool interlaced in (bool[])[false, true])
            foreach (var (width, height) in ((int, int)[])[(37, 21), (1, 3), (3, 9)])
            {
                var file = Png(width, height, colourType, depth, interlaced, transparency);
                using var rows = PngRows.Open(new MemoryStream(file))!;
                var expected = new uint[width * height];
                // The platform's decoder has red and blue the other way round, so its pixels are
                // swapped before they are compared.
                PixelWords.SwapRedBlue(PixelWords.Of(Shell.Decode(file)!.Pixels), expected);
                Assert.Equal(expected, ReadAll(rows));
            }
    }

    /// <summary>
    /// The limit is 40 rows of four bytes a pixel, 480,000 bytes, while the whole image would take
    /// 36 million. The file and the row buffer are made before counting starts. The counter sees
    /// only this thread's allocations.
    /// </summary>
    [Fact]
    public void Of_an_interlaced_png_too_only_a_few_rows_are_in_memory()
    {
        const int Side = 3000;
        var file = Png(Side, Side, colourType: 0, depth: 8, interlaced: true);
        var row = new uint[Side];
        long before = GC.GetAllocatedBytesForCurrentThread();
        using var rows = PngRows.Open(new MemoryStream(file))!;
        for (int y = 0; y < Side; y++) rows.Read(row);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 40 * 4 * Side);
    }

    [Theory]
    [InlineData(4, 2, 2, 0xFF404040, 0x80FFFFFF)]    // clear pixels don't count in the colour
    [InlineData(3, 1, 2, 0xFF202020, 0xFFC0C0C0)]    // a pixel in the middle counts for both sides
    [InlineData(1, 4, 2, 0xFF101010, 0xFF707070)]
    public void A_pixel_of_a_reduced_copy_is_the_mean_of_those_it_covers(int width, int height, int longestSide, uint first, uint last)
    {
        // In the 4 by 2 image the right block has two opaque white and two clear pixels: alpha is
        // 255 / 2, rounded to 0x80, and the colour stays white. In the row of three, each result
        // covers one and a half pixels, so the first is (0x00 + 0x60 / 2) / 1.5 = 0x20 and the
        // last (0x30 + 0xF0) / 1.5 = 0xC0.
        uint[] pixels = (width, height) switch
        {
            (4, 2) => [0xFF404040, 0xFF404040, 0xFFFFFFFF, 0x00000000, 0xFF404040, 0xFF404040, 0xFFFFFFFF, 0x00123456],
            (3, 1) => [0xFF000000, 0xFF606060, 0xFFF0F0F0],
            _ => [0xFF000000, 0xFF202020, 0xFF606060, 0xFF808080],
        };
        var copy = new DecodedImage(width, height, pixels).Within(longestSide);
        Assert.Equal(longestSide, Math.Max(copy.Width, copy.Height));
        Assert.Equal((first, last), (copy.Argb[0], copy.Argb[^1]));
    }

    /// <summary>Every scan of such a file refines the whole image, and to be turned, its rows must be kept as well.</summary>
    [Theory]
    [InlineData(16384, false)]
    [InlineData(10500, true)]
    public void A_photo_that_would_fill_the_memory_is_refused_by_its_first_bytes(ushort side, bool onItsSide)
    {
        // The side is stored high byte first and serves as both height and width. No coded picture
        // data follows the headers, so the refusal can rest only on what they announce. The
        // smaller side of 10500 is refused in the case where the photo must also be turned.
        byte high = (byte)(side >> 8), low = (byte)side;
        byte[] turn = [0xFF, 0xE1, 0, 34, .. "Exif\0\0MM\0*"u8, 0, 0, 0, 8, 0, 1, 1, 0x12, 0, 3, 0, 0, 0, 1, 0, 6, 0, 0, 0, 0, 0, 0];
        byte[] head =
        [
            0xFF, 0xD8, .. onItsSide ? turn : [], 0xFF, 0xC2, 0, 17, 8, high, low, high, low, 3, 1, 0x22, 0, 2, 0x11, 0, 3, 0x11, 0,
            0xFF, 0xDA, 0, 12, 3, 1, 0, 2, 0, 3, 0, 0, 0, 0,
        ];
        Assert.Throws<InsufficientMemoryException>(() => JpegRows.Open(new MemoryStream(head)));
    }
}
