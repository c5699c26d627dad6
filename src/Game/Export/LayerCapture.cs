namespace Plumiver.Game;

/// <summary>Draws a figure part by part, as it stands and with the colours that it shows. The figure is not touched.</summary>
sealed class LayerCapture
{
    const int MostParts = 160;
    const double MostScale = 3, LongestSide = 4096;

    /// <summary>Clear pixels around the figure, and around each part for its soft edge.</summary>
    const int Margin = 16, Slack = 2;

    const string Empty = "Character is empty";

    /// <summary>The objects that cut others out in the last figure.</summary>
    [Names("gchExportMasks")] public Dictionary? Masks = new(true);

    /// <summary>How far the last export came, or what came of it: for whoever looks into a failure.</summary>
    [Names("gchExportLast")] public Value Progress = Value.Null;

    public FigureLayers Layers => new(Masks ??= new(true));

    public LayerBundle Capture(DisplayObjectContainer? figure)
    {
        if (figure == null) throw Throw.Error("Character unavailable");

        Masks = new(true);
        Layers.FindMasks(figure);
        var parts = Layers.In(figure).Select(part => (part.Node, part.Name, Box: Layers.Bounds(part.Node, figure))).ToList();
        if (parts.Count is 0 or > MostParts) throw Throw.Error("Invalid character parts");

        var all = FigureLayers.Union(parts.Select(part => part.Box));
        if (all.isEmpty()) throw Throw.Error(Empty);

        double scale = Math.Min(MostScale, LongestSide / Math.Max(all.width, all.height));
        if (!(scale > 0)) throw Throw.Error("Invalid character bounds");

        var canvas = new Rectangle(0, 0, Math.Ceiling(scale * all.width) + 2 * Margin, Math.Ceiling(scale * all.height) + 2 * Margin);
        var toCanvas = new Matrix(scale, 0, 0, scale, Margin - scale * all.x, Margin - scale * all.y);
        var progress = new AsPlain
        {
            ["phase"] = "capture", ["width"] = canvas.width, ["height"] = canvas.height, ["parts"] = parts.Count,
            ["bounds"] = new AsArray([.. parts.Where(part => !part.Box.isEmpty()).Select(part => Described(part.Name, part.Box))]),
        };
        Progress = progress;

        var fromStage = figure.WorldMatrix();
        fromStage.invert();
        fromStage.concat(toCanvas);

        List<Layer> layers = [];
        foreach (var (index, (node, name, box)) in parts.Index())
        {
            progress["layer"] = index;
            if (!box.isEmpty() && Draw(node, name, fromStage, PixelsOf(box, toCanvas).intersection(canvas)) is { } layer) layers.Add(layer);
        }

        // bounds are wider than what is painted, so the image is cut to the layers
        var shown = FigureLayers.Union(layers.Select(layer => new Rectangle(layer.Left, layer.Top, layer.Bitmap.W, layer.Bitmap.H)));
        if (shown.isEmpty()) throw Throw.Error(Empty);

        shown.inflate(Margin, Margin);
        shown = shown.intersection(canvas);
        progress["mapping"] = AsArray.Of(scale, 0, 0, scale, toCanvas.tx - shown.x, toCanvas.ty - shown.y);
        return Merge(layers.ConvertAll(layer => layer with { Left = layer.Left - (int)shown.x, Top = layer.Top - (int)shown.y }), shown);
    }

    static Value Described(string name, Rectangle box) =>
        new AsPlain { ["name"] = name, ["box"] = AsArray.Of(box.x, box.y, box.width, box.height) };

    static Rectangle PixelsOf(Rectangle box, Matrix toCanvas)
    {
        Point from = toCanvas.transformPoint(box.topLeft), to = toCanvas.transformPoint(box.bottomRight);
        double left = Math.Floor(from.x) - Slack, top = Math.Floor(from.y) - Slack;
        return new(left, top, Math.Ceiling(to.x) + Slack - left, Math.Ceiling(to.y) + Slack - top);
    }

    /// <summary>Null for a part that paints no pixel.</summary>
    static Layer? Draw(DisplayObject node, string name, Matrix fromStage, Rectangle area)
    {
        if (area.isEmpty()) return null;

        var place = node.WorldMatrix();
        place.concat(fromStage);
        place.translate(-area.x, -area.y);
        var drawn = new BitmapData((int)area.width, (int)area.height, true, 0);
        drawn.draw(node, place, node.transform.concatenatedColorTransform, smoothing: true);

        var painted = drawn.PaintedArea;
        return painted.isEmpty() ? null : new(name, drawn.Cropped(painted), (int)(area.x + painted.x), (int)(area.y + painted.y));
    }

    static LayerBundle Merge(List<Layer> layers, Rectangle size)
    {
        var merged = new BitmapData((int)size.width, (int)size.height, true, 0);
        foreach (var (_, bitmap, left, top) in layers) merged.copyPixels(bitmap, bitmap.rect, new(left, top), mergeAlpha: true);
        return new(merged, layers);
    }
}
