namespace Plumiver.Player;

/// <summary>
/// Copies a display tree as it stands, for whoever draws it while the game goes on. The copies show the same and do nothing:
/// no timeline moves them, and nobody listens.
/// </summary>
public sealed class StillTree
{
    readonly Dictionary<DisplayObject, DisplayObject> copies = [];
    readonly Dictionary<BitmapData, BitmapData> bitmaps = [];

    StillTree() { }

    public static DisplayObject Copy(DisplayObject top)
    {
        var undo = World.Current.BeforeDraw?.Invoke(top);
        try
        {
            var tree = new StillTree();
            var copy = tree.CopyOf(top);

            // what cuts an object may come after it
            foreach (var (from, to) in tree.copies.ToList())
            {
                if (from.MaskObject is { } mask) to.mask = tree.CopyOf(mask);
                if (from.clipShape is { } shape) to.clipShape = tree.CopyOf(shape);
            }
            return copy;
        }
        finally
        {
            undo?.Invoke();
        }
    }

    DisplayObject CopyOf(DisplayObject o)
    {
        if (copies.TryGetValue(o, out var known)) return known;

        var copy = copies[o] = WithContent(o);
        (copy.ma, copy.mb, copy.mc, copy.md, copy.mx, copy.my) = (o.ma, o.mb, o.mc, o.md, o.mx, o.my);
        (copy.TimelineDepth, copy.ClipDepth) = (o.TimelineDepth, o.ClipDepth);
        copy.Tint.Take(o.Tint);
        copy.visible = o.visible;
        if (o.FilterList is { } filters) copy.filters = filters;

        if (o is DisplayObjectContainer from && copy is DisplayObjectContainer to)
            foreach (var child in from.Kids)
            {
                var inner = CopyOf(child);
                inner.Parent = to;
                to.Kids.Add(inner);
            }
        return copy;
    }

    DisplayObject WithContent(DisplayObject o) => o switch
    {
        DisplayObjectContainer => new Sprite { OwnGraphics = CopyOf((o as Sprite)?.OwnGraphics) },
        Shape shape => new Shape(shape.ArtId) { OwnGraphics = CopyOf(shape.OwnGraphics) },
        StaticText text => new StaticText(text.ArtId),
        Bitmap bitmap => new Bitmap(CopyOf(bitmap.bitmapData), smoothing: bitmap.smoothing) { HasSmoothEdges = bitmap.HasSmoothEdges },
        TextField field => field.StillCopy(),
        _ => new DisplayObject(),
    };

    Graphics? CopyOf(Graphics? drawing) => drawing is { IsEmpty: false } ? drawing.Copy(CopyOf) : null;

    // the pixels themselves stay where they are: who changes a picture makes a new one, and only lets go of the old
    BitmapData? CopyOf(BitmapData? bitmap)
    {
        if (bitmap == null) return null;
        if (!bitmaps.TryGetValue(bitmap, out var copy)) bitmaps[bitmap] = copy = BitmapData.Of(bitmap.Pixels);
        return copy;
    }
}
