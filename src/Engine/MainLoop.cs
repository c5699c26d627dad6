using System.Numerics;

namespace Plumiver.Engine;

/// <summary>What the main loop calls. A failure in one call is logged, and the loop goes on with the next.</summary>
public interface IApplication
{
    /// <summary>Once, when window, graphics and sound are ready.</summary>
    void Start();

    /// <summary>Every frame: <see cref="MainLoop.Input"/> holds what came in since the last one.</summary>
    void Update();

    /// <summary>After every update; the place to hand over a new <see cref="MainLoop.Scene"/>.</summary>
    void LateUpdate();

    /// <summary>Every frame, last: whatever is drawn here lies over the scene for this frame.</summary>
    void DrawOverlay(Overlay overlay);

    void LoseFocus();

    /// <summary>The window was minimised, or the system put the program aside. It may end without another call.</summary>
    void Pause();

    /// <summary>
    /// The player closes the window, or the system asks the program to end. False keeps everything open, so that
    /// a failed save can be shown; the application then ends it by <see cref="MainLoop.Quit"/>.
    /// </summary>
    bool MayClose();

    /// <summary>Once, before window, graphics and sound go.</summary>
    void Close();
}

/// <summary>How the program begins.</summary>
/// <param name="Offscreen">No window, no sound device and no clock: time moves only by <see cref="MainLoop.Step"/>.</param>
public sealed record Settings(string Title, int Width, int Height, bool Offscreen = false);

/// <summary>The picture under the overlay, drawn again whenever the window needs it.</summary>
/// <param name="View">From the mesh's coordinates to pixels of the window, y pointing down.</param>
/// <param name="Area">The part of the window that the scene fills; the rest is black.</param>
public sealed record Scene(Mesh Mesh, Matrix3x2 View, Area Area, Colour Background);

/// <summary>Owns the six parts of the engine and runs the program frame by frame.</summary>
public sealed class MainLoop : IDisposable
{
    public MainLoop(Settings settings, IApplication application) => throw new NotImplementedException();

    public Window Window { get; } = null!;
    public InputQueue Input { get; } = null!;
    public Gpu Gpu { get; } = null!;
    public Overlay Overlay { get; } = null!;
    public Mixer Mixer { get; } = null!;
    public Shell Shell { get; } = null!;

    /// <summary>Seconds since the start, by the real clock (offscreen: the sum of all steps).</summary>
    public double Now { get; }

    /// <summary>Seconds between the last two frames, never scaled or smoothed.</summary>
    public double FrameTime { get; }

    /// <summary>Goes on while the window is minimised.</summary>
    public bool RunInBackground { get; set; }

    /// <summary>Setting it, even to the same scene with a changed mesh, draws the next frame anew.</summary>
    public Scene? Scene { get; set; }

    /// <summary>Runs until <see cref="Quit"/> or until the player closes the window.</summary>
    public void Run() => throw new NotImplementedException();

    /// <summary>Offscreen: runs one frame, the clock moving by so many seconds. The first step starts the application.</summary>
    public void Step(double seconds) => throw new NotImplementedException();

    /// <summary>Ends the loop after this frame.</summary>
    public void Quit() => throw new NotImplementedException();

    /// <summary>What the window shows: the scene with the overlay of the last frame on top.</summary>
    public Picture Capture() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();
}
