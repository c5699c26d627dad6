/*
 * Drives the adjustment window by taps, keys and pointer moves on a running game, then checks the
 * window's state, the figure's pixels and the saved records. Most tests begin with Open, which
 * brings up the window for one item and hands over a game that the test disposes. Window looks
 * into the current timeline, so it can be used only once a game is running. Box and Figure measure
 * what the user would see.
 */
using Plumiver.Engine;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class AdjustWindowTests
{
    /// <summary>
    /// Looked up at each use, not kept, so that it follows the current timeline from one game to
    /// the next.
    /// </summary>
    static AdjustWindow Window => MainTimeline.Current.Features!.AdjustWindow;

    /// <summary>
    /// Taps the item's own button first and then the controls in the order given. The item must be
    /// one that AdjustItem knows, since its tab is taken from there.
    /// </summary>
    static TestGame Open(string item, params string[] controls)
    {
        var game = ButtonTests.At(AdjustItem.Find(item)!.IsHair ? Tab.Hair : Tab.Face);
        game.TapNamed(["gchAdjust_" + item, .. controls]);
        return game;
    }

    static Rectangle Box(TestGame game, int index)
    {
        // Cloned because offset changes the rectangle in place, which must not reach the window's
        // own box. With the position of custombox added, the result can be compared with pointer
        // positions.
        var box = Window.Handles.BoxList()[index]["box"].As<Rectangle>()!.clone();
        box.offset(game["custombox.x"].Number, game["custombox.y"].Number);
        return box;
    }

    /// <summary>
    /// Draws the figure alone on a clear bitmap, with its own matrix so that its place and scale
    /// count.
    /// </summary>
    static uint[] Figure(TestGame game)
    {
        var figure = game["char"].As<DisplayObject>()!;
        var bitmap = new BitmapData(260, 500, true, 0);
        bitmap.draw(figure, figure.LocalMatrix());
        return bitmap.Px;
    }

    /// <summary>
    /// The changes are made on the right side first and then on both, so the reset has to undo
    /// one-sided and shared values alike.
    /// </summary>
    [Theory]
    [InlineData("eyes")]
    [InlineData("iris")]
    [InlineData("eyebrows")]
    public void After_a_reset_the_figure_is_the_same_to_the_pixel(string item)
    {
        using var game = Open(item, "brow_mode_right");
        uint[] first = Figure(game);
        game.TapNamed("brow_x_1", "brow_y_-1", "brow_angle_1", "brow_size_1", "brow_mode_both", "brow_size_-1");
        // Without this check the test would also pass if the taps did nothing.
        Assert.False(first.SequenceEqual(Figure(game)));

        game.TapNamed("brow_reset_0");
        Assert.True(first.SequenceEqual(Figure(game)));
    }

    /// <summary>
    /// 999 falls to the upper limit of 200 and 7 rises to the lower limit of 10. A comma counts as
    /// a decimal point, and -12.25 is rounded to one place as -12.2. The text "1-2" gives 0.
    /// </summary>
    [Theory]
    [InlineData("x", "999", "200")]
    [InlineData("y", "-12,25", "-12.2")]
    [InlineData("angle", "1-2", "0")]
    [InlineData("size", "7", "10")]
    public void Typed_numbers_are_limited_and_rounded(string field, string typed, string shown)
    {
        using var game = Open("mouth");
        game.Retype(field, typed);
        game.Press(Key.Return);
        Assert.Equal((shown, shown), (((TextField)game.Named(field)).text, game["morloFaceAdjustV1_mouth_1.both"][field].Text));
        Assert.Null(game.Stage.focus);
    }

    [Fact]
    public void Keys_move_by_the_step_and_the_result_is_saved()
    {
        using var game = Open("fronthair");
        // Planted behind the window's back with y alone: the key press must add x and keep y.
        Stage.Root!["morloHairAdjustV1_fronthair_1"] = JSON.parse("""{"both":{"y":3}}""");
        game.Tap(Window.Controls.StepButton!);
        game.Press(Key.Right, Modifiers.Shift);
        game.Press(Key.Escape);
        // The window is closed by now, so this press must not count; X would otherwise differ from
        // 0.5.
        game.Press(Key.Right);
        Assert.Null(Window.Window);

        game.Restart();
        game.GoHome();
        Assert.Equal(Adjustment.Neutral with { X = 0.5, Y = 3 }, Adjustment.Read(game["morloHairAdjustV1_fronthair_1.both"]));
    }

    [Theory]
    [InlineData("eyes")]
    [InlineData("eyebrows")]
    public void The_pressed_side_follows_the_pointer_whatever_the_whole_is_like(string item)
    {
        using var game = Open(item);
        // The whole is turned and resized, so a pointer distance stored without regard to that
        // would move the box by something other than 15 and -20.
        Window.Store(Adjustment.Neutral with { Angle = 10, Size = 80 });
        game.TapNamed("brow_mode_left");
        Rectangle left = Box(game, 0), right = Box(game, 1);

        double x = right.x + right.width / 2, y = right.y + right.height / 2;
        game.Press(x, y);
        game.Move(x + 15, y - 20);
        game.Release(x + 15, y - 20);
        // After the release the pointer goes back, and the box must not follow.
        game.Move(x, y);

        Assert.Equal(Side.Right, Window.Side);
        Assert.Equal(right.x + 15, Box(game, 1).x, 0.5);
        Assert.Equal(right.y - 20, Box(game, 1).y, 0.5);
        Assert.True(left.equals(Box(game, 0)));
    }

    [Fact]
    public void Presses_and_keys_for_the_tools_and_the_backgrounds_move_no_hair()
    {
        using var game = Open("rearhair");
        Window.Store(Adjustment.Neutral with { Size = 400 });
        var (x, y) = game.Middle(game["otherbts.bgbt"].As<DisplayObject>()!);
        // Makes sure that the enlarged hair really reaches under the button; otherwise the drag
        // from there would prove nothing.
        Assert.True(Box(game, 0).contains(x, y));

        game.Drag(new(x, y), (3, 3));
        game.Drag(new(40, 150), (3, 3));
        game.Press(Key.Right);
        Assert.Equal(Adjustment.Neutral with { Size = 400 }, Window.Current);
    }

    /// <summary>
    /// Only eyes moved as a whole put -1 into the shared record. One side keeps its value apart
    /// from it, and the iris has its own key, so both leave Y at 0 there. The comparison with
    /// Neutral also covers the size.
    /// </summary>
    [Theory]
    [InlineData("eyes", "brow_mode_both", -1)]
    [InlineData("eyes", "brow_mode_left", 0)]
    [InlineData("iris", "brow_mode_both", 0)]
    public void The_hidden_eyes_of_the_base_show_in_full_size_once_they_are_adjusted(string item, string side, double movedBoth)
    {
        using var game = TestGame.AtHome();
        MainTimeline.Current.Features!.BuiltInLooks.ApplyBase(1);
        game["namex1"] = "Ann";
        ButtonTests.Open(game, Tab.Face);
        game.TapNamed("gchAdjust_" + item, side, "brow_y_-1");
        Assert.Equal(-1, Window.Current.Y);
        Assert.Equal(Adjustment.Neutral with { Y = movedBoth }, Adjustment.Read(game["morloFaceAdjustV1_eyes_1.both"]));
    }

    [Fact]
    public void The_window_closes_for_another_character()
    {
        using var game = Open("ahoge");
        game["slot"] = 2;
        // The slot is set directly, so the window has one step in which to notice it.
        game.Step();
        Assert.Null(Window.Window);
    }
}
