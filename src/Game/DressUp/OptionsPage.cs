namespace Plumiver.Game;

/// <summary>The options: sound, picture, lettering, and the ways to tutorial, credits, title and out of the game.</summary>
partial class MainTimeline
{
    const int LowQuality = 1, HighQuality = 2;

    /// <summary>"optionspage".</summary>
    public void frame14()
    {
        mapx = Map.Options;
        fadex.gotoAndPlay(3);
        bottombar.Clip("btshow").gotoAndStop(5);
        On(fullscreenbt, "click", nameof(fullscreenbtx));
        OnPress(tutorialbt, nameof(tutorialbtx));
        OnPress(creditsbt, nameof(creditsbtx));
        OnPress(resetbt, nameof(resetbtz));
        OnPress(titlebt, nameof(titlebtx));
        OnPress(exitbt, nameof(exitbtz));
        OnPress(fontbt, nameof(fontbtx));

        for (int n = 1; n <= 3; n++) opt[n].gotoAndStop(2);
        fontoption.gotoAndStop(o[Counter.Font]);
        ShowSwitch(bgmtxt, 1, MusicOn);
        ShowSwitch(sfxtxt, 2, SoundOn);
        ShowQuality();
        OnPress(lagbt, nameof(lagbtx));
        OnPress(bgmbt, nameof(bgmbtx));
        OnPress(sfxbt, nameof(sfxbtx));
    }

    void ShowSwitch(TextField text, int indicator, bool on)
    {
        text.text = on ? "ON" : "OFF";
        opt[indicator].gotoAndStop(on ? 2 : 1);
    }

    void ShowQuality()
    {
        if (lag != LowQuality && lag != HighQuality) return;
        lagtxt.text = lag == LowQuality ? "Low" : "High";
        opt[3].gotoAndStop(lag);
    }

    /// <summary>Tells the stage which quality the player has chosen.</summary>
    void ApplyQuality()
    {
        if (lag == LowQuality) stage.quality = "low";
        else if (lag == HighQuality) stage.quality = "medium";
    }

    // a phone has nothing else than the full screen
    public void fullscreenbtx(MouseEvent click)
    {
        if (Platform.Current.IsMobile) return;

        PlayClick();
        bool enter = fullscreen == 1;
        fullscreen = enter ? 2 : 1;
        stage.displayState = enter ? "fullScreenInteractive" : "normal";
    }

    public void tutorialbtx(MouseEvent press) => OpenDialog(tutorialgo, 31);
    public void creditsbtx(MouseEvent press) => OpenDialog(creditsx, 2);
    public void resetbtz(MouseEvent press) => OpenDialog(resetdata, 2);
    public void exitbtz(MouseEvent press) => OpenDialog(resetdata, 3);

    void OpenDialog(MovieClip dialog, int frame)
    {
        PlayClick();
        dialog.gotoAndStop(frame);
    }

    public void titlebtx(MouseEvent press)
    {
        PlayClick();

        // nothing is saved on the title, not even when the window closes there
        savechar();
        savex();
        musicplay = 2;
        gotoAndStop("main");
    }

    public void fontbtx(MouseEvent press)
    {
        PlayClick();
        o[Counter.Font] = o[Counter.Font] == 1 ? 2 : 1;
        fontoption.gotoAndStop(o[Counter.Font]);
    }

    public void lagbtx(MouseEvent press)
    {
        PlayClick();
        if (lag == LowQuality) lag = HighQuality;
        else if (lag == HighQuality) lag = LowQuality;
        ApplyQuality();
        ShowQuality();
    }

    public void bgmbtx(MouseEvent press)
    {
        PlayClick();
        musicchoice = 1;
        if (mutemusic == Muted)
        {
            mutemusic = Audible;
            musicplay = 2;
            updatemusic();
            musicplay = 1;
        }
        else
        {
            myChannel.stop();
            mutemusic = Muted;
        }
        ShowSwitch(bgmtxt, 1, MusicOn);
    }

    /// <summary>Turning the sounds on is heard, turning them off is not.</summary>
    public void sfxbtx(MouseEvent press)
    {
        mutesfx = mutesfx == Muted ? Audible : Muted;
        PlayClick();
        ShowSwitch(sfxtxt, 2, SoundOn);
    }
}
