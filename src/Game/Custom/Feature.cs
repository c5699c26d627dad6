namespace Plumiver.Game;

/// <summary>
/// One of the newer features of the game. They all live in the customisation screen, which carries them through the
/// whole game, whatever screen the player sees.
/// </summary>
/// <remarks>
/// A feature plugs in with a class of its own and one line among the screen's features:
/// <code>[Feature] Theme theme => field ??= new(this);</code>
/// Its public members that begin with a small letter then answer to scripts as members of the screen. Those that
/// <see cref="CustomiseScreen.Schedule"/> names run by themselves: its tick in every step, its listeners on presses,
/// its detach when another screen takes over. A feature begins anew with each visit to the home screen; what it has to keep
/// belongs to <see cref="HandedOver"/>, to the main timeline or to a save.
/// </remarks>
abstract class Feature(CustomiseScreen screen)
{
    /// <summary>The screen that carries the feature; it may stand on no stage.</summary>
    protected CustomiseScreen screen { get; } = screen;

    protected MainTimeline game => screen.Game;

    /// <summary>Runs a member of this or another feature, by its name, whenever the target sends the event.</summary>
    protected void On(EventDispatcher target, string type, string handler, bool capture = false, int priority = 0) =>
        target.addEventListener(type, new AsFunc(screen, handler), capture, priority);

    protected void Off(EventDispatcher target, string type, string handler, bool capture = false) =>
        target.removeEventListener(type, new AsFunc(screen, handler), capture);
}
