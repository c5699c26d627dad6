namespace Plumiver.Player;

/// <summary>
/// The vector drawing of a shape or sprite. Its operations paint nothing: they record fills and strokes as polylines,
/// which the rasteriser, bounds, hit tests and the renderer's caches read.
/// </summary>
[Script]
public sealed partial class Graphics : AsObject
{
    // new segments go to these; null where none is open
    Item? fill, stroke;
    List<Pt>? fillPath, strokePath;

    /// <summary>The paths of what was cleared: a drawing that is made anew at every step grows no new ones.</summary>
    Stack<List<Pt>>? spare;

    Paint? linePaint;
    float lineThick = float.NaN;
    string lineCaps = "round", lineJoints = "round";
    float penX, penY;

    /// <summary>Runs once, at the next <see cref="clear"/>.</summary>
    public Action? Cleared;

    public void clear()
    {
        var cleared = Cleared;
        Cleared = null;
        cleared?.Invoke();

        foreach (var item in Items)
            foreach (var path in item.Paths) (spare ??= []).Push(path);
        Items.Clear();
        fill = stroke = null;
        fillPath = strokePath = null;
        linePaint = null;
        lineThick = float.NaN;
        penX = penY = 0;
        Touch();
    }

    public void beginFill(uint color = 0, double alpha = 1) =>
        Begin(new() { Color = color, Alpha = (float)alpha });

    public void beginGradientFill(string? type, AsArray? colors, AsArray? alphas, AsArray? ratios, Matrix? matrix = null,
        string? spreadMethod = null, string? interpolationMethod = null, double focalPointRatio = 0) =>
        Begin(GradientPaint(type, colors, alphas, ratios, matrix));

    /// <summary>Fills with a bitmap, which always repeats.</summary>
    public void beginBitmapFill(BitmapData? bitmap, Matrix? matrix = null, bool repeat = true, bool smooth = false) =>
        Begin(new() { Image = bitmap, ImageMatrix = Copy(matrix), Smooth = smooth });

    void Begin(Paint paint)
    {
        CloseFillPath();
        Items.Add(fill = new(paint));
        fillPath = strokePath = null;
        Touch();
    }

    public void endFill()
    {
        CloseFillPath();
        fill = null;
        fillPath = null;
        Touch();
    }

    /// <summary>Chooses the line for what follows; without a thickness, no line is drawn.</summary>
    public void lineStyle(Value thickness = default, uint color = 0, double alpha = 1, bool pixelHinting = false,
        string? scaleMode = null, string? caps = null, string? joints = null, double miterLimit = 3)
    {
        stroke = null;
        strokePath = null;
        lineThick = thickness.IsNothing ? float.NaN : (float)thickness.Number;
        linePaint = float.IsNaN(lineThick) ? null : new() { Color = color, Alpha = (float)alpha };
        lineCaps = caps ?? "round";
        lineJoints = joints ?? "round";
        Touch();
    }

    /// <summary>Gives the current line a gradient; without a line there is nothing to change.</summary>
    public void lineGradientStyle(string? type, AsArray? colors, AsArray? alphas, AsArray? ratios, Matrix? matrix = null,
        string? spreadMethod = null, string? interpolationMethod = null, double focalPointRatio = 0)
    {
        if (linePaint == null) return;

        linePaint = GradientPaint(type, colors, alphas, ratios, matrix);
        stroke = null;
        strokePath = null;
        Touch();
    }

    public void moveTo(double x = 0, double y = 0)
    {
        CloseFillPath();
        penX = (float)x;
        penY = (float)y;
        fillPath = strokePath = null;
        Touch();
    }

    public void lineTo(double x = 0, double y = 0)
    {
        Line((float)x, (float)y);
        Touch();
    }

    void Line(float x, float y)
    {
        if (fill != null)
        {
            if (fillPath == null) fill.Paths.Add(fillPath = PathFromPen());
            fillPath.Add(new(x, y));
        }
        if (linePaint != null)
        {
            if (strokePath == null)
            {
                // a line drawn after a new fill lies above that fill, so it needs an item of its own
                if (stroke == null || Items[^1] != stroke)
                    Items.Add(stroke = new(linePaint) { IsStroke = true, Thickness = lineThick, Caps = lineCaps, Joints = lineJoints });
                stroke.Paths.Add(strokePath = PathFromPen());
            }
            strokePath.Add(new(x, y));
        }
        penX = x;
        penY = y;
    }

    List<Pt> PathFromPen()
    {
        if (spare == null || !spare.TryPop(out var path)) path = [];
        path.Clear();
        path.Add(new(penX, penY));
        return path;
    }

    void CloseFillPath()
    {
        if (fillPath is { Count: > 0 } && fillPath[^1] != fillPath[0]) fillPath.Add(fillPath[0]);
    }

    void Touch()
    {
        hashed = measured = false;
        Stage.Dirty = true;
    }
}
