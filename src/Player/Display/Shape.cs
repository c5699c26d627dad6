namespace Plumiver.Player;

/// <summary>A leaf of the tree that shows a picture of the content, a script's drawing, or both.</summary>
[Script]
public partial class Shape(int artId = 0) : DisplayObject
{
    Graphics? drawing;

    /// <summary>The art picture shown, or 0.</summary>
    public int ArtId { get; private set; } = artId;
    public Graphics? OwnGraphics { get => drawing; internal init => drawing = value; }

    public Graphics graphics
    {
        get
        {
            if (drawing != null) return drawing;
            drawing = new();
            if (ArtId != 0) drawing.Cleared = DropArt;
            return drawing;
        }
    }

    // a script that clears the shape means the picture too
    void DropArt()
    {
        ArtId = 0;
        MarkDirty();
    }

    public override void AddBounds(Matrix m, ref Box box, bool strokes)
    {
        ContentArt.AddBounds(ArtId, m, ref box);
        drawing?.AddBounds(m, ref box, strokes);
    }

    public override bool HitsShape(double x, double y) =>
        ContentArt.Covers(ArtId, x, y) && Platform.Current.ArtHit(ArtId, (float)x, (float)y) || drawing != null && drawing.Hits(x, y);
}

/// <summary>A text that the content holds as a picture.</summary>
[Script]
public partial class StaticText(int artId) : DisplayObject
{
    public int ArtId => artId;
    public string text => "";

    public override void AddBounds(Matrix m, ref Box box, bool strokes) => ContentArt.AddBounds(artId, m, ref box);

    // the whole rectangle counts: letters are too thin to aim at
    public override bool HitsShape(double x, double y) => ContentArt.Covers(artId, x, y);
}

/// <summary>Shows a bitmap.</summary>
[Script]
public partial class Bitmap(BitmapData? bitmapData = null, string? pixelSnapping = "auto", bool smoothing = false) : DisplayObject
{
    public string? pixelSnapping = pixelSnapping;

    public BitmapData? bitmapData { get; set => Show(ref field, value); } = bitmapData;

    /// <summary>Whether an enlarged picture is sampled smoothly.</summary>
    public bool smoothing { get; set => Show(ref field, value); } = smoothing;

    /// <summary>An opaque image that is turned gets smooth edges: it is drawn with clear pixels around it.</summary>
    public bool HasSmoothEdges { get; init; }

    public override void AddBounds(Matrix m, ref Box box, bool strokes)
    {
        if (bitmapData != null) box.Add(m, 0, 0, bitmapData.width, bitmapData.height);
    }

    public override bool HitsShape(double x, double y) =>
        bitmapData != null && x >= 0 && y >= 0 && x < bitmapData.width && y < bitmapData.height;
}

/// <summary>The rectangles of the content's pictures; id 0 has none.</summary>
static class ContentArt
{
    public static void AddBounds(int id, Matrix m, ref DisplayObject.Box box)
    {
        if (id == 0 || Rig.Current is not { } rig) return;
        ref var art = ref rig.Art[id];
        box.Add(m, art.XMin, art.YMin, art.XMax, art.YMax);
    }

    public static bool Covers(int id, double x, double y)
    {
        if (id == 0 || Rig.Current is not { } rig) return false;
        ref var art = ref rig.Art[id];
        return x >= art.XMin && x <= art.XMax && y >= art.YMin && y <= art.YMax;
    }
}
