namespace Plumiver.Host;

/// <summary>
/// Prepares the folder that holds everything the player owns: saves, own pictures and the thumbnail cache.
/// </summary>
static class ProfileStorage
{
    /// <summary>
    /// Makes sure that the folder exists. The first time, it takes over the contents of the first older folder
    /// that there is; older folders are only read. Answers the folder's absolute path.
    /// </summary>
    public static string Prepare(string destination, params IEnumerable<string> olderFolders)
    {
        string folder = Path.GetFullPath(destination);
        Directory.CreateDirectory(Path.GetDirectoryName(folder)!);

        // two copies starting at once must not both move a folder into place
        using var turn = File.Open(folder + ".migration.lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        if (Directory.Exists(folder)) return folder;

        if (olderFolders.FirstOrDefault(Directory.Exists) is { } older) TakeOver(older, folder);
        else Directory.CreateDirectory(folder);
        return folder;
    }

    /// <summary>Copies beside the destination and moves the finished copy into place, so half a copy is never used.</summary>
    static void TakeOver(string older, string folder)
    {
        string copy = $"{folder}.migration-{Guid.NewGuid():N}";
        try
        {
            Copy(older, copy);
            Directory.Move(copy, folder);
        }
        catch
        {
            if (Directory.Exists(copy)) Directory.Delete(copy, recursive: true);
            throw;
        }
    }

    static void Copy(string source, string destination)
    {
        Directory.CreateDirectory(destination);
        foreach (string file in Directory.EnumerateFiles(source))
            File.Copy(file, Path.Combine(destination, Path.GetFileName(file)));

        // a link may lead anywhere, even back up
        foreach (var folder in new DirectoryInfo(source).EnumerateDirectories())
            if (!folder.Attributes.HasFlag(FileAttributes.ReparsePoint))
                Copy(folder.FullName, Path.Combine(destination, folder.Name));
    }
}

/// <summary>Holds the player's folder for this copy of the program: two would overwrite each other's saves.</summary>
sealed class ProfileLease : IDisposable
{
    const string AlreadyOpen = "Этот профиль уже открыт в другой копии Plumiver. Закройте второе окно, чтобы сохранить данные.";

    readonly string storage;
    FileStream file;

    public ProfileLease(string storage)
    {
        this.storage = storage;
        file = Take();
    }

    FileStream Take()
    {
        Directory.CreateDirectory(storage);
        try
        {
            // held as long as the file is open, so it never outlives the program
            return File.Open(Path.Combine(storage, ".plumiver.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException failure) when (IsSharingViolation(failure))
        {
            throw new IOException(AlreadyOpen, failure);
        }
    }

    /// <summary>Holds the folder that lies there now, where the first one has gone.</summary>
    public void Renew()
    {
        file.Dispose();
        file = Take();
    }

    static bool IsSharingViolation(IOException failure)
    {
        // the system's own error numbers: sharing and lock violation, EWOULDBLOCK of Linux and of macOS
        int error = failure.HResult & 0xFFFF;
        return OperatingSystem.IsWindows() ? error is 32 or 33 : error is 11 or 35;
    }

    public void Dispose() => file.Dispose();
}
