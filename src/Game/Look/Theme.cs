using System.Globalization;

namespace Plumiver.Game;

/// <summary>
/// The colours of the interface. Its panels are drawn in one palette and shown in another: a change of colours lies over
/// each, and is taken back on the children that show pictures, swatches or characters.
/// </summary>
sealed class Theme(CustomiseScreen screen) : Feature(screen)
{
    const int Deepest = 9;

    static readonly ColorTransform pink = Ornaments.Pink;

    /// <summary>Undoes the pink.</summary>
    public static readonly ColorTransform Back = new(
        1 / pink.redMultiplier, 1 / pink.greenMultiplier, 1 / pink.blueMultiplier, 1,
        -pink.redOffset / pink.redMultiplier, -pink.greenOffset / pink.greenMultiplier, -pink.blueOffset / pink.blueMultiplier);

    /// <summary>An object in the theme's colours.</summary>
    sealed class Tinted(ColorTransform own)
    {
        /// <summary>Its colours without the theme.</summary>
        public readonly ColorTransform Own = own.Copy();

        /// <summary>What the theme made of them: something else means that somebody else has coloured it since.</summary>
        public readonly ColorTransform Given = new();
        public bool HasGiven;
        public int Epoch;
    }

    readonly Dictionary<DisplayObject, Tinted> tinted = [];
    readonly List<DisplayObject> faded = [];
    readonly ColorTransform wanted = new();
    (int Map, int Tab, bool Posing) decorated = (-1, 0, false);

    /// <summary>Counts the steps.</summary>
    public int gthEpoch;

    public Sprite? gthOverlay, gthBackdrop;

    /// <summary>Whether the theme colours the object now.</summary>
    public bool IsTinted(DisplayObject o) => tinted.ContainsKey(o);

    public void gthTick()
    {
        gthEpoch++;
        int map = game.mapx.Int;
        gthPageBackdrop(map);

        foreach (string name in InterfaceClips.Tinted) gthPanel(game.GetMember(name).As<DisplayObject>());
        foreach (string name in (ReadOnlySpan<string>)["gpePanel", "gpeView", "gpaBlushButton", "gchExportPanel"]) TintOwnPanel(name);
        gthExtraPanels();
        foreach (string name in (ReadOnlySpan<string>)["gpaHeader", "gpaPanel", "gpeModal"]) TintOwnPanel(name);

        LetGoOfOthers();
        Decorate(map);
    }

    void TintOwnPanel(string name)
    {
        if (screen.GetMember(name).As<DisplayObject>() is { } panel && panel.Parent == game) gthPanel(panel);
    }

    /// <summary>Parts of screens that are no panels of their own.</summary>
    public void gthExtraPanels()
    {
        int map = game.mapx.Int;
        if (map == Map.Life)
        {
            if (game.box is DisplayObjectContainer box) gthPanel(box["namex"].As<DisplayObject>());
            if (game.npcchatgo is DisplayObjectContainer chat)
                foreach (string name in (ReadOnlySpan<string>)["chatbox", "starsx", "bts", "closebt"]) gthPanel(chat[name].As<DisplayObject>());
        }
        else if (map == Map.Options) TintChildren(game, o => o.TypeName.Contains("optionsbt_"));
        else if (map == Map.Prizes) TintChildren(game.morloscreen, o => o is Shape or MovieClip && o.getBounds(game) is { y: > 318 and < 410, width: > 100, height: > 35 });
        else if (map == Map.Games) TintChildren(game.allgames, o => o is Shape && o.getBounds(game) is { width: >= 195 and <= 220, height: >= 170 and <= 185 });
    }

    void TintChildren(DisplayObjectContainer? holder, Func<DisplayObject, bool> isPanel)
    {
        for (int i = 0; i < holder?.numChildren; i++)
            if (holder.getChildAt(i) is { visible: true } child && isPanel(child)) gthPanel(child);
    }

    public void gthPanel(DisplayObject? panel)
    {
        if (panel is not { visible: true }) return;
        Tint(panel, pink);
        if (panel is DisplayObjectContainer holder) gthProtectChildren(holder, 0);
    }

    public void gthProtectChildren(DisplayObjectContainer? holder, int depth)
    {
        if (holder == null || depth > Deepest) return;
        for (int i = 0; i < holder.numChildren; i++)
        {
            var child = holder.getChildAt(i);
            if (!child.visible) continue;
            if (gthProtected(child)) Tint(child, Back);
            else if (child is DisplayObjectContainer inner) gthProtectChildren(inner, depth + 1);
        }
    }

    /// <summary>Whether an object shows its own colours, by its name.</summary>
    public bool gthProtected(DisplayObject? o) => NameRules.Has(o, NameTraits.OwnColours);

    void Tint(DisplayObject o, ColorTransform by) =>
        gthColor(o, by.redMultiplier, by.greenMultiplier, by.blueMultiplier, by.redOffset, by.greenOffset, by.blueOffset);

    /// <summary>Lays a change of colours over those that an object has by itself.</summary>
    public void gthColor(DisplayObject o, double red, double green, double blue, double redOffset = 0, double greenOffset = 0, double blueOffset = 0)
    {
        var now = o.Tint;
        if (!tinted.TryGetValue(o, out var state)) tinted[o] = state = new(now);
        else if (state.HasGiven && !Same(now, state.Given, ignoreAlpha: true))
        {
            state.Own.Take(now);
            state.Own.alphaMultiplier = 1;
        }

        // others may fade it meanwhile
        var own = state.Own;
        wanted.redMultiplier = own.redMultiplier * red;
        wanted.greenMultiplier = own.greenMultiplier * green;
        wanted.blueMultiplier = own.blueMultiplier * blue;
        wanted.alphaMultiplier = now.alphaMultiplier;
        wanted.redOffset = own.redOffset * red + redOffset;
        wanted.greenOffset = own.greenOffset * green + greenOffset;
        wanted.blueOffset = own.blueOffset * blue + blueOffset;
        wanted.alphaOffset = own.alphaOffset;
        if (!Same(now, wanted)) o.SetColorFromScript(wanted);

        state.Given.Take(o.Tint);
        state.HasGiven = true;
        state.Epoch = gthEpoch;
    }

    public ColorTransform gthCopy(ColorTransform t) => t.Copy();

    /// <summary>Whether two changes of colours look alike.</summary>
    public bool gthSame(ColorTransform a, ColorTransform? b) => b != null && Same(a, b);

    public static bool Same(ColorTransform a, ColorTransform b, bool ignoreAlpha = false)
    {
        const double Factor = 0.001, Shift = 0.1;
        return Near(a.redMultiplier, b.redMultiplier, Factor) && Near(a.greenMultiplier, b.greenMultiplier, Factor) && Near(a.blueMultiplier, b.blueMultiplier, Factor)
            && (ignoreAlpha || Near(a.alphaMultiplier, b.alphaMultiplier, Factor))
            && Near(a.redOffset, b.redOffset, Shift) && Near(a.greenOffset, b.greenOffset, Shift) && Near(a.blueOffset, b.blueOffset, Shift)
            && Near(a.alphaOffset, b.alphaOffset, Shift);

        static bool Near(double a, double b, double by) => Math.Abs(a - b) < by;
    }

    /// <summary>Gives back the colours of what this step didn't reach.</summary>
    void LetGoOfOthers()
    {
        foreach (var (o, state) in tinted)
            if (state.Epoch != gthEpoch) faded.Add(o);
        foreach (var o in faded)
        {
            tinted.Remove(o, out var state);
            if (Same(o.Tint, state!.Given)) o.SetColorFromScript(state.Own);
        }
        faded.Clear();
    }

    // ---- behind and above the screens -------------------------------------------------------------------------

    /// <summary>Screens without a picture of their own stand before a pink page.</summary>
    public void gthPageBackdrop(int map)
    {
        const int Width = 850, Height = 421;
        if (map is not (Map.Games or Map.Options or Map.Prizes))
        {
            gthBackdrop?.Parent?.removeChild(gthBackdrop);
            return;
        }
        if (game.skitback is not { } below || below.Parent != game) return;

        if (gthBackdrop == null)
        {
            gthBackdrop = new() { name = "gthPageBackdrop", mouseEnabled = false, mouseChildren = false };
            var g = gthBackdrop.graphics;
            Ornaments.FillAsPanel(g, 0, 0, Width, Height);
            g.drawRect(0, 0, Width, Height);
            g.endFill();
            for (int i = 0; i < 18; i++)
            {
                double x = i % 9 * 102 + 18, y = i / 9 * 270 + 77;
                screen.ornaments.gthStar(g, x, y, i % 3 + 3, 0.17);
                screen.ornaments.gthHeart(g, x + 24, y + 21, 3.5, 0.13);
            }
            screen.ornaments.g3pStars(g, 0, 0, Width, Height, 9.7, 0.3, 0.12);
        }
        if (gthBackdrop.Parent != game) game.addChildAt(gthBackdrop, game.getChildIndex(below) + 1);
    }

    /// <summary>Glitter for the edges of the screen. It waits on the stage and doesn't show.</summary>
    void Decorate(int map)
    {
        var now = (map, game.custombox?.currentFrame ?? 1, !screen.GetMember("gpePanel").IsNothing);
        if (gthOverlay != null && decorated == now) return;

        decorated = now;
        if (gthOverlay == null)
        {
            gthOverlay = new() { name = "gthGlitter", mouseEnabled = false, mouseChildren = false, visible = false };
            game.addChild(gthOverlay);
        }
        var g = gthOverlay.graphics;
        g.clear();
        foreach (string shape in Glitter(now).Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            string[] words = shape.Split(' ');
            double[] n = Array.ConvertAll(words[1..], w => double.Parse(w, CultureInfo.InvariantCulture));
            switch (words[0])
            {
                case "rect": gthRect(g, n[0], n[1], n[2], n[3]); break;
                case "star": screen.ornaments.gthStar(g, n[0], n[1], n[2], n[3]); break;
                case "heart": screen.ornaments.gthHeart(g, n[0], n[1], n[2], n[3]); break;
                case "pearls": gthPearls(g, n[0], n[1]); break;
                case "border": gthBorderStars(g, n[0], n[1]); break;
            }
        }
    }

    static string Glitter((int Map, int Tab, bool Posing) now)
    {
        const int Body = 7;
        return now switch
        {
            (Map.Home, _, true) => "rect 260 0 590 47; border 260 850",
            (Map.Home, <= 1, _) => """
                rect 0 0 185 26; rect 662 0 188 26; rect 0 421 850 79;
                star 8 8 3 .42; star 177 8 2.2 .35; star 670 8 2.7 .38; star 842 8 3 .42; star 844 492 2.8 .4;
                heart 16 9 3.5 .55; heart 170 9 3.5 .55; heart 680 9 3.5 .55; heart 833 9 3.5 .55; pearls 5 428; pearls 838 428
                """,
            (Map.Home, Body, _) => "rect 408 0 442 58; border 408 850",
            (Map.Home, _, _) => "rect 260 0 590 58; border 260 850",
            (Map.Games or Map.Options or Map.Prizes, _, _) => "rect 0 0 850 47; rect 0 421 850 79; star 8 8 3.4 .45; star 840 8 3.4 .4; star 844 492 3 .4",
            (Map.Studio, _, _) => "rect 0 0 410 60; rect 768 0 82 60; star 414 7 2.5 .32; star 844 492 2.8 .3",
            (Map.Life, _, _) => "rect 0 0 850 45; star 6 6 3.4 .4; star 840 7 3.5 .4",
            _ => "",
        };
    }

    /// <summary>A strip of shade with a light upper edge.</summary>
    public void gthRect(Graphics g, double x, double y, double w, double h)
    {
        Ornaments.FillDown(g, x, y, w, h, [0xFFF1F8, 0xE993B9, 0xB94679], [0.1, 0.13, 0.18], [0, 155, 255]);
        g.drawRect(x, y, w, h);
        g.endFill();
        g.lineStyle(0.8, 0xFFF9FD, 0.34, true, "normal");
        g.moveTo(x, y + 1);
        g.lineTo(x + w, y + 1);
    }

    public void gthPearls(Graphics g, double x, double y)
    {
        g.beginFill(0xFFFFFF, 0.42);
        g.drawCircle(x, y, 0.9);
        g.drawCircle(x + 3.4, y + 1.6, 0.55);
        g.endFill();
    }

    public void gthBorderStars(Graphics g, double left, double right)
    {
        var ornaments = screen.ornaments;
        for (int i = 0; i < 5; i++)
        {
            double y = i * 92 + 68;
            int odd = i % 2;
            ornaments.gthStar(g, left + 6, y, 0.9 * odd + 3, 0.45);
            ornaments.gthStar(g, right - 6, y + 35, 0.8 * odd + 3.1, 0.4);
        }
        ornaments.gthStar(g, left + 10, 8, 3.8, 0.55);
        ornaments.gthStar(g, right - 10, 8, 3.5, 0.55);
        ornaments.gthHeart(g, left + 18, 8, 3.2, 0.42);
        ornaments.gthHeart(g, right - 18, 8, 3.2, 0.42);
    }

    public void gthDetach()
    {
        gthEpoch++;
        LetGoOfOthers();
        gthOverlay?.Parent?.removeChild(gthOverlay);
        gthBackdrop?.Parent?.removeChild(gthBackdrop);
        gthOverlay = gthBackdrop = null;
    }
}
