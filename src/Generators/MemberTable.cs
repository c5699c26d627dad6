using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Plumiver.Generators;

/// <summary>What a class answers by name, as plain values.</summary>
/// <param name="Linkage">The name of its symbol, or empty.</param>
/// <param name="Binds">Whether the constructor that binds symbol and frame scripts is to be written.</param>
sealed record MemberTable(string Namespace, string Class, string Linkage, bool Binds, string Catalogue, Rows<Field> Fields, Rows<Method> Methods)
{
    static readonly SymbolDisplayFormat TypeFormat = SymbolDisplayFormat.FullyQualifiedFormat
        .WithMiscellaneousOptions(SymbolDisplayMiscellaneousOptions.UseSpecialTypes);

    public static MemberTable Read(GeneratorAttributeSyntaxContext context)
    {
        var type = (INamedTypeSymbol)context.TargetSymbol;
        var fields = new List<Field>();
        var methods = new List<Method>();

        foreach (var member in type.GetMembers().Where(Answers))
            switch (member)
            {
                case IFieldSymbol field:
                    fields.Add(new(field.Name, Name(field.Type), Pattern(field), true, !field.IsReadOnly));
                    break;
                case IPropertySymbol { IsIndexer: false } property:
                    bool writes = property.SetMethod is { DeclaredAccessibility: Accessibility.Public, IsInitOnly: false }
                        || property.RefKind == RefKind.Ref;
                    fields.Add(new(property.Name, Name(property.Type), Pattern(property), property.GetMethod != null, writes));
                    break;
                case IMethodSymbol { MethodKind: MethodKind.Ordinary, IsGenericMethod: false } method:
                    methods.Add(new(method.Name, Pattern(method), method.ReturnsVoid, Has(method, "CallOnlyAttribute"),
                        new(method.Parameters.Select(p => new Parameter(Name(p.Type), Default(p), p.IsParams)))));
                    break;
            }

        string linkage = Argument(type, "SymbolAttribute");
        bool binds = linkage.Length > 0 && Bases(type).Any(b => b.Name == "MovieClip")
            && type.InstanceConstructors.All(c => c.IsImplicitlyDeclared);
        return new(type.ContainingNamespace.ToDisplayString(), type.Name, linkage, binds, Argument(type, "MembersAttribute"), new(fields), new(methods));
    }

    // scripts know names that begin small; what C# alone uses begins with a capital
    static bool Answers(ISymbol member) =>
        !member.IsStatic && !member.IsImplicitlyDeclared && !member.IsOverride
        && member.DeclaredAccessibility == Accessibility.Public
        && !Has(member, "HiddenAttribute")
        && (!char.IsUpper(member.Name[0]) || Has(member, "NamesAttribute"));

    static IEnumerable<INamedTypeSymbol> Bases(INamedTypeSymbol type)
    {
        for (var b = type.BaseType; b != null; b = b.BaseType) yield return b;
    }

    static string Name(ITypeSymbol type) => type.WithNullableAnnotation(NullableAnnotation.None).ToDisplayString(TypeFormat);

    static bool Has(ISymbol member, string attribute) => member.GetAttributes().Any(a => a.AttributeClass?.Name == attribute);

    static string Argument(ISymbol member, string attribute) =>
        member.GetAttributes().FirstOrDefault(a => a.AttributeClass?.Name == attribute)?.ConstructorArguments[0].Value as string ?? "";

    static string Pattern(ISymbol member) => Argument(member, "NamesAttribute") is { Length: > 0 } pattern ? pattern : member.Name;

    static string Default(IParameterSymbol parameter)
    {
        if (!parameter.HasExplicitDefaultValue) return "";
        return parameter.ExplicitDefaultValue switch
        {
            null => "default",
            double.NaN => "double.NaN",
            double number => number.ToString("R", CultureInfo.InvariantCulture) + "d",
            var value => SymbolDisplay.FormatPrimitive(value, quoteStrings: true, useHexadecimalNumbers: false),
        };
    }
}

/// <summary>Answers to its name, or to the many names of a pattern such as "slotbt{1..20}".</summary>
sealed record Field(string Name, string Type, string Pattern, bool Reads, bool Writes);

/// <summary>A pattern with a range gives its number to the method's first parameter.</summary>
/// <param name="CallOnly">Scripts can call it, but not hold it as a value.</param>
sealed record Method(string Name, string Pattern, bool Void, bool CallOnly, Rows<Parameter> Parameters);

/// <param name="Default">What the method declares for an absent argument, as source text, or empty.</param>
sealed record Parameter(string Type, string Default, bool Rest);

static class Patterns
{
    /// <summary>The first and last number of a pattern; 0 and 0 for a plain name.</summary>
    public static (int First, int Last) Range(string pattern)
    {
        int open = pattern.IndexOf('{');
        if (open < 0) return (0, 0);
        int dots = pattern.IndexOf("..", open, System.StringComparison.Ordinal), close = pattern.IndexOf('}', dots);
        return (int.Parse(pattern.Substring(open + 1, dots - open - 1), CultureInfo.InvariantCulture),
            int.Parse(pattern.Substring(dots + 2, close - dots - 2), CultureInfo.InvariantCulture));
    }

    public static bool IsNumbered(string pattern) => pattern.Contains("{");
    public static int Count(string pattern) { var (first, last) = Range(pattern); return last - first + 1; }
}
