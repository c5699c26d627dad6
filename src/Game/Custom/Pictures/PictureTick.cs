namespace Plumiver.Game;

/// <summary>
/// Runs the player's own pictures on this screen, a step at a time: it paints the scene, saves what is due, and has header,
/// grid and panel follow the picker that is open.
/// </summary>
sealed class PictureTick(CustomiseScreen screen, EditedPlace place, PicturePainter painter, ScenePictures scene, PickerLayout layout,
    PictureGrid grid, PictureHeader header, PanelWindow window, PicturePanel panel, FitPage fitPage, FitHandles handles, BlushButtons blush,
    PictureArrows arrows)
    : Feature(screen)
{
    const int StepsBetweenChores = 60;

    bool isReady;

    PictureLibrary library => game.Pictures;

    /// <summary>Once for each host. The characters must have been loaded, since their pictures are bound to what they wear.</summary>
    public void gpaInit()
    {
        if (isReady || game.FindStage() is not { } stage) return;
        isReady = true;
        library.BindToWornItems();

        // a press meets the stage's listeners first, then these: arrows before the grid
        OnWhileHost(stage, MouseEvent.MOUSE_DOWN, handles.gpxDragDown, capture: true, priority: 2000);
        OnWhileHost(game, MouseEvent.MOUSE_DOWN, arrows.gpzCycleDown, capture: true, priority: 1900);
        foreach (string type in (string[])[MouseEvent.CLICK, MouseEvent.MOUSE_DOWN, MouseEvent.MOUSE_UP])
            OnWhileHost(game, type, grid.gpaGridClick, capture: true, priority: 1000);

        OnWhileHost(game, MouseEvent.MOUSE_UP, scene.gpaSceneMouseUp);
        OnWhileHost(stage, MouseEvent.MOUSE_MOVE, handles.gpxDragMove);
        OnWhileHost(stage, MouseEvent.MOUSE_UP, handles.gpxDragUp);
        OnWhileHost(stage, MouseEvent.MOUSE_UP, arrows.gpzCycleStop);
        OnWhileHost(stage, KeyboardEvent.KEY_DOWN, handles.gpxKey);

        game["gchPNGSaveScene"] = new AsFunc(screen, "gpaSaveScene");
        game["gchPNGLoadScene"] = new AsFunc(screen, "gpaLoadScene");
        game["gchPNGPropActive"] = new AsFunc(screen, "gpaPropActive");
    }

    public void gpaTick()
    {
        gpaInit();
        painter.gpaSweep(painter.gpaBindStates);
        painter.gpaSweep(painter.gpaSceneStates);
        scene.gpaPaintScene();
        scene.gpaSyncPropCount();
        DoWhatIsDue();

        var itemPicker = game.mapx == Map.Home ? game.custombox.Find("opencustom") as MovieClip : null;
        var part = itemPicker is { visible: true, currentFrame: > Panel.Closed } ? PictureCategory.Of(game.opencustompage.Int) : null;
        layout.ReleaseFitHairPreviews(game.custombox, itemPicker, part);
        fitPage.gpxStandalone &= game.mapx == Map.Home && FitHandles.ReleaseFitFrame(game.custombox.currentFrame)
            && itemPicker is not { currentFrame: > Panel.Closed } && Slot == window.gpxWindowSlot;
        handles.gpxTick();

        // a photo may have hidden them
        window.gpaPanel?.visible = true;
        handles.gpxHandles?.visible = true;
        blush.gpaLayoutBlushPreview(blush.IsOnBodyTab);

        Follow(Wanted(part), itemPicker);
        layout.gpaLayoutMenu(game.bgscenego, isBackgrounds: true);
        layout.gpaLayoutMenu(game.propsgo, isBackgrounds: false);
    }

    void DoWhatIsDue()
    {
        var decoded = library.Decoded;
        if (decoded.gpaLibraryDirty && window.gpaMode == PanelPage.Library) window.Refresh();
        decoded.gpaLibraryDirty = false;

        bool isTimeForChores = ++decoded.gpaClock % StepsBetweenChores == 0;
        if (library.gpaFitDirty || isTimeForChores && library.gpaSceneDirty)
        {
            library.gpaFitDirty = library.gpaSceneDirty = false;
            library.gpaPersist();
        }
        if (isTimeForChores) decoded.gpaTrimCache();
    }

    /// <summary>The category that the screen is about, or null.</summary>
    /// <param name="part">What the item picker shows.</param>
    PictureCategory? Wanted(PictureCategory? part)
    {
        if (blush.gpaBlushOpen) return PictureCategory.Blush;
        if (game.tutorialgo is { currentFrame: > Panel.Closed }) return null;
        if (fitPage.gpxStandalone) return place.Category;
        if (game.bgscenego is { currentFrame: > Panel.Closed }) return PictureCategory.Background;
        if (game.propsgo is not { currentFrame: > Panel.Closed } props) return part;
        return props.Find("petpage") is MovieClip { currentFrame: 1 } ? PictureCategory.Pets : PictureCategory.Props;
    }

    void Follow(PictureCategory? category, MovieClip? itemPicker)
    {
        place.IsOpen = category != null;
        if (category == null)
        {
            grid.gpaGridClear();
            header.Hide();
            window.gpaClose();
            return;
        }

        if (category.Number != place.gpaCat || place.gpaCurrentContext(category.Number) != place.gpaContext)
        {
            window.gpaClose();
            place.MoveTo(category);
            panel.gpaPage = 0;
            header.gpaMakeHeader();
        }

        bool propsBelow = category.IsProp && game.propsgo.currentFrame == PropsPicker.Lowered;
        header.Show(atBottom: propsBelow && !window.IsOpen);
        grid.gpaGridSync(category.Part != null ? itemPicker
            : category == PictureCategory.Background ? game.bgscenego
            : category.IsProp && !propsBelow ? game.propsgo
            : null);
    }

    /// <summary>Takes off the stage all that pictures have put there.</summary>
    public void Detach()
    {
        window.gpaClose();
        grid.gpaGridClear();
        header.Remove();
        blush.Detach();
        handles.Detach();
        painter.Detach();
    }
}
