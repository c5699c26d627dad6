using System.Diagnostics.CodeAnalysis;

namespace Plumiver.Player;

/// <summary>
/// Anything a script can hold: undefined, null, a truth, a number, a text or an object.
/// Operators follow the scripts' rules, so <c>mapx == 5</c> is true for the text "5" as well.
/// </summary>
public readonly struct Value : IEquatable<Value>
{
    sealed class Kind;

    static readonly Kind NullKind = new(), BoolKind = new(), IntKind = new(), UIntKind = new(), NumberKind = new();

    // undefined is the default, so a new field is undefined without being told
    readonly object? tag;
    readonly double number;

    Value(object tag, double number = 0)
    {
        this.tag = tag;
        this.number = number;
    }

    public static Value Undefined => default;
    public static Value Null => new(NullKind);

    public static implicit operator Value(double number) => new(NumberKind, number);
    public static implicit operator Value(int number) => new(IntKind, number);
    public static implicit operator Value(uint number) => new(UIntKind, number);
    public static implicit operator Value(bool truth) => new(BoolKind, truth ? 1 : 0);
    public static implicit operator Value(string? text) => new(text ?? (object)NullKind);
    public static implicit operator Value(AsObject? thing) => new(thing ?? (object)NullKind);

    public bool IsUndefined => tag == null;

    /// <summary>Null, and not undefined. What scripts mean by "is null" is nearly always <see cref="IsNothing"/>.</summary>
    public bool IsExactlyNull => tag == NullKind;

    /// <summary>Null or undefined.</summary>
    public bool IsNothing => tag == null || tag == NullKind;
    public bool IsBool => tag == BoolKind;
    public bool IsNumeric => tag == NumberKind || tag == IntKind || tag == UIntKind;

    internal bool IsHeldAsInt => tag == IntKind;

    /// <summary>A whole number that fits the type, however it is held.</summary>
    public bool IsInt => IsNumeric && number is >= int.MinValue and <= int.MaxValue && number == Math.Floor(number);
    public bool IsUInt => IsNumeric && number is >= 0 and <= uint.MaxValue && number == Math.Floor(number);
    public bool IsText => tag is string;
    bool IsPrimitive => tag is Kind or null;

    /// <summary>The kind as scripts name it.</summary>
    public string TypeOf => tag switch
    {
        null => "undefined",
        string => "string",
        AsFunc => "function",
        Kind when IsBool => "boolean",
        Kind when IsNumeric => "number",
        _ => "object",
    };

    public bool IsInstance(Value type) => tag is AsObject thing && type.Is(out AsClass? known) && known.IsClassOf(thing);

    public AsObject? Object => tag as AsObject;
    public T? As<T>() where T : class => tag as T;
    public bool Is<T>([NotNullWhen(true)] out T? thing) where T : class => (thing = tag as T) != null;

    /// <summary>The value as a number; what is none gives NaN.</summary>
    public double Number => tag == NumberKind || tag == IntKind ? number : ToNumber();
    public int Int => tag == IntKind ? (int)number : Numbers.ToInt(Number);
    public uint UInt => tag == UIntKind ? (uint)number : Numbers.ToUInt(Number);

    /// <summary>The value as a variable of type String holds it: null and undefined stay null.</summary>
    public string? Text => IsNothing ? null : ToString();
    public bool Truth => tag switch
    {
        string text => text.Length > 0,
        AsObject => true,
        _ => number != 0 && !double.IsNaN(number),
    };

    double ToNumber() => tag switch
    {
        Kind => number,    // null counts 0
        string text => Numbers.Parse(text),
        AsObject thing => thing.ToNumber(),
        _ => double.NaN,
    };

    public static bool operator ==(Value a, Value b) =>
        a.IsNumeric && b.IsNumeric ? a.number == b.number : LooselyEqual(a, b);

    public static bool operator !=(Value a, Value b) => !(a == b);

    /// <summary>Against a text, an XML value counts as its own text; null equals nothing but null and undefined.</summary>
    public static bool operator ==(Value a, string? text) =>
        text != null && a.tag is XML or XMLList ? a.ToString() == text : a == (Value)text;

    public static bool operator !=(Value a, string? text) => !(a == text);

    static bool LooselyEqual(Value a, Value b)
    {
        if (a.IsNothing || b.IsNothing) return a.IsNothing && b.IsNothing;
        if (a.tag is string s && b.tag is string t) return s == t;
        if (a.tag is AsObject thing) return thing.Equals(b.tag);
        return b.tag is not AsObject && a.Number == b.Number;
    }

    /// <summary>Strict equality: no conversion, but any two numbers of the same size are the same.</summary>
    public bool Same(Value other)
    {
        if (IsNumeric) return other.IsNumeric && number == other.number;
        return tag is Kind or null ? tag == other.tag && number == other.number : tag.Equals(other.tag);
    }

    public static bool operator <(Value a, Value b) =>
        a.tag is string s && b.tag is string t ? string.CompareOrdinal(s, t) < 0 : a.Number < b.Number;

    public static bool operator <=(Value a, Value b) =>
        a.tag is string s && b.tag is string t ? string.CompareOrdinal(s, t) <= 0 : a.Number <= b.Number;

    public static bool operator >(Value a, Value b) => b < a;
    public static bool operator >=(Value a, Value b) => b <= a;

    /// <summary>The sum of two primitives; with a text or an object on either side, both texts joined.</summary>
    public static Value operator +(Value a, Value b) =>
        a.IsPrimitive && b.IsPrimitive ? a.Number + b.Number : a.ToString() + b.ToString();

    public static double operator -(Value a, Value b) => a.Number - b.Number;
    public static double operator *(Value a, Value b) => a.Number * b.Number;
    public static double operator /(Value a, Value b) => a.Number / b.Number;
    public static double operator %(Value a, Value b) => a.Number % b.Number;
    public static double operator -(Value a) => -a.Number;
    public static Value operator ++(Value a) => a.Number + 1;
    public static Value operator --(Value a) => a.Number - 1;
    public static bool operator true(Value a) => a.Truth;
    public static bool operator false(Value a) => !a.Truth;
    public static bool operator !(Value a) => !a.Truth;

    /// <summary>A member, or an element of what is counted through; null and undefined have none.</summary>
    public Value this[string name] => tag is AsArray list ? list[name] : Rt.Get(this, name);
    public Value this[Value key] => Rt.GetIndex(this, key);

    public override string ToString() => tag switch
    {
        null => "undefined",
        string text => text,
        Kind kind when kind == NullKind => "null",
        Kind kind when kind == BoolKind => number == 0 ? "false" : "true",
        Kind => Numbers.Text(number),
        _ => tag.ToString()!,
    };

    public bool Equals(Value other) => Same(other);
    public override bool Equals(object? other) => other is Value value && Same(value);
    public override int GetHashCode() => tag is Kind ? number.GetHashCode() : tag?.GetHashCode() ?? 0;
}

/// <summary>Arguments of a call, read without minding how many came.</summary>
public static class Arguments
{
    public static readonly Value[] None = [];

    /// <summary>The argument at that place, or undefined.</summary>
    public static Value At(this Value[] args, int i) => i < args.Length ? args[i] : default;

    /// <summary>The arguments from that place on.</summary>
    public static Value[] Rest(this Value[] args, int from) => from < args.Length ? args[from..] : None;
}
