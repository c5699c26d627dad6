/*
 * Checks the AMF3 encoder and decoder and the save files built on them. Exact bytes are compared
 * as hex for small values, whole trees are written and read back, and oversized, too deeply nested
 * or damaged input has to fail in a controlled way. Object identity matters as well as content: a
 * value met twice is written as a reference and must come back as one object.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class Amf3Tests
{
    static string Hex(Value value) => Convert.ToHexString(Amf3.Encode(value));

    static Value Decode(params byte[] bytes)
    {
        int position = 0;
        return Amf3.Decode(bytes, ref position);
    }

    /// <summary>
    /// Integers take seven bits per byte, with the high bit set while more follow: 128 becomes 81
    /// 00, which is 1 × 128 + 0. A fourth byte holds eight bits, which gives a signed range from
    /// -268435456 to 268435455. The next number up is written as a double, and so is -0.0, which
    /// would lose its sign as an integer. A string's length is doubled plus one, so the two UTF-8
    /// bytes of "é" give 05.
    /// </summary>
    public static TheoryData<Value, string> Primitives => new()
    {
        { default, "00" },
        { Value.Null, "01" },
        { false, "02" },
        { true, "03" },
        { 5.0, "0405" },
        { 127, "047F" },
        { 128, "048100" },
        { 16383, "04FF7F" },
        { 16384, "04818000" },
        { 2097151, "04FFFF7F" },
        { 2097152, "0480C08000" },
        { -1, "04FFFFFFFF" },
        { -268435456, "04C0808000" },
        { 268435456, "0541B0000000000000" },
        { -0.0, "058000000000000000" },
        { "é", "0605C3A9" },
        { "", "0601" },
    };

    [Theory, MemberData(nameof(Primitives))]
    public void A_value_has_its_bytes_and_comes_back(Value value, string hex)
    {
        Assert.Equal(hex, Hex(value));
        Assert.Equal(value, Decode(Convert.FromHexString(hex)));
    }

    [Fact]
    public void What_was_written_before_is_referred_to()
    {
        var empty = new AsPlain();
        // The closing 0A02 refers to object 1, since the index is doubled and the array itself is
        // object 0.
        Assert.Equal("0905010A0B01010A02", Hex(new AsArray([empty, empty])));
        // The value "a" shrinks to 0600, a reference to string 0, because the key has already been
        // written; the empty class name before it takes no index.
        Assert.Equal("0A0B010361060001", Hex(new AsPlain { ["a"] = "a" }));
        Assert.Equal("0A0B0101", Hex(new Point(1, 2)));
        // Functions and display objects become null inside an array, so that later elements keep
        // their index. As a member of an object, a function is left out instead.
        Assert.Equal("09050101" + "01", Hex(new AsArray([new AsFunc(_ => default), new Shape()])));
    }

    [Fact]
    public void A_whole_tree_comes_back()
    {
        AsArray list = [1, "x", default];
        list["named"] = "x";
        list[3] = list;
        var tree = new AsPlain { ["list"] = list, ["date"] = new Date(1.5e12), ["bytes"] = new ByteArray([1, 2]), ["skipped"] = new AsFunc(_ => default) };
        tree[""] = "skipped";    // in a file, an empty name ends the object
        tree["again"] = tree["date"];

        var read = Decode(Amf3.Encode(tree));
        Assert.Equal("list date bytes again", string.Join(' ', Rt.Keys(read)));
        var readList = read["list"].As<AsArray>()!;
        Assert.Same(readList, readList[3].Object);
        Assert.Equal(("x", 4), (readList["named"].Text, readList.Count));
        Assert.Equal(1.5e12, read["again"].Number);
        Assert.Same(read["date"].Object, read["again"].Object);
        Assert.Equal([1, 2], read["bytes"].As<ByteArray>()!.ToBytes());
    }

    /// <summary>
    /// A length or reference has to be checked against what is really there before memory is set
    /// aside for it. For example, 067F41 announces 63 bytes of text and brings one.
    /// </summary>
    [Theory]
    [InlineData("10", "InvalidDataException: AMF type 16")]
    [InlineData("06", "RangeError")]
    [InlineData("0604", "RangeError")]
    [InlineData("0A04", "RangeError")]
    [InlineData("0A05", "RangeError")]
    [InlineData("067F41", "RangeError")]
    [InlineData("0CBFFFFFFF", "RangeError")]
    [InlineData("09BFFFFFFF01", "RangeError")]
    [InlineData("0ABFFFFFF301", "RangeError")]
    [InlineData("09010D6C656E67746804BFFFFFFF01", "RangeError")]
    public void Bytes_that_promise_too_much_are_refused(string hex, string error) =>
        Assert.Contains(error, ObjectTests.Caught(() => Decode(Convert.FromHexString(hex))));

    [Fact]
    public void Nesting_ends_at_the_same_depth_everywhere()
    {
        static AsArray Nested(int levels) => levels == 1 ? [] : [Nested(levels - 1)];
        byte[] deepest = Amf3.Encode(Nested(Limits.Nesting));
        Assert.Equal(deepest, Amf3.Encode(Decode(deepest)));
        Assert.Throws<InvalidDataException>(() => Amf3.Encode(Nested(Limits.Nesting + 1)));
        // The last three bytes are the innermost, empty array. Putting the start of a one-element
        // array before them adds a single level, just past the limit.
        Assert.Throws<InvalidDataException>(() => Decode([.. deepest[..^3], 0x09, 0x03, 0x01, .. deepest[^3..]]));

        string text = JSON.stringify(Nested(Limits.Nesting));
        Assert.Equal(text, JSON.stringify(JSON.parse(text)));
        Assert.Contains("#1132", ObjectTests.Caught(() => JSON.parse($"[{text}]")));
        Assert.Contains("#1132", ObjectTests.Caught(() => JSON.parse(new string('[', 1_000_000))));
        Assert.Contains("#1132", ObjectTests.Caught(() => JSON.stringify(Nested(Limits.Nesting + 1))));
    }

    [Fact]
    public void A_save_file_has_its_header()
    {
        // The length 0x13 is 19 and counts what comes after it: the file has 25 bytes, of which
        // the mark and the length take 6. One byte more or less therefore no longer matches.
        byte[] file = Amf3.SerializeSol("abc", new AsPlain());
        Assert.Equal("00BF0000001354435" + "34F00040000000000036162630000" + "0003", Convert.ToHexString(file));
        Assert.True(Amf3.LooksLikeSol(file) && !Amf3.LooksLikeSol(file.AsSpan()[..^1]) && !Amf3.LooksLikeSol([.. file, 0]));

        // At the top level of a save, undefined and function members are left out, but the empty
        // name is kept, unlike in a nested object: a 00 follows each value there, so no empty name
        // is needed as an end mark.
        var data = new AsPlain { ["a"] = "a", ["b"] = default, ["f"] = new AsFunc(_ => default), [""] = 1 };
        Assert.EndsWith("0361060000" + "01040100", Convert.ToHexString(Amf3.SerializeSol("abc", data)));
    }

    /// <summary>Cut and bit-flipped files give a value or an ordinary failure, in little time and memory.</summary>
    [Fact]
    public void Damaged_saves_and_texts_fail_like_any_other()
    {
        var data = new AsPlain
        {
            ["name"] = "Mira", ["colours"] = new AsArray(["0xEFFFD0", 1.5, -7, true]), ["born"] = new Date(1.5e12),
            ["code"] = new ByteArray([1, 2, 3]), ["scene"] = new AsPlain { ["x"] = 1, ["y"] = new AsArray([new AsPlain(), Value.Null]) },
        };
        byte[] save = Amf3.SerializeSol("save", data);
        string json = JSON.stringify(data);
        // The fixed seed makes a failing round repeatable.
        var random = new Random(20_24);

        for (int i = 0; i < 5000; i++)
        {
            // Rounds go in threes: first a cut file without flips, then a whole one with one
            // flipped bit, then a whole one with two. Length + 1 lets the cut also give the empty
            // and the complete file.
            byte[] damaged = save[..random.Next(save.Length + 1)];
            if (i % 3 > 0) damaged = [.. save];
            for (int flips = i % 3; flips > 0; flips--) damaged[random.Next(damaged.Length)] ^= (byte)(1 << random.Next(8));
            AssertOrdinary(() => Amf3.ReadSol(damaged));

            char[] text = json[..(i % 2 == 0 ? random.Next(json.Length) : json.Length)].ToCharArray();
            if (text.Length > 0) text[random.Next(text.Length)] ^= (char)(1 << random.Next(7));
            AssertOrdinary(() => JSON.parse(new string(text)));
        }
    }

    static void AssertOrdinary(Action read)
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        var failure = Record.Exception(read);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1 << 20);
        // Only the runtime's own error or InvalidDataException passes. Something like an
        // IndexOutOfRangeException would mean that the reader ran past a check.
        Assert.True(failure is null or AsThrow or InvalidDataException, failure?.GetType().Name);
    }
}
