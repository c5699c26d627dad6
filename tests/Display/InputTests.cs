/*
 * Plays pointer, wheel and key input on a BareStage and checks which object gets it and in what
 * order the events come. Buttons builds the scene that most tests share, and Watch listens on the
 * stage, where the events that bubble up arrive. The tests then call the stage's Pointer methods,
 * Tap or Type, and compare the log, or ask PickAt directly what lies under a point.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class InputTests
{
    const int Clip = 10;

    /// <summary>Two buttons side by side in a box, over a panel.</summary>
    static (BareStage Game, MovieClip Box, MovieClip Left, MovieClip Right) Buttons()
    {
        // The left button covers x from 0 to 20 and the right one 50 to 70, both down to y 20. The
        // panel behind them reaches to 100 by 50, so 30 is a gap that shows the panel and 300 is
        // outside everything.
        var game = new BareStage(rig =>
        {
            rig.Symbol(Clip).Place(depth: 1, character: BareStage.Button);
            var box = rig.Symbol(11);
            box.Place(depth: 1, character: Clip, name: "left");
            box.Place(depth: 2, character: Clip, name: "right", x: 50);
            var root = rig.Symbol(0);
            root.Place(depth: 1, character: BareStage.Panel, name: "panel");
            root.Place(depth: 2, character: 11, name: "box");
        });
        var b = game.Root.Clip("box");
        return (game, b, b.Clip("left"), b.Clip("right"));
    }

    /// <summary>
    /// Whatever has no name of its own is written down as "stage", so a test that must tell another
    /// object from the stage has to name it.
    /// </summary>
    static void Watch(BareStage game, params string[] types)
    {
        foreach (string type in types)
            game.Stage.Listen(type, e => game.Log.Add($"{type}:{((DisplayObject)e.target).OwnName ?? "stage"}"));
    }

    [Theory]
    [InlineData(5, 5, "mouseDown:left mouseUp:left click:left")]
    [InlineData(5, 55, "mouseDown:left mouseUp:right click:box")]
    [InlineData(30, 30, "mouseDown:root mouseUp:root click:root")]
    [InlineData(300, 300, "mouseDown:stage mouseUp:stage click:stage")]
    public void A_click_belongs_to_what_was_pressed_and_released(double from, double to, string expected)
    {
        // A click goes to the nearest object that holds both ends: pressed on left and released on
        // right, it is the box. The panel is a Shape and takes no input, so the root gets what
        // falls on it.
        var (game, _, _, _) = Buttons();
        game.Root.name = "root";
        Watch(game, MouseEvent.MOUSE_DOWN, MouseEvent.MOUSE_UP, MouseEvent.CLICK);
        game.Stage.PointerDown(from, 5);
        game.Stage.PointerUp(to, 5);
        Assert.Equal(expected.Replace(' ', ','), game.Logged().Replace(" ", ""));
    }

    [Fact]
    public void A_button_that_left_while_pressed_gets_no_click()
    {
        var (game, box, left, _) = Buttons();
        Watch(game, MouseEvent.CLICK);
        // With the pressed button gone, not even the box gets a click in its place.
        left.Listen(MouseEvent.MOUSE_DOWN, _ => box.removeChild(left));
        game.Tap(5, 5);
        Assert.Equal("", game.Logged());
    }

    [Fact]
    public void A_release_may_take_away_what_it_fell_on()
    {
        var (game, box, _, right) = Buttons();
        Watch(game, MouseEvent.CLICK);
        // Here the click still comes. What both buttons share has to be found before the listeners
        // of mouseUp run, since afterwards right no longer leads to the box.
        right.Listen(MouseEvent.MOUSE_UP, _ => box.removeChild(right));
        game.Stage.PointerDown(5, 5);
        game.Stage.PointerUp(55, 5);
        Assert.Equal("click:box", game.Logged());
    }

    [Fact]
    public void Hovering_rolls_over_from_outside_in_and_out_again()
    {
        var (game, box, left, right) = Buttons();
        string[] rolls = [MouseEvent.ROLL_OVER, MouseEvent.ROLL_OUT];
        game.Watch(box, "box", rolls);
        game.Watch(left, "left", rolls);
        game.Watch(right, "right", rolls);

        game.Stage.PointerMove(5, 5);
        Assert.Equal("box rollOver, left rollOver", game.Logged());
        // The pointer stays within the box, so only the buttons change and the box hears nothing.
        game.Stage.PointerMove(55, 5);
        Assert.Equal("left rollOut, right rollOver", game.Logged());
        game.Stage.CancelPointer();
        Assert.Equal("right rollOut, box rollOut", game.Logged());

        // an object that leaves is forgotten without a word
        game.Stage.PointerMove(5, 5);
        game.Logged();
        // The whole chain under the pointer is forgotten with left, not just left: the box gets a
        // second rollOver with no rollOut between.
        box.removeChild(left);
        game.Stage.PointerMove(55, 5);
        Assert.Equal("box rollOver, right rollOver", game.Logged());
    }

    [Fact]
    public void A_cancelled_press_is_released_on_the_stage_and_never_clicks()
    {
        var (game, _, _, _) = Buttons();
        Watch(game, MouseEvent.MOUSE_UP, MouseEvent.MOUSE_OUT, MouseEvent.CLICK);
        game.Stage.PointerDown(5, 5);
        // The cancelling itself sends mouseUp to the stage and mouseOut to the button. The later
        // release still gives a mouseUp, but its press is gone and so there is no click.
        // InputEpoch has gone up by one.
        game.Stage.CancelPointer();
        game.Stage.PointerUp(5, 5);
        Assert.Equal(("mouseUp:stage, mouseOut:left, mouseUp:left", 1), (game.Logged(), game.Stage.InputEpoch));
    }

    [Fact]
    public void Keys_go_to_the_field_that_was_pressed_until_it_is_left_or_leaves()
    {
        var (game, _, _, _) = Buttons();
        // At 200 the field lies clear of the panel and the buttons.
        var field = game.Root.addChild(new TextField { name = "field", type = "input", x = 200 });
        Watch(game, FocusEvent.FOCUS_IN, FocusEvent.FOCUS_OUT, KeyboardEvent.KEY_DOWN);
        game.Tap(205, 5);
        // A second tap on the field that already has the focus gives no second focusIn.
        game.Tap(205, 5);
        game.Type("a");
        game.Tap(5, 5);
        game.Type("b");
        Assert.Equal("focusIn:field, keyDown:field, focusOut:field, keyDown:stage", game.Logged());

        game.Tap(205, 5);
        // Leaving the stage takes the focus away without a focusOut, and the next key goes to the
        // stage.
        game.Root.removeChild(field);
        game.Type("c");
        Assert.Equal("focusIn:field, keyDown:stage", game.Logged());
    }

    [Fact]
    public void The_pointer_goes_through_what_does_not_want_it()
    {
        var (game, box, left, right) = Buttons();
        InteractiveObject Under(double x) => game.Stage.PickAt(x, 5);

        Assert.Same(left, Under(5));
        Assert.Same(game.Root, Under(30));

        // A button that takes no input doesn't let the pointer through to what is behind it: its
        // parent, the box, gets it.
        left.mouseEnabled = false;
        Assert.Same(box, Under(5));
        left.mouseEnabled = true;
        box.mouseChildren = false;
        Assert.Same(box, Under(5));
        // With its children shut off as well, the box is no longer there for the pointer, and the
        // root gets it through the panel.
        box.mouseEnabled = false;
        Assert.Same(game.Root, Under(5));
        (box.mouseEnabled, box.mouseChildren) = (true, true);

        // a mask shows only what lies under it, and isn't there itself
        left.mask = right;
        // Left covers 0 to 20 and its mask 50 to 70, so nothing of left remains. At 55 the mask
        // itself can't be hit.
        Assert.Same(game.Root, Under(5));
        Assert.Same(game.Root, Under(55));
        // Now left covers 45 to 65, and 55 is inside both. Without the mask, right is in front
        // again.
        left.x = 45;
        Assert.Same(left, Under(55));
        left.mask = null;
        Assert.Same(right, Under(55));
        right.visible = false;
        Assert.Same(left, Under(55));

        // The area is never added to a parent, and its fill has an alpha of 0, yet it counts. Its
        // places are those of the stage: 205 hits although left has been moved to 45.
        var area = new Sprite();
        area.graphics.beginFill(0, 0);
        area.graphics.drawRect(200, 0, 10, 10);
        left.hitArea = area;
        Assert.Same(left, Under(205));
    }

    [Fact]
    public void A_timeline_mask_limits_what_lies_above_it()
    {
        var game = new BareStage(rig =>
        {
            rig.Symbol(Clip).Place(depth: 1, character: BareStage.Panel);
            var root = rig.Symbol(0);
            // A clip depth of 2 makes the button a mask for depth 2 alone. At 30 the masked clip
            // would be hit by its own size, but the mask ends at 20. Depth 3 stays free.
            root.Place(depth: 1, character: BareStage.Button, clipDepth: 2);
            root.Place(depth: 2, character: Clip, name: "masked");
            root.Place(depth: 3, character: Clip, name: "free", x: 500);
        });
        Assert.Same(game.Root["masked"].Object, game.Stage.PickAt(10, 10));
        Assert.Same(game.Stage, game.Stage.PickAt(30, 10));
        Assert.Same(game.Root["free"].Object, game.Stage.PickAt(530, 10));
    }

    [Fact]
    public void A_dragged_sprite_follows_the_pointer_within_its_bounds()
    {
        var (game, _, left, _) = Buttons();
        game.Stage.PointerDown(5, 5);
        // False keeps the grip where the sprite was taken: from 5, 5 to 25, 15 it moves by 20 and
        // 10. The rectangle limits the sprite's own place, not the pointer.
        left.startDrag(false, new(0, 0, 100, 50));
        game.Stage.PointerMove(25, 15);
        Assert.Equal((20, 10), (left.x, left.y));
        game.Stage.PointerMove(400, 400);
        Assert.Equal((100, 50), (left.x, left.y));
        // The release ends the drag and leaves the sprite at the limit.
        game.Stage.PointerUp(25, 15);
        game.Stage.PointerMove(30, 15);
        Assert.Equal((100, 50), (left.x, left.y));
    }

    [Fact]
    public void Input_waits_for_a_step_only_when_something_came()
    {
        var game = new BareStage();
        game.Stage.PointerMove(0, 0);
        Assert.False(Stage.AwaitingTick);
        // A wheel turn has to wait for the next step even with nobody listening, and the step
        // clears the flag.
        game.Stage.PointerWheel(0, 0, 1);
        Assert.True(Stage.AwaitingTick);
        game.Step();
        Assert.False(Stage.AwaitingTick);
    }
}
