namespace Plumiver.Game;

/// <summary>
/// The pictures that the player has imported, and the places where they show: <c>game.Pictures</c>. There is one for the
/// whole game, whatever screen is host. It opens its store when it is first asked.
/// </summary>
sealed partial class PictureLibrary(MainTimeline game)
{
    public const string Saved = "Сохранено на устройстве", NoStore = "Нет хранилища: изменения только до выхода";

    internal const string StoreName = "MorloPNG_v15";
    const string OlderStoreName = "MorloPNG_v14", Member = "library";
    const int Version = 1;

    /// <summary>Null when it could not be opened.</summary>
    [Names("gpaStore")] public SharedObject? Store;

    /// <summary>The store's own record, never a copy: caches know its placements by their identity.</summary>
    [Names("gpaData")] public AsObject? Record;

    /// <summary>Painting has found out something about a picture; a prop has moved, and is to be saved within some steps.</summary>
    [Names("gpaFitDirty")] public bool FitsChanged;
    [Names("gpaSceneDirty")] public bool SceneChanged;

    [Exposed] public PictureStatus Status { get; } = new();
    [Exposed] public PictureFiles Files { get; } = new();
    [Exposed] public DecodedPictures Decoded => field ??= new(this);
    [Exposed] public PictureImport Import => field ??= new(game, this);

    [Names("gpaTints")] public readonly TintCache Tints = new();

    /// <summary>By picture, what the pickers show of it.</summary>
    [Names("gpaThumbs")] public AsPlain Thumbnails = new();

    /// <summary>Whether changes outlast the game.</summary>
    public bool HasStore => Data != null && Store != null;

    AsObject Data => Record ?? Open();
    AsArray AssetList => Data["assets"].As<AsArray>()!;
    AsObject OnCharacters => Data.MapAt("assign");
    AsObject OnScene => Data.MapAt("scene");
    AsObject SavedScenes => Data.MapAt("saved");

    /// <summary>By key and then by picture, how each picture last was at each place.</summary>
    AsObject Profiles => Data.MapAt("profiles");

    // ---- the store ----

    AsObject Open()
    {
        Record = new AsPlain
        {
            ["version"] = Version, ["assets"] = new AsArray(), ["assign"] = new AsPlain(), ["scene"] = new AsPlain(),
            ["saved"] = new AsPlain(), ["profiles"] = new AsPlain(), ["next"] = 1,
        };
        AsObject? own = null;
        try
        {
            Store = SharedObject.getLocal(StoreName, "/");
            own = LibraryIn(Store);
            Record = own ?? Copy(LibraryIn(SharedObject.getLocal(OlderStoreName, "/"))).Object ?? Record;
            Store.Listen("netStatus", HearDisk);
        }
        catch (AsThrow)
        {
            Status.Say("Хранилище недоступно: PNG не сохранятся");
        }
        bool hasList = Record["assets"].Is(out AsArray? _);
        if (!hasList) Record["assets"] = new AsArray();

        Files.RemoveUnfinished();
        Files.TakeBack(Assets);

        // lists that are kept may name them
        if (own != null && hasList && !KeptSaves.Any) Files.SetAsideAllBut(Assets);

        // what could not be written to its file last time
        foreach (var asset in Assets)
        {
            if (asset.InlineBytes == null || !Files.WriteAnew(asset)) continue;
            asset.InlineBytes = null;
            FitsChanged = true;
        }
        return Record;

        static AsObject? LibraryIn(SharedObject store)
        {
            var found = store.data[Member].Object;
            if (found == null || found["version"] == Version) return found;
            store.Protect();
            return null;
        }
    }

    /// <summary>Has the library saved, and says in the status line how that went. False when it stays in memory only.</summary>
    [Names("gpaPersist")]
    public bool Save()
    {
        if (!HasStore)
        {
            Status.Say(NoStore);
            return false;
        }
        try
        {
            RememberAll();
            Store!.data[Member] = Data;
            Status.Say(Store.flush() == "pending" ? "Разрешите сохранение в окне игры" : Flushed);
            return true;
        }
        catch (AsThrow)
        {
            Status.Say("Не сохранено: хранилище заполнено/запрещено");
            return false;
        }
    }

    /// <summary>In every step: saves what has changed since, though props that were moved can wait a little. Trims the cache, too.</summary>
    public void SaveWhatIsDue()
    {
        const int StepsBetweenChores = 60;
        bool isTimeForChores = ++Decoded.Clock % StepsBetweenChores == 0;
        if (FitsChanged || isTimeForChores && SceneChanged)
        {
            // what painting finds out about a picture waits for the player's first change, unless that is just being made
            bool isPlayers = SceneChanged || Stage.Current!.IsPointerDown;
            FitsChanged = SceneChanged = false;
            if (isPlayers || Store?.TakeAsRead() != true) Save();
        }
        if (isTimeForChores) Decoded.Trim();
    }

    /// <summary>What the player reads after a flush: while the disk refuses, nothing counts as saved.</summary>
    public string Flushed { get; private set; } = Saved;

    [Names("gpaDiskStatus")]
    public void HearDisk(Event status)
    {
        Flushed = status["info"].Object?["code"] == "SharedObject.Flush.Success" ? Saved : "Запись отклонена: освободите место";
        Status.Say(Flushed);
    }

    /// <summary>A copy that shares nothing with the value.</summary>
    [Names("gpaCopy")] public Value Copy(Value value) => Amf3.Copy(value);

    // ---- pictures ----

    /// <summary>In the order of their import.</summary>
    public IEnumerable<PictureAsset> Assets => AssetList.Where(asset => asset.Object != null).Select(asset => new PictureAsset(asset.Object!));

    public List<PictureAsset> AssetsOf(PictureCategory category) => [.. Assets.Where(asset => asset.Category == category.Number)];

    /// <summary>The same into a list that is kept, for whoever asks in every step.</summary>
    public void ListAssets(PictureCategory category, List<PictureAsset> into)
    {
        into.Clear();
        foreach (var stored in AssetList)
            if (PictureAsset.Of(stored) is { } asset && asset.Category == category.Number) into.Add(asset);
    }

    public int CountOf(PictureCategory category) => AssetsOf(category).Count;

    [Names("gpaAsset")]
    public PictureAsset? Find(string? id)
    {
        foreach (var stored in AssetList)
            if (PictureAsset.Of(stored) is { } asset && asset.Id == id) return asset;
        return null;
    }

    /// <summary>Gives a PNG its number and its file. It is no part of the library until <see cref="Add"/> takes it.</summary>
    public PictureAsset NewAsset(int category, string name, string format, int width, int height, ByteArray png)
    {
        var asset = new PictureAsset(new AsPlain
        {
            ["id"] = NextId(), ["cat"] = category, ["name"] = name, ["format"] = format,
            ["w"] = (uint)width, ["h"] = (uint)height, ["bytes"] = png,
        });
        if (Files.Create(asset)) asset.InlineBytes = null;
        return asset;
    }

    // while the store can't be read the counter begins at 1, though the files of the real library are all there
    string NextId()
    {
        int next = Math.Max(1, Data["next"].Int);
        while (Files.IsTaken($"png{next}") || Find($"png{next}") != null) next++;
        Data["next"] = next + 1;
        return $"png{next}";
    }

    /// <summary>The same for a picture that was converted into a file already.</summary>
    public PictureAsset NewAsset(int category, string name, ConvertedPicture picture)
    {
        var asset = new PictureAsset(new AsPlain
        {
            ["id"] = NextId(), ["cat"] = category, ["name"] = name, ["format"] = picture.Format,
            ["w"] = (uint)picture.Bitmap.FullWidth, ["h"] = (uint)picture.Bitmap.FullHeight,
        });
        if (!Files.Adopt(asset, picture.File)) asset.InlineBytes = new(picture.File.ReadAll());
        return asset;
    }

    public void Add(PictureAsset asset) => AssetList.push(asset);

    /// <summary>Takes a picture out of the library and off every place, those of stored scenes and slot pages too.</summary>
    public void Delete(string id)
    {
        ForgetProfiles(Profiles, id);
        DropId(OnCharacters, id);
        DropId(OnScene, id);
        foreach (var scene in SavedScenes.MemberValues()) DropId(scene.Object, id);
        DropFromSlotPages(id);

        for (int i = AssetList.Count - 1; i >= 0; i--)
            if (PictureAsset.Of(AssetList[i])?.Id == id) AssetList.splice(i, 1);
        Decoded.Forget(id);
        Thumbnails.DeleteMember(id);

        // a library that can't be saved without it will look for its file again
        if (Save()) Files.Delete(id);
    }

    [Names("gpaDropID")]
    public void DropId(AsObject? map, string id)
    {
        foreach (string key in map?.MemberKeys() ?? [])
            if (Placement.Of(map![key])?.Id == id) map.DeleteMember(key);
    }

    static void ForgetProfiles(AsObject? profiles, string id)
    {
        foreach (var byPicture in profiles?.MemberValues() ?? []) byPicture.Object?.DeleteMember(id);
    }
}

/// <summary>The one line through which everything about pictures reports to the player.</summary>
sealed class PictureStatus
{
    [Names("gpaMsg")] public string Message = "PNG / JPEG / PSD / SVG";

    /// <summary>Where the open panel shows it; null while none does.</summary>
    [Names("gpaStatus")] public TextField? Field;

    [Names("gpaSay")]
    public void Say(string text)
    {
        Message = text;
        Field?.text = text;
    }
}

partial class MainTimeline
{
    internal PictureLibrary Pictures => field ??= new(this);
}
