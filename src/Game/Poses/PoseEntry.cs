namespace Plumiver.Game;

/// <summary>Own poses on the body tab: the card that leads to editor and catalog, and the small figure that shows the character's.</summary>
/// <param name="openEditor">The editor needs this class in turn.</param>
sealed class PoseEntry(CustomiseScreen screen, PoseWidgets widgets, PoseCatalog catalog, PosePainter painter, Overlays overlays,
    Action openEditor) : Feature(screen)
{
    const int BodyFrame = 7;

    [Names("gpeEntry")] public Sprite? Entry;
    [Names("gpeEntryHost")] public MovieClip? EntryHost;

    /// <summary>Stands in for the number of the stance while the character has a pose of its own.</summary>
    [Names("gpeBodyCaption")] public TextField? Caption;

    /// <summary>The customisation screen while its body tab is open.</summary>
    public CustomiseScreen? BodyTab => game.mapx == Map.Home && game.custombox is CustomiseScreen { currentFrame: BodyFrame } box ? box : null;

    public void Show(bool editing)
    {
        if (BodyTab is not { } tab)
        {
            Entry?.visible = false;
            return;
        }
        if (Entry == null || EntryHost != tab) Make(tab);
        HideReplaced(tab);
        KeepBelowPicker(tab);

        // the open picker hides what lies under it; what it shows again on closing may be out of date
        if (Panel.IsOpen(tab.posesgo)) return;
        overlays.CoverUnderPoses();
        Entry!.visible = !editing;
        if (editing) return;

        var pose = catalog.Assigned(Slot);
        painter.Apply(Mannequin.In(tab.posex), pose);
        Caption!.visible = pose != null;
        tab.stancetxt?.visible = pose == null;
    }

    [Names("gpeMakeEntry")]
    public void Make(MovieClip host)
    {
        Remove();
        EntryHost = host;
        var corner = host.globalToLocal(game.localToGlobal(new(632, 303)));
        var card = Entry = new() { name = "gpeBodyEntry", x = corner.x, y = corner.y };
        PoseWidgets.Card(card.graphics, 0, 0, 207, 113);
        widgets.Text(card, "Свои позы", 9, 9, 189, 24, 13);
        widgets.Text(card, "Создание и сохранение поз", 9, 27, 190, 19, 11);
        widgets.Button(card, "editor", "Создать / править", 7, 47, 193, 28, openEditor);
        widgets.Button(card, "catalog", "Каталог Poses", 7, 78, 193, 28, () => OpenCatalog());
        Caption = widgets.Text(card, "Своя поза", -206, 9, 97, 26, 13);
        Caption.visible = false;
        host.addChild(card);
    }

    // the card stands in their place
    static void HideReplaced(CustomiseScreen tab)
    {
        foreach (var button in (ReadOnlySpan<MovieClip>)[tab.colorpresetsbt, tab.allrandombt, tab.allrandombt2, tab.randomallbt])
            button.visible = button.mouseEnabled = false;
    }

    void KeepBelowPicker(CustomiseScreen tab)
    {
        if (tab.posesgo is not { } picker) return;
        int own = tab.getChildIndex(Entry!), above = tab.getChildIndex(picker);
        if (own > above || own < tab.getChildIndex(tab.stancebt)) tab.setChildIndex(Entry!, own < above ? above - 1 : above);
    }

    /// <summary>Opens the picker on the own poses: on the page of the one with this id, or else on their first.</summary>
    [Names("gpeCatalog")]
    public void OpenCatalog(string id = "")
    {
        if (BodyTab is not { } tab) return;
        game.pagepose = catalog.Count() == 0 ? 1 : PosePages.PageOf(Math.Max(0, catalog.IndexOf(id)));
        tab.Features.BodyTab.stancebtx(new("mouseDown"));
    }

    public void Remove()
    {
        Entry?.Parent?.removeChild(Entry);
        Entry = null;
        EntryHost = null;
    }
}
