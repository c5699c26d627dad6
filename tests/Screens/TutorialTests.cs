/*
 * Checks that the tutorial pays 200 gems once, whether it is skipped or read to its last page.
 * Both tests start on frame 31, the first page, and compare gems and frame as a pair through
 * State, where frame 1 means that the tutorial is closed.
 */
namespace Plumiver.Tests;

public class TutorialTests
{
    static TestGame OnFirstPage()
    {
        var game = TestGame.AtHome(tutorial: true);
        game.StepUntil(() => game["tutorialgo.currentFrame"] == 31);
        return game;
    }

    static (int Gems, int Frame) State(TestGame game) => (game["o1"].Int, game["tutorialgo.currentFrame"].Int);

    [Fact]
    public void Skipping_gives_gems_once()
    {
        using var game = OnFirstPage();
        game.Tap("tutorialgo.skipbt");
        Assert.Equal((200, 1), State(game));

        // saved at once, and not only when the game is closed
        game.Step(72);
        // The game gets no chance to close properly, so the 200 must come from what was stored
        // during the steps before.
        game.Kill();
        game.GoHome();
        game.Step(40);
        Assert.Equal((200, 1), State(game));

        foreach (string button in (string[])["bottombar.chatbt", "tutorialbt", "tutorialgo.skipbt"]) game.Tap(button);
        Assert.Equal((200, 1), State(game));
    }

    [Fact]
    public void The_pages_turn_one_by_one_and_the_last_gives_the_gems()
    {
        using var game = OnFirstPage();

        // the first page's script runs again, and must not listen twice
        game.Tap("tutorialgo.rightbt");
        game.Tap("tutorialgo.leftbt");
        Assert.Equal(34, game["tutorialgo.sb.currentFrame"]);
        game.Call("tutorialgo.leftbtx");

        // Frames 31 to 37 refuse the gems and turn by one. A second listener would jump from 31 to
        // 33 and fail the next round.
        for (int frame = 31; frame < 38; frame++)
        {
            game.Call("tutorialgo.gemsbtx");
            Assert.Equal((0, frame), State(game));
            game.Tap("tutorialgo.rightbt");
        }
        game.Call("tutorialgo.rightbtx");
        Assert.Equal((0, 38), State(game));

        game.Tap("tutorialgo.gemsbt");
        Assert.Equal((200, 1), State(game));
    }
}
