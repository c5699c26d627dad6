namespace Plumiver.Game;

/// <summary>The poses that players make themselves: the classes that take part, and what they do together in every step.</summary>
sealed class OwnPoses : Feature
{
    const int SweepSteps = 60;

    int steps;

    [Feature] public PoseStatus Status { get; } = new();
    [Feature] public PoseCatalogue Catalogue { get; }
    [Feature] public PosePainter Painter { get; }

    public OwnPoses(CustomiseScreen screen) : base(screen)
    {
        Catalogue = new(screen, Status);
        Painter = new(screen);
    }

    public void gpeTick()
    {
        Catalogue.DropStaleAssignments();
        foreach (var (holder, slot) in new ShownFigures(game, Slot))
        {
            // one odd character must not leave the others without their poses
            try
            {
                gpePaint(holder, slot);
            }
            catch (Exception failure)
            {
                Stage.Report(failure, nameof(gpePaint));
            }
        }
        if (++steps % SweepSteps == 0) Painter.Sweep();
    }

    /// <summary>Gives the figure in a holder the pose of its slot. The title shows none.</summary>
    public void gpePaint(DisplayObject? wrapper, int slot)
    {
        if (wrapper is not { visible: true } || wrapper.Find("char") is not MovieClip avatar) return;
        Painter.Apply(avatar, game.mapx.Int < Map.Home ? null : Catalogue.Assigned(slot));
    }

    public void gpeDetach() => Painter.gpeRestoreAll();
}
