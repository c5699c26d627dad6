using System.Runtime.InteropServices;

namespace Plumiver.Game;

/// <summary>
/// The library's pictures in the game's own pickers: they follow the built-in items, and a "+" follows them. The grid lays
/// cells of its own over the picker's, and turns the pages in its place.
/// </summary>
sealed class PictureGrid(CustomiseScreen screen, EditedPlace place, PanelWindow window, PictureColours colours, PictureCells cells)
    : Feature(screen)
{
    const string LayerName = "gchPNGNativeGrid";

    /// <summary>What loads in the background and is kept as a thumbnail, beside the cells.</summary>
    static readonly string[] previews = ["allbgs", .. Names.Expand("prop{1..16}")];

    /// <summary>What belongs to the built-in backgrounds and props of a page.</summary>
    static readonly string[] builtInArt = [.. previews, "poseselect", .. Names.Expand("{lockx,poseon}{1..16}")];

    /// <summary>The picker that carries the grid, and the grid's cells in it.</summary>
    public MovieClip? gpaGridHost;
    public Sprite? gpaGridLayer;

    /// <summary>What the grid was made for: the category, the group of props, and the picker's own page.</summary>
    public int gpaGridCat, gpaGridGroup, gpaGridNativePage;

    /// <summary>The page as the player counts it.</summary>
    public int gpaGridPage = 1;

    /// <summary>The page that the cells were made for, as the picker says it; empty to have them made anew.</summary>
    public string gpaGridSignature = "";

    /// <summary>A picture to whose page the grid is to turn.</summary>
    public string gpaGridFocus = "";

    public readonly Covers gpaGridHidden = new();

    // filled anew in every step
    readonly List<PictureAsset> pictures = [];
    readonly List<CellContent> wanted = [], built = [];
    int builtTotal;

    bool releaseCatalogPressBlocked;

    PictureLibrary library => game.Pictures;
    PictureCategory Category => place.Category ?? PictureCategory.All[0];
    PickerPages Pages => PickerPages.Of(Category, gpaGridGroup, game.maxamount.Int);

    /// <summary>Keeps the grid in a picker like the library; without an open picker there is none.</summary>
    public void gpaGridSync(MovieClip? picker)
    {
        if (picker is not { currentFrame: > Panel.Closed })
        {
            gpaGridClear();
            return;
        }

        int group = Category.IsProp ? (picker.Find("petpage") as MovieClip)?.currentFrame ?? 0 : 0;
        if (picker != gpaGridHost || place.gpaCat != gpaGridCat || group != gpaGridGroup) Adopt(picker, group);
        gpaGridForgetCells(picker, gpaGridCurrentNative());
        library.ListAssets(Category, pictures);

        int focused = gpaGridFocus == "" ? -1 : pictures.FindIndex(IsFocused);
        gpaGridFocus = "";
        if (focused >= 0) gpaGridGo(Pages.PageOf(focused));
        else if (gpaGridPage > Pages.Total(pictures.Count)) gpaGridGo(Pages.Total(pictures.Count));
        else Show(picker, Pages);
    }

    bool IsFocused(PictureAsset picture) => picture.Id == gpaGridFocus;

    void Adopt(MovieClip picker, int group)
    {
        gpaGridClear();
        gpaGridHost = picker;
        gpaGridCat = place.gpaCat;
        gpaGridGroup = group;
        gpaGridNativePage = 0;

        picker.DeferArt = false;
        foreach (string name in previews.Concat(Pages.CellNames))
            if (picker.Find(name) is { } cell) cell.DeferArt = cell.ThumbCache = true;
        if (picker.Find("itemon") is DisplayObjectContainer mark) mark.mouseEnabled = mark.mouseChildren = false;
    }

    /// <summary>Follows a picker that has turned to another page by itself.</summary>
    public void gpaGridForgetCells(MovieClip picker, int nativePage)
    {
        if (picker != gpaGridHost || nativePage == gpaGridNativePage) return;
        gpaGridNativePage = nativePage;
        gpaGridPage = Pages.Logical(nativePage);
        gpaGridSignature = "";
    }

    void Show(MovieClip picker, PickerPages pages)
    {
        var worn = place.gpaAssignment();
        var itemColours = colours.ColoursOf(place.gpaCat, Slot, place.gpaAttach);
        bool beyondBuiltIn = gpaGridPage > pages.NativePages;

        wanted.Clear();
        picker.PreviewPending = false;
        for (int i = 0; i < pages.Capacity; i++)
        {
            int index = pages.PictureIn(gpaGridPage, i);
            if (index < 0 || picker.Find(pages.CellNames[i]) is not MovieClip cell) continue;

            gpaGridHide(cell);
            if (index == pictures.Count) wanted.Add(new(cell));
            if (index >= pictures.Count) continue;

            string id = pictures[index].Id;
            bool isWorn = worn?.Id == id;
            var bitmap = isWorn ? colours.gpaTint(worn!.Value, 0, place.gpaAttach) : colours.ThumbnailOf(id, itemColours);
            picker.PreviewPending |= bitmap == null && !library.Decoded.IsBroken(id);
            wanted.Add(new(cell, pictures[index], bitmap, isWorn));
        }

        if (beyondBuiltIn && Category.IsScene)
            foreach (string name in builtInArt) gpaGridHide(picker.Find(name));
        if (worn != null) gpaGridHide(picker.Find("itemon"));
        gpaGridHidden.EndRound();

        int total = pages.Total(pictures.Count);
        if (gpaGridSignature == "" || total != builtTotal || !IsBuilt()) Build(picker, total);
        gpaGridLayer!.visible = !window.IsOpen;
        (picker.Find("pagex") as TextField)?.text = gpaGridSignature;
    }

    bool IsBuilt() => CollectionsMarshal.AsSpan(built).SequenceEqual(CollectionsMarshal.AsSpan(wanted));

    void Build(MovieClip picker, int total)
    {
        gpaGridSignature = $"{gpaGridPage}/{total}";
        builtTotal = total;
        built.Clear();
        built.AddRange(wanted);
        colours.gpaTrimThumbs();

        gpaGridLayer?.Parent?.removeChild(gpaGridLayer);
        gpaGridLayer = new() { name = LayerName };
        picker.addChild(gpaGridLayer);
        foreach (var content in wanted) cells.Add(gpaGridLayer, Category, content);
    }

    public void gpaGridClear()
    {
        if (gpaGridHost == null) return;

        // the lowered shelf goes on without the grid, and counts its own pages again
        if (gpaGridHost is PropsPicker { currentFrame: PropsPicker.Lowered, Parent: not null } props) props.ShowPage(props.proppage.Int);

        gpaGridHost.PreviewPending = false;
        gpaGridRestore();
        gpaGridLayer?.Parent?.removeChild(gpaGridLayer);
        gpaGridHost = null;
        gpaGridLayer = null;
        gpaGridCat = 0;
        gpaGridSignature = "";
        built.Clear();
        wanted.Clear();
    }

    public void gpaGridHide(DisplayObject? node) => gpaGridHidden.Hide(node);
    public void gpaGridRestore() => gpaGridHidden.LiftAll();

    // ---- pages ----

    /// <summary>Pages go round. Beyond its own, the picker stays on the last of them.</summary>
    public void gpaGridGo(int page)
    {
        if (gpaGridHost is not { } picker) return;

        // until the new page has been drawn, a press would meet what the player can't see yet
        Stage.CatalogPending = Stage.Dirty = true;
        game.FindStage()?.focus = null;

        var pages = Pages;
        gpaGridPage = Screen.Wrap(page, pages.Total(library.CountOf(Category))).Int;
        TurnPicker(picker, pages.Native(Math.Min(gpaGridPage, pages.NativePages)));
        gpaGridNativePage = gpaGridCurrentNative();
        gpaGridSignature = "";
        gpaGridSync(picker);
    }

    void TurnPicker(MovieClip picker, int nativePage)
    {
        if (picker is ItemPicker items) items.ShowPage(nativePage);
        else if (picker is BackgroundPicker backgrounds) backgrounds.ShowPage(nativePage);
        else if (picker is PropsPicker props) props.ShowPage(nativePage);
    }

    public int gpaGridCurrentNative() => gpaGridHost switch
    {
        BackgroundPicker backgrounds => backgrounds.bgpage.Int,
        PropsPicker props => props.proppage.Int,
        _ => game.opencustompageon.Int,
    };

    public AsArray gpaGridList() => [.. library.AssetsOf(Category)];
    public int gpaGridBasePages() => Pages.NativePages;
    public int gpaGridBaseCount() => Pages.NativeItems;
    public int gpaGridCapacity() => Pages.Capacity;
    public int gpaGridLogical(int nativePage) => Pages.Logical(nativePage);
    public int gpaGridNative(int page) => Pages.Native(page);

    // ---- presses ----

    /// <summary>Sees every press, release and click before the picker does.</summary>
    public void gpaGridClick(MouseEvent pointer)
    {
        if (gpaGridHost is not { } picker || window.IsOpen) return;

        bool isPress = pointer.type == MouseEvent.MOUSE_DOWN;
        if (isPress) releaseCatalogPressBlocked = false;

        var child = pointer.target as DisplayObject;
        while (child != null && child.Parent != picker) child = child.Parent;
        if (child?.OwnName is not { } name) return;

        int cell = Array.IndexOf(Pages.CellNames, name);
        if (name is "leftbt" or "rightbt")
        {
            pointer.stopImmediatePropagation();
            if (!isPress) return;
            game.PlayClick(dialog: Category.IsScene);
            gpaGridGo(gpaGridPage + (name == "leftbt" ? -1 : 1));
        }
        else if ((cell >= 0 || child == gpaGridLayer) && (Stage.CatalogPending || releaseCatalogPressBlocked))
        {
            // its release and its click are refused with it
            releaseCatalogPressBlocked |= isPress;
            pointer.stopImmediatePropagation();
        }
        else if (isPress && cell >= 0 && Category.Part != null && library.TakeOffAll(place.gpaContext))
        {
            // the picker goes on to choose its item, which may be the very one beneath the pictures
            library.gpaPersist();
        }
    }

    /// <summary>Has the item picker show the character's colours as they are now.</summary>
    public void ReleaseRefreshCatalogColours()
    {
        if (gpaGridHost is not ItemPicker { currentFrame: > Panel.Closed }) return;
        gpaGridSignature = "";
        game.Items.opencustomgo();
    }
}
