/*
 * Plays the background picker by taps, checking that a choice shows at once, survives a restart,
 * and decides the page on which the picker opens.
 */
namespace Plumiver.Tests;

public class BackgroundTests
{
    [Fact]
    public void A_background_shows_at_once_and_after_a_restart()
    {
        using var game = TestGame.AtHome();
        game["bg1"] = 1;
        game.Tap("otherbts.bgbt");
        game.Tap("bgscenego.rightbt");
        game.Tap("bgscenego.rightbt");
        // There are 25 backgrounds to a page, so the seventh on page 3 is 2 * 25 + 7 = 57.
        game.Tap("bgscenego.bgbt7");
        Assert.Equal((57, 1), (game["skitback.currentFrame"].Int, game["bgscenego.currentFrame"].Int));

        game.Restart();
        game.GoHome();
        game.Tap("otherbts.bgbt");
        Assert.Equal("57 3/25", $"{game["skitback.currentFrame"]} {game["bgscenego.pagex.text"]}");
    }

    /// <summary>
    /// Numbers outside 1 to 600 open page 1 and stay as they are. Leftwards from page 1 comes 24.
    /// </summary>
    [Theory]
    [InlineData(25, 1, 24), InlineData(26, 2, 1), InlineData(600, 24, 23), InlineData(0, 1, 24), InlineData(601, 1, 24)]
    public void The_picker_opens_on_the_page_of_the_background_wherever_it_was_left(int background, int page, int before)
    {
        using var game = TestGame.AtHome();
        game["bg1"] = background;
        game.Tap("otherbts.bgbt");
        game.Tap("bgscenego.leftbt");
        Assert.Equal(before, game["bgscenego.allbgs.currentFrame"]);

        game.Tap("bgscenego.closebt");
        game.Tap("otherbts.bgbt");
        Assert.Equal(($"{page}/25", background), (game["bgscenego.pagex.text"].Text, game["bg1"].Int));
    }
}
