namespace Plumiver.Player;

/// <summary>Which object of a tree lies under a point, and which of them takes the pointer.</summary>
partial class DisplayObjectContainer
{
    /// <summary>Something was hit, but nothing here takes the pointer: a container further out may.</summary>
    internal static readonly InteractiveObject PassToParent = new();

    /// <summary>Adds the container's own drawing to the box.</summary>
    private protected virtual void AddOwnBounds(Matrix m, ref Box box, bool strokes) { }

    /// <summary>Whether a point of the container's own coordinates meets its own drawing.</summary>
    private protected virtual bool HitsOwn(double x, double y) => false;

    public override void AddBounds(Matrix m, ref Box box, bool strokes)
    {
        AddOwnBounds(m, ref box, strokes);
        Matrix? inner = null;
        foreach (var child in Kids)
        {
            (inner ??= new()).setTo(child.ma, child.mb, child.mc, child.md, child.mx, child.my);
            inner.concat(m);
            child.AddBounds(inner, ref box, strokes);
        }
    }

    internal override void AddWorldBounds(Matrix scratch, ref Box box)
    {
        AddOwnBounds(WorldMatrix(scratch), ref box, strokes: true);
        foreach (var child in Kids) child.AddWorldBounds(scratch, ref box);
    }

    public override bool HitsShape(double x, double y)
    {
        if (HitsOwn(x, y)) return true;
        for (int i = Kids.Count - 1; i >= 0; i--)
            if (HitsChild(Kids[i], x, y)) return true;
        return false;
    }

    static bool HitsChild(DisplayObject child, double x, double y)
    {
        (x, y) = child.FromParent(x, y);
        return child.HitsShape(x, y);
    }

    /// <summary>
    /// The object that takes the pointer at a point of this container's coordinates: null where nothing was hit,
    /// <see cref="PassToParent"/> where what was hit leaves the pointer to an outer container.
    /// </summary>
    internal virtual InteractiveObject? Pick(double x, double y)
    {
        if (!visible) return null;

        bool hit = false;
        for (int i = Kids.Count - 1; i >= 0; i--)
        {
            var found = PickChild(i, x, y);
            if (found == null) continue;
            if (found != PassToParent) return mouseChildren ? found : TakesPointer;

            // a lower child may still want the pointer
            hit = true;
        }
        return hit || HitsOwn(x, y) ? TakesPointer : null;
    }

    private protected InteractiveObject TakesPointer => mouseEnabled ? this : PassToParent;

    InteractiveObject? PickChild(int index, double x, double y)
    {
        var child = Kids[index];
        if (!child.visible || child.ClipDepth > 0 || child.MaskedBy != null) return null;
        if (child.MaskObject is { } mask && !ShowsThrough(mask, x, y)) return null;
        if (child.TimelineDepth >= 0 && !PassesTimelineMask(index, x, y)) return null;

        var (childX, childY) = child.FromParent(x, y);
        if (child is DisplayObjectContainer container) return container.Pick(childX, childY);
        if (!child.HitsShape(childX, childY)) return null;
        return child is not InteractiveObject leaf ? TakesPointer : leaf.mouseEnabled ? leaf : PassToParent;
    }

    // a script's mask may stand anywhere in the tree
    bool ShowsThrough(DisplayObject mask, double x, double y)
    {
        var world = WorldMatrix();
        var (maskX, maskY) = mask.ToLocal(world.a * x + world.c * y + world.tx, world.b * x + world.d * y + world.ty);
        return mask.HitsShape(maskX, maskY);
    }

    /// <summary>The nearest mask layer below a child that reaches up to it decides.</summary>
    bool PassesTimelineMask(int index, double x, double y)
    {
        int depth = Kids[index].TimelineDepth;
        for (int i = index - 1; i >= 0; i--)
        {
            var layer = Kids[i];
            if (layer.ClipDepth > 0 && layer.ClipDepth >= depth && layer.TimelineDepth < depth) return HitsChild(layer, x, y);
        }
        return true;
    }
}
