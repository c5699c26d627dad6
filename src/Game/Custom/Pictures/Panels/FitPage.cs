namespace Plumiver.Game;

/// <summary>The page that moves, turns, scales and mirrors a picture or a built-in item: its buttons and its typed numbers.</summary>
sealed class FitPage(CustomiseScreen screen, PanelWindow window, PanelParts parts, FitTarget target) : Feature(screen)
{
    const double FirstRepeatMs = 350, RepeatMs = 75, SliderWidth = 295;

    readonly HoldTimer timer = new();

    /// <summary>It was opened from the toolbar of a row, without a picker.</summary>
    public bool gpxStandalone;

    /// <summary>How far a button or a key moves.</summary>
    public double gpxStep = 1;

    /// <summary>The inputs of the open page; each has the name of its <see cref="FitValue"/>.</summary>
    public AsArray gpaFields = [];

    /// <summary>The "key" and "delta" of the button that is held.</summary>
    public AsObject? gpxHold;
    public Timer? gpxTimer => timer.Running;

    // ---- the page ----

    [Names("gpxBuild gpaAdjust")]
    public void gpxBuild(Sprite page)
    {
        if (target.gpxData() == null || target.Fit is not { } fit)
        {
            parts.gpaLabel(page, "Сначала выберите или импортируйте PNG", 16, 165, 560, 17);
            parts.gpaBT(page, "+ Импорт", 95, 225, 175, 44, "import");
            parts.gpaBT(page, "Мои ресурсы", 300, 225, 175, 44, "library");
            return;
        }
        window.Closing += Close;

        gpxBox(page, 16, 100, 190, 214, "Положение");
        gpxButton(page, "↑", 86, 139, 50, 44, "y", -1);
        gpxButton(page, "<", 28, 189, 50, 44, "x", -1);
        parts.gpaBT(page, "0", 86, 189, 50, 44, "gpxcenter");
        gpxButton(page, ">", 144, 189, 50, 44, "x", 1);
        gpxButton(page, "↓", 86, 239, 50, 44, "y", 1);
        parts.gpaLabel(page, "Тяните деталь на персонаже", 22, 287, 178, 10);

        gpxBox(page, 216, 100, 360, 214, "Точная настройка");
        foreach (var (i, value) in FitValue.All.Index()) AddRow(page, value, fit, 225 + 178 * (i % 2), 152 + 58 * (i / 2));

        parts.gpaBT(page, $"Шаг: {(Value)gpxStep}", 16, 322, 110, 30, "gpxstep");
        parts.gpaBT(page, PanelParts.Marked(fit.FlipX, "Зеркало X"), 136, 322, 140, 30, "gpxflip", "flipX");
        parts.gpaBT(page, PanelParts.Marked(fit.FlipY, "Зеркало Y"), 286, 322, 140, 30, "gpxflip", "flipY");
        if (target.IsBuiltIn)
        {
            parts.gpaLabel(page, "Встроенная вещь", 436, 328, 140, 11);
            parts.gpaBT(page, "Сбросить деталь", 16, 360, 260, 32, "gpxreset");
            parts.gpaBT(page, "Готово", 286, 360, 290, 32, "close");
            return;
        }
        parts.gpaBT(page, "Цвета", 436, 322, 140, 30, "colors");
        parts.gpaBT(page, "Сброс", 16, 360, 120, 32, "gpxreset");
        parts.gpaBT(page, "Оригинал", 146, 360, 120, 32, "native");
        parts.gpaBT(page, "Удалить PNG", 276, 360, 146, 32, "delete");
        parts.gpaBT(page, "Готово", 432, 360, 144, 32, "close");
    }

    void Close()
    {
        gpxStopHold();
        gpaFields = [];
        if (gpaDrag != null) gpaSliderUp(null);
    }

    public void gpxBox(Sprite page, double x, double y, double w, double h, string label)
    {
        PanelParts.Plate(page.graphics, new(x, y, w, h), 9, 0xD9D6F3, 2, 0x817AB2);
        PanelParts.Plate(page.graphics, new(x + 3, y + 3, w - 6, h - 6), 7, fill: null, 1, 0xF2F0FF);
        PanelParts.Plate(page.graphics, new(x + 5, y + 5, w - 10, 28), 5, 0xB3AEDC);
        parts.gpaLabel(page, label, x + 5, y + 6, w - 10, 15);
    }

    void AddRow(Sprite page, FitValue value, Adjustment fit, double x, double y)
    {
        parts.gpaLabel(page, value.Title, x, y - 18, 164, 12);
        gpxButton(page, "-", x, y, 44, 38, value.Key, -1);
        gpxButton(page, "+", x + 120, y, 44, 38, value.Key, 1);

        var input = parts.Input(page, Numbers.Text(value.In(fit)), x + 50, y, 64, 38, allowed: @"0-9\-.,", longest: 8);
        input.name = value.Key;
        On(input, FocusEvent.FOCUS_OUT, gpaInputCommit);
        On(input, KeyboardEvent.KEY_DOWN, gpaInputKey);
        gpaFields.push(input);
    }

    /// <summary>A button that changes one number, again and again while it is held.</summary>
    public Sprite gpxButton(Sprite page, string label, double x, double y, double w, double h, string key, double delta)
    {
        bool isDrawn = label is "↑" or "↓" or "-" or "+";
        var button = parts.gpaBT(page, isDrawn ? "" : label, x, y, w, h, "gpxhold", new AsPlain { ["key"] = key, ["delta"] = delta });
        if (label == "-") PanelParts.DrawMinus(button.graphics, w / 2, h / 2, 6, 2.4, PanelParts.Ink);
        else if (label == "+") PanelParts.DrawPlus(button.graphics, w / 2, h / 2, 6, 2.4, PanelParts.Ink);
        else if (isDrawn) PanelParts.DrawArrow(button.graphics, w / 2, h / 2, 0, label == "↑" ? -1 : 1, reach: 10, head: 7);
        On(button, MouseEvent.MOUSE_DOWN, gpxHoldDown);
        return button;
    }

    public void NextStep()
    {
        gpxStep = gpxStep switch { 1 => 0.1, 0.1 => 5, _ => 1 };
        window.Refresh();
    }

    /// <summary>A change that is complete at once.</summary>
    public void Commit(Func<Adjustment, Adjustment> change)
    {
        if (!target.Change(change)) return;
        target.gpxSave();
        window.Refresh();
    }

    // ---- steps ----

    public void gpxChange(string key, double delta)
    {
        if (FitValue.Find(key) is not { } value) return;

        double amount = gpxStep * delta;
        target.Change(fit => ReleaseScreenNudge(fit, value, amount) ?? value.Set(fit, value.In(fit) + amount));
        gpaRefreshSliders();
    }

    /// <summary>A built-in item moves along the axes of the screen, however its limb is turned. Null for any other change.</summary>
    Adjustment? ReleaseScreenNudge(Adjustment fit, FitValue value, double amount)
    {
        if (value != FitValue.X && value != FitValue.Y || !target.IsBuiltIn || target.Node is not var (_, limb)) return null;

        var fromStage = limb.WorldMatrix();
        fromStage.invert();
        var way = fromStage.deltaTransformPoint(value == FitValue.X ? new(amount, 0) : new(0, amount));
        if (way.length < 1e-6) return null;

        way.normalize(Math.Abs(amount));
        return fit with { X = Moved(fit.X + way.x), Y = Moved(fit.Y + way.y) };

        // halves go to the even tenth, so that there and back ends where it began
        double Moved(double to) => Math.Round(Math.Clamp(to, value.Lowest, value.Highest) * 10, MidpointRounding.ToEven) / 10;
    }

    public void gpxHoldDown(MouseEvent press)
    {
        press.stopImmediatePropagation();
        game.FindStage()?.focus = null;
        gpxStopHold();

        gpxHold = press.currentTarget?[PanelParts.ValueMember].Object;
        gpxRepeat(null);
        timer.After(FirstRepeatMs, gpxRepeatStart);
    }

    public void gpxRepeatStart(TimerEvent? due)
    {
        if (gpxHold != null) timer.Every(RepeatMs, gpxRepeat);
    }

    public void gpxRepeat(TimerEvent? due)
    {
        if (gpxHold is { } held) gpxChange(held["key"].ToString(), held["delta"].Number);
    }

    public void gpxStopHold()
    {
        timer.Stop();
        if (gpxHold == null) return;
        gpxHold = null;
        target.gpxSave();
    }

    // ---- typed numbers ----

    /// <summary>Shows the numbers as they are now, but leaves alone the one that the player is typing.</summary>
    public void gpaRefreshSliders()
    {
        foreach (var input in gpaFields)
            if (input.As<TextField>() is { } field && field != game.FindStage()?.focus) ShowNumber(field);
    }

    void ShowNumber(TextField input)
    {
        if (target.Fit is { } fit && FitValue.Find(input.name) is { } value) input.text = Numbers.Text(value.In(fit));
    }

    public void gpaInputKey(KeyboardEvent key)
    {
        if (key.keyCode != KeyCode.Enter) return;
        gpaInputCommit(key);
        game.FindStage()?.focus = null;
        key.stopPropagation();
    }

    /// <summary>What is no number is forgotten, and the old one shows again.</summary>
    public void gpaInputCommit(Event done)
    {
        // a field of a page that has closed would write into whatever is edited now
        if (done.currentTarget is not TextField input || gpaFields.indexOf(input) < 0 || FitValue.Find(input.name) is not { } value) return;

        double typed = Numbers.Parse(input.text.Replace(',', '.'));
        if (input.text != "" && double.IsFinite(typed)) target.Change(fit => value.Set(fit, typed));
        target.gpxSave();
        gpaRefreshSliders();
        ShowNumber(input);
    }

    // ---- sliders, for a track that carries "gpaKey", "gpaLo" and "gpaHi" ----

    /// <summary>The track that is dragged.</summary>
    public DisplayObject? gpaDrag;

    public void gpaSliderDown(MouseEvent press)
    {
        press.stopImmediatePropagation();
        gpaDrag = press.currentTarget as DisplayObject;
        OnWhileHost(game.stage, MouseEvent.MOUSE_MOVE, gpaSliderMove);
        OnWhileHost(game.stage, MouseEvent.MOUSE_UP, gpaSliderUp);
        gpaSliderMove(press);
    }

    public void gpaSliderMove(MouseEvent? move)
    {
        if (gpaDrag is not { } track || FitValue.Find(track["gpaKey"].Text) is not { } value) return;

        double number = double.Lerp(track["gpaLo"].Number, track["gpaHi"].Number, Math.Clamp(track.mouseX / SliderWidth, 0, 1));
        target.Change(fit => value.Put(fit, AsMath.round(number)));
        gpaRefreshSliders();
    }

    public void gpaSliderUp(MouseEvent? release)
    {
        Off(game.stage, MouseEvent.MOUSE_MOVE, gpaSliderMove);
        Off(game.stage, MouseEvent.MOUSE_UP, gpaSliderUp);
        gpaDrag = null;
        target.gpxSave();
    }
}
