/*
 * Lays out the pose editor's controls from tables of positions and keeps them in step with the
 * draft. gpeBuild makes a fresh window and zoom bar, and gpeRefresh must follow it, because the
 * dial's drawing and the captions that depend on the draft come only from there. A later change to
 * the draft likewise stays invisible until gpeRefresh runs again. A gpePanel that isn't null is
 * what counts as open, for PoseEditor too, and buttons are found through it by their action.
 * Remove clears the references before it detaches the sprites, including the text field lent to
 * PoseStatus.
 */
namespace Plumiver.Game;

/// <summary>The pose editor's window and its zoom bar: what stands where, and how it shows the draft.</summary>
sealed class PosePanel(CustomiseScreen screen, PoseWidgets widgets, PoseStatus status, PoseDraft draft, PosePreview preview) : Feature(screen)
{
    const double Left = 260, Unavailable = 0.45;

    /// <summary>
    /// Positions count from the window's corner, which stands at x 260 on the stage, so the button
    /// at 453 appears at 713. The action is also the key that Button looks up: renaming "link" here
    /// alone would leave gpeLink null. The three empty captions are filled by gpeRefresh.
    /// </summary>
    static readonly (double X, double Y, double W, double H, string Text, string Action)[] buttons =
    [
        (195,   7, 111, 31, "Сбросить всё",    "resetAll"),
        (310,   7,  91, 31, "Удалить",         "delete"),
        (407,   7,  40, 31, "?",               "help"),
        (453,   7, 116, 31, "Закрыть",         "close"),
        ( 14, 127, 112, 32, "Сброс части",     "reset"),
        ( 14, 240, 112, 31, "Отразить X",      "flip:x"),
        ( 14, 275, 112, 31, "Отразить Y",      "flip:y"),
        (222, 178,  67, 39, "",                "dragMode"),
        ( 14, 383,  81, 31, "↶ Отмена",        "undo"),
        ( 99, 383,  81, 31, "↷ Повтор",        "redo"),
        (184, 383, 125, 31, "",                "link"),
        (314, 383,  76, 31, "Слой −",          "layer:-1"),
        (394, 383,  76, 31, "Слой +",          "layer:1"),
        (474, 383,  94, 31, "",                "step"),
        (290, 436, 149, 32, "Сохранить новую", "saveNew"),
        (447, 436, 121, 32, "Обновить",        "saveUpdate"),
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

    [Feature] public PoseGlyphs Glyphs { get; } = new();

    /// <summary>The window and the zoom bar; null while the editor is closed.</summary>
    public Sprite? gpePanel, gpeView;

    public Sprite? gpeDial;
    public TextField? gpeChosen, gpeName, gpeZoomLabel;

    /// <summary>The fields for numbers, and the buttons of the bones.</summary>
    public AsArray gpeFields = new(), gpePartButtons = new();

    public Sprite? gpeLink => Button("link");
    public Sprite? gpeStepBT => Button("step");
    public Sprite? gpeModeBT => Button("dragMode");
    public Sprite? gpeFlipX => Button("flip:x");
    public Sprite? gpeFlipY => Button("flip:y");
    public AsArray gpeModeButtons => gpeModeBT is { } button ? [button] : [];

    /// <summary>
    /// Needs gpePanel to be set already, and gives null while the editor is closed.
    /// </summary>
    Sprite? Button(string action) => gpePanel?["gpe_" + action].As<Sprite>();

    public void gpeBuild()
    {
        // Clears an earlier window first, so that building twice can't leave two on the stage or
        // old fields in gpeFields.
        Remove();
        // The bar is a child of the stage and not of the window, since it belongs left of x 260,
        // under the figure.
        game.addChild(gpeView = BuildZoomBar());
        // Assigned before any button is made, because Button, used a few lines below for
        // "saveNew", searches gpePanel.
        var panel = gpePanel = new() { name = "gpeEditor", x = Left };
        DrawSheet(panel.graphics);

        widgets.Text(panel, "Редактор поз", 12, 9, 180, 30, 21, PoseWidgets.White);
        widgets.CentredText(panel, "СТРЕЛКИ — СДВИГ", 151, 111, 209, 20, 11);
        widgets.CentredText(panel, "Удерживайте стрелки для движения", 138, 268, 232, 20, 11);
        foreach (var (x, y, w, h, size, text) in texts) widgets.Text(panel, text, x, y, w, h, size);
        foreach (var (x, y, w, h, text, action) in buttons) widgets.gpeButton(panel, text, x, y, w, h, action);
        widgets.Highlight(Button("saveNew")!, true);

        foreach (var (i, bone) in boneButtons.Index())
        {
            // A step of 55.4 leaves 4.4 between buttons 51 wide. Ten fit the well, which ends at
            // 576: the tenth runs from 515.6 to 566.6.
            var button = widgets.gpeButton(panel, "", 17 + 55.4 * i, 53, 51, 39, "part:" + bone.Key);
            Glyphs.gpeIcon(button, bone.Key);
            gpePartButtons.push(button);
        }
        // Eight arrows around the "dragMode" button, whose place at 222, 178 is the skipped
        // centre. For dx -1 and dy 1 the arrow lands at 151, 221 with the action "move:-1:1".
        for (int dy = -1; dy <= 1; dy++)
            for (int dx = -1; dx <= 1; dx++)
                if ((dx, dy) != (0, 0))
                    Glyphs.gpeArrow(widgets.gpeButton(panel, "", 222 + 71 * dx, 178 + 43 * dy, 67, 39, $"move:{dx}:{dy}"), dx, dy);

        // X and Y get fields without "−" and "+", as the arrows beside them do that work.
        gpeFields.push(widgets.gpeInput(panel, BoneAxis.X.Key, 43, 166, 83, 30), widgets.gpeInput(panel, BoneAxis.Y.Key, 43, 202, 83, 30));
        foreach (var (x, y, w, caption, axis) in steppers)
        {
            widgets.Text(panel, caption, x, y - 20, w, 22, 13);
            gpeAxis(panel, axis.Key, x, y, w);
        }

        gpeDial = new() { name = "gpeDial", x = 520, y = 268, buttonMode = true, useHandCursor = true };
        On(gpeDial, "mouseDown", screen.Features.Poses.Drags.gpeDialDown);
        panel.addChild(gpeDial);

        gpeChosen = widgets.Text(panel, "", 14, 105, 170, 23, 14);
        gpeName = widgets.gpeInput(panel, PoseWidgets.NameField, 14, 438, 262, 30);
        // PoseStatus writes into this field from now on; until the next message it is empty, even
        // if gpeNote holds an older one.
        status.gpeStatus = widgets.Text(panel, "", 14, 476, 570, 23, 11);
        ShowName();
        game.addChild(panel);
    }

    /// <summary>
    /// The buttons are 39 wide and stand 5 away from the field. With x 14 and w 178 the field
    /// covers 58 to 148 and "+" starts at 153. The key becomes the field's name, by which
    /// gpeRefresh finds the axis.
    /// </summary>
    public void gpeAxis(Sprite parent, string key, double x, double y, double w)
    {
        widgets.gpeButton(parent, "−", x, y, 39, 31, $"delta:{key}:-1");
        gpeFields.push(widgets.gpeInput(parent, key, x + 44, y + 1, w - 88, 29));
        widgets.gpeButton(parent, "+", x + w - 39, y, 39, 31, $"delta:{key}:1");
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
        widgets.gpeButton(bar, "−", 14, 457, 34, 30, "zoomOut");
        gpeZoomLabel = widgets.CentredText(bar, "Вид: 100%", 50, 457, 100, 30, 13);
        widgets.gpeButton(bar, "+", 151, 457, 34, 30, "zoomIn");
        widgets.gpeButton(bar, "100%", 192, 457, 52, 30, "zoomReset");
        return bar;
    }

    /// <summary>
    /// Separate from gpeRefresh, which leaves the name alone: this overwrites what was typed.
    /// Saving calls it because the catalog may have changed the name to keep it unique.
    /// </summary>
    public void ShowName() => gpeName?.text = draft.gpeDraft.Name;

    /// <summary>Makes the controls show the draft. A field that the player is typing into keeps its text.</summary>
    public void gpeRefresh()
    {
        if (gpePanel == null) return;

        // Reading the values also gives a bone without any its neutral ones, so a refresh can add
        // to the draft, though not to its history.
        var values = draft.gpeValue();
        foreach (Value entry in gpeFields)
            if (entry.Is(out TextField? field) && field != game.stage.focus && BoneAxis.Find(field.name) is { } axis)
                field.text = Numbers.Text(AsMath.round(values[axis] * 100) / 100);

        gpeChosen!.text = draft.Selected.Caption;
        foreach (var bone in boneButtons)
        {
            var button = Button("part:" + bone.Key)!;
            // The glyph is drawn again only after its button was, so a refresh that leaves the
            // selection alone redraws neither.
            if (Choose(button, bone == draft.Selected)) PoseGlyphs.ShowChosen(button, bone, bone == draft.Selected);
        }
        Choose(gpeFlipX!, values.FlipX);
        Choose(gpeFlipY!, values.FlipY);

        widgets.gpeSetLabel(gpeLink!, draft.gpeDraft.Linked ? "Связь: да" : "Связь: нет");
        widgets.gpeSetLabel(gpeStepBT!, $"Шаг: {Numbers.Text(draft.gpeStep)}");
        widgets.gpeSetLabel(gpeModeBT!, draft.gpeMode == PoseDraft.Move ? "Двигать" : "Вращать");
        gpeZoomLabel!.text = $"Вид: {AsMath.round(preview.gpeZoom * 100)}%";
        gpeDialRender();

        // they still answer, with what has to be done first
        Button("saveUpdate")!.alpha = Button("delete")!.alpha = draft.IsSaved ? 1 : Unavailable;
    }

    /// <summary>True when the button had to be drawn again.</summary>
    bool Choose(Sprite button, bool on)
    {
        // The state is kept on the button itself, which spares a redraw on each refresh when
        // nothing changed.
        if (button["chosen"].Truth == on) return false;
        button["chosen"] = on;
        widgets.Highlight(button, on);
        return true;
    }

    public void gpeDialRender()
    {
        // The check comes before the draft is read, so a call while the editor is closed does
        // nothing.
        if (gpeDial != null) PoseGlyphs.Dial(gpeDial.graphics, draft.gpeValue()[BoneAxis.Rotation]);
    }

    public void Remove()
    {
        // Kept in locals, since the fields are emptied before the sprites leave the stage. With
        // nothing open both are null and the method only resets.
        var panel = gpePanel;
        var bar = gpeView;

        // first, so that a field that loses the focus with its panel commits nothing
        gpePanel = gpeView = gpeDial = null;
        gpeChosen = gpeName = gpeZoomLabel = status.gpeStatus = null;
        gpeFields = new();
        gpePartButtons = new();
        panel?.Parent?.removeChild(panel);
        bar?.Parent?.removeChild(bar);
    }
}
