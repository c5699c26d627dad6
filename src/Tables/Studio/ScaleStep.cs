namespace Plumiver.Tables;

/// <summary>One of the sizes of characters and props on the scene.</summary>
/// <param name="GroundOffset">How far below the pointer the feet go: a large figure is held by its body.</param>
sealed record ScaleStep(double Scale, double GroundOffset = 0)
{
    /// <summary>By their numbers from 1. The small ones come last, so that stepping down from 1 shrinks.</summary>
    public static readonly ScaleStep[] All =
    [
        new(1), new(1.25, 45), new(1.5, 90), new(1.75, 135), new(2, 180), new(2.25, 225), new(2.5, 270), new(2.75, 315), new(3, 350),
        new(0.5), new(0.6), new(0.7), new(0.8), new(0.9),
    ];

    const int FirstSmall = 10;

    public string Label { get; } = FormattableString.Invariant($"x{Scale:0.00}");

    /// <summary>Null for a number that names no step.</summary>
    public static ScaleStep? Find(Value number) => Place.Among(All.Length, number) is { } n ? All[n - 1] : null;

    /// <summary>Null where a press is to leave the height as it is.</summary>
    public static double? GroundOffsetOf(Value number) => number >= FirstSmall ? 0 : Find(number)?.GroundOffset;
}
