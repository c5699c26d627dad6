namespace Plumiver.Player;

/// <summary>Makes the clip's children match a frame.</summary>
partial class MovieClip
{
    readonly record struct PlacementKey(int Depth, int Char, int Birth);

    // children that the timeline placed, by depth; never two at one depth
    readonly List<DisplayObject> placed = [];

    // those that a script took out stay away until the playhead goes back
    HashSet<PlacementKey>? scriptRemoved;

    void ApplyFrame(int frame)
    {
        if (frame < current) scriptRemoved?.Clear();
        current = frame;
        var symbol = Sym!;

        // code that runs meanwhile may send the clip elsewhere: that frame stands already, and this one is given up
        for (int i = Kids.Count - 1; i >= 0 && current == frame; i--)
        {
            // listeners of a removal may have shortened the list
            if (i >= Kids.Count) continue;
            var child = Kids[i];
            if (child.TimelineDepth >= 0 && !Stays(child, symbol, frame)) RemoveFromTimeline(child);
        }

        foreach (int i in symbol.Frames[frame - 1])
        {
            if (current != frame) return;

            ref var placement = ref symbol.Table[i];
            var color = placement.Color < 0 ? null : Rig.Current!.Colors[placement.Color];
            if (FindPlaced(placement.Depth) is { } child)
            {
                child.SetFromTimeline(placement.M, color);
                if (child.ClipDepth == placement.ClipDepth) continue;
                child.ClipDepth = placement.ClipDepth;
                MarkDirty();
            }
            else if (scriptRemoved?.Contains(new(placement.Depth, placement.Char, placement.Birth)) != true) Create(placement, color);
        }
    }

    static bool Stays(DisplayObject child, RigSymbol symbol, int frame)
    {
        int i = symbol.PlacementAt(frame, child.TimelineDepth);
        return i >= 0 && symbol.Table[i].Char == child.CharId && symbol.Table[i].Birth == child.Birth;
    }

    // constructors and listeners of the new child run in here, and none of them may stop the frame
    void Create(in RigPlacement placement, ColorTransform? color)
    {
        string name = Rig.Current!.Strings[placement.Name];
        try
        {
            if (Stage.CreateFor(placement.Char) is not { } child) return;

            // its constructor may have sent this clip through the frame already
            if (FindPlaced(placement.Depth) != null) return;
            child.visible = !placement.Hidden;
            child.TimelineDepth = placement.Depth;
            child.CharId = placement.Char;
            child.Birth = placement.Birth;
            child.ClipDepth = placement.ClipDepth;
            child.SetFromTimeline(placement.M, color);

            if (name.Length > 0) child.name = name;
            InsertAtDepth(child);
            if (name.Length > 0) SetMember(name, child);
            Added(child);
        }
        catch (Exception failure)
        {
            Stage.Report(failure, $"placing {(name.Length > 0 ? name : placement.Char)} in {TypeName}");
        }
    }

    /// <summary>Timeline children stand in the order of their depths, below those that scripts added after them.</summary>
    void InsertAtDepth(DisplayObject child)
    {
        int depth = child.TimelineDepth, place = Kids.Count;
        bool topmost = placed.Count == Kids.Count && (placed.Count == 0 || placed[^1].TimelineDepth < depth);
        if (!topmost)
        {
            // what scripts have put under a lower one must not pull this one down with it
            place = Kids.FindLastIndex(k => k.TimelineDepth >= 0 && k.TimelineDepth < depth) + 1;
        }

        Kids.Insert(place, child);
        placed.Insert(~Search(depth), child);
        child.Parent = this;
        MarkDirty();
    }

    void RemoveFromTimeline(DisplayObject child)
    {
        RemoveChildCore(child);
        if (child.OwnName is { } name && GetMember(name).Object == child) SetMember(name, Value.Null);
    }

    private protected override void NoteRemovedByScript(DisplayObject child)
    {
        if (child.TimelineDepth >= 0) (scriptRemoved ??= []).Add(new(child.TimelineDepth, child.CharId, child.Birth));
    }

    private protected override void ChildLeft(DisplayObject child)
    {
        if (child.TimelineDepth >= 0) placed.RemoveAt(Search(child.TimelineDepth));
    }

    DisplayObject? FindPlaced(int depth) => Search(depth) is var i and >= 0 ? placed[i] : null;

    /// <summary>The place of the child at a depth, or the complement of where it would go.</summary>
    int Search(int depth)
    {
        int low = 0, high = placed.Count - 1;
        while (low <= high)
        {
            int middle = (low + high) >> 1, found = placed[middle].TimelineDepth;
            if (found == depth) return middle;
            if (found < depth) low = middle + 1; else high = middle - 1;
        }
        return ~low;
    }

    /// <summary>Where the current frame places a child, or null.</summary>
    internal Mat? PlacedMatrix(DisplayObject child)
    {
        if (Sym is not { FrameCount: > 0 } || child.TimelineDepth < 0) return null;
        int i = Sym.PlacementAt(current, child.TimelineDepth);
        return i < 0 ? null : Sym.Table[i].M;
    }
}
