namespace Plumiver.Player;

/// <summary>
/// Saves that gave way to others without being damaged: another computer has put its own into a shared folder while the game was open,
/// and one of both had to go. Each moment lies in a folder of its own, laid out like the folder of all saves, so that copying its
/// content there brings it back.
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
        long number = SaveSeal.NumberOf(PreparedSave.GenerationAt(file));
        var moment = number > 0 ? DateTimeOffset.FromUnixTimeMilliseconds(number) : Disk.GetLastWriteTimeUtc(file);

        string root = SharedObject.RootOf(save), folder = Path.Combine(root, $"{Mark}{moment.ToLocalTime():yyyy-MM-dd HH.mm.ss.fff}");
        string place = Path.Combine(folder, Path.GetRelativePath(root, save));
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        Amf3.Insist(() => Disk.Move(file, place, overwrite: true));
        return folder;
    }
}
