namespace Plumiver.Game;

/// <summary>A panel of the skit editor: empty on its first frame, open on its second. What is chosen goes into the skit at once.</summary>
public abstract class SkitPanel : Screen
{
    protected SkitEditor Editor => (SkitEditor)parent!;

    protected void Click() => game.PlayClick(dialog: true);

    /// <summary>Closes over rows that show what has changed.</summary>
    protected void Finish()
    {
        Editor.updateskit();
        gotoAndStop(Panel.Closed);
    }

    /// <summary>Closes where nothing has changed.</summary>
    protected void Dismiss()
    {
        game.PlayClose(dialog: true);
        gotoAndStop(Panel.Closed);
    }

    /// <summary>Gives buttons the handlers that have their names and an x.</summary>
    protected void Wire(string buttons)
    {
        foreach (string button in Names.Expand(buttons)) OnPress(Clip(button), button + "x");
    }
}
