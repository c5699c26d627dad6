using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>The second press of a double click must not land on what the first has opened.</summary>
public class DoubleClickTests
{
    static Rectangle BoundsOf(TestGame game, string path) => game[path].As<DisplayObject>()!.getBounds(game.Stage);

    static void DoubleTap(TestGame game, string path)
    {
        var bounds = BoundsOf(game, path);
        game.DoubleTap(bounds.x + bounds.width / 2, bounds.y + bounds.height / 2);
    }

    [Theory]
    [InlineData("resetbt", "resetdata.yesbt", ResetData.AskReset)]
    [InlineData("exitbt", "resetdata.yesbt2", ResetData.AskQuit)]
    public void A_question_stays_open_and_its_yes_lies_clear_of_the_button_that_asks(string button, string yes, int frame)
    {
        using var game = TestGame.AtHome();
        game.Tap("bottombar.chatbt");
        DoubleTap(game, button);
        Assert.Equal(frame, game["resetdata.currentFrame"]);
        Assert.False(BoundsOf(game, button).intersects(BoundsOf(game, yes)));
    }

    [Fact]
    public void The_tab_of_presets_replaces_nobody_but_an_arrow_steps_twice()
    {
        using var game = TestGame.AtHome();
        game["namex1"] = "Mira";
        var tab = BoundsOf(game, "rightbar.presetbtt");
        game.Tap("rightbar.presetbtt");
        var both = Enumerable.Range(1, 12).Select(n => BoundsOf(game, $"custombox.presetbt{n}").intersection(tab)).MaxBy(r => r.width * r.height)!;
        var (x, y) = (both.x + both.width / 2, both.y + both.height / 2);
        game.Tap("custombox.closebt");

        game.DoubleTap(x, y);
        Assert.Equal("Mira", game["namex1"]);

        // there is a card, for whoever means it
        game.Tap(x, y);
        Assert.NotEqual("Mira", game["namex1"]);

        DoubleTap(game, "custombox.presetrightbt");
        Assert.Equal(3, game["pagepreset"]);
    }
}
