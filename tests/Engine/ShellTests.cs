/*
 * Feeds encoded pictures to Shell.Decode and compares size and RGBA bytes, and checks that a file
 * dialog without a desktop answers with a failure. The pictures are made in memory by Encode or
 * inside the tests, then patched byte by byte where a header must say something special. Turned
 * photos are read a second time through JpegFile, row by row, and must match what Decode gave.
 */
using System.Buffers.Binary;
using Plumiver.Engine;
using SkiaSharp;

namespace Plumiver.Tests;

public class ShellTests
{
    static byte[] Encode(SKEncodedImageFormat format)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(2, 1, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        // Half-transparent on purpose: multiplied by its alpha, the red of 200 would come back as
        // about 100.
        bitmap.SetPixel(0, 0, new SKColor(200, 100, 0, 128));
        bitmap.SetPixel(1, 0, new SKColor(255, 255, 255));
        return bitmap.Encode(format, 100).ToArray();
    }

    [Fact]
    public void Pictures_keep_their_straight_colours()
    {
        var image = Shell.Decode(Encode(SKEncodedImageFormat.Png))!;
        Assert.Equal((2, 1), (image.Width, image.Height));
        Assert.Equal([200, 100, 0, 128, 255, 255, 255, 255], image.Pixels);
        // JPEG stores no alpha, so the fourth byte must be filled in as opaque.
        Assert.Equal(255, Shell.Decode(Encode(SKEncodedImageFormat.Jpeg))!.Pixels[3]);
    }

    /// <summary>The stored photo is 32 by 16 and black, with a white block at its top left.</summary>
    [Theory]
    [InlineData(1, 32, 4, 4)]
    [InlineData(2, 32, 28, 4)]
    [InlineData(3, 32, 28, 12)]
    [InlineData(4, 32, 4, 12)]
    [InlineData(5, 16, 4, 4)]
    [InlineData(6, 16, 12, 4)]
    [InlineData(7, 16, 12, 28)]
    [InlineData(8, 16, 4, 28)]
    public void Photos_are_turned_upright(byte orientation, int width, int whiteX, int whiteY)
    {
        using var bitmap = new SKBitmap(32, 16);
        bitmap.Erase(SKColors.Black);
        bitmap.Erase(SKColors.White, new(0, 0, 8, 8));
        var jpeg = bitmap.Encode(SKEncodedImageFormat.Jpeg, 100).ToArray();
        // An Exif segment with one entry, the orientation, in big-endian order. Its length of 34
        // counts itself: 2 + 6 for the name + 8 for the header + 2 for the count + 12 for the
        // entry + 4 for the end.
        byte[] exif = [0xFF, 0xE1, 0, 34, .. "Exif\0\0MM\0*"u8, 0, 0, 0, 8, 0, 1, 1, 0x12, 0, 3, 0, 0, 0, 1, 0, orientation, 0, 0, 0, 0, 0, 0];

        // The segment goes right behind the two bytes that start a JPEG.
        jpeg = [.. jpeg[..2], .. exif, .. jpeg[2..]];
        var image = Shell.Decode(jpeg)!;
        Assert.Equal(width, image.Width);
        // JPEG is lossy, so nearly white is enough. Orientation 6 turns the photo clockwise: the
        // block's point (4, 4) lands at (16 - 4, 4) = (12, 4).
        Assert.InRange(image.Pixels[(whiteY * width + whiteX) * 4], 240, 255);

        // row by row, and in parts when it must be turned
        using var rows = JpegFile.Open(new MemoryStream(jpeg), mostTurnedPixels: 5 * width)!;
        var row = new uint[width];
        for (int y = 0; y < image.Height; y++)
        {
            rows.Read(row);
            // Compares the red bytes: every fourth byte of the picture against bits 16 to 23 of
            // the row's pixels.
            Assert.Equal(image.Pixels.Where((_, i) => i / 4 / width == y && i % 4 == 0), row.Select(pixel => (byte)(pixel >> 16)));
        }
    }

    [Fact]
    public void What_is_no_picture_or_too_large_is_refused()
    {
        Assert.Null(Shell.Decode("no picture"u8));
        Assert.Null(Shell.Decode([]));
        Assert.Null(Shell.Decode(Encode(SKEncodedImageFormat.Png).AsSpan(0, 50)));
        Assert.Null(Shell.Decode(Encode(SKEncodedImageFormat.Webp)));

        // a small file may declare a picture of many gigabytes
        var huge = Encode(SKEncodedImageFormat.Png);
        BinaryPrimitives.WriteInt32BigEndian(huge.AsSpan(16), 60000);
        BinaryPrimitives.WriteInt32BigEndian(huge.AsSpan(20), 60000);
        // The header's checksum is renewed over its type and data, 4 + 13 bytes, so that the size
        // is the reason for refusal and not a damaged header.
        BinaryPrimitives.WriteUInt32BigEndian(huge.AsSpan(29), System.IO.Hashing.Crc32.HashToUInt32(huge.AsSpan(12, 17)));
        Assert.Null(Shell.Decode(huge));
    }

    [Fact]
    public void Without_a_desktop_a_dialog_says_so_in_a_later_frame()
    {
        using var board = new Board();
        FileChoice? choice = null;
        board.Loop.Shell.Dialogs.ChooseFile("Picture", ["png"], answer => choice = answer);
        // The answer must not come from within the call itself.
        Assert.Null(choice);
        board.Loop.Step(0.1);
        Assert.Null(choice!.Value.Path);
        Assert.NotNull(choice.Value.Failure);
    }
}
