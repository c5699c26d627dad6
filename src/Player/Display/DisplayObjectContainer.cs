namespace Plumiver.Player;

/// <summary>A display object with children. The first is drawn first, so the last lies on top.</summary>
[Script]
public partial class DisplayObjectContainer : InteractiveObject
{
    internal readonly List<DisplayObject> Kids = [];

    /// <summary>Off, the container takes the pointer in its children's place.</summary>
    public bool mouseChildren = true;
    public bool tabChildren = true;

    public int numChildren => Kids.Count;

    public DisplayObject addChild(DisplayObject child) => addChildAt(child, Kids.Count);

    public DisplayObject addChildAt(DisplayObject child, int index = 0)
    {
        if (child == null) throw MissingChild();
        if (child is DisplayObjectContainer c && c.contains(this))
            throw Throw.ArgumentError("Error #2024: An object cannot be added as a child of itself.");
        if (index < 0 || index > Kids.Count) throw Throw.OutOfBounds();

        if (child.Parent == this)
        {
            int old = Kids.IndexOf(child);
            setChildIndex(child, old < index ? index - 1 : index);
            return child;
        }

        child.Parent?.removeChild(child);

        // a listener of the removal may have given the child another parent, or changed this list
        child.Parent?.Detach(child);
        Kids.Insert(Math.Min(index, Kids.Count), child);
        child.Parent = this;
        child.TimelineDepth = -1;
        MarkDirty();
        Added(child);
        return child;
    }

    /// <summary>Announces a child that has just taken its place.</summary>
    internal void Added(DisplayObject child)
    {
        child.Announce(Event.ADDED, bubbles: true);
        if (child.Parent == this && FindStage() != null) child.FireStageEvent(Event.ADDED_TO_STAGE);
    }

    public DisplayObject removeChild(DisplayObject child)
    {
        if (child == null) throw MissingChild();
        if (child.Parent != this) throw NoChild();
        NoteRemovedByScript(child);
        RemoveChildCore(child);
        return child;
    }

    public DisplayObject removeChildAt(int index = 0) => removeChild(getChildAt(index));

    public void removeChildren(int beginIndex = 0, int endIndex = int.MaxValue)
    {
        for (int i = Math.Min(endIndex, Kids.Count - 1); i >= beginIndex; i--) removeChildAt(i);
    }

    /// <summary>Takes a child out. Listeners still see it in its place.</summary>
    internal void RemoveChildCore(DisplayObject child)
    {
        child.Announce(Event.REMOVED, bubbles: true);
        if (FindStage() != null) child.FireStageEvent(Event.REMOVED_FROM_STAGE);

        // a listener may have taken it out already
        if (child.Parent == this) Detach(child);
    }

    void Detach(DisplayObject child)
    {
        Kids.RemoveAt(Kids.LastIndexOf(child));
        child.Parent = null;
        ChildLeft(child);
        MarkDirty();
        Stage.Current?.ObjectRemoved(child);
    }

    /// <summary>A script is about to take out a child; timelines remember that.</summary>
    private protected virtual void NoteRemovedByScript(DisplayObject child) { }

    /// <summary>A child has left, whoever took it out.</summary>
    private protected virtual void ChildLeft(DisplayObject child) { }

    public bool contains(DisplayObject? o) => Stage.IsWithin(o, this);

    public DisplayObject getChildAt(int index = 0) => (uint)index < (uint)Kids.Count ? Kids[index] : throw Throw.OutOfBounds();

    public DisplayObject? getChildByName(string name)
    {
        foreach (var child in Kids)
            if (child.name == name) return child;
        return null;
    }

    public int getChildIndex(DisplayObject child)
    {
        int index = child?.Parent == this ? Kids.IndexOf(child) : -1;
        return index >= 0 ? index : throw NoChild();
    }

    public void setChildIndex(DisplayObject child, int index = 0)
    {
        int old = getChildIndex(child);
        if ((uint)index >= (uint)Kids.Count) throw Throw.OutOfBounds();
        if (old == index) return;
        Kids.RemoveAt(old);
        Kids.Insert(index, child);
        MarkDirty();
    }

    public void swapChildren(DisplayObject child1, DisplayObject child2) => swapChildrenAt(getChildIndex(child1), getChildIndex(child2));

    public void swapChildrenAt(int index1 = 0, int index2 = 0)
    {
        var first = getChildAt(index1);
        Kids[index1] = getChildAt(index2);
        Kids[index2] = first;
        MarkDirty();
    }

    /// <summary>All objects without children whose drawing lies under a point of the stage, the lowest first.</summary>
    public AsArray getObjectsUnderPoint(Point point)
    {
        var found = new AsArray();
        AddUnder(point, found);
        return found;
    }

    void AddUnder(Point point, AsArray found)
    {
        foreach (var child in Kids)
            if (child is DisplayObjectContainer container) container.AddUnder(point, found);
            else if (child.hitTestPoint(point.x, point.y, shapeFlag: true)) found.push(child);
    }

    internal override void FireStageEvent(string type)
    {
        base.FireStageEvent(type);

        // listeners may change the list
        for (int i = 0; i < Kids.Count; i++) Kids[i].FireStageEvent(type);
    }

    static AsThrow MissingChild() => Throw.TypeError("Error #2007: Parameter child must be non-null.");
    static AsThrow NoChild() => Throw.ArgumentError("Error #2025: The supplied DisplayObject must be a child of the caller.");
}
