using System.Runtime.CompilerServices;

namespace Plumiver.Game;

/// <summary>Moves parts of figures away from where the movie has them, and back again.</summary>
sealed class PartPlacer(CustomiseScreen screen) : Feature(screen)
{
    /// <summary>How the names of own pictures begin, which hang inside parts.</summary>
    const string PicturePrefix = "gchPNG_";

    readonly Matrix scratch = new();

    ConditionalWeakTable<DisplayObject, PartBase> Bases => HandedOver.PartBases;

    /// <summary>Where a part stands without its adjustment. That follows the timeline, and whoever else has moved the part.</summary>
    [Names("gchBrowBaseCache")]
    public PartBase RecordOf(DisplayObject part)
    {
        var now = part.LocalMat;
        if (!Bases.TryGetValue(part, out var entry)) Bases.Add(part, entry = new() { Base = now, Last = now });
        else if (!Same(now, entry.Last) && !Same(now, entry.Base)) entry.Base = now;

        var placed = part.TimelineMat;
        if (placed != null && entry.Placed != null && placed != entry.Placed) entry.Base = placed.Value;
        entry.Placed = placed;
        return entry;
    }

    public Mat BaseOf(DisplayObject part) => Bases.TryGetValue(part, out _) ? RecordOf(part).Base : part.LocalMat;

    /// <summary>Adjusts a part about its own middle.</summary>
    public void Adjust(DisplayObject? part, in Adjustment adjustment)
    {
        if (part == null) return;
        if (adjustment.IsNeutral) Release(part);
        else Place(part, adjustment.Around(Pivot(part)));
    }

    /// <summary>Lets a map of the parent's space follow the part's base.</summary>
    public void Place(DisplayObject? part, in Mat change)
    {
        if (part == null) return;
        if (change == Mat.Identity)
        {
            Release(part);
            return;
        }

        var entry = RecordOf(part);
        Set(part, Mat.Mul(change, entry.Base));
        entry.Last = part.LocalMat;
    }

    /// <summary>Puts an adjusted part back.</summary>
    public void Release(DisplayObject part)
    {
        if (!Bases.TryGetValue(part, out _)) return;
        var entry = RecordOf(part);
        Bases.Remove(part);

        // a script can only place to a twentieth of a pixel; the timeline knows the exact place
        if (entry.Placed is { } placed && Same(placed, entry.Base)) part.followTimeline();
        else Set(part, entry.Base);
    }

    /// <summary>The same matrix again asks for no new frame.</summary>
    public void Set(DisplayObject part, in Mat m)
    {
        scratch.setTo(m.a, m.b, m.c, m.d, m.x, m.y);
        part.SetMatrixFromScript(scratch);
    }

    public static bool Same(in Mat p, in Mat q)
    {
        // just above the step of positions
        const float Axis = 0.0001f, Position = 0.051f;
        return Math.Abs(p.a - q.a) < Axis && Math.Abs(p.b - q.b) < Axis && Math.Abs(p.c - q.c) < Axis && Math.Abs(p.d - q.d) < Axis
            && Math.Abs(p.x - q.x) < Position && Math.Abs(p.y - q.y) < Position;
    }

    // ---- pivots ----

    /// <summary>The middle of a part in its parent's space, with neither the part nor its children adjusted.</summary>
    public (float X, float Y) Pivot(DisplayObject part)
    {
        var box = new DisplayObject.Box();
        AddOwnBounds(part, Mat.Identity, ref box);
        for (int i = 0; part is DisplayObjectContainer holder && i < holder.numChildren; i++)
            AddBounds(holder.getChildAt(i), BaseOf(holder.getChildAt(i)), ref box);

        var (x, y) = Middle(box);
        return BaseOf(part).Apply(x, y);
    }

    /// <summary>The middle of all that a fit moves inside a clip, in the clip's space.</summary>
    public (float X, float Y) ContentsPivot(DisplayObjectContainer holder)
    {
        var box = new DisplayObject.Box();
        for (int i = 0; i < holder.numChildren; i++)
            if (holder.getChildAt(i) is var child && IsFitted(child)) AddBounds(child, BaseOf(child), ref box);
        return Middle(box);
    }

    /// <summary>A fit leaves alone what the trousers lie on, and own pictures, which have a fit of their own.</summary>
    public static bool IsFitted(DisplayObject child) =>
        child.OwnName is not { } name || name is not ("skinc" or FigureDetails.Underwear) && !name.StartsWith(PicturePrefix, StringComparison.Ordinal);

    /// <summary>The bounds of an object in its own space.</summary>
    public DisplayObject.Box Bounds(DisplayObject part)
    {
        var box = new DisplayObject.Box();
        AddBounds(part, Mat.Identity, ref box);
        return box;
    }

    static (float X, float Y) Middle(in DisplayObject.Box box) => ((float)(box.X0 + box.X1) / 2, (float)(box.Y0 + box.Y1) / 2);

    // as getBounds, which would make a matrix for each clip in each step
    void AddBounds(DisplayObject part, in Mat m, ref DisplayObject.Box box)
    {
        AddOwnBounds(part, m, ref box);
        for (int i = 0; part is DisplayObjectContainer holder && i < holder.numChildren; i++)
            AddBounds(holder.getChildAt(i), Mat.Mul(m, holder.getChildAt(i).LocalMat), ref box);
    }

    void AddOwnBounds(DisplayObject part, in Mat m, ref DisplayObject.Box box)
    {
        scratch.setTo(m.a, m.b, m.c, m.d, m.x, m.y);
        if (part is DisplayObjectContainer) (part as Sprite)?.OwnGraphics?.AddBounds(scratch, ref box, strokes: true);
        else part.AddBounds(scratch, ref box, strokes: true);
    }
}

/// <summary>What is remembered of a part while it is adjusted.</summary>
sealed class PartBase : AsObject
{
    /// <summary>Its matrix without the adjustment, and with it.</summary>
    public Mat Base, Last;

    /// <summary>Where its timeline placed it when it was last seen.</summary>
    public Mat? Placed;
}
