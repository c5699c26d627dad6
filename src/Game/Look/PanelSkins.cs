namespace Plumiver.Game;

/// <summary>
/// Lays a pink panel under the flat backgrounds of the interface. The movie's own shape only turns transparent: it
/// comes back as soon as its skin goes.
/// </summary>
sealed class PanelSkins(CustomiseScreen screen) : Feature(screen)
{
    const double Unseen = 0.05, LargeArea = 60_000;
    const int StepsBetweenScans = 4, StepsUnseen = 8;

    sealed class Skin(DisplayObject source, DisplayObject host, Sprite panel)
    {
        public readonly DisplayObject Source = source, Host = host;
        public readonly DisplayObjectContainer Parent = source.Parent!;
        public readonly Sprite Panel = panel;
        public double Alpha = source.alpha;
        public int Met;
        public Rectangle Bounds = source.getBounds(source);
    }

    readonly Dictionary<DisplayObject, Skin> skins = [];
    readonly Dictionary<DisplayObject, (Rectangle Bounds, bool IsPanel, double Coverage)> seen = [];
    readonly List<DisplayObject> leaving = [];
    readonly ColorTransform wanted = new();

    /// <summary>Counts the steps; every fourth looks for new panels.</summary>
    public int g3pFrame;

    /// <summary>The buttons of the newer features, which take the colours of the theme one by one.</summary>
    public Dictionary g3pBtns = new(true);

    public void g3pTick()
    {
        g3pFrame++;
        foreach (var skin in skins.Values)
            if (!Follow(skin)) leaving.Add(skin.Source);
        DropLeaving();

        screen.pressEffects.gprTick();
        screen.pressEffects.g3pFxTick();
        screen.overlays.g3pFadeOverlays();
        if (CustomiseScreen.Schedule.Exists("gzlThumbTick")) Stage.Guard(() => screen.CallMember("gzlThumbTick", Arguments.None), "gzlThumbTick");
        if (game.mapx == Map.Home) screen.overlays.g3pRewire();
        screen.overlays.g3pRewireProps();
        if (g3pFrame % StepsBetweenScans == 0) Scan();
    }

    void Scan()
    {
        g3pBtnTick();
        foreach (string name in InterfaceClips.Skinned)
            if (game.GetMember(name).As<DisplayObjectContainer>() is { visible: true, alpha: > Unseen } host) g3pScan(host, 0);
        foreach (var skin in skins.Values)
            if (skin.Met < g3pFrame - StepsUnseen) leaving.Add(skin.Source);
        DropLeaving();
    }

    void DropLeaving()
    {
        foreach (var source in leaving) g3pDrop(source);
        leaving.Clear();
    }

    /// <summary>Keeps a skin like its panel; false once the panel is none any more.</summary>
    bool Follow(Skin skin)
    {
        var (source, host) = (skin.Source, skin.Host);
        if (source.Parent != skin.Parent || host.Parent != game || skin.Panel.Parent != game) return false;

        // the movie may show its shape again
        if (source.alpha != 0)
        {
            skin.Alpha = source.alpha;
            source.alpha = 0;
        }
        if (skin.Parent != host || !IsLowest(source, skin.Parent)) return false;

        var bounds = source.getBounds(source);
        if (!Near(bounds, skin.Bounds, 0.5))
        {
            if (!Look(source).IsPanel) return false;
            skin.Panel.graphics.clear();
            g3pPanel(skin.Panel.graphics, bounds.x, bounds.y, bounds.width, bounds.height, bounds.y, bounds.bottom);
            skin.Bounds = bounds;
        }

        skin.Panel.SetMatrixFromScript(g3pRootMatrix(source));
        skin.Panel.visible = g3pVisible(source) && host.alpha > Unseen;
        skin.Panel.alpha = host.alpha;

        int place = game.getChildIndex(host), own = game.getChildIndex(skin.Panel);
        if (own != place - 1) game.setChildIndex(skin.Panel, own < place ? place - 1 : place);
        return true;
    }

    /// <summary>A panel is the lowest that a clip shows, large, and of a plain colour.</summary>
    /// <param name="depth">How deep the clip lies in the interface: only the uppermost have backgrounds.</param>
    public void g3pScan(DisplayObjectContainer? host, int depth)
    {
        if (host == null) return;
        for (int i = 0; i < host.numChildren; i++)
        {
            var child = host.getChildAt(i);
            if (!child.visible) continue;
            if (skins.TryGetValue(child, out var skin)) skin.Met = g3pFrame;
            else if (depth == 0 && child is Shape && child.alpha >= Unseen && !g3pSkip(child) && IsLowest(child, host) && IsLarge(child)
                && Look(child) is { IsPanel: true, Coverage: >= 0.6 }) g3pAdopt(child);
        }
    }

    static bool IsLowest(DisplayObject child, DisplayObjectContainer holder)
    {
        for (int i = 0; i < holder.numChildren; i++)
        {
            var other = holder.getChildAt(i);
            if (other == child) return true;
            if (other is { visible: true, alpha: > Unseen }) return false;
        }
        return true;
    }

    bool IsLarge(DisplayObject o) => o.getBounds(game) is var b && (b.width * b.height >= LargeArea || b is { width: >= 600, height: >= 60 });

    /// <summary>Whether an object is never taken for a panel, by its name.</summary>
    public bool g3pSkip(DisplayObject? o) => o == null || NameRules.Has(o, NameTraits.NoSkin);

    public void g3pAdopt(DisplayObject source)
    {
        if (g3pHostOf(source) is not { } host) return;

        var panel = new Sprite { name = "g3pSkin", mouseEnabled = false, mouseChildren = false, cacheAsBitmap = true };
        var skin = new Skin(source, host, panel) { Met = g3pFrame };
        var b = skin.Bounds;

        // only the part on the stage counts for the shading
        double y0 = source.globalToLocal(game.localToGlobal(new(0, 0))).y, y1 = source.globalToLocal(game.localToGlobal(new(850, 500))).y;
        g3pPanel(panel.graphics, b.x, b.y, b.width, b.height, Math.Max(b.y, Math.Min(y0, y1)), Math.Min(b.bottom, Math.Max(y0, y1)));
        panel.SetMatrixFromScript(g3pRootMatrix(source));
        game.addChildAt(panel, game.getChildIndex(host));
        skins[source] = skin;
        source.alpha = 0;
    }

    public void g3pDrop(Value panel)
    {
        if (panel.As<DisplayObject>() is not { } source || !skins.Remove(source, out var skin)) return;
        skin.Panel.Parent?.removeChild(skin.Panel);
        if (source.alpha == 0) source.alpha = skin.Alpha;
    }

    /// <summary>Shows all panels as the movie has them, until the next scan.</summary>
    public void DropAll()
    {
        leaving.AddRange(skins.Keys);
        DropLeaving();
    }

    /// <summary>What an object's picture is like, as a record: ok, lb (its bounds), and for one that shows anything cov and ui.</summary>
    public Value g3pAnalyze(DisplayObject o)
    {
        var (bounds, isPanel, coverage) = Look(o);
        var record = new AsPlain().With("ok", coverage > 0).With("lb", bounds);
        return coverage > 0 ? record.With("cov", coverage).With("ui", isPanel) : record;
    }

    /// <summary>What an object's picture is like: how much of it is drawn, and whether in the colours of a panel.</summary>
    (Rectangle Bounds, bool IsPanel, double Coverage) Look(DisplayObject o)
    {
        const int Sample = 56, Opaque = 201;
        var b = o.getBounds(o);
        if (seen.TryGetValue(o, out var known) && Near(known.Bounds, b, 0.5)) return known;

        seen[o] = known = (b, false, 0);
        if (b.width < 2 || b.height < 2) return known;

        double scale = Math.Min(1, Sample / Math.Max(b.width, b.height));
        int width = Math.Max(2, (int)Math.Ceiling(b.width * scale)), height = Math.Max(2, (int)Math.Ceiling(b.height * scale));
        var picture = new BitmapData(width, height, true, 0);
        try
        {
            var colours = o.Tint.Copy();
            (colours.alphaMultiplier, colours.alphaOffset) = (1, 0);
            picture.draw(o, new(scale, 0, 0, scale, -b.x * scale, -b.y * scale), colours);
            int count = 0;
            double red = 0, green = 0, blue = 0;
            for (int y = 0; y < height; y++)
                for (int x = 0; x < width; x++)
                {
                    uint pixel = picture.getPixel32(x, y);
                    if (pixel >> 24 < Opaque) continue;
                    count++;
                    red += pixel >> 16 & 255;
                    green += pixel >> 8 & 255;
                    blue += pixel & 255;
                }
            if (count == 0) return known;

            (red, green, blue) = (red / count, green / count, blue / count);
            double spread = Math.Max(red, Math.Max(green, blue)) - Math.Min(red, Math.Min(green, blue));
            return seen[o] = (b, spread <= 110 && red <= blue + 30 && green <= blue + 30, (double)count / (width * height));
        }
        catch (AsThrow)
        {
            return known;
        }
        finally
        {
            picture.dispose();
        }
    }

    /// <param name="top">Where the shading begins.</param>
    /// <param name="bottom">Where it ends.</param>
    public void g3pPanel(Graphics g, double x, double y, double w, double h, double top, double bottom)
    {
        g.lineStyle(1.4, 0xD27494, 1, true, "normal");
        Ornaments.FillAsPanel(g, x, top, w, Math.Max(20, bottom - top));
        g.drawRect(x, y, w, h);
        g.endFill();
        screen.ornaments.g3pStars(g, x, y, w, h, w * 0.71 + h * 1.3, 0.32, 0.4);
        g.lineStyle(1, 0xFFFFFF, 0.55, true);
        g.drawRect(x + 1.5, y + 1.5, w - 3, h - 3);
    }

    /// <summary>The ancestor, or the object itself, that is a child of the game; null when it is not in the game.</summary>
    public DisplayObject? g3pHostOf(DisplayObject? o)
    {
        while (o != null && o.Parent != game) o = o.Parent;
        return o;
    }

    /// <summary>Whether the object and all that hold it are visible.</summary>
    public bool g3pVisible(DisplayObject? o)
    {
        for (; o != null && o != game; o = o.Parent)
            if (!o.visible) return false;
        return o != null;
    }

    /// <summary>From an object's coordinates to those of the game.</summary>
    public Matrix g3pRootMatrix(DisplayObject o) => game.MatrixOf(o);

    /// <summary>Whether the object, or what holds it, has the colours of the theme.</summary>
    public bool g3pTinted(DisplayObject? o)
    {
        for (; o != null && o != game; o = o.Parent)
            if (screen.theme.IsTinted(o)) return true;
        return false;
    }

    /// <summary>What undoes the pink of the interface.</summary>
    public ColorTransform g3pInverse() => Theme.Back.Copy();

    /// <summary>Buttons of the newer features take the theme's colours, unless what holds them has them already.</summary>
    public void g3pBtnTick()
    {
        var pink = Ornaments.Pink;
        foreach (Value key in g3pBtns.KeyList())
        {
            if (key.As<DisplayObject>() is not { Parent: { } parent } button || button.FindStage() == null || screen.theme.IsTinted(button)) continue;
            var above = parent.transform.concatenatedColorTransform;
            bool isPink = Math.Abs(above.redMultiplier - pink.redMultiplier) < 0.05 && Math.Abs(above.redOffset - pink.redOffset) < 4;
            wanted.Take(isPink ? plain : pink);
            wanted.alphaMultiplier = button.alpha;
            if (!Theme.Same(button.Tint, wanted)) button.SetColorFromScript(wanted);
        }
    }

    static readonly ColorTransform plain = new();

    static bool Near(Rectangle a, Rectangle b, double by) =>
        Math.Abs(a.x - b.x) <= by && Math.Abs(a.y - b.y) <= by && Math.Abs(a.width - b.width) <= by && Math.Abs(a.height - b.height) <= by;

    public void g3pDetach()
    {
        DropAll();
        screen.pressEffects.Detach();
    }
}
