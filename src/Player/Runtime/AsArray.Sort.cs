namespace Plumiver.Player;

partial class AsArray
{
    static readonly Comparison<Value>
        AsNumbers = (a, b) => a.Number.CompareTo(b.Number),
        AsTexts = (a, b) => string.CompareOrdinal(a.ToString(), b.ToString()),
        IgnoringCase = (a, b) => string.CompareOrdinal(a.ToString().ToLowerInvariant(), b.ToString().ToLowerInvariant());

    static Comparison<Value> Comparer(uint options) =>
        (options & NUMERIC) != 0 ? AsNumbers : (options & CASEINSENSITIVE) != 0 ? IgnoringCase : AsTexts;

    /// <summary>Sorts by a compare function, or by the options given in its place.</summary>
    public AsArray sort(Value order = default, Value options = default) => order.Is(out AsFunc? compare)
        ? Sort((a, b) => compare.Invoke(a, b).Number switch { < 0 => -1, > 0 => 1, _ => 0 }, options.UInt)
        : Sort(Comparer(order.UInt), order.UInt);

    /// <summary>Sorts by members of the elements, the first that differs deciding.</summary>
    public AsArray sortOn(Value names, Value options = default)
    {
        string[] keys = names.Is(out AsArray? several) ? [.. several.Select(n => n.ToString())] : [names.IsUndefined ? "null" : names.ToString()];
        uint chosen = (options.Is(out AsArray? list) ? list[0] : options).UInt;
        var compare = Comparer(chosen);
        return Sort((a, b) => keys.Select(key => compare(Rt.Get(a, key), Rt.Get(b, key))).FirstOrDefault(c => c != 0), chosen);
    }

    AsArray Sort(Comparison<Value> compare, uint options)
    {
        // the comparer is a script: it may fail or look at the array, so that stays as it is until the order is known
        Value[] rows = [.. items];
        MergeSort(rows, new Value[rows.Length], (options & DESCENDING) != 0 ? (a, b) => compare(b, a) : compare);
        items.Clear();
        items.AddRange(rows);
        return this;
    }

    // equal elements keep their order, and an error of the comparer passes through as it is
    static void MergeSort(Span<Value> rows, Span<Value> spare, Comparison<Value> compare)
    {
        if (rows.Length < 2) return;
        int half = rows.Length / 2;
        MergeSort(rows[..half], spare[..half], compare);
        MergeSort(rows[half..], spare[half..], compare);

        rows.CopyTo(spare);
        int left = 0, right = half;
        foreach (ref var row in rows)
            row = right == rows.Length || left < half && compare(spare[left], spare[right]) <= 0 ? spare[left++] : spare[right++];
    }
}
