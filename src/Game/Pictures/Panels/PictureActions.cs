namespace Plumiver.Game;

/// <summary>What the buttons of the header, the panel's pages and the grid do, where it concerns more than one page.</summary>
sealed class PictureActions(CustomiseScreen screen, EditedPlace place, PanelWindow window, PicturePanel panel, PictureGrid grid,
    ScenePictures scene) : Feature(screen)
{
    PictureLibrary library => game.Pictures;

    public void Import() => library.Import.Pick();

    // ---- opening and closing ----

    /// <param name="page">A <see cref="PanelPage"/>.</param>
    public void Show(string page) => panel.Show(page);

    public void ChooseBlush() => EnterFromRow(PictureCategory.Blush, PanelPage.Library);

    /// <summary>Opens the fit page of a part without its picker, as the toolbar of its row does.</summary>
    public void OpenFit(PictureCategory category) => EnterFromRow(category, PanelPage.Fit);

    void EnterFromRow(PictureCategory category, string page)
    {
        panel.MoveTo(category);
        place.IsFromRow = true;
        panel.Show(page);
    }

    public void NextPoint()
    {
        place.NextPoint();
        window.Refresh();
    }

    public void Close()
    {
        place.IsFromRow = false;
        window.Close();
        library.Save();
    }

    public void ClosePicker()
    {
        window.Close();
        if (place.Category == PictureCategory.Background) game.bgscenego?.friendbtx(null);
        else game.propsgo?.closebtx(null);
        library.Save();
    }

    // ---- pictures ----

    /// <summary>Puts a picture at the edited place, and opens its fit.</summary>
    [Names("gpaSelect")]
    public void Select(string id)
    {
        if (place.Choose(id)) panel.Show(PanelPage.Fit);
    }

    /// <summary>A prop that is on the scene already is chosen there; another one gets a slot of its own.</summary>
    public void PickInGrid(string id)
    {
        if (place.Category is { IsProp: true } && scene.PropShowing(id) is { } prop)
        {
            scene.Choose(prop);
            return;
        }
        if (place.Category is { IsProp: true } && place.FreePropSlot() == null)
        {
            scene.TellOfFullScene();
            return;
        }
        place.Context = place.FreshPropContext();
        place.Choose(id);
    }

    /// <summary>A new picture shows at once, in its own colours. A player who is still there is led on to it.</summary>
    public void Imported(PictureAsset picture, PendingImport at)
    {
        // the player may have put another thing there meanwhile
        if (PictureKeys.PropSlot(at.Context) is > 0 and var prop && at.Replaces != scene.ThingIn(prop))
        {
            if (place.FreePropSlot() is not { } free)
            {
                library.Save();
                scene.TellOfFullScene();
                return;
            }
            at.Context = PictureKeys.OnProp(free);
        }

        var waiting = PictureKeys.Owner(at.Context) is var (slot, _) ? screen.Features.SlotPages.Waiting(at.Page, slot) : null;
        var placed = waiting != null ? library.AssignWaiting(picture.Id, waiting, at.Context, at.Attach)
            : place.Put(picture.Id, at.Category, at.Context, at.Attach);
        var style = placed.Style;
        style.Follow = false;
        library.Save();
        if (waiting != null || !place.IsOpen || place.CategoryNumber != at.Category || place.Context != at.Context) return;

        place.Attach = at.Attach;
        bool opensFit = place.Category == PictureCategory.Background || place.Category == PictureCategory.Blush;
        if (opensFit) panel.Show(PanelPage.Fit);
        else if (place.IsFromRow) window.Refresh();
        else
        {
            window.Close();
            grid.Focus = picture.Id;
        }
    }

    public void BackToBuiltIn()
    {
        if (place.Category is { IsProp: true } && place.Assignment() is { } placed && scene.PropShowing(placed.Id) is { } prop) scene.Free(prop);
        else library.TakeOff(place.Key);
        library.Save();
        panel.Show(PanelPage.Fit);
    }

    public void Delete()
    {
        if (place.Assignment() is not { } placed) return;

        scene.FreeAll(placed.Id);
        library.Delete(placed.Id);
        if (place.Category == PictureCategory.Blush) panel.Show(PanelPage.Library);
        else Close();
    }
}
