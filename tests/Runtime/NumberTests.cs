/*
 * Checks how scripts read and write numbers, do arithmetic, escape addresses and run timers, by
 * calling the global functions, AsMath and Rt.Call and comparing exact results. The theories hold
 * one case per row, so a new rule is a new row. The timer test starts a platform and moves time on
 * by hand, so nothing in it waits for a real clock.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class NumberTests
{
    /// <summary>
    /// Radix 0 leaves the base to the text: 0x after blanks and a sign means 16. An explicit 10
    /// reads "0x1F" as 0 and stops at the x. Text without a single digit gives NaN.
    /// </summary>
    [Theory]
    [InlineData(" -0x1A", 0, -26)]
    [InlineData("0x", 0, double.NaN)]
    [InlineData("12abc", 0, 12)]
    [InlineData("z", 36, 35)]
    [InlineData("", 0, double.NaN)]
    [InlineData("+", 0, double.NaN)]
    [InlineData("0x1F", 10, 0)]
    [InlineData("1e3", 0, 1)]
    public void Whole_numbers_are_read_as_far_as_they_go(string text, double radix, double number) =>
        Assert.Equal(number, Global.parseInt(text, radix));

    [Theory]
    [InlineData("3.5px", 3.5)]
    [InlineData(".5e1", 5)]
    [InlineData("e5", double.NaN)]
    [InlineData("  -Infinity", double.NegativeInfinity)]
    [InlineData("1e", 1)]
    public void Fractions_are_read_as_far_as_they_go(string text, double number) => Assert.Equal(number, Global.parseFloat(text));

    /// <summary>
    /// The digits stand for decimals, for significant digits or, with toString, for the radix. The
    /// double nearest to 1.005 lies slightly below it, so "1.01" comes only from rounding the
    /// decimal text, not the exact binary value.
    /// </summary>
    [Theory]
    [InlineData("toFixed", 1.005, 2, "1.01")]
    [InlineData("toFixed", -0.001, 2, "0.00")]
    [InlineData("toFixed", 2.5, 0, "3")]
    [InlineData("toFixed", 9.996, 2, "10.00")]
    [InlineData("toFixed", 0.05, 1, "0.1")]
    [InlineData("toFixed", 0.5, 0, "1")]
    [InlineData("toFixed", -12.5, 3, "-12.500")]
    [InlineData("toFixed", 1e21, 2, "1000000000000000000000.00")]
    [InlineData("toFixed", double.NaN, 2, "NaN")]
    [InlineData("toPrecision", 1234.5, 2, "1.2E+03")]
    [InlineData("toPrecision", 1.5, 4, "1.5")]
    [InlineData("toPrecision", 99.96, 3, "100")]
    [InlineData("toPrecision", 0.00001234, 3, "1.23E-05")]
    [InlineData("toPrecision", 0.0625, 2, "0.063")]
    [InlineData("toExponential", 12345, 2, "1.23e+004")]
    [InlineData("toExponential", 12345, 0, "1e+004")]
    [InlineData("toExponential", 0, 2, "0.00e+000")]
    [InlineData("toExponential", double.PositiveInfinity, 2, "infinity")]
    [InlineData("toString", 255, 16, "ff")]
    [InlineData("toString", -255.9, 16, "-ff")]
    [InlineData("toString", 0.5, 2, "0")]
    [InlineData("toString", 3.25, 10, "3.25")]
    public void Numbers_are_written_as_asked(string method, double number, int digits, string text) =>
        Assert.Equal(text, Rt.Call(number, method, digits).ToString());

    /// <summary>
    /// Math.Pow gives 1 for 1 to the NaN and for -1 to infinity, where scripts expect NaN, so these
    /// rows fail if pow merely forwards to it.
    /// </summary>
    [Theory]
    [InlineData(2, 0.5, 1.4142135623730951)]
    [InlineData(-8, 1.0 / 3, double.NaN)]
    [InlineData(double.NaN, 0, double.NaN)]
    [InlineData(1, double.NaN, double.NaN)]
    [InlineData(-1, double.PositiveInfinity, double.NaN)]
    [InlineData(double.NegativeInfinity, -3, 0)]
    public void Powers_follow_the_scripts_rules(double a, double b, double power)
    {
        Assert.Equal(power, AsMath.pow(a, b));
        // Assert.Equal takes -0 for 0, so the sign is checked apart. The condition on power keeps
        // NaN rows out, since double.NaN has its sign bit set.
        Assert.False(double.IsNegative(AsMath.pow(a, b)) && power == 0);
    }

    [Fact]
    public void Halves_round_up()
    {
        // The results are those of the floor of x + 0.5: -2.5 gives -2, and 0.49999999999999994
        // gives 1 because the sum already rounds to 1.0.
        Assert.Equal([3, -2, 0, 1], new[] { 2.5, -2.5, -0.5, 0.49999999999999994 }.Select(AsMath.round));
        Assert.Equal((double.PositiveInfinity, double.NaN, 2), (AsMath.min(), AsMath.min(1, double.NaN, 0), AsMath.min("3", "2")));
        Assert.Equal(3, AsMath.max(1, "3", true));
    }

    [Fact]
    public void Addresses_keep_only_plain_letters()
    {
        Assert.Equal("a%20%C3%A9%2F%3F~", Global.encodeURIComponent("a é/?~"));
        Assert.Equal("a%20%C3%A9/?~", Global.encodeURI("a é/?~"));
        // Escapes are decoded as UTF-8, so C3 A9 becomes one letter, while a lone E9 and a bare
        // percent sign stay as written. A plus is not a blank here.
        Assert.Equal("a é/+%E9%", Global.unescape("a%20%C3%A9%2F+%E9%"));
    }

    [Fact]
    public void Timeouts_fire_once_and_intervals_until_cleared()
    {
        var platform = PlainPlatform.Start();
        platform.Now = 0;
        List<string> fired = [];
        var note = new AsFunc(args => { fired.Add(string.Join('+', args)); return default; });

        Assert.Equal(1, Global.setTimeout(note, 10, "a", "b"));
        double interval = Global.setInterval(note, 10, "c");
        Global.clearTimeout(Global.setTimeout(note, 10, "never"));
        // Steps of 11 ms just pass the period of 10, so the interval fires once in each of the
        // three ticks and the timeout only in the first.
        for (int ms = 11; ms <= 33; ms += 11) Plumiver.Player.Timer.TickAll(ms);
        // clearTimeout must stop an interval too, or the tick at 100 would add a fourth "c".
        Global.clearTimeout(interval);
        Plumiver.Player.Timer.TickAll(100);
        Assert.Equal(["a+b", "c", "c", "c"], fired);
    }
}
