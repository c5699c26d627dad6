namespace Plumiver.Player;

/// <summary>
/// A save: its <c>data</c> is the same when the game runs again. <c>flush</c> only asks for saving,
/// so that a dragged slider costs one file and not hundreds.
/// </summary>
[Script]
public partial class SharedObject : EventDispatcher
{
    const double QuietSeconds = 0.35, MaxDelaySeconds = 2;
    const int PatienceMs = 10_000;
    const string Folder = "#SharedObjects";

    readonly string path, soName;

    // the file exists, but neither it nor a backup could be read: it must stay as it is
    bool unreadable, told;
    bool dirty, unserialisable;
    double firstRequest, lastRequest;

    public AsPlain data { get; private set; } = new();
    public double defaultObjectEncoding;

    SharedObject(string path, string name)
    {
        this.path = path;
        soName = name;
        Load();
    }

    /// <summary>The save of that name, the same object each time.</summary>
    /// <param name="localPath">"/" for saves that everything may share.</param>
    public static SharedObject getLocal(string? name, string? localPath = null, bool secure = false)
    {
        if (string.IsNullOrWhiteSpace(name) || name.AsSpan().IndexOfAny("/\\") >= 0 || name.IndexOfAny(Path.GetInvalidFileNameChars()) >= 0)
            throw Throw.Error("Invalid save name.");

        string folder = Path.Combine(Platform.Current.StorageDir, Folder, localPath == "/" ? "" : "VimbrelPC.swf");
        string path = Path.GetFullPath(Path.Combine(folder, name + ".sol"));
        var open = World.Current.Saves.Open;
        if (!open.TryGetValue(path, out var save)) open[path] = save = new(path, name);
        return save;
    }

    public double size => new FileInfo(path) is { Exists: true } file ? file.Length : 0;

    public void close() { }

    /// <param name="minDiskSpace">Taken and ignored.</param>
    public string flush(int minDiskSpace = 0)
    {
        if (unreadable)
        {
            Platform.Log($"Save {soName} failed: the unreadable save is protected from overwriting.");
            if (!told) RuntimeNotice.Show(SaveWriter.NotSaved(soName), true);
            told = true;
            throw Throw.Error("Error #2130: Unable to flush SharedObject.");
        }

        lastRequest = Now;
        if (!dirty)
        {
            dirty = true;
            firstRequest = lastRequest;
            World.Current.Saves.Dirty.Add(this);
        }
        return "flushed";
    }

    public void clear()
    {
        if (unreadable) throw Throw.Error("Unreadable save is protected.");
        data = new();
        flush();
        Drain(PatienceMs);

        // the backups follow only once the empty save is on disk; until then they may be all there is
        byte[] empty = Amf3.SerializeSol(soName, data);
        if (!Disk.Exists(path) || !Disk.ReadAllBytes(path).AsSpan().SequenceEqual(empty)) return;
        foreach (string backup in Amf3.Backups(path))
        {
            using var copy = new PreparedSave(backup, empty);
            copy.Overwrite();
        }
    }

    static double Now => Platform.Current.Milliseconds / 1000;

    bool IsDue(double now) => now - lastRequest >= QuietSeconds || now - firstRequest >= MaxDelaySeconds;

    /// <summary>
    /// Hands the flushed saves to the writer when one of them has rested, or when forced. Once a frame.
    /// They go together: characters, their pictures and their poses lie in different files, and must match after a crash.
    /// </summary>
    public static void Pump(bool force)
    {
        var saves = World.Current.Saves;
        if (saves.Writer.TakeError() is { } error) RuntimeNotice.Show(error, true);

        bool due = force;
        foreach (var save in saves.Dirty) due |= save.IsDue(Now);
        if (!due) return;

        List<SaveFile> files = [];
        foreach (var save in saves.Dirty)
        {
            save.dirty = false;
            byte[]? bytes = save.Serialise();
            save.unserialisable = bytes == null;
            if (bytes != null) files.Add(new(save.path, save.soName, bytes));
        }
        saves.Dirty.Clear();
        saves.Writer.Write(files);
    }

    byte[]? Serialise()
    {
        try
        {
            return Amf3.SerializeSol(soName, data);
        }
        catch (Exception e)
        {
            Platform.Log($"Save {soName} failed: {e.Message}");
            RuntimeNotice.Show($"Не удалось сохранить «{soName}». Изменения пока только в памяти. {e.Message}", true);
            return null;
        }
    }

    /// <summary>Saves everything now and waits for the disk, though not for ever.</summary>
    public static void Drain(int timeoutMs)
    {
        Pump(true);
        var writer = World.Current.Saves.Writer;
        writer.Wait(timeoutMs);
        if (writer.TakeError() is { } error) RuntimeNotice.Show(error, true);
    }

    /// <summary>After a flush, for whoever is about to say "saved": waits for the disk, and answers whether it took the save.</summary>
    public bool WaitUntilWritten()
    {
        Drain(PatienceMs);
        return !unserialisable && World.Current.Saves.Writer.IsDone;
    }

    /// <summary>Removes the temporary files of writes that were killed. Only while nobody else can write to the storage.</summary>
    public static void RemoveLeftovers(string storage) => PreparedSave.RemoveLeftovers(Path.Combine(storage, Folder));

    /// <summary>Saves everything and forgets it: the next <see cref="getLocal"/> reads its file again.</summary>
    public static void ResetSession()
    {
        Drain(PatienceMs);
        World.Current.Saves.Writer.DropFailed();
        World.Current.Saves.Open.Clear();
    }
}

/// <summary>The saves of a run: those opened, those waiting to be written, and who writes them.</summary>
sealed class Saves
{
    public readonly Dictionary<string, SharedObject> Open = new(StringComparer.Ordinal);
    public readonly List<SharedObject> Dirty = [];
    public readonly SaveWriter Writer = new();
}

partial class World
{
    internal readonly Saves Saves = new();
}
