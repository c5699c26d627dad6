using System.Reflection;
using System.Runtime.ExceptionServices;
using Plumiver.Engine;
using Plumiver.Host;
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>
/// The real program without a window: silent, its clock moving one step when told, its saves in a temporary folder.
/// Script errors fail the test when the game is disposed, unless they were expected.
/// </summary>
sealed class TestGame : IDisposable
{
    static readonly string[] Faults = ["[script error]", "[command failed]", "[pause]", "[not implemented]", "[exception]"];

    readonly string data;
    readonly bool wholeMovie;
    readonly string storage = Directory.CreateTempSubdirectory("plumiver-test-").FullName;
    readonly List<string> expected = [];
    readonly int thread = Environment.CurrentManagedThreadId;
    Exception? testFailure;
    GameHost host;

    TestGame(string data, bool wholeMovie)
    {
        this.data = data;
        this.wholeMovie = wholeMovie;
        host = Open();
        AppDomain.CurrentDomain.FirstChanceException += NoteFailure;
    }

    // a test that has failed already must not lose its own message to the faults that are found at the end
    void NoteFailure(object? sender, FirstChanceExceptionEventArgs e)
    {
        if (e.Exception is Xunit.Sdk.XunitException && Environment.CurrentManagedThreadId == thread) testFailure = e.Exception;
    }

    /// <summary>Starts the game and runs its first step.</summary>
    /// <param name="data">The folder of the game's data; without one, the sample content.</param>
    /// <param name="wholeMovie">Lets the game into the sections that players don't reach: life mode, games and prizes.</param>
    public static TestGame Start(string? data = null, bool wholeMovie = false) => new(data ?? SampleData.Folder, wholeMovie);

    /// <summary>A first run, as soon as the player may tap the title.</summary>
    public static TestGame AtTitle()
    {
        var game = Start();
        game.StepUntil(() => game["mapx"] == 3 && game["touchx.visible"].Truth);
        return game;
    }

    /// <summary>A first run at home; the terms are accepted, and the tutorial closed unless it is wanted.</summary>
    public static TestGame AtHome(bool tutorial = false, bool wholeMovie = false)
    {
        var game = Start(wholeMovie: wholeMovie);
        game.StepUntil(() => game["mapx"] == 3);
        if (!tutorial) game["tutorial"] = 2;
        game.GoHome();
        return game;
    }

    /// <summary>From the title to the home screen.</summary>
    public void GoHome()
    {
        StepUntil(() => this["mapx"] == 3 && this["touchx.visible"].Truth);
        this["checkterms"] = 2;
        Tap("touchx");
        StepUntil(() => this["mapx"] == 5);
        Step();
    }

    /// <summary>Ends the game as a power cut does, and starts it again on what had reached the disk.</summary>
    public void Kill()
    {
        World.Current.Saves.Writer.Wait(10_000);    // steps pass faster here than the disk writes
        var files = Directory.EnumerateFiles(storage, "*.sol*", SearchOption.AllDirectories).Where(path => !path.Contains(".tmp"))
            .ToDictionary(path => path, File.ReadAllBytes);
        Close();
        foreach (var (path, bytes) in files) File.WriteAllBytes(path, bytes);
        host = Open();
    }

    /// <summary>All that the game has logged.</summary>
    public List<string> Log { get; } = [];

    public Stage Stage => Stage.Current!;

    /// <summary>The address that the game handed to the browser last, or null.</summary>
    public string? LastLink => host.Loop.Shell.LastLink;

    /// <summary>The notice that the game waits on, or null.</summary>
    public static string? Notice => RuntimeNotice.Message;

    GameHost Open()
    {
        World.Reset();
        World.Current.Dice = new(1);    // a test that fails by chance fails every time
        var game = new GameHost(new Options(Data: data, Store: storage), new Settings("test", 850, 500, Offscreen: true));
        game.Loop.Shell.Log.Written += (_, text, exception) =>
        {
            lock (Log) Log.Add(exception == null ? text : $"[exception] {exception}");
        };
        game.Loop.Step(0);
        game.Loop.Step(0);
        if (wholeMovie) MovieClip.FrameGuard = null;    // every start installs it anew
        if (game.Failure == null) return game;

        game.Dispose();
        throw new InvalidOperationException("The game did not start: " + game.Failure);
    }

    /// <summary>Lets so many steps of the game pass.</summary>
    public void Step(int steps = 1)
    {
        for (int i = 0; i < steps; i++)
        {
            // steps take no time here: left to chance, a picture that is being read would arrive hundreds of them later
            Patience.Until(() => !Stage.WorksInBackground);
            host.Loop.Step(1 / Stage.frameRate);
        }
    }

    /// <summary>Time passes without the game, as while a laptop sleeps.</summary>
    public void Sleep(TimeSpan time) => host.Loop.Step(time.TotalSeconds);

    /// <summary>Steps until something is so; fails when that takes too long.</summary>
    public void StepUntil(Func<bool> reached, int longest = 500)
    {
        for (int i = 0; !reached(); i++)
        {
            if (i == longest) throw new TimeoutException($"Not reached within {longest} steps; the screen is {this["mapx"]}");
            Step();
        }
    }

    /// <summary>The member at a path from the main timeline on, as in "custombox.hairbt". A member that doesn't exist fails the test.</summary>
    public Value this[string path]
    {
        get => path.Length == 0 ? (Value)Stage.Root : path.Split('.').Aggregate((Value)Stage.Root, (owner, name) => Member(owner, name, path));
        set
        {
            int point = path.LastIndexOf('.');
            Value owner = point < 0 ? Stage.Root : this[path[..point]];
            Member(owner, path[(point + 1)..], path);
            Rt.Set(owner, path[(point + 1)..], value);
        }
    }

    /// <summary>Whether the last member of a path exists, for those that come and go.</summary>
    public bool Has(string path)
    {
        int point = path.LastIndexOf('.');
        return Exists(point < 0 ? Stage.Root : this[path[..point]], path[(point + 1)..]);
    }

    static Value Member(Value owner, string name, string path) =>
        Exists(owner, name) ? Rt.Get(owner, name) : throw new ArgumentException($"{path}: {owner} has no member \"{name}\"");

    static bool Exists(Value owner, string name) =>
        !Rt.Get(owner, name).IsUndefined || owner.Object is { } thing && (thing.hasOwnProperty(name) || Declares(thing.GetType(), name));

    // a declared field may well hold undefined; the generator's table of each class knows its name
    static bool Declares(Type? type, string name) => type != null
        && (type.GetField("memberNames", BindingFlags.NonPublic | BindingFlags.Static)?.GetValue(null) is Names names && names[name] >= 0
            || Declares(type.BaseType, name));

    public Value Call(string path, params Value[] arguments)
    {
        int point = path.LastIndexOf('.');
        return Rt.Call(point < 0 ? Stage.Root : this[path[..point]], path[(point + 1)..], arguments);
    }

    /// <summary>Presses and releases the middle of an object. Fails when it can't be seen or something covers it.</summary>
    public void Tap(string path)
    {
        var target = this[path].As<DisplayObject>() ?? throw new ArgumentException($"{path} is {this[path]}, no object to tap");
        for (DisplayObject? o = target; o != Stage; o = o.Parent)
            if (o is not { visible: true })
                throw new InvalidOperationException($"{path} can't be seen: {(o == null ? "it is not on the stage" : o.name + " is hidden")}");

        var bounds = target.getBounds(Stage);
        double x = bounds.x + bounds.width / 2, y = bounds.y + bounds.height / 2;
        var hit = Stage.PickAt(x, y);
        if (!IsWithin(hit, target) && !IsWithin(target, hit) || hit == Stage)
            throw new InvalidOperationException(
                $"{path} at {x:0}, {y:0} takes no press there; {hit.name} ({hit.TypeName}) does:\n{Stage.DescribeAt(x, y)}");
        Tap(x, y);
    }

    static bool IsWithin(DisplayObject? o, DisplayObject outer)
    {
        while (o != null && o != outer) o = o.Parent;
        return o != null;
    }

    /// <summary>Presses and releases a point of the stage, a step each.</summary>
    public void Tap(double x, double y)
    {
        Press(x, y);
        Release(x, y);
    }

    /// <summary>Two taps that the system reports as one double click.</summary>
    public void DoubleTap(double x, double y)
    {
        Tap(x, y);
        TapAgain(x, y);
    }

    /// <summary>The next tap of a quick series.</summary>
    public void TapAgain(double x, double y)
    {
        PressAgain(x, y);
        Release(x, y);
    }

    /// <summary>The next press of a quick series.</summary>
    public void PressAgain(double x, double y)
    {
        host.Loop.Input.Post(new(InputKind.Press, (float)x, (float)y, Repeated: true));
        Step();
    }

    public Window Window => host.Loop.Window;

    public void Press(double x, double y) => Post(InputKind.Press, x, y);
    public void Release(double x, double y) => Post(InputKind.Release, x, y);
    public void Move(double x, double y) => Post(InputKind.Move, x, y);

    void Post(InputKind kind, double x, double y)
    {
        // a picker takes no presses until its new page has been drawn
        while (kind == InputKind.Press && Stage.CatalogPending && host.Game.Redraw() && Stage.CatalogPending) Thread.Sleep(5);

        // the window has the stage's size
        host.Loop.Input.Post(new(kind, (float)x, (float)y));
        Step();
    }

    /// <summary>Types into the field that has the focus.</summary>
    public void Type(string text)
    {
        host.Loop.Input.Post(new(InputKind.Text, Text: text));
        Step();
    }

    public void Press(Key key, Modifiers modifiers = Modifiers.None)
    {
        host.Loop.Input.Post(new(InputKind.KeyDown, Key: key, Modifiers: modifiers));
        host.Loop.Input.Post(new(InputKind.KeyUp, Key: key, Modifiers: modifiers));
        Step();
    }

    /// <summary>Closes the game as a player does and starts it again on the same saves.</summary>
    public void Restart()
    {
        Close();
        host = Open();
    }

    void Close()
    {
        Platform.Current.Quit();
        host.Dispose();
    }

    /// <summary>Saves what the window shows as a PNG file.</summary>
    public void Screenshot(string path)
    {
        // pickers show up when their pictures have been read, which others do in the background
        for (int i = 0; host.Game.Redraw() && Stage.Dirty && i < 200; i++) Thread.Sleep(10);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, Recorder.Png(host.Loop.Capture(), opaque: true));
    }

    /// <summary>Keeps a screenshot in the folder that PLUMIVER_PICTURES names, beside those of the tour; without one it is only drawn.</summary>
    public void KeepPicture(string name) =>
        Screenshot(Path.Combine(Environment.GetEnvironmentVariable("PLUMIVER_PICTURES") ?? storage, name + ".png"));

    /// <summary>A fault whose text holds this does not fail the test.</summary>
    public void Expect(string fault) => expected.Add(fault);

    public void Dispose()
    {
        AppDomain.CurrentDomain.FirstChanceException -= NoteFailure;
        Close();
        World.Reset();
        TempFolder.Delete(storage);

        string[] faults;
        lock (Log) faults = [.. Log.Where(line => Faults.Any(line.StartsWith) && !expected.Any(line.Contains))];
        if (faults.Length > 0) throw new InvalidOperationException($"{testFailure?.Message}\nThe game reported:\n{string.Join('\n', faults)}");
    }
}
