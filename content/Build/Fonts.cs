/*
 * Loads the font files, answers which signs a family has and how high it reaches, and writes all
 * families into one font file as polygons. Every lookup goes through the table of families and a
 * shared cache of typefaces. Write makes one face per family, adds the hand-drawn signs to the
 * interface's face, then the glyphs of each file in turn. Both kinds of outline pass through
 * Polygons, which flattens curves and divides by the em, so that everything written is in ems.
 */
using System.Collections.Concurrent;
using Plumiver.Player;
using SkiaSharp;
namespace Plumiver.Content;

/// <summary>The fonts of the game. A family may come in several files, a script each.</summary>
static class Fonts
{
    /// <summary>What the game writes its own texts in. The font may keep its name only unmodified: show the name nowhere.</summary>
    public const string Interface = "Comfortaa Bold";

    /// <summary>The two fonts that players choose from for what they write.</summary>
    public const string First = "Nunito Bold", Second = "Balsamiq Sans Bold";

    /// <summary>
    /// The order of the files matters: the first one alone gives the family its ascent, descent and
    /// leading.
    /// </summary>
    public static readonly (string Name, string[] Files)[] All =
    [
        (Interface, ["Fonts/Comfortaa-Bold.ttf"]),
        (First, ["Fonts/Nunito-Bold-latin.ttf", "Fonts/Nunito-Bold-latin-ext.ttf", "Fonts/Nunito-Bold-cyrillic.ttf"]),
        (Second, ["Fonts/BalsamiqSans-Bold-latin.ttf", "Fonts/BalsamiqSans-Bold-latin-ext.ttf", "Fonts/BalsamiqSans-Bold-cyrillic.ttf"]),
    ];

    static readonly ConcurrentDictionary<string, SKTypeface> faces = [];

    /// <summary>
    /// The typefaces are shared and stay in the cache, so callers must not dispose them. When
    /// threads ask at once, a file may load twice, but all get the one that was stored.
    /// </summary>
    public static SKTypeface Face(string file) => faces.GetOrAdd(file, f =>
    {
        using var data = SKData.CreateCopy(Source.Bytes(f));
        return SKTypeface.FromData(data) ?? throw new InvalidDataException($"{f} is no font");
    });

    /// <summary>
    /// Hand-drawn signs count for the interface font only. A name that is not in the table throws.
    /// </summary>
    public static bool Has(string name, char ch) =>
        (name == Interface && added.Any(a => a.Sign == ch)) || All.First(f => f.Name == name).Files.Any(file => Holds(file, ch));

    static bool Holds(string file, char ch)
    {
        using var font = new SKFont(Face(file));
        return font.ContainsGlyph(ch);
    }

    /// <summary>How far a line reaches above its foot, for size 1.</summary>
    public static float Ascent(string name)
    {
        // Skia counts y downwards, so its ascent is negative: -950 at size 1000 becomes 0.95.
        using var font = new SKFont(Face(All.First(f => f.Name == name).Files[0]), 1000);
        return -font.Metrics.Ascent / 1000;
    }

    // ---- the game's font file ---------------------------------------------------------------------------

    /// <summary>Signs that the interface needs and its font lacks: round arrows, drawn as lines in ems.</summary>
    static readonly (char Sign, string Line)[] added =
    [
        ('\u21BA', "M0.170 -0.470A0.280 0.280 0 1 0 0.420 -0.630M0.420 -0.630L0.540 -0.740M0.420 -0.630L0.540 -0.520"),    // ↺
        ('\u21B6', "M0.140 -0.300A0.270 0.270 0 0 1 0.680 -0.300V-0.200M0.140 -0.300L0.020 -0.420M0.140 -0.300L0.280 -0.400"),    // ↶
        ('\u21B7', "M0.660 -0.300A0.270 0.270 0 0 0 0.120 -0.300V-0.200M0.660 -0.300L0.780 -0.420M0.660 -0.300L0.520 -0.400"),    // ↷
    ];

    const float AddedWidth = 0.8f, AddedLine = 0.075f;

    public static byte[] Write()
    {
        var fonts = new FontWriter();
        foreach (var (name, files) in All)
        {
            // At size 1 the metrics are already in ems; only the ascent needs its sign turned.
            using var sized = new SKFont(Face(files[0]), 1);
            var metrics = sized.Metrics;
            var face = fonts.Face(name, ascent: -metrics.Ascent, descent: metrics.Descent, leading: metrics.Leading);
            if (name == Interface) Add(face);
            foreach (string file in files) Add(face, Face(file));
        }

        var bytes = new MemoryStream();
        fonts.Write(bytes);
        return bytes.ToArray();
    }

    static void Add(FaceWriter face, SKTypeface typeface)
    {
        // drawn large and brought back to one em, since outlines are rounded
        const float Em = 1000;
        using var font = new SKFont(typeface, Em) { Hinting = SKFontHinting.None, LinearMetrics = true };

        for (int code = ' '; code < char.MaxValue; code++)
        {
            // Glyph 0 means that this file lacks the sign, which another file of the family may
            // hold. Halves of surrogate pairs are no signs by themselves.
            ushort glyph = font.GetGlyph(code);
            if (glyph == 0 || char.IsSurrogate((char)code)) continue;
            using var outline = font.GetGlyphPath(glyph);
            face.Glyph((char)code, font.GetGlyphWidths([glyph])[0] / Em, Polygons(outline, Em));
        }
    }

    static void Add(FaceWriter face)
    {
        foreach (var (sign, line) in added)
        {
            // The line and its pen must grow by the same factor before the stroke becomes an
            // outline: the width goes from 0.075 to 75, and Polygons divides by 1000 again.
            using var path = SKPath.ParseSvgPathData(line);
            using var paint = new SKPaint { IsStroke = true, StrokeWidth = AddedLine, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
            path.Transform(SKMatrix.CreateScale(1000, 1000));
            paint.StrokeWidth *= 1000;
            using var outline = paint.GetFillPath(path);
            face.Glyph(sign, AddedWidth, Polygons(outline, 1000));
        }
    }

    /// <summary>An outline as closed polygons that fill by the even-odd rule.</summary>
    static (float X, float Y)[][] Polygons(SKPath? outline, float em)
    {
        // Without an outline there is nothing to fill, yet the caller still writes the sign with
        // its width. Simplifying removes overlaps, which the even-odd rule would otherwise turn
        // into holes.
        if (outline == null) return [];
        using var simple = outline.Simplify() ?? outline;

        var polygons = new List<(float, float)[]>();
        var points = new List<(float X, float Y)>();
        void Add(SKPoint p)
        {
            // A point equal to the one before it would only add an edge of no length.
            var point = (p.X / em, p.Y / em);
            if (points.Count == 0 || points[^1] != point) points.Add(point);
        }
        // Runs at each new contour and once more at the end, or the last contour would be lost.
        // Fewer than three points enclose no area and are dropped.
        void End()
        {
            if (points.Count > 2) polygons.Add([.. points]);
            points.Clear();
        }

        var p = new SKPoint[4];
        using var steps = simple.CreateIterator(forceClose: true);
        while (true)
        {
            var verb = steps.Next(p);
            switch (verb)
            {
                // For lines and curves, p[0] is where the last step ended and is already in the
                // list, so only later points are added.
                case SKPathVerb.Move: End(); Add(p[0]); break;
                case SKPathVerb.Line: Add(p[1]); break;
                case SKPathVerb.Quad: Bend(p[0], p[1], p[1], p[2], 1, quadratic: true); break;
                case SKPathVerb.Conic: Bend(p[0], p[1], p[1], p[2], steps.ConicWeight(), quadratic: true); break;
                case SKPathVerb.Cubic: Bend(p[0], p[1], p[2], p[3], 1, quadratic: false); break;
                case SKPathVerb.Done: End(); return [.. polygons];
            }
        }

        // Legs of 250 each at an em of 1000 give 500 / 1000 * 24 = 12 steps. Quadratics and conics
        // pass their one control point twice, so that both legs are measured.
        void Bend(SKPoint a, SKPoint b, SKPoint c, SKPoint d, float weight, bool quadratic)
        {
            // a step for every eighth of the way that a long curve makes in an em, at least two
            int count = Math.Clamp((int)((SKPoint.Distance(a, b) + SKPoint.Distance(c, d)) / em * 24), 2, 16);
            for (int i = 1; i <= count; i++)
            {
                float t = i / (float)count, u = 1 - t;
                if (quadratic)
                {
                    // Dividing by the sum of the weights makes this a conic. With weight 1 the sum
                    // is 1, as in 0.25 + 0.5 + 0.25 at the middle, which leaves a plain quadratic.
                    float middle = 2 * u * t * weight, whole = u * u + middle + t * t;
                    Add(new((u * u * a.X + middle * b.X + t * t * d.X) / whole, (u * u * a.Y + middle * b.Y + t * t * d.Y) / whole));
                }
                else
                {
                    float first = u * u * u, second = 3 * u * u * t, third = 3 * u * t * t, last = t * t * t;
                    Add(new(first * a.X + second * b.X + third * c.X + last * d.X, first * a.Y + second * b.Y + third * c.Y + last * d.Y));
                }
            }
        }
    }
}
