namespace Plumiver.Game;

/// <summary>
/// Runs the features of a customisation screen by the <see cref="Schedule"/>. One screen at a time is host: the main timeline
/// holds it as <c>gpzRuntime</c>. The title makes the first, which never stands on the stage; after that each screen takes
/// over from the one before as soon as it is placed, and stays host when the player leaves home.
/// </summary>
sealed class FeatureHost(CustomiseScreen screen, Features features)
{
    const string StepHook = "features";

    /// <summary>The game that this host serves; null until it takes over.</summary>
    [Names("gchRoot")] public MovieClip? Root;

    // listeners on objects that outlive the screen, and would keep it in memory
    readonly HashSet<(EventDispatcher Target, string Type, AsFunc Handler, bool Capture)> listeners = [];

    // what the features were last made to fit
    (int Frame, int Screen, int Hidden) fitted = (-1, -1, -1);

    MainTimeline game => screen.Game;

    /// <summary>The character that the features work on: the chosen one, but on the title always the first.</summary>
    [Names("gchSlot")]
    public int ChosenSlot() =>
        features.TitleCharacter.Before == null && game.slot.Int is >= 1 and <= CharacterRecord.Slots and int chosen ? chosen : 1;

    /// <summary>The title comes before any customisation screen: it makes the first host.</summary>
    public static void StartAtTitle(MainTimeline? timeline)
    {
        if (timeline != null && timeline["gpzRuntime"].IsNothing) new CustomiseScreen().Host.Boot(timeline);
    }

    [Names("gchAttachWorld")] public void Attach(Event? added = null) => Boot(screen.root as MovieClip);

    /// <summary>Takes over from the host before. This may run in the middle of a change of frames.</summary>
    [Names("gpzBoot")]
    public void Boot(MovieClip? root)
    {
        if (root == null) return;

        if (root["gpzRuntime"].Is(out CustomiseScreen? before) && before != screen)
        {
            // first, since the old host lets go of all it has
            features.HandedOver = before.Features.HandedOver;
            before.Host.Detach();
        }
        Root = root;
        root["gpzRuntime"] = screen;
        features.Android.Boot(root);

        foreach (var listener in Schedule.OnScreen) Listen(screen, listener);
        foreach (var (memory, listener) in Schedule.OnGame)
        {
            root.removeEventListener(listener.Type, root[memory].As<AsFunc>(), listener.Capture);
            root[memory] = Listen(root, listener);
        }
        Stage.SetFrameHook(StepHook, screen, () => { if (Stage.ModAfterFrame) Tick(null); });

        if (root.stage is { } stage)
            foreach (var listener in Schedule.OnStage) Listen(stage, listener);
    }

    /// <summary>Adds a listener that ends with this host at the latest.</summary>
    public void Listen(EventDispatcher target, string type, AsFunc handler, bool capture = false, int priority = 0)
    {
        target.addEventListener(Event.Known(type), handler, capture, priority);
        listeners.Add((target, type, handler, capture));
    }

    AsFunc Listen(EventDispatcher target, Listener listener)
    {
        var handler = AsFunc.Of(listener.HandlerOf(features));
        Listen(target, listener.Type, handler, listener.Capture, listener.Priority);
        return handler;
    }

    /// <summary>Runs the features, once in every step: by the hook after it, or by the event if the hook is switched off.</summary>
    /// <param name="step">The event; null for the hook.</param>
    [Names("gchWorldTick")]
    public void Tick(Event? step)
    {
        if (Root != null && (step == null || !Stage.ModAfterFrame)) Run(Schedule.Step);
    }

    // one that fails must not keep the others from running
    void Run(Tick[] ticks)
    {
        foreach (var tick in ticks)
        {
            try
            {
                tick.Run(features);
            }
            catch (Exception failure)
            {
                Stage.Report(failure, tick.Name);
            }
        }
    }

    /// <summary>Ends this screen's time as host: nothing of it is left in the game, so that nothing keeps it in memory.</summary>
    [Names("gpzDetach")]
    public void Detach()
    {
        Run(Schedule.Detach);
        Stage.ClearFrameHook(StepHook, screen);
        foreach (var (target, type, handler, capture) in listeners) target.removeEventListener(type, handler, capture);
        listeners.Clear();
    }

    /// <summary>The last word before a frame is rendered.</summary>
    public void PrepareRender()
    {
        if (Root == null) return;
        features.Title.Cover.Follow();
        if (screen.stage == null) return;
        FitToScreen();
        features.CodeDialog.Work.Continue();
    }

    /// <summary>Fits the features to another tab or screen before it is first rendered, not a step later.</summary>
    void FitToScreen()
    {
        var now = (screen.currentFrame, game.mapx.Int, game.hideall.Int);
        if (now == fitted) return;

        fitted = now;
        Run(Schedule.Refresh);
    }

    /// <summary>Has changed characters show their own pictures, outlines and poses in the same frame.</summary>
    public void SettleCharacters()
    {
        try
        {
            foreach (var tick in Schedule.Settle) tick.Run(features);
        }
        catch (Exception failure)
        {
            // the next step does the same again
            LogSlotError("settle failed", Rt.Err(failure));
        }
    }

    public static void LogSlotError(string where, Value failure)
    {
        if (failure.Is(out Error? error)) Platform.Log($"[slots] {where}: {error.message}");
    }
}
