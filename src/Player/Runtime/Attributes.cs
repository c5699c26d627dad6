namespace Plumiver.Player;

/// <summary>Scripts reach this class: the generator writes its member tables.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ScriptAttribute : Attribute;

/// <summary>
/// The class behind a symbol of the movie: as <see cref="ScriptAttribute"/>, and filed in the class registry.
/// The linkage name goes without the movie's prefix: "colorwheelbox_4949".
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SymbolAttribute(string linkage) : Attribute
{
    public string Linkage => linkage;
}

/// <summary>
/// Declares fields by patterns, a type and its names on each line; # opens a comment. Each part of a partial class may have its own.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class MembersAttribute(string catalog) : Attribute
{
    public string Catalog => catalog;
}

/// <summary>
/// Lets one member answer under other names than its own, such as "slotbt{1..20}x". A method takes the number
/// as its first parameter, a field is an array with one element for each name.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Method)]
public sealed class NamesAttribute(string pattern) : Attribute
{
    public string Pattern => pattern;
}

/// <summary>The public members of the object in this field or property answer to scripts as members of the class itself.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ExposedAttribute : Attribute;

/// <summary>Keeps a public member from scripts.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Method)]
public sealed class HiddenAttribute : Attribute;

/// <summary>Scripts can call this method, but not hold it as a value.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CallOnlyAttribute : Attribute;

/// <summary>
/// A struct that gives typed access to a script's record. It converts implicitly to and from <see cref="Value"/>, so a
/// method that scripts call can take and answer it: they see the record itself.
/// </summary>
public interface IRecordView;
