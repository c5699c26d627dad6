using System.Globalization;
using SkiaSharp;

namespace Plumiver.Content;

/// <summary>One point of a curve; a ribbon is twice <paramref name="W"/> wide there.</summary>
readonly record struct Knot(double X, double Y, double W = 0, bool Corner = false);

/// <summary>
/// Smooth curves through few points. A curve is written "x,y x,y! x,y": smooth through its points, ! marks a corner.
/// </summary>
static class Curve
{
    readonly record struct Cubic(double X0, double Y0, double X1, double Y1, double X2, double Y2, double X3, double Y3)
    {
        public bool Straight => Off(X1, Y1) < 1e-4 && Off(X2, Y2) < 1e-4;

        public (double X, double Y) At(double t)
        {
            double u = 1 - t, a = u * u * u, b = 3 * u * u * t, c = 3 * u * t * t, d = t * t * t;
            return (a * X0 + b * X1 + c * X2 + d * X3, a * Y0 + b * Y1 + c * Y2 + d * Y3);
        }

        double Off(double x, double y) => Math.Abs((X3 - X0) * (y - Y0) - (Y3 - Y0) * (x - X0));
    }

    public static Knot[] Points(string text) =>
        [.. text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(word =>
        {
            var numbers = word.TrimEnd('!').Split(',');
            if (numbers.Length is < 2 or > 3) throw new FormatException($"Bad point \"{word}\" in \"{text}\"");
            double At(int i) => i < numbers.Length ? double.Parse(numbers[i], CultureInfo.InvariantCulture) : 0;
            return new Knot(At(0), At(1), At(2), word.EndsWith('!'));
        })];

    public static SKPath Closed(IReadOnlyList<Knot> points) => Trace(Cubics(points, true));

    /// <summary>A closed curve with a line round it. Where one crosses itself, a crumb would hang at its tip, or a blot fill its notch.</summary>
    public static SKPath Outline(IReadOnlyList<Knot> points) => Crossing(points) is var (x, y)
        ? throw new FormatException($"The outline {string.Join(' ', points.Select(p => $"{p.X},{p.Y}"))} crosses itself near {x:0},{y:0}")
        : Closed(points);

    static (double X, double Y)? Crossing(IReadOnlyList<Knot> points)
    {
        const int Steps = 8;
        (double X, double Y)[] p = [.. Cubics(points, true).SelectMany(c => Enumerable.Range(0, Steps).Select(i => c.At((double)i / Steps)))];
        for (int i = 2; i < p.Length; i++)
            for (int j = 0; j < i - 1; j++)
                if (Divides(i, j) && Divides(j, i)) return p[i];
        return null;

        // whether another step begins on one side of this one and ends on the other
        bool Divides(int step, int other) => Side(step, other) * Side(step, (other + 1) % p.Length) < 0;

        double Side(int step, int point)
        {
            var (from, to, q) = (p[step], p[(step + 1) % p.Length], p[point]);
            return (to.X - from.X) * (q.Y - from.Y) - (to.Y - from.Y) * (q.X - from.X);
        }
    }

    /// <summary>A ribbon along a curve. Its ends are round, or flat; without width they are sharp.</summary>
    public static SKPath Ribbon(IReadOnlyList<Knot> p, bool flat)
    {
        var spine = Cubics(p, false);
        var n = p.Count - 1;
        var ahead = new (double X, double Y)[n + 1];
        for (var i = 0; i <= n; i++)
        {
            var s = spine[Math.Min(i, n - 1)];
            var (x, y) = i < n ? (s.X1 - s.X0, s.Y1 - s.Y0) : (s.X3 - s.X2, s.Y3 - s.Y2);
            var length = Math.Sqrt(x * x + y * y);
            ahead[i] = length == 0 ? (x, y) : (x / length, y / length);
        }

        Knot Edge(int i, int way) => new(p[i].X + way * ahead[i].Y * p[i].W, p[i].Y - way * ahead[i].X * p[i].W, 0, p[i].Corner);
        var left = Cubics([.. p.Select((_, i) => Edge(i, 1))], false);
        var right = Cubics([.. p.Select((_, i) => Edge(n - i, -1))], false);

        Cubic End(double width, double ux, double uy, Cubic from, Cubic to)
        {
            var k = flat ? 0 : 1.33 * width;
            return new(from.X3, from.Y3, from.X3 + k * ux, from.Y3 + k * uy, to.X0 + k * ux, to.Y0 + k * uy, to.X0, to.Y0);
        }
        return Trace([
            .. left, End(p[n].W, ahead[n].X, ahead[n].Y, left[^1], right[0]),
            .. right, End(p[0].W, -ahead[0].X, -ahead[0].Y, right[^1], left[0])]);
    }

    /// <summary>A place on a ribbon, with its half width and its heading there.</summary>
    public readonly record struct Station(double X, double Y, double W, double Degrees);

    /// <summary>Places along a ribbon, so many of its half widths apart.</summary>
    public static Station[] Along(string ribbon, double apart)
    {
        const int Steps = 40;
        var knots = Points(ribbon);
        List<Station> stations = [];
        double due = 0;
        foreach (var (i, cubic) in Cubics(knots, false).Index())
            for (var step = 0; step < Steps; step++)
            {
                var t = (double)step / Steps;
                var (here, next) = (cubic.At(t), cubic.At(t + 1.0 / Steps));
                double dx = next.X - here.X, dy = next.Y - here.Y, width = double.Lerp(knots[i].W, knots[i + 1].W, t);
                if (due <= 0 || (i == knots.Length - 2 && step == Steps - 1 && due < width * apart / 2))
                {
                    stations.Add(new(here.X, here.Y, width, double.RadiansToDegrees(Math.Atan2(dy, dx))));
                    due += width * apart;
                }
                due -= double.Hypot(dx, dy);
            }
        return [.. stations];
    }

    static SKPath Trace(IReadOnlyList<Cubic> cubics) => Paths.Drawn(path =>
    {
        path.MoveTo((float)cubics[0].X0, (float)cubics[0].Y0);
        foreach (var c in cubics)
            // a straight edge as a curve leads Skia's path operations astray
            if (c.Straight) path.LineTo((float)c.X3, (float)c.Y3);
            else path.CubicTo((float)c.X1, (float)c.Y1, (float)c.X2, (float)c.Y2, (float)c.X3, (float)c.Y3);
        path.Close();
    });

    static List<Cubic> Cubics(IReadOnlyList<Knot> p, bool closed)
    {
        var corner = p.ToList().FindIndex(q => q.Corner);
        // a loop without a corner: the middle one of three rounds has no ends to feel
        if (closed && corner < 0) return Run([.. p, .. p, .. p, p[0]]).GetRange(p.Count, p.Count);
        if (closed) p = [.. p.Skip(corner), .. p.Take(corner), p[corner]];

        var cubics = new List<Cubic>();
        for (int from = 0, i = 1; i < p.Count; i++)
        {
            if (!p[i].Corner && i < p.Count - 1) continue;
            cubics.AddRange(Run([.. p.Skip(from).Take(i - from + 1)]));
            from = i;
        }
        return cubics;
    }

    /// <summary>The smooth run through p, by Hobby's rules.</summary>
    static List<Cubic> Run(Knot[] p)
    {
        var n = p.Length - 1;
        double[] length = new double[n], heading = new double[n], bend = new double[n + 1];
        for (var i = 0; i < n; i++)
        {
            double dx = p[i + 1].X - p[i].X, dy = p[i + 1].Y - p[i].Y;
            length[i] = Math.Max(Math.Sqrt(dx * dx + dy * dy), 1e-6);
            heading[i] = Math.Atan2(dy, dx);
            if (i > 0) bend[i] = Math.IEEERemainder(heading[i] - heading[i - 1], 2 * Math.PI);
        }

        // the angle at which the curve leaves each chord: one equation a point, solved forwards and back
        double[] b = new double[n + 1], c = new double[n + 1], d = new double[n + 1], leave = new double[n + 1];
        (b[0], c[0], d[0]) = (1, 1, -bend[1]);
        for (var i = 1; i <= n; i++)
        {
            var last = i == n;
            double before = 1 / length[i - 1], after = last ? 0 : 1 / length[i];
            var m = (last ? 1 : before) / b[i - 1];
            b[i] = (last ? 1 : 2 * before + 2 * after) - m * c[i - 1];
            if (b[i] == 0) b[i] = 1e-9;
            c[i] = after;
            d[i] = (last ? 0 : -2 * before * bend[i] - after * bend[i + 1]) - m * d[i - 1];
        }
        if (n > 1)
            for (var i = n; i >= 0; i--) leave[i] = (d[i] - (i < n ? c[i] * leave[i + 1] : 0)) / b[i];

        var run = new List<Cubic>(n);
        for (var i = 0; i < n; i++)
        {
            double away = leave[i], into = -bend[i + 1] - leave[i + 1], u = heading[i] + away, v = heading[i] - into;
            double f = length[i] * Reach(away, into), g = length[i] * Reach(into, away);
            var (from, to) = (p[i], p[i + 1]);
            run.Add(new(from.X, from.Y, from.X + f * Math.Cos(u), from.Y + f * Math.Sin(u), to.X - g * Math.Cos(v), to.Y - g * Math.Sin(v),
                to.X, to.Y));
        }
        return run;
    }

    /// <summary>How far a smooth curve reaches out when it leaves its chord at angle a and meets it at angle b.</summary>
    static double Reach(double a, double b)
    {
        var pull = Math.Sqrt(2) * (Math.Sin(a) - Math.Sin(b) / 16) * (Math.Sin(b) - Math.Sin(a) / 16) * (Math.Cos(a) - Math.Cos(b));
        return Math.Min(0.45, (2 + pull) / (3 + 1.5 * (Math.Sqrt(5) - 1) * Math.Cos(a) + 1.5 * (3 - Math.Sqrt(5)) * Math.Cos(b)));
    }
}
