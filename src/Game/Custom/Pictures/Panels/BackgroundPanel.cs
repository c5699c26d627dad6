/*
 * Lets the player move, resize, turn and mirror a background of their own from a strip of arrows,
 * sliders and buttons, or by dragging the scene. Show builds the strip; without such a background
 * it offers only ways to get one. A press records what is held in HeldSlider, Drag or Held, and
 * listeners on the stage then follow the moves and the release, so both also work outside the
 * strip. Edits go through target.Change, and those of a hold are saved when it ends. Closing
 * reaches Closed through the window's Closing event, which ends the hold and removes the stage
 * listeners.
 */
namespace Plumiver.Game;

/// <summary>The fit page of a background: a strip along the bottom, so that the player sees the scene, and can drag it.</summary>
/// <param name="showLibrary">Opens the picture panel's library in its place.</param>
sealed class BackgroundPanel(CustomiseScreen screen, PanelWindow window, PanelParts parts, FitTarget target, PictureHeader header,
    Func<DisplayObject?, bool> isInterface, Action showLibrary) : Feature(screen)
{
    /// <summary>
    /// Farthest limits X and Y in both directions, for arrows and for dragging alike.
    /// </summary>
    const double GBG_W = 640, GBG_H = 124, Farthest = 1500, RepeatMs = 45;
    const int TicksBeforeRepeat = 7, LongestStep = 8;
    const uint Accent = 0xB04A81;

    readonly HoldTimer timer = new();

    /// <summary>Null while it is closed.</summary>
    [Names("gbgPanel")] public Sprite? Window;
    [Names("gbgSliders")] public AsArray Sliders = [];
    /// <summary>
    /// Size comes first, then angle, as AddControls adds them; empty while there are no sliders.
    /// </summary>
    public AsArray gbgValues => [.. Sliders.Select(slider => slider.As<FitSlider>()!.Number)];

    /// <summary>What the player holds: a slider, the background itself, or an arrow.</summary>
    [Names("gbgSlide")] public FitSlider? HeldSlider;
    [Names("gbgDrag")] public FitDrag? Drag;
    [Names("gbgHold")] public HeldArrow? Held;
    public Timer? gbgTimer => timer.Running;

    /// <summary>What would lie over the scene.</summary>
    [Names("gbgHidden")] public readonly Covers Hidden = new();

    // ---- the panel ----

    [Names("gbgShow")]
    public void Show()
    {
        // Centred across a width of 850, so x is 105; y is 370, which leaves 6 below the strip in
        // a height of 500.
        var panel = Window = window.Open(PanelPage.Fit, (850 - GBG_W) / 2, 500 - GBG_H - 6, Show);
        window.Closing += Closed;

        var g = panel.graphics;
        PanelParts.Plate(g, new(0, 0, GBG_W, GBG_H), 16, 0xF8E0F2, 2);
        g.lineStyle(1, Rgb.White, 0.8);
        g.drawRoundRect(3, 3, GBG_W - 6, GBG_H - 6, 13);

        if (target.Data() != null && target.Fit is { } fit) AddControls(panel, fit);
        else
        {
            parts.Label(panel, "Двигать и менять размер можно только своему фону", 14, 16, GBG_W - 28);
            parts.Button(panel, "+ Свой фон", GBG_W / 2 - 200, 56, 190, 44, "import");
            parts.Button(panel, "Мои фоны", GBG_W / 2 + 10, 56, 190, 44, "library");
            parts.Button(panel, "<", GBG_W - 52, 10, 42, 36, "close");
            game.Pictures.Status.Field = parts.Label(panel, "", 14, 102, GBG_W - 28, 10);
        }
    }

    void AddControls(Sprite panel, Adjustment fit)
    {
        parts.Label(panel, "Положение", 8, 4, 128, 11);
        AddArrow(panel, 0, -1, 52, 22);
        AddArrow(panel, -1, 0, 10, 52);
        AddButton(panel, "0", "center", 52, 52, 40, 30);
        AddArrow(panel, 1, 0, 94, 52);
        AddArrow(panel, 0, 1, 52, 82);

        AddSlider(panel, "Размер", "size", 20, 300, "%", 150, 14);
        AddSlider(panel, "Поворот", "angle", -180, 180, "°", 150, 54);
        parts.Label(panel, "Или тяните фон мышью по сцене", 150, 94, 300, 10);

        AddButton(panel, "Заполнить экран", "fill", 462, 10, 166, 30);
        AddButton(panel, PanelParts.Marked(fit.FlipX, "Зеркало"), "flip", 462, 46, 80, 30);
        AddButton(panel, "Другой", "pick", 548, 46, 80, 30);
        AddButton(panel, "Готово", "done", 462, 82, 166, 32, main: true);
        // The sliders were made without the fit, so they get their values only here.
        Refresh();

        // Capturing takes the press before the objects under the pointer get it. PressScene
        // returns early for a press on the strip, so the controls there still receive theirs.
        OnWhileHost(game.stage, MouseEvent.MOUSE_DOWN, PressScene, capture: true, priority: 400);

        // beside a small background a press meets nothing but the stage, and has no way down
        OnWhileHost(game.stage, MouseEvent.MOUSE_DOWN, PressScene, priority: 400);
        OnWhileHost(game.stage, MouseEvent.MOUSE_MOVE, MoveScene);
        OnWhileHost(game.stage, MouseEvent.MOUSE_UP, ReleaseScene);
    }

    [Names("gbgArrow")]
    public void AddArrow(Sprite panel, int dx, int dy, double x, double y)
    {
        var arrow = parts.Tile(panel, "", x, y, 40, 30);
        PanelParts.DrawArrow(arrow.graphics, 20, 15, dx, dy, reach: 7, head: 5);
        // The direction travels on the sprite itself; PressArrow reads it back from currentTarget,
        // the sprite that it listens on.
        arrow["gbgDx"] = dx;
        arrow["gbgDy"] = dy;
        On(arrow, MouseEvent.MOUSE_DOWN, PressArrow);
    }

    /// <param name="main">It stands out, in white on pink.</param>
    [Names("gbgButton")]
    public Sprite AddButton(Sprite panel, string label, string action, double x, double y, double w, double h, bool main = false)
    {
        var button = parts.Tile(panel, label, x, y, w, h, label.Length < 11 ? 13 : 12);
        button["gbgAction"] = action;
        On(button, MouseEvent.MOUSE_DOWN, Click);
        if (!main) return button;

        var g = button.graphics;
        // Clearing removes the tile's own plate before the pink one is drawn. The white text
        // relies on the label being the tile's first child.
        g.clear();
        g.lineStyle(2, Accent, 1, true);
        PanelParts.BeginVerticalFill(g, 0xF265AA, 0xDA4E90, w, h);
        g.drawRoundRect(0, 0, w, h, 12);
        g.endFill();
        (button.getChildAt(0) as TextField)?.textColor = Rgb.White;
        return button;
    }

    [Names("gbgSlider")]
    public void AddSlider(Sprite panel, string label, string key, double lo, double hi, string unit, double x, double y)
    {
        parts.Label(panel, label, x, y + 4, 70, 11);
        // The key must be one that FitValue knows, since a null result would throw here. The
        // narrower or wider range applies to a copy, for this slider alone.
        var value = FitValue.Find(key)! with { Lowest = lo, Highest = hi };
        var slider = new FitSlider(value, unit, parts.Label(panel, "", x + 250, y + 4, 52, 11), Accent) { x = x + 72, y = y };
        On(slider, MouseEvent.MOUSE_DOWN, PressSlider);
        panel.addChild(slider);
        Sliders.push(slider);
    }

    [Names("gbgRefresh")]
    public void Refresh()
    {
        if (target.Fit is not { } fit) return;
        foreach (var slider in Sliders) slider.As<FitSlider>()!.Show(fit);
    }

    /// <summary>
    /// Refreshing here lets the sliders follow changes made by other means. EndRound runs with the
    /// strip closed too, in a round where the header bar has not been named for hiding.
    /// </summary>
    [Names("gbgTick")]
    public void Tick()
    {
        if (Window != null)
        {
            Hidden.Hide(header.Bar);
            Refresh();
        }
        Hidden.EndRound();
    }

    [Names("gbgClose")]
    public void Close()
    {
        if (Window != null) window.Close();
    }

    void Closed()
    {
        // Comes first, so that a change still being held is saved and the repeat timer stops
        // before the strip is gone.
        ReleaseScene(null);
        Window = null;
        Sliders = [];
        if (game.FindStage() is not { } stage) return;

        // Listeners for the capture phase are registered apart from the others, so MOUSE_DOWN has
        // to be removed twice.
        Off(stage, MouseEvent.MOUSE_DOWN, PressScene, capture: true);
        Off(stage, MouseEvent.MOUSE_DOWN, PressScene);
        Off(stage, MouseEvent.MOUSE_MOVE, MoveScene);
        Off(stage, MouseEvent.MOUSE_UP, ReleaseScene);
    }

    [Names("gbgClick")]
    public void Click(MouseEvent press)
    {
        press.stopImmediatePropagation();
        switch (press.currentTarget?["gbgAction"].Text)
        {
            case "center":
                target.Change(fit => fit with { X = 0, Y = 0 });
                break;
            case "fill":
                // Everything but the mirroring returns to neutral, whereas "center" keeps size and
                // angle as well.
                target.Change(fit => Adjustment.Neutral with { FlipX = fit.FlipX, FlipY = fit.FlipY });
                break;
            case "flip":
                target.Change(fit => fit with { FlipX = !fit.FlipX });
                // The mark on the mirror button is set only when the button is made, so the strip
                // is built again.
                Show();
                break;
            case "pick":
                showLibrary();
                break;
            case "done":
                Close();
                if (game.bgscenego is BackgroundPicker { currentFrame: > Panel.Closed } picker) picker.friendbtx(null);
                break;
        }
        game.Pictures.Save();
    }

    // ---- arrows: a step at once, and after a pause ever longer ones ----

    [Names("gbgArrowDown")]
    public void PressArrow(MouseEvent press)
    {
        press.stopImmediatePropagation();
        // Ends and saves an earlier hold whose release never came, before Held is replaced.
        StopHold();
        Held = new(press.currentTarget!["gbgDx"].Int, press.currentTarget["gbgDy"].Int);
        Step();
        timer.Every(RepeatMs, Repeat);
    }

    [Names("gbgRepeat")]
    public void Repeat(TimerEvent? due)
    {
        // The first step came with the press. Ticks then counts every 45 ms, and steps resume at
        // the 7th, after about 315 ms.
        if (Held != null && ++Held.Ticks >= TicksBeforeRepeat) Step();
    }

    [Names("gbgStep")]
    public void Step()
    {
        if (Held is not { Direction: var (dx, dy) } held) return;

        // The length stays 1 up to tick 7, where (7 - 7) / 6 + 1 = 1, reaches 2 at tick 13 and its
        // limit of 8 at tick 49. At the press, with 0 ticks, the formula gives less than 1, and
        // the clamp raises it.
        double length = Math.Clamp((held.Ticks - TicksBeforeRepeat) / 6.0 + 1, 1, LongestStep);
        target.Change(fit => fit with { X = Moved(fit.X, dx), Y = Moved(fit.Y, dy) });

        double Moved(double from, int direction) => FitValue.Tenths(from + length * direction, -Farthest, Farthest);
    }

    [Names("gbgStopHold")]
    public void StopHold()
    {
        timer.Stop();
        // Releases with no arrow held end here, so they cause no save.
        if (Held == null) return;
        Held = null;
        target.Save();
    }

    // ---- sliders and the scene ----

    [Names("gbgSlideDown")]
    public void PressSlider(MouseEvent press)
    {
        press.stopImmediatePropagation();
        HeldSlider = press.currentTarget as FitSlider;
        // Applied at once, so a press on the track counts without any movement.
        MoveSlider(press);
    }

    [Names("gbgSlideTo")]
    public void MoveSlider(MouseEvent? move)
    {
        if (HeldSlider is { } slider && target.Change(slider.AtPointer)) Refresh();
    }

    /// <summary>A press anywhere on the scene takes the background.</summary>
    [Names("gbgDragDown")]
    public void PressScene(MouseEvent press)
    {
        if (Window == null || target.Fit is not { } fit) return;
        // The strip's own controls and other interface parts keep their presses; only the rest of
        // the scene starts a drag.
        if (Window.hitTestPoint(press.stageX, press.stageY) || isInterface(press.target as DisplayObject)) return;

        Drag = new(game, press, fit);
        press.stopImmediatePropagation();
    }

    [Names("gbgDragMove")]
    public void MoveScene(MouseEvent move)
    {
        // A held slider goes before a drag. The new position is worked out from the Drag, which
        // began with the fit at the press, and not from the current fit.
        if (HeldSlider != null) MoveSlider(move);
        else if (Drag is { } drag && target.Change(_ => drag.At(move, Farthest, Mat.Identity))) move.updateAfterEvent();
    }

    [Names("gbgDragUp")]
    public void ReleaseScene(MouseEvent? release)
    {
        // Must precede the check below: a held arrow sets neither HeldSlider nor Drag, so the
        // return would leave it repeating.
        StopHold();
        if (HeldSlider == null && Drag == null) return;
        HeldSlider = null;
        Drag = null;
        target.Save();
    }
}

/// <summary>An arrow of the background panel while it is held.</summary>
sealed class HeldArrow(int dx, int dy) : AsObject
{
    public (int X, int Y) Direction => (dx, dy);
    /// <summary>
    /// Timer ticks since the press, raised by Repeat; they decide both when steps resume and how
    /// long they are.
    /// </summary>
    public int Ticks;
}
