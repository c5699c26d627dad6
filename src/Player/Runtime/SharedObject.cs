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

    StoreGroup group = null!;
    bool dirty, refused;
    double firstRequest, lastRequest;

    internal string FilePath { get; }
    internal string Name { get; }

    /// <summary>The bytes that the writer got last.</summary>
    internal byte[]? HandedOver { get; set; }

    /// <summary>Nothing was written since its file was read.</summary>
    internal bool IsAsRead { get; set; }

    public AsPlain data { get; internal set; } = new();
    public double defaultObjectEncoding;

    SharedObject(string path, string name)
    {
        FilePath = path;
        Name = name;
    }

    /// <summary>The save of that name, the same object each time.</summary>
    /// <param name="localPath">"/" for saves that everything may share.</param>
    public static SharedObject getLocal(string? name, string? localPath = null, bool secure = false)
    {
        if (string.IsNullOrWhiteSpace(name) || name.AsSpan().IndexOfAny("/\\") >= 0 || name.IndexOfAny(Path.GetInvalidFileNameChars()) >= 0)
            throw Throw.Error("Invalid save name.");

        OpenTogether((name, localPath));
        return World.Current.Saves.Open[PathOf(name, localPath)];
    }

    /// <summary>Opens saves that refer to each other, unless they are open. Later, <see cref="getLocal"/> answers each of them.</summary>
    public static void OpenTogether(params ReadOnlySpan<(string Name, string? LocalPath)> saves)
    {
        if (World.Current.Saves.Open.ContainsKey(PathOf(saves[0].Name, saves[0].LocalPath))) return;

        var group = new StoreGroup();
        foreach (var (name, localPath) in saves)
        {
            string path = PathOf(name, localPath);
            var save = new SharedObject(path, name) { group = group };
            group.Add(save);
            World.Current.Saves.Open.Add(path, save);
        }
        group.Load();
    }

    static string PathOf(string name, string? localPath) =>
        Path.Combine(Root, localPath == "/" ? "" : "VimbrelPC.swf", name + ".sol");

    /// <summary>The folder of all saves.</summary>
    internal static string Root => Path.GetFullPath(Path.Combine(Platform.Current.StorageDir, Folder));

    /// <summary>The same for a save, on any thread.</summary>
    internal static string RootOf(string save) => save[..(save.LastIndexOf(Folder, StringComparison.Ordinal) + Folder.Length)];

    public double size => new FileInfo(FilePath) is { Exists: true } file ? file.Length : 0;

    public void close() { }

    /// <param name="minDiskSpace">Taken and ignored.</param>
    public string flush(int minDiskSpace = 0)
    {
        if (group.IsProtected)
        {
            Platform.Warn($"Save {Name} failed: the unreadable save is protected from overwriting.");

            // a notice that still shows is the one which says why
            if (!group.HasTold && RuntimeNotice.Message == null) RuntimeNotice.Show(SaveNotices.NotSaved(Name, group.Protection!), true);
            group.HasTold = true;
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

    /// <summary>Leaves the file as it is for good, since a later version has written what this program doesn't understand.</summary>
    public void Protect() => group.Protect(SaveNotices.FromLaterVersion(Name));

    /// <summary>
    /// Whether its file is from before files told which of them belong together. Then those that refer to it may be newer, and are
    /// fitted to what it holds; later, what doesn't fit belongs to others.
    /// </summary>
    public bool IsFromBeforeSeals => !group.WasSealed;

    public void clear()
    {
        if (group.IsProtected) throw Throw.Error("Unreadable save is protected.");
        data = new();
        ForgetBackups();
        flush();
        Drain(PatienceMs);
    }

    /// <summary>With the next write, its backups hold no more either what was taken out of it; nor do those of the saves that belong to it.</summary>
    public void ForgetBackups() => group.ForgetsBackups = true;

    /// <summary>
    /// What the game itself has fitted since it read the file is no reason to write: it goes along with the player's next change. False
    /// when there has been one already.
    /// </summary>
    public bool TakeAsRead()
    {
        if (!IsAsRead || dirty) return false;
        HandedOver = Serialise();
        return true;
    }

    static double Now => Platform.Current.Milliseconds / 1000;

    bool IsDue(double now) => now - lastRequest >= QuietSeconds || now - firstRequest >= MaxDelaySeconds;

    /// <summary>Hands the flushed saves to the writer when one of them has rested, or when forced. Once a frame.</summary>
    public static void Pump(bool force)
    {
        TellOfFailure(again: false);
        TellListeners();
        var saves = World.Current.Saves;
        bool due = force;
        foreach (var save in saves.Dirty) due |= save.IsDue(Now);

        // while a notice shows, the player may be mending what it tells of
        if (RuntimeNotice.Message == null)
        {
            if (saves.LacksFolder) WriteEverything();
            due |= saves.LacksFolder || saves.Writer.IsToTryAgain;
            saves.LacksFolder = false;
        }
        if (!due) return;

        // what is written together must be of one moment, and some of it may be in the game's fields only
        saves.Collect?.Invoke();
        var groups = saves.Dirty.Select(save => save.group).Distinct().ToArray();
        foreach (var save in saves.Dirty) save.dirty = false;
        saves.Dirty.Clear();
        if (saves.Writer.BeginsFolder) saves.FolderMayBeNew?.Invoke();
        saves.Writer.Write([.. groups.SelectMany(group => group.TakeChanges())]);
    }

    /// <summary>The folder was gone, and the player has had the time to bring it back. If it isn't there, a new one gets all that is known.</summary>
    static void WriteEverything()
    {
        var saves = World.Current.Saves;
        saves.Writer.BeginsFolder = true;

        // that there can be no new one either is news
        saves.HasTold = false;
        foreach (var save in saves.Open.Values.Where(save => !save.group.IsProtected && save.data.MemberKeys().Count > 0))
        {
            save.HandedOver = null;
            save.flush();
        }
    }

    internal byte[]? Serialise()
    {
        try
        {
            return Amf3.SerializeSol(Name, data);
        }
        catch (Exception e)
        {
            Platform.Warn($"Save {Name} failed: {e.Message}");
            RuntimeNotice.Show(SaveNotices.NotSaved(Name, e.Message), true);
            return null;
        }
    }

    /// <summary>Saves everything now and waits for the disk, though not for ever.</summary>
    public static void Drain(int timeoutMs)
    {
        Pump(true);
        World.Current.Saves.Writer.Wait(timeoutMs);
        TellOfFailure(again: true);
    }

    /// <summary>Work is saved every few seconds: whoever plays on with a full disk hears of it once, until a save succeeds.</summary>
    /// <param name="again">For somebody who waits for the disk.</param>
    static void TellOfFailure(bool again)
    {
        var saves = World.Current.Saves;
        if (saves.Writer.TakeFailure() is { } failure)
        {
            if (again || !saves.HasTold || failure.FolderIsGone) RuntimeNotice.Show(failure.Message, true);
            saves.HasTold = true;
            saves.LacksFolder |= failure.FolderIsGone;
        }
        else if (saves.HasTold) saves.HasTold = !saves.Writer.IsDone;

        // after a failure, whose notice takes the place of others
        while (saves.Writer.TakeKept() is { } folders) RuntimeNotice.Add(SaveNotices.Kept(folders), false);
    }

    /// <summary>The player reads that the saves' folder is gone, and that there will be another.</summary>
    public static bool LacksFolder => World.Current.Saves.LacksFolder;

    /// <summary>The disk hasn't taken yet what it was given.</summary>
    public static bool IsBeingWritten => World.Current.Saves.Writer.IsWriting;

    /// <summary>A flush answers before the disk does: whoever has said "saved" hears when that isn't so, and when it is again.</summary>
    static void TellListeners()
    {
        if (World.Current.Saves.Writer.TakeRefused() is not { } refusedPaths) return;

        foreach (var save in World.Current.Saves.Open.Values.ToArray())
        {
            bool before = save.refused;
            save.refused = refusedPaths.Contains(save.FilePath);
            if (save.refused) save.Tell("error", "SharedObject.Flush.Failed");
            else if (before) save.Tell("status", "SharedObject.Flush.Success");
        }
    }

    void Tell(string level, string code) =>
        dispatchEvent(new NetStatusEvent(NetStatusEvent.NET_STATUS, info: new AsPlain { ["level"] = level, ["code"] = code }));

    /// <summary>After a flush, for whoever is about to say "saved": waits for the disk, and answers whether it took the save.</summary>
    public bool WaitUntilWritten()
    {
        Drain(PatienceMs);
        return !group.IsUnserialisable && World.Current.Saves.Writer.IsDone;
    }

    /// <summary>Saves everything and forgets it: the next <see cref="getLocal"/> reads its file again.</summary>
    public static void ResetSession()
    {
        Drain(PatienceMs);
        World.Current.Saves.Writer.Forget();
        World.Current.Saves.Open.Clear();
    }
}

/// <summary>The saves of a run: those opened, those waiting to be written, and who writes them.</summary>
sealed class Saves
{
    public readonly Dictionary<string, SharedObject> Open = new(StringComparer.Ordinal);
    public readonly List<SharedObject> Dirty = [];
    public readonly SaveWriter Writer = new();

    /// <summary>Has the game put into its saves what they don't hold yet, and flush them.</summary>
    public Action? Collect;

    /// <summary>Has whoever keeps other copies of the game out do so again, before a new folder is written.</summary>
    public Action? FolderMayBeNew;

    /// <summary>The player knows that the disk refuses saves.</summary>
    public bool HasTold;

    /// <summary>The player is being told that the folder is gone.</summary>
    public bool LacksFolder;
}

partial class World
{
    internal readonly Saves Saves = new();
}
