namespace Plumiver.Game;

/// <summary>
/// The features of one customisation screen, a line each, with the neighbours that each is handed. They come to life when
/// they are first asked for something. Where two need each other, one is handed a function that answers the other.
/// </summary>
sealed class Features(CustomiseScreen screen)
{
    /// <summary>Runs all that follows.</summary>
    public FeatureHost Host => screen.Host;

    /// <summary>What outlives this screen: the next host takes it over.</summary>
    [Feature] public HandedOver HandedOver { get; set; } = new();

    // the tabs
    [Feature] public PresetTab PresetTab => field ??= new(screen, BuiltInCards, BuiltInLooks, Slots);
    [Feature] public BodyTab BodyTab => field ??= new(screen);
    [Feature] public ProfileTab ProfileTab => field ??= new(screen);
    [Feature] public RandomLook RandomLook => field ??= new(screen);
    [Feature] public RandomColours RandomColours => field ??= new(screen, BodyTab, Outlines);

    // what features draw with
    [Feature] public Assets Assets => field ??= new(screen);
    [Feature] public Labels Labels => field ??= new(screen);
    [Feature] public Ornaments Ornaments => field ??= new(screen, Labels);
    [Feature] public GameButtons Buttons => field ??= new(screen, Labels, Skins);

    // colour tools and part adjust
    [Feature] public Outlines Outlines => field ??= new(screen);
    [Feature] public HairAccessories HairAccessories => field ??= new(screen);
    [Feature] public CharacterColours Colours => field ??= new(screen, Outlines, Placer, BodyTab);
    [Feature] public PartPlacer Placer => field ??= new(screen);
    [Feature] public BrowPainter BrowPainter => field ??= new(screen, Placer, Outlines);
    [Feature] public FacePainter FacePainter => field ??= new(screen, Placer);
    [Feature] public PartPainter PartPainter => field ??= new(screen, Placer);
    [Feature]
    public AvatarPainter Painter =>
        field ??= new(screen, Outlines, BrowPainter, FacePainter, PartPainter, Films, Poses.Painter, Pictures.Painter);
    [Feature] public ChipPanels ChipPanels => field ??= new(screen, Colours, Outlines, Labels, Buttons);
    [Feature] public ColourChips Chips => field ??= new(screen, Colours, ChipPanels, Palette, AdjustWindow);
    [Feature]
    public ColourPalette Palette =>
        field ??= new(screen, Colours, HairAccessories, Labels, Ornaments, Buttons, () => AdjustWindow.Close());
    [Feature]
    public AdjustWindow AdjustWindow =>
        field ??= new(screen, Painter, FacePainter, BrowPainter, Labels, Buttons, Palette, () => Chips.IsPickerOpen(),
            category => Pictures.Actions.OpenFit(category));

    // own poses
    [Feature] public OwnPoses Poses => field ??= new(screen, Labels, Ornaments, Buttons, Overlays);

    // own pictures
    [Feature]
    public OwnPictures Pictures => field ??= new(screen, Labels, Buttons, Colours, Poses, StudioTexts,
        () => Palette.Window != null, target => StudioPresses.IsForControl(target));

    // layered exports
    [Feature] public LayerCapture Capture => field ??= new();
    [Feature] public ExportPanel Export => field ??= new(screen, Capture, Labels, Buttons, Android, Pictures.Header);
    [Feature] public FilmCache Films => field ??= new(screen, Pictures.Library);

    // share codes and slot pages
    [Feature] public WholeSlots Slots => field ??= new(screen, Poses);
    [Feature] public SlotPages SlotPages => field ??= new(screen, Slots, Poses.Editor, Labels, Buttons);
    [Feature] public ShareCodes Codes => field ??= new(screen, Poses.Catalog);
    [Feature] public CodeImport CodeImport => field ??= new(screen, Codes, Slots, Poses.Catalog);
    [Feature] public CodeControls CodeControls => field ??= new(screen, Labels, Ornaments, Buttons);
    [Feature] public CodeDialog CodeDialog => field ??= new(screen, CodeControls, Codes, CodeImport);
    [Feature] public CodeEntry CodeEntry => field ??= new(screen, CodeDialog, CodeControls, CodeImport);
    [Feature] public BuiltInLooks BuiltInLooks => field ??= new(screen, Slots, CodeImport, CodeDialog);
    [Feature] public BuiltInCards BuiltInCards => field ??= new(screen, Assets, Labels, Overlays);

    // the studio's texts and tools
    [Feature] public StudioTexts StudioTexts => field ??= new(screen);
    [Feature] public TextForm TextForm => field ??= new(screen, Ornaments);
    [Feature] public TextEditor TextEditor => field ??= new(screen, StudioTexts, TextForm, Ornaments, Buttons);
    [Feature]
    public StudioTools StudioTools => field ??= new(screen, StudioTexts, TextEditor, TextForm, Ornaments, Buttons, () => ScenePhoto.Export(),
        () => Pictures.Window.IsOpen);
    [Feature] public ScenePhoto ScenePhoto => field ??= new(screen, StudioTexts, StudioTools, Android);
    [Feature] public ScenePicking ScenePicking => field ??= new(screen);
    [Feature] public StudioPresses StudioPresses => field ??= new(screen, StudioTexts, TextEditor, StudioTools, ScenePicking, Windows);

    // the look of the interface
    [Feature] public Decoration Decoration => field ??= new(screen, Ornaments, () => Poses.Editor.IsOpen);
    [Feature] public Theme Theme => field ??= new(screen, Decoration, Tinted);
    [Feature] public PanelSkins Skins => field ??= new(screen, Ornaments, Theme);
    [Feature] public PressEffects PressEffects => field ??= new(screen, Skins, Decoration);
    [Feature] public TapBursts TapBursts => field ??= new(screen);
    [Feature] public SoftButtons SoftButtons => field ??= new(screen, Theme);
    [Feature]
    public Overlays Overlays => field ??= new(screen, PressEffects, TapBursts, () => LinkBanner, Fading, HiddenInPhotos,
        () => Poses.Editor.IsOpen, () => Pictures);

    // the title
    [Feature] public TitleCharacter TitleCharacter => field ??= new(screen);
    [Feature] public TitlePainting Title => field ??= new(screen, Assets, TitleCharacter);

    // the home screen
    [Feature] public FrameRate FrameRate => field ??= new(screen, Labels, Buttons, Overlays, CodeEntry);
    public LinkBanner LinkBanner => field ??= new(screen, Assets, Overlays, Pictures.Window);
    [Feature] public HomeControls HomeControls => field ??= new(screen, Overlays, FrameRate, LinkBanner, CodeEntry);

    [Feature] public AndroidGlue Android => field ??= new(screen, Overlays);

    /// <summary>What waits for the fade of a new screen to end. The glow of a press has a fade of its own.</summary>
    Func<DisplayObject?>[] Fading =>
    [
        () => Export.Window,

        () => CodeEntry.Entry,

        () => FrameRate.Tile,
        () => Decoration.Overlay,
    ];

    Func<DisplayObject?>[] HiddenInPhotos =>
    [
        () => Poses.Panel.Window,
        () => Poses.Panel.ZoomBar,
        () => Poses.Markers.Layer,

        () => Pictures.Header.Bar,
        () => Pictures.Window.Window,
        () => Pictures.Handles.Layer,

        () => Export.Window,

        () => FrameRate.Tile,
        () => Decoration.Overlay,
    ];

    /// <summary>The tools' windows: a press on one of them moves nothing behind it.</summary>
    Func<DisplayObject?>[] Windows =>
    [
        () => Pictures.Window.Window,
        () => Pictures.Header.Bar,

        () => AdjustWindow.Window,
        () => Palette.Window,

        () => Poses.Panel.Window,
        () => Poses.Prompts.Dialog,

        () => CodeDialog.Window,
    ];

    /// <summary>Panels that lie directly on the main timeline and take the theme's colours there.</summary>
    Func<DisplayObject?>[] Tinted =>
    [
        () => Poses.Panel.Window,
        () => Poses.Panel.ZoomBar,

        () => Export.Window,

        () => Pictures.Header.Bar,
        () => Pictures.Window.Window,

        () => Poses.Prompts.Dialog,
    ];
}

partial class MainTimeline
{
    /// <summary>The features of the present host, whatever screen shows; null until the title has made the first.</summary>
    internal Features? Features => this["gpzRuntime"].Is(out CustomiseScreen? host) ? host.Features : null;
}
