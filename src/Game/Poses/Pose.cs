namespace Plumiver.Game;

/// <summary>A pose of the player's own, as saves and codes hold it: how each bone differs from a still stance.</summary>
readonly record struct Pose(AsObject Record) : IRecordView
{
    /// <summary>The last of the stills that a pose can be built on.</summary>
    public const int LastBase = 264;
    public const int LongestName = 32;

    public static Pose New(int stance, string name) =>
        new(new AsPlain { ["base"] = stance, ["name"] = name, ["linked"] = true, ["parts"] = new AsPlain() });

    public static implicit operator Pose(Value record) => new(record.Object!);
    public static implicit operator Value(Pose pose) => pose.Record;

    public static Pose? From(Value record) => record.Object is { } known ? new Pose(known) : default(Pose?);

    public string Id { get => Record["id"].ToString(); set => Record["id"] = value; }
    public string Name { get => Record["name"].ToString(); set => Record["name"] = value; }

    /// <summary>The stance that it is drawn over.</summary>
    public int Base => Record["base"].Int;

    /// <summary>Whether bones follow their parents.</summary>
    public bool Linked { get => Record["linked"].Truth; set => Record["linked"] = value; }

    /// <summary>By the key of a bone, its values; a bone without any stays as the stance has it.</summary>
    public AsObject? Parts { get => Record["parts"].Object; set => Record["parts"] = value; }

    public BoneValues? this[Bone bone] => Parts?[bone.Key].Object is { } values ? new(values) : null;

    public Pose Copy() => new(PoseCatalog.Clone(Record).Object!);

    /// <summary>By how many places a child of the figure rises in the stacking order.</summary>
    public double LayerOffset(string? child)
    {
        double sum = 0;
        for (var bone = Bone.Find(child)?.Driver; bone != null; bone = Linked ? bone.Parent : null) sum += this[bone]?[BoneAxis.Layer] ?? 0;
        return sum;
    }
}

/// <summary>One of the numbers that a pose holds for a bone, with the limits that the editor keeps.</summary>
/// <param name="Grain">Values are whole multiples of one over this.</param>
sealed record BoneAxis(string Key, double Neutral, double Lowest, double Highest, int Grain)
{
    public static readonly BoneAxis
        X = new("x", 0, -500, 500, 10),
        Y = new("y", 0, -500, 500, 10),
        Rotation = new("r", 0, -180, 180, 10),
        ScaleX = new("sx", 1, 0.2, 3, 100),
        ScaleY = new("sy", 1, 0.2, 3, 100),
        SkewX = new("kx", 0, -90, 90, 10),
        SkewY = new("ky", 0, -90, 90, 10),
        Layer = new("z", 0, -64, 64, 100);

    /// <summary>Those that have a field in the editor.</summary>
    public static readonly BoneAxis[] Typed = [X, Y, Rotation, ScaleX, ScaleY, SkewX, SkewY];

    public static BoneAxis? Find(string? key) => Array.Find(Typed, axis => axis.Key == key);

    public bool IsScale => this == ScaleX || this == ScaleY;

    public double Limit(double value) =>
        double.IsFinite(value) ? AsMath.round(Math.Clamp(value, Lowest, Highest) * Grain) / Grain : Neutral;
}

/// <summary>The values of one bone in a pose. What is missing, or no finite number, reads as neutral.</summary>
readonly record struct BoneValues(AsObject Record) : IRecordView
{
    /// <summary>All that a record can hold.</summary>
    public static readonly string[] FieldNames = ["x", "y", "r", "sx", "sy", "kx", "ky", "fx", "fy", "z"];

    public static implicit operator BoneValues(Value record) => new(record.Object!);
    public static implicit operator Value(BoneValues values) => values.Record;

    public double this[BoneAxis axis]
    {
        get => Record[axis.Key] is { IsNothing: false } value && double.IsFinite(value.Number) ? value.Number : axis.Neutral;
        set => Record[axis.Key] = value;
    }

    public bool FlipX { get => Record["fx"].Same(true); set => Record["fx"] = value; }
    public bool FlipY { get => Record["fy"].Same(true); set => Record["fy"] = value; }

    /// <summary>Scales, skews and turns about the origin.</summary>
    public Matrix Shape()
    {
        var m = new Matrix();
        m.scale(this[BoneAxis.ScaleX] * (FlipX ? -1 : 1), this[BoneAxis.ScaleY] * (FlipY ? -1 : 1));
        m.concat(new(1, this[BoneAxis.SkewY] / 100, this[BoneAxis.SkewX] / 100, 1));
        m.rotate(double.DegreesToRadians(this[BoneAxis.Rotation]));
        return m;
    }
}
