namespace Plumiver.Generators;

/// <summary>What a class answers by name, as plain values: where they stay the same, nothing is written anew.</summary>
/// <param name="Linkage">The name of its symbol, or empty.</param>
/// <param name="IsClip">Whether it has a timeline to bind, with the methods "frame1" and so on as its scripts.</param>
/// <param name="Constructor">What its own constructor takes, or null when it declares none.</param>
/// <param name="Catalog">The fields that it declares as patterns.</param>
sealed record MemberTable(string Namespace, string Class, string Linkage, bool IsClip, Rows<Parameter>? Constructor,
    Rows<Declared> Catalog, Rows<Field> Fields, Rows<Method> Methods);

/// <summary>One pattern of a catalog, and the type of its fields.</summary>
sealed record Declared(string Type, string Pattern);

/// <param name="Path">How the class itself reaches the member.</param>
/// <param name="Names">The patterns of names that it answers to. Several names need an array, one an element.</param>
/// <param name="Type">Its type, or that of the array's elements.</param>
sealed record Field(string Path, string Names, string Type, bool IsArray, bool Reads, bool Writes);

/// <param name="CallOnly">Scripts can call it, but not hold it as a value.</param>
sealed record Method(string Path, string Names, bool Void, bool CallOnly, Rows<Parameter> Parameters);

/// <param name="Default">What the method declares for an absent argument, as source text, or empty.</param>
sealed record Parameter(string Type, string Default, bool TakesRest);
