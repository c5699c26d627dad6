/*
 * Holds the rasteriser to pixel values worked out by hand. Draw makes a drawing by name, At
 * rasterises it and reads one pixel at drawing coordinates, and the table of cases says what must
 * be there. The other tests check the size and origin of the frame, compare a small picture with a
 * large one, feed in extreme coordinates and look at the mask of a bare outline.
 */
using Plumiver.Player;
using static Plumiver.Player.Graphics;

namespace Plumiver.Tests;

/// <summary>Exact pixels of small drawings: red, green, blue and alpha at one place, colours multiplied by alpha.</summary>
public class RasterTests
{
    const uint Red = 0xFF0000, Blue = 0x0000FF;

    /// <summary>
    /// At reads the bytes red, green, blue, alpha as one little-endian number, so the values here
    /// are ABGR: 0xFF800000 would be opaque dark blue, not red.
    /// </summary>
    public static TheoryData<string, int, int, uint> Pixels => new()
    {
        { "square", 0, 0, 0xFF0000FF },
        { "square", 9, 9, 0xFF0000FF },
        { "square", -1, 0, 0 },
        { "square", 10, 9, 0 },
        { "half a pixel to the right", 0, 5, 0x80000080 },
        { "half a pixel to the right", 1, 5, 0xFF0000FF },
        { "half a pixel to the right", 10, 5, 0x80000080 },
        { "half clear", 5, 5, 0x80000080 },
        { "half clear over blue", 5, 5, 0xFF800080 },
        { "left open", 8, 1, 0xFF0000FF },
        { "left open", 1, 8, 0 },
        { "squares in one fill", 5, 5, 0 },
        { "squares in one fill", 2, 2, 0xFF0000FF },
        { "squares in two fills", 5, 5, 0xFF0000FF },
        { "many stripes", 80, 5, 0 },
        { "many stripes", 81, 5, 0xFF0000FF },
        { "round line", 5, 4, 0xFF0000FF },
        { "round line", 5, 6, 0 },
        { "round line", -1, 4, 0xCA0000CA },
        { "bare line", 0, 4, 0xFF0000FF },
        { "bare line", -1, 4, 0 },
        { "square line", -1, 4, 0xFF0000FF },
        { "square line", -2, 4, 0 },
        { "hairline", 5, 4, 0x80000080 },
        { "hairline", 5, 3, 0 },
        { "dot", 0, 0, 0xFF0000FF },
        { "lines across", 5, 5, 0x80000080 },
        { "gradient", 0, 5, 0xFF0D00F2 },
        { "gradient", 9, 5, 0xFFF2000D },
        { "gradient out", 5, 5, 0xFF2400DB },
        { "gradient out", 0, 5, 0xFFE70018 },
        { "gradient without colours", 5, 5, 0xFF000000 },
        { "gradient that lost an alpha", 0, 5, 0xFF00A35C },
        { "gradient that lost an alpha", 9, 5, 0xFF00FF00 },
        { "too much alpha", 5, 5, 0xFF0000FF },
        { "tiles", 0, 0, 0xFF0000FF },
        { "tiles", 3, 2, 0xFF00FF00 },
        { "tiles", 0, 3, 0x80800000 },
        { "tiles", 1, 1, 0 },
    };

    static void Draw(Graphics g, string what)
    {
        switch (what)
        {
            case "square": Square(g, 0, Red); break;
            case "half a pixel to the right": Square(g, 0.5, Red); break;
            case "half clear": Square(g, 0, Red, 0.5); break;
            case "half clear over blue": Square(g, 0, Blue); Square(g, 0, Red, 0.5); break;
            // The fill closes the path itself: the triangle (0,0), (10,0), (10,10) holds (8,1) but
            // not (1,8).
            case "left open": g.beginFill(Red); g.moveTo(0, 0); g.lineTo(10, 0); g.lineTo(10, 10); break;
            // Overlapping outlines within one fill cancel out, so the small square is a hole from
            // 4 to 7. In two fills, as in the next case, the second paints over the first.
            case "squares in one fill": g.beginFill(Red); g.drawRect(0, 0, 10, 10); g.drawRect(4, 4, 3, 3); break;
            case "squares in two fills": Square(g, 0, Red); Square(g, 4, Red); break;
            case "many stripes": g.beginFill(Red); for (int x = 1; x < 100; x += 2) g.drawRect(x, 0, 1, 10); break;
            // The cap is a half circle of radius 1 around (0,5). It covers about pi/4 of pixel
            // (-1,4), hence a value near 0xCA.
            case "round line": Line(g, 2, "round"); break;
            case "bare line": Line(g, 2, "none"); break;
            case "square line": Line(g, 2, "square"); break;
            // Thickness 0 still gives a line one pixel wide. It spans 4.5 to 5.5, so row 4 is half
            // covered.
            case "hairline": Line(g, 0, "round"); break;
            case "dot": g.lineStyle(4, Red, 1, false, null, "none"); g.moveTo(0.5, 0.5); g.lineTo(0.5, 0.5); break;
            // Both lines belong to one stroke, so the crossing keeps alpha 0x80. Painted one over
            // the other they would give about 0xC0.
            case "lines across": g.lineStyle(4, Red, 0.5); g.moveTo(0, 5.5); g.lineTo(10, 5.5); g.moveTo(5.5, 0); g.lineTo(5.5, 10); break;
            // Colours are taken at pixel centres: column 0 lies at 0.5 of 10, and 0.05 * 255 gives
            // 0x0D of blue.
            case "gradient": Gradient(g, "linear", [Red, Blue]); break;
            case "gradient out": Gradient(g, "radial", [Red, Blue]); break;
            case "gradient without colours": Gradient(g, "linear", null); break;
            // A colour without an alpha counts as clear. Column 0 lies at 12.75 on the ratio
            // scale, so red keeps 1 - 12.75 / 20 = 0.36, which is 0x5C, and the green below shows
            // with 0xA3.
            case "gradient that lost an alpha": Square(g, 0, 0x00FF00); Gradient(g, "linear", [Red, Red, Red], [1], [0, 20, 255]); break;
            // Alpha 7 is held to 1 and NaN counts as 0, so the blue square leaves the red one as
            // it was.
            case "too much alpha": Square(g, 0, Red, 7); Square(g, 0, Blue, double.NaN); break;
            // The picture of 2 by 2 repeats: (3,2) shows its pixel (1,0), and (0,3) shows its
            // pixel (0,1).
            case "tiles":
                g.beginBitmapFill(new BitmapData(2, 2, [0xFFFF0000, 0xFF00FF00, 0x800000FF, 0]));
                g.drawRect(0, 0, 4, 4);
                break;
        }
    }

    static void Square(Graphics g, double x, uint color, double alpha = 1)
    {
        g.beginFill(color, alpha);
        g.drawRect(x, 0, 10, 10);
        g.endFill();
    }

    static void Line(Graphics g, double thickness, string caps)
    {
        g.lineStyle(thickness, Red, 1, false, null, caps);
        g.moveTo(0, 5);
        g.lineTo(10, 5);
    }

    static void Gradient(Graphics g, string type, AsArray? colors, AsArray? alphas = null, AsArray? ratios = null)
    {
        var box = new Matrix();
        box.createGradientBox(10, 10);
        g.beginGradientFill(type, colors, alphas, ratios ?? [0, 255], box);
        g.drawRect(0, 0, 10, 10);
    }

    [Theory, MemberData(nameof(Pixels))]
    public void Drawings_give_exact_pixels(string what, int x, int y, uint abgr)
    {
        var g = new Graphics();
        Draw(g, what);
        Assert.Equal(abgr.ToString("X8"), At(g, x, y).ToString("X8"));
    }

    /// <summary>
    /// The point must lie within the frame, as nothing checks it here: a column too far would read
    /// from the next row. The unit left free around a drawing is what makes places such as (-1,0)
    /// readable.
    /// </summary>
    static uint At(Graphics g, int x, int y, float zoom = 1)
    {
        var pixels = g.Rasterize(zoom, out var frame)!;
        int column = (int)((x - frame.OriginX) * zoom), row = (int)((y - frame.OriginY) * zoom);
        return BitConverter.ToUInt32(pixels, (column + row * frame.W) * 4);
    }

    /// <summary>
    /// The frame is (width + 2) * zoom pixels wide, so 2040 at zoom 2 gives 4084. RasterSize says
    /// no earlier than Rasterize does: 4094 pixels are still drawn, while 6004 give null and an
    /// empty frame.
    /// </summary>
    [Theory]
    [InlineData(10, 1, true, true, 12)]
    [InlineData(10, 2, true, true, 24)]
    [InlineData(2040, 2, true, true, 4084)]
    [InlineData(2045, 2, false, true, 4094)]
    [InlineData(3000, 2, false, false, 0)]
    [InlineData(1e30, 1, false, false, 0)]
    public void A_frame_leaves_a_unit_around_the_drawing_and_has_a_limit(double width, float zoom, bool kept, bool drawn, int pixels)
    {
        var g = new Graphics();
        g.beginFill();
        g.drawRect(0, 0, width, 10);
        Assert.Equal(kept, g.RasterSize(zoom, out _));
        Assert.Equal(drawn, g.Rasterize(zoom, out var frame) != null);
        Assert.Equal(pixels, frame.W);
        if (drawn) Assert.Equal((-1, -1), (frame.OriginX, frame.OriginY));
    }

    [Fact]
    public void Large_drawings_look_the_same_in_bands()
    {
        // the same shapes, once small enough for one thread and once beside far ones that make the picture large
        Graphics near = new(), far = new();
        foreach (var g in new[] { near, far })
        {
            g.beginFill(Red, 0.7);
            g.drawCircle(90, 90, 80);
            g.lineStyle(7, Blue);
            g.moveTo(3, 8);
            g.curveTo(200, 40, 60, 170);
        }
        far.beginFill();
        // The far square lies to the right and below, so both frames start at the same origin and
        // their rows can be compared from the first byte.
        far.drawRect(700, 700, 1, 1);

        byte[] small = near.Rasterize(1, out var frame)!, large = far.Rasterize(1, out var wide)!;
        for (int y = 0; y < frame.H; y++)
            Assert.Equal(small.AsSpan(y * frame.W * 4, frame.W * 4), large.AsSpan(y * wide.W * 4, frame.W * 4));
    }

    [Fact]
    public void Wild_coordinates_never_leave_the_buffers()
    {
        // The fixed seed makes a failing round repeatable. Nothing is asserted: the test passes
        // when no call throws.
        var random = new Random(5);
        double[] wild = [double.NaN, double.PositiveInfinity, double.NegativeInfinity, 1e38, -1e38, 1e9, -1e9, 1e-40];
        for (int round = 0; round < 400; round++)
        {
            var outline = new List<Pt>();
            var g = new Graphics();
            g.beginFill(Red);
            g.lineStyle(random.Next(4) == 0 ? wild[random.Next(wild.Length)] : 3, Blue, 1, false, null, round % 2 == 0 ? "square" : "none");
            for (int i = 0; i < 12; i++)
            {
                // About one coordinate in six is wild. The others run from -50 to 250, so ordinary
                // points fall outside the mask of 200 by 150 too.
                double Any() => random.Next(6) == 0 ? wild[random.Next(wild.Length)] : random.NextDouble() * 300 - 50;
                double x = Any(), y = Any();
                outline.Add(new((float)x, (float)y));
                g.lineTo(x, y);
            }
            RasterOutline([outline], 200, 150);

            // within a frame of ordinary size too
            Rasteriser.Draw(g.Items, 1, new(300, 200, 0, 0), new byte[300 * 200 * 4]);
        }
    }

    [Fact]
    public void An_outline_becomes_a_mask()
    {
        // The rectangle ends at 2.5, which leaves row 2 half covered, 128. The four bytes of a
        // pixel are equal, as the second assertion checks, so every fourth byte shows the whole
        // mask.
        var mask = RasterOutline([[new(1, 1), new(3, 1), new(3, 2.5f), new(1, 2.5f)]], 4, 4);
        Assert.Equal([0, 0, 0, 0, 0, 255, 255, 0, 0, 128, 128, 0, 0, 0, 0, 0], mask.Where((_, i) => i % 4 == 0));
        Assert.All(Enumerable.Range(0, 16), i => Assert.Single(mask.Skip(i * 4).Take(4).Distinct()));
    }
}
