using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>A stage without a game: plays content made by the test, one step at a time, and takes its taps and keys.</summary>
sealed class BareStage
{
    public const int MainTimeline = 0, Panel = 1, Button = 2;

    public readonly StagePlatform Platform = new();
    public readonly Stage Stage = new();

    /// <summary>What listeners and scripts of the test wrote down.</summary>
    public readonly List<string> Log = [];

    public MovieClip Root => (MovieClip)Stage.Root!;

    /// <param name="draw">Fills the content; symbol 0 becomes the root if there is one.</param>
    public BareStage(Action<RigWriter>? draw = null)
    {
        World.Reset();
        World.Current.Platform = Platform;
        var rig = new RigWriter();

        // a panel that lets everything through but its own picture, and a small button
        rig.Art(Panel, 0, 0, 100, 50);
        rig.Art(Button, 0, 0, 20, 20);
        draw?.Invoke(rig);
        Rig.Current = rig.ToRig();

        Stage.Boot(() =>
        {
            var root = new MovieClip();
            root.BindSymbol(Rig.Current.Symbols[MainTimeline]);
            return root;
        });
    }

    public void Step(int steps = 1)
    {
        for (int i = 0; i < steps; i++) Stage.Tick();
    }

    public void Tap(double x, double y)
    {
        Stage.PointerDown(x, y);
        Stage.PointerUp(x, y);
    }

    public void Type(string text)
    {
        foreach (char c in text) Stage.KeyDown(0, c);
    }

    /// <summary>Writes down every event of some types that reaches an object.</summary>
    public void Watch(EventDispatcher who, string label, params string[] types)
    {
        foreach (string type in types) who.Listen(type, e => Log.Add($"{label} {e.type}"));
    }

    /// <summary>The log since the last call, in one line.</summary>
    public string Logged()
    {
        string all = string.Join(", ", Log);
        Log.Clear();
        return all;
    }

    /// <summary>A script that writes itself down.</summary>
    public AsFunc Script(string label, Action? then = null) => new(_ =>
    {
        Log.Add(label);
        then?.Invoke();
        return default;
    });

    public static string Names(DisplayObjectContainer container) => string.Join(" ", container.Kids.Select(k => k.name));

    public static string Message(Action action) => Assert.Throws<AsThrow>(action).Value.ToString();
}

sealed class StagePlatform : PlainPlatform
{
    public string Clipboard = "";
    public bool TakesText = true;
    public int FullscreenSwitches;

    public override string GetClipboard() => Clipboard;

    public override bool SetClipboard(string text)
    {
        if (TakesText) Clipboard = text;
        return TakesText;
    }

    public override void SetFullscreen(bool on) => FullscreenSwitches++;
}
