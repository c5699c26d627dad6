namespace Plumiver.Player;

/// <summary>A class as scripts hold it: named, and able to make instances.</summary>
public class AsClass(string name, int symbol, Type? nativeType, Func<Value[], AsObject?> factory) : AsObject
{
    public string Name => name;

    /// <summary>The timeline symbol that the class stands for, or 0.</summary>
    public int Symbol => symbol;
    public Type? NativeType => nativeType;

    public Value Create(params Value[] args) => factory(args);

    public override string toString() => $"[class {name}]";
}
