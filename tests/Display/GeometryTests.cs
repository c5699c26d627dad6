/*
 * Checks the arithmetic of points, rectangles, matrices and colours, both in the classes that
 * scripts use and in the compact Mat and Tint. Cases pairs an expected text with a value that is
 * already calculated, and Text turns that value into a form that can be compared.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class GeometryTests
{
    /// <summary>
    /// Rounding to six places hides noise such as the cosine of a quarter turn not being quite 0,
    /// and adding 0.0 turns a negative zero into a plain one.
    /// </summary>
    static string Text(object value) => value switch
    {
        double number => Numbers.Text(Math.Round(number, 6)),
        bool truth => truth ? "yes" : "no",
        Matrix m => string.Join(" ", new[] { m.a, m.b, m.c, m.d, m.tx, m.ty }.Select(v => Text(v + 0.0))),
        _ => value.ToString()!,
    };

    /// <summary>
    /// The methods under test change the object in place, so After hands it back to make one
    /// expression for the table.
    /// </summary>
    static Matrix After(Matrix m, Action<Matrix> change) { change(m); return m; }
    static Rectangle After(Rectangle r, Action<Rectangle> change) { change(r); return r; }
    static Point After(Point p, Action<Point> change) { change(p); return p; }

    /// <summary>
    /// In interpolate the fraction is the weight of the first point: 0.25 of 4 is 1. A matrix that
    /// can't be inverted becomes zeros with its offset negated. Translating comes after scaling: 10
    /// * 2 + 1 = 21.
    /// </summary>
    public static TheoryData<string, object> Cases => new()
    {
        { "(x=1, y=2.5)", new Point(1, 2.5) },
        { "(x=3, y=4)", After(new Point(3, 4), p => p.normalize(5)) },
        { "(x=0, y=0)", After(new Point(), p => p.normalize(5)) },
        { "no", new Point(double.NaN, 0) is var p && p.equals(p) },
        { "(x=1, y=0)", Point.interpolate(new(4, 0), new(0, 0), 0.25) },
        { "yes", new Rectangle(0, 0, 10, 10).contains(0, 0) },
        { "no", new Rectangle(0, 0, 10, 10).contains(10, 5) },
        { "(x=0, y=0, w=0, h=0)", new Rectangle(0, 0, 10, 10).intersection(new(10, 0, 5, 5)) },
        { "(x=3, y=4, w=1, h=1)", new Rectangle().union(new(3, 4, 1, 1)) },
        { "(x=0, y=0, w=10.5, h=-1)", new Rectangle(0, 0, 10.5, -1) },
        { "(x=4, y=0, w=6, h=10)", After(new Rectangle(0, 0, 10, 10), r => r.left = 4) },
        { "(x=2, y=3, w=8, h=7)", After(new Rectangle(0, 0, 10, 10), r => r.topLeft = new(2, 3)) },
        { "0.5 0 0 0.25 -5 -5", After(new Matrix(2, 0, 0, 4, 10, 20), m => m.invert()) },
        { "0 0 0 0 -5 -7", After(new Matrix(2, 0, 0, 0, 5, 7), m => m.invert()) },
        { "0 1 -1 0 0 10", After(new Matrix(tx: 10), m => m.rotate(Math.PI / 2)) },
        { "2 0 0 3 20 0", After(new Matrix(tx: 10), m => m.concat(new(2, 0, 0, 3))) },
        { "(x=21, y=3)", After(new Matrix(2, 0, 0, 3), m => m.translate(1, 0)).transformPoint(new(10, 1)) },
        { "0.061035 0 0 0.030518 50 25", After(new Matrix(), m => m.createGradientBox(100, 50)) },
    };

    [Theory, MemberData(nameof(Cases))]
    public void Points_rectangles_and_matrices_calculate_as_scripts_expect(string expected, object result) =>
        Assert.Equal(expected, Text(result));

    [Fact]
    public void Compact_matrices_apply_the_second_one_first()
    {
        Mat move = Mat.Identity with { x = 10 }, doubled = new(2, 0, 0, 2, 0, 0);
        // Doubling 1 and then moving it by 10 gives 12. The other way round it is (1 + 10) * 2 =
        // 22.
        Assert.Equal((12, 0), Mat.Mul(move, doubled).Apply(1, 0));
        Assert.Equal((22, 0), Mat.Mul(doubled, move).Apply(1, 0));
        // A scale this close to zero has no usable inverse, and Mat answers with the identity.
        Assert.Equal(Mat.Identity, new Mat(1e-7f, 0, 0, 1e-7f, 5, 5).Inverse());
    }

    [Fact]
    public void Colours_tint_lighten_and_chain()
    {
        var color = new Color();
        // Half a tint keeps half of the old colour and adds half of 255, rounded from 127.5 to
        // 128.
        color.setTint(0xFF0000, 0.5);
        Assert.Equal((0.5, 128, 0), (color.redMultiplier, color.redOffset, color.greenOffset));

        // Brightness is limited to 1, which is plain white.
        color.brightness = 2;
        Assert.Equal((0, 255, 1), (color.redMultiplier, color.redOffset, color.alphaMultiplier));
        color.brightness = -0.5;
        Assert.Equal(-0.5, color.brightness);

        color.color = 0xFF8000;
        Assert.Equal(0xFF8000u, color.color);

        // the argument comes first
        var outer = new ColorTransform(redMultiplier: 2, redOffset: 10);
        // A red value r first becomes 3r + 100, then 2(3r + 100) + 10, which is 6r + 210.
        outer.concat(new(redMultiplier: 3, redOffset: 100));
        Assert.Equal((6, 210), (outer.redMultiplier, outer.redOffset));
        Assert.Equal(0.1f, Tint.Compose(Tint.Identity with { am = 0.5f }, Tint.Identity with { aa = 0.2f }).aa);
    }
}
