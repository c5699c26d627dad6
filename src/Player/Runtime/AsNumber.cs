/*
 * Writes numbers as text for scripts: in another base, with fixed decimals, to a precision or with
 * an exponent. Dispatch picks the method by name. The three decimal methods turn the double into a
 * Digits value, round that as text, then lay it out through Plain or Scientific; values that
 * aren't finite go to Numbers.Text instead.
 */
using System.Globalization;

namespace Plumiver.Player;

/// <summary>What scripts can do with a number.</summary>
public static class AsNumber
{
    public const double MAX_VALUE = double.MaxValue, MIN_VALUE = double.Epsilon, NaN = double.NaN,
        POSITIVE_INFINITY = double.PositiveInfinity, NEGATIVE_INFINITY = double.NegativeInfinity;

    // more digits than a number has are only zeros
    const int MaxDigits = 99;

    /// <summary>Any base but ten writes the whole part only, as colours need it.</summary>
    public static string toString(double v, double radix = 10)
    {
        int r = Numbers.ToInt(radix);
        if (r is 10 or < 2 or > 36 || !double.IsFinite(v)) return Numbers.Text(v);

        string digits = "";
        // Int128, because the absolute value of the lowest long doesn't fit a long.
        var rest = Int128.Abs((long)v);
        do digits = "0123456789abcdefghijklmnopqrstuvwxyz"[(int)(rest % r)] + digits;
        while ((rest /= r) > 0);
        return (long)v < 0 ? "-" + digits : digits;
    }

    public static string toFixed(double v, double digits = 0)
    {
        if (!double.IsFinite(v)) return Numbers.Text(v);
        int n = Count(digits);
        // Fifteen digits hide the binary error: 1.005 is stored slightly lower, yet becomes
        // 100500000000000, so two decimals give 1.01.
        var d = Digits.Of(v, 15);
        return d.Round(d.Exponent + 1 + n).Plain(n);
    }

    public static string toPrecision(double v, double digits = 0)
    {
        if (!double.IsFinite(v)) return Numbers.Text(v);
        int n = Count(digits), p = n < 1 ? 15 : n;
        var d = Digits.Of(v, n > 15 ? 17 : 15).Round(p).WithoutZeros();
        // Decided after rounding, which can raise the exponent: 99.6 to 2 digits becomes 1 with
        // exponent 2 and is written 1E+02.
        return d.Exponent >= p || d.Exponent < -4 ? d.Scientific(2) : d.Plain(Math.Max(0, d.Text.Length - 1 - d.Exponent));
    }

    public static string toExponential(double v, double digits = 0)
    {
        if (!double.IsFinite(v)) return Numbers.Text(v).ToLowerInvariant();
        int n = Count(digits);
        // One digit stands before the point, so 1234 with n = 2 keeps three and gives 1.23e+003.
        var d = Digits.Of(v, n >= 15 ? 17 : 15).Round(n + 1);
        return (d with { Text = d.Text.PadRight(n + 1, '0') }).Scientific(3).ToLowerInvariant();
    }

    static int Count(double digits) => Math.Clamp(Numbers.ToInt(digits), 0, MaxDigits);

    /// <summary>Calls a method by name, on a number or a truth.</summary>
    public static Value Dispatch(Value value, string name, Value[] args)
    {
        double x = value.Number, digits = args.Length > 0 ? args[0].Number : 0;
        switch (name)
        {
            case "toString": return value.IsBool ? value.ToString() : toString(x, args.Length > 0 ? digits : 10);
            case "toFixed": return toFixed(x, digits);
            case "toPrecision": return toPrecision(x, digits);
            case "toExponential": return toExponential(x, digits);
            case "valueOf": return value;
        }
        Rt.Missing("Number." + name);
        return default;
    }

    /// <summary>Decimal digits, the first of which counts 10 to the power of <see cref="Exponent"/>.</summary>
    readonly record struct Digits(bool Negative, string Text, int Exponent)
    {
        public static Digits Of(double v, int count)
        {
            string text = Math.Abs(v).ToString("E" + (count - 1), CultureInfo.InvariantCulture);
            int e = text.IndexOf('E');
            int exponent = int.Parse(text.AsSpan(e + 1), CultureInfo.InvariantCulture);
            return new(v < 0, text[..e].Replace(".", ""), exponent);
        }

        /// <summary>Keeps so many digits; a five rounds up.</summary>
        public Digits Round(int count)
        {
            if (count >= Text.Length) return this;
            // A negative count means the number is below a tenth of the last place kept, as 0.0006
            // with two decimals, so it can't round up.
            bool up = count >= 0 && Text[count] >= '5';
            string kept = Text[..Math.Max(0, count)];
            // When only zeros are left the sign goes too: -0.001 with two decimals is 0.00.
            if (!up) return kept.Trim('0').Length > 0 ? this with { Text = kept } : new(false, "0", 0);

            int last = kept.Length - 1;
            while (last >= 0 && kept[last] == '9') last--;
            // All nines, or no digits kept, carry into a new first digit: 9.996 with two decimals
            // goes from 999 to 100 with exponent 1, which Plain pads to 10.00.
            return last < 0
                ? this with { Text = "1" + new string('0', Math.Max(0, kept.Length - 1)), Exponent = Exponent + 1 }
                : this with { Text = kept[..last] + (char)(kept[last] + 1) + new string('0', kept.Length - last - 1) };
        }

        public Digits WithoutZeros() => this with { Text = Text.TrimEnd('0') is { Length: > 0 } rest ? rest : "0" };

        public string Plain(int fraction)
        {
            // The zeros put in front include the one before the point: 5 with exponent -3 becomes
            // 0005, then 0.005. The fraction is only padded, not cut, so rounding must come first.
            string digits = Exponent < 0 ? new string('0', -Exponent) + Text : Text.PadRight(Exponent + 1, '0');
            int whole = Math.Max(Exponent, 0) + 1;
            string text = digits[..whole];
            if (fraction > 0) text += "." + digits[whole..].PadRight(fraction, '0');
            return Negative ? "-" + text : text;
        }

        public string Scientific(int exponentDigits)
        {
            string text = Text.Length > 1 ? Text[..1] + "." + Text[1..] : Text;
            string exponent = Math.Abs(Exponent).ToString("D" + exponentDigits, CultureInfo.InvariantCulture);
            return (Negative ? "-" : "") + text + (Exponent < 0 ? "E-" : "E+") + exponent;
        }
    }
}
