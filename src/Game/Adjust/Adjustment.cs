namespace Plumiver.Game;

/// <summary>How the player has moved, turned, scaled and mirrored a part. Saves and share codes hold it as a plain object.</summary>
/// <param name="X">In the space of the part's parent, as <paramref name="Y"/> is.</param>
/// <param name="Angle">Degrees, clockwise.</param>
/// <param name="Size">Per cent; <paramref name="Width"/> and <paramref name="Height"/> scale one direction further.</param>
readonly record struct Adjustment(double X, double Y, double Angle, double Size, double Width, double Height, bool FlipX, bool FlipY)
{
    public static readonly Adjustment Neutral = new(0, 0, 0, 100, 100, 100, false, false);

    public bool IsNeutral => this == Neutral;

    /// <summary>Reads any value: what is missing or no finite number is neutral.</summary>
    public static Adjustment Read(Value record)
    {
        if (record.Object is not { } members) return Neutral;
        return new(Number("x", 0), Number("y", 0), Number("angle", 0), Number("size", 100), Number("width", 100), Number("height", 100),
            members["flipX"].Same(true), members["flipY"].Same(true));

        double Number(string name, double neutral) =>
            members[name] is { IsNothing: false, Number: var number } && double.IsFinite(number) ? number : neutral;
    }

    /// <summary>Whether a value is missing, or a record whose members are each missing or of their kind.</summary>
    public static bool IsWellFormed(Value record) => record.IsNothing || record.Is(out AsPlain? members)
        && numbers.All(name => members[name].IsNothing || members[name].IsNumeric && double.IsFinite(members[name].Number))
        && flips.All(name => members[name].IsNothing || members[name].IsBool);

    static readonly string[] numbers = ["x", "y", "angle", "size", "width", "height"], flips = ["flipX", "flipY"];

    public AsPlain ToScript() => new()
    {
        ["x"] = X, ["y"] = Y, ["angle"] = Angle, ["size"] = Size, ["width"] = Width, ["height"] = Height,
        ["flipX"] = FlipX, ["flipY"] = FlipY,
    };

    /// <summary>What is no finite number becomes the lowest.</summary>
    public static double Clamp(double value, double lowest, double highest) =>
        double.IsFinite(value) ? Math.Max(lowest, Math.Min(highest, value)) : lowest;

    /// <summary>Scales and turns about the pivot, then moves.</summary>
    public Mat Around((float X, float Y) pivot)
    {
        double across = Size / 100 * Width / 100 * (FlipX ? -1 : 1), down = Size / 100 * Height / 100 * (FlipY ? -1 : 1);
        var (sin, cos) = Math.SinCos(double.DegreesToRadians(Angle));
        double a = across * cos, b = across * sin, c = -down * sin, d = down * cos;
        return new((float)a, (float)b, (float)c, (float)d,
            (float)(pivot.X - a * pivot.X - c * pivot.Y + X), (float)(pivot.Y - b * pivot.X - d * pivot.Y + Y));
    }
}

/// <summary>Which of a pair is meant, as seen on the screen.</summary>
enum Side { Both, Left, Right }

/// <summary>The adjustments of one item: of the whole, and on top of that of each side.</summary>
readonly record struct Adjustments(Adjustment Both, Adjustment Left, Adjustment Right)
{
    public static readonly Adjustments Neutral = new(Adjustment.Neutral, Adjustment.Neutral, Adjustment.Neutral);

    /// <summary>What saves and scripts call the sides, in the order of <see cref="Side"/>.</summary>
    public static readonly string[] SideNames = ["both", "left", "right"];

    public bool IsNeutral => this == Neutral;

    public Adjustment this[Side side] => side switch { Side.Left => Left, Side.Right => Right, _ => Both };

    public Adjustments With(Side side, Adjustment changed) => side switch
    {
        Side.Left => this with { Left = changed },
        Side.Right => this with { Right = changed },
        _ => this with { Both = changed },
    };

    public static Side SideNamed(string? name) => (Side)Math.Max(0, Array.IndexOf(SideNames, name));
}
