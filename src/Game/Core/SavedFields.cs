namespace Plumiver.Game;

/// <summary>A field of the main timeline that the save store keeps under the same name, and what a new game has in it.</summary>
readonly record struct SavedField(string Name, Value Start);

/// <summary>
/// The fields that the save store keeps, in the order in which a new store lists them.
/// Three writers share them; no field belongs to two.
/// </summary>
static class SavedFields
{
    const int SavedScenes = 9, SceneCharacters = 8, SceneProps = 10;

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
        .. Scene(""),

        .. Rows(1, "channel giftsclaimed tutorial slot mutemusic mutesfx"),
        .. Rows(2, "lag"),
        .. Numbered("o", 50, n => n == 12 ? 5000 : n <= 30 ? 0 : 1),
        .. Rows(-1, "c{1..140}"),
        .. Rows(0, "xp{1..150}"),
        .. Rows(1, "qc{1..150}"),
    ];

    /// <summary>Character slots 1 to 20: 94 attributes each.</summary>
    public static readonly SavedField[] Characters = [.. CharacterFields()];

    /// <summary>The nine saved studio scenes, and the stances that their characters had.</summary>
    public static readonly SavedField[] Scenes =
    [
        .. Enumerable.Range(1, SavedScenes).SelectMany(scene => Scene($"x{scene}")),
        .. Enumerable.Range(1, SavedScenes).SelectMany(scene => Numbered("stance", SceneCharacters, _ => 1, $"x{scene}")),
    ];

    public static readonly SavedField[] All = [.. Profile, .. Characters, .. Scenes];

    /// <summary>An empty studio scene: background, characters and props. The names of a saved one end in "x" and its number.</summary>
    static SavedField[] Scene(string ending)
    {
        return
        [
            new("scenebg" + ending, 1),

            .. Characters(_ => 1, "scenerotation sceneflip scenechar scenehidechat scenebubble"),
            .. Characters(_ => "", "scenechat"),
            .. Characters(_ => 2, "sceneemote"),
            .. Characters(_ => 1, "sceneheight"),
            .. Characters(_ => 29, "scenetextcolor"),
            .. Characters(_ => 25, "scenebubblecolor"),
            .. Characters(n => 100 * n - 20, "xpos"),
            .. Characters(n => int.IsOddInteger(n) ? 414 : 436, "ypos"),

            .. Props(_ => 0, "proppick propon"),
            .. Props(_ => 1, "propflip propheight"),
            .. Props(n => n <= 6 ? 100 * n - 50 : 50 * n + 250, "propxpos"),
            .. Props(n => int.IsOddInteger(n) ? 413 : 435, "propypos"),
        ];

        IEnumerable<SavedField> Characters(Func<int, Value> start, string families) => Numbered(families, SceneCharacters, start, ending);
        IEnumerable<SavedField> Props(Func<int, Value> start, string families) => Numbered(families, SceneProps, start, ending);
    }

    // the first eight slots were there before the others, and got their later attributes one by one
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

        static SavedField Field(CharacterAttribute attribute, int slot) => new(attribute.Key(slot), attribute.Start);
    }

    static IEnumerable<SavedField> Rows(Value start, string patterns) => Names.Expand(patterns).Select(name => new SavedField(name, start));

    /// <summary>Members 1 to <paramref name="count"/> of one family after the other.</summary>
    static IEnumerable<SavedField> Numbered(string families, int count, Func<int, Value> start, string ending = "") =>
        families.Split(' ').SelectMany(family => Enumerable.Range(1, count).Select(n => new SavedField($"{family}{n}{ending}", start(n))));
}
