using static Plumiver.Player.Graphics;

namespace Plumiver.Player;

/// <summary>
/// Draws vector art as its author meant it, where the stage's renderer goes for speed: curves at the scale of the output, both
/// winding rules, real joins and caps, masks by their shape, and a group's alpha on the group as a whole. It knows drawings,
/// bitmaps and text; art of the picture pack, filters and colour transforms are the renderer's.
/// </summary>
/// <remarks>The tree is turned into polygons here; <see cref="ExactTile"/> paints them, on all cores.</remarks>
public sealed class ExactPainter
{
    /// <summary>Further out, in pixels, the rasteriser's numbers would overflow.</summary>
    const double Far = 1 << 22;

    /// <summary>A thinner line, in pixels, would slip between the lines that the rasteriser samples.</summary>
    const double ThinnestLine = 0.25;

    const int LargestGlyph = 2048;
    const uint White = 0xFFFFFF;

    static readonly Rasteriser.View Unmoved = new(0, 0, 1);

    readonly PaintBudget budget = new();
    readonly PixelBox canvas;
    readonly Dictionary<(BitmapData, int Shrunk), (byte[] Pixels, int Width, int Height)> images = [];

    ExactPainter(int width, int height) => canvas = new(0, 0, width, height);

    /// <summary>The object on a clear ground, whatever its own place; null when it would take too long.</summary>
    /// <param name="at">From the object's own coordinates to pixels.</param>
    public static DecodedImage? Draw(DisplayObject source, Matrix at, int width, int height)
    {
        var painter = new ExactPainter(width, height);
        List<Mark> marks = [];
        painter.Add(source, at, marks);
        var image = painter.budget.IsSpent ? null : ExactTile.PaintAll(marks, width, height, painter.budget);
        foreach (var (pixels, _, _) in painter.images.Values) Buffers.Return(pixels);
        return image;
    }

    static Matrix Then(Matrix inner, Matrix outer)
    {
        inner.concat(outer);
        return inner;
    }

    /// <summary>How much a matrix enlarges, at most.</summary>
    static double ZoomOf(Matrix m) => Math.Sqrt(Math.Max(m.a * m.a + m.b * m.b, m.c * m.c + m.d * m.d));

    void Add(DisplayObject o, Matrix at, List<Mark> marks)
    {
        if (!(o.alpha > 0) || budget.IsSpent) return;
        if (o.alpha >= 1 && o.MaskObject == null)
        {
            AddContent(o, at, marks);
            return;
        }

        List<Mark> content = [];
        List<Mark>? mask = null;
        AddContent(o, at, content);
        if (o.MaskObject is { } shape)
        {
            var m = StageRenderer.Relation(shape, o);
            Add(shape, Then(new(m.a, m.b, m.c, m.d, m.x, m.y), at), mask = []);
        }

        // one shape can't overlap itself, so it needs no layer
        float alpha = (float)Math.Min(1, o.alpha);
        if (mask == null && content is [FillMark only]) marks.Add(only with { Alpha = only.Alpha * alpha });
        else if (content.Count > 0) marks.Add(new LayerMark(content, mask, alpha));
    }

    void AddContent(DisplayObject o, Matrix at, List<Mark> marks)
    {
        if (((o as Sprite)?.OwnGraphics ?? (o as Shape)?.OwnGraphics) is { } drawing)
            foreach (var item in drawing.Items) AddItem(item, at, marks);

        if (o is Bitmap { bitmapData: { W: > 0 } bitmap }) AddBitmap(bitmap, at, marks);
        else if (o is TextField field) AddText(field, at, marks);
        else if (o is DisplayObjectContainer container)
            foreach (var child in container.Kids)
                if (child.visible && child.MaskedBy == null) Add(child, Then(child.LocalMatrix(), at), marks);
    }

    void AddItem(Item item, Matrix at, List<Mark> marks)
    {
        double zoom = ZoomOf(at);
        if (!(zoom > 0) || item.IsStroke && !(item.Thickness > 0)) return;

        // a hairline is drawn wider and paler
        double reach = item.IsStroke ? Math.Max(item.Thickness, ThinnestLine / zoom) / 2 : 0;
        float alpha = item.IsStroke ? (float)(item.Thickness / 2 / reach) : 1;

        var polygons = item.Curves?.Flatten(zoom, reach) ?? item.Paths.ConvertAll(path => path.ConvertAll(p => new Spot(p.X, p.Y)));
        budget.Spend((long)Math.Max(item.Curves?.CommandCount ?? 0, polygons.Sum(line => line.Count)) * PaintBudget.PathStep);
        if (item.IsStroke) polygons = new Stroker(reach, item.Caps, item.Joints, zoom).Outline(polygons);
        else polygons.RemoveAll(line => line.Count < 3);

        // nothing lies within a single line, though most that are only drawn have a fill too
        if (polygons.Count == 0) return;

        var paint = item.Fill;
        var (brush, cost) = paint switch
        {
            { Colors.Length: > 0 } => (new GradientBrush(paint, PlaceOf(paint.Grad!, at)), PaintBudget.MixedPixel + paint.Colors.Length),
            { Image: { } image } => (new ImageBrush(image, PlaceOf(paint.ImageMatrix!, at)), PaintBudget.MixedPixel),
            _ => ((Brush)new SolidBrush(paint.Color, paint.Alpha), PaintBudget.PlainPixel),
        };
        AddFill(polygons, at, new([], default, brush, cost, item.IsStroke || item.NonZero, alpha), marks);
    }

    static Brush.Place PlaceOf(Matrix paint, Matrix at) => new(Then(paint.clone(), at), Unmoved);

    void AddBitmap(BitmapData bitmap, Matrix at, List<Mark> marks)
    {
        // mixing four pixels isn't enough for a bitmap that is shown much smaller
        int shrunk = (int)Math.Clamp(1 / ZoomOf(at), 1, Math.Max(bitmap.W, bitmap.H));
        if (shrunk < 1) return;

        if (!images.TryGetValue((bitmap, shrunk), out var image))
        {
            budget.Spend((long)bitmap.Px.Length * PaintBudget.MixedPixel);
            image = (Buffers.Rent<byte>(bitmap.Px.Length * 4), bitmap.W, bitmap.H);
            PixelRows.FromArgb(bitmap.Px, image.Pixels);
            images[(bitmap, shrunk)] = image = shrunk > 1 ? PixelRows.Shrink(image.Pixels, bitmap.W, bitmap.H, shrunk) : image;
        }
        var brush = new SmoothImageBrush(image.Pixels, image.Width, image.Height, White, PlaceOf(new(shrunk, 0, 0, shrunk), at));
        AddRectangle(bitmap.W, bitmap.H, at, brush, marks);
    }

    void AddText(TextField field, Matrix at, List<Mark> marks)
    {
        field.EnsureLayout();
        var glyphs = field.Glyphs;
        for (int i = 0; i < glyphs.Count && !budget.IsSpent; i++)
        {
            var glyph = glyphs[i];
            int code = field.CharacterAt(ref i), size = Math.Clamp((int)Math.Ceiling(glyph.Size * ZoomOf(at)), 1, LargestGlyph);
            if (char.IsWhiteSpace(glyph.C) || Platform.Current.PaintGlyph(glyph, code, size) is not { } painted) continue;

            budget.Spend((long)painted.Pixels.Length * PaintBudget.MixedPixel);
            double unit = glyph.Size / size;
            double left = field.FieldX + glyph.X + painted.Left * unit, top = field.FieldY + glyph.Baseline + painted.Top * unit;
            var place = Then(new(unit, 0, 0, unit, left, top), at);
            var brush = new SmoothImageBrush(painted.Pixels, painted.Width, painted.Height, painted.Coloured ? White : glyph.Color, new(place, Unmoved));
            AddRectangle(painted.Width, painted.Height, place, brush, marks);
        }
    }

    void AddRectangle(int width, int height, Matrix at, Brush brush, List<Mark> marks) =>
        AddFill([[new(0, 0), new(width, 0), new(width, height), new(0, height)]], at, new([], default, brush, PaintBudget.MixedPixel), marks);

    /// <summary>Gives a fill its polygons, in pixels, and adds it if any of it lies on the canvas.</summary>
    void AddFill(List<List<Spot>> polygons, Matrix at, FillMark fill, List<Mark> marks)
    {
        DisplayObject.Box box = default;
        double rows = 0;
        foreach (var polygon in polygons)
        {
            var points = new Pt[polygon.Count];
            for (int i = 0; i < points.Length; i++)
            {
                double x = at.a * polygon[i].X + at.c * polygon[i].Y + at.tx, y = at.b * polygon[i].X + at.d * polygon[i].Y + at.ty;
                if (!double.IsFinite(x + y)) (x, y) = i > 0 ? (points[i - 1].X, points[i - 1].Y) : (0, 0);

                points[i] = new((float)Math.Clamp(x, -Far, Far), (float)Math.Clamp(y, -Far, Far));
                box.Add(points[i].X, points[i].Y);
                if (i > 0) rows += Math.Abs(Math.Clamp(points[i].Y, 0, canvas.Bottom) - Math.Clamp(points[i - 1].Y, 0, canvas.Bottom));
            }
            budget.Spend((long)points.Length * PaintBudget.Point);
            fill.Polygons.Add(points);
        }

        var covered = canvas & new PixelBox((int)Math.Floor(box.X0), (int)Math.Floor(box.Y0), (int)box.X1 + 1, (int)box.Y1 + 1);
        if (!box.Any || covered.IsEmpty) return;

        budget.Spend((long)(rows * PaintBudget.EdgeRow) * ExactTile.ColumnsIn(covered));

        // every tile looks at the mark's box, and those that it touches at all its points
        long glances = ExactTile.CountIn(canvas) + ExactTile.CountIn(covered) * polygons.Sum(polygon => polygon.Count);
        budget.Spend(glances * PaintBudget.Glance);
        marks.Add(fill with { Box = covered });
    }
}
