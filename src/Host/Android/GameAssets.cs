using System.Security.Cryptography;
using System.Text.Json;

namespace Plumiver.Host;

/// <summary>The data files inside an application package, where ordinary file access doesn't reach.</summary>
interface IPackagedFiles
{
    /// <summary>Opens a file by its path inside the package, with "/" between folders; fails with the reason.</summary>
    Stream Open(string path);
}

/// <summary>
/// Copies the packaged data files once into a folder of ordinary files, checking each against the manifest.
/// Runs on a thread of its own; the loading screen reads <see cref="Status"/>.
/// </summary>
sealed class GameAssets(IPackagedFiles package, string persistentData)
{
    const string BadManifest = "Повреждён список ресурсов приложения.";

    static readonly JsonSerializerOptions CamelCase = new(JsonSerializerDefaults.Web);

    volatile string status = "";

    sealed record GameAssetManifest(string? Revision, GameAssetEntry[]? Files);
    sealed record GameAssetEntry(string Path, long Size, string Sha256);

    /// <summary>What the loading screen says.</summary>
    public string Status => status;

    /// <summary>Prepares the files and answers their folder; fails with a message for the player.</summary>
    public string Prepare()
    {
        status = "Подготовка ресурсов…";
        var manifest = ReadManifest();
        string folder = Path.GetFullPath(Path.Combine(persistentData, "GameAssets", manifest.Revision!));
        Directory.CreateDirectory(folder);

        for (int i = 0; i < manifest.Files!.Length; i++)
        {
            status = $"Подготовка ресурсов {i + 1}/{manifest.Files.Length}…";
            Prepare(manifest.Files[i], folder);
        }

        status = "";
        return folder;
    }

    GameAssetManifest ReadManifest()
    {
        using var file = package.Open("manifest.json");
        GameAssetManifest? manifest;
        try { manifest = JsonSerializer.Deserialize<GameAssetManifest>(file, CamelCase); }
        catch (JsonException failure) { throw new InvalidDataException(BadManifest, failure); }

        // the revision names a folder, so it must not lead anywhere else
        if (manifest is not { Files: not null, Revision.Length: > 0 } || manifest.Revision.AsSpan().ContainsAny("/\\."))
            throw new InvalidDataException(BadManifest);
        return manifest;
    }

    void Prepare(GameAssetEntry entry, string folder)
    {
        string target = Path.GetFullPath(Path.Combine(folder, entry.Path ?? ""));
        if (!target.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal))
            throw new InvalidDataException("Некорректный путь ресурса.");

        // the revision changes with the files, so the size is enough to know a finished one
        if (new FileInfo(target) is { Exists: true } ready && ready.Length == entry.Size) return;

        string part = target + ".part";
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        using (var source = package.Open(entry.Path!))
        using (var copy = File.Create(part))
            source.CopyTo(copy);

        if (new FileInfo(part).Length != entry.Size || Hash(part) != entry.Sha256)
            throw new InvalidDataException("Ресурс не прошёл проверку: " + entry.Path);
        File.Move(part, target, overwrite: true);
    }

    static string Hash(string path)
    {
        using var file = File.OpenRead(path);
        return Convert.ToHexStringLower(SHA256.HashData(file));
    }
}
