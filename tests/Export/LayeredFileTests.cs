/*
 * Checks the two writers of layered files and the names proposed for the files. Both writers get
 * the same tiny bundle from Bundle, so a PSD can be compared whole as hexadecimal text and an SVG
 * by its elements.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class LayeredFileTests
{
    /// <summary>
    /// Two pixels, the left one empty; the layer holds the right one, at x = 1.
    /// </summary>
    static LayerBundle Bundle(string name) => new(BitmapData.Of(new(2, 1, [0, 0x80102030])), [new(name, new(1, 1, true, 0x80102030), 1, 0)]);

    [Fact]
    public void A_PSD_is_written_byte_for_byte()
    {
        // The spaces and line breaks are for the reader and are taken out before comparing. The
        // layer's name appears twice: as three bytes of UTF-8, 41 D0AF, and as two UTF-16 units,
        // 0041 042F.
        const string Expected = """
            38425053 0001 000000000000 0004 00000001 00000002 0008 0003 00000000 00000000
            00000070 00000068 FFFF
            00000000 00000001 00000001 00000002 0004 0000 00000003 0001 00000003 0002 00000003 FFFF 00000003
            3842494D6E6F726D FF000000 00000020 00000000 00000000 03 41D0AF 3842494D6C756E69 00000008 00000002 0041042F
            0000 10 0000 20 0000 30 0000 80
            00000000
            0000 0010 0020 0030 0080
            """;
        Assert.Equal(string.Concat(Expected.Split(' ', '\n')), Convert.ToHexString(PsdWriter.Write(Bundle("AЯ")).Content));
    }

    /// <summary>
    /// The short name has one length byte, so it is cut at 255 bytes or less without splitting a
    /// letter: 127 letters of two bytes make 254. With its length byte it is padded to a multiple
    /// of 4, so 1 + 26 becomes 28.
    /// </summary>
    [Theory]
    [InlineData('a', 26, 26, 104)]
    [InlineData('a', 300, 250, 776)]
    [InlineData('Я', 300, 254, 780)]
    public void Names_are_padded_and_cut(char letter, int count, int nameBytes, int extraBytes)
    {
        const int ExtraLengthAt = 98;
        var bundle = Bundle(new(letter, count));
        var file = PsdWriter.Write(bundle).ToBytes();
        // The name's length byte follows the extra length itself and two empty blocks of four
        // bytes each.
        Assert.Equal((extraBytes, nameBytes), (PngReader.Int32At(file, ExtraLengthAt), (int)file[ExtraLengthAt + 12]));
        Assert.Equal(bundle.Merged.Px, PsdReader.Read(file).Px);
    }

    [Fact]
    public void An_SVG_keeps_any_name()
    {
        // Quotes, brackets and an ampersand would break the XML if written as they are.
        const string Name = "<\"R&D\">";
        var group = new XML(SvgWriter.Write(Bundle(Name)).toString()).elements("g").Items.Single();
        Assert.Equal((Name, Name, "1"), ($"{group.Attr("label")}", $"{group.elements("title")}", $"{group.elements("image").Attr("x")}"));
    }

    [Theory]
    [InlineData("Ann-Li 2", "PSD", "Ann-Li_2_layers.psd")]
    [InlineData("../Аня", "SVG", "_______layers.svg")]
    [InlineData("", "PSD", "character_layers.psd")]
    public void A_file_is_named_after_the_character(string name, string format, string file) =>
        Assert.Equal(file, ExportPanel.FileName(name, format));
}
