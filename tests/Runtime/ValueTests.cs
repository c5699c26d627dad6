/*
 * Tests Value, the type that holds whatever a script variable can hold: its conversions to text,
 * number, whole number and truth, its two kinds of equality, adding, order and type names. C#
 * literals turn into Values by implicit conversion, and default stands for undefined, which
 * differs from Value.Null. The tables Pairs and Sums feed the theories below them.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class ValueTests
{
    /// <summary>
    /// Shared by the tables, so that a row can name the same object twice. Objects are equal by
    /// identity, and a new AsPlain would not be equal to this one.
    /// </summary>
    static readonly AsPlain Thing = new();
    static readonly AsArray List = [1, 2];

    /// <summary>
    /// Up to 17 digits are written, so 1/3 ends in 31. Large numbers are written out if their
    /// digits need it: 123456789012345 stays whole, while 1e15 takes an exponent. Small ones take
    /// it below 0.0001. An exponent has at least two digits, and the sign of -0 is lost.
    /// </summary>
    [Theory]
    [InlineData(0.1 + 0.2, "0.30000000000000004")]
    [InlineData(1.0 / 3, "0.33333333333333331")]
    [InlineData(1e15, "1e+15")]
    [InlineData(1e21, "1e+21")]
    [InlineData(123456789012345, "123456789012345")]
    [InlineData(9007199254740992, "9007199254740992")]
    [InlineData(1e-5, "1e-05")]
    [InlineData(0.0001, "0.0001")]
    [InlineData(1.5e-7, "1.5e-07")]
    [InlineData(-0.0, "0")]
    [InlineData(-1.5, "-1.5")]
    [InlineData(double.MaxValue, "1.7976931348623157e+308")]
    [InlineData(double.NaN, "NaN")]
    [InlineData(double.NegativeInfinity, "-Infinity")]
    public void A_number_becomes_text(double number, string text) => Assert.Equal(text, ((Value)number).ToString());

    /// <summary>
    /// Blanks around the number are ignored, and blank text is 0. Hex takes no sign. Infinity must
    /// be spelled exactly, and a number too large for a double, such as 1e400, is NaN and not
    /// Infinity.
    /// </summary>
    [Theory]
    [InlineData(" 0x1F ", 31)]
    [InlineData("0x", double.NaN)]
    [InlineData("-0x10", double.NaN)]
    [InlineData("", 0)]
    [InlineData("  ", 0)]
    [InlineData(".5", 0.5)]
    [InlineData("5.", 5)]
    [InlineData("1e2", 100)]
    [InlineData("1e400", double.NaN)]
    [InlineData("infinity", double.NaN)]
    [InlineData("+Infinity", double.PositiveInfinity)]
    [InlineData("1,000", double.NaN)]
    [InlineData("twelve", double.NaN)]
    public void Text_becomes_a_number(string text, double number) => Assert.Equal(number, ((Value)text).Number);

    /// <summary>
    /// The fraction is cut off towards zero, then the number wraps at 4294967296: -2147483649 plus
    /// that is 2147483647. So -1.9 becomes -1, or 4294967295 unsigned. NaN and Infinity become 0.
    /// </summary>
    [Theory]
    [InlineData(4294967296, 0, 0)]
    [InlineData(2147483648, int.MinValue, 2147483648)]
    [InlineData(-2147483649, int.MaxValue, 2147483647)]
    [InlineData(-1, -1, uint.MaxValue)]
    [InlineData(-1.9, -1, uint.MaxValue)]
    [InlineData(-0.5, 0, 0)]
    [InlineData(double.NaN, 0, 0)]
    [InlineData(double.PositiveInfinity, 0, 0)]
    public void A_number_wraps_into_whole_ones(double number, int signed, uint unsigned) =>
        Assert.Equal((signed, unsigned), (((Value)number).Int, ((Value)number).UInt));

    [Fact]
    public void Only_emptiness_counts_as_false()
    {
        // The texts "0" and "false" count as true because they are not empty, and so does an empty
        // array, because it is an object.
        Value[] truths = [true, 1, -0.5, double.PositiveInfinity, "0", "false", Thing, new AsArray()];
        Value[] lies = [default, Value.Null, false, 0, -0.0, double.NaN, ""];
        Assert.All(truths, v => Assert.True(v.Truth));
        Assert.All(lies, v => Assert.False(v.Truth));
    }

    /// <summary>
    /// The two flags are loose and strict equality. Loosely, a text and a number compare as
    /// numbers, but two texts compare by letters, so "1.0" differs from "1". Null equals undefined
    /// but not 0. Functions made separately are equal if they have the same object and the same
    /// name.
    /// </summary>
    public static TheoryData<Value, Value, bool, bool> Pairs => new()
    {
        { Value.Null, default, true, false },
        { default, default, true, true },
        { Value.Null, 0, false, false },
        { default, 0, false, false },
        { 2, 2.0, true, true },
        { 2u, 2, true, true },
        { "1", 1, true, false },
        { "1", true, true, false },
        { "", 0, true, false },
        { "1.0", "1", false, false },
        { double.NaN, double.NaN, false, false },
        { Thing, Thing, true, true },
        { Thing, new AsPlain(), false, false },
        { Thing, Thing.ToString(), false, false },
        { new AsFunc(Thing, "a"), new AsFunc(Thing, "a"), true, true },
        { new AsFunc(Thing, "a"), new AsFunc(Thing, "b"), false, false },
        { new AsFunc(Thing, "a"), new AsFunc(List, "a"), false, false },
    };

    [Theory, MemberData(nameof(Pairs))]
    public void Values_are_equal_loosely_or_strictly(Value a, Value b, bool loosely, bool strictly)
    {
        // Compared both ways, since a rule for mixed types could easily hold in one direction
        // alone.
        Assert.Equal((loosely, loosely), (a == b, b == a));
        Assert.Equal((strictly, strictly), (a.Same(b), b.Same(a)));
        // What is strictly equal must have one hash, or a hash table would not find its keys: 2,
        // 2u and 2.0 are one key.
        if (strictly) Assert.Equal(a.GetHashCode(), b.GetHashCode());
    }

    /// <summary>
    /// The first sum leaves the range of int and goes on as a double. An array joins as text, so
    /// "1,2" and 1 give "1,21".
    /// </summary>
    public static TheoryData<Value, Value, Value> Sums => new()
    {
        { int.MaxValue, 1, 2147483648.0 },
        { Value.Null, 1, 1 },
        { true, 1, 2 },
        { 1, "2", "12" },
        { Value.Null, "x", "nullx" },
        { List, 1, "1,21" },
    };

    /// <summary>
    /// Compared strictly, as 12 would otherwise pass for "12".
    /// </summary>
    [Theory, MemberData(nameof(Sums))]
    public void Adding_joins_texts_and_sums_the_rest(Value a, Value b, Value sum) => Assert.True((a + b).Same(sum), $"{a + b}");

    [Fact]
    public void Order_is_by_letters_between_texts_and_by_size_otherwise()
    {
        // Between texts the letters decide: "1" comes before "9", and capitals before small
        // letters.
        Assert.True((Value)"10" < "9" && (Value)"B" < "a" && (Value)"a" <= "a");
        // One number is enough to compare by size. NaN makes both < and >= false, so neither can
        // be computed as the opposite of the other.
        Assert.False((Value)"10" < 9 || (Value)double.NaN < 1 || (Value)double.NaN >= 1);
        Assert.True((Value)default + 1 is { IsNumeric: true } sum && double.IsNaN(sum.Number));
    }

    [Fact]
    public void Values_know_their_type()
    {
        Value[] values = [default, Value.Null, true, 1, "a", new AsFunc(_ => default), Thing, new AsClass("A", 0, null, _ => null)];
        // Null answers "object", and so does a class.
        Assert.Equal("undefined object boolean number string function object object", string.Join(' ', values.Select(v => v.TypeOf)));

        // The value counts, not how it is stored: 3.0 is whole, and 3e9 is too large for int but
        // fits uint. The text "3" is no number here.
        Assert.Equal([true, true, false, false, false], new Value[] { 3.0, -3, 3.5, 3e9, "3" }.Select(v => v.IsInt));
        Assert.Equal([true, false, true, false, false], new Value[] { 3.0, -3, 3e9, 5e9, true }.Select(v => v.IsUInt));

        var type = new AsClass("List", 0, typeof(AsArray), _ => new AsArray());
        Assert.True(((Value)List).IsInstance(type));
        // Asking with something that is no class answers false and does not throw.
        Assert.False(((Value)Thing).IsInstance(type) || ((Value)List).IsInstance("List"));
    }
}
