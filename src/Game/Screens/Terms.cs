/*
 * Holds the player at the terms until they are agreed to. Both choices go through Choose, which
 * marks them and lets Decide set the state that continuebtx checks. Only a press on continue after
 * agreeing records the acceptance, closes the panel and fades out the title.
 */
namespace Plumiver.Game;

/// <summary>The terms between the title and the game: asked once in each run, and left only by agreeing.</summary>
[Symbol("yrerens_4814")]
public sealed partial class Terms : Screen
{
    const int Undecided = 1, Agreed = 2;

    // frames of the mark
    const int DeclineMarked = 2, AgreeMarked = 3;

    const double NotYetAlpha = 0.35;

    public MovieClip declinebt, agreebt, continuebt;

    /// <summary>Marks the choice.</summary>
    public MovieClip agreex;
    public Value agree;

    public void frame1() => stop();

    public void frame2()
    {
        Decide(Undecided);
        OnPress(declinebt, nameof(declinebtx));
        OnPress(agreebt, nameof(agreebtx));
        OnPress(continuebt, nameof(continuebtx));
    }

    /// <summary>
    /// Declining goes back to the undecided state, so it also undoes an earlier yes.
    /// </summary>
    public void declinebtx(MouseEvent press) => Choose(Undecided, DeclineMarked);
    public void agreebtx(MouseEvent press) => Choose(Agreed, AgreeMarked);

    public void continuebtx(MouseEvent press)
    {
        // The button is wired from the start and only looks dimmed, so the press itself has to be
        // checked.
        if (agree != Agreed) return;

        game.PlayClick();
        game.TermsAccepted = true;
        gotoAndStop(Panel.Closed);
        TitleScreen.FadeOut(game);
    }

    void Choose(int choice, int mark)
    {
        game.PlayClick();
        Decide(choice);
        agreex.gotoAndStop(mark);
    }

    void Decide(int choice)
    {
        agree = choice;
        continuebt.alpha = choice == Agreed ? 1 : NotYetAlpha;
    }
}
