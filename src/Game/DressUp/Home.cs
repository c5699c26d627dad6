namespace Plumiver.Game;

/// <summary>
/// Entering the home screen. Every visit begins with the box closed, nothing held and the short list of characters,
/// unless another screen has asked for more.
/// </summary>
partial class MainTimeline
{
    /// <summary>"home".</summary>
    public void frame10()
    {
        stop();
        mapx = Map.Home;
        fadex.gotoAndPlay(3);
        bottombar.Clip("btshow").gotoAndStop(1);
        topbar.Clip("testapp").gotoAndStop(app);
        dontbedumb = 1;
        fixcolor();

        // a ban from the studio outlasts the program
        if (o[Counter.StepsBanned] >= 1) On(stage, "enterFrame", nameof(badwordtimer));

        cheatson = 2;
        cheatsx.visible = false;
        if (tutorial == 1) tutorialgo.gotoAndPlay(2);
        OnPresses(cheatsx, ("cheatsbt", nameof(cheatsbtx)));

        musicchoice = 1;
        updatemusic();
        updatelevel();
        updatechar();
        On(stage, "enterFrame", nameof(adloopx));

        // the character takes its pose anew, which it does only with the box closed and the plain view
        SetChoices();
        numopen = View.Home;
        updatechar();

        SetView();
        customupdate();
        leftamount = ShortBar;
        leftbarupdate();

        OnPresses(otherbts, ("savebt", nameof(savegg)));
        ListenToArrows();
        ListenToBars();
        ListenToSlots();

        updatetop();
        MarkGift();
        savex();
        savechar();

        FollowRequest();
        OpenForStudio();
    }

    /// <summary>Nothing is chosen yet in pickers and colour box; each category goes as far as its table says.</summary>
    void SetChoices()
    {
        oldpose1 = 0;
        custompage = (int)Tab.Closed;
        openinfo = hairdownpage = hairuppage = opencustompage = opencustompageon = 1;
        foreach (var part in PartCategory.All)
        {
            SetMember(part.HighestField, part.Highest);
            if (part.HighestForGirls > 0) SetMember(part.HighestForGirlsField, part.HighestForGirls);
        }
        maxblush = 10;
        maxamount = 100;
        foreach (var choice in ColourChoice.All) SetMember(choice.IndexField, choice.NoSwatch);
    }

    void SetView()
    {
        openthing = zoomin = hideall = 1;
        startscalex = @char.scaleX;
        startscaley = @char.scaleY;
        openaddnum = openmaxpages = pickitem = 0;
    }

    void ListenToArrows()
    {
        holddown = NothingHeld;
        holdtimer = 0;
        maxholdtimer = 4;
        OnPress(letgo2, nameof(letgox2));
        On(letgo, "mouseUp", nameof(letgox));
        stage.addEventListener("mouseUp", pointerLost ??= new(_ => LetGoOfAll()));
        On(stage, "enterFrame", nameof(custloopx));

        mousedown = ColourBox.Released;
        On(this, "enterFrame", nameof(colorloop));
    }

    void ListenToBars()
    {
        OnPresses(bottombar, ("homebt", nameof(homebtx)), ("studiobt", nameof(studiobtx)), ("morlobt", nameof(morlobtx)),
            ("lifebt", nameof(lifebtx)), ("gamesbt", nameof(gamesbtx)), ("chatbt", nameof(chatbtz)));
        OnPresses(otherbts, ("skitmakerbtt", nameof(skitmakerbtaa)), ("bgbt", nameof(bgbtxz)), ("slotsbt", nameof(slotsbtx)),
            ("giftsbt", nameof(giftbtxd)), ("numbt", nameof(numbtx)), ("zoombt", nameof(zoombtx)), ("visiblebt", nameof(visiblebtx)));
        OnPresses(rightbar, ("presetbtt", nameof(presetbttx)), ("bodybt", nameof(bodybtx)), ("hairbt", nameof(hairbtx)),
            ("facebt", nameof(facebtx)), ("clothesbt", nameof(clothesbtx)), ("otherbt", nameof(otherbtx)),
            ("weaponbt", nameof(weaponbtx)), ("profilebt", nameof(profilebtx)));
        OnPresses(custombox, ("studiobt", nameof(studiobta)), ("closebt", nameof(closebtx)));
    }

    void ListenToSlots()
    {
        selecton = Choosing;
        firstpick = secondpick = 0;
        OnPresses(leftbar, ("selectbt", nameof(selectbtx)));
        for (int n = 1; n <= CharacterRecord.Slots; n++) OnPresses(leftbar, ($"slotbt{n}", $"slotbt{n}x"));
    }

    void OnPresses(MovieClip bar, params ReadOnlySpan<(string Button, string Handler)> buttons)
    {
        foreach (var (button, handler) in buttons) OnPress(bar.Clip(button), handler);
    }

    /// <summary>Other screens leave in <c>backx</c> where the player means to go by way of home.</summary>
    void FollowRequest()
    {
        if (backx == Request.None) musicplay = 1;
        else if (backx == Request.Prizes || backx == Request.Gems) GoOn("morlosetup", music: 2);
        else if (backx == Request.Games) GoOn("games", music: 1);
        else if (backx == Request.DressUp)
        {
            slot = dressslot;
            fademe.gotoAndPlay(2);
            gotodressup = 2;
            backx = Request.None;
            musicplay = 1;
        }
        else if (backx == Request.BonusGame)
        {
            minigame = bonusgame;
            musicplay = 1;
            gotoAndStop("gamespage");
        }

        void GoOn(string screen, int music)
        {
            musicplay = music;
            gotoAndStop(screen);
            backx = Request.None;
        }
    }

    /// <summary>The studio sends a character here to be dressed; only then a button leads straight back.</summary>
    void OpenForStudio()
    {
        bool asked = gotodressup == 2;
        if (asked)
        {
            zoomin = FaceZoom;
            custompage = (int)Tab.Face;
            updatechar();
            customupdate();
            gotodressup = 1;
        }
        var back = custombox.Clip("studiobt");
        back.visible = back.mouseEnabled = asked;
    }

    /// <summary>Repairs head shapes that don't exist, and clothes in the colour of light skin, which look like none.</summary>
    public void fixcolor()
    {
        for (int n = 1; n <= CharacterRecord.Slots; n++)
        {
            if (head[n] > HeadShapes.Heads) head[n] = 1;
            if (!SkinTones.IsLight(skincolor[n])) continue;
            foreach (var colour in new[] { shirtcolor, shirtcoloralt, pantscolor, pantscoloralt })
                if (SkinTones.IsSkinLike(colour[n])) colour[n] = SkinTones.Instead;
        }
    }
}

/// <summary>Where other screens send the player by way of home, by the numbers that <c>backx</c> holds.</summary>
static class Request
{
    public const int None = 1, Prizes = 2, Games = 3, Gems = 4, DressUp = 5, BonusGame = 6;
}
