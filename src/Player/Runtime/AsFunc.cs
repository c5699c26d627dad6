namespace Plumiver.Player;

/// <summary>
/// A function that scripts hold: a member of an object by its name, a listener's method, or other native code.
/// Two that name the same member or method of the same object are equal, so a listener is removed with a fresh one.
/// </summary>
public sealed class AsFunc : AsObject
{
    readonly Func<Value[], Value>? body;
    readonly Delegate? listener;
    readonly AsObject? owner;
    readonly string? name;

    public AsFunc(AsObject owner, string name)
    {
        this.owner = owner;
        this.name = name;
    }

    public AsFunc(Func<Value[], Value> body) => this.body = body;

    AsFunc(Delegate listener, Func<Value[], Value> body) : this(body) => (this.listener, name) = (listener, listener.Method.Name);

    /// <summary>Has a method hear events, of whatever kind it takes: <c>AsFunc.Of(Press)</c>.</summary>
    public static AsFunc Of(Delegate listener) =>
        listener is Action hear ? new(hear, _ =>
        {
            hear();
            return default;
        })
        : Hearing<Event>(listener) ?? Hearing<MouseEvent>(listener) ?? Hearing<KeyboardEvent>(listener) ?? Hearing<FocusEvent>(listener)
        ?? Hearing<TextEvent>(listener) ?? Hearing<TimerEvent>(listener) ?? Hearing<NetStatusEvent>(listener)
        ?? throw new ArgumentException($"{listener.Method.Name} takes no event");

    static AsFunc? Hearing<T>(Delegate listener) where T : Event
    {
        if (listener.Method.GetParameters() is not [var parameter] || parameter.ParameterType != typeof(T)) return null;

        // a parameter with a default gives the method a delegate type of its own
        var hear = listener.Method.CreateDelegate<Action<T?>>(listener.Target);
        return new(hear, args =>
        {
            hear(args.At(0).As<T>());
            return default;
        });
    }

    /// <summary>The member or method that it calls; null for other native code.</summary>
    public string? Name => name;

    public Value Invoke(params Value[] args) => body != null ? body(args) : owner!.CallMember(name!, args);

    public override Value CallMember(string name, Value[] args) => name switch
    {
        "call" => Invoke(args.Rest(1)),
        "apply" => Invoke(args.At(1).Is(out AsArray? list) ? [.. list] : Arguments.None),
        _ => base.CallMember(name, args),
    };

    public override string toString() => "function Function() {}";

    public override bool Equals(object? other) => other is AsFunc f &&
        (listener != null ? listener.Equals(f.listener)
            : body != null ? ReferenceEquals(body, f.body)
            : f.body == null && ReferenceEquals(owner, f.owner) && name == f.name);

    public override int GetHashCode() => listener?.GetHashCode() ?? body?.GetHashCode() ?? owner!.GetHashCode() ^ name!.GetHashCode();
}
