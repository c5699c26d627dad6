/*
 * Pays out a finished round once its entrance animation reaches frame 37, then shows the score,
 * best score and gems. The same frame binds the buttons, so no press can lead on from here before
 * the round is settled. Retry jumps to its own frame; the other three go home and leave a request
 * in `backx`.
 */
namespace Plumiver.Game;

/// <summary>Plays once when a round has ended, settles it, and leads on.</summary>
[Symbol("gammeover_5216")]
public sealed partial class RoundResults : Screen
{
    /// <summary>The frame on which it waits, and the first of its entrance.</summary>
    internal const int Resting = 1, Entrance = 2;

    public MovieClip gamesbt, homebt, nextbonusbt, resultsx, retrybt;

    public void frame1() => stop();

    public void frame37()
    {
        // Must be read before `Settle`, which rolls a new `bonusgame`: with game 2 as the bonus
        // and a roll of 3, `IsBonus` would turn false.
        bool bonus = game.Round.IsBonus;
        game.Round.Settle();

        var next = resultsx.Clip("nextbonus");
        // Set for both outcomes, so nothing stays visible from an earlier bonus round.
        resultsx.Clip("bonus1").visible = next.visible = nextbonusbt.visible = nextbonusbt.mouseEnabled = bonus;
        if (bonus) next.gotoAndStop(game.bonusgame);

        resultsx.Text("scorex").text = game.Texts.Count(game.scorex);
        // Already raised by `Settle`: a score of 12 against a best of 9 shows 12 here too.
        resultsx.Text("highscorex").text = game.highscore[game.minigame].ToString();
        resultsx.Text("gemsx").text = game.winminigems.ToString();
        resultsx.Text("totalgemsx").text = game.Texts.Count(game.o[Counter.Gems]);

        OnPress(homebt, nameof(homebtx));
        OnPress(gamesbt, nameof(gamesbtx));
        OnPress(retrybt, nameof(retrybtx));
        OnPress(nextbonusbt, nameof(nextbonusbtx));
    }

    public void frame44() => stop();

    public string addComma(uint num) => game.Texts.addComma(num);

    public void homebtx(MouseEvent press) => LeaveByHome(Request.None);
    public void gamesbtx(MouseEvent press) => LeaveByHome(Request.Games);
    public void nextbonusbtx(MouseEvent press) => LeaveByHome(Request.BonusGame);

    public void retrybtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        game.RestartsMusic = false;
        game.gotoAndStop("retrymini");
    }

    // only home binds the buttons of the bottom bar
    void LeaveByHome(int request)
    {
        game.PlayClick(dialog: true);
        // Stored before the jump, so that it is in place when home is entered.
        game.backx = request;
        game.RestartsMusic = true;
        game.gotoAndStop("home");
    }
}
