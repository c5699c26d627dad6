/*
 * Checks the member tables that the generator writes by using them on a real class. Sample
 * declares one member for each case, and the tests reach it by name through GetMember, SetMember,
 * CallMember, the indexer and Rt.Invoke, then compare the answers with its C# fields. Names that
 * no table takes are stored as dynamic members, which MemberKeys lists.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>One member of each kind, for the tables that the generator writes.</summary>
[Script]
public partial class Sample : AsObject
{
    public int whole;
    public uint natural;
    public double number;
    public string? text;
    public bool truth;
    public Value anything;
    public AsArray? list;
    public readonly int fixedOne = 1;
    public int name { get; private set; } = 2;

    /// <summary>
    /// The number in the name counts from 1 and the array from 0, so colour3 is colours[2].
    /// </summary>
    [Names("colour{1..3}")] public Value[] colours = [1, 2, 3];
    [Hidden] public int hidden;
    [Exposed] readonly SamplePart part = new();

    public int Capital;
    public string Called = "";

    public void call(double a, int b, string? c, AsArray? d, Value e, bool f) => Called = $"{a} {b} {c ?? "null"} {d?.ToString() ?? "null"} {e} {f}";
    public string sized(double size = 14, string format = "PNG") => $"{size} {format}";
    public int count(string first, params Value[] rest) => rest.Length;

    /// <summary>
    /// The number from the name becomes the first argument, and what the caller passes follows it:
    /// bt12x called with 7 gives n = 12 and args = 7.
    /// </summary>
    [Names("bt{1..12}x bt{20..21}")] public string Button(int n, Value args) => $"{n} {args}";
    [Names("scene{1..3}x{5..9}")] public string Scene(int row, int column) => $"{row} {column}";
    /// <summary>
    /// Only the number reaches the method; the word is matched but not passed on, so buff1go and
    /// turn1go would both give 1.
    /// </summary>
    [Names("{buff,turn}{0..2}go")] public int Word(int n) => n;
    [CallOnly] public int callOnly() => 5;
}

/// <summary>Answers under the names of the class that holds it.</summary>
class SamplePart
{
    public double angle = 30;
    public double Turn;
    public double turn(double by) => angle += by;
}

public class MemberTests
{
    readonly Sample sample = new();

    string Called(params Value[] args)
    {
        sample.CallMember("call", args);
        return sample.Called;
    }

    [Fact]
    public void Fields_convert_what_they_take()
    {
        foreach (string field in new[] { "whole", "natural", "number", "text", "truth", "anything", "list" })
        {
            Assert.True(sample.SetMember(field, "-1.5"));
            // The same text goes into every field: int cuts it to -1, uint wraps that around to
            // its largest value, and a field for arrays takes null for what is no array.
            Assert.Equal(field == "list" ? Value.Null : field switch { "whole" => -1, "natural" => uint.MaxValue, "number" => -1.5, "truth" => true, _ => "-1.5" }, sample.GetMember(field));
        }
        sample["text"] = default;
        // Undefined turns into null in a text field, and it has to read back as null, not as
        // undefined.
        Assert.True(sample["text"].IsExactlyNull && sample.text == null);
        Assert.Empty(sample.MemberKeys());
    }

    [Fact]
    public void Arguments_that_are_absent_take_their_defaults()
    {
        Assert.Equal("NaN 0 null null undefined False", Called());
        Assert.Equal("3 0 null null 7 True", Called("3", default, default, "no array", 7, 1, "ignored"));

        // A default applies only when the argument is absent from the list. An undefined one that
        // is passed gets converted instead, to NaN for a number or null for a text, which prints
        // as nothing.
        Assert.Equal("14 PNG", sample.CallMember("sized", []));
        Assert.Equal("NaN PNG", sample.CallMember("sized", [default]));
        Assert.Equal("5 ", sample.CallMember("sized", [5, default]));
        Assert.Equal([0, 0, 2], new Value[][] { [], [1], [1, 2, 3] }.Select(args => sample.CallMember("count", args)));
    }

    [Fact]
    public void One_member_answers_to_many_names()
    {
        Assert.Equal("12 7", sample.CallMember("bt12x", [7]));
        Assert.Equal("20 7", sample.CallMember("bt20", [7]));
        Assert.Equal(["1 5", "2 9", "3 7"], new[] { "scene1x5", "scene2x9", "scene3x7" }.Select(name => sample.CallMember(name, []).ToString()));
        Assert.Equal([0, 2, 1], new[] { "buff0go", "buff2go", "turn1go" }.Select(name => sample.CallMember(name, [])));
        // The pattern has a gap between 12 and 20, and bt13x falls into it.
        Assert.StartsWith("TypeError: Error #1006: bt13x", ObjectTests.Caught(() => sample.CallMember("bt13x", [])));

        sample["colour3"] = "red";
        Assert.Equal("red", sample.colours[2]);
        Assert.True(sample["colour4"].IsUndefined);
    }

    [Fact]
    public void What_no_table_takes_becomes_a_dynamic_member()
    {
        // Setting these never fails: the table has no writable field under such a name, so the
        // value becomes a dynamic member. The trailing space makes "whole " a different name from
        // whole.
        foreach (string name in new[] { "hidden", "Capital", "whole ", "fixedOne", "sized", "name" }) sample[name] = 9;
        Assert.Equal("hidden Capital whole  fixedOne sized name", string.Join(' ', sample.MemberKeys()));
        Assert.Equal((0, 0, 0), (sample.hidden, sample.Capital, sample.whole));

        // a table answers before dynamic members do
        Assert.Equal((1, 2), (sample["fixedOne"].Int, sample["name"].Int));
        Assert.Equal("14 PNG", Rt.Invoke(sample["sized"]));
    }

    [Fact]
    public void Methods_are_values_that_equal_each_other()
    {
        // Reading a method makes a new function object, so equality has to come from its owner and
        // name and not from the reference.
        Assert.NotSame(sample["sized"].Object, sample["sized"].Object);
        Assert.Equal(sample["sized"], sample["sized"]);
        Assert.NotEqual(sample["bt1x"], sample["bt2x"]);
        Assert.Equal("2 undefined", Rt.Invoke(sample["bt2x"]));
        Assert.True(sample["callOnly"].IsUndefined && sample.CallMember("callOnly", []) == 5);
    }

    [Fact]
    public void An_exposed_object_answers_as_its_owner()
    {
        sample["angle"] = 10;
        // The method adds 5 to the angle of 10 set through the owner, and the sum is read back
        // through the owner too, so all three steps reach the same part.
        Assert.Equal(15, Rt.Invoke(sample["turn"], 5));
        Assert.Equal(15, sample["angle"]);
    }
}
