namespace Plumiver.Game;

/// <summary>The title screen. On a first run it dresses the twenty slots while the player looks at it.</summary>
sealed class TitleScreen(MainTimeline game) : ScreenController(game)
{
    // counted down: a step for each slot, and one to hand over to the player
    const int NewGameSteps = CharacterRecord.Slots + 2;

    // no writers: the records hold defaults while they load, and the title shows a character that is not the chosen one
    public override void Enter()
    {
        FeatureHost.StartAtTitle(game);
        game.mapx = Map.Title;
        game.TitleFadedOut = false;
        game.fademe.gotoAndPlay("start");
        SetTitleStart();

        if (game.o[Counter.Font] == 0) game.o[Counter.Font] = Counter.FirstFont;
        if (game.IsNewGame) game.slot = 1;
        game.musicchoice = Audio.TitleTrack;
        game.RestartsMusic = true;
        game.Audio.updatemusic();

        On(game.touchx, "mouseDown", nameof(touchxx));
        On(game.touchx, "rollOver", PrepareTerms);
        Global.trace($"app = {game.app}");
        game.Options.ApplyQuality();

        On(stage, "enterFrame", nameof(loopx));
        game.newgametimer = NewGameSteps;
        game.touchx.visible = false;
        On(stage, "enterFrame", nameof(newgameloop));

        game.Level.updatelevel();
        SetPresetStart();
        Set(1, "ulevel{1..150} xpneed{1..150} xphigh{1..150}");
    }

    void SetTitleStart()
    {
        Set(1, "pagepose pagepreset editablex nomoregifts promogiftcheck artistpick chpage skittutorial minigame showbanner openchoice");
        Set(1, "checkforgifts giftcheck rater npctap mememode autoretryon gotonext winner gotodressup dressslot oldheightx");
        Set(1, "showweapon showweapon{1..8}");
        game.servername = "orchard";
        game.proprofile = game.myprofile;
        game.autotries = 10;

        // where the town's first map leads to
        (game.teleportleft, game.teleportmid, game.teleportright, game.teleportmidleft, game.teleportmidright) = (2, 0, 3, 0, 0);
        (game.spawnleft, game.spawnmid, game.spawnright, game.spawnmidleft, game.spawnmidright) = (2, 3, 1, 4, 5);
    }

    void SetPresetStart()
    {
        Set(1, "pfron prear pback ppony pahog ppupi pbrow pmout pblus pglas pacce phat pothe pstan pshir ppant pbelt pglov pshoe pslee");
        Set(1, "pcape pscar pwing ptail pweap pbwep pshie phairc phaira ptrait pjob prelat pickpreset");
        game.pname = "Name";
        Set(2, "pgend peyes peye1c ppup1c pskinc");
        Set(3, "pheig peye2c ppup2c");
        Set(20, "phairf phairr");

        // both colours of each part, from 4 upwards
        string[] parts = "glas acce hat othe shir pant belt glov shoe slee cape scar wing tail weap bwep shie".Split(' ');
        for (int n = 0; n < parts.Length; n++) Set(n + 4, $"p{parts[n]}{{c,a}}");
    }

    /// <summary>The terms' pictures are read while the pointer is on its way to the press, or they would come a moment after it.</summary>
    void PrepareTerms(MouseEvent over)
    {
        if (!game.TermsAccepted) Stage.PrefetchFrames(game.termsopen, Panel.Open);
    }

    public void touchxx(MouseEvent press)
    {
        game.PlayClick();
        if (!game.TermsAccepted)
        {
            game.openchoice = Flag.Yes;
            game.termsopen.gotoAndStop(Panel.Open);
            return;
        }
        FadeOut(game);
    }

    /// <summary>Home's pictures are read during the fade, or home would appear late.</summary>
    public static void FadeOut(MainTimeline game)
    {
        game.fadeout.gotoAndPlay(FadeFrame.Start);
        Stage.PrefetchFrames(game, "home");
    }

    /// <summary>Turns the ring, and leaves for home once the fade-out has ended.</summary>
    public void loopx(Event e)
    {
        if (game.mapx != Map.Title) return;

        game.circleb.rotation += 0.3;
        if (!game.TitleFadedOut) return;

        if (game.IsNewGame)
        {
            game.IsNewGame = false;
            game.savescene();
        }
        game.Rig.gotoAndStop(Stances.Standing);
        game.RestartsMusic = true;
        game.fademe.gotoAndPlay(FadeFrame.Start);
        game.TitleFadedOut = false;
        game.gotoAndStop("home");
        Off(stage, "enterFrame", nameof(loopx));
    }

    /// <summary>A first run: one preset for each slot, one slot a frame, and only then may the player go on.</summary>
    public void newgameloop(Event e)
    {
        if (!game.IsNewGame)
        {
            game.touchx.visible = true;
            game.updatechar();
            Off(stage, "enterFrame", nameof(newgameloop));
            return;
        }

        game.newgametimer--;
        int next = NewGameSteps - game.newgametimer.Int;
        if (next > CharacterRecord.Slots)
        {
            game.slot = 1;
            game.touchx.visible = true;
            Off(stage, "enterFrame", nameof(newgameloop));
            return;
        }

        game.slot = next;
        game.pickpreset = next;
        game.Dresser.presetgo();
        if (next == 1) game.updatechar();
    }
}
