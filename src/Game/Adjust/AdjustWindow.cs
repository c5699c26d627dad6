/*
 * Edits the adjustment of one item, for one side or the whole, on the character in the current
 * slot. Buttons, typed fields, arrow keys and drags pass a new adjustment to Store, which limits
 * it, writes it to the settings, repaints the figures and ends in Refresh. Refresh shows the
 * result, or closes the window once it no longer fits the screen. A typed number is stored when
 * its field loses the focus, so CommitFocused runs before the item or side changes. The stage's
 * listeners last from Open to Close.
 */
namespace Plumiver.Game;

/// <summary>
/// Moves, turns and scales eyebrows, eyes, irises, mouth or a part of the hair: by the window's buttons and fields, by the
/// arrow keys, or by dragging the part itself. Every change is stored and painted at once.
/// </summary>
sealed class AdjustWindow : Feature
{
    /// <summary>
    /// SmallestSize must stay above 0, because Current reads a stored size of 0 as neutral.
    /// </summary>
    const double SizeStep = 5, FastSteps = 5, FarthestMove = 200, SmallestSize = 10, LargestSize = 400;

    readonly AvatarPainter painter;
    readonly FacePainter face;
    readonly ColourPalette palette;
    readonly Action<PictureCategory> openFit;
    readonly Func<bool> pickerIsOpen;

    public AdjustWindow(CustomiseScreen screen, AvatarPainter painter, FacePainter face, BrowPainter brows, Labels labels,
        GameButtons buttons, ColourPalette palette, Func<bool> pickerIsOpen, Action<PictureCategory> openFit) : base(screen)
    {
        this.painter = painter;
        this.face = face;
        this.palette = palette;
        this.openFit = openFit;
        this.pickerIsOpen = pickerIsOpen;
        Controls = new(screen, this, labels, buttons);
        Handles = new(screen, this, face, brows);
    }

    [Exposed] public AdjustControls Controls { get; }
    [Exposed] public AdjustHandles Handles { get; }

    /// <summary>The window; null while it is closed.</summary>
    [Names("gchBrowPanel")] public Sprite? Window;

    /// <summary>The character that it was opened for.</summary>
    [Names("gchBrowWindowSlot")] public int OpenedFor;

    /// <summary>How far a press moves or turns.</summary>
    [Names("gchBrowStep")] public double Step = 1;

    public AdjustItem Item { get; private set; } = AdjustItem.All[0];
    [Names("gchAdjustItem")] public string ItemName => Item.Name;
    public Side Side { get; private set; }

    /// <summary>The adjustment that is being edited.</summary>
    /// <remarks>The base character's eyes are hidden by a size of 0. Whoever adjusts them wants to see them.</remarks>
    public Adjustment Current => game.Settings[Slot].Adjustments(Item.KeyOf(Side))[Side] is { Size: not 0 } seen ? seen : Adjustment.Neutral;

    /// <summary>The stage's listeners hear everything, also when the interface is hidden, covered by the backgrounds, or left.</summary>
    public bool IsInSight => Window != null && screen.visible && screen.FindStage() != null && !Panel.IsOpen(game.bgscenego);

    (string Type, Delegate Handler)[] OnStage =>
    [
        ("mouseDown", Handles.HearPress), ("mouseMove", Handles.Drag), ("mouseUp", Handles.EndDrag),
        ("keyDown", PressKey),
    ];

    // ---- opening and closing ----

    [Names("gchBrowOpen")]
    public void Toggle(MouseEvent? press = null)
    {
        if (pickerIsOpen()) return;

        string name = press?.currentTarget?[ChipPanels.ItemMark].Text ?? AdjustItem.Eyebrows;
        // Read before closing, which clears Window. The same button therefore closes the window,
        // while another item's button goes on to open its own.
        bool wasOpen = Window != null && ItemName == name;
        CommitAndClose();
        if (wasOpen) return;

        palette.Close();
        // The fit panel is asked first: names such as "hat" are also in AdjustItem.All, so Find
        // would open this window for them.
        if (AdjustItem.FittedBy(name) is { } category) openFit(category);
        else if (AdjustItem.Find(name) is { } item) Open(item);
    }

    void Open(AdjustItem item)
    {
        // Item and OpenedFor must be set before Refresh runs, which would otherwise compare old
        // values and could close the new window at once.
        Item = item;
        Side = Side.Both;
        OpenedFor = Slot;
        Handles.Open();
        screen.addChild(Window = Controls.Build());
        foreach (var (type, handler) in OnStage) OnWhileHost(game.stage, type, handler);

        // Painting comes first because Refresh ends by measuring the boxes on the painted figure.
        painter.PaintAll();
        Refresh();
    }

    [Names("gchBrowCloseClick")]
    public void CommitAndClose(MouseEvent? press = null)
    {
        // Must precede Close: without a Window, CommitFocused and CommitNumber do nothing and the
        // typed number is lost.
        CommitFocused();
        Close();
    }

    [Names("gchBrowClose")]
    public void Close()
    {
        if (Window == null) return;

        Window.Parent?.removeChild(Window);
        Window = null;
        Handles.Close();
        // OnStage makes new delegates on each read, but they equal those given in Open, having the
        // same targets and methods.
        if (game.FindStage() is { } stage)
            foreach (var (type, handler) in OnStage) Off(stage, type, handler);

        // a drag may have been cut short
        game.Settings.Flush();
    }

    // ---- in every step ----

    [Names("gchBrowRefreshWindow")]
    public void Refresh()
    {
        if (Window == null) return;
        // Current and Store go by Slot, not OpenedFor, so a window left open after a change of
        // character would edit the wrong one.
        if (OpenedFor != Slot || screen.currentFrame != (Item.IsHair ? ColourRow.HairFrame : ColourRow.FaceFrame) || pickerIsOpen())
        {
            Close();
            return;
        }

        Controls.Show(Current, Status());
        Handles.Draw();
    }

    /// <summary>
    /// The hair arm comes first and takes hair of either state. Irises that exist fall through to
    /// the last arm, where First finds a match because Open sets Both, which each item offers, and
    /// Choose accepts only offered sides.
    /// </summary>
    string Status() => ItemName switch
    {
        _ when Item.IsHair => IsWorn ? "Перемещение, поворот и размер · Не меняет другие части" : "Деталь скрыта · Сначала выберите её форму",
        AdjustItem.Iris when !face.HasIris() => "У этих глаз нет отдельной радужки · Выберите другие глаза",
        AdjustItem.Mouth => "Перемещение, поворот и размер рта · Размер в %",
        _ => Item.Sides.First(side => side.Side == Side).Status + " · Стороны — как на экране · Размер в %",
    };

    /// <summary>
    /// Hair counts as worn from a recorded value of 1; other items count as worn without a look at
    /// the record.
    /// </summary>
    public bool IsWorn => !Item.IsHair || game.Slot(Slot)[CharacterRecord.Find(Item.Name)!].Int >= 1;

    // ---- changes ----

    /// <param name="flush">False while a drag goes on.</param>
    public void Store(Adjustment wanted, bool flush = true)
    {
        // Width, Height and the flips pass through unchanged. An X of 250 becomes 200, and 12.34
        // becomes 12.3. A value that isn't finite would become the lowest, here -200, so
        // CommitNumber checks before calling.
        game.Settings[Slot].Set(Item.KeyOf(Side), Side, wanted with
        {
            X = Tenths(wanted.X, -FarthestMove, FarthestMove),
            Y = Tenths(wanted.Y, -FarthestMove, FarthestMove),
            Angle = Tenths(wanted.Angle, -180, 180),
            Size = Tenths(wanted.Size, SmallestSize, LargestSize),
        });
        if (ItemName is AdjustItem.Eyes or AdjustItem.Iris) screen.Features.BuiltInLooks.ShowEyes(Slot);
        painter.PaintAll();
        Refresh();
        // After a drag, EndDrag flushes instead, or Close if the drag was cut short.
        if (flush) game.Settings.Flush();

        static double Tenths(double value, double lowest, double highest) => AsMath.round(Adjustment.Clamp(value, lowest, highest) * 10) / 10;
    }

    public void Choose(Side side)
    {
        // CommitNumber stores to the current Side, so a typed number must be committed before Side
        // changes.
        CommitFocused();
        if (Item.Sides.Any(offered => offered.Side == side)) Side = side;
        Refresh();
    }

    /// <summary>One step of a number, for its buttons.</summary>
    public void StepNumber(AdjustNumber number, int way)
    {
        // The step then starts from the typed number: 20 typed in X and a step of 1 give 21.
        CommitFocused();
        Nudge(number, way * (number == AdjustNumber.Size ? SizeStep : Step));
    }

    public void Centre()
    {
        CommitFocused();
        Store(Current with { X = 0, Y = 0 });
    }

    /// <summary>
    /// Starts from Current, so a stored size of 0 counts as 100 and one step up gives 105.
    /// </summary>
    void Nudge(AdjustNumber number, double by) => Store(number.With(Current, number.Of(Current) + by));

    public void Reset()
    {
        CommitFocused();

        // the whole takes its sides along
        if (Side == Side.Both) game.Settings[Slot].Set(Item.KeyOf(Side.Left), Adjustments.Neutral);
        // For eyebrows this clears the key of the pair, which the sides' key above doesn't
        // include. With one side chosen, only that side becomes neutral.
        Store(Adjustment.Neutral);
    }

    [Names("gchBrowStepClick")]
    public void ChangeStep(MouseEvent? press = null)
    {
        // Goes 1, 0.1, 5 and back to 1. Store rounds to tenths, so a step below 0.05 would move
        // nothing.
        Step = Step switch { 1 => 0.1, 0.1 => 5, _ => 1 };
        Controls.ShowStep();
    }

    [Names("gchBrowKeyboard")]
    public void PressKey(KeyboardEvent key)
    {
        // While a text field has the focus, the arrow keys belong to its caret.
        if (!IsInSight || game.stage.focus is TextField) return;

        double step = Step * (key.shiftKey ? FastSteps : 1);
        switch (key.keyCode)
        {
            case KeyCode.Escape: Close(); break;
            case KeyCode.Left: Nudge(AdjustNumber.X, -step); break;
            case KeyCode.Right: Nudge(AdjustNumber.X, step); break;
            case KeyCode.Up: Nudge(AdjustNumber.Y, -step); break;
            case KeyCode.Down: Nudge(AdjustNumber.Y, step); break;
            // Leaves before preventDefault, so other keys keep their usual effect.
            default: return;
        }
        key.preventDefault();
    }

    // ---- typed numbers ----

    [Names("gchBrowNumberCommit")]
    public void CommitNumber(Event left)
    {
        if (Window == null || left.currentTarget is not TextField field || AdjustNumber.Find(field.name) is not { } number) return;

        if (ToolDrawing.NumberIn(field) is var typed && double.IsFinite(typed)) Store(number.With(Current, typed));
        // Reads Current again after Store: a size typed as 500 shows as 400, and text that is no
        // number gives way to the stored value.
        field.text = Numbers.Text(number.Of(Current));
    }

    [Names("gchBrowNumberKey")]
    public void PressKeyInField(KeyboardEvent key)
    {
        if (key.keyCode != KeyCode.Enter) return;
        CommitFocused();
        key.stopImmediatePropagation();
    }

    /// <summary>A field that loses the focus stores its number.</summary>
    [Names("gchBrowCommitFocused")]
    public void CommitFocused()
    {
        // A focus outside the window is left alone.
        if (Window?.FindStage() is { } stage && Window.contains(stage.focus)) stage.focus = null;
    }
}

/// <summary>One of the four numbers that the window edits.</summary>
sealed record AdjustNumber(string Name, string Label, Func<Adjustment, double> Of, Func<Adjustment, double, Adjustment> With)
{
    public static readonly AdjustNumber
        X = new("x", "X", a => a.X, (a, x) => a with { X = x }),
        Y = new("y", "Y", a => a.Y, (a, y) => a with { Y = y }),
        Angle = new("angle", "Угол", a => a.Angle, (a, angle) => a with { Angle = angle }),
        Size = new("size", "Размер", a => a.Size, (a, size) => a with { Size = size });

    /// <summary>
    /// Must stay below the four fields: static initialisers run in textual order, and above them it
    /// would hold nulls.
    /// </summary>
    public static readonly AdjustNumber[] All = [X, Y, Angle, Size];

    public static AdjustNumber? Find(string name) => Array.Find(All, number => number.Name == name);
}
