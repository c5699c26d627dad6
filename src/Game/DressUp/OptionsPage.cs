/*
 * Runs the options screen. Enter connects the buttons and draws each control from values held on
 * the shared game object; after that, the switch handlers change one of those values and redraw
 * only the control that shows it. The current settings live in game, so entering the screen again
 * shows them as they stand. The dialog buttons only move another clip to a frame, and the title
 * button saves before it leaves.
 */
namespace Plumiver.Game;

/// <summary>The options: sound, picture, lettering, and the ways to tutorial, credits, title and out of the game.</summary>
sealed class OptionsPage(MainTimeline game) : ScreenController(game)
{
    /// <summary>What <c>lag</c> holds.</summary>
    public const int LowQuality = 1, HighQuality = 2;

    // the numbers of the switches
    const int MusicSwitch = 1, SoundSwitch = 2, QualitySwitch = 3;

    /// <summary>
    /// The same two savers, in the same order, that titlebtx calls by hand; one added here has to
    /// be considered there too.
    /// </summary>
    public override Action[] Writers => [game.savechar, game.savex];

    public override void Enter()
    {
        game.mapx = Map.Options;
        game.fadex.gotoAndPlay(FadeFrame.NewScreen);
        game.Navigation.Mark(BarButton.Options);
        On(game.fullscreenbt, "click", nameof(fullscreenbtx));
        OnPress(game.tutorialbt, nameof(tutorialbtx));
        OnPress(game.creditsbt, nameof(creditsbtx));
        OnPress(game.resetbt, nameof(resetbtz));
        OnPress(game.titlebt, nameof(titlebtx));
        OnPress(game.exitbt, nameof(exitbtz));
        OnPress(game.fontbt, nameof(fontbtx));

        // This frame lasts only when lag is neither LowQuality nor HighQuality, because
        // ShowQuality below returns early then; otherwise it replaces the frame.
        game.opt[QualitySwitch].gotoAndStop(SwitchFrame.On);
        game.fontoption.gotoAndStop(game.o[Counter.Font]);
        ShowSwitch(game.bgmtxt, MusicSwitch, game.MusicOn);
        ShowSwitch(game.sfxtxt, SoundSwitch, game.SoundOn);
        ShowQuality();
        OnPress(game.lagbt, nameof(lagbtx));
        OnPress(game.bgmbt, nameof(bgmbtx));
        OnPress(game.sfxbt, nameof(sfxbtx));
    }

    void ShowSwitch(TextField text, int indicator, bool on)
    {
        text.text = on ? "ON" : "OFF";
        game.opt[indicator].gotoAndStop(on ? SwitchFrame.On : SwitchFrame.Off);
    }

    /// <summary>
    /// The value of lag doubles as the indicator's frame: 1 shows "Low" on frame 1, 2 shows "High"
    /// on frame 2. Changing the constants would therefore move the indicator as well.
    /// </summary>
    void ShowQuality()
    {
        if (game.lag != LowQuality && game.lag != HighQuality) return;
        game.lagtxt.text = game.lag == LowQuality ? "Low" : "High";
        game.opt[QualitySwitch].gotoAndStop(game.lag);
    }

    /// <summary>Tells the stage which quality the player has chosen.</summary>
    public void ApplyQuality()
    {
        // The player's "High" asks the stage for "medium", not for its top setting. Any other
        // value of lag leaves the stage as it is.
        if (game.lag == LowQuality) stage.quality = "low";
        else if (game.lag == HighQuality) stage.quality = "medium";
    }

    // a phone has nothing else than the full screen
    public void fullscreenbtx(MouseEvent click)
    {
        if (Platform.Current.IsMobile) return;

        game.PlayClick();
        // The new state comes from what the stage reports, not from the old flag, so a press still
        // does the right thing when full screen was left in some other way.
        game.FullScreen = stage.displayState == "normal";
        stage.displayState = game.FullScreen ? "fullScreenInteractive" : "normal";
    }

    public void tutorialbtx(MouseEvent press) => OpenDialog(game.tutorialgo, Tutorial.FirstPage);
    public void creditsbtx(MouseEvent press) => OpenDialog(game.creditsx, Panel.Open);
    /// <summary>
    /// Resetting and quitting share the one resetdata clip; the frame alone decides which question
    /// it asks.
    /// </summary>
    public void resetbtz(MouseEvent press) => OpenDialog(game.resetdata, ResetData.AskReset);
    public void exitbtz(MouseEvent press) => OpenDialog(game.resetdata, ResetData.AskQuit);

    void OpenDialog(MovieClip dialog, int frame)
    {
        game.PlayClick();
        dialog.gotoAndStop(frame);
    }

    public void titlebtx(MouseEvent press)
    {
        game.PlayClick();

        // nothing is saved on the title, not even when the window closes there
        game.savechar();
        game.savex();
        game.RestartsMusic = true;
        game.gotoAndStop("main");
    }

    public void fontbtx(MouseEvent press)
    {
        game.PlayClick();
        // A value other than FirstFont, even an unexpected one, becomes FirstFont, so the number
        // stays usable as a frame of fontoption.
        game.o[Counter.Font] = game.o[Counter.Font] == Counter.FirstFont ? Counter.SecondFont : Counter.FirstFont;
        game.fontoption.gotoAndStop(game.o[Counter.Font]);
    }

    public void lagbtx(MouseEvent press)
    {
        game.PlayClick();
        // The else matters: with two separate ifs, a lag of 1 would become 2 and at once 1 again.
        // The stage and the display are brought up to date only after the change, since both read
        // lag.
        if (game.lag == LowQuality) game.lag = HighQuality;
        else if (game.lag == HighQuality) game.lag = LowQuality;
        ApplyQuality();
        ShowQuality();
    }

    public void bgmbtx(MouseEvent press)
    {
        game.PlayClick();
        game.musicchoice = Audio.HomeTrack;
        if (!game.MusicOn)
        {
            game.MusicOn = true;
            // The restart flag is up just for this one updatemusic call, whereas titlebtx leaves
            // it set when it goes to the title.
            game.RestartsMusic = true;
            game.Audio.updatemusic();
            game.RestartsMusic = false;
        }
        else
        {
            game.myChannel.stop();
            game.MusicOn = false;
        }
        ShowSwitch(game.bgmtxt, MusicSwitch, game.MusicOn);
    }

    /// <summary>Turning the sounds on is heard, turning them off is not.</summary>
    public void sfxbtx(MouseEvent press)
    {
        // Flipped before PlayClick, so that the click already follows the new setting; the other
        // order would reverse which press is heard.
        game.SoundOn = !game.SoundOn;
        game.PlayClick();
        ShowSwitch(game.sfxtxt, SoundSwitch, game.SoundOn);
    }
}
