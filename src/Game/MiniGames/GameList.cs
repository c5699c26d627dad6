/*
 * Fills one card for each entry of GameRules.All and turns a press into the choice of a game.
 * Enter prepares the screen and the music, then ShowCard sets the bonus mark, best score and
 * button of each card. Choose stores the number and moves on.
 */
namespace Plumiver.Game;

/// <summary>The list of the mini-games with their best scores; one of them is marked as the bonus game.</summary>
sealed class GameList(MainTimeline game) : ScreenController(game)
{
    public override void Enter()
    {
        game.stop();
        game.mapx = Map.Games;
        game.fadex.gotoAndPlay(FadeFrame.NewScreen);
        game.Navigation.Mark(BarButton.Games);
        game.Level.updatetop();
        game.minigame = 1;

        game.musicchoice = Audio.HomeTrack;
        game.Audio.updatemusic();
        game.RestartsMusic = false;

        for (game.iv = 1; game.iv <= GameRules.All.Length; game.iv++) ShowCard(game.iv.Int);
    }

    void ShowCard(int number)
    {
        game.allgames.Clip($"bonus{number}").visible = game.bonusgame == number;
        game.allgames.Text($"scorex{number}").text = game.Texts.Count(game.highscore[number]);
        OnPress(game.allgames.Clip($"minigamebt{number}"), $"minigamebt{number}x");
    }

    [Names("minigamebt{1..8}x")]
    public void Choose(int number, MouseEvent press)
    {
        game.PlayClick();
        // Stored before the jump, because GameIntro looks up the description, best score and
        // prizes by this number.
        game.minigame = number;
        game.gotoAndStop("gamespage");
    }
}
