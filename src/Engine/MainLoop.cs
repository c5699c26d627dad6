using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Plumiver.Engine;

/// <summary>
/// What the main loop calls; an application answers only what concerns it. A failure in one call is logged, and the loop
/// goes on with the next.
/// </summary>
public interface IApplication
{
    /// <summary>Once, when window, graphics and sound are ready.</summary>
    void Start() { }

    /// <summary>Every frame: <see cref="MainLoop.Input"/> holds what came in since the last one.</summary>
    void Update() { }

    /// <summary>After every update; the place to hand over a new <see cref="MainLoop.Scene"/>.</summary>
    void LateUpdate() { }

    /// <summary>Every frame, last: whatever is drawn here lies over the scene for this frame.</summary>
    void DrawOverlay(Overlay overlay) { }

    void LoseFocus() { }

    /// <summary>The window was minimised, or the system put the program aside. It may end without another call.</summary>
    void Pause() { }

    /// <summary>The computer has slept, and some drivers have lost what was drawn into textures. What was uploaded is still there.</summary>
    void Wake() { }

    /// <summary>
    /// The player closes the window, or the system asks the program to end. False keeps everything open, so that
    /// a failed save can be shown; the application then ends it by <see cref="MainLoop.Quit"/>.
    /// </summary>
    bool MayClose() => true;

    /// <summary>The player's session ends, and the program with it as soon as this returns. Nothing can be shown or asked any more.</summary>
    void EndSession() { }

    /// <summary>Once, before window, graphics and sound go.</summary>
    void Close() { }
}

/// <summary>How the program begins.</summary>
/// <param name="Offscreen">No window, no sound device and no clock: time moves only by <see cref="MainLoop.Step"/>.</param>
public sealed record Settings(string Title, int Width, int Height, bool Offscreen = false);

/// <summary>The frame under the overlay, drawn again whenever the window needs it.</summary>
/// <param name="View">From the mesh's coordinates to pixels of the window, y pointing down.</param>
/// <param name="Area">The part of the window that the scene fills; the rest is black.</param>
public sealed record Scene(Mesh Mesh, Matrix3x2 View, Area Area, Colour Background);

/// <summary>Owns the six parts of the engine and runs the program frame by frame.</summary>
public sealed unsafe class MainLoop : IDisposable
{
    readonly Settings settings;
    readonly IApplication application;
    readonly Action<IApplication> drawOverlay;
    readonly HashSet<string> reported = [];
    readonly Stopwatch clock = Stopwatch.StartNew();
    readonly Presenter presenter;
    Scene? scene;
    bool started, quitting, aside, sceneChanged, frameLost = true;
    double nextFrame, slept = SleepClock.Seconds;

    public MainLoop(Settings settings, IApplication application)
    {
        this.settings = settings;
        this.application = application;
        Window = new Window(settings);
        Gpu = new Gpu(Window);
        presenter = new(Gpu);
        Input = new InputQueue();
        Shell = new Shell(Window, settings);
        Window.OutliveRefusals(Shell.Log);
        Overlay = new Overlay(Gpu, Window, Input);
        Mixer = new Mixer(settings, Shell.Log);
        drawOverlay = app => app.DrawOverlay(Overlay);
    }

    public Window Window { get; }
    public InputQueue Input { get; }
    public Gpu Gpu { get; }
    public Overlay Overlay { get; }
    public Mixer Mixer { get; }
    public Shell Shell { get; }

    /// <summary>Seconds since the start, by the real clock (offscreen: the sum of all steps).</summary>
    public double Now { get; private set; }

    /// <summary>As <see cref="Now"/>, but going on while a frame is worked on.</summary>
    public double Clock => settings.Offscreen ? Now : clock.Elapsed.TotalSeconds;

    /// <summary>Seconds between the last two frames, never scaled or smoothed.</summary>
    public double FrameTime { get; private set; }

    /// <summary>One frame follows another; offscreen, each is asked for.</summary>
    public bool GoesByItself => !settings.Offscreen;

    /// <summary>Goes on while the window is minimised.</summary>
    public bool RunInBackground { get; set; }

    /// <summary>The scene's mesh is only half built: until it is whole, the window keeps what it shows.</summary>
    public bool SceneInWork { get; set; }

    /// <summary>Setting it, even to the same scene with a changed mesh, has the next frame show what has changed.</summary>
    public Scene? Scene
    {
        get => scene;
        set
        {
            scene = value;
            sceneChanged = true;
        }
    }

    /// <summary>Runs until <see cref="Quit"/> or until the player closes the window.</summary>
    public void Run()
    {
        using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, CloseWindow);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, CloseWindow);
        using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, CloseWindow);
        Window.BeforeSessionEnds(EndSession);
        while (!quitting)
        {
            TakeEvents();
            NoticeSleep();
            Frame(clock.Elapsed.TotalSeconds - Now);
            Show();
            Rest();
        }
        Guard(static app => app.Close());
    }

    /// <summary>Asked to end by the system or a terminal, the program does what it does when its window is closed.</summary>
    static void CloseWindow(PosixSignalContext signal)
    {
        signal.Cancel = true;
        Window.AskToClose();
    }

    void EndSession()
    {
        Shell.Log.Warning("The player's session ends, and the program with it");
        Guard(static app => app.EndSession());
        Quit();
    }

    /// <summary>Offscreen: runs one frame, the clock moving by so many seconds. The first step starts the application.</summary>
    public void Step(double seconds)
    {
        if (!settings.Offscreen) throw new InvalidOperationException("With a window, time moves by itself.");

        Frame(seconds);
    }

    void Frame(double seconds)
    {
        FrameTime = seconds;
        Now += seconds;
        Mixer.Advance(seconds);
        Input.NextFrame();
        while (Shell.TakeAnswer(out var answer)) Deliver(answer!);
        if (!started)
        {
            started = true;
            Guard(static app => app.Start());
        }

        Guard(static app => app.Update());
        Guard(static app => app.LateUpdate());

        Overlay.Begin();
        Guard(drawOverlay);
        Gpu.EndFrame();
    }

    void Deliver(Action answer) => Guard(_ => answer());

    void TakeEvents()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e)) Take(e);

        // nothing to do until the window comes back
        while (aside && !RunInBackground && !quitting)
        {
            Mixer.Paused = true;
            if (SDL_WaitEvent(&e)) Take(e);
            Now = clock.Elapsed.TotalSeconds;
        }
        Mixer.Paused = false;
    }

    /// <summary>No event tells of it.</summary>
    void NoticeSleep()
    {
        const double ShortestSleep = 0.1;
        double now = SleepClock.Seconds;
        if (now - slept < ShortestSleep) return;

        slept = now;
        frameLost = true;
        Guard(static app => app.Wake());
    }

    internal void Take(in SDL_Event e)
    {
        Window.Notice(e.Type);
        switch (e.Type)
        {
            // SDL follows a request to close the window with one to quit: heeding both would ask twice for one click
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_TERMINATING:
                if (MayClose()) Quit();
                else Window.Restore();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                Guard(static app => app.LoseFocus());
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WILL_ENTER_BACKGROUND:
                aside = true;
                Guard(static app => app.Pause());
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED
                or SDL_EventType.SDL_EVENT_DID_ENTER_FOREGROUND:
                aside = false;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED or SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                frameLost = true;
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED when !e.adevice.recording:
                Mixer.NoticeDevice();
                break;
            default:
                Input.Post(e, Window.PixelsPerPoint);
                break;
        }
    }

    /// <summary>Draws only when something would look different: an idle game must not heat a laptop.</summary>
    void Show()
    {
        if (Window.Minimised || SceneInWork || !sceneChanged && !frameLost && !presenter.Differs(Overlay.Mesh)) return;

        if (presenter.Draw(null, Window.Width, Window.Height, scene, Overlay.Mesh, frameLost)) Window.Show();
        sceneChanged = frameLost = false;
    }

    void Rest()
    {
        if (Window.FrameLimit <= 0) return;

        // a late frame is not made up for by shorter ones
        var now = clock.Elapsed.TotalSeconds;
        nextFrame = Math.Max(now, nextFrame + 1.0 / Window.FrameLimit);
        SDL_DelayNS((ulong)((nextFrame - now) * 1e9));
    }

    /// <summary>Runs one call of the application. What keeps failing is logged once.</summary>
    void Guard(Action<IApplication> call)
    {
        try
        {
            call(application);
        }
        catch (Exception failure)
        {
            if (reported.Add($"{failure.GetType()}: {failure.Message}")) Shell.Log.Exception(failure);
        }
    }

    /// <summary>An application too broken to answer is closed.</summary>
    bool MayClose()
    {
        var may = true;
        Guard(app => may = app.MayClose());
        return may;
    }

    /// <summary>Ends the loop after this frame.</summary>
    public void Quit() => quitting = true;

    public bool Quitting => quitting;

    /// <summary>What the window shows: the scene with the overlay of the last frame on top.</summary>
    public RgbaImage Capture()
    {
        using var target = Gpu.Rent(Window.Width, Window.Height);
        Gpu.DrawFrame(target, scene, Overlay.Mesh);
        var pixels = new byte[target.Width * target.Height * 4];
        Gpu.Read(target, pixels);
        return new RgbaImage(target.Width, target.Height, pixels);
    }

    public void Dispose()
    {
        Shell.Dialogs.Dispose();
        Mixer.Dispose();
        Overlay.Dispose();
        presenter.Dispose();
        Gpu.Dispose();
        Window.Dispose();
    }
}
