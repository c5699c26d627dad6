namespace Plumiver.Game;

/// <summary>
/// The fields that the save store keeps, each under its own name, in the order in which a new store lists them.
/// Three writers share them; no field belongs to two.
/// </summary>
static class SavedFields
{
    /// <summary>What describes a studio scene, for each of its eight characters.</summary>
    const string SceneCharacter =
        "scenerotation sceneflip scenechar scenehidechat scenebubble scenechat sceneemote sceneheight scenetextcolor scenebubblecolor xpos ypos";

    const string SceneProp = "proppick propon propflip propheight propxpos propypos";

    /// <summary>The studio scene being edited: background, eight characters, ten props.</summary>
    public static readonly string[] Scene = [.. SceneFields("")];

    /// <summary>Account, scores, the studio scene being edited, settings and progress.</summary>
    public static readonly string[] Profile =
    [
        .. Names.Expand("""
            saveslot1 firsttime firsttime2 accountx passx myprofile friendid secretid myname myemote lifemap lifespawn
            scenepick sceneamount staminax highscore{1..16} totalpulls sceneselectchar sceneportalpick
            """),
        .. Scene,
        .. Names.Expand("channel giftsclaimed tutorial slot mutemusic mutesfx lag o{1..50} c{1..140} xp{1..150} qc{1..150}"),
    ];

    /// <summary>Character slots 1 to 20: 94 attributes each.</summary>
    public static readonly string[] Characters = [.. CharacterFields()];

    /// <summary>The nine saved studio scenes, and the stances that their characters had.</summary>
    public static readonly string[] Scenes =
    [
        .. Enumerable.Range(1, 9).SelectMany(scene => SceneFields($"x{scene}")),
        .. Enumerable.Range(1, 9).SelectMany(scene => Names.Expand($"stance{{1..8}}x{scene}")),
    ];

    static IEnumerable<string> SceneFields(string ending) =>
        Names.Expand($"scenebg{ending}")
            .Concat(SceneCharacter.Split(' ').SelectMany(field => Names.Expand($"{field}{{1..8}}{ending}")))
            .Concat(SceneProp.Split(' ').SelectMany(field => Names.Expand($"{field}{{1..10}}{ending}")));

    // the first eight slots were there before the others, and got their later attributes one by one
    static IEnumerable<string> CharacterFields()
    {
        CharacterAttribute[] main = CharacterRecord.Main, face = CharacterRecord.Face;
        CharacterAttribute[] late = [face[1], face[0], .. face[2..], .. CharacterRecord.Profile];
        CharacterAttribute[] whole = [main[0], main[2], main[3], main[1], .. CharacterRecord.All[4..]];

        foreach (var attribute in CharacterRecord.Place)
            for (int slot = 1; slot <= 8; slot++) yield return attribute.Key(slot);
        for (int slot = 1; slot <= 8; slot++)
            foreach (var attribute in main) yield return attribute.Key(slot);
        foreach (var attribute in late)
            for (int slot = 1; slot <= 8; slot++) yield return attribute.Key(slot);
        for (int slot = 9; slot <= CharacterRecord.Slots; slot++)
            foreach (var attribute in whole) yield return attribute.Key(slot);
    }
}
