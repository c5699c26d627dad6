/*
 * Exercises the options page, which is reached from home by the chat button. The switches are read
 * back through the texts on the page, also after a restart, and the remaining buttons are checked
 * by the dialog or the screen that they open.
 */
namespace Plumiver.Tests;

public class OptionsTests
{
    [Fact]
    public void Options_outlast_the_program()
    {
        using var game = TestGame.AtHome();
        game.Tap("bottombar.chatbt");
        Assert.Equal("ON ON High 1", Shown(game));

        foreach (string button in "bgmbt sfxbt lagbt fontbt".Split(' ')) game.Tap(button);
        Assert.Equal("OFF OFF Low 2", Shown(game));
        Assert.Equal("low", game["stage.quality"]);

        game.Restart();
        game.GoHome();
        game.Tap("bottombar.chatbt");
        Assert.Equal("OFF OFF Low 2", Shown(game));

        // Two switches go back one by one while music and font keep their values, so the settings
        // are independent of each other. High corresponds to the stage quality "medium", not to
        // "high".
        game.Tap("lagbt");
        game.Tap("sfxbt");
        Assert.Equal("OFF ON High 2", Shown(game));
        Assert.Equal("medium", game["stage.quality"]);
    }

    static string Shown(TestGame game) =>
        $"{game["bgmtxt.text"]} {game["sfxtxt.text"]} {game["lagtxt.text"]} {game["fontoption.currentFrame"]}";

    [Fact]
    public void The_page_leads_on()
    {
        using var game = TestGame.AtHome();
        game.Tap("bottombar.chatbt");
        game.Tap("fullscreenbt");
        Assert.Equal("fullScreenInteractive", game["stage.displayState"]);
        game.Tap("fullscreenbt");
        Assert.Equal("normal", game["stage.displayState"]);

        // Reset and exit share the dialog resetdata and differ in its frame, 2 or 3, each with a
        // refusing button of its own. Every dialog is closed again before the next button is
        // tapped.
        Open("creditsbt", "creditsx", 2, close: "closebt");
        Open("resetbt", "resetdata", 2, close: "nobt");
        Open("exitbt", "resetdata", 3, close: "nobt2");
        Open("tutorialbt", "tutorialgo", 31, close: "skipbt");
        // This comes last because it leaves the page: mapx becomes 3, the title.
        game.Tap("titlebt");
        Assert.Equal(3, game["mapx"]);

        void Open(string button, string dialog, int frame, string close)
        {
            game.Tap(button);
            Assert.Equal((button, frame), (button, game[dialog + ".currentFrame"].Int));
            game.Tap($"{dialog}.{close}");
        }
    }

    [Fact]
    public void One_press_leaves_a_full_screen_that_the_window_manager_began()
    {
        using var game = TestGame.AtHome();
        game.Tap("bottombar.chatbt");
        // The window is switched directly, without the game's button, so the game has not asked
        // for this full screen itself.
        game.Window.FullScreen = true;
        game.Tap("fullscreenbt");
        Assert.False(game.Window.FullScreen);
    }
}
