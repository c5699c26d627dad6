namespace Plumiver.Game;

/// <summary>Poses the character that is selected in the studio.</summary>
[Symbol("posesall_5133")]
public sealed partial class StudioPosePicker : SlotPosePicker
{
    // whose pose and shadow it shows
    int shown;

    public override int Who => game.Studio.Selected;

    public void frame1() => Closed();

    public void frame2()
    {
        shown = Who;
        OnPress(closebt, nameof(friendbtx));
        OpenWithOwnPoses();
    }

    /// <summary>Opens; if it is open already, it stays on its page and turns to whoever is selected now.</summary>
    internal void ShowSelected()
    {
        if (currentFrame == Panel.Closed) gotoAndStop(Panel.Open);
        else if (shown != Who)
        {
            shown = Who;
            ShowShadow();
            updateselect();
        }
    }

    protected override void Changed() => game.Studio.Scene.updatescenechars();

    public void friendbtx(MouseEvent press)
    {
        game.PlayClose(dialog: true);
        game.Studio.ClosePoses();
    }
}
