namespace Plumiver.Game;

/// <summary>The row of a part that wears a picture: it shows the picture in place of its preview, and says what file that was.</summary>
sealed class PictureRows(CustomiseScreen screen, PictureColours colours) : Feature(screen)
{
    const double RoomWidth = 70, RoomHeight = 58;

    sealed class RowPicture(Sprite sprite, BitmapData tint, Adjustment look, string label) : AsObject
    {
        public Sprite Sprite => sprite;
        public string Label => label;
        public bool Shows(BitmapData wanted, Adjustment wantedLook) => tint == wanted && look == wantedLook;
    }

    readonly Covers covers = new();

    /// <summary>By the number of its category, what each such row shows.</summary>
    [Names("gpzThumbs")] public readonly Dictionary Thumbnails = new();

    /// <summary>Whether the row's label is taken, so that the tab must leave it alone.</summary>
    public bool ShowsPicture(PartCategory part) =>
        Thumbnails.Has(part.Number) && game.Pictures.At(Slot, PictureCategory.Of(part.Number)!.Points[0]) != null;

    [Names("gpzMenus")]
    public void Refresh()
    {
        if (game.mapx != Map.Home || game.custombox is not { } box) return;

        foreach (var category in PictureCategory.OnFigure)
            if (category.Part is { } part) Refresh(box, category, part);
        covers.EndRound();
    }

    void Refresh(MovieClip box, PictureCategory category, PartCategory part)
    {
        var shown = Thumbnails.Lookup(part.Number).As<RowPicture>();
        if (box.Find(part.PreviewClip) is not DisplayObjectContainer preview
            || game.Pictures.At(Slot, category.Points[0]) is not { } placed || colours.Tinted(placed) is not { } tint)
        {
            shown?.Sprite.Parent?.removeChild(shown.Sprite);
            Thumbnails.Remove(part.Number);
            return;
        }

        // stretched, turned and mirrored as on the character, but as large as the room allows
        var look = placed.Adjustment with { X = 0, Y = 0, Size = 100 };
        if (shown?.Sprite.Parent != preview || !shown.Shows(tint, look))
        {
            shown?.Sprite.Parent?.removeChild(shown.Sprite);
            string format = game.Pictures.Find(placed.Id)?.Format ?? "PNG";
            Thumbnails.Store(part.Number, shown = new(AddThumbnail(preview, tint, look), tint, look, $"{category.Name} · {format}"));
        }

        HideBuiltIn(preview, shown.Sprite);
        (box.Find(part.TextField) as TextField)?.text = shown.Label;
    }

    static Sprite AddThumbnail(DisplayObjectContainer preview, BitmapData tint, Adjustment look)
    {
        var sprite = new Sprite { mouseEnabled = false, mouseChildren = false };
        sprite.addChild(new Bitmap(tint, "auto", smoothing: true) { x = -tint.W / 2.0, y = -tint.H / 2.0 });
        preview.addChild(sprite);

        var m = look.Around((0, 0));
        var turned = new Matrix(m.a, m.b, m.c, m.d);
        sprite.SetMatrixFromScript(turned);
        var bounds = sprite.getBounds(preview);
        double scale = Math.Min(RoomWidth / Math.Max(1, bounds.width), RoomHeight / Math.Max(1, bounds.height));

        // some rows have squeezed their preview to make room for chips
        double least = Math.Min(preview.scaleX, preview.scaleY);
        turned.scale(scale * least / preview.scaleX, scale * least / preview.scaleY);
        sprite.SetMatrixFromScript(turned);
        return sprite;
    }

    /// <summary>The lowest child is the row's backdrop, and stays; the sign for "none" is a plain shape too, and must not.</summary>
    void HideBuiltIn(DisplayObjectContainer preview, DisplayObject keep)
    {
        for (int i = 0; i < preview.numChildren; i++)
        {
            var child = preview.getChildAt(i);
            if (child != keep && !(i == 0 && child is Shape)) covers.Hide(child);
        }
    }
}
