namespace Plumiver.Player;

/// <summary>Pointer and keyboard: every input reaches its object at once, outside the steps.</summary>
partial class Stage
{
    InteractiveObject? focused, overTarget, downTarget;
    double pointerX, pointerY;
    bool pointerDown;

    // how often the caret has appeared or disappeared
    double blinks;

    /// <summary>The last pointer position, in stage coordinates.</summary>
    public double PointerX => pointerX;
    public double PointerY => pointerY;
    public bool IsPointerDown => pointerDown;

    /// <summary>Grows whenever the pointer is taken away; a gesture that sees another number has been broken off.</summary>
    public int InputEpoch;

    /// <summary>Grows with every press, release, turn of the wheel and key. A pointer that only moves changes nothing for good.</summary>
    public int Gestures { get; private set; }

    /// <summary>The object that the keyboard speaks to, or null.</summary>
    public InteractiveObject? focus
    {
        get => focused;
        set
        {
            if (value == focused) return;
            var old = focused;
            focused = value;
            if (old != null) Send(old, new FocusEvent(FocusEvent.FOCUS_OUT, relatedObject: value), "focus out");
            if (value != null) Send(value, new FocusEvent(FocusEvent.FOCUS_IN, relatedObject: old), "focus in");
            MarkDirty();
        }
    }

    public void PointerMove(double x, double y)
    {
        if (x == pointerX && y == pointerY) return;
        NoteInput(x, y, isGesture: false);
        var target = Hover();
        SendMouse(MouseEvent.MOUSE_MOVE, target);
        FollowPointer();
    }

    public void PointerDown(double x, double y)
    {
        NoteInput(x, y);
        pointerDown = true;
        var target = Hover();
        downTarget = target;
        NotePress(x, y, target);

        if (target is TextField { type: "input" } field)
        {
            focus = field;
            field.PointerAt(x, y);
            Platform.Current.RequestKeyboard(field);
        }
        else if (focused is TextField) focus = null;

        SendMouse(MouseEvent.MOUSE_DOWN, target);
    }

    public void PointerUp(double x, double y)
    {
        NoteInput(x, y);
        pointerDown = false;
        EndDrag();
        var target = Hover();

        // known before anybody hears of the release, which may take what lies under the pointer off the stage
        var clicked = downTarget?.FindStage() == this ? CommonAncestor(target, downTarget) : null;
        SendMouse(MouseEvent.MOUSE_UP, target);

        var pressed = downTarget;
        downTarget = null;
        if (clicked != null && pressed?.FindStage() == this) SendMouse(MouseEvent.CLICK, clicked);
    }

    public void PointerWheel(double x, double y, int delta)
    {
        NoteInput(x, y);
        SendMouse(MouseEvent.MOUSE_WHEEL, PickAt(x, y), delta);
    }

    /// <summary>Lets go of the pointer without a click, since the player is elsewhere now.</summary>
    public void CancelPointer()
    {
        NoteInput(pointerX, pointerY);
        pointerDown = false;
        downTarget = null;
        EndDrag();
        InputEpoch++;
        SendMouse(MouseEvent.MOUSE_UP, this);
        HoverOver(null);
    }

    public void KeyDown(uint keyCode, uint charCode = 0, bool ctrl = false, bool alt = false, bool shift = false)
    {
        SendKey(KeyboardEvent.KEY_DOWN, "key down", keyCode, charCode, ctrl, alt, shift);
        if (focused is TextField field) Guard(() => field.KeyTyped(keyCode, charCode, ctrl), "key down");
    }

    public void KeyUp(uint keyCode, uint charCode = 0, bool ctrl = false, bool alt = false, bool shift = false) =>
        SendKey(KeyboardEvent.KEY_UP, "key up", keyCode, charCode, ctrl, alt, shift);

    void SendKey(string type, string label, uint keyCode, uint charCode, bool ctrl, bool alt, bool shift)
    {
        NoteInput(pointerX, pointerY);

        // scripts that save a line on Enter ask for its character; keys that print have none, since they type by themselves
        if (keyCode == KeyCode.Enter) charCode = KeyCode.Enter;
        var e = new KeyboardEvent(type, charCode: charCode, keyCode: keyCode, ctrlKey: ctrl, altKey: alt, shiftKey: shift);
        Send(focused ?? this, e, label);
    }

    void NoteInput(double x, double y, bool isGesture = true)
    {
        (pointerX, pointerY) = (x, y);
        if (isGesture) Gestures++;
        var state = State;
        if (state.AwaitingTick) return;
        state.AwaitingTick = true;
        state.AwaitingSince = Platform.Current.Milliseconds;
    }

    /// <summary>The object that takes the pointer at a point; the stage where there is none.</summary>
    public InteractiveObject PickAt(double x, double y)
    {
        if (Root is not DisplayObjectContainer) return this;
        var found = Pick(x, y);
        return found == null || found == PassToParent ? this : found;
    }

    /// <summary>Whether the pointer is over an object or something inside it.</summary>
    public bool IsPointerOver(DisplayObject target) => IsWithin(PickAt(pointerX, pointerY), target);

    /// <summary>Whether an object is another one, or lies somewhere inside it.</summary>
    internal static bool IsWithin(DisplayObject? o, DisplayObject? outer)
    {
        for (; o != null; o = o.Parent)
            if (o == outer) return true;
        return false;
    }

    // released on a sibling, a click belongs to what holds both
    static InteractiveObject CommonAncestor(InteractiveObject released, InteractiveObject pressed)
    {
        DisplayObject common = released;
        while (!IsWithin(pressed, common)) common = common.Parent!;
        return (InteractiveObject)common;
    }

    InteractiveObject Hover()
    {
        var target = PickAt(pointerX, pointerY);
        HoverOver(target);
        return target;
    }

    void HoverOver(InteractiveObject? now)
    {
        var old = overTarget;
        if (old == now) return;
        overTarget = now;

        if (old != null)
        {
            SendMouse(MouseEvent.MOUSE_OUT, old);
            foreach (var o in WayOut(old, now)) Roll(MouseEvent.ROLL_OUT, o, "roll out");
        }
        if (now != null)
        {
            SendMouse(MouseEvent.MOUSE_OVER, now);
            foreach (var o in Enumerable.Reverse(WayOut(now, old))) Roll(MouseEvent.ROLL_OVER, o, "roll over");
        }
    }

    /// <summary>An object and its ancestors, up to the first that also holds the other.</summary>
    static List<DisplayObject> WayOut(DisplayObject from, DisplayObject? other)
    {
        var way = new List<DisplayObject>();
        for (var o = from; o != null && !IsWithin(other, o); o = o.Parent) way.Add(o);
        return way;
    }

    void Roll(string type, DisplayObject o, string label)
    {
        if (o.hasEventListener(type)) Send(o, Mouse(type, bubbles: false), label);
    }

    void SendMouse(string type, InteractiveObject target, int delta = 0) => Send(target, Mouse(type, bubbles: true, delta), "mouse " + type);

    MouseEvent Mouse(string type, bool bubbles, int delta = 0) =>
        new(type, bubbles, buttonDown: pointerDown, delta: delta) { stageX = pointerX, stageY = pointerY };

    /// <summary>Has the picture drawn anew whenever the caret appears or disappears.</summary>
    void BlinkCaret()
    {
        double now = Math.Floor(Platform.Current.Milliseconds / TextField.BlinkMs);
        if (now == blinks) return;
        blinks = now;
        if (focused is TextField { ShowsCaret: true }) MarkDirty();
    }

    /// <summary>Forgets hover and focus that lay within an object that left.</summary>
    internal void ObjectRemoved(DisplayObject gone)
    {
        if (IsWithin(overTarget, gone)) overTarget = null;
        if (IsWithin(focused, gone)) focused = null;
    }
}
