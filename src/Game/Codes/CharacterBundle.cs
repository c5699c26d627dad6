namespace Plumiver.Game;

/// <summary>A whole character apart from any slot: its record, its settings, its pictures and which custom pose it has.</summary>
/// <param name="Settings">By <see cref="SettingKey.Index"/>.</param>
/// <param name="Pose">Its entry in the pose store, not the pose itself.</param>
sealed record CharacterBundle(Character Character, Value[] Settings, SlotPictures Pictures = default, Value Pose = default)
{
    /// <summary>A character that has nothing but its record.</summary>
    public static CharacterBundle Bare(Character character) => new(character.Copy(), []);

    /// <summary>As a slot page stores it.</summary>
    public AsPlain ToScript()
    {
        AsPlain native = new(), extra = new();
        foreach (var attribute in Payload.Fields) native[attribute.Name] = Character[attribute];
        foreach (var (key, value) in SettingKey.All.Zip(Settings))
            if (!value.IsNothing) extra[key.Prefix] = value;

        return new()
        {
            ["native"] = native, ["extra"] = extra, ["assign"] = Pictures.Assign ?? new AsPlain(),
            ["profiles"] = Pictures.Profiles ?? new AsPlain(), ["pose"] = Pose.Object,
        };
    }

    /// <param name="fallback">Gives the attributes that are missing.</param>
    public static CharacterBundle FromScript(Value stored, Character fallback)
    {
        var snapshot = stored.Object ?? new AsPlain();
        var character = fallback.Copy();
        foreach (var attribute in Payload.Fields)
            if (snapshot["native"].Object?[attribute.Name] is { IsNothing: false } value) character[attribute] = value;

        return new(character, SettingsIn(snapshot["extra"]), new(snapshot["assign"].Object, snapshot["profiles"].Object), snapshot["pose"]);
    }

    /// <summary>The settings of a record that holds them by their prefixes.</summary>
    public static Value[] SettingsIn(Value byPrefix) => Array.ConvertAll(SettingKey.All, key => byPrefix.Object?[key.Prefix] ?? Value.Undefined);
}
