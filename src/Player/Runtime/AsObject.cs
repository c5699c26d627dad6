namespace Plumiver.Player;

/// <summary>
/// Everything that scripts can reach. Answers members by name: those that its class declares through
/// generated tables, all others from a table of its own that scripts fill.
/// </summary>
public class AsObject
{
    Members? dynamic;

    /// <summary>The name that scripts see: the class's own, or the row's where one class serves many.</summary>
    public virtual string TypeName => GetType().Name;

    public virtual Value GetMember(string name) =>
        dynamic != null && dynamic.TryGet(name, out var value) ? value : default;

    /// <summary>Writes a member; true when the name was taken.</summary>
    public virtual bool SetMember(string name, Value value)
    {
        (dynamic ??= new())[name] = value;
        return true;
    }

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
    public virtual List<string> MemberKeys() => dynamic?.Names() ?? [];
    public virtual List<Value> MemberValues() => dynamic?.Values() ?? [];
    public virtual bool hasOwnProperty(string name) => dynamic != null && dynamic.TryGet(name, out _);
    public virtual string toString() => $"[object {TypeName}]";

    /// <summary>What the object counts where a number is wanted.</summary>
    public virtual double ToNumber() => double.NaN;
    public override string ToString() => toString();

    public Value this[string name]
    {
        get => GetMember(name);
        set => SetMember(name, value);
    }
}

/// <summary>The plain Object of scripts: <c>new AsPlain { ["x"] = 1 }</c>.</summary>
public sealed class AsPlain : AsObject
{
    public AsPlain With(string name, Value value)
    {
        SetMember(name, value);
        return this;
    }
}

/// <summary>
/// Members that scripts add, in the order in which they are listed and saved:
/// a new one takes the place that was freed last.
/// </summary>
sealed class Members
{
    readonly Dictionary<string, int> places = new(StringComparer.Ordinal);
    readonly List<(string? Name, Value Value)> rows = [];
    readonly Stack<int> free = [];

    public bool TryGet(string name, out Value value)
    {
        bool found = places.TryGetValue(name, out int place);
        value = found ? rows[place].Value : default;
        return found;
    }

    public Value this[string name]
    {
        set
        {
            if (places.TryGetValue(name, out int place)) rows[place] = (name, value);
            else if (free.TryPop(out place)) { places[name] = place; rows[place] = (name, value); }
            else { places[name] = rows.Count; rows.Add((name, value)); }
        }
    }

    public bool Remove(string name)
    {
        if (!places.Remove(name, out int place)) return false;
        rows[place] = default;
        free.Push(place);
        return true;
    }

    public List<string> Names() => [.. rows.Where(r => r.Name != null).Select(r => r.Name!)];
    public List<Value> Values() => [.. rows.Where(r => r.Name != null).Select(r => r.Value)];
}
