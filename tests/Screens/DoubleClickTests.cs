/*
 * Checks what the second of two quick presses does: it must be lost where the first has opened or
 * closed something beneath the pointer, and must count where repeating is meant. Each test starts
 * a disposable game, plays presses on its stage and reads the game's variables by path. DoubleTap
 * aims both presses at one spot, while PullAgain presses and drags a short way.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>The second press of a double click must not land on what the first has opened.</summary>
public class DoubleClickTests
{
    static Rectangle BoundsOf(TestGame game, string path) => game[path].As<DisplayObject>()!.getBounds(game.Stage);

    static void DoubleTap(TestGame game, string path)
    {
        // Measured once, before the first press, so that both presses hit the same stage point
        // even when the first hides the button.
        var bounds = BoundsOf(game, path);
        game.DoubleTap(bounds.x + bounds.width / 2, bounds.y + bounds.height / 2);
    }

    /// <summary>
    /// Drags 4 to the right and 8 down, so whatever follows the pointer has its x raised by exactly
    /// 4.
    /// </summary>
    static void PullAgain(TestGame game, double x, double y)
    {
        game.PressAgain(x, y);
        game.Move(x + 4, y + 8);
        game.Release(x + 4, y + 8);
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
    public void The_cards_that_the_tab_of_presets_opens_get_no_press_but_an_arrow_steps_twice()
    {
        using var game = TestGame.AtHome();
        int presses = 0;
        // The capture phase counts a press on its way down from the stage, before a handler on the
        // button could stop it.
        game.Stage.addEventListener("mouseDown", new AsFunc(_ => ++presses), useCapture: true);

        DoubleTap(game, "rightbar.presetbtt");
        Assert.Equal((1, "presets"), (presses, game["custombox.currentLabel"].Text));

        DoubleTap(game, "custombox.presetrightbt");
        // One press from before plus two on the arrow make 3, and both of those turned a page.
        Assert.Equal((3, 2), (presses, game["pagepreset"].Int));
    }

    [Fact]
    public void The_X_of_a_panel_closes_only_that_though_the_screen_below_has_its_own_there()
    {
        using var game = SkitGame.Open();
        game.Edit("skit1.bgbt");
        DoubleTap(game, "editor.choosebg.closebt");
        // The panel is shut while mapx still names the skit maker, so the second press did not
        // leave the screen.
        Assert.Equal((Map.SkitMaker, Panel.Closed), (game["mapx"].Int, game["editor.choosebg.currentFrame"].Int));

        game.PlayFrom(1);
        DoubleTap(game, "makergo.exitbt");
        Assert.Equal(Map.SkitMaker, game["mapx"].Int);
    }

    [Fact]
    public void Quick_taps_on_a_skit_all_count_though_the_figures_under_them_change()
    {
        using var game = SkitGame.Open();
        game.SetLine(1, "char1=1 chat1=Hi");
        game.SetLine(2, "char1=2 chat1=Bye scene=3");
        game.PlayFrom(1);
        game.DoubleTap(425, 250);
        Assert.Equal(3, game["part"]);

        // also in a series that began on the title, which gives way by itself
        game.Tap("makergo.exitbt");
        MainTimeline.Current.Skit.Play(firstLine: 1, withTitle: true);
        game.Tap(425, 400);
        game.StepUntil(() => game["titlescreengo.currentFrame"] == 1);
        // The tap on the title moved nothing, so this press alone takes part from 1 to 2.
        game.TapAgain(425, 400);
        Assert.Equal(2, game["part"]);
    }

    [Fact]
    public void A_joint_that_is_pulled_again_at_once_follows_each_time()
    {
        using var game = TestGame.AtHome();
        game.OpenEditor();
        game.Do("dragMode");
        for (int pulls = 1; pulls <= 3; pulls++)
        {
            // Looked up anew in each round, because the pull before has moved the head.
            var head = game.Joint("head");
            PullAgain(game, head.x, head.y);
            Assert.Equal(pulls, game.Poses.Draft.UndoList.length);
        }
    }

    [Fact]
    public void A_figure_in_the_studio_follows_a_pull_right_after_the_tap_that_selects_it()
    {
        using var game = StudioGame.With(1);
        game.Tap("botx.poser.cancelbt");
        double before = game["char1.x"].Number;
        var (x, y) = game.Middle(game["char1.char.head"].As<DisplayObject>()!);
        game.Tap(x, y);
        PullAgain(game, x, y);
        Assert.Equal((1, before + 4), (game["sceneselectchar"].Int, game["char1.x"].Number));
    }
}
