/*
 * Checks the drawing model behind Graphics, mostly without painting: tests issue calls such as
 * beginFill, lineStyle and drawRect, then inspect the resulting Items, bounds, hits and hash. An
 * item is one fill or one stroke and holds paths, which are lists of points, and Text turns an
 * item into a string so that point order can be compared exactly. Calls through CallMember take
 * the route of a script, with loosely typed or missing arguments, while direct calls use the typed
 * methods. Order matters throughout, because style and pen position carry over from one call to
 * the next.
 */
using Plumiver.Player;
using static Plumiver.Player.Graphics;

namespace Plumiver.Tests;

public class GraphicsTests
{
    /// <summary>
    /// Points are written as "x,y" with a space between them, and " | " separates paths, so a
    /// drawing with two rectangles in one fill gives two groups.
    /// </summary>
    static string Text(Item item) => string.Join(" | ", item.Paths.Select(path => string.Join(" ", path.Select(p => $"{p.X},{p.Y}"))));

    [Fact]
    public void A_fill_starts_at_the_pen_and_is_closed_when_it_ends()
    {
        // No moveTo comes first, so the path starts at the pen's initial place, 0,0. The last
        // point repeats the first because endFill closes the outline, though no lineTo leads back.
        var g = new Graphics();
        g.beginFill(0xFF0000);
        g.lineTo(10, 0);
        g.lineTo(10, 10);
        g.endFill();
        Assert.Equal("0,0 10,0 10,10 0,0", Text(Assert.Single(g.Items)));
    }

    /// <summary>
    /// The line style outlives the second beginFill, so the third rectangle gets a stroke as well.
    /// What was drawn before that call is settled as one fill and one stroke with two paths each,
    /// and the new pair goes after it. The order of Items is the order of painting, hence fill,
    /// stroke, fill, stroke.
    /// </summary>
    [Fact]
    public void Lines_after_a_new_fill_lie_above_it()
    {
        var g = new Graphics();
        g.lineStyle(1);
        g.beginFill();
        g.drawRect(0, 0, 1, 1);
        g.drawRect(5, 0, 1, 1);
        g.beginFill();
        g.drawRect(2, 0, 1, 1);

        Assert.Equal([false, true, false, true], g.Items.Select(i => i.IsStroke));
        Assert.Equal([2, 2, 1, 1], g.Items.Select(i => i.Paths.Count));
        Assert.Equal("0,0 1,0 1,1 0,1 0,0 | 5,0 6,0 6,1 5,1 5,0", Text(g.Items[0]));
    }

    /// <summary>
    /// Counts include the repeated or starting point. A round rectangle of 37 has four corners of
    /// nine points and the closing one; with no rounding it is 4 + 1 = 5, and with two round
    /// corners 2 * 9 + 2 + 1 = 21. A curve has its start plus one point for each piece, so the tiny
    /// curveTo has 4 pieces and the large one 32.
    /// </summary>
    [Theory]
    [InlineData("drawCircle", 17, "0 0 5")]
    [InlineData("drawCircle", 65, "0 0 100")]
    [InlineData("drawRoundRect", 37, "0 0 100 50 20")]
    [InlineData("drawRoundRect", 5, "0 0 100 50 0")]
    [InlineData("drawRoundRectComplex", 21, "0 0 100 50 8 0 0 8")]
    [InlineData("curveTo", 5, "0.1 0 0.2 0")]
    [InlineData("curveTo", 33, "500 0 500 500")]
    [InlineData("cubicCurveTo", 9, "0.1 0 0.1 0 0.2 0")]
    [InlineData("cubicCurveTo", 49, "500 0 500 500 0 500")]
    public void Round_shapes_have_as_many_points_as_their_size_needs(string shape, int points, string args)
    {
        var g = new Graphics();
        g.beginFill();
        // The arguments stay text here, so the call also proves that strings are turned into
        // numbers on the way in.
        g.CallMember(shape, [.. args.Split(' ').Select(a => (Value)a)]);
        Assert.Equal(points, g.Items[0].Paths[0].Count);
    }

    /// <summary>
    /// A lineStyle without a thickness, or with NaN, means no line at all, whereas thickness 0 is a
    /// real line. A coordinate left out counts as 0, which is why lineTo with only 3 ends at 3,0,
    /// and an omitted alpha becomes 1.
    /// </summary>
    [Fact]
    public void Scripts_may_leave_arguments_out()
    {
        var g = new Graphics();
        g.CallMember("lineStyle", []);
        g.CallMember("lineTo", [4]);
        Assert.True(g.IsEmpty);

        g.CallMember("lineStyle", [double.NaN]);
        g.CallMember("lineTo", []);
        Assert.True(g.IsEmpty);

        g.CallMember("lineStyle", [0, 0x112233]);
        g.CallMember("lineTo", [3]);
        Assert.Equal("0,0 3,0", Text(Assert.Single(g.Items)));
        Assert.Equal((0x112233u, 1, 0), (g.Items[0].Fill.Color, g.Items[0].Fill.Alpha, g.Items[0].Thickness));
    }

    /// <summary>
    /// Three colours without ratios are spread evenly over 0 to 1, giving 0, 0.5 and 1. The item
    /// can be read before anything is drawn with it. An argument that is no array leaves the
    /// colours empty instead of throwing, and the type is still taken over.
    /// </summary>
    [Fact]
    public void Gradients_take_arrays_and_fill_in_what_is_missing()
    {
        var g = new Graphics();
        g.beginGradientFill("linear", [1, 2, 3], null, null);
        Assert.Equal([0, 0.5f, 1], g.Items[0].Fill.Ratios);
        Assert.Equal([1, 1, 1], g.Items[0].Fill.Alphas);

        g.CallMember("beginGradientFill", ["radial", "no array", new AsArray()]);
        Assert.Empty(g.Items[1].Fill.Colors);
        Assert.True(g.Items[1].Fill.Radial);
    }

    /// <summary>
    /// Commands and numbers lie in two separate vectors, and each command takes as many numbers as
    /// it needs. Command 5 uses up four and draws to the last two, so 0,0 never shows up and the
    /// path ends in 9,9. Command 0 takes none and adds no point. With the commands set to null,
    /// adding to the path throws a script error.
    /// </summary>
    [Fact]
    public void Collected_paths_can_be_drawn()
    {
        var path = new GraphicsPath();
        path.moveTo(1, 2);
        path.lineTo(3, 4);
        path.CallMember("curveTo", [5, 6, 7, 8]);
        ((Vector<int>)path.commands.Object!).push(5);
        ((Vector<double>)path.data.Object!).L.AddRange([0, 0, 9, 9]);
        ((Vector<int>)path.commands.Object!).push(0);

        var g = new Graphics();
        g.beginFill();
        g.drawPath(path.commands.As<VectorBase>(), path.data.As<VectorBase>());
        Assert.StartsWith("1,2 3,4 ", Text(g.Items[0]));
        Assert.EndsWith(" 7,8 9,9", Text(g.Items[0]));

        path.commands = Value.Null;
        Assert.Throws<AsThrow>(() => path.lineTo(1, 1));
    }

    [Fact]
    public void The_hash_tells_apart_whatever_looks_different()
    {
        // One bitmap serves all the bitmap fills, so differences between their hashes must come
        // from the matrix and the flags.
        var gray = new BitmapData(4, 4, false, 0x808080);
        Action<Graphics>[] drawings =
        [
            g => { },
            g => Shape(g, () => g.beginFill(1)),
            g => Shape(g, () => g.beginFill(1, 0.5)),
            g => Shape(g, () => g.beginGradientFill("linear", [1, 2], null, null)),
            g => Shape(g, () => g.beginGradientFill("radial", [1, 2], null, null)),
            g => Shape(g, () => g.beginGradientFill("radial", [1, 2], null, null, new(2))),
            g => Shape(g, () => g.beginBitmapFill(gray)),
            g => Shape(g, () => g.beginBitmapFill(gray, new(2))),
            g => Shape(g, () => g.beginBitmapFill(gray, null, true, true)),
            g => Shape(g, () => g.lineStyle(2)),
            g => Shape(g, () => g.lineStyle(3)),
            g => Shape(g, () => g.lineStyle(3, 0, 1, false, null, "none")),
        ];
        // The same rectangle follows each style, so two equal hashes would mean that a style
        // setting had been left out of the hash.
        static void Shape(Graphics g, Action style)
        {
            style();
            g.drawRect(0, 0, 9, 9);
        }

        long Hash(Action<Graphics> draw)
        {
            var g = new Graphics();
            draw(g);
            return g.ContentHash;
        }
        // An empty drawing hashes to 17. The last comparison builds everything again on new
        // Graphics objects: equal content must give equal hashes, whichever object holds it.
        var hashes = drawings.Select(Hash).ToList();
        Assert.Equal(17, hashes[0]);
        Assert.Equal(drawings.Length, hashes.Distinct().Count());
        Assert.Equal(hashes, drawings.Select(Hash));

        // small drawings that differ by little are what collides under a weak hash
        var small = from x in Enumerable.Range(0, 11) from y in Enumerable.Range(0, 11) from w in Enumerable.Range(0, 11) from h in Enumerable.Range(0, 11)
                    select Hash(g => { g.beginFill(); g.drawRect(x, y, w, h); });
        // Sizes of 0 are among the 14,641 rectangles, so even drawings that cover no area need
        // hashes of their own.
        Assert.Equal(11 * 11 * 11 * 11, small.Distinct().Count());
    }

    /// <summary>
    /// The hash must take in the bitmap's present pixels, not only which bitmap was given, since
    /// setPixel changes it without any call on the Graphics. Clearing brings back the empty hash of
    /// 17, and clearing what is already empty doesn't call Cleared again, so the count stays at 1.
    /// </summary>
    [Fact]
    public void The_hash_follows_a_filled_picture_and_forgets_what_was_cleared()
    {
        var bitmap = new BitmapData(2, 2);
        var g = new Graphics();
        g.beginBitmapFill(bitmap);
        g.drawRect(0, 0, 2, 2);
        long before = g.ContentHash;
        bitmap.setPixel(0, 0, 0x123456);
        Assert.NotEqual(before, g.ContentHash);

        int cleared = 0;
        g.Cleared = () => cleared++;
        g.clear();
        g.clear();
        Assert.Equal((17, 1), (g.ContentHash, cleared));
    }

    /// <summary>
    /// Two pictures qualify only when each has its own beginBitmapFill. A second rectangle in the
    /// same fill, a plain colour, a line or an empty drawing rules the shortcut out.
    /// </summary>
    [Fact]
    public void Only_pictures_on_four_corners_are_shown_without_drawing_them()
    {
        var bitmap = new BitmapData(2, 2);
        bool Quads(Action<Graphics> more)
        {
            var g = new Graphics();
            g.beginBitmapFill(bitmap);
            g.drawRect(0, 0, 2, 2);
            more(g);
            return g.OnlyPictureQuads;
        }
        Assert.True(Quads(g => { }));
        Assert.True(Quads(g => { g.beginBitmapFill(bitmap); g.drawRect(3, 0, 2, 2); }));
        Assert.False(Quads(g => g.drawRect(3, 0, 2, 2)));
        Assert.False(Quads(g => { g.beginFill(); g.drawRect(3, 0, 2, 2); }));
        Assert.False(Quads(g => { g.lineStyle(1); g.lineTo(1, 1); }));
        Assert.False(Quads(g => g.clear()));
    }

    /// <summary>
    /// Half the thickness is added on all sides, line ends included: 10 gives -5 to 105 across.
    /// Thickness 0 is measured as if it were 1. Without strokes a drawing of lines has an empty
    /// box.
    /// </summary>
    [Fact]
    public void Bounds_grow_by_the_thickness_of_lines()
    {
        var g = new Graphics();
        g.lineStyle(10);
        g.lineTo(100, 0);
        Assert.Equal("(x=-5, y=-5, w=110, h=10)", Bounds(g, true));
        Assert.Equal("(x=0, y=0, w=0, h=0)", Bounds(g, false));

        g.clear();
        g.lineStyle(0);
        g.lineTo(100, 0);
        Assert.Equal("(x=-0.5, y=-0.5, w=101, h=1)", Bounds(g, true));

        // the points are turned, not their bounds
        g.clear();
        g.beginFill();
        g.moveTo(0, 0);
        g.lineTo(10, 10);
        // The matrix maps x, y to x - y, x + y, so 10,10 lands on 0,20 and the width is 0. Turning
        // the corners of the 10 by 10 bounds instead would give a width of 20.
        Assert.Equal("(x=0, y=0, w=0, h=20)", Bounds(g, true, new(1, 1, -1, 1)));

        static string Bounds(Graphics g, bool strokes, Matrix? matrix = null)
        {
            var box = new DisplayObject.Box();
            g.AddBounds(matrix ?? new(), ref box, strokes);
            return box.ToRectangle().toString();
        }
    }

    /// <summary>
    /// The inner rectangle lies in the same fill and cuts a hole from 3 to 7. Of the edges, y = 0
    /// belongs to the fill and y = 10 doesn't. The line of thickness 4 reaches 2 to either side,
    /// inclusive, and 2 past its end at x = 30. Its repeated last point makes a piece of length
    /// zero, which must not upset the distance calculation.
    /// </summary>
    [Theory]
    [InlineData(1, 5, true)]
    [InlineData(5, 5, false)]
    [InlineData(11, 5, false)]
    [InlineData(5, 0, true)]
    [InlineData(5, 10, false)]
    [InlineData(20, 2, true)]
    [InlineData(20, 2.1, false)]
    [InlineData(32, 0, true)]
    public void Points_hit_fills_and_lines_but_not_holes(double x, double y, bool hit)
    {
        var g = new Graphics();
        g.beginFill();
        g.drawRect(0, 0, 10, 10);
        g.drawRect(3, 3, 4, 4);
        g.endFill();
        g.lineStyle(4);
        g.moveTo(15, 0);
        g.lineTo(30, 0);
        g.lineTo(30, 0);
        Assert.Equal(hit, g.Hits(x, y));
    }

    /// <summary>
    /// The mask covers 8 by 9 pixels in cells of 3 by 3, three to a row, with one bit for each
    /// cell. Bits 1 and 6 are set: cell 1 spans x 3 to 5 in the top row, and cell 6 spans x 0 to 2
    /// from y = 6. Nine cells need a second byte. Points outside the picture are never opaque.
    /// </summary>
    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(3, 0, true)]
    [InlineData(5, 2, true)]
    [InlineData(6, 0, false)]
    [InlineData(0, 7, true)]
    [InlineData(-1, 0, false)]
    [InlineData(8, 0, false)]
    public void A_mask_is_opaque_where_its_cell_is(int x, int y, bool opaque) =>
        Assert.Equal(opaque, new HitMask(8, 9, 3, 3, [0b_0100_0010, 0]).Hit(x, y));
}
