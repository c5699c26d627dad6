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
        var (place, folder) = PlaceFor(file, save);
        Amf3.Insist(() => Disk.Move(file, place, overwrite: true));
        return folder;
    }

    /// <summary>Where a file is to lie there, and in which folder.</summary>
    internal static (string Place, string Folder) PlaceFor(string file, string save)
    {
        // the files of one write come together, even when another program brings them one by one
        string folder = FolderOf(MomentOf(file), save), place = "";
        Amf3.Insist(() => place = PlaceIn(folder, save));
        return (place, folder);
    }

    /// <summary>Copies saves of different moments there as they lie now. Answers the folder.</summary>
    internal static string Copy(string[] saves)
    {
        // apart from the folder in which the rest of the newest write is kept already, or will be
        string newest = FolderOf(saves.Max(MomentOf), saves[0]), folder;
        int number = 0;
        do folder = $"{newest} copy {++number}";
        while (saves.Any(save => HoldsAnother(PlaceIn(folder, save), save)));

        // on a full disk, half a copy would be another save at the next start
        foreach (string save in saves)
            if (PlaceIn(folder, save) is var place && !Disk.Exists(place)) WholeFile.Write(place, Disk.ReadAllBytes(save));
        return folder;
    }

    static bool HoldsAnother(string place, string save) => Disk.Exists(place) && !Disk.ReadAllBytes(place).AsSpan().SequenceEqual(Disk.ReadAllBytes(save));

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
