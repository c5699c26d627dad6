/*
 * Builds the controls for the six numbers of a fit and turns presses and typed text into changes
 * of the FitTarget. Step buttons go through Hold and Change, which only alter the fit; StopHold
 * saves once when the hold ends. Typed numbers go through CommitField, and the mirror, centre and
 * reset buttons through Commit, both of which save at once. FitHandles also calls Change for the
 * arrow keys, saving by itself, and StopHold when the mouse is released. Fields lists the inputs
 * of the open page and is emptied when it closes, which shuts out late events.
 */
namespace Plumiver.Game;

/// <summary>The page that moves, turns, scales and mirrors a picture or a built-in item: its buttons and its typed numbers.</summary>
sealed class FitPage(CustomiseScreen screen, PanelWindow window, PanelParts parts, FitTarget target) : Feature(screen)
{
    /// <summary>
    /// The wait before a held button begins to repeat, and the time between repeats.
    /// </summary>
    const double FirstRepeatMs = 350, RepeatMs = 75;

    readonly HoldTimer timer = new();

    /// <summary>How far a button or a key moves.</summary>
    [Names("gpxStep")] public double Step = 1;

    /// <summary>The inputs of the open page; each has the name of its <see cref="FitValue"/>.</summary>
    [Names("gpaFields")] public AsArray Fields = [];

    // ---- the page ----

    [Names("gpxBuild gpaAdjust")]
    public void Build(Sprite page)
    {
        // With nothing to fit, the page offers only ways to get a picture. It leaves before Close
        // is attached, as there are no fields or holds to end.
        if (target.Fit is not { } fit)
        {
            parts.Label(page, "Сначала выберите или импортируйте PNG", 16, 165, 560, 17);
            parts.Button(page, "+ Импорт", 95, 225, 175, 44, "import", pictures => pictures.Import());
            parts.Button(page, "Мои ресурсы", 300, 225, 175, 44, "library", pictures => pictures.Show(PanelPage.Library));
            return;
        }
        window.Closing += Close;

        AddBox(page, 16, 100, 190, 214, "Положение");
        AddStepButton(page, "↑", 86, 139, 50, 44, FitValue.Y, -1);
        AddStepButton(page, "<", 28, 189, 50, 44, FitValue.X, -1);
        // Unlike the arrows around it, this button acts on a click and does not repeat. It clears
        // the position and leaves angle, size and mirroring alone.
        parts.Button(page, "0", 86, 189, 50, 44, "center", _ => Commit(fit => fit with { X = 0, Y = 0 }));
        AddStepButton(page, ">", 144, 189, 50, 44, FitValue.X, 1);
        AddStepButton(page, "↓", 86, 239, 50, 44, FitValue.Y, 1);
        parts.Label(page, "Тяните деталь на персонаже", 22, 287, 178, 10);

        AddBox(page, 216, 100, 360, 214, "Точная настройка");
        // Two columns, 178 apart, and three rows, 58 apart: value 3 (Size) is in column 1 of row
        // 1, at x 403 and y 210.
        foreach (var (i, value) in FitValue.All.Index()) AddRow(page, value, fit, 225 + 178 * (i % 2), 152 + 58 * (i / 2));

        parts.Button(page, $"Шаг: {(Value)Step}", 16, 322, 110, 30, "step", _ => NextStep());
        parts.Button(page, PanelParts.Marked(fit.FlipX, "Зеркало X"), 136, 322, 140, 30, "flipX",
            _ => Commit(fit => fit with { FlipX = !fit.FlipX }));
        parts.Button(page, PanelParts.Marked(fit.FlipY, "Зеркало Y"), 286, 322, 140, 30, "flipY",
            _ => Commit(fit => fit with { FlipY = !fit.FlipY }));
        // A built-in item has no picture behind it, so the buttons for colours, return to the
        // original and deletion are left out.
        if (target.IsBuiltIn)
        {
            parts.Label(page, "Встроенная вещь", 436, 328, 140, 11);
            parts.Button(page, "Сбросить деталь", 16, 360, 260, 32, "reset", _ => Reset());
            parts.Button(page, "Готово", 286, 360, 290, 32, "done", pictures => pictures.Close());
            return;
        }
        parts.Button(page, "Цвета", 436, 322, 140, 30, "colours", pictures => pictures.Show(PanelPage.Colours));
        parts.Button(page, "Сброс", 16, 360, 120, 32, "reset", _ => Reset());
        parts.Button(page, "Оригинал", 146, 360, 120, 32, "native", pictures => pictures.BackToBuiltIn());
        parts.Button(page, "Удалить PNG", 276, 360, 146, 32, "delete", pictures => pictures.Delete());
        parts.Button(page, "Готово", 432, 360, 144, 32, "done", pictures => pictures.Close());
    }

    void Close()
    {
        // A hold that is still running is ended and saved first. Emptying Fields then makes
        // CommitField ignore a focus event from an input of this page.
        StopHold();
        Fields = [];
    }

    [Names("gpxBox")]
    public void AddBox(Sprite page, double x, double y, double w, double h, string label)
    {
        PanelParts.Plate(page.graphics, new(x, y, w, h), 9, 0xD9D6F3, 2, 0x817AB2);
        PanelParts.Plate(page.graphics, new(x + 3, y + 3, w - 6, h - 6), 7, fill: null, 1, 0xF2F0FF);
        PanelParts.Plate(page.graphics, new(x + 5, y + 5, w - 10, 28), 5, 0xB3AEDC);
        parts.Label(page, label, x + 5, y + 6, w - 10, 15);
    }

    void AddRow(Sprite page, FitValue value, Adjustment fit, double x, double y)
    {
        parts.Label(page, value.Title, x, y - 18, 164, 12);
        AddStepButton(page, "-", x, y, 44, 38, value, -1);
        AddStepButton(page, "+", x + 120, y, 44, 38, value, 1);

        var input = parts.Input(page, Numbers.Text(value.In(fit)), x + 50, y, 64, 38, allowed: @"0-9\-.,", longest: 8);
        // CommitField and ShowNumber find the FitValue by this name, so it has to be the key.
        input.name = value.Key;
        On(input, FocusEvent.FOCUS_OUT, CommitField);
        On(input, KeyboardEvent.KEY_DOWN, PressKeyInField);
        Fields.push(input);
    }

    /// <summary>A button that changes one number, again and again while it is held.</summary>
    void AddStepButton(Sprite page, string label, double x, double y, double w, double h, FitValue value, int steps)
    {
        // These four signs are drawn as lines on the button, so its text stays empty; "<" and ">"
        // are written as text.
        bool isDrawn = label is "↑" or "↓" or "-" or "+";
        var button = parts.Tile(page, isDrawn ? "" : label, x, y, w, h);
        button.name = $"{value.Key}:{steps}";
        if (label == "-") PanelParts.DrawMinus(button.graphics, w / 2, h / 2, 6, 2.4, PanelParts.Ink);
        else if (label == "+") PanelParts.DrawPlus(button.graphics, w / 2, h / 2, 6, 2.4, PanelParts.Ink);
        else if (isDrawn) PanelParts.DrawArrow(button.graphics, w / 2, h / 2, 0, label == "↑" ? -1 : 1, reach: 10, head: 7);
        // Reacts to the press and not to the click, because the change has to repeat while the
        // button is down.
        OnPress(button, () => Hold(value, steps));
    }

    void NextStep()
    {
        // Goes round 1, 0.1, 5 and back to 1; any other value also leads to 1. The refresh puts
        // the new step on the button.
        Step = Step switch { 1 => 0.1, 0.1 => 5, _ => 1 };
        window.Refresh();
    }

    /// <summary>A change that is complete at once.</summary>
    void Commit(Func<Adjustment, Adjustment> change)
    {
        // With nothing to fit, nothing is saved or redrawn. The refresh is needed for the marks on
        // the mirror buttons, which RefreshNumbers does not touch.
        if (!target.Change(change)) return;
        target.Save();
        window.Refresh();
    }

    void Reset() => Commit(_ => Adjustment.Neutral);

    // ---- steps ----

    public void Change(FitValue value, int steps)
    {
        // With a step of 0.1, an arrow key with Shift gives 5 steps and so 0.5. The fit is changed
        // without a save, which is left to the caller because a hold comes through here many
        // times.
        double amount = Step * steps;
        target.Change(fit => NudgeOnScreen(fit, value, amount) ?? value.Set(fit, value.In(fit) + amount));
        RefreshNumbers();
    }

    /// <summary>A built-in item moves along the screen's axes, however it or its limb is turned. Null for any other change.</summary>
    Adjustment? NudgeOnScreen(Adjustment fit, FitValue value, double amount)
    {
        if (value != FitValue.X && value != FitValue.Y || !target.IsBuiltIn || target.Node is not var (_, limb)) return null;

        // Inverting the limb's world matrix leads from the stage into the limb, and IntoFit then
        // leads on to the coordinates of the fit. Only directions matter, so the offsets are left
        // out.
        var fromStage = limb.WorldMatrix();
        fromStage.invert();
        var (a, b, c, d, _, _) = target.IntoFit;
        fromStage.concat(new(a, b, c, d));
        // On a limb turned 90° clockwise, with IntoFit the identity, a step of 1 to the right
        // becomes (0, -1): Y falls by 1 and X stays.
        var way = fromStage.deltaTransformPoint(value == FitValue.X ? new(amount, 0) : new(0, amount));
        // A direction that has shrunk to nothing cannot be brought to a length, so Change falls
        // back to the plain step.
        if (way.length < 1e-6) return null;

        // Restores the length of the step, so that the limb's scale does not alter it. The sign of
        // the amount is already in the direction, hence the absolute value.
        way.normalize(Math.Abs(amount));
        return fit with { X = Moved(fit.X + way.x), Y = Moved(fit.Y + way.y) };

        // halves go to the even tenth, so that there and back ends where it began
        double Moved(double to) => Math.Round(Math.Clamp(to, value.Lowest, value.Highest) * 10, MidpointRounding.ToEven) / 10;
    }

    void Hold(FitValue value, int steps)
    {
        // Taking the focus away makes an input commit what was typed, so the step starts from that
        // number.
        game.FindStage()?.focus = null;
        // Ends and saves an earlier hold before the timer is used again. The first step then comes
        // at once, so a short press still counts.
        StopHold();
        Repeat();
        timer.After(FirstRepeatMs, () => timer.Every(RepeatMs, Repeat));

        void Repeat() => Change(value, steps);
    }

    [Names("gpxStopHold")]
    public void StopHold()
    {
        // Saves only if a hold was running, so it can be called on any release of the mouse.
        if (timer.Stop()) target.Save();
    }

    // ---- typed numbers ----

    /// <summary>Shows the numbers as they are now, but leaves alone the one that the player is typing.</summary>
    [Names("gpaRefreshSliders")]
    public void RefreshNumbers()
    {
        foreach (var input in Fields)
            if (input.As<TextField>() is { } field && field != game.FindStage()?.focus) ShowNumber(field);
    }

    void ShowNumber(TextField input)
    {
        // Leaves the text as it is when there is nothing to fit or the name belongs to no value.
        if (target.Fit is { } fit && FitValue.Find(input.name) is { } value) input.text = Numbers.Text(value.In(fit));
    }

    [Names("gpaInputKey")]
    public void PressKeyInField(KeyboardEvent key)
    {
        if (key.keyCode != KeyCode.Enter) return;
        // Must come before the focus is dropped: CommitField reads the input from currentTarget,
        // which is the same for this key event as for a loss of focus.
        CommitField(key);
        game.FindStage()?.focus = null;
        key.stopPropagation();
    }

    /// <summary>What is no number is forgotten, and the old one shows again.</summary>
    [Names("gpaInputCommit")]
    public void CommitField(Event done)
    {
        // a field of a page that has closed would write into whatever is edited now
        if (done.currentTarget is not TextField input || Fields.indexOf(input) < 0 || FitValue.Find(input.name) is not { } value) return;

        // A comma counts as a decimal point: "12,34" is read as 12.34, and Set stores 12.3. In X,
        // 900 becomes 500.
        double typed = Numbers.Parse(input.text.Replace(',', '.'));
        if (input.text != "" && double.IsFinite(typed)) target.Change(fit => value.Set(fit, typed));
        target.Save();
        RefreshNumbers();
        // RefreshNumbers passes over the input that has the focus, which after Enter is still this
        // one, so its text is put right separately.
        ShowNumber(input);
    }
}
