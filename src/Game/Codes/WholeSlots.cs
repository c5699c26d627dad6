namespace Plumiver.Game;

/// <summary>
/// Moves characters in and out of slots with all that belongs to them. That lies in three saves, so every change of a
/// slot as a whole goes through here.
/// </summary>
sealed class WholeSlots(CustomiseScreen screen, OwnPoses poses) : Feature(screen)
{
    public static bool IsSlot(int slot) => slot is >= 1 and <= CharacterRecord.Slots;

    public CharacterBundle Take(int slot) =>
        new(game.Slot(slot).Copy(), game.Settings[slot].Take(), game.Pictures.Take(slot), poses.Catalog.TakeAssignment(slot));

    public void Put(int slot, CharacterBundle bundle)
    {
        // the pose first: a store that opens only now sets the stances by its old assignments
        poses.Catalog.PutAssignment(slot, bundle.Pose);
        game.Slot(slot).CopyFrom(bundle.Character);
        game.Settings[slot].Put(bundle.Settings);
        game.Pictures.Put(slot, bundle.Pictures);
    }

    /// <summary>Leaves a slot nothing but its record.</summary>
    [Names("gzsClear")] public void Clear(int slot) => Put(slot, CharacterBundle.Bare(game.Slot(slot)));

    [Names("gzsTake")] public Value Snapshot(int slot) => Take(slot).ToScript();
    [Names("gzsPut")] public void PutSnapshot(int slot, Value snapshot) => Put(slot, CharacterBundle.FromScript(snapshot, game.Slot(slot)));

    /// <summary>After a preset has replaced a character: what else belonged to the old one goes.</summary>
    [Names("gzpClearExtras")]
    public void ClearExtras(int slot)
    {
        if (IsSlot(slot)) Replace(slot, CharacterBundle.Bare(game.Slot(slot)));
    }

    public void Replace(int slot, CharacterBundle bundle)
    {
        Put(slot, bundle);
        ShowAndSave();
    }

    /// <summary>After two records have changed places: all else follows them.</summary>
    [Names("gzsSwapExtras")]
    public void SwapExtras(int first, int second)
    {
        if (first == second || !IsSlot(first) || !IsSlot(second)) return;

        var (one, other) = (Take(first), Take(second));
        Put(first, other with { Character = one.Character });
        Put(second, one with { Character = other.Character });
        game.Pictures.Import.Swap(first, second);
        poses.Painter.RestoreAll();
        game.Figure.ForgetPose();
        Save();
    }

    /// <summary>Takes settings, pictures and poses from all characters, and forgets the slot pages. Library and scene stay.</summary>
    [Names("gpcResetCharacters")]
    public void ResetCharacters()
    {
        for (int slot = 1; slot <= CharacterRecord.Slots; slot++) Clear(slot);
        game.save1?.data.DeleteMember(PictureLibrary.SlotPagesKey);
        Save();
    }

    /// <summary>False when something could not be saved; its store has told the player then.</summary>
    public bool ShowAndSave()
    {
        // first, so that a character that can't be drawn is not lost as well
        game.savechar();
        bool saved = Save();

        poses.Painter.RestoreAll();
        game.Figure.ForgetPose();
        game.updatechar();
        game.SlotList.leftbarupdate();
        game.Layout.customupdate();

        // codes are entered on this tab, which draws itself only when it opens
        if (game.mapx == Map.Home && game.custompage == (int)Tab.Profile) game.custombox.Features.ProfileTab.updatex();
        screen.Host.SettleCharacters();
        return saved;
    }

    // all three in one step: the writer then replaces their files together
    bool Save() => game.Pictures.Save() & poses.Catalog.Save() & game.Settings.Flush();
}
