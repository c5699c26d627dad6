namespace Plumiver.Player;

partial class Rt
{
    /// <summary>Calls a value; a class called with one argument is a cast and answers that argument.</summary>
    public static Value Invoke(Value function, params Value[] args)
    {
        if (function.Is(out AsFunc? f)) return f.Invoke(args);
        if (function.Is(out AsClass? type)) return args.Length == 1 ? args[0] : type.Create(args);
        throw Throw.TypeError("Error #1006: value is not a function.");
    }

    public static Value New(Value type, params Value[] args) =>
        type.Is(out AsClass? made) ? made.Create(args) : throw Throw.TypeError("Error #1007: Instantiation attempted on a non-constructor.");

    /// <param name="symbol">The timeline symbol that the class stands for, or 0.</param>
    public static AsClass Register(string name, int symbol, Type? nativeType, Func<Value[], AsObject?> factory)
    {
        var type = new AsClass(name, symbol, nativeType, factory);
        RegisterClass(type);
        if (symbol > 0) World.Current.Classes.BySymbol[symbol] = type;
        return type;
    }

    public static void RegisterClass(AsClass type)
    {
        var classes = World.Current.Classes;
        classes.ByName[type.Name] = type;
        if (type.NativeType != null) classes.ByType[type.NativeType] = type;
    }

    public static AsClass? FindClass(string name) => World.Current.Classes.ByName.GetValueOrDefault(name);
    public static AsClass? FindClass(int symbol) => World.Current.Classes.BySymbol.GetValueOrDefault(symbol);

    public static string QualifiedName(Value value)
    {
        if (value.IsExactlyNull) return "null";
        if (value.Is(out AsClass? type)) return type.Name;
        if (value.Object is not { } thing) return "flash.display::" + value.TypeOf;
        return thing.Linkage
            ?? (World.Current.Classes.ByType.TryGetValue(thing.GetType(), out type) ? type.Name : "flash.display::" + thing.TypeName);
    }
}

/// <summary>Every class that scripts find by name, that timelines place, and that an object leads back to.</summary>
sealed class ClassRegistry
{
    public readonly Dictionary<string, AsClass> ByName = new(StringComparer.Ordinal);
    public readonly Dictionary<int, AsClass> BySymbol = [];
    public readonly Dictionary<Type, AsClass> ByType = [];
}

partial class World
{
    internal readonly ClassRegistry Classes = new();
}
