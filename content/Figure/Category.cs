using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>One of the categories of parts: its class describes the drawings of every frame, and the wardrobe draws them.</summary>
abstract class Category
{
    readonly Dictionary<string, Func<Part>> parts = [];
    readonly HashSet<int> upright = [];

    /// <summary>How to draw each part, by its name.</summary>
    public IReadOnlyDictionary<string, Func<Part>> Parts => parts;

    /// <summary>
    /// Names all parts and tells how to draw them. Lists that are numbered in turn keep their order, since characters wear them by number.
    /// </summary>
    public abstract void Describe();

    /// <summary>These held things stay upright however the hand leans them: cups, lanterns, bags.</summary>
    protected void Upright(params int[] frames) => upright.UnionWith(frames);

    public bool StaysUpright(int frame) => upright.Contains(frame);

    protected void Add(string name, Func<Layer?[]> layers, (double X, double Y, double Size)? pupil = null)
    {
        if (!parts.TryAdd(name, () => new Part(name, [.. layers().Where(l => l != null)!], pupil)))
            throw new InvalidOperationException($"Two parts are called {name}");
    }

    protected void Add(string name, Layer?[] layers) => Add(name, () => layers);

    /// <summary>Has functions add their parts in this order.</summary>
    protected static void AddAll(params Action[] lists) => Array.ForEach(lists, add => add());

    // ---- numbers

    /// <summary>Gives the drawings of a list the frames "53-60 63", in turn.</summary>
    protected static IEnumerable<(int Frame, T Drawing)> Numbered<T>(string frames, T[] drawings) =>
        Wardrobe.Numbers(frames) is var numbers && numbers.Length == drawings.Length
            ? numbers.Zip(drawings)
            : throw new InvalidDataException($"{drawings.Length} drawings for the frames {frames}");

    /// <summary>Those frames that have no drawing yet, each with a style and one of some ways.</summary>
    protected IEnumerable<(int Frame, int Style, int Way)> Free(string category, string frames, int styles, int ways)
    {
        var taken = parts.Keys.Select(Wardrobe.Frame).ToHashSet();
        return Wardrobe.Pairs(frames, styles, ways, frame => taken.Contains($"{category}/{frame}"));
    }

    /// <summary>Fills those frames that have no drawing yet with things that bear a sign.</summary>
    protected void Adorn(string category, string frames, double edge, params Func<int, Piece[]>[] things)
    {
        foreach (var (frame, thing, emblem) in Free(category, frames, things.Length, Emblems))
        {
            Cloth($"{category}/{frame}", () => things[thing](emblem), edge);
            if (Adorned.Level.Contains(things[thing])) Upright(frame);
        }
    }

    // ---- cloth: pieces laid on each other, one line, one shade

    /// <summary>A garment or a thing.</summary>
    protected void Cloth(string name, Func<Piece[]> pieces, double edge = 1.3, double line = 0.95, SKPath? open = null) => Add(name, () =>
    {
        var body = Physique.Of(name);
        var worn = pieces().Select(q => q with { Side = q.Side ?? (2.6, 0.6) }).Select(q => body?.Fill(q) ?? q);
        var p = new Pile(worn, line, edge, open: open);
        var category = name.Split('/')[0];
        // new characters have these in one dark colour
        bool plain = category is "hat" or "sleeves" or "pants" or "belt";
        return
        [
            new(c1, p[c1]), new(c3, p[c3]), category == "hat" && p[c3] != null ? new(FigureDetails.Gleam, p[c3]) : null,
            .. new[] { white, dark, gold, steel, wood, dough, leaf, berry }.Select(id => new Layer(id, p[id])),
            plain ? new("sheen", p[c3]) : null, category == "pants" ? new("sheen", Side(p.All, -3.2, 0)) : null,
            new("shade", p["shade"]), Overcast(name, p.All),
            plain ? Relief(p, category == "hat" ? 1.5 : 0.6) : null, new("shine", p["shine"]), new("gchContour", p["line"]),
        ];
    });

    /// <summary>Light beside every line: on dark cloth, where line and shade drown, it alone tells the shape.</summary>
    static Layer? Relief(Pile pile, double by) =>
        pile["line"] is { } lines ? new Layer("relief", Moved(lines, by, by * 1.2)).Within(pile.All) : null;

    protected void Cloth(string name, Piece[] pieces, double edge = 1.3, double line = 0.95, SKPath? open = null) =>
        Cloth(name, () => pieces, edge, line, open);

    /// <summary>The soft shade that the head drops on chest and shoulders, and a hem on what goes on below it.</summary>
    protected static Layer? Overcast(string name, SKPath shape, string colour = "#561140")
    {
        var (from, to, strength) = (name.Split('/')[0], name.Split('-')[^1]) switch
        {
            ("body", _) => (-74, -42, 0.34),
            ("shirt", "body") => (-66, -38, 0.22),
            ("shoulder", _) => (-8, 10, 0.16),
            ("sleeves", "shoulder") => (-9, 8, 0.1),
            ("thigh", _) => (-8, 34, 0.3),
            ("pants", "body") => (-16, 4, 0.12),
            _ => default,
        };
        return strength == 0 ? null : new("overcast", shape, colour, fade: new((0, from), (0, to), [strength, strength * 0.6, 0]));
    }
}
