namespace Plumiver.Game;

/// <summary>A figure under an own pose: where its bones and layers would be without it, so that it can be taken off exactly.</summary>
sealed class PosedFigure(MovieClip avatar) : AsObject
{
    public sealed class Node(Bone bone, DisplayObject clip)
    {
        public readonly Bone Bone = bone;
        public readonly DisplayObject Clip = clip;

        /// <summary>Its matrix without the pose.</summary>
        public Matrix Base { get; private set; } = clip.LocalMatrix();

        /// <summary>Its matrix as the pose left it: anything else means that somebody has moved it since.</summary>
        public readonly Matrix Last = clip.LocalMatrix();

        // an adjusted cape has left its timeline before the pose came, and must not return to it
        bool onTimeline = !clip.Scripted;

        bool IsUntouched => PosePainter.Same(Clip.LocalMatrix(), Last);

        /// <summary>Takes a point of the figure back to where it lies without the pose.</summary>
        public Mat Unposing => Mat.Mul(Base.ToMat(), Last.ToMat().Inverse());

        public int Frame => (Clip as MovieClip)?.currentFrame ?? 0;
        public DisplayObject? Skin => Clip.GetMember("skinc").As<DisplayObject>();

        public void Place(Matrix m)
        {
            Clip.SetMatrixFromScript(m);
            Last.setTo(m.a, m.b, m.c, m.d, DisplayObject.Twip(m.tx), DisplayObject.Twip(m.ty));
        }

        public void FollowOthers()
        {
            if (IsUntouched) return;
            Base = Clip.LocalMatrix();
            onTimeline = !Clip.Scripted;
        }

        public void Restore()
        {
            if (!IsUntouched) return;
            Clip.SetMatrixFromScript(Base);
            if (onTimeline) Clip.followTimeline();
        }
    }

    public readonly MovieClip Avatar = avatar;

    /// <summary>The stance that all this is true for.</summary>
    public readonly int Frame = avatar.currentFrame;

    /// <summary>Its children without the pose, the lowest first.</summary>
    public readonly DisplayObject[] Order = ChildrenOf(avatar);

    readonly Node?[] nodes = new Node?[Bone.WithAttached.Length];

    /// <summary>False once the timeline has gone on: stances that stack the limbs differently replace their clips.</summary>
    public bool IsCurrent => Avatar.currentFrame == Frame && Array.TrueForAll(Order, child => child.Parent == Avatar);

    public Node? this[Bone bone] => nodes[bone.Index];
    public IEnumerable<Node> Nodes => nodes.OfType<Node>().Where(node => node.Clip.Parent == Avatar);

    public static DisplayObject[] ChildrenOf(DisplayObjectContainer holder) =>
        [.. Enumerable.Range(0, holder.numChildren).Select(holder.getChildAt)];

    /// <summary>Takes note of new clips, and of those that somebody else has moved.</summary>
    public void Record()
    {
        foreach (var bone in Bone.WithAttached)
        {
            if (!Avatar[bone.Key].Is(out DisplayObject? clip)) continue;
            if (this[bone] is { } known && known.Clip == clip) known.FollowOthers();
            else nodes[bone.Index] = new(bone, clip);
        }
    }

    /// <summary>Each child with the place that a pose wants for it; places between whole numbers lie between two children.</summary>
    public IEnumerable<(DisplayObject Child, double Layer)> Layers(Pose pose) =>
        Order.Select((child, i) => (Child: child, Layer: i + pose.LayerOffset(child.OwnName))).Where(row => row.Child.Parent == Avatar);

    public void ApplyOrder(Pose pose) => Stack([.. Layers(pose).OrderBy(row => row.Layer).Select(row => row.Child)]);

    public void RestoreOrder() => Stack(Order);

    /// <summary>Puts children in this order, from the bottom on.</summary>
    public void Stack(ReadOnlySpan<DisplayObject> children)
    {
        int index = 0;
        foreach (var child in children)
        {
            if (child.Parent != Avatar) continue;
            if (Avatar.getChildAt(index) != child) Avatar.setChildIndex(child, index);
            index++;
        }
    }

    public void Restore()
    {
        foreach (var node in Nodes) node.Restore();
        if (IsCurrent) RestoreOrder();
        else Stack([.. ChildrenOf(Avatar).OrderBy(child => child.TimelineDepth < 0 ? int.MaxValue : child.TimelineDepth)]);
    }
}
