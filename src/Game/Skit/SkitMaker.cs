namespace Plumiver.Game;

/// <summary>The skit maker's ways in and out, its music, and what its editor and its playback share.</summary>
sealed class SkitMaker(MainTimeline game) : ScreenController(game)
{
    /// <summary>What <c>musicplay</c> holds after a playback: the skit's track plays already.</summary>
    const int KeepMusic = 3;

    // not the order in which the options count them
    static readonly string[] tracks =
    [
        "titlemusicx", "popmusicx", "morlomusicx", "townmusicx", "schoolmusicx", "funkymusicx", "calmmusicx", "tropicmusicx",
        "snowmusicx", "desertmusicx", "bamboomusicx", "halloweenmusicx", "schoolgamemusicx", "arcademusicx", "rockstarmusicx", "phantommusicx",
    ];

    public SkitDocument Document { get; } = new(game);

    [Exposed] public SkitPlayback Playback => field ??= new(game, this);

    public override Action[] Writers => [savex2, game.savechar, game.savex];

    /// <summary>From home: the stored skit replaces the one in memory. The way back from playback doesn't pass here.</summary>
    public void Load()
    {
        game.skitpagem = 1;
        Document.Load();
        game.gotoAndStop("maker");
    }

    /// <summary>The screen around the editor, which starts by itself.</summary>
    public override void Enter()
    {
        game.stop();
        game.mapx = Map.SkitMaker;
        game.fademe.gotoAndPlay(FadeFrame.Start);
        if (game.musicplay < KeepMusic) PlayMusic();

        // the title takes the mark back
        if (game.skittutorial == Flag.No)
        {
            game.skittutorialgo.gotoAndStop(Panel.Open);
            game.skittutorial = Flag.Yes;
        }
        Playback.Rewind();
    }

    public void savex2() => Document.Store();

    /// <summary>Stores the skit and writes it at once; false when the disk refuses, which the player is told.</summary>
    public bool Save()
    {
        savex2();
        return game.Saves.Flush("save skit") && game.save1.WaitUntilWritten();
    }

    /// <summary>Home writes the save when it opens.</summary>
    public void Leave()
    {
        game.RestartsMusic = true;
        savex2();
        game.gotoAndStop("home");
    }

    public void Play(int firstLine, bool withTitle)
    {
        game.gopart = firstLine;
        game.gotitle = Flag.Of(withTitle);
        game.RestartsMusic = true;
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
        if (Place.Among(Counts.SkitTracks, game.skitmusicm) is { } track) game.myChannel = game[tracks[track - 1]].As<Sound>()!.play(0, loops: 999);
    }
}
