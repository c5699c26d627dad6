namespace Plumiver.Player;

/// <summary>
/// One face of the game's own fonts ("fonts.bin"). Lengths are in ems, parts of the font size; contours in units of
/// 1/4096 em, y downwards from the baseline.
/// </summary>
public sealed class GlyphFace
{
    internal const int UnitsPerEm = 4096;
    const int LeastFaceBytes = 19, LeastGlyphBytes = 8;

    /// <summary>Its outline, as closed polygons of x and y in turn, and how far the pen moves on.</summary>
    public sealed record Glyph(float Advance, short[][] Contours)
    {
        public float MinX { get; } = Edge(Contours, 0, float.MaxValue, Math.Min);
        public float MinY { get; } = Edge(Contours, 1, float.MaxValue, Math.Min);
        public float MaxX { get; } = Edge(Contours, 0, float.MinValue, Math.Max);
        public float MaxY { get; } = Edge(Contours, 1, float.MinValue, Math.Max);

        static float Edge(short[][] contours, int axis, float start, Func<float, float, float> choose)
        {
            foreach (short[] contour in contours)
                for (int i = axis; i < contour.Length; i += 2) start = choose(start, (float)contour[i] / UnitsPerEm);
            return start;
        }
    }

    public required string Name { get; init; }

    /// <summary>The place in the file, from 1.</summary>
    public int Id { get; init; }
    public bool Bold { get; init; }
    public bool Italic { get; init; }
    public float Ascent { get; init; }
    public float Descent { get; init; }
    public float Leading { get; init; }
    public Dictionary<char, Glyph> Glyphs { get; } = [];

    /// <summary>The family name, marked "|b" and "|i".</summary>
    internal string Key => Name + (Bold ? "|b" : "") + (Italic ? "|i" : "");

    /// <summary>
    /// A painted glyph: white unless it has colours of its own, the top row first. The offsets lead from the pen on the
    /// baseline to its corner.
    /// </summary>
    public readonly record struct Painted(byte[] Pixels, int Width, int Height, int Left, int Top, bool Coloured = false);

    /// <summary>A glyph at so many pixels an em; null for one that shows nothing.</summary>
    public static Painted? Paint(Glyph glyph, int size)
    {
        if (glyph.Contours.Length == 0) return null;

        int left = (int)MathF.Floor(glyph.MinX * size) - 1, top = (int)MathF.Floor(glyph.MinY * size) - 1;
        int width = (int)MathF.Ceiling(glyph.MaxX * size) - left + 1, height = (int)MathF.Ceiling(glyph.MaxY * size) - top + 1;
        if (width < 1 || height < 1) return null;

        var outlines = new List<List<Graphics.Pt>>(glyph.Contours.Length);
        float scale = (float)size / UnitsPerEm;
        foreach (short[] contour in glyph.Contours)
        {
            var outline = new List<Graphics.Pt>(contour.Length / 2);
            for (int i = 0; i < contour.Length; i += 2) outline.Add(new(contour[i] * scale - left, contour[i + 1] * scale - top));
            outlines.Add(outline);
        }
        return new(Graphics.RasterOutline(outlines, width, height), width, height, left, top);
    }

    /// <summary>Reads all faces by their keys. Without a file there are none.</summary>
    public static OrderedDictionary<string, GlyphFace> Load(string path) => Disk.Exists(path) ? Read(Disk.ReadAllBytes(path)) : [];

    internal static OrderedDictionary<string, GlyphFace> Read(ReadOnlySpan<byte> bytes)
    {
        var faces = new OrderedDictionary<string, GlyphFace>(StringComparer.Ordinal);
        var file = new ContentReader(bytes);
        int count = Count(ref file, LeastFaceBytes);
        for (int id = 1; id <= count; id++)
        {
            var face = ReadFace(ref file, id);

            // of two equal faces the fuller one counts
            if (!faces.TryGetValue(face.Key, out var known) || face.Glyphs.Count > known.Glyphs.Count) faces[face.Key] = face;
        }
        return faces;
    }

    // in this file, a count below 0 means none
    static int Count(ref ContentReader file, int size) => file.Fits(Math.Max(0, file.I32()), size);

    static GlyphFace ReadFace(ref ContentReader file, int id)
    {
        var face = new GlyphFace
        {
            Id = id, Name = file.Text(), Bold = file.Bool(), Italic = file.Bool(),
            Ascent = file.F32(), Descent = file.F32(), Leading = file.F32(),
        };
        for (int i = Count(ref file, LeastGlyphBytes); i > 0; i--)
        {
            char code = (char)file.U16();
            float advance = file.F32();
            var contours = new short[file.Fits(file.U16(), 2)][];
            for (int c = 0; c < contours.Length; c++)
            {
                contours[c] = new short[2 * file.Fits(file.U16(), 4)];
                for (int p = 0; p < contours[c].Length; p++) contours[c][p] = file.I16();
            }
            face.Glyphs[code] = new(advance, contours);
        }
        return face;
    }
}
