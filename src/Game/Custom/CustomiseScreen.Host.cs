namespace Plumiver.Game;

/// <summary>
/// The customisation screen as host of the newer features. One screen at a time has that role: the main timeline holds it
/// as <c>gpzRuntime</c>. The title makes the first, which never stands on the stage; after that each screen takes over
/// from the one before as soon as it is placed, and stays host when the player leaves home.
/// </summary>
partial class CustomiseScreen : IFeatureHost
{
    const string StepHook = "gchWorldTick";

    /// <summary>The game that this host serves; null until it takes over.</summary>
    public MovieClip? gchRoot;

    // what the features were last made to fit
    (int Frame, int Screen, int Hidden) fitted = (-1, -1, -1);

    public CustomiseScreen()
    {
        BindClass();
        On(this, "addedToStage", nameof(gchAttachWorld));
    }

    internal MainTimeline Game => game;

    /// <summary>The character that the features work on: the chosen one, but on the title always the first.</summary>
    public int gchSlot() =>
        titleCharacter.gtsSlotState == null && game.slot.Int is >= 1 and <= CharacterRecord.Slots and int chosen ? chosen : 1;

    /// <summary>What a feature answers; undefined without it.</summary>
    internal Value Ask(string member, params Value[] arguments) => Schedule.Exists(member) ? CallMember(member, arguments) : default;

    /// <summary>The title comes before any customisation screen: it makes the first host.</summary>
    public static void gpzTitleStart(MainTimeline? timeline)
    {
        if (timeline != null && timeline["gpzRuntime"].IsNothing) new CustomiseScreen().gpzBoot(timeline);
    }

    public void gchAttachWorld(Event? added = null) => gpzBoot(root as MovieClip);

    /// <summary>Takes over from the host before. This may run in the middle of a change of frames.</summary>
    public void gpzBoot(MovieClip? root)
    {
        if (root == null) return;

        if (root["gpzRuntime"].Is(out CustomiseScreen? before) && before != this)
        {
            // first, since the old host lets go of all it has
            handedOver = before.handedOver;
            before.gpzDetach();
        }
        gchRoot = root;
        root["gpzRuntime"] = this;
        androidGlue.gmbBoot(root);

        if (Schedule.Exists("gchTick")) On(this, "enterFrame", "gchTick");
        foreach (var (memory, listener) in Schedule.OnGame)
        {
            root.removeEventListener(listener.Type, root[memory].As<AsFunc>(), listener.Capture);
            if (!Schedule.Exists(listener.Handler)) continue;

            var handler = new AsFunc(this, listener.Handler);
            root[memory] = handler;
            root.addEventListener(listener.Type, handler, listener.Capture);
        }
        Stage.SetFrameHook(StepHook, this, () => { if (Stage.ModAfterFrame) gchWorldTick(null); });

        if (root.stage is { } stage)
            foreach (var (type, handler, capture, priority) in Schedule.OnStage)
                stage.addEventListener(type, new AsFunc(this, handler), capture, priority);
    }

    /// <summary>Runs the features, once in every step: by the hook after it, or by the event if the hook is switched off.</summary>
    /// <param name="step">The event; null for the hook.</param>
    public void gchWorldTick(Event? step)
    {
        if (gchRoot != null && (step == null || !Stage.ModAfterFrame)) Run(Schedule.Step);
    }

    // one that fails must not keep the others from running
    void Run(string[] members)
    {
        foreach (string member in members)
        {
            try
            {
                CallMember(member, Arguments.None);
            }
            catch (Exception failure)
            {
                Stage.Report(failure, member);
            }
        }
    }

    /// <summary>Ends this screen's time as host: nothing of it is left in the game, so that nothing keeps it in memory.</summary>
    public void gpzDetach()
    {
        Run(Schedule.Detach);
        Stage.Guard(titleCover.Remove, "remove the title's cover");
        Stage.Guard(linkBanner.Remove, "remove the banner");
        foreach (string overlay in Schedule.Overlays)
            if (GetMember(overlay).Is(out DisplayObject? shown)) shown.Parent?.removeChild(shown);
        if (gchRoot is not { } root) return;

        Off(this, "enterFrame", "gchTick");
        Stage.ClearFrameHook(StepHook, this);
        foreach (var (_, listener) in Schedule.OnGame) Leave(root, listener);
        foreach (var listener in Schedule.AddedToGame) Leave(root, listener);
        if (root.stage is { } stage)
            foreach (var listener in Schedule.OnStage.Concat(Schedule.AddedToStage)) Leave(stage, listener);
        foreach (var (store, handler) in Schedule.Stores)
            if (GetMember(store).Is(out EventDispatcher? save)) Off(save, "netStatus", handler);

        // characters and scenes show again what own pictures had covered
        foreach (string covered in Schedule.Covered)
            if (GetMember(covered).Is(out Dictionary? states))
                foreach (var state in states.LoopValues()) Stage.Guard(() => CallMember("gpaRestore", [state]), covered);
    }

    void Leave(EventDispatcher target, Listener listener) =>
        target.removeEventListener(listener.Type, new AsFunc(this, listener.Handler), listener.Capture);

    public void ReleasePrepareRender()
    {
        if (gchRoot == null) return;
        titleCover.ReleaseTitleCover();
        if (stage == null) return;
        FitToScreen();
        longWork.Continue();
    }

    (int Slide, string Url)? IFeatureHost.Banner => linkBanner.State;

    /// <summary>Fits the features to another tab or screen before its first picture is made, not a step later.</summary>
    void FitToScreen()
    {
        var now = (currentFrame, game.mapx.Int, game.hideall.Int);
        if (now == fitted) return;

        fitted = now;
        Run(Schedule.Refresh);

        // skins look for new panels in every fourth step only: the next one is to be such a step
        this["g3pFrame"] = this["g3pFrame"].Int / 4 * 4 + 3;
        Run(Schedule.Skins);
    }

    /// <summary>Has changed characters show their own pictures, outlines and poses in the same frame.</summary>
    internal void ReleaseSettleCharacters()
    {
        try
        {
            foreach (string member in Schedule.Settle) CallMember(member, Arguments.None);
        }
        catch (Exception failure)
        {
            // the next step does the same again
            ReleaseLogSlotError("settle failed", Rt.Err(failure));
        }
    }

    internal static void ReleaseLogSlotError(string where, Value failure)
    {
        if (failure.Is(out Error? error)) Platform.Log($"[slots] {where}: {error.message}");
    }
}

partial class MainTimeline
{
    /// <summary>What one of the newer features answers, whatever screen shows; undefined without it.</summary>
    internal Value AskFeatures(string member, params Value[] arguments) =>
        this["gpzRuntime"].Is(out CustomiseScreen? host) ? host.Ask(member, arguments) : default;
}
