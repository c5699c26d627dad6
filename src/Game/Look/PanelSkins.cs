namespace Plumiver.Game;

/// <summary>
/// Lays a pink panel under the flat backgrounds of the interface. The movie's own shape only turns transparent: it
/// comes back as soon as its skin goes.
/// </summary>
sealed class PanelSkins(CustomiseScreen screen, Ornaments ornaments, Theme theme) : Feature(screen)
{
    /// <summary>What is fainter than this counts as hidden.</summary>
    public const double Unseen = 0.05;

    const double LargeArea = 60_000, LeastCover = 0.6;
    const int StepsBetweenScans = 4, StepsUnseen = 8;

    static readonly ColorTransform plain = new();
    static readonly Matrix identity = new();

    readonly ColorTransform wanted = new();

    /// <summary>The stage as the skins last found it: while it rests, they have nothing to follow.</summary>
    long followed = -1;

    /// <summary>By the movie's shape: its skin, and its sample.</summary>
    [Names("g3pRecs")] public Dictionary Skins = new();
    [Names("g3pInfo")] public Dictionary Samples = new();

    /// <summary>The buttons of the features, which take the colours of the theme one by one.</summary>
    [Names("g3pBtns")] public Dictionary Buttons = new();

    /// <summary>Counts the steps; every fourth looks for new panels.</summary>
    [Names("g3pFrame")] public int StepCount;

    /// <summary>Has the skins follow their panels.</summary>
    [Names("g3pTick")]
    public void Tick()
    {
        StepCount++;
        if (followed == Stage.Changes) return;

        foreach (var (shape, record) in Skins.Entries)
            if (!Follow(record.As<PanelSkin>()!)) Drop(shape);
        followed = Stage.Changes;
    }

    /// <summary>Keeps a skin like its panel; false once the panel is none any more.</summary>
    bool Follow(PanelSkin record)
    {
        var (source, host, skin) = (record.src, record.host, record.skin);
        if (source.Parent != record.parent || host.Parent != game || skin.Parent != game) return false;

        // the movie may show its shape again
        if (source.alpha != 0) (record.alpha, source.alpha) = (source.alpha, 0);
        if (record.parent != host || !IsLowest(source, record.parent)) return false;

        if (!StillFills(source, record.lb))
        {
            if (!Analyse(source).ui) return false;
            var b = record.lb = source.getBounds(source);
            skin.graphics.clear();
            DrawPanel(skin.graphics, b.x, b.y, b.width, b.height, b.y, b.bottom);
        }

        var place = Mat.Mul(host.LocalMat, source.LocalMat);
        if (place != record.Place) skin.SetMatrixFromScript(RootMatrix(source));
        record.Place = place;
        skin.visible = IsVisible(source) && host.alpha > Unseen;
        skin.alpha = host.alpha;

        int above = game.getChildIndex(host), own = game.getChildIndex(skin);
        if (own != above - 1) game.setChildIndex(skin, own < above ? above - 1 : above);
        return true;
    }

    /// <summary>Whether an object's own bounds are about what they were. Asked at every step, so it makes no rectangle.</summary>
    static bool StillFills(DisplayObject o, Rectangle known)
    {
        var box = new DisplayObject.Box();
        o.AddBounds(identity, ref box, strokes: true);
        return Near(box.X0, known.x) && Near(box.Y0, known.y) && Near(box.X1 - box.X0, known.width) && Near(box.Y1 - box.Y0, known.height);

        static bool Near(double a, double b) => Math.Abs(a - b) <= 0.5;
    }

    // ---- finding panels ---------------------------------------------------------------------------------------

    /// <summary>Makes the next step one that looks for new panels.</summary>
    public void ScanNext() => StepCount = (StepCount / StepsBetweenScans + 1) * StepsBetweenScans - 1;

    public void ScanIfDue()
    {
        if (StepCount % StepsBetweenScans != 0) return;

        TintButtons();
        foreach (string name in InterfaceClips.Skinned)
            if (game[name].As<DisplayObjectContainer>() is { visible: true, alpha: > Unseen } host) Scan(host, 0);
        foreach (var (shape, record) in Skins.Entries)
            if (record.As<PanelSkin>()!.frame < StepCount - StepsUnseen) Drop(shape);
    }

    /// <summary>A panel is the lowest that a clip shows, large, and of a plain colour.</summary>
    /// <param name="depth">How deep the clip lies in the interface: only the uppermost have backgrounds.</param>
    [Names("g3pScan")]
    public void Scan(DisplayObjectContainer? host, int depth)
    {
        for (int i = 0; i < host?.numChildren; i++)
        {
            var child = host.getChildAt(i);
            var record = Skins.Lookup(child).As<PanelSkin>();
            if (!child.visible || child.alpha <= Unseen && record == null) continue;

            // whatever follows this one lies on top of it
            if (record != null) record.frame = StepCount;
            else if (depth == 0 && IsPanel(child)) Adopt(child);
            return;
        }
    }

    bool IsPanel(DisplayObject o) =>
        o is Shape && !IsNeverPanel(o) && IsLarge(o) && Analyse(o) is { ui: true, cov: >= LeastCover };

    bool IsLarge(DisplayObject o)
    {
        var own = new DisplayObject.Box();
        o.AddBounds(identity, ref own, strokes: true);

        // the box round its bounds, as they lie on the stage
        var m = Mat.Mul(o.Parent!.LocalMat, o.LocalMat);
        double across = own.X1 - own.X0, down = own.Y1 - own.Y0;
        double width = Math.Abs(m.a) * across + Math.Abs(m.c) * down, height = Math.Abs(m.b) * across + Math.Abs(m.d) * down;
        return width * height >= LargeArea || width >= 600 && height >= 60;
    }

    static bool IsLowest(DisplayObject child, DisplayObjectContainer holder)
    {
        for (int i = 0; holder.getChildAt(i) is var other && other != child; i++)
            if (other is { visible: true, alpha: > Unseen }) return false;
        return true;
    }

    /// <summary>Whether an object is never taken for a panel, by its name.</summary>
    [Names("g3pSkip")] public bool IsNeverPanel(DisplayObject? o) => o == null || NameRules.Has(o, NameTraits.NoSkin);

    /// <summary>What an object's picture is like; it is looked at again when its bounds have changed.</summary>
    [Names("g3pAnalyze")]
    public PanelSample Analyse(DisplayObject o)
    {
        if (!Samples.Lookup(o).Is(out PanelSample? sample) || !StillFills(o, sample.lb)) Samples.Store(o, sample = new(o));
        return sample;
    }

    // ---- putting on and taking off ------------------------------------------------------------------------------

    [Names("g3pAdopt")]
    public void Adopt(DisplayObject source)
    {
        if (HostOf(source) is not { } host) return;

        var record = new PanelSkin(source, host) { frame = StepCount };
        var (skin, b) = (record.skin, record.lb);

        // only the part on the stage counts for the shading
        double Row(double x, double y) => source.globalToLocal(game.localToGlobal(new(x, y))).y;
        double y0 = Row(0, 0), y1 = Row(850, 500);
        DrawPanel(skin.graphics, b.x, b.y, b.width, b.height, Math.Max(b.y, Math.Min(y0, y1)), Math.Min(b.bottom, Math.Max(y0, y1)));

        skin.SetMatrixFromScript(RootMatrix(source));
        game.addChildAt(skin, game.getChildIndex(host));
        Skins.Store(source, record);
        source.alpha = 0;
    }

    [Names("g3pDrop")]
    public void Drop(Value shape)
    {
        if (!Skins.Lookup(shape).Is(out PanelSkin? record)) return;
        Skins.Remove(shape);
        record.skin.Parent?.removeChild(record.skin);
        if (record.src.alpha == 0) record.src.alpha = record.alpha;
    }

    /// <summary>Shows all panels as the movie has them, until the next scan.</summary>
    internal void DropAll()
    {
        foreach (var (shape, _) in Skins.Entries) Drop(shape);
    }

    [Names("g3pDetach")] public void Detach() => DropAll();

    /// <summary>Draws a skin: pink that deepens downwards, sparkles, and a white line within the edge.</summary>
    /// <param name="top">Where the shading begins.</param>
    /// <param name="bottom">Where it ends.</param>
    [Names("g3pPanel")]
    public void DrawPanel(Graphics g, double x, double y, double w, double h, double top, double bottom)
    {
        g.lineStyle(1.4, 0xD27494, 1, true, "normal");
        Ornaments.FillAsPanel(g, x, top, w, Math.Max(20, bottom - top));
        g.drawRect(x, y, w, h);
        g.endFill();
        ornaments.DrawSparkles(g, x, y, w, h, w * 0.71 + h * 1.3, 0.32, 0.4);
        g.lineStyle(1, 0xFFFFFF, 0.55, true);
        g.drawRect(x + 1.5, y + 1.5, w - 3, h - 3);
    }

    /// <summary>The ancestor, or the object itself, that is a child of the game; null when it is not in the game.</summary>
    [Names("g3pHostOf")]
    public DisplayObject? HostOf(DisplayObject? o)
    {
        while (o != null && o.Parent != game) o = o.Parent;
        return o;
    }

    /// <summary>Whether the object and all that hold it are visible.</summary>
    [Names("g3pVisible")]
    public bool IsVisible(DisplayObject? o)
    {
        for (; o != null && o != game; o = o.Parent)
            if (!o.visible) return false;
        return o != null;
    }

    /// <summary>From an object's coordinates to those of the game.</summary>
    [Names("g3pRootMatrix")] public Matrix RootMatrix(DisplayObject o) => game.MatrixOf(o);

    // ---- the buttons of the features ----------------------------------------------------------------------

    /// <summary>They take the theme's colours, unless what holds them has them already.</summary>
    [Names("g3pBtnTick")]
    public void TintButtons()
    {
        foreach (var (key, _) in Buttons.Entries)
        {
            if (!key.Is(out DisplayObject? button) || button.FindStage() == null || theme.States.Has(button)) continue;
            wanted.Take(ShowsPink(button.Parent) ? plain : Theme.Pink);
            wanted.alphaMultiplier = button.alpha;
            if (!Theme.Same(button.Tint, wanted)) button.SetColorFromScript(wanted);
        }
    }

    /// <summary>Whether the colours of a holder and of all above it come to the theme's. Red alone tells.</summary>
    static bool ShowsPink(DisplayObject? holder)
    {
        double factor = 1, shift = 0;
        for (; holder != null; holder = holder.Parent)
            (factor, shift) = (factor * holder.Tint.redMultiplier, shift * holder.Tint.redMultiplier + holder.Tint.redOffset);
        return Math.Abs(factor - Theme.Pink.redMultiplier) < 0.05 && Math.Abs(shift - Theme.Pink.redOffset) < 4;
    }
}

/// <summary>The skin of a panel, and what the panel was like when it got it.</summary>
/// <param name="src">The movie's own shape.</param>
/// <param name="host">The child of the main timeline that holds it; the skin lies right below.</param>
[Script]
sealed partial class PanelSkin(DisplayObject src, DisplayObject host) : AsObject
{
    public readonly DisplayObject src = src, host = host;
    public readonly DisplayObjectContainer parent = src.Parent!;
    public readonly Sprite skin = new() { name = "g3pSkin", mouseEnabled = false, mouseChildren = false, cacheAsBitmap = true };

    /// <summary>What the shape gets back.</summary>
    public double alpha = src.alpha;

    /// <summary>The step in which a scan last met the shape.</summary>
    public int frame;

    /// <summary>The shape's own bounds that the skin was drawn for.</summary>
    public Rectangle lb = src.getBounds(src);

    /// <summary>Where the shape stood when the skin last followed it.</summary>
    internal Mat Place;
}
