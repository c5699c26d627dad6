using System.Linq;
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Plumiver.Generators;

/// <summary>Writes the member tables of every class that scripts reach, and the list of symbol classes.</summary>
[Generator]
public sealed class MemberGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var scripts = Tables(context, "Plumiver.Player.ScriptAttribute");
        var symbols = Tables(context, "Plumiver.Player.SymbolAttribute");
        context.RegisterSourceOutput(scripts, Add);
        context.RegisterSourceOutput(symbols, Add);

        var names = symbols.Select(static (t, _) => (t.Namespace, t.Class, t.Linkage)).Collect()
            .Select(static (all, _) => new Rows<(string Namespace, string Class, string Linkage)>(all));
        context.RegisterSourceOutput(names, static (output, all) => AddRegistry(output, all));
    }

    static IncrementalValuesProvider<MemberTable> Tables(IncrementalGeneratorInitializationContext context, string attribute) =>
        context.SyntaxProvider.ForAttributeWithMetadataName(attribute,
            static (node, _) => node is ClassDeclarationSyntax, static (c, _) => MemberTable.Read(c));

    static void Add(SourceProductionContext output, MemberTable table) =>
        output.AddSource($"{table.Namespace}.{table.Class}.Members.g.cs", TableWriter.Write(table));

    static void AddRegistry(SourceProductionContext output, Rows<(string Namespace, string Class, string Linkage)> classes)
    {
        if (classes.All.Length == 0) return;

        var text = new StringBuilder($$"""
            #nullable enable
            using Plumiver.Player;
            namespace {{classes.All[0].Namespace}};

            /// <summary>The classes behind the movie's symbols, by linkage name.</summary>
            static class SymbolClasses
            {
                public static readonly (string Linkage, System.Type Type, System.Func<Value[], AsObject?> Make)[] All =
                [

            """);
        foreach (var (space, name, linkage) in classes.All.OrderBy(c => c.Linkage, System.StringComparer.Ordinal))
            text.Append($"        (\"{linkage}\", typeof({space}.{name}), static _ => new {space}.{name}()),\n");
        output.AddSource("SymbolClasses.g.cs", text.Append("    ];\n}\n").ToString());
    }
}
