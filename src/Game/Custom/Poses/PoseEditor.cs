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
    PosePanel panel, PosePrompts prompts, PosePreview preview, PoseMarkers markers, PoseDrags drags, PoseRepeat repeat, PoseEntry entry)
    : Feature(screen)
{
    /// <summary>The character that is being posed.</summary>
    public int gpeSlot;

    public StanceBefore? gpeBefore;

    public bool IsOpen => panel.gpePanel != null;

    public void gpeOpen()
    {
        catalog.gpeInit();
        if (IsOpen || painter.gpeAvatar() == null) return;

        gpeSlot = Slot;
        RememberSlot();
        int stance = gpeBefore!.stance is >= 1 and <= Pose.LastBase and var still ? still : Stances.Standing;
        if (catalog.Assigned(gpeSlot) is { } own) draft.Begin(own.Copy(), own.Id);
        else draft.Begin(Pose.New(stance, $"Моя поза {catalog.Next}"), "");

        game.stance[gpeSlot] = draft.gpeDraft.Base;
        ShowStance();
        preview.Take(game.@char);
        panel.gpeBuild();
        markers.Add();
        status.gpeSay("Выберите часть тела → двигайте или вращайте → сохраните");
        panel.gpeRefresh();
    }

    /// <summary>Leaves the character as it was found, or as the last save or deletion left it.</summary>
    public void gpeClose(bool discard = false)
    {
        if (!IsOpen) return;

        gpeLeave();
        prompts.gpeDismiss();
        panel.Remove();
        markers.Remove();
        preview.GiveBack();
        draft.gpeDirty = false;

        game.stance[gpeSlot] = gpeBefore!.stance;
        catalog.PutAssignment(gpeSlot, gpeBefore.assignment);
        StoreStance();
        game.Settings.Flush();
        ShowStance();
    }

    /// <summary>The player is elsewhere: no drag or hold goes on.</summary>
    public void gpeLeave(Event? left = null)
    {
        drags.Drop();
        repeat.gpeRepeatStop();
    }

    /// <summary>Follows a save of all characters: the draft's base is only lent, and must not replace an animation for good.</summary>
    public void KeepStanceInSave()
    {
        if (IsOpen) StoreStance();
    }

    /// <summary>Saves the draft as a new pose, or over the one that it is a copy of, and shows it in the picker.</summary>
    public void gpeSave(bool update)
    {
        string name = panel.gpeName?.text.Trim() ?? "";
        if (name == "" || !update && catalog.IsFull)
        {
            status.gpeSay(name == "" ? "Введите название позы перед сохранением" : "Каталог заполнен (240 поз). Удалите ненужную позу.");
            return;
        }

        draft.gpeDraft.Name = update ? name : catalog.ReleaseUniquePoseName(name);
        panel.ShowName();
        var saved = update ? catalog.Replace(draft.gpeEditing, draft.gpeDraft) : catalog.Add(draft.gpeDraft);
        draft.gpeDraft = saved.Copy();
        draft.gpeEditing = saved.Id;
        catalog.Assign(gpeSlot, saved);
        RememberSlot();

        draft.gpeDirty = !catalog.gpePersist();
        if (draft.gpeDirty) return;
        status.gpeSay($"Сохранено: «{saved.Name}». Поза добавлена в Poses.");
        gpeClose();
        entry.gpeCatalog(saved.Id);
    }

    public void gpeDelete()
    {
        if (!IsOpen) return;

        catalog.Remove(draft.gpeEditing);
        draft.gpeEditing = "";
        draft.gpeDraft.Parts = new AsPlain();
        RememberSlot();
        catalog.gpePersist();
        gpeClose();
        entry.gpeCatalog();
    }

    /// <summary>In every step: the editor ends with its tab or its character, and otherwise stays in front.</summary>
    public void Follow()
    {
        if (!IsOpen) return;
        if (entry.BodyTab == null || gpeSlot != Slot)
        {
            gpeClose();
            return;
        }

        // the tools above the figure stay within reach, and two of them need the whole stage for a while
        bool shown = game.custombox.visible && !Panel.IsOpen(game.bgscenego);
        if (shown) preview.Show();
        else preview.Withdraw();

        ReadOnlySpan<Sprite?> layers = [panel.gpeView, panel.gpePanel, markers.gpeHandles, prompts.gpeModal];
        foreach (var layer in layers) layer?.visible = shown;
        if (!shown || !IsCovered(layers)) return;
        foreach (var layer in layers)
            if (layer != null) game.setChildIndex(layer, game.numChildren - 1);
    }

    // glows and bursts take no presses, and belong above the button that they answer
    bool IsCovered(ReadOnlySpan<Sprite?> layers)
    {
        for (int i = game.getChildIndex(layers[0]!) + 1; i < game.numChildren; i++)
            if (game.getChildAt(i) is Sprite { visible: true, mouseEnabled: true } above && !layers.Contains(above)) return true;
        return false;
    }

    void RememberSlot() => gpeBefore = new(game.stance[gpeSlot].Int, catalog.TakeAssignment(gpeSlot));

    void StoreStance() => game.save1.data[$"stance{gpeSlot}"] = gpeBefore!.stance;

    void ShowStance()
    {
        painter.gpeRestoreAll();
        game.oldpose1 = -1;
        if (painter.gpeAvatar() != null) game.updatechar();
    }
}
