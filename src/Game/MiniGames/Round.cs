namespace Plumiver.Game;

/// <summary>What the rounds of all mini-games share: the set-up, score and lives with their bar, and the payment.</summary>
sealed class Round(MainTimeline game) : Controller(game)
{
    public bool IsBonus => game.minigame == game.bonusgame;

    /// <summary>Jumps to the frame of the chosen game.</summary>
    public void GoToGame()
    {
        if (GameRules.Of(game.minigame) is { } rules) game.gotoAndStop(rules.Label);
    }

    public void Retry()
    {
        game.mapx = Map.Retry;
        GoToGame();
    }

    public void SetUp(GameRules rules)
    {
        game.mapx = rules.Map;
        game.fademe.gotoAndPlay(FadeFrame.Start);

        // a retry may break into a round that runs
        game.startgame = RoundState.Waiting;
        game.endchoice = EndChoice.End;
        game.scorex = 0;
        game.livesx = rules.Lives;
        updateggamebar();

        game.musicchoice = rules.Track;
        game.RestartsMusic = true;
        game.Audio.updatemusic();
    }

    public void Score(int points = 1)
    {
        game.scorex += points;
        updateggamebar();
    }

    public void LoseLife()
    {
        game.livesx--;
        updateggamebar();
    }

    /// <summary>Writes the bar, and works out the gems that the score is worth so far.</summary>
    public void updateggamebar()
    {
        game.winminigems = 0;
        for (int step = 1; step <= game.scoreneed.Last && game.scorex >= game.scoreneed[step]; step++)
            game.winminigems = game.gamegemprize[step];

        var bar = game.gamebar;
        bar.scorex.text = game.Texts.Count(game.scorex);
        bar.gemsx.text = game.winminigems.ToString();
        bar.highscorex.text = game.Texts.Count(game.highscore[game.minigame]);
        bar.livesx.text = $"x{game.livesx}";
    }

    /// <summary>Pays the gems and keeps a best score. A bonus that was played for moves on to a game at random, perhaps the same.</summary>
    public void Settle()
    {
        if (IsBonus) game.bonusgame = Dice.Roll(GameRules.All.Length);
        game.o[Counter.Gems] += game.winminigems;
        if (game.scorex > game.highscore[game.minigame]) game.highscore[game.minigame] = game.scorex;
        game.savex();
    }
}

/// <summary>What <c>startgame</c> holds. The quiz and the rhythm game go on from there with states of their own.</summary>
static class RoundState
{
    public const int Waiting = 1, Running = 2;
}

/// <summary>Which button of the bar waits for its confirmation, by the numbers that <c>endchoice</c> holds.</summary>
static class EndChoice
{
    public const int End = 1, Retry = 2;
}

/// <summary>Counts down to the start of a round.</summary>
[Symbol("reggetready_5223")]
public sealed partial class GetReady : Screen
{
    public void frame1()
    {
        // a player may hold the touch area below it before the round begins
        mouseEnabled = mouseChildren = false;
        gotoAndPlay(2);
    }

    public void frame55()
    {
        stop();
        game.startgame = RoundState.Running;
    }
}
