namespace Plumiver.Game;

/// <summary>
/// Fits the movie's timelines to this edition, after they are loaded and before anything is built from them:
/// cuts the sections that it leaves out, closes the gaps in the bottom bar, and gives buttons a place to be pressed.
/// </summary>
sealed class GameScope
{
    /// <summary>The one music of this edition.</summary>
    public const string TheSong = "titlemusic";

    internal const double LongestTitleWaitMs = 6000;

    const string TabsClass = "selelcted_4944", BarClass = "bottombar_4943", PropsPanelClass = "propsgoos_5095", SkitMakerClass = "mmakker_5145";

    // the bottom bar lost its middle buttons; the others move together
    const float HomeAndStudioShift = 212.1f, OptionsShift = -211.4f;
    const float OutOfSight = -5000;

    const int InvisibleRectangleArt = 85, RestoredButtonSymbol = 65000;

    static readonly HashSet<string> RemovedSections =
    [
        "games", "gamespage", "morlosetup", "retrymini", "minigame1", "minigame2", "minigame3", "minigame4",
        "minigame5", "minigame6", "minigame7", "minigame8", "life",
    ];

    /// <summary>Pictures that timelines place although the content has no record of them.</summary>
    static readonly (int Art, float Width, float Height)[] PlacedBitmaps = [(103, 204, 343), (101, 245, 240), (102, 90, 90)];

    readonly Rig rig;
    readonly HashSet<int> removedFrames = [];
    readonly int homeFrame;
    double? titleWaitStart;

    /// <summary>Changes the content and installs the hooks through which the player asks this scope.</summary>
    public GameScope(Rig rig)
    {
        this.rig = rig;
        var main = rig.Symbols[0] ?? throw new InvalidDataException("The game data has no main timeline");
        homeFrame = main.Labels?.GetValueOrDefault("home") is > 0 and int home
            ? home : throw new InvalidDataException("The main timeline has no home frame");

        FindRemovedFrames(main);
        PatchTabs();
        PatchBar();
        RestoreStudioButtons();
        foreach (var (art, width, height) in PlacedBitmaps) rig.Art[art] = new(0, 0, width, height);
        RemoveMusicPicker();

        MovieClip.FrameGuard = Guard;
        World.Current.BeforeDraw = CleanPicture;
        Sound.AssetRedirect = OnlyTheSong;
    }

    void FindRemovedFrames(RigSymbol main)
    {
        var labels = main.LabelList!;
        for (int i = 0; i < labels.Count; i++)
        {
            if (!RemovedSections.Contains(labels[i].Name)) continue;
            int end = i + 1 < labels.Count ? labels[i + 1].Frame : main.FrameCount + 1;
            for (int frame = labels[i].Frame; frame < end; frame++) removedFrames.Add(frame);
        }
    }

    /// <summary>The highlights of the bottom bar's tabs, by the column in which they stand.</summary>
    void PatchTabs()
    {
        if (Find(TabsClass) is not { } tabs) return;

        var columns = Array.ConvertAll(tabs.Table, p => Column(p.M.x));
        for (int f = 0; f < tabs.Frames.Length; f++)
            tabs.Frames[f] = Array.FindAll(tabs.Frames[f], i => columns[i] is 0 or 1 or 5);

        for (int i = 0; i < columns.Length; i++)
            Shift(ref tabs.Table[i], columns[i] switch { 0 or 1 => HomeAndStudioShift, 5 => OptionsShift, _ => 0 });
    }

    static int Column(float x) => x switch { < -283 => 0, < -142 => 1, < 0 => 2, < 141 => 3, < 282 => 4, _ => 5 };

    void PatchBar()
    {
        foreach (ref var button in Placements(BarClass))
            switch (Name(button))
            {
                case "homebt" or "studiobt": Shift(ref button, HomeAndStudioShift); break;
                case "chatbt": Shift(ref button, OptionsShift); break;
                case "morlobt" or "lifebt" or "gamesbt": Remove(ref button); break;
            }
    }

    /// <summary>The buttons of the studio's props panel become invisible rectangles over the panel's own drawing.</summary>
    void RestoreStudioButtons()
    {
        if (!rig.Art[InvisibleRectangleArt].Exists) return;
        rig.Symbols[RestoredButtonSymbol] = MakeButton(rig.Art[InvisibleRectangleArt]);

        foreach (ref var child in Placements(PropsPanelClass))
            switch (Name(child))
            {
                case "petsbt" or "propsbt" or "specialbt" or "extrabt" or "rightbt" or "leftbt" or "godownbt":
                    child.Char = RestoredButtonSymbol;
                    break;
                case "scalea":
                    foreach (ref var part in Placements(rig.Symbols[child.Char]))
                        if (Name(part) is "plusbt" or "minusbt") part.Char = RestoredButtonSymbol;
                    break;
                case var name when name.StartsWith("propbt", StringComparison.Ordinal):
                    if (rig.Symbols[child.Char] is { } picture) Array.Fill(picture.Frames, []);
                    break;
            }

        if (Find(PropsPanelClass) is { Frames.Length: >= 3 } panel) KeepObjectsThroughMoveDown(panel);
    }

    RigSymbol MakeButton(RigArt art)
    {
        float width = Measures.PropButtonWidth / (art.XMax - art.XMin), height = Measures.PropButtonHeight / (art.YMax - art.YMin);
        var rectangle = new RigPlacement
        {
            Depth = 1, Char = InvisibleRectangleArt, Name = Math.Max(0, rig.Strings.IndexOf("")), Birth = 1, Color = -1,
            M = new(width, 0, 0, height, -width * (art.XMin + art.XMax) / 2, -height * (art.YMin + art.YMax) / 2),
        };
        return new() { Id = RestoredButtonSymbol, FrameCount = 1, Table = [rectangle], Frames = [[0]] };
    }

    /// <summary>Frame 3 shows the panel further down. Its objects stay what scripts made of them; only the background is new.</summary>
    static void KeepObjectsThroughMoveDown(RigSymbol panel)
    {
        const int Before = 2, MovedDownFrame = 3, PanelBackgroundDepth = 2;
        foreach (int i in panel.Frames[MovedDownFrame - 1])
        {
            ref var moved = ref panel.Table[i];
            if (moved.Depth == PanelBackgroundDepth) moved.Birth = MovedDownFrame;
            else
                foreach (int j in panel.Frames[Before - 1])
                    if (panel.Table[j].Depth == moved.Depth && panel.Table[j].Char == moved.Char)
                    {
                        moved.Birth = panel.Table[j].Birth;
                        break;
                    }
        }
    }

    void RemoveMusicPicker()
    {
        const int MusicLabelDepth = 6;
        foreach (ref var child in Placements(SkitMakerClass))
            if (child.Depth == MusicLabelDepth || Name(child) is "musicbt" or "musicx") Remove(ref child);
    }

    RigSymbol? Find(string symbol) => rig.FindSymbol(ClipNames.Linkage(symbol));
    Span<RigPlacement> Placements(string symbol) => Placements(Find(symbol));
    static Span<RigPlacement> Placements(RigSymbol? symbol) => symbol == null ? [] : symbol.Table;
    string Name(in RigPlacement placement) => rig.Strings[placement.Name];
    static void Shift(ref RigPlacement placement, float by) => placement.M = placement.M with { x = placement.M.x + by };

    static void Remove(ref RigPlacement placement)
    {
        placement.Hidden = true;
        placement.M = placement.M with { x = OutOfSight };
    }

    /// <summary>Where a jump of the main timeline leads: from removed sections home.</summary>
    int Guard(MovieClip clip, int frame) => clip == Stage.Root && removedFrames.Contains(frame) ? homeFrame : frame;

    static string OnlyTheSong(string name) => name.EndsWith("music", StringComparison.Ordinal) ? TheSong : name;

    /// <summary>Keeps the glow, the entry button and the skins out of pictures of the stage. Answers how to show them again.</summary>
    static Action? CleanPicture(DisplayObject source)
    {
        if (Stage.Current is not { } stage || Stage.Root is not { } root) return null;
        if (source != stage && source != root) return null;

        var features = (root as MainTimeline)?.Features;
        List<DisplayObject?> overlays = [features?.PressEffects.Glow];
        if (source == stage)
        {
            overlays.Add(features?.CodeEntry.Entry);
            if (root is DisplayObjectContainer parent)
                for (int i = 0; i < parent.numChildren; i++)
                    if (parent.getChildAt(i) is { name: "g3pSkin" } skin) overlays.Add(skin);
        }

        var hidden = overlays.OfType<DisplayObject>().Where(o => o.visible).ToList();
        foreach (var overlay in hidden) overlay.visible = false;
        return () => hidden.ForEach(overlay => overlay.visible = true);
    }

    /// <summary>
    /// Whether the title screen has painted itself, or another screen shows. It is waited for only so long,
    /// counted from the first time.
    /// </summary>
    public bool TitleIsUp
    {
        get
        {
            if (Stage.Root is not MainTimeline game) return false;
            if (game.mapx != Map.Title) return true;

            double now = Platform.Current.Milliseconds;
            if (now - (titleWaitStart ??= now) > LongestTitleWaitMs) return true;

            return game.Features is { } features && (features.Assets.HasFailed || features.Title.Logo is { painted: true });
        }
    }

    /// <summary>Whether pictures of the title are still being read.</summary>
    public static bool TitleStillLoads => (Stage.Root as MainTimeline)?.Features?.HandedOver.PicturesPending > 0;
}
