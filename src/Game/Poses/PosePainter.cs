namespace Plumiver.Game;

/// <summary>Lays own poses over figures that stand in their base stance, and takes them off again without a trace.</summary>
sealed class PosePainter(CustomiseScreen screen) : Feature(screen)
{
    [Exposed] public PoseCache Cache { get; } = new();

    /// <summary>By figure, its <see cref="PosedFigure"/> while it wears a pose.</summary>
    [Names("gpeStates")] public Dictionary PosedFigures = new();

    /// <summary>The figure at home, which the editors work on.</summary>
    [Names("gpeAvatar")] public CharacterRig? FigureAtHome() => game.TryRig;

    public PosedFigure? StateOf(DisplayObject? avatar) => PosedFigures.Lookup(avatar).As<PosedFigure>();

    /// <summary>Shows a pose, or none while the figure stands in another stance than its base. True when the figure has changed.</summary>
    public bool Apply(MovieClip avatar, Pose? wanted)
    {
        if (wanted is not { } pose || avatar.currentFrame != pose.Base) return Restore(avatar);
        if (Cache.Reuse(avatar, pose)) return false;

        if (StateOf(avatar) is not { IsCurrent: true } figure)
        {
            Restore(avatar);
            PosedFigures.Store(avatar, figure = new(avatar));
        }
        figure.Record();
        foreach (var node in figure.Nodes)
        {
            var placed = node.Base.clone();
            placed.concat(Delta(node.Bone.Driver, figure, pose));
            node.Place(placed);
        }
        figure.ApplyOrder(pose);
        Cache.Remember(figure, pose);
        return true;
    }

    /// <summary>What a pose does to all that a bone carries, in the coordinates of the figure.</summary>
    public Matrix Delta(Bone bone, PosedFigure figure, Pose pose)
    {
        var delta = new Matrix();
        if (figure[bone] is not { } node) return delta;

        if (pose[bone] is { } values)
        {
            // finding a joint takes a thousand hit tests, and a bone that only moves needs none
            var shape = values.Shape();
            var joint = Same(shape, delta) ? new() : Joint(node, figure);
            delta.translate(-joint.x, -joint.y);
            delta.concat(shape);
            delta.translate(joint.x + values[BoneAxis.X], joint.y + values[BoneAxis.Y]);
        }
        if (pose.Linked && bone.Parent is { } parent) delta.concat(Delta(parent, figure, pose));
        return delta;
    }

    Point Joint(PosedFigure.Node node, PosedFigure figure) => HandedOver.Joints.PointOf(node, figure);

    /// <summary>The joint of a bone in the coordinates of its own clip; the origin on a figure without a pose.</summary>
    public Point JointOf(Bone bone, DisplayObject clip)
    {
        if (StateOf(clip.Parent) is not { } figure || figure[bone] is not { } node) return new();

        var joint = Joint(node, figure);
        var (x, y) = node.Base.ToLocal(joint.x, joint.y);
        return new(x, y);
    }

    bool Restore(MovieClip avatar)
    {
        if (StateOf(avatar) is not { } figure) return false;

        Cache.Forget(avatar);
        figure.Restore();
        return PosedFigures.Remove(avatar);
    }

    [Names("gpeRestore")]
    public void LiftFrom(MovieClip? avatar)
    {
        if (avatar != null) Restore(avatar);
    }

    /// <summary>For whoever replaces characters or their assignments; the next step poses them anew.</summary>
    [Names("gpeRestoreAll")]
    public void RestoreAll()
    {
        foreach (var (avatar, _) in PosedFigures.Entries) LiftFrom(avatar.As<MovieClip>());
    }

    /// <summary>Lets go of the figures that have left the stage.</summary>
    public void Sweep()
    {
        foreach (var (key, _) in PosedFigures.Entries)
            if (key.Is(out MovieClip? avatar) && avatar.FindStage() == null) Restore(avatar);
    }

    public static bool Same(Matrix m, Matrix n)
    {
        return Factor(m.a, n.a) && Factor(m.b, n.b) && Factor(m.c, n.c) && Factor(m.d, n.d) && Shift(m.tx, n.tx) && Shift(m.ty, n.ty);

        static bool Factor(double a, double b) => Math.Abs(a - b) < 0.00001;
        static bool Shift(double a, double b) => Math.Abs(a - b) < 0.001;
    }
}
