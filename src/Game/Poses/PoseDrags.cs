namespace Plumiver.Game;

/// <summary>A press that is moving or turning the selected bone. Points are in the coordinates of what was pressed: figure or dial.</summary>
sealed class BoneDrag(Point start, Point centre, BoneValues values) : AsObject
{
    public readonly Point Start = start, Centre = centre;
    public readonly double X = values[BoneAxis.X], Y = values[BoneAxis.Y], Rotation = values[BoneAxis.Rotation];

    /// <summary>Where the turn began; null while the pointer is too near the centre for an angle to mean anything.</summary>
    public Point? TurnStart;

    /// <summary>Whether it has made its one step of the history.</summary>
    public bool Changed;

    /// <summary>Degrees that the pointer has gone round the centre, from -180 to 180.</summary>
    public double TurnTo(Point pointer) => Math.IEEERemainder(Angle(pointer) - Angle(TurnStart!), 360);

    double Angle(Point point) => double.RadiansToDegrees(Math.Atan2(point.y - Centre.y, point.x - Centre.x));
}

/// <summary>Posing with the pointer: on the figure itself, and on the dial of the panel.</summary>
sealed class PoseDrags(CustomiseScreen screen, PoseStatus status, PosePainter painter, PoseDraft draft, PosePanel panel,
    PosePrompts prompts, PoseMarkers markers) : Feature(screen)
{
    const double ClearOfDial = 5;

    // nearer to the joint than this, a hand's tremble would spin the bone
    const double ClearOfJoint = 25;

    [Names("gpeDrag")] public BoneDrag? Drag;
    [Names("gpeDialDrag")] public BoneDrag? DialDrag;

    bool TakesPresses => panel.Window is { visible: true } && !prompts.IsOpen;

    /// <summary>Sees every press on the stage before what was pressed does.</summary>
    [Names("gpeDown")]
    public void Press(MouseEvent press)
    {
        if (!TakesPresses || panel.ZoomBar!.contains(press.target as DisplayObject)) return;
        if (markers.At(new(press.stageX, press.stageY)) is not { } joint || painter.FigureAtHome() is not { } avatar) return;

        press.stopImmediatePropagation();
        game.stage.focus = null;
        draft.Selected = joint.Bone;
        Drag = new(Pointer(press, avatar), avatar.globalToLocal(game.localToGlobal(joint)), draft.Values());

        // a press on the marker means the joint itself, wherever it lands: only beside it does it have a direction
        if (Point.distance(joint, new(press.stageX, press.stageY)) > PoseMarkers.MarkerReach) Drag.TurnStart = Drag.Start;
        panel.Refresh();
    }

    [Names("gpeMove")]
    public void Move(MouseEvent move)
    {
        if (!move.buttonDown) Release();
        if (Drag is not { } drag || painter.FigureAtHome() is not { } avatar) return;

        // the bone's values count before its parent has turned, scaled or mirrored it
        var parent = draft.Pose.Linked && draft.Selected.Parent is { } bone && painter.StateOf(avatar) is { } figure
            ? painter.Delta(bone, figure, draft.Pose)
            : new();
        var pointer = Pointer(move, avatar);
        if (draft.DragMode == PoseDraft.Move)
        {
            parent.invert();
            var shift = parent.deltaTransformPoint(pointer.subtract(drag.Start));
            Change(drag, BoneAxis.X, drag.X + shift.x);
            Change(drag, BoneAxis.Y, drag.Y + shift.y);
        }
        else if (drag.TurnStart != null)
        {
            bool mirrored = parent.a * parent.d < parent.b * parent.c;
            Change(drag, BoneAxis.Rotation, drag.Rotation + drag.TurnTo(pointer) * (mirrored ? -1 : 1));
        }
        else if (Point.distance(avatar.localToGlobal(drag.Centre), new(move.stageX, move.stageY)) >= ClearOfJoint) drag.TurnStart = pointer;
    }

    [Names("gpeUp")]
    public void Release(MouseEvent? release = null)
    {
        if (Drag is { Changed: true }) status.Say("Поза изменена. Можно отменить действие или сохранить.");
        Drag = null;
    }

    [Names("gpeDialDown")]
    public void PressDial(MouseEvent press)
    {
        if (!TakesPresses) return;

        press.stopImmediatePropagation();
        game.stage.focus = null;
        var start = Pointer(press, panel.Dial!);
        if (start.length >= ClearOfDial) DialDrag = new(start, new(), draft.Values()) { TurnStart = start };
    }

    [Names("gpeDialMove")]
    public void MoveDial(MouseEvent move)
    {
        if (!move.buttonDown) ReleaseDial();
        if (DialDrag is { } drag && panel.Dial is { } dial)
            Change(drag, BoneAxis.Rotation, drag.Rotation + drag.TurnTo(Pointer(move, dial)));
    }

    [Names("gpeDialUp")] public void ReleaseDial(MouseEvent? release = null) => DialDrag = null;

    /// <summary>Ends both kinds of drag without a word.</summary>
    public void Drop() => Drag = DialDrag = null;

    void Change(BoneDrag drag, BoneAxis axis, double value)
    {
        if (!draft.WouldChange(axis, value)) return;
        if (!drag.Changed) draft.Snapshot();
        drag.Changed = true;
        draft.Set(axis, value);
        panel.Refresh();
    }

    static Point Pointer(MouseEvent at, DisplayObject space) => space.globalToLocal(new(at.stageX, at.stageY));
}
