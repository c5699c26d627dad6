/*
 * Puts eight kinds of drawing side by side and checks them together. The constructor lays them out
 * in two rows of four, and since the test runner makes a new instance for each test, each starts
 * from a fresh stage. One test compares single pixels on the stage and in a bitmap; the others
 * hold that repeated builds hardly allocate and that a scene built bit by bit ends up the same as
 * one built at once.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>One scene with a thing of every kind, each on a square of 100 units.</summary>
public sealed class SceneTests : IDisposable
{
    const int Side = 100, Columns = 4, Disc = 1;

    readonly DrawnStage stage = new(AddDisc, Columns * Side, 2 * Side);

    public SceneTests()
    {
        // The order fixes the places that the pixel test reads: the first four fill the top row,
        // so Tinted starts at (300,0) and Masked at (0,100).
        DisplayObject[] things = [Gradient(), Strokes(), Chequers(), Tinted(), Masked(), Clipped(), Filtered(), Text()];
        for (int i = 0; i < things.Length; i++)
        {
            (things[i].x, things[i].y) = (i % Columns * Side, i / Columns * Side);
            stage.Root.addChild(things[i]);
        }
    }

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("the middle of the gradient", 20, 20, 0xFF8040C0)]
    [InlineData("a line", 150, 20, 0xFF206080)]
    [InlineData("a bitmap", 220, 20, 0xFF30A060)]
    [InlineData("a tinted part", 335, 50, 0xFFFF8000)]
    [InlineData("within the mask", 50, 150, 0xFFFFFFFF)]
    [InlineData("beside the mask", 50, 125, 0)]
    [InlineData("within the clip shape", 125, 150, 0xFFC02040)]
    [InlineData("the hole of the clip shape", 150, 150, 0)]
    [InlineData("an outline", 250, 118, 0xFF4020A0)]
    [InlineData("behind text", 385, 185, 0xFFFFF0C0)]
    public void Each_thing_shows_on_the_stage_and_in_a_bitmap(string what, int x, int y, uint colour)
    {
        var drawn = new BitmapData(Columns * Side, 2 * Side, true, 0);
        // The same objects are drawn a second way, into a bitmap, and must give exactly the same
        // colour at each place as the shot of the stage.
        drawn.draw(stage.Root);
        foreach (var bitmap in new[] { stage.Shot(), drawn })
            Assert.True(bitmap.getPixel32(x, y) == colour, $"{what} is {bitmap.getPixel32(x, y):X8}");
    }

    [Fact]
    public void A_steady_scene_is_built_without_allocating()
    {
        // The first builds may allocate while images and buffers are made. After them, an average
        // of at most 50 bytes a build is allowed.
        for (int i = 0; i < 40; i++) stage.Build();

        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) stage.Renderer.Build(stage.Stage);
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / 100, 0, 50);
    }

    [Fact]
    public void A_scene_built_in_pieces_ends_up_whole()
    {
        int builds = 0;
        do
        {
            // Cleared before each build, so that a set flag afterwards means that this build left
            // work undone.
            Stage.Dirty = false;
            stage.Renderer.Build(stage.Stage, budgetMs: 1);
            builds++;
        }
        while (Stage.Dirty);
        // At least two builds are needed, or nothing was broken off and the comparison below would
        // prove nothing.
        Assert.InRange(builds, 2, int.MaxValue);

        byte[] inPieces = stage.Draw();
        stage.Build();
        Assert.Equal(stage.Draw(), inPieces);
    }

    static void AddDisc(PackWriter pack, Rig rig)
    {
        var disc = new Graphics();
        disc.beginFill(0xFFFFFF);
        disc.drawCircle(0, 0, 30);
        // The frame leaves one unit around the disc of radius 30, which is why the bounds run to
        // 31. The rasteriser's colours are already multiplied by alpha, and the pack has to be
        // told so.
        var pixels = disc.Rasterize(PackWriter.Zoom, out var frame)!;
        rig.Art[Disc] = new(-31, -31, 31, 31);
        pack.Add(Disc, frame.W, frame.H, pixels, premultiplied: true);
    }

    static Shape Gradient()
    {
        var box = new Matrix();
        // The centre is at -50 + 70 = 20 both ways. The first colour holds up to ratio 40, about
        // 11 units out, so the middle has exactly that colour.
        box.createGradientBox(140, 140, 0, -50, -50);
        var shape = new Shape();
        shape.graphics.beginGradientFill("radial", [0x8040C0, 0xFFC040], [1, 0.5], [40, 255], box);
        shape.graphics.drawRoundRect(10, 10, 80, 80, 20);
        return shape;
    }

    static Shape Strokes()
    {
        var shape = new Shape();
        foreach (var (y, thickness, caps) in new[] { (20, 10, "round"), (45, 6, "none"), (65, 3, "square"), (85, 0, "round") })
        {
            shape.graphics.lineStyle(thickness, 0x206080, caps: caps);
            shape.graphics.moveTo(15, y);
            // The control points pull equally up and down, so halfway along the curve is back at
            // (50, y), where the test reads the first line.
            shape.graphics.cubicCurveTo(40, y - 20, 60, y + 20, 85, y);
        }
        return shape;
    }

    static Sprite Chequers()
    {
        var holder = new Sprite();
        var tiles = new BitmapData(2, 2, [0xFF30A060, 0x80000000, 0x80000000, 0xFF30A060]);
        holder.addChild(new Bitmap(tiles) { x = 10, y = 10, scaleX = 20, scaleY = 20 });
        // The same bitmap serves as an object of its own and as a repeating fill, at 20 and at 5
        // units a pixel.
        holder.graphics.beginBitmapFill(tiles, new(5, 0, 0, 5));
        holder.graphics.drawCircle(68, 68, 24);
        return holder;
    }

    static Sprite Tinted()
    {
        var holder = new Sprite();
        holder.addChild(new Shape(Disc) { x = 40, y = 50 }).transform.colorTransform = new(0, 0, 0, 1, 255, 128, 0);
        // This half clear disc overlaps the first from x 38 on. The test reads at 35, where only
        // the first one lies.
        holder.addChild(new Shape(Disc) { x = 68, y = 50 }).transform.colorTransform = new(0, 0, 0, 0.5, 0, 0, 255);
        return holder;
    }

    static Sprite Masked()
    {
        var holder = new Sprite();
        var mask = new Shape { x = 50, y = 50, rotation = 15 };
        mask.graphics.beginFill();
        mask.graphics.drawRect(-40, -15, 80, 30);
        // The left side runs first, so the disc is added before its mask. The mask is 30 units
        // high, so a point 25 above the centre is cut although the disc reaches there.
        holder.addChild(new Shape(Disc) { x = 50, y = 50 }).mask = holder.addChild(mask);
        return holder;
    }

    static Sprite Clipped()
    {
        var holder = new Sprite();
        // A shape that is not visible must still cut. Its inner circle is a hole, so the ring lets
        // through what lies 15 to 38 units from the centre.
        var ring = new Shape { visible = false };
        ring.graphics.beginFill();
        ring.graphics.drawCircle(50, 50, 38);
        ring.graphics.drawCircle(50, 50, 15);
        holder.graphics.beginFill(0xC02040);
        holder.graphics.drawRect(0, 0, Side, 70);
        holder.clipShape = holder.addChild(ring);
        return holder;
    }

    static Sprite Filtered()
    {
        // The disc ends at y 20, and the test reads the glow 2 units above it.
        var holder = new Sprite { filters = AsArray.Of(new GlowFilter(0x4020A0, 1, 7, 7, 20), new DropShadowFilter(5, 45, 0, 0.5, 8, 8, 1, 2)) };
        holder.addChild(new Shape(Disc) { x = 50, y = 50 });
        return holder;
    }

    static Sprite Text()
    {
        var holder = new Sprite();
        var field = new TextField { x = 10, y = 10, text = "Plum and feather", wordWrap = true, border = true };
        (field.width, field.height, field.background, field.backgroundColor) = (80, 80, true, 0xFFF0C0);
        field.setTextFormat(new("Any", 16, 0x802060));
        holder.addChild(field);
        return holder;
    }
}
