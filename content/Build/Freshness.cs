namespace Plumiver.Content;

/// <summary>
/// Tells whether a data folder was written by this very program. All sources are part of it or of the game,
/// so then nothing has changed.
/// </summary>
static class Freshness
{
    static string List(string folder) => Path.Combine(folder, "built-by");

    // the compiler gives equal sources equal ids
    static string Program =>
        string.Join(' ', new[] { typeof(Freshness), typeof(Player.Rig), typeof(Game.Registry) }.Select(type => type.Module.ModuleVersionId));

    static IEnumerable<string> Files(string folder) =>
        Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Where(file => file != List(folder) && Path.GetFileName(file)[0] != '.')
            .Select(file => $"{Path.GetRelativePath(folder, file)} {new FileInfo(file).Length}").Order(StringComparer.Ordinal);

    /// <summary>Notes what the folder holds after a build without faults.</summary>
    public static void Note(string folder) => File.WriteAllLines(List(folder), [Program, .. Files(folder)]);

    public static bool Holds(string folder) =>
        File.Exists(List(folder)) && File.ReadLines(List(folder)).SequenceEqual([Program, .. Files(folder)]);
}
