using System.Runtime.InteropServices;

namespace Plumiver.Game;

/// <summary>
/// The library's pictures in the game's own pickers: they follow the built-in items, and a "+" follows them. The picker
/// turns the pages; the grid tells it how many more there are, and lays cells of its own over the picker's.
/// </summary>
sealed class PictureGrid(CustomiseScreen screen, EditedPlace place, PanelWindow window, PictureColours colours, PictureCells cells)
    : Feature(screen)
{
    const string LayerName = "gchPNGNativeGrid";

    /// <summary>What loads in the background and is kept as a thumbnail, beside the cells.</summary>
    static readonly string[] previews = ["allbgs", .. Names.Expand("prop{1..16}")];

    /// <summary>What belongs to the built-in backgrounds and props of a page.</summary>
    static readonly string[] builtInArt = [.. previews, "poseselect", .. Names.Expand("{lockx,poseon}{1..16}")];

    /// <summary>The picker that carries the grid, what it was made for, and its cells.</summary>
    [Names("gpaGridHost")] public PagedPicker? Host;
    [Names("gpaGridCat")] public int CategoryNumber;
    [Names("gpaGridLayer")] public Sprite? Layer;

    /// <summary>The page that shows, as the player counts.</summary>
    [Names("gpaGridPage")] public int Page => Host?.Page ?? 1;

    /// <summary>A picture to whose page the grid is to turn.</summary>
    [Names("gpaGridFocus")] public string Focus = "";

    [Names("gpaGridHidden")] public readonly Covers Hidden = new();

    // filled anew in every step
    readonly List<PictureAsset> pictures = [];
    readonly List<CellContent> wanted = [], built = [];

    bool isPressBlocked;

    PictureLibrary library => game.Pictures;
    PictureCategory Category => place.Category ?? PictureCategory.All[0];

    /// <summary>Keeps the grid in a picker like the library; without an open picker there is none.</summary>
    [Names("gpaGridSync")]
    public void Follow(PagedPicker? picker)
    {
        if (picker is not { currentFrame: > Panel.Closed })
        {
            Clear();
            return;
        }
        if (picker != Host || place.CategoryNumber != CategoryNumber) Adopt(picker);

        library.ListAssets(Category, pictures);
        var items = picker.ItemPages;
        int onPage = picker.Cells.Length, withImport = items.Cells + pictures.Count + 1;
        picker.PicturePages = Math.Max(0, (withImport + onPage - 1) / onPage - items.Count);

        int focused = Focus == "" ? -1 : pictures.FindIndex(IsFocused);
        Focus = "";
        if (focused >= 0) picker.TurnTo((items.Cells + focused) / onPage + 1);
        else Show(picker, items);
    }

    bool IsFocused(PictureAsset picture) => picture.Id == Focus;

    /// <summary>The picker has turned to another page.</summary>
    public void FollowPage(PagedPicker picker)
    {
        if (picker == Host) Follow(picker);
    }

    void Adopt(PagedPicker picker)
    {
        Clear();
        Host = picker;
        CategoryNumber = place.CategoryNumber;

        picker.DeferArt = false;
        foreach (string name in previews.Concat(picker.Cells))
            if (picker.Find(name) is { } cell) cell.DeferArt = cell.ThumbCache = true;
        if (picker.Find("itemon") is DisplayObjectContainer mark) mark.mouseEnabled = mark.mouseChildren = false;
    }

    void Show(PagedPicker picker, ItemPages items)
    {
        var worn = place.Assignment();
        var itemColours = colours.ColoursOf(place.CategoryNumber, Slot, place.Attach);
        int page = picker.Page, onPage = picker.Cells.Length;

        wanted.Clear();
        picker.PreviewPending = false;
        for (int i = 0; i < onPage; i++)
        {
            int index = (page - 1) * onPage + i - items.Cells;
            if (index < 0 || picker.Find(picker.Cells[i]) is not MovieClip cell) continue;

            Hidden.Hide(cell);
            if (index == pictures.Count) wanted.Add(new(cell));
            if (index >= pictures.Count) continue;

            string id = pictures[index].Id;
            bool isWorn = worn?.Id == id;
            var bitmap = isWorn ? colours.Tinted(worn!.Value, 0, place.Attach) : colours.ThumbnailOf(id, itemColours);
            picker.PreviewPending |= bitmap == null && !library.Decoded.IsBroken(id);
            wanted.Add(new(cell, pictures[index], bitmap, isWorn));
        }

        if (page > items.Count && Category.IsScene)
            foreach (string name in builtInArt) Hidden.Hide(picker.Find(name));
        if (worn != null) Hidden.Hide(picker.Find("itemon"));
        Hidden.EndRound();

        if (Layer == null || !IsBuilt()) Build(picker);
        Layer!.visible = !window.IsOpen;
    }

    bool IsBuilt() => CollectionsMarshal.AsSpan(built).SequenceEqual(CollectionsMarshal.AsSpan(wanted));

    void Build(PagedPicker picker)
    {
        built.Clear();
        built.AddRange(wanted);
        colours.TrimThumbnails();

        Layer?.Parent?.removeChild(Layer);
        Layer = new() { name = LayerName };

        // the notice that the scene is full lies above all cells
        if (picker is PropsPicker props) picker.addChildAt(Layer, picker.getChildIndex(props.toomany));
        else picker.addChild(Layer);
        foreach (var content in wanted) cells.Add(Layer, Category, content);
    }

    [Names("gpaGridClear")]
    public void Clear()
    {
        if (Host == null) return;

        Host.PicturePages = 0;
        Host.PreviewPending = false;
        Hidden.LiftAll();
        Layer?.Parent?.removeChild(Layer);
        Host = null;
        Layer = null;
        CategoryNumber = 0;
        built.Clear();
        wanted.Clear();
    }

    /// <summary>
    /// Sees every press, release and click before the picker does, and refuses those on cells that the player can't see yet.
    /// </summary>
    [Names("gpaGridClick")]
    public void HearPointer(MouseEvent pointer)
    {
        if (Host is not { } picker || window.IsOpen) return;

        bool isPress = pointer.type == MouseEvent.MOUSE_DOWN;
        if (isPress) isPressBlocked = false;
        if (!Stage.CatalogPending && !isPressBlocked) return;

        var child = pointer.target as DisplayObject;
        while (child != null && child.Parent != picker) child = child.Parent;
        if (child == null || child != Layer && !picker.Cells.Contains(child.OwnName)) return;

        // its release and its click are refused with it
        isPressBlocked |= isPress;
        pointer.stopImmediatePropagation();
    }

    /// <summary>Has the item picker show the character's colours as they are now.</summary>
    public void RefreshColours()
    {
        if (Host is ItemPicker { currentFrame: > Panel.Closed }) game.Items.opencustomgo();
    }
}
