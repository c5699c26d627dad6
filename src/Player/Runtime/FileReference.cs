using System.Text;

namespace Plumiver.Player;

/// <summary>A file that the player picks: <c>browse</c> then <c>load</c>, or <c>save</c>. Answers come as events in a later step.</summary>
[Script]
public partial class FileReference : EventDispatcher
{
    string? picked;

    /// <summary>What <c>load</c> has read.</summary>
    public Value data = Value.Null;

    /// <summary>Answers the next dialog in advance, for whoever plays the game by command.</summary>
    public static string? NextPick
    {
        get => World.Current.NextPick;
        set => World.Current.NextPick = value;
    }

    public string? name => Path.GetFileName(picked);
    public string? type => Path.GetExtension(picked);
    public string? extension => type is { Length: > 1 } dotted ? dotted[1..] : null;
    public double size => Disk.Exists(picked) ? new FileInfo(picked).Length : 0;

    public bool browse(AsArray? typeFilter = null)
    {
        if (TakeNextPick() is { } path)
        {
            Picked(path);
            return true;
        }

        var extensions = (typeFilter ?? []).Select(f => f.As<FileFilter>()).Where(f => f != null)
            .SelectMany(f => f!.extension!.Split(';')).Select(e => e.Trim().TrimStart('*', '.')).Distinct();
        Platform.Current.BrowseFile("", [.. extensions], Picked);
        return true;
    }

    static string? TakeNextPick()
    {
        string? path = NextPick;
        NextPick = null;
        return path;
    }

    void Picked(string? path)
    {
        if (path != null) picked = path;
        Send(path != null ? Event.SELECT : Event.CANCEL);
    }

    void Send(string type) => Stage.Later(() => dispatchEvent(type == IOErrorEvent.IO_ERROR ? new IOErrorEvent(type) : new Event(type)));

    /// <summary>Opens the file for C#, which can look at its first bytes before it reads the rest. For any thread.</summary>
    public Stream Open() => Disk.OpenRead(picked!);

    public void load()
    {
        try
        {
            data = new ByteArray(Disk.ReadAllBytes(picked!));
            Send(Event.COMPLETE);
        }
        catch (Exception e)
        {
            Platform.Warn("File could not be read: " + e.Message);
            Send(IOErrorEvent.IO_ERROR);
        }
    }

    /// <param name="content">Bytes, or anything else as its text.</param>
    public void save(Value content, string? defaultFileName = null)
    {
        if (TakeNextPick() is { } path) Write(path);
        else Platform.Current.SaveFileDialog(defaultFileName, Write);

        void Write(string? path)
        {
            if (path == null)
            {
                Send(Event.CANCEL);
                return;
            }

            picked = path;
            try
            {
                Platform.Current.WriteFileBytes(path, content.As<ByteArray>()?.ToBytes() ?? Encoding.UTF8.GetBytes(content.ToString()));
                Send(Event.COMPLETE);
            }
            catch (Exception e)
            {
                Platform.Warn("File could not be written: " + e.Message);
                Send(IOErrorEvent.IO_ERROR);
            }
        }
    }

    public void cancel() { }
}

/// <summary>Kinds of files that a dialog offers: "*.png;*.jpg".</summary>
[Script]
public partial class FileFilter : AsObject
{
    public string? description, extension;

    /// <param name="macType">Taken and ignored.</param>
    public FileFilter(string? description, string? extension, string? macType = null)
    {
        this.description = description;
        this.extension = extension;
    }
}

/// <summary>An address to load from or to open.</summary>
[Script]
public partial class URLRequest(string? url = null) : AsObject
{
    public string? url = url;
}

partial class World
{
    internal string? NextPick;
}
