namespace Plumiver.Game;

/// <summary>The colours in which a picture shows: its own, those of the item that it stands in for, or those that the player gave it.</summary>
sealed class PictureColours(CustomiseScreen screen) : Feature(screen)
{
    const int MostThumbnails = 60;

    // by category and attach point
    static readonly ItemSwatch?[][] swatches =
        Array.ConvertAll(PictureCategory.All, category => Array.ConvertAll(category.Points, point => ItemSwatch.Of(category, point.Index)));

    PictureLibrary library => game.Pictures;

    /// <summary>Null for what has no item to take colours from: backgrounds, props and blush.</summary>
    public static ItemSwatch? SwatchOf(int category, int attach) =>
        PictureCategory.Of(category) == null ? null : swatches[category - 1][Math.Clamp(attach, 0, swatches[category - 1].Length - 1)];

    public ItemColours? ColoursOf(int category, int slot, int attach) => SwatchOf(category, attach)?.Read(game, slot);

    /// <summary>The bitmap to draw for a placed picture; null while the picture is on its way.</summary>
    /// <param name="slot">Whose colours it takes; 0 for the chosen character.</param>
    [Names("gpaTint")]
    public BitmapData? Tinted(Placement placed, int slot = 0, int attach = 0)
    {
        string id = placed.Id;
        if (library.Decoded.Image(id) is not { } bitmap) return null;

        int category = placed.Category is not 0 and var own ? own : library.Find(id)?.Category ?? 0;
        var colours = ColoursOf(category, slot == 0 ? Slot : slot, attach);
        var style = placed.Style;
        if (style.Settle(colours)) library.FitsChanged = true;

        var tint = library.Tints.Of(placed);
        var anchors = style.Follows(colours) ? AnchorsOf(id) : null;
        return tint.Update(bitmap, style.Recipe(colours, anchors, tint.Wanted), HandedOver.MixTables);
    }

    /// <summary>The three colours that describe a picture; they are found once, and saved. Null while it is on its way.</summary>
    [Names("gpaAnchors")]
    public AsArray? AnchorList(string id)
    {
        if (library.Find(id) is not { } asset) return null;
        if (asset.Anchors == null && library.Decoded.ThumbnailOf(id) is { } thumbnail)
        {
            asset.Anchors = Anchors.Among(thumbnail.Colours).ToArray();
            library.FitsChanged = true;
        }
        return asset.Anchors;
    }

    public Anchors? AnchorsOf(string id) => Anchors.From(AnchorList(id));

    // ---- rules ----

    ColourRule[] DefaultRules(Placement placed) => ColourRule.Defaults(library.Decoded.ThumbnailOf(placed.Id)?.Colours);

    /// <summary>A picture gets its rules when they are first looked at.</summary>
    [Names("gpaColorRules")]
    public AsArray Rules(Placement placed)
    {
        var style = placed.Style;
        if (style.StoredRules is { Count: >= 3 } stored) return stored;

        // the rules of a picture that is still on its way would be black for good
        if (library.Decoded.ThumbnailOf(placed.Id) == null) return ColourRule.ToArray(DefaultRules(placed));
        style.Rules = DefaultRules(placed);
        return style.StoredRules!;
    }

    // ---- thumbnails ----

    sealed class Thumbnail(PictureBitmap source, Anchors anchors, ItemColours colours, BitmapData shown) : AsObject
    {
        public BitmapData Shown => shown;
        public bool IsOf(BitmapData picture, Anchors its, ItemColours item) => source == picture && anchors == its && colours == item;
    }

    /// <summary>A picture as it would look on an item of these colours, small enough for a picker.</summary>
    public BitmapData? ThumbnailOf(string id, ItemColours? item)
    {
        var bitmap = library.Decoded.ThumbnailOf(id);
        bool keepsColours = PictureCategory.Of(library.Find(id)?.Category ?? 0) is { KeepsColours: true };
        if (bitmap == null || keepsColours || item is not { } colours || AnchorsOf(id) is not { } anchors) return bitmap;
        if (library.Thumbnails[id].Is(out Thumbnail? known) && known.IsOf(bitmap, anchors, colours)) return known.Shown;

        var shown = TintCache.Wrap(new ItemRecolouring(anchors, colours).Apply(bitmap.Pixels, HandedOver.MixTables), bitmap);
        library.Thumbnails[id] = new Thumbnail(bitmap, anchors, colours, shown);
        return shown;
    }

    [Names("gpaTrimThumbs")]
    public void TrimThumbnails()
    {
        if (library.Thumbnails.MemberKeys().Count > MostThumbnails) library.Thumbnails = new();
    }
}
