namespace Plumiver.Game;

/// <summary>The settings of all slots: <c>game.Settings[slot]</c>.</summary>
sealed class CharacterSettings(MainTimeline game)
{
    readonly SlotSettings?[] slots = new SlotSettings?[CharacterRecord.Scratch + 1];

    public SlotSettings this[int slot] => slots[slot] ??= new(game, slot);

    /// <summary>Has the save store written, once a change is complete. False if it can't be; the store has told the player then.</summary>
    public bool Flush()
    {
        try
        {
            return game.save1?.flush() != null;
        }
        catch (AsThrow failure)
        {
            Platform.Log($"[save] settings: {failure.Message}");
            return false;
        }
    }
}

/// <summary>
/// What one character has beside its record: outlines, adjustments and fits. Each is a member of the main timeline, which
/// takes it from the save store when it is first asked for, and each change goes to both. Nothing here flushes.
/// </summary>
/// <remarks>A value is replaced, never changed in place: it is read into its typed form only when the member holds another one.</remarks>
sealed class SlotSettings(MainTimeline game, int slot)
{
    record struct Entry(Value Saved, uint? Colour, Adjustments Adjustments, bool IsDefault);

    readonly Entry[] entries = new Entry[SettingKey.All.Length];

    // the painter asks in every step, and mostly nobody has written anything since
    UInt128 used;
    long readAtVersion = -1;
    bool IsUpToDate => readAtVersion == game.DynamicVersion;

    /// <summary>A colour code or a switch; empty when there is none.</summary>
    public string Text(SettingKey key) => Current(key).Saved.ToString();

    /// <summary>Null when none was chosen.</summary>
    public uint? Colour(SettingKey key) => Current(key).Colour;

    public Adjustments Adjustments(SettingKey key) => Current(key).Adjustments;

    /// <summary>The <see cref="SettingKey.Bit"/> of every setting that changes something.</summary>
    public UInt128 InUse()
    {
        if (IsUpToDate) return used;

        used = 0;
        foreach (var key in SettingKey.All)
            if (!Current(key).IsDefault) used |= key.Bit;
        readAtVersion = game.DynamicVersion;
        return used;
    }

    public void Set(SettingKey key, string text) => Store(key, text);
    public void Set(SettingKey key, Adjustments adjustments) => Store(key, key.Write(adjustments));
    public void Set(SettingKey key, Side side, Adjustment adjustment) => Set(key, Adjustments(key).With(side, adjustment));

    // ---- the slot as a whole ----

    /// <summary>Copies of all values by <see cref="SettingKey.Index"/>; undefined for those that change nothing.</summary>
    public Value[] Take() =>
        Array.ConvertAll(SettingKey.All, key => Current(key) is { IsDefault: false } entry ? key.Normal(entry.Saved) : default);

    /// <summary>Replaces all settings by values as <see cref="Take"/> gives them. The figure shows them after its next redraw.</summary>
    public void Put(ReadOnlySpan<Value> values)
    {
        foreach (var key in SettingKey.All)
            if (key.Index < values.Length && !key.IsDefault(values[key.Index])) Store(key, key.Normal(values[key.Index]));
            else Remove(key);
    }

    public void Clear() => Put([]);

    public void Remove(SettingKey key)
    {
        game.DeleteMember(key.Key(slot));
        game.save1?.data.DeleteMember(key.Key(slot));
    }

    void Store(SettingKey key, Value value)
    {
        game.SetMember(key.Key(slot), value);
        game.save1?.data.SetMember(key.Key(slot), value);
    }

    ref readonly Entry Current(SettingKey key)
    {
        ref var entry = ref entries[key.Index];
        if (IsUpToDate) return ref entry;

        Value saved = game.GetMember(key.Key(slot));
        if (saved.IsNothing) saved = Load(key);
        if (!saved.Same(entry.Saved)) entry = Read(key, saved);
        return ref entry;
    }

    Value Load(SettingKey key)
    {
        Value saved = game.save1?.data.GetMember(key.Key(slot)) ?? default(Value);
        if (saved.IsNothing) saved = key.Normal(saved);
        game.SetMember(key.Key(slot), saved);
        return saved;
    }

    static Entry Read(SettingKey key, Value saved)
    {
        bool isDefault = key.IsDefault(saved);
        return key.Kind == SettingKind.Text
            ? new(saved, isDefault ? null : Rgb.Parse(saved.ToString()), Game.Adjustments.Neutral, isDefault)
            : new(saved, null, key.Read(saved), isDefault);
    }
}

partial class MainTimeline
{
    internal CharacterSettings Settings => field ??= new(this);
}
