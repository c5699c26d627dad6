namespace Plumiver.Game;

/// <summary>A bone's joint, in the coordinates of the main timeline.</summary>
[Script]
sealed partial class JointMarker : Point
{
    public required Bone Bone { get; init; }
    public required DisplayObject node;
    public string key => Bone.Key;
}

/// <summary>The joints of the figure in the pose editor: where they are, their markers, and which of them a press means.</summary>
sealed class PoseMarkers(CustomiseScreen screen, PosePainter painter, PoseDraft draft) : Feature(screen)
{
    const uint Outline = 0x514A84, Chosen = 0xFFE29A;
    const double Ring = 26, GripX = 26, GripY = -20, GripReach = 14;

    // the tools lie above, the panel beside
    const double Top = 65, Right = 248;

    /// <summary>How far from a joint a press still means its marker.</summary>
    public const double MarkerReach = 16;

    /// <summary>The layer of the markers, which takes no presses; null while the editor is closed.</summary>
    [Names("gpeHandles")] public Sprite? Layer;

    // the stage as it was when they were drawn
    long drawnAt;

    public void Add() => game.addChild(Layer = new() { name = "gpeJoints", mouseEnabled = false, mouseChildren = false });

    public void Remove()
    {
        Layer?.Parent?.removeChild(Layer);
        Layer = null;
    }

    /// <summary>The joints that can be seen beside the panel.</summary>
    List<JointMarker> Joints()
    {
        List<JointMarker> joints = [];
        var avatar = painter.FigureAtHome();
        foreach (var bone in Bone.All)
        {
            if (avatar.Find(bone.Key) is not { visible: true } clip) continue;
            var at = game.globalToLocal(clip.localToGlobal(painter.JointOf(bone, clip)));
            if (at is { x: >= 10 and <= Right, y: >= Top and <= 480 }) joints.Add(new() { Bone = bone, node = clip, x = at.x, y = at.y });
        }
        return joints;
    }

    [Names("gpeJoints")] public AsArray JointList() => [.. Joints()];

    JointMarker? SelectedOf(List<JointMarker> joints) => joints.Find(joint => joint.Bone == draft.Selected);

    /// <summary>What the selected bone is turned by, always within reach; null while a drag moves it.</summary>
    Point? GripOf(JointMarker? selected) =>
        selected == null || draft.DragMode != PoseDraft.Rotate ? null
        : new(Math.Min(selected.x + GripX, Right), Math.Max(selected.y + GripY, Top));

    /// <summary>The nearer one of marker and grip; or else the selected bone, when its drawing was pressed.</summary>
    public JointMarker? At(Point onStage)
    {
        var press = game.globalToLocal(onStage);
        if (press is not { x: >= 4 and <= 256, y: >= 62 and <= 493 }) return null;

        var joints = Joints();
        if (joints.MinBy(joint => Point.distance(joint, press)) is not { } nearest) return null;
        double toMarker = Point.distance(nearest, press);

        // the grip often lies on the marker of another bone, and is drawn above it
        var selected = SelectedOf(joints);
        double toGrip = GripOf(selected) is { } grip ? Point.distance(grip, press) : double.PositiveInfinity;
        if (toGrip < GripReach && toGrip <= toMarker) return selected;
        if (toMarker < MarkerReach) return nearest;
        return selected?.node.hitTestPoint(onStage.x, onStage.y, shapeFlag: true) == true ? selected : null;
    }

    [Names("gpeDraw")]
    public void Draw()
    {
        // whatever moves or selects a joint changes the stage, too
        if (Layer == null || drawnAt == Stage.Changes) return;

        var g = Layer.graphics;
        var joints = Joints();
        g.clear();
        g.lineStyle(1.3, PoseWidgets.White, 0.9);
        foreach (var joint in joints)
        {
            if (!draft.Pose.Linked || joints.Find(other => other.Bone == joint.Bone.Parent) is not { } parent) continue;
            g.moveTo(joint.x, joint.y);
            g.lineTo(parent.x, parent.y);
        }
        foreach (var joint in joints)
        {
            if (joint.Bone == draft.Selected) continue;
            g.lineStyle(1.5, Outline);
            Disc(g, joint.x, joint.y, 4.5, PoseWidgets.White, 0.8);
        }
        if (SelectedOf(joints) is { } selected) DrawSelected(g, selected, GripOf(selected));
        drawnAt = Stage.Changes;
    }

    static void DrawSelected(Graphics g, Point joint, Point? grip)
    {
        // a light line under the dark one shows the ring on dark clothes too
        g.lineStyle(3.5, PoseWidgets.White, 0.55);
        g.drawCircle(joint.x, joint.y, Ring);
        g.lineStyle(1.5, Outline, 0.9);
        g.drawCircle(joint.x, joint.y, Ring);

        if (grip != null)
        {
            Disc(g, grip.x, grip.y, 7.5, Chosen);
            g.moveTo(grip.x - 4, grip.y);
            g.lineTo(grip.x + 4, grip.y);
            g.moveTo(grip.x, grip.y - 4);
            g.lineTo(grip.x, grip.y + 4);
        }

        g.lineStyle(2, Outline);
        Disc(g, joint.x, joint.y, 7, Chosen);
    }

    static void Disc(Graphics g, double x, double y, double radius, uint colour, double alpha = 1)
    {
        g.beginFill(colour, alpha);
        g.drawCircle(x, y, radius);
        g.endFill();
    }
}
