using System.Collections.Concurrent;
using System.Numerics;
using SkiaSharp;
namespace Plumiver.Content;

/// <summary>
/// What all screens are made of: elements, icons, labels, buttons, areas. Places are left, top, width, height in stage units.
/// Colours are those below the game's pink theme; call <see cref="Seen(Drawing)"/> where the theme doesn't reach.
/// </summary>
static class Kit
{
    public static readonly SKColor Ink = SKColor.Parse("#1B2850"), White = SKColors.White, Accent = SKColor.Parse("#A34F7A");

    /// <summary>For words and signs that say that nothing is there.</summary>
    public static readonly SKColor Faint = SKColor.Parse("#8988B5");

    // ---- elements and icons ----------------------------------------------------------------------

    static readonly ConcurrentDictionary<string, Svg> elements = [];
    static Svg Element(string name) => elements.GetOrAdd(name, n => Svg.Load($"Screens/Art/elements/{n}.svg"));

    /// <summary>An element in its own size.</summary>
    public static Drawing El(string name, float x, float y) => Element(name).All.At(x, y);

    /// <summary>An element, stretched.</summary>
    public static Drawing El(string name, float x, float y, float width, float height) => Element(name).Stretched(width, height).All.At(x, y);

    /// <summary>An icon round a point.</summary>
    public static Drawing Icon(string name, float x, float y, float size = 24) =>
        Element("icon-" + name).All.At(x - size / 2, y - size / 2, size / 24);

    /// <summary>A painted background.</summary>
    public static Drawing Scene(string name) => scenes.GetOrAdd(name, n => Svg.Load($"Screens/Art/backgrounds/{n}.svg").All);
    static readonly ConcurrentDictionary<string, Drawing> scenes = [];

    /// <summary>The striped edge on top of a docked panel.</summary>
    public static Drawing Awning(float x, float y, float width)
    {
        int stripes = (int)MathF.Round(width / 28);
        float pitch = width / stripes;
        var stripe = Element("trim").All.Through(SKMatrix.CreateScale(pitch / 28, 1));
        return Drawing.Stack(Enumerable.Range(0, stripes).Select(n => stripe.At(n * pitch, 0))).At(x, y);
    }

    /// <summary>Dims what lies below a dialog and takes its presses.</summary>
    public static Drawing Veil(string outline = "M0 0H850V500H0Z") => Fill(outline, SKColor.Parse("#EADFFB").WithAlpha(158));

    /// <summary>What players see of art that the theme doesn't reach.</summary>
    public static Drawing Seen(Drawing drawing) => drawing.Coloured(Tint.Theme);
    public static SKColor Seen(SKColor colour) => Tint.Theme.Of(colour);
    public static Placed Seen(Placed placed) => placed with { Tint = Tint.Theme };
    public static IEnumerable<Placed> Seen(params IEnumerable<Placed> all) => all.Select(Seen);

    /// <summary>What to draw below the theme, so that players see this colour. Where the theme can't reach it, the nearest.</summary>
    public static SKColor Below(string seen) => Tint.Theme.Undo(SKColor.Parse(seen));

    // ---- plain shapes -------------------------------------------------------------------------------

    public static Drawing Fill(string outline, SKColor colour) => Shape(SKPath.ParseSvgPathData(outline), colour, 0);
    public static Drawing Line(string outline, SKColor colour, float width) => Shape(SKPath.ParseSvgPathData(outline), colour, width);

    public static Drawing Round(float x, float y, float width, float height, float radius, SKColor colour, float line = 0) =>
        Shape(Paths.Drawn(path => path.AddRoundRect(SKRect.Create(width, height), radius, radius)), colour, line).At(x, y);

    static Drawing Shape(SKPath path, SKColor colour, float line)
    {
        var box = path.TightBounds;
        box.Inflate(line * 0.75f, line * 0.75f);
        return new(box, canvas =>
        {
            using var paint = new SKPaint
            {
                Color = colour, IsAntialias = true, StrokeWidth = line, IsStroke = line > 0,
                StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
            };
            canvas.DrawPath(path, paint);
        });
    }

    public static Drawing Disc(float x, float y, float radius, SKColor colour, float line = 0) =>
        Round(x - radius, y - radius, 2 * radius, 2 * radius, radius, colour, line);

    /// <summary>A star with four points round the origin.</summary>
    /// <param name="waist">How plump it is: 0 leaves four spikes.</param>
    public static Drawing Sparkle(float radius, SKColor colour, float waist = 0.19f)
    {
        float r = radius, k = r * waist;
        return Fill($"M0 {-r}Q{k} {-k} {r} 0Q{k} {k} 0 {r}Q{-k} {k} {-r} 0Q{-k} {-k} 0 {-r}Z", colour);
    }

    /// <summary>An oval light round the origin that fades out.</summary>
    public static Drawing Glow(float width, float height, SKColor colour) => new Drawing(new(-1, -1, 1, 1), canvas =>
    {
        SKColor Share(float share) => colour.WithAlpha((byte)(colour.Alpha * share));
        using var fall = SKShader.CreateRadialGradient(
            default, 1, [colour, Share(0.75f), Share(0.2f), Share(0)], [0, 0.3f, 0.7f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fall };
        canvas.DrawRect(-1, -1, 2, 2, paint);
    }).Through(SKMatrix.CreateScale(width / 2, height / 2));

    public static Drawing Chevron(float x, float y, float size) =>
        Line(FormattableString.Invariant($"M{-size / 4} {-size / 2}L{size / 4} 0L{-size / 4} {size / 2}"), Accent, 3.4f).At(x, y);

    /// <summary>Art cut to a rounded window.</summary>
    public static Drawing Window(float x, float y, float width, float height, Drawing art, float radius = 7) =>
        art.Cut(Paths.Drawn(path => path.AddRoundRect(SKRect.Create(x, y, width, height), radius, radius)));

    // ---- labels ------------------------------------------------------------------------------------------

    /// <summary>Text round x, y; several lines stand around it.</summary>
    /// <param name="room">The width that it has.</param>
    public static Drawing Text(string text, float x, float y, float size, SKColor colour, Align align = Align.Centre, float room = 0, float lines = 0)
    {
        if (lines == 0) lines = size * 1.3f;
        string[] rows = text.Split('\n');
        foreach (string row in rows)
        {
            float width = Lettering.Interface.Width(row, size);
            if (room > 0 && width > room + 0.5f) throw new InvalidOperationException($"\"{row}\" is {width:0} wide in {size}, has {room:0}");
        }
        return Drawing.Stack(rows.Select((row, n) =>
            Lettering.Interface.Line(row, size, colour, align).At(x, y + (n - (rows.Length - 1) / 2f) * lines)));
    }

    /// <summary>Dark text that begins at x.</summary>
    public static Drawing Label(string text, float x, float y, float size, float room = 0, float lines = 0) =>
        Text(text, x, y, size, Ink, Align.Left, room, lines);

    // labels leave almost a third spare: other languages are longer
    static float Spare(float width) => width / 1.3f;

    // ---- composed pieces -------------------------------------------------------------------------------------

    static SKColor On(string look) => look == "button-main" ? White : Ink;

    /// <summary>A button with its label, and an icon before it.</summary>
    public static Drawing Push(float x, float y, float width, float height, string label, string icon = "", float size = 12, string look = "button")
    {
        float lead = icon == "" ? 0 : 22, left = (width - Lettering.Interface.Width(label, size) - lead) / 2;
        return Drawing.Stack(
            El(look, 0, 0, width, height),
            icon == "" ? Drawing.Nothing : Icon(icon, left + 8, height / 2 - 1.4f, 18),
            Text(label, left + lead, height / 2 - 1, size, On(look), Align.Left, Spare(width - 8 - lead))).At(x, y);
    }

    /// <summary>A button with an icon above its label.</summary>
    public static Drawing Tool(
        float x, float y, float width, float height, string icon, string label, float size = 10, string look = "button", float large = 0) =>
        Drawing.Stack(
            El(look, 0, 0, width, height),
            Icon(icon, width / 2, height * 0.37f, large == 0 ? height * 0.45f : large),
            Text(label, width / 2, height * 0.77f, size, On(look), room: Spare(width - 6))).At(x, y);

    /// <summary>The same, facing left.</summary>
    public static Drawing Back(string name, float x, float y, float width, float height) => El(name, x, y, width, height).Mirrored();

    public static IEnumerable<Drawing> Card(float x, float y, float width, float height, string title = "")
    {
        yield return El("card", x, y, width, height);
        if (title == "") yield break;
        yield return El("card-head", x, y, width, 34);
        yield return Text(title, x + 11, y + 17.5f, 13, Ink, Align.Left, width - 60);
    }

    /// <summary>Rows and columns: calls place with x, y and number, from 0.</summary>
    public static IEnumerable<T> Grid<T>(int count, int columns, float x, float y, float dx, float dy, Func<float, float, int, T> place) =>
        Enumerable.Range(0, count).Select(n => place(x + dx * (n % columns), y + dy * (n / columns), n));

    // ---- things with names ----------------------------------------------------------------------------------

    /// <summary>A named child, its origin at x, y.</summary>
    public static Placed Named(string name, Thing thing, float x = 0, float y = 0, float size = 1) => new Placed(thing, name).At(x, y, size);

    public static Placed Named(string name, Drawing drawing) => (Placed)drawing with { Name = name };

    /// <summary>A named button that shows the drawing.</summary>
    public static Placed Button(string name, Drawing look) =>
        new Placed(new Clip(look.At(-look.Box.Left, -look.Box.Top)), name).At(look.Box.Left, look.Box.Top);

    // the game knows this rectangle by its number and makes buttons of its own from it
    static readonly Bounds rectangle = new(SKRect.Create(100, 100)) { FixedId = 85 };
    static readonly ConcurrentDictionary<SKRect, Clip> areas = [];

    static Clip AreaOver(SKRect box) => areas.GetOrAdd(box, b => new Clip(new Placed(rectangle).At(b.Left, b.Top, b.Width / 100, b.Height / 100)));

    /// <summary>An invisible place to press.</summary>
    public static Placed Area(string name, float x, float y, float width, float height) =>
        new Placed(AreaOver(SKRect.Create(width, height)), name).At(x, y);

    /// <summary>The same round a point, which stays its middle when the game scales it.</summary>
    public static Placed AreaRound(string name, float x, float y, float width, float height) =>
        new Placed(AreaOver(SKRect.Create(-width / 2, -height / 2, width, height)), name).At(x, y);

    /// <summary>Where a clip stands that a frame doesn't show.</summary>
    public const float Parked = -5000;

    /// <summary>Out of sight, but there: code finds it, and it stays the same object.</summary>
    public static Placed Park(Placed placed) => placed with { Matrix = placed.Matrix with { M31 = Parked } };

    /// <summary>A child that a class declares and nothing uses.</summary>
    public static IEnumerable<Placed> Unused(params IEnumerable<string> names) => names.Select(name => new Placed(nothing, name).At(Parked, 0));
    static readonly Clip nothing = new() { [1] = [] };

    /// <summary>The clip of that class, whoever describes it.</summary>
    public static Thing Class(string name) => new ClassLink(name);

    /// <summary>The same area on all frames of a clip; each frame may stretch it anew.</summary>
    public static Placed StretchedArea(string name, float x, float y, float width, float height) =>
        Area(name, 0, 0, 100, 100).At(x, y, width / 100, height / 100).Keep();

    /// <summary>A clip whose frames show one thing each, for numbers from 1.</summary>
    public static Clip OneOf(string @class, int frames, Func<int, Placed> show)
    {
        var clip = new Clip(@class, frames);
        for (int n = 1; n <= frames; n++) clip[n] = [show(n)];
        return clip;
    }

    // ---- texts that code fills ------------------------------------------------------------------------------

    /// <summary>One line round y. It begins at x, ends there or has its middle there.</summary>
    public static Placed Words(string name, float x, float y, float width, float size, SKColor? colour = null, Align align = Align.Centre,
        string text = "", string font = Fonts.Interface, bool input = false, int letters = 0)
    {
        // the player draws the first line two units below the top of its field
        float ascent = Fonts.Ascent(font) * size, top = y + 0.3f * size - ascent - 2;
        float left = align switch { Align.Left => -2, Align.Right => 2 - width, _ => -width / 2 };
        return new(new TextBox
        {
            Box = SKRect.Create(width, size * 1.3f + 4), Size = size, Font = font, Align = align, Text = text,
            Colour = (int)((uint)(colour ?? Ink) & 0xFFFFFF), Input = input, MaxLength = letters,
        }, name)
        { Matrix = Matrix3x2.CreateTranslation(x + left, top) };
    }

    /// <summary>Several lines from a corner on.</summary>
    public static Placed Lines(string name, float x, float y, float width, float height, float size, SKColor? colour = null, Align align = Align.Left,
        string text = "", string font = Fonts.Interface, float leading = 0) =>
        new(new TextBox
        {
            Box = SKRect.Create(width, height), Size = size, Font = font, Align = align, Text = text, Multiline = true, Leading = leading,
            Colour = (int)((uint)(colour ?? Ink) & 0xFFFFFF),
        }, name)
        { Matrix = Matrix3x2.CreateTranslation(x - 2, y - 2) };

    /// <summary>A clip for a text that players write: its two frames show it in the two fonts that they can choose.</summary>
    public static Clip PlayerText(string @class, string name, float x, float y, float width, float size, Align align = Align.Centre,
        bool input = false, int letters = 0) => new(@class)
        {
            [1] = [Words(name, x, y, width, size, align: align, font: Fonts.First, input: input, letters: letters)],
            [2] = [Words(name, x, y, width, size, align: align, font: Fonts.Second, input: input, letters: letters)],
        };
}
