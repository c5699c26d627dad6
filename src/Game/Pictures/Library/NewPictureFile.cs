namespace Plumiver.Game;

/// <summary>
/// The PNG of a picture that is being imported. It is written beside those of the library, and takes its place among them when the
/// import has succeeded; where no file can be written, it lies in memory.
/// </summary>
sealed class NewPictureFile : IDisposable
{
    readonly string path;

    public NewPictureFile(string path)
    {
        this.path = path;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);

            // one that was left by a game which was ended meanwhile is written over
            Content = Disk.Open(path, FileMode.Create, FileAccess.ReadWrite, FileShare.None);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Content = new MemoryStream();
        }
    }

    public Stream Content { get; }

    /// <summary>Makes sure that a file outlasts a power cut: the library will name it.</summary>
    public void Finish() => (Content as System.IO.FileStream)?.Flush(flushToDisk: true);

    /// <summary>Gives the file its final place; false when it has none there.</summary>
    public bool MoveTo(string place)
    {
        if (Content is MemoryStream) return false;

        Content.Dispose();
        Disk.Move(path, place);
        return true;
    }

    public byte[] ReadAll()
    {
        if (Content is MemoryStream memory) return memory.ToArray();

        Content.Dispose();
        return Disk.ReadAllBytes(path);
    }

    /// <summary>Deletes what has found no place.</summary>
    public void Dispose()
    {
        bool isFile = Content is not MemoryStream;
        try
        {
            Content.Dispose();    // writes what is left, for which a full disk has no room
        }
        finally
        {
            if (isFile) Disk.Delete(path);
        }
    }
}
