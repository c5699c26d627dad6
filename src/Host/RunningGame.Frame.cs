using System.Diagnostics;
using System.Numerics;
using Plumiver.Engine;
using Plumiver.Game;

namespace Plumiver.Host;

/// <summary>What happens in every frame, in this order: input, a step of the game, drawing, the saves.</summary>
partial class RunningGame
{
    const float StageW = 850, StageH = 500;

    // a redraw after an input waits this long for the step that answers it, so that both show at once
    const double LongestInputWaitMs = 150;

    // seconds after the title has come up, and after the start at the latest
    const double WarmAfterTitle = 2, WarmAtLatest = 25;
    const int LinesPerNotch = 3;

    /// <summary>What making images may take of a frame. A build that needs longer goes on in the next; the game waits meanwhile.</summary>
    const double SliceMs = 20;

    /// <summary>After so many frames a build goes on to its end, should the atlas have no room for all that the screen needs.</summary>
    const int MostSlices = 50;

    Area viewport;
    float scale;

    /// <summary>What the player did, and whether this frame answers it.</summary>
    readonly List<InputEvent> inputs = [];
    bool inputIsDue = true;

    double lastMouseX = double.NaN, lastMouseY = double.NaN;
    double titleSeenAt = -1;
    bool diskWarmStarted;

    /// <summary>Whoever answers a notice with a double click doesn't mean what lies behind it.</summary>
    bool noticeHadPress;

    /// <summary>The title stands finished behind the film.</summary>
    bool titleWaits;

    bool stepWasLong;
    int slices;

    // what the stage hasn't heard of yet, since a build held the game up; it makes up for that as for any pause
    double pendingSeconds;

    bool FilmCovers => splash is { Fading: false };

    public Area Viewport => viewport;

    /// <summary>Every frame, first.</summary>
    public void Update()
    {
        FitViewport();
        if (RuntimeNotice.Message != null)
        {
            if (stage.IsPointerDown) stage.CancelPointer();
            noticeHadPress = true;
            FollowTyping(null);
            return;
        }
        Adapter.Update();

        bool waitsForFilm = splash != null && UpdateSplash(splash);
        TakeInput();
        if (inputIsDue)
        {
            harness?.MovePointer(stage);
            if (splash == null)
            {
                if (harness == null) DeliverPointer();
                else harness.RunCommands(stage);
            }
        }

        harness?.FrameBegins();
        if (!waitsForFilm && harness is not { FreezeLogic: true })
        {
            pendingSeconds += loop.FrameTime;
            if (!loop.SceneInWork) LetTimePass();
        }
        WarmDisk();
        harness?.FrameDone();
    }

    void LetTimePass()
    {
        long start = Stopwatch.GetTimestamp();
        stage.Update(pendingSeconds);
        pendingSeconds = 0;
        double ms = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        stepWasLong = ms > SliceMs;
        harness?.Figures.Logic(ms);
    }

    /// <summary>Fits the stage into the window; bars fill the rest.</summary>
    void FitViewport()
    {
        var area = loop.Shell.Mobile ? loop.Window.SafeArea : new(0, 0, loop.Window.Width, loop.Window.Height);
        float fit = Math.Max(0.001f, Math.Min(area.Width / StageW, area.Height / StageH));
        float width = StageW * fit, height = StageH * fit;
        var now = new Area(area.X + (area.Width - width) / 2, area.Y + (area.Height - height) / 2, width, height);
        if (now == viewport) return;

        (viewport, scale) = (now, fit);
        Stage.Dirty = true;

        // a button that is held would land somewhere else
        stage.CancelPointer();
    }

    /// <summary>
    /// While a build is under way, input waits: to tell what the pointer meets, the game would have to stop for images that are just
    /// being read. What is done during the film is not meant for the title behind it.
    /// </summary>
    void TakeInput()
    {
        if (inputIsDue) inputs.Clear();
        inputs.AddRange(loop.Input.Events);
        inputIsDue = splash != null || !loop.SceneInWork;
    }

    (double X, double Y) ToStage(float x, float y) => ((x - viewport.X) / scale, (y - viewport.Y) / scale);

    bool UpdateSplash(Splash splash)
    {
        // with all of its pictures: one that came later would stop the film, or the fade
        bool titleIsUp = TitleIsUp && !GameScope.TitleStillLoads;
        titleWaits = splash.Update(loop.Now, loop.FrameTime, titleIsUp, loop.Gpu);
        if (!splash.Done) return titleWaits;

        harness?.SplashDone(splash.Report(loop.Now, titleIsUp));
        splash.Dispose();
        this.splash = null;
        Stage.Dirty = true;
        return false;
    }

    void DeliverPointer()
    {
        foreach (var input in inputs)
        {
            if (input.Kind is not (InputKind.Press or InputKind.Release or InputKind.Wheel)) continue;

            // the bars are not the game's; but whoever pressed a button there must be able to let go
            if (input.Kind == InputKind.Press && !viewport.Contains(input.X, input.Y)) continue;
            if (input is { Kind: InputKind.Press, Repeated: true } && (noticeHadPress || stage.LastPressChangedItsTarget())) continue;
            if (input.Kind == InputKind.Press) noticeHadPress = false;

            MovePointer(input.X, input.Y);
            switch (input.Kind)
            {
                case InputKind.Press: stage.PointerDown(lastMouseX, lastMouseY); break;
                case InputKind.Release: stage.PointerUp(lastMouseX, lastMouseY); break;
                case InputKind.Wheel: stage.PointerWheel(lastMouseX, lastMouseY, (int)Math.Round(LinesPerNotch * input.Wheel)); break;
            }
        }
        MovePointer(loop.Input.X, loop.Input.Y);
    }

    void MovePointer(float pixelX, float pixelY)
    {
        var (x, y) = ToStage(pixelX, pixelY);
        if (x == lastMouseX && y == lastMouseY) return;
        (lastMouseX, lastMouseY) = (x, y);
        stage.PointerMove(x, y);
    }

    /// <summary>Reads the picture pack ahead once the title screen has settled, so that it doesn't compete with the start.</summary>
    void WarmDisk()
    {
        if (diskWarmStarted) return;
        if (titleSeenAt < 0 && TitleIsUp) titleSeenAt = loop.Now;
        bool settled = titleSeenAt >= 0 && loop.Now - titleSeenAt > WarmAfterTitle;
        if (!settled && loop.Now <= WarmAtLatest) return;

        diskWarmStarted = true;
        Atlas.WarmDiskCache();
    }

    /// <summary>Every frame, after <see cref="Update"/>.</summary>
    public void LateUpdate()
    {
        long start = Stopwatch.GetTimestamp();
        Stage.Guard(PrepareRender, "prepare render");
        if (watched) Stage.Guard(ShowStage, "redraw");
        harness?.Figures.Build(Stopwatch.GetElapsedTime(start).TotalMilliseconds);

        // saving goes on whatever drawing did
        SaveInPassing();
        if (watched) housekeeping.Update(mayStall: splash == null);
    }

    static void PrepareRender()
    {
        var features = RootMember("custombox").Object as IFeatureHost ?? RootMember("gpzRuntime").Object as IFeatureHost;
        features?.PrepareRender();
    }

    void ShowStage()
    {
        bool redrawn = false;
        if (FilmCovers)
        {
            // the title is made ready while nothing moves that could halt
            bool mayTakeLong = titleWaits && splash!.AtRest;
            if (mayTakeLong) redrawn = Redraw(SliceMs);
            if (mayTakeLong && !Stage.Dirty && !redrawn && !loop.Gpu.Rehearse()) Atlas.MakeSparePage();
        }
        else if (!loop.GoesByItself) redrawn = Redraw();
        else if (stepWasLong && Stage.Dirty)
        {
            // the build has the next frame to itself
            (stepWasLong, loop.SceneInWork) = (false, true);
        }
        else
        {
            redrawn = Redraw(slices < MostSlices ? SliceMs : double.PositiveInfinity);
            slices = loop.SceneInWork ? slices + 1 : 0;
        }

        if (!loop.SceneInWork) harness?.Redrawn(redrawn);
    }

    /// <summary>Draws the stage anew if it changed. Answers whether it did.</summary>
    /// <param name="budgetMs">What the build may take before it is left to the next call. Until it is whole, the window keeps its picture.</param>
    public bool Redraw(double budgetMs = double.PositiveInfinity)
    {
        if (!Stage.Dirty && !loop.SceneInWork) return false;
        bool answerIsNear = Stage.DrawGate && Stage.AwaitingTick && Adapter.Milliseconds - Stage.AwaitingSince < LongestInputWaitMs;
        if (answerIsNear && !loop.SceneInWork && splash == null && harness is not { FreezeLogic: true }) return false;

        // the build marks it again when something is still on its way
        Stage.Dirty = loop.SceneInWork = false;
        Build(scale, budgetMs);
        if (FilmCovers && Stage.Dirty) return false;
        if (Renderer.BrokenOff)
        {
            loop.SceneInWork = true;
            return false;
        }

        var view = Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(viewport.X, viewport.Y);
        loop.Scene = new(Renderer.Mesh, view, viewport, Colour.White);
        return true;
    }

    /// <summary>Turns the stage into polygons, its pictures sharp at so many pixels a unit.</summary>
    public void Build(float pixelsPerUnit, double budgetMs = double.PositiveInfinity)
    {
        Renderer.PixelsPerUnit = pixelsPerUnit;
        Renderer.Build(stage, budgetMs);
    }

    /// <summary>An image of the stage as it was built last.</summary>
    public RgbaImage Photograph(int pixelsPerUnit)
    {
        int width = (int)StageW * pixelsPerUnit, height = (int)StageH * pixelsPerUnit;
        using var target = loop.Gpu.Rent(width, height);
        loop.Gpu.Clear(target, Colour.White);
        loop.Gpu.Draw(target, Renderer.Mesh, Matrix3x2.CreateScale(pixelsPerUnit));
        var pixels = new byte[width * height * 4];
        loop.Gpu.Read(target, pixels);
        return new(width, height, pixels);
    }
}
