/*
 * Builds the panel on which the player shifts and tunes one part of the character, and keeps it in
 * step with the state held by the adjust window. Build lays out cards, side buttons, step buttons
 * and number fields, and wires their events to methods of that window, so no value is changed
 * here. Show then writes the current numbers and status back, and has DrawModes repaint the side
 * buttons when the chosen side differs from the one last drawn. Build has to run first, since
 * Show, ShowStep and DrawModes use the controls that it stores.
 */
using static Plumiver.Game.ToolDrawing;

namespace Plumiver.Game;

/// <summary>The look of the adjust window: its cards, buttons and fields. It is drawn in lilac, which the theme turns pink.</summary>
sealed class AdjustControls(CustomiseScreen screen, AdjustWindow window, Labels labels, GameButtons buttons) : Feature(screen)
{
    public const uint Rim = 0x625F91;

    const uint Ground = 0xBBB8EA;
    const string Up = "↑", Down = "↓";

    /// <summary>The cross of buttons that moves the part.</summary>
    static readonly (string Label, AdjustNumber Number, int Way, double X, double Y)[] cross =
    [
        (Up, AdjustNumber.Y, -1, 85, 177), (Down, AdjustNumber.Y, 1, 85, 267),
        ("<", AdjustNumber.X, -1, 33, 222), (">", AdjustNumber.X, 1, 137, 222),
    ];

    /// <summary>
    /// Filled by Build in the order of the item's sides; DrawModes walks it to repaint each button.
    /// </summary>
    readonly List<(Sprite Button, Side Side)> sides = [];
    /// <summary>
    /// Runs parallel to AdjustNumber.All: the field at index i shows the number at index i, which
    /// Show relies on.
    /// </summary>
    TextField[] fields = [];
    /// <summary>
    /// The side that DrawModes last painted; null after Build, so that the first Show paints the
    /// buttons.
    /// </summary>
    Side? shownSide;

    [Names("gchAdjustTitle")] public TextField? Title;
    [Names("gchBrowStatus")] public TextField? Status;
    [Names("gchBrowStepButton")] public Sprite? StepButton;
    [Names("gchBrowResetButton")] public Sprite? ResetButton;

    // ---- building ----

    public Sprite Build()
    {
        // A second Build would otherwise leave the former panel's buttons in the list, and
        // DrawModes would go on painting them.
        sides.Clear();
        shownSide = null;

        var item = window.Item;
        var panel = Window("gchAdjustWindow_" + item.Name);
        panel.graphics.Pen(2.3, Rim).Plate(GroundLeft, 0, GroundWidth, GroundHeight, 13, Ground);
        panel.graphics.Pen(1, 0xE8E6FD).drawRoundRect(GroundLeft + 4, 4, GroundWidth - 8, GroundHeight - 8, 10);
        panel.graphics.NoPen().Plate(12, 8, 383, 38, 18, 0xCFCDF1);
        Title = labels.AddLabel(panel, item.Title, 16, 7, 374, 40, 23);
        AddButton(panel, "<", 408, 9, 42, 34, 18, window.CommitAndClose).name = "back";

        foreach (var (i, (side, label, _)) in item.Sides.Index())
        {
            // The button starts without a background or icon, which DrawModes draws later. Side
            // names are looked up by the enum's number, so the two orders must agree.
            var button = new MovieClip { name = "brow_mode_" + Adjustments.SideNames[(int)side] }.AsButton();
            // Buttons are 138 wide and 145 apart: three stand at 16, 161 and 306. A lone one takes
            // the middle place, 161.
            sides.Add((panel.Add(button, item.Sides.Length == 1 ? 161 : 16 + 145 * i, 61), side));
            labels.AddLabel(button, label, 35, 0, 99, 38, 12);
            On(button, "mouseDown", () => window.Choose(side));
        }
        Status = labels.AddLabel(panel, "", 16, 103, 428, 22, 11);

        AddCard(panel, 16, 131, 182, 211, "Положение");
        foreach (var (label, number, way, x, y) in cross) AddStep(panel, label, number, way, x, y, 44, 39);
        AddButton(panel, "0", 85, 222, 44, 39, 16, window.Centre).name = "brow_center_0";
        labels.AddLabel(panel, "Перетаскивайте на персонаже", 23, 312, 168, 22, 9);

        AddCard(panel, 210, 131, 234, 211, "Настройка");
        fields = [.. AdjustNumber.All.Select((number, i) => AddNumber(panel, number, 166 + 42 * i))];

        // Created without text; ShowStep fills it in, and so can only run once StepButton is set.
        StepButton = AddButton(panel, "", 16, 350, 135, 30, 12, window.ChangeStep);
        ShowStep();
        labels.AddLabel(panel, "Клавиши-стрелки: сдвиг. Shift: быстрее", 157, 350, 287, 30, 10);
        ResetButton = AddButton(panel, item.Reset, 16, 389, 210, 32, 12, window.Reset);
        ResetButton.name = "brow_reset_0";
        AddButton(panel, "Готово", 234, 389, 210, 32, 14, window.CommitAndClose).name = "done";
        return panel;
    }

    [Names("gchBrowCard")]
    public void AddCard(Sprite host, double x, double y, double w, double h, string title)
    {
        // The card is a child of its own, so whatever is to lie on it must be added to the host
        // afterwards.
        var g = host.Add(new Shape()).graphics;
        g.Pen(1.8, 0x7773A2).Plate(x, y, w, h, 9, 0xD8D6F4);
        g.Pen(1, 0xEEEFFD).drawRoundRect(x + 3, y + 3, w - 6, h - 6, 7);
        g.NoPen().Plate(x + 5, y + 5, w - 10, 25, 5, 0xB2AFDF);
        labels.AddLabel(host, title, x + 8, y + 5, w - 16, 25, 14);
    }

    TextField AddNumber(Sprite panel, AdjustNumber number, double top)
    {
        labels.AddLabel(panel, number.Label, 217, top, 57, 30, 12);
        AddStep(panel, "-", number, -1, 280, top, 30, 30);
        AddStep(panel, "+", number, 1, 400, top, 30, 30);

        // The field spans 316 to 392, between the minus button, which ends at 310, and the plus
        // button, which begins at 400.
        var field = panel.AddInput(number.Name, new(316, top + 2, 76, 26), 14, longest: 8, rim: 0x8B88B5, fill: 0xF4F3FF);
        // Comma and point are both let through; the backslash makes the last hyphen a character
        // instead of a range.
        field.restrict = @"0-9.,\-";
        On(field, "keyDown", window.PressKeyInField);
        On(field, "focusOut", window.CommitNumber);
        return field;
    }

    /// <summary>A button that changes a number by one step.</summary>
    void AddStep(Sprite host, string label, AdjustNumber number, int way, double x, double y, double w, double h)
    {
        bool isArrow = label is Up or Down;
        var button = AddButton(host, isArrow ? "" : label, x, y, w, h, 16, () => window.StepNumber(number, way));
        button.name = $"brow_{number.Name}_{way}";
        if (!isArrow) return;

        // With h = 39, way -1 puts the tip at 10.5 and the barbs at 17.5, an arrow up; way 1 gives
        // 28.5 and 21.5, an arrow down. The shaft starts at h - tip, the tip mirrored about the
        // middle.
        double middle = w / 2, tip = h / 2 + 9 * way, barbs = h / 2 + 2 * way;
        button.graphics.Pen(2.4, 0x6A6690).Line((middle, h - tip), (middle, tip));
        button.graphics.Line((middle - 7, barbs), (middle, tip), (middle + 7, barbs));
    }

    Sprite AddButton(Sprite host, string label, double x, double y, double w, double h, double size, Delegate handler)
    {
        var button = host.Add(buttons.SoftButton(label, w, h, size), x, y);
        On(button, "mouseDown", handler);
        return button;
    }

    // ---- showing the state ----

    public void Show(Adjustment adjustment, string status)
    {
        // The field being typed in is left alone, or the player's unfinished number would be
        // overwritten.
        var focus = game.stage.focus;
        for (int i = 0; i < fields.Length; i++)
            if (fields[i] != focus) fields[i].text = Numbers.Text(AdjustNumber.All[i].Of(adjustment));

        if (shownSide != window.Side) DrawModes();
        if (Status!.text != status) Relabel(Status, status, 16, 103, 428, 22);
    }

    /// <summary>
    /// Takes the button's first child to be its label; the rectangle repeats the button's size from
    /// Build.
    /// </summary>
    public void ShowStep() => Relabel((TextField)StepButton!.getChildAt(0), "Шаг: " + Numbers.Text(window.Step), 0, 0, 135, 30);

    void Relabel(TextField label, string text, double x, double y, double w, double h)
    {
        label.text = text;
        // The new text may have another width, so it is centred again in the same rectangle.
        labels.CentreIn(label, x, y, w, h);
    }

    [Names("gchBrowDrawModes")]
    public void DrawModes()
    {
        shownSide = window.Side;
        foreach (var (button, side) in sides)
        {
            bool chosen = side == window.Side;
            var g = button.graphics.Anew();
            g.Pen(chosen ? 2.5 : 1.8, Rim).Plate(0, 0, 138, 38, 8, chosen ? 0xE0E9FC : Ground);
            g.Pen(1, 0xF1F1FF, 0.95).drawRoundRect(3, 3, 132, 32, 6);
            DrawIcon(g.Pen(2.3, Rim), side);
            if (chosen) g.Pen(2.2, 0x8B9CD2).Line((44, 33), (125, 33));
        }
        // The reset button's wording depends on the side too, so it changes along with the side
        // buttons.
        string reset = window.Side == Side.Both ? window.Item.Reset : window.Item.ResetSide;
        Relabel((TextField)ResetButton!.getChildAt(0), reset, 0, 0, 210, 32);
    }

    void DrawIcon(Graphics g, Side side)
    {
        // Order matters: the pair of eyes must come before the case that takes any other side. The
        // mouth looks the same for every side, and items not named here get a hair icon.
        switch (window.ItemName, side)
        {
            case (AdjustItem.Eyes or AdjustItem.Iris, Side.Both):
                Eye(7, 14, 12, 11, pupil: 2);
                Eye(23, 14, 12, 11, pupil: 2);
                break;
            case (AdjustItem.Eyes or AdjustItem.Iris, _): Eye(9, 13, 23, 13, pupil: 3); break;
            case (AdjustItem.Mouth, _): GameButtons.DrawPath(g, "M9 16 C20 29 32 16"); break;
            case (AdjustItem.Eyebrows, Side.Both): GameButtons.DrawPath(g, "M9 21 C13 14 19 18 M23 18 C29 14 33 21"); break;
            // The left and right brows mirror each other about x = 19.5: 9, 22 becomes 30, 22.
            case (AdjustItem.Eyebrows, Side.Left): GameButtons.DrawPath(g, "M9 22 C17 10 30 17"); break;
            case (AdjustItem.Eyebrows, Side.Right): GameButtons.DrawPath(g, "M9 17 C22 10 30 22"); break;
            default: buttons.DrawHairIcon(g, window.ItemName, 7, 5); break;
        }

        void Eye(double x, double y, double w, double h, double pupil)
        {
            g.drawEllipse(x, y, w, h);
            g.drawCircle(x + w / 2, y + h / 2, pupil);
        }
    }
}
