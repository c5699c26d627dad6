using System.Diagnostics;
using Plumiver.Engine;
using Plumiver.Game;

namespace Plumiver.Host;

/// <summary>
/// The program around the game: starts it from its data, gives it the player's input, draws it and keeps its saves.
/// </summary>
sealed partial class GameHost : IApplication, IDisposable
{
    /// <summary>Steps from skipping the opening to the title, with some to spare.</summary>
    const int LongestClosing = 120;

    /// <summary>What the game may take of a frame while the loading screen shows.</summary>
    const double LoadingSliceMs = 30;

    readonly Options options;
    readonly MainLoop loop;
    readonly IMobileDevice? device;
    readonly GameAssets? assets;

    // a window or a driving program looks on; otherwise there is no film, and a frame is drawn only when someone asks for one
    readonly bool watched;

    Task<string>? preparing;
    bool loadingShown;
    string? failure;
    int closingSteps = LongestClosing;

    ProfileLease? profileLease;
    Splash? splash;
    GameScope? scope;
    ShapeAtlas? atlas;
    FontBank? fonts;
    Offscreen? drawing;
    StageRenderer? renderer;
    Housekeeping? housekeeping;
    EnginePlatform? platform;

    /// <summary>What is played: null until it has booted, since half a stage must not be stepped.</summary>
    Stage? stage;
    Stage? booted;
    Harness? harness;
    object? splashVoice;
    bool closed;

    public GameHost(Options options, Settings settings, IMobileDevice? device = null, IPackagedFiles? package = null)
    {
        this.options = options;
        this.device = device;
        watched = !settings.Offscreen || options.Commands != null;
        loop = new(settings, this);
        if (package != null) assets = new(package, loop.Shell.UserFolder);
    }

    public MainLoop Loop => loop;
    public ShapeAtlas Atlas => atlas!;
    public Offscreen Drawing => drawing!;
    public StageRenderer Renderer => renderer!;
    public EnginePlatform Adapter => platform!;

    /// <summary>Why the game could not start, or null.</summary>
    public string? Failure => failure;

    void IApplication.Start() => Try(() =>
    {
        loop.Window.VSync = false;
        loop.Window.FrameLimit = 60;

        var report = new ReportFile(options.Log ?? "commands.log");
        if (options.Log != null) report.Follow(loop.Shell.Log);
        if (options.Commands != null)
        {
            harness = new(this, options.Commands, report);
            loop.RunInBackground = true;
            if (options.Sound == null) loop.Mixer.Volume = 0;
        }
        if (assets != null) preparing = Task.Run(assets.Prepare);
    });

    /// <summary>Moves the start on, once a frame. The loading screen comes first, so the window never stands empty.</summary>
    void ContinueStart()
    {
        if (failure != null || watched && !loadingShown || preparing is { IsCompleted: false }) return;
        if (booted == null) Try(() => InitializeGame(preparing == null ? DataRoot() : PreparedData(preparing)));
        if (booted != null && (splash == null || OpeningHasClosed(booted))) stage = booted;
    }

    /// <summary>
    /// The film takes the place of the movie's own opening. That closes before the film begins, which would stand still meanwhile.
    /// </summary>
    bool OpeningHasClosed(Stage stage)
    {
        if (closingSteps == LongestClosing)
        {
            atlas!.MakeFirstPage();
            if (RootMember("opening").Object is MovieClip) Stage.Guard(() => Rt.Call(Stage.Root, "openingx", Value.Null), "opening");
        }

        long start = Stopwatch.GetTimestamp();
        while (closingSteps-- > 0 && Stopwatch.GetElapsedTime(start).TotalMilliseconds < LoadingSliceMs)
        {
            // the title's first step counts as well, being its longest
            bool closing = RootMember("mapx") == Map.Opening;
            stage.Tick();
            if (!closing) return true;
        }
        return closingSteps <= 0;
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
            loop.Shell.Log.Exception(exception);
        }
    }

    string DataRoot()
    {
        if (options.Data != null) return options.Data;
        string packaged = Path.Combine(loop.Shell.ProgramFolder, "game");
        string extracted = Path.Combine(loop.Shell.ProgramFolder, "..", "..", "Extracted", "game");
        return Directory.Exists(packaged) ? packaged : Path.GetFullPath(extracted);
    }

    string PrepareStorage()
    {
        if (options.Store == null) return ProfileStorage.Prepare(Path.Combine(loop.Shell.UserFolder, "Local Store"));
        Directory.CreateDirectory(options.Store);
        return options.Store;
    }

    void InitializeGame(string data)
    {
        // nobody else may write these saves, so the lock comes before anything reads them
        string storage = PrepareStorage();
        profileLease = new(storage);
        SharedObject.ResetSession();
        SharedObject.FinishWrites(storage);
        World.Current.Saves.Collect = CollectWork;

        string icon = Path.Combine(data, "icon.png");
        if (watched && File.Exists(icon) && Shell.Decode(File.ReadAllBytes(icon)) is { } image) Loop.Window.SetIcon(image);
        if (watched && SplashPlayer.Open(Path.Combine(data, "splash.bin")) is { } film) splash = new(film, StartSplashVoice);

        // the content is changed before the first symbol is built from it
        var rig = Rig.Current = Rig.Load(Path.Combine(data, "game.rig"));
        if (rig.FindSymbol(Registry.Linkage(nameof(MainTimeline))) == null && rig.FindSymbol(nameof(MainTimeline)) == null)
            throw new InvalidDataException("game.rig is damaged: it has no main timeline.");
        int fixes = RigFixes.Apply(rig);
        scope = new(rig);

        atlas = new(loop.Gpu, Path.Combine(data, "shapes.pak"));
        fonts = new(Path.Combine(data, "fonts.bin"));
        drawing = new(loop.Gpu, atlas, fonts);
        platform = new(loop, storage, data, atlas, fonts, drawing, device, RequestQuit);
        World.Current.Platform = platform;
        platform.Sounds.MusicMayStart = MusicMayStart;
        platform.Sounds.Preload(GameScope.TheSong);
        platform.Sounds.Preload(GameSounds.SplashVoice);
        platform.Sounds.PrepareSong(GameScope.TheSong);

        renderer = new(drawing, storage);
        housekeeping = new(loop, renderer);
        Stage.RequestArt = atlas.RequestArt;
        if (loop.Shell.Mobile) renderer.Thumbnails!.FitToMobile();

        ApiClasses.Register();
        Registry.Init(rig);

        Stage.Profiling = harness != null;
        var stage = new Stage();
        stage.Boot(() => new MainTimeline());
        booted = stage;
        if (splash == null) StartSplashVoice();
        harness?.RigFixes = fixes;
    }

    void StartSplashVoice() => splashVoice = platform!.PlaySound(GameSounds.SplashVoice, startMs: 0, loops: 1, volume: 1, pan: 0);

    /// <summary>The music comes in with the title screen, once the voice has said its name.</summary>
    bool MusicMayStart() =>
        scope!.TitleIsUp && splash is not { Fading: false } && (splashVoice == null || !platform!.SoundIsPlaying(splashVoice));

    void IApplication.Close() => Close();

    void Close()
    {
        if (closed) return;
        closed = true;

        // after a failed last save, the stores that only waited for the refused one still get through
        Save();
        loadingSky?.Dispose();
        splash?.Dispose();
        renderer?.Dispose();
        drawing?.Dispose();
        atlas?.Dispose();
        fonts?.Dispose();
        profileLease?.Dispose();
    }

    public void Dispose()
    {
        // without a window the loop has no end of its own
        Close();
        loop.Dispose();
    }
}
