/*
 * Turns button presses, stage keys and typed fields into changes of the draft, or into calls of
 * the editor. Buttons enter through Press or Hold and keys through PressKey; both end in Perform,
 * which runs one action and then refreshes the panel. Field commits go past Perform and check for
 * themselves that the editor is open. Actions that edit the pose here take a draft snapshot before
 * the first change, which is what Undo goes back to. Actions that ask first only open a prompt,
 * and the work runs later in its callback.
 */
namespace Plumiver.Game;

/// <summary>What the pose editor's buttons, keys and fields do.</summary>
sealed class PoseActions(CustomiseScreen screen, PoseStatus status, PoseDraft draft, PosePanel panel, PosePrompts prompts, PoseDrags drags,
    PoseRepeat repeat, PoseEditor editor) : Feature(screen)
{
    const uint KeyE = 'E', KeyQ = 'Q', KeyY = 'Y', KeyZ = 'Z';
    const int WithShift = 5;

    static readonly Dictionary<uint, (BoneAxis Axis, int Sign)> nudgeKeys = new()
    {
        [KeyCode.Left] = (BoneAxis.X, -1), [KeyCode.Right] = (BoneAxis.X, 1),
        [KeyCode.Up] = (BoneAxis.Y, -1), [KeyCode.Down] = (BoneAxis.Y, 1),
        [KeyQ] = (BoneAxis.Rotation, -1), [KeyE] = (BoneAxis.Rotation, 1),
    };

    /// <summary>Carries out what a button or a key asks for. What was typed into a field counts before.</summary>
    public void Press(Action<PoseActions> action)
    {
        drags.Release();
        game.stage.focus = null;
        Perform(action);
    }

    /// <summary>The same for a button that goes on while it is held.</summary>
    public void Hold(Action<PoseActions> step)
    {
        // The first step runs before the repeat starts, so Nudge takes its snapshot there;
        // repeated steps skip Press and go straight to Perform.
        Press(step);
        repeat.Hold(() => Perform(step));
    }

    void Perform(Action<PoseActions> action)
    {
        // Checked at each call, because repeats and prompt answers can arrive after the editor has
        // closed.
        if (!editor.IsOpen) return;
        action(this);
        panel.Refresh();
    }

    // ---- keys and fields ----------------------------------------------------------------------------------------

    [Names("gpeKey")]
    public void PressKey(KeyboardEvent key)
    {
        // With a text field in focus, arrows, Q and E belong to the typing and must not move the
        // bone.
        if (panel.Window is not { visible: true } || prompts.IsOpen || game.stage.focus is TextField) return;

        // The pattern groups as Ctrl and (Y or Z). Ctrl+Z undoes, Ctrl+Y and Ctrl+Shift+Z redo; Y
        // or Z without Ctrl falls through and is left alone.
        if (key.ctrlKey && key.keyCode is KeyY or KeyZ) Perform(key.keyCode == KeyY || key.shiftKey ? pose => pose.Redo() : pose => pose.Undo());
        else if (nudgeKeys.TryGetValue(key.keyCode, out var nudge))
            Perform(pose => pose.Nudge((nudge.Axis, nudge.Sign * (key.shiftKey ? WithShift : 1))));
        else
        {
            // Escape and unknown keys return before the event is stopped, so other listeners still
            // get them.
            if (key.keyCode == KeyCode.Escape) Perform(pose => pose.Close());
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
        // Without an event, or when its target is no text field, the field in focus is taken.
        if (!editor.IsOpen || (left?.currentTarget as TextField ?? game.stage.focus as TextField) is not { } field) return;

        if (field == panel.NameField) Rename(field.text);
        else if (BoneAxis.Find(field.name) is { } axis) Enter(axis, field.text);
    }

    void Rename(string name)
    {
        // An unchanged name must not add an undo step, since leaving the field commits it even if
        // nothing was typed.
        if (name == draft.Pose.Name) return;
        draft.Snapshot();
        draft.Pose.Name = name;
    }

    void Enter(BoneAxis axis, string typed)
    {
        // A decimal comma is accepted: "1,5" is parsed as "1.5".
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
        panel.Refresh();
    }

    // ---- actions ------------------------------------------------------------------------------------------------

    public void Select(Bone bone)
    {
        draft.Selected = bone;
        status.Say($"Выбрано: {bone.Caption}");
    }

    public void ToggleMode()
    {
        draft.DragMode = draft.DragMode == PoseDraft.Move ? PoseDraft.Rotate : PoseDraft.Move;
        status.Say(draft.DragHint);
    }

    /// <summary>
    /// Cycles 1, 5, 0.1 and back to 1; any other value also leads to 1.
    /// </summary>
    public void ChangeStep() => draft.Step = draft.Step switch { 1 => 5, 5 => 0.1, _ => 1 };

    public void Nudge(params ReadOnlySpan<(BoneAxis Axis, double Steps)> nudges)
    {
        // While a held button repeats, no further snapshots are taken, so one undo covers the
        // whole hold.
        if (!repeat.IsRepeating) draft.Snapshot();
        foreach (var (axis, steps) in nudges) draft.Nudge(axis, steps);
    }

    public void Flip(bool horizontally)
    {
        draft.Snapshot();
        var values = draft.Values();
        // BoneValues is a view of a record, so setting the flag on this local writes through to
        // that record.
        if (horizontally) values.FlipX = !values.FlipX;
        else values.FlipY = !values.FlipY;
    }

    public void ToggleLink()
    {
        draft.Snapshot();
        bool linked = draft.Pose.Linked = !draft.Pose.Linked;
        status.Say(linked ? "Плечо ведёт предплечье; бедро ведёт голень" : "Связь отключена — каждая часть двигается отдельно");
    }

    public void MoveLayer(int direction) => draft.MoveLayer(direction);

    public void ResetBone()
    {
        draft.Snapshot();
        // Without its record the bone reads as neutral on every axis and unflipped.
        draft.Pose.Parts?.DeleteMember(draft.Selected.Key);
    }

    /// <summary>
    /// The answer comes after the Perform that opened the prompt has ended, so the callback needs
    /// its own for the open check and the refresh.
    /// </summary>
    public void AskToResetAll() => prompts.Ask("Сбросить все изменения позы?", "Одежда и внешность останутся прежними.",
        "resetConfirmed", "Сбросить", () => Perform(pose => pose.ResetAll()), refuse: "Не сбрасывать");

    void ResetAll()
    {
        draft.Snapshot();
        draft.Pose.Parts = new AsPlain();
        draft.Pose.Linked = true;
    }

    public void Undo() => Travel(draft.Undo);
    public void Redo() => Travel(draft.Redo);

    void Travel(Action throughHistory)
    {
        throughHistory();
        // Renames are in the history too, so the name field has to be shown anew after each step
        // through it.
        panel.ShowName();
    }

    public void SaveNew() => editor.Save(update: false);

    public void AskToUpdate()
    {
        if (!draft.IsSaved) status.Say("Сначала сохраните новую позу");
        else prompts.Ask("Обновить сохранённую позу?", "Изменения получат все персонажи, использующие её.",
            "updateConfirmed", "Обновить", () => Perform(_ => editor.Save(update: true)));
    }

    public void AskToDelete()
    {
        if (!draft.IsSaved) status.Say("Новая поза ещё не сохранена");
        else prompts.Ask("Удалить эту позу из Poses?", "У персонажей останется исходная штатная поза.",
            "deleteConfirmed", "Удалить", editor.Delete);
    }

    public void Close()
    {
        if (!draft.IsChanged) editor.Close();
        else prompts.Ask("Есть несохранённые изменения", "Вернуться в редактор или закрыть без сохранения?",
            "discard", "Не сохранять", () => editor.Close(discard: true));
    }

    public void ShowHelp() => prompts.ShowHelp();
}
