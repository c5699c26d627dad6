namespace Plumiver.Game;

/// <summary>Which picture shows where. <see cref="PictureKeys"/> tells how places are named.</summary>
partial class PictureLibrary
{
    [Names("gpaMap")] public AsObject MapOf(string context) => PictureKeys.InScene(context) ? OnScene : OnCharacters;
    [Names("gpaKey")] public string KeyOf(string context, int attach) => PictureKeys.Key(context, attach);

    /// <summary>Differs once a picture has come to a character or has left one.</summary>
    public int Revision => HashCode.Combine(OnCharacters, OnCharacters.Revision);

    /// <summary>The picture at the place of that key, or null.</summary>
    public Placement? At(string key) => Placement.Of(MapOf(key)[key]) is { } placed && (placed.HiddenBy is not { } item || item != NativeItem(key))
        ? placed : (Placement?)null;

    /// <summary>The picture at an attach point of a character, or null.</summary>
    public Placement? At(int slot, AttachPoint point) =>
        Placement.Of(OnCharacters[point.Key(slot)]) is { } placed && placed.HiddenBy != NativeItem(slot, PictureCategory.Of(point.Category)!)
            ? placed : (Placement?)null;

    /// <summary>The same, unless the character has changed its built-in item since: that picture is about to go.</summary>
    public Placement? Worn(int slot, AttachPoint point) =>
        At(slot, point) is { } placed && placed.NativeValue == NativeItem(slot, PictureCategory.Of(point.Category)!) ? placed : (Placement?)null;

    /// <summary>Whether a character wears a picture at any point of a part.</summary>
    public bool Wears(int slot, PictureCategory category)
    {
        foreach (var point in category.Points)
            if (Worn(slot, point) != null) return true;
        return false;
    }

    /// <summary>All that characters and the scene show.</summary>
    public IEnumerable<Placement> Placements =>
        from stored in OnCharacters.MemberValues().Concat(OnScene.MemberValues())
        where stored.Object != null
        select new Placement(stored.Object!);

    /// <summary>What the figures and the scene of this screen show, as often as they do.</summary>
    public IEnumerable<Placement> Shown
    {
        get
        {
            var shown = game.mapx == Map.Studio ? OnScene.MemberValues() : [];
            foreach (var (_, slot) in new ShownFigures(game, game.slot.Int))
                shown.AddRange(KeysIn(OnCharacters, PictureKeys.SlotPrefix(slot)).Select(key => (Value)At(key)));
            return from stored in shown where stored.Object != null select new Placement(stored.Object!);
        }
    }

    /// <summary>Lets go of a picture's recoloured copies, which would keep the picture itself in memory.</summary>
    public void ForgetTints(string id)
    {
        foreach (var placed in Placements)
            if (placed.Id == id) Tints.Forget(placed);
    }

    public int NativeItem(int slot, PictureCategory category) => game.Slot(slot)[category.Attribute!].Int;

    /// <summary>The built-in item that shows at a place; props have none to go by.</summary>
    int NativeItem(string context) =>
        context == PictureKeys.SceneBackground ? game.scenebg.Int
        : PictureKeys.Owner(context) is var (slot, category) ? NativeItem(slot, category) : 0;

    /// <summary>
    /// Has every character's pictures stand on the items that it wears now. In saves of earlier versions, only one of library
    /// and characters may have reached the disk, and no picture must be lost for that.
    /// </summary>
    public void BindToWornItems()
    {
        foreach (string key in OnCharacters.MemberKeys())
            if (Placement.Of(OnCharacters[key]) is { } placed) placed.NativeValue = NativeItem(key);
    }

    /// <summary>
    /// Before the player has chosen anything. Another program may have brought an older or a newer save of the characters: what doesn't
    /// fit it was not taken off by the player, and waits until it fits again.
    /// </summary>
    public void HideWhatDoesNotFit()
    {
        bool hasChanged = false;
        for (int slot = 1; slot <= CharacterRecord.Slots; slot++)
            foreach (var category in PictureCategory.All)
                foreach (var point in category.Points)
                {
                    if (category.Attribute == null || Placement.Of(OnCharacters[point.Key(slot)]) is not { } placed) continue;

                    int item = NativeItem(slot, category);
                    int? hiddenBy = placed.NativeValue == item ? null : item;
                    if (placed.HiddenBy == hiddenBy) continue;
                    placed.HiddenBy = hiddenBy;
                    hasChanged = true;
                }
        if (hasChanged) Store?.TakeAsRead();
    }

    /// <summary>Puts a picture at a place, fitted and coloured as it was when it was there last.</summary>
    [Names("gpzAssign")]
    public void Assign(string id, int category, string context, int attach)
    {
        string key = KeyOf(context, attach);
        Remember(key, MapOf(key)[key]);

        var placed = Placement.Of(Copy(Profiles[key].Object?[id] ?? Value.Undefined)) ?? Placement.New(id, category);
        MapOf(key)[key] = PutOn(NativeItem(context), placed);
    }

    /// <summary>The same for a new picture of a character that waits on a slot page.</summary>
    public Placement AssignWaiting(string id, AsObject waiting, string context, int attach)
    {
        var (slot, category) = PictureKeys.Owner(context)!.Value;
        var placed = PutOn(waiting["native"][category.Attribute!.Name].Int, Placement.New(id, category.Number));
        waiting.MapAt("assign")[KeyOf(context, attach)[PictureKeys.SlotPrefix(slot).Length..]] = placed;
        game.Settings.Flush();
        return placed;
    }

    /// <summary>Has a picture stand in for the built-in item that shows now.</summary>
    static Placement PutOn(int native, Placement placed)
    {
        placed.NativeValue = native;
        placed.HiddenBy = null;
        if (PictureCategory.Of(placed.Category) is { Part: not null } part)
        {
            var style = placed.Style;
            if (!part.KeepsColours) style.Follow = true;
            else if (!style.Follow && style.Rules == null) style.Preserve = true;
            style.Origin = null;
        }
        return placed;
    }

    /// <summary>Takes the picture off a place, and remembers how it was there. False when there was none.</summary>
    public bool TakeOff(string key)
    {
        Remember(key, MapOf(key)[key]);
        return MapOf(key).DeleteMember(key);
    }

    /// <summary>The same for all that a character wears of a category.</summary>
    public bool TakeOffAll(int slot, PictureCategory category)
    {
        bool tookOff = false;
        foreach (var point in category.Points) tookOff |= TakeOff(point.Key(slot));
        return tookOff;
    }

    [Names("gpzRememberAll")]
    public void RememberAll()
    {
        foreach (string key in OnCharacters.MemberKeys().Concat(OnScene.MemberKeys())) Remember(key, MapOf(key)[key]);
    }

    void Remember(string key, Value placement)
    {
        if (Placement.Of(placement) is { } placed) Profiles.MapAt(key)[placed.Id] = Copy(placement);
    }

    static List<string> KeysIn(AsObject map, string prefix) => map.MemberKeys().FindAll(key => key.StartsWith(prefix, StringComparison.Ordinal));

    // ---- the studio's scenes ----

    /// <summary>Takes the pictures out of this scene and all stored ones.</summary>
    public void ForgetScenes()
    {
        Data.DeleteMember("scene");
        Data.DeleteMember("saved");
    }

    public void StoreScene(int number) => SavedScenes[$"{number}"] = Copy(OnScene);

    public Placement? InSavedScene(int number, string key) => SavedScenes[$"{number}"].Object is { } scene ? Placement.Of(scene[key]) : null;

    public IEnumerable<Placement> InSavedScene(int number) =>
        SavedScenes[$"{number}"].Object?.MemberValues().Select(Placement.Of).OfType<Placement>() ?? [];

    /// <summary>A scene that was never stored has no pictures.</summary>
    public void RecallScene(int number) => Data["scene"] = Copy(SavedScenes[$"{number}"]).Object ?? new AsPlain();
}
