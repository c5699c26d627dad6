using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>
/// How full the figure is. Body, limbs and clothes are drawn slim, and get their breadth here, together: so cloth stays outside the skin.
/// The joints lie on the middle line of each limb, and stay where they are.
/// </summary>
/// <param name="End">the joint of the next limb</param>
/// <param name="Breadths">how many times as wide the limb is at some heights, from its joint down</param>
sealed record Physique(double? End, params (double Y, double Times)[] Breadths)
{
    /// <summary>Small round things that are larger than this are no beads, badges or bows, but cloth.</summary>
    const double LargestDetail = 16;

    public static readonly Physique
        Trunk = new(null, (-66, 1.04), (-56, 1.1), (-30, 1.13), (-12, 1.14), (4, 1.2), (30, 1.14), (70, 1.08)),
        UpperArm = new(24, (0, 1.28), (24, 1.24)), Forearm = new(null, (0, 1.24), (10, 1.24), (20, 1.14)),
        Thigh = new(38, (0, 1.34), (16, 1.39), (38, 1.3)), Shin = new(null, (0, 1.3), (13, 1.33), (30, 1.2), (41, 1.06));

    /// <summary>That of the limb on which a part lies; null for what is worn elsewhere.</summary>
    public static Physique? Of(string part) => (part.Split('/')[0], part.Split('-')[^1]) switch
    {
        ("thigh", _) or (_, "thigh") => Thigh,
        ("foot" or "shoe", _) or (_, "foot") => Shin,
        ("shoulder", _) or (_, "shoulder") => UpperArm,
        ("hand" or "glove", _) or (_, "hand") => Forearm,
        ("body" or "belt" or "scarf", _) or (_, "body" or "belt") => Trunk,
        _ => null,
    };

    public double At(double y)
    {
        int next = Array.FindIndex(Breadths, b => b.Y > y);
        if (next <= 0) return Breadths[next == 0 ? 0 : ^1].Times;

        var (above, below) = (Breadths[next - 1], Breadths[next]);
        return double.Lerp(above.Times, below.Times, (y - above.Y) / (below.Y - above.Y));
    }

    public SKPath Fill(SKPath slim) => Warped(slim, (x, y) => (x * At(y), Length(y)));

    /// <summary>Beyond a joint a limb grows as much in length as in breadth: its end stays round, and fits at any angle.</summary>
    double Length(double y) =>
        this != Trunk && y < 0 ? y * At(0) : End is { } end && y > end ? end + (y - end) * At(end) : y;

    /// <summary>The radius of a limb's round end, at the joint below this one.</summary>
    public double AtJoint(double radius) => radius * (this == Trunk ? Thigh.At(0) : At(End ?? 0));

    /// <summary>Beads, badges and bows keep their proportions.</summary>
    public Piece Fill(Piece piece)
    {
        if (piece.End is { } end)
        {
            var discs = end.Discs.Select(disc => (disc.X, AtJoint(disc.Radius))).ToArray();
            return Notions.Ended(Notions.Mapped(piece, Fill), end with { Whole = Fill(end.Whole), Discs = discs }) with { End = null };
        }

        var box = piece.Fill.Path.TightBounds;
        bool isDetail = Math.Max(box.Width, box.Height) < LargestDetail && box.Width / box.Height is > 0.85f and < 1.2f;
        double times = At(box.MidY);
        return Notions.Mapped(piece, isDetail
            ? path => Moved(Sized(path, times, times, box.MidX, box.MidY), box.MidX * (times - 1), 0)
            : Fill);
    }
}
