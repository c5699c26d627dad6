/*
 * Checks the pink theme: which objects it colours, which keep their own colours, and that it gives
 * back what it changed. Most tests compare an object's colour transform, either its own or the one
 * combined with all its parents, after a step has let the theme do its work. Names decide how an
 * object is treated, so those rules are tested on their own. The last test makes sure that the
 * look costs nothing once it has come to rest.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class ThemeTests
{
    /// <summary>
    /// Includes the colours of all parents, so it tells what is seen on the stage rather than what
    /// the object itself was given.
    /// </summary>
    static ColorTransform Seen(TestGame game, string path) => game[path].As<DisplayObject>()!.transform.concatenatedColorTransform;

    [Fact]
    public void Panels_turn_pink_and_what_they_show_does_not()
    {
        using var game = TestGame.AtHome();
        game.Tap("rightbar.facebt");
        game.Step(2);

        // A red of 100 is seen as 100 * 0.6 + 125 = 185.
        Assert.Equal((0.6, 125.0), (Seen(game, "custombox.closebt").redMultiplier, Seen(game, "custombox.closebt").redOffset));
        foreach (string own in (string[])["custombox.eyesshow", "leftbar.charslot1.char.hair"])
        {
            // The colours are kept by the nearest parent whose name says so, or by the object
            // itself; there the combined transform must be neutral, whatever lies above.
            var colours = game[own].As<DisplayObject>()!;
            while (!NameRules.Has(colours, NameTraits.OwnColours)) colours = colours.Parent!;
            Assert.True(Theme.Same(new(), colours.transform.concatenatedColorTransform), own);
        }
    }

    [Fact]
    public void A_clip_gets_back_what_the_theme_took_and_keeps_what_others_gave()
    {
        using var game = TestGame.AtHome();
        var bar = game["otherbts"].As<MovieClip>()!;

        // it may be fading when it goes
        bar.alpha = 0.5;
        // Hiding the bar takes it out of the theme at the next step. Only the pink may go then:
        // the alpha of 0.5 was set by someone else and must stay.
        bar.visible = false;
        game.Step();
        Assert.True(Theme.Same(new(1, 1, 1, 0.5), bar.Tint));

        // coloured while in the theme: the new colours lie under the pink, and stay when it goes
        bar.visible = true;
        game.Step();
        bar.SetColorFromScript(new(0.5, 0.5, 0.5));
        game.Step();
        // The script's 0.5 times the theme's 0.6.
        Assert.Equal(0.3, bar.Tint.redMultiplier, 3);
        bar.visible = false;
        game.Step();
        Assert.True(Theme.Same(new(0.5, 0.5, 0.5), bar.Tint));
    }

    /// <summary>
    /// Near misses stand beside the hits: "slotshow" keeps its colours but "show" does not,
    /// "closebt" is a button but "slotbt3" is not.
    /// </summary>
    [Theory]
    [InlineData("slotshow", NameTraits.OwnColours)]
    [InlineData("BTShow", NameTraits.Button)]
    [InlineData("show", NameTraits.None)]
    [InlineData("prop12", NameTraits.OwnColours)]
    [InlineData("propsgo", NameTraits.None)]
    [InlineData("gchBodyTwoColors", NameTraits.None)]
    [InlineData("gchBodyTwoColorsX", NameTraits.OwnColours)]
    [InlineData("hueSlider", NameTraits.Draggable)]
    [InlineData("closebt", NameTraits.Button)]
    [InlineData("slotbt3", NameTraits.None)]
    public void Names_say_how_an_object_is_treated(string name, object traits)
    {
        // Other traits a name may have are masked out, so they do not disturb the comparison.
        const NameTraits Asked = NameTraits.OwnColours | NameTraits.Draggable | NameTraits.Button;
        Assert.Equal(traits, NameRules.Of(name) & Asked);
    }

    [Fact]
    public void The_options_stand_before_a_pink_page_which_stays_behind_there()
    {
        using var game = TestGame.AtHome();
        var root = MainTimeline.Current;
        game.Call("gotoAndStop", "optionspage");
        game.Step();
        Assert.Equal("gthPageBackdrop", root.getChildAt(root.getChildIndex(root.skitback) + 1).name);
        Assert.True(Theme.Same(Theme.Pink, Seen(game, "opt1")));

        game.Call("gotoAndStop", "home");
        game.Step();
        Assert.Null(root.getChildByName("gthPageBackdrop"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("rightbar.hairbt")]
    public void Even_beside_a_moving_figure_the_look_changes_nothing_and_takes_no_memory(string tab)
    {
        using var game = TestGame.AtHome();
        var screen = (CustomiseScreen)game["gpzRuntime"].Object!;

        // the look is not at rest while the banner's picture is on its way
        Patience.Until(() => ((IFeatureHost)screen).Banner != null, () => game.Step());
        if (tab != "") game.Tap(tab);
        game.Step(40);

        // on a busy machine, something may arrive late and take memory once
        bool changed = false;
        // The least of three runs counts, and 2000 bytes in 100 steps are 20 a step, too few for
        // even one small object each time.
        Assert.InRange(Enumerable.Range(0, 3).Min(_ => TakenIn100Steps()), 0, 2000);
        Assert.False(changed);

        long TakenIn100Steps()
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < 100; i++)
            {
                // Everything is marked first and the stage's flag cleared after it, so a flag that
                // is set again can only come from the tick. One such tick among all 300 fails the
                // test.
                DisplayObject.MarkDirty();
                Stage.Dirty = false;
                screen.Host.Tick(null);
                changed |= Stage.Dirty;
            }
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }
}
