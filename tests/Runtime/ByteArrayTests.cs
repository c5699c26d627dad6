/*
 * Checks how a ByteArray stores numbers, texts and ranges, moves its position, changes its length
 * and packs its content. Calls go straight to the typed methods or by name through CallMember and
 * Rt. Results are mostly compared as hex of the whole content, whatever the position, and script
 * errors as the text that ObjectTests.Caught returns.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class ByteArrayTests
{
    static string Hex(ByteArray bytes) => Convert.ToHexString(bytes.Content);

    /// <summary>
    /// Integers lose the high bits that don't fit: 70000 is 0x11170, so writeShort keeps 1170, and
    /// 511 is 0x1FF, so writeByte keeps FF. In writeUTF the byte order turns only the two-byte
    /// length, not the UTF-8 bytes after it.
    /// </summary>
    [Theory]
    [InlineData("writeInt", 0x01020304, "01020304", "04030201")]
    [InlineData("writeShort", 70000, "1170", "7011")]
    [InlineData("writeUnsignedInt", -1, "FFFFFFFF", "FFFFFFFF")]
    [InlineData("writeByte", 511, "FF", "FF")]
    [InlineData("writeBoolean", 5, "01", "01")]
    [InlineData("writeFloat", 0.1, "3DCCCCCD", "CDCCCC3D")]
    [InlineData("writeDouble", 1, "3FF0000000000000", "000000000000F03F")]
    [InlineData("writeUTF", "é", "0002C3A9", "0200C3A9")]
    public void Values_are_written_in_either_order(string method, object value, string big, string little)
    {
        // The capitalised LittleEndian expects big-endian bytes, because the spelling must match
        // exactly to switch the order.
        foreach (var (endian, hex) in new[] { ("bigEndian", big), ("LittleEndian", big), ("littleEndian", little) })
        {
            var bytes = new ByteArray { endian = endian };
            bytes.CallMember(method, [value is string text ? text : Convert.ToDouble(value)]);
            Assert.Equal(hex, Hex(bytes));

            bytes.position = 0;
            // The value read may differ from the one written, as 70000 returns as 4464, yet
            // writing it again must give the same bytes. clear() has to reset the position too, or
            // zeros would precede them.
            var read = bytes.CallMember(method.Replace("write", "read"), []);
            bytes.clear();
            bytes.CallMember(method, [read]);
            Assert.Equal(hex, Hex(bytes));
        }
    }

    [Fact]
    public void Reading_takes_signs_from_the_method()
    {
        var bytes = new ByteArray([0xFF, 0xFE]);
        Assert.Equal((-2, -1), (bytes.readShort(), new ByteArray([0xFF]).readByte()));
        bytes.position = 0;
        Assert.Equal(65534u, bytes.readUnsignedShort());
        Assert.Equal("IOError: Error #2030: End of file was encountered.", ObjectTests.Caught(() => bytes.readByte()));
        // A position below zero can be set; the error comes with the next read or write.
        bytes.position = -1;
        Assert.StartsWith("RangeError", ObjectTests.Caught(() => bytes.readByte()));
        Assert.StartsWith("RangeError", ObjectTests.Caught(() => bytes.writeByte(1)));
    }

    [Fact]
    public void Bytes_regained_by_growing_read_zero()
    {
        var bytes = new ByteArray([1, 2, 3, 4, 5]) { position = 5 };
        bytes.length = 2;
        Assert.Equal(2, bytes.position);
        bytes.length = 5;
        Assert.Equal("0102000000", Hex(bytes));

        bytes.clear();
        // A position past the end is allowed, and the write fills the 100 bytes before it with
        // zeros.
        bytes.position = 100;
        bytes.writeByte(1);
        Assert.Equal((101, 0), (bytes.length, bytes.Content[..100].ToArray().Max()));
    }

    [Fact]
    public void Elements_are_bytes()
    {
        var bytes = new ByteArray { [2] = 300 };
        Assert.Equal("00002C", Hex(bytes));
        Assert.Equal(44, Rt.GetIndex(bytes, "2".Length + 1));
        Assert.True(Rt.GetIndex(bytes, 3).IsUndefined);
        Assert.Equal(3, Rt.GetIndex(bytes, "length"));
        Assert.StartsWith("RangeError", ObjectTests.Caught(() => Rt.SetIndex(bytes, -1, 0)));
    }

    [Fact]
    public void Ranges_are_copied_between_arrays()
    {
        var source = new ByteArray([1, 2, 3, 4]);
        var target = new ByteArray([9, 9]);
        source.position = 1;
        // Copies 2 and 3 to offset 1. The next call has no length, so it takes the remaining 4 to
        // offset 4 and leaves a zero at index 3. Only the source's position moves.
        source.readBytes(target, 1, 2);
        source.readBytes(target, 4);
        Assert.Equal(("0902030004", 0, 4), (Hex(target), target.position, source.position));

        target.clear();
        target.writeBytes(source, 1);
        // An array may be written into itself: its first two bytes are appended at position 3.
        target.writeBytes(target, 0, 2);
        Assert.Equal("0203040203", Hex(target));
        Assert.StartsWith("RangeError", ObjectTests.Caught(() => target.writeBytes(source, 3, 2)));
        Assert.StartsWith("TypeError: Error #1009", ObjectTests.Caught(() => target.CallMember("writeBytes", ["text"])));
    }

    [Fact]
    public void Texts_are_read_as_far_as_bytes_are_left()
    {
        var bytes = new ByteArray("añ"u8.ToArray());
        Assert.Equal(("añ", 3, "añ"), (bytes.readUTFBytes(100), bytes.position, bytes.toString()));
        bytes.position = 100;
        Assert.Equal(("", -97), (bytes.readUTFBytes(5), bytes.bytesAvailable));
        Assert.StartsWith("RangeError", ObjectTests.Caught(() => bytes.writeUTF(new string('x', 70000))));
    }

    [Fact]
    public void Packing_comes_back()
    {
        var bytes = new ByteArray();
        bytes.compress();
        // The two header bytes are followed by an empty deflate block, 0300, and the Adler-32
        // checksum of no data, which is 1.
        Assert.Equal("789C030000000001", Hex(bytes));
        bytes.uncompress();
        Assert.Equal(0, bytes.length);

        byte[] content = [.. Enumerable.Range(0, 100_000).Select(i => (byte)(i / 7))];
        bytes.WriteAll(content);
        bytes.compress();
        Assert.InRange(bytes.length, 100, 10_000);
        Assert.Equal(bytes.length, bytes.position);
        bytes.uncompress();
        Assert.Equal(content, bytes.ToBytes());
        Assert.Equal(0, bytes.position);
    }

    [Fact]
    public void Damaged_packing_leaves_the_bytes_alone()
    {
        var packed = new ByteArray("some text, some text, some text"u8.ToArray());
        packed.compress();
        byte[] good = packed.ToBytes();
        byte[] Changed(int at) => [.. good[..at], (byte)(good[at] ^ 1), .. good[(at + 1)..]];

        AssertRefused("Invalid zlib checksum.", Changed(good.Length - 1));
        // The two header bytes, read as one big-endian number, must divide by 31. 0x789C does, and
        // flipping the lowest bit breaks that.
        AssertRefused("Invalid zlib header.", Changed(1));
        AssertRefused("Truncated compressed data.", good[..5]);
        // Dropping eight bytes removes the four of the checksum and the last four of the deflate
        // data.
        AssertRefused("", good[..^8]);
        AssertRefused("", good[2..^8], "deflate");
        AssertRefused("Unsupported compression.", good, "lzma");
        // The text has 31 bytes, so a limit of 30 refuses it, while 31 on the next line lets it
        // through: the limit itself is still allowed.
        AssertRefused("Распакованный файл превышает допустимый размер.", good, limit: 30);
        new ByteArray(good).Uncompress("zlib", 31);

        static void AssertRefused(string message, byte[] content, string algorithm = "zlib", int limit = 1000)
        {
            var bytes = new ByteArray(content) { position = 1 };
            var failure = Assert.Throws<InvalidDataException>(() => bytes.Uncompress(algorithm, limit));
            Assert.Contains(message, failure.Message);
            // The position is appended as one more byte, so a single comparison shows that neither
            // content nor position changed.
            Assert.Equal([.. content, 1], [.. bytes.ToBytes(), (byte)bytes.position]);
        }
    }
}
