using System.Runtime.CompilerServices;

namespace Plumiver.Player;

/// <summary>A map whose keys are any script values: <c>counts[clip]</c>. Member names are its text keys.</summary>
public sealed class Dictionary : AsObject
{
    readonly Slots<Value> map = new(new KeyRule());

    /// <param name="weakKeys">Taken and ignored: keys are always held.</param>
    public Dictionary(bool weakKeys = false) { }

    public Value Lookup(Value key) => map.TryGet(key, out var value) ? value : default;
    public void Store(Value key, Value value) => map.Set(key, value);
    public bool Remove(Value key) => map.Remove(key);
    public bool Has(Value key) => map.TryGet(key, out _);
    public List<Value> KeyList() => map.Keys();
    public List<Value> ValueList() => map.Values();

    public override Value GetMember(string name) => Lookup(name);

    public override bool SetMember(string name, Value value)
    {
        Store(name, value);
        return true;
    }

    public override bool DeleteMember(string name) => Remove(name);
    public override List<string> MemberKeys() => [.. map.Keys().Select(k => k.ToString())];
    public override List<Value> MemberValues() => ValueList();

    public override Value GetIndex(Value key) => Lookup(key);
    public override void SetIndex(Value key, Value value) => Store(key, value);
    public override bool DeleteIndex(Value key) => Remove(key);
    public override bool HasIndex(Value key) => Has(key);
    public override List<Value> LoopKeys() => KeyList();

    /// <summary>The entries, without a list made of them. The one at hand may be removed.</summary>
    public Walk Entries => new(this);

    public struct Walk(Dictionary all)
    {
        int place = -1;

        public readonly Walk GetEnumerator() => this;
        public readonly (Value Key, Value Value) Current => (all.map.Rows[place].Key, all.map.Rows[place].Value);

        public bool MoveNext()
        {
            var rows = all.map.Rows;
            while (++place < rows.Length)
                if (rows[place].Taken) return true;
            return false;
        }
    }

    /// <summary>Strict equality, except that an object is only itself: two functions bound alike are two keys.</summary>
    sealed class KeyRule : IEqualityComparer<Value>
    {
        public bool Equals(Value a, Value b) => a.Object is { } thing ? ReferenceEquals(thing, b.Object) : a.Same(b);
        public int GetHashCode(Value key) => key.Object is { } thing ? RuntimeHelpers.GetHashCode(thing) : key.GetHashCode();
    }
}
