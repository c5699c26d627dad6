/*
 * Gives scripts their text methods, counting in UTF-16 units. Dispatch finds the method by name
 * and fills in missing arguments, or throws where one is required. Places go through Numbers.ToInt
 * and are then checked or brought into range, so one outside the text gives an empty or failed
 * result rather than an exception. Patterns are matched by the Rx of a RegExp.
 */
namespace Plumiver.Player;

/// <summary>
/// What scripts can do with a text. Places are Numbers, cut to whole ones; a missing argument stands for the end,
/// one given as undefined for 0.
/// </summary>
public static class AsString
{
    /// <summary>
    /// No text is longer than this, so Math.Min with the length turns it into the real end.
    /// </summary>
    const double End = int.MaxValue;

    public static int length(string s) => s.Length;
    public static string charAt(string s, double i = 0) => At(s, i) is { } c ? c.ToString() : "";
    public static double charCodeAt(string s, double i = 0) => At(s, i) ?? double.NaN;

    static char? At(string s, double place)
    {
        int i = Numbers.ToInt(place);
        // As uint a negative place becomes a huge one, so a single comparison covers both ends.
        return (uint)i < (uint)s.Length ? s[i] : null;
    }

    public static int indexOf(string s, string? part, double from = 0)
    {
        int start = Math.Max(0, Numbers.ToInt(from));
        // IndexOf throws for a start past the length; a start equal to it is allowed and finds
        // only an empty part.
        return start > s.Length ? -1 : s.IndexOf(part ?? "null", start, StringComparison.Ordinal);
    }

    /// <summary>The last place where the part ends at or before <paramref name="from"/>.</summary>
    public static int lastIndexOf(string s, string? part, double from = End)
    {
        part ??= "null";
        if (s.Length == 0) return part.Length == 0 ? 0 : -1;
        int last = Math.Min(Numbers.ToInt(from), s.Length - 1);
        // The search runs backwards, and a find must lie wholly within the places up to last:
        // "abc" in "abcabc" gives 3 from 5, but 0 from 4.
        return last < 0 ? -1 : s.LastIndexOf(part, last, StringComparison.Ordinal);
    }

    public static string substr(string s, double start = 0, double count = End)
    {
        int from = FromEnd(s, start);
        if (from >= s.Length) return "";
        // Cut to what is left, so that Substring can't overrun: "hello" from -3 with a count of 2
        // gives "ll".
        int taken = Numbers.ToInt(Math.Min(count, s.Length - from));
        return taken > 0 ? s.Substring(from, taken) : "";
    }

    public static string substring(string s, double start = 0, double end = End)
    {
        int a = Math.Clamp(Numbers.ToInt(start), 0, s.Length), b = Math.Clamp(Numbers.ToInt(Math.Min(end, s.Length)), 0, s.Length);
        // Ends in the wrong order are swapped: 3 and 1 on "hello" give "el", where slice gives "".
        return s[Math.Min(a, b)..Math.Max(a, b)];
    }

    public static string slice(string s, double start = 0, double end = End)
    {
        int a = FromEnd(s, start), b = Math.Min(FromEnd(s, Math.Min(end, s.Length)), s.Length);
        return a < b ? s[a..b] : "";
    }

    /// <summary>
    /// A negative place counts back from the end: in a text of 5, -3 becomes 2 and -9 becomes 0.
    /// There is no upper limit, so callers must check for places past the end.
    /// </summary>
    static int FromEnd(string s, double place)
    {
        int i = Numbers.ToInt(place);
        return i < 0 ? Math.Max(0, s.Length + i) : i;
    }

    public static string toLowerCase(string s) => s.ToLowerInvariant();
    public static string toUpperCase(string s) => s.ToUpperInvariant();
    public static string concat(string s, params Value[] more) => s + string.Concat(more);
    public static string fromCharCode(params Value[] units) => string.Concat(units.Select(u => (char)u.Int));

    public static AsArray split(string s, Value separator = default, double limit = uint.MaxValue)
    {
        // An empty separator gives one piece for each char, and so none for an empty text.
        string[] pieces =
            separator.IsNothing ? [s]
            : separator.Is(out RegExp? pattern) ? pattern.Rx.Split(s)
            : separator.ToString() is { Length: > 0 } text ? s.Split(text)
            : [.. s.Select(c => c.ToString())];
        // The negation matters for a limit of NaN: comparing with it is false, so all pieces stay.
        // A limit of 0 keeps none.
        return new([.. pieces.TakeWhile((_, i) => !(i >= limit))]);
    }

    /// <summary>Replaces the first find of a text, or what a regular expression matches, by a text or a function's answers.</summary>
    public static string replace(string s, Value pattern, Value replacement)
    {
        var function = replacement.As<AsFunc>();
        string template = replacement.ToString();

        if (pattern.Is(out RegExp? expression))
            return expression.Rx.Replace(s, match => function == null ? RegExp.Expand(match, template)
                : function.Invoke([.. match.Groups.Values.Select(g => (Value)g.Value), match.Index, s]).ToString(), expression.global ? -1 : 1);

        string found = pattern.ToString();
        int at = s.IndexOf(found, StringComparison.Ordinal);
        if (at < 0) return s;
        // In a plain template only $& is filled in. An empty pattern is found at 0, so the new
        // text goes in front.
        string text = function == null ? template.Replace("$&", found) : function.Invoke(found, at, s).ToString();
        return string.Concat(s.AsSpan(0, at), text, s.AsSpan(at + found.Length));
    }

    /// <summary>All matches of a global expression, else the first with its groups; null when there is none.</summary>
    public static AsArray? match(string s, Value pattern)
    {
        var expression = Expression(pattern);
        if (!expression.global) return expression.exec(s);
        var all = expression.Rx.Matches(s);
        return all.Count > 0 ? new([.. all.Select(m => (Value)m.Value)]) : null;
    }

    public static int search(string s, Value pattern) => Expression(pattern).Rx.Match(s) is { Success: true } match ? match.Index : -1;

    /// <summary>
    /// A text is read as an expression here, so its special characters count, while split and
    /// replace take a text literally.
    /// </summary>
    static RegExp Expression(Value pattern) => pattern.As<RegExp>() ?? new RegExp(pattern.ToString());

    /// <summary>Calls a method by name.</summary>
    public static Value Dispatch(string s, string name, Value[] args)
    {
        double Number(int i, double missing) => i < args.Length ? args[i].Number : missing;
        // Throws only when the argument is left out; one given as undefined still passes.
        Value Needed(int i) => i < args.Length ? args[i] : throw Throw.OutOfBounds();

        switch (name)
        {
            case "charAt": return charAt(s, Number(0, 0));
            case "charCodeAt": return charCodeAt(s, Number(0, 0));
            case "indexOf": return indexOf(s, Needed(0).ToString(), Number(1, 0));
            case "lastIndexOf": return lastIndexOf(s, Needed(0).ToString(), Number(1, End));
            case "substr": return substr(s, Number(0, 0), Number(1, End));
            case "substring": return substring(s, Number(0, 0), Number(1, End));
            case "slice": return slice(s, Number(0, 0), Number(1, End));
            case "concat": return concat(s, args);
            case "split": return split(s, args.At(0), Number(1, uint.MaxValue));
            case "replace": return replace(s, Needed(0), Needed(1));
            case "match": return match(s, Needed(0));
            case "search": return search(s, Needed(0));
            case "toLowerCase" or "toLocaleLowerCase": return toLowerCase(s);
            case "toUpperCase" or "toLocaleUpperCase": return toUpperCase(s);
            case "toString" or "valueOf": return s;
        }
        Rt.Missing("String." + name);
        return default;
    }
}
