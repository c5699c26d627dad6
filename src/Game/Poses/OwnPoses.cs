namespace Plumiver.Game;

/// <summary>The poses that players make themselves: the classes that take part, and what they do together in every step.</summary>
sealed class OwnPoses : Feature
{
    const int SweepSteps = 60;

    /// <summary>What the editor hears of the whole stage. It comes first, so that a press on a joint reaches nothing below.</summary>
    public static readonly Listener[] OnStage =
    [
        new("mouseDown", f => f.Poses.Drags.Press, true, 5000),
        new("mouseMove", f => f.Poses.Drags.Move),
        new("mouseMove", f => f.Poses.Drags.MoveDial),
        new("mouseUp", f => f.Poses.Drags.ReleaseDial),
        new("mouseUp", f => f.Poses.Drags.Release),
        new("mouseUp", f => f.Poses.Repeat.Stop),
        new("mouseLeave", f => f.Poses.View.LetGo),
        new("deactivate", f => f.Poses.View.LetGo),
        new("keyDown", f => f.Poses.Actions.PressKey, Priority: 5000),
    ];

    int steps;

    [Exposed] public PoseStatus Status { get; } = new();
    [Exposed] public PoseCatalog Catalog { get; }
    [Exposed] public PosePainter Painter { get; }

    // body tab and pickers
    [Exposed] public PoseWidgets Widgets { get; }
    [Exposed] public PoseEntry Entry { get; }
    [Exposed] public PosePages Pages { get; }

    // the editor
    [Exposed] public PoseDraft Draft { get; }
    [Exposed] public PosePreview Preview { get; }
    [Exposed] public PosePanel Panel { get; }
    [Exposed] public PosePrompts Prompts { get; }
    [Exposed] public PoseMarkers Markers { get; }
    [Exposed] public PoseDrags Drags { get; }
    [Exposed] public PoseRepeat Repeat { get; }
    [Exposed] public PoseView View { get; }
    [Exposed] public PoseEditor Editor { get; }
    [Exposed] public PoseActions Actions { get; }

    public OwnPoses(CustomiseScreen screen, Labels labels, Ornaments ornaments, GameButtons buttons, Overlays overlays) : base(screen)
    {
        Catalog = new(screen, Status);
        Painter = new(screen);

        Widgets = new(screen, labels, ornaments, buttons);
        Entry = new(screen, Widgets, Catalog, Painter, overlays, () => Editor!.Open());
        Pages = new(screen, Widgets, Catalog, Painter);

        Draft = new(Status, Painter);
        Preview = new(screen);
        Panel = new(screen, Widgets, Status, Draft, Preview, () => Actions!);
        Prompts = new(screen, Widgets);
        Markers = new(screen, Painter, Draft);
        Drags = new(screen, Status, Painter, Draft, Panel, Prompts, Markers);
        Repeat = new(() => Editor!.IsOpen && !Prompts.IsOpen);
        View = new(screen, Panel, Preview, Markers, Prompts, Drags, Repeat);
        Editor = new(screen, Status, Catalog, Painter, Draft, Panel, View, Entry);
        Actions = new(screen, Status, Draft, Panel, Prompts, Drags, Repeat, Editor);
    }

    [Names("gpeTick")]
    public void Tick()
    {
        if (game.mapx.Int < Map.Home) Catalog.HideWhatDoesNotFit();
        else Catalog.DropStaleAssignments();
        Editor.Follow();
        ShowEntry();
        foreach (var (holder, slot) in new ShownFigures(game, Slot))
        {
            // one odd character must not leave the others without their poses
            try
            {
                Paint(holder, slot);
            }
            catch (Exception failure)
            {
                Stage.Report(failure, "pose a figure");
            }
        }
        if (++steps % SweepSteps == 0) Painter.Sweep();
        Markers.Draw();
    }

    public void ShowEntry() => Entry.Show(Editor.IsOpen);

    /// <summary>Gives the figure in a holder the pose of its slot, or the editor's draft. The title shows none.</summary>
    [Names("gpePaint")]
    public void Paint(DisplayObject? holder, int slot)
    {
        if (holder is not { visible: true } || holder.Find("char") is not MovieClip avatar) return;

        bool edited = Editor.IsOpen && slot == Editor.PosedSlot && holder == game.@char;
        var pose = edited ? Draft.Pose : Catalog.Assigned(slot);
        if (!Painter.Apply(avatar, game.mapx.Int < Map.Home ? null : pose)) return;

        // bubble and emote were hung where the head had been
        if (game.mapx == Map.Studio) game.Studio.Scene.PlaceSpeech(slot);
        else if (game.mapx == Map.Skit) game.Skit.Playback.Stage.PlaceSpeech(holder == game.chars.Clip("char1") ? 1 : 2);
    }

    [Names("gpeDetach")]
    public void Detach()
    {
        Editor.Close();
        Painter.RestoreAll();
        Entry.Remove();
    }
}
