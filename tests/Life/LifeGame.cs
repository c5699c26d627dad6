using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>Ways into life mode and through it, for its tests.</summary>
static class LifeGame
{
    public const int FadeSteps = 10;

    /// <summary>A first run in the town, the fade over.</summary>
    /// <param name="fields">What the main timeline holds before.</param>
    public static TestGame Enter(params (string Name, Value Value)[] fields)
    {
        var game = TestGame.AtHome(wholeMovie: true);
        foreach (var (name, value) in fields) game[name] = value;
        game.EnterTown();
        return game;
    }

    /// <summary>In a chat with the first person of the hometown, its buttons in place.</summary>
    public static TestGame Chatting(params (string Name, Value Value)[] fields)
    {
        var game = Enter(fields);
        game.OpenChat();
        return game;
    }

    public static void EnterTown(this TestGame game)
    {
        game.Call("lifebtx", Value.Null);
        game.Step(FadeSteps);
    }

    public static void OpenChat(this TestGame game, int slot = 1)
    {
        game.Tap($"npc{slot}.hitbox");
        game.Step(16);
    }

    public static void WalkThrough(this TestGame game, Door door)
    {
        game.Tap(door.Button);
        game.StepUntil(() => game["trans.currentFrame"] == 1);
    }

    /// <summary>What the speech box shows, as one line.</summary>
    public static string SpokenLine(this TestGame game) =>
        string.Join(' ', game["npcchatgo.chatbox.chatx.text"].ToString().Split(['\r', ' '], StringSplitOptions.RemoveEmptyEntries));

    public static void WaitForLine(this TestGame game) => game.StepUntil(() => game.SpokenLine() == game["npcchatgo.cchat"].ToString());
}
