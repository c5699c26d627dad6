using System.IO.Hashing;
using System.Text.RegularExpressions;

namespace Plumiver.Player;

/// <summary>The file that a save follows: what the game has read or written in its place last.</summary>
/// <param name="Mark">Tells its bytes from all others; 0 where there was none.</param>
/// <param name="IsWhole">
/// False where a write has put it there before it failed at another file: it is of no whole moment, and becomes no backup.
/// </param>
readonly record struct Predecessor(ulong Mark, bool IsWhole)
{
    public static ulong MarkOf(ReadOnlySpan<byte> file) => XxHash3.HashToUInt64(file);
}

/// <summary>
/// A save that lies whole and verified beside its file. All that remains is renaming, which needs no free space and next to no time.
/// Disposing it removes what was not renamed.
/// </summary>
sealed partial class PreparedSave : IDisposable
{
    const string TemporaryMark = ".tmp-";
    const int GenerationDigits = 32;

    /// <summary>What lies in its place. Another program, or another computer by way of a shared folder, may have put it there.</summary>
    enum OldFile { Missing, Own, OfNoMoment, SomebodyElses, Damaged }

    readonly string temporary;
    readonly OldFile old;
    readonly bool backupIsSound;

    /// <param name="temporary">The file that lies ready.</param>
    public PreparedSave(string path, string temporary, Predecessor? follows)
    {
        (Path, Follows) = (path, follows);
        this.temporary = temporary;
        old = Disk.Exists(path) ? Tell(Amf3.ReadFile(path), follows) : OldFile.Missing;
        backupIsSound = old == OldFile.Own && Amf3.FileLooksLikeSol(Amf3.Backups(path)[0]);
    }

    static OldFile Tell(byte[] file, Predecessor? follows) =>
        !Amf3.LooksLikeSol(file) ? OldFile.Damaged
        : follows is not { } known ? OldFile.Own
        : known.Mark != Predecessor.MarkOf(file) ? OldFile.SomebodyElses
        : known.IsWhole ? OldFile.Own : OldFile.OfNoMoment;

    /// <summary>The file whose place it is to take.</summary>
    public string Path { get; }

    /// <summary>Null for a save that takes the place of whatever lies there.</summary>
    public Predecessor? Follows { get; }

    /// <summary>Whether nobody else has put a save there since.</summary>
    public bool FollowsWhatIsThere => old != OldFile.SomebodyElses;

    /// <summary>The folder that keeps what somebody else had put there; null when it was the game's own.</summary>
    public string? KeptIn { get; private set; }

    /// <summary>A save that takes the place of whatever lies there.</summary>
    public static PreparedSave Write(string path, byte[] bytes)
    {
        string temporary = TemporaryFor(path, $"{Guid.NewGuid():N}");
        try
        {
            WriteVerified(temporary, bytes);
            return new(path, temporary, follows: null);
        }
        catch
        {
            Remove(temporary);
            throw;
        }
    }

    /// <summary>
    /// It is named for the file that it follows, since the next start finishes a write that was cut short only where that one still lies,
    /// and for its write, which can then be told even where the file can't be read. Older versions know the end of the name.
    /// </summary>
    public static string TemporaryFor(string path, string generation, Predecessor? follows = null) =>
        $"{path}{TemporaryMark}{(follows is { } known ? $"{known.Mark:x16}{TemporaryMark}" : "")}{generation}";

    public static void WriteVerified(string temporary, byte[] bytes)
    {
        if (!Amf3.LooksLikeSol(bytes)) throw new InvalidDataException("Refusing to write an invalid save serialization.");

        using (var file = new System.IO.FileStream(temporary, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }
        if (!Disk.ReadAllBytes(temporary).AsSpan().SequenceEqual(bytes)) throw new InvalidDataException("Save verification failed after writing.");
    }

    /// <summary>Makes way for the old file to become the backup. A damaged backup does not push out the older good one.</summary>
    public void RotateBackups()
    {
        string[] backups = Amf3.Backups(Path);
        if (backupIsSound) Amf3.Insist(() => Disk.Move(backups[0], backups[1], overwrite: true));
    }

    /// <summary>Takes the old file's place. That becomes the backup if it was the game's own; else it is kept elsewhere.</summary>
    public void Commit()
    {
        if (old == OldFile.Own)
        {
            string backup = Amf3.Backups(Path)[0];
            Replace(backup);

            // another program may have been quicker, in the moment since this looked
            if (Follows is { } known && Disk.Exists(backup) && Predecessor.MarkOf(Amf3.ReadFile(backup)) != known.Mark) KeptIn = KeptSaves.Keep(backup, Path);
            return;
        }
        if (old == OldFile.SomebodyElses)
        {
            var (place, folder) = KeptSaves.PlaceFor(Path, Path);
            Replace(place);

            // another program may have taken it away, in the moment since this looked
            if (Disk.Exists(place)) KeptIn = folder;
            return;
        }
        if (old == OldFile.Damaged) Amf3.SetAside(Path);
        Overwrite();
    }

    /// <summary>In one step with moving the old file elsewhere, so that its place is never empty.</summary>
    void Replace(string elsewhere) => Amf3.Insist(() =>
    {
        // an attempt that failed halfway has moved the old file already
        if (Disk.Exists(Path)) Disk.Replace(temporary, Path, elsewhere);
        else Disk.Move(temporary, Path);
    });

    /// <summary>Takes the old file's place, and keeps that under a name of its own.</summary>
    public void CommitAside()
    {
        if (old != OldFile.Missing) Amf3.SetAside(Path);
        Overwrite();
    }

    /// <summary>Leaves the place to what lies there, and is kept elsewhere. Answers the folder.</summary>
    public string StepAside() => KeptSaves.Keep(temporary, Path);

    void Overwrite() => Amf3.Insist(() => Disk.Move(temporary, Path, overwrite: true));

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
            Platform.Warn($"{temporary} stays: {e.Message}");
            return false;
        }
    }

    /// <summary>From its last file on, and no further than they go: where the last one lies, the next start takes all for ready.</summary>
    public static bool RemoveWrite(IEnumerable<string> files) => files.Reverse().All(Remove);

    /// <summary>The generation of the file in place; null when there is none, or when it has no seal that holds.</summary>
    public static string? GenerationAt(string path) => Disk.Exists(path) ? SaveSeal.Of(Amf3.ReadFile(path))?.Generation : null;

    // ---- what a write that was cut short has left ----

    /// <summary>The files that were to take the place of a save or its backups. Only for whoever holds the folder: another copy may be writing.</summary>
    public static string[] LeftBeside(string path) => Directory.Exists(FolderOf(path))
        ? [.. Directory.GetFiles(FolderOf(path), System.IO.Path.GetFileName(path) + "*").Where(file => Left().IsMatch(file[path.Length..]))] : [];

    // as the game itself names them; what somebody has copied there under another name belongs to the player
    [GeneratedRegex(@"^(\.bak2?|\.tmp-[0-9a-f]{16})?\.tmp-[0-9a-f]{32}\z")]
    private static partial Regex Left();

    /// <summary>
    /// The write that such a file belongs to, by its name. Older versions gave it a name by chance, so that only its seal tells. A backup
    /// that was being put back has such a name, too, but the seal of a newer write: it is of none.
    /// </summary>
    public static string? GenerationOf(string left)
    {
        string name = left[^GenerationDigits..];
        if (SaveSeal.NumberOf(name) > 0) return name;
        return GenerationAt(left) is { } old && SaveSeal.NumberOf(old) == 0 ? old : null;
    }

    /// <summary>The save that is to take the place of a path, if it is whole.</summary>
    public static PreparedSave? Find(string path, IEnumerable<string> left)
    {
        string start = path + TemporaryMark;
        if (left.FirstOrDefault(file => file.StartsWith(start, StringComparison.Ordinal)) is not { } found || GenerationAt(found) == null) return null;

        // what older versions have left doesn't tell
        string follows = found[start.Length..].Split(TemporaryMark)[0];
        return new(path, found, follows.Length < GenerationDigits ? new Predecessor(Convert.ToUInt64(follows, 16), IsWhole: true) : null);
    }

    static string FolderOf(string path) => System.IO.Path.GetDirectoryName(path)!;
}
