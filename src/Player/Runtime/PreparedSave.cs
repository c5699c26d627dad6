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

    public PreparedSave(string path, byte[] bytes)
    {
        if (!Amf3.LooksLikeSol(bytes)) throw new InvalidDataException("Refusing to write an invalid save serialization.");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);

        this.path = path;
        temporary = $"{path}{TemporaryMark}{Guid.NewGuid():N}";
        try
        {
            WriteVerified(temporary, bytes);
            old = !Disk.Exists(path) ? OldFile.Missing : Amf3.LooksLikeSol(Amf3.ReadFile(path)) ? OldFile.Sound : OldFile.Damaged;
            backupIsSound = old == OldFile.Sound && Amf3.FileLooksLikeSol(Amf3.Backups(path)[0]);
        }
        catch
        {
            Dispose();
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
        if (old == OldFile.Damaged) Amf3.SetAside(path);
        if (old == OldFile.Sound) Disk.Replace(temporary, path, Amf3.Backups(path)[0]);
        else Overwrite();
    }

    /// <summary>Takes the old file's place and keeps nothing of it.</summary>
    public void Overwrite() => Disk.Move(temporary, path, overwrite: true);

    public void Dispose() => Disk.Delete(temporary);

    /// <summary>Removes what killed writes have left. Only for whoever holds the folder: another copy may be writing.</summary>
    public static void RemoveLeftovers(string folder)
    {
        if (!Directory.Exists(folder)) return;

        var everywhere = new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };
        foreach (string file in Directory.GetFiles(folder, $"*.sol*{TemporaryMark}{new string('?', 32)}", everywhere))
            try
            {
                Disk.Delete(file);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                // it harms nothing, and the next start tries again
            }
    }
}
