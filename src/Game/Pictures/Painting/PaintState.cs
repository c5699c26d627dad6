namespace Plumiver.Game;

/// <summary>What pictures have done to one figure, background or prop: the sprites that they added and the art that they cover.</summary>
sealed class PaintState : AsObject
{
    readonly List<PictureSprite> sprites = [];

    /// <summary>What a figure was last painted from; null while a picture or a tint is on its way.</summary>
    public (long StageChanges, int Inputs)? PaintedFrom { get; set; }

    public Covers Covers { get; } = new();
    public IReadOnlyList<PictureSprite> Sprites => sprites;

    /// <summary>The sprite for a point, which stays beyond this round.</summary>
    public PictureSprite Keep(AttachPoint point)
    {
        var sprite = Find(point);
        if (sprite == null) sprites.Add(sprite = new(point));
        sprite.IsKept = true;
        return sprite;
    }

    public PictureSprite? Find(AttachPoint point)
    {
        foreach (var sprite in sprites)
            if (ReferenceEquals(sprite.Point, point)) return sprite;
        return null;
    }

    /// <summary>Takes away what this round of painting has not asked for again.</summary>
    public void EndRound()
    {
        Covers.EndRound();
        for (int i = sprites.Count - 1; i >= 0; i--)
        {
            var sprite = sprites[i];
            if (!sprite.IsKept)
            {
                sprite.Parent?.removeChild(sprite);
                sprites.RemoveAt(i);
            }
            sprite.IsKept = false;
        }
    }

    public void Restore()
    {
        EndRound();
        EndRound();
    }
}

/// <summary>A picture on the stage. It spans as many units as the imported picture has pixels, with its middle at the origin.</summary>
sealed class PictureSprite : Sprite
{
    /// <summary>How the name of everything begins that pictures add to figures and scenes.</summary>
    public const string Prefix = "gchPNG_";

    readonly Bitmap bitmap;
    Mat placed = Mat.Identity;

    public PictureSprite(AttachPoint point)
    {
        Point = point;
        name = $"{Prefix}{point.Category}_{point.Index}";

        // props are dragged
        mouseEnabled = PictureCategory.Of(point.Category)!.IsProp;
        mouseChildren = false;

        // a background ends where the stage does
        addChild(bitmap = new(null, "auto", smoothing: true) { HasSmoothEdges = point.Category != PictureCategory.Background.Number });
    }

    public AttachPoint Point { get; }
    public Placement Placement { get; set; }

    /// <summary>The clip in whose coordinates its fit is given.</summary>
    public DisplayObject Space { get; set; }

    public bool IsKept { get; set; }

    /// <param name="tint">The picture as it shows, perhaps in other colours.</param>
    public void Show(BitmapData tint, PictureBitmap picture)
    {
        if (bitmap.bitmapData == tint) return;
        bitmap.bitmapData = tint;
        bitmap.SetMatrixFromScript(Spanning(tint, picture));
    }

    /// <summary>Lays a copy of a picture out in the size of its file, around the origin.</summary>
    public static Matrix Spanning(BitmapData copy, PictureBitmap picture) => new((double)picture.FullWidth / copy.W, 0, 0,
        (double)picture.FullHeight / copy.H, -picture.FullWidth / 2.0, -picture.FullHeight / 2.0);

    public void Place(in Mat m)
    {
        if (m == placed) return;
        placed = m;
        SetMatrixFromScript(new Matrix(m.a, m.b, m.c, m.d, m.x, m.y));
    }
}
