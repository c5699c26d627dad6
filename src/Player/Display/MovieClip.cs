namespace Plumiver.Player;

/// <summary>
/// A sprite that plays a timeline of the content: each frame creates, moves and removes children, and may run a script.
/// </summary>
[Script]
public partial class MovieClip : Sprite
{
    /// <summary>The name that most linkage names begin with; code leaves it out.</summary>
    public const string LinkagePrefix = "VimbrelPC_fla.";

    /// <summary>Sees every jump, and may send the clip to another frame than the one wanted.</summary>
    public static Func<MovieClip, int, int>? FrameGuard
    {
        get => World.Current.FrameGuard;
        set => World.Current.FrameGuard = value;
    }

    (int Frame, AsFunc Script)[] frameScripts = [];
    int current = 1;
    bool playing;

    // a clip doesn't advance in the step of its birth
    internal readonly int BornTick = Stage.TickCount;
    internal bool QueuedScript;

    /// <summary>The timeline, or null for a clip that has none.</summary>
    public RigSymbol? Sym { get; private set; }

    // scripts set these, and nothing here reads them
    public bool enabled = true, trackAsMenu;

    public int currentFrame => current;
    public int totalFrames => Math.Max(1, Sym?.FrameCount ?? 1);
    public int framesLoaded => totalFrames;
    public bool isPlaying => playing;
    public Value currentScene => Value.Null;
    public AsArray scenes => new();

    /// <summary>The child clip of that name; without one, a script error that names both.</summary>
    public MovieClip Clip(string child) => Child<MovieClip>(child);

    /// <summary>The text field of that name; without one, a script error that names both.</summary>
    public TextField Text(string child) => Child<TextField>(child);

    /// <summary>The child of that name and class; without one, a script error that names both.</summary>
    public T Child<T>(string child) where T : DisplayObject =>
        GetMember(child).As<T>() ?? throw Throw.NullAccess($"{name} ({TypeName}) has no {typeof(T).Name} \"{child}\" on frame {current}");

    /// <summary>
    /// Binds the timeline of a class and its frame scripts, the methods "frame1", "frame2" and so on. The constructors of
    /// symbol classes call it; the children of frame 1 reach their fields meanwhile.
    /// </summary>
    protected void BindClass(string linkage, params ReadOnlySpan<int> framesWithScripts)
    {
        if (Sym == null && Rig.Current is { } rig) BindSymbol(rig.FindSymbol(LinkagePrefix + linkage) ?? rig.FindSymbol(linkage));

        // the script of frame 1 waits in the queue, so it is in time here
        foreach (int frame in framesWithScripts) SetFrameScript(frame, new AsFunc(this, "frame" + frame));
    }

    /// <summary>Shows the first frame of a timeline and lets it play.</summary>
    public void BindSymbol(RigSymbol? symbol)
    {
        if (symbol == null) return;
        Sym = symbol;
        playing = symbol.FrameCount > 1;
        if (symbol.FrameCount == 0) return;
        ApplyFrame(1);
        Stage.QueueScript(this);
    }

    /// <summary>Pairs of a frame counted from 0 and its function; null takes the script away.</summary>
    public void addFrameScript(params Value[] pairs)
    {
        for (int i = 0; i + 1 < pairs.Length; i += 2) SetFrameScript(pairs[i].Int + 1, pairs[i + 1].As<AsFunc>());
    }

    void SetFrameScript(int frame, AsFunc? script)
    {
        frameScripts = Array.FindAll(frameScripts, s => s.Frame != frame);
        if (script != null) frameScripts = [.. frameScripts, (frame, script)];
    }

    /// <summary>Runs the script of a frame, if it has one.</summary>
    protected virtual void RunScript(int frame)
    {
        foreach (var (scripted, script) in frameScripts)
        {
            if (scripted != frame) continue;
            script.Invoke();
            return;
        }
    }

    internal void RunFrameScript()
    {
        int frame = current;
        try
        {
            RunScript(frame);
        }
        catch (Exception failure)
        {
            Stage.Report(failure, $"frame {frame} of {TypeName}");
        }
    }

    public void play() => playing = totalFrames > 1;
    public void stop() => playing = false;
    public void nextFrame() => Goto(current + 1, thenPlay: false);
    public void prevFrame() => Goto(current - 1, thenPlay: false);
    public void gotoAndStop(Value frame = default, string? scene = null) => Goto(FrameOf(frame), thenPlay: false);
    public void gotoAndPlay(Value frame = default, string? scene = null) => Goto(FrameOf(frame), thenPlay: true);

    // the movie has a single scene
    public void nextScene() { }
    public void prevScene() { }

    void Goto(int frame, bool thenPlay)
    {
        playing = thenPlay && totalFrames > 1;
        if (Sym is not { FrameCount: > 0 }) return;

        if (FrameGuard is { } guard) frame = guard(this, frame);
        frame = Math.Clamp(frame, 1, Sym.FrameCount);
        if (frame == current) return;

        ApplyFrame(frame);
        Stage.QueueScript(this);
        Stage.RunQueuedScripts();
    }

    /// <summary>A text is a label, or else a number written as text.</summary>
    internal int FrameOf(Value frame)
    {
        if (!frame.IsText) return frame.Int;
        if (Sym?.Labels != null && Sym.Labels.TryGetValue(frame.ToString(), out int labelled)) return labelled;
        if (double.IsNaN(frame.Number)) throw Throw.ArgumentError($"Error #2109: Frame label {frame} not found in scene.");
        return frame.Int;
    }

    /// <summary>The stage's step: on to the next frame, and from the last one to the first.</summary>
    internal void Advance()
    {
        if (!playing || Sym is not { FrameCount: > 1 }) return;
        ApplyFrame(current < Sym.FrameCount ? current + 1 : 1);
        Stage.QueueScript(this);
    }

    /// <summary>The last label at or before the current frame.</summary>
    public string? currentLabel
    {
        get
        {
            string? last = null;
            foreach (var (name, frame) in Labels)
                if (frame <= current) last = name;
            return last;
        }
    }

    /// <summary>The label of the very frame, or null.</summary>
    public string? currentFrameLabel
    {
        get
        {
            foreach (var (name, frame) in Labels)
                if (frame == current) return name;
            return null;
        }
    }

    public AsArray currentLabels
    {
        get
        {
            var all = new AsArray();
            foreach (var (name, frame) in Labels) all.push(new FrameLabel(name, frame));
            return all;
        }
    }

    static readonly List<(string Name, int Frame)> NoLabels = [];
    List<(string Name, int Frame)> Labels => Sym?.LabelList ?? NoLabels;
}

[Script]
public partial class FrameLabel(string name, int frame) : AsObject
{
    public string name { get; } = name;
    public int frame { get; } = frame;
}

partial class World
{
    internal Func<MovieClip, int, int>? FrameGuard;
}
