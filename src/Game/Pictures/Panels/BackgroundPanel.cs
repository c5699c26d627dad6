/*
 * Puts up a strip of 640 by 124 along the bottom, from which a background picture is moved, sized,
 * turned and mirrored. Arrows, sliders, buttons and drags on the stage all go through
 * target.Change, mostly with a function from the old fit to the new one. Held input changes the
 * fit as it goes and saves on release, in ReleaseScene; plain buttons save after each press. Show
 * builds the controls and hooks the stage, and Closed, which hangs on the window's Closing event,
 * lets go of both. Tick keeps the sliders in step with changes made elsewhere.
 */
namespace Plumiver.Game;

/// <summary>The fit page of a background: a strip along the bottom, so that the player sees the scene, and can drag it.</summary>
/// <param name="showLibrary">Opens the picture panel's library in its place.</param>
sealed class BackgroundPanel(CustomiseScreen screen, PanelWindow window, PanelParts parts, FitTarget target, PictureHeader header,
    Func<DisplayObject?, bool> isInterface, Action showLibrary) : Feature(screen)
{
    const double Width = 640;
    const double Height = 124;
    /// <summary>
    /// Farthest limits X and Y in both directions, for the arrows and for drags.
    /// </summary>
    const double Farthest = 1500, RepeatMs = 45;
    /// <summary>
    /// Counted in ticks of RepeatMs: a held arrow waits 7 * 45 = 315 ms before it repeats.
    /// </summary>
    const int TicksBeforeRepeat = 7, LongestStep = 8;
    const uint Accent = 0xB04A81;

    readonly HoldTimer timer = new();

    /// <summary>Null while it is closed.</summary>
    [Names("gbgPanel")] public Sprite? Window;
    [Names("gbgSliders")] public AsArray Sliders = [];

    /// <summary>What the player holds: a slider, or the background itself.</summary>
    [Names("gbgSlide")] public FitSlider? HeldSlider;
    [Names("gbgDrag")] public FitDrag? Drag;

    /// <summary>What would lie over the scene.</summary>
    [Names("gbgHidden")] public readonly Covers Hidden = new();

    // ---- the panel ----

    [Names("gbgShow")]
    public void Show()
    {
        // The strip comes to stand at x 105 and y 370, which leaves 6 free below it at a height of
        // 500.
        var panel = Window = window.Open(PanelPage.Fit, (850 - Width) / 2, 500 - Height - 6, Show);
        window.Closing += Closed;

        var g = panel.graphics;
        PanelParts.Plate(g, new(0, 0, Width, Height), 16, 0xF8E0F2, 2);
        g.lineStyle(1, Rgb.White, 0.8);
        g.drawRoundRect(3, 3, Width - 6, Height - 6, 13);

        // Without a fit there is nothing to change: no sliders are made and the stage is not
        // hooked, and the page offers ways to a picture instead.
        if (target.Fit is { } fit) AddControls(panel, fit);
        else
        {
            parts.Label(panel, "Двигать и менять размер можно только своему фону", 14, 16, Width - 28);
            parts.Button(panel, "+ Свой фон", Width / 2 - 200, 56, 190, 44, "import", pictures => pictures.Import());
            parts.Button(panel, "Мои фоны", Width / 2 + 10, 56, 190, 44, "library", pictures => pictures.Show(PanelPage.Library));
            parts.Button(panel, "<", Width - 52, 10, 42, 36, "close", pictures => pictures.Close());
            game.Pictures.Status.Field = parts.Label(panel, "", 14, 102, Width - 28, 10);
        }
    }

    void AddControls(Sprite panel, Adjustment fit)
    {
        parts.Label(panel, "Положение", 8, 4, 128, 11);
        AddArrow(panel, 0, -1, 52, 22);
        AddArrow(panel, -1, 0, 10, 52);
        AddButton(panel, "0", 52, 52, 40, 30, "center", Centre);
        AddArrow(panel, 1, 0, 94, 52);
        AddArrow(panel, 0, 1, 52, 82);

        AddSlider(panel, "Размер", FitValue.Size with { Lowest = 20, Highest = 300 }, "%", 150, 14);
        AddSlider(panel, "Поворот", FitValue.Angle, "°", 150, 54);
        parts.Label(panel, "Или тяните фон мышью по сцене", 150, 94, 300, 10);

        AddButton(panel, "Заполнить экран", 462, 10, 166, 30, "fill", FillScreen);
        AddButton(panel, PanelParts.Marked(fit.FlipX, "Зеркало"), 462, 46, 80, 30, "flip", Mirror);
        AddButton(panel, "Другой", 548, 46, 80, 30, "pick", showLibrary);
        AddButton(panel, "Готово", 462, 82, 166, 32, "done", Finish, main: true);
        Refresh();

        // The capture phase comes before the clips of the scene get the press, so PressScene can
        // keep it from them.
        OnWhileHost(game.stage, MouseEvent.MOUSE_DOWN, PressScene, capture: true, priority: 400);

        // beside a small background a press meets nothing but the stage, and has no way down
        OnWhileHost(game.stage, MouseEvent.MOUSE_DOWN, PressScene, priority: 400);
        OnWhileHost(game.stage, MouseEvent.MOUSE_MOVE, MoveScene);
        // Heard on the stage, so that a hold also ends when the pointer has left the arrow or
        // slider.
        OnWhileHost(game.stage, MouseEvent.MOUSE_UP, ReleaseScene);
    }

    [Names("gbgArrow")]
    public void AddArrow(Sprite panel, int dx, int dy, double x, double y)
    {
        var arrow = parts.Tile(panel, "", x, y, 40, 30);
        arrow.name = $"move:{dx}:{dy}";
        PanelParts.DrawArrow(arrow.graphics, 20, 15, dx, dy, reach: 7, head: 5);
        // Nothing is saved here, unlike in AddButton: the step repeats while the arrow is held,
        // and StopHold saves.
        OnPress(arrow, () => Move(dx, dy));
    }

    /// <param name="main">It stands out, in white on pink.</param>
    void AddButton(Sprite panel, string label, double x, double y, double w, double h, string name, Action press, bool main = false)
    {
        var button = parts.Tile(panel, label, x, y, w, h, label.Length < 11 ? 13 : 12);
        button.name = name;
        OnPress(button, () =>
        {
            // The save that follows is why Centre, FillScreen and Mirror only change the fit.
            press();
            game.Pictures.Save();
        });
        if (!main) return;

        var g = button.graphics;
        // Drops what has been drawn on the tile, for the pink plate to take its place; the label
        // is a child and stays.
        g.clear();
        g.lineStyle(2, Accent, 1, true);
        Ornaments.FillDown(g, 0, 0, w, h, 0xF265AA, 0xDA4E90);
        g.drawRoundRect(0, 0, w, h, 12);
        g.endFill();
        (button.getChildAt(0) as TextField)?.textColor = Rgb.White;
    }

    void AddSlider(Sprite panel, string label, FitValue value, string unit, double x, double y)
    {
        parts.Label(panel, label, x, y + 4, 70, 11);
        var slider = new FitSlider(value, unit, parts.Label(panel, "", x + 250, y + 4, 52, 11), Accent) { x = x + 72, y = y };
        On(slider, MouseEvent.MOUSE_DOWN, PressSlider);
        panel.addChild(slider);
        // Refresh reaches the sliders through this list alone.
        Sliders.push(slider);
    }

    [Names("gbgRefresh")]
    public void Refresh()
    {
        // Tick comes here for the page without controls too.
        if (target.Fit is not { } fit) return;
        foreach (var slider in Sliders) slider.As<FitSlider>()!.Show(fit);
    }

    [Names("gbgTick")]
    public void Tick()
    {
        if (Window != null)
        {
            Hidden.Hide(header.Bar);
            Refresh();
        }
        // Also runs while the panel is closed, so that a round without the header's bar follows.
        Hidden.EndRound();
    }

    [Names("gbgClose")]
    public void Close()
    {
        if (Window != null) window.Close();
    }

    void Closed()
    {
        // Closing in the middle of a hold counts as letting go: the timer stops and the change is
        // saved.
        ReleaseScene(null);
        Window = null;
        Sliders = [];
        if (game.FindStage() is not { } stage) return;

        // Capturing and ordinary listeners are registered apart, so each needs its own removal.
        Off(stage, MouseEvent.MOUSE_DOWN, PressScene, capture: true);
        Off(stage, MouseEvent.MOUSE_DOWN, PressScene);
        Off(stage, MouseEvent.MOUSE_MOVE, MoveScene);
        Off(stage, MouseEvent.MOUSE_UP, ReleaseScene);
    }

    // ---- buttons ----

    void Centre() => target.Change(fit => fit with { X = 0, Y = 0 });
    /// <summary>
    /// Position, size and angle go back to neutral; only the mirroring is kept.
    /// </summary>
    void FillScreen() => target.Change(fit => Adjustment.Neutral with { FlipX = fit.FlipX, FlipY = fit.FlipY });

    void Mirror()
    {
        target.Change(fit => fit with { FlipX = !fit.FlipX });
        // The mark on the button is set when the button is made, so the page is built anew.
        Show();
    }

    void Finish()
    {
        Close();
        if (game.bgscenego is BackgroundPicker { currentFrame: > Panel.Closed } picker) picker.friendbtx(null);
    }

    /// <summary>An arrow moves a step at once, and after a pause ever longer ones while it is held.</summary>
    void Move(int dx, int dy)
    {
        // Only one arrow repeats at a time; a hold still running is ended and saved first.
        StopHold();
        int ticks = 0;
        Step();
        timer.Every(RepeatMs, () =>
        {
            if (++ticks >= TicksBeforeRepeat) Step();
        });

        void Step()
        {
            // The length stays 1 up to tick 7 and then grows by 1 every 6 ticks: 2 at tick 13, and
            // the full 8 at tick 49, after some 2.2 seconds.
            double length = Math.Clamp((ticks - TicksBeforeRepeat) / 6.0 + 1, 1, LongestStep);
            target.Change(fit => fit with { X = Moved(fit.X, length * dx), Y = Moved(fit.Y, length * dy) });
        }

        static double Moved(double from, double by) => FitValue.Tenths(from + by, -Farthest, Farthest);
    }

    [Names("gbgStopHold")]
    public void StopHold()
    {
        // Does nothing more when no timer was stopped, so it may be called at any release.
        if (timer.Stop()) target.Save();
    }

    // ---- sliders and the scene ----

    [Names("gbgSlideDown")]
    public void PressSlider(MouseEvent press)
    {
        press.stopImmediatePropagation();
        HeldSlider = press.currentTarget as FitSlider;
        // The value jumps to the pointer at once, without waiting for a first move.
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
        // The capturing listener sees presses on the strip and the rest of the interface too; they
        // must go on to their buttons.
        if (Window.hitTestPoint(press.stageX, press.stageY) || isInterface(press.target as DisplayObject)) return;

        Drag = new(game, press, fit);
        press.stopImmediatePropagation();
    }

    [Names("gbgDragMove")]
    public void MoveScene(MouseEvent move)
    {
        // A held slider goes before a drag. The drag gives the whole new fit itself, so the
        // current one is ignored.
        if (HeldSlider != null) MoveSlider(move);
        else if (Drag is { } drag && target.Change(_ => drag.At(move, Farthest, Mat.Identity))) move.updateAfterEvent();
    }

    [Names("gbgDragUp")]
    public void ReleaseScene(MouseEvent? release)
    {
        StopHold();
        // Any release on the stage ends up here, and one that held nothing must not save.
        if (HeldSlider == null && Drag == null) return;
        HeldSlider = null;
        Drag = null;
        target.Save();
    }
}
