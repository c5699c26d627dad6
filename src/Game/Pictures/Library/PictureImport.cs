namespace Plumiver.Game;

/// <summary>
/// Turns a file that the player picks into a picture of the library. Whatever it was, it is kept as PNG, and it counts only
/// once that has been decoded. The game goes on while the file dialog is open, so an import can outlast its screen.
/// </summary>
sealed class PictureImport(MainTimeline game, PictureLibrary library)
{
    public const string Checking = "Проверяю изображения…", NoMemory = "Не хватает памяти для этой картинки: уменьшите её";

    const string CannotOpen = "Не удалось прочитать PNG";

    static readonly (string Description, string Extensions)[] filters =
    [
        ("Изображения PNG, JPG, PSD, SVG", "*.png;*.jpg;*.jpeg;*.psd;*.svg"), ("PNG", "*.png"), ("Photoshop PSD", "*.psd"), ("SVG", "*.svg"),
    ];

    /// <summary>While the dialog is open.</summary>
    [Names("gpaFile")] public FileReference? Picked;

    /// <summary>Null while no import runs.</summary>
    [Names("gpaPending")] public PendingImport? Pending;

    public bool IsRunning => Picked != null || Pending != null;

    /// <summary>The player has chosen a file, and waits for its picture.</summary>
    public bool IsConverting => Picked == null && Pending != null;

    /// <summary>The screen's side of it, asked for anew each time.</summary>
    OwnPictures Host => game.Features!.Pictures;

    SlotPages Pages => game.Features!.SlotPages;

    // ---- picking ----

    /// <summary>Asks for a file for the place that is being edited.</summary>
    [Names("gpaImport")]
    public void Pick()
    {
        if (IsRunning) return;
        if (!game.Features!.Android.MayWriteFiles())
        {
            Cancel("Разрешите доступ к файлам и повторите");
            return;
        }

        Pending = Here();
        Picked = new();
        Picked.Listen(Event.SELECT, Load);
        Picked.Listen(Event.CANCEL, ForgetPicked);
        Picked.Listen(IOErrorEvent.IO_ERROR, FailToRead);
        Picked.Listen(SecurityErrorEvent.SECURITY_ERROR, FailToRead);
        try
        {
            if (!Picked.browse([.. filters.Select(filter => new FileFilter(filter.Description, filter.Extensions))])) ForgetPicked(null);
        }
        catch (AsThrow)
        {
            Cancel("Не удалось открыть выбор файла");
        }
    }

    PendingImport Here() =>
        new(Host.Place.CategoryNumber, Host.Place.Context, Host.Place.Attach) { Page = Pages.Live, Replaces = Host.Place.ChosenProp };

    /// <summary>Two characters have changed places: a picture on its way goes with its own.</summary>
    public void Swap(int first, int second)
    {
        if (Pending is not { } import || PictureKeys.Owner(import.Context) is not var (slot, category)) return;
        if (slot != first && slot != second || Pages.Waiting(import.Page, slot) != null) return;

        import.Context = PictureKeys.OnCharacter(slot == first ? second : first, category.Number);
        import.Page = Pages.Live;
    }

    /// <summary>The file is read from where it lies, so one event is enough.</summary>
    [Names("gpaFileSelected gpaFileRead")]
    public void Load(Event? selected)
    {
        if (Picked is not { } file) return;
        Picked = null;
        Accept(file.Open, file.name ?? "");
    }

    [Names("gpaCancelled")] public void ForgetPicked(Event? cancelled) => Cancel("Импорт отменён");
    [Names("gpaFileError")] public void FailToRead(Event? failure) => Refuse(CannotOpen);

    // ---- converting ----

    [Names("gpzAcceptResource gpaAcceptBytes")]
    public void Accept(ByteArray? bytes, string name)
    {
        if (bytes == null) Refuse("Не удалось прочитать файл");
        else Accept(() => new MemoryStream(bytes.ToBytes()), name);
    }

    /// <summary>Converts a file beside the game, which goes on.</summary>
    void Accept(Func<Stream> open, string name)
    {
        var place = Pending ??= Here();
        library.Status.Say(Checking);

        var conversion = new PictureConversion(name, library.Decoded.SideFor(place.Category));
        var platform = Platform.Current;
        string path = library.Files.UnfinishedPath;
        Stage.Current!.InBackground(() => World.Aside(platform, () => Convert(conversion, open, path)), outcome =>
        {
            if (outcome.Picture is { } picture) Keep(picture, name, place);
            else Refuse(outcome.Refusal);
        }, failure => Refuse(failure switch
        {
            OutOfMemoryException => NoMemory,
            FileNotFoundException or DirectoryNotFoundException => "Готовый файл исчез: импортируйте картинку ещё раз",
            _ => "Не удалось подготовить ресурс: " + failure.Message,
        }));
    }

    static (ConvertedPicture? Picture, string Refusal) Convert(PictureConversion conversion, Func<Stream> open, string path)
    {
        Stream file;
        try
        {
            file = open();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return (null, CannotOpen);
        }
        try
        {
            return (conversion.Run(file, path), "");
        }
        catch (AsThrow refusal)
        {
            return (null, refusal.Value["message"].ToString());
        }
    }

    // ---- keeping ----

    void Keep(ConvertedPicture picture, string name, PendingImport place)
    {
        using var file = picture.File;
        var asset = library.NewAsset(place.Category, name, picture);
        library.Decoded.Offer(asset.Id, picture.Bitmap);
        library.Add(asset);
        Pending = null;
        Host.Actions.Imported(asset, place);
    }

    void Cancel(string reason)
    {
        Picked = null;
        Pending = null;
        library.Status.Say(reason);
    }

    /// <summary>The library page opens, since its status line tells why.</summary>
    void Refuse(string reason)
    {
        Cancel(reason);
        if (Host.Place.IsOpen) Host.Panel.Show(PanelPage.Library);
    }
}

/// <summary>
/// The place for which an import was begun: its picture goes there, wherever the player is by then, and wherever its character is.
/// </summary>
sealed class PendingImport(int category, string context, int attach) : AsObject
{
    public int Category => category;
    public string Context { get; set; } = context;
    public int Attach => attach;

    /// <summary>The one thing of the scene whose place it may take; without that, a prop takes whichever slot is free by then.</summary>
    public SceneThing? Replaces { get; init; }

    /// <summary>The slot page that showed when its character was last seen.</summary>
    public int Page { get; set; }
}
