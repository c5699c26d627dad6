namespace Plumiver.Game;

/// <summary>The colours of the item that a picture stands in for. A mouth has only an outline.</summary>
readonly record struct ItemColours(uint? Main, uint? Second, uint Line)
{
    const int None = -1, LongestKey = 33;

    /// <summary>The text by which a stored picture remembers these colours.</summary>
    public string Key => WriteKey(stackalloc char[LongestKey]).ToString();

    /// <summary>Asked for every picture in every step, so it makes no string.</summary>
    public bool HasKey(string key) => WriteKey(stackalloc char[LongestKey]).SequenceEqual(key);

    Span<char> WriteKey(Span<char> text)
    {
        int length = 0;
        foreach (long colour in (ReadOnlySpan<long>)[(long?)Main ?? None, (long?)Second ?? None, Line])
        {
            colour.TryFormat(text[length..], out int written);
            length += written;
            text[length++] = '|';
        }
        return text[..(length - 1)];
    }
}
