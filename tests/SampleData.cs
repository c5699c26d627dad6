using Plumiver.Content;

namespace Plumiver.Tests;

/// <summary>The sample content, built once for all tests and again when its sources change.</summary>
static class SampleData
{
    static readonly Lazy<string> folder = new(Build);

    public static string Folder => folder.Value;

    /// <summary>Makes a folder with the same content but for one file, and answers it.</summary>
    public static string Without(string copy, string file)
    {
        Directory.CreateDirectory(copy);
        foreach (string path in Directory.EnumerateFileSystemEntries(Folder))
            if (Path.GetFileName(path) is var name && name != file) File.CreateSymbolicLink(Path.Combine(copy, name), path);
        return copy;
    }

    static string Build()
    {
        // what ./run has built is as good, if it comes from the same sources
        string data = Path.Combine(AppContext.BaseDirectory, "game"), played = Path.Combine(AppContext.BaseDirectory, "../../../../out/game/game");
        if (Freshness.Holds(played)) return Path.GetFullPath(played);
        if (Freshness.Holds(data)) return data;

        new Builder(Content.Program.All(), data).Write();
        Freshness.Note(data);
        return data;
    }
}
