namespace Plumiver.Player;

/// <summary>Whole pixels, without the right and bottom edges.</summary>
readonly record struct PixelBox(int Left, int Top, int Right, int Bottom)
{
    public int Width => Right - Left;
    public int Height => Bottom - Top;
    public bool IsEmpty => Left >= Right || Top >= Bottom;

    public static PixelBox operator &(PixelBox a, PixelBox b) =>
        new(Math.Max(a.Left, b.Left), Math.Max(a.Top, b.Top), Math.Min(a.Right, b.Right), Math.Min(a.Bottom, b.Bottom));

    public static PixelBox operator |(PixelBox a, PixelBox b) => a.IsEmpty ? b : b.IsEmpty ? a :
        new(Math.Min(a.Left, b.Left), Math.Min(a.Top, b.Top), Math.Max(a.Right, b.Right), Math.Max(a.Bottom, b.Bottom));
}

/// <summary>Something ready to be painted, and the pixels that it may touch.</summary>
abstract record Mark(PixelBox Box);

/// <param name="PixelCost">What the brush takes of the <see cref="PaintBudget"/> for a pixel.</param>
sealed record FillMark(List<Graphics.Pt[]> Polygons, PixelBox Box, Brush Brush, int PixelCost, bool NonZero = false, float Alpha = 1)
    : Mark(Box);

/// <summary>Marks that are painted by themselves first, and then faded and cut out as one.</summary>
sealed record LayerMark(List<Mark> Content, List<Mark>? Mask, float Alpha) : Mark(Around(Content) & Around(Mask ?? Content))
{
    static PixelBox Around(List<Mark> marks) => marks.Aggregate(default(PixelBox), (box, mark) => box | mark.Box);
}

/// <summary>
/// The work that one drawing may take, in about nanoseconds of one core. A small file can ask for a hundred thousand shapes
/// that each cover the canvas; the game stands still meanwhile. Elaborate clip art needs a fifth of this.
/// </summary>
sealed class PaintBudget
{
    public const int PlainPixel = 1, LayerPixel = 3, MixedPixel = 10, EdgeRow = 200;

    /// <summary>A command or point of a path, even one that leaves nothing to paint; a mark or point that a tile has to look at.</summary>
    public const int PathStep = 500, Glance = 20;

    /// <summary>A point is dear for its memory, not for its time.</summary>
    public const int Point = 1000;

    long left = 4_000_000_000;

    public bool IsSpent => Volatile.Read(ref left) < 0;

    public void Spend(long cost) => Interlocked.Add(ref left, -cost);
}
