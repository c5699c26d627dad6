namespace Plumiver.Game;

/// <summary>A screen with buttons by the dozen that are rows of a table: their handlers have names of their own, and one body.</summary>
public abstract class TableScreen : Screen
{
    /// <summary>Each handler's name with the number of its button.</summary>
    protected abstract Dictionary<string, int> Handlers { get; }

    protected abstract void Choose(int button);

    public override Value GetMember(string name) => Handlers.ContainsKey(name) ? new AsFunc(this, name) : base.GetMember(name);

    public override Value CallMember(string name, Value[] args)
    {
        if (!Handlers.TryGetValue(name, out int button)) return base.CallMember(name, args);
        Choose(button);
        return default;
    }
}
