namespace Plumiver.Player;

/// <summary>Keeps listeners and calls them. Display objects also ask their ancestors, down to the target and back up.</summary>
[Script]
public partial class EventDispatcher : AsObject
{
    sealed record Listener(AsFunc? Fn, bool Capture, int Priority);

    // an array is never changed, only replaced: a walk under way keeps the listeners it began with
    Dictionary<string, Listener[]>? listeners;

    public void addEventListener(string type, AsFunc? listener, bool useCapture = false, int priority = 0, bool useWeakReference = false)
    {
        listeners ??= new(StringComparer.Ordinal);
        var old = listeners.GetValueOrDefault(type) ?? [];
        if (Find(old, listener, useCapture) >= 0) return;

        int place = old.Length;
        while (place > 0 && old[place - 1].Priority < priority) place--;
        listeners[type] = [.. old[..place], new(listener, useCapture, priority), .. old[place..]];
        NoteFrameListener(type, listening: true);
    }

    /// <summary>Listens with code of this program; keep the function to remove it again.</summary>
    public AsFunc Listen(string type, Action<Event> listener)
    {
        var function = new AsFunc(args => { listener(args.At(0).As<Event>()!); return default; });
        addEventListener(Event.Known(type), function);
        return function;
    }

    public void removeEventListener(string type, AsFunc? listener, bool useCapture = false)
    {
        if (listeners == null || !listeners.TryGetValue(type, out var old)) return;
        int place = Find(old, listener, useCapture);
        if (place < 0) return;

        if (old.Length > 1)
        {
            listeners[type] = [.. old[..place], .. old[(place + 1)..]];
            return;
        }
        listeners.Remove(type);
        NoteFrameListener(type, listening: false);
    }

    static int Find(Listener[] among, AsFunc? listener, bool capture)
    {
        for (int i = 0; i < among.Length; i++)
            if (among[i].Capture == capture && Equals(among[i].Fn, listener)) return i;
        return -1;
    }

    public bool hasEventListener(string type) => listeners != null && listeners.ContainsKey(type);
    public bool willTrigger(string type) => hasEventListener(type);

    /// <summary>Whether it hears such an event on its way down to a descendant.</summary>
    internal bool Captures(string type) => listeners?.GetValueOrDefault(type) is { } all && Array.Exists(all, listener => listener.Capture);

    void NoteFrameListener(string type, bool listening)
    {
        var world = World.Current;
        if (type == Event.ENTER_FRAME) Note(ref world.EnterFrame);
        else if (type == Event.EXIT_FRAME) Note(ref world.ExitFrame);

        void Note(ref EventDispatcher[] all)
        {
            if (!listening) all = Array.FindAll(all, d => d != this);
            else if (Array.IndexOf(all, this) < 0) all = [.. all, this];
        }
    }

    /// <summary>Sends the event through the listeners; false when one of them prevented what would follow.</summary>
    public bool dispatchEvent(Event e)
    {
        e.StopNow = e.StopAfter = false;
        e.target ??= this;

        if (this is DisplayObject { Parent: not null } o) Travel(e, o);
        else
        {
            e.eventPhase = Event.AtTarget;
            Fire(e, capture: false);
        }
        return !e.isDefaultPrevented();
    }

    static void Travel(Event e, DisplayObject target)
    {
        // listeners may move the target; the event keeps the way it set out on
        var way = new List<DisplayObject>();
        for (var above = target.Parent; above != null; above = above.Parent) way.Add(above);

        e.eventPhase = Event.Capturing;
        for (int i = way.Count - 1; i >= 0 && !e.StopAfter; i--) way[i].Fire(e, capture: true);
        if (e.StopAfter) return;

        e.eventPhase = Event.AtTarget;
        target.Fire(e, capture: false);
        if (!e.bubbles) return;

        e.eventPhase = Event.Bubbling;
        for (int i = 0; i < way.Count && !e.StopAfter; i++) way[i].Fire(e, capture: false);
    }

    /// <summary>Calls the listeners of this object alone. A failing one is reported, and the others still run.</summary>
    public void Fire(Event e, bool capture)
    {
        if (listeners == null || !listeners.TryGetValue(e.type, out var all)) return;

        e.currentTarget = this;
        foreach (var listener in all)
        {
            if (listener.Capture != capture) continue;
            Call(listener.Fn, e);
            if (e.StopNow) return;
        }
    }

    static void Call(AsFunc? function, Event e)
    {
        string type = e.type;
        var watch = StepWatch.StartIf(Stage.Profiling && type is not (Event.ENTER_FRAME or Event.EXIT_FRAME or MouseEvent.MOUSE_MOVE));
        try
        {
            if (function == null) throw Throw.TypeError("Error #1006: value is not a function.");
            function.Invoke(e.AsArguments);
        }
        catch (Exception failure)
        {
            Stage.Report(failure, "listener for " + type);
        }
        if (watch.Running) watch.Note($"{type}:{function?.Name ?? "fn"}");
    }
}

partial class World
{
    /// <summary>Who hears the events of every step, in the order of first registration.</summary>
    internal EventDispatcher[] EnterFrame = [], ExitFrame = [];
}
