using System.Globalization;
using SkiaSharp;
namespace Plumiver.Content;

/// <summary>Small drawings in a grid of 64 × 64, written as text. Outline and shade come by themselves, so all look like one set.</summary>
/// <remarks>
/// A name stands at the start of a line; its strokes follow indented, the lowest first, with ";" between those of a line.
/// <code>
/// red SHAPE     a body, outlined and shaded    M…                  an SVG path
/// .red SHAPE    flat colour                    o X Y R [RY TURN]   a circle or an ellipse
/// :red SHAPE    the same, within the last body r X Y W H RADIUS    a rectangle
/// ~red 2 SHAPE  a line, 2 wide                 star, spark, heart, flower X Y R
/// =red 4 SHAPE  an outlined line               &amp; before a stroke: and its mirror image
/// with NAME     all strokes of another sketch  dye COLOUR          what the colour "coat" stands for from here on
/// face X Y SIZE eyes, cheeks and a smile       turn DEGREES        turns all that follows round the middle
/// </code>
/// </remarks>
sealed class Sketchbook
{
    public const float Size = 64;
    const float Middle = Size / 2, Outline = 1.5f;

    static readonly Dictionary<string, SKColor> colours = """
        red F0566A  rose F2698F  pink FFA9C6  blush FFD6E2  peach FFC9A8  orange FFA24C  amber F08A24  yellow FFDD66  gold F5B83D
        cream FFF3D6  white FFFFFF  lime B5E06B  green 6CC67C  pine 3E9B6B  mint A6E8CF  teal 4FC0BC  sky 9AD8FA  glass E2F6FF
        blue 5C9BF0  navy 45489A  lilac C9B2F5  purple 9468D9  plum 8A3C7C  wine B8305A  tan E3B177  brown B0743F  cocoa 74462F
        silver DFE4F0  grey B4B8CF  slate 6A6F92  ink 3A2C4E
        """.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Chunk(2).ToDictionary(pair => pair[0], pair => SKColor.Parse(pair[1]));

    static readonly SKColor shade = SKColor.Parse("#247A2C6E"), darkest = SKColor.Parse("#3A1F3F");

    readonly Dictionary<string, List<string>> sketches = [];

    public Sketchbook(params IEnumerable<string> files)
    {
        List<string> strokes = [];
        foreach (string line in files.SelectMany(file => Source.Text(file).Split('\n')))
        {
            if (line is "" or ['#', ..]) continue;
            if (line[0] != ' ') sketches.Add(line.TrimEnd(), strokes = []);
            else strokes.AddRange(line.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries));
        }
    }

    /// <summary>The sketch of that name, its middle at the origin.</summary>
    public Drawing this[string name]
    {
        get
        {
            string[] strokes = [.. Strokes(name)];

            // hats and ears may reach a little beyond the grid
            var box = SKRect.Inflate(SKRect.Create(Size, Size), 4, 4);
            return new Drawing(box, canvas => new Pen(canvas).Draw(strokes)).At(-Middle, -Middle);
        }
    }

    IEnumerable<string> Strokes(string name) =>
        (sketches.GetValueOrDefault(name) ?? throw new InvalidDataException($"There is no sketch of \"{name}\""))
        .SelectMany(stroke => stroke.Split(' ', 2) is ["with", var other] ? Strokes(other) : [stroke]);

    sealed class Pen(SKCanvas canvas)
    {
        static readonly SKMatrix mirror = SKMatrix.CreateScale(-1, 1, Middle, 0);

        SKColor coat;
        SKPath body = new();

        public void Draw(string[] strokes)
        {
            int saved = canvas.Save();
            foreach (string stroke in strokes) Draw(stroke);
            canvas.RestoreToCount(saved);
        }

        void Draw(string stroke)
        {
            switch (stroke.Split(' ', 2))
            {
                case ["dye", var colour]: coat = colours[colour]; break;
                case ["turn", var degrees]: canvas.RotateDegrees(Number(degrees), Middle, Middle); break;
                case ["face", var place]: Face(Numbers(place)); break;
                case ["&", var rest]: Draw(rest, mirrored: true); break;
                default: Draw(stroke, mirrored: false); break;
            }
        }

        void Draw(string stroke, bool mirrored)
        {
            char kind = char.IsLetter(stroke[0]) ? ' ' : stroke[0];
            string[] words = stroke.TrimStart(kind).Split(' ', kind is '~' or '=' ? 3 : 2);
            var colour = words[0] == "coat" ? coat : colours[words[0]];
            var path = Shape(words[^1]) ?? throw new InvalidDataException($"Unreadable stroke \"{stroke}\"");
            if (mirrored) path.AddPath(new SKPath(path), in mirror);

            switch (kind)
            {
                case '.': Paint(path, colour); break;
                case ':': Within(body, () => Paint(path, colour)); Paint(body, Edge(bodyColour), Outline); break;
                case '~': Paint(path, colour, Number(words[1])); break;
                case '=': Paint(path, Edge(colour), Number(words[1]) + 2 * Outline - 0.4f); Paint(path, colour, Number(words[1])); break;
                default: Body(path, colour); break;
            }
        }

        SKColor bodyColour;

        void Body(SKPath path, SKColor colour)
        {
            (body, bodyColour) = (path, colour);
            Paint(path, colour);

            // the light comes from the upper left
            float depth = Math.Clamp(Math.Min(path.TightBounds.Width, path.TightBounds.Height) / 8, 0.8f, 3.4f);
            var lit = new SKPath(path);
            lit.Offset(-depth, -depth * 0.8f);
            Within(path, () =>
            {
                canvas.ClipPath(lit, SKClipOperation.Difference, antialias: true);
                Paint(path, shade);
            });
            Paint(path, Edge(colour), Outline);
        }

        void Face(float[] at)
        {
            canvas.Save();
            canvas.Translate(at[0], at[1]);
            canvas.Scale(at[2]);
            Draw([".ink o -7 0 2.2 2.8", ".ink o 7 0 2.2 2.8", ".white o -7.7 -1 0.9", ".white o 6.3 -1 0.9",
                ".pink o -11.5 4.5 2.8 1.7", ".pink o 11.5 4.5 2.8 1.7", "~ink 1.1 M-3 3.6Q-1.5 5.8 0 3.6Q1.5 5.8 3 3.6"]);
            canvas.Restore();
        }

        void Within(SKPath path, Action paint)
        {
            canvas.Save();
            canvas.ClipPath(path, antialias: true);
            paint();
            canvas.Restore();
        }

        void Paint(SKPath path, SKColor colour, float line = 0)
        {
            using var paint = new SKPaint
            {
                Color = colour, IsAntialias = true, IsStroke = line > 0, StrokeWidth = line,
                StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
            };
            canvas.DrawPath(path, paint);
        }

        static SKColor Edge(SKColor of) => new(Mix(of.Red, darkest.Red), Mix(of.Green, darkest.Green), Mix(of.Blue, darkest.Blue));
        static byte Mix(byte own, byte dark) => (byte)(own * 0.3f + dark * 0.7f);
    }

    static SKPath? Shape(string text)
    {
        if (text[0] == 'M') return SKPath.ParseSvgPathData(text);

        string[] words = text.Split(' ', 2);
        float[] v = Numbers(words[1]);
        var path = new SKPath();
        switch (words[0])
        {
            case "r":
                path.AddRoundRect(SKRect.Create(v[2], v[3]), v[4], v[4]);
                break;
            case "o":
                float ry = v.Length > 3 ? v[3] : v[2];
                path.AddOval(new(-v[2], -ry, v[2], ry));
                path.Transform(SKMatrix.CreateRotationDegrees(v.ElementAtOrDefault(4)));
                break;
            case "star" or "spark":
                var (points, waist) = words[0] == "star" ? (5, 0.5f) : (4, 0.3f);
                path.AddPoly([.. Enumerable.Range(0, 2 * points).Select(n => Round(n * 180f / points, n % 2 == 0 ? v[2] : v[2] * waist))]);
                break;
            case "flower":
                path.MoveTo(Round(-36, v[2] * 0.55f));
                for (int n = 0; n < 360; n += 72)
                    path.CubicTo(Round(n - 28, v[2] * 1.35f), Round(n + 28, v[2] * 1.35f), Round(n + 36, v[2] * 0.55f));
                path.Close();
                break;
            case "heart":
                path = SKPath.ParseSvgPathData("M0 1C-1.7-.2-.7-1.4 0-.5C.7-1.4 1.7-.2 0 1Z");
                path.Transform(SKMatrix.CreateScale(v[2], v[2]));
                break;
            default:
                return null;
        }
        path.Offset(v[0], v[1]);
        return path;
    }

    /// <summary>A point on a circle, clockwise from its top.</summary>
    static SKPoint Round(float degrees, float radius) => new(radius * float.SinPi(degrees / 180), -radius * float.CosPi(degrees / 180));

    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
    static float[] Numbers(string text) => [.. text.Split(' ').Select(Number)];
}
