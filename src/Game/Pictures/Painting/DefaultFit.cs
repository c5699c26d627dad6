namespace Plumiver.Game;

/// <summary>Where a picture lies, and how large, when it comes to a place for the first time.</summary>
sealed class DefaultFit(CustomiseScreen screen) : Feature(screen)
{
    const string CoversStage = "viewport-v17", OnCheeks = "cheeks-visible-v1";
    const double StageWidth = 850, StageHeight = 500;

    /// <summary>A part that is larger than this has stray art, and no size to go by.</summary>
    const double LargestPart = 1200;

    /// <summary>The fit of a picture; one that has none yet gets it here, and keeps it.</summary>
    public BaseFit Settle(Placement placed, PictureCategory category, DisplayObject target, PictureBitmap picture)
    {
        bool isBackground = category == PictureCategory.Background;
        if (category == PictureCategory.Blush) MigrateBlush(placed);

        var fit = placed.Fit;
        if (fit.IsSet && (!isBackground || placed.Space == CoversStage)) return fit;

        if (isBackground)
        {
            fit = new(Math.Max(StageWidth / picture.FullWidth, StageHeight / picture.FullHeight), StageWidth / 2, StageHeight / 2);
            placed.Space = CoversStage;
        }
        else fit = InDefaultBox(category, target, picture) ?? Inside(BoxOfPart(category, target), new(0, 0, picture.FullWidth, picture.FullHeight), picture);

        placed.Fit = fit;
        game.Pictures.FitsChanged = true;
        return fit;
    }

    /// <summary>Blush from before it had a box of its own moves there, unless the player has fitted it.</summary>
    void MigrateBlush(Placement placed)
    {
        if (placed.Space == OnCheeks) return;
        if (placed.Adjustment.IsNeutral) placed.Fit = placed.Fit with { Scale = 0 };
        placed.Space = OnCheeks;
        game.Pictures.FitsChanged = true;
    }

    static Rectangle BoxOfPart(PictureCategory category, DisplayObject target)
    {
        var box = target.getBounds(target);
        bool usable = category != PictureCategory.Eyebrows && box is { width: > 1 and <= LargestPart, height: > 1 and <= LargestPart };
        double side = category.FallbackSide;
        return usable ? box : new(-side / 2, -side / 2, side, side);
    }

    /// <summary>Has an area of the picture fill the box in one direction, middle on middle.</summary>
    static BaseFit Inside(Rectangle box, Rectangle area, PictureBitmap picture)
    {
        double scale = Math.Min(box.width / area.width, box.height / area.height);
        return new(scale,
            box.x + box.width / 2 - scale * (area.x + area.width / 2 - picture.FullWidth / 2.0),
            box.y + box.height / 2 - scale * (area.y + area.height / 2 - picture.FullHeight / 2.0));
    }

    // ---- the small things on a head ----

    [Names("gfiSized")] public bool IsSized(int cat) => PictureCategory.Of(cat)?.DefaultBox != null;

    /// <summary>In the coordinates of the target; null for a category without a box.</summary>
    [Names("gfiBox")]
    public Rectangle? BoxOf(int cat, DisplayObject? target)
    {
        var category = PictureCategory.Of(cat);
        if (category != PictureCategory.Accessory || target?.Parent.Find("glasses") is not { } glasses)
            return category?.DefaultBox?.ToRectangle();

        // an accessory covers the eyes as glasses do
        var across = Mat.Mul(target.LocalMat.Inverse(), glasses.LocalMat);
        var box = PictureCategory.Glasses.DefaultBox!.Value;
        var (x0, y0) = across.Apply((float)box.X, (float)box.Y);
        var (x1, y1) = across.Apply((float)(box.X + box.Width), (float)(box.Y + box.Height));
        return new(Math.Min(x0, x1), Math.Min(y0, y1), Math.Abs(x1 - x0), Math.Abs(y1 - y0));
    }

    BaseFit? InDefaultBox(PictureCategory? category, DisplayObject target, PictureBitmap picture) =>
        BoxOf(category?.Number ?? 0, target) is { } box ? Inside(box, picture.Painted, picture) : null;

    /// <summary>
    /// Lays the thumbnail of such a picture out in a picker's cell like the built-in items beside it: what is visible of it
    /// fills the room. False for other categories.
    /// </summary>
    [Names("gfiThumb")]
    public bool LayOutThumbnail(MovieClip cell, Bitmap shown, BitmapData thumbnail, string id, int cat)
    {
        if (!IsSized(cat)) return false;

        var room = PictureCells.PictureRoom(cell.getChildAt(0).getBounds(cell));
        var picture = game.Pictures.Decoded.ThumbnailOf(id) ?? PictureBitmap.Of(thumbnail);
        var fit = Inside(room, picture.Painted, picture);
        var placed = PictureSprite.Spanning(thumbnail, picture);
        placed.scale(fit.Scale, fit.Scale);
        placed.translate(fit.CentreX, fit.CentreY);
        shown.SetMatrixFromScript(placed);

        // a wide transparent margin must not take the presses of the neighbours
        var mask = new Shape();
        PanelParts.Plate(mask.graphics, room, 0, Rgb.Black);
        shown.mask = cell.addChild(mask);
        return true;
    }
}
