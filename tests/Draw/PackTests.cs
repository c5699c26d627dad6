/*
 * Tests the way of pictures through a pack: PackWriter stores them under art numbers, PackFile
 * opens the result, and ArtDecoder returns an image with premultiplied pixels and a mask for
 * clicks. Each test works on a temporary file of its own, which Dispose deletes. A pack must be
 * finished before it can be opened, and Write does this for tests that need nothing special.
 * Further tests cover the zoom, shrunken copies, and packs that are incomplete or damaged.
 */
using Plumiver.Player;
using SkiaSharp;

namespace Plumiver.Tests;

public sealed class PackTests : IDisposable
{
    readonly string path = Path.GetTempFileName();

    public void Dispose() => System.IO.File.Delete(path);

    void Write(params (int Art, int Width, int Height, byte[] Pixels)[] pictures)
    {
        // Finish has to run before the writer is disposed. Disposing alone leaves a pack that
        // PackFile refuses.
        using var pack = new PackWriter(path);
        foreach (var (art, width, height, pixels) in pictures) pack.Add(art, width, height, pixels);
        pack.Finish();
    }

    /// <summary>
    /// Channels are multiplied by alpha / 255: 200 at alpha 128 becomes 100. A clear pixel loses
    /// its colour, so 9 turns into 0. The mask draws its line between alpha 16, which lets clicks
    /// through, and 17, which takes them. Neighbouring pixels answer differently here, so each has
    /// a cell to itself.
    /// </summary>
    [Fact]
    public void Pictures_come_back_premultiplied_with_masks_of_their_opaque_parts()
    {
        Write((7, 4, 1, [200, 100, 50, 128, 255, 255, 255, 16, 9, 9, 9, 0, 255, 0, 0, 17]));
        using var pack = new PackFile(path);
        using var image = ArtDecoder.Decode(pack, 7, units: 0)!;

        Assert.Equal([100, 50, 25, 128, 16, 16, 16, 16, 0, 0, 0, 0, 17, 0, 0, 17], image.Pixels.ToArray());
        Assert.Equal([true, false, false, true], Enumerable.Range(0, 4).Select(x => image.Mask!.Hit(x, 0)));
    }

    [Fact]
    public void A_cell_of_a_mask_takes_clicks_when_any_of_its_pixels_does()
    {
        const int Width = 100, Height = 20, Cell = 3;
        // Ink lies on row 4 right of x = 8, on row 13 right of x = 71, and on scattered single
        // pixels. The test for x < Width is needed because the last cell starts at 99 and reaches
        // past the picture.
        static bool Inked(int x, int y) => x < Width && (y is 4 or 13 && x > 7 * y - 20 || x * y % 97 == 1);
        Write((1, Width, Height, [.. Enumerable.Range(0, Width * Height * 4).Select(i => (byte)(Inked(i / 4 % Width, i / 4 / Width) ? 255 : 0))]));
        using var pack = new PackFile(path);
        // 100 pixels for 33 units are about three to a unit, which matches the cells of 3 by 3
        // expected below.
        using var image = ArtDecoder.Decode(pack, 1, units: 33)!;

        // The loop ends with the cells that start at y = 15. Rows 18 and 19 make no full cell and
        // are not compared.
        for (int y = 0; y < Height - Cell; y += Cell)
            for (int x = 0; x < Width; x += Cell)
                Assert.Equal(Enumerable.Range(0, Cell * Cell).Any(i => Inked(x + i % Cell, y + i / Cell)), image.Mask!.Hit(x, y));
    }

    /// <summary>
    /// A PNG of an opaque bitmap is a kind that PngReader declines. Decoding must still succeed by
    /// another way and give four bytes a pixel in the order red, green, blue, alpha.
    /// </summary>
    [Fact]
    public void Pictures_of_other_kinds_are_decoded_by_the_system()
    {
        using var opaque = new SKBitmap(2, 1, SKColorType.Rgba8888, SKAlphaType.Opaque) { Pixels = [SKColors.Red, SKColors.Blue] };
        using var data = opaque.Encode(SKEncodedImageFormat.Png, 100);
        Assert.False(PngReader.CanRead(data.AsSpan()));
        using (var writer = new PackWriter(path))
        {
            writer.AddPng(1, 2, 1, data.AsSpan());
            writer.Finish();
        }
        using var pack = new PackFile(path);
        using var image = ArtDecoder.Decode(pack, 1, units: 0)!;
        Assert.Equal([255, 0, 0, 255, 0, 0, 255, 255], image.Pixels.ToArray());
    }

    [Fact]
    public void Premultiplied_pixels_survive_the_file_unchanged()
    {
        // One pixel for every alpha from 0 to 255, with no channel above its alpha, as
        // premultiplied colours require. Without the flag they would be multiplied again: 64 at
        // alpha 128 would come back as 32.
        byte[] pixels = [.. Enumerable.Range(0, 256).SelectMany(alpha => new[] { (byte)(alpha / 3), (byte)(alpha / 2), (byte)alpha, (byte)alpha })];
        using (var writer = new PackWriter(path))
        {
            writer.Add(1, 256, 1, pixels, premultiplied: true);
            writer.Finish();
        }
        using var pack = new PackFile(path);
        using var image = ArtDecoder.Decode(pack, 1, units: 0)!;
        Assert.Equal(pixels, image.Pixels.ToArray());
    }

    /// <summary>
    /// At the usual zoom of 3, 10.2 units are 30.6 pixels, so 31 fits and 32 is still tolerated. 40
    /// is too far off, and the zoom becomes pixels divided by units. With 0 units there is nothing
    /// to divide by and 3 is used.
    /// </summary>
    [Theory]
    [InlineData(10.2f, 31, 3)]
    [InlineData(10.2f, 32, 3)]
    [InlineData(10.2f, 40, 40 / 10.2f)]
    [InlineData(0, 40, 3)]
    public void A_picture_of_unusual_width_has_its_own_zoom(float units, int pixels, float zoom) =>
        Assert.Equal(zoom, ArtDecoder.ZoomOf(units, pixels));

    [Fact]
    public void A_shrunk_picture_keeps_its_size_on_the_stage()
    {
        Write((1, 5, 3, [.. Enumerable.Range(0, 60).Select(i => i % 4 == 3 ? (byte)255 : (byte)(i / 4 * 10))]));
        using var pack = new PackFile(path);
        using var image = ArtDecoder.Decode(pack, 1, units: 0)!;
        image.ShrinkTo(3);

        // Halving 5 by 3 rounds up to 3 by 2. The display size still comes from the old pixels at
        // zoom 3, so it is 5 / 3 by 1 and the picture doesn't shrink on the stage.
        Assert.Equal((3, 2, 5 / 3f, 1f), (image.Width, image.Height, image.DisplayWidth, image.DisplayHeight));

        // the corner block holds one pixel, the one above it two
        Assert.Equal((byte)((40 + 90) / 2), image.Pixels[2 * 4]);
        Assert.Equal((byte)140, image.Pixels[5 * 4]);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(6)]
    [InlineData(40)]
    public void Smaller_copies_hold_the_mean_of_four_pixels(int width)
    {
        var pixels = new byte[width * 4 * 4];
        new Random(1).NextBytes(pixels);
        var half = new byte[pixels.Length / 4];
        PixelRows.Halve(pixels, width, half);

        int At(int x, int y, int channel) => pixels[(y * width + x) * 4 + channel];
        for (int i = 0; i < half.Length; i++)
        {
            int x = i / 4 % (width / 2) * 2, y = i / 4 / (width / 2) * 2, channel = i % 4;
            // Adding 2 before dividing by 4 rounds to the nearest value, with halves going up.
            // Channels are averaged separately.
            Assert.Equal((At(x, y, channel) + At(x + 1, y, channel) + At(x, y + 1, channel) + At(x + 1, y + 1, channel) + 2) / 4, half[i]);
        }
    }

    [Fact]
    public void A_pack_that_was_never_finished_is_refused()
    {
        // The writer is closed properly but Finish is left out, so the picture was added and the
        // pack is still refused when opened.
        using (var writer = new PackWriter(path)) writer.Add(1, 1, 1, [1, 2, 3, 4]);
        Assert.Equal("Unknown pack file", Assert.Throws<InvalidDataException>(() => new PackFile(path)).Message);
    }

    [Fact]
    public void Damaged_packs_fail_in_the_ordinary_way()
    {
        Write([.. Enumerable.Range(1, 8).Select(art => (art, 9, 7, new byte[9 * 7 * 4].Select((_, i) => (byte)(i * art)).ToArray()))]);
        byte[] whole = System.IO.File.ReadAllBytes(path);
        var random = new Random(5);
        int refused = 0, lost = 0, decoded = 0;
        for (int round = 0; round < 2000; round++)
        {
            // Every fourth round also cuts the file short. The range makes a copy, so damage
            // doesn't pile up in the whole pack from round to round.
            var damaged = whole[..(round % 4 == 0 ? random.Next(whole.Length) : whole.Length)];
            // Between one and four bytes are overwritten. A file cut to nothing has no byte to hit
            // and is written empty.
            for (int i = random.Next(4); i >= 0 && damaged.Length > 0; i--) damaged[random.Next(damaged.Length)] = (byte)random.Next(256);
            System.IO.File.WriteAllBytes(path, damaged);

            long before = GC.GetAllocatedBytesForCurrentThread();
            try
            {
                using var pack = new PackFile(path);
                for (int art = 1; art <= 8; art++)
                {
                    using var image = pack.Has(art) ? ArtDecoder.Decode(pack, art, units: 3) : null;
                    // A picture counts as lost when the pack no longer lists it or when decoding
                    // returns null.
                    if (image == null) lost++;
                    else decoded++;
                }
            }
            catch (InvalidDataException)
            {
                // Only InvalidDataException is an accepted refusal; any other exception ends the
                // test.
                refused++;
            }
            // However large the sizes claimed by damaged bytes, one round may allocate at most 4
            // MiB on this thread.
            Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 4 << 20);
        }

        // damage to one picture spares the others
        Assert.True(refused > 100 && lost > 100 && decoded > lost, $"{refused} packs refused, {lost} pictures lost, {decoded} decoded");
    }
}
