namespace Plumiver.Player;

/// <summary>
/// Turns a thick line into polygons, with its caps and joins: along one side, round the end, and back along the other.
/// They overlap themselves wherever the line does, and are to be filled by the non-zero rule.
/// </summary>
/// <param name="reach">Half the thickness.</param>
/// <param name="zoom">Pixels a unit, which decide how finely arcs are drawn.</param>
sealed class Stroker(double reach, string caps, string joints, double zoom)
{
    /// <summary>A mitre that would stick out further, in half thicknesses, is cut off.</summary>
    const double MitreLimit = 3;

    /// <summary>Points nearer than this, in pixels, are one: the way between them has no direction worth a join.</summary>
    const double Together = 0.001;

    const double FinestTurn = Math.PI / 64;

    /// <summary>The angle that one piece of an arc may span.</summary>
    readonly double turnStep = Math.Max(FinestTurn, 2 * Math.Acos(Math.Max(0.5, 1 - GraphicsPath.Tolerance / (reach * zoom))));

    public List<List<Spot>> Outline(List<List<Spot>> lines)
    {
        List<List<Spot>> polygons = [];
        foreach (var line in lines)
        {
            List<Spot> points = [];
            foreach (var point in line)
                if (points.Count == 0 || !AreOne(point, points[^1])) points.Add(point);
                else if (!point.IsBend) points[^1] = point;

            bool closed = points.Count > 2 && AreOne(points[0], points[^1]);
            if (closed) points.RemoveAt(points.Count - 1);

            // a line of no length is a dot, made of its two caps
            if (points is [var only]) points.Add(only + new Spot(Together / zoom, 0));
            if (points.Count < 2) continue;

            List<Spot> there = [], back = closed ? [] : there;
            AddSide(there, points, closed);
            points.Reverse();
            AddSide(back, points, closed);
            polygons.Add(there);
            if (closed) polygons.Add(back);
        }
        return polygons;
    }

    bool AreOne(Spot a, Spot b) => (a - b).Length * zoom < Together;

    void AddSide(List<Spot> side, List<Spot> points, bool closed)
    {
        int count = points.Count;
        for (int i = closed ? 0 : 1; i < (closed ? count : count - 1); i++)
            AddJoin(side, points[(i + count - 1) % count], points[i], points[(i + 1) % count]);
        if (!closed) AddCap(side, points[^2], points[^1]);
    }

    /// <summary>From the middle of a line to its edge.</summary>
    Spot Aside(Spot way) => new Spot(way.Y, -way.X) * (reach / way.Length);

    void AddJoin(List<Spot> side, Spot before, Spot corner, Spot after)
    {
        Spot coming = corner - before, going = after - corner, from = Aside(coming), to = Aside(going);

        // for a line that turns back on itself, a negative zero would make both sides the inner one
        double across = coming.X * going.Y - coming.Y * going.X + 0.0;
        double turn = Math.Atan2(across, coming.X * going.X + coming.Y * going.Y);
        double cosine = Math.Cos(turn / 2);

        bool edgesMeet = turn < 0
            ? reach * Math.Tan(-turn / 2) <= Math.Min(coming.Length, going.Length) / 2
            : turn < turnStep || joints == "miter" && !corner.IsBend && cosine * MitreLimit >= 1;
        if (edgesMeet)
        {
            side.Add(corner + (from + to) * (0.5 / (cosine * cosine)));
            return;
        }

        // on the inner side of short pieces, the way by the corner itself leaves no hole
        side.Add(corner + from);
        if (turn < 0) side.Add(corner);
        else if (joints == "round" || corner.IsBend) AddArc(side, corner, from, turn);
        side.Add(corner + to);
    }

    void AddCap(List<Spot> side, Spot before, Spot end)
    {
        var aside = Aside(end - before);
        if (caps == "square") end += new Spot(-aside.Y, aside.X);

        side.Add(end + aside);
        if (caps == "round") AddArc(side, end, aside, Math.PI);
        side.Add(end - aside);
    }

    /// <summary>The points between the two ends of an arc.</summary>
    void AddArc(List<Spot> side, Spot centre, Spot from, double angle)
    {
        int steps = (int)Math.Ceiling(angle / turnStep);
        for (int i = 1; i < steps; i++)
        {
            var (sin, cos) = Math.SinCos(angle * i / steps);
            side.Add(centre + new Spot(from.X * cos - from.Y * sin, from.X * sin + from.Y * cos));
        }
    }
}
