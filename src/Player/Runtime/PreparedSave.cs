namespace Plumiver.Player;

/// <summary>
/// A save that lies whole and verified beside its file. All that remains is renaming, which needs no free space and next to no time.
/// Disposing it removes what was not renamed.
/// </summary>
sealed class PreparedSave : IDisposable
{
    const string TemporaryMark = ".tmp-";

    enum OldFile { Missing, Sound, Damaged }

    readonly string temporary;
    readonly OldFile old;
    readonly bool backupIsSound;

    PreparedSave(string path, string temporary)
    {
        Path = path;
        this.temporary = temporary;
        old = !Disk.Exists(path) ? OldFile.Missing : Amf3.LooksLikeSol(Amf3.ReadFile(path)) ? OldFile.Sound : OldFile.Damaged;
        backupIsSound = old == OldFile.Sound && Amf3.FileLooksLikeSol(Amf3.Backups(path)[0]);
    }

    /// <summary>The file whose place it is to take.</summary>
    public string Path { get; }

    public static PreparedSave Write(string path, byte[] bytes)
    {
        if (!Amf3.LooksLikeSol(bytes)) throw new InvalidDataException("Refusing to write an invalid save serialization.");

        string temporary = TemporaryFor(path, SaveSeal.Of(bytes)?.Generation ?? $"{Guid.NewGuid():N}");
        try
        {
            WriteVerified(temporary, bytes);
            return new(path, temporary);
        }
        catch
        {
            Remove(temporary);
            throw;
        }
    }

    /// <summary>It is named for its write, which can then be told even where the file can't be read.</summary>
    public static string TemporaryFor(string path, string generation) => path + TemporaryMark + generation;

    static void WriteVerified(string path, byte[] bytes)
    {
        using (var file = new System.IO.FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }
        if (!Disk.ReadAllBytes(path).AsSpan().SequenceEqual(bytes)) throw new InvalidDataException("Save verification failed after writing.");
    }

    /// <summary>Makes way for the old file to become the backup. A damaged backup does not push out the older good one.</summary>
    public void RotateBackups()
    {
        string[] backups = Amf3.Backups(Path);
        if (backupIsSound) Amf3.Insist(() => Disk.Move(backups[0], backups[1], overwrite: true));
    }

    /// <summary>Takes the old file's place; that becomes the backup, unless it is damaged.</summary>
    public void Commit()
    {
        if (old != OldFile.Sound) CommitAside();
        else
            Amf3.Insist(() =>
            {
                // an attempt that failed halfway has made the old file the backup already
                if (Disk.Exists(Path)) Disk.Replace(temporary, Path, Amf3.Backups(Path)[0]);
                else Disk.Move(temporary, Path);
            });
    }

    /// <summary>Takes the old file's place, and keeps that under a name of its own.</summary>
    public void CommitAside()
    {
        if (old != OldFile.Missing) Amf3.SetAside(Path);
        Overwrite();
    }

    /// <summary>Takes the old file's place and keeps nothing of it.</summary>
    public void Overwrite() => Amf3.Insist(() => Disk.Move(temporary, Path, overwrite: true));

    /// <summary>Once it has its place: the backups hold the same.</summary>
    public void ReplaceBackups()
    {
        foreach (string backup in Amf3.Backups(Path))
        {
            using var copy = Write(backup, Amf3.ReadFile(Path));
            copy.Overwrite();
        }
    }

    public void Dispose() => Remove(temporary);

    /// <summary>False when the file is still there, or may come back with its folder.</summary>
    public static bool Remove(string temporary)
    {
        try
        {
            Disk.Delete(temporary);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // a scanner may hold it, or the disk is gone: that must not hide the failure which led here
            Platform.Log($"{temporary} stays: {e.Message}");
            return false;
        }
    }

    /// <summary>The generation of the file in place; null when there is none, or when it has no seal that holds.</summary>
    public static string? GenerationAt(string path) => Disk.Exists(path) ? SaveSeal.Of(Amf3.ReadFile(path))?.Generation : null;

    // ---- what a write that was cut short has left ----

    /// <summary>The files that were to take the place of a save or its backups. Only for whoever holds the folder: another copy may be writing.</summary>
    public static string[] LeftBeside(string path) =>
        Directory.Exists(FolderOf(path)) ? Directory.GetFiles(FolderOf(path), $"{System.IO.Path.GetFileName(path)}*{TemporaryMark}{new string('?', 32)}") : [];

    /// <summary>The generation of such a file, by its name. Older versions gave it a name by chance, so that only its seal tells.</summary>
    public static string? GenerationOf(string left, bool mayRead) =>
        SaveSeal.NumberOf(left[^32..]) > 0 || !mayRead ? left[^32..] : GenerationAt(left);

    /// <summary>The save that is to take the place of a path, if it is whole.</summary>
    public static PreparedSave? Find(string path, IEnumerable<string> left) =>
        left.FirstOrDefault(file => file.StartsWith(path + TemporaryMark, StringComparison.Ordinal)) is { } found && GenerationAt(found) != null
            ? new(path, found) : null;

    static string FolderOf(string path) => System.IO.Path.GetDirectoryName(path)!;
}
