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
        ["import"] = _ => library.Import.gpaImport(),
        [PanelPage.Library] = _ => panel.gpaShow(PanelPage.Library),
        [PanelPage.Help] = _ => panel.gpaShow(PanelPage.Help),
        [PanelPage.Fit] = _ => panel.gpaShow(PanelPage.Fit),
        [PanelPage.Colours] = _ => panel.gpaShow(PanelPage.Colours),
        ["blush"] = _ => OpenBlush(),
        ["attach"] = _ => NextPoint(),
        ["close"] = _ => Close(),
        ["pickerclose"] = _ => ClosePicker(),

        // choosing a picture
        ["pick"] = id => gpaSelect(id.ToString()),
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
        ["ink"] = colour => colourPage.gpaSetInk(colour.UInt),
        ["inkhex"] = _ => colourPage.ApplyTyped(),
        ["inkreset"] = _ => colourPage.BackToOwnColours(),
    };

    public void gpaAction(MouseEvent click)
    {
        click.stopImmediatePropagation();
        if (click.currentTarget is { } button && Actions.TryGetValue(button[PanelParts.ActionMember].ToString(), out var action))
            action(button[PanelParts.ValueMember]);
    }

    // ---- opening and closing ----

    void Enter(PictureCategory category, string page)
    {
        place.MoveTo(category);
        header.gpaMakeHeader();
        panel.gpaShow(page);
    }

    void OpenBlush()
    {
        blush.gpaBlushOpen = true;
        Enter(PictureCategory.Blush, PanelPage.Library);
    }

    /// <summary>Opens the fit page of a part without its picker, as the toolbar of its row does.</summary>
    public void OpenFit(PictureCategory category)
    {
        fitPage.gpxStandalone = true;
        Enter(category, PanelPage.Fit);
    }

    void NextPoint()
    {
        place.NextPoint();
        window.Refresh();
    }

    void Close()
    {
        fitPage.gpxStandalone = false;
        blush.gpaBlushOpen = false;
        window.gpaClose();
        library.gpaPersist();
    }

    void ClosePicker()
    {
        window.gpaClose();
        if (place.Category == PictureCategory.Background) (game.bgscenego as BackgroundPicker)?.friendbtx(null);
        else (game.propsgo as PropsPicker)?.closebtx(null);
        library.gpaPersist();
    }

    // ---- pictures ----

    void TurnLibrary(int pages)
    {
        panel.gpaPage += pages;
        panel.gpaShow(PanelPage.Library);
    }

    /// <summary>Puts a picture at the edited place, and opens its fit.</summary>
    public void gpaSelect(string id)
    {
        if (place.Choose(id)) panel.gpaShow(PanelPage.Fit);
    }

    /// <summary>A prop that is on the scene already is chosen there; another one gets a slot of its own.</summary>
    void PickInGrid(string id)
    {
        if (place.Category is { IsProp: true } && scene.PropShowing(id) is { } prop)
        {
            scene.Choose(prop);
            return;
        }
        place.gpaContext = place.gpaFreshPropContext();
        place.Choose(id);
    }

    /// <summary>A new picture shows at once, in its own colours. A player who is still there is led on to it.</summary>
    public void Imported(PictureAsset picture, PendingImport at)
    {
        var style = place.Put(picture.Id, at.Category, at.Context, at.Attach).Style;
        style.Follow = false;
        library.gpaPersist();
        if (!place.IsOpen || place.gpaCat != at.Category || place.gpaContext != at.Context) return;

        place.gpaAttach = at.Attach;
        bool opensFit = place.Category == PictureCategory.Background || place.Category == PictureCategory.Blush;
        if (opensFit) panel.gpaShow(PanelPage.Fit);
        else if (fitPage.gpxStandalone) window.Refresh();
        else
        {
            window.gpaClose();
            grid.gpaGridFocus = picture.Id;
        }
    }

    void BackToBuiltIn()
    {
        library.TakeOff(place.Key);
        library.gpaPersist();
        panel.gpaShow(PanelPage.Fit);
    }

    void Delete()
    {
        if (place.gpaAssignment() is not { } placed) return;

        library.Delete(placed.Id);
        if (place.Category == PictureCategory.Blush) panel.gpaShow(PanelPage.Library);
        else Close();
    }
}
