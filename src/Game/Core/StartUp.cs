namespace Plumiver.Game;

/// <summary>Frame 1: start values, sounds and the opening, which hands over to "loaddata".</summary>
partial class MainTimeline
{
    // the tracks in the order of their numbers
    static readonly string[] tracks =
    [
        "popmusic", "arcademusic", "calmmusic", "funkymusic", "morlomusic", "rockstarmusic", "schoolgamemusic", "schoolmusic",
        "townmusic", "tropicmusic", "titlemusic", "bamboomusic", "desertmusic", "halloweenmusic", "snowmusic", "phantommusic",
    ];

    // effects whose field has another name than the sound with "sfx" for "sfxx"
    static readonly (string Field, string Sound)[] namedEffects =
    [
        ("clicksfx", "clickxx"), ("clicksfx3", "clickclose"), ("buysfx", "buysound"),
        .. Names.Expand("quack{1..5}sfx").Select((field, i) => (field, $"quacksfxx{i + 1}")),
        .. "aburozaza=wemwemmet abuisa=wemisa abukune=wemkune abutuyu=wemtuyu abuzuwa=wemzuwa".Split(' ').Select(p => p.Split('='))
            .SelectMany(p => new[] { ($"{p[0]}1sfx", $"{p[1]}1x"), ($"{p[0]}2sfx", $"{p[1]}2x") }),
    ];

    const string Effects = "asksfx correctsfx freegemsfx gameoversfx giftsfx giftbestsfx giftmidsfx giftgoodsfx quizcompletesfx " +
        "quizsfx star5sfx star6sfx starsfx talksfx wrongsfx catch1sfx catch2sfx misssfx pointsfx";

    public void frame1()
    {
        stage.quality = "medium";
        SetStartValues();
        FillFields<Color>(() => new());
        musicplay = 1;
        mapx = Map.Opening;
        stop();

        On(opening, "click", nameof(openingx));
        On(this, "enterFrame", nameof(openna));

        FillFields<SoundChannel>(() => new());
        myTransform = new SoundTransform(0.7);
        myTransform2 = new SoundTransform(2);
        foreach (string track in tracks) SetMember(track + "x", new LibrarySound(track));
        foreach (string effect in Effects.Split(' ')) SetMember(effect, new LibrarySound(effect + "x"));
        foreach (var (field, sound) in namedEffects) SetMember(field, new LibrarySound(sound));

        stage.scaleMode = "showAll";
    }

    /// <summary>A tap cuts the opening short.</summary>
    public void openingx(MouseEvent? click)
    {
        musicplay = 1;
        opening.gotoAndStop("end");
    }

    /// <summary>Waits for the end of the opening, whose last clip sets <c>godo</c>.</summary>
    public void openna(Event e)
    {
        if (godo != 2) return;

        musicplay = 1;
        removeChild(logox);
        logox = null!;
        removeChild(opening);
        opening = null!;

        // loading and the title's first frame run inside this jump
        gotoAndStop("loaddata");
        godo = 1;
        Off(this, "enterFrame", nameof(openna));
    }
}
