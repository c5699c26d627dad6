/*
 * Runs the strokes of a sketch as small commands and stacks the layers they make into one drawing.
 * Draw sets dyes and size, Follow splits each stroke into words, and Stroke peels off the leading
 * words that repeat it until a command or a shape is left. Place, dyes, marks and aloft carry over
 * from stroke to stroke. Nothing resets them or the layers, so each drawing needs a new pen.
 */
using SkiaSharp;
using static Plumiver.Content.SketchShapes;
namespace Plumiver.Content;

/// <summary>Follows the strokes of one sketch, and of those that it uses, and makes a drawing of them.</summary>
sealed class SketchPen(Sketchbook book)
{
    /// <summary>What comes this near to the ground stands on it.</summary>
    const float Contact = 7;

    /// <summary>
    /// Written as strokes around the origin, which Face moves and scales. The leading dots keep the
    /// eyes and cheeks without outline and out of the solids.
    /// </summary>
    static readonly string[] face =
    [
        "at -7 0 7 0 .ink o 0 0 2.2 2.8", "at -7 0 7 0 .white o -0.7 -1 0.9", "at -11.5 4.5 11.5 4.5 .pink o 0 0 2.8 1.7",
        "~ink 1.1 M-3 3.6Q-1.5 5.8 0 3.6Q1.5 5.8 3 3.6",
    ];

    readonly SketchStyle style = book.Style;
    readonly List<Drawing> layers = [];
    /// <summary>
    /// Bounds of bodies and outlined lines, from which the width of the ground shadow is found.
    /// </summary>
    readonly List<SKRect> solids = [];

    /// <summary>The patterns on the last body, and on its copies.</summary>
    List<Drawing> marks = [];

    /// <summary>
    /// Leads from the sketch's units to those of the finished drawing. PreConcat adds a step that
    /// acts on points before the steps already there.
    /// </summary>
    SKMatrix place = book.Style.Upright;
    SKColor[] dyes = new SKColor[3];
    bool aloft = !book.Style.Standing;

    public Drawing Draw(string name, string[] colours)
    {
        Dye(colours);
        // Only the outermost sketch is scaled by its own Size; one that is put inside it gets its
        // size from the stroke.
        place = place.PreConcat(SKMatrix.CreateScale(book[name].Size, book[name].Size));
        Follow(name);

        // Y is 0 at the ground and negative above it: a box that ends at -3 stands, one at -12
        // does not. This waits until the strokes are done, as they fill the solids and may set
        // aloft.
        var feet = solids.Where(box => box.Bottom > -Contact).ToArray();
        if (!aloft && feet.Length > 0) layers.Insert(0, SketchPaint.Ground(feet.Min(box => box.Left), feet.Max(box => box.Right)));
        return Drawing.Stack(layers);
    }

    void Follow(string name)
    {
        foreach (string stroke in book[name].Strokes)
        {
            try { Stroke(stroke.Split(' '), [SKMatrix.Identity]); }
            catch (Exception e) when (e is InvalidDataException or FormatException or IndexOutOfRangeException)
            {
                // A stroke with too few numbers or a wrong word ends up here. Sketches within
                // sketches add their names in turn, outermost first.
                throw new InvalidDataException($"{name}, \"{stroke}\": {e.Message}");
            }
        }
    }

    /// <param name="copies">Where the stroke is made, as the words before it have said.</param>
    void Stroke(string[] words, SKMatrix[] copies)
    {
        // Copies multiply, and a later word acts within an earlier one. "row 3 20 0 &" moves a
        // mirrored pair along three times, while "& row 3 20 0" mirrors a whole row.
        void Repeat(string[] stroke, IEnumerable<SKMatrix> steps) =>
            Stroke(stroke, [.. copies.SelectMany(copy => steps.Select(copy.PreConcat))]);

        switch (words)
        {
            case ["&", .. var stroke]:
                Repeat(stroke, [SKMatrix.Identity, SKMatrix.CreateScale(-1, 1, style.Middle.X, 0)]);
                break;
            case ["row", var count, var dx, var dy, .. var stroke]:
                // Counted from 0, so the first copy stays where it was.
                Repeat(stroke, Times(count).Select(n => SKMatrix.CreateTranslation(n * Number(dx), n * Number(dy))));
                break;
            case ["fan", var count, var degrees, var x, var y, .. var stroke]:
                Repeat(stroke, Times(count).Select(n => style.Turn(n * Number(degrees), new(Number(x), Number(y)))));
                break;
            case ["at", .. var rest]:
                // The numbers are taken in pairs, so an odd one out fails and is reported with the
                // stroke.
                float[] places = Leading(rest);
                Repeat(rest[places.Length..], places.Chunk(2).Select(at => SKMatrix.CreateTranslation(at[0], at[1])));
                break;

            case ["aloft"]: aloft = true; break;
            case ["dye", .. var colours]: Dye(colours); break;
            case ["lower", var by]: place = place.PreConcat(SKMatrix.CreateTranslation(0, -Number(by))); break;
            case ["turn", var degrees]: place = place.PreConcat(style.Turn(Number(degrees), style.Middle)); break;
            // The other sketch runs as if its strokes stood here: its changes to place and dyes
            // stay, unlike after "put".
            case ["with", .. var name]: Follow(string.Join(' ', name)); break;

            case ["put", var name, .. var rest]: Each(copies, () => Put(name, rest)); break;
            case ["face", .. var rest]: Each(copies, () => Face(Leading(rest))); break;
            case ["glow", var colour, .. var rest]: Each(copies, () => Glow(Colour(colour), Leading(rest))); break;
            // Only three words are read as numbers, so the text itself may begin with one.
            case ["text", var colour, .. var rest]: Each(copies, () => Text(Colour(colour), Leading(rest[..3]), rest[3..])); break;
            default: Shape(words, copies); break;
        }
    }

    /// <summary>
    /// Place and dyes are restored after each copy, but aloft is not: a sketch put here that says
    /// "aloft" takes the shadow from the whole drawing.
    /// </summary>
    void Each(SKMatrix[] copies, Action draw)
    {
        var (outerPlace, outerDyes) = (place, dyes);
        foreach (var copy in copies)
        {
            place = outerPlace.PreConcat(copy);
            draw();
            (place, dyes) = (outerPlace, outerDyes);
        }
    }

    void Put(string name, string[] words)
    {
        float[] v = Leading(words);
        float size = v.Length > 2 ? v[2] : 1;
        // Points are scaled, then turned, then moved. A negative size mirrors left and right only,
        // as the height takes its absolute value.
        place = place.PreConcat(SKMatrix.CreateTranslation(v[0], v[1])).PreConcat(style.Turn(v.ElementAtOrDefault(3), SKPoint.Empty))
            .PreConcat(SKMatrix.CreateScale(size, Math.Abs(size)));

        // the given colours may name the dyes of the sketch that puts this one, so they are read before its own
        SKColor[] given = [.. words[v.Length..].Select(Colour)];
        Dye(book[name].Colourings.FirstOrDefault() ?? []);
        // Given colours replace the dyes from the front: a single one changes the coat and leaves
        // the sketch's own trim and mark.
        dyes = [.. given, .. dyes[given.Length..]];
        Follow(name);
    }

    void Face(float[] at)
    {
        place = place.PreConcat(SKMatrix.CreateScaleTranslation(at[2], at[2], at[0], at[1])).PreConcat(style.Upright);
        foreach (string stroke in face) Stroke(stroke.Split(' '), [SKMatrix.Identity]);
    }

    /// <summary>
    /// The last number is the vertical radius; with three numbers that is also the horizontal one,
    /// which gives a circle.
    /// </summary>
    void Glow(SKColor colour, float[] v) =>
        layers.Add(SketchPaint.Glow(place.MapRect(new SKRect(v[0] - v[2], v[1] - v[^1], v[0] + v[2], v[1] + v[^1])), colour));

    void Text(SKColor colour, float[] v, string[] words) => layers.Add(Kit.Text(string.Join(' ', words), 0, 0, v[2], colour)
        .Through(place.PreConcat(SKMatrix.CreateTranslation(v[0], v[1])).PreConcat(style.Upright)));

    void Shape(string[] words, SKMatrix[] copies)
    {
        // The signs in front choose the kind: ":~ink" is a line in ink that belongs to the marks.
        // For lines the width comes next, before the shape.
        string name = words[0].TrimStart('.', ':', '~', '='), kind = words[0][..^name.Length];
        bool isLine = kind is "~" or "=" or ":~";
        var colour = Colour(name);
        var shape = Read(string.Join(' ', words[(isLine ? 2 : 1)..]), style.Upright);
        SKPath[] paths = [.. copies.Select(copy => Through(shape, place.PreConcat(copy)))];

        // outlines keep their weight in what is put larger, and thin only a little in what is put smaller
        float size = place.MapVector(1, 0).Length;
        float line = isLine ? Number(words[1]) * size : 0, outline = style.Outline * Math.Clamp(size, 0.7f, 1);

        switch (kind)
        {
            case "":
                // A new list, not a cleared one: earlier bodies hold on to theirs and read it only
                // when they are painted.
                marks = [];
                layers.AddRange(paths.Select(path => SketchPaint.Body(path, colour, marks, style, outline)));
                break;
            case "=":
                // The edges of all copies go down before any fill, so copies that cross merge
                // without outlines between them. With a line of 6 and an outline of 2 the edge is
                // 9.6 wide and shows 1.8 on each side.
                layers.AddRange(paths.Select(path => SketchPaint.Flat(path, style.Edge(colour), line + 2 * outline - 0.4f)));
                layers.AddRange(paths.Select(path => SketchPaint.Flat(path, colour, line)));
                break;
            default:
                (kind[0] == ':' ? marks : layers).AddRange(paths.Select(path => SketchPaint.Flat(path, colour, line)));
                // Leaves before the solids are noted, so flat shapes and marks don't widen the
                // ground shadow.
                return;
        }
        solids.AddRange(paths.Select(path => SKRect.Inflate(path.TightBounds, line / 2, line / 2)));
    }

    /// <summary>
    /// The words are read with the old dyes before any is replaced, so "dye trim coat" swaps the
    /// two. Slots beyond the given colours stay as they are.
    /// </summary>
    void Dye(string[] colours) => dyes = [.. colours.Select(Colour), .. dyes[colours.Length..]];
    SKColor Colour(string word) => SketchColours.Read(word, dyes);

    static IEnumerable<int> Times(string count) => Enumerable.Range(0, (int)Number(count));

    /// <summary>The numbers before the first word that is none.</summary>
    static float[] Leading(string[] words) => [.. words.TakeWhile(word => !word.Any(char.IsLetter) && word != "&").Select(Number)];
}
