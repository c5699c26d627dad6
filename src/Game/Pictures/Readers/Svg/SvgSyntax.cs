/*
 * Turns the text of SVG attributes and style declarations into numbers, colours, name and value
 * pairs, and matrices, keeping no state between calls. NumberLength finds where a number ends and
 * TakeNumber cuts the next one off the text; Number, NumbersIn and, through them, Opacity and
 * Transform build on these two. Reading is lenient: a missing number gives the fallback and an
 * unknown transform does nothing, but an unknown colour name throws a script error.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Plumiver.Game;

/// <summary>The small languages within SVG attributes: numbers, colours, declarations and transforms.</summary>
static class SvgSyntax
{
    const double Degree = Math.PI / 180;

    // a backtracking search would try a long word again from each of its letters
    static readonly Regex Functions = new(@"[a-zA-Z]+\s*\([^)]*\)", RegexOptions.NonBacktracking);
    /// <summary>
    /// The percent sign is part of the match, because Channel needs it to choose the scale.
    /// </summary>
    static readonly Regex Channels = new(@"[-+]?[0-9.]+%?", RegexOptions.NonBacktracking);

    static readonly IReadOnlyDictionary<string, uint> NamedColours = new Dictionary<string, uint>
    {
        ["black"] = 0x000000, ["white"] = 0xFFFFFF, ["red"] = 0xFF0000, ["green"] = 0x008000, ["blue"] = 0x0000FF,
        ["yellow"] = 0xFFFF00, ["gray"] = 0x808080, ["grey"] = 0x808080, ["silver"] = 0xC0C0C0, ["orange"] = 0xFFA500,
        ["purple"] = 0x800080, ["pink"] = 0xFFC0CB, ["transparent"] = 0x000000,
    };

    /// <summary>The length of the number that a text begins with; 0 when it begins with none.</summary>
    public static int NumberLength(ReadOnlySpan<char> text)
    {
        int start = text is ['+' or '-', ..] ? 1 : 0, end = SkipDigits(text, start), digits = end - start;
        if (text[end..] is ['.', ..])
        {
            end = SkipDigits(text, end + 1);
            // The point is no digit: "-1.25" has start 1 and end 5, which leaves 3 digits. ".5"
            // has one and is a number too.
            digits = end - start - 1;
        }
        // A sign or a point alone, as in "-" or "-.", is no number.
        if (digits == 0) return 0;
        if (text[end..] is not ['e' or 'E', .. var exponent]) return end;

        // An "e" belongs to the number only if digits follow it: "2e3" has length 3, but "2em" has
        // length 1 and leaves the unit behind.
        int from = end + (exponent is ['+' or '-', ..] ? 2 : 1), to = SkipDigits(text, from);
        return to > from ? to : end;

        static int SkipDigits(ReadOnlySpan<char> text, int at)
        {
            while (at < text.Length && char.IsAsciiDigit(text[at])) at++;
            return at;
        }
    }

    /// <summary>Takes the next number off a text. All else, units and percent signs too, only stands between numbers.</summary>
    public static double? TakeNumber(ref ReadOnlySpan<char> text)
    {
        // Dropping one character at a time takes 10 and then 20 from "10px 20". When no number is
        // left, the caller's text ends up empty.
        for (; !text.IsEmpty; text = text[1..])
            if (NumberLength(text) is > 0 and var length)
            {
                // The invariant culture keeps the point as decimal separator whatever the player's
                // system uses.
                double number = double.Parse(text[..length], NumberStyles.Float, CultureInfo.InvariantCulture);
                text = text[length..];
                return number;
            }
        return null;
    }

    /// <summary>
    /// The text is a copy of the caller's span, so taking a number here doesn't move the caller on.
    /// </summary>
    public static double Number(ReadOnlySpan<char> text, double fallback = 0) => TakeNumber(ref text) ?? fallback;

    public static List<double> NumbersIn(ReadOnlySpan<char> text)
    {
        List<double> numbers = [];
        while (TakeNumber(ref text) is { } number) numbers.Add(number);
        return numbers;
    }

    /// <summary>An opacity, from 0 to 1.</summary>
    public static double Opacity(string? text) => Math.Clamp(Number(text, 1) / (text?.EndsWith('%') == true ? 100 : 1), 0, 1);

    /// <summary>A colour without its alpha.</summary>
    public static uint Colour(string text)
    {
        // The names in the table and the prefix "rgb" are in lower case, so "Red" and "RGB(...)"
        // are found as well.
        text = text.ToLowerInvariant();
        if (text is ['#', .. var digits])
        {
            // Short form: "f80" becomes "ff8800".
            if (digits is [var r, var g, var b]) digits = $"{r}{r}{g}{g}{b}{b}";
            // Each digit adds four bits. Only six are taken, so the alpha in "#11223344" is
            // dropped, and reading stops at the first character that is no hex digit.
            return digits.Take(6).TakeWhile(char.IsAsciiHexDigit).Aggregate(0u, (colour, digit) => colour << 4 | (uint)Numbers.Digit(digit));
        }

        // A fourth number, the alpha of "rgba", is ignored. With fewer than three the text goes on
        // to the names, where it isn't found and throws.
        if (text.StartsWith("rgb") && Channels.Matches(text).Take(3).Select(Channel).ToArray() is [var red, var green, var blue])
            return red << 16 | green << 8 | blue;
        return NamedColours.TryGetValue(text, out uint named) ? named : throw Throw.Error("SVG: неизвестный цвет " + text);

        // "100%" and "255" both give 255; Byte rounds and keeps values beyond the range at its
        // ends.
        static uint Channel(Match match) => Byte(Numbers.Parse(match.Value.TrimEnd('%')) * (match.Value.EndsWith('%') ? 2.55 : 1));
    }

    /// <summary>Rounds to a whole number from 0 to 255.</summary>
    public static uint Byte(double value) => value > 0 ? (uint)Math.Min(255, value + 0.5) : 0;

    /// <summary>The names and values in "fill: red; stroke: blue".</summary>
    public static IEnumerable<(string Name, string Value)> Declarations(string text)
    {
        const string Important = "!important";
        foreach (string declaration in text.Split(';'))
        {
            int colon = declaration.IndexOf(':');
            // Passes over the empty piece after a last semicolon, and pieces without a colon or a
            // name.
            if (colon <= 0) continue;

            string value = declaration[(colon + 1)..].Trim();
            // The mark is only cut off and gives no precedence: "red !important" is read as "red".
            yield return (declaration[..colon].Trim(), value.EndsWith(Important) ? value[..^Important.Length].TrimEnd() : value);
        }
    }

    public static bool IsReference(string text) => text.StartsWith("url(");

    /// <summary>The name in "url(#name)".</summary>
    public static string Target(string reference) =>
        (IsReference(reference) ? reference[4..] : reference).Trim(' ', '\t', '\r', '\n', '\'', '"', '#', ')');

    /// <summary>A list of transforms, of which the last acts first. What can't be read has no effect.</summary>
    public static Matrix Transform(string text)
    {
        var whole = new Matrix();
        if (text == "") return whole;

        foreach (var match in Functions.EnumerateMatches(text))
        {
            var call = text.AsSpan(match.Index, match.Length);
            int bracket = call.IndexOf('(');
            var first = Function(call[..bracket].TrimEnd(), NumbersIn(call[bracket..]));
            // concat adds a transform that acts afterwards, so each function read acts before
            // those to its left. "translate(10) scale(2)" takes x = 1 to 2 and then to 12.
            first.concat(whole);
            whole = first;
        }
        return whole;
    }

    /// <summary>
    /// The count of numbers chooses the form: "translate" with one leaves y alone, "scale" with one
    /// applies it to both axes. "matrix" needs exactly six, while the others ignore numbers beyond
    /// those they use. Anything else becomes a matrix without effect.
    /// </summary>
    static Matrix Function(ReadOnlySpan<char> name, List<double> numbers) => (name.ToString(), numbers) switch
    {
        ("matrix", [var a, var b, var c, var d, var x, var y]) => new(a, b, c, d, x, y),
        ("translate", [var x]) => new(tx: x),
        ("translate", [var x, var y, ..]) => new(tx: x, ty: y),
        ("scale", [var both]) => new(a: both, d: both),
        ("scale", [var x, var y, ..]) => new(a: x, d: y),
        ("rotate", [var degrees, var x, var y, ..]) => Rotation(degrees, x, y),
        ("rotate", [var degrees, ..]) => Rotation(degrees, 0, 0),
        ("skewX", [var degrees, ..]) => new(c: Math.Tan(degrees * Degree)),
        ("skewY", [var degrees, ..]) => new(b: Math.Tan(degrees * Degree)),
        _ => new(),
    };

    /// <summary>
    /// Moves the fixed point to the origin, turns, and moves it back. With 90 degrees about (10,
    /// 0), the point (20, 0) goes to (10, 0), then (0, 10), then (10, 10).
    /// </summary>
    static Matrix Rotation(double degrees, double x, double y)
    {
        var turn = new Matrix(tx: -x, ty: -y);
        turn.rotate(degrees * Degree);
        turn.translate(x, y);
        return turn;
    }
}
