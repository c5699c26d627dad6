/*
 * Sets up the incremental pipeline from marked classes to generated files. Tables has MemberReader
 * read each class, reports the faults it found and has TableWriter write one file per table. The
 * tables of symbol classes are also collected into one registry, and a separate branch checks
 * members that carry names.
 */
using System;
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Plumiver.Generators;

/// <summary>Writes the member tables of every class that scripts reach, and the list of symbol classes.</summary>
[Generator]
public sealed class MemberGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        Tables(context, "Plumiver.Player.ScriptAttribute");
        // The collected array compares by reference, so it is wrapped in Rows, which compares its
        // elements; the registry is then written again only when a table has changed.
        var symbols = Tables(context, "Plumiver.Player.SymbolAttribute").Collect().Select(static (all, _) => new Rows<MemberTable>(all));
        context.RegisterSourceOutput(symbols, static (output, all) => AddRegistry(output, all.All));

        // also in classes without tables, so not left to those that read them
        var inVain = context.SyntaxProvider.ForAttributeWithMetadataName("Plumiver.Player.NamesAttribute",
            static (_, _) => true, static (c, _) => MemberReader.NamesInVain(c.TargetSymbol)).Where(static fault => fault != null);
        context.RegisterSourceOutput(inVain, static (output, fault) => output.ReportDiagnostic(fault!.Report()));
    }

    static IncrementalValuesProvider<MemberTable> Tables(IncrementalGeneratorInitializationContext context, string attribute)
    {
        var read = context.SyntaxProvider.ForAttributeWithMetadataName(attribute,
            static (node, _) => node is ClassDeclarationSyntax, static (c, _) => MemberReader.Read(c));
        // Faults take their own branch, as a class can have faults with a table or without one.
        var faults = read.SelectMany(static (r, _) => r.Faults.All);
        context.RegisterSourceOutput(faults, static (output, fault) => output.ReportDiagnostic(fault.Report()));

        var tables = read.Where(static r => r.Table != null).Select(static (r, _) => r.Table!);
        // File names must be unique within a generator, so the namespace is part of them.
        context.RegisterSourceOutput(tables, static (output, table) =>
            output.AddSource($"{table.Namespace}.{table.Class}.Members.g.cs", TableWriter.Write(table)));
        return tables;
    }

    static void AddRegistry(SourceProductionContext output, ImmutableArray<MemberTable> classes)
    {
        // Below, the first class decides the registry's namespace, so there has to be one.
        if (classes.Length == 0) return;

        var source = new SourceText();
        source.Line("#nullable enable");
        source.Line($"namespace {classes[0].Namespace};");
        source.Line();
        source.Line("using Plumiver.Player;");
        source.Line();
        source.Line("/// <summary>The classes behind the movie's symbols, by linkage name.</summary>");
        using (source.Block("static class SymbolClasses"))
        using (source.Block("public static readonly (string Linkage, System.Type Type, System.Func<Value[], AsObject?> Make)[] All =", "];"))
            foreach (var table in classes.OrderBy(c => c.Linkage, StringComparer.Ordinal))
            {
                // Classes outside the registry's namespace are written with their own in front.
                string type = table.Namespace == classes[0].Namespace ? table.Class : $"{table.Namespace}.{table.Class}";
                // A class without a declared constructor gives no arguments. A constructor with
                // one double gives: static args => new Hero(args.At(0).Number).
                string arguments = string.Join(", ", TableWriter.Arguments(table.Constructor?.All ?? []));
                source.Line($"(\"{table.Linkage}\", typeof({type}), static {(arguments.Length > 0 ? "args" : "_")} => new {type}({arguments})),");
            }
        output.AddSource("SymbolClasses.g.cs", source.ToString());
    }
}
