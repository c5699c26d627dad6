/*
 * Checks how buttons answer the pointer: the glow on a pressed button, the burst at a tap, and the
 * spring of a soft button. Each test starts its own game at home and drives it with pointer
 * events, script calls or a hand-made record. It then counts steps and looks at the stage, because
 * the effects come and go as steps pass. The private helpers find the glow and the point to press.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class PressTests
{
    /// <summary>
    /// A glow object that has been taken off the stage counts as no glow, so null covers both
    /// "never made" and "gone again".
    /// </summary>
    static DisplayObject? Glow(TestGame game) => game["gpzRuntime.g3pGlow"].As<DisplayObject>() is { Parent: not null } glow ? glow : null;

    static (double X, double Y) Middle(TestGame game, string path)
    {
        // The bounds are taken in the stage's coordinates because the pointer is given in those
        // too.
        var b = game[path].As<DisplayObject>()!.getBounds(game.Stage);
        return (b.x + b.width / 2, b.y + b.height / 2);
    }

    [Fact]
    public void A_pressed_button_glows_until_it_is_let_go()
    {
        using var game = TestGame.AtHome();
        game.Step(20);
        var (x, y) = Middle(game, "bottombar.homebt");
        game.Press(x, y);
        game.Step(4);
        Assert.Equal(1, Glow(game)?.alpha);

        game.Release(x, y);
        game.Step(2);
        Assert.InRange(Glow(game)!.alpha, 0.01, 0.99);
        game.Step(6);
        Assert.Null(Glow(game));

        // the pointer leaves the button
        game.Press(x, y);
        Assert.NotNull(Glow(game));
        game.Move(400, 200);
        Assert.Null(Glow(game));

        // scripts begin and end it as well
        game.Call("gpzRuntime.gprStart", game["bottombar.homebt"], Value.Null);
        Assert.NotNull(Glow(game));
        game.Call("gpzRuntime.gprStop");
        Assert.Null(Glow(game));
    }

    [Fact]
    public void Only_what_looks_like_a_button_glows()
    {
        (string Name, double Width, double Alpha, bool Glows)[] things =
            [("mybutton", 300, 1, true), ("mybutton", 301, 1, false), ("mybutton", 60, 0.01, false), ("hueslider", 60, 1, false)];
        using var game = TestGame.AtHome();
        game.Step(20);
        var root = MainTimeline.Current;
        // All things cover the point (430, 120) and listen for a press, so only name, width and
        // alpha tell the rows apart: 300 wide still glows, 301 does not.
        foreach (var row in things)
        {
            var thing = new Sprite { name = row.Name, alpha = row.Alpha };
            thing.graphics.beginFill(0xFF0000);
            thing.graphics.drawRect(400, 100, row.Width, 40);
            thing.Listen("mouseDown", _ => { });
            root.addChild(thing);
            game.Press(430, 120);
            // Comparing whole rows makes a failure print the row it happened in.
            Assert.Equal(row, row with { Glows = Glow(game) != null });
            game.Release(430, 120);
            root.removeChild(thing);
        }
    }

    [Fact]
    public void Seven_bursts_fly_at_most_and_leave_nothing_behind()
    {
        using var game = TestGame.AtHome();
        game.Step(20);
        for (int i = 0; i < 9; i++) game.Call("gpzRuntime.g3pSpawnBurst");
        game.Step(6);
        // Nine are asked for, but the list stops at seven.
        Assert.Equal(7, game["gpzRuntime.g3pBursts.length"].Int);
        Assert.InRange(MainTimeline.Current.getChildByName("g3pTapFx")!.width, 40, 80);

        game.Step(8);
        Assert.Null(MainTimeline.Current.getChildByName("g3pTapFx"));
    }

    [Theory]
    [InlineData(0, 0.95, 1.5)]
    [InlineData(55, 0.99438, 0.16875)]
    [InlineData(110, 1.0075, -0.225)]
    [InlineData(220, 1, 0)]
    public void A_soft_button_springs_back(double ms, double scale, double lower)
    {
        using var game = TestGame.AtHome();
        var screen = (CustomiseScreen)game["gpzRuntime"].Object!;
        var button = new Sprite();
        MainTimeline.Current.addChild(button);
        // The release is dated back by ms, so a single tick shows that moment of the spring
        // without waiting. The button sinks by 30 times what it lacks in scale: at 0.95 that is
        // 0.05 * 30 = 1.5, and at 110 ms, overshot to 1.0075, it stands 0.225 too high.
        Value record = new AsPlain().With("node", button).With("x", 10).With("y", 20).With("sx", 1).With("sy", 1).With("cx", 10).With("cy", 20)
            .With("released", true).With("when", Platform.Current.Milliseconds - ms);
        screen.Features.SoftButtons.Pressed = record;
        screen.Features.SoftButtons.Tick();

        Assert.Equal((scale, lower), (button.scaleX, button.y - 20), (a, b) => Math.Abs(a.Item1 - b.Item1) < 0.0001 && Math.Abs(a.Item2 - b.Item2) < 0.05);
        Assert.Equal(ms >= 220, screen.Features.SoftButtons.Pressed.IsExactlyNull);
    }
}
