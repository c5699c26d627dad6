/*
 * Gives each kind of event its own class, which adds typed data to what Event carries: the
 * pointer, keys, text, errors, network status or progress. The sender fills an event through its
 * constructor and passes it to dispatchEvent, which hands that same instance to each listener it
 * reaches, so a field that one listener changes is changed for the next. Mouse, keyboard, focus
 * and uncaught error events bubble by default; the others reach ancestors only through capturing
 * listeners unless the sender asks for more. Event.Known collects the public string constants by
 * reflection, so a new constant here is accepted by Listen without being registered elsewhere.
 */
namespace Plumiver.Player;

[Script]
public partial class MouseEvent(
    string type, bool bubbles = true, bool cancelable = false, AsObject? relatedObject = null, bool ctrlKey = false, bool altKey = false,
    bool shiftKey = false, bool buttonDown = false, int delta = 0) : Event(type, bubbles, cancelable)
{
    /// <summary>
    /// EventDispatcher.Call leaves MOUSE_MOVE out of its profiling, as it does the two frame
    /// events.
    /// </summary>
    public const string CLICK = "click", DOUBLE_CLICK = "doubleClick", MOUSE_DOWN = "mouseDown", MOUSE_UP = "mouseUp",
        MOUSE_MOVE = "mouseMove", MOUSE_OVER = "mouseOver", MOUSE_OUT = "mouseOut", MOUSE_WHEEL = "mouseWheel",
        ROLL_OVER = "rollOver", ROLL_OUT = "rollOut", RELEASE_OUTSIDE = "releaseOutside",
        RIGHT_CLICK = "rightClick", RIGHT_MOUSE_DOWN = "rightMouseDown", RIGHT_MOUSE_UP = "rightMouseUp";

    /// <summary>
    /// No constructor parameter sets these: the sender must do so before dispatch, or they stay 0.
    /// </summary>
    public double stageX, stageY;

    /// <summary>Wheel steps.</summary>
    public int delta = delta;
    public bool buttonDown = buttonDown, ctrlKey = ctrlKey, altKey = altKey, shiftKey = shiftKey, commandKey;
    public AsObject? relatedObject = relatedObject;

    /// <summary>The pointer in the coordinates of the object whose listeners run.</summary>
    public double localX => Local.X;
    /// <summary>
    /// Worked out anew at each read, as Fire changes currentTarget along the way. With a parent at
    /// x 100 on the stage and its child at 30, neither scaled, stageX 150 gives localX 50 to the
    /// parent's listeners and 20 to the child's. Before dispatch, or on a target that isn't a
    /// display object, the stage position comes back.
    /// </summary>
    public double localY => Local.Y;

    (double X, double Y) Local => currentTarget is DisplayObject o ? o.ToLocal(stageX, stageY) : (stageX, stageY);

    /// <summary>
    /// Nothing to do here: display changes ask for a new picture through MarkDirty.
    /// </summary>
    public void updateAfterEvent() { }

    /// <summary>
    /// The base method would return a plain Event without a position. The new event has no target,
    /// so dispatchEvent sets it to the object it is sent to, while an event sent again keeps its
    /// first.
    /// </summary>
    public override Event clone() =>
        new MouseEvent(type, bubbles, cancelable, buttonDown: buttonDown, delta: delta) { stageX = stageX, stageY = stageY };
}

[Script]
public partial class KeyboardEvent(
    string type, bool bubbles = true, bool cancelable = false, uint charCode = 0, uint keyCode = 0, uint keyLocation = 0,
    bool ctrlKey = false, bool altKey = false, bool shiftKey = false) : Event(type, bubbles, cancelable)
{
    public const string KEY_DOWN = "keyDown", KEY_UP = "keyUp";

    /// <summary>
    /// The constructor takes charCode before keyCode, so arguments given by position must follow
    /// that order.
    /// </summary>
    public uint keyCode = keyCode, charCode = charCode, keyLocation = keyLocation;
    public bool ctrlKey = ctrlKey, altKey = altKey, shiftKey = shiftKey, commandKey;
}

[Script]
public partial class FocusEvent(
    string type, bool bubbles = true, bool cancelable = false, AsObject? relatedObject = null, bool shiftKey = false, uint keyCode = 0)
    : Event(type, bubbles, cancelable)
{
    public const string FOCUS_IN = "focusIn", FOCUS_OUT = "focusOut", KEY_FOCUS_CHANGE = "keyFocusChange", MOUSE_FOCUS_CHANGE = "mouseFocusChange";

    public AsObject? relatedObject = relatedObject;
    public bool shiftKey = shiftKey;
    public uint keyCode = keyCode;
}

[Script]
public partial class TextEvent(string type, bool bubbles = false, bool cancelable = false, string? text = "")
    : Event(type, bubbles, cancelable)
{
    public const string TEXT_INPUT = "textInput", LINK = "link";
    public string? text = text;
}

[Script]
public partial class ErrorEvent(string type, bool bubbles = false, bool cancelable = false, string? text = "")
    : Event(type, bubbles, cancelable)
{
    public const string ERROR = "error";
    public string? text = text;
}

[Script]
public partial class IOErrorEvent(string type, bool bubbles = false, bool cancelable = false, string? text = "")
    : Event(type, bubbles, cancelable)
{
    /// <summary>
    /// Derives from Event itself, so a type test for ErrorEvent doesn't match it.
    /// </summary>
    public const string IO_ERROR = "ioError";
    public string? text = text;
}

[Script]
public partial class SecurityErrorEvent(string type, bool bubbles = false, bool cancelable = false, string? text = "")
    : Event(type, bubbles, cancelable)
{
    public const string SECURITY_ERROR = "securityError";
    public string? text = text;
}

[Script]
public partial class NetStatusEvent(string type, bool bubbles = false, bool cancelable = false, Value info = default)
    : Event(type, bubbles, cancelable)
{
    public const string NET_STATUS = "netStatus";
    public Value info = info;
}

[Script]
public partial class ProgressEvent(string type, bool bubbles = false, bool cancelable = false, double bytesLoaded = 0, double bytesTotal = 0)
    : Event(type, bubbles, cancelable)
{
    public const string PROGRESS = "progress";
    public double bytesLoaded = bytesLoaded, bytesTotal = bytesTotal;
}

[Script]
public partial class TimerEvent(string type, bool bubbles = false, bool cancelable = false) : Event(type, bubbles, cancelable)
{
    public const string TIMER = "timer", TIMER_COMPLETE = "timerComplete";
    public void updateAfterEvent() { }
}

[Script]
public partial class UncaughtErrorEvent(string type, bool bubbles = true, bool cancelable = true, Value error = default)
    : Event(type, bubbles, cancelable)
{
    /// <summary>
    /// Cancelable by default, so preventDefault takes effect and dispatchEvent returns false.
    /// </summary>
    public const string UNCAUGHT_ERROR = "uncaughtError";
    public Value error = error;
}
