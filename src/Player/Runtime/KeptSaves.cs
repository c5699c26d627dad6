namespace Plumiver.Player;

/// <summary>
/// Saves that gave way to others without being damaged: another computer has put its own into a shared folder while the game was open,
/// and one of both had to go. Each moment lies in a folder of its own, laid out like the folder of all saves above it, so that copying
/// its content there brings it back.
/// </summary>
public static class KeptSaves
{
    const string Mark = "kept ";

    /// <summary>Whether the player may still want to go back to some, and to all that they name.</summary>
    public static bool Any => Directory.Exists(SharedObject.Root) && Directory.EnumerateDirectories(SharedObject.Root, Mark + "*").Any();

    /// <summary>Moves a file there, under the name of the save that it is. Answers the folder.</summary>
    internal static string Keep(string file, string save)
    {
        // the files of one write come together, even when another program brings them one by one
        string folder = FolderOf(MomentOf(file), save);
        Amf3.Insist(() => Disk.Move(file, PlaceIn(folder, save), overwrite: true));
        return folder;
    }

    /// <summary>Copies saves there as they lie now. Answers the folder.</summary>
    internal static string Copy(string[] saves)
    {
        string folder = FolderOf(saves.Max(MomentOf), saves[0]);
        foreach (string save in saves) Disk.Copy(save, PlaceIn(folder, save), overwrite: true);
        return folder;
    }

    static string FolderOf(DateTimeOffset moment, string save) =>
        Path.Combine(SharedObject.RootOf(save), $"{Mark}{moment.ToLocalTime():yyyy-MM-dd HH.mm.ss.fff}");

    static DateTimeOffset MomentOf(string file) => SaveSeal.NumberOf(PreparedSave.GenerationAt(file)) is > 0 and var number
        ? DateTimeOffset.FromUnixTimeMilliseconds(number) : Disk.GetLastWriteTimeUtc(file);

    static string PlaceIn(string folder, string save)
    {
        string place = Path.Combine(folder, Path.GetRelativePath(SharedObject.RootOf(save), save));
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        return place;
    }
}
