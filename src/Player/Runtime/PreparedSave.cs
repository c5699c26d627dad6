namespace Plumiver.Player;

/// <summary>
/// A save that lies whole and verified beside its file. All that remains is renaming, which needs no free space and next to no time.
/// Disposing it removes what was not renamed.
/// </summary>
sealed class PreparedSave : IDisposable
{
    const string TemporaryMark = ".tmp-";

    enum OldFile { Missing, Sound, Damaged }

    readonly string path, temporary;
    readonly OldFile old;
    readonly bool backupIsSound;

    PreparedSave(string path, string temporary)
    {
        this.path = path;
        this.temporary = temporary;
        old = !Disk.Exists(path) ? OldFile.Missing : Amf3.LooksLikeSol(Amf3.ReadFile(path)) ? OldFile.Sound : OldFile.Damaged;
        backupIsSound = old == OldFile.Sound && Amf3.FileLooksLikeSol(Amf3.Backups(path)[0]);
    }

    public static PreparedSave Write(string path, byte[] bytes)
    {
        if (!Amf3.LooksLikeSol(bytes)) throw new InvalidDataException("Refusing to write an invalid save serialization.");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);

        string temporary = $"{path}{TemporaryMark}{Guid.NewGuid():N}";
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

    static void WriteVerified(string path, byte[] bytes)
    {
        using (var file = new System.IO.FileStream(path, FileMode.CreateNew, FileAccess.Write, FileShare.None))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }
        if (!Disk.ReadAllBytes(path).AsSpan().SequenceEqual(bytes)) throw new InvalidDataException("Save verification failed after writing.");
    }

    /// <summary>Makes way for the old file to become the backup. A damaged backup does not push out the older good one.</summary>
    public void RotateBackups()
    {
        string[] backups = Amf3.Backups(path);
        if (backupIsSound) Disk.Move(backups[0], backups[1], overwrite: true);
    }

    /// <summary>Takes the old file's place; that becomes the backup, unless it is damaged.</summary>
    public void Commit()
    {
        if (old == OldFile.Sound) Disk.Replace(temporary, path, Amf3.Backups(path)[0]);
        else CommitAside();
    }

    /// <summary>Takes the old file's place, and keeps that under a name of its own.</summary>
    public void CommitAside()
    {
        if (old != OldFile.Missing) Amf3.SetAside(path);
        Overwrite();
    }

    /// <summary>Takes the old file's place and keeps nothing of it.</summary>
    public void Overwrite() => Disk.Move(temporary, path, overwrite: true);

    public void Dispose() => Remove(temporary);

    // a scanner may hold it, or the disk is gone: that must not hide the failure which led here, and the next start tries again
    static void Remove(string temporary)
    {
        try
        {
            Disk.Delete(temporary);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Platform.Log($"{temporary} stays: {e.Message}");
        }
    }

    /// <summary>
    /// Finishes the writes that were killed when all of their files were ready, and removes what others have left.
    /// Only for whoever holds the folder: another copy may be writing. A write that can't be finished is thrown: its files
    /// are from two moments, and must not be read.
    /// </summary>
    public static void FinishWrites(string folder)
    {
        if (!Directory.Exists(folder)) return;

        var everywhere = new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };
        string[] left = Directory.GetFiles(folder, $"*.sol*{TemporaryMark}{new string('?', 32)}", everywhere);
        if (left.Length == 0) return;

        var inPlace = Directory.GetFiles(folder, "*.sol", everywhere).ToLookup(SealOf);
        foreach (var write in left.GroupBy(SealOf))
            if (write.Key is { } seal && write.Count() + inPlace[seal].Count() == seal.Files) Finish(write);
            else
                foreach (string file in write) Remove(file);
    }

    static void Finish(IEnumerable<string> write)
    {
        PreparedSave[] saves = [.. write.Select(file => new PreparedSave(file[..file.LastIndexOf(TemporaryMark, StringComparison.Ordinal)], file))];
        foreach (var save in saves) save.RotateBackups();
        foreach (var save in saves) save.Commit();
    }

    static SaveSeal? SealOf(string file) => SaveSeal.Of(Amf3.ReadFile(file));
}
