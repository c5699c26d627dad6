using System.Collections.Concurrent;

namespace Plumiver.Player;

/// <summary>A save as its file is to hold it, but for the seal.</summary>
/// <param name="OthersNeedIt">Other saves refer to it: nothing is written without it.</param>
/// <param name="ReplacesBackups">What was in the save before must be nowhere any more.</param>
readonly record struct SaveFile(string Path, string Name, byte[] Bytes, bool OthersNeedIt, bool ReplacesBackups);

/// <summary>Why a save isn't on the disk.</summary>
/// <param name="FolderIsGone">Its folder was there before. It may come back, so no new one takes its place yet.</param>
sealed record SaveFailure(string Message, bool FolderIsGone);

/// <summary>
/// Writes saves on a thread of its own, the newest of each file only. It sees bytes and files, no script values.
/// Files that wait together are written together: none is replaced until all are ready, and then even a kill can't part them.
/// But a file that is refused twice in a row is left behind, if it can be, or it would cost the player all other work of the session too.
/// </summary>
sealed partial class SaveWriter
{
    readonly object work = new();
    readonly OrderedDictionary<string, SaveFile> pending = new(StringComparer.Ordinal);

    // what the disk refused stays pending, and is tried again when the game asks for the next write
    const int RetryMs = 10_000;
    bool asked, writing;
    long lastWrite;

    // put here whole by the writer, and taken by the game's thread
    SaveFailure? failure;
    string[]? refusedPaths;
    readonly ConcurrentQueue<string[]> kept = [];

    public void Write(List<SaveFile> files)
    {
        lock (work)
        {
            foreach (var file in files)
                pending[file.Path] = file with { ReplacesBackups = file.ReplacesBackups || pending.GetValueOrDefault(file.Path).ReplacesBackups };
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
                lastWrite = Environment.TickCount64;
                refusedPaths = [.. pending.Keys];
                Monitor.PulseAll(work);
                return null;
            }
            SaveFile[] files = [.. pending.Values];
            pending.Clear();
            asked = false;
            return files;
        }
    }

    /// <summary>Gives up on what the disk has refused, and knows none of the files any more.</summary>
    public void Forget()
    {
        lock (work)
            if (!asked) pending.Clear();
        known.Clear();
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

    /// <summary>The disk has refused something a while ago.</summary>
    public bool IsToTryAgain
    {
        get
        {
            lock (work) return !writing && pending.Count > 0 && Environment.TickCount64 - lastWrite >= RetryMs;
        }
    }

    /// <summary>The disk takes its time.</summary>
    public bool IsWriting
    {
        get
        {
            lock (work) return writing;
        }
    }

    /// <summary>The last failure that nobody was told of yet.</summary>
    public SaveFailure? TakeFailure() => Interlocked.Exchange(ref failure, null);

    /// <summary>The folders with saves that had to make way for a write; null when the player was told of all.</summary>
    public string[]? TakeKept() => kept.TryDequeue(out string[]? folders) ? folders : null;

    /// <summary>Once for each time that it comes to rest: the files that the disk has not taken.</summary>
    public string[]? TakeRefused() => Interlocked.Exchange(ref refusedPaths, null);
}
