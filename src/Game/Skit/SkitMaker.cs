namespace Plumiver.Game;

/// <summary>The skit maker's ways in and out, its music, and what its editor and its playback share.</summary>
sealed class SkitMaker(MainTimeline game)
{
    /// <summary>What <c>musicplay</c> asks of the next screen: to start its own music, or to leave on what plays.</summary>
    const int RestartMusic = 2, KeepMusic = 3;

    /// <summary>What <c>skittutorial</c> holds; the title makes it due.</summary>
    const int Due = 1, Seen = 2;

    public const int Tracks = 16;

    // not the order in which the options count them
    static readonly string[] tracks =
    [
        "titlemusicx", "popmusicx", "morlomusicx", "townmusicx", "schoolmusicx", "funkymusicx", "calmmusicx", "tropicmusicx",
        "snowmusicx", "desertmusicx", "bamboomusicx", "halloweenmusicx", "schoolgamemusicx", "arcademusicx", "rockstarmusicx", "phantommusicx",
    ];

    public SkitDocument Document { get; } = new(game);

    [Feature] public SkitPlayback Playback => field ??= new(game, this);

    /// <summary>From home: the stored skit replaces the one in memory. The way back from playback doesn't pass here.</summary>
    public void Enter()
    {
        game.skitpagem = 1;
        Document.Load();
        game.gotoAndStop("maker");
    }

    /// <summary>The screen around the editor, which starts by itself.</summary>
    public void Show()
    {
        game.stop();
        game.mapx = Map.SkitMaker;
        game.fademe.gotoAndPlay(2);
        if (game.musicplay <= RestartMusic) PlayMusic();
        if (game.skittutorial == Due)
        {
            game.skittutorialgo.gotoAndStop(2);
            game.skittutorial = Seen;
        }
        Playback.Rewind();
    }

    public void savex2() => Document.Store();

    /// <summary>Stores the skit and has it written; false when the save can't be written.</summary>
    public bool Save()
    {
        savex2();
        return game.TryFlush("save skit");
    }

    /// <summary>Home writes the save when it opens.</summary>
    public void Leave()
    {
        game.musicplay = RestartMusic;
        savex2();
        game.gotoAndStop("home");
    }

    public void Play(int firstLine, bool withTitle)
    {
        game.gopart = firstLine;
        game.gotitle = withTitle ? SkitPlayback.WithTitle : SkitPlayback.WithoutTitle;
        game.musicplay = RestartMusic;
        game.gotoAndStop("playmaker");
    }

    public void BackToEditor()
    {
        game.musicplay = KeepMusic;
        game.gotoAndStop("maker");
    }

    /// <summary>The skit's track instead of whatever plays; a number that names none brings silence.</summary>
    public void PlayMusic()
    {
        if (!game.MusicOn) return;

        game.myChannel.stop();
        if (Place.Among(Tracks, game.skitmusicm) is { } track) game.myChannel = game[tracks[track - 1]].As<Sound>()!.play(0, loops: 999);
    }
}
