using System.Globalization;

namespace Plumiver.Game;

/// <summary>What a clip without code holds, and what it does on which frame.</summary>
sealed record ClipRow(string Name, ChildRow[] Children, FrameRow[] Frames)
{
    public static ClipRow Parse(string line)
    {
        string[] words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        return new(words[0],
            [.. words[1..].Where(w => !char.IsDigit(w[0])).Select(ChildRow.Parse)],
            [.. words[1..].Where(w => char.IsDigit(w[0])).Select(FrameRow.Parse)]);
    }
}

/// <summary>A named child: a clip, or a text field.</summary>
readonly record struct ChildRow(string Name, bool IsText)
{
    public static ChildRow Parse(string word) => word.Split(':') is [var name, "text"] ? new(name, true) : new(word, false);
}

/// <summary>A scripted frame: it stops there, unless it goes to another.</summary>
/// <param name="Target">The frame or label to go to, or null.</param>
/// <param name="Plays">Whether it plays on from there.</param>
/// <param name="Action">The name of something more to do, or null.</param>
readonly record struct FrameRow(int Frame, string? Target = null, bool Plays = false, string? Action = null)
{
    public static FrameRow Parse(string word)
    {
        int digits = word.TakeWhile(char.IsDigit).Count();
        int frame = int.Parse(word[..digits], CultureInfo.InvariantCulture);
        string rest = word[digits..];
        if (rest.StartsWith(">>")) return new(frame, rest[2..], Plays: true);
        if (rest.StartsWith('>')) return new(frame, rest[1..]);
        return rest.StartsWith('!') ? new(frame, Action: rest[1..]) : new(frame);
    }

    public string Script => $"frame{Frame}";
}
