/*
 * Lets the player leave or restart a round through a question. The bar stores the wish in
 * game.endchoice and opens the confirmation clip; the dialog reads that field when the player says
 * yes. The bars and dialogs differ in their symbols, while the handlers live in the two abstract
 * classes. A retry jumps at once, but an ending takes effect through the lives, which the running
 * game's loop tests.
 */
namespace Plumiver.Game;

/// <summary>Score, gems and lives of a round, and two buttons that ask before they end it. The game goes on meanwhile.</summary>
[Script]
public abstract partial class GameBar : Screen
{
    public MovieClip endbt, retrybt;
    public TextField gemsx, highscorex, livesx, scorex;

    protected void Listen()
    {
        OnPress(endbt, nameof(endbtx));
        OnPress(retrybt, nameof(retrybtx));
    }

    public void endbtx(MouseEvent press) => Ask(EndChoice.End);
    public void retrybtx(MouseEvent press) => Ask(EndChoice.Retry);

    /// <summary>
    /// The choice is written before the dialog opens, and a later press on the bar overwrites it,
    /// so yes acts on the latest one.
    /// </summary>
    void Ask(int choice)
    {
        game.PlayClick(dialog: true);
        game.endchoice = choice;
        game.Clip(nameof(game.gameconfirmx)).gotoAndStop(Panel.Open);
    }
}

[Symbol("topgammesbar_5209")]
public sealed partial class PlainGameBar : GameBar
{
    public void frame1() => Listen();
}

[Symbol("snen9d93_5285")]
public sealed partial class MoonGameBar : GameBar
{
    public void frame1() => Listen();
}

[Symbol("gamebarorlie_5296")]
public sealed partial class BallGameBar : GameBar
{
    public void frame1() => Listen();
}

/// <summary>Carries out what the player pressed last on the bar.</summary>
[Script]
public abstract partial class EndDialog : Screen
{
    public MovieClip nobt, yesbt;

    protected void Listen()
    {
        OnPress(yesbt, nameof(yesbtx));
        OnPress(nobt, nameof(nobtx));
    }

    public void yesbtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        // Any value but End counts as a retry, so a new choice would need its own branch ahead of
        // this one.
        if (game.endchoice != EndChoice.End)
        {
            game.gotoAndStop("retrymini");
            return;
        }

        // only a game's own loop can end its round
        game.livesx = 0;
        gotoAndStop(Panel.Closed);
    }

    public void nobtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        gotoAndStop(Panel.Closed);
    }
}

[Symbol("confirmend_5214")]
public sealed partial class PlainEndDialog : EndDialog
{
    /// <summary>
    /// Stopping here keeps the dialog on its first frame until the bar sends it on; the buttons are
    /// wired on the second frame.
    /// </summary>
    public void frame1() => stop();
    public void frame2() => Listen();
}

[Symbol("UISamples_4962")]
public sealed partial class ClosableEndDialog : EndDialog
{
    public MovieClip closebt;

    public void frame1() => stop();

    public void frame2()
    {
        OnPress(closebt, nameof(closebtx));
        Listen();
    }

    public void closebtx(MouseEvent press)
    {
        game.PlayClose(dialog: true);
        gotoAndStop(Panel.Closed);
    }
}
