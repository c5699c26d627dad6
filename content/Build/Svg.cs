/*
 * Turns SVG text into a flat list of shapes, each with a path, a resolved style and a matrix from
 * its own units to those of the drawing, in painting order. The tree is walked once, while the
 * object is built: styles, matrices and the centring mark are handed down, and only elements with
 * an outline enter the list. Painting happens later, whenever a Drawing runs its callback; paints
 * are made then, and gradients are looked up by id and fitted to the shape. Stretching builds a
 * second object from moved shapes and the same id table, and leaves the first as it was.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;
namespace Plumiver.Content;

/// <summary>A drawing from an SVG file: paths, circles, ellipses, rectangles, groups, copies and gradients.</summary>
sealed partial class Svg
{
    readonly Dictionary<string, XElement> byId = [];
    readonly List<Shape> shapes = [];

    /// <summary>
    /// Centred is set for whatever lies inside a group of class "centre"; it makes Stretched shift
    /// the shape through Matrix and leave the points of Path alone.
    /// </summary>
    sealed record Shape(SKPath Path, Style Style, SKMatrix Matrix, bool Centred);

    /// <summary>What elements hand down to those inside them.</summary>
    sealed record Style(
        string Fill = "#000000", float FillOpacity = 1, string Stroke = "none", float StrokeOpacity = 1, float StrokeWidth = 1,
        string Cap = "butt", string Join = "miter", string Colour = "#000000", string Rule = "nonzero");

    Svg(string text)
    {
        var root = XDocument.Parse(text).Root!;
        // The ids are gathered before any shape is read, because a "use" may point to an element
        // further down. Of two equal ids the later one wins.
        foreach (var element in root.Descendants())
            if (element.Attribute("id") is { } id) byId[id.Value] = element;

        var box = Numbers(root.Attribute("viewBox")?.Value ?? throw new InvalidDataException("The drawing has no viewBox"));
        Box = SKRect.Create(box[0], box[1], box[2], box[3]);

        var style = Read(root, new());
        foreach (var element in root.Elements())
            Collect(element, style, SKMatrix.Identity, false);
    }

    /// <summary>
    /// For Stretched. The table of ids is shared, since the moved shapes still name their gradients
    /// by id.
    /// </summary>
    Svg(Svg other, IEnumerable<Shape> shapes, SKRect box)
    {
        (byId, Box) = (other.byId, box);
        // Runs the caller's lazy query here, once, so the paths aren't moved again at each
        // painting.
        this.shapes.AddRange(shapes);
    }

    public static Svg Parse(string text) => new(text);

    /// <summary>A drawing among the sources.</summary>
    public static Svg Load(string path)
    {
        // A "use" of an unknown id ends as a KeyNotFoundException and a bad number as a
        // FormatException; neither says which drawing it came from, so the path is put in front. A
        // missing source passes through, as its message has the path already.
        try { return new(Source.Text(path)); }
        catch (Exception e) when (e is System.Xml.XmlException or FormatException or InvalidDataException or KeyNotFoundException)
        {
            throw new InvalidDataException($"{path}: {e.Message}", e);
        }
    }

    public SKRect Box { get; }

    public Drawing All => Draw(shapes);

    /// <summary>Each shape by itself with its fill as the file writes it, the lowest first.</summary>
    public IEnumerable<(string Fill, Drawing Shape)> Shapes => shapes.Select(shape => (shape.Style.Fill, Draw([shape])));

    Drawing Draw(IEnumerable<Shape> wanted)
    {
        // Fixes the choice of shapes now, because the callback below runs later and perhaps more
        // than once.
        var drawn = wanted.ToArray();
        // Aggregate without a seed throws on an empty sequence.
        if (drawn.Length == 0) return Drawing.Nothing;

        return new(drawn.Select(Extent).Aggregate(SKRect.Union), canvas =>
        {
            foreach (var shape in drawn) Paint(canvas, shape);
        });
    }

    static SKRect Extent(Shape shape)
    {
        var box = shape.Path.TightBounds;
        // A stroke lies half inside and half outside its path, so a width of 4 adds 2 on each
        // side. This comes before the matrix, which scales the stroke along with the path.
        if (shape.Style.Stroke != "none") box.Inflate(shape.Style.StrokeWidth / 2, shape.Style.StrokeWidth / 2);
        return shape.Matrix.MapRect(box);
    }

    // ---- stretching ------------------------------------------------------------------------

    /// <summary>
    /// The same element in another size. Points right of the middle keep their distance to the right edge, lower ones to the bottom;
    /// groups of class "centre" stay whole.
    /// </summary>
    public Svg Stretched(float width, float height)
    {
        if (width == Box.Width && height == Box.Height) return this;

        // Going from 100 to 140 wide with the left edge at 0 gives dx = 40: a point at x = 20
        // stays, one at 50 goes to 70 and one at 80 to 120.
        float dx = width - Box.Width, dy = height - Box.Height;
        SKPoint Move(SKPoint p) => new(p.X + dx * Side(p.X, Box.MidX), p.Y + dy * Side(p.Y, Box.MidY));

        // PreConcat lets the shape's own matrix work first, so the shift by half the growth is in
        // units of the drawing, whatever scale the group has.
        return new(this, shapes.Select(shape => shape.Centred
            ? shape with { Matrix = SKMatrix.CreateTranslation(dx / 2, dy / 2).PreConcat(shape.Matrix) }
            : shape with { Path = Moved(shape.Path, Move) }), SKRect.Create(Box.Left, Box.Top, width, height));
    }

    /// <summary>
    /// The share of the growth that a coordinate takes. The margin of 0.01 lets a point count as
    /// the middle in spite of rounding.
    /// </summary>
    static float Side(float v, float middle) => v > middle + 0.01f ? 1 : v > middle - 0.01f ? 0.5f : 0;

    /// <summary>
    /// Rebuilds the path step by step with the same verbs and conic weights. A round corner whose
    /// points all lie on one side of both middles therefore moves without changing its shape.
    /// </summary>
    static SKPath Moved(SKPath path, Func<SKPoint, SKPoint> move)
    {
        using var moved = new SKPathBuilder { FillType = path.FillType };
        var p = new SKPoint[4];
        using var steps = path.CreateRawIterator();

        while (true)
        {
            var verb = steps.Next(p);
            if (verb == SKPathVerb.Done) return moved.Detach();

            // Entries that the verb doesn't fill may hold points of an earlier step; they are
            // moved too, but the cases below use only those that belong to their verb. For a line
            // or curve p[0] is where the last step ended, which the builder knows already.
            var (a, b, c) = (move(p[1]), move(p[2]), move(p[3]));
            switch (verb)
            {
                case SKPathVerb.Move: moved.MoveTo(move(p[0])); break;
                case SKPathVerb.Line: moved.LineTo(a); break;
                case SKPathVerb.Quad: moved.QuadTo(a, b); break;
                case SKPathVerb.Conic: moved.ConicTo(a, b, steps.ConicWeight()); break;
                case SKPathVerb.Cubic: moved.CubicTo(a, b, c); break;
                case SKPathVerb.Close: moved.Close(); break;
            }
        }
    }

    // ---- reading -----------------------------------------------------------------------------

    void Collect(XElement element, Style outer, SKMatrix matrix, bool centred)
    {
        if (element.Attribute("display")?.Value == "none") return;

        var style = Read(element, outer);
        // The element's own transform works first, then those of the groups round it. Both this
        // and the mark below change only the local parameter, so siblings aren't touched.
        matrix = matrix.PreConcat(Transform(element));

        switch (element.Name.LocalName)
        {
            case "g":
                centred |= element.Attribute("class")?.Value == "centre";
                foreach (var inner in element.Elements()) Collect(inner, style, matrix, centred);
                return;

            case "use":
                // The local name matches "href" with or without a namespace prefix, and [1..]
                // drops the "#". The copy takes style and matrix from the "use", not from the
                // place where it was defined.
                string id = element.Attributes().First(a => a.Name.LocalName == "href").Value[1..];
                Collect(byId[id], style, matrix, centred);
                return;
        }

        // Other elements, such as "defs", have no outline and their children aren't visited, so a
        // shape in there shows only through a "use".
        if (Outline(element) is not { } path) return;
        path.FillType = style.Rule == "evenodd" ? SKPathFillType.EvenOdd : SKPathFillType.Winding;
        shapes.Add(new(path, style, matrix, centred));
    }

    static SKPath? Outline(XElement element)
    {
        float Get(string name) => Number(element, name, 0);

        return element.Name.LocalName switch
        {
            "path" => SKPath.ParseSvgPathData(element.Attribute("d")!.Value) ?? throw new InvalidDataException($"Unreadable path {element}"),
            "circle" => Paths.Drawn(path => path.AddCircle(Get("cx"), Get("cy"), Get("r"))),
            "ellipse" => Paths.Drawn(path => path.AddOval(
                new(Get("cx") - Get("rx"), Get("cy") - Get("ry"), Get("cx") + Get("rx"), Get("cy") + Get("ry")))),
            "rect" => Paths.Drawn(path => path.AddRoundRect(
                SKRect.Create(Get("x"), Get("y"), Get("width"), Get("height")), Get("rx"), Get("rx"))),
            _ => null,
        };
    }

    /// <summary>
    /// What the element doesn't say comes from outside. An opacity replaces the outer one and isn't
    /// multiplied with it.
    /// </summary>
    static Style Read(XElement e, Style s)
    {
        string Get(string name, string outer) => e.Attribute(name)?.Value ?? outer;

        return new(
            Get("fill", s.Fill), Number(e, "fill-opacity", s.FillOpacity),
            Get("stroke", s.Stroke), Number(e, "stroke-opacity", s.StrokeOpacity), Number(e, "stroke-width", s.StrokeWidth),
            Get("stroke-linecap", s.Cap), Get("stroke-linejoin", s.Join), Get("color", s.Colour), Get("fill-rule", s.Rule));
    }

    /// <summary>
    /// Takes a bare number only: a unit or a percent sign makes the parse throw.
    /// </summary>
    static float Number(XElement e, string name, float otherwise) =>
        e.Attribute(name) is { } a ? float.Parse(a.Value, CultureInfo.InvariantCulture) : otherwise;

    /// <summary>
    /// Needs no separator between numbers: "10-5.5.5" gives 10, -5.5 and .5.
    /// </summary>
    [GeneratedRegex(@"-?(\d+\.?\d*|\.\d+)(e-?\d+)?")]
    private static partial Regex NumberPattern { get; }

    [GeneratedRegex(@"(\w+)\(([^)]*)\)")]
    private static partial Regex StepPattern { get; }

    static float[] Numbers(string text) =>
        [.. NumberPattern.Matches(text).Select(m => float.Parse(m.Value, CultureInfo.InvariantCulture))];

    /// <summary>
    /// Later steps work on a point first: "translate(10 0) scale(2)" takes x = 1 to 2 and then to
    /// 12. For "matrix" SVG lists the values by columns and SKMatrix takes rows, hence the order 0,
    /// 2, 4, 1, 3, 5.
    /// </summary>
    static SKMatrix Transform(XElement element, string attribute = "transform")
    {
        var all = SKMatrix.Identity;
        foreach (Match step in StepPattern.Matches(element.Attribute(attribute)?.Value ?? ""))
        {
            float[] v = Numbers(step.Groups[2].Value);
            all = all.PreConcat(step.Groups[1].Value switch
            {
                "translate" => SKMatrix.CreateTranslation(v[0], v.Length > 1 ? v[1] : 0),
                "scale" => SKMatrix.CreateScale(v[0], v.Length > 1 ? v[1] : v[0]),
                "rotate" => SKMatrix.CreateRotationDegrees(v[0], v.Length > 2 ? v[1] : 0, v.Length > 2 ? v[2] : 0),
                "matrix" => new(v[0], v[2], v[4], v[1], v[3], v[5], 0, 0, 1),
                var other => throw new InvalidDataException($"Unknown transform {other}"),
            });
        }
        return all;
    }

    // ---- painting ------------------------------------------------------------------------------

    void Paint(SKCanvas canvas, Shape shape)
    {
        var style = shape.Style;
        // Save and Restore keep this shape's matrix from reaching the next one.
        canvas.Save();
        canvas.Concat(shape.Matrix);

        if (style.Fill != "none")
        {
            using var paint = Ink(style.Fill, style.FillOpacity, shape);
            canvas.DrawPath(shape.Path, paint);
        }

        if (style.Stroke != "none")
        {
            using var paint = Ink(style.Stroke, style.StrokeOpacity, shape);
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = style.StrokeWidth;
            paint.StrokeCap = style.Cap switch { "round" => SKStrokeCap.Round, "square" => SKStrokeCap.Square, _ => SKStrokeCap.Butt };
            paint.StrokeJoin = style.Join switch { "round" => SKStrokeJoin.Round, "bevel" => SKStrokeJoin.Bevel, _ => SKStrokeJoin.Miter };
            canvas.DrawPath(shape.Path, paint);
        }
        canvas.Restore();
    }

    /// <summary>
    /// The caller disposes of the paint. A fill such as "url(#sky)" names a gradient with the id
    /// "sky".
    /// </summary>
    SKPaint Ink(string fill, float opacity, Shape shape)
    {
        var paint = new SKPaint { IsAntialias = true };
        if (fill.StartsWith("url(#"))
        {
            paint.Shader = Gradient(byId[fill[5..^1]], shape);
            // With a shader only the alpha of the paint's colour counts here: it thins the whole
            // gradient, on top of the opacity of each stop.
            paint.Color = SKColors.White.WithAlpha(Alpha(opacity));
        }
        else
        {
            paint.Color = Colour(fill, shape.Style).WithAlpha(Alpha(opacity));
        }
        return paint;
    }

    /// <summary>
    /// Expects 0 to 1; 0.5 gives 128.
    /// </summary>
    static byte Alpha(float opacity) => (byte)MathF.Round(255 * opacity);
    static SKColor Colour(string text, Style style) => SKColor.Parse(text == "currentColor" ? style.Colour : text);

    static SKShader Gradient(XElement gradient, Shape shape)
    {
        var stops = gradient.Elements().ToArray();
        // a gradient's own colours may follow the layer that it lies on
        var own = Read(gradient, shape.Style);
        // For "currentColor" the stop's own "color" comes first, then the gradient's, then the
        // shape's.
        SKColor[] colours =
            [.. stops.Select(s => Colour(s.Attribute("stop-color")!.Value, Read(s, own)).WithAlpha(Alpha(Number(s, "stop-opacity", 1))))];
        float[] places = [.. stops.Select(s => Number(s, "offset", 0))];

        var matrix = Transform(gradient, "gradientTransform");
        if (gradient.Attribute("gradientUnits")?.Value != "userSpaceOnUse")
        {
            var box = shape.Path.TightBounds;
            // Without user units the coordinates are fractions of the shape's box, stroke not
            // counted. For a box from x = 10 with width 20, 0.5 lands at 20. The gradient's own
            // transform works before this, still in fractions.
            matrix = new SKMatrix(box.Width, 0, box.Left, 0, box.Height, box.Top, 0, 0, 1).PreConcat(matrix);
        }

        float Get(string name, float otherwise) => Number(gradient, name, otherwise);

        return gradient.Name.LocalName == "radialGradient"
            ? SKShader.CreateRadialGradient(new(Get("cx", 0.5f), Get("cy", 0.5f)), Get("r", 0.5f), colours, places, SKShaderTileMode.Clamp, matrix)
            : SKShader.CreateLinearGradient(new(Get("x1", 0), Get("y1", 0)), new(Get("x2", 1), Get("y2", 0)),
                colours, places, SKShaderTileMode.Clamp, matrix);
    }
}
