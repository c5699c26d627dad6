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
            if (at is { x: >= 10 and <= 248, y: >= 65 and <= 480 }) joints.Add(new() { Bone = bone, node = clip, x = at.x, y = at.y });
        }
        return joints;
    }

    [Names("gpeJoints")] public AsArray JointList() => [.. Joints()];

    /// <summary>The nearest marker; or else the selected bone, when its grip or its drawing was pressed.</summary>
    public JointMarker? At(Point onStage)
    {
        var press = game.globalToLocal(onStage);
        if (press is not { x: >= 4 and <= 256, y: >= 62 and <= 493 }) return null;

        var joints = Joints();
        if (joints.MinBy(joint => Point.distance(joint, press)) is { } nearest && Point.distance(nearest, press) < MarkerReach) return nearest;
        if (joints.Find(joint => joint.Bone == draft.Selected) is not { } selected) return null;

        bool onGrip = draft.DragMode == PoseDraft.Rotate && Point.distance(new(selected.x + GripX, selected.y + GripY), press) < GripReach;
        return onGrip || selected.node.hitTestPoint(onStage.x, onStage.y, shapeFlag: true) ? selected : null;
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
        if (joints.Find(joint => joint.Bone == draft.Selected) is { } selected) DrawSelected(g, selected.x, selected.y);
        drawnAt = Stage.Changes;
    }

    static void DrawSelected(Graphics g, double x, double y)
    {
        // a light line under the dark one shows the ring on dark clothes too
        g.lineStyle(3.5, PoseWidgets.White, 0.55);
        g.drawCircle(x, y, Ring);
        g.lineStyle(1.5, Outline, 0.9);
        g.drawCircle(x, y, Ring);

        double gripX = x + GripX, gripY = y + GripY;
        Disc(g, gripX, gripY, 7.5, Chosen);
        g.moveTo(gripX - 4, gripY);
        g.lineTo(gripX + 4, gripY);
        g.moveTo(gripX, gripY - 4);
        g.lineTo(gripX, gripY + 4);

        g.lineStyle(2, Outline);
        Disc(g, x, y, 7, Chosen);
    }

    static void Disc(Graphics g, double x, double y, double radius, uint colour, double alpha = 1)
    {
        g.beginFill(colour, alpha);
        g.drawCircle(x, y, radius);
        g.endFill();
    }
}
