namespace Plumiver.Game;

/// <summary>A screen, panel or dialog with code of its own; it knows the game that it belongs to.</summary>
public abstract class Screen : MovieClip
{
    MainTimeline? owner;

    /// <summary>The game's state. Found once, when the clip first asks: a clip never changes its game.</summary>
    protected MainTimeline game => owner ??= root as MainTimeline ?? MainTimeline.Current;

    /// <summary>Runs a handler of this clip, by its name, when the player presses the target.</summary>
    protected void OnPress(InteractiveObject target, string handler) => On(target, "mouseDown", handler);

    /// <summary>Runs a handler of this clip, by its name, whenever the target sends the event.</summary>
    protected void On(EventDispatcher target, string type, string handler) =>
        target.addEventListener(Event.Known(type), new AsFunc(this, handler));

    protected void Off(EventDispatcher target, string type, string handler) =>
        target.removeEventListener(Event.Known(type), new AsFunc(this, handler));

    /// <summary>Pages go round: after the last comes the first, before the first the last.</summary>
    internal static Value Wrap(Value page, Value last) => page > last ? 1 : page < 1 ? last : page;
}
