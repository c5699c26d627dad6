using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class ThemeTests
{
    static ColorTransform Seen(TestGame game, string path) => game[path].As<DisplayObject>()!.transform.concatenatedColorTransform;

    [Fact]
    public void Panels_turn_pink_and_what_they_show_does_not()
    {
        using var game = TestGame.AtHome();
        game.Tap("rightbar.facebt");
        game.Step(2);

        Assert.Equal((0.6, 125.0), (Seen(game, "custombox.closebt").redMultiplier, Seen(game, "custombox.closebt").redOffset));
        foreach (string own in (string[])["custombox.eyesshow", "leftbar.charslot1.char.hair"])
        {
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
        bar.visible = false;
        game.Step();
        Assert.True(Theme.Same(new(), bar.Tint));

        // coloured while in the theme: the new colours lie under the pink, and stay when it goes
        bar.visible = true;
        game.Step();
        bar.SetColorFromScript(new(0.5, 0.5, 0.5));
        game.Step();
        Assert.Equal(0.3, bar.Tint.redMultiplier, 3);
        bar.visible = false;
        game.Step();
        Assert.True(Theme.Same(new(0.5, 0.5, 0.5), bar.Tint));
    }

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
        const NameTraits Asked = NameTraits.OwnColours | NameTraits.Draggable | NameTraits.Button;
        Assert.Equal(traits, NameRules.Of(new Sprite { name = name }) & Asked);
    }

    [Fact]
    public void A_flat_panel_takes_a_skin_and_comes_back_without_it()
    {
        using var game = TestGame.AtHome();
        game.Step(8);
        var root = MainTimeline.Current;
        var screen = (CustomiseScreen)root["gpzRuntime"].Object!;
        int Skins() => Enumerable.Range(0, root.numChildren).Count(i => root.getChildAt(i).OwnName == "g3pSkin");
        Assert.True(Skins() > 0);

        var bar = game["bottombar"].As<MovieClip>()!;
        var panel = Enumerable.Range(0, bar.numChildren).Select(bar.getChildAt).First(o => o.visible);
        Assert.Equal((0, root.getChildIndex(bar) - 1), (panel.alpha, root.getChildIndex(root.getChildAt(root.getChildIndex(bar) - 1))));
        Assert.Equal("g3pSkin", root.getChildAt(root.getChildIndex(bar) - 1).OwnName);

        // something appears behind it: it is a background no more
        bar.addChildAt(new Shape(), 0);
        game.Step();
        Assert.Equal(1, panel.alpha);

        screen.gpzDetach();
        Assert.Equal(0, Skins());
    }

    [Fact]
    public void At_rest_the_look_changes_nothing()
    {
        using var game = TestGame.AtHome();
        game.Tap("rightbar.hairbt");
        game.Step(40);
        var screen = (CustomiseScreen)game["gpzRuntime"].Object!;

        Stage.Dirty = false;
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) screen.theme.gthTick();
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 10_000);
        for (int i = 0; i < 8; i++) screen.skins.g3pTick();
        Assert.False(Stage.Dirty);
    }
}
