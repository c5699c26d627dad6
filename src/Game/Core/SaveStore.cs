using System.Reflection;

namespace Plumiver.Game;

/// <summary>Everything that is remembered: written by three functions, read back before the title shows.</summary>
partial class MainTimeline
{
    const string StoreName = "redararevuz10";

    // a build may set one; nothing checks it, but saves carry it on
    static readonly string defaultPassword = typeof(MainTimeline).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .FirstOrDefault(a => a.Key == "DefaultPassword")?.Value ?? "";

    public void savex() => Save(SavedFields.Profile, "savegame");
    public void savechar() => Save(SavedFields.Characters, "savechar");
    public void savescene() => Save(SavedFields.Scenes, "savescene");

    void Save(string[] fields, string done)
    {
        var data = save1.data;
        foreach (string field in fields) data.SetMember(field, GetMember(field));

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
        saveslot1 = save1.data["saveslot1"];
        SetProfileStart();
        SetSceneStart();
        SetProgressStart();
        foreach (var attribute in CharacterRecord.All)
            for (int n = 1; n <= CharacterRecord.Scratch; n++) SetMember(attribute.Key(n), attribute.Start);

        if (save1.data["firsttime"] == 2)
        {
            Load(SavedFields.Profile);
            Load(SavedFields.Characters);
            Load(SavedFields.Scenes);
            Global.trace("data loaded");
        }

        // the title's script waits until this one has ended
        gotoAndStop("main");
        for (int n = 1; n <= GiftNames.All.Length; n++) giftname[n] = GiftNames.All[n - 1];
    }

    // a store from before a field was invented keeps that field's first-run value
    void Load(string[] fields)
    {
        var data = save1.data;
        foreach (string field in fields)
            if (data.GetMember(field) is { IsUndefined: false } value) SetMember(field, value);
    }

    void SetProfileStart()
    {
        Set(1, "firsttime firsttime2 lifemap scenepick sceneamount");
        accountx = (int)Math.Floor(AsMath.random() * 899999999) + 100000000;
        passx = defaultPassword;
        myprofile = "Welcome to my profile";
        friendid = generateRandomString(7);
        secretid = generateRandomString(12);
        myname = "Name";
        lifespawn = 3;
        staminax = 200;
        Set(0, "myemote highscore{1..16} totalpulls");
    }

    // the scene being edited and the nine saved ones begin alike, and empty
    void SetSceneStart()
    {
        Set(0, "sceneselectchar sceneportalpick");
        Set(1, "stance{1..8}x{1..9}");
        foreach (string ending in (string[])["", .. Enumerable.Range(1, 9).Select(scene => $"x{scene}")])
        {
            Set(1, $"scenebg{ending} scenerotation{{1..8}}{ending} sceneflip{{1..8}}{ending} scenechar{{1..8}}{ending}");
            Set(1, $"scenehidechat{{1..8}}{ending} scenebubble{{1..8}}{ending} sceneheight{{1..8}}{ending}");
            Set("", $"scenechat{{1..8}}{ending}");
            Set(2, $"sceneemote{{1..8}}{ending}");
            Set(29, $"scenetextcolor{{1..8}}{ending}");
            Set(25, $"scenebubblecolor{{1..8}}{ending}");
            Set(0, $"proppick{{1..10}}{ending} propon{{1..10}}{ending}");
            Set(1, $"propflip{{1..10}}{ending} propheight{{1..10}}{ending}");

            for (int n = 1; n <= 8; n++)
            {
                SetMember($"xpos{n}{ending}", 100 * n - 20);
                SetMember($"ypos{n}{ending}", n % 2 == 1 ? 414 : 436);
            }
            for (int n = 1; n <= 10; n++)
            {
                SetMember($"propxpos{n}{ending}", n <= 6 ? 100 * n - 50 : 50 * n + 250);
                SetMember($"propypos{n}{ending}", n % 2 == 1 ? 413 : 435);
            }
        }
    }

    void SetProgressStart()
    {
        Set(1, "channel giftsclaimed tutorial slot mutesfx mutemusic");
        lag = 2;
        Set(0, "o{1..30} xp{1..150}");
        o[12] = 5000;
        Set(1, "o{31..50} qc{1..150}");
        Set(-1, "c{1..140}");
    }

    // a hundred lines that say nothing; they are no fields, so that a loop over the members finds them
    void SetSkitStart()
    {
        (string Names, Value Start)[] line =
        [
            ("skitscenem", 0), ("skitbgm", 1), ("skitchar", 0), ("skitchat", ""), ("skittalk", 1), ("skitflip", 1), ("skitpose", 1),
            ("skiteyes", 0), ("skiteyebrows", 0), ("skitblush", 0), ("skitmouth", 0), ("skitwink", 0), ("skitcam", 1), ("skithigh", 1),
            ("skittextcolor", 29), ("skitbubblecolor", 25), ("skitemote", 2),
        ];
        for (i = 1; i <= 100; i++)
            foreach (var (name, start) in line)
            {
                if (name.EndsWith('m')) SetMember($"{name}{i}", start);
                else for (int speaker = 1; speaker <= 2; speaker++) SetMember($"{name}{speaker}m{i}", start);
            }

        maxpartsm = 100;
        skitnameshowm = 1;
        skittitlem = "Skit Title";
        skitmusicm = 2;
    }

    /// <summary>Gives one value to all members that some patterns stand for.</summary>
    void Set(Value value, string patterns)
    {
        foreach (string name in Names.Expand(patterns)) SetMember(name, value);
    }
}
