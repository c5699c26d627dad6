using Node = Plumiver.Game.PosedFigure.Node;

namespace Plumiver.Game;

/// <summary>
/// Finds what a bone turns about. The content marks no joints, so those of limbs are read from their skin, point by point:
/// an upper limb turns about the middle of its top third, a lower one about the middle of where it overlaps the upper one.
/// </summary>
sealed class JointFinder
{
    const int MostRemembered = 4000;

    /// <summary>All that decides where a limb has skin, in its own coordinates.</summary>
    readonly record struct Drawing(int Symbol, int Frame, int SkinFrame)
    {
        public Drawing(Node node) : this(node.Clip.CharId, node.Frame, (node.Skin as MovieClip)?.currentFrame ?? 0) { }
    }

    // a top third is the same in every stance, an overlap depends on where both limbs lie
    readonly Dictionary<Drawing, Point?> tops = [];
    readonly Dictionary<(Drawing, Mat, Drawing, Mat), Point?> overlaps = [];

    /// <summary>The joint in the coordinates of the figure without its pose. Where no skin tells, it is the origin of the bone's clip.</summary>
    public Point PointOf(Node node, PosedFigure figure)
    {
        var found = node.Bone.Kind switch
        {
            Bone.Kinds.UpperLimb => Top(node) is { } top ? node.Base.transformPoint(top) : null,
            Bone.Kinds.LowerLimb => figure[node.Bone.Parent!] is { } upper ? Overlap(node, upper) : null,
            _ => null,
        };
        return found ?? new(node.Base.tx, node.Base.ty);
    }

    Point? Top(Node limb)
    {
        const double FinestStep = 0.25, Samples = 80;
        if (tops.TryGetValue(new(limb), out var known)) return known;

        var skin = new Skin(limb, new());
        var area = skin.Bounds;
        double step = Math.Max(FinestStep, Math.Max(area.width, area.height) / Samples);
        return tops[new(limb)] = Middle(new(area.x, area.y, area.width, area.height / 3), step, skin.Covers);
    }

    Point? Overlap(Node lowerLimb, Node upperLimb)
    {
        const double FinestStep = 0.75, Samples = 40;
        var key = (new Drawing(lowerLimb), lowerLimb.Base.ToMat(), new Drawing(upperLimb), upperLimb.Base.ToMat());
        if (overlaps.TryGetValue(key, out var known)) return known;
        if (overlaps.Count > MostRemembered) overlaps.Clear();

        Skin lower = new(lowerLimb, lowerLimb.Base), upper = new(upperLimb, upperLimb.Base);
        var area = lower.Bounds.intersection(upper.Bounds);
        double step = Math.Max(FinestStep, Math.Max(area.width, area.height) / Samples);
        return overlaps[key] = Middle(area, step, (x, y) => lower.Covers(x, y) && upper.Covers(x, y));
    }

    /// <summary>The mean of the points of a grid that count; null when none does.</summary>
    static Point? Middle(Rectangle area, double step, Func<double, double, bool> counts)
    {
        double sumX = 0, sumY = 0;
        int count = 0;
        for (double y = area.y + step / 2; y < area.bottom; y += step)
            for (double x = area.x + step / 2; x < area.right; x += step)
            {
                if (!counts(x, y)) continue;
                sumX += x;
                sumY += y;
                count++;
            }
        return count == 0 ? null : new(sumX / count, sumY / count);
    }

    /// <summary>The skin of a limb, as it lies when the limb has the given matrix.</summary>
    sealed class Skin
    {
        readonly DisplayObject shape;
        readonly Matrix placement;

        public readonly Rectangle Bounds;

        public Skin(Node limb, Matrix limbMatrix)
        {
            shape = limb.Skin ?? limb.Clip;
            placement = shape == limb.Clip ? new() : shape.LocalMatrix();

            DisplayObject.Box inLimb = new(), placed = new();
            shape.AddBounds(placement, ref inLimb, strokes: true);
            placed.Add(limbMatrix, inLimb.X0, inLimb.Y0, inLimb.X1, inLimb.Y1);
            Bounds = placed.ToRectangle();
            placement.concat(limbMatrix);
        }

        public bool Covers(double x, double y)
        {
            (x, y) = placement.ToLocal(x, y);
            return shape.HitsShape(x, y);
        }
    }
}
