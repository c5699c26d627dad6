using System.Diagnostics;
using Plumiver.Engine;
using Plumiver.Game;

namespace Plumiver.Host;

/// <summary>The game itself, from the moment that its data is open until the program closes: its stage, what draws it, and what it is heard by.</summary>
sealed partial class RunningGame
{
    /// <summary>Steps from skipping the opening to the title, with some to spare.</summary>
    const int LongestClosing = 120;

    /// <summary>What the game may take of a frame while the loading screen shows.</summary>
    const double LoadingSliceMs = 30;

    readonly MainLoop loop;
    readonly bool watched;
    readonly GameScope scope;
    readonly Housekeeping housekeeping;
    readonly Stage stage;

    /// <summary>Null unless another program plays.</summary>
    readonly Harness? harness;

    int closingSteps = LongestClosing;

    /// <summary>Null once the film is over.</summary>
    Splash? splash;
    object? splashVoice;

    public RunningGame(GameHost host, string data)
    {
        (loop, watched) = (host.Loop, host.Watched);

        // nobody else may write these saves, so the lock comes before anything reads them
        string storage = PrepareStorage(host.Options.Store);
        var lease = host.Keep(new ProfileLease(storage));
        SharedObject.ResetSession();
        World.Current.Saves.Collect = CollectWork;
        World.Current.Saves.FolderMayBeNew = () => HoldAgain(lease);

        string icon = Path.Combine(data, "icon.png");
        if (watched && File.Exists(icon) && Shell.Decode(File.ReadAllBytes(icon)) is { } image) loop.Window.SetIcon(image);
        if (watched && SplashPlayer.Open(Path.Combine(data, "splash.bin")) is { } film) splash = host.Keep(new Splash(film, StartSplashVoice));

        // the content is changed before the first symbol is built from it
        var rig = Rig.Current = Rig.Load(Path.Combine(data, "game.rig"));
        if (rig.FindSymbol(ClipNames.Linkage(nameof(MainTimeline))) == null && rig.FindSymbol(nameof(MainTimeline)) == null)
            throw new InvalidDataException("game.rig is damaged: it has no main timeline.");
        int fixes = RigFixes.Apply(rig);
        scope = new(rig);

        Atlas = host.Keep(new ShapeAtlas(loop.Gpu, Path.Combine(data, "shapes.pak")));
        var fonts = host.Keep(new FontBank(Path.Combine(data, "fonts.bin")));
        Drawing = host.Keep(new Offscreen(loop.Gpu, Atlas, fonts));
        Adapter = new(loop, storage, data, Atlas, fonts, Drawing, host.Device, host.RequestQuit);
        World.Current.Platform = Adapter;
        Adapter.Sounds.MusicMayStart = MusicMayStart;
        Adapter.Sounds.Preload(GameScope.TheSong);
        Adapter.Sounds.Preload(GameSounds.SplashVoice);
        Adapter.Sounds.PrepareSong(GameScope.TheSong);

        Renderer = host.Keep(new StageRenderer(Drawing, storage));
        housekeeping = new(loop, Renderer);
        Stage.RequestArt = arts => Atlas.RequestArt(arts, Renderer.PixelsPerUnit);
        if (loop.Shell.Mobile) Renderer.Thumbnails!.FitToMobile();

        ApiClasses.Register();
        Registry.Init(rig);

        stage = new();
        if (host.Options.Commands != null) harness = new(this, host.Options.Commands, host.Report) { RigFixes = fixes };
        Stage.Profiling = harness != null;
        stage.Boot(() => new MainTimeline());
        if (splash == null) StartSplashVoice();
    }

    public MainLoop Loop => loop;
    public ShapeAtlas Atlas { get; }
    public Offscreen Drawing { get; }
    public StageRenderer Renderer { get; }
    public EnginePlatform Adapter { get; }
    public bool TitleIsUp => RootMember("mapx") == Map.Title && scope.TitleIsUp;

    /// <summary>A member of the main timeline; undefined while there is none.</summary>
    public static Value RootMember(string name) => Stage.Root?.GetMember(name) ?? default;

    string PrepareStorage(string? folder)
    {
        if (folder == null) return ProfileStorage.Prepare(Path.Combine(loop.Shell.UserFolder, "Local Store"));
        Directory.CreateDirectory(folder);
        return folder;
    }

    /// <summary>
    /// The film takes the place of the movie's own opening. That closes before the film begins, which would stand still meanwhile.
    /// It goes on with every call, until it answers true.
    /// </summary>
    public bool OpeningHasClosed()
    {
        if (splash == null) return true;

        if (closingSteps == LongestClosing)
        {
            Atlas.MakeSparePage();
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

    void StartSplashVoice() => splashVoice = Adapter.PlaySound(GameSounds.SplashVoice, startMs: 0, loops: 1, volume: 1, pan: 0);

    /// <summary>The music comes in with the title screen, once the voice has said its name.</summary>
    bool MusicMayStart() =>
        scope.TitleIsUp && splash is not { Fading: false } && (splashVoice == null || !Adapter.SoundIsPlaying(splashVoice));
}
