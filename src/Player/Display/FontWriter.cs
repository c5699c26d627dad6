using System.Text;

namespace Plumiver.Player;

/// <summary>
/// Writes the game's fonts ("fonts.bin"):
/// <code>
/// var fonts = new FontWriter();
/// var face = fonts.Face("Arial", bold: true, ascent: 0.9f, descent: 0.2f);
/// face.Glyph('l', advance: 0.25f, [(0.1f, -0.7f), (0.15f, -0.7f), (0.15f, 0), (0.1f, 0)]);
/// fonts.Save(path);
/// </code>
/// </summary>
public sealed class FontWriter
{
    readonly List<FaceWriter> faces = [];

    /// <param name="ascent">Above the baseline, in ems.</param>
    /// <param name="descent">Below the baseline, in ems.</param>
    public FaceWriter Face(string family, bool bold = false, bool italic = false,
        float ascent = 0.905f, float descent = 0.212f, float leading = 0)
    {
        var face = new FaceWriter(family, bold, italic, ascent, descent, leading);
        faces.Add(face);
        return face;
    }

    public void Save(string path)
    {
        using var file = Disk.Create(path);
        Write(file);
    }

    public void Write(Stream output)
    {
        using var file = new BinaryWriter(output, Encoding.UTF8, leaveOpen: true);
        file.Write(faces.Count);
        foreach (var face in faces) face.Write(file);
    }
}

/// <summary>One face on its way into the file.</summary>
public sealed class FaceWriter(string family, bool bold, bool italic, float ascent, float descent, float leading)
{
    readonly SortedDictionary<char, (float Advance, (float X, float Y)[][] Contours)> glyphs = [];

    /// <param name="contours">
    /// Closed polygons in ems, y downwards from the baseline. They are filled by the even-odd rule, so holes need no direction.
    /// </param>
    public FaceWriter Glyph(char c, float advance, params (float X, float Y)[][] contours)
    {
        glyphs[c] = (advance, contours);
        return this;
    }

    internal void Write(BinaryWriter file)
    {
        file.Write(family);
        file.Write(bold);
        file.Write(italic);
        file.Write(ascent);
        file.Write(descent);
        file.Write(leading);
        file.Write(glyphs.Count);
        foreach (var (c, (advance, contours)) in glyphs)
        {
            file.Write((ushort)c);
            file.Write(advance);
            file.Write(checked((ushort)contours.Length));
            foreach (var contour in contours)
            {
                file.Write(checked((ushort)contour.Length));
                foreach (var (x, y) in contour)
                {
                    file.Write(Units(x));
                    file.Write(Units(y));
                }
            }
        }
    }

    static short Units(float ems) => checked((short)MathF.Round(ems * GlyphFace.UnitsPerEm));
}
