namespace Plumiver.Game;

/// <summary>
/// The page that explains a mini-game. It also settles what the game pays: a retry doesn't come by here, and keeps those prizes.
/// </summary>
sealed class GameIntro(MainTimeline game) : ScreenController(game)
{
    public override void Enter()
    {
        game.stop();
        game.mapx = Map.GameIntro;
        game.fadex.gotoAndPlay(FadeFrame.NewScreen);
        game.Navigation.Mark(BarButton.GameIntro);
        game.Level.updatetop();

        OnPresses(game.miniopen, ("backbt", nameof(backbtdd)), ("startbt", nameof(startbtgg)));
        game.miniopen.Text("highscorex").text = game.Texts.Count(game.highscore[game.minigame]);
        game.miniopen.Clip("minidesc").gotoAndStop(game.minigame);
        if (GameRules.Of(game.minigame) is { } rules) SetPrizes(rules);

        game.winminigems = game.scorex = 0;
        game.livesx = 1;

        if (game.backx != Request.BonusGame) return;
        game.backx = Request.None;
        game.Round.GoToGame();
    }

    void SetPrizes(GameRules rules)
    {
        bool bonus = game.Round.IsBonus;
        var table = game.miniopen.Child<PrizeTable>("prizex");
        table.gotoAndStop(bonus ? PrizeTableFrame.Bonus : PrizeTableFrame.Ordinary);
        for (int step = 1; step <= rules.Steps.Length; step++)
        {
            game.gamegemprize[step] = GameRules.Prizes[step - 1] * (bonus ? GameRules.BonusFactor : 1);
            game.scoreneed[step] = rules.Steps[step - 1];
            table.scorex[step].text = game.scoreneed[step].ToString();
        }
    }

    public void backbtdd(MouseEvent press)
    {
        game.PlayClick();
        game.gotoAndStop("games");
    }

    public void startbtgg(MouseEvent press)
    {
        game.PlayClick();
        game.Round.GoToGame();
    }
}

/// <summary>The scores that win gems. The gems themselves are part of its two pictures.</summary>
[Symbol("priizies_5009"), Members("TextField scorex{1..8}")]
public sealed partial class PrizeTable : MovieClip
{
    public void frame1() => stop();
}
