/*
 * Turns a catalogue of declared name patterns into C# source for a class that keeps its fields in
 * one array of slots. The constructor lays the patterns end to end, so catalogue order decides
 * each slot number in the emitted code. Write then emits the slot count, the table of typed runs
 * with the array itself, Fit and the accessors. Both the table and Fit come from one list of runs,
 * so they agree on which slots hold which class.
 */
using System.Collections.Generic;
using System.Linq;

namespace Plumiver.Generators;

/// <summary>
/// Writes the fields of a class that declares them by the thousand, as patterns: one array of slots,
/// an accessor for each single name, and one for each family: <c>haircolor[slot]</c>.
/// </summary>
sealed class CatalogWriter
{
    sealed record Row(string Type, Pattern Pattern, int Place)
    {
        public int End => Place + Pattern.Count;
    }

    readonly SourceText source;
    readonly List<Row> rows = [];

    public CatalogWriter(SourceText source, IEnumerable<Declared> catalog)
    {
        this.source = source;
        // Slots is read before the new row joins the list, so each row starts where the last one
        // ended: counts of 8, 1 and 4 give places 0, 8 and 9.
        foreach (var declared in catalog) rows.Add(new(declared.Type, new(declared.Pattern), Slots));
    }

    public int Slots => rows.Count == 0 ? 0 : rows[rows.Count - 1].End;

    public void Write()
    {
        var runs = Runs();
        source.Line($"const int SlotCount = {Slots};");
        source.Line();
        TypedSlots(runs);

        source.Line("/// <summary>The value as that field may hold it: one for objects takes only its own class.</summary>");
        using (source.Block("static Value Fit(int place, Value value) => place switch", "};"))
        {
            foreach (var (type, from, to) in runs) source.Line($">= {from} and < {to} => value.As<{type}>(),");
            source.Line("_ => value,");
        }
        source.Line();
        Accessors();
    }

    /// <summary>Neighbouring slots that hold objects of one class.</summary>
    List<(string Type, int From, int To)> Runs()
    {
        var runs = new List<(string Type, int From, int To)>();
        foreach (var row in rows.Where(r => r.Type != "Value"))
        {
            int last = runs.Count - 1;
            // Only touching rows merge; a "Value" row between two of one class leaves a gap that
            // splits them. Eight slots at 0 and one at 8 become 0 to 9, with To exclusive.
            if (last >= 0 && runs[last].Type == row.Type && runs[last].To == row.Place) runs[last] = (row.Type, runs[last].From, row.End);
            else runs.Add((row.Type, row.Place, row.End));
        }
        return runs;
    }

    void TypedSlots(List<(string Type, int From, int To)> runs)
    {
        source.Line("/// <summary>Where the fields stand that hold objects, class by class.</summary>");
        using (source.Block("static readonly (System.Type Type, int From, int To)[] typedSlots =", "];"))
            foreach (var (type, from, to) in runs) source.Line($"(typeof({type}), {from}, {to}),");

        // The table has to be emitted above this text: static initialisers run in textual order,
        // and EmptySlots loops over typedSlots.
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

    // choices of words and names with three numbers get none: code reaches those by name
    void Accessors()
    {
        // Single names are gathered before any accessor is written, so a family gives way even to
        // a single that comes later in the catalogue.
        var taken = new HashSet<string>(rows.Where(r => r.Pattern.IsSingle).Select(r => r.Pattern.Text));
        foreach (var row in rows)
            if (row.Pattern.IsSingle) Single(row);
            else if (row.Pattern.Choices.Count <= 2 && row.Pattern.Choices.All(c => c.IsRange)) Family(row, taken);
        source.Line();
    }

    void Single(Row row)
    {
        string name = MemberReader.Escaped(row.Pattern.Text), slot = $"slots[{row.Place}]";
        // A plain value is handed out by reference, so scripts' untyped writes land in the slot
        // itself; a typed one converts on reading and may yield null, as its slot starts that way.
        source.Line(row.Type == "Value"
            ? $"public ref Value {name} => ref {slot};"
            : $"public {row.Type} {name} {{ get => {slot}.As<{row.Type}>()!; set => {slot} = value; }}");
    }

    void Family(Row row, HashSet<string> taken)
    {
        var (type, pattern, place) = row;
        string name = pattern.Stem + string.Concat(pattern.Choices.Select(c => c.After));
        if (!taken.Add(name)) taken.Add(name += "Of");    // hairoutline is one field, hairoutlineOf[3] one of eight

        string kind = (pattern.Choices.Count == 1 ? "Family" : "Grid") + (type == "Value" ? "" : $"<{type}>");
        string ranges = string.Join(", ", pattern.Choices.Select(c => $"{c.First}, {c.Words.Count}"));
        string texts = $"\"{pattern.Stem}\", \"{pattern.Choices[0].After}\"";
        // The emitted property builds its view on first use and keeps it for that instance; the
        // view works on the same slots array, beginning at the row's place.
        source.Line($"public {kind} {name} => field ??= new(this, slots, {place}, {ranges}, {texts});");
    }
}
