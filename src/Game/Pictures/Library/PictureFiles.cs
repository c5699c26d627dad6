namespace Plumiver.Game;

/// <summary>The library's PNG files, one for each picture. A picture whose file can't be written keeps its bytes in its record.</summary>
sealed partial class PictureFiles
{
    const string Folder = "PlumiverAssets";

    [Names("gpaFileOf")]
    public File FileOf(string id) => File.applicationStorageDirectory.resolvePath($"{Folder}/{Path.GetFileName(id)}.png");

    /// <summary>The bytes of its PNG; 0 when its file is gone.</summary>
    public long SizeOf(PictureAsset asset) =>
        asset.InlineBytes?.length ?? (new FileInfo(FileOf(asset.Id).P) is { Exists: true } file ? file.Length : 0);

    /// <summary>The PNG of a picture; null when its file is gone or can't be read.</summary>
    [Names("gpaBytes")]
    public ByteArray? Read(PictureAsset asset)
    {
        if (asset.InlineBytes is { } inline)
        {
            inline.position = 0;
            return inline;
        }
        try
        {
            return new(Disk.ReadAllBytes(FileOf(asset.Id).P));
        }
        catch (Exception failure) when (IsDiskFailure(failure))
        {
            return null;
        }
    }

    /// <summary>Where an import writes its picture until it has succeeded.</summary>
    public string UnfinishedPath => PathOf($"{Folder}/unfinished");

    /// <summary>Opens the PNG of a picture on any thread; null when its file is gone.</summary>
    public Func<Stream>? Opener(PictureAsset asset)
    {
        if (asset.InlineBytes is { } inline) return () => new MemoryStream(inline.ToBytes());
        string path = FileOf(asset.Id).P;
        return Disk.Exists(path) ? () => Disk.OpenRead(path) : null;
    }

    /// <summary>Takes the finished file of an import among those of the library; false when it must stay in the store.</summary>
    public bool Adopt(PictureAsset asset, NewPictureFile file)
    {
        try
        {
            return file.MoveTo(FileOf(asset.Id).P);
        }
        catch (Exception failure) when (IsDiskFailure(failure))
        {
            Platform.Log($"[pictures] {asset.Id} stays in the store: {failure.Message}");
            return false;
        }
    }

    /// <summary>Writes the file of a new picture, but never over that of another.</summary>
    public bool Create(PictureAsset asset) => Write(asset, overwrite: false);

    /// <summary>Writes the bytes in a picture's record over whatever an earlier attempt has left.</summary>
    [Names("gpaWriteBytes")] public bool WriteAnew(PictureAsset asset) => Write(asset, overwrite: true);

    bool Write(PictureAsset asset, bool overwrite)
    {
        if (asset.InlineBytes is not { } png) return false;
        try
        {
            string path = FileOf(asset.Id).P;
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            WholeFile.Write(path, png.Content, overwrite);
            return true;
        }
        catch (Exception failure) when (IsDiskFailure(failure))
        {
            Platform.Log($"[pictures] {asset.Id} stays in the store: {failure.Message}");
            return false;
        }
    }

    [Names("gpaDeleteBytes")]
    public void Delete(string id) => Attempt(id, FileOf(id).deleteFile);

    /// <summary>Changes a file; what the disk refuses to change stays as it is.</summary>
    static void Attempt(string file, Action change)
    {
        try
        {
            change();
        }
        catch (Exception failure) when (IsDiskFailure(failure))
        {
            Platform.Log($"[pictures] {file} stays: {failure.Message}");
        }
    }

    static bool IsDiskFailure(Exception failure) => failure is IOException or UnauthorizedAccessException;
}
