/*
 * Pins down how colours are read from saved text and typed codes, and how hue, saturation and
 * value turn into RGB.
 */
using Plumiver.Game;

namespace Plumiver.Tests;

public class ColourValueTests
{
    /// <summary>
    /// Reading stops at the first character that is no hex digit, so "0x12zz" gives 0x12. Three
    /// digits are not widened here, -1 wraps to all bits set, and text without digits gives the
    /// fallback 7.
    /// </summary>
    [Theory]
    [InlineData("0x12AB9F", 0x12AB9F)]
    [InlineData("#FFF", 0xFFF)]
    [InlineData("0x12zz", 0x12)]
    [InlineData("-1", 0xFFFFFFFF)]
    [InlineData("zz", 7)]
    [InlineData("undefined", 7)]
    public void A_saved_colour_is_read_as_far_as_it_has_digits(string text, uint colour) => Assert.Equal(colour, Rgb.Parse(text, 7));

    [Theory]
    [InlineData(" #ff8800 ", 0xFF8800u)]
    [InlineData("0XABC", 0xAABBCCu)]
    [InlineData("#12345", null)]
    [InlineData("##123456", null)]
    [InlineData("12345G", null)]
    public void A_typed_code_has_three_or_six_digits(string text, uint? colour) => Assert.Equal(colour, Rgb.Typed(text));

    /// <summary>
    /// Hue -30 counts as 330, and a half channel, 127.5, is cut to 0x7F. Saturation 2 counts as 1.
    /// </summary>
    [Theory]
    [InlineData(-30, 1, 1, 0xFF007F)]
    [InlineData(0, 2, 0.5, 0x7F0000)]
    [InlineData(120, 0, 1, 0xFFFFFF)]
    public void Hue_wraps_and_channels_are_cut(double hue, double saturation, double value, uint colour) =>
        Assert.Equal(colour, new Hsv(hue, saturation, value).ToRgb());
}
