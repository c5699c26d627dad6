using System.Collections.Concurrent;
using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>
/// All drawn parts of the figure. Each file of Parts/ describes a category; a part is named after its clip and frame,
/// and after its limb where a piece of clothing lies on several.
/// </summary>
sealed partial class Wardrobe
{
    const string c1 = "c1", c3 = "c3", white = "white", gold = "gold", dark = "dark";
    const string steel = "steel", wood = "wood", dough = "dough", leaf = "leaf", berry = "berry";
    static readonly (double X, double Y) None = Piece.None;

    readonly ConcurrentDictionary<string, Func<Part>> descriptions = new();
    readonly Dictionary<string, Part> parts = [];

    /// <summary>The frames that have their drawing, as "hat/3".</summary>
    readonly ConcurrentDictionary<string, bool> taken = new();

    public Wardrobe()
    {
        Parallel.Invoke(
            Heads, Eyes, MadeUpEyes, CreaturesEyes, CartoonEyes, Pupils, Mouths, Eyebrows, Blushes, Body,
            GirlsFrontHair, GirlsFringes, GirlsFancyFronts, GirlsBluntCuts, GirlsLayeredCuts, GirlsBraids, GirlsCurls, GirlsPinned,
            BoysFrontHair, BoysFringes, BoysWildFronts, BoysBarberCuts, BoysGrownOut,
            RearHair, GirlsFancyRearHair, BoysRearHair, BackHair, Ponytails, Ahoges,
            Shirts, Sleeves, Trousers, Belts, Shoes, Gloves, Scarves, Capes,
            Accessories, FacePaints, PlastersAndJewels, NosesAndBeards, Masks, Mouthfuls, Novelties,
            Hats, Glasses, HeadOrnaments, Wings, Tails, Weapons, Shields, Emotes,
            Collections);
        Combinations();

        var drawn = new ConcurrentDictionary<string, Part>();
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(Partitioner.Create(descriptions, EnumerablePartitionerOptions.NoBuffering), d =>
        {
            try { drawn[d.Key] = d.Value(); }
            catch (Exception e) when (e is InvalidOperationException or FormatException) { faults.Add($"{d.Key}: {e.Message}"); }
        });
        if (!faults.IsEmpty) throw new InvalidDataException(string.Join("\n", faults));
        parts = new(drawn);
        PileStore.Save();
        Variants();
    }

    /// <summary>The last frame of each category.</summary>
    public static readonly Dictionary<string, int> Kinds = new()
    {
        ["headskin"] = 5, ["fronthair"] = 309, ["rearhair"] = 264, ["backhair"] = 83, ["ponytail"] = 69, ["ahoge"] = 47,
        ["eyes"] = 92, ["wink"] = 5, ["pupil"] = 60, ["eyebrows"] = 61, ["mouth"] = 202, ["blush"] = 10,
        ["glasses"] = 52, ["accessory"] = 104, ["hat"] = 117, ["other"] = 38,
        ["shirt"] = 100, ["sleeves"] = 67, ["pants"] = 54, ["belt"] = 66, ["glove"] = 36, ["shoe"] = 55,
        ["cape"] = 40, ["scarf"] = 76, ["wings"] = 31, ["tail"] = 65, ["weapon"] = 188, ["shield"] = 25,
    };

    /// <summary>From this frame on, hair is the boys'.</summary>
    public const int FirstBoy = 201;

    /// <summary>The frames that a player can choose: the girls' hair ends well before the boys' begins.</summary>
    public static IEnumerable<int> Frames(string kind)
    {
        var lastGirl = kind switch { "fronthair" => 155, "rearhair" => 127, _ => FirstBoy };
        return Enumerable.Range(1, Kinds[kind]).Where(frame => frame <= lastGirl || frame >= FirstBoy);
    }

    readonly ConcurrentBag<int> upright = [];

    /// <summary>These held things stay upright however the hand leans them: cups, lanterns, bags.</summary>
    void Upright(params int[] frames) => Array.ForEach(frames, upright.Add);

    public bool StaysUpright(int weapon) => upright.Contains(Style("weapon", weapon));

    public Part? Find(string name) => parts.GetValueOrDefault(name);

    void Draw(string name, Func<Layer?[]> layers, (double X, double Y, double Size)? pupil = null)
    {
        taken[name.Split('-')[0]] = true;
        if (!descriptions.TryAdd(name, () => new Part(name, [.. layers().Where(l => l != null)!], pupil)))
            throw new InvalidOperationException($"Two parts are called {name}");
    }

    void Draw(string name, Layer?[] layers) => Draw(name, () => layers);

    static void DrawAll(params Action[] drawings) => Array.ForEach(drawings, draw => draw());

    // ---- cloth: pieces laid on each other, one line, one shade

    /// <summary>A garment or a thing.</summary>
    void Cloth(string name, Func<Piece[]> pieces, double edge = 1.3, double line = 0.95, SKPath? open = null) => Draw(name, () =>
    {
        var body = Physique.Of(name);
        var worn = pieces().Select(q => q with { Side = q.Side ?? (2.6, 0.6) }).Select(q => body?.Fill(q) ?? q);
        var p = new Pile(worn, line, edge, open: open);
        var category = name.Split('/')[0];
        // new characters have these in one dark colour
        bool plain = category is "hat" or "sleeves" or "pants" or "belt";
        return
        [
            .. new[] { c1, c3, white, dark, gold, steel, wood, dough, leaf, berry }.Select(id => new Layer(id, p[id])),
            plain ? new("sheen", p[c3]) : null, category == "pants" ? new("sheen", Side(p.All, -3.2, 0)) : null,
            new("shade", p["shade"]), Overcast(name, p.All),
            plain ? Relief(p, category == "hat" ? 1.5 : 0.6) : null, new("shine", p["shine"]), new("gchContour", p["line"]),
        ];
    });

    /// <summary>Light beside every line: on dark cloth, where line and shade drown, it alone tells the shape.</summary>
    static Layer? Relief(Pile pile, double by) =>
        pile["line"] is { } lines ? new Layer("relief", Moved(lines, by, by * 1.2)).Within(pile.All) : null;

    void Cloth(string name, Piece[] pieces, double edge = 1.3, double line = 0.95, SKPath? open = null) =>
        Cloth(name, () => pieces, edge, line, open);

    static SKPath Above(double y) => Box(-80, y - 90, 160, 90);
    static SKPath Below(double y) => Box(-80, y, 160, 90);

    /// <summary>
    /// The end of an upper piece at a joint y: its sides stop there, and discs cover the joint without a line.
    /// A disc is one line smaller than the round, outlined top of the lower piece, so no gap opens at any angle.
    /// </summary>
    static SKPath Ending(SKPath fill, double y, params (double X, double Radius)[] discs) =>
        Join([Cut(fill, [Below(y), .. discs is [var (_, r)] ? Corners(r, y) : []]), .. discs.Select(d => Ellipse(d.X, y, d.Radius - 1.2))]);

    /// <summary>Without these corners the line of a limb ends in a point: inside a bent elbow or knee it reads as a crease.</summary>
    static SKPath[] Corners(double r, double y) =>
        [.. new[] { -1, 1 }.Select(side =>
            Sized(Shape($"{r + 0.3},{y - 5}! {r - 0.3},{y - 2.2} {r - 1.4},{y + 0.1}! {r + 3},{y + 0.1}!"), side, 1))];

    /// <summary>A piece that goes on below the joint y.</summary>
    static Piece Upper(string fill, double y, (double X, double Radius)[] discs, (double X, double Y)? side = null, Line[]? ink = null,
        string on = c1)
    {
        var whole = Shape(fill);
        return Ended(new(whole, on, ink, None, None), new(whole, y, discs, side ?? (2.6, 0)));
    }

    /// <summary>Line and shade are those of the whole limb, so that the lower piece carries both on without a step.</summary>
    public static Piece Ended(Piece piece, Stump end) => piece with
    {
        Fill = Ending(end.Whole, end.Y, end.Discs),
        Shade = [Side(end.Whole, end.Side.X, end.Side.Y)],
        Outline = Meet(Rim(end.Whole, 1.3), Above(end.Y)),
        End = end,
    };

    /// <summary>A skirt that hangs from the waist: w wide at its hem, which ends in folds.</summary>
    /// <param name="dip">how far the hem hangs between two folds</param>
    static Piece Skirt(double w, double length, int folds = 4, string on = c1, double dip = 3, double waist = 12.4, double top = -20,
        double side = 4)
    {
        double middle = top + (length - top) * 0.5, broad = waist * 0.5 + w * 0.5;
        double Hem(double x) => length + 4 * (1 - x * x / w / w);
        double Fold(int i) => -w + 2 * w * i / folds;
        var hem =
            Enumerable.Range(1, folds).Select(i => $"{Fold(i) - w / folds},{Hem(Fold(i) - w / folds) + dip} {Fold(i)},{Hem(Fold(i))}!");
        return new(
            $"{-waist},{top}! {-broad},{middle} {-w},{length}! {string.Join(' ', hem)} {broad},{middle} {waist - 0.6},{top}! 0,{top + 2}",
            on,
            [.. Enumerable.Range(1, folds - 1)
                .Select(i => (Line)$"{Fold(i)},{Hem(Fold(i))},.6 {Fold(i) * 0.84},{middle},.5 {Fold(i) * 0.55},{top + 9},0")],
            (side, 0), Line: 1.2, Open: [Above(top + 2)]);
    }

    /// <summary>Stripes of the second colour across a piece.</summary>
    static Piece Stripes(SKPath on, double from, double step, double width, int count, double bend = 2) => new Piece(
        Meet(Join(Enumerable.Range(0, count)
            .Select(i => Ribbon($"-40,{from + i * step},{width} 0,{from + i * step + bend},{width} 40,{from + i * step},{width}", true))),
            on),
        c3).Flat;

    /// <summary>Buttons down the front.</summary>
    static IEnumerable<Piece> Buttons(double x, double from, double step, int count, string on = gold, double r = 1.3) =>
        Enumerable.Range(0, count).Select(i => new Piece(Ellipse(x, from + i * step, r), on, Side: None, Line: 0.5, Drop: (0.4, 0.6)));

    // ---- motifs

    static SKPath Heart(double x, double y, double size) =>
        Moved(Sized(Shape("0,5! -4.6,.6 -5.4,-3 -3,-5 0,-2.6! 3,-5 5.4,-3 4.6,.6"), size), x, y);

    static SKPath Star(double x, double y, double r, double waist = 0.45, int tips = 5)
    {
        var p = Enumerable.Range(0, 2 * tips).Select(i =>
        {
            var (a, d) = (Math.PI * i / tips - Math.PI / 2, i % 2 == 1 ? r * waist : r);
            return new Knot(x + Math.Cos(a) * d, y + Math.Sin(a) * d, 0, true);
        });
        return Curve.Closed([.. p]);
    }

    /// <summary>A bow: two tails, two loops, a knot.</summary>
    static Piece[] Bow(double x, double y, double size = 1, double degrees = 0, string on = c1)
    {
        SKPath Put(SKPath p) => Moved(Turned(Sized(p, size), degrees), x, y);
        Piece Loop(string fill, string? fold = null) => new(
            Put(Shape(fill)), on, Side: (1.4, 0.8), Drop: (0.6, 1.2),
            Ink: fold == null ? null : [Put(Ribbon(fold))],
            Shine: fold == null ? null : [Put(Ribbon("-11.6,-4.4,0 -9,-6,.9 -5.6,-5.2,0"))]);
        return
        [
            Loop("-1.4,1! -5.6,7 -9.4,14.4! -5.8,13.4 -3.4,16! -.4,8 1.6,1!"),
            Loop("1,1! 4.6,7 9.6,13.4! 6,13.4 4.4,16.4! .6,8 -1.6,1!"),
            Loop("0,-1.6! -6,-7.6 -13,-8.6 -14.6,-.6 -12.4,6.4 -6,5.4 0,1.6!", "-2,-.6,.4 -6,-2,.5 -9.6,-1,0"),
            Loop("0,-1.6! 6,-7.6 13,-8.6 14.6,-.6 12.4,6.4 6,5.4 0,1.6!", "2,-.6,.4 6,-2,.5 9.6,-1,0"),
            Loop("-2.8,-3.2 2.8,-3.2 3.2,0 2.8,3.4 -2.8,3.4 -3.2,0"),
        ];
    }

    // ---- skin

    /// <summary>The line of bare skin: the game's flat colour over a warm one, so that it never looks grey.</summary>
    static Layer[] SkinLine(params SKPath[] paths) => [new("warm", paths), new("c2", paths, alpha: 0.62)];

    static SKPath[] Ribbons(params IEnumerable<string> lines) => [.. lines.Select(l => Ribbon(l))];
}
