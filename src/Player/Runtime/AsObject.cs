namespace Plumiver.Player;

/// <summary>
/// Everything that scripts can reach. Answers members by name: those that its class declares through
/// generated tables, all others from a table of its own that scripts fill.
/// </summary>
public class AsObject
{
    private protected Slots<string>? dynamic;

    /// <summary>The name that scripts see: the class's own, or the row's where one class serves many.</summary>
    public virtual string TypeName => GetType().Name;

    /// <summary>The name of its class in the registry, where one C# class serves many of them.</summary>
    public virtual string? Linkage => null;

    /// <summary>Changes whenever a member that its class doesn't declare is written or deleted.</summary>
    public long DynamicVersion => dynamic?.Version ?? 0;

    /// <summary>While it stays the same, no member that scripts have added was written or deleted.</summary>
    public int Revision => dynamic?.Revision ?? 0;

    public virtual Value GetMember(string name) => GetDynamic(name);

    /// <summary>Writes a member; true when the name was taken.</summary>
    public virtual bool SetMember(string name, Value value)
    {
        SetDynamic(name, value);
        return true;
    }

    /// <summary>For thousands of names that no class declares: straight to the object's own table, past those of all its classes.</summary>
    public Value GetDynamic(string name) => dynamic != null && dynamic.TryGet(name, out var value) ? value : default;
    public void SetDynamic(string name, Value value) => (dynamic ??= new()).Set(name, value);

    public virtual Value CallMember(string name, Value[] args)
    {
        switch (name)
        {
            case "hasOwnProperty": return hasOwnProperty(args.Length > 0 ? args[0].ToString() : "");
            case "toString": return toString();
            case "valueOf": return this;
        }

        var member = GetMember(name);
        if (member.Is(out AsFunc? function)) return function.Invoke(args);
        if (member.Is(out AsClass? type)) return type.Create(args);
        throw Throw.TypeError($"Error #1006: {name} is not a function.");
    }

    public virtual bool DeleteMember(string name) => dynamic != null && dynamic.Remove(name);
    public virtual List<string> MemberKeys() => dynamic?.Keys() ?? [];
    public virtual List<Value> MemberValues() => dynamic?.Values() ?? [];
    public virtual bool hasOwnProperty(string name) => dynamic != null && dynamic.TryGet(name, out _);
    public virtual string toString() => $"[object {TypeName}]";

    // a key may be any value; lists and dictionaries answer it in their own way
    public virtual Value GetIndex(Value key) => GetMember(key.ToString());
    public virtual void SetIndex(Value key, Value value) => SetMember(key.ToString(), value);
    public virtual bool DeleteIndex(Value key) => DeleteMember(key.ToString());
    public virtual bool HasIndex(Value key) => !GetMember(key.ToString()).IsUndefined;

    /// <summary>What a loop over the keys, or over the values, visits.</summary>
    public virtual List<Value> LoopKeys() => [.. MemberKeys()];
    public virtual List<Value> LoopValues() => MemberValues();

    /// <summary>What the object counts where a number is wanted.</summary>
    public virtual double ToNumber() => double.NaN;
    public override string ToString() => toString();

    public Value this[string name]
    {
        get => GetMember(name);
        set => SetMember(name, value);
    }

    public Value this[Value key]
    {
        get => GetIndex(key);
        set => SetIndex(key, value);
    }
}

/// <summary>The plain Object of scripts: <c>new AsPlain { ["x"] = 1 }</c>.</summary>
public sealed class AsPlain : AsObject
{
    /// <summary>Its members where they lie, for whoever reads them all and changes nothing.</summary>
    internal ReadOnlySpan<Slots<string>.Row> Rows => dynamic == null ? default : dynamic.Rows;

    public AsPlain With(string name, Value value)
    {
        SetMember(name, value);
        return this;
    }
}
