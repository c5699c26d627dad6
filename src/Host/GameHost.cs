using Plumiver.Engine;

namespace Plumiver.Host;

/// <summary>
/// The program around the game: starts it from its data, hands it what the main loop reports, and closes it. What the player has to
/// know meanwhile lies over the window.
/// </summary>
sealed partial class GameHost : IApplication, IDisposable
{
    /// <summary>A closed window stands still so long, which is enough to find out that a file can't be had; then it says what it waits for.</summary>
    const int ClosingPatienceMs = 4000;

    const string StillWriting = "Диск ещё записывает последние изменения. Игра закроется сама, как только они сохранятся. " +
        "Если закрыть её раньше, они пропадут.";

    readonly GameAssets? assets;

    /// <summary>What has to be closed with the program, even after a start that failed halfway.</summary>
    readonly Stack<IDisposable> belongings = [];

    Task<string>? preparing;
    string? failure;

    /// <summary>The game from its start on, when it still closes its own opening.</summary>
    RunningGame? started;

    /// <summary>The same game once the player may see it; null while the loading screen shows.</summary>
    RunningGame? game;

    // the last save has been tried; it isn't on the disk yet
    bool leaving, awaitsDisk;
    bool closed;

    public GameHost(Options options, Settings settings, IMobileDevice? device = null, IPackagedFiles? package = null)
    {
        Options = options;
        Device = device;
        Report = new(options.Log ?? "commands.log");
        Watched = !settings.Offscreen || options.Commands != null;
        Loop = new(settings, this);
        if (package != null) assets = new(package, Loop.Shell.UserFolder);
    }

    public Options Options { get; }
    public IMobileDevice? Device { get; }
    public ReportFile Report { get; }
    public MainLoop Loop { get; }

    /// <summary>
    /// A window or a driving program looks on; otherwise there is no film, and a frame is drawn only when someone asks for one.
    /// </summary>
    public bool Watched { get; }

    /// <summary>Why the game could not start, or null.</summary>
    public string? Failure => failure;

    public RunningGame Game => game ?? throw new InvalidOperationException("The game has not started yet");

    void IApplication.Start() => Try(() =>
    {
        Loop.Window.VSync = false;
        Loop.Window.FrameLimit = 60;

        if (Options.Log != null) Report.Follow(Loop.Shell.Log);
        if (Options.Commands != null)
        {
            Loop.RunInBackground = true;
            if (Options.Sound == null) Loop.Mixer.Volume = 0;
        }
        if (assets != null) preparing = Task.Run(assets.Prepare);
    });

    void IApplication.Update()
    {
        if (game == null) ContinueStart();
        else game.Update();

        if (awaitsDisk && !SharedObject.IsBeingWritten && IsSaved()) Loop.Quit();
    }

    /// <summary>Moves the start on, once a frame. The loading screen comes first, so the window never stands empty.</summary>
    void ContinueStart()
    {
        if (failure != null || Watched && !loadingShown || preparing is { IsCompleted: false }) return;
        if (started == null) Try(() => started = new(this, preparing == null ? DataRoot() : PreparedData(preparing)));
        if (started?.OpeningHasClosed() == true) game = started;
    }

    static string PreparedData(Task<string> preparing)
    {
        try { return preparing.GetAwaiter().GetResult(); }
        catch (Exception failure) { throw new IOException("Не удалось подготовить ресурсы: " + failure.Message, failure); }
    }

    /// <summary>Whatever start-up fails with becomes the message of its dialog; otherwise the loading screen would turn for ever.</summary>
    void Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception exception)
        {
            failure = exception.Message;
            Loop.Shell.Log.Exception(exception);
        }
    }

    string DataRoot()
    {
        if (Options.Data != null) return Options.Data;
        string packaged = Path.Combine(Loop.Shell.ProgramFolder, "game");
        string extracted = Path.GetFullPath(Path.Combine(Loop.Shell.ProgramFolder, "..", "..", "Extracted", "game"));

        // where there is neither, the message names the folder that a build fills
        return !Directory.Exists(packaged) && Directory.Exists(extracted) ? extracted : packaged;
    }

    void IApplication.LateUpdate() => game?.LateUpdate();

    void IApplication.LoseFocus() => game?.LoseFocus();

    void IApplication.Pause() => game?.Save();

    void IApplication.EndSession()
    {
        if (game == null || closed) return;

        // Where the saves' folder is gone, a new one takes its place as soon as the player has read of it: here nobody can.
        // If there can be none either, that is another failure, so this comes to its end.
        do
        {
            RuntimeNotice.Dismiss();
            game.SaveForGood();
        }
        while (SharedObject.LacksFolder);
    }

    void IApplication.Wake() => started?.Renderer.ForgetDrawn();

    /// <summary>
    /// The player has closed the game and read all there is to say. A notice that promises a new folder isn't all: where there can be
    /// none, they must know before everything is lost.
    /// </summary>
    bool EndsNext => leaving && !SharedObject.LacksFolder;

    /// <summary>Saves while the window can still show what went wrong. The second time, the player has seen it.</summary>
    bool IApplication.MayClose()
    {
        if (game == null || EndsNext) return true;

        leaving = true;
        return IsSaved();
    }

    /// <summary>Saves all; false when the player has to be told something about it.</summary>
    bool IsSaved()
    {
        RuntimeNotice.Dismiss();
        game!.SaveForGood(ClosingPatienceMs);
        awaitsDisk = SharedObject.IsBeingWritten;
        if (awaitsDisk) RuntimeNotice.Show(StillWriting, isError: false);
        return RuntimeNotice.Message == null;
    }

    public void RequestQuit()
    {
        if (((IApplication)this).MayClose()) Loop.Quit();
    }

    void DismissNotice()
    {
        RuntimeNotice.Dismiss();
        if (EndsNext || leaving && IsSaved()) Loop.Quit();
    }

    /// <summary>Closes this with the program; what was opened last goes first.</summary>
    public T Keep<T>(T thing) where T : IDisposable
    {
        belongings.Push(thing);
        return thing;
    }

    void IApplication.Close() => Close();

    void Close()
    {
        if (closed) return;
        closed = true;

        // after a failed last save, the stores that only waited for the refused one still get through; but who closes a game that
        // awaits the disk has waited long enough
        if (!awaitsDisk) started?.Save();
        while (belongings.TryPop(out var thing)) thing.Dispose();
    }

    public void Dispose()
    {
        // without a window the loop has no end of its own
        Close();
        Loop.Dispose();
    }
}
