namespace Plumiver.Player;

/// <summary>One of the game's own fonts, as scripts list them.</summary>
[Script]
public partial class Font : AsObject
{
    GlyphFace? face;

    public string? fontName = "", fontStyle = "regular", fontType = "embedded";

    /// <summary>The game's own faces; those of the system are never listed.</summary>
    public static AsArray enumerateFonts(bool enumerateDeviceFonts = false)
    {
        string[] styles = ["regular", "bold", "italic", "boldItalic"];
        var all = new AsArray();
        foreach (var face in Platform.Current.EmbeddedFaces)
            all.push(new Font { face = face, fontName = face.Name, fontStyle = styles[FontBank.StyleOf(face.Bold, face.Italic)] });
        return all;
    }

    // all of the game's fonts are known from the start
    public static void registerFont(Value font) { }

    public bool hasGlyphs(string? str) => face != null && str != null && str.All(face.Glyphs.ContainsKey);
}
