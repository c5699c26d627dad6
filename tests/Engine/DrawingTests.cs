/*
 * Draws small shapes through Gpu onto a Board and compares the pixels that come back with values
 * worked out by hand. Colours in textures are premultiplied, so red never exceeds alpha in the
 * expected numbers. The tests go from tints, edges and masks over mipmaps, glows and blurs to
 * several engines at work on threads of their own. The last ones cover the shader language of
 * phones and uploads that do not fit.
 */
using System.Numerics;
using Plumiver.Engine;

namespace Plumiver.Tests;

public class DrawingTests
{
    // a texel of red 200 with alpha 128 is kept as (100, 0, 0, 128)
    [Theory]
    [InlineData(1, 1, 0, 0, 100, 0, 128)]
    [InlineData(0.5, 1, 0, 0, 50, 0, 128)]
    [InlineData(1, 0.5, 0, 0, 50, 0, 64)]
    [InlineData(0, 1, 1, 0, 0, 128, 128)]
    [InlineData(3, 1, 0, 0, 128, 0, 128)]
    [InlineData(1, 1, 0, 1, 199, 0, 255)]
    public void A_tint_works_on_straight_colours(double red, double alpha, double addGreen, double addAlpha, int r, int g, int a)
    {
        using var board = new Board();
        board.Draw(new Surface(board.Plain(100, 0, 0, 128)), new Area(0, 0, 16, 16),
            new Vector4((float)red, 1, 1, (float)alpha), new Vector4(0, (float)addGreen, 0, (float)addAlpha));
        // The tint is applied to the colour divided by its alpha, 100 / 128 = 0.78, and alpha is
        // multiplied in again afterwards. A factor of 3 gives 2.34, is cut to 1 and ends as 128;
        // an added alpha of 1 makes the pixel opaque and red becomes 199. One step either way is
        // left for rounding.
        var pixel = board.At(8, 8);
        Assert.InRange(pixel.R, r - 1, r + 1);
        Assert.InRange(pixel.G, g - 1, g + 1);
        Assert.InRange(pixel.A, a - 1, a + 1);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Drawing_blends_over_what_is_there_and_stays_inside_its_area(bool smooth)
    {
        using var board = new Board();
        board.Draw(new Surface(board.Plain(0, 0, 255, 255)), new Area(0, 0, 16, 8), smooth: smooth);
        // The limit covers pixels 4 to 11 in both directions, while blue fills only rows 0 to 7.
        // So the four points below are blue alone, red over blue, red alone and nothing.
        board.Draw(new Surface(board.Plain(128, 0, 0, 128)), new Area(0, 0, 16, 16), within: new Area(4, 4, 8, 8), smooth: smooth);

        Assert.Equal((0, 0, 255, 255), board.At(3, 5));
        // Half-transparent red lets 127 / 255 of the blue through: 255 becomes 127, and alpha is
        // 128 + 127 = 255.
        Assert.Equal((128, 0, 127, 255), board.At(5, 5));
        Assert.Equal((128, 0, 0, 128), board.At(11, 11));
        Assert.Equal((0, 0, 0, 0), board.At(12, 11));
    }

    [Fact]
    public void Smooth_edges_cover_pixels_in_part()
    {
        using var board = new Board();
        board.Draw(new Surface(board.Plain(255, 255, 255, 255)), new Area(0, 0, 8.5f, 16));
        // The edge at 8.5 covers half of pixel 8. The wide range accepts different ways of
        // smoothing but neither an empty nor a full pixel.
        Assert.InRange(board.At(8, 8).A, 60, 200);
        // Without this the half-covered pixel of the first drawing would still be there for the
        // second check.
        board.Gpu.Clear(board.Texture, Colour.Clear);
        // Without smoothing a pixel counts by its centre, and 8.5 lies beyond the edge at 8.25.
        board.Draw(new Surface(board.Plain(255, 255, 255, 255)), new Area(0, 0, 8.25f, 16), smooth: false);
        Assert.Equal(0, board.At(8, 8).A);
    }

    [Fact]
    public void The_first_row_is_the_top_one_everywhere()
    {
        using var board = new Board(2, 2);
        // Four different texels, red and green above, blue and a faint grey below, so that a flip
        // in either direction changes the bytes. The point filter keeps them from mixing.
        byte[] pixels = [255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 9, 9, 9, 9];
        using var texture = new Texture(board.Gpu, "four", 2, 2, pixels);
        board.Draw(new Surface(texture, Filter.Point), new Area(0, 0, 2, 2));
        using var copy = board.Gpu.Rent(2, 2);
        board.Gpu.Copy(board.Texture, copy);

        var read = new byte[16];
        board.Gpu.Read(copy, read);
        Assert.Equal(pixels, read);

        using var later = board.Gpu.ReadLater(copy);
        // Clearing between the request and Take shows which moment counts: a read that only
        // happened in Take would bring white.
        board.Gpu.Clear(copy, Colour.White);
        later.Take(read);
        Assert.Equal(pixels, read);

        var mesh = new Mesh(board.Gpu);
        Board.Rectangle(mesh, new Surface(texture, Filter.Point), new Area(0, 0, 2, 2));
        // The scene's area is only the top row, so the second row of the capture is opaque black
        // and not the lower half of the texture.
        board.Loop.Scene = new Scene(mesh, Matrix3x2.Identity, new Area(0, 0, 2, 1), Colour.White);
        Assert.Equal([255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 0, 255, 0, 0, 0, 255], board.Loop.Capture().Pixels);
    }

    [Fact]
    public void A_mask_cuts_out_what_is_drawn()
    {
        using var board = new Board();
        using var half = new Texture(board.Gpu, "half", 2, 1, [0, 0, 0, 0, 0, 0, 0, 255]);

        // the clip lies over the right half of the picture
        var mask = new TextureMask(half, new Vector3(1 / 8f, 0, -1), new Vector3(0, 1 / 16f, 0));
        // The two vectors turn a position into a place on the mask: u = x / 8 - 1 and v = y / 16,
        // so x from 8 to 16 spans it. Pixel 4 gives a u below 0 and is outside, pixel 9 falls on
        // the transparent left texel, and pixel 15 on the opaque right one.
        board.Draw(new Surface(board.Plain(255, 255, 255, 255), Mask: mask), new Area(0, 0, 16, 16));
        Assert.Equal(0, board.At(4, 8).A);
        Assert.Equal(0, board.At(9, 8).A);
        Assert.Equal(255, board.At(15, 8).A);
    }

    [Fact]
    public void Equal_surfaces_in_a_row_share_a_run_and_a_lost_texture_costs_only_its_own()
    {
        using var board = new Board();
        Texture red = board.Plain(255, 0, 0, 255), green = board.Plain(0, 255, 0, 255);
        var mesh = new Mesh(board.Gpu);
        foreach (var (texture, x) in new[] { (red, 0), (red, 4), (green, 8), (red, 12) })
            Board.Rectangle(mesh, new Surface(texture), new Area(x, 0, 4, 16));
        // The two reds in front share a run. The last red cannot join them, because green is drawn
        // in between and the order has to hold.
        Assert.Equal(3, mesh.Runs);

        // The mesh still refers to the lost texture; its run is left out and the red after it is
        // drawn all the same.
        green.Dispose();
        board.Gpu.Draw(board.Texture, mesh, Matrix3x2.Identity);
        Assert.Equal((255, 0, 0, 255), board.At(13, 8));
        Assert.Equal((0, 0, 0, 0), board.At(9, 8));
    }

    [Fact]
    public void What_is_drawn_reduced_comes_from_the_smaller_copies()
    {
        using var board = new Board(4, 4);
        // Drawing 64 texels onto 4 pixels reduces them 16 times, which is 2 to the power of 4, so
        // copy 4 with its 4 by 4 texels is the one that fits.
        using var page = new Texture(board.Gpu, "page", 64, 64, mipmaps: 4);
        Assert.Equal(0, Shown());
        // Only the smallest copy is filled and the full-size texels stay empty, so a 9 on the
        // picture can only come from there.
        page.Upload(0, 0, 4, 4, [.. Enumerable.Repeat((byte)9, 4 * 4 * 4)], mipmap: 4);
        Assert.Equal(9, Shown());

        int Shown()
        {
            board.Gpu.Clear(board.Texture, Colour.Clear);
            board.Draw(new Surface(page, Filter.Mipmap), new Area(0, 0, 4, 4));
            return board.At(2, 2).A;
        }
    }

    [Theory]
    [InlineData(ShineMode.Under, 100, 155, 255)]
    [InlineData(ShineMode.Alone, 0, 255, 255)]
    [InlineData(ShineMode.Knockout, 0, 155, 155)]
    [InlineData(ShineMode.Inner, 100, 0, 100)]
    [InlineData(ShineMode.InnerKnockout, 0, 0, 0)]
    public void A_shine_meets_its_picture_in_five_ways(ShineMode mode, int red, int green, int alpha)
    {
        using var board = new Board();
        using Texture source = board.Plain(100, 0, 0, 100), blurred = board.Plain(0, 0, 0, 128);
        // The outer modes get 2, which lifts the blurred alpha of 128 to full, and the inner ones
        // get 0, which leaves no glow. Under then has 255 * (1 - 100 / 255) = 155 of green behind
        // the picture. The comparison needs the inner modes to stand last in the enum.
        board.Gpu.Shine(source, blurred, board.Texture, new Colour(0, 1, 0), Vector2.Zero, mode >= ShineMode.Inner ? 0 : 2, mode);
        Assert.Equal((red, green, 0, alpha), board.At(8, 8));
    }

    [Fact]
    public void A_blur_averages_its_taps()
    {
        using var board = new Board();
        board.Draw(new Surface(board.Plain(255, 255, 255, 255)), new Area(8, 0, 1, 16));
        using var blurred = board.Gpu.Rent(16, 16);
        // Three taps, starting one texel to the left and 1 / 16 of the width apart. The white
        // column at x = 8 is met by one tap each from pixels 7, 8 and 9, which gives 255 / 3 = 85.
        board.Gpu.Blur(board.Texture, blurred, new Vector2(1 / 16f, 0), -1, 3);
        Assert.Equal([0, 85, 85, 85, 0], new[] { 6, 7, 8, 9, 10 }.Select(x => board.At(blurred, x, 3).A));
    }

    [Fact]
    public void Games_draw_side_by_side_on_threads_of_their_own()
    {
        Parallel.For(0, 8, new ParallelOptions { MaxDegreeOfParallelism = 8 }, i =>
        {
            // Two boards on each thread take turns, one in red and one in green, so a command that
            // reached the wrong engine would show in the other channel. The value i also differs
            // from thread to thread.
            using var board = new Board();
            using var other = new Board();
            for (var round = 0; round < 20; round++)
            {
                board.Gpu.Clear(board.Texture, new Colour(i / 255f, 0, 0));
                other.Gpu.Clear(other.Texture, new Colour(0, i / 255f, 0));
                Assert.Equal((i, 0, 0, 255), board.At(1, 1));
                Assert.Equal((0, i, 0, 255), other.At(1, 1));
            }
        });
    }

    [Fact]
    public void Textures_are_written_while_other_games_draw()
    {
        const int Textures = 300, Rounds = 5;
        Parallel.For(0, 8, new ParallelOptions { MaxDegreeOfParallelism = 8 }, _ =>
        {
            // a driver that looks through so much for another game would find it gone, and crash
            using var board = new Board();
            using var mesh = new Mesh(board.Gpu);
            Surface[] surfaces = [.. Enumerable.Range(0, Textures).Select(_ => new Surface(board.Plain(0, 0, 0, 0)))];
            // Neighbours always have different textures, so none of the 900 rectangles can share a
            // run and each draw goes through all 300 textures three times.
            for (var i = 0; i < 3 * Textures; i++) Board.Rectangle(mesh, surfaces[i % Textures], new Area(0, 0, 1, 1));

            for (var round = 0; round < Rounds; round++)
            {
                board.Gpu.Draw(board.Texture, mesh, Matrix3x2.Identity, smooth: false);
                // Writes to the texture that has just been drawn on, while other threads do the
                // same on their boards. Nothing is compared: the test passes if no call throws or
                // crashes.
                for (var i = 0; i < 50; i++) board.Texture.Upload(0, 0, 1, 1, new byte[4]);
                board.Loop.Step(0);
            }
        });
    }

    [Fact]
    public void Software_OpenGL_that_goes_by_another_name_gets_what_a_card_gets()
    {
        // CI runs the drawing tests once more under such a name, which Mesa must not ignore
        using var board = new Board();
        // Without force_gl_renderer in the environment the condition is false whatever Software
        // says.
        Assert.False(board.Gpu.Software && Environment.GetEnvironmentVariable("force_gl_renderer") != null);
    }

    [Fact]
    public void The_shaders_compile_for_phones_too()
    {
        // Mesa reads both languages; other desktop drivers need not
        if (!OperatingSystem.IsLinux()) return;

        using var board = new Board();
        // The turn gives access to gl and has to be held while the shaders compile. As the later
        // of the two it is released before the board is disposed.
        using var turn = board.Gpu.Begin(out var gl);
        // OpenGL uses 0 for no program.
        Assert.NotEqual(0u, new Shaders(gl, "300 es").Tint.Program);
    }

    [Fact]
    public void Pixels_that_do_not_fit_are_refused()
    {
        using var board = new Board();
        Assert.Throws<ArgumentException>(() => new Texture(board.Gpu, "wide", board.Gpu.LargestTexture + 1, 1));
        // The 36 bytes are right for 9 by 1 pixels, so only the place is wrong: 8 + 9 = 17 goes
        // past the width of 16.
        Assert.Throws<ArgumentException>(() => board.Texture.Upload(8, 8, 9, 1, new byte[36]));
        // Here the place fits, but 2 by 2 pixels need 16 bytes.
        Assert.Throws<ArgumentException>(() => board.Texture.Upload(0, 0, 2, 2, new byte[15]));
    }
}
