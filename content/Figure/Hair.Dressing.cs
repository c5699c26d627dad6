using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>
/// What a hairdresser does with hair. Plaits, ropes and curls follow a spine, which is written as a ribbon with its root first.
/// </summary>
sealed partial class Wardrobe
{
    const string rose = "rose";

    /// <summary>A dome that lies close to the skull, for hair that is short or pulled tight.</summary>
    const string TightDome = "-63,-34 -54,-63 -28,-82 10,-88 46,-82 74,-61 85,-32";

    /// <summary>A clear forehead, from the right ear to the left temple.</summary>
    const string Hairline = "83,2! 73,0 66,-15 60,-36 42,-52 10,-58 -24,-53 -45,-36 -54,-8!";

    /// <summary>Hair that is combed from its lower edge towards one place, with a strand from every point of that edge.</summary>
    static Mass Combed(string edge, double x, double y, string dome = Dome)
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
    static Mass Parted(double x, string dome = Dome) => new(
        $"-59,4! {dome} 85,6! 75,2 66,-10 58,-32 {x * 0.5 + 33},-51 {x},-63! {x * 0.5 - 22},-51 -44,-30 -51,-8",
        [
            $"{x},-63,.7 {x},-76,.6 {x + 1},-86,.2", $"58,-32,0 60,-54,.5 {x * 0.5 + 30},-77,0",
            $"-44,-30,0 -40,-54,.5 {x * 0.5 - 16},-77,0", $"76,-8,0 76,-44,.5 58,-70,0",
        ], (0, 2));

    /// <summary>Hair cut to stubble: darker than the rest, and without a gleam.</summary>
    static Mass Shorn(string shape, params Line[] razored) => new(shape, Shade: [Shape(shape)], Glint: razored, Light: false);

    static Mass ShornHead(params Line[] razored) => Shorn($"{TightDome} {Hairline}", razored);

    /// <summary>A lock that is cut off straight.</summary>
    static Mass Blunt(string spine)
    {
        var p = Curve.Points(spine);
        var strand = Curve.Ribbon([.. p.Select((q, i) => q with { X = q.X + q.W * 0.2, W = 0.55 * i / (p.Length - 1) })], true);
        return new(Ribbon(spine, true), Ink: [strand], Side: (2.4, 0));
    }

    static SKPath Put(SKPath shape, Curve.Station at) => Moved(Turned(Sized(shape, at.W / 10), at.Degrees), at.X, at.Y);

    /// <summary>Three strands plaited.</summary>
    static IEnumerable<Mass> Plait(string spine) => Curve.Along(spine, 0.74).Select((at, i) =>
    {
        var way = i % 2 == 0 ? 1 : -1;
        return new Mass(Put(Shape($"-11,{3 * way} -4,{9.6 * way} 5,{8 * way} 12,{-2 * way}! 0,{-2.4 * way}"), at), Side: (1.4, 1),
            Light: false,
            Glint: [Put(Ribbon($"-3,{6.4 * way},0 2,{5.4 * way},1 7,{1.6 * way},0"), at)]);
    }).Reverse();

    /// <summary>Two strands twisted, or a braid too thin to show its plaits.</summary>
    static Mass Rope(string spine)
    {
        var turns = Curve.Along(spine, 1.5);
        return new(Join(turns.Select(at => Put(Ellipse(0, 0, 13, 9, 30), at))), Side: (1.4, 0.6), Light: false,
            Ink: [.. turns.SkipLast(1).Select(at => Put(Ribbon("0,-9,.9 8,-1,.9 12,8,.3"), at))]);
    }

    /// <summary>A matted lock with a round end.</summary>
    static Mass Loc(string spine) => new(Ribbon(spine), Side: (2, 1), Light: false,
        Ink: [.. Curve.Along(spine, 2.4).Skip(1).Select(at => Put(Ribbon("-1,-9,.8 2,-3,.8 1,3,0"), at))]);

    /// <summary>Round curls in a row.</summary>
    static Mass Curls(string spine)
    {
        (double X, double Y, double R)[] curls = [.. Curve.Along(spine, 1.35).Select(at => (at.X, at.Y, at.W))];
        return Curled(Cloud(curls), [.. curls.Select((c, i) => ((c.X, c.Y, c.R * 0.72), 150.0 + i % 2 * 50, 290.0 + i % 2 * 50))]);
    }

    /// <summary>A tail that is bound again and again, and swells between the ties.</summary>
    static IEnumerable<Mass> Bubbles(string spine) => Curve.Along(spine, 2.1).Reverse().SelectMany(at => (Mass[])
    [
        Trinket(Put(Ellipse(10.6, 0, 2.6, 5.4), at)),
        new(Put(Ellipse(0, 0, 10.2, 10), at), Side: (2.4, 1), Light: false,
            Ink: [Put(Ribbon("10,1,.5 1,5,.5 -7,3,0"), at), Put(Ribbon("10,-1,.5 2,-4,.5 -4,-4,0"), at)]),
    ]);

    /// <summary>A lock from its root that ends in a spiral round x, y; it enters the spiral at the given angle.</summary>
    /// <param name="way">1 winds with the clock, -1 against it</param>
    static string Coil(string root, double x, double y, double r, double degrees, int way) => root + string.Concat(
        Enumerable.Range(0, 7).Select(i =>
        {
            var q = Round(x, y, r * (1 - i * 0.11), r * (1 - i * 0.11), degrees + way * i * 62);
            return $" {q.X},{q.Y},{(i == 6 ? 0 : r * (0.4 - i * 0.045))}";
        }));

    /// <summary>Hair wound round a roller that lies on its side.</summary>
    static Mass Roll(double x, double y, double length, double r, double degrees = 0)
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

    static Mass Streaked(string fill) => new(fill, Streak: true);

    /// <summary>The same on both sides of the head.</summary>
    static IEnumerable<Mass> Pair(Func<string, Mass> make, params string[] left) =>
        [.. left.Select(make), .. left.Select(Mirrored).Select(make)];

    static IEnumerable<Mass> Pair(Func<string, IEnumerable<Mass>> make, string left) => [.. make(left), .. make(Mirrored(left))];

    // ---- what is worn in front hair keeps its colour, since the game gives it none

    static Mass Trinket(SKPath shape, string on = gold) => new(shape, On: on, Side: (0.9, 0.7), Light: false);
    static Mass Clasp(string ribbon, string on = gold) => Trinket(Ribbon(ribbon), on);
    static Mass Pearls(string spine, string on = white) =>
        Trinket(Join(Curve.Along(spine, 1.8).Select(at => Ellipse(at.X, at.Y, at.W))), on);

    static IEnumerable<Mass> Pinned(Piece[] pieces, string on) =>
        pieces.Select(p => new Mass(p.Fill, Ink: p.Ink, Side: p.Side, Light: false, On: p.On == c1 ? on : p.On));
}
