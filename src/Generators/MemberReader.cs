/*
 * Reads one marked class through the compiler's symbols into a MemberTable, collecting faults on
 * the way instead of stopping at the first. The static Read makes a reader for that class alone;
 * the instance Read checks that a partial class can be written, then takes the catalog, the
 * members and the first declared constructor. Members, Exposed and Member walk the class and the
 * objects it exposes, carrying the C# path that leads there. Every name passes through Take, which
 * claims it in one shared set, and every type through TypeOf.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Text;

namespace Plumiver.Generators;

/// <summary>Reads from a class what it answers by name, and what is wrong with that.</summary>
sealed class MemberReader
{
    readonly INamedTypeSymbol type;
    readonly List<Declared> catalog = [];
    readonly List<Field> fields = [];
    readonly List<Method> methods = [];
    readonly List<Fault> faults = [];
    /// <summary>
    /// Names claimed so far by the catalog, the class's own members and exposed ones alike, so a
    /// clash between any two of them is found.
    /// </summary>
    readonly HashSet<string> names = [];

    MemberReader(INamedTypeSymbol type) => this.type = type;

    /// <summary>The table is null when there is no place to write it.</summary>
    public static (MemberTable? Table, Rows<Fault> Faults) Read(GeneratorAttributeSyntaxContext context)
    {
        var reader = new MemberReader((INamedTypeSymbol)context.TargetSymbol);
        var table = reader.Read((ClassDeclarationSyntax)context.TargetNode);
        // The faults are copied only after the instance Read has run, since it fills the list.
        return (table, new(reader.faults));
    }

    MemberTable? Read(ClassDeclarationSyntax syntax)
    {
        // The generated part is a plain "partial class" in a namespace, which can't match a nested
        // class, a global one or one with type parameters.
        bool standsInNamespace = type.ContainingType == null && !type.ContainingNamespace.IsGlobalNamespace;
        if (!syntax.Modifiers.Any(SyntaxKind.PartialKeyword) || !standsInNamespace || type.Arity > 0)
        {
            Report(type, Faults.NotPartial);
            return null;
        }

        // The catalog claims its names first, so in a clash with a member the fault falls on the
        // member.
        foreach (var list in type.GetAttributes().Where(a => a.AttributeClass?.Name == "MembersAttribute")) Catalog(list);
        Members(type, "");

        string linkage = Argument(type, "SymbolAttribute");
        // An implicit constructor counts as none. The null also tells TableWriter that it may
        // write a constructor of its own for a clip.
        var constructor = type.InstanceConstructors.FirstOrDefault(c => !c.IsImplicitlyDeclared);
        return new(type.ContainingNamespace.ToDisplayString(), type.Name, linkage,
            linkage.Length > 0 && Bases(type).Any(b => b.Name == "MovieClip"),
            constructor == null ? null : Parameters(constructor), new(catalog), new(fields), new(methods));
    }

    void Catalog(AttributeData list)
    {
        if (list.ApplicationSyntaxReference is not { } reference) return;
        foreach (string line in Argument(list).Split('\n'))
        {
            // Text behind # is cut off, the first word is the type and the rest are patterns. A
            // line with nothing left has no words, so the loop never reaches words[0].
            string[] words = Pattern.Words(line.Split('#')[0]);
            foreach (string pattern in words.Skip(1))
                if (Take(pattern, () => PlaceOf(pattern))) catalog.Add(new(words[0], pattern));
        }

        // of a name that stands there twice, the later one is at fault
        Location PlaceOf(string pattern)
        {
            // The syntax text starts at SpanStart, so an index in it can be added to that to get
            // the place in the file. Searching from the right finds the last mention. If there is
            // no match, index and length are 0 and the fault points to the start of the attribute.
            // It runs only when a fault needs its place.
            var syntax = reference.GetSyntax();
            var word = Regex.Match(syntax.ToString(), $@"(?<=\s){Regex.Escape(pattern)}(?=[\s""])", RegexOptions.RightToLeft);
            return Location.Create(syntax.SyntaxTree, new TextSpan(syntax.SpanStart + word.Index, word.Length));
        }
    }

    void Members(INamedTypeSymbol owner, string path)
    {
        // An exposed member gets no name of its own here; the members of what it holds answer
        // instead.
        foreach (var member in owner.GetMembers())
            if (Has(member, "ExposedAttribute")) Exposed(member, path);
            else if (Answers(member)) Member(member, path);
    }

    // what the held object's class and its own bases declare, but not what every script object has
    void Exposed(ISymbol member, string path)
    {
        // Only fields and properties of a named type can be walked into; anything else, such as an
        // array, is passed over.
        if (((member as IFieldSymbol)?.Type ?? (member as IPropertySymbol)?.Type) is not INamedTypeSymbol held) return;
        // With a member "body", the path grows to "body." and a field x of the held class is
        // reached as body.x. Exposed members inside it lengthen the path further.
        foreach (var part in Bases(held).Prepend(held))
            if (SymbolEqualityComparer.Default.Equals(part.ContainingAssembly, type.ContainingAssembly))
                Members(part, path + Escaped(member.Name) + ".");
    }

    void Member(ISymbol member, string path)
    {
        string answered = Argument(member, "NamesAttribute") is { Length: > 0 } patterns ? patterns : member.Name;
        // Inside a generated method, a bare "value" would mean the parameter and not the member.
        // Behind a longer path, as in body.value, nothing can hide it.
        if (path.Length == 0 && TableWriter.Locals.Contains(member.Name)) path = "this.";
        path += Escaped(member.Name);

        // Accessors such as get_x and constructors are among a type's members too and can get this
        // far; asking for an ordinary method keeps them out.
        switch (member)
        {
            case IFieldSymbol field:
                AddField(field.Type, reads: true, writes: !field.IsReadOnly);
                break;
            case IPropertySymbol { IsIndexer: false } property:
                // A ref property is written through its reference and needs no setter. Otherwise
                // the setter must be public and not init.
                AddField(property.Type, reads: property.GetMethod != null, writes: property.RefKind == RefKind.Ref
                    || property.SetMethod is { DeclaredAccessibility: Accessibility.Public, IsInitOnly: false });
                break;
            case IMethodSymbol { MethodKind: MethodKind.Ordinary } method when Take(member, answered):
                // Called just for the fault it may report; the table keeps only whether the method
                // returns something.
                if (!method.ReturnsVoid) TypeOf(method.ReturnType, method);
                var parameters = Parameters(method);
                int numbers = Pattern.List(answered).Max(p => p.Choices.Count(c => c.IsRange));
                // Only ranges ask for a number: "slot{1..4}x{1..3}" needs two leading int
                // parameters, "{buff,turn}x" none. Too few parameters fail this count just as
                // wrong types do.
                if (parameters.All.Take(numbers).Count(p => p.Type == "int") < numbers) Report(member, Faults.NoNumber);
                else methods.Add(new(path, answered, method.ReturnsVoid, Has(method, "CallOnlyAttribute"), parameters));
                break;
        }

        void AddField(ITypeSymbol of, bool reads, bool writes)
        {
            if (!Take(member, answered)) return;
            // A list of plain names such as "a b" doesn't count as several: both then reach the
            // same member. Once a pattern has braces, an array is needed, with an element for each
            // name.
            bool several = Pattern.List(answered).Any(p => !p.IsSingle);
            var array = several ? of as IArrayTypeSymbol : null;
            if (several && array == null) Report(member, Faults.NoNumber);
            else if (TypeOf(array?.ElementType ?? of, member) is { } held) fields.Add(new(path, answered, held, several, reads, writes || several));
        }
    }

    /// <summary>Claims names for a member; false when they are no names at all.</summary>
    bool Take(ISymbol member, string patterns)
    {
        string[] all = Pattern.Words(patterns);
        // Stops at the first pattern that isn't valid; names claimed before it stay claimed.
        return all.Length > 0 && all.All(pattern => Take(pattern, () => member.Locations[0]));
    }

    bool Take(string pattern, Func<Location> place)
    {
        // Comes before the names are spelled out. A falling range such as {5..1} stands for no
        // name and is refused here.
        if (!Pattern.IsValid(pattern))
        {
            faults.Add(Fault.At(place(), Faults.BadPattern, pattern));
            return false;
        }
        // A name taken twice is reported, but the member still goes into the table.
        foreach (string name in new Pattern(pattern).Names)
            if (!names.Add(name)) faults.Add(Fault.At(place(), Faults.NameTwice, name));
        return true;
    }

    void Report(ISymbol member, DiagnosticDescriptor rule, string detail = "") =>
        faults.Add(Fault.At(member.Locations[0], rule, member.Name, detail));

    Rows<Parameter> Parameters(IMethodSymbol method) => new(method.Parameters.Select(p =>
    {
        // For a params array, the type of its elements is what each argument must convert to.
        var held = p.IsParams && p.Type is IArrayTypeSymbol rest ? rest.ElementType : p.Type;
        // An unknown type is reported and then stands as Value, so the parameters keep their
        // number and order.
        return new Parameter(TypeOf(held, p) ?? "Value", Default(p), p.IsParams);
    }));

    /// <summary>The type as the generated file names it; null and a fault when scripts can't hold it.</summary>
    string? TypeOf(ITypeSymbol held, ISymbol member)
    {
        // Record views go by the name Value in the table, also when nullable.
        if (IsRecordView(held)) return "Value";

        bool known = held.SpecialType is SpecialType.System_Double or SpecialType.System_Int32 or SpecialType.System_UInt32
                or SpecialType.System_String or SpecialType.System_Boolean
            || held.Name is "Value" or "AsObject" || Bases(held).Any(b => b.Name == "AsObject")
            || held.TypeKind == TypeKind.Error;    // the compiler tells of that itself
        // TableWriter compares these short names as text, such as "double" or "string", so string?
        // must lose its mark. A double? is not among the known types and is reported.
        if (known) return held.WithNullableAnnotation(NullableAnnotation.None).ToDisplayString(SymbolDisplayFormat.MinimallyQualifiedFormat);

        Report(member, Faults.UnknownType, held.ToDisplayString());
        return null;
    }

    /// <summary>
    /// Looks inside a nullable struct first. Interfaces lists those the type itself declares, not
    /// those its bases bring.
    /// </summary>
    static bool IsRecordView(ITypeSymbol held) =>
        held is INamedTypeSymbol { OriginalDefinition.SpecialType: SpecialType.System_Nullable_T } optional
            ? IsRecordView(optional.TypeArguments[0])
            : held.Interfaces.Any(contract => contract.Name == "IRecordView");

    /// <summary>The fault of a member whose [Names] have no effect; null for any other.</summary>
    public static Fault? NamesInVain(ISymbol member) =>
        CanAnswer(member) ? null : Fault.At(member.Locations[0], Faults.NamesInVain, member.Name);

    /// <summary>
    /// Shared by the tables and by NamesInVain, so a change here moves both.
    /// </summary>
    static bool CanAnswer(ISymbol member) =>
        !member.IsStatic && member.DeclaredAccessibility == Accessibility.Public && !Has(member, "HiddenAttribute")
        && member.ContainingType.TypeKind != TypeKind.Interface;

    // scripts know names that begin small; what C# alone uses begins with a capital
    static bool Answers(ISymbol member) =>
        CanAnswer(member) && !member.IsImplicitlyDeclared
        && (!char.IsUpper(member.Name[0]) || Has(member, "NamesAttribute"))
        && member switch
        {
            IMethodSymbol method => AnswersAnew(method, method.OverriddenMethod),
            IPropertySymbol property => AnswersAnew(property, property.OverriddenProperty),
            _ => true,
        };

    // the table of a base class already leads to an override, but what every object has stands in no table
    static bool AnswersAnew(ISymbol member, ISymbol? overridden) => !member.IsOverride || overridden?.ContainingType.Name == "AsObject";

    /// <summary>
    /// Nearest base first, without the type itself; callers that need it too put it in front.
    /// </summary>
    static IEnumerable<INamedTypeSymbol> Bases(ITypeSymbol type)
    {
        for (var b = type.BaseType; b != null; b = b.BaseType) yield return b;
    }

    /// <summary>
    /// Compares the simple name without its namespace, and sees only attributes on the member
    /// itself, not those of a method it overrides.
    /// </summary>
    static AttributeData? Attribute(ISymbol member, string name) => member.GetAttributes().FirstOrDefault(a => a.AttributeClass?.Name == name);
    static bool Has(ISymbol member, string attribute) => Attribute(member, attribute) != null;

    static string Argument(ISymbol member, string attribute) => Argument(Attribute(member, attribute));

    // empty too while the argument is still being typed
    static string Argument(AttributeData? attribute) => attribute?.ConstructorArguments.FirstOrDefault().Value as string ?? "";

    /// <summary>The name as code writes it, where it is a keyword: @char.</summary>
    public static string Escaped(string name) => SyntaxFacts.GetKeywordKind(name) == SyntaxKind.None ? name : "@" + name;

    /// <summary>
    /// Gives source text, with "" for no default. NaN and the infinities have no literal and must
    /// be matched before other numbers; "R" with the invariant culture writes 0.5 with a point in
    /// any locale.
    /// </summary>
    static string Default(IParameterSymbol parameter) => !parameter.HasExplicitDefaultValue ? "" : parameter.ExplicitDefaultValue switch
    {
        null => "default",
        double.NaN => "double.NaN",
        double.PositiveInfinity => "double.PositiveInfinity",
        double.NegativeInfinity => "double.NegativeInfinity",
        double number => number.ToString("R", CultureInfo.InvariantCulture),
        var value => SymbolDisplay.FormatPrimitive(value, quoteStrings: true, useHexadecimalNumbers: false),
    };
}
