namespace Plumiver.Game;

/// <summary>Stands in for the studio's bars while characters are moved about: size and facing of the selected one.</summary>
[Symbol("ediitmoode_5144")]
public sealed partial class EditModePanel : Screen
{
    public MovieClip closebt, flipbt, upbt, downbt;
    public TextField scalez;

    StudioScreen Studio => game.Studio;

    public void frame1() => stop();

    public void frame2()
    {
        OnPress(closebt, nameof(closebtx));
        OnPress(flipbt, nameof(flipbtx));
        OnPress(upbt, nameof(upbtx));
        OnPress(downbt, nameof(downbtx));
        ShowSize();
    }

    /// <summary>Also when a press on the scene has selected somebody else.</summary>
    internal void ShowSize()
    {
        if (currentFrame == Panel.Open) ScenePlaces.ShowStep(scalez, game.sceneheight[Studio.Selected]);
    }

    public void upbtx(MouseEvent press) => Resize(1);
    public void downbtx(MouseEvent press) => Resize(-1);

    void Resize(int by)
    {
        game.PlayClick(dialog: true);
        Studio.Scene.Characters.Resize(Studio.Selected, by);
        Studio.updatescene();
    }

    public void flipbtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        Studio.Scene.Characters.Flip(Studio.Selected);
        Studio.updatescene();
    }

    public void closebtx(MouseEvent press)
    {
        game.PlayClose(dialog: true);
        Studio.ShowBars(true);
        gotoAndStop(Panel.Closed);
    }
}
