/*
 * Checks what gpzRuntime lays over the screens, and the panels of the custom box: when overlays
 * fade in, hide for a photo and return, and how panels open and close. Every test starts at home
 * and reads the state through the main timeline. The tests of the fade depend on exact step
 * counts, as a step advances the clock by 42 ms.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class OverlayTests
{
    [Fact]
    public void Overlays_wait_for_a_fade_to_rest_and_then_fade_in()
    {
        using var game = TestGame.AtHome();
        game.StepUntil(() => game["gpzRuntime.gfpBox.alpha"] == 1);

        // Any frame but the first means that the fade is under way, and the overlays stay hidden
        // for as long as it lasts.
        game.Call("fademe.gotoAndStop", 4);
        game.Step(20);
        Assert.Equal(0, game["gpzRuntime.gfpBox.alpha"].Number);

        // a step is 42 ms: they wait for 60, and come within 260
        game.Call("fademe.gotoAndStop", 1);
        game.Step();
        Assert.Equal(0, game["gpzRuntime.gfpBox.alpha"].Number);
        // Four steps make 168 ms. Less the wait of 60, that is 108 of 260 ms, or about 0.41. After
        // eight steps, 336 ms, the fade is complete.
        game.Step(3);
        Assert.Equal(0.41, game["gpzRuntime.gfpBox.alpha"].Number, 0.01);
        game.Step(4);
        Assert.Equal(1, game["gpzRuntime.gfpBox.alpha"].Number);
    }

    [Fact]
    public void A_game_left_open_for_a_month_still_shows_what_lies_over_its_screens()
    {
        using var game = TestGame.AtHome();
        // Thirty days are 2,592,000,000 ms, more than a signed 32-bit number can hold.
        game.Sleep(TimeSpan.FromDays(30));
        game.Tap("bottombar.studiobt");
        game.Call("gpzRuntime.gstNotify", "Saved");
        game.Step(20);
        Assert.True(game["gpzRuntime.gstNote.visible"].Truth);

        game.Tap("topscene.homebt");
        game.StepUntil(() => game["mapx"] == 5 && game["gpzRuntime.gfpShown"] == 24);
        Assert.Equal(1, game["gpzRuntime.gfpBox.alpha"].Number);
    }

    [Theory]
    [InlineData("otherbts.savebt", false)]
    [InlineData("otherbts.zoombt", true)]
    public void Overlays_are_gone_before_the_photo_is_taken(string name, bool seen)
    {
        using var game = TestGame.AtHome();
        game.Step(20);
        var button = game[name].As<DisplayObject>()!;
        var tile = game["gpzRuntime.gfpBox"].As<DisplayObject>()!;
        // Stays null if the press never reaches the listener, and the comparison then fails.
        bool? atPress = null;
        // Priority 1 puts this listener ahead of the button's own, and stopping the event keeps
        // the photo or the zoom from happening.
        button.addEventListener("mouseDown", new AsFunc(args =>
        {
            args[0].As<Event>()!.stopImmediatePropagation();
            atPress = tile.visible;
            return default;
        }), false, 1);

        game.Tap(name);
        Assert.Equal((seen, true), (atPress, tile.visible));
    }

    [Fact]
    public void What_lies_under_the_poses_is_hidden_and_comes_back_as_it_was()
    {
        using var game = TestGame.AtHome();
        game.Tap("rightbar.bodybt");
        // Hidden beforehand, so closing the poses must restore the earlier state and not simply
        // show everything.
        game["custombox.boybt.visible"] = false;
        game.Tap("custombox.stancebt");
        Assert.False(game["custombox.girlbt.visible"].Truth);

        game.Tap("custombox.posesgo.closebt");
        Assert.Equal((true, false), (game["custombox.girlbt.visible"].Truth, game["custombox.boybt.visible"].Truth));
    }

    [Fact]
    public void A_tab_closes_even_if_its_button_has_lost_its_listener()
    {
        using var game = TestGame.AtHome();
        game.Tap("rightbar.hairbt");
        // Removes the button's only listener for a press, as the next line confirms, so the tab
        // must be closed by other means.
        game.Call("custombox.closebt.removeEventListener", "mouseDown", game["closebtx"]);
        Assert.False(game.Call("custombox.closebt.hasEventListener", "mouseDown").Truth);

        game.Step();
        game.Tap("custombox.closebt");
        Assert.Equal(1, game["custombox.currentFrame"].Int);
    }
}
