using System.Collections.Concurrent;
using System.IO.Hashing;
using System.Text;
using SkiaSharp;

namespace Plumiver.Content;

/// <summary>
/// Keeps the piles of one run for the next: to lay them all takes a minute of processor time. A pile is found by everything that it is
/// made from, so an edit lays anew what it changes and nothing else.
/// </summary>
static class PileStore
{
    const int HashLength = 16;

    static readonly string file = Path.Combine(AppContext.BaseDirectory, "../../../../out/piles");

    /// <summary>What else decides how a pile turns out: the code that lays it, and Skia.</summary>
    static readonly byte[] tools =
    [
        .. Source.Bytes("Figure/Pile.cs"), .. Source.Bytes("Figure/Pencil.cs"), .. Source.Bytes("Figure/PileStore.cs"),
        .. typeof(SKPath).Module.ModuleVersionId.ToByteArray(), .. Encoding.UTF8.GetBytes($"{SkiaSharpVersion.Native}"),
    ];

    static readonly Dictionary<UInt128, byte[]> last = Read(file);
    static readonly ConcurrentDictionary<UInt128, byte[]> present = new();

    /// <param name="from">all that decides what it looks like</param>
    public static Dictionary<string, SKPath> Find(object?[] from, Func<Dictionary<string, SKPath>> lay)
    {
        var key = XxHash128.HashToUInt128(Written(writer =>
        {
            writer.Write(tools);
            Write(writer, from);
        }));
        byte[] pile = present.GetOrAdd(key, _ => last.GetValueOrDefault(key) ?? Written(writer =>
        {
            var layers = lay();
            writer.Write(layers.Count);
            foreach (var (name, path) in layers)
            {
                writer.Write(name);
                Write(writer, path);
            }
        }));

        // fresh ones are read as well, so that a picture is the same whether it was kept or not
        using var reader = new BinaryReader(new MemoryStream(pile));
        return Enumerable.Range(0, reader.ReadInt32()).ToDictionary(_ => reader.ReadString(), _ => ReadPath(reader));
    }

    /// <summary>Keeps the piles that were found in this run, once it has found them all.</summary>
    public static void Save()
    {
        if (present.Keys.All(last.ContainsKey)) return;

        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        string fresh = $"{file}.{Environment.ProcessId}";
        Write(fresh, present);
        File.Move(fresh, file, overwrite: true);
    }

    internal static void Write(string file, IEnumerable<KeyValuePair<UInt128, byte[]>> piles)
    {
        byte[] content = Written(writer =>
        {
            foreach (var (key, pile) in piles)
            {
                writer.Write((ulong)(key >> 64));
                writer.Write((ulong)key);
                writer.Write(pile.Length);
                writer.Write(pile);
            }
        });
        File.WriteAllBytes(file, [.. XxHash128.Hash(content), .. content]);
    }

    internal static Dictionary<UInt128, byte[]> Read(string file)
    {
        var piles = new Dictionary<UInt128, byte[]>();
        if (!File.Exists(file)) return piles;

        // a power cut may leave only a part of it: then all are laid anew
        byte[] kept = File.ReadAllBytes(file);
        if (kept.Length < HashLength || !XxHash128.Hash(kept.AsSpan(HashLength)).SequenceEqual(kept[..HashLength])) return piles;

        using var reader = new BinaryReader(new MemoryStream(kept[HashLength..]));
        while (reader.BaseStream.Position < reader.BaseStream.Length)
            piles[new(reader.ReadUInt64(), reader.ReadUInt64())] = reader.ReadBytes(reader.ReadInt32());
        return piles;
    }

    static byte[] Written(Action<BinaryWriter> write)
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        write(writer);
        return bytes.ToArray();
    }

    static void Write(BinaryWriter writer, object? value)
    {
        switch (value)
        {
            case SKPath path: Write(writer, path); break;
            case Form form: Write(writer, form.Path); break;
            case Line line: Write(writer, line.Path); break;
            case null or string or double or ValueTuple<double, double>: writer.Write($"{value}"); break;
            case Piece piece:
                // all that a piece is given, also what somebody adds to it later
                foreach (var property in typeof(Piece).GetProperties())
                    if (property.CanWrite) Write(writer, property.GetValue(piece));
                break;
            case Array several:
                writer.Write(several.Length);
                foreach (object? one in several) Write(writer, one);
                break;
            default: throw new ArgumentException($"A pile made from {value.GetType()} can't be kept");
        }
    }

    // ---- paths, exactly

    static void Write(BinaryWriter writer, SKPath path)
    {
        writer.Write((byte)path.FillType);
        using var segments = path.CreateRawIterator();
        Span<SKPoint> points = stackalloc SKPoint[4];
        SKPathVerb verb;
        do
        {
            verb = segments.Next(points);
            writer.Write((byte)verb);
            // a segment begins where the last one ended
            var own = verb == SKPathVerb.Move ? points[..1] : points[1..(1 + Points(verb))];
            foreach (var point in own)
            {
                writer.Write(point.X);
                writer.Write(point.Y);
            }
            if (verb == SKPathVerb.Conic) writer.Write(segments.ConicWeight());
        }
        while (verb != SKPathVerb.Done);
    }

    static SKPath ReadPath(BinaryReader reader)
    {
        using var path = new SKPathBuilder { FillType = (SKPathFillType)reader.ReadByte() };
        SKPoint Point() => new(reader.ReadSingle(), reader.ReadSingle());
        while (true)
            switch ((SKPathVerb)reader.ReadByte())
            {
                case SKPathVerb.Move: path.MoveTo(Point()); break;
                case SKPathVerb.Line: path.LineTo(Point()); break;
                case SKPathVerb.Quad: path.QuadTo(Point(), Point()); break;
                case SKPathVerb.Conic: path.ConicTo(Point(), Point(), reader.ReadSingle()); break;
                case SKPathVerb.Cubic: path.CubicTo(Point(), Point(), Point()); break;
                case SKPathVerb.Close: path.Close(); break;
                default: return path.Detach();
            }
    }

    static int Points(SKPathVerb verb) => verb switch
    {
        SKPathVerb.Line => 1,
        SKPathVerb.Quad or SKPathVerb.Conic => 2,
        SKPathVerb.Cubic => 3,
        _ => 0,
    };
}
