using System.Globalization;

namespace Plumiver.Player;

/// <summary>The names that a class answers, each with its place.</summary>
public sealed class Names
{
    readonly Dictionary<string, int> places;

    /// <param name="patterns">
    /// Names parted by white space. "hair{1..21}" stands for twenty-one of them, "{buff,turn}x" for two.
    /// </param>
    /// <param name="count">How many names to expect.</param>
    public Names(string patterns, int count = 0)
    {
        places = new(count, StringComparer.Ordinal);
        foreach (string name in Expand(patterns)) places.Add(name, places.Count);
    }

    public IEnumerable<string> All => places.Keys;

    /// <summary>The place of a name, or -1.</summary>
    public int this[string name] => places.TryGetValue(name, out int place) ? place : -1;

    /// <summary>All names that some patterns stand for, the last range counting fastest.</summary>
    public static List<string> Expand(string patterns)
    {
        List<string> names = [];
        Span<char> name = stackalloc char[80];
        foreach (var range in patterns.AsSpan().SplitAny(" \n\r"))
            if (patterns.AsSpan(range) is { Length: > 0 } pattern) Add(names, pattern, name, 0);
        return names;
    }

    static void Add(List<string> names, ReadOnlySpan<char> pattern, Span<char> name, int length)
    {
        int open = pattern.IndexOf('{');
        if (open < 0)
        {
            pattern.CopyTo(name[length..]);
            names.Add(new string(name[..(length + pattern.Length)]));
            return;
        }

        pattern[..open].CopyTo(name[length..]);
        length += open;
        int close = pattern.IndexOf('}');
        var choice = pattern[(open + 1)..close];
        var rest = pattern[(close + 1)..];

        int dots = choice.IndexOf("..");
        if (dots < 0)
        {
            foreach (var word in choice.Split(','))
            {
                choice[word].CopyTo(name[length..]);
                Add(names, rest, name, length + choice[word].Length);
            }
            return;
        }

        int last = int.Parse(choice[(dots + 2)..], CultureInfo.InvariantCulture);
        for (int i = int.Parse(choice[..dots], CultureInfo.InvariantCulture); i <= last; i++)
        {
            i.TryFormat(name[length..], out int digits, default, CultureInfo.InvariantCulture);
            Add(names, rest, name, length + digits);
        }
    }
}
