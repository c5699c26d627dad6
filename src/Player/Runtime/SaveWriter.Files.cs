using System.Collections.Concurrent;

namespace Plumiver.Player;

/// <summary>What happens on the disk, and on the writer's thread.</summary>
partial class SaveWriter
{
    // paths whose last write failed, what failed writes have left beside the saves, and the number of the last write
    readonly HashSet<string> refused = new(StringComparer.Ordinal);
    readonly List<string[]> stranded = [];
    long number;

    // what the game has read or written in each place; stores are opened while others are written
    readonly ConcurrentDictionary<string, Predecessor> known = new(StringComparer.Ordinal);

    /// <summary>Runs when all files are ready and none is replaced yet.</summary>
    public Action? Prepared;

    /// <summary>The game goes on from this file. Any other that lies in its place later is somebody else's.</summary>
    public void Know(string path, ReadOnlySpan<byte> file) => known[path] = new(Predecessor.MarkOf(file), IsWhole: true);

    /// <summary>The player has been told that the folder is gone. Until something is saved again, a new one may take its place, or it comes back.</summary>
    public volatile bool BeginsFolder;

    /// <summary>Answers the file that stopped it; null when all went well.</summary>
    SaveFile? WriteTogether(SaveFile[] files)
    {
        List<PreparedSave> saves = [];
        string[] temporary = [];
        int at = 0, renamed = 0;
        try
        {
            for (at = 0; at < files.Length; at++) PrepareFolder(files[at].Path);
            var seal = new SaveSeal(SaveSeal.NewGeneration(after: number), files.Length);
            number = SaveSeal.NumberOf(seal.Generation);

            byte[][] contents = [.. files.Select(file => seal.Put(file.Bytes))];
            temporary = [.. files.Select(file => PreparedSave.TemporaryFor(file.Path, seal.Generation, LastIn(file.Path)))];
            for (at = 0; at < files.Length; at++) PreparedSave.WriteVerified(temporary[at], contents[at]);
            Prepared?.Invoke();

            // the disk takes its time, and another program may have put something in their places meanwhile
            for (at = 0; at < files.Length; at++) saves.Add(new(files[at].Path, temporary[at], LastIn(files[at].Path)));
            for (at = 0; at < files.Length; at++) saves[at].RotateBackups();
            for (at = 0; at < files.Length; at++, renamed++)
            {
                saves[at].Commit();
                known[files[at].Path] = new(Predecessor.MarkOf(contents[at]), IsWhole: false);
            }
            foreach (var file in files) known[file.Path] = known[file.Path] with { IsWhole = true };
            BeginsFolder = false;
            for (at = 0; at < files.Length; at++)
                if (files[at].ReplacesBackups) saves[at].ReplaceBackups();

            stranded.RemoveAll(PreparedSave.RemoveWrite);
            return null;
        }
        catch (Exception e)
        {
            // whatever went wrong, the player must hear of it, and the main thread tells
            var failed = files[Math.Min(at, files.Length - 1)];
            failure = GoneFolder(failed.Path) is not { } folder ? new($"{SaveNotices.NotSaved(failed.Name)} {e.Message}", FolderIsGone: false)
                : BeginsFolder ? new(SaveNotices.NoFolder(folder), FolderIsGone: false)
                : new(SaveNotices.FolderIsGone(folder), FolderIsGone: true);

            // what was begun has to be finished, by a later write or by the next start
            if (renamed > 0 || !PreparedSave.RemoveWrite(temporary)) stranded.Add(temporary);
            return failed;
        }
        finally
        {
            string[] folders = [.. saves.Select(save => save.KeptIn).OfType<string>().Distinct()];
            if (folders.Length > 0) kept.Enqueue(folders);
        }
    }

    Predecessor LastIn(string path) => known.GetValueOrDefault(path);

    void PrepareFolder(string path)
    {
        if (!BeginsFolder && GoneFolder(path) is { } gone) throw new DirectoryNotFoundException(gone);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
    }

    /// <summary>The outermost folder that has gone with a save; null when its folder is there, or has held no save since the start.</summary>
    string? GoneFolder(string path)
    {
        string folder = Path.GetDirectoryName(path)!;
        if (Path.Exists(folder) || !known.Keys.Any(other => Path.GetDirectoryName(other) == folder)) return null;
        while (Path.GetDirectoryName(folder) is { } outer && !Path.Exists(outer)) folder = outer;
        return folder;
    }
}
