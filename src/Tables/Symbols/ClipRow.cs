using System.Globalization;

namespace Plumiver.Tables;

/// <summary>What a clip without code holds, and what it does on which frame.</summary>
sealed record ClipRow(string Name, ChildRow[] Children, FrameRow[] Frames)
{
    public static ClipRow Parse(string line)
    {
        string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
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

/// <summary>What a scripted frame does. The last four reach outside their clip.</summary>
enum FrameAction { Stop, GoToAndStop, GoToAndPlay, CloseParent, LeaveTitle, EndOpening, MoveBunny }

/// <summary>A scripted frame.</summary>
/// <param name="Target">The frame or label that the action goes to, or null.</param>
sealed record FrameRow(int Frame, FrameAction Action = FrameAction.Stop, string? Target = null)
{
    public string Script { get; } = $"frame{Frame}";

    public static FrameRow Parse(string word)
    {
        string[] parts = word.Split(['!', '>'], StringSplitOptions.RemoveEmptyEntries);
        bool jumps = word.Contains('>');
        var action =
            word.Contains('!') ? Enum.Parse<FrameAction>(parts[1], ignoreCase: true)
            : word.Contains(">>") ? FrameAction.GoToAndPlay
            : jumps ? FrameAction.GoToAndStop
            : FrameAction.Stop;
        return new(int.Parse(parts[0], CultureInfo.InvariantCulture), action, jumps ? parts[^1] : null);
    }
}
