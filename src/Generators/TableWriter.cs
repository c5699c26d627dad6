using System.Linq;
using System.Text;

namespace Plumiver.Generators;

/// <summary>
/// Writes reads, writes and calls by name. One dictionary leads from name to place, one switch from place to member:
/// a switch over the names themselves would take minutes to compile for the largest classes.
/// </summary>
static class TableWriter
{
    static readonly string[] Plain = ["global::Plumiver.Player.Value", "double", "int", "uint", "string", "bool"];

    public static string Write(MemberTable table)
    {
        var text = new StringBuilder($"#nullable enable\nusing Plumiver.Player;\nnamespace {table.Namespace};\n\npartial class {table.Class}\n{{\n");
        if (table.Binds) Constructor(text, table);

        // scripts and logs know the symbol's name, whatever the class is called here
        if (table.Linkage.Length > 0) text.Append($"    public override string TypeName => \"{table.Linkage}\";\n\n");

        if (table.Catalogue.Length > 0)
        {
            CatalogueWriter.Write(text, table);
            return text.Append("}\n").ToString();
        }

        var patterns = table.Fields.All.Select(f => f.Pattern).Concat(table.Methods.All.Select(m => m.Pattern)).ToList();
        if (patterns.Count > 0)
        {
            text.Append($"    static readonly Names memberNames = new(\"{string.Join(" ", patterns)}\");\n\n");
            Reads(text, table);
            if (table.Fields.All.Any(f => f.Writes)) Writes(text, table);
            if (table.Methods.All.Length > 0) Calls(text, table, table.Fields.All.Sum(f => Patterns.Count(f.Pattern)));
        }
        return text.Append("}\n").ToString();
    }

    static void Constructor(StringBuilder text, MemberTable table)
    {
        var frames = table.Methods.All.Where(m => m.Name.StartsWith("frame", System.StringComparison.Ordinal) && m.Parameters.All.Length == 0)
            .Select(m => int.TryParse(m.Name.Substring(5), out int frame) ? frame : 0).Where(f => f > 0).OrderBy(f => f);
        text.Append($"    public {table.Class}() => BindSymbol({string.Join(", ", new[] { $"\"{table.Linkage}\"" }.Concat(frames.Select(f => f.ToString())))});\n\n");
    }

    static void Reads(StringBuilder text, MemberTable table)
    {
        // objects become values in one place: hundreds of conversions in one method would be compiled without optimising
        text.Append("    public override Value GetMember(string name)\n    {\n");
        CallOnly(text, table);
        text.Append("        AsObject? thing;\n        int place = memberNames[name];\n        switch (place)\n        {\n");
        int place = 0;
        foreach (var field in table.Fields.All)
        {
            string when = Case(ref place, field.Pattern);
            if (!field.Reads) continue;
            text.Append(Plain.Contains(Element(field.Type)) ? $"            {when}: return {Place(field, place)};\n" : $"            {when}: thing = {Place(field, place)}; break;\n");
        }
        text.Append("            case < 0: return base.GetMember(name);\n            default: thing = new AsFunc(this, name); break;\n        }\n        return thing;\n    }\n\n");
    }

    static void Writes(StringBuilder text, MemberTable table)
    {
        text.Append("    public override bool SetMember(string name, Value value)\n    {\n        int place = memberNames[name];\n        switch (place)\n        {\n");
        int place = 0;
        foreach (var field in table.Fields.All)
        {
            string when = Case(ref place, field.Pattern);
            if (field.Writes || Patterns.IsNumbered(field.Pattern)) text.Append($"            {when}: {Place(field, place)} = {From(Element(field.Type), "value")}; return true;\n");
        }
        text.Append("        }\n        return base.SetMember(name, value);\n    }\n\n");
    }

    /// <summary>Sends reads of methods that may only be called to the base class.</summary>
    public static void CallOnly(StringBuilder text, MemberTable table)
    {
        var names = table.Methods.All.Where(m => m.CallOnly).Select(m => $"\"{m.Pattern}\"").ToList();
        if (names.Count > 0) text.Append($"        if (name is {string.Join(" or ", names)}) return base.GetMember(name);\n");
    }

    /// <param name="place">The place of the first method's name.</param>
    public static void Calls(StringBuilder text, MemberTable table, int place)
    {
        text.Append("    public override Value CallMember(string name, Value[] args)\n    {\n        int place = memberNames[name];\n        switch (place)\n        {\n");
        foreach (var method in table.Methods.All)
        {
            string when = Case(ref place, method.Pattern);
            bool numbered = Patterns.IsNumbered(method.Pattern);
            var args = method.Parameters.All.Select((p, i) =>
                numbered && i == 0 ? $"place - {place - Patterns.Range(method.Pattern).Last - 1}" : Argument(p, numbered ? i - 1 : i));
            string call = $"{method.Name}({string.Join(", ", args)})";
            text.Append(method.Void ? $"            {when}: {call}; return default;\n" : $"            {when}: return {call};\n");
        }
        text.Append("        }\n        return base.CallMember(name, args);\n    }\n");
    }

    static string Case(ref int place, string pattern)
    {
        int count = Patterns.Count(pattern);
        place += count;
        return count == 1 ? $"case {place - 1}" : $"case >= {place - count} and < {place}";
    }

    static string Place(Field field, int end) =>
        Patterns.IsNumbered(field.Pattern) ? $"this.@{field.Name}[place - {end - Patterns.Count(field.Pattern)}]" : "this.@" + field.Name;

    static string Element(string type) => type.EndsWith("[]", System.StringComparison.Ordinal) ? type.Substring(0, type.Length - 2) : type;

    static string Argument(Parameter parameter, int i)
    {
        if (parameter.Rest) return $"args.Length > {i} ? args[{i}..] : Arguments.None";
        string given = From(parameter.Type, $"args.At({i})");
        if (parameter.Default is not ("" or "default")) return $"args.Length > {i} ? {given} : {parameter.Default}";
        return given;
    }

    static string From(string type, string value) => type switch
    {
        "global::Plumiver.Player.Value" => value,
        "double" => value + ".Number",
        "int" => value + ".Int",
        "uint" => value + ".UInt",
        "string" => value + ".Text!",
        "bool" => value + ".Truth",
        _ => $"{value}.As<{type}>()!",
    };
}
