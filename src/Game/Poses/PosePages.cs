/*
 * Adds pages of the player's own poses behind the still pages of a slot picker. ShowPage tidies
 * the cells on each call and then either answers false, so that the caller shows a still page, or
 * draws the catalog's poses itself. Pick handles a tap with the same split, and Forget cleans up
 * when the picker closes. Two dictionaries keep the overlay sprites per picker, so that a redraw
 * can take the former ones away first.
 */
using static Plumiver.Game.PosePicker;

namespace Plumiver.Game;

/// <summary>The pages of own poses that follow the game's stills in the pickers of body tab and studio.</summary>
sealed class PosePages(CustomiseScreen screen, PoseWidgets widgets, PoseCatalog catalog, PosePainter painter) : Feature(screen)
{
    const string BackdropName = "gpePoseBackdrop";

    /// <summary>By picker, while it shows own poses: the layer of their names, and that of the cells that are still empty.</summary>
    [Names("gpePickLabels")] public Dictionary NameLayers = new();
    [Names("gpePickBackdrops")] public Dictionary EmptyCellLayers = new();

    public bool IsWorn(int slot) => catalog.Assigned(slot) != null;

    /// <summary>
    /// Rounds up: an empty catalog gives 0 pages, and one pose more than OnPage gives 2.
    /// </summary>
    public int Count => (catalog.Count() + OnPage - 1) / OnPage;

    /// <summary>The page that shows a place of the catalog.</summary>
    public static int PageOf(int index) => StillPages + 1 + index / OnPage;

    bool ShowsOwn(SlotPosePicker picker) => picker.ShowsStills && game.pagepose > StillPages;
    /// <summary>
    /// The inverse of PageOf. Cells count from 1 and the catalog from 0, so cell 1 of page
    /// StillPages + 1 is place 0, and cell 1 of the page after it is place OnPage. Null means an
    /// empty cell.
    /// </summary>
    Pose? InCell(int n) => catalog.At((game.pagepose.Int - StillPages - 1) * OnPage + n - 1);

    /// <summary>Draws the picker's page if it is one of own poses; otherwise readies the cells for the game's own, and answers false.</summary>
    [Names("gpePicker")]
    public bool ShowPage(SlotPosePicker picker)
    {
        picker.maxpages = StillPages + Count;
        // The catalog can shrink while a late page is remembered, so the page is pulled back to
        // the last that exists.
        if (game.pagepose > picker.maxpages) game.pagepose = picker.maxpages;
        if (picker.ShowsStills) picker.pagex.text = $"{game.pagepose}/{picker.maxpages}";

        // These steps come before the early return, since a still page reuses cells that may carry
        // an own pose, a hidden weapon or overlays from the page before.
        FillGaps(picker);
        RemoveLayers(picker);
        for (int n = 1; n <= OnPage; n++) Reset(picker.posex[n]);
        picker.selectedpose.mouseEnabled = picker.selectedpose.mouseChildren = false;
        if (!ShowsOwn(picker)) return false;

        picker.anipickbt.gotoAndStop(1);
        picker.selectedpose.gotoAndStop(NoneMarked);
        Sprite cells = Layer(), names = Layer();
        // Empty cells are drawn just below the first thumbnail, names just below the selection
        // mark, which thus stays visible above them.
        EmptyCellLayers[picker] = picker.addChildAt(cells, picker.getChildIndex(picker.posex[1]));
        NameLayers[picker] = picker.addChildAt(names, picker.getChildIndex(picker.selectedpose));
        for (int n = 1; n <= OnPage; n++)
        {
            var cell = picker.posebt[n].getBounds(picker);
            if (InCell(n) is not { } pose)
            {
                PoseWidgets.Well(cells.graphics, cell.x, cell.y, cell.width, cell.height);
                picker.posex[n].visible = false;
                continue;
            }

            // The mark was set to NoneMarked above and moves only when the assigned pose is on
            // this page.
            bool assigned = pose == catalog.Assigned(picker.Who);
            if (assigned) picker.selectedpose.gotoAndStop(n);
            ShowPose(picker.posex[n], pose);
            AddName(names, cell, pose.Name, assigned);
        }
        return true;
    }

    /// <summary>Gives the character the own pose that was tapped. False for one of the game's, which ends the own one.</summary>
    [Names("gpePick")]
    public bool Pick(SlotPosePicker picker)
    {
        if (!ShowsOwn(picker))
        {
            // Figures are lifted out of their poses before the assignment changes.
            painter.RestoreAll();
            catalog.Unassign(picker.Who);
            catalog.Save();
            return false;
        }
        // A tap on an empty cell changes nothing, but counts as handled, or the caller would take
        // it for one of the game's stills.
        if (InCell(picker.posepick.Int) is not { } pose) return true;

        painter.RestoreAll();
        catalog.Assign(picker.Who, pose);
        catalog.Save();
        game.oldpose1 = -1;
        picker.ShowChoice();
        return true;
    }

    [Names("gpePickerClosed")]
    public void Forget(MovieClip picker)
    {
        // The backdrop outlives page changes and goes only here; the layers are renewed by each
        // ShowPage.
        RemoveLayers(picker);
        if (picker.getChildByName(BackdropName) is { } backdrop) picker.removeChild(backdrop);
    }

    /// <summary>Fills the gaps between the cells, for a picker whose own sheet leaves them open.</summary>
    static void FillGaps(PosePicker picker)
    {
        // ShowPage calls this each time, and the name keeps a second backdrop from being added.
        if (picker.getChildByName(BackdropName) != null) return;

        var area = picker.posebt[1].getBounds(picker).union(picker.posebt[OnPage].getBounds(picker));
        area.inflate(2, 2);
        var backdrop = Layer();
        backdrop.name = BackdropName;
        PoseWidgets.Fill(backdrop.graphics, area.x, area.y, area.width, area.height, 0, 0xC687B9);
        picker.addChildAt(backdrop, 0);
    }

    void Reset(MovieClip cell)
    {
        // Undoes what ShowPose and an empty cell leave behind: the hidden cell, the pose on the
        // mannequin and the hidden weapon.
        cell.visible = cell.DeferArt = cell.ThumbCache = true;
        cell.mouseEnabled = cell.mouseChildren = false;

        var mannequin = Mannequin.In(cell);
        painter.LiftFrom(mannequin);
        mannequin.weapon?.visible = true;
    }

    void ShowPose(MovieClip cell, Pose pose)
    {
        // A pose that fails to draw hides its own cell only, and the loop in ShowPage goes on with
        // the next.
        try
        {
            var mannequin = Mannequin.In(cell);
            // The base frame must come first, because Apply lays a pose only over a figure that
            // stands in its Base.
            mannequin.gotoAndStop(pose.Base);
            painter.Apply(mannequin, pose);
            mannequin.weapon?.visible = false;
        }
        catch (Exception failure)
        {
            Platform.Log($"[poses] preview of {pose.Id} failed: {failure.Message}");
            cell.visible = false;
        }
    }

    void AddName(Sprite layer, Rectangle cell, string name, bool assigned)
    {
        const double Height = 16, Inset = 3;
        double x = cell.x + Inset, y = cell.bottom - Height - Inset, width = cell.width - 2 * Inset;
        PoseWidgets.Fill(layer.graphics, x, y, width, Height, Height, assigned ? 0xA34F7Au : 0x514C7F);

        var label = widgets.CentredText(layer, name, x, y, width, Height, 10, PoseWidgets.White);
        // Shortens a letter at a time until the text leaves 6 units free: "Abcdef" becomes
        // "Abcde…", then "Abcd…". One letter is kept even if it is still too wide, and trimming
        // avoids a space before the ellipsis.
        for (int kept = name.Length - 1; kept > 0 && label.textWidth > width - 6; kept--) label.text = name[..kept].TrimEnd() + "…";
    }

    void RemoveLayers(MovieClip picker)
    {
        foreach (var layers in (ReadOnlySpan<Dictionary>)[NameLayers, EmptyCellLayers])
        {
            if (layers.Lookup(picker).Is(out Sprite? layer)) layer.Parent?.removeChild(layer);
            layers.Remove(picker);
        }
    }

    static Sprite Layer() => new() { mouseEnabled = false, mouseChildren = false };
}
