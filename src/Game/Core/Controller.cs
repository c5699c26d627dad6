namespace Plumiver.Game;

/// <summary>One topic of the game's behaviour. It works on the state and the children of the main timeline.</summary>
/// <remarks>
/// A controller plugs in with one line on <see cref="MainTimeline"/>:
/// <code>[Exposed] internal HomeBars Bars => field ??= new(this);</code>
/// Its public members that begin with a small letter then answer to scripts and listeners as members of the timeline.
/// </remarks>
abstract class Controller(MainTimeline game)
{
    protected MainTimeline game { get; } = game;
    protected Stage stage => game.stage!;

    /// <summary>Runs a handler of this or another controller, by its name, whenever the target sends the event.</summary>
    protected void On(EventDispatcher target, string type, string handler) => target.addEventListener(Event.Known(type), new AsFunc(game, handler));

    protected void Off(EventDispatcher target, string type, string handler) => target.removeEventListener(Event.Known(type), new AsFunc(game, handler));

    /// <summary>The same for a method that no other code has to find by its name.</summary>
    protected static void On(EventDispatcher target, string type, Delegate handler) => target.addEventListener(Event.Known(type), AsFunc.Of(handler));

    protected static void Off(EventDispatcher target, string type, Delegate handler) => target.removeEventListener(Event.Known(type), AsFunc.Of(handler));

    protected void OnPress(InteractiveObject target, string handler) => On(target, "mouseDown", handler);

    protected void OnPresses(MovieClip bar, params ReadOnlySpan<(string Button, string Handler)> buttons)
    {
        foreach (var (button, handler) in buttons) OnPress(bar.Clip(button), handler);
    }

    /// <summary>Gives one value to all fields of the timeline that some patterns stand for.</summary>
    protected void Set(Value value, string patterns)
    {
        foreach (string name in Names.Expand(patterns)) game.SetMember(name, value);
    }
}

/// <summary>The controller of a frame of the main timeline: <c>public void frame14() => Enter(Options);</c></summary>
abstract class ScreenController(MainTimeline game) : Controller(game)
{
    /// <summary>The script of its frame: the children are there.</summary>
    public abstract void Enter();

    /// <summary>Before the saves are written, these put the player's work into them. Each runs even if the one before failed.</summary>
    public virtual Action[] Writers => [];
}
