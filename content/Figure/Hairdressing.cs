using System.Collections.Concurrent;
using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>A mass of hair: a silhouette, or a lock, which is written as a ribbon with its root first.</summary>
/// <param name="Strands">inner lines, each from a notch of the silhouette up to the crown</param>
/// <param name="Alt">the lock between these two strands takes the alternate colour</param>
/// <param name="Light">whether the band of light runs over it</param>
/// <param name="On">a colour that stays, for a clip or a ribbon in the hair</param>
/// <param name="Streak">all of it takes the alternate colour</param>
sealed record Mass(
    Form Fill, string[]? Strands = null, (int From, int To)? Alt = null, Line[]? Ink = null, SKPath[]? Shade = null, Line[]? Glint = null,
    (double X, double Y)? Side = null, bool Light = true, SKPath? Open = null, bool Streak = false, string On = "c1")
{
    public static implicit operator Mass(string fill) => new((Form)fill);
    public static implicit operator Mass(SKPath fill) => new((Form)fill);
}

/// <summary>The band of light on a head of hair, and how it fades.</summary>
sealed record Gleam(SKPath Shape, Fade Fade);

/// <summary>How hair is made: big masses with few inner lines, locks, one band of light.</summary>
abstract partial class Hairdressing : Category
{
    static readonly SKPath face = Shape("-51,-22 -51.5,-6 -50,11 -43.5,27 -29,40.5 -11,46.5 7,44 28,35.5 44,21.5 53,4 62,-18 52,-56 "
        + "10,-72 -36,-56");

    /// <summary>Rear hair has no lines here, where only the pickers show it, as part of a whole head of hair.</summary>
    static readonly SKPath behindSkull = Shape("-48,-24! -42,-50 -34,-64! 10,-70 50,-64! 56,-44 58,-24!");

    static Knot Round(double x, double y, double rx, double ry, double degrees, bool corner = false) =>
        new(x + Math.Cos(degrees * Math.PI / 180) * rx, y + Math.Sin(degrees * Math.PI / 180) * ry, 0, corner);

    /// <summary>The band of light: an arch round x, y, crisp above and lost below, parted by a few fine strands.</summary>
    protected static Gleam Band(double x, double y, double rx, double ry, double high = 0.24)
    {
        Knot At(double degrees, double r, bool corner = false) => Round(x, y, rx * r, ry * r, degrees, corner);
        var low = 1 - high;
        SKPath Gap((double Angle, double Tall, double Wide) gap)
        {
            var (a, tall, wide) = gap;
            double foot = low - 0.04, top = 1 - high * (1 - tall), middle = foot + (top - foot) * 0.45;
            return Curve.Closed([At(a - wide, foot, true), At(a - wide * 0.3, middle), At(a, top, true), At(a + wide * 0.3, middle),
                At(a + wide, foot, true)]);
        }
        var arch = Curve.Closed([
            At(198, 1, true), At(234, 1.01), At(270, 1.02), At(306, 1.01), At(342, 1, true),
            At(322, 1 - high * 0.8), At(290, low), At(250, low), At(218, 1 - high * 0.8)]);
        (double, double, double)[] gaps =
            [(214, 0.5, 2), (229, 0.85, 2.6), (243, 0.4, 2), (256, 0.95, 3), (268, 0.5, 1.8), (283, 0.8, 2.8), (297, 0.45, 2),
                (310, 0.9, 2.6), (325, 0.5, 2)];
        return new(Cut(arch, gaps.Select(Gap)), Fade.Around(x, y, rx, ry, 0, 0, 0, 0, 0, 0, 0, 0.02, 0.1, 0.18, 0.22));
    }

    /// <summary>A lock and its line, which grows out of nothing at the root, so that it flows out of the mass.</summary>
    static (SKPath Fill, SKPath Line) Lock(string text, double width = 1.1)
    {
        var p = Curve.Points(text);
        var (before, tip) = (p[^2], p[^1]);
        var back = 2.4 * width / Math.Sqrt(Math.Pow(tip.X - before.X, 2) + Math.Pow(tip.Y - before.Y, 2));
        Knot[] inner = [.. p.Select((q, i) => q with { W = Math.Max(0.02, q.W - width * (i switch { 0 => 0, 1 => 0.7, _ => 1 })) })];
        inner[^1] = tip with { X = tip.X + (before.X - tip.X) * back, Y = tip.Y + (before.Y - tip.Y) * back };
        var fill = Curve.Ribbon(p, true);
        return (fill, Cut(fill, Curve.Ribbon(inner, true)));
    }

    /// <summary>The lock between two strands that begin in neighbouring notches of the silhouette; above, the two meet in a point.</summary>
    static SKPath Between(string silhouette, string from, string to)
    {
        var edge = Curve.Points(silhouette).ToList();
        var (down, up) = (Curve.Points(from), Curve.Points(to));
        int Notch(Knot q) => edge.IndexOf(edge.MinBy(e => Math.Pow(e.X - q.X, 2) + Math.Pow(e.Y - q.Y, 2)));
        var (first, last) = (Notch(down[0]), Notch(up[0]));
        if (last < first) (first, last, down, up) = (last, first, up, down);
        var crown = new Knot((down[^1].X + up[^1].X) / 2, (down[^1].Y + up[^1].Y) / 2, 0, true);
        return Curve.Closed([.. edge[first..last], up[0] with { Corner = true }, .. up[1..^1], crown, .. down[1..^1].Reverse()]);
    }

    /// <summary>A hair part from its masses, lowest first.</summary>
    /// <param name="tips">where the colour of the tips fades in</param>
    /// <param name="cast">whether it throws a shadow on the face</param>
    /// <param name="deep">where it lies in the shade of the head</param>
    /// <param name="tie">ornaments</param>
    /// <param name="gap">what it leaves free</param>
    protected void Hair(
        string name, Mass[] masses, (double From, double To)? tips = null, Gleam? light = null, bool cast = false,
        (double X, double Y, double Rx, double Ry)? deep = null, Piece[]? tie = null, double edge = 1.5, SKPath? gap = null)
    {
        if (masses is [.., var last]) topmost[name] = last;
        Add(name, () => HairLayers(masses, tips ?? (0, 50), light, cast, deep, tie ?? [], edge, gap));
    }

    /// <summary>The last mass of each hair part; of a front hair, mostly its fringe.</summary>
    protected readonly ConcurrentDictionary<string, Mass> topmost = new();

    /// <summary>A streak grows out of the hair's own colour at the crown.</summary>
    public static readonly Fade FromCrown = new((0, -84), (0, -30), [0.1, 0.9, 1]);

    static Layer?[] HairLayers(
        Mass[] masses, (double From, double To) tips, Gleam? light, bool cast, (double X, double Y, double Rx, double Ry)? deep,
        Piece[] tie, double edge, SKPath? gap)
    {
        var (from, to) = tips;
        var unseen = gap == null ? null : behindSkull;
        List<SKPath> alt = [];
        List<Piece> pieces = [];
        foreach (var mass in masses)
        {
            var locked = mass.Fill.IsRibbon;
            var (fill, line) = locked ? Lock(mass.Fill.Text) : (mass.Fill.Path, null);
            if (gap != null) fill = Cut(fill, gap);
            if (fill.IsEmpty) continue;
            var strands = mass.Strands ?? [];
            SKPath[] inks = [.. strands.Select(s => Ribbon(s))];
            Knot[] Wide(string strand) => [.. Curve.Points(strand).Select(q => q with { W = q.W * 4.2 })];

            alt = [.. alt.Select(a => Cut(a, fill))];
            if (mass.Streak) alt.Add(fill);
            if (mass.Alt is var (i, j)) alt.Add(Meet(Between(mass.Fill.Text, strands[i], strands[j]), fill));
            pieces.Add(new(
                fill, mass.On, Line: 1.1, Outline: line, Side: mass.Side, Open: [.. new[] { mass.Open, unseen }.OfType<SKPath>()],
                Ink: [.. inks, .. mass.Ink ?? []],
                Shade: [.. strands.Select(s => Moved(Curve.Ribbon(Wide(s), false), 2.6, 0.6)), .. mass.Shade ?? []],
                Shine: light != null && mass.Light
                    ? [Cut(Meet(light.Shape, fill), [Stroke(fill, 2.4), .. inks.Select(s => Stroke(s, 1.4))])] : null,
                Glint: [.. inks.Select(s => Moved(s, -1.3, -0.2)), .. mass.Glint ?? [],
                    .. (deep != null || gap != null) && locked ? [Side(Cut(fill, Stroke(fill, 3)), -0.9, -0.3)] : Array.Empty<Line>()]));
        }

        var p = new Pile(pieces, edge: edge, drop: (1.6, 3), open: unseen);
        var t = new Pile(tie, edge: 1.2, line: 0.9);
        var box = p.All.TightBounds;
        return
        [
            cast ? new("cast", Meet(Cut(Moved(p.All, 1.4, 5), p.All), face), "#a02c56", 0.2) : null,
            new("c1", p.All),
            new("c3", alt, fade: masses.Any(m => m.Streak) ? null : FromCrown),
            new("c5", p.All, fade: new((0, from), (0, to), [0, 0.9])),
            .. new[] { gold, white, dark, rose, leaf }.Select(id => new Layer(id, p[id])),
            new("shade", p["shade"]),
            // depth in the hair's own dark colour, so that no hue turns muddy
            Layer.Group("c2",
                // straight down, since a slanting fade packs badly
                new("depth", p.All, fade: new((0, box.Top), (0, Math.Min(box.Bottom, box.Top + 170)), [0, 0.02, 0.2])),
                deep is var (x, y, rx, ry) ? new("deep", p.All, fade: Fade.Around(x, y, rx, ry, 0.46, 0.46, 0.34, 0.14, 0)) : null,
                new("line", p["line"], alpha: 0.8)),
            light != null ? new("shine", p["shine"], fade: light.Fade) : null,
            new("glint", Cut(p["glint"], p["line"])),
            new("c4", t.All),
            // goes with the ornament when the player takes it off
            t.All.IsEmpty ? null : Layer.Group("tie", new("shade", t["shade"]), new("shine", t["shine"]), new("line", t["line"], Layer.Ink,
                0.74)),
        ];
    }

    /// <summary>
    /// The dome with a fringe, of which only the lower edge is written, from the right to the left: a tip, a notch, a tip and so on.
    /// From each notch a strand runs up to the crown.
    /// </summary>
    /// <param name="alt">the lock that takes the alternate colour, counted from the right</param>
    /// <param name="crown">where the strands meet</param>
    protected static Mass Fringe(string edge, int alt = 0, double crown = 22, string dome = Dome, params string[] strands)
    {
        var corners = Curve.Points(edge).Where(q => q.Corner).ToArray();
        string[] all =
        [
            .. corners.Where((q, i) => i > 0 && i < corners.Length - 1 && q.Y < corners[i - 1].Y && q.Y < corners[i + 1].Y).Select(q =>
            {
                var (away, top) = (q.X - crown, -84 + Math.Abs(q.X - crown) * 0.06);
                return $"{q.X},{q.Y},.6 {crown + away * 0.82},{(q.Y + top) / 2},.5 {crown + away * 0.4},{top},0";
            }),
            .. strands,
        ];
        return new($"{dome} {edge}", all, alt > 0 ? (alt - 1, alt) : null);
    }

    /// <summary>Masses on both sides of the head; the right ones lie a little in the shade.</summary>
    protected static IEnumerable<Mass> Both(params string[] left) => [.. left.Select(l => new Mass((Form)l)), .. left.Select(l =>
        new Mass((Form)Mirrored(l), Side: (3, 0.6)))];

    /// <summary>A lock that winds down from x, y like a corkscrew, thinner towards its end.</summary>
    protected static IEnumerable<Mass> Ringlet(double x, double y, int turns, double width = 14, double lean = 0) =>
        Enumerable.Range(0, turns).Reverse().Select(i =>
    {
        var (cx, cy, w) = (x + lean * i, y + i * 12.5, width * (1 - 0.62 * i / turns));
        var turn = Turned(Shape($"{cx - w},{cy} {cx - w * 0.4},{cy - 9} {cx + w * 0.6},{cy - 8} "
            + $"{cx + w},{cy + 1} {cx + w * 0.4},{cy + 9} {cx - w * 0.6},{cy + 9}"), -16, cx, cy);
        return new Mass(turn, Side: (3, 1.6),
            Glint: [$"{cx - w * 0.7},{cy - 1},0 {cx - w * 0.2},{cy - 4.6},1.3 {cx + w * 0.5},{cy - 4.4},0"]);
    });

    /// <summary>A cloud of hair with what the rims turned to the viewer need: their lines, shades and sparks of light.</summary>
    protected static Mass Curled(SKPath cloud, params ((double X, double Y, double R) Curl, double From, double To)[] rims)
    {
        static SKPath Arc((double X, double Y, double R) c, double from, double to, double w) => Curve.Ribbon(
            [.. new[] { (0, 0), (0.3, w), (0.7, w), (1, 0) }.Select(t =>
                Round(c.X, c.Y, c.R, c.R, from + (to - from) * t.Item1) with { W = t.Item2 })], false);
        SKPath[] ink = [.. rims.Select(r => Arc(r.Curl, r.From, r.To, 0.6))];
        return new(cloud,
            Ink: [.. ink],
            Shade: [.. ink.Select(i => Moved(Stroke(i, 2.2), 1.6, 2.2))],
            Glint: [.. rims.Select(r => Arc((r.Curl.X + r.Curl.R * 0.04, r.Curl.Y + r.Curl.R * 0.06, r.Curl.R * 0.66), r.From + 20,
                r.From + 78, r.Curl.R * 0.1))]);
    }
}
