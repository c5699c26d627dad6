using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>
/// What a hairdresser does with hair. Plaits, ropes and curls follow a spine, which is written as a ribbon with its root first.
/// </summary>
abstract partial class Hairdressing
{
    protected const string rose = "rose";

    protected const string Dome = "-66,-28 -47,-68 -14,-88.5 17,-92 50,-86 78,-62 90,-24";

    protected const string shortBack = "-40,-50! -60,-24 -60,4 -50,20! 0,20 50,24! 80,8 84,-24 60,-56!";

    /// <summary>A dome that lies close to the skull, for hair that is short or pulled tight.</summary>
    protected const string TightDome = "-63,-34 -54,-63 -28,-82 10,-88 46,-82 74,-61 85,-32";

    /// <summary>A clear forehead, from the right ear to the left temple.</summary>
    protected const string Hairline = "83,2! 73,0 66,-15 60,-36 42,-52 10,-58 -24,-53 -45,-36 -54,-8!";

    /// <summary>Hair that is combed from its lower edge towards one place, with a strand from every point of that edge.</summary>
    protected static Mass Combed(string edge, double x, double y, string dome = Dome)
    {
        string[] strands =
        [
            .. Curve.Points(edge)[2..^1].Select(q =>
            {
                var (endX, endY) = (q.X + (x - q.X) * 0.8, q.Y + (y - q.Y) * 0.8);
                var (midX, midY) = ((q.X + endX) / 2, (q.Y + endY) / 2);
                // a strand bulges away from the middle of the head
                return $"{q.X},{q.Y},{(q.Corner ? 0.5 : 0)} {midX + (midX - 12) * 0.13},{midY + (midY + 25) * 0.1},.55 {endX},{endY},0";
            }),
        ];
        return new($"{dome} {edge}", strands, strands.Length > 3 ? (2, 3) : null);
    }

    /// <summary>Hair that falls from a parting at x to both sides of the forehead.</summary>
    protected static Mass Parted(double x, string dome = Dome) => new(
        $"-59,4! {dome} 85,6! 75,2 66,-10 58,-32 {x * 0.5 + 33},-51 {x},-63! {x * 0.5 - 22},-51 -44,-30 -51,-8",
        [
            $"{x},-63,.7 {x},-76,.6 {x + 1},-86,.2", $"58,-32,0 60,-54,.5 {x * 0.5 + 30},-77,0",
            $"-44,-30,0 -40,-54,.5 {x * 0.5 - 16},-77,0", $"76,-8,0 76,-44,.5 58,-70,0",
        ], (0, 2));

    /// <summary>Hair cut to stubble: darker than the rest, and without a gleam.</summary>
    protected static Mass Shorn(string shape, params Line[] razored) => new(shape, Shade: [Shape(shape)], Glint: razored, Light: false);

    protected static Mass ShornHead(params Line[] razored) => Shorn($"{TightDome} {Hairline}", razored);

    /// <summary>A lock that is cut off straight.</summary>
    protected static Mass Blunt(string spine)
    {
        var p = Curve.Points(spine);
        var strand = Curve.Ribbon([.. p.Select((q, i) => q with { X = q.X + q.W * 0.2, W = 0.55 * i / (p.Length - 1) })], true);
        return new(Ribbon(spine, true), Ink: [strand], Side: (2.4, 0));
    }

    /// <summary>Three strands plaited.</summary>
    protected static IEnumerable<Mass> Plait(string spine) => Curve.Along(spine, 0.74).Select((at, i) =>
    {
        var way = i % 2 == 0 ? 1 : -1;
        return new Mass(Put(Shape($"-11,{3 * way} -4,{9.6 * way} 5,{8 * way} 12,{-2 * way}! 0,{-2.4 * way}"), at), Side: (1.4, 1),
            Light: false,
            Glint: [Put(Ribbon($"-3,{6.4 * way},0 2,{5.4 * way},1 7,{1.6 * way},0"), at)]);
    }).Reverse();

    /// <summary>Two strands twisted, or a braid too thin to show its plaits.</summary>
    protected static Mass Rope(string spine)
    {
        var turns = Curve.Along(spine, 1.5);
        return new(Join(turns.Select(at => Put(Ellipse(0, 0, 13, 9, 30), at))), Side: (1.4, 0.6), Light: false,
            Ink: [.. turns.SkipLast(1).Select(at => Put(Ribbon("0,-9,.9 8,-1,.9 12,8,.3"), at))]);
    }

    /// <summary>A matted lock with a round end.</summary>
    protected static Mass Loc(string spine) => new(Ribbon(spine), Side: (2, 1), Light: false,
        Ink: [.. Curve.Along(spine, 2.4).Skip(1).Select(at => Put(Ribbon("-1,-9,.8 2,-3,.8 1,3,0"), at))]);

    /// <summary>Round curls in a row.</summary>
    protected static Mass Curls(string spine)
    {
        (double X, double Y, double R)[] curls = [.. Curve.Along(spine, 1.35).Select(at => (at.X, at.Y, at.W))];
        return Curled(Cloud(curls), [.. curls.Select((c, i) => ((c.X, c.Y, c.R * 0.72), 150.0 + i % 2 * 50, 290.0 + i % 2 * 50))]);
    }

    /// <summary>A tail that is bound again and again, and swells between the ties.</summary>
    protected static IEnumerable<Mass> Bubbles(string spine) => Curve.Along(spine, 2.1).Reverse().SelectMany(at => (Mass[])
    [
        Trinket(Put(Ellipse(10.6, 0, 2.6, 5.4), at)),
        new(Put(Ellipse(0, 0, 10.2, 10), at), Side: (2.4, 1), Light: false,
            Ink: [Put(Ribbon("10,1,.5 1,5,.5 -7,3,0"), at), Put(Ribbon("10,-1,.5 2,-4,.5 -4,-4,0"), at)]),
    ]);

    /// <summary>A lock from its root that ends in a spiral round x, y; it enters the spiral at the given angle.</summary>
    /// <param name="way">1 winds with the clock, -1 against it</param>
    protected static string Coil(string root, double x, double y, double r, double degrees, int way) => root + string.Concat(
        Enumerable.Range(0, 7).Select(i =>
        {
            var q = Round(x, y, r * (1 - i * 0.11), r * (1 - i * 0.11), degrees + way * i * 62);
            return $" {q.X},{q.Y},{(i == 6 ? 0 : r * (0.4 - i * 0.045))}";
        }));

    /// <summary>Hair wound round a roller that lies on its side.</summary>
    protected static Mass Roll(double x, double y, double length, double r, double degrees = 0)
    {
        SKPath At(SKPath p) => Moved(Turned(p, degrees), x, y);
        var half = length / 2;
        return new(At(Ribbon($"{-half},0,{r} {half},0,{r}")), Side: (2, 3), Light: false,
            Ink:
            [
                At(Ribbon($"{half},{-r},.6 {half - r * 0.7},0,.7 {half},{r * 0.7},.6 {half + r * 0.5},0,.5 {half},{-r * 0.2},0")),
                .. new[] { -0.9, -0.3 }.Select(t => At(Ribbon($"{half * t},{r},.5 {half * t - r * 0.4},0,.5 {half * t},{-r * 0.8},0"))),
            ],
            Glint: [At(Ribbon($"{-half},{-r * 0.4},0 {-half * 0.3},{-r * 0.5},{r * 0.16} {half * 0.5},{-r * 0.45},0"))]);
    }

    protected static Mass Streaked(string fill) => new(fill, Streak: true);

    /// <summary>The same on both sides of the head.</summary>
    protected static IEnumerable<Mass> Pair(Func<string, Mass> make, params string[] left) =>
        [.. left.Select(make), .. left.Select(Mirrored).Select(make)];

    protected static IEnumerable<Mass> Pair(Func<string, IEnumerable<Mass>> make, string left) => [.. make(left), .. make(Mirrored(left))];

    // ---- what is worn in front hair keeps its colour, since the game gives it none

    protected static Mass Trinket(SKPath shape, string on = gold) => new(shape, On: on, Side: (0.9, 0.7), Light: false);
    protected static Mass Clasp(string ribbon, string on = gold) => Trinket(Ribbon(ribbon), on);
    protected static Mass Pearls(string spine, string on = white) =>
        Trinket(Join(Curve.Along(spine, 1.8).Select(at => Ellipse(at.X, at.Y, at.W))), on);

    protected static IEnumerable<Mass> Pinned(Piece[] pieces, string on) =>
        pieces.Select(p => new Mass(p.Fill, Ink: p.Ink, Side: p.Side, Light: false, On: p.On == c1 ? on : p.On));

    /// <summary>A braid that hangs down from x, y, thinner towards its end.</summary>
    protected static IEnumerable<Mass> Braid(double x, double y, double lean, int plaits = 6,
        double width = 12) => Enumerable.Range(0, plaits).SelectMany(i =>
    {
        var (px, py, w) = (x + lean * i, y + i * 16, width - i * 0.8);
        return (Mass[])
        [
            new($"{px - w},{py - 4} {px - w * 0.9},{py + 8} {px},{py + 14} {px + w * 0.5},{py + 4} {px},{py - 6}", Side: (2, 1)),
            new($"{px + w},{py + 2} {px + w * 0.9},{py + 14} {px},{py + 20} {px - w * 0.5},{py + 10} {px},{py}", Side: (2, 1)),
        ];
    });

    protected static Mass Bun(double x, double y, double r, bool mirrored = false)
    {
        SKPath At(SKPath p) => Moved(Sized(p, (mirrored ? -r : r) / 20, r / 20), x, y);
        return new(At(Ellipse(0, 0, 20)),
            Ink: [At(Ribbon("-13,13,0 -18,0,.7 -11,-13,.8 3,-14,.7 12,-5,.6 10,5,.5 2,7,0")),
                At(Ribbon("-5,17,0 -10,5,.6 -4,-5,.7 4,-4,.5 5,2,0"))],
            Side: (3, 3), Glint: [At(Ribbon("-11,-11,0 -4,-16,1.3 5,-16.6,0"))]);
    }

    /// <summary>A braid laid in a ring.</summary>
    protected static Mass Loop(double x, double y, double r) => new(Cut(Ellipse(x, y, r, r * 1.16), Ellipse(x, y, r * 0.46, r * 0.62)),
        Side: (3, 1), Ink: [.. Enumerable.Range(0, 10).Select(i =>
        {
            var (sin, cos) = Math.SinCos(i * Math.PI / 5);
            var bend = Round(x, y, r * 0.74, r * 0.9, i * 36 + 14);
            return (Line)$"{x + cos * r * 0.4},{y + sin * r * 0.56},0 {bend.X},{bend.Y},.7 {x + cos * r * 1.1},{y + sin * r * 1.26},0";
        })]);
}
