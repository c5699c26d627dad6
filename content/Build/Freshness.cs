using System.IO.Hashing;
namespace Plumiver.Content;

/// <summary>
/// Tells whether this program would write a data folder as it is. All sources are part of it or of the game, and it takes few of the
/// game's: after an edit elsewhere, nothing has changed.
/// </summary>
static class Freshness
{
    static string List(string folder) => Path.Combine(folder, "built-by");

    // the compiler gives equal sources equal ids
    static readonly string program =
        string.Join(' ', new[] { typeof(Freshness), typeof(Player.Rig), typeof(DataFile), typeof(Game.Registry) }.Select(type => type.Module.ModuleVersionId));

    /// <summary>All that decides what the data holds and whether the game's classes agree with it.</summary>
    static readonly Lazy<string> sources = new(() =>
    {
        var print = new XxHash128();
        print.Append($"{CodeOfBuild().Fingerprint} {typeof(SkiaSharp.SKPath).Module.ModuleVersionId} {SkiaSharp.SkiaSharpVersion.Native}");
        foreach (string expected in GameClasses.Describe()) print.Append(expected);

        foreach (var assembly in new[] { typeof(Freshness).Assembly, typeof(DataFile).Assembly })
            foreach (string name in assembly.GetManifestResourceNames())
            {
                print.Append(name);
                using var resource = assembly.GetManifestResourceStream(name)!;
                print.Append(resource);
            }
        return print.GetCurrentHashAsUInt128().ToString("x32");
    });

    /// <summary>The list of classes leads to all of the game, but only what <see cref="GameClasses"/> reads from them matters.</summary>
    public static Reach CodeOfBuild() => new(((Func<string, int>)Program.Build).Method, except: typeof(Game.SymbolClasses));

    static void Append(this XxHash128 print, string text) => print.Append(System.Text.Encoding.UTF8.GetBytes(text + "\n"));

    static IEnumerable<string> Files(string folder) =>
        Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Where(file => file != List(folder) && Path.GetFileName(file)[0] != '.')
            .Select(file => $"{Path.GetRelativePath(folder, file)} {new FileInfo(file).Length}").Order(StringComparer.Ordinal);

    /// <summary>Notes what the folder holds after a build without faults.</summary>
    public static void Note(string folder) => File.WriteAllLines(List(folder), [program, sources.Value, .. Files(folder)]);

    public static bool Holds(string folder) =>
        File.Exists(List(folder)) && File.ReadAllLines(List(folder)) is [var by, var from, .. var files] && files.SequenceEqual(Files(folder))
            && (by == program || from == sources.Value);
}
