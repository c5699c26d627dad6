namespace Plumiver.Game;

/// <summary>The boxes around the adjusted part on the figure at home, inside which the player can drag it.</summary>
sealed class AdjustHandles(CustomiseScreen screen, AdjustWindow window, FacePainter face, BrowPainter brows) : Feature(screen)
{
    /// <summary>How far a box is drawn around its part, how far it takes presses, and the size beyond which it isn't drawn.</summary>
    const double Margin = 6, Reach = 9, Largest = 700;

    /// <summary>A box in the screen's space.</summary>
    readonly record struct Handle(Side Side, double X, double Y, double Width, double Height)
    {
        public Handle(Side side, Rectangle box) : this(side, box.x, box.y, box.width, box.height)
        {
        }

        public Rectangle Grown(double by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);
    }

    (Handle[] Boxes, Side Side) drawn = ([], Side.Both);

    /// <summary>Where the boxes are drawn; null while the window is closed.</summary>
    [Names("gchBrowHandles")] public Sprite? Layer;

    /// <summary>The space in which a drag is measured, the press in that space, and the part's offset at the press.</summary>
    [Names("gchBrowDragParent")] public DisplayObjectContainer? DragSpace;
    [Names("gchBrowDragStart")] public Point? DragStart;
    [Names("gchBrowDragData")] public Point? DragOffset;
    [Names("gchBrowDrag")] public bool IsDragging;

    public void Open()
    {
        Layer = screen.Add(new Sprite { mouseEnabled = false, mouseChildren = false });
        drawn = ([], Side.Both);
    }

    public void Close()
    {
        Layer?.Parent?.removeChild(Layer);
        Layer = null;
        IsDragging = false;
        DragSpace = null;
    }

    // ---- where the boxes are ----

    [Names("gchFaceCurrentPart")] public MovieClip? CurrentPart() => game.TryRig.Find(window.Item.Path) as MovieClip;

    /// <summary>The boxes as scripts see them.</summary>
    [Names("gchFaceBoxes")]
    public AsArray BoxList() =>
        [.. Boxes().Select(box => new AsPlain { ["mode"] = Adjustments.SideNames[(int)box.Side], ["box"] = box.Grown(0) })];

    Handle[] Boxes()
    {
        if (CurrentPart() is not { visible: true } part || !window.IsWorn) return [];

        var boxes = window.ItemName switch
        {
            AdjustItem.Eyebrows => BrowBoxes(part),
            AdjustItem.Iris => IrisBoxes(part),
            AdjustItem.Eyes => FacePainter.Sides.Select(side => new Handle(side.Side, Around([part.Find(side.Eye), part.Find(side.Wink)]))),
            _ => [new(Side.Both, part.getBounds(screen))],
        };
        return [.. boxes.Where(box => box.Width > 0 && box.Height > 0)];
    }

    IEnumerable<Handle> BrowBoxes(MovieClip part)
    {
        if (brows.SplitOf(part) is not { } split) return [];
        brows.Measure(part, split);
        return split.Sides.Select(side => new Handle(side.Side, BoundsOnScreen(side)));
    }

    [Names("gchBrowScreenBounds")]
    public Rectangle BoundsOnScreen(BrowSide side)
    {
        if (side.Bounds.isEmpty()) return new();

        Matrix toScreen = side.Wrap.WorldMatrix(), fromStage = screen.WorldMatrix();
        fromStage.invert();
        toScreen.concat(fromStage);

        var box = new DisplayObject.Box();
        box.Add(toScreen, side.Bounds.x, side.Bounds.y, side.Bounds.right, side.Bounds.bottom);
        return box.ToRectangle();
    }

    /// <summary>What shows of each iris inside its white.</summary>
    IEnumerable<Handle> IrisBoxes(DisplayObject? eyes)
    {
        foreach (var side in FacePainter.Sides)
            if (eyes.Find(side.Eye) is DisplayObjectContainer { visible: true } eye && face.PartsOf(eye) is { White: var white })
                yield return new(side.Side, Around(FacePainter.IrisLayers(eye)).intersection(white.getBounds(screen)));
    }

    Rectangle Around(IEnumerable<DisplayObject?> parts) =>
        parts.Where(part => part is { visible: true, alpha: > 0 }).Aggregate(new Rectangle(), (all, part) => all.union(part!.getBounds(screen)));

    // ---- drawing ----

    /// <summary>Draws the boxes anew if they have moved.</summary>
    [Names("gchFaceDrawHandles")]
    public void Draw()
    {
        var boxes = Boxes();
        if (Layer == null || window.Side == drawn.Side && boxes.SequenceEqual(drawn.Boxes)) return;
        drawn = (boxes, window.Side);

        var g = Layer.graphics.Anew();
        foreach (var handle in boxes.Where(box => box.Width <= Largest && box.Height <= Largest))
        {
            var box = window.Item.IsHair ? handle.Grown(Margin).intersection(BesideWindow()) : handle.Grown(Margin);
            if (!box.isEmpty()) Draw(g, box, active: window.Side == Side.Both || window.Side == handle.Side);
        }
    }

    /// <summary>Hair is larger than what is left of the stage.</summary>
    Rectangle BesideWindow()
    {
        Point from = screen.globalToLocal(new(4, 64)), to = screen.globalToLocal(new(256, 496));
        return new(from.x, from.y, to.x - from.x, to.y - from.y);
    }

    static void Draw(Graphics g, Rectangle box, bool active)
    {
        g.Pen(active ? 1.8 : 1, AdjustControls.Rim, active ? 0.95 : 0.28);
        g.Plate(box.x, box.y, box.width, box.height, 5, 0xDCE9FF, active ? 0.06 : 0);
        if (!active) return;

        g.Pen(1, AdjustControls.Rim);
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(box.x, box.y), (box.right, box.y), (box.right, box.bottom), (box.x, box.bottom)])
            Ornaments.Dot(g, x, y, 2.2, 0xEFEFFF, 1);
    }

    // ---- dragging ----

    [Names("gchBrowDragDown")]
    public void HearPress(MouseEvent press)
    {
        // the tools above the figure lie inside the box of most hair
        if (!window.IsInSight || game.otherbts.contains(press.target as DisplayObject)) return;
        if (!window.Window!.hitTestPoint(press.stageX, press.stageY, shapeFlag: true)) BeginDrag(press);
    }

    [Names("gchFaceDragDown")]
    public void BeginDrag(MouseEvent press)
    {
        var point = screen.globalToLocal(new(press.stageX, press.stageY));
        Handle[] hit = Array.FindAll(Boxes(), box => box.Grown(Reach).containsPoint(point));
        if (hit.Length == 0 || CurrentPart() is not { Parent: { } parent } part) return;

        // where boxes overlap, an eyebrow keeps its side, and of two eyes the nearer one is meant
        bool isBrow = window.ItemName == AdjustItem.Eyebrows;
        var nearest = hit.MinBy(box => double.Hypot(box.X + box.Width / 2 - point.x, box.Y + box.Height / 2 - point.y));
        window.Choose(window.Side == Side.Both || isBrow && hit.Length > 1 ? window.Side : nearest.Side);
        game.stage.focus = null;

        // sides and irises move inside the clip that holds both
        bool isWhole = window.Side == Side.Both && window.ItemName != AdjustItem.Iris;
        DragSpace = isWhole ? parent : isBrow ? brows.SplitOf(part)!.Holder : part;
        DragStart = DragSpace.globalToLocal(new(press.stageX, press.stageY));
        DragOffset = new(window.Current.X, window.Current.Y);
        IsDragging = true;
        press.stopImmediatePropagation();
    }

    [Names("gchBrowDragMove")]
    public void Drag(MouseEvent move)
    {
        if (!IsDragging || DragSpace == null) return;

        var offset = DragSpace.globalToLocal(new(move.stageX, move.stageY)).subtract(DragStart!).add(DragOffset!);
        window.Store(window.Current with { X = offset.x, Y = offset.y }, flush: false);
    }

    [Names("gchBrowDragUp")]
    public void EndDrag(MouseEvent? release = null)
    {
        if (!IsDragging) return;
        IsDragging = false;
        game.Settings.Flush();
    }
}
