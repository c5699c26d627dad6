namespace Plumiver.Game;

/// <summary>
/// The player's own pictures: the classes that take part on one screen, each with those that it is handed.
/// What outlives the screen is in the <see cref="PictureLibrary"/>.
/// </summary>
/// <param name="isInterface">Whether a press on an object belongs to a panel or a button.</param>
sealed class OwnPictures(CustomiseScreen screen, Labels labels, GameButtons buttons, CharacterColours characterColours, OwnPoses poses,
    StudioTexts texts, Func<bool> isPaletteOpen, Func<DisplayObject?, bool> isInterface) : Feature(screen)
{
    /// <summary>What they hear of the whole stage. Fitting takes a press from all below; a picker refuses one that has glowed already.</summary>
    public static readonly Listener[] OnStage =
    [
        new("mouseDown", f => f.Pictures.Handles.Press, true, 2000),
        new("mouseMove", f => f.Pictures.Handles.Move),
        new("mouseUp", f => f.Pictures.Handles.Release),
        new("keyDown", f => f.Pictures.Handles.PressKey),
        new("mouseDown", f => f.Pictures.Grid.HearPointer, true, 50),
        new("mouseUp", f => f.Pictures.Grid.HearPointer, true, 50),
        new("click", f => f.Pictures.Grid.HearPointer, true, 50),
        new("mouseUp", f => f.Pictures.Scene.EndPropDrag),
    ];

    bool isReady;

    [Exposed] public PictureLibrary Library => game.Pictures;
    [Exposed] public EditedPlace Place => field ??= new(screen, Scene);

    // on figures and scenes
    [Exposed] public PictureColours Colours => field ??= new(screen);
    [Exposed] public DefaultFit Defaults => field ??= new(screen);
    [Exposed] public PicturePainter Painter => field ??= new(screen, Colours, Defaults, poses.Painter);
    [Exposed] public ScenePictures Scene => field ??= new(screen, Painter);
    [Exposed] public SceneExtras SceneExtras => field ??= new(screen, Window, poses, texts);

    // in the game's own pickers and rows
    [Exposed] public PickerLayout Layout => field ??= new(screen, Window);
    [Exposed] public PictureGrid Grid => field ??= new(screen, Place, Window, Colours, new(screen, Parts, Defaults));
    [Exposed] public PictureRows Rows => field ??= new(screen, Colours);

    // panels
    [Exposed] public PanelParts Parts => field ??= new(screen, labels, buttons, () => Actions);
    [Exposed] public PanelWindow Window => field ??= new(screen);
    [Exposed] public PictureHeader Header => field ??= new(screen, Parts, Place);
    [Exposed] public PicturePanel Panel => field ??= new(screen, Window, Parts, Place, Header, ColourPage, FitPage, BackgroundPanel);
    [Exposed] public ColourPage ColourPage => field ??= new(screen, Window, Parts, Place, Colours, characterColours, Grid);
    [Exposed] public FitTarget Target => field ??= new(screen, Place, Painter, poses.Painter);
    [Exposed] public FitPage FitPage => field ??= new(screen, Window, Parts, Target);
    [Exposed] public FitHandles Handles => field ??= new(screen, Window, Place, Target, FitPage, isInterface);
    [Exposed]
    public BackgroundPanel BackgroundPanel => field ??=
        new(screen, Window, Parts, Target, Header, isInterface, () => Panel.Show(PanelPage.Library));
    [Exposed] public BlushButton Blush => field ??= new(screen, Parts, Place, isPaletteOpen);
    [Exposed] public PictureActions Actions => field ??= new(screen, Place, Window, Panel, Grid, Scene);

    /// <summary>Before anything is painted, and after the characters have been loaded: their pictures are held against what they wear.</summary>
    [Names("gpaInit")]
    public void Begin()
    {
        if (!isReady) BeginOnce();
        if (game.mapx.Int < Map.Home) Library.HideWhatDoesNotFit();
    }

    void BeginOnce()
    {
        isReady = true;
        if (game.save1?.IsFromBeforeSeals == true) Library.BindToWornItems();

        // scripts ask the game for these, whichever screen is host
        game["gchPNGSaveScene"] = Answer(SceneExtras.SaveScene);
        game["gchPNGLoadScene"] = Answer(SceneExtras.LoadScene);
        game["gchPNGPropActive"] = new AsFunc(args => Scene.IsPropActive(args.At(0).Int));

        static AsFunc Answer(Action<int> keep) => new(args =>
        {
            keep(args.At(0).Int);
            return default;
        });
    }

    [Names("gpaTick")]
    public void Tick()
    {
        Begin();
        Painter.Sweep();
        Scene.Paint();
        Scene.SyncPropCount();
        Window.Follow();
        Library.SaveWhatIsDue();
        Painter.PrepareCast();

        FollowPlayer();
        Handles.Tick();
        Layout.Follow();
    }

    /// <summary>Header, grid and panel belong to the picker that is open, or to what the player does without one.</summary>
    void FollowPlayer()
    {
        var picker = Place.OpenPicker;
        Place.IsFromRow &= Window.IsOpen && picker == null && !Place.IsCovered && Place.IsOnItsTab;
        var category = Place.IsFromRow ? Place.Category : Place.IsCovered ? null : picker?.Pictures;

        Place.IsOpen = category != null;
        if (category == null)
        {
            Grid.Clear();
            Header.Hide();
            Window.Close();
            return;
        }

        if (!Place.IsAt(category)) Panel.MoveTo(category);

        // the lowered shelf lies where the header usually does, and has no room for pictures
        bool isLowered = picker is PropsPicker { currentFrame: PropsPicker.Lowered };
        Header.Show(atBottom: isLowered && !Window.IsOpen);
        Grid.Follow(isLowered || picker?.Pictures != category ? null : picker);
    }

    /// <summary>Takes off the stage all that pictures have put there.</summary>
    public void Detach()
    {
        Window.Close();
        Grid.Clear();
        Header.Remove();
        Layout.Detach();
        Handles.Detach();
        Painter.Detach();
    }
}
