namespace Plumiver.Player;

/// <summary>Members of any value by name or key, as scripts reach them; null and undefined have none.</summary>
public static partial class Rt
{
    public static Value Get(Value owner, string name)
    {
        if (owner.Object is { } thing) return thing.GetMember(name);
        if (owner.IsNothing) throw Throw.NullAccess(name);
        if (owner.IsText && name == "length") return owner.ToString().Length;
        return MethodOf(owner, name);
    }

    // apart, since a method that holds a closure allocates it in every call
    static AsFunc MethodOf(Value primitive, string name) => new(args => Call(primitive, name, args));

    public static Value Set(Value owner, string name, Value value)
    {
        if (owner.Object is { } thing) thing.SetMember(name, value);
        else if (owner.IsNothing) throw Throw.NullAccess(name);
        return value;
    }

    public static Value Call(Value owner, string name, params Value[] args)
    {
        if (owner.Object is { } thing) return thing.CallMember(name, args);
        if (owner.IsNothing) throw Throw.NullAccess(name);
        return owner.IsText ? AsString.Dispatch(owner.ToString(), name, args) : AsNumber.Dispatch(owner, name, args);
    }

    public static Value GetIndex(Value owner, Value key) =>
        owner.Object is { } thing ? thing.GetIndex(key) : Get(owner, key.ToString());

    /// <summary>A text key: only what counts its elements reads a number in it.</summary>
    public static Value GetIndex(Value owner, string key) => owner.Object is ByteArray bytes ? bytes.GetMember(key) : GetIndex(owner, (Value)key);

    public static Value SetIndex(Value owner, Value key, Value value)
    {
        if (owner.Object is { } thing) thing.SetIndex(key, value);
        else Set(owner, key.ToString(), value);
        return value;
    }

    /// <summary>Adds to a member; the answer is what it held before when <paramref name="post"/> is set.</summary>
    public static double IncMember(Value owner, string name, int by, bool post)
    {
        double before = Get(owner, name).Number;
        Set(owner, name, before + by);
        return post ? before : before + by;
    }

    public static double IncIndex(Value owner, Value key, int by, bool post)
    {
        double before = GetIndex(owner, key).Number;
        SetIndex(owner, key, before + by);
        return post ? before : before + by;
    }

    public static bool Delete(Value owner, Value key)
    {
        if (owner.IsNothing) throw Throw.NullAccess(key.ToString());
        return owner.Object?.DeleteIndex(key) == true;
    }

    public static bool In(Value key, Value owner) => owner.Object?.HasIndex(key) == true;

    /// <summary>What a loop over the keys visits: a copy, so that the loop may change the object.</summary>
    public static List<Value> Keys(Value owner) => owner.Object?.LoopKeys() ?? [];
    public static List<Value> Values(Value owner) => owner.Object?.LoopValues() ?? [];

    /// <summary>The attributes of that name: <c>item.@id</c>.</summary>
    public static Value Attr(Value owner, string name) =>
        owner.Is(out XML? xml) ? xml.Attr(name) : owner.Is(out XMLList? list) ? list.Attr(name) : default;

    /// <summary>The elements of that name at any depth: <c>document..item</c>.</summary>
    public static Value Descend(Value owner, string name) => owner.Is(out XML? xml) ? xml.descendants(name) : default;

    /// <summary>Notes once that scripts reached for something that this player does not provide.</summary>
    public static void Missing(string what)
    {
        if (World.Current.Missing.Add(what)) Platform.Log("[not implemented] " + what);
    }
}

partial class World
{
    internal readonly HashSet<string> Missing = [];
}
