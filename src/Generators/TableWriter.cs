/*
 * Generates the file of one class from its MemberTable: overrides that read, set and call members
 * by name. The constructor gives every name a place, catalog slots first, then fields, then
 * methods. Write joins the patterns in that same order for memberNames, so the number looked up at
 * run time matches the case labels; changing one order without the other would lead names to the
 * wrong members. Reads, Writes and Calls each emit one method, and the catalog writes into the
 * same SourceText.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace Plumiver.Generators;

/// <summary>
/// Writes reads, writes and calls by name. One dictionary leads from name to place, one switch from place to member:
/// a switch over the names themselves would take minutes to compile for the largest classes.
/// </summary>
sealed class TableWriter
{
    /// <summary>
    /// An unknown name has a negative place, which as uint is larger than any slot count, so one
    /// comparison tests both ends.
    /// </summary>
    const string SlotTest = "if ((uint)place < SlotCount)";

    /// <summary>What the written methods call their own variables; a member of such a name needs "this".</summary>
    public static readonly string[] Locals = ["name", "value", "args", "place", "thing"];

    readonly SourceText source = new();
    readonly CatalogWriter catalog;
    readonly MemberTable table;

    /// <summary>Each pattern of a field with its first place, and with that of the field's first pattern.</summary>
    readonly List<(Field Field, Pattern Pattern, int Place, int First)> fields = [];

    readonly List<(Method Method, Pattern Pattern, int Place)> methods = [];
    /// <summary>
    /// Places below slots belong to the catalog; end is the number of all places together.
    /// </summary>
    readonly int slots, end;

    /// <summary>
    /// With 10 catalog slots, a field "hp" gets place 10, an array "slotbt{1..20}x" places 11 to 30
    /// and a method "go" place 31; end is then 32.
    /// </summary>
    TableWriter(MemberTable table)
    {
        this.table = table;
        catalog = new(source, table.Catalog.All);
        int next = slots = catalog.Slots;
        foreach (var field in table.Fields.All)
        {
            // Kept for all patterns of the field, as they share one array: with "a b{1..3}", a is
            // element 0 and b1 is element 1.
            int first = next;
            foreach (var pattern in Pattern.List(field.Names)) fields.Add((field, pattern, Next(pattern), first));
        }
        foreach (var method in table.Methods.All)
            foreach (var pattern in Pattern.List(method.Names)) methods.Add((method, pattern, Next(pattern)));

        end = next;

        // Moves next past the pattern and gives back where it stood before.
        int Next(Pattern pattern) => (next += pattern.Count) - pattern.Count;
    }

    public static string Write(MemberTable table)
    {
        var writer = new TableWriter(table);
        writer.Write();
        return writer.source.ToString();
    }

    void Write()
    {
        source.Line("#nullable enable");
        source.Line($"namespace {table.Namespace};");
        source.Line();
        source.Line("using Plumiver.Player;");    // in here it wins over the system's names
        source.Line();
        using (source.Block($"partial class {table.Class}"))
        {
            if (table.Linkage.Length > 0) Symbol();
            // Comes after Symbol, so a class with a symbol but no members still gets its type
            // name.
            if (end == 0) return;

            var patterns = table.Catalog.All.Select(d => d.Pattern)
                .Concat(fields.Select(f => f.Pattern.Text)).Concat(methods.Select(m => m.Pattern.Text));
            source.Line($"static readonly Names memberNames = new(\"{string.Join(" ", patterns)}\", {end});");
            source.Line();
            if (slots > 0) catalog.Write();

            Reads();
            // When nothing can be set, no override is written and the base class's SetMember stays
            // in force.
            if (slots > 0 || fields.Any(f => f.Field.Writes)) Writes();
            if (methods.Count > 0) Calls();
        }
    }

    void Symbol()
    {
        source.Line("// scripts and logs know the symbol's name, whatever the class is called here");
        source.Line($"public override string TypeName => \"{table.Linkage}\";");
        source.Line();
        if (!table.IsClip) return;

        // Only methods without parameters count, and only where a positive number follows "frame";
        // the rest become 0 and drop out. Sorting by number puts frame2 before frame10.
        var frames = table.Methods.All.Where(m => m.Parameters.All.Length == 0 && m.Path.StartsWith("frame", StringComparison.Ordinal))
            .Select(m => int.TryParse(m.Path.Substring("frame".Length), out int frame) ? frame : 0).Where(f => f > 0).OrderBy(f => f);
        // Without a declared constructor the class gets one, such as: public Hero() =>
        // BindClass("hero", 1, 12). Otherwise the same call goes into a private BindClass() that
        // only the class's own code can reach.
        string head = table.Constructor == null ? $"public {table.Class}()" : "void BindClass()";
        source.Line($"{head} => BindClass({string.Join(", ", frames.Select(f => f.ToString()).Prepend($"\"{table.Linkage}\""))});");
        source.Line();
    }

    void Reads()
    {
        using (source.Block("public override Value GetMember(string name)"))
        {
            source.Line("int place = memberNames[name];");
            if (slots > 0) source.Line($"{SlotTest} return slots[place];");

            // With neither fields nor call-only methods, each place behind the slots is a method
            // that can be held as a value, so no switch is needed.
            if (fields.Count == 0 && !methods.Any(m => m.Method.CallOnly))
            {
                source.Line("return place < 0 ? base.GetMember(name) : new AsFunc(this, name);");
                return;
            }

            // objects become values in one place: hundreds of conversions in one method would be compiled without optimising
            source.Line("AsObject? thing;");
            using (source.Block("switch (place)"))
            {
                // Call-only methods and fields that can't be read are left to the base class, as
                // in "case < 0 or 12 or >= 20 and < 25"; "and" binds tighter than "or". What then
                // reaches default is a method.
                string others = string.Concat(methods.Where(m => m.Method.CallOnly).Select(m => " or " + When(m.Pattern, m.Place))
                    .Concat(fields.Where(f => !f.Field.Reads).Select(f => " or " + When(f.Pattern, f.Place))));
                source.Line($"case < 0{others}: return base.GetMember(name);");
                foreach (var (field, pattern, place, first) in fields.Where(f => f.Field.Reads))
                {
                    string read = Element(field, first);
                    source.Line($"case {When(pattern, place)}: " + (IsPlain(field.Type) ? $"return {read};" : $"thing = {read}; break;"));
                }
                source.Line("default: thing = new AsFunc(this, name); break;");
            }
            source.Line("return thing;");
        }
    }

    void Writes()
    {
        source.Line();
        using (source.Block("public override bool SetMember(string name, Value value)"))
        {
            source.Line("int place = memberNames[name];");
            if (slots > 0)
                using (source.Block(SlotTest))
                {
                    source.Line("slots[place] = Fit(place, value);");
                    source.Line("return true;");
                }

            if (fields.Any(f => f.Field.Writes))
                using (source.Block("switch (place)"))
                    foreach (var (field, pattern, place, first) in fields.Where(f => f.Field.Writes))
                        source.Line($"case {When(pattern, place)}: {Element(field, first)} = {From(field.Type, "value")}; return true;");
            // Methods, fields that can't be set and unknown names end up here.
            source.Line("return base.SetMember(name, value);");
        }
    }

    void Calls()
    {
        source.Line();
        using (source.Block("public override Value CallMember(string name, Value[] args)"))
        {
            source.Line("int place = memberNames[name];");
            using (source.Block("switch (place)"))
                foreach (var (method, pattern, place) in methods)
                {
                    // For "slot{1..4}x{1..3}" from place 30 on, the numbers are (place - 30) / 3 +
                    // 1 and (place - 30) % 3 + 1; place 34 gives 2 and 2, which is slot2x2.
                    var numbers = pattern.Numbers(Offset(place)).ToList();
                    // Numbers from the name fill the first parameters; the script's own arguments
                    // start at args.At(0) for the next one.
                    var arguments = numbers.Concat(Arguments(method.Parameters.All.Skip(numbers.Count)));
                    string call = $"{method.Path}({string.Join(", ", arguments)})";
                    source.Line($"case {When(pattern, place)}: " + (method.Void ? $"{call}; return default;" : $"return {call};"));
                }
            source.Line("return base.CallMember(name, args);");
        }
    }

    static string When(Pattern pattern, int place) => pattern.Count == 1 ? $"{place}" : $">= {place} and < {place + pattern.Count}";
    static string Offset(int first) => first == 0 ? "place" : $"place - {first}";
    /// <summary>
    /// Counts from the first place of the whole field, not from that of the pattern at hand.
    /// </summary>
    static string Element(Field field, int first) => field.IsArray ? $"{field.Path}[{Offset(first)}]" : field.Path;
    static bool IsPlain(string type) => type is "Value" or "double" or "int" or "uint" or "string" or "bool";

    /// <summary>Arguments for a call, taken from "args" with the conversions that each type asks for.</summary>
    public static IEnumerable<string> Arguments(IEnumerable<Parameter> parameters) => parameters.Select((p, i) =>
    {
        // The rest starts at its own position; from 0 on it is the whole array, passed as it is.
        if (p.TakesRest) return i == 0 ? "args" : $"args.Rest({i})";
        // A second parameter "double speed = 2" gives: args.Length > 1 ? args.At(1).Number : 2.
        string given = From(p.Type, $"args.At({i})");

        // an argument that is there counts even when it is undefined
        return p.Default is "" or "default" ? given : $"args.Length > {i} ? {given} : {p.Default}";
    });

    /// <summary>
    /// Used for values being set and for arguments. Any name not listed is taken for a class, so a
    /// new plain type has to be added here, in IsPlain and in MemberReader.TypeOf.
    /// </summary>
    static string From(string type, string value) => type switch
    {
        "Value" => value,
        "double" => value + ".Number",
        "int" => value + ".Int",
        "uint" => value + ".UInt",
        "string" => value + ".Text!",
        "bool" => value + ".Truth",
        _ => $"{value}.As<{type}>()!",
    };
}
