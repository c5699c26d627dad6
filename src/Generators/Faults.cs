/*
 * Defines the errors the generator can report and carries each one from where it is found to where
 * it is shown. The reading code makes a Fault with At, the pipeline passes it on as a value, and
 * an output step turns it into a Diagnostic with Report.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Plumiver.Generators;

/// <summary>What can be wrong with a class that scripts are to reach.</summary>
static class Faults
{
    /// <summary>
    /// The messages are format strings: {0} takes the fault's Member and {1} its Detail, and braces
    /// meant as text are doubled.
    /// </summary>
    public static readonly DiagnosticDescriptor
        NotPartial = New("PLM001",
            "Class {0} needs member tables, so it must be partial, stand right in a namespace and have no type parameters"),
        UnknownType = New("PLM002",
            "Scripts can't hold the type {1} of {0}: use Value, a number, a text, a truth or a script object, or mark the member [Hidden]"),
        NameTwice = New("PLM003",
            "Two members answer to \"{0}\": rename one of them, or mark it [Hidden]"),
        BadPattern = New("PLM004",
            "\"{0}\" stands for no name: write a name, a rising range such as slotbt{{1..20}}x, or a choice such as {{buff,turn}}x"),
        NoNumber = New("PLM005",
            "{0} answers to numbered names, so it must take each number: a method as its first int parameters, a field as an array"),
        NamesInVain = New("PLM006",
            "Nothing reaches {0} by its names: remove [Names], or make it a public member of an object, without [Hidden]");

    static DiagnosticDescriptor New(string id, string message) =>
        new(id, "Members that scripts reach", message, "Scripts", DiagnosticSeverity.Error, isEnabledByDefault: true);
}

/// <summary>A fault and its place, as plain values.</summary>
sealed record Fault(DiagnosticDescriptor Rule, string Member, string Detail, string File, TextSpan Span, LinePositionSpan Lines)
{
    /// <summary>
    /// A Location holds on to its syntax tree, so only path and spans are kept; equal faults then
    /// compare equal after an unrelated edit.
    /// </summary>
    public static Fault At(Location place, DiagnosticDescriptor rule, string name, string detail = "")
    {
        var lines = place.GetLineSpan();
        return new(rule, name, detail, lines.Path, place.SourceSpan, lines.Span);
    }

    public Diagnostic Report() => Diagnostic.Create(Rule, Location.Create(File, Span, Lines), Member, Detail);
}
