using System.Runtime.CompilerServices;

namespace Plumiver.Game;

/// <summary>
/// What the last application of a pose read and made, for each figure. While all that is as it was, a step has nothing to
/// do, and the pose can be lifted off the figure and put back without computing anything.
/// </summary>
sealed class PoseCache
{
    /// <summary>Why a pose had to be applied again, by the numbers of the audit.</summary>
    enum Miss { Unknown, OtherPose, OtherFrame, OtherParts, Values, Order, Node, Repainted = 8 }

    sealed class Entry(PosedFigure figure, Pose pose)
    {
        public readonly PosedFigure Figure = figure;
        public readonly Pose Pose = pose;
        public readonly AsObject? Parts = pose.Parts;
        public readonly bool Linked = pose.Linked;

        /// <summary>By bone: its record, and what each field of it held.</summary>
        public readonly (BoneValues? Record, Value[] Fields)[] Values = Array.ConvertAll(Bone.All, bone =>
            (pose[bone], pose[bone] is { } values ? Array.ConvertAll(BoneValues.FieldNames, values.Record.GetMember) : []));

        public readonly Placed[] Nodes = [.. figure.Nodes.Select(node => new Placed(node, node.Clip.LocalMatrix(), node.Frame, node.Skin))];
        public readonly DisplayObject[] Children = PosedFigure.ChildrenOf(figure.Avatar);
        public readonly DisplayObject[] SuspendedChildren = new DisplayObject[figure.Avatar.numChildren];
    }

    readonly record struct Placed(PosedFigure.Node Node, Matrix Matrix, int Frame, DisplayObject? Skin);

    readonly ConditionalWeakTable<MovieClip, Entry> entries = [];

    long hits, suspends, resumes, forgets;
    long[]? misses;
    string? lastNode, lastField;

    /// <summary>The counters, for whoever wonders why a figure is posed again and again.</summary>
    [Names("releasePoseAudit")]
    public AsPlain Counters
    {
        get
        {
            var audit = new AsPlain
            {
                ["hits"] = (double)hits, ["suspends"] = (double)suspends, ["resumes"] = (double)resumes, ["forgets"] = (double)forgets,
                ["node"] = lastNode, ["field"] = lastField,
            };
            for (int reason = 0; reason < misses?.Length; reason++) audit[$"miss{reason}"] = (double)misses[reason];
            return audit;
        }
    }

    public void Remember(PosedFigure figure, Pose pose) => entries.AddOrUpdate(figure.Avatar, new(figure, pose));

    public void Forget(MovieClip avatar)
    {
        if (entries.Remove(avatar)) forgets++;
    }

    /// <summary>Whether the figure still shows the last application of this very pose.</summary>
    public bool Reuse(MovieClip avatar, Pose pose)
    {
        if (!entries.TryGetValue(avatar, out var entry)) return Count(Miss.Unknown);
        if (pose != entry.Pose) return Count(Miss.OtherPose);
        if (avatar.currentFrame != entry.Figure.Frame || avatar.numChildren != entry.Children.Length) return Count(Miss.OtherFrame);
        if (pose.Parts != entry.Parts || pose.Linked != entry.Linked) return Count(Miss.OtherParts);

        foreach (var bone in Bone.All)
            if (ChangedField(pose[bone], entry.Values[bone.Index]) is { } field) return Count(Miss.Values, bone.Key, field);
        if (Misplaced(avatar, entry.Children) is { } child) return Count(Miss.Order, child.name, "order");
        foreach (var placed in entry.Nodes)
        {
            if (!placed.Node.Clip.transform.Matches(placed.Matrix)) return Count(Miss.Node, placed.Node.Bone.Key, "transform");
            if (!ShowsSame(placed, avatar)) return Count(Miss.Node, placed.Node.Bone.Key, "frame-or-skin");
        }
        hits++;
        return true;
    }

    /// <summary>
    /// Lifts the pose off a figure that is about to be painted in its stance; false, and nothing done, when the figure has
    /// changed since it was posed. <see cref="Resume"/> must follow before anything is drawn.
    /// </summary>
    public bool Suspend(MovieClip? avatar)
    {
        if (avatar == null || !entries.TryGetValue(avatar, out var entry) || !Reuse(avatar, entry.Pose)) return false;

        using var unseen = Stage.Unseen();
        foreach (var placed in entry.Nodes) placed.Node.Place(placed.Node.Base);
        entry.Figure.RestoreOrder();
        for (int i = 0; i < entry.SuspendedChildren.Length; i++) entry.SuspendedChildren[i] = avatar.getChildAt(i);
        suspends++;
        return true;
    }

    /// <summary>Puts the pose back. If the painter has moved what it rests on, the next application builds it anew.</summary>
    public void Resume(MovieClip? avatar)
    {
        if (avatar == null || !entries.TryGetValue(avatar, out var entry)) return;
        if (!IsAsSuspended(avatar, entry))
        {
            Forget(avatar);
            DisplayObject.MarkDirty();
            return;
        }

        using var unseen = Stage.Unseen();
        foreach (var placed in entry.Nodes) placed.Node.Place(placed.Matrix);
        entry.Figure.Stack(entry.Children);
        resumes++;
    }

    bool IsAsSuspended(MovieClip avatar, Entry entry)
    {
        if (avatar.currentFrame != entry.Figure.Frame || avatar.numChildren != entry.SuspendedChildren.Length) return false;
        if (Misplaced(avatar, entry.SuspendedChildren) != null) return false;
        foreach (var placed in entry.Nodes)
        {
            var node = placed.Node;
            if (!node.Clip.transform.Matches(node.Last)) return Count(Miss.Repainted, node.Bone.Key, "appearance-transform");
            if (!ShowsSame(placed, avatar)) return Count(Miss.Repainted, node.Bone.Key, "frame-or-skin");
        }
        return true;
    }

    static string? ChangedField(BoneValues? now, (BoneValues? Record, Value[] Fields) before)
    {
        if (now != before.Record) return "part";
        for (int i = 0; i < before.Fields.Length; i++)
        {
            string field = BoneValues.FieldNames[i];
            Value value = now!.Value.Record[field], old = before.Fields[i];

            // NaN is not the same as itself
            if (!value.Same(old) && (value.Same(value) || old.Same(old))) return field;
        }
        return null;
    }

    static DisplayObject? Misplaced(MovieClip avatar, DisplayObject[] order)
    {
        for (int i = 0; i < order.Length; i++)
            if (avatar.getChildAt(i) != order[i]) return avatar.getChildAt(i);
        return null;
    }

    static bool ShowsSame(Placed placed, MovieClip avatar) =>
        placed.Node.Clip.Parent == avatar && placed.Node.Frame == placed.Frame && placed.Node.Skin == placed.Skin;

    /// <summary>Always false, for the caller to answer with.</summary>
    bool Count(Miss reason, string? node = null, string? field = null)
    {
        (misses ??= new long[(int)Miss.Repainted + 1])[(int)reason]++;
        if (node == null) return false;
        lastNode = node;
        lastField = field;
        return false;
    }
}
