using System.Reflection;

namespace Plumiver.Game;

/// <summary>Everything that is remembered: written by three functions, read back before the title shows.</summary>
partial class MainTimeline
{
    const string StoreName = "redararevuz10";
    const int SkitLines = 100;

    /// <summary>What <c>firsttime</c> holds until the player has left the title once, and from then on.</summary>
    const int NewGame = 1, SavedGame = 2;

    // a build may set one; nothing checks it, but saves carry it on
    static readonly string defaultPassword = typeof(MainTimeline).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .FirstOrDefault(a => a.Key == "DefaultPassword")?.Value ?? "";

    /// <summary>A line of a skit in which nothing is said. Each name is followed by the number of the line.</summary>
    static readonly (string Name, Value Start)[] skitLine =
    [
        ("skitscenem", 0), ("skitbgm", 1),
        .. BothSpeakers(
            ("char", 0), ("chat", ""), ("talk", 1), ("flip", 1), ("pose", 1), ("eyes", 0), ("eyebrows", 0), ("blush", 0),
            ("mouth", 0), ("wink", 0), ("cam", 1), ("high", 1), ("textcolor", 29), ("bubblecolor", 25), ("emote", 2)),
    ];

    static IEnumerable<(string, Value)> BothSpeakers(params (string What, Value Start)[] rows) =>
        rows.SelectMany(row => new[] { ($"skit{row.What}1m", row.Start), ($"skit{row.What}2m", row.Start) });

    public void savex() => Save(SavedFields.Profile, "savegame");
    public void savechar() => Save(SavedFields.Characters, "savechar");
    public void savescene() => Save(SavedFields.Scenes, "savescene");

    void Save(SavedField[] fields, string done)
    {
        var data = save1.data;
        foreach (var field in fields) data.SetMember(field.Name, GetMember(field.Name));

        // a store that can't be written has told the player already, and must not stop the screen that saves
        try
        {
            save1.flush();
        }
        catch (AsThrow failure)
        {
            Platform.Log($"[save] {done}: {failure.Message}");
            return;
        }
        Global.trace(done);
    }

    /// <summary>"loaddata": every field gets its first-run value, then what the store remembers replaces it.</summary>
    public void frame5()
    {
        Set(1, "giftcheck checkforgifts bgpage restudio");
        musicplay = 2;
        mapx = Map.Loading;
        SetSkitStart();
        On(stage, "mouseDown", nameof(tappinz));
        myChannel.stop();

        save1 = SharedObject.getLocal(StoreName);
        SetSavedStart();
        if (save1.data["firsttime"] == SavedGame) Load();

        // the title's script waits until this one has ended
        gotoAndStop("main");
        for (int n = 1; n <= GiftNames.All.Length; n++) giftname[n] = GiftNames.All[n - 1];
    }

    // the lines are no fields, so that a loop over the members finds them
    void SetSkitStart()
    {
        for (i = 1; i <= SkitLines; i++)
            foreach (var (name, start) in skitLine) SetMember($"{name}{i}", start);

        maxpartsm = SkitLines;
        skitnameshowm = 1;
        skittitlem = "Skit Title";
        skitmusicm = 2;
    }

    void SetSavedStart()
    {
        foreach (var (name, start) in SavedFields.All) SetMember(name, start);
        Slot(CharacterRecord.Scratch).CopyFrom(new());

        saveslot1 = save1.data["saveslot1"];
        accountx = (int)Math.Floor(AsMath.random() * 899_999_999) + 100_000_000;
        passx = defaultPassword;
        friendid = generateRandomString(7);
        secretid = generateRandomString(12);
    }

    // a store from before a field was invented keeps that field's first-run value
    void Load()
    {
        var data = save1.data;
        foreach (var (name, _) in SavedFields.All)
            if (data.GetMember(name) is { IsUndefined: false } value) SetMember(name, value);
        Global.trace("data loaded");
    }
}
