using System.Collections;

namespace Plumiver.Player;

/// <summary>A list whose elements have one type, as scripts see it whatever the type.</summary>
public abstract class VectorBase : AsObject
{
    public abstract int Count { get; }
    public abstract Value GetBoxed(int i);
    public abstract void SetBoxed(int i, Value value);

    public override Value GetIndex(Value key) => GetBoxed(key.Int);
    public override void SetIndex(Value key, Value value) => SetBoxed(key.Int, value);
    public override List<Value> LoopKeys() => [.. Enumerable.Range(0, Count)];
    public override List<Value> LoopValues() => [.. Enumerable.Range(0, Count).Select(GetBoxed)];
}

/// <summary>A growing list of numbers, truths, texts or objects of one class: <c>new Vector&lt;double> { 1, 2 }</c>.</summary>
public sealed class Vector<T> : VectorBase, IEnumerable<T>
{
    public readonly List<T> L;

    public Vector() => L = [];

    /// <summary>A vector over a list, which it then owns.</summary>
    public Vector(List<T> list) => L = list;

    /// <param name="isFixed">Taken and ignored: every vector may grow.</param>
    public Vector(int length, bool isFixed = false) : this() => this.length = length;

    public override int Count => L.Count;

    public int length
    {
        get => L.Count;
        set => L.SetLength(value);
    }

    /// <summary>Writing right behind the last element adds one; any other place outside fails.</summary>
    public T this[int i]
    {
        get => (uint)i < (uint)L.Count ? L[i] : throw Throw.OutOfBounds();
        set
        {
            if (i == L.Count) L.Add(value);
            else if ((uint)i < (uint)L.Count) L[i] = value;
            else throw Throw.OutOfBounds();
        }
    }

    public void Add(T value) => L.Add(value);
    public List<T>.Enumerator GetEnumerator() => L.GetEnumerator();
    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override Value GetBoxed(int i) => (uint)i < (uint)L.Count ? Box(L[i]) : default;
    public override void SetBoxed(int i, Value value) => this[i] = Unbox(value);

    public int push(T value)
    {
        L.Add(value);
        return L.Count;
    }

    public T pop()
    {
        var last = this[L.Count - 1];
        L.RemoveAt(L.Count - 1);
        return last;
    }

    public int indexOf(T value, int from = 0) =>
        (uint)from <= (uint)L.Count ? L.IndexOf(value, from) : throw Throw.OutOfBounds();

    public override Value GetMember(string name) => name == "length" ? length : base.GetMember(name);

    public override bool SetMember(string name, Value value)
    {
        if (name != "length") return base.SetMember(name, value);
        length = value.Int;
        return true;
    }

    public override Value CallMember(string name, Value[] args)
    {
        switch (name)
        {
            case "push":
                foreach (var value in args) L.Add(Unbox(value));
                return L.Count;
            case "pop": return Box(pop());
            case "indexOf": return args.Length > 0 ? indexOf(Unbox(args[0])) : throw Throw.OutOfBounds();
            default: return base.CallMember(name, args);
        }
    }

    // a test of T costs nothing: it is settled when the code for that T is compiled
    static Value Box(T value) => value switch
    {
        int number => number,
        uint number => number,
        double number => number,
        bool truth => truth,
        string text => text,
        _ => value as AsObject,
    };

    static T Unbox(Value value)
    {
        if (typeof(T) == typeof(int)) return (T)(object)value.Int;
        if (typeof(T) == typeof(uint)) return (T)(object)value.UInt;
        if (typeof(T) == typeof(double)) return (T)(object)value.Number;
        if (typeof(T) == typeof(bool)) return (T)(object)value.Truth;
        if (typeof(T) == typeof(string)) return (T)(object)value.Text!;
        return value.Object is T thing ? thing : default!;
    }
}
