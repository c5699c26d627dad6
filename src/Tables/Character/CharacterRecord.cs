namespace Plumiver.Tables;

/// <summary>One thing that a character slot remembers, such as "haircolor": the field "haircolor3" holds it for slot 3.</summary>
sealed class CharacterAttribute(string name, Value start)
{
    // slot 0 is unused, so that the number of a slot is its index
    readonly string[] keys = [.. Enumerable.Range(0, CharacterRecord.Scratch + 1).Select(slot => $"{name}{slot}")];

    public string Name => name;

    /// <summary>Its place in <see cref="CharacterRecord.All"/>.</summary>
    public int Index { get; set; }

    public bool IsColour { get; } = name.Contains("color");

    /// <summary>The value of a new game's slots, until a preset dresses them.</summary>
    public Value Start => start;

    /// <summary>The name of the field, which is its key in the save store too.</summary>
    public string Key(int slot) => keys[slot];
}

/// <summary>
/// The record of a character: parts are frames of the figure's clips, where 0 hides what is optional; colours are
/// texts like "0xFFF0E2", only their first-run values are small numbers.
/// </summary>
static class CharacterRecord
{
    /// <summary>The last slot that is saved, and the one through which a swap of two others passes.</summary>
    public const int Slots = 20, Scratch = 21;

    const string LightSkin = "0xFFF0E2";

    /// <summary>Name, looks and colours: what a preset sets.</summary>
    public static readonly CharacterAttribute[] Main =
    [
        .. Rows("Character Name", "namex"),
        .. Rows(1, "job trait relationship"),
        .. Rows(2, "gender"),

        .. Rows(1, "fronthair rearhair backhair ponytail ahoge"),
        .. Rows(2, "eyes"),
        .. Rows(1, "eyebrows pupil mouth blush glasses accessory hat other"),
        .. Rows(3, "heightx"),
        .. Rows(1, "stance shirt sleeves pants belt gloves shoes cape scarf wings tail weapon backweapon shield"),

        .. Numbered("haircolor=1 eye1color=2 eye2color=3 pupil1color=2 pupil2color=3 glassescolor=4 accessorycolor=5 hatcolor=6 " +
            "othercolor=7 shirtcolor=8 sleevescolor=8 pantscolor=9 beltcolor=10 glovescolor=11 shoescolor=12 capecolor=14 " +
            "scarfcolor=15 wingscolor=16 tailcolor=17 weaponcolor=18 backweaponcolor=19 shieldcolor=20"),
        .. Rows(LightSkin, "skincolor"),
        .. Numbered("haircoloralt=1 glassescoloralt=4 accessorycoloralt=5 hatcoloralt=6 othercoloralt=7 shirtcoloralt=8 " +
            "sleevescoloralt=8 pantscoloralt=9 beltcoloralt=10 glovescoloralt=11 shoescoloralt=12 capecoloralt=14 scarfcoloralt=15 " +
            "wingscoloralt=16 tailcoloralt=17 weaponcoloralt=18 backweaponcoloralt=19 shieldcoloralt=20"),
        .. Rows(LightSkin, "haircolorfade haircoloracc"),
    ];

    /// <summary>How the face is drawn.</summary>
    public static readonly CharacterAttribute[] Face = [.. Rows(1, "eyehigh eyecam"), .. Rows(0, "eyewink"), .. Rows(1, "head chin")];

    /// <summary>What the profile tells.</summary>
    public static readonly CharacterAttribute[] Profile = [.. Rows(1, "elementx rarityx"), .. Rows("", "answer1x answer2x answer3x answer4x answer5x answer6x answer7x answer8x")];

    /// <summary>Where the character stands on the home screen.</summary>
    public static readonly CharacterAttribute[] Place = [.. Rows(1, "bg shadow")];

    /// <summary>All that a figure shows, and all that the town's people have.</summary>
    public static readonly CharacterAttribute[] Looks = [.. Main, .. Face];

    public static readonly CharacterAttribute[] All = Indexed([.. Looks, .. Profile, .. Place]);

    static readonly Dictionary<string, CharacterAttribute> byName = All.ToDictionary(a => a.Name);

    public static CharacterAttribute Named(string name) =>
        byName.GetValueOrDefault(name) ?? throw new ArgumentException($"A character has no attribute \"{name}\"");

    /// <summary>The attribute of that name; null for null.</summary>
    public static CharacterAttribute? Find(string? name) => name == null ? null : Named(name);

    static CharacterAttribute[] Indexed(CharacterAttribute[] all)
    {
        foreach (var (index, attribute) in all.Index()) attribute.Index = index;
        return all;
    }

    static IEnumerable<CharacterAttribute> Rows(Value start, string names) =>
        names.Split(' ').Select(name => new CharacterAttribute(name, start));

    static IEnumerable<CharacterAttribute> Numbered(string rows) =>
        rows.Split(' ').Select(row => row.Split('=')).Select(row => new CharacterAttribute(row[0], int.Parse(row[1])));
}
