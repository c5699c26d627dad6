namespace Plumiver.Game;

/// <summary>The title screen. On a first run it dresses the twenty slots while the player looks at it.</summary>
partial class MainTimeline
{
    const int TitleTrack = 11;

    // counted down: a step for each slot, and one to hand over to the player
    const int NewGameSteps = CharacterRecord.Slots + 2;

    /// <summary>"main".</summary>
    public void frame6()
    {
        FeatureHost.gpzTitleStart(this);
        mapx = Map.Title;
        exitmap = 1;
        fademe.gotoAndPlay("start");
        SetTitleStart();

        if (o[Counter.Font] == 0) o[Counter.Font] = 1;
        if (firsttime == NewGame) slot = 1;
        musicchoice = TitleTrack;
        musicplay = 2;
        updatemusic();

        On(touchx, "mouseDown", nameof(touchxx));
        Global.trace($"app = {app}");
        ApplyQuality();

        On(stage, "enterFrame", nameof(loopx));
        newgametimer = NewGameSteps;
        touchx.visible = false;
        On(stage, "enterFrame", nameof(newgameloop));

        updatelevel();
        SetPresetStart();
        Set(1, "ulevel{1..150} xpneed{1..150} xphigh{1..150}");
    }

    void SetTitleStart()
    {
        Set(1, "pagepose pagepreset editablex nomoregifts promogiftcheck artistpick chpage skittutorial minigame showbanner openchoice");
        Set(1, "checkforgifts giftcheck rater npctap mememode autoretryon gotonext winner gotodressup dressslot oldheightx");
        Set(1, "showweapon showweapon{1..8}");
        servername = "orchard";
        proprofile = myprofile;
        autotries = 10;

        // where the town's first map leads to
        (teleportleft, teleportmid, teleportright, teleportmidleft, teleportmidright) = (2, 0, 3, 0, 0);
        (spawnleft, spawnmid, spawnright, spawnmidleft, spawnmidright) = (2, 3, 1, 4, 5);
    }

    void SetPresetStart()
    {
        Set(1, "pfron prear pback ppony pahog ppupi pbrow pmout pblus pglas pacce phat pothe pstan pshir ppant pbelt pglov pshoe pslee");
        Set(1, "pcape pscar pwing ptail pweap pbwep pshie phairc phaira ptrait pjob prelat pickpreset");
        pname = "Name";
        Set(2, "pgend peyes peye1c ppup1c pskinc");
        Set(3, "pheig peye2c ppup2c");
        Set(20, "phairf phairr");

        // both colours of each part, from 4 upwards
        string[] parts = "glas acce hat othe shir pant belt glov shoe slee cape scar wing tail weap bwep shie".Split(' ');
        for (int n = 0; n < parts.Length; n++) Set(n + 4, $"p{parts[n]}{{c,a}}");
    }

    public void touchxx(MouseEvent press)
    {
        PlayClick();
        if (checkterms == 1)
        {
            openchoice = 2;
            termsopen.gotoAndStop(2);
            return;
        }
        fadeout.gotoAndPlay(2);
    }

    /// <summary>Turns the ring, and leaves for home once the fade-out has ended.</summary>
    public void loopx(Event e)
    {
        if (mapx != Map.Title) return;

        circleb.rotation += 0.3;
        if (exitmap != 2) return;

        if (firsttime == NewGame)
        {
            firsttime = SavedGame;
            savescene();
        }
        @char.Clip("char").gotoAndStop(1);
        musicplay = 2;
        fademe.gotoAndPlay(2);
        exitmap = 1;
        gotoAndStop("home");
        Off(stage, "enterFrame", nameof(loopx));
    }

    /// <summary>A first run: one preset for each slot, one slot a frame, and only then may the player go on.</summary>
    public void newgameloop(Event e)
    {
        if (firsttime != NewGame)
        {
            touchx.visible = true;
            updatechar();
            Off(stage, "enterFrame", nameof(newgameloop));
            return;
        }

        newgametimer--;
        int next = NewGameSteps - newgametimer.Int;
        if (next > CharacterRecord.Slots)
        {
            slot = 1;
            touchx.visible = true;
            Off(stage, "enterFrame", nameof(newgameloop));
            return;
        }

        slot = next;
        pickpreset = next;
        presetgo();
        if (next == 1) updatechar();
    }
}
