namespace Plumiver.Game;

/// <summary>
/// A tool or a part of the game's look. Features live in the customisation screen, which carries them through the whole
/// game, whatever screen the player sees.
/// </summary>
/// <remarks>
/// A feature plugs in with a class of its own and one line in <see cref="Features"/>, which hands it its neighbours.
/// Its public members that begin with a small letter then answer to scripts as members of the screen. What is to run by
/// itself (a tick in every step, listeners on presses, a detach when another screen takes over) gets a row in the
/// <see cref="Schedule"/>. A feature begins anew with each visit to the home screen; what it has to keep belongs to
/// <see cref="HandedOver"/>, to the main timeline or to a save.
/// </remarks>
abstract class Feature(CustomiseScreen screen)
{
    /// <summary>The screen that carries the feature, with the children of the open tab; it may stand on no stage.</summary>
    protected CustomiseScreen screen { get; } = screen;

    protected MainTimeline game => screen.Game;

    /// <summary>The number of the character that the features work on.</summary>
    protected int Slot => screen.Host.ChosenSlot();

    protected HandedOver HandedOver => screen.Features.HandedOver;

    protected static void On(EventDispatcher target, string type, Delegate handler) =>
        target.addEventListener(Event.Known(type), AsFunc.Of(handler));

    /// <summary>Runs an action when the player presses a button; nothing else hears of that press.</summary>
    protected static void OnPress(InteractiveObject button, Action action) => On(button, "mouseDown", (MouseEvent press) =>
    {
        press.stopImmediatePropagation();
        action();
    });

    /// <summary>As <see cref="On"/>, for a target that outlives the screen, as the stage, the game and a save do: the listener ends with the host.</summary>
    protected void OnWhileHost(EventDispatcher target, string type, Delegate handler, bool capture = false, int priority = 0) =>
        screen.Host.Listen(target, type, AsFunc.Of(handler), capture, priority);

    protected static void Off(EventDispatcher target, string type, Delegate handler, bool capture = false) =>
        target.removeEventListener(Event.Known(type), AsFunc.Of(handler), capture);
}
