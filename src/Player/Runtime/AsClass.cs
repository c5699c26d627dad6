namespace Plumiver.Player;

/// <summary>A class as scripts hold it: named, and able to make instances.</summary>
public class AsClass(string name, int symbol, Type? nativeType, Func<Value[], AsObject?> factory) : AsObject
{
    public string Name => name;

    /// <summary>The timeline symbol that the class stands for, or 0.</summary>
    public int Symbol => symbol;
    public Type? NativeType => nativeType;

    public Value Create(params Value[] args) => factory(args);

    /// <summary>Where one C# class serves many of the scripts' classes, an object tells which it belongs to.</summary>
    public bool IsClassOf(AsObject thing) => thing.Linkage == name || nativeType?.IsInstanceOfType(thing) == true;

    public override string toString() => $"[class {name}]";
}
