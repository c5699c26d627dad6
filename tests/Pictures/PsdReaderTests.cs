/*
 * Feeds small PSD files, assembled from hexadecimal text, to PsdReader and compares the pixels it
 * returns or the reason it gives for refusing. Document writes the header, the resources, the
 * layer section and the merged planes in the order they have in a file. Refusal expects an AsThrow
 * and returns its message. The last test damages whole files bit by bit to show that no other
 * exception escapes and that sizes claimed by a file do not lead to large allocations.
 */
using System.IO.Compression;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class PsdReaderTests
{
    const int Grey = 1, Colour = 3;
    const string NoMergedPicture = "Сохраните PSD с совместимым сведённым изображением";

    static byte[] Hex(string digits) => Convert.FromHexString(digits.Replace(" ", ""));

    /// <summary>A document of two pixels side by side.</summary>
    /// <param name="data">The compression and the planes in hexadecimal; for ZIP, before they are packed.</param>
    static byte[] Document(int mode, int channels, int depth, string data, string resources = "", string layers = "", int width = 2)
    {
        byte[] merged = Hex(data);
        // Compressions 2 and 3 are packed here, so test rows can show the planes as readable
        // bytes; other data goes in unchanged, including broken data.
        if (merged is [0, 2 or 3, .. var planes])
        {
            var packed = new MemoryStream();
            using (var zip = new ZLibStream(packed, CompressionLevel.Fastest)) zip.Write(planes);
            merged = [.. merged[..2], .. packed.ToArray()];
        }
        // Lengths of both sections are computed from their hexadecimal text, so a row cannot
        // contradict itself by accident. The height is fixed at 1.
        return [.. "8BPS"u8, .. Hex($"0001 000000000000 {channels:X4} 00000001 {width:X8} {depth:X4} {mode:X4} 00000000"),
            .. Hex($"{Hex(resources).Length:X8} {resources} {Hex(layers).Length:X8} {layers}"), .. merged];
    }

    static string Refusal(byte[] file) => Assert.Throws<AsThrow>(() => PsdReader.Read(file)).Value["message"].Text!;

    /// <summary>
    /// Of 16 bit samples the high byte counts: 12FF gives 12. In the RLE row FF10 repeats 10 twice,
    /// 80 is skipped and 012050 copies two bytes. Compression 3 stores differences: F0 + 20 wraps
    /// to 10, and 10FF + 0101 = 1200 gives 12. A fifth channel is ignored, and missing green and
    /// blue become 0.
    /// </summary>
    [Theory]
    [InlineData(Colour, 3, 8, "0000 1040 2050 3060 FFFF", 0xFF102030, 0xFF405060)]
    [InlineData(Colour, 5, 8, "0000 1040 2050 3060 8000 7777", 0x80102030, 0x00405060)]
    [InlineData(Colour, 1, 8, "0000 1040", 0xFF100000, 0xFF400000)]
    [InlineData(Grey, 2, 16, "0000 12FF3400 80FFFFFF", 0x80121212, 0xFF343434)]
    [InlineData(Colour, 3, 8, "0001 0002 0004 0004  FF10 80012050 00300060", 0xFF102030, 0xFF105060)]
    [InlineData(Grey, 1, 8, "0002 1040", 0xFF101010, 0xFF404040)]
    [InlineData(Grey, 1, 8, "0003 F020", 0xFFF0F0F0, 0xFF101010)]
    [InlineData(Grey, 1, 16, "0003 10FF0101", 0xFF101010, 0xFF121212)]
    [InlineData(Colour, 4, 8, "0000 FF10 7F20 7F30 80FF", 0x80FF0000, 0xFF102030)]   // red, half clear and mixed with white
    public void The_merged_picture_is_read(int mode, int channels, int depth, string data, uint left, uint right) =>
        Assert.Equal([left, right], PsdReader.Read(Document(mode, channels, depth, data)).Px);

    /// <summary>
    /// The second plane holds 80 for the first pixel. It is ignored when a channel name is stored
    /// under 03EE or 0415 and the layer count is positive; a count of FFFF, or another resource
    /// number, makes it alpha.
    /// </summary>
    [Theory]
    [InlineData("03EE", "00000002 0001", 0xFF)]
    [InlineData("0415", "00000000 00000000 3842494D4C723136 00000002 0001", 0xFF)]
    [InlineData("03EE", "00000002 FFFF", 0x80)]
    [InlineData("03ED", "00000002 0001", 0x80)]
    public void A_saved_selection_is_no_transparency(string resource, string layers, uint alpha)
    {
        // The first resource has an odd data length and a padded name, so the reader finds the
        // second one only if it steps over the filler bytes.
        string resources = $"3842494D 0404 026162 00 00000001 0700  3842494D {resource} 0000 00000002 0141";
        Assert.Equal(alpha, PsdReader.Read(Document(Grey, 2, 8, "0000 1040 8080", resources, layers)).Px[0] >> 24);
    }

    /// <summary>
    /// Each row breaks one thing, from the depth down to an unknown compression. In the RLE rows a
    /// length of 9 exceeds the data, FE10 repeats three pixels in a row of two, and a length of 0
    /// leaves the row empty.
    /// </summary>
    [Theory]
    [InlineData(32, "0000 1040", "PSD: только RGB/Gray, 8 или 16 бит")]
    [InlineData(8, "00", NoMergedPicture)]
    [InlineData(8, "0000 10", "PSD без сведённого изображения")]
    [InlineData(8, "0001 0009 FF10", "Повреждённый RLE PSD")]
    [InlineData(8, "0001 0002 FE10", "Некорректная строка PSD")]
    [InlineData(8, "0001 0000", "Неполная строка PSD")]
    [InlineData(8, "0002 104070", "Неверный размер ZIP PSD")]
    [InlineData(8, "0004 1040", "Сжатие PSD не поддерживается")]
    public void What_cannot_be_read_is_refused_with_its_reason(int depth, string data, string message) =>
        Assert.Equal(message, Refusal(Document(Grey, 1, depth, data)));

    /// <summary>
    /// The planes are complete, with two white pixels, so the refusal cannot come from missing
    /// data.
    /// </summary>
    [Fact]
    public void A_white_rectangle_in_place_of_the_picture_is_refused() =>
        Assert.Equal(NoMergedPicture, Refusal(Document(Grey, 1, 8, "0000 FFFF", "3842494D 0421 0000 00000006 000000010000")));

    [Theory]
    [InlineData("0000 1040 2050 3060")]
    [InlineData("0001 0002 0004 0004  FF10 80012050 00300060")]
    [InlineData("0003 1040 2050 3060")]
    public void Damaged_files_are_read_or_refused_and_reserve_no_memory(string data)
    {
        var whole = Document(Colour, 3, 8, data, "3842494D 03EE 0000 00000002 0141", "00000002 0001");
        long before = GC.GetAllocatedBytesForCurrentThread();
        // 200 million pixels of four bytes would need 800 MB. The refusal has to come before such
        // a buffer is reserved, or the limit of 100 MB below is broken.
        Refusal(Document(Colour, 3, 8, data, width: 200_000_000));
        for (int bit = 0; bit < 8 * whole.Length; bit++)
        {
            byte[] flipped = [.. whole];
            // Every bit is flipped once, and the file is also cut at each length short of the
            // whole. A damaged file may still be readable, so success and AsThrow both pass, but
            // an index error does not.
            flipped[bit / 8] ^= (byte)(1 << bit % 8);
            Assert.True(Record.Exception(() => PsdReader.Read(flipped)) is null or AsThrow);
            Assert.True(Record.Exception(() => PsdReader.Read(whole.AsSpan(0, bit / 8))) is null or AsThrow);
        }
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 100_000_000);
    }
}
