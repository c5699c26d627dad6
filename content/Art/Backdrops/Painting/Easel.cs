/*
 * Records what a place paints as a list of marks, and puts nothing on a canvas until a mark's
 * delegate is called. Paint makes a new easel, runs the place on it and hands over the marks.
 * Shape methods build a path and pass it to Add, which stores it with the matrix, clip outline and
 * role that hold at that moment. Scopes replace that state and put the former one back when
 * disposed, so they must close in reverse order of opening.
 */
using SkiaSharp;
namespace Plumiver.Content;

enum Season { Summer, Autumn, Winter }

/// <summary>
/// What places are painted with. A place is a method of a derived class that paints from back to front in stage units;
/// a <c>using</c> moves, clips or lights what is painted inside it. The other files of this class hold the pieces that places share.
/// </summary>
abstract partial class Easel
{
    /// <summary>
    /// Static fields are set in the order they are written, so Plum and White have to stand before
    /// Shadow and Gleam, which are made from them.
    /// </summary>
    protected static readonly Wash
        White = 0xFFFFFF, Cream = 0xFFF4E2, Butter = 0xFFE9A8, Gold = 0xFFCF66, Orange = 0xFFAA66, Peach = 0xFFD3B8,
        Coral = 0xFF8F8A, Red = 0xF2607A, Pink = 0xFFA9C6, Blush = 0xFFDDE8, Rose = 0xF283AC, Wine = 0xB23A68,
        Lilac = 0xD5C2F5, Violet = 0x9F82DB, Plum = 0x6B4A8E, Navy = 0x3E3F86, Blue = 0x7FA6F0, Sky = 0xA9D8F8,
        Ice = 0xE3F3FF, Teal = 0x56BDB8, Mint = 0xBDE8D4, Green = 0x7FCB9E, Pine = 0x4A9E84, Lime = 0xC9EDA2,
        Sand = 0xF7DFB2, Oak = 0xEDBE92, Wood = 0xC98A6A, Cocoa = 0x8F5C58, Brick = 0xE39A8C,
        Stone = 0xDCD3E6, Steel = 0xAEB4D4, Slate = 0x6F7099, Coal = 0x43385C,
        Shadow = Plum.Alpha(0.17f), Gleam = White.Alpha(0.4f), Lamplight = 0xFFE29A;

    static readonly Wash[] pastels = [Pink, Gold, 0x8FD3C0, 0xA9B8F4, Coral, Lilac, Sky];

    /// <summary>
    /// The order of this list is the order of painting, back to front.
    /// </summary>
    readonly List<PaintedMark> marks = [];
    /// <summary>
    /// The fixed seed gives each new easel the same sequence. Adding, removing or moving one draw
    /// shifts the values of those after it, and so the look of the rest of the place.
    /// </summary>
    readonly Random random = new(7);
    State state = new(SKMatrix.Identity, null, MarkRole.Solid);

    /// <param name="Outline">What is painted shows only within it; in stage units.</param>
    readonly record struct State(SKMatrix Matrix, SKPath? Outline, MarkRole Role);

    protected Season Season { get; set; }

    public static Artwork Paint<T>(Action<T> place, Season season = Season.Summer) where T : Easel, new() => new(() =>
    {
        // The season is set after T's constructor and before the place runs, so a constructor of T
        // would still see Summer. A new easel for each run also starts the random numbers and
        // pastels afresh.
        var easel = new T { Season = season };
        place(easel);
        return easel.marks;
    });

    // ---- scopes ------------------------------------------------------------------------------------------

    protected sealed class Scope(Action end) : IDisposable
    {
        public void Dispose() => end();
    }

    Scope Enter(State inner)
    {
        // Kept by the closure, so each scope restores exactly what it found. If an outer scope
        // closed before an inner one, the inner would then bring the outer one's state back.
        var outer = state;
        state = inner;
        return new(() => state = outer);
    }

    /// <summary>
    /// PreConcat lets the new matrix act on a point first and the surrounding one after it, so
    /// nested scopes count in the units of the scope around them. Inside At(100, 50, 2) the point
    /// (10, 0) lands at (120, 50).
    /// </summary>
    Scope Through(SKMatrix matrix) => Enter(state with { Matrix = state.Matrix.PreConcat(matrix) });

    /// <summary>Moves the origin. A negative size mirrors.</summary>
    protected Scope At(float x, float y, float size = 1, float turn = 0) =>
        Through(SKMatrix.CreateScaleTranslation(size, Math.Abs(size), x, y).PreConcat(SKMatrix.CreateRotationDegrees(turn)));

    protected Scope Within(string outline) => Within(Parse(outline));
    protected Scope Within(float x, float y, float width, float height, float radius = 0) => Within(Rectangle(x, y, width, height, radius));

    Scope Within(SKPath outline)
    {
        // Changes the path in place, which is why callers pass a freshly made one. In stage units
        // the outline stays put when later scopes move the origin.
        outline.Transform(state.Matrix);
        // A nested clip can only narrow: it is intersected with the outer outline, or stands alone
        // when there is none.
        return Enter(state with { Outline = state.Outline?.Op(outline, SKPathOp.Intersect) ?? outline });
    }

    /// <summary>
    /// Replaces the role instead of adding to it, so Lit inside Pool is just Lit.
    /// </summary>
    protected Scope As(MarkRole role) => Enter(state with { Role = role });
    protected Scope Lit() => As(MarkRole.Lit);
    protected Scope Shining() => As(MarkRole.Shining);
    protected Scope Hole() => As(MarkRole.Hole);

    /// <summary>Paints something, and again mirrored in the middle of the stage.</summary>
    protected void BothSides(Action paint)
    {
        paint();
        // Maps x to 850 - x, so 100 lands at 750. The action really runs a second time, so with
        // Any or Pastel inside it the two sides are not exact mirror images.
        using (At(850, 0, -1)) paint();
    }

    // ---- shapes ------------------------------------------------------------------------------------------

    protected void Fill(string outline, Wash wash) => Add(Parse(outline), wash);
    protected void Line(string path, Wash wash, float width = 2) => Add(Parse(path), wash, width);
    protected void Box(float x, float y, float width, float height, Wash wash, float radius = 0) =>
        Add(Rectangle(x, y, width, height, radius), wash);
    protected void Disc(float x, float y, float radius, Wash wash) => Oval(x, y, radius, radius, wash);
    protected void Oval(float x, float y, float rx, float ry, Wash wash) => Add(Ellipse(x, y, rx, ry), wash);
    protected void Ring(float x, float y, float rx, float ry, Wash wash, float width = 2) => Add(Ellipse(x, y, rx, ry), wash, width);
    protected void Arch(float x, float y, float width, float height, Wash wash) => Fill(ArchOutline(x, y, width, height), wash);

    /// <summary>
    /// Straight sides with a half circle on top whose highest point is y, so height should be at
    /// least width / 2. For a width of 36 and height of 78 the sides are 60 high and the curve 18.
    /// </summary>
    protected static string ArchOutline(float x, float y, float width, float height) =>
        $"M{x} {y + height}V{y + width / 2}a{width / 2} {width / 2} 0 0 1 {width} 0V{y + height}Z";

    /// <summary>A triangle on its base.</summary>
    protected void Peak(float x, float y, float width, float height, Wash wash) =>
        Fill($"M{x - width / 2} {y}L{x} {y - height}L{x + width / 2} {y}Z", wash);

    protected void Spark(float x, float y, float radius, Wash wash) =>
        Motif("M0 -10Q1.5 -1.5 10 0Q1.5 1.5 0 10Q-1.5 1.5 -10 0Q-1.5 -1.5 0 -10Z", x, y, radius, wash);
    protected void Star(float x, float y, float radius, Wash wash) =>
        Motif("M0 -10L3 -4L9.5 -3L4.8 1.6L5.9 8L0 5L-5.9 8L-4.8 1.6L-9.5 -3L-3 -4Z", x, y, radius, wash);
    protected void Heart(float x, float y, float radius, Wash wash) => Motif("M0 10C-17 -2 -7 -14 0 -5C7 -14 17 -2 0 10Z", x, y, radius, wash);
    protected void Crescent(float x, float y, float radius, Wash wash) =>
        Motif("M3 -9.5A10 10 0 1 0 9.5 3A7.6 7.6 0 0 1 3 -9.5Z", x, y, radius, wash);
    protected void Note(float x, float y, float radius, Wash wash) =>
        Motif("M0 -10Q3 -6 7 -4L6 0Q4 -3 1.6 -3.6V6A4 3.4 0 1 1 0 3.4Z", x, y, radius, wash);

    void Motif(string outline, float x, float y, float radius, Wash wash)
    {
        // Motifs are drawn to a radius of about 10 round the origin, so a radius of 18 scales them
        // by 1.8.
        using (At(x, y, radius / 10)) Fill(outline, wash);
    }

    /// <summary>A line of text round a point.</summary>
    protected void Write(string text, float x, float y, float size, Wash wash)
    {
        // Half the text's width to the left centres it; the baseline goes 0.36 of the size below
        // the point, so the letters sit round it rather than on it.
        using (At(x - Lettering.Interface.Width(text, size) / 2, y + size * 0.36f)) Add(Lettering.Interface.Outline(text, size), wash);
    }

    /// <summary>An oval that fades out towards its rim.</summary>
    protected void Glow(float x, float y, float rx, float ry, Wash wash)
    {
        // Only the wash's Top counts here. The last colour has no opacity, so the corners of the
        // square, which lie beyond the circle, stay clear.
        SKColor[] colours = [wash.Top, wash.Alpha(0.78f).Top, wash.Alpha(0.22f).Top, wash.Alpha(0).Top];
        // Scales a unit circle by rx and ry separately, which At cannot do, so the round gradient
        // becomes an oval.
        using (Through(SKMatrix.CreateScaleTranslation(rx, ry, x, y)))
            Add(Rectangle(-1, -1, 2, 2, 0), 0, () => SKShader.CreateRadialGradient(default, 1, colours, [0, 0.3f, 0.7f, 1], default));
    }

    /// <summary>What a lamp lights up in the dark.</summary>
    protected void Pool(float x, float y, float rx, float ry, float strength = 0.9f)
    {
        using (As(MarkRole.Pool)) Glow(x, y, rx, ry, White.Alpha(strength));
    }

    /// <summary>The shine round a light in the dark.</summary>
    protected void Halo(float x, float y, float radius, Wash? colour = null)
    {
        using (Lit()) Glow(x, y, radius, radius, (colour ?? Lamplight).Alpha(0.55f));
    }

    /// <summary>A shape that was drawn elsewhere, at its own place on the stage.</summary>
    protected void Paste(Drawing drawing) => marks.Add(new(state.Role, drawing.Box, (canvas, blend) =>
    {
        using var paint = new SKPaint { BlendMode = blend };
        // With plain SrcOver the drawing goes straight onto the canvas. Other blend modes need a
        // layer, so that the drawing is blended once as a whole. Only the role is taken from the
        // state: matrix and clip do not apply to it.
        int saved = blend == SKBlendMode.SrcOver ? canvas.Save() : canvas.SaveLayer(SKRect.Inflate(drawing.Box, 2, 2), paint);
        drawing.Paint(canvas);
        canvas.RestoreToCount(saved);
    }));

    void Add(SKPath path, Wash wash, float line = 0)
    {
        // Measured in the path's own units, before the matrix, so a gradient turns, scales and
        // mirrors together with its shape.
        var box = path.TightBounds;
        Add(path, line, () => wash.Top == wash.Bottom
            ? SKShader.CreateColor(wash.Top)
            : SKShader.CreateLinearGradient(new(0, box.Top), new(0, box.Bottom), [wash.Top, wash.Bottom], SKShaderTileMode.Clamp));
    }

    void Add(SKPath path, float line, Func<SKShader> createShader)
    {
        // Copied now because the delegate runs later, when the field holds another state.
        var (matrix, outline, role) = state;
        // The box in stage units, widened first by half the line: a line of 6 adds 3 on each side,
        // or 6 at scale 2. The clip does not reduce it.
        marks.Add(new(role, matrix.MapRect(SKRect.Inflate(path.TightBounds, line / 2, line / 2)), (canvas, blend) =>
        {
            using var shader = createShader();
            using var paint = new SKPaint
            {
                Shader = shader, BlendMode = blend, IsAntialias = true,
                IsStroke = line > 0, StrokeWidth = line, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
            };
            canvas.Save();
            // Has to come before Concat, as the outline is already in stage units and would
            // otherwise be transformed twice.
            if (outline != null) canvas.ClipPath(outline, antialias: true);
            canvas.Concat(matrix);
            canvas.DrawPath(path, paint);
            canvas.Restore();
        }));
    }

    /// <summary>
    /// A malformed path gives null, so it throws while the place is being recorded and not later
    /// when a mark is drawn.
    /// </summary>
    static SKPath Parse(string path) => SKPath.ParseSvgPathData(path) ?? throw new ArgumentException($"Unreadable path {path}");

    static SKPath Rectangle(float x, float y, float width, float height, float radius) =>
        Paths.Drawn(path => path.AddRoundRect(SKRect.Create(x, y, width, height), radius, radius));

    static SKPath Ellipse(float x, float y, float rx, float ry) => Paths.Drawn(path => path.AddOval(new(x - rx, y - ry, x + rx, y + ry)));

    // ---- variety: random, but the same in every build ------------------------------------------------------

    protected float Any(float from, float to) => float.Lerp(from, to, random.NextSingle());
    /// <summary>
    /// Needs at least one wash, and takes one number from the shared sequence.
    /// </summary>
    protected Wash AnyOf(params ReadOnlySpan<Wash> washes) => washes[random.Next(washes.Length)];

    /// <summary>The next of some cheerful colours that go together.</summary>
    protected Wash Pastel => pastels[nextPastel++ % pastels.Length];
    /// <summary>
    /// Moves on with each read of Pastel, so reading it twice gives two colours; the eighth read
    /// comes back to the first.
    /// </summary>
    int nextPastel;

    /// <summary>From the first number up to the last, which counts.</summary>
    protected static IEnumerable<float> Steps(float first, float last, float step) =>
        Enumerable.Range(0, (int)((last - first) / step + 1.001f)).Select(n => first + n * step);

    /// <summary>Paints at random points of a rectangle, the upper ones first.</summary>
    protected void Strew(int count, float x, float y, float width, float height, Action<float, float> paint)
    {
        // Each point gets its own column, which avoids bunching: with 4 points over a width of
        // 100, n = 2 falls between 50 and 75.
        var points = Enumerable.Range(0, count).Select(n => (X: x + width * (n + Any(0, 1)) / count, Y: Any(y, y + height)));
        // Sorting draws all the points before the first paint call, so random draws inside paint
        // cannot shift the positions. Lower points come last and overlap the upper ones.
        foreach (var point in points.OrderBy(point => point.Y).ToArray()) paint(point.X, point.Y);
    }
}
