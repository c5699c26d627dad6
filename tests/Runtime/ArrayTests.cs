/*
 * Checks the script-style Array, Vector and Dictionary: results of their methods, growth and
 * bounds, key conversion, callbacks and sorting. Tests reach them through C# members, through
 * CallMember by name, or through the Rt helpers, and these routes can treat the same key
 * differently. Expected errors are compared as the text that ObjectTests.Caught returns.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class ArrayTests
{
    static AsArray Of(string json) => JSON.parse(json).As<AsArray>()!;

    /// <summary>
    /// Arguments and results are JSON, so an undefined answer, as from pop on an empty array, reads
    /// null. A negative position counts from the end: splice with -1 and 1 removes the 3. Plain
    /// sort compares as text, which puts 10 before 9; 16 sorts by number, 18 does so downwards, and
    /// 1 ignores case, leaving "b" before "B" as they came.
    /// </summary>
    [Theory]
    [InlineData("[1,2,3]", "splice", "[1]", "[2,3]", "[1]")]
    [InlineData("[1,2,3]", "splice", "[-1,1]", "[3]", "[1,2]")]
    [InlineData("[1,2,3]", "splice", "[1,2147483647]", "[2,3]", "[1]")]
    [InlineData("[1,2,3]", "splice", "[1,1,8,9]", "[2]", "[1,8,9,3]")]
    [InlineData("[1,2,3]", "slice", "[-2]", "[2,3]", "[1,2,3]")]
    [InlineData("[1,2,3]", "slice", "[2,1]", "[]", "[1,2,3]")]
    [InlineData("[1,2,3]", "slice", "[null,-1]", "[1,2]", "[1,2,3]")]
    [InlineData("[3,4,3]", "indexOf", "[3,-1]", "2", "[3,4,3]")]
    [InlineData("[3,4,3]", "lastIndexOf", "[3]", "2", "[3,4,3]")]
    [InlineData("[3,4,3]", "lastIndexOf", "[3,-1]", "-1", "[3,4,3]")]
    [InlineData("[1]", "concat", "[1,[2,[3]]]", "[1,1,2,[3]]", "[1]")]
    [InlineData("[1,2]", "unshift", "[8,9]", "4", "[8,9,1,2]")]
    [InlineData("[null,1]", "join", "[]", "\",1\"", "[null,1]")]
    [InlineData("[]", "pop", "[]", "null", "[]")]
    [InlineData("[1,2]", "shift", "[]", "1", "[2]")]
    [InlineData("[10,9,1]", "sort", "[]", "[1,10,9]", "[1,10,9]")]
    [InlineData("[10,9,1]", "sort", "[16]", "[1,9,10]", "[1,9,10]")]
    [InlineData("[10,9,1]", "sort", "[18]", "[10,9,1]", "[10,9,1]")]
    [InlineData("[\"b\",\"B\",\"a\"]", "sort", "[1]", "[\"a\",\"b\",\"B\"]", "[\"a\",\"b\",\"B\"]")]
    [InlineData("[\"b\",\"B\",\"a\"]", "sort", "[]", "[\"B\",\"a\",\"b\"]", "[\"B\",\"a\",\"b\"]")]
    public void Methods_answer_and_change_the_array(string array, string method, string args, string answer, string after)
    {
        var target = Of(array);
        Assert.Equal(answer, JSON.stringify(target.CallMember(method, [.. Of(args)])));
        Assert.Equal(after, JSON.stringify(target));
    }

    [Fact]
    public void Writing_past_the_end_makes_room()
    {
        AsArray list = [];
        list[5] = "x";
        // A negative index is ignored by both routes: it neither throws nor adds a member, as the
        // single key below shows.
        list[-1] = "nowhere";
        Rt.SetIndex(list, -1, "nowhere");
        Assert.Equal((6, ",,,,,x"), (list.Count, list.toString()));
        Assert.True(list[0].IsUndefined && list[7].IsUndefined);
        Assert.Equal(["5"], Rt.Keys(list));

        // Shortening drops the "x" for good; lengthening again adds only empty places.
        list.length = 2;
        list["length"] = 4;
        Assert.Equal(4, list.Count);
        // A single number is a length, with 2.9 cut to 2, while two arguments are elements. A
        // single text is an element too, even "3".
        Assert.Equal((3, 2, 2), (AsArray.Make(3).Count, AsArray.Make(3, 4).Count, AsArray.Make(2.9).Count));
        Assert.Equal("3", AsArray.Make("3").join());
    }

    [Fact]
    public void No_index_makes_an_array_fill_the_memory()
    {
        AsArray list = [1];
        const string OutOfBounds = "RangeError: Error #2006: The supplied index is out of bounds.";
        Assert.Equal(OutOfBounds, ObjectTests.Caught(() => list[Limits.Elements] = 1));
        Assert.Equal(OutOfBounds, ObjectTests.Caught(() => list["length"] = 2e9));
        Assert.Equal(OutOfBounds, ObjectTests.Caught(() => list.length = -1));
        Assert.Equal(OutOfBounds, ObjectTests.Caught(() => AsArray.Make(Limits.Elements + 1)));
        // The refused writes must fail before they change anything, so the one element is still
        // alone.
        Assert.Equal(1, list.Count);
    }

    [Fact]
    public void An_array_in_itself_has_no_text()
    {
        AsArray list = [1];
        list.push(list);
        // Joining calls itself for the inner list without end. The stack check turns this into an
        // error that a script can catch, where a real stack overflow would end the process.
        Assert.StartsWith("Error: InsufficientExecutionStackException", ObjectTests.Caught(() => list.join()));
    }

    [Fact]
    public void Keys_reach_elements_by_number_and_members_by_name()
    {
        AsArray list = [10, default, Value.Null];
        Assert.Equal([10, 10, 10], new Value[] { 0.0, "0", Value.Null }.Select(key => Rt.GetIndex(list, key)));
        Assert.Equal((10, 10, 3), (list["0"].Int, ((Value)list)["0"].Int, Rt.GetIndex(list, "length").Int));
        // The undefined element at 1 has no key, but the null at 2 has one.
        Assert.Equal(["0", "2"], Rt.Keys(list));

        // Deleting leaves a hole and moves nothing: the count stays 3 and index 0 is still "in"
        // the list, though Keys no longer names it.
        Assert.True(Rt.Delete(list, 0) && Rt.In(0, list) && !Rt.In(3, list));
        Assert.Equal((3, "2"), (list.Count, string.Join(' ', Rt.Keys(list))));
    }

    [Fact]
    public void Callbacks_see_what_they_add()
    {
        AsArray list = [1, 2], seen = [];
        list.forEach(new AsFunc(args =>
        {
            // The list grows to 1, 2, 11, 12 while it is being walked, and the walk must reach
            // both new elements; the limit of 4 ends it.
            if (list.Count < 4) list.push(args[0] + 10);
            return seen.push(args[0], args[1], args[2].Object == list);
        }));
        Assert.Equal("1,0,true,2,1,true,11,2,true,12,3,true", seen.join());

        var odd = new AsFunc(args => args[0].Int % 2 == 1);
        Assert.Equal("1,11", list.filter(odd).join());
        Assert.Equal("true,false,true,false", list.map(odd).join());
        Assert.True(list.some(odd) && !list.every(odd) && new AsArray().every(odd));
    }

    [Fact]
    public void Sorting_keeps_the_order_of_equals()
    {
        var rows = Of("""[{"k":2,"m":1},{"k":1,"m":2},{"k":2,"m":0},{"k":1,"m":2,"last":1}]""");
        // Both rows with k 1 and m 2 tie on every sort field, so the one marked "last" has to stay
        // behind.
        rows.sortOn(new AsArray(["k", "m"]), AsArray.NUMERIC);
        Assert.Equal("""[{"k":1,"m":2},{"k":1,"m":2,"last":1},{"k":2,"m":0},{"k":2,"m":1}]""", JSON.stringify(rows));

        // 7919 shares no factor with 1000, so this yields each number from 0 to 999 once, in mixed
        // order.
        AsArray numbers = [.. Enumerable.Range(0, 1000).Select(i => (Value)(i * 7919 % 1000))];
        // Only the hundreds are compared, which makes groups of 100 equals. Descending must not
        // turn the order within a group around, and OrderByDescending gives the expected list
        // because it is stable. A short list could pass by luck even with an unstable sort.
        numbers.sort(new AsFunc(pair => Math.Floor(pair[0].Number / 100) - Math.Floor(pair[1].Number / 100)), AsArray.DESCENDING);
        var expected = Enumerable.Range(0, 1000).Select(i => i * 7919 % 1000).OrderByDescending(n => n / 100);
        Assert.Equal(expected, numbers.Select(n => n.Int));
    }

    [Fact]
    public void A_failing_comparer_leaves_the_array_and_its_own_error()
    {
        AsArray list = [3, 1, 2];
        // The 1 has to be compared with something, so this throws in whatever order the sort picks
        // its pairs. .NET's own sorts wrap such an error in InvalidOperationException, yet the
        // script must get "mine" back.
        var fails = new AsFunc(pair => pair[0] == 1 || pair[1] == 1 ? throw new AsThrow("mine") : pair[0] - pair[1]);
        Assert.Equal("mine", ObjectTests.Caught(() => list.sort(fails)));
        Assert.Equal("3,1,2", list.join());
    }

    [Fact]
    public void Vectors_convert_what_they_take()
    {
        Assert.Equal([uint.MaxValue], Filled<uint>(-1));
        Assert.Equal([int.MinValue], Filled<int>(2147483648.0));
        Assert.Equal([double.NaN], Filled<double>(default(Value)));
        Assert.Equal(["5", null!], Filled<string>(5, default(Value)));
        Assert.Equal([null!], Filled<AsArray>(new AsPlain()));

        static List<T> Filled<T>(params Value[] values)
        {
            var vector = new Vector<T>();
            // Goes through push by name, because that is where script values are converted to T:
            // -1 wraps to the largest uint, undefined becomes NaN or null, and an object of
            // another class becomes null.
            vector.CallMember("push", values);
            return vector.L;
        }
    }

    [Fact]
    public void Vectors_grow_by_one_and_refuse_gaps()
    {
        var vector = new Vector<int>(3, isFixed: true);
        // Writing exactly at the end appends, even with isFixed set. Index 5 would then leave a
        // gap at 4 and is refused, while reading past the end through Rt only gives undefined.
        vector[3] = 7;
        Assert.Equal("RangeError: Error #2006: The supplied index is out of bounds.", ObjectTests.Caught(() => vector[5] = 1));
        Assert.Equal("RangeError: Error #2006: The supplied index is out of bounds.", ObjectTests.Caught(() => new Vector<int>().pop()));
        Assert.True(Rt.GetIndex(vector, 7).IsUndefined);
        Assert.Equal([0, 1, 2, 3], Rt.Keys(vector));

        vector["length"] = "2";
        vector["length"] = 4;
        // The 7 went when the length became 2, so growing again fills up with zeros.
        Assert.Equal([0, 0, 0, 0], vector.L);
        Assert.Equal(1, new Vector<double> { 1, double.NaN }.indexOf(double.NaN));
    }

    [Fact]
    public void Dictionaries_take_any_value_as_key()
    {
        var owner = new AsPlain();
        // Two function values with the same owner and name are still different keys.
        Value bound = new AsFunc(owner, "a"), again = new AsFunc(owner, "a");
        var map = new Dictionary { [1] = "one", [Value.Null] = "none", [bound] = "f", ["x"] = "text" };

        Assert.Equal("one", map[1.0]);
        // Numbers and texts are separate keys, so "1" does not find 1. A text key is found by
        // Rt.In but not by hasOwnProperty.
        Assert.True(map["1"].IsUndefined && map[again].IsUndefined && !map.hasOwnProperty("x") && Rt.In("x", map));
        Assert.Equal(("none", "f", "text"), (map[Value.Null].Text, map[bound].Text, map.GetMember("x").Text));
        Assert.Equal("""{"x":"text"}""", JSON.stringify(map));

        Assert.True(Rt.Delete(map, Value.Null) && !Rt.Delete(map, Value.Null));
        map[double.NaN] = 1;
        map[double.NaN] = 2;
        // NaN equals no key, not even itself, so the second write adds another entry and reading
        // finds neither. The first one appears where the deleted null key was, since its place is
        // used again.
        Assert.Equal("1 NaN function Function() {} x NaN", string.Join(' ', Rt.Keys(map)));
        Assert.True(map[double.NaN].IsUndefined);
    }
}
