namespace Plumiver.Game;

/// <summary>
/// Entering the home screen. Every visit begins with the box closed, nothing held and the short list of characters,
/// unless another screen has asked for more.
/// </summary>
sealed class HomeScreen(MainTimeline game) : ScreenController(game)
{
    // frames of the gift's button
    const int GiftTaken = 2, GiftWaiting = 3;

    public override Action[] Writers => [game.savechar, game.savex];

    public override void Enter()
    {
        game.stop();
        game.mapx = Map.Home;
        game.fadex.gotoAndPlay(FadeFrame.NewScreen);
        game.Navigation.Mark(BarButton.Home);
        game.topbar.testapp.gotoAndStop(game.app);
        game.ShowsFaceLayers = false;
        fixcolor();

        // a ban from the studio outlasts the program
        if (game.o[Counter.StepsBanned] >= 1) On(stage, "enterFrame", nameof(StudioBanning.badwordtimer));

        game.cheatson = Flag.Yes;
        game.cheatsx.visible = false;
        if (!game.TutorialSeen) game.tutorialgo.gotoAndPlay(Tutorial.Intro);
        OnPresses(game.cheatsx, ("cheatsbt", nameof(cheatsbtx)));

        game.musicchoice = Audio.HomeTrack;
        game.Audio.updatemusic();
        game.Level.updatelevel();
        game.updatechar();
        On(stage, "enterFrame", nameof(PlayerLevel.adloopx));

        // the character takes its pose anew, which it does only with the box closed and the plain view
        SetChoices();
        game.numopen = View.Home;
        game.updatechar();

        SetView();
        game.Layout.customupdate();
        game.leftamount = Sidebar.Short;
        game.SlotList.leftbarupdate();

        Listen();

        game.Level.updatetop();
        MarkGift();
        game.savex();
        game.savechar();

        // a request may lead on to another screen, which has none of these children
        int home = game.currentFrame;
        FollowRequest();
        if (game.currentFrame == home) OpenForStudio();
    }

    /// <summary>Nothing is chosen yet in pickers and colour box; each category goes as far as its table says.</summary>
    void SetChoices()
    {
        game.Figure.ForgetPose();
        game.custompage = (int)Tab.Closed;
        game.openinfo = game.hairdownpage = game.hairuppage = game.opencustompage = game.opencustompageon = 1;
        foreach (var part in PartCategory.All)
        {
            game.SetMember(part.HighestField, part.Highest);
            if (part.HighestForGirls > 0) game.SetMember(part.HighestForGirlsField, part.HighestForGirls);
        }
        game.maxblush = PartCategory.HighestBlush;
        game.maxgender = Character.Boy;
        game.maxamount = 100;
        foreach (var choice in ColourChoice.All) game.SetMember(choice.IndexField, choice.NoSwatch);
    }

    void SetView()
    {
        game.PosesCoverTabs = game.CleanView = false;
        game.zoomin = Zoom.Whole;
        game.startscalex = game.@char.scaleX;
        game.startscaley = game.@char.scaleY;
        game.openaddnum = game.openmaxpages = game.pickitem = 0;
    }

    void Listen()
    {
        game.Photo.Listen();
        game.Layout.Listen();
        game.Arrows.Listen();
        On(stage, "enterFrame", nameof(TabDisplay.custloopx));
        game.ColourDrag.Listen();
        game.Navigation.Listen();
        game.Bars.Listen();
        game.SlotList.Listen();
    }

    /// <summary>The gift's button shows whether it still waits.</summary>
    public void MarkGift() => game.otherbts.Clip("giftshow").gotoAndStop(game.GiftWaits ? GiftWaiting : GiftTaken);

    // its panel is switched off for good
    public void cheatsbtx(MouseEvent press) { }

    /// <summary>Other screens leave in <c>backx</c> where the player means to go by way of home.</summary>
    void FollowRequest()
    {
        if (game.backx == Request.None) game.RestartsMusic = false;
        else if (game.backx == Request.Prizes || game.backx == Request.Gems) GoOn("morlosetup", restartMusic: true);
        else if (game.backx == Request.Games) GoOn("games", restartMusic: false);
        else if (game.backx == Request.DressUp)
        {
            game.SlotList.Choose(game.dressslot);
            game.fademe.gotoAndPlay(FadeFrame.Start);
            game.gotodressup = StudioVisit.Arrives;
            game.backx = Request.None;
            game.RestartsMusic = false;
        }
        else if (game.backx == Request.BonusGame)
        {
            game.minigame = game.bonusgame;
            game.RestartsMusic = false;
            game.gotoAndStop("gamespage");
        }

        void GoOn(string screen, bool restartMusic)
        {
            game.RestartsMusic = restartMusic;
            game.gotoAndStop(screen);
            game.backx = Request.None;
        }
    }

    /// <summary>The studio sends a character here to be dressed; only then a button leads straight back.</summary>
    void OpenForStudio()
    {
        bool asked = game.gotodressup == StudioVisit.Arrives;
        if (asked)
        {
            game.zoomin = Zoom.Face;
            game.custompage = (int)Tab.Face;
            game.updatechar();
            game.Layout.customupdate();
            game.gotodressup = StudioVisit.None;
        }
        var back = game.custombox.studiobt;
        back.visible = back.mouseEnabled = asked;
    }

    /// <summary>Repairs head shapes that don't exist, and clothes in the colour of light skin, which look like none.</summary>
    public void fixcolor()
    {
        for (int n = 1; n <= CharacterRecord.Slots; n++)
        {
            var who = game.Slot(n);
            if (who.Head > HeadShapes.Heads) who.Head = 1;
            if (!SkinTones.IsLight(who.SkinColour)) continue;
            foreach (string colour in SkinTones.Clothes)
                if (SkinTones.IsSkinLike(who[colour])) who[colour] = SkinTones.Instead;
        }
    }
}

/// <summary>Where other screens send the player by way of home, by the numbers that <c>backx</c> holds.</summary>
static class Request
{
    public const int None = 1, Prizes = 2, Games = 3, Gems = 4, DressUp = 5, BonusGame = 6;
}

/// <summary>Where a character is that the studio has sent home to be dressed, by the numbers that <c>gotodressup</c> holds.</summary>
static class StudioVisit
{
    public const int None = 1, Arrives = 2, Returns = 3;
}
