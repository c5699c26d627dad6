namespace Plumiver.Engine;

/// <summary>The answer of a file dialog.</summary>
/// <param name="Path">Null when the player chose nothing.</param>
/// <param name="Failure">Why no dialog could be shown; null when all went well.</param>
public readonly record struct FileChoice(string? Path, string? Failure = null);

/// <summary>What the desktop offers around the window.</summary>
public sealed class Shell
{
    internal Shell(Window window) => throw new NotImplementedException();

    public Log Log { get; } = null!;

    /// <summary>Name and version of the operating system.</summary>
    public string SystemName { get; } = "";

    /// <summary>Phones and tablets.</summary>
    public bool Mobile { get; }

    /// <summary>A folder of the program's own for what the player makes, created when missing.</summary>
    public string UserFolder { get; } = "";

    /// <summary>The folder of the program itself, with the files that came with it.</summary>
    public string ProgramFolder { get; } = "";

    /// <summary>Text on the clipboard; empty when there is none. Throws <see cref="IOException"/> when the system refuses.</summary>
    public string Clipboard { get; set; } = "";

    /// <summary>Opens a web address in the browser; false when the system has nothing for it.</summary>
    public bool OpenLink(string address) => throw new NotImplementedException();

    /// <summary>Asks for a file to read.</summary>
    /// <param name="extensions">As in "png", without a point; none allows every file.</param>
    /// <param name="done">Runs in a later frame, on the thread of the main loop.</param>
    public void ChooseFile(string title, IReadOnlyList<string> extensions, Action<FileChoice> done) => throw new NotImplementedException();

    /// <summary>Asks where to write a file.</summary>
    public void ChooseTarget(string title, string defaultName, IReadOnlyList<string> extensions, Action<FileChoice> done) =>
        throw new NotImplementedException();

    /// <summary>Decodes a PNG or JPEG; null when the bytes are neither, or the picture is larger than 200 million pixels.</summary>
    public static Picture? Decode(ReadOnlySpan<byte> file) => throw new NotImplementedException();
}
