/*
 * Builds the pose editor's window and zoom bar from tables of positions, captions and actions, and
 * copies the draft into their controls. Presses go through the actions delegate to PoseActions,
 * while Refresh carries the state back by looking up buttons and fields by name. Build must run
 * before anything can be shown; Refresh does nothing without a window. Remove clears the
 * references before it takes the sprites off the stage, and Build calls it first, so there is one
 * window at a time.
 */
namespace Plumiver.Game;

/// <summary>The pose editor's window and its zoom bar: what stands where, and how it shows the draft.</summary>
sealed class PosePanel(CustomiseScreen screen, PoseWidgets widgets, PoseStatus status, PoseDraft draft, PosePreview preview,
    Func<PoseActions> actions) : Feature(screen)
{
    /// <summary>
    /// The window's own coordinates start at this x of the stage. The zoom bar is a child of the
    /// game instead, and ends at 252, just left of it.
    /// </summary>
    const double Left = 260, Unavailable = 0.45;

    /// <summary>
    /// Positions are relative to the window. Name is also the key by which Button finds the sprite
    /// again, so renaming "link", "step", "dragMode", the flips, "saveNew", "saveUpdate" or
    /// "delete" here must be matched at their lookups. Buttons with an empty text get their label
    /// from Refresh. The place of "dragMode" is the middle of the arrows, which AddArrow leaves
    /// free.
    /// </summary>
    static readonly (double X, double Y, double W, double H, string Text, string Name, Action<PoseActions> Press)[] buttons =
    [
        (195,   7, 111, 31, "Сбросить всё",    "resetAll",   pose => pose.AskToResetAll()),
        (310,   7,  91, 31, "Удалить",         "delete",     pose => pose.AskToDelete()),
        (407,   7,  40, 31, "?",               "help",       pose => pose.ShowHelp()),
        (453,   7, 116, 31, "Закрыть",         "close",      pose => pose.Close()),
        ( 14, 127, 112, 32, "Сброс части",     "reset",      pose => pose.ResetBone()),
        ( 14, 240, 112, 31, "Отразить X",      "flip:x",     pose => pose.Flip(horizontally: true)),
        ( 14, 275, 112, 31, "Отразить Y",      "flip:y",     pose => pose.Flip(horizontally: false)),
        (222, 178,  67, 39, "",                "dragMode",   pose => pose.ToggleMode()),
        ( 14, 383,  81, 31, "↶ Отмена",        "undo",       pose => pose.Undo()),
        ( 99, 383,  81, 31, "↷ Повтор",        "redo",       pose => pose.Redo()),
        (184, 383, 125, 31, "",                "link",       pose => pose.ToggleLink()),
        (314, 383,  76, 31, "Слой −",          "layer:-1",   pose => pose.MoveLayer(-1)),
        (394, 383,  76, 31, "Слой +",          "layer:1",    pose => pose.MoveLayer(1)),
        (474, 383,  94, 31, "",                "step",       pose => pose.ChangeStep()),
        (290, 436, 149, 32, "Сохранить новую", "saveNew",    pose => pose.SaveNew()),
        (447, 436, 121, 32, "Обновить",        "saveUpdate", pose => pose.AskToUpdate()),
    ];

    static readonly (double X, double Y, double W, double H, double Size, string Text)[] texts =
    [
        ( 20, 171,  24, 25, 15, "X"),
        ( 20, 207,  24, 25, 15, "Y"),
        (385, 246,  80, 23, 13, "Поворот"),
        (385, 267,  90, 20, 11, "Тяните круг"),
        ( 14, 419, 262, 20, 12, "Название позы"),
    ];

    /// <summary>A caption, and below it a field between "−" and "+".</summary>
    static readonly (double X, double Y, double W, string Caption, BoneAxis Axis)[] steppers =
    [
        (385, 128, 183, "Наклон X  %", BoneAxis.SkewX),
        (385, 188, 183, "Наклон Y  %", BoneAxis.SkewY),
        ( 14, 340, 178, "Масштаб X",   BoneAxis.ScaleX),
        (202, 340, 178, "Масштаб Y",   BoneAxis.ScaleY),
        (390, 340, 178, "Поворот °",   BoneAxis.Rotation),
    ];

    // the head comes first, since most poses begin with it
    static readonly Bone[] boneButtons = [.. Bone.All.OrderBy(bone => bone != Bone.Head)];

    [Exposed] public PoseGlyphs Glyphs { get; } = new();

    /// <summary>The window and the zoom bar; null while the editor is closed.</summary>
    [Names("gpePanel")] public Sprite? Window;
    [Names("gpeView")] public Sprite? ZoomBar;

    /// <summary>
    /// These references are set by Build and cleared by Remove, so they are null while the editor
    /// is closed.
    /// </summary>
    [Names("gpeDial")] public Sprite? Dial;
    [Names("gpeChosen")] public TextField? ChosenText;
    [Names("gpeName")] public TextField? NameField;
    [Names("gpeZoomLabel")] public TextField? ZoomText;

    /// <summary>The fields for numbers, and the buttons of the bones.</summary>
    [Names("gpeFields")] public AsArray Fields = new();
    [Names("gpePartButtons")] public AsArray BoneButtons = new();

    /// <summary>
    /// Looked up in the window each time rather than stored, so these turn null by themselves once
    /// Window is cleared.
    /// </summary>
    [Names("gpeLink")] public Sprite? LinkButton => Button("link");
    [Names("gpeStepBT")] public Sprite? StepButton => Button("step");
    [Names("gpeModeBT")] public Sprite? ModeButton => Button("dragMode");
    [Names("gpeFlipX")] public Sprite? FlipXButton => Button("flip:x");
    [Names("gpeFlipY")] public Sprite? FlipYButton => Button("flip:y");

    /// <summary>
    /// Null when there is no window or no child of that name. Callers that use "!" rely on Build
    /// having made the button.
    /// </summary>
    Sprite? Button(string name) => Window?["gpe_" + name].As<Sprite>();

    /// <summary>
    /// The delegate is called at each press, not while the panel is being built.
    /// </summary>
    Sprite AddButton(Sprite parent, string name, string text, double x, double y, double w, double h, Action<PoseActions> press) =>
        widgets.Button(parent, name, text, x, y, w, h, () => actions().Press(press));

    /// <summary>A button that goes on while it is held.</summary>
    Sprite AddStepButton(Sprite parent, string name, string text, double x, double y, double w, double h, Action<PoseActions> step) =>
        widgets.Button(parent, name, text, x, y, w, h, () => actions().Hold(step));

    [Names("gpeBuild")]
    public void Build()
    {
        // A second Build without this would leave the former window and bar on the stage with
        // nothing left to remove them by.
        Remove();
        game.addChild(ZoomBar = BuildZoomBar());
        var panel = Window = new() { name = "gpeEditor", x = Left };
        DrawSheet(panel.graphics);

        widgets.Text(panel, "Редактор поз", 12, 9, 180, 30, 21, PoseWidgets.White);
        widgets.CentredText(panel, "СТРЕЛКИ — СДВИГ", 151, 111, 209, 20, 11);
        widgets.CentredText(panel, "Удерживайте стрелки для движения", 138, 268, 232, 20, 11);
        foreach (var (x, y, w, h, size, text) in texts) widgets.Text(panel, text, x, y, w, h, size);
        foreach (var (x, y, w, h, text, name, press) in buttons) AddButton(panel, name, text, x, y, w, h, press);
        // This highlight is permanent: Refresh leaves the button alone.
        widgets.Highlight(Button("saveNew")!, true);

        foreach (var (i, bone) in boneButtons.Index())
        {
            // Icons are 51 wide and 55.4 apart: the first starts at 17, the second at 72.4, which
            // leaves a gap of 4.4. The "part:" name is what Refresh looks for.
            var button = AddButton(panel, "part:" + bone.Key, "", 17 + 55.4 * i, 53, 51, 39, pose => pose.Select(bone));
            Glyphs.DrawIcon(button, bone.Key);
            BoneButtons.push(button);
        }
        // Eight arrows in a grid of three by three; the middle is skipped, as the mode button
        // stands there.
        for (int dy = -1; dy <= 1; dy++)
            for (int dx = -1; dx <= 1; dx++)
                if ((dx, dy) != (0, 0)) AddArrow(panel, dx, dy);

        // Each field is named by the key of its axis, which is how Refresh knows the value to show
        // in it. X and Y have no steppers, since the arrows nudge them.
        Fields.push(widgets.Input(panel, BoneAxis.X.Key, 43, 166, 83, 30), widgets.Input(panel, BoneAxis.Y.Key, 43, 202, 83, 30));
        foreach (var (x, y, w, caption, axis) in steppers)
        {
            widgets.Text(panel, caption, x, y - 20, w, 22, 13);
            AddAxis(panel, axis, x, y, w);
        }

        Dial = new() { name = "gpeDial", x = 520, y = 268, buttonMode = true, useHandCursor = true };
        On(Dial, "mouseDown", screen.Features.Poses.Drags.PressDial);
        panel.addChild(Dial);

        ChosenText = widgets.Text(panel, "", 14, 105, 170, 23, 14);
        NameField = widgets.Input(panel, PoseWidgets.NameField, 14, 438, 262, 30);
        On(NameField, "click", SelectFreshName);
        // From here on, whatever PoseStatus is told to say appears in this field.
        status.Field = widgets.Text(panel, "", 14, 476, 570, 23, 11);
        ShowName();
        // The window joins the stage last, when it is complete.
        game.addChild(panel);
    }

    void AddArrow(Sprite panel, int dx, int dy)
    {
        // The left arrow, with dx -1 and dy 0, lies at 151, 178 and is named "move:-1:0". A
        // straight arrow nudges its other axis by 0, and a diagonal one moves both in a single
        // call.
        var button = AddStepButton(panel, $"move:{dx}:{dy}", "", 222 + 71 * dx, 178 + 43 * dy, 67, 39,
            pose => pose.Nudge((BoneAxis.X, dx), (BoneAxis.Y, dy)));
        Glyphs.DrawArrow(button, dx, dy);
    }

    void AddAxis(Sprite parent, BoneAxis axis, double x, double y, double w)
    {
        // Both buttons are 39 wide and stand 5 from the field. With w = 183 the field runs from x
        // + 44 to x + 139, and "+" starts at x + 144.
        AddStepButton(parent, $"delta:{axis.Key}:-1", "−", x, y, 39, 31, pose => pose.Nudge((axis, -1)));
        Fields.push(widgets.Input(parent, axis.Key, x + 44, y + 1, w - 88, 29));
        AddStepButton(parent, $"delta:{axis.Key}:1", "+", x + w - 39, y, 39, 31, pose => pose.Nudge((axis, 1)));
    }

    static void DrawSheet(Graphics g)
    {
        // up to the edge of the stage, or a strip of the tab would show beside it
        const double Width = 850 - Left;
        PoseWidgets.Fill(g, 0, 0, Width, 500, 0, 0xE9E3FC, 0xC9C0EC);
        PoseWidgets.Fill(g, 0, 0, Width, 45, 0, 0xC0729B, 0x99456F);
        PoseWidgets.Fill(g, 0, 0, 1.5, 500, 0, 0xA34F7A);
        PoseWidgets.Well(g, 8, 49, 568, 47);
        PoseWidgets.Card(g, 8, 100, 364, 214);
        PoseWidgets.Card(g, 378, 100, 198, 214);
        PoseWidgets.Card(g, 8, 317, 568, 62);
    }

    Sprite BuildZoomBar()
    {
        var bar = new Sprite { name = "gpePreviewControls" };
        PoseWidgets.Card(bar.graphics, 6, 450, 246, 45);
        // These go through the same Press as the other buttons but ignore the PoseActions they are
        // given. Zoom rounds to tenths and stays between 0.3 and 1.5.
        AddButton(bar, "zoomOut", "−", 14, 457, 34, 30, _ => preview.Zoom(-0.1));
        ZoomText = widgets.CentredText(bar, "Вид: 100%", 50, 457, 100, 30, 13);
        AddButton(bar, "zoomIn", "+", 151, 457, 34, 30, _ => preview.Zoom(0.1));
        AddButton(bar, "zoomReset", "100%", 192, 457, 52, 30, _ => preview.Magnification = 1);
        return bar;
    }

    /// <summary>
    /// Kept apart from Refresh, which runs while the player may be editing and so never touches the
    /// name.
    /// </summary>
    public void ShowName() => NameField?.text = draft.Pose.Name;

    /// <summary>A name that the player hasn't written makes way for the first letter.</summary>
    void SelectFreshName()
    {
        // Needs all three: an unsaved draft and a text still equal to its first name. A name that
        // was saved or altered keeps its cursor, so a click can't lead to overwriting it.
        if (NameField is { } field && !draft.IsSaved && field.text == draft.FirstName) field.setSelection(0, field.length);
    }

    /// <summary>Makes the controls show the draft. A field that the player is typing into keeps its text.</summary>
    [Names("gpeRefresh")]
    public void Refresh()
    {
        // Past this point the controls made by Build exist, because Remove clears them together
        // with Window.
        if (Window == null) return;

        var values = draft.Values();
        foreach (Value entry in Fields)
            if (entry.Is(out TextField? field) && field != game.stage.focus && BoneAxis.Find(field.name) is { } axis)
                field.text = Numbers.Text(AsMath.round(values[axis] * 100) / 100);

        ChosenText!.text = draft.Selected.Caption;
        foreach (var bone in boneButtons)
        {
            var button = Button("part:" + bone.Key)!;
            // The icon is drawn again only when its highlight has changed, which for a new
            // selection means the former bone and the new one.
            if (Choose(button, bone == draft.Selected)) PoseGlyphs.ShowChosen(button, bone, bone == draft.Selected);
        }
        Choose(FlipXButton!, values.FlipX);
        Choose(FlipYButton!, values.FlipY);

        widgets.SetLabel(LinkButton!, draft.Pose.Linked ? "Связь: да" : "Связь: нет");
        widgets.SetLabel(StepButton!, $"Шаг: {Numbers.Text(draft.Step)}");
        widgets.SetLabel(ModeButton!, draft.DragMode == PoseDraft.Move ? "Двигать" : "Вращать");
        // Rounding hides floating point noise: 1.1 * 100 is slightly more than 110.
        ZoomText!.text = $"Вид: {AsMath.round(preview.Magnification * 100)}%";
        DrawDial();

        // they still answer, with what has to be done first
        Button("saveUpdate")!.alpha = Button("delete")!.alpha = draft.IsSaved ? 1 : Unavailable;
    }

    /// <summary>True when the button had to be drawn again.</summary>
    bool Choose(Sprite button, bool on)
    {
        // The state is kept on the button itself, so it disappears with the button when the panel
        // is rebuilt.
        if (button["chosen"].Truth == on) return false;
        button["chosen"] = on;
        widgets.Highlight(button, on);
        return true;
    }

    [Names("gpeDialRender")]
    public void DrawDial()
    {
        // Callable on its own to redraw just the dial, hence the check for a closed editor.
        if (Dial != null) PoseGlyphs.Dial(Dial.graphics, draft.Values()[BoneAxis.Rotation]);
    }

    public void Remove()
    {
        // Held in locals, because the fields are cleared before the sprites are taken away.
        var panel = Window;
        var bar = ZoomBar;

        // first, so that a field that loses the focus with its panel commits nothing
        Window = ZoomBar = Dial = null;
        // With its field gone, PoseStatus still keeps the note but no longer writes to a detached
        // text.
        ChosenText = NameField = ZoomText = status.Field = null;
        // Build only pushes to these lists, so without new ones the old controls would stay in
        // them beside the next window's.
        Fields = new();
        BoneButtons = new();
        panel?.Parent?.removeChild(panel);
        bar?.Parent?.removeChild(bar);
    }
}
