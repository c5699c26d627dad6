using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>Ways into the skit maker and through it, for its tests.</summary>
static class SkitGame
{
    public static TestGame Open()
    {
        var game = TestGame.AtHome();
        game.EnterSkitMaker();
        return game;
    }

    public static void EnterSkitMaker(this TestGame game)
    {
        game.Tap("otherbts.skitmakerbtt");
        if (game["skittutorialgo.currentFrame"] == 2) game.Tap("skittutorialgo.closebt");
    }

    /// <summary>Taps buttons of the editor, one after the other.</summary>
    public static void Edit(this TestGame game, string buttons)
    {
        foreach (string button in buttons.Split(' '))
        {
            // it has no name of its own, and is the lowest child of its frame
            MainTimeline.Current["editor"] = MainTimeline.Current.getChildAt(0);
            game.Tap("editor." + button);
        }
    }

    /// <summary>Sets members of a line: "scene=3 char1=2".</summary>
    public static void SetLine(this TestGame game, int line, string values)
    {
        foreach (string[] pair in values.Split(' ').Select(pair => pair.Split('=')))
            game[$"skit{pair[0]}m{line}"] = int.TryParse(pair[1], out int number) ? number : (Value)pair[1].Replace('_', ' ');
    }

    /// <summary>Plays from a line on, as the test button does from the top of a page.</summary>
    public static void PlayFrom(this TestGame game, int line)
    {
        game["gopart"] = line;
        game["gotitle"] = 1;
        game.Call("gotoAndStop", "playmaker");
        game.Step();
    }

    public static void NextLine(this TestGame game) => game.Tap(425, 250);

    /// <summary>Lets fade and hint go.</summary>
    public static void Settle(this TestGame game) =>
        game.StepUntil(() => game["fademe.currentFrame"] == 1 && game["makergo.explain.currentLabel"] == "end");
}
