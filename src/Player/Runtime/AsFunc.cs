namespace Plumiver.Player;

/// <summary>
/// A function that scripts hold: a member of an object by its name, or native code.
/// Two that name the same member of the same object are equal, so a listener is removed with a fresh one.
/// </summary>
public sealed class AsFunc : AsObject
{
    readonly Func<Value[], Value>? body;
    readonly AsObject? owner;
    readonly string? name;

    public AsFunc(AsObject owner, string name)
    {
        this.owner = owner;
        this.name = name;
    }

    public AsFunc(Func<Value[], Value> body) => this.body = body;

    /// <summary>The member that it calls; null for native code.</summary>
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
        (body != null ? ReferenceEquals(body, f.body) : f.body == null && ReferenceEquals(owner, f.owner) && name == f.name);

    public override int GetHashCode() => body?.GetHashCode() ?? owner!.GetHashCode() ^ name!.GetHashCode();
}
