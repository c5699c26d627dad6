/*
 * Tests PNGEncoder and PngReader against each other, against exact bytes and against Skia.
 * Pictures written by one side must be read back unchanged by the other, with every filter type.
 * The remaining tests feed the reader unsupported kinds, false sizes and random damage: TryRead
 * then has to return false or throw InvalidDataException, without reserving memory for pixels the
 * file can't contain. Several edit the header by position, relying on the encoder's fixed layout
 * of 33 bytes before the data chunk.
 */
using System.IO.Compression;
using Plumiver.Player;
using SkiaSharp;

namespace Plumiver.Tests;

public class PngTests
{
    static uint[] Image(int w, int h)
    {
        var random = new Random(w * 31 + h);
        // The left third is one colour and the rest is noise, so there are stretches that pack
        // well and others that don't. Random values start at 1 << 24, which keeps alpha at 1 or
        // more, because a clear pixel's colour may be lost on its way through another program.
        return [.. Enumerable.Range(0, w * h).Select(i => i % w < w / 3 ? 0xFF8040C0 : (uint)random.NextInt64(1L << 24, 1L << 32))];
    }

    [Fact]
    public void One_pixel_gives_these_bytes()
    {
        var file = PNGEncoder.encode(new BitmapData(1, 1, [0x80FF0000])).ToBytes();
        // The first 33 bytes are the signature of 8 and the header chunk of 25. The last 12 are
        // the empty end chunk.
        Assert.Equal("89504E470D0A1A0A0000000D49484452000000010000000108060000001F15C489", Convert.ToHexString(file[..33]));
        Assert.Equal("0000000049454E44AE426082", Convert.ToHexString(file[^12..]));

        int length = PngReader.Int32At(file, 33);
        // The data chunk has its length at 33 and its type at 37, so the packed bytes start at 41.
        using var rows = new ZLibStream(new MemoryStream(file, 41, length), CompressionMode.Decompress);
        var raw = new MemoryStream();
        rows.CopyTo(raw);
        // The leading 0 is the row's filter type, and after it 0x80FF0000 is stored as red, green,
        // blue, alpha.
        Assert.Equal([0, 255, 0, 0, 128], raw.ToArray());
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(7, 5)]
    [InlineData(640, 700)]
    public void Pictures_survive_and_others_can_read_them(int w, int h)
    {
        var pixels = Image(w, h);
        var file = PNGEncoder.Encode(pixels, w, h);
        Assert.True(PngReader.TryRead(file, out int readW, out int readH, out var read));
        Assert.Equal((w, h), (readW, readH));
        Assert.Equal(pixels, read);

        using var skia = SKBitmap.Decode(file, new SKImageInfo(w, h, SKColorType.Bgra8888, SKAlphaType.Unpremul));
        Assert.Equal(pixels, skia.Pixels.Select(p => (uint)p));
    }

    [Fact]
    public void A_disposed_picture_still_makes_a_file()
    {
        var bitmap = new BitmapData(3, 3);
        bitmap.dispose();
        var file = PNGEncoder.encode(bitmap).ToBytes();
        // Width and height are at 16 and 20. Both are 0 after dispose: the encoder still writes a
        // file, but the reader takes no picture without pixels.
        Assert.Equal((0, 0), (PngReader.Int32At(file, 16), PngReader.Int32At(file, 20)));
        Assert.False(PngReader.TryRead(file, out _, out _, out _));
    }

    [Theory]
    [InlineData(SKPngEncoderFilterFlags.Sub)]
    [InlineData(SKPngEncoderFilterFlags.Up)]
    [InlineData(SKPngEncoderFilterFlags.Avg)]
    [InlineData(SKPngEncoderFilterFlags.Paeth)]
    [InlineData(SKPngEncoderFilterFlags.AllFilters)]
    public void Files_of_other_programs_are_read_with_their_filters(SKPngEncoderFilterFlags filter)
    {
        var pixels = Image(61, 43);
        using var bitmap = new SKBitmap(new SKImageInfo(61, 43, SKColorType.Bgra8888, SKAlphaType.Unpremul)) { Pixels = [.. pixels.Select(p => (SKColor)p)] };
        using var data = bitmap.PeekPixels()!.Encode(new SKPngEncoderOptions(filter, 6))!;
        Assert.True(PngReader.TryRead(data.ToArray(), out _, out _, out var read));
        Assert.Equal(pixels, read);
    }

    /// <summary>
    /// Positions 24, 25 and 28 hold depth, colour type and interlacing, 12 lies in the first
    /// chunk's type and 3 in the signature. 0x80 at 16 or 33 makes the width or the data length
    /// negative as a signed number, and at 35 it adds 32,768 to the length, far past the end.
    /// Position 23 is the low byte of the height, which is 5.
    /// </summary>
    [Theory]
    [InlineData(24, 16)]
    [InlineData(25, 3)]
    [InlineData(28, 1)]
    [InlineData(12, 0)]
    [InlineData(3, 0)]
    [InlineData(16, 0x80)]
    [InlineData(23, 6)]     // a row more than there is
    [InlineData(23, 0)]
    [InlineData(33, 0x80)]
    [InlineData(35, 0x80)]
    public void Other_kinds_and_damaged_files_are_refused(int at, byte value)
    {
        var file = PNGEncoder.Encode(Image(4, 5), 4, 5);
        file[at] = value;
        Assert.False(PngReader.TryRead(file, out _, out _, out var pixels));
        Assert.Null(pixels);
    }

    [Fact]
    public void A_few_bytes_reserve_no_gigabytes()
    {
        // both claim 20,000 x 20,000 pixels; one of them is of a kind that the platform would decode
        var file = PNGEncoder.Encode([0], 1, 1);
        (file[18], file[19], file[22], file[23]) = (0x4E, 0x20, 0x4E, 0x20);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.False(PngReader.TryRead(file, out _, out _, out _));
        // 400 million pixels would take 1.6 GB, so the limit shows that the claim is checked
        // against the file before any buffer is made.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 100_000);
        Assert.False(PngReader.CanHold(file));
        file[25] = 2;
        Assert.False(PngReader.CanHold(file));
        // These bytes don't start a PNG, and CanHold lets them pass instead of judging their size.
        Assert.True(PngReader.CanHold([0xFF, 0xD8, 0xFF]));
    }

    /// <summary>
    /// Each case goes wrong in 32 bits: int.MaxValue squared comes round to 1, 1 &lt;&lt; 30 pixels
    /// of 8 bytes to 0, and int.MaxValue rows of two bytes, filter type included, to -2.
    /// </summary>
    [Theory]
    [InlineData(int.MaxValue, int.MaxValue, 8, 6)]
    [InlineData(1 << 30, int.MaxValue, 16, 6)]
    [InlineData(7, int.MaxValue, 1, 0)]
    public void Wild_sizes_do_not_come_round_to_small_ones(int width, int height, byte depth, byte kind)
    {
        var file = PNGEncoder.FileOf(width, height, [0x78, 0x9C, 3, 0]);
        (file[24], file[25]) = (depth, kind);
        Assert.False(PngReader.TryRead(file, out _, out _, out _));
        Assert.False(PngReader.CanHold(file));
    }

    [Fact]
    public void No_file_opens_with_more_than_200_million_pixels()
    {
        // enough packed bytes for either size
        var data = new byte[900_000];
        // 57 is what surrounds the data: 33 bytes before it, 12 for its own chunk and 12 for the
        // end chunk. Exactly 200 million pixels are allowed. One row more is refused, though
        // 900,000 bytes could unpack to over 800 MB at deflate's limit of about 1032 to 1.
        Assert.True(PngReader.TryOpen(PNGEncoder.FileOf(20_000, 10_000, data), data.Length + 57, out _, out _, out _));
        Assert.False(PngReader.TryOpen(PNGEncoder.FileOf(20_000, 10_001, data), data.Length + 57, out _, out _, out _));
    }

    [Fact]
    public void Thousands_of_damaged_files_do_no_harm()
    {
        var random = new Random(20);
        var whole = PNGEncoder.Encode(Image(40, 30), 40, 30);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 4000; i++)
        {
            var file = whole[..(random.Next(3) == 0 ? random.Next(whole.Length) : whole.Length)];
            // Half of the hits go to the first 60 bytes, where the header and the chunk lengths
            // are. Spread evenly, they would mostly land in the packed data.
            for (int hits = random.Next(1, 6); hits > 0 && file.Length > 0; hits--)
                file[random.Next(random.Next(2) == 0 ? Math.Min(file.Length, 60) : file.Length)] = (byte)random.Next(256);
            try
            {
                // Damage may leave a readable picture. Then the array must match the size reported
                // with it.
                if (PngReader.TryRead(file, out int w, out int h, out var pixels)) Assert.Equal(w * h, pixels!.Length);
            }
            catch (InvalidDataException)
            {
                // damaged compressed data
            }
        }

        // no file may take more than what its own bytes could hold
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 4000L * whole.Length * 1032 / 100);
    }
}
