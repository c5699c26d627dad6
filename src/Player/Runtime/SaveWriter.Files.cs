namespace Plumiver.Player;

/// <summary>What happens on the disk, and on the writer's thread.</summary>
partial class SaveWriter
{
    // paths whose last write failed, what failed writes have left beside the saves, and the number of the last write
    readonly HashSet<string> refused = new(StringComparer.Ordinal);
    readonly List<string> stranded = [];
    long number;

    // paths that a write has replaced before it failed at another: what lies there is of no whole moment, and doesn't become a backup
    readonly HashSet<string> halfway = new(StringComparer.Ordinal);

    // folders that have held saves since the start
    readonly HashSet<string> folders = new(StringComparer.Ordinal);

    /// <summary>Runs when all files are ready and none is replaced yet.</summary>
    public Action? Prepared;

    /// <summary>A folder that holds saves now. Should it go, the player is told before there is a new one.</summary>
    public void Expect(string folder)
    {
        lock (folders) folders.Add(folder);
    }

    /// <summary>The player knows which folders are gone: from now on, new ones take their place.</summary>
    public void ExpectNoFolder()
    {
        lock (folders) folders.Clear();
    }

    /// <summary>Answers the file that stopped it; null when all went well.</summary>
    SaveFile? WriteTogether(SaveFile[] files)
    {
        List<PreparedSave> saves = [];
        string[] temporary = [];
        int at = 0, renamed = 0;
        try
        {
            // another program may have put files there that are newer than the last write
            for (at = 0; at < files.Length; at++)
            {
                PrepareFolder(Path.GetDirectoryName(files[at].Path)!);
                number = Math.Max(number, SaveSeal.NumberOf(PreparedSave.GenerationAt(files[at].Path)));
            }
            var seal = new SaveSeal(SaveSeal.NewGeneration(after: number), files.Length);
            number = SaveSeal.NumberOf(seal.Generation);

            temporary = [.. files.Select(file => PreparedSave.TemporaryFor(file.Path, seal.Generation))];
            for (at = 0; at < files.Length; at++) saves.Add(PreparedSave.Write(files[at].Path, seal.Put(files[at].Bytes)));
            Prepared?.Invoke();
            for (at = 0; at < files.Length; at++)
                if (!halfway.Contains(files[at].Path)) saves[at].RotateBackups();
            for (at = 0; at < files.Length; at++, renamed++)
                if (halfway.Contains(files[at].Path)) saves[at].Overwrite();
                else
                {
                    saves[at].Commit();
                    halfway.Add(files[at].Path);
                }
            halfway.ExceptWith(files.Select(file => file.Path));
            for (at = 0; at < files.Length; at++)
                if (files[at].ReplacesBackups) saves[at].ReplaceBackups();

            stranded.RemoveAll(PreparedSave.Remove);
            return null;
        }
        catch (Exception e)
        {
            // whatever went wrong, the player must hear of it, and the main thread tells
            var failed = files[Math.Min(at, files.Length - 1)];
            failure = MissingFolder(failed.Path) is { } folder
                ? new(SaveNotices.FolderIsGone(folder), FolderIsGone: true)
                : new($"{SaveNotices.NotSaved(failed.Name)} {e.Message}", FolderIsGone: false);

            // what was begun has to be finished, by a later write or by the next start
            stranded.AddRange(renamed > 0 ? temporary : temporary.Where(file => !PreparedSave.Remove(file)));
            return failed;
        }
    }

    void PrepareFolder(string folder)
    {
        lock (folders)
            if (!Path.Exists(folder) && folders.Contains(folder)) throw new DirectoryNotFoundException(folder);
        Directory.CreateDirectory(folder);
        Expect(folder);
    }

    /// <summary>The outermost folder that has gone with a save; null when its folder is there, or never was.</summary>
    string? MissingFolder(string path)
    {
        string folder = Path.GetDirectoryName(path)!;
        lock (folders)
            if (Path.Exists(folder) || !folders.Contains(folder)) return null;
        while (Path.GetDirectoryName(folder) is { } outer && !Path.Exists(outer)) folder = outer;
        return folder;
    }
}
