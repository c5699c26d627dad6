namespace Plumiver.Player;

/// <summary>Something that happened, on its way through the listeners.</summary>
[Script]
public partial class Event(string type, bool bubbles = false, bool cancelable = false) : AsObject
{
    public const string ACTIVATE = "activate", ADDED = "added", ADDED_TO_STAGE = "addedToStage", CANCEL = "cancel",
        CHANGE = "change", CLOSE = "close", COMPLETE = "complete", DEACTIVATE = "deactivate", ENTER_FRAME = "enterFrame",
        EXIT_FRAME = "exitFrame", FRAME_CONSTRUCTED = "frameConstructed", FULLSCREEN = "fullScreen", INIT = "init",
        MOUSE_LEAVE = "mouseLeave", OPEN = "open", REMOVED = "removed", REMOVED_FROM_STAGE = "removedFromStage",
        RENDER = "render", RESIZE = "resize", SCROLL = "scroll", SELECT = "select", SOUND_COMPLETE = "soundComplete",
        TAB_INDEX_CHANGE = "tabIndexChange", UNLOAD = "unload";

    static readonly HashSet<string> types =
    [
        .. from kind in typeof(Event).Assembly.GetTypes()
           where kind.IsAssignableTo(typeof(Event))
           from constant in kind.GetFields()
           where constant.IsLiteral && constant.FieldType == typeof(string)
           select (string)constant.GetRawConstantValue()!,
    ];

    /// <summary>The type itself. Scripts may listen for anything, but when code of this program misspells an event, that fails at once.</summary>
    public static string Known(string type) => types.Contains(type) ? type : throw new ArgumentException($"There is no event \"{type}\"");

    internal const uint Capturing = 1, AtTarget = 2, Bubbling = 3;

    public string type = type;
    public bool bubbles = bubbles, cancelable = cancelable;

    /// <summary>The object that the event was sent to.</summary>
    public AsObject target = null!;

    /// <summary>The object whose listeners run now.</summary>
    public AsObject currentTarget = null!;
    public uint eventPhase = AtTarget;

    /// <summary>Ends the walk after the current listener.</summary>
    internal bool StopNow;

    /// <summary>Ends the walk after the current object.</summary>
    internal bool StopAfter;

    /// <summary>What a listener is called with; one list serves them all.</summary>
    internal Value[] AsArguments => field ??= [this];

    bool Prevented { get; set; }

    public void stopPropagation() => StopAfter = true;
    public void stopImmediatePropagation() => StopNow = StopAfter = true;
    public void preventDefault() => Prevented |= cancelable;
    public bool isDefaultPrevented() => Prevented;

    public virtual Event clone() => new(type, bubbles, cancelable);
    public override string toString() => $"[Event type=\"{type}\"]";
}
