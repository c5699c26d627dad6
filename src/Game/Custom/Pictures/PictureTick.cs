namespace Plumiver.Game;

/// <summary>
/// Runs the player's own pictures on this screen, a step at a time: it paints the scene, saves what is due, and has header,
/// grid and panel follow the picker that is open.
/// </summary>
sealed class PictureTick(CustomiseScreen screen, EditedPlace place, PicturePainter painter, ScenePictures scene, PickerLayout layout,
    PictureGrid grid, PictureHeader header, PanelWindow window, PicturePanel panel, FitPage fitPage, FitHandles handles, BlushButton blush)
    : Feature(screen)
{
    const int StepsBetweenChores = 60;

    bool isReady;

    PictureLibrary library => game.Pictures;

    /// <summary>Once for each host. The characters must have been loaded, since their pictures are bound to what they wear.</summary>
    [Names("gpaInit")]
    public void Begin()
    {
        if (isReady || game.FindStage() is not { } stage) return;
        isReady = true;
        library.BindToWornItems();

        // a press meets the stage's listeners first, then that of the grid
        OnWhileHost(stage, MouseEvent.MOUSE_DOWN, handles.Press, capture: true, priority: 2000);
        foreach (string type in (string[])[MouseEvent.CLICK, MouseEvent.MOUSE_DOWN, MouseEvent.MOUSE_UP])
            OnWhileHost(game, type, grid.HearPointer, capture: true, priority: 1000);

        OnWhileHost(game, MouseEvent.MOUSE_UP, scene.EndPropDrag);
        OnWhileHost(stage, MouseEvent.MOUSE_MOVE, handles.Move);
        OnWhileHost(stage, MouseEvent.MOUSE_UP, handles.Release);
        OnWhileHost(stage, KeyboardEvent.KEY_DOWN, handles.PressKey);

        game["gchPNGSaveScene"] = new AsFunc(screen, "gpaSaveScene");
        game["gchPNGLoadScene"] = new AsFunc(screen, "gpaLoadScene");
        game["gchPNGPropActive"] = new AsFunc(screen, "gpaPropActive");
    }

    [Names("gpaTick")]
    public void Tick()
    {
        Begin();
        painter.Sweep(painter.FigureStates);
        painter.Sweep(painter.SceneStates);
        scene.Paint();
        scene.SyncPropCount();
        DoWhatIsDue();

        var itemPicker = game.mapx == Map.Home ? game.custombox.opencustom : null;
        var part = itemPicker is { visible: true, currentFrame: > Panel.Closed } ? PictureCategory.Of(game.opencustompage.Int) : null;
        layout.FitHairPreviews(game.custombox, itemPicker, part);
        fitPage.IsStandalone &= game.mapx == Map.Home && FitHandles.IsFitTab(game.custombox.currentFrame)
            && itemPicker is not { currentFrame: > Panel.Closed } && Slot == window.OpenedFor;
        handles.Tick();

        // a photo may have hidden them
        window.Window?.visible = true;
        handles.Layer?.visible = true;
        blush.LayOutPreview(blush.IsOnBodyTab);

        Follow(Wanted(part), itemPicker);
        layout.LayOut(game.bgscenego, isBackgrounds: true);
        layout.LayOut(game.propsgo, isBackgrounds: false);
    }

    void DoWhatIsDue()
    {
        var decoded = library.Decoded;

        // a button that is made anew between press and release would hear no click
        if (decoded.HasNews && game.FindStage() is not { IsPointerDown: true })
        {
            decoded.HasNews = false;
            if (window.Page is PanelPage.Library or PanelPage.Colours) window.Refresh();
        }

        bool isTimeForChores = ++decoded.Clock % StepsBetweenChores == 0;
        if (library.FitsChanged || isTimeForChores && library.SceneChanged)
        {
            library.FitsChanged = library.SceneChanged = false;
            library.Save();
        }
        if (isTimeForChores) decoded.Trim();
    }

    /// <summary>The category that the screen is about, or null.</summary>
    /// <param name="part">What the item picker shows.</param>
    PictureCategory? Wanted(PictureCategory? part)
    {
        if (blush.IsChoosingBlush) return PictureCategory.Blush;
        if (Panel.IsOpen(game.tutorialgo) || Panel.IsOpen(game.numshow)) return null;
        if (fitPage.IsStandalone) return place.Category;
        if (game.bgscenego is { currentFrame: > Panel.Closed }) return PictureCategory.Background;
        if (game.propsgo is not { currentFrame: > Panel.Closed } props) return part;
        return props.petpage is { currentFrame: 1 } ? PictureCategory.Pets : PictureCategory.Props;
    }

    void Follow(PictureCategory? category, ItemPicker? itemPicker)
    {
        place.IsOpen = category != null;
        if (category == null)
        {
            grid.Clear();
            header.Hide();
            window.Close();
            return;
        }

        if (category.Number != place.CategoryNumber || place.ContextOf(category.Number) != place.Context)
        {
            window.Close();
            place.MoveTo(category);
            panel.PageNumber = 0;
            header.Make();
        }

        bool propsBelow = category.IsProp && game.propsgo.currentFrame == PropsPicker.Lowered;
        header.Show(atBottom: propsBelow && !window.IsOpen);
        grid.Follow(category.Part != null ? itemPicker
            : category == PictureCategory.Background ? game.bgscenego
            : category.IsProp && !propsBelow ? game.propsgo
            : null);
    }

    /// <summary>Takes off the stage all that pictures have put there.</summary>
    public void Detach()
    {
        window.Close();
        grid.Clear();
        header.Remove();
        handles.Detach();
        painter.Detach();
    }
}
