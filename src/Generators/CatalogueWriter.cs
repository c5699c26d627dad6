using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Text;

namespace Plumiver.Generators;

/// <summary>
/// Writes the members of a class whose thousands of fields are declared as patterns: one array of slots,
/// an accessor for each single name, and one for each family: <c>haircolor[slot]</c>.
/// </summary>
static class CatalogueWriter
{
    sealed record Row(string Type, string Pattern, int Place, List<Choice> Choices)
    {
        public int Count => Choices.Aggregate(1, (product, c) => product * c.Count);
        public bool IsSingle => Choices.Count == 0;
        public bool IsNumbered => Choices.All(c => c.IsRange);
    }

    /// <summary>What stands in one pair of braces, and the text that follows it.</summary>
    sealed record Choice(bool IsRange, int First, int Count, string After);

    public static void Write(StringBuilder text, MemberTable table)
    {
        var rows = Read(table.Catalogue);
        int fields = rows.Sum(r => r.Count);
        var methods = table.Methods.All;
        int names = fields + methods.Sum(m => Patterns.Count(m.Pattern));

        text.Append($"    const int FieldCount = {fields};\n\n");
        text.Append($"    static readonly Names memberNames = new(\"{string.Join(" ", rows.Select(r => r.Pattern).Concat(methods.Select(m => m.Pattern)))}\", {names});\n");

        var runs = Runs(rows);
        EmptySlots(text, runs);
        text.Append("    static readonly Value[] emptySlots = EmptySlots();\n");
        text.Append("    readonly Value[] slots = (Value[])emptySlots.Clone();\n\n");
        Access(text, table, runs);
        Accessors(text, rows);
        if (methods.Length > 0) TableWriter.Calls(text, table, fields);
    }

    static List<Row> Read(string catalogue)
    {
        var rows = new List<Row>();
        int place = 0;
        foreach (string line in catalogue.Split('\n').Select(l => l.Trim()).Where(l => l.Length > 0 && l[0] != '#'))
        {
            string[] words = line.Split(new[] { ' ' }, System.StringSplitOptions.RemoveEmptyEntries);
            foreach (string pattern in words.Skip(1))
            {
                var row = new Row(words[0], pattern, place, Choices(pattern));
                rows.Add(row);
                place += row.Count;
            }
        }
        return rows;
    }

    static List<Choice> Choices(string pattern)
    {
        var choices = new List<Choice>();
        for (int open = pattern.IndexOf('{'); open >= 0;)
        {
            int close = pattern.IndexOf('}', open), next = pattern.IndexOf('{', close);
            string inside = pattern.Substring(open + 1, close - open - 1);
            string after = next < 0 ? pattern.Substring(close + 1) : pattern.Substring(close + 1, next - close - 1);
            int dots = inside.IndexOf("..", System.StringComparison.Ordinal);
            int first = dots < 0 ? 0 : Number(inside.Substring(0, dots));
            int count = dots < 0 ? inside.Split(',').Length : Number(inside.Substring(dots + 2)) - first + 1;
            choices.Add(new(dots >= 0, first, count, after));
            open = next;
        }
        return choices;
    }

    static int Number(string digits) => int.Parse(digits, CultureInfo.InvariantCulture);

    /// <summary>Neighbouring slots that hold objects of one class.</summary>
    static List<(string Type, int From, int To)> Runs(List<Row> rows)
    {
        var runs = new List<(string Type, int From, int To)>();
        foreach (var row in rows.Where(r => r.Type != "Value"))
        {
            int last = runs.Count - 1, end = row.Place + row.Count;
            if (last >= 0 && runs[last].Type == row.Type && runs[last].To == row.Place) runs[last] = (row.Type, runs[last].From, end);
            else runs.Add((row.Type, row.Place, end));
        }
        return runs;
    }

    static void EmptySlots(StringBuilder text, List<(string Type, int From, int To)> runs)
    {
        text.Append("    /// <summary>Where the fields stand that hold objects, class by class.</summary>\n    static readonly (System.Type Type, int From, int To)[] typedSlots =\n    [\n");
        foreach (var (type, from, to) in runs) text.Append($"        (typeof({type}), {from}, {to}),\n");
        text.Append("""
                ];

                // fields that hold objects start as null, all others undefined
                static Value[] EmptySlots()
                {
                    var slots = new Value[FieldCount];
                    foreach (var (_, from, to) in typedSlots) System.Array.Fill(slots, Value.Null, from, to - from);
                    return slots;
                }

                /// <summary>Gives every field for objects of that very class one of its own.</summary>
                void FillFields<T>(System.Func<T> make) where T : AsObject
                {
                    foreach (var (type, from, to) in typedSlots)
                        if (type == typeof(T))
                            for (int i = from; i < to; i++) slots[i] = make();
                }


            """);
    }

    static void Access(StringBuilder text, MemberTable table, List<(string Type, int From, int To)> runs)
    {
        text.Append("""
                public override Value GetMember(string name)
                {
                    int place = memberNames[name];
                    if ((uint)place < FieldCount) return slots[place];

            """);
        TableWriter.CallOnly(text, table);
        text.Append("""
                    return place < 0 ? base.GetMember(name) : new AsFunc(this, name);
                }

                public override bool SetMember(string name, Value value)
                {
                    int place = memberNames[name];
                    if ((uint)place >= FieldCount) return base.SetMember(name, value);
                    slots[place] = Fit(place, value);
                    return true;
                }

                /// <summary>The value as that field may hold it: one for objects takes only its own class.</summary>
                static Value Fit(int place, Value value) => place switch
                {

            """);
        foreach (var (type, from, to) in runs) text.Append($"        >= {from} and < {to} => value.As<{type}>(),\n");
        text.Append("        _ => value,\n    };\n\n");
    }

    static void Accessors(StringBuilder text, List<Row> rows)
    {
        var taken = new HashSet<string>(rows.Where(r => r.IsSingle).Select(r => r.Pattern));
        foreach (var row in rows)
        {
            string of = row.Type == "Value" ? "" : $"<{row.Type}>";
            if (row.IsSingle)
            {
                text.Append(row.Type == "Value"
                    ? $"    public ref Value @{row.Pattern} => ref slots[{row.Place}];\n"
                    : $"    public {row.Type} @{row.Pattern} {{ get => slots[{row.Place}].As<{row.Type}>()!; set => slots[{row.Place}] = value; }}\n");
                continue;
            }
            if (!row.IsNumbered || row.Choices.Count > 2) continue;

            string stem = row.Pattern.Substring(0, row.Pattern.IndexOf('{'));
            string name = stem + string.Concat(row.Choices.Select(c => c.After));
            if (!taken.Add(name)) taken.Add(name += "Of");    // hairoutline is one field, hairoutlineOf[3] one of eight

            var first = row.Choices[0];
            if (row.Choices.Count == 1)
                text.Append($"    public Family{of} @{name} => field ??= new(this, slots, {row.Place}, {first.First}, {first.Count}, \"{stem}\", \"{first.After}\");\n");
            else
                text.Append($"    public Grid{of} @{name} => field ??= new(slots, {row.Place}, {first.First}, {first.Count}, {row.Choices[1].First}, {row.Choices[1].Count}, \"{stem}\", \"{first.After}\");\n");
        }
        text.Append('\n');
    }
}
