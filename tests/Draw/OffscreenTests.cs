/*
 * Tests drawing a display object into a BitmapData through stage.Offscreen, with an optional
 * matrix, colour transform and clip rectangle. Each test gets its own DrawnStage, which is
 * disposed afterwards, and most draw plain squares from Square so that single pixels can be
 * predicted. Several use sizes chosen to exceed one tile or page, where the drawing has to be
 * split up or painted in batches. The last test shows an object on the stage itself and examines
 * the picture.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public sealed class OffscreenTests : IDisposable
{
    readonly DrawnStage stage = new();

    public void Dispose() => stage.Dispose();

    static Shape Square(uint color, double size = 10)
    {
        var shape = new Shape();
        shape.graphics.beginFill(color);
        shape.graphics.drawRect(0, 0, size, size);
        return shape;
    }

    [Fact]
    public void An_object_is_drawn_as_if_it_stood_alone_and_stays_as_it_was()
    {
        // Position, alpha, visibility and use as a mask would each hide or shift the square if
        // they counted. Only the given matrix does, which puts it on pixels 5 to 14.
        var square = Square(0xFF0000);
        square.x = 70;
        square.alpha = 0.1;
        square.visible = false;
        new Shape().mask = square;
        // Setting up the objects may mark the stage as changed, so the flag is lowered here. It
        // must still be down afterwards: drawing offscreen must not cause the stage to be redrawn.
        Stage.Dirty = false;

        var bitmap = new BitmapData(20, 20, true, 0);
        stage.Offscreen.DrawToBitmap(square, bitmap, new(1, 0, 0, 1, 5, 5), null, null);
        Assert.Equal((0u, 0xFFFF0000, 0xFFFF0000, 0u), (bitmap.getPixel32(4, 4), bitmap.getPixel32(5, 5), bitmap.getPixel32(14, 14), bitmap.getPixel32(15, 15)));
        Assert.Equal((70.0, 0.1, false, false), (square.x, square.alpha, square.visible, Stage.Dirty));
    }

    /// <summary>
    /// Half white over opaque black gives 0x80 in each channel. Over a clear pixel only the alpha
    /// is halved and the colour remains full white, since the bitmap's colours are not multiplied
    /// by alpha. With alpha 0 the bitmap keeps its pixel.
    /// </summary>
    [Theory]
    [InlineData(0xFF000000, 0.5, 0xFF808080)]
    [InlineData(0x00FFFFFF, 0.5, 0x80FFFFFF)]
    [InlineData(0xFF123456, 0, 0xFF123456)]
    public void Drawings_lie_over_the_bitmap(uint under, double alpha, uint expected)
    {
        var bitmap = new BitmapData(4, 4, true, under);
        stage.Offscreen.DrawToBitmap(Square(0xFFFFFF), bitmap, null, new(1, 1, 1, alpha), null);
        Assert.Equal(expected, bitmap.getPixel32(2, 2));
    }

    /// <summary>
    /// The rectangle is cut to the bitmap: x from -5 to 2 and y from 1 to 3 leave 2 by 2 pixels. A
    /// negative width paints nothing, and sizes beyond the edge do no harm.
    /// </summary>
    [Theory]
    [InlineData(-5, 1, 7, 2, 4)]
    [InlineData(3, 3, -2, 9, 0)]
    [InlineData(2, 2, 99, 99, 4)]
    public void Only_the_clip_rectangle_is_painted(double x, double y, double width, double height, int painted)
    {
        var bitmap = new BitmapData(4, 4, true, 0);
        stage.Offscreen.DrawToBitmap(Square(0xFFFFFF), bitmap, null, null, new(x, y, width, height));
        Assert.Equal(painted, bitmap.Px.Count(pixel => pixel != 0));
    }

    [Fact]
    public void Pictures_larger_than_a_tile_have_no_seams()
    {
        var bitmap = new BitmapData(2100, 3, false, 0);
        // The square spans -21 to 2289, so its own edges lie outside the bitmap. Any pixel of
        // another colour would therefore come from a join between tiles.
        stage.Offscreen.DrawToBitmap(Square(0x336699, 110), bitmap, new(21, 0, 0, 21, -21, -21), null, null);
        Assert.All(bitmap.Px, pixel => Assert.Equal(0xFF336699, pixel));
    }

    [Fact]
    public void An_enlarged_drawing_stays_sharp()
    {
        var bitmap = new BitmapData(64, 8, true, 0);
        stage.Offscreen.DrawToBitmap(Square(0xFF0000, 1), bitmap, new(32, 0, 0, 32), null, null);
        // The edge falls exactly on x = 32. If the square were painted at its own size of 1 and
        // then enlarged, the colour would run across this edge.
        Assert.Equal((0xFFFF0000, 0u), (bitmap.getPixel32(30, 4), bitmap.getPixel32(33, 4)));
    }

    [Fact]
    public void Shapes_that_fit_no_pages_together_are_painted_in_batches()
    {
        // each is as large as the drawing and has a page to itself; what shows of it is a stripe
        uint[] colours = [0xFFFF0000, 0xFF00FF00, 0xFF0000FF, 0xFFFFFF00, 0xFF00FFFF];
        var drawing = new Sprite();
        for (int i = 0; i < colours.Length; i++) drawing.addChild(Square(colours[i], 540 - 4 * i));
        // The glow has alpha 0 and adds no colour, but it gives one shape in the middle a filter,
        // and the order of layers must hold across it too.
        drawing.getChildAt(3)!.filters = AsArray.Of(new GlowFilter(0, 0, 2, 2));

        var bitmap = new BitmapData(2160, 8, true, 0);
        stage.Offscreen.DrawToBitmap(drawing, bitmap, new(4, 0, 0, 4, 0, -100), null, null);
        // Enlarged four times, the squares are 2160, 2144, 2128 pixels wide and so on, each later
        // one lying over the former. That leaves 16 columns of each at the right, and the samples
        // are taken from the middle of these stripes: 2152, 2136, 2120.
        Assert.Equal(colours, colours.Select((_, i) => bitmap.getPixel32(2152 - 16 * i, 4)));
    }

    /// <summary>
    /// Both drawings go through the same Offscreen, so the second, 2550 pixels wide, meets whatever
    /// room the twelve squares have taken up. It must still come out in full.
    /// </summary>
    [Fact]
    public void Small_pages_give_way_to_a_large_drawing()
    {
        var many = new Sprite();
        for (uint i = 0; i < 12; i++) many.addChild(Square(i, 1024));
        stage.Offscreen.DrawToBitmap(many, new(4, 4), null, null, null);

        var bitmap = new BitmapData(4, 4, true, 0);
        stage.Offscreen.DrawToBitmap(Square(0xFF0000, 850), bitmap, new(3, 0, 0, 3), null, null);
        Assert.Equal(0xFFFF0000, bitmap.getPixel32(2, 2));
    }

    [Fact]
    public void Filters_within_filters_are_drawn()
    {
        var outer = new Sprite { x = 50, y = 50 };
        var inner = Square(0xFF0000);
        inner.filters = AsArray.Of(new GlowFilter(0x00FF00, 1, 3, 3, 20));
        outer.addChild(inner);
        outer.filters = AsArray.Of(new GlowFilter(0x0000FF, 1, 3, 3, 20));
        var shot = stage.Show(outer);
        // The square starts at x = 50. Its green glow lies at 49, and blue at 48 shows that the
        // outer filter works on the inner one's result, glow included.
        Assert.Equal([0xFF0000FF, 0xFF00FF00, 0xFFFF0000], new[] { 48, 49, 50 }.Select(x => shot.getPixel32(x, 55)));
    }
}
