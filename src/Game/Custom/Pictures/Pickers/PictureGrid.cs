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
    [Names("gpaGridHost")] public MovieClip? Host;
    [Names("gpaGridLayer")] public Sprite? Layer;

    /// <summary>What the grid was made for: the category, the group of props, and the picker's own page.</summary>
    [Names("gpaGridCat")] public int CategoryNumber;
    [Names("gpaGridGroup")] public int Group;
    [Names("gpaGridNativePage")] public int NativePage;

    /// <summary>The page as the player counts it.</summary>
    [Names("gpaGridPage")] public int Page = 1;

    /// <summary>The page that the cells were made for, as the picker says it; empty to have them made anew.</summary>
    [Names("gpaGridSignature")] public string Signature = "";

    /// <summary>A picture to whose page the grid is to turn.</summary>
    [Names("gpaGridFocus")] public string Focus = "";

    [Names("gpaGridHidden")] public readonly Covers Hidden = new();

    // filled anew in every step
    readonly List<PictureAsset> pictures = [];
    readonly List<CellContent> wanted = [], built = [];
    int builtTotal;

    [Names("releaseCatalogPressBlocked")] bool isPressBlocked;

    PictureLibrary library => game.Pictures;
    PictureCategory Category => place.Category ?? PictureCategory.All[0];
    PickerPages Pages => PickerPages.Of(Category, Group, game.maxamount.Int);

    /// <summary>Keeps the grid in a picker like the library; without an open picker there is none.</summary>
    [Names("gpaGridSync")]
    public void Follow(MovieClip? picker)
    {
        if (picker is not { currentFrame: > Panel.Closed })
        {
            Clear();
            return;
        }

        int group = Category.IsProp ? (picker as PropsPicker)?.petpage?.currentFrame ?? 0 : 0;
        if (picker != Host || place.CategoryNumber != CategoryNumber || group != Group) Adopt(picker, group);
        ForgetCells(picker, CurrentNativePage());
        library.ListAssets(Category, pictures);

        int focused = Focus == "" ? -1 : pictures.FindIndex(IsFocused);
        Focus = "";
        if (focused >= 0) Go(Pages.PageOf(focused));
        else if (Page > Pages.Total(pictures.Count)) Go(Pages.Total(pictures.Count));
        else Show(picker, Pages);
    }

    bool IsFocused(PictureAsset picture) => picture.Id == Focus;

    void Adopt(MovieClip picker, int group)
    {
        Clear();
        Host = picker;
        CategoryNumber = place.CategoryNumber;
        Group = group;
        NativePage = 0;

        picker.DeferArt = false;
        foreach (string name in previews.Concat(Pages.CellNames))
            if (picker.Find(name) is { } cell) cell.DeferArt = cell.ThumbCache = true;
        if (picker.Find("itemon") is DisplayObjectContainer mark) mark.mouseEnabled = mark.mouseChildren = false;
    }

    /// <summary>Follows a picker that has turned to another page by itself.</summary>
    [Names("gpaGridForgetCells")]
    public void ForgetCells(MovieClip picker, int nativePage)
    {
        if (picker != Host || nativePage == NativePage) return;
        NativePage = nativePage;
        Page = Pages.Logical(nativePage);
        Signature = "";
    }

    void Show(MovieClip picker, PickerPages pages)
    {
        var worn = place.Assignment();
        var itemColours = colours.ColoursOf(place.CategoryNumber, Slot, place.Attach);
        bool beyondBuiltIn = Page > pages.NativePages;

        wanted.Clear();
        picker.PreviewPending = false;
        for (int i = 0; i < pages.Capacity; i++)
        {
            int index = pages.PictureIn(Page, i);
            if (index < 0 || picker.Find(pages.CellNames[i]) is not MovieClip cell) continue;

            Hide(cell);
            if (index == pictures.Count) wanted.Add(new(cell));
            if (index >= pictures.Count) continue;

            string id = pictures[index].Id;
            bool isWorn = worn?.Id == id;
            var bitmap = isWorn ? colours.Tinted(worn!.Value, 0, place.Attach) : colours.ThumbnailOf(id, itemColours);
            picker.PreviewPending |= bitmap == null && !library.Decoded.IsBroken(id);
            wanted.Add(new(cell, pictures[index], bitmap, isWorn));
        }

        if (beyondBuiltIn && Category.IsScene)
            foreach (string name in builtInArt) Hide(picker.Find(name));
        if (worn != null) Hide(picker.Find("itemon"));
        Hidden.EndRound();

        int total = pages.Total(pictures.Count);
        if (Signature == "" || total != builtTotal || !IsBuilt()) Build(picker, total);
        Layer!.visible = !window.IsOpen;
        (picker.Find("pagex") as TextField)?.text = Signature;
    }

    bool IsBuilt() => CollectionsMarshal.AsSpan(built).SequenceEqual(CollectionsMarshal.AsSpan(wanted));

    void Build(MovieClip picker, int total)
    {
        Signature = $"{Page}/{total}";
        builtTotal = total;
        built.Clear();
        built.AddRange(wanted);
        colours.TrimThumbnails();

        Layer?.Parent?.removeChild(Layer);
        Layer = new() { name = LayerName };
        picker.addChild(Layer);
        foreach (var content in wanted) cells.Add(Layer, Category, content);
    }

    [Names("gpaGridClear")]
    public void Clear()
    {
        if (Host == null) return;

        // the lowered shelf goes on without the grid, and counts its own pages again
        if (Host is PropsPicker { currentFrame: PropsPicker.Lowered, Parent: not null } props) props.ShowPage(props.proppage.Int);

        Host.PreviewPending = false;
        Restore();
        Layer?.Parent?.removeChild(Layer);
        Host = null;
        Layer = null;
        CategoryNumber = 0;
        Signature = "";
        built.Clear();
        wanted.Clear();
    }

    [Names("gpaGridHide")] public void Hide(DisplayObject? node) => Hidden.Hide(node);
    [Names("gpaGridRestore")] public void Restore() => Hidden.LiftAll();

    // ---- pages ----

    /// <summary>Pages go round. Beyond its own, the picker stays on the last of them.</summary>
    [Names("gpaGridGo")]
    public void Go(int page)
    {
        if (Host is not { } picker) return;

        // until the new page has been drawn, a press would meet what the player can't see yet
        Stage.CatalogPending = Stage.Dirty = true;
        game.FindStage()?.focus = null;

        var pages = Pages;
        Page = Screen.Wrap(page, pages.Total(library.CountOf(Category))).Int;
        TurnPicker(picker, pages.Native(Math.Min(Page, pages.NativePages)));
        NativePage = CurrentNativePage();
        Signature = "";
        Follow(picker);
    }

    void TurnPicker(MovieClip picker, int nativePage)
    {
        if (picker is ItemPicker items) items.ShowPage(nativePage);
        else if (picker is BackgroundPicker backgrounds) backgrounds.ShowPage(nativePage);
        else if (picker is PropsPicker props) props.ShowPage(nativePage);
    }

    [Names("gpaGridCurrentNative")]
    public int CurrentNativePage() => Host switch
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
    [Names("gpaGridClick")]
    public void HearPointer(MouseEvent pointer)
    {
        if (Host is not { } picker || window.IsOpen) return;

        bool isPress = pointer.type == MouseEvent.MOUSE_DOWN;
        if (isPress) isPressBlocked = false;

        var child = pointer.target as DisplayObject;
        while (child != null && child.Parent != picker) child = child.Parent;
        if (child?.OwnName is not { } name) return;

        int cell = Array.IndexOf(Pages.CellNames, name);
        if (name is "leftbt" or "rightbt")
        {
            pointer.stopImmediatePropagation();
            if (!isPress) return;
            game.PlayClick(dialog: Category.IsScene);
            Go(Page + (name == "leftbt" ? -1 : 1));
        }
        else if ((cell >= 0 || child == Layer) && (Stage.CatalogPending || isPressBlocked))
        {
            // its release and its click are refused with it
            isPressBlocked |= isPress;
            pointer.stopImmediatePropagation();
        }
        else if (isPress && cell >= 0 && Category.Part != null && library.TakeOffAll(place.Context))
        {
            // the picker goes on to choose its item, which may be the very one beneath the pictures
            library.Save();
        }
    }

    /// <summary>Has the item picker show the character's colours as they are now.</summary>
    [Hidden, Names("ReleaseRefreshCatalogColours")]
    public void RefreshColours()
    {
        if (Host is not ItemPicker { currentFrame: > Panel.Closed }) return;
        Signature = "";
        game.Items.opencustomgo();
    }
}
