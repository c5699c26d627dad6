/*
 * Turns texts into doubles, and doubles into texts or 32-bit integers. Parse settles blank,
 * hexadecimal and infinite texts and leaves decimals to TryRead; Text takes small whole numbers
 * from a table and leaves the others to Write; ToInt and ToUInt cast what is in range and leave
 * the rest to Wrap. Decimals are read and written in the invariant culture, so the player's locale
 * can't change them.
 */
using System.Globalization;

namespace Plumiver.Player;

/// <summary>How scripts read numbers from texts, write them, and cut them to whole ones.</summary>
public static class Numbers
{
    static readonly string[] small = [.. Enumerable.Range(0, 1024).Select(i => i.ToString(CultureInfo.InvariantCulture))];

    public static double Parse(string text)
    {
        var digits = text.AsSpan().Trim();
        // A blank text counts as 0; TryRead would refuse it and give NaN.
        if (digits.Length == 0) return 0;

        if (digits.Length >= 3 && digits[0] == '0' && digits[1] is 'x' or 'X')
        {
            // A double, so that many digits lose precision instead of overflowing: "0x1F" gives 1
            // * 16 + 15 = 31.
            double sum = 0;
            foreach (char c in digits[2..])
            {
                // Checked first, since Digit also takes letters beyond F.
                if (!char.IsAsciiHexDigit(c)) return double.NaN;
                sum = sum * 16 + Digit(c);
            }
            return sum;
        }

        if (digits is "Infinity" or "+Infinity") return double.PositiveInfinity;
        if (digits is "-Infinity") return double.NegativeInfinity;
        return TryRead(digits, out double number) ? number : double.NaN;
    }

    /// <summary>A decimal number and nothing else; one too large for a double is none.</summary>
    public static bool TryRead(ReadOnlySpan<char> digits, out double number)
    {
        const NumberStyles Style = NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint | NumberStyles.AllowExponent;
        return double.TryParse(digits, Style, CultureInfo.InvariantCulture, out number) && double.IsFinite(number);
    }

    /// <summary>What a digit counts in bases up to 36; 99 for anything else.</summary>
    public static int Digit(char c) => c switch
    {
        >= '0' and <= '9' => c - '0',
        >= 'a' and <= 'z' => c - 'a' + 10,
        >= 'A' and <= 'Z' => c - 'A' + 10,
        _ => 99,
    };

    public static string Text(double number) =>
        number is >= 0 and < 1024 && number == (int)number ? small[(int)number] : Write(number);

    static string Write(double number)
    {
        // Below 1e15 the cast to long is exact; 1e15 itself goes on to be written as "1e+15".
        if (Math.Floor(number) == number && Math.Abs(number) < 1e15)
            return ((long)number).ToString(CultureInfo.InvariantCulture);
        if (double.IsNaN(number)) return "NaN";
        if (double.IsInfinity(number)) return number > 0 ? "Infinity" : "-Infinity";

        // fifteen digits are what people typed; seventeen are needed where fifteen don't read back
        string short15 = number.ToString("G15", CultureInfo.InvariantCulture);
        // 0.1 + 0.2 reads back differently from "0.3", so it becomes "0.30000000000000004".
        string text = double.Parse(short15, CultureInfo.InvariantCulture) == number
            ? short15 : number.ToString("G17", CultureInfo.InvariantCulture);
        return text.Replace('E', 'e');
    }

    /// <summary>
    /// Out of range it keeps the low 32 bits: 4294967295 gives -1.
    /// </summary>
    public static int ToInt(double number) =>
        number is >= int.MinValue and <= int.MaxValue ? (int)number : unchecked((int)Wrap(number));

    public static uint ToUInt(double number) =>
        number is >= 0 and <= uint.MaxValue ? (uint)number : Wrap(number);

    static uint Wrap(double number)
    {
        if (!double.IsFinite(number)) return 0;
        // The remainder has the sign of the number, so -1 needs 4294967296 added and becomes
        // 4294967295.
        double rest = Math.Truncate(number) % 4294967296.0;
        return (uint)(rest < 0 ? rest + 4294967296.0 : rest);
    }
}
