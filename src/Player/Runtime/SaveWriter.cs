namespace Plumiver.Player;

/// <summary>A save as its file is to hold it, but for the seal.</summary>
/// <param name="OthersNeedIt">Other saves refer to it: nothing is written without it.</param>
readonly record struct SaveFile(string Path, string Name, byte[] Bytes, bool OthersNeedIt);

/// <summary>
/// Writes saves on a thread of its own, the newest of each file only. It sees bytes and files, no script values.
/// Files that wait together are written together: none is replaced until all are ready, and then even a kill can't part them.
/// But a file that is refused twice in a row is left behind, if it can be, or it would cost the player all other work of the session too.
/// </summary>
sealed class SaveWriter
{
    readonly object work = new();
    readonly OrderedDictionary<string, SaveFile> pending = new(StringComparer.Ordinal);

    // what the disk refused stays pending, and is tried again when the game asks for the next write
    bool asked, writing;

    // paths whose last write failed, and files that were ready but could not be renamed; only the writer's thread knows them
    readonly HashSet<string> refused = new(StringComparer.Ordinal);
    readonly List<PreparedSave> stranded = [];

    // put here whole by the writer, and taken by the game's thread
    string? error;

    /// <summary>What the player reads when the disk refuses a save.</summary>
    public static string NotSaved(string name) =>
        $"Не удалось сохранить «{name}». Изменения пока только в памяти. Проверьте свободное место и доступ к папке.";

    /// <summary>Runs on the writer's thread when all files are ready and none is replaced yet.</summary>
    public Action? Prepared;

    public void Write(List<SaveFile> files)
    {
        lock (work)
        {
            foreach (var file in files) pending[file.Path] = file;
            asked = pending.Count > 0;
            if (writing || !asked) return;
            writing = true;
            new Thread(WorkerLoop) { Name = "Save writer", IsBackground = true }.Start();
        }
    }

    void WorkerLoop()
    {
        while (Next() is { } files)
        {
            var unwritten = files.Except(WriteWhatCanBe(files)).ToList();
            lock (work)
                foreach (var file in unwritten) pending.TryAdd(file.Path, file);
        }
    }

    /// <summary>Answers the files that have reached the disk.</summary>
    SaveFile[] WriteWhatCanBe(SaveFile[] files)
    {
        while (WriteTogether(files) is { } failed)
        {
            if (refused.Add(failed.Path) || failed.OthersNeedIt) return [];
            files = [.. files.Where(file => file != failed)];
        }
        refused.ExceptWith(files.Select(file => file.Path));
        return files;
    }

    SaveFile[]? Next()
    {
        lock (work)
        {
            if (!asked)
            {
                writing = false;
                Monitor.PulseAll(work);
                return null;
            }
            SaveFile[] files = [.. pending.Values];
            pending.Clear();
            asked = false;
            return files;
        }
    }

    /// <summary>Answers the file that stopped it; null when all went well.</summary>
    SaveFile? WriteTogether(SaveFile[] files)
    {
        var seal = new SaveSeal(SaveSeal.NewGeneration(), files.Length);
        List<PreparedSave> saves = [];
        int at = 0, renamed = 0;
        try
        {
            for (at = 0; at < files.Length; at++) saves.Add(PreparedSave.Write(files[at].Path, seal.Put(files[at].Bytes)));
            Prepared?.Invoke();
            for (at = 0; at < files.Length; at++) saves[at].RotateBackups();
            for (at = 0; at < files.Length; at++, renamed++) saves[at].Commit();

            foreach (var older in stranded) older.Dispose();
            stranded.Clear();
            return null;
        }
        catch (Exception e)
        {
            // whatever went wrong, the player must hear of it, and the main thread tells
            var failed = files[Math.Min(at, files.Length - 1)];
            error = $"{NotSaved(failed.Name)} {e.Message}";

            // what was begun has to be finished, by a later write or by the next start
            if (renamed > 0) stranded.AddRange(saves);
            else
                foreach (var save in saves) save.Dispose();
            return failed;
        }
    }

    /// <summary>Gives up on what the disk has refused.</summary>
    public void DropFailed()
    {
        lock (work)
            if (!asked) pending.Clear();
    }

    /// <summary>Waits until everything is on disk, but no longer than told.</summary>
    public void Wait(int timeoutMs)
    {
        long end = Environment.TickCount64 + timeoutMs;
        lock (work)
            while (writing && Environment.TickCount64 < end) Monitor.Wait(work, (int)Math.Max(1, end - Environment.TickCount64));
    }

    /// <summary>Whether the disk has all that was handed over.</summary>
    public bool IsDone
    {
        get
        {
            lock (work) return !writing && pending.Count == 0;
        }
    }

    /// <summary>The last failure that nobody was told of yet.</summary>
    public string? TakeError() => Interlocked.Exchange(ref error, null);
}
