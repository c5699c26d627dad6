namespace Plumiver.Game;

/// <summary>A white glow over whatever button the player presses, and hearts that fly from a tap.</summary>
sealed class PressEffects(CustomiseScreen screen) : Feature(screen)
{
    const double FadeInMs = 70, ShortestMs = 90, FadeOutMs = 180, BurstMs = 560, Strength = 0.28;
    const int MostBursts = 7;

    sealed class Press(DisplayObject button, int epoch, double now)
    {
        public readonly DisplayObject Button = button;
        public readonly int Epoch = epoch;
        public readonly double Since = now;
        public double? Released;

        /// <summary>What held the button: a change of any of it ends the glow.</summary>
        public readonly List<(DisplayObject Node, DisplayObjectContainer? Parent, int Frame)> Owners = [];
    }

    sealed record Burst(double X, double Y, double Since, double Seed);

    readonly List<Burst> bursts = [];
    Press? press;
    BitmapData? picture;

    public Sprite? g3pGlow, g3pFx;

    static double Now => Platform.Current.Milliseconds;

    public void g3pDown(MouseEvent e)
    {
        if (e.target is not DisplayObject target) return;

        // the title shows panels as the movie has them
        for (DisplayObject? o = target; o != null && o != game; o = o.Parent)
        {
            if (o.OwnName != "titlebt") continue;
            screen.skins.DropAll();
            if (screen.theme.gthBackdrop is { } backdrop) backdrop.Parent?.removeChild(backdrop);
            break;
        }
        if (FindButton(target) is { } button) ReleaseBeginPress(button);
    }

    public void g3pUp(MouseEvent e)
    {
        if (press != null) press.Released ??= Now;
    }

    /// <summary>What the player means by a press: the first that listens and has the size of a button.</summary>
    DisplayObject? FindButton(DisplayObject target)
    {
        for (DisplayObject? o = target; o != null && o != game && o is not Stage; o = o.Parent)
        {
            if (o is TextField { type: "input" } || NameRules.Has(o, NameTraits.Draggable)) return null;
            if (o is MovieClip && (!o["sliderData"].IsNothing || !o["swatchData"].IsNothing)) return null;
            if (o is InteractiveObject && (o.hasEventListener("mouseDown") || o.hasEventListener("click"))
                && o.getBounds(game) is { width: >= 14 and <= 300, height: >= 14 and <= 160 }) return o;
        }
        return null;
    }

    void ReleaseBeginPress(DisplayObject target)
    {
        const double Invisible = 0.01;
        ReleaseClearPress();
        if (game.FindStage() is not { } stage) return;

        var b = target.getBounds(game);
        bool isArrow = target.Parent?.TypeName.Contains("mmakker_5145") == true && target.OwnName is "leftbt" or "rightbt";
        if (isArrow)
        {
            // their picture is part of the page, within a wider button
            bool right = target.OwnName == "rightbt";
            b = new(b.x + (right ? 17 : 7), b.y + 4, b.width - (right ? 20 : 24), b.height - 8);
        }
        else if (target.alpha <= Invisible) return;

        int width = (int)Math.Ceiling(b.width), height = (int)Math.Ceiling(b.height);
        if (width is < 1 or > 300 || height is < 1 or > 160) return;

        try
        {
            picture = new(width, height, true, 0);
            if (isArrow)
            {
                var frame = new Shape();
                frame.graphics.beginFill(0xFFFFFF, Strength);
                frame.graphics.drawRoundRect(0, 0, width, height, 8, 8);
                frame.graphics.endFill();
                picture.draw(frame, smoothing: true);
            }
            else
            {
                var place = game.MatrixOf(target);
                place.translate(-b.x, -b.y);
                picture.draw(target, place, new(0, 0, 0, Strength, 255, 255, 255), smoothing: true);
            }

            g3pGlow = new() { name = "g3pTapGlow", mouseEnabled = false, mouseChildren = false, alpha = 0 };
            g3pGlow.addChild(new Bitmap(picture) { x = b.x, y = b.y });
            game.addChild(g3pGlow);

            press = new(target, stage.InputEpoch, Now);
            for (DisplayObject? o = target; o != null && o is not Stage; o = o.Parent) press.Owners.Add((o, o.Parent, FrameOf(o)));
        }
        catch (Exception failure)
        {
            ReleaseClearPress();
            Platform.Log($"[press-effect] {failure.Message}");
        }
    }

    static int FrameOf(DisplayObject o) => o is MovieClip clip ? clip.currentFrame : 0;

    /// <summary>The glow rises at once, and fades when the player lets go, though not sooner than it can be seen.</summary>
    public void gprTick()
    {
        if (press == null && g3pGlow == null) return;
        if (press is { } current && IsAlive(current))
        {
            double now = Now, strength = Math.Min(1, (now - current.Since) / FadeInMs);
            if (current.Released is { } released)
                strength = Math.Min(strength, 1 - (now - Math.Max(current.Since + ShortestMs, released)) / FadeOutMs);
            if (strength > 0 || current.Released == null)
            {
                g3pGlow!.alpha = strength;
                return;
            }
        }
        ReleaseClearPress();
    }

    bool IsAlive(Press press)
    {
        if (g3pGlow == null || game.FindStage() is not { } stage || stage.InputEpoch != press.Epoch || !stage.IsPointerOver(press.Button)) return false;
        foreach (var (node, parent, frame) in press.Owners)
            if (!node.visible || node.Parent != parent || FrameOf(node) != frame) return false;
        return true;
    }

    /// <summary>Ends the glow at once.</summary>
    public void ReleaseClearPress()
    {
        g3pGlow?.Parent?.removeChild(g3pGlow);
        g3pGlow = null;
        picture?.dispose();
        picture = null;
        press = null;
    }

    // other names of the same
    public void gprStart(DisplayObject button, MouseEvent e) => ReleaseBeginPress(button);
    public void gprStop() => ReleaseClearPress();
    public void g3pTapTick() => gprTick();

    /// <summary>Another screen comes: nothing that was pressed matters there.</summary>
    public void Forget()
    {
        ReleaseClearPress();
        bursts.Clear();
    }

    public void Detach()
    {
        Forget();
        g3pFx?.Parent?.removeChild(g3pFx);
        if (game.gocir is { } circle) circle.alpha = 1;
    }

    // ---- bursts -----------------------------------------------------------------------------------------------

    /// <summary>Hearts and sparks fly from where the pointer is.</summary>
    public void g3pSpawnBurst()
    {
        if (game.gocir is not { visible: true } || game.mapx == Map.Skit) return;
        if (bursts.Count == MostBursts) bursts.RemoveAt(0);
        bursts.Add(new(game.mouseX, game.mouseY, Now, Random.Shared.NextDouble() * 6.28));
    }

    public void g3pFxTick()
    {
        // the movie's own circle under the pointer gives way to the glow
        if (game.gocir is { alpha: not 0 } circle) circle.alpha = 0;

        double now = Now;
        bursts.RemoveAll(b => now - b.Since >= BurstMs);
        if (bursts.Count == 0)
        {
            g3pFx?.Parent?.removeChild(g3pFx);
            return;
        }

        g3pFx ??= new()
        {
            name = "g3pTapFx", mouseEnabled = false, mouseChildren = false,
            filters = AsArray.Of(new GlowFilter(0xFF8EC0, 0.75, 7, 7, 1.6, 2)),
        };
        game.addChild(g3pFx);
        g3pFx.graphics.clear();
        foreach (var burst in bursts) Draw(g3pFx.graphics, burst, (now - burst.Since) / BurstMs);
    }

    /// <param name="t">From 0, the tap, to 1, the end.</param>
    void Draw(Graphics g, Burst burst, double t)
    {
        var (x, y, _, seed) = burst;
        double flown = 1 - Math.Pow(1 - t, 3), fade = t < 0.55 ? 1 : 1 - (t - 0.55) / 0.45;
        g.lineStyle((1 - t) * 3 + 0.6, 0xFFFFFF, fade * 0.9, true);
        g.drawCircle(x, y, flown * 19 + 5);
        g.lineStyle(1.6, 0xFF9CC8, fade * 0.8);
        g.drawCircle(x, y, flown * 13 + 3);
        if (t < 0.4) g3pSpark(g, x, y, (1 - t / 0.4) * 7 + 2, t * 3, 0xFFF6D6, 1 - t / 0.4);

        double size = t < 0.25 ? 4 * 1.15 * t : 1.15 - (t - 0.25) * 0.45 / 0.75;
        for (int i = 0; i < 6; i++)
        {
            bool heart = i % 2 == 0;
            double angle = seed + i * Math.PI / 3 + Math.Sin(seed * 3 + i) * 0.25, far = flown * 24 * (heart ? 1 : 0.8) + 8;
            double px = x + far * Math.Cos(angle), py = y + far * Math.Sin(angle) - flown * 6;
            if (heart) g3pHeart(g, px, py, size * 4.6, t * 0.6 + Math.Sin(angle) * 0.35, i % 4 == 0 ? 0xFF7FB2u : 0xFFA7CC, fade);
            else g3pSpark(g, px, py, size * 5, t * 2.5, i % 3 == 0 ? 0xFFF1B8u : 0xFFFFFF, fade);
        }
    }

    public void g3pHeart(Graphics g, double x, double y, double r, double rot, uint color, double alpha)
    {
        var (sin, cos) = Math.SinCos(rot);
        (double X, double Y) At(double u, double v) => (x + (u * cos - v * sin) * r, y + (u * sin + v * cos) * r);

        g.lineStyle(1.2, 0xFFFFFF, alpha * 0.9, true);
        g.beginFill(color, alpha);
        var start = At(0, 0.85);
        g.moveTo(start.X, start.Y);
        Curve(-1.15, 0.05, -0.9, -0.5);
        Curve(-0.6, -0.98, 0, -0.38);
        Curve(0.6, -0.98, 0.9, -0.5);
        Curve(1.15, 0.05, 0, 0.85);
        g.endFill();

        g.lineStyle();
        g.beginFill(0xFFFFFF, alpha * 0.8);
        var shine = At(-0.45, -0.45);
        g.drawCircle(shine.X, shine.Y, Math.Max(0.6, r * 0.17));
        g.endFill();

        void Curve(double cu, double cv, double au, double av)
        {
            var (control, end) = (At(cu, cv), At(au, av));
            g.curveTo(control.X, control.Y, end.X, end.Y);
        }
    }

    public void g3pSpark(Graphics g, double x, double y, double r, double rot, uint color, double alpha)
    {
        g.lineStyle();
        g.beginFill(color, alpha);
        g.moveTo(x + r * Math.Cos(rot), y + r * Math.Sin(rot));
        for (int arm = 0; arm < 4; arm++)
        {
            double angle = arm * Math.PI / 2 + rot, next = angle + Math.PI / 2, between = angle + Math.PI / 4;
            g.curveTo(x + 0.2 * r * Math.Cos(between), y + 0.2 * r * Math.Sin(between), x + r * Math.Cos(next), y + r * Math.Sin(next));
        }
        g.endFill();
        g.beginFill(0xFFFFFF, alpha);
        g.drawCircle(x, y, r * 0.18);
        g.endFill();
    }
}
