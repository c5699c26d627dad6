/*
 * Stands for a path and holds nothing open: the properties and operations ask the disk anew at
 * each call, so answers can change between two calls. The constructor and url read addresses
 * through FileSystem.FromUrl, while At takes a finished path as it is. Folders, parents and
 * listings come back as new File objects made by At.
 */
namespace Plumiver.Player;

/// <summary>A file or folder by its path, which may lead to nothing.</summary>
[Script]
public partial class File : EventDispatcher
{
    /// <summary>
    /// Empty stands for no path; a null address or nativePath ends up as that.
    /// </summary>
    [Hidden] public string P;

    public File(string? path = null) => P = FileSystem.FromUrl(path);

    static File At(string path) => new() { P = path };
    static File At(Environment.SpecialFolder folder) => At(Environment.GetFolderPath(folder));

    public static File applicationStorageDirectory => At(Platform.Current.StorageDir);
    public static File applicationDirectory => At(Platform.Current.StorageDir);
    public static File desktopDirectory => At(Environment.SpecialFolder.DesktopDirectory);
    public static File documentsDirectory => At(Environment.SpecialFolder.MyDocuments);
    public static File userDirectory => At(Environment.SpecialFolder.UserProfile);

    public string? nativePath
    {
        get => P;
        set => P = value ?? "";
    }

    public string? url
    {
        get => "file:///" + P.Replace('\\', '/');
        set => P = FileSystem.FromUrl(value);
    }

    public string name => Path.GetFileName(P);
    /// <summary>
    /// Comes without its dot: "a.png" gives "png", while "a" and "a." give null.
    /// </summary>
    public string? extension => Path.GetExtension(P) is { Length: > 1 } dotted ? dotted[1..] : null;
    public bool exists => Path.Exists(P);
    public bool isDirectory => Directory.Exists(P);
    /// <summary>
    /// The check comes first because Length throws for a folder or a missing file.
    /// </summary>
    public double size => Disk.Exists(P) ? new FileInfo(P).Length : 0;
    /// <summary>
    /// Null for a root or an empty path; a bare "a.txt" gives a File with an empty path.
    /// </summary>
    public File? parent => Path.GetDirectoryName(P) is { } folder ? At(folder) : null;

    /// <summary>
    /// Path.Combine drops P when the given path is itself rooted.
    /// </summary>
    public File resolvePath(string path) => At(Path.Combine(P, path.Replace('/', Path.DirectorySeparatorChar)));

    public void createDirectory() => Directory.CreateDirectory(P);

    public void deleteFile()
    {
        if (Disk.Exists(P)) Disk.Delete(P);
    }

    public void deleteDirectory(bool deleteContents = false)
    {
        // Without deleteContents, a folder that still holds something throws.
        if (Directory.Exists(P)) Directory.Delete(P, deleteContents);
    }

    public AsArray getDirectoryListing() =>
        Directory.Exists(P) ? [.. Directory.EnumerateFileSystemEntries(P).Select(entry => (Value)At(entry))] : [];

    public void copyTo(File target, bool overwrite = false) => Disk.Copy(P, target.P, overwrite);

    // in one step: a move that fails leaves both files as they are
    public void moveTo(File target, bool overwrite = false) => Disk.Move(P, target.P, overwrite);
}
