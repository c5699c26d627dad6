/*
 * Draws small scenes through the GPU renderer and compares the result with colours or counts known
 * in advance. A DrawnStage with two pieces of art is made for each test. Objects go in by Show or
 * under Root, Shot gives the picture as ARGB pixels, and Build alone serves the tests that count
 * quads, draws or uploads. Several tests change something and take a second shot, so they also
 * hold that pictures kept by the renderer are renewed.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public sealed class RendererTests : IDisposable
{
    const uint Red = 0xFFFF0000, Blue = 0xFF0000FF, Clear = 0;

    /// <summary>Art 1 is a red square of 20 units with a half clear rim of 5, around the origin; art 2 is a blue one without.</summary>
    readonly DrawnStage stage = new((pack, rig) =>
    {
        AddSquare(pack, rig, 1, [255, 0, 0], rimAlpha: 128);
        AddSquare(pack, rig, 2, [0, 0, 255], rimAlpha: 255);
    });

    /// <summary>
    /// Bounds of 20 units on 60 pixels make 3 pixels a unit, so the rim of 15 pixels is 5 units
    /// wide. The colour stays whole under the rim's alpha and is not multiplied by it.
    /// </summary>
    static void AddSquare(PackWriter pack, Rig rig, int art, byte[] rgb, byte rimAlpha)
    {
        rig.Art[art] = new(-10, -10, 10, 10);
        var pixels = new byte[60 * 60 * 4];
        for (int i = 0; i < 3600; i++)
        {
            bool inside = i % 60 is >= 15 and < 45 && i / 60 is >= 15 and < 45;
            rgb.CopyTo(pixels, i * 4);
            pixels[i * 4 + 3] = inside ? (byte)255 : rimAlpha;
        }
        pack.Add(art, 60, 60, pixels);
    }

    static Shape Square(double x, double y, double size, uint color)
    {
        var shape = new Shape { x = x, y = y };
        shape.graphics.beginFill(color);
        shape.graphics.drawRect(0, 0, size, size);
        return shape;
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_recoloured_part_keeps_its_soft_edges()
    {
        var part = new Shape(1) { x = 50, y = 50 };
        // The multipliers remove the red and the offset puts green in its place. The rim, 5 to 10
        // units from the centre, must keep its alpha of 0x80, and the place outside must stay
        // clear in spite of the offset.
        part.transform.colorTransform = new(0, 0, 0, 1, 0, 255, 0);
        var shot = stage.Show(part);

        Assert.Equal(0xFF00FF00, shot.getPixel32(50, 50));
        Assert.Equal(0x8000FF00, shot.getPixel32(42, 50));
        Assert.Equal(Clear, shot.getPixel32(38, 50));
    }

    [Theory]
    [InlineData(40, 1)]
    [InlineData(320, 0.125)]
    public void A_turned_photo_fades_out_along_its_edges(int side, double scale)
    {
        var photo = new Bitmap(new(side, side, false, 0xFF0000), smoothing: true)
        {
            HasSmoothEdges = true, x = 50, y = 20, scaleX = scale, scaleY = scale, rotation = 30,
        };
        // Both photos measure 40 units a side, so there are 160 units of edge. The bounds allow
        // between half a faded pixel and two and a half for each of them.
        int faded = stage.Show(photo).Px.Count(pixel => pixel >> 24 is > 40 and < 215);
        Assert.InRange(faded, 80, 400);
    }

    [Fact]
    public void Colours_of_parents_follow_those_of_children()
    {
        var parent = new Sprite { alpha = 0.5 };
        parent.transform.colorTransform = new(0.5, 1, 1, 0.5);
        // The child turns FF0000 into FF00FF, then the parent halves red to 7F and alpha to 80.
        // The parent's transform replaces the alpha set before it, or the result would have an
        // alpha near 40.
        parent.addChild(Square(10, 10, 20, 0xFF0000)).transform.colorTransform = new(1, 1, 1, 1, 0, 0, 255);
        Assert.Equal(0x807F00FF, stage.Show(parent).getPixel32(20, 20));
    }

    /// <summary>
    /// A multiplier of 0.001 leaves a quarter of one step in 255, too little to draw. A multiplier
    /// of 0 with an offset of 255 is opaque, so a check of the multiplier alone would lose objects.
    /// </summary>
    [Theory]
    [InlineData(0.001, 0, false)]
    [InlineData(0.002, 255, true)]
    [InlineData(0, 255, true)]
    public void Only_objects_without_any_alpha_are_passed_over(double multiplier, double offset, bool drawn)
    {
        var square = Square(0, 0, 10, 0xFF0000);
        square.transform.colorTransform = new(1, 1, 1, multiplier, 0, 0, 0, offset);
        stage.Show(square);
        Assert.Equal(drawn ? 1 : 0, stage.Renderer.Quads);
    }

    [Fact]
    public void A_mask_cuts_by_its_turned_bounds_and_is_not_drawn()
    {
        var mask = Square(50, 20, 40, 0);
        // Turned about its corner (50,20), the mask is a diamond from x 21.7 to 78.3. The points
        // (30,30) and (75,70) lie in its upright box but outside the diamond, so cutting by the
        // box would fail.
        mask.rotation = 45;
        var masked = Square(0, 0, 100, 0xFF0000);
        masked.mask = mask;
        stage.Root.addChild(mask);
        var shot = stage.Show(masked);

        Assert.Equal(Red, shot.getPixel32(50, 48));
        Assert.Equal(Red, shot.getPixel32(30, 48));
        Assert.Equal(Clear, shot.getPixel32(30, 30));
        Assert.Equal(Clear, shot.getPixel32(75, 70));
    }

    [Fact]
    public void Masks_within_masks_cut_however_many_there_are()
    {
        DisplayObject inner = Square(0, 0, 100, 0xFF0000);
        for (int i = 0; i < 12; i++)
        {
            // Each mask starts one unit further right than the last, and they all end near x 90.
            // So x 5 is cut by the later masks, x 95 by all and x 50 by none.
            var mask = Square(i, 0, 90 - i, 0);
            mask.rotation = i * 0.1;
            var outer = new Sprite();
            outer.addChild(inner);
            outer.addChild(mask);
            outer.mask = mask;
            inner = outer;
        }
        var shot = stage.Show(inner);
        Assert.Equal((Clear, Red, Clear), (shot.getPixel32(5, 50), shot.getPixel32(50, 50), shot.getPixel32(95, 50)));
    }

    [Fact]
    public void A_mask_layer_cuts_siblings_up_to_its_depth()
    {
        var clip = new Sprite();
        clip.addChild(new Shape(2) { x = 20, y = 20 }).TimelineDepth = 1;
        clip.addChild(new Shape(1) { x = 30, y = 20 }).TimelineDepth = 3;
        clip.addChild(new Shape(1) { x = 30, y = 60 }).TimelineDepth = 4;
        // The blue art reaches to x 30 and cuts siblings of depth 2 and 3. The red part at depth 3
        // ends there, while the one at depth 4 stays whole.
        clip.Kids[0].ClipDepth = 3;
        var shot = stage.Show(clip);

        Assert.Equal(Red, shot.getPixel32(27, 20));
        Assert.Equal(Clear, shot.getPixel32(32, 20));
        Assert.Equal(Red, shot.getPixel32(32, 60));
    }

    [Fact]
    public void A_clip_shape_cuts_by_what_it_draws_wherever_it_stands()
    {
        var holder = new Sprite { x = 10 };
        var shape = new Shape { x = 20, y = 30 };
        shape.graphics.beginFill(0);
        shape.graphics.drawRect(0, 0, 30, 30);
        // This rectangle is a hole in the one before. With the holder's 10 added, the shape cuts
        // from 30 to 60 on the stage, and the hole runs from 40 to 50.
        shape.graphics.drawRect(10, 10, 10, 10);
        holder.addChild(shape);
        // An alpha of 0 hides the shape but must not stop it from cutting.
        shape.alpha = 0;
        stage.Root.addChild(holder);

        var square = Square(0, 0, 100, 0xFF0000);
        square.clipShape = shape;
        var shot = stage.Show(square);
        Assert.Equal(Red, shot.getPixel32(35, 35));
        Assert.Equal(Clear, shot.getPixel32(45, 45));
        Assert.Equal(Clear, shot.getPixel32(65, 35));
    }

    [Fact]
    public void Runs_keep_the_order_of_drawing()
    {
        var bitmap = new BitmapData(10, 10, false, 0x00FF00);
        foreach (DisplayObject o in new DisplayObject[] { new Shape(1), new Shape(2), new Bitmap(bitmap), new Shape(1) }) stage.Root.addChild(o);
        stage.Build();
        // The first two parts share a draw. Joining the last one to them would save another, but
        // would put it beneath the bitmap.
        Assert.Equal((4, 3), (stage.Renderer.Quads, stage.Renderer.Draws));
    }

    [Fact]
    public void A_build_without_time_makes_one_image_after_the_other()
    {
        const int Bitmaps = 5;
        for (int i = 0; i < Bitmaps; i++) stage.Root.addChild(new Bitmap(new BitmapData(9, 9)));

        int builds = 1;
        // A build has to make one image even with no time at all, or this loop would never end.
        // The count starts at 1 for the build in the loop's first clause.
        for (stage.Renderer.Build(stage.Stage, budgetMs: 0); stage.Renderer.BrokenOff; builds++) stage.Renderer.Build(stage.Stage, budgetMs: 0);
        Assert.Equal((Bitmaps, Bitmaps), (builds, stage.Renderer.Quads));

        stage.Renderer.Build(stage.Stage, budgetMs: 0);
        Assert.False(stage.Renderer.BrokenOff);
    }

    [Fact]
    public void A_changed_bitmap_shows_its_new_pixels()
    {
        var bitmap = new BitmapData(2, 2, true, 0x80FF0000);
        Assert.Equal(0x80FF0000, stage.Show(new Bitmap(bitmap) { scaleX = 10, scaleY = 10 }).getPixel32(9, 9));
        // Only the bitmap changes, not the object that shows it. At 10 units a pixel, x 9 is the
        // last of the changed pixel and x 10 the first of its neighbour, so the edge must be sharp
        // as well.
        bitmap.setPixel32(0, 0, Blue);
        var shot = stage.Shot();
        Assert.Equal((Blue, 0x80FF0000), (shot.getPixel32(9, 9), shot.getPixel32(10, 9)));
    }

    [Fact]
    public void A_bitmap_fill_repeats_on_the_GPU_as_in_the_rasteriser()
    {
        var bitmap = new BitmapData(2, 1, false, 0xFF0000);
        bitmap.setPixel(1, 0, 0x0000FF);
        var tiles = new Shape();
        // Each pixel of the bitmap is 5 units wide, so the pattern repeats every 10: x 37 falls at
        // 7, in the blue half.
        tiles.graphics.beginBitmapFill(bitmap, new(5, 0, 0, 5));
        tiles.graphics.drawRect(0, 0, 40, 10);
        var shot = stage.Show(tiles);
        Assert.Equal([Red, Blue, Red, Blue], new[] { 2, 7, 12, 37 }.Select(x => shot.getPixel32(x, 5)));
    }

    [Fact]
    public void Large_drawings_are_drawn_coarser_instead_of_not_at_all()
    {
        var wide = Square(-4000, 0, 50, 0xFF0000);
        // At zoom 1 the frame would be 8002 pixels wide, more than Rasterize accepts, so the
        // renderer has to settle for a lower zoom.
        wide.graphics.drawRect(0, 0, 8000, 50);
        Assert.Equal(Red, stage.Show(wide).getPixel32(50, 25));
    }

    [Fact]
    public void A_filter_follows_its_object_and_the_size_of_the_window()
    {
        var square = Square(40, 40, 20, 0xFF0000);
        square.filters = AsArray.Of(new GlowFilter(0x0000FF, 1, 3, 3, 20));
        stage.Root.addChild(square);

        // a rim of one unit, whatever the zoom
        foreach (int zoom in new[] { 1, 3 })
        {
            var shot = stage.Shot(zoom);
            Assert.Equal([Clear, Blue, Red], new[] { 37, 39.5, 41 }.Select(x => shot.getPixel32((int)(x * zoom), 50 * zoom)));
        }

        square.x = 10;
        Assert.Equal(Blue, stage.Shot().getPixel32(9, 50));
        Assert.Equal(Clear, stage.Shot().getPixel32(39, 50));
    }

    [Fact]
    public void Text_stays_within_its_field()
    {
        var field = new TextField { x = 10, y = 10, text = "MMMMMMMMMM", border = true, borderColor = 0x0000FF };
        (field.width, field.height) = (40, 40);
        field.setTextFormat(new("Any", 20, 0xFF0000));
        var shot = stage.Show(field);

        Assert.Equal(Blue, shot.getPixel32(49, 45));
        Assert.Contains(shot.Px, pixel => pixel == Red);
        // Ten letters of this size need far more than 40 units. The field ends at x 50, so column
        // 52 must stay empty from top to bottom.
        for (int y = 0; y < 100; y++) Assert.Equal(Clear, shot.getPixel32(52, y));
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void The_first_line_shows_its_accents_whole_as_the_second_does(bool outlined)
    {
        var field = new TextField { y = 20, defaultTextFormat = new("Any", 30, 0xFF0000), text = "Ẳ" };
        if (outlined) field.filters = AsArray.Of(new GlowFilter(0x0000FF, 1, 2, 2, 12));
        double first = stage.Show(field).PaintedArea.height;
        field.text = "\rẲ";
        // The empty first line paints nothing, so both heights are those of one letter. A first
        // line cut off at the top of the field would be shorter than the second.
        Assert.Equal(stage.Shot().PaintedArea.height, first, 1.0);
    }

    /// <summary>Of these, only the fox has colours of its own, in a font that ./test installs. The last is no character.</summary>
    [Theory]
    [InlineData("M", false)]
    [InlineData("🦊", true)]
    [InlineData("\U0010FFFE", false)]
    public void No_character_leaves_a_hole(string text, bool ownColours)
    {
        var field = new TextField { text = text };
        field.setTextFormat(new("Any", 40, 0x0000FF));
        uint[] solid = [.. stage.Show(field).Px.Where(pixel => pixel >> 24 == 255)];
        Assert.NotEmpty(solid);
        Assert.Equal(ownColours, solid.Any(pixel => pixel != Blue));
    }

    [Fact]
    public void A_skin_tone_shows_no_square_behind_its_hand()
    {
        var field = new TextField { defaultTextFormat = new("Any", 20, 0), text = "👍!" };
        uint[] plain = stage.Show(field).Px;
        field.text = "👍🏽!";
        // The whole picture must match, so the tone may neither show nor push the exclamation mark
        // aside.
        Assert.Equal(plain, stage.Shot().Px);
    }

    [Fact]
    public void A_bitmap_too_large_for_the_GPU_is_shown_from_a_smaller_copy()
    {
        int width = stage.Offscreen.Gpu.LargestTexture + 100;
        var bitmap = new BitmapData(width, 2, false, 0xFF0000);
        bitmap.fillRect(new(width - 50, 0, 50, 2), Blue);
        // The last 100 columns lie on the stage, turning blue at x 50. Reading 5 units to either
        // side leaves room for the softness that shrinking brings.
        var shot = stage.Show(new Bitmap(bitmap) { x = 100 - width, scaleY = 10 });
        Assert.Equal((Red, Blue), (shot.getPixel32(45, 5), shot.getPixel32(55, 5)));
    }

    [Theory]
    [InlineData(false, false, false)]
    [InlineData(false, true, false)]
    [InlineData(false, false, true)]
    [InlineData(true, false, false)]
    [InlineData(true, true, false)]
    public void The_GPU_casts_shadows_as_the_processor_does(bool inner, bool knockout, bool hideObject)
    {
        var shadow = new DropShadowFilter(4, 90, 0x0000FF, 1, 3, 3, 1, 2, inner, knockout, hideObject);
        var square = Square(30, 30, 40, 0xFF0000);
        var expected = stage.Show(square);
        // The picture without a filter is taken first and goes through the processor's filter. It
        // then stands as the measure for the GPU, which may differ by up to 3.
        expected.applyFilter(expected, expected.rect, new(), shadow);

        square.filters = AsArray.Of(shadow);
        Assert.InRange(DrawnStage.Differences(expected, stage.Shot()).Max(), 0, 3);
    }

    [Fact]
    public void An_outline_keeps_its_width_on_a_picture_that_had_to_shrink()
    {
        var wide = Square(50, -1000, 8000, 0xFF0000);
        wide.filters = AsArray.Of(new GlowFilter(0x0000FF, 1, 24, 24, 20));
        var shot = stage.Show(wide);
        // The edge is at x 50: the outline must reach 7 units out and end before 22. A blur that
        // did not shrink with the picture would come out too wide once the picture is enlarged
        // again.
        Assert.Equal([Clear, Blue, Red], new[] { 28, 43, 60 }.Select(x => shot.getPixel32(x, 50)));
    }

    [Fact]
    public void A_filtered_object_is_drawn_again_when_its_art_has_found_room()
    {
        var part = new Shape(2) { x = 50, y = 50, filters = AsArray.Of(new BlurFilter(2, 2)) };
        var picture = new Sprite();
        picture.addChild(part);
        // With no page allowed and no retry due, both nested filters are first drawn without the
        // art. Once there is room, the inner and the outer picture must both be renewed, or the
        // blue would not come through.
        picture.filters = AsArray.Of(new BlurFilter(2, 2));
        (stage.Atlas.PageLimit, stage.Atlas.RetryMs) = (0, long.MaxValue);
        Assert.Equal(Clear, stage.Show(picture).getPixel32(50, 50));

        (stage.Atlas.PageLimit, stage.Atlas.RetryMs) = (1, 0);
        Assert.Equal(Blue, stage.Shot().getPixel32(50, 50));
    }

    [Fact]
    public void What_a_whole_round_did_not_draw_is_freed_but_never_what_the_screen_shows()
    {
        var bitmap = new Bitmap(new BitmapData(2, 2));
        stage.Show(bitmap);
        // Builds once with the bitmap hidden or shown, runs the rounds, then shows it again and
        // tells whether it had to be uploaded anew. The first TakeFrameDetail discards what was
        // recorded so far, so only the last build counts.
        bool IsUploadedAfter(int rounds, bool shown)
        {
            bitmap.visible = shown;
            stage.Build();
            for (int i = 0; i < rounds; i++) stage.Renderer.FreeIdle();
            stage.Offscreen.TakeFrameDetail();
            bitmap.visible = true;
            stage.Build();
            return stage.Offscreen.TakeFrameDetail().Contains(" images 1 ");
        }
        // The calls run from left to right on one stage. A hidden image survives one round and is
        // gone after two, while a shown one survives three.
        Assert.Equal((false, true, false), (IsUploadedAfter(1, shown: false), IsUploadedAfter(2, shown: false), IsUploadedAfter(3, shown: true)));
    }
}
