/*
 * Turns button presses, keys and typed fields into changes of the pose draft. Buttons and keys
 * become an action text that goes through Do, which looks up its name, performs it and refreshes
 * the panel; typed fields come in through CommitField and change the draft directly. Methods that
 * edit the pose here take a snapshot of the draft before they touch it, so that undo has a state
 * to return to. Risky actions come in pairs: the first only opens a prompt and names the second,
 * which does the work once it is confirmed.
 */
namespace Plumiver.Game;

/// <summary>What the pose editor's buttons, keys and fields do. An action is a text: its name, and after ":" what it works on.</summary>
sealed class PoseActions : Feature
{
    const uint KeyE = 'E', KeyQ = 'Q', KeyY = 'Y', KeyZ = 'Z';
    /// <summary>
    /// Steps for one key press with Shift held: Left, whose sign is -1, then moves by -5 steps
    /// instead of -1.
    /// </summary>
    const int WithShift = 5;

    static readonly Dictionary<uint, (BoneAxis Axis, int Sign)> nudgeKeys = new()
    {
        [KeyCode.Left] = (BoneAxis.X, -1), [KeyCode.Right] = (BoneAxis.X, 1),
        [KeyCode.Up] = (BoneAxis.Y, -1), [KeyCode.Down] = (BoneAxis.Y, 1),
        [KeyQ] = (BoneAxis.Rotation, -1), [KeyE] = (BoneAxis.Rotation, 1),
    };

    readonly PoseStatus status;
    readonly PoseDraft draft;
    readonly PosePanel panel;
    readonly PosePrompts prompts;
    readonly PoseDrags drags;
    readonly PoseRepeat repeat;
    readonly PoseEditor editor;

    /// <summary>By name; each is handed the up to two fields that follow it.</summary>
    readonly Dictionary<string, Action<Value, Value>> actions;

    public PoseActions(CustomiseScreen screen, PoseStatus status, PoseDraft draft, PosePanel panel, PosePrompts prompts,
        PosePreview preview, PoseDrags drags, PoseRepeat repeat, PoseEditor editor) : base(screen)
    {
        this.status = status;
        this.draft = draft;
        this.panel = panel;
        this.prompts = prompts;
        this.drags = drags;
        this.repeat = repeat;
        this.editor = editor;
        // Filled in the constructor because the entries use instance methods and the
        // collaborators; preview has no field and lives on only in the zoom entries. The step size
        // goes round 1, 5, 0.1 and back to 1. A name handed to prompts.Ask must also be a key
        // here, or confirming it would do nothing.
        actions = new()
        {
            ["part"] = (bone, _) => Select(bone.ToString()),
            ["mode"] = (mode, _) => SetMode(mode.ToString()),
            ["dragMode"] = (_, _) => ToggleMode(),
            ["step"] = (_, _) => draft.Step = draft.Step switch { 1 => 5, 5 => 0.1, _ => 1 },

            ["delta"] = (key, steps) => Nudge((BoneAxis.Find(key.Text), steps.Number)),
            ["move"] = (dx, dy) => Nudge((BoneAxis.X, dx.Number), (BoneAxis.Y, dy.Number)),
            ["flip"] = (axis, _) => Flip(horizontally: axis == "x"),
            ["link"] = (_, _) => ToggleLink(),
            ["layer"] = (direction, _) => draft.MoveLayer(direction.Int),
            ["reset"] = (_, _) => ResetBone(),
            ["resetAll"] = (_, _) => prompts.Ask(
                "Сбросить все изменения позы?", "Одежда и внешность останутся прежними.", "Сбросить", PosePrompts.ResetConfirmed),
            [PosePrompts.ResetConfirmed] = Confirmed(ResetAll),
            ["undo"] = (_, _) => Travel(draft.Undo),
            ["redo"] = (_, _) => Travel(draft.Redo),

            ["saveNew"] = (_, _) => editor.Save(update: false),
            ["saveUpdate"] = (_, _) => AskAboutSaved("Сначала сохраните новую позу",
                "Обновить сохранённую позу?", "Изменения получат все персонажи, использующие её.", "Обновить", "updateConfirmed"),
            ["updateConfirmed"] = Confirmed(() => editor.Save(update: true)),
            ["delete"] = (_, _) => AskAboutSaved("Новая поза ещё не сохранена",
                "Удалить эту позу из Poses?", "У персонажей останется исходная штатная поза.", "Удалить", "deleteConfirmed"),
            ["deleteConfirmed"] = Confirmed(editor.Delete),
            ["close"] = (_, _) => Close(),
            ["discard"] = Confirmed(() => editor.Close(discard: true)),
            [PosePrompts.Dismiss] = (_, _) => prompts.Close(),
            ["help"] = (_, _) => prompts.ShowHelp(),

            ["zoomOut"] = (_, _) => preview.Zoom(-0.1),
            ["zoomIn"] = (_, _) => preview.Zoom(0.1),
            ["zoomReset"] = (_, _) => preview.Magnification = 1,
        };
    }

    [Names("gpeDo")]
    public void Do(string action)
    {
        // For example, "move:1:-2" gives the name "move" and the fields "1" and "-2". Anything
        // after a third colon-separated field is ignored, so a value can't contain a colon itself.
        Value[] fields = [.. action.Split(':')];
        // With the editor closed or the name unknown, nothing happens, and the panel isn't
        // refreshed either.
        if (!editor.IsOpen || !actions.TryGetValue(fields[0].ToString(), out var perform)) return;
        perform(fields.At(1), fields.At(2));
        panel.Refresh();
    }

    // ---- buttons, keys and fields -------------------------------------------------------------------------------

    [Names("gpeAction")]
    public void PressButton(MouseEvent press)
    {
        press.stopImmediatePropagation();
        drags.Release();
        string action = Rt.Get(press.currentTarget, "gpeAction").ToString();

        // what was typed counts before the action does
        game.stage.focus = null;
        Do(action);
        // The hold begins after the first Do, so that this first nudge still takes its snapshot;
        // Nudge takes none while repeat.IsRepeating.
        if (action.Split(':')[0] is "delta" or "move") repeat.Hold(action);
    }

    /// <summary>One more step of a held button; false when the hold has to end.</summary>
    public bool Repeat(string action)
    {
        if (!editor.IsOpen || prompts.IsOpen) return false;
        Do(action);
        return true;
    }

    [Names("gpeKey")]
    public void PressKey(KeyboardEvent key)
    {
        // While a text field has the focus, arrows and letters belong to its text and must not
        // move the bone.
        if (panel.Window is not { visible: true } || prompts.IsOpen || game.stage.focus is TextField) return;

        // Ctrl+Y and Ctrl+Shift+Z redo, Ctrl+Z undoes.
        if (key.ctrlKey && key.keyCode is KeyY or KeyZ) Do(key.keyCode == KeyY || key.shiftKey ? "redo" : "undo");
        else if (nudgeKeys.TryGetValue(key.keyCode, out var nudge))
            Do($"delta:{nudge.Axis.Key}:{nudge.Sign * (key.shiftKey ? WithShift : 1)}");
        else
        {
            // Escape and keys without a meaning here return early, so only undo, redo and nudge
            // keys are kept from other listeners.
            if (key.keyCode == KeyCode.Escape) Do("close");
            return;
        }
        key.preventDefault();
        key.stopImmediatePropagation();
    }

    /// <summary>Enter leaves a field, which commits it.</summary>
    [Names("gpeInputKey")]
    public void PressKeyInField(KeyboardEvent key)
    {
        if (key.keyCode != KeyCode.Enter) return;
        game.stage.focus = null;
        key.stopImmediatePropagation();
    }

    [Names("gpeCommit")]
    public void CommitField(FocusEvent? left)
    {
        // The field is the one the event says was left or, without such an event, the one that has
        // the focus now. If neither is a text field, there is nothing to commit.
        if (!editor.IsOpen || (left?.currentTarget as TextField ?? game.stage.focus as TextField) is not { } field) return;

        if (field == panel.NameField) Rename(field.text);
        else if (BoneAxis.Find(field.name) is { } axis) Enter(axis, field.text);
    }

    void Rename(string name)
    {
        // Leaving the field with the name untouched must not add an empty step to the history.
        if (name == draft.Pose.Name) return;
        draft.Snapshot();
        draft.Pose.Name = name;
    }

    void Enter(BoneAxis axis, string typed)
    {
        // A decimal comma is accepted: "0,5" is read as 0.5. Blank text is refused on its own
        // below, whatever number the parser makes of it.
        double value = Numbers.Parse(typed.Replace(',', '.'));
        if (string.IsNullOrWhiteSpace(typed) || !double.IsFinite(value))
        {
            status.Say("Введите число: масштаб 0,2–3; наклон −90…90; угол −180…180");
        }
        else if (draft.WouldChange(axis, value))
        {
            draft.Snapshot();
            draft.Set(axis, value);
        }
        // Needed here because a commit doesn't pass through Do. It runs for refused and unchanged
        // input too.
        panel.Refresh();
    }

    // ---- actions ------------------------------------------------------------------------------------------------

    void Select(string bone)
    {
        draft.SelectedKey = bone;
        status.Say($"Выбрано: {draft.Selected.Caption}");
    }

    void SetMode(string mode)
    {
        draft.DragMode = mode;
        status.Say(mode == PoseDraft.Rotate
            ? "Тяните метку вокруг сустава; Q / E — точный поворот"
            : "Тяните метку или саму выбранную часть; стрелки — точный сдвиг");
    }

    void ToggleMode()
    {
        // Any mode other than Move switches to Move, so only Move leads to Rotate.
        bool move = draft.DragMode != PoseDraft.Move;
        draft.DragMode = move ? PoseDraft.Move : PoseDraft.Rotate;
        status.Say(move ? "На персонаже тяните выбранную часть" : "На персонаже тяните маркер вокруг сустава");
    }

    void Nudge(params ReadOnlySpan<(BoneAxis? Axis, double Steps)> nudges)
    {
        // Steps repeated by a held button share the snapshot of the first one, so a single undo
        // takes back the whole hold.
        if (!repeat.IsRepeating) draft.Snapshot();
        foreach (var (axis, steps) in nudges)
            if (axis != null) draft.Nudge(axis, steps);
    }

    void Flip(bool horizontally)
    {
        draft.Snapshot();
        // The flip is written straight into what Values returns, so that must be the draft's own
        // object; on a copy the change would be lost.
        var values = draft.Values();
        if (horizontally) values.FlipX = !values.FlipX;
        else values.FlipY = !values.FlipY;
    }

    void ToggleLink()
    {
        draft.Snapshot();
        bool linked = draft.Pose.Linked = !draft.Pose.Linked;
        status.Say(linked ? "Плечо ведёт предплечье; бедро ведёт голень" : "Связь отключена — каждая часть двигается отдельно");
    }

    void ResetBone()
    {
        draft.Snapshot();
        // The part's entry is removed rather than set to neutral numbers. A pose without Parts has
        // nothing to remove.
        draft.Pose.Parts?.DeleteMember(draft.Selected.Key);
    }

    void ResetAll()
    {
        draft.Snapshot();
        // Drops the entries of all parts at once and restores the link between limbs; the pose
        // keeps its name.
        draft.Pose.Parts = new AsPlain();
        draft.Pose.Linked = true;
    }

    void Travel(Action throughHistory)
    {
        throughHistory();
        // Renaming takes a snapshot as well, so a step through the history can change the name,
        // and its field has to be shown anew.
        panel.ShowName();
    }

    void AskAboutSaved(string whileUnsaved, string title, string body, string label, string action)
    {
        if (draft.IsSaved) prompts.Ask(title, body, label, action);
        else status.Say(whileUnsaved);
    }

    void Close()
    {
        // An unchanged draft closes without a question. Otherwise "discard" is what confirms, and
        // it closes the editor with discard set.
        if (!draft.IsChanged) editor.Close();
        else prompts.Ask("Есть несохранённые изменения", "Вернуться в редактор или закрыть без сохранения?", "Не сохранять", "discard");
    }

    Action<Value, Value> Confirmed(Action action) => (_, _) =>
    {
        // The prompt closes before the action runs, so a new prompt that the action opens isn't
        // closed along with it.
        prompts.Close();
        action();
    };
}
