/*
 * Steps a root clip along its frames and checks which children the timeline places, moves and
 * removes, and how this gets along with scripts that move, remove or jump. It also covers the
 * order of queued frame scripts, failures while a frame is built, and symbols with a class of
 * their own. A BareStage starts on frame 1, a step enters the next frame, and the last frame is
 * followed by the first.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class TimelineTests
{
    /// <summary>Frame 1 holds a, frames 2 and 3 also b, frame 4 another b.</summary>
    static BareStage Clip() => new(rig =>
    {
        var root = rig.Symbol(0, frames: 4);
        // A label that looks like a number lets a test see whether the label or the number wins.
        root.Label("two", 2).Label("7", 3);
        var a = root.Place(depth: 1, character: BareStage.Panel, last: 2, name: "a", x: 5);
        // Move carries the placement on from frame 3, so the object stays the same and only its
        // place changes.
        root.Move(a, first: 3, x: 50);
        root.Place(depth: 2, character: BareStage.Button, first: 2, last: 3, name: "b", x: 7);
        // This is a placement of its own, so despite equal name and depth the clip gets a new
        // object here.
        root.Place(depth: 2, character: BareStage.Button, first: 4, name: "b", x: 9);
    });

    [Fact]
    public void Children_live_as_long_as_their_placement()
    {
        var game = Clip();
        var root = game.Root;
        Assert.Equal("a", BareStage.Names(root));

        game.Step();
        var (a, b) = (root["a"], root["b"]);
        Assert.Equal("a b", BareStage.Names(root));

        game.Step();
        Assert.True(a.Same(root["a"]) && b.Same(root["b"]));
        Assert.Equal(50, a.As<DisplayObject>()!.x);

        // the same name and depth, but another object
        game.Step();
        Assert.False(b.Same(root["b"]));

        game.Step();
        Assert.Equal(1, root.currentFrame);
        Assert.True(root["b"].IsExactlyNull);
    }

    [Fact]
    public void Timeline_children_keep_their_order_whatever_scripts_put_between_them()
    {
        var game = Clip();
        game.Root.addChildAt(new Sprite { name = "under" }, 0);
        game.Root.addChild(new Sprite { name = "over" });
        // The button b arrives in this step and must go right above a, not on top of what the
        // script added.
        game.Step();
        Assert.Equal("under a b over", BareStage.Names(game.Root));
    }

    [Fact]
    public void What_a_script_moved_or_coloured_stays_until_it_is_handed_back()
    {
        var game = Clip();
        var a = game.Root["a"].As<DisplayObject>()!;
        a.x = 30;
        // The timeline asks for 50 on frame 3, but the script's 30 stays. The description gives
        // the distance as 30 - 50 = -20.
        game.Step(2);
        Assert.Equal(30, a.x);
        Assert.Equal("frame 3 a(off -20.0,0.0)", game.Root.DescribeParts());

        a.followTimeline();
        Assert.Equal(50, a.x);
    }

    [Fact]
    public void Place_and_colour_leave_the_timeline_apart_even_when_written_unchanged()
    {
        var game = new BareStage(rig =>
        {
            var root = rig.Symbol(0, frames: 2);
            foreach (var (depth, name) in new[] { (1, "moved"), (2, "faded") })
                root.Move(root.Place(depth, BareStage.Button, last: 1, name: name), first: 2, x: 9, color: new(alphaMultiplier: 0.5));
        });
        Shape moved = game.Root["moved"].As<Shape>()!, faded = game.Root["faded"].As<Shape>()!;
        // Both values equal what is already there, but writing them is enough to take over. Place
        // and colour part separately: moved keeps x 0 and still fades to 0.5, while faded keeps
        // alpha 1 and still goes to 9.
        moved.x = 0;
        faded.alpha = 1;
        game.Step();
        Assert.Equal((0, 0.5, 9, 1), (moved.x, moved.alpha, faded.x, faded.alpha));
    }

    [Fact]
    public void A_child_that_a_script_removed_stays_away_until_the_playhead_goes_back()
    {
        var game = Clip();
        var a = game.Root["a"].As<DisplayObject>()!;
        game.Root.removeChild(a);
        game.Step(2);
        Assert.Equal("b", BareStage.Names(game.Root));
        // The name still leads to the removed child, although it is no longer among the children.
        Assert.True(game.Root["a"].Same(a));

        game.Step(2);
        Assert.Equal("a", BareStage.Names(game.Root));
        Assert.False(game.Root["a"].Same(a));
    }

    [Fact]
    public void Frames_are_found_by_number_label_or_number_as_text()
    {
        var root = Clip().Root;
        // A label goes before a number, so "7" is frame 3, while "4" has no label and is read as
        // frame 4. Numbers out of range are cut to 1 and 4. The last jump to "two" prepares the
        // label checks.
        foreach (var (frame, expected) in new (Value, int)[] { ("two", 2), ("7", 3), ("4", 4), (0, 1), (99, 4), (-3, 1), ("two", 2) })
        {
            root.gotoAndStop(frame);
            Assert.Equal(expected, root.currentFrame);
        }
        Assert.Equal(("two", "two"), (root.currentLabel, root.currentFrameLabel));
        root.gotoAndStop(4);
        // currentLabel looks back to the nearest label, here the one on frame 3. currentFrameLabel
        // knows only a label on the frame itself.
        Assert.Equal(("7", null), (root.currentLabel, root.currentFrameLabel));
        Assert.Equal("ArgumentError: Error #2109: Frame label nowhere not found in scene.", BareStage.Message(() => root.gotoAndPlay("nowhere")));
    }

    [Fact]
    public void A_jump_runs_every_waiting_script_at_once_and_within_a_script_goes_to_the_end_of_the_queue()
    {
        var game = new BareStage(rig =>
        {
            rig.Symbol(10, frames: 3);
            var root = rig.Symbol(0, frames: 1);
            root.Place(depth: 1, character: 10, name: "a");
            root.Place(depth: 2, character: 10, name: "b");
        });
        var (a, b) = (game.Root.Clip("a"), game.Root.Clip("b"));
        a.addFrameScript(1, game.Script("a2", () => a.gotoAndStop(3)), 2, game.Script("a3"));
        b.addFrameScript(1, game.Script("b2"), 2, game.Script("b3"));

        // The scripts a2 and b2 are queued when a2 jumps, so a3 has to wait behind b2.
        game.Step();
        Assert.Equal("a2, b2, a3", game.Logged());

        // both scripts wait when the listener jumps
        a.gotoAndPlay(1);
        b.gotoAndPlay(1);
        game.Root.Listen(Event.ENTER_FRAME, _ =>
        {
            game.Log.Add("frame");
            // The playhead has already moved and a2 and b2 wait. As no script is running, this
            // jump empties the queue before it returns: b3 runs in place of b2, and a3, caused by
            // a2, comes last. Only then is "jumped" logged.
            if (b.currentFrame == 2) b.gotoAndStop(3);
            game.Log.Add("jumped");
        });
        game.Step();
        Assert.Equal("frame, a2, b3, a3, jumped", game.Logged());

        // a clip doesn't run its frame again by going there
        b.gotoAndStop(3);
        Assert.Equal("", game.Logged());
    }

    [Fact]
    public void A_listener_of_a_removal_may_send_the_clip_elsewhere()
    {
        var game = new BareStage(rig =>
        {
            var root = rig.Symbol(0, frames: 3);
            root.Move(root.Place(depth: 1, character: BareStage.Panel, last: 1, name: "kept"), first: 3);
            root.Place(depth: 2, character: BareStage.Button, last: 1, name: "leaving");
        });
        // The removal is announced while frame 2 is being built, so the jump happens in the middle
        // of that work. The result must be frame 3 alone, with nothing left over from frame 2.
        game.Root["leaving"].As<Shape>()!.Listen(Event.REMOVED, _ => game.Root.gotoAndStop(3));
        game.Step();
        Assert.Equal((3, "kept"), (game.Root.currentFrame, BareStage.Names(game.Root)));
    }

    [Fact]
    public void A_failing_constructor_or_script_leaves_the_rest_of_the_frame_alone()
    {
        var game = new BareStage(rig =>
        {
            rig.Symbol(10, "VimbrelPC_fla.broken_10");
            var root = rig.Symbol(0, frames: 2);
            root.Place(depth: 1, character: 10, first: 2, name: "broken");
            root.Place(depth: 2, character: BareStage.Button, first: 2, name: "whole");
        });
        Rt.Register("VimbrelPC_fla.broken_10", 10, null, _ => throw Throw.Error("no luck"));
        game.Root.addFrameScript(1, new AsFunc(_ => throw Throw.Error("again")));

        // The three steps enter frames 2, 1 and 2, so both failures come twice but are logged
        // once. The clip that fails has no child, while its neighbour is placed.
        game.Step(3);
        Assert.Equal("whole", BareStage.Names(game.Root));
        Assert.Equal(["[script error] placing broken in MovieClip: Error: no luck", "[script error] frame 2 of MovieClip: Error: again"], game.Platform.Lines);
    }

    [Fact]
    public void A_symbol_class_finds_its_children_in_its_fields_and_runs_its_frames()
    {
        var game = new BareStage(rig =>
        {
            rig.Symbol(10, "VimbrelPC_fla.lamp_10", frames: 2).Place(depth: 1, character: BareStage.Button, name: "bulb");
            rig.Symbol(0).Place(depth: 1, character: 10, name: "lamp");
        });
        // Nothing is registered for the symbol yet, so it becomes a plain MovieClip. Only clips
        // created after Register get the class.
        Assert.Same(typeof(MovieClip), game.Root["lamp"].Object!.GetType());

        Rt.Register("VimbrelPC_fla.lamp_10", 10, typeof(Lamp), _ => new Lamp());
        var lamp = (Lamp)Stage.CreateFor(10)!;
        Assert.Equal("bulb", lamp.bulb.name);
        // The script of frame 1 is queued at creation and runs here, after the children are in
        // their fields.
        Stage.RunQueuedScripts();
        Assert.Equal(1, lamp.lit);
    }
}

[Symbol("lamp_10")]
public partial class Lamp : MovieClip
{
    /// <summary>
    /// Filled with the child of the same name when the clip is created; nothing in this class
    /// assigns it.
    /// </summary>
    public Shape bulb;
    public int lit;
    public void frame1() => lit++;
}
