namespace Plumiver.Game;

/// <summary>What closing the pose editor gives back to the character.</summary>
[Script]
sealed partial class StanceBefore(int stance, Value assignment) : AsObject
{
    public readonly int stance = stance;
    public readonly Value assignment = assignment;
}

/// <summary>A session of the pose editor, from opening to closing. Meanwhile the character stands in the draft's base.</summary>
sealed class PoseEditor(CustomiseScreen screen, PoseStatus status, PoseCatalog catalog, PosePainter painter, PoseDraft draft,
    PosePanel panel, PoseView view, PoseEntry entry) : Feature(screen)
{
    /// <summary>The character that is being posed.</summary>
    [Names("gpeSlot")] public int PosedSlot;

    [Names("gpeBefore")] public StanceBefore? Before;

    public bool IsOpen => view.IsOpen;

    [Names("gpeOpen")]
    public void Open()
    {
        catalog.Open();
        if (IsOpen || painter.FigureAtHome() == null) return;

        PosedSlot = Slot;
        RememberSlot();
        int stance = Before!.stance is >= 1 and <= Pose.LastBase and var still ? still : Stances.Standing;
        if (catalog.Assigned(PosedSlot) is { } own) draft.Begin(own.Copy(), own.Id);
        else draft.Begin(Pose.New(stance, $"Моя поза {catalog.Next}"), "");

        game.stance[PosedSlot] = draft.Pose.Base;
        ShowStance();
        view.Open();

        // in the first mode, a joint that is pulled straight out doesn't move
        status.Say(draft.DragHint);
        panel.Refresh();
    }

    /// <summary>Leaves the character as it was found, or as the last save or deletion left it.</summary>
    [Names("gpeClose")]
    public void Close(bool discard = false)
    {
        if (!IsOpen) return;

        view.Close();
        draft.IsChanged = false;

        game.stance[PosedSlot] = Before!.stance;
        catalog.PutAssignment(PosedSlot, Before.assignment);
        StoreStance();
        game.Settings.Flush();
        ShowStance();
    }

    /// <summary>Follows a save of all characters: the draft's base is only lent, and must not replace an animation for good.</summary>
    public void KeepStanceInSave()
    {
        if (IsOpen) StoreStance();
    }

    /// <summary>Saves the draft as a new pose, or over the one that it is a copy of, and shows it in the picker.</summary>
    [Names("gpeSave")]
    public void Save(bool update)
    {
        string name = panel.NameField?.text.Trim() ?? "";
        if (name == "" || !update && catalog.IsFull)
        {
            status.Say(name == "" ? "Введите название позы перед сохранением" : "Каталог заполнен (240 поз). Удалите ненужную позу.");
            return;
        }

        draft.Pose.Name = update ? name : catalog.UniqueName(name);
        panel.ShowName();
        var saved = update ? catalog.Replace(draft.SavedId, draft.Pose) : catalog.Add(draft.Pose);
        draft.Pose = saved.Copy();
        draft.SavedId = saved.Id;
        catalog.Assign(PosedSlot, saved);
        RememberSlot();

        draft.IsChanged = !catalog.Save();
        if (draft.IsChanged) return;
        status.Say($"Сохранено: «{saved.Name}». Поза добавлена в Poses.");
        Close();
        entry.OpenCatalog(saved.Id);
    }

    /// <summary>
    /// The game is being closed. A changed draft becomes a new pose, which the character wears as it did in the editor: so the player
    /// goes on where the window was closed. The pose that it was a copy of stays as it is, since others may wear that.
    /// </summary>
    public void KeepDraft()
    {
        if (!IsOpen) return;

        // what was undone makes no pose
        if (draft.UndoList.length > 0)
        {
            string name = draft.Pose.Name.Trim();
            draft.Pose.Name = catalog.UniqueName(name == "" ? draft.FirstName : name);

            // a full catalog takes it too: there is nobody left who could make room
            catalog.Assign(PosedSlot, catalog.Add(draft.Pose));
            RememberSlot();
            catalog.Save();
        }
        Close();
    }

    [Names("gpeDelete")]
    public void Delete()
    {
        if (!IsOpen) return;

        catalog.Remove(draft.SavedId);
        draft.SavedId = "";
        draft.Pose.Parts = new AsPlain();
        RememberSlot();
        catalog.Save();
        Close();
        entry.OpenCatalog();
    }

    /// <summary>In every step: the editor ends with its tab or its character.</summary>
    public void Follow()
    {
        if (!IsOpen) return;
        if (entry.BodyTab == null || PosedSlot != Slot) Close();
        else view.Follow();
    }

    void RememberSlot() => Before = new(game.stance[PosedSlot].Int, catalog.TakeAssignment(PosedSlot));

    void StoreStance() => game.save1.data[$"stance{PosedSlot}"] = Before!.stance;

    void ShowStance()
    {
        painter.RestoreAll();
        game.oldpose1 = -1;
        if (painter.FigureAtHome() != null) game.updatechar();
    }
}
