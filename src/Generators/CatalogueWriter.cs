/*
 * Turns a catalogue text, lines of a type and its patterns, into the C# members that store those
 * fields. Rows parses the text and gives each pattern a run of slots right behind the one before;
 * Count, Names and Write all build on it, so they agree on order and numbers. Write groups the
 * object slots through Runs, then puts the constant, the slot arrays, the Fit method and the
 * accessors into the caller's SourceText. Nothing is kept between calls.
 */
using System.Collections.Generic;
using System.Linq;

namespace Plumiver.Generators;

/// <summary>
/// Writes the fields of a class that declares them by the thousand, as patterns: one array of slots,
/// an accessor for each single name, and one for each family: <c>haircolor[slot]</c>.
/// </summary>
static class CatalogueWriter
{
    sealed record Row(string Type, Pattern Pattern, int Place)
    {
        /// <summary>
        /// The first slot behind the row: the row holds Place up to End - 1, and the next row
        /// starts at End.
        /// </summary>
        public int End => Place + Pattern.Count;
    }

    /// <summary>The lines that declare something: a type, then names.</summary>
    public static IEnumerable<string> Lines(string catalogue) =>
        catalogue.Split('\n').Select(l => l.Trim()).Where(l => l.Length > 0 && l[0] != '#');

    /// <summary>
    /// Rows leave no gaps, so the end of the last one is the number of slots.
    /// </summary>
    public static int Count(string catalogue) => Rows(catalogue).LastOrDefault()?.End ?? 0;

    /// <summary>All patterns, each with a blank behind it.</summary>
    public static string Names(string catalogue) => string.Concat(Rows(catalogue).Select(r => r.Pattern.Text + " "));

    static List<Row> Rows(string catalogue)
    {
        var rows = new List<Row>();
        foreach (string line in Lines(catalogue))
        {
            int blank = line.IndexOf(' ');
            // The line "Value a{1..3} b", standing first, gives a the slots 0 to 2 and b the slot
            // 3.
            foreach (var pattern in Pattern.List(line.Substring(blank))) rows.Add(new(line.Substring(0, blank), pattern, rows.Count == 0 ? 0 : rows[rows.Count - 1].End));
        }
        return rows;
    }

    public static void Write(SourceText source, string catalogue)
    {
        // There must be at least one row, because SlotCount comes from the last.
        var rows = Rows(catalogue);
        var runs = Runs(rows);
        source.Line($"const int SlotCount = {rows[rows.Count - 1].End};");
        source.Line();
        TypedSlots(source, runs);

        source.Line("/// <summary>The value as that field may hold it: one for objects takes only its own class.</summary>");
        using (source.Block("static Value Fit(int place, Value value) => place switch", "};"))
        {
            foreach (var (type, from, to) in runs) source.Line($">= {from} and < {to} => value.As<{type}>(),");
            source.Line("_ => value,");
        }
        source.Line();
        Accessors(source, rows);
    }

    /// <summary>Neighbouring slots that hold objects of one class.</summary>
    static List<(string Type, int From, int To)> Runs(List<Row> rows)
    {
        var runs = new List<(string Type, int From, int To)>();
        foreach (var row in rows.Where(r => r.Type != "Value"))
        {
            int last = runs.Count - 1;
            // Rows of type Value are skipped but still take up slots, so one of them between two
            // rows of a class breaks the run. Slots 0 to 2 and 3 to 5 of one class become (0, 6);
            // with a Value in slot 3, the second run starts at 4.
            if (last >= 0 && runs[last].Type == row.Type && runs[last].To == row.Place) runs[last] = (row.Type, runs[last].From, row.End);
            else runs.Add((row.Type, row.Place, row.End));
        }
        return runs;
    }

    static void TypedSlots(SourceText source, List<(string Type, int From, int To)> runs)
    {
        source.Line("/// <summary>Where the fields stand that hold objects, class by class.</summary>");
        // typedSlots has to be written before emptySlots: static initialisers run in the order of
        // the text, and EmptySlots() loops over it.
        using (source.Block("static readonly (System.Type Type, int From, int To)[] typedSlots =", "];"))
            foreach (var (type, from, to) in runs) source.Line($"(typeof({type}), {from}, {to}),");

        foreach (string line in """

            static readonly Value[] emptySlots = EmptySlots();
            readonly Value[] slots = (Value[])emptySlots.Clone();

            // fields that hold objects start as null, all others undefined
            static Value[] EmptySlots()
            {
                var slots = new Value[SlotCount];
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

            """.Split('\n')) source.Line(line);
    }

    static void Accessors(SourceText source, List<Row> rows)
    {
        // Single names are gathered before the loop, so they win over a family's name even when
        // their row comes later.
        var taken = new HashSet<string>(rows.Where(r => r.Pattern.IsSingle).Select(r => r.Pattern.Text));
        foreach (var (type, pattern, place) in rows.Select(r => (r.Type, r.Pattern, r.Place)))
        {
            if (pattern.IsSingle)
            {
                // A Value is handed out by reference, so an assignment goes straight into the
                // slot, past Fit. A typed field is converted with As on each read instead.
                source.Line(type == "Value"
                    ? $"public ref Value {MemberReader.Escaped(pattern.Text)} => ref slots[{place}];"
                    : $"public {type} {MemberReader.Escaped(pattern.Text)} {{ get => slots[{place}].As<{type}>()!; set => slots[{place}] = value; }}");
                continue;
            }
            // Families take one range and grids two. Patterns with more braces, or with a choice
            // of words, get no accessor but keep their slots.
            if (pattern.Choices.Count > 2 || !pattern.Choices.All(c => c.IsRange)) continue;

            string name = pattern.Stem + string.Concat(pattern.Choices.Select(c => c.After));
            if (!taken.Add(name)) taken.Add(name += "Of");    // hairoutline is one field, hairoutlineOf[3] one of eight

            string of = type == "Value" ? "" : $"<{type}>", ranges = string.Concat(pattern.Choices.Select(c => $"{c.First}, {c.Words.Count}, "));
            // At place 5, "slotbt{1..20}x" of type Value gives: slots, 5, 1, 20, "slotbt", "x",
            // that is first slot, first number, count and the text around the number.
            string arguments = $"slots, {place}, {ranges}\"{pattern.Stem}\", \"{pattern.Choices[0].After}\"";
            source.Line(pattern.Choices.Count == 1
                ? $"public Family{of} {name} => field ??= new(this, {arguments});"
                : $"public Grid{of} {name} => field ??= new(this, {arguments});");
        }
        source.Line();
    }
}
