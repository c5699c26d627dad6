using System.Numerics;
using SkiaSharp;

namespace Plumiver.Content;

/// <summary>
/// A way for skirts to fall. They are drawn hanging straight; a drape bends the drawing over the legs, so that one drawing
/// serves standing, striding and sitting. All measures are on the grid of the body.
/// </summary>
sealed class Drape
{
    /// <summary>
    /// The heights at which a skirt is measured, and half the width that an ordinary one has there. The waist stays where it is.
    /// </summary>
    static readonly float[] levels = [-14, 0, 20, 40, 72], widths = [13, 17, 22, 25, 28];

    public static readonly Drape Hanging = new("hanging", "-17,0 -22,20 -25,40 -28,72", "0,0 0,20 0,40 0,72", "17,0 22,20 25,40 28,72");

    /// <summary>The pose's legs choose among these, the narrowest first.</summary>
    static readonly Drape[] standing =
    [
        Hanging,
        new("ahead", "-18,-1 -28,15 -39,32 -50,63", "-1,0 -5,20 -11,40 -18,71", "16,1 18,21 18,42 15,74"),
        new("behind", "-17,0 -21,20 -23,41 -22,73", "1,0 4,20 9,40 19,69", "18,-1 28,15 40,30 60,54"),
        new("stride", "-18,-1 -28,15 -39,32 -50,63", "0,0 -1,20 -2,40 -2,71", "18,0 26,17 35,35 49,64"),
        new("knee", "-20,-5 -36,1 -52,12 -57,47", "-2,1 -10,20 -17,37 -20,68", "17,0 20,21 22,41 22,73"),
        new("wide", "-20,-5 -36,1 -52,12 -62,45", "0,1 -3,21 -4,39 -1,66", "18,-2 30,12 44,26 64,51"),
        new("kick", "-19,-7 -36,-8 -55,-7 -82,0", "-2,1 -11,19 -21,34 -32,56", "17,0 22,20 28,40 35,70"),
    ];

    /// <summary>Near the ground the pose names its drape.</summary>
    static readonly Drape[] low =
    [
        new("crouch", "-20,-9 -37,-13 -54,-8 -59,30", "-2,2 -14,15 -24,25 -24,45", "17,2 15,19 11,34 14,47"),
        new("lap", "-19,-7 -36,-6 -54,1 -57,34", "-2,0 -20,9 -34,14 -39,42", "17,2 13,12 -11,15 -21,42"),
        new("kneeling", "-19,-4 -33,4 -45,14 -55,29", "-1,1 -7,16 -10,25 -11,35", "18,1 23,13 28,21 35,32"),
        new("floor", "-19,-7 -36,-8 -55,-7 -84,-6", "-2,1 -20,9 -44,8 -78,7", "18,3 17,13 -22,17 -72,20"),
        new("hugged", "-16.5,-16 -24,-23 -41,-27 -64,-3", "-3,0 -18,3 -32,1 -43,9", "18,4 17,18 -3,18 -24,16"),
    ];

    public static readonly Drape[] All = [.. standing, .. low];

    readonly Vector2[] left, middle, right;
    readonly SKPath outline;

    public string Name { get; }

    /// <summary>
    /// Each text tells where the left edge, the middle or the right edge of an ordinary skirt goes, at the levels below the waist.
    /// </summary>
    Drape(string name, string left, string middle, string right)
    {
        static Vector2[] Line(float x, string text) =>
        [
            new(x, levels[0]), .. Curve.Points(text).Select(p => new Vector2((float)p.X, (float)p.Y)),
        ];
        // all is told for a slim figure
        static Vector2[] Fuller(Vector2[] edge, Vector2[] middle) =>
            [.. edge.Select((p, i) => Vector2.Lerp(middle[i], p, (float)Physique.Trunk.At(levels[i])))];

        (Name, this.middle) = (name, Line(0, middle));
        (this.left, this.right) = (Fuller(Line(-widths[0], left), this.middle), Fuller(Line(widths[0], right), this.middle));
        SKPoint[] edge = [.. this.left.Append(this.middle[^1]).Concat(Enumerable.Reverse(this.right)).Select(p => new SKPoint(p.X, p.Y))];
        outline = Paths.Drawn(path => path.AddPoly(edge));
    }

    /// <summary>The same for stiff cloth, which hangs on as far as it can and gives way to the legs by a share only.</summary>
    Drape(Drape soft, float share)
    {
        Vector2[] Between(Vector2[] hanging, Vector2[] bent) => [.. hanging.Zip(bent, (h, b) => Vector2.Lerp(h, b, share))];
        (Name, outline) = (soft.Name, soft.outline);
        left = Between(Hanging.left, soft.left);
        middle = Between(Hanging.middle, soft.middle);
        right = Between(Hanging.right, soft.right);
    }

    /// <summary>The drape that covers the legs best in all these poses: an animation can't change its drape on the way.</summary>
    public static Drape Over(IReadOnlyList<Pose> poses)
    {
        if (poses[0].Drape is { } named) return named;

        Vector2[] legs = [.. poses.SelectMany(Skeleton.LegPoints)];
        double Bare(Drape drape) => legs.Count(p => !drape.outline.Contains(p.X, p.Y)) / (double)legs.Length;
        return standing.Index().MinBy(drape => Bare(drape.Item) + 0.012 * drape.Index).Item;
    }

    /// <summary>Whether a part reaches down over the thighs. The round hips of wide trousers end a little lower than the shortest hems.</summary>
    public static bool IsSkirt(Part part) => part.Bounds.Bottom > (part.Name.StartsWith("pants/") ? 17 : 14);

    public Part Bend(Part part)
    {
        using var gauge = new GarmentGauge(part);

        // a puffed skirt keeps its shape on a lap: laid flat, it would be torn in front, where waist and thighs meet
        const float Hips = -8, Puffed = 50, Share = 0.4f;
        if (low.Contains(this) && gauge.ClothWidth(Hips) > Puffed) return new Drape(this, Share).Bend(part);

        // a narrow skirt must stretch further to cover the same legs, even if it flares below the knees
        const float Knee = 38, Calf = 56;
        var box = part.Bounds;
        float atHem = box.Width / 2 / (Along(Hanging.right, box.Bottom).X + 2);
        float atKnee = box.Bottom > Calf ? gauge.ClothWidth(Knee) / 2 / Along(Hanging.right, Knee).X : 1;
        float fullness = Math.Clamp(Math.Min(atHem, atKnee), 0.7f, 1);

        Layer[] Bent(IEnumerable<Layer> layers) =>
            [.. layers.Select(layer => layer.Mapped(path => Bend(path, fullness, layer.Id == "gchContour" ? gauge : null)))];
        return part with { Layers = Bent(part.Layers), Added = Bent(part.Added) };
    }

    /// <param name="lines">given for a path of lines, which keep their width however the cloth stretches</param>
    SKPath Bend(SKPath path, float fullness, GarmentGauge? lines)
    {
        const float Beside = 0.03f;

        // by the even-odd rule, cloth and lines would have holes where they are folded over themselves
        using var bent = new SKPathBuilder { FillType = SKPathFillType.Winding };
        foreach (var points in Flattened(path))
        {
            Vector2 Point(int i) => points[(i + points.Count) % points.Count];
            Vector2 Way(int i) => Point(i + 1) - Point(i - 1);
            SKPoint[] moved = [.. points.Select((point, i) => (SKPoint)Bend(point, Way(i), fullness, lines))];

            // real holes stay open if all contours have the inside on their left
            bool InsideOnLeft(int i) => Point(i) + Beside * Across(Way(i)) is var left && path.Contains(left.X, left.Y);
            if (path.FillType == SKPathFillType.EvenOdd && Enumerable.Range(0, points.Count).Count(InsideOnLeft) < points.Count / 2f)
                Array.Reverse(moved);
            bent.AddPoly(moved);
        }
        return bent.Detach();
    }

    /// <summary>A point on the edge of a line goes with the line's middle, and keeps its distance from it.</summary>
    Vector2 Bend(Vector2 point, Vector2 along, float fullness, GarmentGauge? lines)
    {
        if (lines == null || along.Length() < 0.05f) return Bend(point, fullness);

        float inwards = lines.ToMiddle(point, Across(along));
        Vector2 centre = point + inwards * Across(along), bent = Bend(centre, fullness);
        return bent - inwards * Across(Bend(centre + 0.1f * Vector2.Normalize(along), fullness) - bent);
    }

    static Vector2 Across(Vector2 way) => Vector2.Normalize(new(-way.Y, way.X));

    /// <summary>Curves become short straight steps, which can be moved one by one.</summary>
    static List<List<Vector2>> Flattened(SKPath path)
    {
        const float Step = 1.5f;
        List<List<Vector2>> contours = [];
        using var segments = path.CreateIterator(forceClose: true);
        var p = new SKPoint[4];
        for (SKPathVerb verb; (verb = segments.Next(p)) != SKPathVerb.Done;)
        {
            if (verb == SKPathVerb.Move) contours.Add([]);
            if (verb is SKPathVerb.Move or SKPathVerb.Close) continue;

            int last = verb switch { SKPathVerb.Line => 1, SKPathVerb.Cubic => 3, _ => 2 };
            float weight = verb == SKPathVerb.Conic ? segments.ConicWeight() : 1;
            int steps = Math.Max(last == 1 ? 1 : 3, (int)(SKPoint.Distance(p[0], p[last]) / Step));
            for (int i = 1; i <= steps; i++) contours[^1].Add(Pencil.OnSegment(p, last, weight, (float)i / steps));
        }
        return contours;
    }

    Vector2 Bend(Vector2 point, float fullness)
    {
        if (point.Y <= levels[0]) return point;

        float width = Along(Hanging.right, point.Y).X * float.Lerp(1, fullness, Math.Clamp(point.Y / 30, 0, 1));
        float across = Math.Clamp(point.X / width, -1, 1);
        Vector2 l = Along(left, point.Y), m = Along(middle, point.Y), r = Along(right, point.Y);
        Vector2 slope = (r - l) / 2, sag = (r + l) / 2 - m;

        // What is wider than an ordinary skirt goes on beyond its edge, and is stretched no further. On a lap it lies flatter: in front
        // at once, or it would stand up over the thighs; behind by and by, or a bow at the waist would be torn.
        float lying = !low.Contains(this) ? 0 : point.X < 0 ? 1 : Math.Min(1, (point.Y - levels[0]) / (levels[2] - levels[0]));
        var beyond = (point.X - across * width) * float.Lerp(1, 0.45f, lying) * Vector2.Normalize(slope + across * sag);
        return m + across * slope + across * across * sag + beyond;
    }

    /// <summary>A smooth line through the levels: it leaves the waist as a hanging skirt does, and runs straight on at its end.</summary>
    static Vector2 Along(Vector2[] line, float y)
    {
        Vector2 Heading(int i)
        {
            if (i == 0) return new(line[0].X / 45, 1);
            int next = Math.Min(i + 1, levels.Length - 1);
            return (line[next] - line[i - 1]) / (levels[next] - levels[i - 1]);
        }

        int from = levels.Length - 1;
        if (y >= levels[from]) return line[from] + (y - levels[from]) * Heading(from);
        while (levels[from] > y) from--;

        float span = levels[from + 1] - levels[from], t = (y - levels[from]) / span;
        Vector2 start = Heading(from) * span, end = Heading(from + 1) * span, rise = line[from + 1] - line[from];
        return line[from] + t * (start + t * (3 * rise - 2 * start - end + t * (start + end - 2 * rise)));
    }
}
