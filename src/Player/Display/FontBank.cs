using System.Globalization;
using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>
/// The game's own faces, read in the background while the program starts; whoever needs them first waits.
/// Characters that no face has come from the engine's font, or else from the system's. Those are never measured:
/// lines must break in the same places on every machine. An imported drawing with text asks from another thread than the game.
/// </summary>
public sealed class FontBank(string path) : IDisposable
{
    const float PlainAscent = 0.905f, PlainDescent = 0.212f, PlainAdvance = 0.5f, WideAdvance = 1;

    readonly Task<OrderedDictionary<string, GlyphFace>> reading = Task.Run(() => GlyphFace.Load(path));
    readonly Dictionary<(string Family, int Style), GlyphFace?> found = [];
    readonly Dictionary<char, float> advances = [];
    readonly Lock access = new();
    OrderedDictionary<string, GlyphFace>? faces;
    GlyphPainter? fallback;

    // layout asks for one face many times in a row
    (string Family, int Style, GlyphFace? Face) last = ("", -1, null);

    OrderedDictionary<string, GlyphFace> Known => faces ??= Await();

    OrderedDictionary<string, GlyphFace> Await()
    {
        try
        {
            return reading.GetAwaiter().GetResult();
        }
        catch (Exception damaged) when (damaged is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            Platform.Log($"[fonts] {path} can't be read, so system fonts stand in: {damaged.Message}");
            return [];
        }
    }

    /// <summary>All faces, in the order of the file.</summary>
    public IEnumerable<GlyphFace> Faces => Known.Values;

    /// <summary>Paints characters that no face has.</summary>
    public GlyphPainter Fallback
    {
        get { lock (access) return fallback ??= new(); }
    }

    public static int StyleOf(bool bold, bool italic) => (bold ? 1 : 0) | (italic ? 2 : 0);

    /// <summary>The face that comes nearest to a style of a family, or null.</summary>
    public GlyphFace? Face(string family, bool bold, bool italic)
    {
        int style = StyleOf(bold, italic);
        lock (access)
        {
            if (style == last.Style && family == last.Family) return last.Face;

            if (!found.TryGetValue((family, style), out var face)) found[(family, style)] = face = Find(family, bold, italic);
            last = (family, style, face);
            return face;
        }
    }

    GlyphFace? Find(string family, bool bold, bool italic)
    {
        string i = italic ? "|i" : "";
        string[] keys =
        [
            family + (bold ? "|b" : "") + i,
            .. bold ? (string[])[family + " Bold" + i, family + " Bold|b" + i] : [],
            family, family + "|b", family + " Regular", family + " Bold|b",
        ];
        foreach (string key in keys)
            if (Known.TryGetValue(key, out var face)) return face;
        return null;
    }

    /// <summary>How far a character moves the pen on, in pixels.</summary>
    public float Advance(string family, bool bold, bool italic, float size, char c) =>
        size * (Face(family, bold, italic) is { } face && face.Glyphs.TryGetValue(c, out var glyph) ? glyph.Advance : FallbackAdvance(c));

    float FallbackAdvance(char c)
    {
        lock (access)
        {
            if (!advances.TryGetValue(c, out float advance))
                advances[c] = advance = (char.IsControl(c) ? null : Fallback.Advance(c)) ?? Guess(c);
            return advance;
        }
    }

    static float Guess(char c) => c switch
    {
        '\t' => 0,

        // the second half of a character that takes two places, and the first of those that only mark others
        >= '\uDC00' and <= '\uDFFF' or '\uDB40' => 0,
        >= '\uD800' and < '\uDC00' => WideAdvance,

        // pictures: hourglass, sun, scissors, star
        >= '\u231A' and <= '\u23FF' or >= '\u2600' and <= '\u27BF' or >= '\u2B00' and <= '\u2BFF' => WideAdvance,

        // East Asian scripts and full-width forms
        >= '\u1100' and <= '\u115F' or >= '\u2E80' and <= '\uA4CF' or >= '\uAC00' and <= '\uD7A3' or >= '\uF900' and <= '\uFAFF'
            or >= '\uFE30' and <= '\uFE6F' or >= '\uFF00' and <= '\uFF60' or >= '\uFFE0' and <= '\uFFE6' => WideAdvance,

        // they join or change the characters around them
        _ when char.GetUnicodeCategory(c) is UnicodeCategory.Format or UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark => 0,
        _ => PlainAdvance,
    };

    /// <summary>How far a line reaches above and below its baseline, in pixels.</summary>
    public (float Ascent, float Descent) LineMetrics(string family, bool bold, bool italic, float size) =>
        Face(family, bold, italic) is { Ascent: > 0 } face
            ? (face.Ascent * size, face.Descent * size)
            : (PlainAscent * size, PlainDescent * size);

    public void Dispose() => fallback?.Dispose();
}
