namespace Plumiver.Player;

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
    public static Rig Load(string path) => Read(Disk.ReadAllBytes(path));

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
        if (!RisesInDepth(frame)) return FindUnsorted(list, depth);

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

    sealed record FrameOrder(int[] List, bool Rises);

    // Frames come sorted by depth unless someone edited them; each list is checked once. Games on several threads may share the content.
    FrameOrder?[] orders = [];

    bool RisesInDepth(int frame)
    {
        int[] list = Frames[frame - 1];
        var known = orders;
        if (known.Length != Frames.Length) orders = known = new FrameOrder?[Frames.Length];
        if (known[frame - 1] is { } order && order.List == list) return order.Rises;

        bool rises = true;
        for (int i = 1; i < list.Length && rises; i++) rises = Table[list[i - 1]].Depth < Table[list[i]].Depth;
        known[frame - 1] = new(list, rises);
        return rises;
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
ref struct RigReader(ReadOnlySpan<byte> content)
{
    // the least bytes that one of each takes in the file
    const int ColorSize = 32, ArtSize = 21, TextSize = 75, SymbolSize = 20, LabelSize = 8, PlacementSize = 50, ClassSize = 8;

    ContentReader file = new(content);
    readonly Rig rig = new();

    public Rig Read()
    {
        if (file.Left < 8 || file.I32() != Rig.Magic || file.I32() != Rig.Version) throw new InvalidDataException("Unknown game data file");
        rig.Fps = file.F32();
        rig.StageWidth = file.F32();
        rig.StageHeight = file.F32();

        rig.Strings.Clear();
        for (int i = file.Count(1); i > 0; i--) rig.Strings.Add(file.Text());
        for (int i = file.Count(ColorSize); i > 0; i--)
            rig.Colors.Add(new(file.F32(), file.F32(), file.F32(), file.F32(), file.F32(), file.F32(), file.F32(), file.F32()));

        for (int i = file.Count(ArtSize); i > 0; i--) rig.Art[Id()] = new(file.F32(), file.F32(), file.F32(), file.F32(), file.Bool());
        for (int i = file.Count(TextSize); i > 0; i--) TextRecord();
        for (int i = file.Count(SymbolSize); i > 0; i--) Symbol();
        for (int i = file.Count(ClassSize); i > 0; i--)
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
            Id = id, XMin = file.F32(), YMin = file.F32(), XMax = file.F32(), YMax = file.F32(),
            Font = String(), Bold = file.Bool(), Italic = file.Bool(), FontHeight = file.F32(),
            Color = file.I32(), MaxLength = file.I32(), Align = file.I32() & 3,
            LeftMargin = file.F32(), RightMargin = file.F32(), Indent = file.F32(), Leading = file.F32(),
            WordWrap = file.Bool(), Multiline = file.Bool(), Password = file.Bool(), ReadOnly = file.Bool(), AutoSize = file.Bool(),
            NoSelect = file.Bool(), Border = file.Bool(), Html = file.Bool(), UseOutlines = file.Bool(),
            Var = String(), Text = String(),
        };
    }

    void Symbol()
    {
        var symbol = new RigSymbol { Id = Id(), Class = String(), FrameCount = file.I32() };
        Labels(symbol);

        symbol.Table = new RigPlacement[file.Count(PlacementSize)];
        for (int i = 0; i < symbol.Table.Length; i++) symbol.Table[i] = Placement();

        if (symbol.FrameCount < 0 || symbol.FrameCount > file.Left / 2) throw ContentReader.Damaged($"{symbol.FrameCount} frames");
        symbol.Frames = new int[symbol.FrameCount][];
        for (int f = 0; f < symbol.FrameCount; f++)
        {
            var frame = symbol.Frames[f] = new int[file.Fits(file.U16(), 4)];
            for (int i = 0; i < frame.Length; i++) frame[i] = Index(file.I32(), symbol.Table.Length, "placement");
        }

        rig.Symbols[symbol.Id] = symbol;
        if (symbol.Class.Length > 0) rig.SymbolOfClass[symbol.Class] = symbol.Id;
    }

    void Labels(RigSymbol symbol)
    {
        int count = file.Count(LabelSize);
        if (count == 0) return;

        symbol.Labels = new(count, StringComparer.Ordinal);
        symbol.LabelList = new(count);
        for (int i = 0; i < count; i++)
        {
            string name = String();
            int frame = file.I32();
            symbol.Labels[name] = frame;
            symbol.LabelList.Add((name, frame));
        }
        symbol.LabelList = [.. symbol.LabelList.OrderBy(l => l.Frame)];
    }

    RigPlacement Placement()
    {
        var placement = new RigPlacement { Depth = file.U16(), Char = Id(), Name = StringIndex(), Hidden = file.Bool(), ClipDepth = file.U16() };
        file.Take(1); // reserved
        placement.Birth = file.I32();
        placement.Filters = file.I32();
        placement.M = new(file.F32(), file.F32(), file.F32(), file.F32(), file.F32(), file.F32());
        int color = file.I32();
        placement.Color = color < 0 ? -1 : Index(color, rig.Colors.Count, "colour");
        return placement;
    }

    int Id() => Index(file.I32(), Rig.Characters, "character");
    int StringIndex() => Index(file.I32(), rig.Strings.Count, "text");
    string String() => rig.Strings[StringIndex()];

    static int Index(int index, int count, string what) =>
        (uint)index < (uint)count ? index : throw ContentReader.Damaged($"{what} {index} of {count}");
}

partial class World
{
    /// <summary>The timeline content in use, set once by the host.</summary>
    internal Rig? Rig;
}
