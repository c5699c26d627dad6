using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests.MiniGames;

/// <summary>The ways through the mini-games, which only a game without its frame guard has.</summary>
static class Arcade
{
    public const int Quiz = 1, Catch = 2, Ducks = 3, Rhythm = 4, Moons = 5, Balls = 6, Lanes = 7, Bunnies = 8;

    public static TestGame AtList(int bonus)
    {
        var game = TestGame.AtHome(wholeMovie: true);
        game["bonusgame"] = bonus;
        game.Call("gamesbtx");
        return game;
    }

    /// <summary>A game that counts down to its start, entered by the list and its intro page.</summary>
    public static TestGame GettingReady(int number, bool bonus = false)
    {
        var game = AtList(bonus ? number : number % 8 + 1);
        game.Tap($"allgames.minigamebt{number}");
        game.Tap("miniopen.startbt");
        return game;
    }

    public static TestGame Playing(int number, bool bonus = false)
    {
        var game = GettingReady(number, bonus);
        game.AwaitStart();
        return game;
    }

    public static void AwaitStart(this TestGame game) => game.StepUntil(() => game["startgame"] != RoundState.Waiting);
    public static void AwaitResults(this TestGame game, int longest = 100) =>
        game.StepUntil(() => game["minigameover.currentFrame"] == 44, longest);

    /// <summary>Presses a button of the bar, and "Yes".</summary>
    public static void Confirm(this TestGame game, string button)
    {
        game.Tap("gamebar." + button);
        game.Tap("gameconfirmx.yesbt");
    }

    public static void EndWith(this TestGame game, int score)
    {
        game.Confirm("endbt");
        game["scorex"] = score;
        game.Call("updateggamebar");
        game.AwaitResults();
    }

    /// <summary>Keeps a picture once the screen has faded in.</summary>
    public static void KeepSettled(this TestGame game, string name)
    {
        game.Step(20);
        game.KeepPicture(name);
    }

    public static string Shown(this TestGame game, string field) => game[field + ".text"].ToString();
    public static MovieClip Clip(this TestGame game, string path) => game[path].As<MovieClip>()!;
    public static IEnumerable<MovieClip> Clips(this TestGame game, string pattern) => Names.Expand(pattern).Select(game.Clip);
}
