namespace Plumiver.Game;

/// <summary>A white glow over whatever button the player presses.</summary>
sealed class PressEffects(CustomiseScreen screen, PanelSkins skins, Decoration decoration) : Feature(screen)
{
    const double FadeInMs = 70, ShortestMs = 90, FadeOutMs = 180, Strength = 0.28, Invisible = 0.01;
    const int Smallest = 14, Widest = 300, Highest = 160;

    BitmapData? bitmap;

    /// <summary>The press that shows, or null.</summary>
    [Names("g3pTap")] public ShownPress? Current;
    [Names("g3pGlow")] public Sprite? Glow;

    static double Now => Platform.Current.Milliseconds;

    [Names("g3pDown")]
    public void HearPress(MouseEvent e)
    {
        if (e.target is not DisplayObject target) return;

        // the title shows panels as the movie has them
        for (DisplayObject? o = target; o != null && o != game; o = o.Parent)
        {
            if (o.OwnName != nameof(game.titlebt)) continue;
            skins.DropAll();
            if (decoration.Backdrop is { } backdrop) backdrop.Parent?.removeChild(backdrop);
            break;
        }
        if (FindButton(target) is { } button) Start(button);
    }

    [Names("g3pUp")]
    public void HearRelease(MouseEvent e)
    {
        if (Current is { released: false } press) (press.released, press.t1) = (true, Now);
    }

    /// <summary>What the player means by a press: the first that listens and has the size of a button.</summary>
    DisplayObject? FindButton(DisplayObject target)
    {
        for (DisplayObject? o = target; o != null && o != game && o is not Stage; o = o.Parent)
        {
            if (o is TextField { type: "input" } || NameRules.Has(o, NameTraits.Draggable)) return null;
            if (o is MovieClip && (!o["sliderData"].IsNothing || !o["swatchData"].IsNothing)) return null;
            if (o is InteractiveObject && (o.hasEventListener("mouseDown") || o.hasEventListener("click"))
                && o.getBounds(game) is { width: >= Smallest and <= Widest, height: >= Smallest and <= Highest }) return o;
        }
        return null;
    }

    /// <summary>Has a button glow, in place of the last.</summary>
    [Names("gprStart")]
    public void Start(DisplayObject button)
    {
        Clear();
        Begin(button);
    }

    /// <summary>Ends the glow at once.</summary>
    [Names("gprStop")] public void Stop() => Clear();

    void Begin(DisplayObject target)
    {
        if (game.FindStage() is not { } stage) return;

        var b = target.getBounds(game);
        bool isPageArrow = target.OwnName is "leftbt" or "rightbt" && target.Parent is SkitEditor;
        if (isPageArrow)
        {
            // the skit editor draws its arrows on the page, within wider buttons
            bool right = target.OwnName == "rightbt";
            b = new(b.x + (right ? 17 : 7), b.y + 4, b.width - (right ? 20 : 24), b.height - 8);
        }
        else if (target.alpha <= Invisible) return;

        int width = (int)Math.Ceiling(b.width), height = (int)Math.Ceiling(b.height);
        if (width is < 1 or > Widest || height is < 1 or > Highest) return;

        try
        {
            bitmap = new(width, height, true, 0);
            if (isPageArrow) DrawFrame(bitmap);
            else DrawOutline(bitmap, target, b);

            Glow = new() { name = "g3pTapGlow", mouseEnabled = false, mouseChildren = false, alpha = 0 };
            Glow.addChild(new Bitmap(bitmap) { x = b.x, y = b.y });
            game.addChild(Glow);
            Current = new(target, stage.InputEpoch, Now);
        }
        catch (Exception failure)
        {
            // the press itself must reach its button
            Clear();
            Platform.Log($"[press-effect] {failure.Message}");
        }
    }

    static void DrawFrame(BitmapData bitmap)
    {
        var frame = new Shape();
        frame.graphics.beginFill(0xFFFFFF, Strength);
        frame.graphics.drawRoundRect(0, 0, bitmap.width, bitmap.height, 8, 8);
        frame.graphics.endFill();
        bitmap.draw(frame, smoothing: true);
    }

    /// <summary>Whatever the button draws, in faint white.</summary>
    void DrawOutline(BitmapData bitmap, DisplayObject button, Rectangle bounds)
    {
        var place = game.MatrixOf(button);
        place.translate(-bounds.x, -bounds.y);
        bitmap.draw(button, place, new(0, 0, 0, Strength, 255, 255, 255), smoothing: true);
    }

    /// <summary>The glow rises at once, and fades when the player lets go, though not sooner than it can be seen.</summary>
    [Names("gprTick g3pTapTick")]
    public void Tick()
    {
        if (Current is { } press && IsAlive(press))
        {
            double now = Now, strength = Math.Min(1, (now - press.t0) / FadeInMs);
            if (press.released) strength = Math.Min(strength, 1 - (now - Math.Max(press.t0 + ShortestMs, press.t1)) / FadeOutMs);
            if (strength > 0 || !press.released)
            {
                Glow!.alpha = strength;
                return;
            }
        }
        Clear();
    }

    bool IsAlive(ShownPress press) =>
        Glow != null && game.FindStage() is { } stage && stage.InputEpoch == press.epoch && stage.IsPointerOver(press.button) && press.IsInPlace;

    void Clear()
    {
        Glow?.Parent?.removeChild(Glow);
        bitmap?.dispose();
        (Glow, bitmap, Current) = (null, null, null);
    }
}

/// <summary>The press that a glow shows.</summary>
[Script]
sealed partial class ShownPress : AsObject
{
    readonly List<(DisplayObject Node, DisplayObjectContainer? Parent, int Frame)> owners = [];

    public readonly DisplayObject button;

    /// <summary>The stage counts on whenever it cancels the pointer.</summary>
    public readonly int epoch;

    /// <summary>When the player pressed and let go, in milliseconds.</summary>
    public double t0, t1;
    public bool released;

    public ShownPress(DisplayObject button, int epoch, double now)
    {
        (this.button, this.epoch, t0) = (button, epoch, now);
        for (DisplayObject? o = button; o != null && o is not Stage; o = o.Parent) owners.Add((o, o.Parent, FrameOf(o)));
    }

    /// <summary>The button and all that hold it are as they were: not hidden, not moved, and on the same frame.</summary>
    internal bool IsInPlace => owners.TrueForAll(o => o.Node.visible && o.Node.Parent == o.Parent && FrameOf(o.Node) == o.Frame);

    static int FrameOf(DisplayObject o) => o is MovieClip clip ? clip.currentFrame : 0;
}
