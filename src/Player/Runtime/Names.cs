namespace Plumiver.Player;

/// <summary>The names that a class answers, each with its place.</summary>
public sealed class Names
{
    readonly Dictionary<string, int> places;
    readonly List<Series> series = [];

    record struct Series(int Place, int First, int Count, string Stem);

    /// <param name="patterns">Names parted by blanks; "hair{1..21}" stands for twenty-one of them.</param>
    public Names(string patterns, int count = 0)
    {
        places = new(count, StringComparer.Ordinal);
        Span<char> name = stackalloc char[64];
        for (int at = 0, end; at < patterns.Length; at = end + 1)
        {
            end = patterns.IndexOf(' ', at);
            if (end < 0) end = patterns.Length;
            Add(patterns.AsSpan(at, end - at), name, 0);
        }
    }

    /// <summary>All names that some patterns stand for.</summary>
    public static IEnumerable<string> Expand(string patterns) => new Names(patterns).places.Keys;

    public int Count => places.Count;

    /// <summary>The place of a name, or -1.</summary>
    public int this[string name] => places.TryGetValue(name, out int place) ? place : -1;

    void Add(ReadOnlySpan<char> pattern, Span<char> name, int length)
    {
        int open = pattern.IndexOf('{');
        if (open < 0)
        {
            pattern.CopyTo(name[length..]);
            places.Add(new string(name[..(length + pattern.Length)]), places.Count);
            return;
        }

        pattern[..open].CopyTo(name[length..]);
        length += open;
        int dots = pattern.IndexOf('.'), close = pattern.IndexOf('}');
        int first = Number(pattern[(open + 1)..dots]), last = Number(pattern[(dots + 2)..close]);
        for (int i = first; i <= last; i++)
        {
            int digits = i < 10 ? 1 : i < 100 ? 2 : 3;
            for (int d = digits - 1, n = i; d >= 0; d--, n /= 10) name[length + d] = (char)('0' + n % 10);
            Add(pattern[(close + 1)..], name, length + digits);
        }
    }

    static int Number(ReadOnlySpan<char> digits)
    {
        int n = 0;
        foreach (char c in digits) n = n * 10 + c - '0';
        return n;
    }
}

/// <summary>Members whose names differ only in their number: <c>haircolor[slot]</c>.</summary>
public sealed class Family(AsObject owner, Value[] slots, int start, int first, int count, string name)
{
    public Value this[int n]
    {
        get => (uint)(n - first) < (uint)count ? slots[start + n - first] : owner.GetMember(name + n);
        set { if ((uint)(n - first) < (uint)count) slots[start + n - first] = value; else owner.SetMember(name + n, value); }
    }
    public Value this[Value n]
    {
        get { int i = n.Int; return i == n.Number ? this[i] : owner.GetMember(name + n.ToString()); }
        set { int i = n.Int; if (i == n.Number) this[i] = value; else owner.SetMember(name + n.ToString(), value); }
    }
}
