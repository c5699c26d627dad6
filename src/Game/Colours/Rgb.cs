namespace Plumiver.Game;

/// <summary>Colours as numbers 0xRRGGBB, and the texts in which characters, saves and players write them.</summary>
static class Rgb
{
    public const uint Black = 0, White = 0xFFFFFF;

    /// <summary>Six capital digits, or more for a number that is no colour.</summary>
    public static string Hex(uint colour) => $"{colour:X6}";

    /// <summary>The form that is saved.</summary>
    public static string Code(uint colour) => $"0x{colour:X6}";

    /// <summary>The same for a fill, where plain black would mean "no colour".</summary>
    public static string FillCode(uint colour) => Code(colour == Black ? 0x010101 : colour);

    /// <summary>Reads a saved colour as far as it has digits.</summary>
    public static uint Parse(string? text, uint fallback = Black)
    {
        if (text is null or "" or "undefined") return fallback;

        // the usual form, read in every step, without a new string
        if (text is ['0', 'x', _, _, _, _, _, _] && uint.TryParse(text.AsSpan(2), HexDigits, null, out uint usual)) return usual;

        Value number = Global.parseInt(text.Replace("0x", "").Replace("0X", "").Replace("#", ""), 16);
        return double.IsNaN(number.Number) ? fallback : number.UInt;
    }

    /// <summary>What a player has typed, without blanks around it and without "#" or "0x".</summary>
    public static string Digits(string? typed)
    {
        string text = (typed ?? "").Trim();
        return text.StartsWith('#') ? text[1..] : text.StartsWith("0x", StringComparison.OrdinalIgnoreCase) ? text[2..] : text;
    }

    /// <summary>The colour of a typed code of six digits, or of three that each stand twice; null for any other text.</summary>
    public static uint? Typed(string? typed)
    {
        string digits = Digits(typed);
        if (digits.Length == 3) digits = string.Concat(digits.Select(digit => $"{digit}{digit}"));
        return digits.Length == 6 && digits.All(char.IsAsciiHexDigit) ? uint.Parse(digits, HexDigits) : null;
    }

    public static (uint Red, uint Green, uint Blue) Channels(uint colour) => (colour >> 16 & 255, colour >> 8 & 255, colour & 255);

    /// <summary>Whether dark letters read better on it than white ones.</summary>
    public static bool IsLight(uint colour)
    {
        var (red, green, blue) = Channels(colour);
        return 0.299 * red + 0.587 * green + 0.114 * blue > 150;
    }

    const System.Globalization.NumberStyles HexDigits = System.Globalization.NumberStyles.AllowHexSpecifier;
}

/// <summary>A colour by hue in degrees, and by saturation and value from 0 to 1.</summary>
readonly record struct Hsv(double Hue, double Saturation, double Value)
{
    const double Faint = 0.0001;

    public static Hsv Of(uint colour)
    {
        var channels = Rgb.Channels(colour);
        double red = channels.Red / 255.0, green = channels.Green / 255.0, blue = channels.Blue / 255.0;
        double max = Math.Max(red, Math.Max(green, blue)), chroma = max - Math.Min(red, Math.Min(green, blue));
        double sixths = chroma <= Faint ? 0
            : max == red ? (green - blue) / chroma
            : max == green ? (blue - red) / chroma + 2
            : (red - green) / chroma + 4;
        return new(Wrap(sixths * 60), max > Faint ? chroma / max : 0, max);
    }

    /// <summary>The same direction from 0 up to 360 degrees.</summary>
    public static double Wrap(double hue) => (hue % 360 + 360) % 360;

    /// <summary>Channels are cut, not rounded: a colour that went through <see cref="Of"/> may come back a step darker.</summary>
    public uint ToRgb()
    {
        double hue = Wrap(Hue), value = Math.Clamp(Value, 0, 1), chroma = Math.Clamp(Saturation, 0, 1) * value;
        double second = chroma * (1 - Math.Abs(hue / 60 % 2 - 1)), least = value - chroma;
        var (red, green, blue) = hue switch
        {
            < 60 => (chroma, second, 0),
            < 120 => (second, chroma, 0),
            < 180 => (0, chroma, second),
            < 240 => (0, second, chroma),
            < 300 => (second, 0, chroma),
            _ => (chroma, 0.0, second),
        };
        return Channel(red) << 16 | Channel(green) << 8 | Channel(blue);

        uint Channel(double share) => (uint)((least + share) * 255);
    }
}
