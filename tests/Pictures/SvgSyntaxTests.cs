/*
 * Checks the small parsers that turn SVG attributes into values: numbers, colours, style
 * declarations, transforms, paths and base64. Most rows pair a text with its value; for paths, a
 * short spelling is compared with its long form, and arcs by the number and the box of their
 * curves. The odd texts fix how far malformed input is tolerated.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class SvgSyntaxTests
{
    /// <summary>
    /// A second point or a sign starts a new number, so "1.5.5-1.e1+" gives 1.5, 0.5 and -10. Signs
    /// and points without digits give nothing.
    /// </summary>
    [Theory]
    [InlineData("12px", 12.0)]
    [InlineData("x-.5e1,2em", -5.0, 2.0)]
    [InlineData("1.5.5-1.e1+", 1.5, 0.5, -10.0)]
    [InlineData("none.-")]
    public void Numbers_are_found_wherever_they_stand(string text, params double[] numbers) =>
        Assert.Equal(numbers, SvgSyntax.NumbersIn(text));

    /// <summary>
    /// Parts are limited to 0 to 255, so -10 and 300 become 00 and FF. Alpha is dropped, and
    /// unreadable hex gives black.
    /// </summary>
    [Theory]
    [InlineData("#F0A", 0xFF00AA)]
    [InlineData("#ff000080", 0xFF0000)]
    [InlineData("#zzz", 0)]
    [InlineData("RED", 0xFF0000)]
    [InlineData("rgb(100%, 50%, 0%)", 0xFF7F00)]
    [InlineData("rgba(-10, 300, 10%, 0.5)", 0x00FF1A)]
    public void Colours_are_read(string text, uint colour) => Assert.Equal(colour, SvgSyntax.Colour(text));

    [Fact]
    public void Declarations_lose_their_blanks_and_their_importance() =>
        Assert.Equal([("fill", "red"), ("stroke", "blue")], SvgSyntax.Declarations("fill: red !important; stroke:blue;;junk;:x"));

    /// <summary>
    /// Scaling (5, 1) by 2 and then moving it by 10 gives (20, 2); the reverse order would give
    /// (30, 2).
    /// </summary>
    [Theory]
    [InlineData("translate(10,0) scale(2)", 20, 2)]
    [InlineData("rotate(90 5 5)", 9, 5)]
    [InlineData("rotate (90, 5)", -1, 5)]
    [InlineData("skewX(45)matrix(2 0 0 3 1 1)", 15, 4)]
    [InlineData("matrix(1 0 0 1 5) Rotate(90) rotate()", 5, 1)]
    public void The_last_transform_acts_first(string text, double x, double y)
    {
        var moved = SvgSyntax.Transform(text).transformPoint(new(5, 1));
        // Rounded because sines and cosines leave tiny remainders.
        Assert.Equal((x, y), (Math.Round(moved.x, 6), Math.Round(moved.y, 6)));
    }

    /// <summary>
    /// Arc flags are single digits, so "0110 10" reads as 0, 1, 10, 10.
    /// </summary>
    [Theory]
    [InlineData("m10 20 30 40H5v1z l1 1", "M10 20 L40 60 L5 60 L5 61 L10 20 M10 20 L11 21")]
    [InlineData("M0 0L1 1s2 2 3 3S6 6 7 7", "M0 0 L1 1 C1 1 3 3 4 4 C5 5 6 6 7 7")]
    [InlineData("M0 0Q1 1 2 0t2 0", "M0 0 Q1 1 2 0 Q3 -1 4 0")]
    [InlineData("M0 0a0 5 0 0110 10", "M0 0 L10 10")]
    [InlineData("M0 0a5 5 0 0110 10", "M0 0A5 5 0 0 1 10 10")]
    public void Short_forms_draw_what_the_long_ones_do(string brief, string written)
    {
        GraphicsPath one = SvgPath.Read(brief), other = SvgPath.Read(written);
        Assert.Equal(other.commands.As<Vector<int>>(), one.commands.As<Vector<int>>());
        Assert.Equal(other.data.As<Vector<double>>(), one.data.As<Vector<double>>());
    }

    [Theory]
    [InlineData("M0 0A10 10 0 0 1 20 0", 2, 0, -10, 20, 10)]
    [InlineData("M0 0A1 1 0 0 0 20 0", 2, 0, 0, 20, 10)]
    [InlineData("M0 0A10 10 0 0 1 10 10", 1, 0, 0, 10, 10)]
    [InlineData("M0 0A10 10 0 1 1 10 10", 3, 0, -10, 20, 20)]
    [InlineData("M0 0A20 10 90 0 1 20 0", 2, 0, -20, 20, 20)]
    public void Arcs_become_quarter_turns(string text, int curves, double x, double y, double width, double height)
    {
        var path = SvgPath.Read(text);
        var box = path.Bounds();
        // One command is the opening move. A three-quarter circle thus has four; radii too small
        // for the distance are enlarged to reach.
        Assert.Equal(1 + curves, path.commands.As<VectorBase>()!.Count);
        Assert.Equal([x, y, width, height], new[] { box.x, box.y, box.width, box.height }.Select(side => Math.Round(side, 1)));
    }

    /// <summary>
    /// Blanks are skipped, "=" ends the text, and leftover bits short of a byte are dropped.
    /// </summary>
    [Theory]
    [InlineData("TWFu", "Man")]
    [InlineData("TW\r\n E=junk", "Ma")]
    [InlineData("TR", "M")]
    [InlineData("T", "")]
    public void Base64_needs_no_padding(string text, string bytes) => Assert.Equal(bytes, new ByteArray(Base64Text.Decode(text)).toString());
}
