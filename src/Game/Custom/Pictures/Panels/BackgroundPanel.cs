namespace Plumiver.Game;

/// <summary>The fit page of a background: a strip along the bottom, so that the player sees the scene, and can drag it.</summary>
/// <param name="showLibrary">Opens the picture panel's library in its place.</param>
sealed class BackgroundPanel(CustomiseScreen screen, PanelWindow window, PanelParts parts, FitTarget target, PictureHeader header,
    Func<DisplayObject?, bool> isInterface, Action showLibrary) : Feature(screen)
{
    const double GBG_W = 640, GBG_H = 124, Farthest = 1500, RepeatMs = 45;
    const int TicksBeforeRepeat = 7, LongestStep = 8;
    const uint Accent = 0xB04A81;

    readonly HoldTimer timer = new();

    /// <summary>Null while it is closed.</summary>
    public Sprite? gbgPanel;
    public AsArray gbgSliders = [];
    public AsArray gbgValues => [.. gbgSliders.Select(slider => slider.As<FitSlider>()!.Number)];

    /// <summary>What the player holds: a slider, the background itself, or an arrow.</summary>
    public FitSlider? gbgSlide;
    public FitDrag? gbgDrag;
    public HeldArrow? gbgHold;
    public Timer? gbgTimer => timer.Running;

    /// <summary>What would lie over the scene.</summary>
    public readonly Covers gbgHidden = new();

    // ---- the panel ----

    public void gbgShow()
    {
        var panel = gbgPanel = window.Open(PanelPage.Fit, (850 - GBG_W) / 2, 500 - GBG_H - 6, gbgShow);
        window.Closing += Closed;

        var g = panel.graphics;
        PanelParts.Plate(g, new(0, 0, GBG_W, GBG_H), 16, 0xF8E0F2, 2);
        g.lineStyle(1, Rgb.White, 0.8);
        g.drawRoundRect(3, 3, GBG_W - 6, GBG_H - 6, 13);

        if (target.gpxData() != null && target.Fit is { } fit) AddControls(panel, fit);
        else
        {
            parts.gpaLabel(panel, "Двигать и менять размер можно только своему фону", 14, 16, GBG_W - 28);
            parts.gpaBT(panel, "+ Свой фон", GBG_W / 2 - 200, 56, 190, 44, "import");
            parts.gpaBT(panel, "Мои фоны", GBG_W / 2 + 10, 56, 190, 44, "library");
            parts.gpaBT(panel, "<", GBG_W - 52, 10, 42, 36, "close");
            game.Pictures.Status.gpaStatus = parts.gpaLabel(panel, "", 14, 102, GBG_W - 28, 10);
        }
    }

    void AddControls(Sprite panel, Adjustment fit)
    {
        parts.gpaLabel(panel, "Положение", 8, 4, 128, 11);
        gbgArrow(panel, 0, -1, 52, 22);
        gbgArrow(panel, -1, 0, 10, 52);
        gbgButton(panel, "0", "center", 52, 52, 40, 30);
        gbgArrow(panel, 1, 0, 94, 52);
        gbgArrow(panel, 0, 1, 52, 82);

        gbgSlider(panel, "Размер", "size", 20, 300, "%", 150, 14);
        gbgSlider(panel, "Поворот", "angle", -180, 180, "°", 150, 54);
        parts.gpaLabel(panel, "Или тяните фон мышью по сцене", 150, 94, 300, 10);

        gbgButton(panel, "Заполнить экран", "fill", 462, 10, 166, 30);
        gbgButton(panel, PanelParts.Marked(fit.FlipX, "Зеркало"), "flip", 462, 46, 80, 30);
        gbgButton(panel, "Другой", "pick", 548, 46, 80, 30);
        gbgButton(panel, "Готово", "done", 462, 82, 166, 32, main: true);
        gbgRefresh();

        OnWhileHost(game.stage, MouseEvent.MOUSE_DOWN, gbgDragDown, capture: true, priority: 400);

        // beside a small background a press meets nothing but the stage, and has no way down
        OnWhileHost(game.stage, MouseEvent.MOUSE_DOWN, gbgDragDown, priority: 400);
        OnWhileHost(game.stage, MouseEvent.MOUSE_MOVE, gbgDragMove);
        OnWhileHost(game.stage, MouseEvent.MOUSE_UP, gbgDragUp);
    }

    public void gbgArrow(Sprite panel, int dx, int dy, double x, double y)
    {
        var arrow = parts.Tile(panel, "", x, y, 40, 30);
        PanelParts.DrawArrow(arrow.graphics, 20, 15, dx, dy, reach: 7, head: 5);
        arrow["gbgDx"] = dx;
        arrow["gbgDy"] = dy;
        On(arrow, MouseEvent.MOUSE_DOWN, gbgArrowDown);
    }

    /// <param name="main">It stands out, in white on pink.</param>
    public Sprite gbgButton(Sprite panel, string label, string action, double x, double y, double w, double h, bool main = false)
    {
        var button = parts.Tile(panel, label, x, y, w, h, label.Length < 11 ? 13 : 12);
        button["gbgAction"] = action;
        On(button, MouseEvent.MOUSE_DOWN, gbgClick);
        if (!main) return button;

        var g = button.graphics;
        g.clear();
        g.lineStyle(2, Accent, 1, true);
        PanelParts.BeginVerticalFill(g, 0xF265AA, 0xDA4E90, w, h);
        g.drawRoundRect(0, 0, w, h, 12);
        g.endFill();
        (button.getChildAt(0) as TextField)?.textColor = Rgb.White;
        return button;
    }

    public void gbgSlider(Sprite panel, string label, string key, double lo, double hi, string unit, double x, double y)
    {
        parts.gpaLabel(panel, label, x, y + 4, 70, 11);
        var value = FitValue.Find(key)! with { Lowest = lo, Highest = hi };
        var slider = new FitSlider(value, unit, parts.gpaLabel(panel, "", x + 250, y + 4, 52, 11), Accent) { x = x + 72, y = y };
        On(slider, MouseEvent.MOUSE_DOWN, gbgSlideDown);
        panel.addChild(slider);
        gbgSliders.push(slider);
    }

    public void gbgRefresh()
    {
        if (target.Fit is not { } fit) return;
        foreach (var slider in gbgSliders) slider.As<FitSlider>()!.Show(fit);
    }

    public void gbgTick()
    {
        if (gbgPanel != null)
        {
            gbgHidden.Hide(header.gpaHeader);
            gbgRefresh();
        }
        gbgHidden.EndRound();
    }

    public void gbgClose()
    {
        if (gbgPanel != null) window.gpaClose();
    }

    void Closed()
    {
        gbgDragUp(null);
        gbgPanel = null;
        gbgSliders = [];
        if (game.FindStage() is not { } stage) return;

        Off(stage, MouseEvent.MOUSE_DOWN, gbgDragDown, capture: true);
        Off(stage, MouseEvent.MOUSE_DOWN, gbgDragDown);
        Off(stage, MouseEvent.MOUSE_MOVE, gbgDragMove);
        Off(stage, MouseEvent.MOUSE_UP, gbgDragUp);
    }

    public void gbgClick(MouseEvent press)
    {
        press.stopImmediatePropagation();
        switch (press.currentTarget?["gbgAction"].Text)
        {
            case "center":
                target.Change(fit => fit with { X = 0, Y = 0 });
                break;
            case "fill":
                target.Change(fit => Adjustment.Neutral with { FlipX = fit.FlipX, FlipY = fit.FlipY });
                break;
            case "flip":
                target.Change(fit => fit with { FlipX = !fit.FlipX });
                gbgShow();
                break;
            case "pick":
                showLibrary();
                break;
            case "done":
                gbgClose();
                if (game.bgscenego is BackgroundPicker { currentFrame: > Panel.Closed } picker) picker.friendbtx(null);
                break;
        }
        game.Pictures.gpaPersist();
    }

    // ---- arrows: a step at once, and after a pause ever longer ones ----

    public void gbgArrowDown(MouseEvent press)
    {
        press.stopImmediatePropagation();
        gbgStopHold();
        gbgHold = new(press.currentTarget!["gbgDx"].Int, press.currentTarget["gbgDy"].Int);
        gbgStep();
        timer.Every(RepeatMs, gbgRepeat);
    }

    public void gbgRepeat(TimerEvent? due)
    {
        if (gbgHold != null && ++gbgHold.Ticks >= TicksBeforeRepeat) gbgStep();
    }

    public void gbgStep()
    {
        if (gbgHold is not { Direction: var (dx, dy) } held) return;

        double length = Math.Clamp((held.Ticks - TicksBeforeRepeat) / 6.0 + 1, 1, LongestStep);
        target.Change(fit => fit with { X = Moved(fit.X, dx), Y = Moved(fit.Y, dy) });

        double Moved(double from, int direction) => FitValue.Tenths(from + length * direction, -Farthest, Farthest);
    }

    public void gbgStopHold()
    {
        timer.Stop();
        if (gbgHold == null) return;
        gbgHold = null;
        target.gpxSave();
    }

    // ---- sliders and the scene ----

    public void gbgSlideDown(MouseEvent press)
    {
        press.stopImmediatePropagation();
        gbgSlide = press.currentTarget as FitSlider;
        gbgSlideTo(press);
    }

    public void gbgSlideTo(MouseEvent? move)
    {
        if (gbgSlide is { } slider && target.Change(slider.AtPointer)) gbgRefresh();
    }

    /// <summary>A press anywhere on the scene takes the background.</summary>
    public void gbgDragDown(MouseEvent press)
    {
        if (gbgPanel == null || target.Fit is not { } fit) return;
        if (gbgPanel.hitTestPoint(press.stageX, press.stageY) || isInterface(press.target as DisplayObject)) return;

        gbgDrag = new(game, press, fit);
        press.stopImmediatePropagation();
    }

    public void gbgDragMove(MouseEvent move)
    {
        if (gbgSlide != null) gbgSlideTo(move);
        else if (gbgDrag is { } drag && target.Change(_ => drag.At(move, Farthest, Mat.Identity))) move.updateAfterEvent();
    }

    public void gbgDragUp(MouseEvent? release)
    {
        gbgStopHold();
        if (gbgSlide == null && gbgDrag == null) return;
        gbgSlide = null;
        gbgDrag = null;
        target.gpxSave();
    }
}

/// <summary>An arrow of the background panel while it is held.</summary>
sealed class HeldArrow(int dx, int dy) : AsObject
{
    public (int X, int Y) Direction => (dx, dy);
    public int Ticks;
}
