/*
 * Finds controls by their own name below the customization window and works them by real taps at
 * their centres. Tests name a control; Named searches for it, Middle gives the point, and Tap
 * makes sure that the point belongs to it.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>Reaches the controls that the tools draw themselves: they have names, but are no members.</summary>
static class ToolTaps
{
    /// <summary>
    /// The first match wins, with parents before their children. An unknown name throws, so a
    /// misspelt one is told at once.
    /// </summary>
    public static DisplayObject Named(this TestGame game, string name) =>
        Below(game["custombox"].As<DisplayObject>()!).FirstOrDefault(o => o.OwnName == name)
            ?? throw new ArgumentException($"Nothing is called {name}");

    /// <summary>
    /// Walks depth first, each holder ahead of what it contains.
    /// </summary>
    static IEnumerable<DisplayObject> Below(DisplayObject o) =>
        o is DisplayObjectContainer holder ? Enumerable.Range(0, holder.numChildren).Select(holder.getChildAt).SelectMany(Below).Prepend(o) : [o];

    public static (double X, double Y) Middle(this TestGame game, DisplayObject o) =>
        o.getBounds(game.Stage) is var b ? (b.x + b.width / 2, b.y + b.height / 2) : default;

    public static void Tap(this TestGame game, DisplayObject control)
    {
        var (x, y) = game.Middle(control);
        // Fails if something covers the centre of the control, where a tap would go to the wrong
        // object unnoticed.
        Assert.Same(control, game.Stage.PickAt(x, y));
        game.Tap(x, y);
    }

    public static void TapNamed(this TestGame game, params string[] names)
    {
        // Each name is looked up just before its tap, because the tap before may have brought the
        // control in.
        foreach (string name in names) game.Tap(game.Named(name));
    }

    /// <summary>Types in the place of all that a field holds.</summary>
    public static void Retype(this TestGame game, string field, string text)
    {
        // The tap gives the field the focus. The selection of up to 99 characters is then replaced
        // by the typing.
        game.TapNamed(field);
        ((TextField)game.Named(field)).setSelection(0, 99);
        game.Type(text);
    }
}
