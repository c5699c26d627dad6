namespace Plumiver.Player;

public static class ClipboardFormats
{
    public const string TEXT_FORMAT = "air:text";
}

/// <summary>The system's clipboard, of which scripts see the text.</summary>
public sealed class Clipboard
{
    public static readonly Clipboard generalClipboard = new();

    Clipboard() { }

    /// <summary>The text on the clipboard; null for any other format.</summary>
    public string? getData(string format) =>
        format == ClipboardFormats.TEXT_FORMAT ? World.Current.Platform?.GetClipboard() : null;

    public bool setData(string format, Value data) =>
        format == ClipboardFormats.TEXT_FORMAT && World.Current.Platform?.SetClipboard(data.ToString()) == true;
}
