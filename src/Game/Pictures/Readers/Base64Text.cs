using System.Buffers;

namespace Plumiver.Game;

/// <summary>Base64 as people and programs pass it on: broken into lines, with or without its padding.</summary>
static class Base64Text
{
    public const string TooLarge = "Слишком большое изображение в SVG";

    const int MostCharacters = 32 << 20;

    static readonly SearchValues<char> Alphabet = SearchValues.Create("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/");

    /// <summary>The bytes up to the first "="; bits that fill no last byte are dropped.</summary>
    public static byte[] Decode(ReadOnlySpan<char> text)
    {
        var digits = new char[text.Length + 3];
        int count = 0;
        foreach (char c in text)
            if (!char.IsWhiteSpace(c)) digits[count++] = c;
        if (count > MostCharacters) throw Throw.Error(TooLarge);

        if (digits.AsSpan(0, count).IndexOfAnyExcept(Alphabet) is >= 0 and var end)
            count = digits[end] == '=' ? end : throw Throw.Error("Неверный base64 в SVG");

        // filled up with zeros to whole groups of four, which the library takes whatever the spare bits are
        digits.AsSpan(count, 3).Fill('A');
        var bytes = Convert.FromBase64CharArray(digits, 0, (count + 3) / 4 * 4);
        Array.Resize(ref bytes, count * 3 / 4);
        return bytes;
    }
}
