namespace Plumiver.Player;

/// <summary>
/// Buttons act on the press. So the second press of a double click, and the third of a series, would land on whatever the first
/// has opened under the pointer: "Reset" in a question, or a card that replaces the character. Nobody aimed at that, and it gets
/// no press.
/// </summary>
partial class Stage
{
    /// <summary>A button that was built anew, or shrinks while pressed, shares at least so much of its area with its old self.</summary>
    const double SameButton = 0.7;

    /// <summary>Of the stage's area.</summary>
    const double LargestButton = 0.5;

    static readonly string[] pressEvents = [MouseEvent.MOUSE_DOWN, MouseEvent.MOUSE_UP, MouseEvent.CLICK];

    /// <summary>Null when it met no button.</summary>
    (double X, double Y, InteractiveObject Target, string Names, Rectangle Bounds)? lastPress;

    void NotePress(double x, double y, InteractiveObject target) =>
        lastPress = IsButton(target) ? (x, y, target, NamesOf(target), target.getBounds(this)) : null;

    /// <summary>
    /// Whether the object, or what holds it, listens for presses of its own; stage and movie hear of all. A figure doesn't: whoever pulls
    /// at it again and again means each pull, whatever lies there by then.
    /// </summary>
    static bool IsButton(InteractiveObject target) => WayOut(target, Root).Exists(o => pressEvents.Any(o.hasEventListener));

    /// <summary>Tells the X of a panel from that of the screen below, which often lies in the same place.</summary>
    static string NamesOf(InteractiveObject button) => $"{button.Parent?.OwnName}.{button.OwnName}";

    /// <summary>Whether the last press has put something else in the place that it hit.</summary>
    public bool LastPressChangedItsTarget()
    {
        if (lastPress is not var (x, y, pressed, names, before)) return false;

        var now = PickAt(x, y);
        if (now == pressed) return false;

        // what fills the screen is no button: whoever taps through a film means each of its pictures
        var after = now.getBounds(this);
        bool isButton = AreaOf(before) < LargestButton * stageWidth * stageHeight;
        return isButton && NamesOf(now) != names || AreaOf(before.intersection(after)) < SameButton * Math.Max(AreaOf(before), AreaOf(after));

        static double AreaOf(Rectangle r) => r.width * r.height;
    }
}
