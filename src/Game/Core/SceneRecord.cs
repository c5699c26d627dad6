namespace Plumiver.Game;

/// <summary>
/// The fields that make up a scene, with what an empty one has in them. The scene being edited has them under these names,
/// a saved one with "x" and its number after each.
/// </summary>
static class SceneRecord
{
    public const int Characters = 8, Props = 10, Slots = 9;

    /// <summary>Background, characters and props.</summary>
    public static readonly SavedField[] Fields =
    [
        new("scenebg", 1),

        .. OfCharacters(_ => 1, "scenerotation sceneflip scenechar scenehidechat scenebubble"),
        .. OfCharacters(_ => "", "scenechat"),
        .. OfCharacters(_ => 2, "sceneemote"),
        .. OfCharacters(_ => 1, "sceneheight"),
        .. OfCharacters(_ => 29, "scenetextcolor"),
        .. OfCharacters(_ => 25, "scenebubblecolor"),
        .. OfCharacters(n => 100 * n - 20, "xpos"),
        .. OfCharacters(n => int.IsOddInteger(n) ? 414 : 436, "ypos"),

        .. OfProps(_ => 0, "proppick propon"),
        .. OfProps(_ => 1, "propflip propheight"),
        .. OfProps(n => n <= 6 ? 100 * n - 50 : 50 * n + 250, "propxpos"),
        .. OfProps(n => int.IsOddInteger(n) ? 413 : 435, "propypos"),
    ];

    /// <summary>They belong to the characters' own records, but a saved scene remembers them.</summary>
    public static readonly SavedField[] Stances = [.. OfCharacters(_ => 1, "stance")];

    static readonly Dictionary<string, Value> starts = Fields.ToDictionary(field => field.Name, field => field.Start);

    static IEnumerable<SavedField> OfCharacters(Func<int, Value> start, string families) => SavedField.Numbered(families, Characters, start);
    static IEnumerable<SavedField> OfProps(Func<int, Value> start, string families) => SavedField.Numbered(families, Props, start);

    /// <summary>These fields of all saved scenes, one scene after the other.</summary>
    public static IEnumerable<SavedField> InAllSlots(SavedField[] fields) =>
        Enumerable.Range(1, Slots).SelectMany(slot => fields.Select(field => field with { Name = InSlot(field, slot) }));

    static string InSlot(SavedField field, int slot) => $"{field.Name}x{slot}";

    public static void Save(MainTimeline game, int slot)
    {
        foreach (var field in Fields.Concat(Stances)) game.SetMember(InSlot(field, slot), game.GetMember(field.Name));
    }

    public static void Load(MainTimeline game, int slot)
    {
        foreach (var field in Fields.Concat(Stances)) game.SetMember(field.Name, game.GetMember(InSlot(field, slot)));
    }

    /// <summary>Frees a prop's place in a saved scene.</summary>
    public static void FreeProp(MainTimeline game, int slot, int n)
    {
        foreach (string family in (ReadOnlySpan<string>)["proppick", "propon", "propflip", "propheight"])
            game.SetMember($"{family}{n}x{slot}", starts[$"{family}{n}"]);
    }

    /// <summary>Gives all members of these families the values of an empty scene.</summary>
    public static void Reset(params ReadOnlySpan<Family> families)
    {
        foreach (var family in families)
            for (int n = family.First; n <= family.Last; n++) Reset(n, family);
    }

    /// <summary>The same for one character or prop.</summary>
    public static void Reset(int n, params ReadOnlySpan<Family> families)
    {
        foreach (var family in families) family[n] = starts[family.Name(n)];
    }
}
