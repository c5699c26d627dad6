using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>One piece of a part, laid on those before it.</summary>
/// <param name="On">its colour layer, or the name of a colour that stays: white, gold, wood and so on</param>
/// <param name="Ink">lines drawn on it</param>
/// <param name="Side">breadth of the shade on its far side</param>
/// <param name="Drop">how far its shadow falls on what lies below</param>
/// <param name="Line">width of its own line; 0 for none</param>
/// <param name="Outline">the line itself, where it follows another shape</param>
/// <param name="Open">where it has no line, since it goes on in the next part</param>
sealed record Piece(
    Form Fill, string On = "c1", Line[]? Ink = null, (double X, double Y)? Side = null, (double X, double Y)? Drop = null,
    Form[]? Shade = null, Line[]? Shine = null, Line[]? Glint = null, double? Line = null, SKPath? Outline = null, SKPath[]? Open = null)
{
    public static readonly (double X, double Y) None = (0, 0);

    /// <summary>Where it ends at a joint, if it does and hasn't got its breadth yet.</summary>
    public Stump? End { get; init; }

    /// <summary>Colour only, as part of the piece below.</summary>
    public Piece Flat => this with { Line = 0, Side = None, Drop = None };
}

/// <summary>The end of an upper piece at a joint.</summary>
/// <param name="Whole">the piece as it would go on below the joint</param>
/// <param name="Side">breadth of its shade</param>
sealed record Stump(SKPath Whole, double Y, (double X, double Radius)[] Discs, (double X, double Y) Side);

/// <summary>Pieces laid on each other and flattened: what stays visible of each colour, and the light and lines on them.</summary>
sealed class Pile
{
    const string Whole = "all";

    readonly Dictionary<string, SKPath> layers;

    public SKPath All => layers[Whole];
    public SKPath? this[string layer] => layers.GetValueOrDefault(layer);

    /// <param name="line">width of the pieces' own lines</param>
    /// <param name="edge">width of the line round the whole; 0 for none</param>
    /// <param name="open">where the whole has no line</param>
    public Pile(IEnumerable<Piece> pieces, double line = 1, double edge = 1.5, (double X, double Y)? drop = null, SKPath? open = null)
    {
        Piece[] all = [.. pieces];
        layers = PileStore.Find([all, line, edge, drop, open], () => Lay(all, line, edge, drop ?? (1.4, 2.4), open));
    }

    static Dictionary<string, SKPath> Lay(Piece[] pieces, double line, double edge, (double X, double Y) drop, SKPath? open)
    {
        Dictionary<string, SKPath> layers = [];
        SKPath all = new();
        foreach (var piece in pieces)
        {
            var fill = piece.Fill.Path;
            var fall = piece.Drop ?? drop;
            IEnumerable<SKPath> Inside(IEnumerable<SKPath>? details) => (details ?? []).Select(d => Meet(d, fill));
            var outline = piece.Outline != null ? Meet(piece.Outline, fill) : piece.Line == 0 ? null : Rim(fill, piece.Line ?? line);
            var shadow = fall == Piece.None ? null : Meet(Cut(Moved(fill, fall.X, fall.Y), fill), all);

            // what lies beneath is hidden
            foreach (var (name, below) in layers)
                if (name != piece.On) layers[name] = Cut(below, fill);

            Add(piece.On, fill);
            Add("line", [Cut(outline, piece.Open ?? []), .. Inside(piece.Ink?.Select(l => l.Path))]);
            Add("shade", [
                shadow, piece.Side is { } s && s != Piece.None ? Side(fill, s.X, s.Y) : null, .. Inside(piece.Shade?.Select(f => f.Path)),
            ]);
            Add("shine", [.. Inside(piece.Shine?.Select(l => l.Path))]);
            Add("glint", [.. Inside(piece.Glint?.Select(l => l.Path))]);
            all = Join(all, fill);
        }
        if (edge > 0 && !all.IsEmpty) Add("line", Cut(Rim(all, edge), open));
        layers[Whole] = all;
        return layers;

        void Add(string layer, params SKPath?[] paths)
        {
            var joined = Join([layers.GetValueOrDefault(layer), .. paths]);
            if (!joined.IsEmpty) layers[layer] = joined;
        }
    }
}
