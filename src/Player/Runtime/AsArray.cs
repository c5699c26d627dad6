/*
 * Keeps the elements of a script array in a List and offers the scripts' methods on it. Keys from
 * scripts come in through GetIndex, SetIndex, DeleteIndex and HasIndex, where IsIndex parts
 * elements from named members, and the indexer by int then guards the bounds. An empty place holds
 * undefined: it counts for the length, but loops over keys and values pass over it. splice, push
 * and reverse change the list in place, while slice, concat, map and filter leave it and return a
 * new array.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace Plumiver.Player;

/// <summary>
/// The Array of scripts: <c>AsArray names = ["hair", "shoes"]</c>. Reading past the end gives undefined, writing there makes room.
/// </summary>
[Script, CollectionBuilder(typeof(AsArray), nameof(Of))]
public partial class AsArray : AsObject, IEnumerable<Value>
{
    /// <summary>
    /// The options are bits and can be combined: 18 sorts by number, descending. If NUMERIC and
    /// CASEINSENSITIVE are both set, Comparer goes by number.
    /// </summary>
    public const uint ASCENDING = 0, CASEINSENSITIVE = 1, DESCENDING = 2, UNIQUESORT = 4, RETURNINDEXEDARRAY = 8, NUMERIC = 16;

    readonly List<Value> items;

    public AsArray() => items = [];

    /// <summary>An array over a list, which it then owns.</summary>
    public AsArray(List<Value> items) => this.items = items;

    /// <summary>
    /// Collection expressions end up here through the CollectionBuilder attribute. The values are
    /// copied into a fresh list, which the array can own.
    /// </summary>
    public static AsArray Of(params ReadOnlySpan<Value> values) => new([.. values]);

    /// <summary><c>new Array(...)</c>: a single number is a length, anything else the elements.</summary>
    public static AsArray Make(params Value[] args) =>
        args is [{ IsNumeric: true }] ? new AsArray { length = args[0].Int } : Of(args);

    public int Count => items.Count;

    public int length
    {
        get => items.Count;
        set => items.SetLength(value);
    }

    public Value this[int i]
    {
        // As uint, a negative index becomes a huge one, so a single test covers both ends.
        get => (uint)i < (uint)items.Count ? items[i] : default;
        set
        {
            if (i < 0) return;
            // Tested before making room, so a huge index can't claim the memory first. Within the
            // limit, writing 5 into an array of two makes the length 6.
            if (i >= Limits.Elements) throw Throw.OutOfBounds();
            if (i >= items.Count) length = i + 1;
            items[i] = value;
        }
    }

    /// <summary>The element of that number, or a member: a key may come as text.</summary>
    public new Value this[string key]
    {
        get => GetIndex(key);
        set => SetIndex(key, value);
    }

    /// <summary>
    /// The list's own struct enumerator lets foreach run without an allocation. It throws if the
    /// array is changed during the loop.
    /// </summary>
    public List<Value>.Enumerator GetEnumerator() => items.GetEnumerator();
    IEnumerator<Value> IEnumerable<Value>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override Value GetIndex(Value key) => IsIndex(key, out int i) ? this[i] : GetMember(key.ToString());

    public override void SetIndex(Value key, Value value)
    {
        if (key.IsHeldAsInt) this[key.Int] = value;
        else if (IsIndex(key, out int i)) this[i] = value;
        else SetMember(key.ToString(), value);
    }

    // an element that is deleted leaves its place behind
    public override bool DeleteIndex(Value key)
    {
        if (!IsIndex(key, out int i)) return DeleteMember(key.ToString());
        if (i < items.Count) items[i] = default;
        return true;
    }

    /// <summary>
    /// An empty place below the length counts as present, though LoopKeys leaves it out; a named
    /// member that is undefined does not.
    /// </summary>
    public override bool HasIndex(Value key) =>
        IsIndex(key, out int i) ? i < items.Count : !GetMember(key.ToString()).IsUndefined;

    public override List<Value> LoopKeys()
    {
        var keys = new List<Value>(items.Count);
        for (int i = 0; i < items.Count; i++)
            if (!items[i].IsUndefined) keys.Add(Numbers.Text(i));
        keys.AddRange(base.LoopKeys());
        return keys;
    }

    public override List<Value> LoopValues() => [.. items.Where(v => !v.IsUndefined), .. MemberValues()];

    static bool IsIndex(Value key, out int i)
    {
        double number = key.Number;
        // A number too large for the cast becomes Limits.Elements, at which a write throws. The
        // result counts only if the method returns true: NaN, -1 and 1.5 are no indices.
        i = number < Limits.Elements ? (int)number : Limits.Elements;
        return number >= 0 && number == Math.Floor(number);
    }

    public int push(params Value[] values)
    {
        items.AddRange(values);
        return items.Count;
    }

    public Value pop() => TakeAt(items.Count - 1);
    public Value shift() => TakeAt(0);

    Value TakeAt(int i)
    {
        // Covers pop, which passes -1 for an empty array: the answer is undefined, not an error.
        if (items.Count == 0) return default;
        var value = items[i];
        items.RemoveAt(i);
        return value;
    }

    public int unshift(params Value[] values)
    {
        items.InsertRange(0, values);
        return items.Count;
    }

    public AsArray slice(Value start = default, Value end = default)
    {
        // With five elements, slice(-2) runs from 3 to 5. An end that isn't behind the start gives
        // an empty array.
        int from = start.IsNothing ? 0 : FromEnd(start.Int);
        int to = end.IsNothing ? items.Count : Math.Min(FromEnd(end.Int), items.Count);
        return from < to ? new(items[from..to]) : [];
    }

    /// <summary>Removes <c>count</c> elements at <c>start</c>, or all from there on, and puts the further arguments in their place.</summary>
    public AsArray splice(params Value[] args)
    {
        // On [a, b, c, d, e], splice(-3, 2, x) starts at 2, removes c and d, and leaves [a, b, x,
        // e]. A negative count removes nothing.
        int start = Math.Min(FromEnd(args.Length > 0 ? args[0].Int : 0), items.Count);
        int rest = items.Count - start;
        int count = args.Length > 1 ? Math.Clamp(args[1].Int, 0, rest) : rest;

        var removed = new AsArray(items.GetRange(start, count));
        items.RemoveRange(start, count);
        if (args.Length > 2) items.InsertRange(start, args[2..]);
        return removed;
    }

    /// <summary>
    /// A negative position counts from the end and stops at 0: of five elements, -2 is 3 and -9 is
    /// 0. One past the end is left as it is, for the callers to limit.
    /// </summary>
    int FromEnd(int i) => i < 0 ? Math.Max(0, items.Count + i) : i;

    public AsArray concat(params Value[] values)
    {
        // Arrays among the arguments are opened one level deep; an array inside them stays an
        // element.
        var all = new List<Value>(items);
        foreach (var value in values)
            if (value.Is(out AsArray? more)) all.AddRange(more.items);
            else all.Add(value);
        return new(all);
    }

    public string join(Value separator = default)
    {
        // an array may hold itself, and an overflow of the stack would end the program
        RuntimeHelpers.EnsureSufficientExecutionStack();
        // An element whose Text is null leaves nothing between its separators.
        return string.Join(separator.Text ?? ",", items.Select(v => v.Text));
    }

    public override string toString() => join();

    public AsArray reverse()
    {
        items.Reverse();
        return this;
    }

    public int indexOf(Value value, int from = 0)
    {
        for (int i = FromEnd(from); i < items.Count; i++)
            if (items[i].Same(value)) return i;
        return -1;
    }

    public int lastIndexOf(Value value, int from = int.MaxValue)
    {
        // The default start is cut to the last element; an empty array starts at -1 and skips the
        // loop.
        for (int i = Math.Min(from, items.Count - 1); i >= 0; i--)
            if (items[i].Same(value)) return i;
        return -1;
    }

    // callbacks may change the array: the length is read anew before each
    Value Ask(Value callback, int i) => Rt.Invoke(callback, items[i], i, this);

    public void forEach(Value callback)
    {
        for (int i = 0; i < items.Count; i++) Ask(callback, i);
    }

    public AsArray map(Value callback)
    {
        var results = new List<Value>(items.Count);
        for (int i = 0; i < items.Count; i++) results.Add(Ask(callback, i));
        return new(results);
    }

    public AsArray filter(Value callback)
    {
        var kept = new List<Value>();
        // The element is read after the callback, through the indexer: if the callback has
        // shortened the array, that gives undefined where the list would throw.
        for (int i = 0; i < items.Count; i++)
            if (Ask(callback, i).Truth) kept.Add(this[i]);
        return new(kept);
    }

    public bool some(Value callback)
    {
        for (int i = 0; i < items.Count; i++)
            if (Ask(callback, i).Truth) return true;
        return false;
    }

    /// <summary>
    /// Stops at the first refusal, so an empty array gives true, where some gives false.
    /// </summary>
    public bool every(Value callback)
    {
        for (int i = 0; i < items.Count; i++)
            if (!Ask(callback, i).Truth) return false;
        return true;
    }
}
