using System.Text;

namespace Plumiver.Player;

/// <summary>
/// Builds timeline content and writes it as "game.rig":
/// <code>
/// var rig = new RigWriter();
/// rig.Art(101, 0, 0, 245, 240);
/// var box = rig.Symbol(4864, "VimbrelPC_fla.customizations_4864", frames: 37);
/// box.Label("open", 2);
/// box.Place(depth: 1, character: 101, name: "panel", x: 8, y: 48);             // on every frame
/// var hair = box.Place(depth: 2, character: 300, first: 2, last: 9, name: "hair");
/// box.Move(hair, first: 10, last: 12, x: 5, y: 0);                              // the same object, elsewhere
/// rig.Save(path);
/// </code>
/// </summary>
public sealed class RigWriter
{
    readonly Rig rig = new();
    readonly Dictionary<string, int> strings = new(StringComparer.Ordinal) { [""] = 0 };
    readonly List<SymbolWriter> symbols = [];
    readonly List<(string Name, int Symbol)> classes = [];

    public float Fps { get => rig.Fps; set => rig.Fps = value; }
    public float StageWidth { get => rig.StageWidth; set => rig.StageWidth = value; }
    public float StageHeight { get => rig.StageHeight; set => rig.StageHeight = value; }

    /// <summary>Declares an art picture by its rectangle in its own coordinates; the pixels stand in the picture pack.</summary>
    public void Art(int id, float xMin, float yMin, float xMax, float yMax, bool isStaticText = false)
    {
        Claim(id);
        rig.Art[id] = new(xMin, yMin, xMax, yMax, isStaticText);
    }

    /// <summary>Declares a text field; its id says where it belongs.</summary>
    public void Text(RigText text)
    {
        Claim(text.Id);
        rig.Texts[text.Id] = text;
    }

    /// <param name="linkage">The full linkage name of its class, or empty.</param>
    public SymbolWriter Symbol(int id, string linkage = "", int frames = 1)
    {
        Claim(id, least: 0);
        var symbol = new SymbolWriter(this, id, linkage, frames);
        symbols.Add(symbol);
        return symbol;
    }

    /// <summary>Files a further class name for a symbol.</summary>
    public void Class(string linkage, int symbol) => classes.Add((linkage, symbol));

    // only the main timeline may be 0
    void Claim(int id, int least = 1)
    {
        if (id < least || id >= Rig.Characters)
            throw new ArgumentException($"Character {id} is not within {least} to {Rig.Characters - 1}");
        if (rig.Art[id].Exists || rig.Texts[id] != null || symbols.Any(s => s.Id == id))
            throw new ArgumentException($"Character {id} is declared twice");
    }

    internal int String(string text)
    {
        if (strings.TryGetValue(text, out int index)) return index;
        rig.Strings.Add(text);
        return strings[text] = rig.Strings.Count - 1;
    }

    internal int Color(ColorTransform color)
    {
        int known = rig.Colors.FindIndex(c => c.Matches(color));
        if (known >= 0) return known;
        rig.Colors.Add(color.Copy());
        return rig.Colors.Count - 1;
    }

    public void Save(string path)
    {
        using var file = Disk.Create(path);
        Write(file);
    }

    /// <summary>The content as the player reads it, without a file.</summary>
    public Rig ToRig()
    {
        var bytes = new MemoryStream();
        Write(bytes);
        return Rig.Read(bytes.ToArray());
    }

    public void Write(Stream output)
    {
        // texts refer to strings, and those come first in the file
        var texts = rig.Texts.Where(t => t != null)
            .Select(t => (Text: t!, Font: String(t!.Font), Var: String(t.Var), Content: String(t.Text))).ToList();
        var names = classes.Select(c => (c.Symbol, Name: String(c.Name))).ToList();

        using var file = new BinaryWriter(output, Encoding.UTF8, leaveOpen: true);
        file.Write(Rig.Magic);
        file.Write(Rig.Version);
        file.Write(rig.Fps);
        file.Write(rig.StageWidth);
        file.Write(rig.StageHeight);

        file.Write(rig.Strings.Count);
        foreach (string text in rig.Strings) file.Write(text);

        file.Write(rig.Colors.Count);
        foreach (var c in rig.Colors)
            Floats(file, c.redMultiplier, c.greenMultiplier, c.blueMultiplier, c.alphaMultiplier,
                c.redOffset, c.greenOffset, c.blueOffset, c.alphaOffset);

        file.Write(rig.Art.Count(a => a.Exists));
        for (int id = 0; id < rig.Art.Length; id++)
        {
            var art = rig.Art[id];
            if (!art.Exists) continue;
            file.Write(id);
            Floats(file, art.XMin, art.YMin, art.XMax, art.YMax);
            file.Write(art.IsStaticText);
        }

        file.Write(texts.Count);
        foreach (var (t, font, variable, content) in texts)
        {
            file.Write(t.Id);
            Floats(file, t.XMin, t.YMin, t.XMax, t.YMax);
            file.Write(font);
            file.Write(t.Bold);
            file.Write(t.Italic);
            file.Write(t.FontHeight);
            file.Write(t.Color);
            file.Write(t.MaxLength);
            file.Write(t.Align);
            Floats(file, t.LeftMargin, t.RightMargin, t.Indent, t.Leading);
            foreach (bool flag in (ReadOnlySpan<bool>)[t.WordWrap, t.Multiline, t.Password, t.ReadOnly,
                t.AutoSize, t.NoSelect, t.Border, t.Html, t.UseOutlines])
                file.Write(flag);
            file.Write(variable);
            file.Write(content);
        }

        file.Write(symbols.Count);
        foreach (var symbol in symbols) symbol.Write(file);

        file.Write(names.Count);
        foreach (var (symbol, name) in names)
        {
            file.Write(symbol);
            file.Write(name);
        }
    }

    internal static void Floats(BinaryWriter file, params ReadOnlySpan<double> values)
    {
        foreach (double value in values) file.Write((float)value);
    }
}

/// <summary>One timeline on its way into the file. Frames count from 1.</summary>
public sealed class SymbolWriter
{
    readonly RigWriter rig;
    readonly int linkage;
    readonly List<(int Name, int Frame)> labels = [];
    readonly List<RigPlacement> table = [];
    readonly List<int>[] frames;

    internal SymbolWriter(RigWriter rig, int id, string linkage, int frames)
    {
        this.rig = rig;
        Id = id;
        this.linkage = rig.String(linkage);
        this.frames = [.. Enumerable.Range(0, frames).Select(_ => new List<int>())];
    }

    public int Id { get; }
    public int FrameCount => frames.Length;

    public SymbolWriter Label(string name, int frame)
    {
        Check(frame);
        labels.Add((rig.String(name), frame));
        return this;
    }

    /// <summary>
    /// Places one object on the frames from first to last (0: the symbol's last). Each call places an object of its own;
    /// <see cref="Move"/> keeps the same one.
    /// </summary>
    /// <param name="clipDepth">Above 0, the object masks those above it up to this depth.</param>
    public Placed Place(int depth, int character, int first = 1, int last = 0, string name = "", double x = 0, double y = 0,
        Mat? matrix = null, ColorTransform? color = null, int clipDepth = 0, bool hidden = false)
    {
        if (character == 0) throw new ArgumentException($"Symbol {Id} places character 0, the main timeline");
        var placement = new RigPlacement
        {
            Depth = depth, Char = character, Name = rig.String(name), Birth = table.Count + 1, ClipDepth = clipDepth, Hidden = hidden,
        };
        return Add(placement, first, last, x, y, matrix, color);
    }

    /// <summary>Keeps an object on further frames, in another place or colour.</summary>
    public Placed Move(Placed placed, int first, int last = 0, double x = 0, double y = 0, Mat? matrix = null, ColorTransform? color = null) =>
        Add(table[placed.Index], first, last, x, y, matrix, color);

    Placed Add(RigPlacement placement, int first, int last, double x, double y, Mat? matrix, ColorTransform? color)
    {
        if (last == 0) last = frames.Length;
        Check(first);
        Check(last);

        placement.M = matrix ?? Mat.Identity with { x = (float)x, y = (float)y };
        placement.Color = color == null ? -1 : rig.Color(color);
        table.Add(placement);
        for (int frame = first; frame <= last; frame++) frames[frame - 1].Add(table.Count - 1);
        return new(table.Count - 1);
    }

    void Check(int frame)
    {
        if (frame < 1 || frame > frames.Length) throw new ArgumentException($"Symbol {Id} has no frame {frame}, only {frames.Length}");
    }

    internal void Write(BinaryWriter file)
    {
        file.Write(Id);
        file.Write(linkage);
        file.Write(frames.Length);

        file.Write(labels.Count);
        foreach (var (name, frame) in labels)
        {
            file.Write(name);
            file.Write(frame);
        }

        file.Write(table.Count);
        foreach (var p in table)
        {
            file.Write(checked((ushort)p.Depth));
            file.Write(p.Char);
            file.Write(p.Name);
            file.Write(p.Hidden);
            file.Write(checked((ushort)p.ClipDepth));
            file.Write((byte)0);
            file.Write(p.Birth);
            file.Write(p.Filters);
            RigWriter.Floats(file, p.M.a, p.M.b, p.M.c, p.M.d, p.M.x, p.M.y);
            file.Write(p.Color);
        }

        foreach (var frame in frames)
        {
            // the player finds a placement faster when depths rise
            var list = frame.OrderBy(i => table[i].Depth).ToList();
            file.Write(checked((ushort)list.Count));
            foreach (int i in list) file.Write(i);
        }
    }
}

/// <summary>An object that a timeline places, to be moved on later frames.</summary>
public readonly record struct Placed(int Index);
