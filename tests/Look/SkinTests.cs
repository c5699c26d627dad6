/*
 * Checks the skins that stand in for plain backgrounds of clips on the main timeline. A test puts
 * a panel at the back of a clip, lets a few steps pass until it is found, and then looks for the
 * skin directly below that clip. The panel itself is hidden by alpha 0 while the skin shows, and
 * gets its own alpha back when the skin goes.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class SkinTests
{
    const uint Grey = 0xB0B4C8;
    /// <summary>
    /// Steps to wait before a new background must have been noticed; looking sooner may find no
    /// skin yet.
    /// </summary>
    const int UntilScanned = 4;

    /// <summary>The skin right below a clip of the main timeline, if it has one.</summary>
    static DisplayObject? SkinOf(DisplayObject host) =>
        host.parent.getChildAt(host.parent.getChildIndex(host) - 1) is { OwnName: "g3pSkin" } skin ? skin : null;

    /// <summary>Gives a clip that has no background of its own one.</summary>
    static Shape AddPanel(TestGame game, double width, double height, uint colour = Grey, double alpha = 1, string name = "ground")
    {
        var panel = new Shape { name = name };
        panel.graphics.beginFill(colour, alpha);
        panel.graphics.drawRect(0, 0, width, height);
        // Index 0 puts the panel behind everything else in the clip, which is where a background
        // is looked for.
        MainTimeline.Current.faceopen.addChildAt(panel, 0);
        game.Step(UntilScanned);
        return panel;
    }

    /// <summary>
    /// Size is not judged by area: 600 x 60 (36,000) passes while 599 x 100 (59,900) fails. The
    /// other rows each spoil one thing in a 300 x 200 panel that passes: colour, opacity or name.
    /// </summary>
    [Fact]
    public void A_panel_is_large_opaque_and_of_a_cool_colour()
    {
        (double Width, double Height, uint Colour, double Alpha, string Name, bool IsPanel)[] shapes =
        [
            (600, 60, Grey, 1, "ground", true),
            (300, 200, Grey, 1, "ground", true),
            (599, 100, Grey, 1, "ground", false),
            (300, 200, 0xC8C8A0, 1, "ground", false),
            (300, 200, 0x2020C0, 1, "ground", false),
            (300, 200, Grey, 0.7, "ground", false),
            (300, 200, Grey, 1, "huebar", false),
        ];
        using var game = TestGame.AtHome();
        foreach (var shape in shapes)
        {
            var panel = AddPanel(game, shape.Width, shape.Height, shape.Colour, shape.Alpha, shape.Name);
            Assert.Equal(shape, shape with { IsPanel = panel.alpha == 0 && SkinOf(panel.parent) != null });
            // Without this the next row would find the old panel still in the clip.
            panel.parent.removeChild(panel);
        }
    }

    [Fact]
    public void A_skin_follows_its_panel_until_that_is_no_background_any_more()
    {
        using var game = TestGame.AtHome();
        var panel = AddPanel(game, 300, 200);
        var (host, skin) = (panel.parent, SkinOf(panel.parent)!);

        (host.x, host.alpha, panel.alpha) = (40, 0.5, 0.9);
        // Drawn below the first 200, this makes the panel 250 high, and the skin must grow with
        // it.
        panel.graphics.drawRect(0, 200, 300, 50);
        game.Step();
        Assert.Equal((40, 0.5, 0), (skin.x, skin.alpha, panel.alpha));
        Assert.InRange(skin.height, 250, 252);

        // Another shape now lies at the very back, so the panel is no background any more. It gets
        // 0.9 back, the alpha set while it was hidden, not the 1 it began with.
        host.addChildAt(new Shape(), 0);
        game.Step();
        Assert.Equal((null, 0.9), (skin.Parent, panel.alpha));
    }

    [Fact]
    public void A_tab_has_its_skin_in_its_first_picture_and_none_outlasts_its_host()
    {
        using var game = TestGame.AtHome();
        var box = MainTimeline.Current.custombox;
        var screen = (CustomiseScreen)box;
        game.Step(UntilScanned);
        Assert.Null(SkinOf(box));

        game.Call("hairbtx", Value.Null);
        // No step passes between opening the tab and this call, so the skin has to be there before
        // the first picture is drawn.
        screen.PrepareRender();
        Assert.True(SkinOf(box)?.visible);

        screen.Host.Detach();
        Assert.Null(MainTimeline.Current.getChildByName("g3pSkin"));
        Assert.Equal(1, box.getChildAt(0).alpha);
        Assert.True(Theme.Same(new(), box.Tint));
    }
}
