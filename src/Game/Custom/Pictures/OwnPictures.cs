namespace Plumiver.Game;

/// <summary>
/// The player's own pictures: the classes that take part on one screen, each with those that it is handed.
/// What outlives the screen is in the <see cref="PictureLibrary"/>.
/// </summary>
/// <param name="isInterface">Whether a press on an object belongs to a panel or a button.</param>
sealed class OwnPictures(CustomiseScreen screen, Labels labels, GameButtons buttons, CharacterColours characterColours, OwnPoses poses,
    StudioTexts texts, Func<bool> isPaletteOpen, Func<DisplayObject?, bool> isInterface)
{
    [Feature] public PictureLibrary Library => screen.Game.Pictures;
    [Feature] public EditedPlace Place => field ??= new(screen, Scene);
    [Feature]
    public PictureTick Tick => field ??=
        new(screen, Place, Painter, Scene, Layout, Grid, Header, Window, Panel, FitPage, Handles, Blush);

    // on figures and scenes
    [Feature] public PictureColours Colours => field ??= new(screen);
    [Feature] public DefaultFit Defaults => field ??= new(screen);
    [Feature] public PicturePainter Painter => field ??= new(screen, Colours, Defaults, poses.Painter);
    [Feature] public ScenePictures Scene => field ??= new(screen, Painter);
    [Feature] public SceneExtras SceneExtras => field ??= new(screen, Window, poses, texts);

    // in the game's own pickers and rows
    [Feature] public PickerLayout Layout => field ??= new(screen, Window);
    [Feature] public PictureGrid Grid => field ??= new(screen, Place, Window, Colours, new(screen, Parts, Defaults));
    [Feature] public PictureRows Rows => field ??= new(screen, Colours);

    // panels
    [Feature] public PanelParts Parts => field ??= new(screen, labels, buttons, () => Actions);
    [Feature] public PanelWindow Window => field ??= new(screen);
    [Feature] public PictureHeader Header => field ??= new(screen, Parts, Place);
    [Feature] public PicturePanel Panel => field ??= new(screen, Window, Parts, Place, ColourPage, FitPage, BackgroundPanel);
    [Feature] public ColourPage ColourPage => field ??= new(screen, Window, Parts, Place, Colours, characterColours, Grid);
    [Feature] public FitTarget Target => field ??= new(screen, Place, Painter);
    [Feature] public FitPage FitPage => field ??= new(screen, Window, Parts, Target);
    [Feature] public FitHandles Handles => field ??= new(screen, Window, Place, Target, FitPage, poses.Painter, isInterface);
    [Feature]
    public BackgroundPanel BackgroundPanel => field ??=
        new(screen, Window, Parts, Target, Header, isInterface, () => Panel.Show(PanelPage.Library));
    [Feature] public BlushButton Blush => field ??= new(screen, Parts, isPaletteOpen);
    [Feature] public PictureActions Actions => field ??= new(screen, Place, Window, Panel, Header, Grid, FitPage, Blush, Scene);
}
