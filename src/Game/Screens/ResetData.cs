namespace Plumiver.Game;

/// <summary>Two questions of the options page: whether to begin from nothing, and whether to quit.</summary>
[Symbol("resetdata_4998")]
public sealed partial class ResetData : Screen
{
    internal const int AskReset = 2, AskQuit = 3;

    public MovieClip closebt, nobt, yesbt, closebt2, nobt2, yesbt2;

    public void frame1() => stop();

    public void frame2()
    {
        OnPress(closebt, nameof(closebtx));
        OnPress(nobt, nameof(nobtz));
        OnPress(yesbt, nameof(yesbtz));
    }

    public void frame3()
    {
        OnPress(closebt2, nameof(closebt2x));
        OnPress(nobt2, nameof(nobtzz));
        OnPress(yesbt2, nameof(yesbtzz));
    }

    public void closebtx(MouseEvent press) => Close();
    public void closebt2x(MouseEvent press) => Close();
    public void nobtz(MouseEvent press) => No();
    public void nobtzz(MouseEvent press) => No();

    void Close()
    {
        game.PlayClose(dialog: true);
        gotoAndStop(Panel.Closed);
    }

    void No()
    {
        game.PlayClick();
        gotoAndStop(Panel.Closed);
    }

    /// <summary>The loading frame then finds a new game; only its frame change takes this dialog away.</summary>
    public void yesbtz(MouseEvent press)
    {
        game.PlayClick();
        game.RestartsMusic = true;
        game.Saves.Forget();

        // colours, pictures and poses of the old characters would dress the new ones, and pictures and captions lie on new scenes
        Stage.Guard(game.Pictures.ForgetScenes, "reset of the scenes' pictures");
        Stage.Guard(() => game.Features?.Poses.Catalog.ForgetScenes(), "reset of the scenes' poses");
        Stage.Guard(() => game.Features?.Slots.ResetCharacters(), "reset of the characters");
        Stage.Guard(() => game.Features?.StudioTexts.Forget(), "reset of the captions");

        // nor may a backup bring any of it back
        game.save1.ForgetBackups();
        game.Features?.StudioTexts.Store?.ForgetBackups();

        // written at once, or quitting on the title would bring the old game back
        Stage.Guard(() => game.save1.flush(), "reset of the save");
        game.gotoAndStop("loaddata");
    }

    public void yesbtzz(MouseEvent press) => NativeApplication.Instance.exit(0);
}
