using static Plumiver.Tables.BuiltInCharacter;

namespace Plumiver.Game;

/// <summary>Puts the characters on a slot that are more than a preset's numbers: the plain base, and quennolt in two outfits.</summary>
sealed class BuiltInLooks(CustomiseScreen screen, WholeSlots slots, CodeImport import, CodeDialog dialog) : Feature(screen)
{
    public const string BaseName = "base";

    const int LongestImportMs = 30_000;

    /// <summary>The slot that waits for the built-in code's pictures, or 0; and when it gives up.</summary>
    [Names("gzpZelmSlot")] public int WaitingSlot;
    [Names("gzpZelmUntil")] public double WaitsUntil;

    static CharacterBundle Everyday()
    {
        var data = JSON.parse(EverydayData).As<AsArray>()!;
        var character = new Character();
        foreach (var (attribute, value) in Payload.Fields.Zip(data[0].As<AsArray>()!)) character[attribute] = value;
        return new(character, CharacterBundle.SettingsIn(data[1]));
    }

    [Names("gzlApply")]
    public void Apply(int slot)
    {
        if (WholeSlots.IsSlot(slot)) slots.Replace(slot, Everyday());
    }

    // ---- the base: white, bald and without a face ----

    [Names("gzpApplyBase")]
    public void ApplyBase(int slot)
    {
        if (!WholeSlots.IsSlot(slot)) return;

        var who = Everyday().Character;
        foreach (var colour in CharacterRecord.All.Where(attribute => attribute.IsColour)) who[colour] = "0xFFFFFF";
        foreach (string part in NotOnBase) who[part] = 0;
        who["shirt"] = who["pants"] = 1;
        who.Name = BaseName;
        who.Background = BaseBackground;
        who.Stance = Stances.Standing;

        // there is no "no eyes": they shrink to nothing, until others are chosen
        var eyes = SettingKey.Eyes.Write(Adjustments.Neutral with { Both = Adjustment.Neutral with { Size = 0 } });
        NoteEyes(eyes, who);
        var settings = new Value[SettingKey.All.Length];
        settings[SettingKey.Eyes.Index] = eyes;
        slots.Replace(slot, new(who, settings));
    }

    static void NoteEyes(AsObject record, Character who)
    {
        record["baseEyes"] = who.Eyes.Int;
        record["basePupil"] = who.Pupil.Int;
    }

    /// <summary>Gives the base its eyes once the player has chosen other eyes or pupils.</summary>
    [Names("gzpEyesBack")]
    public void GiveEyesBack(int slot)
    {
        if (!WholeSlots.IsSlot(slot) || game.Settings[slot].Adjustments(SettingKey.Eyes).Both.Size != 0) return;

        var who = game.Slot(slot);
        var record = game.GetMember(SettingKey.Eyes.Key(slot)).Object!;
        if (record["baseEyes"].IsNothing)
        {
            if (who.Name == BaseName) NoteEyes(record, who);
        }
        else if (record["baseEyes"].Int != who.Eyes.Int || record["basePupil"].Int != who.Pupil.Int) ShowEyes(slot);
    }

    public void ShowEyes(int slot)
    {
        if (game.Settings[slot].Adjustments(SettingKey.Eyes).Both.Size != 0) return;

        game.Settings[slot].Set(SettingKey.Eyes, Side.Both, Adjustment.Neutral);
        game.Settings.Flush();
    }

    // ---- the one that comes as a share code ----

    [Names("gzpZelmImport")]
    public void Import(int slot)
    {
        // the dialog has the import for itself
        if (!WholeSlots.IsSlot(slot) || dialog.Window != null || WaitingSlot != 0) return;

        import.TargetSlot = WaitingSlot = slot;
        import.Entered = FestiveCode;
        WaitsUntil = Math.Floor(Platform.Current.Milliseconds + LongestImportMs);
        import.Check();
    }

    [Names("gzpZelmTick")]
    public void FinishImport()
    {
        if (WaitingSlot == 0 || import.IsLoading && Platform.Current.Milliseconds <= WaitsUntil) return;

        int slot = WaitingSlot;
        WaitingSlot = 0;
        if (!import.IsReady) Platform.Log($"[preset] quennolt code not applied: {import.Refusal}");
        else if (import.TargetSlot == slot && Slot == slot) import.Commit();
        import.Entered = "";
        import.Drop();
    }

    [Names("gzpTick")]
    public void Tick()
    {
        FinishImport();
        GiveEyesBack(Slot);

        // the figure has no body without these two
        var who = game.Slot(Slot);
        foreach (string part in (ReadOnlySpan<string>)["shirt", "pants"])
            if (who[part].Int == 0) who[part] = 1;
    }
}
