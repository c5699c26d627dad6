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
    [Exposed] public HandedOver HandedOver { get; set; } = new();

    // the tabs
    [Exposed] public PresetTab PresetTab => field ??= new(screen, BuiltInCards, BuiltInLooks, Slots);
    [Exposed] public BodyTab BodyTab => field ??= new(screen);
    [Exposed] public ProfileTab ProfileTab => field ??= new(screen);
    [Exposed] public RandomLook RandomLook => field ??= new(screen);
    [Exposed] public RandomColours RandomColours => field ??= new(screen, BodyTab, Outlines);

    // what features draw with
    [Exposed] public Assets Assets => field ??= new(screen);
    [Exposed] public Labels Labels => field ??= new(screen);
    [Exposed] public Ornaments Ornaments => field ??= new(screen, Labels);
    [Exposed] public GameButtons Buttons => field ??= new(screen, Labels, Skins);

    // colour tools and part adjust
    [Exposed] public Outlines Outlines => field ??= new(screen);
    [Exposed] public HairAccessories HairAccessories => field ??= new(screen);
    [Exposed] public CharacterColours Colours => field ??= new(screen, Outlines, Placer, BodyTab);
    [Exposed] public PartPlacer Placer => field ??= new(screen);
    [Exposed] public BrowPainter BrowPainter => field ??= new(screen, Placer, Outlines);
    [Exposed] public FacePainter FacePainter => field ??= new(screen, Placer);
    [Exposed] public PartPainter PartPainter => field ??= new(screen, Placer);
    [Exposed]
    public AvatarPainter Painter =>
        field ??= new(screen, Outlines, BrowPainter, FacePainter, PartPainter, Films, Poses.Painter, Pictures.Painter);
    [Exposed] public ChipPanels ChipPanels => field ??= new(screen, Colours, Outlines, Labels, Buttons);
    [Exposed] public ColourChips Chips => field ??= new(screen, Colours, ChipPanels, Palette, AdjustWindow);
    [Exposed]
    public ColourPalette Palette =>
        field ??= new(screen, Colours, HairAccessories, Labels, Ornaments, Buttons, () => AdjustWindow.Close());
    [Exposed]
    public AdjustWindow AdjustWindow =>
        field ??= new(screen, Painter, FacePainter, BrowPainter, Labels, Buttons, Palette, () => Chips.IsPickerOpen(),
            category => Pictures.Actions.OpenFit(category));

    // own poses
    [Exposed] public OwnPoses Poses => field ??= new(screen, Labels, Ornaments, Buttons, Overlays);

    // own pictures
    [Exposed]
    public OwnPictures Pictures => field ??= new(screen, Labels, Buttons, Colours, Poses, StudioTexts,
        () => Palette.Window != null, target => StudioPresses.IsForControl(target));

    // layered exports
    [Exposed] public LayerCapture Capture => field ??= new();
    [Exposed] public ExportPanel Export => field ??= new(screen, Capture, Labels, Buttons, Android);
    [Exposed] public FilmCache Films => field ??= new(screen, Pictures.Library);

    // share codes and slot pages
    [Exposed] public WholeSlots Slots => field ??= new(screen, Poses);
    [Exposed] public SlotPages SlotPages => field ??= new(screen, Slots, Poses.Editor, Labels, Buttons);
    [Exposed] public ShareCodes Codes => field ??= new(screen, Poses.Catalog);
    [Exposed] public CodeImport CodeImport => field ??= new(screen, Codes, Slots, Poses.Catalog);
    [Exposed] public CodeControls CodeControls => field ??= new(screen, Labels, Ornaments, Buttons);
    [Exposed] public CodeDialog CodeDialog => field ??= new(screen, CodeControls, Codes, CodeImport);
    [Exposed] public CodeEntry CodeEntry => field ??= new(screen, CodeDialog, CodeControls, CodeImport);
    [Exposed] public BuiltInLooks BuiltInLooks => field ??= new(screen, Slots, CodeImport, CodeDialog);
    [Exposed] public BuiltInCards BuiltInCards => field ??= new(screen, Assets, Labels, Overlays);

    // the studio's texts and tools
    [Exposed] public StudioTexts StudioTexts => field ??= new(screen);
    [Exposed] public TextForm TextForm => field ??= new(screen, Ornaments);
    [Exposed] public TextEditor TextEditor => field ??= new(screen, StudioTexts, TextForm, Ornaments, Buttons);
    [Exposed]
    public StudioTools StudioTools => field ??=
        new(screen, StudioTexts, TextEditor, TextForm, Ornaments, Buttons, () => ScenePhoto.Export());
    [Exposed] public ScenePhoto ScenePhoto => field ??= new(screen, StudioTexts, StudioTools, Android);
    [Exposed] public ScenePicking ScenePicking => field ??= new(screen);
    [Exposed] public StudioPresses StudioPresses => field ??= new(screen, StudioTexts, TextEditor, StudioTools, ScenePicking, Windows);

    // the look of the interface
    [Exposed] public Decoration Decoration => field ??= new(screen, Ornaments, () => Poses.Editor.IsOpen);
    [Exposed] public Theme Theme => field ??= new(screen, Decoration, Tinted);
    [Exposed] public PanelSkins Skins => field ??= new(screen, Ornaments, Theme);
    [Exposed] public PressEffects PressEffects => field ??= new(screen, Skins, Decoration);
    [Exposed] public TapBursts TapBursts => field ??= new(screen);
    [Exposed] public SoftButtons SoftButtons => field ??= new(screen, Theme);
    [Exposed]
    public Overlays Overlays => field ??= new(screen, PressEffects, TapBursts, () => LinkBanner, Fading, HiddenInPhotos,
        () => Poses.Editor.IsOpen, () => Pictures);

    // the title
    [Exposed] public TitleCharacter TitleCharacter => field ??= new(screen);
    [Exposed] public TitlePainting Title => field ??= new(screen, Assets, TitleCharacter);

    // the home screen
    [Exposed] public FrameRate FrameRate => field ??= new(screen, Labels, Buttons, Overlays, CodeEntry);
    public LinkBanner LinkBanner => field ??= new(screen, Assets, Overlays, Pictures.Window);
    [Exposed] public HomeControls HomeControls => field ??= new(screen, Overlays, FrameRate, LinkBanner, CodeEntry);

    [Exposed] public AndroidGlue Android => field ??= new(screen, Overlays);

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
