/*
 * Checks that GameAssets copies the files listed in a package's manifest to a folder, copies them
 * only once and rejects a bad manifest with a fitting message. Package plays the packaged files
 * from memory, and Manifest and Hash describe the same generated content, so a test spoils just
 * the part it is about.
 */
using System.Security.Cryptography;
using System.Text;
using Plumiver.Host;

namespace Plumiver.Tests;

public sealed class GameAssetsTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("plumiver-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// Content is derived from the path, and each opening is recorded in order, which shows whether
    /// a file was copied again.
    /// </summary>
    sealed class Package(string manifest) : IPackagedFiles
    {
        public readonly List<string> Opened = [];

        public Stream Open(string path)
        {
            Opened.Add(path);
            return new MemoryStream(Encoding.UTF8.GetBytes(path == "manifest.json" ? manifest : "content of " + path));
        }
    }

    /// <summary>
    /// The size counts characters, which equals the bytes only for ASCII paths: images/a.png gives
    /// 11 + 12 = 23.
    /// </summary>
    static string Manifest(string path, string? hash = null, string revision = "r7") =>
        $$"""{ "revision": "{{revision}}", "files": [{ "path": "{{path}}", "size": {{("content of " + path).Length}}, "sha256": "{{hash ?? Hash(path)}}" }] }""";

    static string Hash(string path) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes("content of " + path)));

    [Fact]
    public void Files_are_copied_once()
    {
        var package = new Package(Manifest("images/a.png"));
        string ready = new GameAssets(package, folder).Prepare();
        // A new instance opens only the manifest, so it learns from the folder that the copy is
        // there.
        new GameAssets(package, folder).Prepare();

        Assert.Equal("content of images/a.png", File.ReadAllText(Path.Combine(ready, "images/a.png")));
        Assert.Equal(["manifest.json", "images/a.png", "manifest.json"], package.Opened);
    }

    /// <summary>
    /// In the last row size 12 is right for "content of a", so only the hash can fail.
    /// </summary>
    [Theory]
    [InlineData("{", "Повреждён список ресурсов приложения.")]
    [InlineData("""{ "revision": "r7" }""", "Повреждён список ресурсов приложения.")]
    [InlineData("""{ "revision": "../r7", "files": [] }""", "Повреждён список ресурсов приложения.")]
    [InlineData("""{ "revision": "r7", "files": [{ "path": "../a" }] }""", "Некорректный путь ресурса.")]
    [InlineData("""{ "revision": "r7", "files": [{ "path": "/a" }] }""", "Некорректный путь ресурса.")]
    [InlineData("""{ "revision": "r7", "files": [{ "path": "a", "size": 12, "sha256": "00" }] }""", "Ресурс не прошёл проверку: a")]
    public void A_bad_package_says_why(string manifest, string reason) =>
        Assert.Equal(reason, Assert.Throws<InvalidDataException>(new GameAssets(new Package(manifest), folder).Prepare).Message);
}
