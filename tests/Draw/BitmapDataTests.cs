/*
 * Checks how BitmapData reads, writes, copies, blends and transforms pixels, with pictures so
 * small that every expected word can be worked out by hand. Most tests build a bitmap, make one
 * call and compare Px, written out as ARGB hex or as plain numbers. Version is watched beside the
 * pixels, as it tells whether a call counted as a change. Tests that need a host put their own
 * platform into World.Current first, since embedded pictures and the drawing of display objects
 * are asked of it.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class BitmapDataTests
{
    static string Hex(BitmapData bitmap) => string.Join(" ", bitmap.Px.Select(p => p.ToString("X8")));
    static BitmapData Row(params uint[] pixels) => new(pixels.Length, 1, pixels);

    [Theory]
    [InlineData(4, 1, "5,25")]
    [InlineData(5, 1, "8,32")]      // an odd pixel is shared, so that the middle stays where it was
    [InlineData(5, 3, "8,32")]
    [InlineData(1, 4, "0")]
    public void Smaller_copies_are_means(int width, int height, string expected)
    {
        // The four bytes of a pixel all hold ten times its column, so one channel of the first row
        // is enough to judge by. Five columns give 0 10 20 30 40; each half takes two and a half
        // of them: (0 + 10 + 20/2) / 2.5 = 8 and (20/2 + 30 + 40) / 2.5 = 32.
        var pixels = new byte[width * height * 4];
        for (int i = 0; i < pixels.Length; i++) pixels[i] = (byte)(i / 4 % width * 10);
        var small = new byte[expected.Split(',').Length * Math.Max(1, height / 2) * 4];
        Mipmaps.Halve(pixels, width, height, small);
        Assert.Equal(expected, string.Join(',', small.Chunk(4).Take(Math.Max(1, width / 2)).Select(pixel => pixel[3])));
    }

    /// <summary>
    /// An opaque picture forces the alpha to FF, while a transparent one keeps the fill word as
    /// given, even a colour under zero alpha.
    /// </summary>
    [Theory]
    [InlineData(false, 0x00FF0000, 0xFFFF0000)]
    [InlineData(true, 0x00FF0000, 0x00FF0000)]
    [InlineData(true, 0, 0)]
    public void A_new_picture_is_filled(bool transparent, uint fill, uint pixel) =>
        Assert.All(new BitmapData(2, 2, transparent, fill).Px, p => Assert.Equal(pixel, p));

    /// <summary>
    /// Zero, a negative side and an area of ten thousand million pixels, more than an int can
    /// count, end in the same script error.
    /// </summary>
    [Theory]
    [InlineData(0, 5)]
    [InlineData(5, -1)]
    [InlineData(100_000, 100_000)]
    public void A_picture_needs_a_size(int width, int height)
    {
        var error = Assert.Throws<AsThrow>(() => new BitmapData(width, height));
        Assert.Equal("Error #2015: Invalid BitmapData.", error.Value.As<ArgumentError>()!.message);
    }

    sealed class Leaf(int width, int height) : BitmapData("Leaf", width, height);

    sealed class Pictures : PlainPlatform
    {
        public override DecodedImage? EmbeddedBitmap(string name) => name == "Leaf" ? new(1, 2, [5, 6]) : null;
    }

    [Fact]
    public void A_class_of_its_own_shows_the_loose_picture_of_its_name()
    {
        PlainPlatform.Start();
        Assert.Equal("FFFFFFFF", Hex(new Leaf(1, 1)));
        // The platform must be exchanged before the second Leaf is made, because the picture is
        // looked up during construction. A picture that is found overrules the size asked for: 9
        // by 9 becomes 1 by 2. Without one, the first Leaf kept its size and was filled with
        // opaque white.
        World.Current.Platform = new Pictures();
        Assert.Equal("00000005 00000006", Hex(new Leaf(9, 9)));
    }

    [Fact]
    public void Pixels_outside_read_as_nothing_and_take_nothing()
    {
        var bitmap = new BitmapData(2, 2, true, 0x80FFFFFF);
        foreach (var (x, y) in new[] { (-1, 0), (2, 0), (0, 2), (0, -1) })
        {
            bitmap.setPixel32(x, y, 1);
            bitmap.setPixel(x, y, 1);
            Assert.Equal(0u, bitmap.getPixel32(x, y));
        }
        Assert.Equal(0, bitmap.Version);

        // Only the lower 24 bits are taken: the FF given here is dropped and the pixel keeps its
        // alpha of 80. The one write that hit the picture raises Version by one; the eight that
        // missed left it at 0.
        bitmap.setPixel(1, 0, 0xFF123456);
        Assert.Equal("80FFFFFF 80123456 80FFFFFF 80FFFFFF", Hex(bitmap));
        Assert.Equal(0x123456u, bitmap.getPixel(1, 0));
        Assert.Equal(1, bitmap.Version);
    }

    /// <summary>
    /// The rectangle from -5 with width 7 ends at 2, so two columns remain. The one from 0.6 to 1.2
    /// covers column 0: its left edge counts as 0 and its right one as 1. A negative width or NaN
    /// selects nothing.
    /// </summary>
    [Theory]
    [InlineData(-5, -5, 7, 6, "1 1 0 0 0 0")]
    [InlineData(0.6, 0, 0.6, 1, "1 0 0 0 0 0")]
    [InlineData(1, 0, 100, 100, "0 1 1 0 1 1")]
    [InlineData(3, 1, 5, 5, "0 0 0 0 0 0")]
    [InlineData(2, 1, -1, 1, "0 0 0 0 0 0")]
    [InlineData(double.NaN, 0, 1, 1, "0 0 0 0 0 0")]
    public void Rectangles_are_cut_to_the_picture(double x, double y, double w, double h, string expected)
    {
        var bitmap = new BitmapData(3, 2, true, 0);
        var rect = new Rectangle(x, y, w, h);
        bitmap.fillRect(rect, 1);
        Assert.Equal(expected, string.Join(" ", bitmap.Px));

        // Reading must cut the rectangle just as filling did. The bytes hold the pixels inside and
        // no padding, four for each, so setPixels restores the picture only if it cuts in the same
        // way.
        Assert.Equal(bitmap.Px.Count(p => p == 1), bitmap.getVector(rect).length);
        var bytes = bitmap.getPixels(rect);
        Assert.Equal(bitmap.Px.Count(p => p == 1) * 4, bytes.length);

        var copy = new BitmapData(3, 2, true, 0);
        copy.setPixels(rect, bytes);
        Assert.Equal(bitmap.Px, copy.Px);
        // Two values for six pixels are accepted here: the first two pixels are written and the
        // call returns, whereas setPixels throws when its bytes run out.
        copy.setVector(copy.rect, new([7, 8]));
        Assert.Equal([7u, 8u], copy.Px[..2]);
    }

    [Fact]
    public void Pixels_that_run_out_stop_the_call()
    {
        var bitmap = new BitmapData(2, 1, true, 0);
        // Five bytes make one whole pixel, alpha first, and a quarter of the next. The whole one
        // stays written although the call throws, and Version is not raised.
        Assert.Throws<AsThrow>(() => bitmap.setPixels(bitmap.rect, new([1, 2, 3, 4, 5])));
        Assert.Equal("01020304 00000000", Hex(bitmap));
        Assert.Equal(0, bitmap.Version);
    }

    /// <summary>
    /// Half clear red over opaque blue gives red 80 and blue 255 × 127 / 255 = 7F. In the last case
    /// the alpha is 64 + 64 × 191 / 255 = 111.9, cut to 111, which is 6F. Where one side is wholly
    /// clear, the other must come through bit for bit.
    /// </summary>
    [Theory]
    [InlineData(0x80FF0000, 0xFF0000FF, 0xFF80007F)]
    [InlineData(0x00FF0000, 0x12345678, 0x12345678)]
    [InlineData(0xFF00FF00, 0x12345678, 0xFF00FF00)]
    [InlineData(0x80FF0000, 0, 0x80FF0000)]
    [InlineData(0x40FFFFFF, 0x40FFFFFF, 0x6FFFFFFF)]
    public void Pixels_are_laid_over_each_other(uint top, uint under, uint result)
    {
        BitmapData merged = Row(under), drawn = Row(under), copied = Row(under);
        // The final argument asks for blending, which must agree with draw. Without it, copyPixels
        // replaces the pixel, alpha included.
        merged.copyPixels(Row(top), new(0, 0, 1, 1), new(), null, null, true);
        drawn.draw(Row(top));
        copied.copyPixels(Row(top), new(0, 0, 1, 1), new());
        Assert.Equal((result, result, top), (merged.Px[0], drawn.Px[0], copied.Px[0]));
    }

    /// <summary>
    /// Source and target overlap, so a plain copy from left to right would read what it had just
    /// written: the first case would end as 1 1 1 1 5. A source that starts at -1 loses its first
    /// column and its target moves along by one. The last case has limits of int whose negation or
    /// sum could overflow.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 3, "1 1 2 3 5")]
    [InlineData(1, 0, 3, "2 3 4 4 5")]
    [InlineData(3, 0, 9, "4 5 3 4 5")]
    [InlineData(-1, 0, 3, "1 1 2 4 5")]
    [InlineData(0, 4, 9, "1 2 3 4 1")]
    [InlineData(0, 9, 9, "1 2 3 4 5")]
    [InlineData(0, -2147483648, 2147483647, "1 2 3 4 5")]
    public void Pixels_can_move_within_their_picture(int from, int to, int width, string expected)
    {
        var bitmap = Row(1, 2, 3, 4, 5);
        bitmap.copyPixels(bitmap, new(from, 0, width, 1), new(to, 0));
        Assert.Equal(expected, string.Join(" ", bitmap.Px));
    }

    [Fact]
    public void A_picture_is_drawn_through_a_matrix()
    {
        var bitmap = Row(0xFF000000, 0xFFFFFFFF);
        var wide = new BitmapData(5, 1, true, 0);
        // Doubled and moved by one, the first pixel covers columns 1 and 2, the second 3 and 4.
        // With smoothing, the centre of column 2 lies at (2.5 - 1) / 2 = 0.75 in the source, a
        // quarter of the way from black to white, hence 40; column 3 gets BF.
        wide.draw(bitmap, new(2, 0, 0, 1, 1));
        Assert.Equal("00000000 FF000000 FF000000 FFFFFFFF FFFFFFFF", Hex(wide));

        wide.fillRect(wide.rect, 0);
        wide.draw(bitmap, new(2, 0, 0, 1, 1), null, null, null, true);
        Assert.Equal("00000000 FF000000 FF404040 FFBFBFBF FFFFFFFF", Hex(wide));

        // clear neighbours lend no colour
        var edge = new BitmapData(2, 1, true, 0);
        // The centre of column 1 falls midway between the two source pixels. Alpha halves to 80,
        // but red stays FF since colours are weighed by their alpha.
        edge.draw(Row(0xFFFF0000, 0x00000000), new(1, 0, 0, 1, 0.5), null, null, null, true);
        Assert.Equal("FFFF0000 80FF0000", Hex(edge));
    }

    sealed class Painter : PlainPlatform
    {
        public bool Fails;
        public override void DrawToBitmap(DisplayObject source, BitmapData target, Matrix? matrix, ColorTransform? color, Rectangle? clip, bool smoothing)
        {
            if (Fails) throw new InvalidOperationException("no picture");
            target.Px[0] = 9;
        }
    }

    [Fact]
    public void What_was_hidden_for_drawing_comes_back_even_after_a_failure()
    {
        World.Reset();
        var painter = new Painter();
        World.Current.Platform = painter;
        int hidden = 0;
        // The hook returns the action that undoes it, so the count is back at zero only if that
        // action ran for each draw begun, also when the platform throws. A failed draw leaves
        // Version alone.
        World.Current.BeforeDraw = _ => { hidden++; return () => hidden--; };

        var bitmap = new BitmapData(1, 1);
        bitmap.draw(new Sprite());
        Assert.Equal((9u, 1, 0), (bitmap.Px[0], bitmap.Version, hidden));

        painter.Fails = true;
        Assert.Throws<InvalidOperationException>(() => bitmap.draw(new Sprite()));
        Assert.Equal((1, 0), (bitmap.Version, hidden));
    }

    [Fact]
    public void Colours_are_multiplied_and_shifted()
    {
        var bitmap = Row(0x80FF8010, 0x80FF8010);
        // Alpha 128 + 10 = 8A, red 127.5 is cut to 7F, green 256 is held at FF and blue 16 - 20 at
        // 0. The second pixel lies outside the rectangle.
        bitmap.colorTransform(new(0, 0, 1, 1), new(0.5, 2, 1, 1, 0, 0, -20, 10));
        Assert.Equal("8A7FFF00 80FF8010", Hex(bitmap));
    }

    [Fact]
    public void A_matrix_mixes_channels_and_rounds()
    {
        var bitmap = Row(0x40FF8010);
        // Each five numbers make one output channel from red, green, blue, alpha and a constant.
        // Red is 127.5 and rounds up to 80, unlike in colorTransform; green takes the old blue,
        // blue is 255 + 128 held at FF, and alpha is the constant 300, held too.
        bitmap.applyFilter(bitmap, bitmap.rect, new(), new ColorMatrixFilter(AsArray.Of(0.5, 0, 0, 0, 0, 0, 0, 1, 0, 0, 1, 1, 0, 0, 0, 0, 0, 0, 0, 300)));
        Assert.Equal("FF8010FF", Hex(bitmap));
        Assert.Equal([1, 2, 3, 4, 0], new ColorMatrixFilter(AsArray.Of(1, 2, 3, 4)).Values()[..5]);
    }

    [Fact]
    public void An_unknown_filter_copies()
    {
        var bitmap = new BitmapData(3, 1, false, 0);
        bitmap.applyFilter(Row(0x00112233, 0x80445566), new(0, 0, 5, 1), new(1, 0), null);
        Assert.Equal("FF000000 FF112233 FF445566", Hex(bitmap));
    }

    /// <summary>
    /// With find set, the box surrounds the pixels that match under the mask; otherwise it
    /// surrounds those that differ. No such pixel gives an empty rectangle at the origin.
    /// </summary>
    [Theory]
    [InlineData(0xFFFFFFFF, 0xFFFF0000, true, 1, 1, 2, 2)]
    [InlineData(0xFF000000, 0xFF000000, false, 0, 0, 0, 0)]
    [InlineData(0x00FF0000, 0, true, 0, 0, 4, 4)]
    [InlineData(0xFFFFFFFF, 0xFF00FF00, true, 0, 0, 0, 0)]
    public void The_bounds_of_a_colour_are_found(uint mask, uint color, bool find, int x, int y, int w, int h)
    {
        var bitmap = new BitmapData(4, 4, false, 0);
        bitmap.setPixel(1, 2, 0xFF0000);
        bitmap.setPixel(2, 1, 0xFF0000);
        Assert.True(new Rectangle(x, y, w, h).equals(bitmap.getColorBoundsRect(mask, color, find)));
    }

    [Fact]
    public void Rules_move_colours_near_to_them()
    {
        AsPlain Rule(uint from, uint to) => new() { ["src"] = from, ["dst"] = to };
        uint[] pixels = [0x80F00000, 0x800000FF, 0x00FF0000, 0xFF00FF20, 0xFF00FF20];
        var bitmap = Row([.. pixels]);
        // A rule adds the difference between its two colours instead of setting the second: F00000
        // loses FF of red, stopping at 0, and gains FF of green. Alpha is kept, clear pixels are
        // left out even on an exact match, and blue lies too far from each rule to move.
        bitmap.mapColorRules(Row(pixels), [Rule(0xFF0000, 0x00FF00), Rule(0x00FF10, 0x00FF10), Rule(0x00FF30, 0x10FF30)]);

        // the last two lie as near to a rule that keeps them as to one that changes them
        Assert.Equal("8000FF00 800000FF 00FF0000 FF10FF20 FF10FF20", Hex(bitmap));

        int version = bitmap.Version;
        bitmap.CallMember("mapColorRules", [bitmap, "no rules"]);
        Assert.Equal(version, bitmap.Version);
    }

    [Fact]
    public void Scripts_reach_all_of_it_by_name()
    {
        var bitmap = new BitmapData(2, 1, false, 0);
        bitmap.CallMember("lock", []);
        bitmap.CallMember("setPixel32", [1, 0, 0xFF00FF00]);
        Assert.Equal(0xFF00FF00, bitmap.CallMember("getPixel32", [1]).Number);
        Assert.Equal(2, bitmap.CallMember("getVector", [bitmap.rect]).As<VectorBase>()!.Count);
        Assert.Equal((2, 1), (bitmap["width"].Int, bitmap["height"].Int));
        Assert.Throws<NullReferenceException>(() => bitmap.CallMember("fillRect", []));

        var copy = bitmap.CallMember("clone", []).As<BitmapData>()!;
        bitmap.CallMember("dispose", []);
        Assert.Equal((0, 0u), (bitmap["width"].Int, bitmap.getPixel32()));
        Assert.Equal("FF000000 FF00FF00", Hex(copy));
        Assert.False(copy.transparent);

        // The position stands at the end, so encoding must append: the three bytes stay in front
        // and the PNG signature follows them.
        var file = new ByteArray([1, 2, 3]) { position = 3 };
        Assert.Same(file, copy.CallMember("encode", [copy.rect, new PNGEncoderOptions(), file]).Object);
        Assert.True(PngReader.Signature(file.Content[3..]));
    }
}
