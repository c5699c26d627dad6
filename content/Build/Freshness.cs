using System.IO.Hashing;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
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

        foreach (var type in new[] { typeof(Freshness), typeof(DataFile), typeof(Player.Rig) })
            print.Append(WithoutTraces(File.ReadAllBytes(type.Assembly.Location)));
        print.Append($"{SkiaSharp.SkiaSharpVersion.Native}");
        foreach (string expected in GameClasses.Describe()) print.Append(expected);
        return print.GetCurrentHashAsUInt128().ToString("x32");
    });

    /// <summary>
    /// What the compiler made of sources and resources, without what it adds for the debugger: lines and paths, and the ids that depend
    /// on them. So a comment changes nothing here.
    /// </summary>
    internal static byte[] WithoutTraces(byte[] module)
    {
        using var reader = new PEReader([.. module]);
        var headers = reader.PEHeaders;
        var metadata = reader.GetMetadataReader();
        Clear(headers.CoffHeaderStartOffset + 4, sizeof(int));   // a hash in place of the time
        Clear(headers.MetadataStartOffset + metadata.GetHeapMetadataOffset(HeapIndex.Guid), metadata.GetHeapSize(HeapIndex.Guid));

        var table = headers.PEHeader!.DebugTableDirectory;
        if (headers.TryGetDirectoryOffset(table, out int start)) Clear(start, table.Size);
        foreach (var entry in reader.ReadDebugDirectory()) Clear(entry.DataPointer, entry.DataSize);
        return module;

        void Clear(int start, int length) => module.AsSpan(start, length).Clear();
    }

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
