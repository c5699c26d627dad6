namespace Plumiver.Game;

/// <summary>What stands in place of one of a picker's cells.</summary>
/// <param name="Picture">Null for the cell that imports.</param>
/// <param name="Bitmap">Null while the picture is on its way.</param>
readonly record struct CellContent(MovieClip Native, PictureAsset? Picture = null, BitmapData? Bitmap = null, bool IsWorn = false);

/// <summary>Makes the cells of the <see cref="PictureGrid"/>.</summary>
sealed class PictureCells(CustomiseScreen screen, PanelParts parts, DefaultFit defaults) : Feature(screen)
{
    const double Margin = 7, MarkBottom = 20;

    const string CellPrefix = PictureSprite.Prefix + "grid_";

    // the theme leaves these cells alone, so they are drawn in the colours that the player sees
    const uint Card = 0xFFF9FA, CardFoot = 0xFFEEF7, Rim = 0xE7B6E2, Accent = 0xDF4F89;

    public void Add(Sprite layer, PictureCategory category, CellContent content)
    {
        var (cell, room) = category.IsScene ? PlainCell(content.Native) : EmptyCopy(content.Native, category);
        if (content.Picture is { } picture) ShowPicture(cell, room, picture, content);
        else FitImportCell(cell, room);

        cell.mouseChildren = false;
        cell.DeferArt = cell.ThumbCache = true;
        layer.addChild(cell);
    }

    /// <summary>Another cell of the item picker, with nothing in it but its frame.</summary>
    static (MovieClip Cell, Rectangle Room) EmptyCopy(MovieClip native, PictureCategory category)
    {
        var cell = Global.getDefinitionByName(Global.getQualifiedClassName(native)).Create().As<MovieClip>()!;
        cell.gotoAndStop(category.Number);
        cell.SetMatrixFromScript(native.LocalMatrix());
        cell.removeChildren(1);
        return (cell, cell.getChildAt(0).getBounds(cell));
    }

    /// <summary>The cells of backgrounds and props are bare buttons over a page of previews.</summary>
    static (MovieClip Cell, Rectangle Room) PlainCell(MovieClip native)
    {
        var bounds = native.getBounds(native.Parent);
        var cell = new MovieClip { x = bounds.x, y = bounds.y };
        var g = cell.graphics;
        g.lineStyle(2, Rim);
        Ornaments.FillDown(g, 0, 0, bounds.width, bounds.height, Card, CardFoot);
        g.drawRoundRect(0, 0, bounds.width, bounds.height, 8);
        g.endFill();
        return (cell, new(0, 0, bounds.width, bounds.height));
    }

    void ShowPicture(MovieClip cell, Rectangle room, PictureAsset picture, CellContent content)
    {
        cell.name = CellPrefix + picture.Id;
        parts.Act(cell, pictures => pictures.PickInGrid(picture.Id));
        if (content.Bitmap is { } thumbnail)
        {
            var shown = PanelParts.AddCentred(cell, thumbnail, PictureRoom(room));
            defaults.LayOutThumbnail(cell, shown, thumbnail, picture.Id, picture.Category);
        }

        var format = parts.Label(cell, picture.Format, room.x + 5, room.y + 5, 32, 9);
        format.height = 15;
        format.background = true;
        format.backgroundColor = CardFoot;
        if (!content.IsWorn) return;

        var mark = new Shape { name = PictureSprite.Prefix + "selection" };
        PanelParts.Plate(mark.graphics, Inset(room, 1.5), 18, fill: null, 3, Accent);
        cell.addChild(mark);
    }

    void FitImportCell(MovieClip cell, Rectangle room)
    {
        cell.name = CellPrefix + "import";
        parts.Act(cell, pictures => pictures.Import());

        var sign = new Sprite { name = PictureSprite.Prefix + "import", mouseEnabled = false };
        PanelParts.Plate(sign.graphics, Inset(room, Margin), 14, CardFoot, 1.5, Rim);
        double reach = 0.16 * Math.Min(room.width, room.height);
        PanelParts.DrawPlus(sign.graphics, room.x + room.width / 2, room.y + room.height / 2, reach, 4, Accent);
        cell.addChild(sign);
    }

    /// <summary>Where a cell of that room shows its picture: below the mark that names the format.</summary>
    public static Rectangle PictureRoom(Rectangle room) =>
        new(room.x + Margin, room.y + MarkBottom, room.width - 2 * Margin, room.height - MarkBottom - Margin);

    static Rectangle Inset(Rectangle room, double by) => new(room.x + by, room.y + by, room.width - 2 * by, room.height - 2 * by);
}
