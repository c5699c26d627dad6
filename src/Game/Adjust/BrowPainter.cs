namespace Plumiver.Game;

/// <summary>
/// The movie draws both eyebrows as one clip. So that each can be adjusted by itself, that clip is made transparent,
/// and two copies above it show one half each.
/// </summary>
sealed class BrowPainter(CustomiseScreen screen, PartPlacer placer, Outlines outlines) : Feature(screen)
{
    public const string SplitName = "gchEyebrowSplitV1";

    /// <summary>Room around the drawing, and the pixels to a unit in which the halves are measured.</summary>
    const int Margin = 2, Zoom = 4, WidestRaster = 1024, HighestRaster = 512;

    public static readonly string[] Path = ColourRow.Eyebrows.Paths[0];

    [Names("gchPaintBrows")]
    public void Paint(DisplayObject? avatar, int slot)
    {
        if (avatar.Find(Path) is not MovieClip { Parent: not null } part) return;

        // both together turn and grow about the origin of their clip, and are never stretched or mirrored
        var settings = game.Settings[slot];
        var group = settings.Adjustments(SettingKey.BrowGroup).Both with { Width = 100, Height = 100, FlipX = false, FlipY = false };
        if (group.IsNeutral) placer.Release(part);
        else placer.Place(part, group.Around(placer.BaseOf(part).Apply(0, 0)));
        if (settings.Colour(SettingKey.BrowFill) is { } fill) outlines.PaintSolid(part.Find("c1"), fill);

        var split = SplitOf(part) ?? Split(part);
        SyncCopies(part, split, slot);
        placer.Set(split.Holder, part.LocalMat);

        var sides = settings.Adjustments(SettingKey.BrowSides);
        if (!sides.IsNeutral) Measure(part, split);
        foreach (var side in split.Sides) placer.Set(side.Wrap, sides[side.Side].Around(side.Pivot));
    }

    /// <summary>Null until the eyebrows have been painted.</summary>
    public BrowSplit? SplitOf(DisplayObject part) => HandedOver.BrowSplits.TryGetValue(part, out var split) ? split : null;

    BrowSplit Split(MovieClip part)
    {
        var type = Global.getDefinitionByName(Global.getQualifiedClassName(part));
        var holder = new Sprite { name = SplitName, mouseEnabled = false, mouseChildren = false };
        holder.SetColorFromScript(part.Tint);

        var split = new BrowSplit(holder, [MakeSide(type, "left"), MakeSide(type, "right")]);
        foreach (var side in split.Sides) holder.addChild(side.Wrap);
        HandedOver.BrowSplits.Add(part, split);
        return split;
    }

    [Names("gchBrowMakeSide")]
    public BrowSide MakeSide(AsClass type, string side)
    {
        var copy = type.Create().As<MovieClip>()!;
        copy.name = "gchBrowVectorCopy_" + side;
        copy.mouseEnabled = copy.mouseChildren = false;

        var wrap = new Sprite { name = "gchBrow_" + side, mouseEnabled = false };
        var mask = new Shape();
        wrap.addChild(copy);
        wrap.addChild(mask);
        copy.mask = mask;
        return new(Adjustments.SideNamed(side), wrap, copy, mask);
    }

    /// <summary>Makes the copies look like the movie's clip, and keeps them right above it.</summary>
    [Names("gchBrowSyncCopies")]
    public void SyncCopies(MovieClip part, BrowSplit split, int slot)
    {
        if (part.Parent is not { } head) return;

        var holder = split.Holder;
        if (holder.Parent != head || head.getChildIndex(holder) != head.getChildIndex(part) + 1)
        {
            // this holder, or that of eyebrows which the timeline has replaced
            if (head.getChildByName(SplitName) is { } old) head.removeChild(old);
            head.addChildAt(holder, head.getChildIndex(part) + 1);
        }

        uint? outline = game.Settings[slot].Colour(ColourRow.Eyebrows.Outline);
        var fill = part.Find("c1");
        foreach (var side in split.Sides)
        {
            bool changed = split.Frame != part.currentFrame || side.Copy.currentFrame != part.currentFrame;
            if (changed) ShowFrame(part, side);
            if (changed || outline != split.Outline) outlines.TintContours(side.Copy, outline);
            if (fill == null || side.Copy.Find("c1") is not { } copiedFill) continue;

            copiedFill.SetColorFromScript(fill.Tint);
            copiedFill.visible = fill.visible;
        }
        split.Frame = part.currentFrame;
        split.Outline = outline;

        holder.visible = part.visible;
        part.alpha = 0;
    }

    // a mask counts in the bounds of the head, so it is no larger than it must be
    static void ShowFrame(MovieClip part, BrowSide side)
    {
        side.Copy.gotoAndStop(part.currentFrame);

        var half = Half(Extent(part), side.Side);
        var g = side.Mask.graphics;
        g.clear();
        g.beginFill(Rgb.White);
        g.drawRect(half.x, half.y, half.width, half.height);
        g.endFill();
    }

    static Rectangle Extent(MovieClip part)
    {
        var bounds = part.getBounds(part);
        bounds.inflate(Margin, Margin);
        return bounds;
    }

    static Rectangle Half(Rectangle whole, Side side) => whole.intersection(new(side == Side.Left ? -2000 : 0, -2000, 2000, 4000));

    // ---- where each eyebrow lies ----

    /// <summary>Gives both sides their bounds. A style is drawn for that once in a run, and only when somebody needs to know.</summary>
    [Names("gchBrowMeasure")]
    public void Measure(MovieClip part, BrowSplit split)
    {
        if (split.MeasuredFrame == part.currentFrame) return;
        split.MeasuredFrame = part.currentFrame;

        string style = $"{Global.getQualifiedClassName(part)}|{part.currentFrame}";
        var known = HandedOver.KnownBrows[style];
        if (known.IsNothing)
        {
            known = Measure(part);
            Rt.Set(HandedOver.KnownBrows, style, known);
        }
        foreach (var side in split.Sides)
            side.Bounds = known.IsNothing ? Half(Extent(part), side.Side) : known[side.Side == Side.Left ? "lb" : "rb"].As<Rectangle>()!;
    }

    /// <summary>The bounds of what is drawn on either side; null if it can't be drawn.</summary>
    static AsPlain? Measure(MovieClip part)
    {
        var extent = Extent(part);
        int width = Math.Clamp((int)Math.Ceiling(extent.width * Zoom), 1, WidestRaster);
        int height = Math.Clamp((int)Math.Ceiling(extent.height * Zoom), 1, HighestRaster);
        int middle = Math.Clamp((int)Math.Floor(0.5 - Zoom * extent.x), 0, width);
        var raster = new BitmapData(width, height, true, 0);
        try
        {
            var sample = Global.getDefinitionByName(Global.getQualifiedClassName(part)).Create().As<MovieClip>()!;
            sample.gotoAndStop(part.currentFrame);
            raster.draw(sample, new(Zoom, 0, 0, Zoom, -Zoom * extent.x, -Zoom * extent.y));
            return new() { ["lb"] = DrawnWithout(middle, width), ["rb"] = DrawnWithout(0, middle) };
        }
        catch (AsThrow)
        {
            return null;
        }
        finally
        {
            raster.dispose();
        }

        Rectangle DrawnWithout(int from, int to)
        {
            var half = raster.clone();
            half.fillRect(new(from, 0, to - from, height), 0);
            var drawn = half.PaintedArea;
            half.dispose();
            return drawn.isEmpty() ? new() : new(drawn.x / Zoom + extent.x, drawn.y / Zoom + extent.y, drawn.width / Zoom, drawn.height / Zoom);
        }
    }
}

/// <summary>The two halves that stand in for a figure's eyebrows.</summary>
sealed class BrowSplit(Sprite holder, BrowSide[] sides) : AsObject
{
    public Sprite Holder => holder;
    public BrowSide[] Sides => sides;

    /// <summary>The style that the copies show, and the one whose bounds the sides have.</summary>
    public int Frame, MeasuredFrame;
    public uint? Outline;
}

/// <param name="wrap">Carries the side's adjustment.</param>
sealed class BrowSide(Side side, Sprite wrap, MovieClip copy, Shape mask) : AsObject
{
    public Side Side => side;
    public Sprite Wrap => wrap;
    public MovieClip Copy => copy;
    public Shape Mask => mask;

    /// <summary>What is drawn on this side, in the space of the eyebrows; empty until it is measured.</summary>
    public Rectangle Bounds = new();

    public (float X, float Y) Pivot => ((float)(Bounds.x + Bounds.width / 2), (float)(Bounds.y + Bounds.height / 2));
}
