using System;
using System.Collections.Generic;
using System.Collections.Immutable;
using System.Linq;

namespace Plumiver.Generators;

/// <summary>A list that equals another with the same rows, so that an unrelated edit writes nothing anew.</summary>
sealed class Rows<T>(IEnumerable<T> rows) : IEquatable<Rows<T>>
{
    public readonly ImmutableArray<T> All = rows.ToImmutableArray();

    public bool Equals(Rows<T>? other) => other != null && All.SequenceEqual(other.All);
    public override bool Equals(object? other) => Equals(other as Rows<T>);
    public override int GetHashCode() => All.Length;
}
