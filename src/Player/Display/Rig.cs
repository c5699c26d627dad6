using System.Buffers.Binary;
using System.Text;

namespace Plumiver.Player;

partial class World
{
    /// <summary>The timeline content in use, set once by the host.</summary>
    internal Rig? Rig;
}

/// <summary>
/// The movie's timeline content ("game.rig"): symbols with their frames, art and text records.
/// Art, texts and symbols share one range of character ids; symbol 0 is the main timeline.
/// </summary>
public sealed class Rig
{
    public const int Characters = 65536;
    internal const int Magic = 'P' | 'V' << 8 | 'R' << 16 | 'G' << 24, Version = 2;

    public static Rig? Current
    {
        get => World.Current.Rig;
        set => World.Current.Rig = value;
    }

    /// <summary>Steps a second.</summary>
    public float Fps = 24;
    public float StageWidth = 850, StageHeight = 500;

    /// <summary>Names, fonts and texts; placements refer to them by index.</summary>
    public List<string> Strings = [""];
    public List<ColorTransform> Colors = [];
    public readonly RigArt[] Art = new RigArt[Characters];
    public readonly RigText?[] Texts = new RigText?[Characters];
    public readonly RigSymbol?[] Symbols = new RigSymbol?[Characters];

    /// <summary>Linkage name to symbol. The main timeline is 0, so an absent name must not be read as 0.</summary>
    public readonly Dictionary<string, int> SymbolOfClass = new(StringComparer.Ordinal);

    public RigSymbol? FindSymbol(string linkage) => SymbolOfClass.TryGetValue(linkage, out int id) ? Symbols[id] : null;

    /// <summary>Reads the file; one that isn't whole or isn't content fails with <see cref="InvalidDataException"/>.</summary>
    public static Rig Load(string path) => Read(File.ReadAllBytes(path));

    public static Rig Read(ReadOnlySpan<byte> file) => new RigReader(file).Read();
}

/// <summary>What is known of an art picture besides its pixels: its rectangle in its own coordinates.</summary>
public record struct RigArt(float XMin, float YMin, float XMax, float YMax, bool IsStaticText = false)
{
    public bool Exists = true;
}

/// <summary>A text field as content describes it.</summary>
public sealed class RigText
{
    public int Id, MaxLength, Color;

    /// <summary>0 left, 1 right, 2 center, 3 justify.</summary>
    public int Align;
    public float XMin, YMin, XMax, YMax, FontHeight = 12, LeftMargin, RightMargin, Indent, Leading;
    public string Font = "", Var = "", Text = "";
    public bool Bold, Italic, WordWrap, Multiline, Password, ReadOnly, AutoSize, NoSelect, Border, Html, UseOutlines;
}

/// <summary>A timeline: what stands on each frame.</summary>
public sealed class RigSymbol
{
    public int Id, FrameCount;

    /// <summary>The linkage name, or empty.</summary>
    public string Class = "";
    public Dictionary<string, int>? Labels;

    /// <summary>All labels by frame, two of one name included.</summary>
    public List<(string Name, int Frame)>? LabelList;
    public RigPlacement[] Table = [];

    /// <summary>For each frame the placements in <see cref="Table"/>, in the order in which they are applied.</summary>
    public int[][] Frames = [];

    /// <summary>The first placement of a frame at a depth, or -1.</summary>
    internal int PlacementAt(int frame, int depth)
    {
        var list = Frames[frame - 1];
        if (!IsSorted(frame)) return FindUnsorted(list, depth);

        int low = 0, high = list.Length - 1;
        while (low <= high)
        {
            int middle = (low + high) >> 1, found = Table[list[middle]].Depth;
            if (found == depth) return list[middle];
            if (found < depth) low = middle + 1; else high = middle - 1;
        }
        return -1;
    }

    int FindUnsorted(int[] list, int depth)
    {
        foreach (int i in list)
            if (Table[i].Depth == depth) return i;
        return -1;
    }

    // frames come sorted by depth unless someone edited them; each is checked once for as long as its list stays
    int[]?[] checkedFrames = [];
    bool[] sorted = [];

    bool IsSorted(int frame)
    {
        var list = Frames[frame - 1];
        if (checkedFrames.Length != Frames.Length)
        {
            checkedFrames = new int[]?[Frames.Length];
            sorted = new bool[Frames.Length];
        }
        if (checkedFrames[frame - 1] == list) return sorted[frame - 1];

        checkedFrames[frame - 1] = list;
        bool rises = true;
        for (int i = 1; i < list.Length && rises; i++) rises = Table[list[i - 1]].Depth < Table[list[i]].Depth;
        return sorted[frame - 1] = rises;
    }
}

/// <summary>One object on a timeline. Depth, character and birth stamp together tell which object it is.</summary>
public record struct RigPlacement
{
    public int Depth, Char, Birth;

    /// <summary>Index into the strings; the empty one means unnamed.</summary>
    public int Name;

    /// <summary>Above 0, the object masks those above it up to this depth.</summary>
    public int ClipDepth;

    /// <summary>Index into the colours, or -1.</summary>
    public int Color;
    public int Filters;
    public bool Hidden;
    public Mat M;
}

/// <summary>Reads "game.rig". Every index and count is compared with what there is before it is used.</summary>
ref struct RigReader(ReadOnlySpan<byte> file)
{
    const int ArtSize = 21, TextSize = 75, PlacementSize = 50, ColorSize = 32;

    ReadOnlySpan<byte> rest = file;
    readonly Rig rig = new();

    public Rig Read()
    {
        if (rest.Length < 8 || I32() != Rig.Magic || I32() != Rig.Version) throw new InvalidDataException("Unknown game data file");
        rig.Fps = F32();
        rig.StageWidth = F32();
        rig.StageHeight = F32();

        rig.Strings = new(Count(1));
        for (int i = rig.Strings.Capacity; i > 0; i--) rig.Strings.Add(Text());

        int colors = Count(ColorSize);
        for (int i = 0; i < colors; i++) rig.Colors.Add(new(F32(), F32(), F32(), F32(), F32(), F32(), F32(), F32()));

        for (int i = Count(ArtSize); i > 0; i--) rig.Art[Id()] = new(F32(), F32(), F32(), F32(), Bool());
        for (int i = Count(TextSize); i > 0; i--) TextRecord();
        for (int i = Count(16); i > 0; i--) Symbol();
        for (int i = Count(8); i > 0; i--)
        {
            int id = Id();
            rig.SymbolOfClass[String()] = id;
        }
        return rig;
    }

    void TextRecord()
    {
        int id = Id();
        rig.Texts[id] = new()
        {
            Id = id, XMin = F32(), YMin = F32(), XMax = F32(), YMax = F32(),
            Font = String(), Bold = Bool(), Italic = Bool(), FontHeight = F32(), Color = I32(), MaxLength = I32(), Align = I32() & 3,
            LeftMargin = F32(), RightMargin = F32(), Indent = F32(), Leading = F32(),
            WordWrap = Bool(), Multiline = Bool(), Password = Bool(), ReadOnly = Bool(), AutoSize = Bool(),
            NoSelect = Bool(), Border = Bool(), Html = Bool(), UseOutlines = Bool(),
            Var = String(), Text = String(),
        };
    }

    void Symbol()
    {
        var symbol = new RigSymbol { Id = Id(), Class = String(), FrameCount = I32() };
        Labels(symbol);

        symbol.Table = new RigPlacement[Count(PlacementSize)];
        for (int i = 0; i < symbol.Table.Length; i++) symbol.Table[i] = Placement();

        if (symbol.FrameCount < 0 || symbol.FrameCount > rest.Length / 2) throw Damaged($"{symbol.FrameCount} frames");
        symbol.Frames = new int[symbol.FrameCount][];
        for (int f = 0; f < symbol.FrameCount; f++)
        {
            var frame = symbol.Frames[f] = new int[Fits(U16(), 4)];
            for (int i = 0; i < frame.Length; i++) frame[i] = Index(I32(), symbol.Table.Length, "placement");
        }

        rig.Symbols[symbol.Id] = symbol;
        if (symbol.Class.Length > 0) rig.SymbolOfClass[symbol.Class] = symbol.Id;
    }

    void Labels(RigSymbol symbol)
    {
        int count = Count(8);
        if (count == 0) return;

        symbol.Labels = new(count, StringComparer.Ordinal);
        symbol.LabelList = new(count);
        for (int i = 0; i < count; i++)
        {
            string name = String();
            int frame = I32();
            symbol.Labels[name] = frame;
            symbol.LabelList.Add((name, frame));
        }
        symbol.LabelList = [.. symbol.LabelList.OrderBy(l => l.Frame)];
    }

    RigPlacement Placement()
    {
        var placement = new RigPlacement { Depth = U16(), Char = Id(), Name = StringIndex(), Hidden = Bool(), ClipDepth = U16() };
        Take(1);
        placement.Birth = I32();
        placement.Filters = I32();
        placement.M = new(F32(), F32(), F32(), F32(), F32(), F32());
        int color = I32();
        placement.Color = color < 0 ? -1 : Index(color, rig.Colors.Count, "colour");
        return placement;
    }

    int Id() => Index(I32(), Rig.Characters, "character");
    int StringIndex() => Index(I32(), rig.Strings.Count, "text");
    string String() => rig.Strings[StringIndex()];

    static int Index(int index, int count, string what) =>
        (uint)index < (uint)count ? index : throw Damaged($"{what} {index} of {count}");

    /// <summary>A count of things that take at least so many bytes each.</summary>
    int Count(int size) => Fits(I32(), size);

    readonly int Fits(int count, int size) =>
        count >= 0 && count <= rest.Length / size ? count : throw Damaged($"{count} items in {rest.Length} bytes");

    string Text()
    {
        int length = 0;
        for (int shift = 0; ; shift += 7)
        {
            if (shift > 28) throw Damaged("a text's length");
            byte part = Take(1)[0];
            length |= (part & 127) << shift;
            if (part < 128) break;
        }
        return Encoding.UTF8.GetString(Take(length));
    }

    bool Bool() => Take(1)[0] != 0;
    ushort U16() => BinaryPrimitives.ReadUInt16LittleEndian(Take(2));
    int I32() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));
    float F32() => BinaryPrimitives.ReadSingleLittleEndian(Take(4));

    ReadOnlySpan<byte> Take(int count)
    {
        if ((uint)count > rest.Length) throw Damaged($"{count} bytes wanted, {rest.Length} left");
        var taken = rest[..count];
        rest = rest[count..];
        return taken;
    }

    static InvalidDataException Damaged(string what) => new($"Damaged game data: {what}");
}
