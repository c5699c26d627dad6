namespace Plumiver.Player;

/// <summary>Members whose names differ only in their number: <c>haircolor[slot]</c> is "haircolor3".</summary>
/// <remarks>A number outside the family reaches the dynamic member of that name, as a script would.</remarks>
public sealed class Family(AsObject owner, Value[] slots, int start, int first, int count, string name, string ending = "")
{
    public Value this[int n]
    {
        get => (uint)(n - first) < (uint)count ? slots[start + n - first] : owner.GetMember(Name(n));
        set
        {
            if ((uint)(n - first) < (uint)count) slots[start + n - first] = value;
            else owner.SetMember(Name(n), value);
        }
    }

    public Value this[Value n]
    {
        get => n.Int == n.Number ? this[n.Int] : owner.GetMember(Name(n));
        set
        {
            if (n.Int == n.Number) this[n.Int] = value;
            else owner.SetMember(Name(n), value);
        }
    }

    public int First => first;
    public int Last => first + count - 1;

    /// <summary>The name that scripts use for that member.</summary>
    public string Name(Value n) => $"{name}{n}{ending}";
}

/// <summary>As <see cref="Family"/>, for members that hold objects of one class.</summary>
public sealed class Family<T>(AsObject owner, Value[] slots, int start, int first, int count, string name, string ending = "")
    where T : AsObject
{
    readonly Family family = new(owner, slots, start, first, count, name, ending);

    public T this[int n]
    {
        get => family[n].As<T>()!;
        set => family[n] = value;
    }

    public T this[Value n]
    {
        get => family[n].As<T>()!;
        set => family[n] = value;
    }

    public int First => family.First;
    public int Last => family.Last;
}

/// <summary>Members with two numbers in their names: <c>scenecharx[character, scene]</c> is "scenechar2x7".</summary>
/// <remarks>Numbers outside the grid reach the dynamic member of that name, as a script would.</remarks>
public sealed class Grid(
    AsObject owner, Value[] slots, int start, int firstRow, int rows, int firstColumn, int columns, string name, string between)
{
    public Value this[Value row, Value column]
    {
        get => Place(row, column) is { } place ? slots[place] : owner.GetMember(Name(row, column));
        set
        {
            if (Place(row, column) is { } place) slots[place] = value;
            else owner.SetMember(Name(row, column), value);
        }
    }

    int? Place(Value row, Value column)
    {
        int down = row.Int - firstRow, across = column.Int - firstColumn;
        bool inside = row.Int == row.Number && column.Int == column.Number && (uint)down < (uint)rows && (uint)across < (uint)columns;
        return inside ? start + down * columns + across : null;
    }

    /// <summary>The name that scripts use for that member.</summary>
    public string Name(Value row, Value column) => $"{name}{row}{between}{column}";
}

/// <summary>As <see cref="Grid"/>, for members that hold objects of one class.</summary>
public sealed class Grid<T>(
    AsObject owner, Value[] slots, int start, int firstRow, int rows, int firstColumn, int columns, string name, string between)
    where T : AsObject
{
    readonly Grid grid = new(owner, slots, start, firstRow, rows, firstColumn, columns, name, between);

    public T this[Value row, Value column]
    {
        get => grid[row, column].As<T>()!;
        set => grid[row, column] = value;
    }
}
