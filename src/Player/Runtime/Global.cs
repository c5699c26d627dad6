/*
 * Provides the global functions of scripts, for numbers, addresses, class names and output. Most
 * pass straight on to Platform, Rt or .NET. The number readers take the longest valid start of a
 * text and give NaN when there is none, and the three encoders share Encode and differ only in the
 * characters they keep.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace Plumiver.Player;

/// <summary>The functions that scripts call without an owner.</summary>
public static partial class Global
{
    /// <summary>Milliseconds since the game began, with fractions.</summary>
    public static double getTimer() => Platform.Current.Milliseconds;
    public static void trace(params Value[] values) => Platform.Log(string.Join(' ', values));
    public static bool isNaN(double x) => double.IsNaN(x);
    public static bool isFinite(double x) => double.IsFinite(x);

    /// <summary>Reads digits as far as they go; "0x" opens a hexadecimal number.</summary>
    public static double parseInt(Value value, double radix = 0)
    {
        var text = value.ToString().AsSpan().Trim();
        bool negative = text.StartsWith('-');
        if (negative || text.StartsWith('+')) text = text[1..];

        int r = Numbers.ToInt(radix);
        // With radix 10, the prefix is no prefix: "0x1F" then reads as 0 and stops at the x.
        if (r is 0 or 16 && text.StartsWith("0x", StringComparison.OrdinalIgnoreCase))
        {
            text = text[2..];
            r = 16;
        }
        if (r == 0) r = 10;

        // A double, so a long row of digits loses precision instead of overflowing.
        double sum = 0;
        int read = 0;
        for (; read < text.Length && Numbers.Digit(text[read]) < r; read++) sum = sum * r + Numbers.Digit(text[read]);
        // "-0x1F" loses its sign and prefix, then sums 1 * 16 + 15 = 31 and gives -31.
        return read == 0 ? double.NaN : negative ? -sum : sum;
    }

    public static double parseFloat(Value value) =>
        FloatStart().Match(value.ToString()) is { Success: true } number ? Numbers.Parse(number.Value) : double.NaN;

    /// <summary>
    /// The exponent counts only when it has digits, so "1em" matches just "1".
    /// </summary>
    [GeneratedRegex(@"^\s*[+-]?(?:(?:[0-9]+\.?[0-9]*|\.[0-9]+)(?:[eE][+-]?[0-9]+)?|Infinity)")]
    private static partial Regex FloatStart();

    /// <summary>
    /// Only encodeURI keeps the reserved ones, which hold an address together; encodeURIComponent
    /// turns "a/b" into "a%2Fb".
    /// </summary>
    const string Unreserved = "-._~", Reserved = ":/?#[]@!$&'()*+,;=";

    public static string escape(Value value) => Encode(value.ToString(), Unreserved);
    public static string encodeURIComponent(Value value) => Encode(value.ToString(), Unreserved);
    public static string encodeURI(Value value) => Encode(value.ToString(), Unreserved + Reserved);
    public static string unescape(Value value) => Uri.UnescapeDataString(value.ToString());
    public static string decodeURIComponent(Value value) => Uri.UnescapeDataString(value.ToString());

    static string Encode(string text, string kept)
    {
        var encoded = new StringBuilder();
        // Works on UTF-8 bytes, so "é" becomes "%C3%A9".
        foreach (byte unit in Encoding.UTF8.GetBytes(text))
            if (char.IsAsciiLetterOrDigit((char)unit) || kept.Contains((char)unit)) encoded.Append((char)unit);
            else encoded.Append($"%{unit:X2}");
        return encoded.ToString();
    }

    public static string getQualifiedClassName(Value value) => Rt.QualifiedName(value);
    public static string getQualifiedSuperclassName(Value value) => "flash.display::MovieClip";

    /// <summary>
    /// The second try turns "flash.display::Sprite" into "flash.display.Sprite".
    /// </summary>
    public static AsClass getDefinitionByName(string name) =>
        Rt.FindClass(name) ?? Rt.FindClass(name.Replace("::", ".")) ?? throw Throw.ReferenceError($"Error #1065: Variable {name} is not defined.");

    /// <summary>Opens a link with the system's own program for it.</summary>
    public static void navigateToURL(Value request, string? window = null) => Platform.Current.OpenUrl(Rt.Get(request, "url").ToString());
}
