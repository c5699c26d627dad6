using System.IO.Hashing;
namespace Plumiver.Content;

/// <summary>
/// Tells whether this program would write a data folder as it is. All that the data is made from is compiled into this program, the
/// game's tables and the player; of the game itself, only what its classes expect of their clips counts.
/// </summary>
static class Freshness
{
    static string List(string folder) => Path.Combine(folder, "built-by");

    static readonly Lazy<string> sources = new(() =>
    {
        var print = new XxHash128();

        // the compiler gives equal sources and resources equal ids
        foreach (var type in new[] { typeof(Freshness), typeof(DataFile), typeof(Player.Rig) })
            print.Append($"{type.Module.ModuleVersionId}");
        print.Append($"{SkiaSharp.SkiaSharpVersion.Native}");
        foreach (string expected in GameClasses.Describe()) print.Append(expected);
        return print.GetCurrentHashAsUInt128().ToString("x32");
    });

    static void Append(this XxHash128 print, string text) => print.Append(System.Text.Encoding.UTF8.GetBytes(text + "\n"));

    static IEnumerable<string> Files(string folder) =>
        Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Where(file => file != List(folder) && Path.GetFileName(file)[0] != '.')
            .Select(file => $"{Path.GetRelativePath(folder, file)} {new FileInfo(file).Length}").Order(StringComparer.Ordinal);

    /// <summary>Notes what the folder holds after a build without faults.</summary>
    public static void Note(string folder) => File.WriteAllLines(List(folder), [sources.Value, .. Files(folder)]);

    public static bool Holds(string folder) =>
        File.Exists(List(folder)) && File.ReadAllLines(List(folder)) is [var from, .. var files]
            && from == sources.Value && files.SequenceEqual(Files(folder));
}
