/*
 * Drives a stage step by step and checks what a step does and in which order: posted actions,
 * frame events, scripts, hooks, timers, error logging and requests for a new picture. A test
 * builds a BareStage, where symbol 0 of the rig becomes the root, advances it with Step or Update
 * and compares the outcome. Logged returns the entries since its last call and empties the log.
 */
using Plumiver.Player;
using Timer = Plumiver.Player.Timer;

namespace Plumiver.Tests;

public class StageTests
{
    [Fact]
    public void A_step_has_its_order()
    {
        var game = new BareStage(rig => rig.Symbol(0, frames: 9));
        // Scripts are indexed from zero, so index 1 is frame 2, which the first step enters.
        game.Root.addFrameScript(1, game.Script("script"));
        Stage.Later(() => game.Log.Add("posted"));
        var worker = new Thread(() => game.Stage.LaterFromThread(() => game.Log.Add("from a thread")));
        worker.Start();
        // Without the join the worker might queue its action after the step has begun, and the
        // expected order would depend on luck.
        worker.Join();
        // This sprite is not on the stage and still hears the event. It logs frame 2, so the
        // playhead has moved before the listeners run, and the frame's script comes after them.
        new Sprite().Listen(Event.ENTER_FRAME, _ => game.Log.Add($"enter {game.Root.currentFrame}"));
        game.Watch(game.Root, "root", Event.EXIT_FRAME);
        Stage.SetFrameHook("tick", null, () => game.Log.Add("replaced"));
        // The same name replaces the earlier hook. The owner given here is needed to clear it:
        // another object leaves it in force, as the second step shows.
        Stage.SetFrameHook("tick", this, () => game.Log.Add("hook"));

        game.Step();
        Assert.Equal("posted, from a thread, enter 2, script, root exitFrame, hook", game.Logged());

        Stage.ClearFrameHook("tick", new object());
        game.Step();
        Assert.Equal("enter 3, root exitFrame, hook", game.Logged());
        Stage.ClearFrameHook("tick", this);
        game.Step();
        Assert.Equal("enter 4, root exitFrame", game.Logged());
    }

    /// <summary>
    /// At 24 steps a second, 0.05 seconds are 1.2 steps, of which one whole step runs. Ten seconds
    /// would be 240 but are cut to 4. A rate of 0 still yields one step for one second.
    /// </summary>
    [Theory]
    [InlineData(24, 10, 4)]
    [InlineData(30, 10, 4)]
    [InlineData(60, 10, 4)]
    [InlineData(24, 0.05, 1)]
    [InlineData(0, 1, 1)]
    [InlineData(24, 0, 0)]
    public void Time_becomes_whole_steps_and_a_long_pause_four(double rate, double seconds, int steps)
    {
        var game = new BareStage();
        game.Stage.frameRate = rate;
        game.Stage.Update(seconds);
        Assert.Equal(steps, Stage.TickCount);
    }

    [Fact]
    public void A_steady_step_allocates_nothing()
    {
        var game = new BareStage(rig =>
        {
            var root = rig.Symbol(0, frames: 2);
            root.Move(root.Place(depth: 1, character: BareStage.Button, last: 1), first: 2, x: 5, color: new(redOffset: 9));
        });
        int calls = 0;
        game.Root.addFrameScript(0, new AsFunc(_ => calls++), 1, new AsFunc(_ => calls++));
        game.Root.Listen(Event.ENTER_FRAME, _ => calls++);
        game.Root.Listen(Event.EXIT_FRAME, _ => calls++);
        Stage.SetFrameHook("tick", null, () => calls++);
        new Timer(1e9).start();
        // Two steps pass through both frames, so what is allocated on first use is there before
        // the measurement.
        game.Step(2);

        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 10; i++) game.Stage.Update(1 / game.Stage.frameRate);
        // Four callbacks count in each step: one of the two frame scripts, both listeners and the
        // hook. With the two steps before the measurement that makes 12 * 4 = 48.
        Assert.Equal((0, 12 * 4), (GC.GetAllocatedBytesForCurrentThread() - before, calls));
    }

    [Fact]
    public void A_clip_rests_in_the_step_of_its_birth()
    {
        var game = new BareStage(rig =>
        {
            rig.Symbol(10, frames: 5);
            rig.Symbol(0, frames: 2).Place(depth: 1, character: 10, first: 2, name: "child");
        });
        game.Step();
        var child = game.Root.Clip("child");
        Assert.Equal(1, child.currentFrame);
        // The root stands on its last frame and would go back to frame 1, where the child has no
        // place.
        game.Root.stop();
        game.Step();
        Assert.Equal(2, child.currentFrame);
    }

    [Fact]
    public void Timers_fire_once_an_update_and_stop_after_their_last()
    {
        var game = new BareStage();
        game.Platform.Now = 0;
        var timer = new Timer(30, 3);
        game.Watch(timer, "", TimerEvent.TIMER, TimerEvent.TIMER_COMPLETE);
        timer.start();
        // Timers follow the platform's clock, so Update(0) is enough. A gap of 100 ms holds three
        // delays of 30 ms, yet an update fires once, and after three firings the remaining updates
        // log nothing.
        for (int ms = 0; ms <= 500; ms += 100)
        {
            game.Platform.Now = ms;
            game.Stage.Update(0);
        }
        Assert.Equal(" timer,  timer,  timer,  timerComplete", game.Logged());
        Assert.Equal((3, false), (timer.currentCount, timer.running));

        // a listener that resets its timer keeps it from completing
        timer = new(0, 1);
        game.Watch(timer, "", TimerEvent.TIMER_COMPLETE);
        timer.Listen(TimerEvent.TIMER, _ => timer.reset());
        timer.start();
        game.Platform.Now = 600;
        game.Stage.Update(0);
        Assert.Equal("", game.Logged());
    }

    [Fact]
    public void A_failure_is_logged_once_however_often_it_comes()
    {
        var game = new BareStage();
        game.Root.Listen(Event.ENTER_FRAME, _ => throw Throw.RangeError("too far"));
        // This listener comes after the failing one and still hears all three events, while the
        // repeated message reaches the platform once.
        game.Watch(game.Root, "next", Event.ENTER_FRAME);
        game.Step(3);
        Assert.Equal("next enterFrame, next enterFrame, next enterFrame", game.Logged());
        Assert.Equal("[script error] listener for enterFrame: RangeError: too far", Assert.Single(game.Platform.Lines));
    }

    [Fact]
    public void Only_a_real_change_asks_for_a_new_picture()
    {
        var game = new BareStage(rig => rig.Symbol(0, frames: 2).Place(depth: 1, character: BareStage.Button, name: "button"));
        var button = game.Root["button"].As<Shape>()!;
        button.x = 3;
        button.alpha = 0.5;
        button.visible = false;
        var field = new TextField { text = "12" };
        game.Root.addChild(field);
        // Cleared only after the real changes above, so the flag shows whether writing the same
        // values again sets it.
        Stage.Dirty = false;

        button.x = 3;
        button.alpha = 0.5;
        button.visible = false;
        button.transform.matrix = button.transform.matrix;
        button.transform.colorTransform = button.transform.colorTransform;
        field.text = "12";
        game.Root.addChild(field);
        game.Step(5);
        Assert.False(Stage.Dirty);

        button.visible = true;
        Assert.True(Stage.Dirty);
    }

    [Fact]
    public void Pictures_of_coming_frames_are_asked_for_once()
    {
        var game = new BareStage(rig =>
        {
            rig.Symbol(10).Place(depth: 1, character: BareStage.Button);
            var root = rig.Symbol(0, frames: 3);
            root.Place(depth: 1, character: BareStage.Panel, first: 2);
            root.Place(depth: 2, character: 10, first: 3);
            root.Label("last", 3);
        });
        var asked = new List<int>();
        Stage.RequestArt = asked.AddRange;
        // Frame 2 needs the panel. The label means frame 3, which adds the button inside symbol
        // 10. The 9 lies beyond the three frames and adds nothing. AddRange appends, so a repeated
        // request would show.
        Stage.PrefetchFrames(game.Root, 2, "last", 9);
        Assert.Equal([BareStage.Panel, BareStage.Button], asked);
    }

    [Fact]
    public void The_harness_reads_slow_scripts_objects_under_a_point_and_texts()
    {
        var game = new BareStage(rig =>
        {
            rig.Text(new() { Id = 7, Font = "Arial", Text = "one\ntwo", ReadOnly = true, XMax = 50, YMax = 30, Multiline = true });
            var root = rig.Symbol(0, frames: 2);
            root.Place(depth: 1, character: BareStage.Panel, name: "panel", color: new(alphaMultiplier: 0.5));
            root.Place(depth: 2, character: 7, name: "label", x: 300);
        });
        game.Root.name = "root";
        Assert.Equal("MovieClip root frame=1/2\n Shape panel alpha=0.50 art=1 hit=True\n", game.Stage.DescribeAt(5, 5));
        Assert.Equal("one/two|Arial|12|lines=2|bottom=2|tw=18.0|th=24.0|w=50.0|h=30.0|at=300.0,0.0\n", game.Stage.DescribeText());

        game.Platform.Now = 0;
        // The script moves the clock itself, so its time is exactly 12.5 ms. Its first run comes
        // before Profiling is set and leaves no trace; of the two later steps, one reaches frame 2
        // again.
        game.Root.addFrameScript(1, game.Script("slow", () => game.Platform.Now += 12.5));
        game.Step();
        Assert.Equal("", Stage.TakeProfile());
        Stage.Profiling = true;
        game.Step(2);
        Assert.StartsWith(" MovieClip#2=12.5ms/", Stage.TakeProfile());
    }

    [Fact]
    public void Full_screen_is_asked_for_once()
    {
        var game = new BareStage();
        foreach (string state in new[] { "full", "fullScreen", "fullScreen", "normal" }) game.Stage["displayState"] = state;
        Assert.Equal(2, game.Platform.FullscreenSwitches);
    }
}
