namespace Plumiver.Player;

/// <summary>The key codes that scripts know. Letters and digits have those of their capital characters.</summary>
public static class KeyCode
{
    public const uint Backspace = 8, Tab = 9, Enter = 13, Shift = 16, Control = 17, Alt = 18, Escape = 27, Space = 32,
        End = 35, Home = 36, Left = 37, Up = 38, Right = 39, Down = 40, Delete = 46,
        A = 65, C = 67, V = 86, X = 88, F1 = 112;

    /// <summary>
    /// The code of a punctuation key, by the character it types without Shift, or 0. They have codes of their own, since
    /// those of "." and "'" as characters belong to Delete and Right.
    /// </summary>
    public static uint OfPunctuation(char c) => c switch
    {
        ';' => 186,
        '=' => 187,
        ',' => 188,
        '-' => 189,
        '.' => 190,
        '/' => 191,
        '`' => 192,
        '[' => 219,
        '\\' => 220,
        ']' => 221,
        '\'' => 222,
        _ => 0,
    };
}
