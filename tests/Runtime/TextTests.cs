/*
 * Tests the text methods, regular expressions, JSON and XML that scripts use, through the same
 * calls that scripts make. Most cases pin down an edge: missing or undefined arguments, negative
 * and reversed positions, unmatched groups, malformed input. Errors are compared as text, which
 * ObjectTests.Caught answers. The tests share nothing but the constant Document, so they may run
 * in any order.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class TextTests
{
    /// <summary>
    /// The arguments are given as a JSON array. Negative positions count from the end for substr
    /// and slice: "abcdef" from -3 to -1 is "de". When the end lies before the start, substring
    /// swaps the two and slice answers "". A text as pattern replaces its first find alone and
    /// leaves "$$" as it is, unlike a RegExp.
    /// </summary>
    [Theory]
    [InlineData("abc", "charAt", "[3]", "")]
    [InlineData("abc", "charCodeAt", "[-1]", "NaN")]
    [InlineData("abcabc", "indexOf", """["c",4]""", "5")]
    [InlineData("abc", "indexOf", """["",3]""", "3")]
    [InlineData("abc", "indexOf", """["a",4]""", "-1")]
    [InlineData("abcabc", "lastIndexOf", """["bc"]""", "4")]
    [InlineData("abcabc", "lastIndexOf", """["bc",4]""", "1")]
    [InlineData("abc", "lastIndexOf", """[""]""", "3")]
    [InlineData("", "lastIndexOf", """["a"]""", "-1")]
    [InlineData("abcdef", "substr", "[-2]", "ef")]
    [InlineData("abcdef", "substr", "[1,0]", "")]
    [InlineData("abcdef", "substring", "[4,1]", "bcd")]
    [InlineData("abcdef", "slice", "[-3,-1]", "de")]
    [InlineData("abcdef", "slice", "[4,1]", "")]
    [InlineData("abc", "substring", "[1]", "bc")]
    [InlineData("ß", "toUpperCase", "[]", "ß")]
    [InlineData("a,b,,c", "split", """[","]""", "a|b||c")]
    [InlineData("abc", "split", """[""]""", "a|b|c")]
    [InlineData("abc", "split", "[]", "abc")]
    [InlineData("a,b,c", "split", """[",",2]""", "a|b")]
    [InlineData("aaa", "replace", """["a","[$&]"]""", "[a]aa")]
    [InlineData("aaa", "replace", """["a","$$"]""", "$$aa")]
    [InlineData("a.c", "search", """["."]""", "0")]
    [InlineData("abc", "match", """["z"]""", "null")]
    [InlineData("a", "concat", """[1,null]""", "a1null")]
    public void Methods_answer(string text, string method, string args, string answer)
    {
        var result = Rt.Call(text, method, [.. JSON.parse(args).As<AsArray>()!]);
        // Arrays are joined by "|", so an empty piece shows as two bars in a row. Anything else is
        // compared as text, null as "null".
        Assert.Equal(answer, result.As<AsArray>()?.join("|") ?? result.ToString());
    }

    /// <summary>
    /// An end passed as undefined counts as 0, while an end left out means the end of the text. So
    /// substring(1, undefined) becomes 1 to 0, swapped to 0 to 1, and answers "a", where
    /// substring(1) on the same text answers "bc".
    /// </summary>
    [Fact]
    public void An_end_given_as_undefined_counts_nothing()
    {
        Assert.Equal("a", Rt.Call("abc", "substring", 1, default));
        Assert.Equal("", Rt.Call("abc", "slice", 1, default));
        Assert.Equal("", Rt.Call("abc", "substr", 1, default));
        Assert.StartsWith("RangeError", ObjectTests.Caught(() => Rt.Call("abc", "indexOf")));
    }

    [Fact]
    public void A_global_expression_goes_on_where_it_stopped()
    {
        var digit = new RegExp(@"\d", "g");
        // The digits of "a1b2" lie at 1 and 3, so lastIndex goes to 2, then 4, and the failed
        // third try sets it back to 0. The tuple reads it after the test has run.
        Assert.Equal([(true, 2), (true, 4), (false, 0)], Enumerable.Range(0, 3).Select(_ => (digit.test("a1b2"), digit.lastIndex)));
        digit.lastIndex = -1;
        Assert.StartsWith("RangeError", ObjectTests.Caught(() => digit.test("a")));

        // Without "g" the position is neither used nor changed: the text has one letter, yet a
        // start of 7 does no harm.
        var first = new RegExp(@"\d") { lastIndex = 7 };
        Assert.True(first.test("1") && first.exec("1") != null && first.lastIndex == 7);
        Assert.Equal("1|2", AsString.match("a1b2", new RegExp(@"\d", "g"))!.join("|"));
    }

    [Fact]
    public void A_match_lists_its_groups()
    {
        var match = new RegExp("(a)|(b)", "gix").exec("B")!;
        // Three entries: the whole match and both groups. Group 1 took no part, so it is undefined
        // and joins as an empty text.
        Assert.Equal((3, "B,,B", 0, "B"), (match.Count, match.join(), match["index"].Int, match["input"].Text));
        Assert.True(match[1].IsUndefined);
    }

    /// <summary>
    /// With two groups, $10 is read as $1 and a 0, and $5 gives nothing. A single $ at the end
    /// stays, and $$ becomes one $, so the 1 behind it is plain text.
    /// </summary>
    [Theory]
    [InlineData("$2-$1", "cd-ab")]
    [InlineData("$5x$", "x$")]
    [InlineData("$$1$&", "$1ab cd")]
    [InlineData("$10", "ab0")]
    public void Templates_name_groups(string template, string text) =>
        Assert.Equal(text, AsString.replace("ab cd", new RegExp(@"(\w+) (\w+)"), template));

    [Fact]
    public void Functions_make_replacements()
    {
        List<string> calls = [];
        // The function gets the match, its groups, the position and the whole text: "2 2 3 x1y2"
        // is match 2, group 2, position 3. With a text as pattern there are no groups, hence one
        // value less.
        var f = new AsFunc(args => { calls.Add(string.Join(' ', args)); return "_"; });
        Assert.Equal("x_y_", AsString.replace("x1y2", new RegExp(@"(\d)", "g"), f));
        Assert.Equal("x_y2", AsString.replace("x1y2", "1", f));
        Assert.Equal(["1 1 1 x1y2", "2 2 3 x1y2", "1 1 x1y2"], calls);
    }

    /// <summary>
    /// A name given twice keeps its first place but takes the last value. What follows a complete
    /// value after a space is ignored, and -0 comes back as 0.
    /// </summary>
    [Theory]
    [InlineData("[1, 2.5, -0, 1e2, 2147483647]", "[1,2.5,0,100,2147483647]")]
    [InlineData("""{"a":1,"b":3,"a":2}""", """{"a":2,"b":3}""")]
    [InlineData("  7  trailing", "7")]
    [InlineData("""["\u0041\n\/\"é/"]""", """["A\n/\"é/"]""")]
    [InlineData("""[true,false,null,{},[]]""", """[true,false,null,{},[]]""")]
    public void Json_comes_back(string text, string again) => Assert.Equal(again, JSON.stringify(JSON.parse(text)));

    /// <summary>
    /// 1e999 is well formed but too large for a double, so it is refused instead of becoming
    /// Infinity.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("[1,]")]
    [InlineData("[1")]
    [InlineData("""{"a" """)]
    [InlineData("""{"a":1,}""")]
    [InlineData("{a:1}")]
    [InlineData("\"open")]
    [InlineData("""["\u00g1"]""")]
    [InlineData("1-2")]
    [InlineData("1e999")]
    public void Json_that_is_none_is_refused(string text) =>
        Assert.Equal("Error: Error #1132: The JSON parser encountered invalid input.", ObjectTests.Caught(() => JSON.parse(text)));

    [Fact]
    public void Json_skips_functions_and_unknown_members()
    {
        // NaN turns into null. In an object, undefined members and functions are left out; in an
        // array their places must stay, so they become null and {}.
        var thing = new AsPlain { ["a"] = double.NaN, ["b"] = default, ["c"] = new AsFunc(_ => default), ["d"] = "\u0001" };
        Assert.Equal("""{"a":null,"d":"\u0001"}""", JSON.stringify(thing));
        Assert.Equal("[null,{}]", JSON.stringify(new AsArray([default, new AsFunc(_ => default)])));
    }

    const string Document = "<a><b id='7'>hi<i>there</i></b>t<p:c xmlns:p='u'><b/></p:c><b/></a>";

    [Fact]
    public void A_document_is_walked_by_names()
    {
        PlainPlatform.Start();
        Value xml = new XML(Document);
        // Counts direct children alone: the b inside p:c is not among them, though the walk over
        // descendants below meets it.
        Assert.Equal(2, Rt.Call(xml["b"], "length"));
        // The text t is a child but no element, hence 4 against 3.
        Assert.Equal((3, 4), (xml.As<XML>()!.elements("*").length(), xml.As<XML>()!.children().length()));
        Assert.Equal("b i c b b", string.Join(' ', Rt.Values(Rt.Descend(xml, "*")).Select(e => Rt.Call(e, "localName"))));
        Assert.Equal("p:c", Rt.Call(xml["c"], "name"));
        Assert.Equal("7", Rt.Attr(xml["b"], "id").ToString());
        // An attribute that is missing equals the empty text.
        Assert.True(Rt.Attr(xml["b"], "id") == "7" && Rt.Attr(xml["c"], "id") == "");
        // An element without child elements would be the simple case, but here the text of i is
        // joined in as well: "hi" and "there".
        Assert.Equal("hithere", xml["b"]["0"].ToString());
        Assert.StartsWith("<a><b id=\"7\">", xml.ToString());
        // A list of two has no single name, so localName is undefined, as is an index past the
        // end.
        Assert.True(xml["b"]["5"].IsUndefined && Rt.Call(xml["b"], "localName").IsUndefined);
    }

    /// <summary>
    /// The third text is proper XML, but a document type is refused, so no entity gets expanded.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("plain words")]
    [InlineData("<!DOCTYPE a [<!ENTITY e 'x'>]><a>&e;</a>")]
    public void A_text_that_is_no_document_is_refused(string text) =>
        Assert.StartsWith("TypeError: Error #1090: XML parser failure: ", ObjectTests.Caught(() => new XML(text)));
}
