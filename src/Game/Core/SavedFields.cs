namespace Plumiver.Game;

/// <summary>A field of the main timeline that the save store keeps under the same name, and what a new game has in it.</summary>
readonly record struct SavedField(string Name, Value Start)
{
    /// <summary>Whether it holds texts like "0xFFF0E2", though a new game may have a number. The colours of speech are frames of a clip.</summary>
    public bool IsColour { get; init; }

    /// <summary>Whether a stored value is of the kind of the first-run value. A number may be stored as its digits, a colour as either.</summary>
    public bool Accepts(Value stored)
    {
        if (Start.IsUndefined) return !stored.IsUndefined;
        return stored.IsText && (Start.IsText || IsColour) || IsNumber(stored) && (!Start.IsText || IsColour);
    }

    static bool IsNumber(Value stored) => (stored.IsNumeric || stored.IsText && stored.Text != "") && double.IsFinite(stored.Number);

    /// <summary>Members 1 to <paramref name="count"/> of one family after the other.</summary>
    public static IEnumerable<SavedField> Numbered(string families, int count, Func<int, Value> start) =>
        families.Split(' ').SelectMany(family => Enumerable.Range(1, count).Select(n => new SavedField($"{family}{n}", start(n))));
}

/// <summary>
/// The fields that the save store keeps, in the order in which a new store lists them.
/// Three writers share them; no field belongs to two.
/// </summary>
static class SavedFields
{
    /// <summary>Account, scores, the studio scene being edited, settings and progress.</summary>
    public static readonly SavedField[] Profile =
    [
        .. Rows(default, "saveslot1"),
        .. Rows(1, "firsttime firsttime2"),

        // those without a value are made up for each new game
        .. Rows(default, "accountx passx"),
        .. Rows("Welcome to my profile", "myprofile"),
        .. Rows(default, "friendid secretid"),
        .. Rows("Name", "myname"),
        .. Rows(0, "myemote"),

        .. Rows(1, "lifemap"),
        .. Rows(3, "lifespawn"),
        .. Rows(1, "scenepick sceneamount"),
        .. Rows(200, "staminax"),
        .. Rows(0, "highscore{1..16} totalpulls sceneselectchar sceneportalpick"),
        .. SceneRecord.Fields,

        .. Rows(1, "channel giftsclaimed tutorial slot mutemusic mutesfx"),
        .. Rows(2, "lag"),
        .. SavedField.Numbered("o", 50, n => n == 12 ? 5000 : n <= 30 ? 0 : 1),
        .. Rows(-1, "c{1..140}"),
        .. Rows(0, "xp{1..150}"),
        .. Rows(1, "qc{1..150}"),
    ];

    /// <summary>Character slots 1 to 20: 94 attributes each.</summary>
    public static readonly SavedField[] Characters = [.. CharacterFields()];

    /// <summary>The nine saved studio scenes, and the stances that their characters had.</summary>
    public static readonly SavedField[] Scenes = [.. SceneRecord.InAllSlots(SceneRecord.Fields), .. SceneRecord.InAllSlots(SceneRecord.Stances)];

    public static readonly SavedField[] All = [.. Profile, .. Characters, .. Scenes];

    // saves list the first eight slots in an order of their own, their face and profile attribute by attribute
    static IEnumerable<SavedField> CharacterFields()
    {
        const int FirstSlots = 8;
        CharacterAttribute[] main = CharacterRecord.Main, face = CharacterRecord.Face;
        CharacterAttribute[] late = [face[1], face[0], .. face[2..], .. CharacterRecord.Profile];
        CharacterAttribute[] whole = [main[0], main[2], main[3], main[1], .. CharacterRecord.All[4..]];

        foreach (var attribute in CharacterRecord.Place)
            for (int slot = 1; slot <= FirstSlots; slot++) yield return Field(attribute, slot);
        for (int slot = 1; slot <= FirstSlots; slot++)
            foreach (var attribute in main) yield return Field(attribute, slot);
        foreach (var attribute in late)
            for (int slot = 1; slot <= FirstSlots; slot++) yield return Field(attribute, slot);
        for (int slot = FirstSlots + 1; slot <= CharacterRecord.Slots; slot++)
            foreach (var attribute in whole) yield return Field(attribute, slot);

        static SavedField Field(CharacterAttribute attribute, int slot) => new(attribute.Key(slot), attribute.Start) { IsColour = attribute.IsColour };
    }

    static IEnumerable<SavedField> Rows(Value start, string patterns) => Names.Expand(patterns).Select(name => new SavedField(name, start));
}
