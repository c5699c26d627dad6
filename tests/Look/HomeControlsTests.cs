/*
 * Checks the controls laid over the home screen: the frame rate, the banner with its links, and
 * the labels and buttons made by gpzRuntime. Most tests start with WithBanner, since the banner
 * appears only after its pictures have arrived. Time is counted in steps, 24 to a second. Each
 * visit to the home screen has its own host object, so a test that leaves and returns must fetch
 * it again.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class HomeControlsTests
{
    const int StepsASecond = 24;

    /// <summary>
    /// Looks only among the direct children of the main timeline, and gives null while the child is
    /// absent.
    /// </summary>
    static DisplayObject? Child(string name) => MainTimeline.Current.getChildByName(name);

    /// <summary>At home, once the banner has its picture.</summary>
    static TestGame WithBanner()
    {
        var game = TestGame.AtHome();
        TitleTests.AwaitPictures(game, () => Child("socialBanner") != null);
        return game;
    }

    [Fact]
    public void Frame_rate_and_links_show_only_while_nothing_else_is_open()
    {
        using var game = WithBanner();
        // The frame rate is counted over time, so a full second passes before the number is read.
        game.Step(StepsASecond);
        Assert.Equal("24", game["gpzRuntime.gfpNum.text"].ToString());
        Assert.False(game["topbar.visible"].Truth);

        void Expect(bool shown)
        {
            game.Step(2);
            Assert.Equal((shown, shown), (Child("gfpBox")!.visible, Child("socialBanner")!.visible));
        }
        Expect(shown: true);
        game.Call("clothesbtx", Value.Null);
        Expect(shown: false);
        game.Call("closebtx", Value.Null);
        Expect(shown: true);
        game["hideall"] = 2;
        Expect(shown: false);
    }

    [Fact]
    public void The_links_change_after_six_seconds_but_not_under_the_pointer()
    {
        using var game = WithBanner();
        var host = (IFeatureHost)game["gpzRuntime"].Object!;
        Assert.Equal((0, Links.OfBanner(0)), host.Banner);

        // Eight seconds are longer than a slide lasts, but the pointer rests on the banner. The
        // seven that follow with the pointer away are enough for one change and too few for two.
        game.Move(425, 40);
        game.Step(8 * StepsASecond);
        Assert.Equal(0, host.Banner!.Value.Slide);
        game.Move(425, 250);
        game.Step(7 * StepsASecond);
        Assert.Equal((1, Links.OfBanner(1)), host.Banner);

        // a visit elsewhere turns nothing over
        game.Tap("bottombar.chatbt");
        game.Step(2);
        game.Tap("bottombar.homebt");
        TitleTests.AwaitPictures(game, () => Child("socialBanner") != null);
        // The old host belongs to the visit that has ended, and reading it would say nothing about
        // the new banner.
        host = (IFeatureHost)game["gpzRuntime"].Object!;
        Assert.Equal((1, Links.OfBanner(1)), host.Banner);

        // the ends turn it over; until the next slide is seen best, a press would still open the old page
        game.Tap(287.5 + 260, 40);
        Assert.Equal((0, Links.OfBanner(1)), host.Banner);
        game.Step(10);
        Assert.Equal((0, Links.OfBanner(0)), host.Banner);
    }

    [Fact]
    public void At_rest_nothing_is_drawn_anew()
    {
        using var game = WithBanner();
        game.Move(425, 40);    // the links don't change under the pointer
        game.Step(2 * StepsASecond);
        for (int step = 1; step <= 5 * StepsASecond; step++)
        {
            // The flag is cleared before each step, so a true value afterwards comes from that
            // step alone.
            Stage.Dirty = false;
            game.Step();
            Assert.False(Stage.Dirty, $"Step {step} changed something");
        }
    }

    [Fact]
    public void Fifty_visits_leave_no_more_on_the_stage_or_in_memory()
    {
        using var game = WithBanner();
        var hosts = new List<WeakReference>();
        int after = 0;
        for (int visit = 1; visit <= 50; visit++)
        {
            game.Call("gotoAndStop", "optionspage");
            game.Step(2);
            game.Call("gotoAndStop", "home");
            game.Step(3);
            Assert.NotNull(Child("socialBanner"));
            // Only weak references are kept, as a strong one would itself hold the host in memory.
            hosts.Add(new(game["gpzRuntime"].Object));
            // The count after the second visit is the baseline, so what the first visits set up
            // once is not taken for a leak.
            if (visit == 2) after = game["numChildren"].Int;
        }
        Assert.Equal(after, game["numChildren"].Int);

        // the last few may still lie on the stack
        GC.Collect();
        // At least one must be alive, the host now on the screen.
        Assert.InRange(hosts.Count(host => host.IsAlive), 1, 3);
    }

    [Theory]
    [InlineData("Hair Colors", 282, 16)]
    [InlineData("A label that is much too long", 100, 9)]
    [InlineData("Two\nlines that are much too long", 60, 16)]
    [InlineData("漢字 that are much too long", 60, 16)]
    public void A_label_shrinks_until_it_fits(string text, double width, double size)
    {
        using var game = TestGame.Start();
        game.StepUntil(() => game["mapx"] == 3);
        var label = game.Call("gpzRuntime.gchCenterText", text, 16, 0x6A6690, true, width).As<TextField>()!;
        // Labels start at size 16 and shrink only in the second row. Text with a line break or
        // with letters like those of the last row keeps its size, even at a width of 60.
        Assert.Equal(size, label.defaultTextFormat.size.Number);
        // Without the embedded font the label must be bold, and with it not.
        Assert.Equal(!label.embedFonts, label.defaultTextFormat.bold.Truth);

        game.Call("gpzRuntime.gchCenterButtonLabel", label, width, 40);
        Assert.Equal((40 - label.height) / 2, label.y, 0.05);
    }

    [Theory]
    [InlineData("Copy", 1)]
    [InlineData("<", 0)]
    [InlineData("", 1)]
    public void Buttons_have_a_label_or_a_chevron_and_the_colours_of_the_theme(string label, int children)
    {
        using var game = TestGame.AtHome();
        var button = game.Call("gpzRuntime.gchBrowGameButton", label, 44, 34, 18).As<MovieClip>()!;
        // The chevron is no child of the button, unlike a label, which is added even when its text
        // is empty.
        Assert.Equal(children, button.numChildren);
        Assert.Equal((44, 34), (button.width, button.height));

        // The tint is read only after the button has been on the stage for a few steps.
        MainTimeline.Current.addChild(button);
        game.Step(5);
        Assert.True(Theme.Same(Theme.Pink, button.Tint));
    }
}
