using System.Collections.Concurrent;

namespace Plumiver.Game;

/// <summary>The clips of the main timeline that make up the interface.</summary>
static class InterfaceClips
{
    static readonly string[] panels =
    [
        "leftbar", "rightbar", "topbar", "otherbts", "custombox", "bottombar", "topscene", "botx", "posesgo", "propsgo", "editmodego",
        "lifebts", "tutorialgo", "faceopen", "studioban", "resetdata",
    ];

    /// <summary>Those that take the colours of the theme.</summary>
    public static readonly string[] Tinted =
        [.. panels, "numshow", "myprogo", "bgscenego", "termsopen", "gpeEditor", "gpePreviewControls", "gchPNGBlushImport", "gchLayerExportPanel"];

    /// <summary>Those whose background takes a skin.</summary>
    public static readonly string[] Skinned = [.. panels, "morloscreen", "allgames", "savesgo", "chatscenego"];
}

/// <summary>What the name of an object says about it.</summary>
[Flags]
enum NameTraits
{
    None = 0,

    /// <summary>It shows pictures, colours or characters, which no theme may change.</summary>
    OwnColours = 1,

    /// <summary>Its background is no panel.</summary>
    NoSkin = 2,

    /// <summary>The player drags on it: it doesn't answer like a button.</summary>
    Draggable = 4,

    /// <summary>It is a button.</summary>
    Button = 8,
}

static class NameRules
{
    // some hundred names, asked for at every step
    static readonly ConcurrentDictionary<string, NameTraits> known = new(StringComparer.Ordinal);

    public static NameTraits Of(string name) => known.GetOrAdd(name, static name => Read(name.ToLowerInvariant()));

    public static NameTraits Of(DisplayObject? o) => o?.OwnName is { } name ? Of(name) : NameTraits.None;

    public static bool Has(DisplayObject? o, NameTraits trait) => (Of(o) & trait) != 0;

    static NameTraits Read(string name)
    {
        var traits = NameTraits.None;
        if (HasOwnColours(name)) traits |= NameTraits.OwnColours | NameTraits.NoSkin;
        if (StartsWith("g3p", "gch", "gpe", "gpa", "gst", "gsh") || Contains("slider", "scroll", "drag", "hue", "wheel", "allbgs") || name is "leftbt" or "rightbt")
            traits |= NameTraits.NoSkin;
        if (Contains("slider", "scroll", "hue", "saturation", "drag")) traits |= NameTraits.Draggable;
        if (Contains("bt", "button") && !Contains("color", "slotbt", "charbt", "slider", "scroll", "drag")) traits |= NameTraits.Button;
        return traits;

        bool StartsWith(params ReadOnlySpan<string> beginnings)
        {
            foreach (string beginning in beginnings)
                if (name.StartsWith(beginning, StringComparison.Ordinal)) return true;
            return false;
        }

        bool Contains(params ReadOnlySpan<string> parts)
        {
            foreach (string part in parts)
                if (name.Contains(part, StringComparison.Ordinal)) return true;
            return false;
        }

        bool HasOwnColours(string name) =>
            name is "char" or "gchchipbody" or "allbgs"
            || StartsWith("presetx", "colbox", "charicon", "itemx", "posex", "gch_skin_", "skinpreview", "swatch", "gchpng_", "thumb")
            || name.StartsWith("prop", StringComparison.Ordinal) && name.Length > 4 && char.IsAsciiDigit(name[4])
            || Contains("color") && name != "gchbodytwocolors"
            || name.Length >= 5 && name != "btshow" && name.EndsWith("show", StringComparison.Ordinal);
    }
}
