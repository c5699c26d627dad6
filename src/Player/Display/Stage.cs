using System.Collections.Concurrent;
using System.Text;

namespace Plumiver.Player;

/// <summary>
/// The root of the display tree and the loop that drives it. Elapsed time becomes whole steps: queued actions, clips
/// advance, "enterFrame", frame scripts, "exitFrame", after-frame hooks. Nothing is drawn unless something marked it dirty.
/// </summary>
[Script]
public partial class Stage : DisplayObjectContainer
{
    const int MostSteps = 4;

    static StageState State => World.Current.Stage;

    /// <summary>The booted stage, or null.</summary>
    public static Stage? Current => State.Current;

    /// <summary>Something changed, so the frame must be drawn anew. The host clears it.</summary>
    public static bool Dirty
    {
        get => State.Dirty;
        set
        {
            var state = State;
            state.Dirty = value;
            if (value) state.Changes++;
        }
    }

    /// <summary>Counts the changes: while it stays the same, the stage is at rest.</summary>
    public static long Changes => State.Changes;

    /// <summary>Steps run so far.</summary>
    public static int TickCount => State.TickCount;

    /// <summary>While on, the host may hold a redraw back until the step that answers an input.</summary>
    public static bool DrawGate { get => State.DrawGate; set => State.DrawGate = value; }

    /// <summary>An input came that no step has answered yet.</summary>
    public static bool AwaitingTick => State.AwaitingTick;
    public static double AwaitingSince => State.AwaitingSince;

    /// <summary>Whether the features of the customisation screen run at the end of a step, or else with "enterFrame".</summary>
    public static bool ModAfterFrame { get => State.ModAfterFrame; set => State.ModAfterFrame = value; }

    /// <summary>A picker's page still lacks images, so the frame before it stays.</summary>
    public static bool CatalogPending { get => State.CatalogPending; set => State.CatalogPending = value; }

    // the same two serve every step
    readonly Event enterFrame = new(Event.ENTER_FRAME), exitFrame = new(Event.EXIT_FRAME);
    readonly ConcurrentQueue<Action> FromThreads = new();
    int inBackground;
    double accumulator;
    string screenState = "normal";

    /// <summary>The main timeline, the stage's only child.</summary>
    public static DisplayObject? Root => State.Root;

    /// <summary>Steps a second.</summary>
    public double frameRate = 24;

    public double stageWidth { get => Rig.Current?.StageWidth ?? 0; set { } }
    public double stageHeight { get => Rig.Current?.StageHeight ?? 0; set { } }
    public double fullScreenWidth => Platform.Current.ScreenWidth;
    public double fullScreenHeight => Platform.Current.ScreenHeight;
    public NativeWindowStub nativeWindow => NativeWindowStub.Instance;
    public Rectangle softKeyboardRect => new();

    /// <summary>"normal", "fullScreen" or "fullScreenInteractive"; anything else is ignored.</summary>
    public string displayState
    {
        get => Platform.Current.IsFullscreen switch
        {
            false => "normal",
            true when screenState == "normal" => "fullScreenInteractive",
            _ => screenState,
        };
        set
        {
            if (value == displayState || value is not ("normal" or "fullScreen" or "fullScreenInteractive")) return;
            Platform.Current.SetFullscreen(value != "normal");
            screenState = value;
            MarkDirty();
        }
    }

    // scripts set these, and nothing here reads them
    public string? quality = "HIGH", scaleMode = "showAll", align = "", colorCorrection = "default";
    public uint color = 0xFFFFFF;
    public bool stageFocusRect, showDefaultContextMenu, mouseLock;

    public void invalidate() { }

    /// <summary>Puts the main timeline on the stage and runs its first frame.</summary>
    public void Boot(Func<DisplayObject> makeRoot)
    {
        State.Current = this;
        if (Rig.Current is { } rig) frameRate = rig.Fps;

        var root = State.Root = makeRoot();
        Kids.Add(root);
        root.Parent = this;
        root.FireStageEvent(Event.ADDED_TO_STAGE);
        RunQueuedScripts();
    }

    /// <summary>Lets so many seconds pass. After a long pause only the last four steps are made up for.</summary>
    public void Update(double seconds)
    {
        double step = 1 / Math.Max(1, frameRate);
        accumulator = Math.Min(accumulator + seconds, MostSteps * step);
        Timer.TickAll(Platform.Current.Milliseconds);
        BlinkCaret();

        // four steps summed up in doubles may fall a hair short of four
        double due = step * (1 - 1e-9);
        while (accumulator >= due)
        {
            accumulator = Math.Max(0, accumulator - step);
            Tick();
        }
    }

    /// <summary>One step.</summary>
    public void Tick()
    {
        var state = State;
        state.TickCount++;
        RunPosted(state);
        SoundChannel.CheckFinished();

        var watch = StepWatch.StartIf(state.Profiling);
        AdvanceAll(this, state.TickCount);
        watch.Note("advance");

        SendFrameEvent(enterFrame, World.Current.EnterFrame, state.Profiling);
        RunQueuedScripts();
        SendFrameEvent(exitFrame, World.Current.ExitFrame, profiling: false);

        FollowPointer();
        RunFrameHooks(state);
        state.AwaitingTick = false;
    }

    void RunPosted(StageState state)
    {
        if (state.Pending.Count > 0)
        {
            // what they post in turn waits for the next step
            var due = state.Pending;
            state.Pending = [];
            foreach (var action in due) Guard(action, "loader");
        }
        while (FromThreads.TryDequeue(out var action)) Guard(action, "loader");
    }

    /// <summary>Moves every playing clip on, parents before children.</summary>
    static void AdvanceAll(DisplayObjectContainer container, int tick)
    {
        if (container is MovieClip clip && clip.BornTick != tick) clip.Advance();

        // children that are placed meanwhile are seen as well; they were born in this step and stay on their first frame
        for (int i = 0; i < container.Kids.Count; i++)
            if (container.Kids[i] is DisplayObjectContainer inner) AdvanceAll(inner, tick);
    }

    // to everyone who listens, on the stage or not, and to nobody's ancestors
    static void SendFrameEvent(Event e, EventDispatcher[] listeners, bool profiling)
    {
        foreach (var listener in listeners)
        {
            e.target = listener;
            e.StopNow = e.StopAfter = false;
            var watch = StepWatch.StartIf(profiling);
            listener.Fire(e, capture: false);
            if (watch.Running) watch.Note("enter:" + listener.TypeName);
        }
    }

    /// <summary>Asks for the script of the clip's frame. It runs once, for the frame shown when its turn comes.</summary>
    public static void QueueScript(MovieClip clip)
    {
        if (clip.QueuedScript) return;
        clip.QueuedScript = true;
        State.ScriptQueue.Add(clip);
    }

    /// <summary>Runs all queued frame scripts; within one of them, it leaves its clip to the run under way.</summary>
    public static void RunQueuedScripts()
    {
        var state = State;
        if (state.Draining) return;
        state.Draining = true;
        try
        {
            for (int i = 0; i < state.ScriptQueue.Count; i++)
            {
                var clip = state.ScriptQueue[i];
                clip.QueuedScript = false;
                var watch = StepWatch.StartIf(state.Profiling);
                int frame = clip.currentFrame;
                clip.RunFrameScript();
                if (watch.Running) watch.Note($"{clip.TypeName}#{frame}");
            }
        }
        finally
        {
            state.ScriptQueue.Clear();
            state.Draining = false;
        }
    }

    /// <summary>Runs an action at the start of the next step. Other threads use <see cref="LaterFromThread"/>.</summary>
    public static void Later(Action action) => State.Pending.Add(action);

    /// <summary>As <see cref="Later"/>, from any thread. A worker has no <see cref="Current"/>: it is handed the stage.</summary>
    public void LaterFromThread(Action action) => FromThreads.Enqueue(action);

    /// <summary>
    /// Does work on another thread, and hands its result over at the start of a step. Where the work fails, or what takes its result,
    /// the failure is logged and handed over: whoever waits hears of an end in any case.
    /// </summary>
    /// <param name="gate">Lets so many such works run at once; the others wait.</param>
    public void InBackground<T>(Func<T> work, Action<T> take, Action<Exception> failed, SemaphoreSlim? gate = null)
    {
        Interlocked.Increment(ref inBackground);
        Task.Run(async () =>
        {
            if (gate != null) await gate.WaitAsync();
            try
            {
                // on a thread of its own: what the game spreads over the pool's threads has to find one that is free
                T result = await Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
                LaterFromThread(() =>
                {
                    try
                    {
                        take(result);
                    }
                    catch (Exception failure)
                    {
                        Fail(failure);
                    }
                });
            }
            catch (Exception failure)
            {
                LaterFromThread(() => Fail(failure));
            }
            finally
            {
                gate?.Release();
                Interlocked.Decrement(ref inBackground);
            }
        });

        void Fail(Exception failure)
        {
            Report(failure, "in the background");
            failed(failure);
        }
    }

    /// <summary>Some result of <see cref="InBackground"/> is not ready for the next step yet.</summary>
    internal bool WorksInBackground => Volatile.Read(ref inBackground) > 0;

    /// <summary>Runs an action at the end of every step, in place of an earlier one with this key.</summary>
    public static void SetFrameHook(string key, object? owner, Action action)
    {
        ClearFrameHook(key);
        State.FrameHooks = [.. State.FrameHooks, (key, owner, action)];
    }

    /// <summary>Forgets the hook with this key, or only that of the given owner.</summary>
    public static void ClearFrameHook(string key, object? owner = null) =>
        State.FrameHooks = Array.FindAll(State.FrameHooks, h => h.Key != key || owner != null && h.Owner != owner);

    static void RunFrameHooks(StageState state)
    {
        var hooks = state.FrameHooks;
        if (hooks.Length == 0) return;
        foreach (var (key, _, run) in hooks)
        {
            try { run(); }
            catch (Exception failure) { Report(failure, "after frame " + key); }
        }
        RunQueuedScripts();
    }

    /// <summary>The object for a character that a timeline places, or null when the content doesn't know it.</summary>
    public static DisplayObject? CreateFor(int character)
    {
        if (character == 0 || Rig.Current is not { } rig) return null;
        if (rig.Art[character].Exists) return rig.Art[character].IsStaticText ? new StaticText(character) : new Shape(character);
        if (rig.Texts[character] is { } text) return new TextField(text);
        if (Rt.FindClass(character) is { } type) return type.Create().As<DisplayObject>();
        if (rig.Symbols[character] is not { } symbol) return null;

        var clip = new MovieClip();
        clip.BindSymbol(symbol);
        return clip;
    }
}

/// <summary>What the running stage keeps beside the tree.</summary>
sealed class StageState
{
    public Stage? Current;
    public DisplayObject? Root;
    public bool Dirty = true, DrawGate = true, AwaitingTick, ModAfterFrame = true, CatalogPending, Profiling, Draining;
    public int TickCount;
    public long Changes;
    public double AwaitingSince;
    public readonly List<MovieClip> ScriptQueue = [];
    public List<Action> Pending = [];
    public Action<List<int>>? RequestArt;
    public (string Key, object? Owner, Action Run)[] FrameHooks = [];
    public readonly Dictionary<string, int> Reported = new(StringComparer.Ordinal);
    public readonly StringBuilder Profile = new();
}

partial class World
{
    internal readonly StageState Stage = new();
}
