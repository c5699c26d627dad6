using System.Collections.Concurrent;

namespace Plumiver.Tables;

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

/// <summary>The movie marks nothing as a swatch, a slider or a button: the look of the interface goes by names.</summary>
static class NameRules
{
    // some hundred names, asked for at every step
    static readonly ConcurrentDictionary<string, NameTraits> known = new(StringComparer.Ordinal);

    public static NameTraits Of(string name) => known.GetOrAdd(name, static name => Read(name.ToLowerInvariant()));

    public static bool Has(DisplayObject? o, NameTraits trait) => o?.OwnName is { } name && (Of(name) & trait) != 0;

    static NameTraits Read(string name)
    {
        bool Begins(params string[] beginnings) => beginnings.Any(beginning => name.StartsWith(beginning, StringComparison.Ordinal));
        bool Holds(params string[] parts) => parts.Any(name.Contains);

        bool ownColours = name is "char" or "gchchipbody" or "allbgs"
            || Begins("presetx", "colbox", "charicon", "itemx", "posex", "gch_skin_", "skinpreview", "swatch", "gchpng_", "thumb")
            || name is ['p', 'r', 'o', 'p', >= '0' and <= '9', ..]
            || Holds("color") && name != "gchbodytwocolors"
            || name is not ("show" or "btshow") && name.EndsWith("show", StringComparison.Ordinal);
        bool noSkin = ownColours || name is "leftbt" or "rightbt"
            || Begins("g3p", "gch", "gpe", "gpa", "gst", "gsh") || Holds("slider", "scroll", "drag", "hue", "wheel");
        bool draggable = Holds("slider", "scroll", "hue", "saturation", "drag");
        bool button = Holds("bt", "button") && !Holds("color", "slotbt", "charbt", "slider", "scroll", "drag");

        return (ownColours ? NameTraits.OwnColours : 0) | (noSkin ? NameTraits.NoSkin : 0)
            | (draggable ? NameTraits.Draggable : 0) | (button ? NameTraits.Button : 0);
    }
}
