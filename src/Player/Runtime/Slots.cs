using System.Runtime.InteropServices;

namespace Plumiver.Player;

/// <summary>
/// A map listed in the order of its places, as saves and JSON texts follow it:
/// a new key takes the place that was freed last, or else the end.
/// </summary>
sealed class Slots<TKey>(IEqualityComparer<TKey>? rule = null) where TKey : notnull
{
    readonly Dictionary<TKey, int> places = new(rule);
    readonly List<Row> rows = [];
    readonly Stack<int> free = [];

    public readonly record struct Row(TKey Key, Value Value, bool Taken);

    /// <summary>All places in order, the free ones too; to be read before anything changes.</summary>
    public ReadOnlySpan<Row> Rows => CollectionsMarshal.AsSpan(rows);

    /// <summary>Grows with every write and removal.</summary>
    public long Version { get; private set; }

    /// <summary>Grows with every write.</summary>
    public int Revision { get; private set; }

    public bool TryGet(TKey key, out Value value)
    {
        bool found = places.TryGetValue(key, out int place);
        value = found ? rows[place].Value : default;
        return found;
    }

    public void Set(TKey key, Value value)
    {
        Revision++;
        Version++;
        if (places.TryGetValue(key, out int place))
        {
            rows[place] = new(rows[place].Key, value, true);
            return;
        }

        if (!free.TryPop(out place))
        {
            place = rows.Count;
            rows.Add(default);
        }
        places.Add(key, place);
        rows[place] = new(key, value, true);
    }

    public bool Remove(TKey key)
    {
        if (!places.Remove(key, out int place)) return false;
        Version++;
        Revision++;
        rows[place] = default;
        free.Push(place);
        return true;
    }

    public List<TKey> Keys()
    {
        var keys = new List<TKey>(places.Count);
        foreach (var row in rows)
            if (row.Taken) keys.Add(row.Key);
        return keys;
    }

    public List<Value> Values()
    {
        var values = new List<Value>(places.Count);
        foreach (var row in rows)
            if (row.Taken) values.Add(row.Value);
        return values;
    }
}
