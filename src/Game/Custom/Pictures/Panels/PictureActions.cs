namespace Plumiver.Game;

/// <summary>What the buttons of the header, the panel's pages and the grid do.</summary>
sealed class PictureActions(CustomiseScreen screen, EditedPlace place, PanelWindow window, PicturePanel panel, PictureHeader header,
    PictureGrid grid, FitPage fitPage, ColourPage colourPage, BlushButtons blush, ScenePictures scene) : Feature(screen)
{
    PictureLibrary library => game.Pictures;

    /// <summary>By name; each is handed the value that its button carries.</summary>
    Dictionary<string, Action<Value>> Actions => field ??= new()
    {
        // the header and the frame of the panel
        ["import"] = _ => library.Import.Pick(),
        [PanelPage.Library] = _ => panel.Show(PanelPage.Library),
        [PanelPage.Help] = _ => panel.Show(PanelPage.Help),
        [PanelPage.Fit] = _ => panel.Show(PanelPage.Fit),
        [PanelPage.Colours] = _ => panel.Show(PanelPage.Colours),
        ["blush"] = _ => OpenBlush(),
        ["attach"] = _ => NextPoint(),
        ["close"] = _ => Close(),
        ["pickerclose"] = _ => ClosePicker(),

        // choosing a picture
        ["pick"] = id => Select(id.ToString()),
        ["gridpick"] = id => PickInGrid(id.ToString()),
        ["prev"] = _ => TurnLibrary(-1),
        ["next"] = _ => TurnLibrary(1),
        ["native"] = _ => BackToBuiltIn(),
        ["delete"] = _ => Delete(),

        // the fit page; its held buttons act on the press
        ["gpxstep"] = _ => fitPage.NextStep(),
        ["gpxflip"] = axis => fitPage.Commit(fit => axis == "flipY" ? fit with { FlipY = !fit.FlipY } : fit with { FlipX = !fit.FlipX }),
        ["gpxcenter"] = _ => fitPage.Commit(fit => fit with { X = 0, Y = 0 }),
        ["gpxreset"] = _ => fitPage.Commit(_ => Adjustment.Neutral),
        ["reset"] = _ => fitPage.Commit(fit => fit with { X = 0, Y = 0, Size = 100, Angle = 0 }),

        // the colour page
        ["channel"] = channel => colourPage.Choose((ColourChannel)channel.Int),
        ["ink"] = colour => colourPage.SetColour(colour.UInt),
        ["inkhex"] = _ => colourPage.ApplyTyped(),
        ["inkreset"] = _ => colourPage.BackToOwnColours(),
    };

    [Names("gpaAction")]
    public void Click(MouseEvent click)
    {
        click.stopImmediatePropagation();
        if (click.currentTarget is { } button && Actions.TryGetValue(button[PanelParts.ActionMember].ToString(), out var action))
            action(button[PanelParts.ValueMember]);
    }

    // ---- opening and closing ----

    void Enter(PictureCategory category, string page)
    {
        place.MoveTo(category);
        header.Make();
        panel.Show(page);
    }

    void OpenBlush()
    {
        blush.IsChoosingBlush = true;
        Enter(PictureCategory.Blush, PanelPage.Library);
    }

    /// <summary>Opens the fit page of a part without its picker, as the toolbar of its row does.</summary>
    public void OpenFit(PictureCategory category)
    {
        fitPage.IsStandalone = true;
        Enter(category, PanelPage.Fit);
    }

    void NextPoint()
    {
        place.NextPoint();
        window.Refresh();
    }

    void Close()
    {
        fitPage.IsStandalone = false;
        blush.IsChoosingBlush = false;
        window.Close();
        library.Save();
    }

    void ClosePicker()
    {
        window.Close();
        if (place.Category == PictureCategory.Background) game.bgscenego?.friendbtx(null);
        else game.propsgo?.closebtx(null);
        library.Save();
    }

    // ---- pictures ----

    void TurnLibrary(int pages)
    {
        panel.PageNumber += pages;
        panel.Show(PanelPage.Library);
    }

    /// <summary>Puts a picture at the edited place, and opens its fit.</summary>
    [Names("gpaSelect")]
    public void Select(string id)
    {
        if (place.Choose(id)) panel.Show(PanelPage.Fit);
    }

    /// <summary>A prop that is on the scene already is chosen there; another one gets a slot of its own.</summary>
    void PickInGrid(string id)
    {
        if (place.Category is { IsProp: true } && scene.PropShowing(id) is { } prop)
        {
            scene.Choose(prop);
            return;
        }
        place.Context = place.FreshPropContext();
        place.Choose(id);
    }

    /// <summary>A new picture shows at once, in its own colours. A player who is still there is led on to it.</summary>
    public void Imported(PictureAsset picture, PendingImport at)
    {
        var style = place.Put(picture.Id, at.Category, at.Context, at.Attach).Style;
        style.Follow = false;
        library.Save();
        if (!place.IsOpen || place.CategoryNumber != at.Category || place.Context != at.Context) return;

        place.Attach = at.Attach;
        bool opensFit = place.Category == PictureCategory.Background || place.Category == PictureCategory.Blush;
        if (opensFit) panel.Show(PanelPage.Fit);
        else if (fitPage.IsStandalone) window.Refresh();
        else
        {
            window.Close();
            grid.Focus = picture.Id;
        }
    }

    void BackToBuiltIn()
    {
        if (place.Category is { IsProp: true } && place.Assignment() is { } placed && scene.PropShowing(placed.Id) is { } prop) scene.Free(prop);
        else library.TakeOff(place.Key);
        library.Save();
        panel.Show(PanelPage.Fit);
    }

    void Delete()
    {
        if (place.Assignment() is not { } placed) return;

        scene.FreeAll(placed.Id);
        library.Delete(placed.Id);
        if (place.Category == PictureCategory.Blush) panel.Show(PanelPage.Library);
        else Close();
    }
}
