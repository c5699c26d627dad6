using System.Numerics;
using SkiaSharp;

namespace Plumiver.Content;

/// <summary>
/// How a fill thins out: along a line from <paramref name="From"/> to <paramref name="To"/>, or round a middle if it has a radius.
/// </summary>
sealed record Fade((double X, double Y) From, (double X, double Y) To, double[] Alpha, bool Round = false)
{
    public static Fade Around(double x, double y, double rx, double ry, params double[] alpha) => new((x, y), (rx, ry), alpha, true);

    public SKShader Shader(SKColor colour)
    {
        SKColor[] colours = [.. Alpha.Select(a => colour.WithAlpha((byte)Math.Round(255 * a)))];
        return Round
            ? SKShader.CreateRadialGradient(default, 1, colours, null, SKShaderTileMode.Clamp,
                SKMatrix.CreateScale((float)To.X, (float)To.Y).PostConcat(SKMatrix.CreateTranslation((float)From.X, (float)From.Y)))
            : SKShader.CreateLinearGradient(new((float)From.X, (float)From.Y), new((float)To.X, (float)To.Y), colours,
                SKShaderTileMode.Clamp);
    }
}

/// <summary>
/// A layer of a part: shapes of one colour, or other layers. The game colours those named c1 to c5 and gchContour;
/// the colours given here show in pictures that it leaves as they are.
/// </summary>
sealed class Layer
{
    /// <summary>The line round cloth: darker than the darkest that a player can wear, so that it never glows.</summary>
    public const string Ink = "#290a1e";

    static readonly Dictionary<string, (string Colour, double Alpha)> looks = new()
    {
        ["c1"] = ("#f3b988", 1), ["c2"] = ("#5b2a2c", 0.8), ["c3"] = ("#fff3e4", 1), ["c4"] = ("#ff8497", 1), ["c5"] = ("#ffd9ae", 1),
        ["gchContour"] = (Ink, 0.74),
        ["shade"] = ("#561140", 0.2), ["shine"] = ("#fffaf2", 0.5), ["glint"] = ("#fffaf2", 0.4),
        ["skinshade"] = ("#b0304c", 0.17), ["warm"] = ("#c2442e", 0.6), ["white"] = ("#fffdf9", 1), ["gold"] = ("#f6c958", 1),
        ["dark"] = ("#54303f", 1),
        // the sheen tells the second colour from the first where a player makes them equal
        ["sheen"] = ("#fffaf2", 0.16), [FigureDetails.Gleam] = ("#fffaf2", 0.22), ["relief"] = ("#fffaf2", 0.24),
        ["steel"] = ("#ccd3e6", 1), ["wood"] = ("#b47a52", 1), ["dough"] = ("#f2c283", 1), ["leaf"] = ("#7cc576", 1),
        ["berry"] = ("#f0566a", 1),
        ["rose"] = ("#f2607f", 1),
    };

    SKPath[] paths = [];
    Layer[] inner = [];
    readonly string? colour;
    readonly double? alpha;
    Fade? fade;
    (SKPath Path, SKClipOperation Way)? stencil;

    public string Id { get; }

    /// <summary>Whether the game finds the layer by its name; all others are one picture with their neighbours.</summary>
    public bool Named => Id is "c1" or "c2" or "c3" or "c4" or "c5" or "gchContour" or "skinc" or "pupil" or "bubblecolor" or "tie"
        or FigureDetails.Gleam;

    public bool Blank => paths.Length == 0 && inner.All(l => l.Blank);
    public IReadOnlyList<Layer> Inner => inner;

    /// <param name="like">the layer whose colour and alpha it shares</param>
    public Layer(string id, IEnumerable<SKPath?> paths, string? colour = null, double? alpha = null, Fade? fade = null, string? like = null)
    {
        var look = looks.GetValueOrDefault(like ?? id);
        Id = id;
        this.paths = [.. paths.Where(p => !Pencil.Empty(p))!];
        this.colour = colour ?? look.Colour;
        this.alpha = alpha ?? (colour == null ? look.Alpha : 1);
        this.fade = fade;
    }

    public Layer(string id, SKPath? path, string? colour = null, double? alpha = null, Fade? fade = null, string? like = null)
        : this(id, [path], colour, alpha, fade, like) { }

    /// <summary>A clip that holds clips; those take its colour unless they have their own.</summary>
    public static Layer Group(string id, params Layer?[] inner) => new(id, inner);

    Layer(string id, Layer?[] inner)
    {
        Id = id;
        this.inner = [.. inner.Where(l => l != null)!];
        colour = looks.GetValueOrDefault(id).Colour;
    }

    /// <summary>The same, drawn only inside a shape. Far cheaper than to cut its paths.</summary>
    public Layer Within(SKPath shape) => Stencilled(shape, SKClipOperation.Intersect);

    public Layer Outside(SKPath shape) => Stencilled(shape, SKClipOperation.Difference);

    Layer Stencilled(SKPath shape, SKClipOperation way)
    {
        var layer = (Layer)MemberwiseClone();
        layer.stencil = (shape, way);
        return layer;
    }

    /// <summary>The same with all its shapes changed.</summary>
    public Layer Mapped(Func<SKPath, SKPath> map)
    {
        var layer = (Layer)MemberwiseClone();
        layer.paths = [.. paths.Select(map)];
        layer.inner = [.. inner.Select(l => l.Mapped(map))];
        if (stencil is var (shape, way)) layer.stencil = (map(shape), way);
        return layer;
    }

    /// <summary>The same, thinned out by a fade.</summary>
    public Layer Faded(Fade by)
    {
        var layer = (Layer)MemberwiseClone();
        layer.fade = by with { Alpha = [.. by.Alpha.Select(a => a * (alpha ?? 1))] };
        return layer;
    }

    /// <summary>All that it covers.</summary>
    public SKPath Outline => Pencil.Join([.. paths, .. inner.Select(l => l.Outline)]);

    /// <summary>Its bounds, empty if nothing is drawn.</summary>
    public SKRect Bounds => stencil is (var shape, SKClipOperation.Intersect) ? shape.TightBounds
        : Span([.. paths.Select(p => p.TightBounds), .. inner.Select(l => l.Bounds)]);

    public static SKRect Span(IEnumerable<SKRect> boxes) =>
        boxes.Where(b => !b.IsEmpty).Aggregate(SKRect.Empty, (all, b) => all.IsEmpty ? b : SKRect.Union(all, b));

    /// <summary>Draws the layer in its own colours, or all of it in one.</summary>
    public void Draw(SKCanvas canvas, SKColor? flat = null, string? inherited = null)
    {
        using var paint = new SKPaint { IsAntialias = true };
        var tone = flat ?? SKColor.Parse(colour ?? inherited ?? "#000000");
        if (fade != null) paint.Shader = fade.Shader(tone);
        else paint.Color = tone.WithAlpha((byte)Math.Round(255 * (alpha ?? 1)));

        canvas.Save();
        if (stencil is var (shape, way)) canvas.ClipPath(shape, way, antialias: true);
        foreach (var path in paths) canvas.DrawPath(path, paint);
        foreach (var layer in inner) layer.Draw(canvas, flat, colour ?? inherited);
        canvas.Restore();
    }
}

/// <summary>A drawn part, as one frame of its clip shows it: layers, lowest first, on the grid of its limb or of the head.</summary>
/// <param name="Pupil">where an eye holds its pupil: x, y and size</param>
sealed record Part(string Name, IReadOnlyList<Layer> Layers, (double X, double Y, double Size)? Pupil = null)
{
    /// <summary>Layers that join those of their names, in pictures of their own: so a variant shares the pictures of its style.</summary>
    public IReadOnlyList<Layer> Added { get; init; } = [];

    /// <summary>How its pictures are stretched, turned or mirrored.</summary>
    public Matrix3x2 Matrix { get; init; } = Matrix3x2.Identity;

    public SKRect Bounds => Layer.Span(Layers.Select(l => l.Bounds));

    /// <summary>What a layer covers; nothing if the part hasn't got it.</summary>
    public SKPath this[string layer] => Layers.FirstOrDefault(l => l.Id == layer)?.Outline ?? new();
}
