namespace Plumiver.Game;

/// <summary>
/// Turns a file that the player picks into a picture of the library. Whatever it was, it is kept as PNG, and it counts only
/// once that has been decoded. The game goes on while the file dialog is open, so an import can outlast its screen.
/// </summary>
sealed class PictureImport(MainTimeline game, PictureLibrary library)
{
    public const string NoMemory = "Не хватает памяти для этой картинки: уменьшите её";

    const string Unreadable = "Не удалось прочитать файл";

    static readonly (string Description, string Extensions)[] filters =
    [
        ("Изображения PNG, JPG, PSD, SVG", "*.png;*.jpg;*.jpeg;*.psd;*.svg"), ("PNG", "*.png"), ("Photoshop PSD", "*.psd"), ("SVG", "*.svg"),
    ];

    /// <summary>From the opening of the dialog until the file has been read.</summary>
    public FileReference? gpaFile;

    /// <summary>Null while no import runs.</summary>
    public PendingImport? gpaPending;

    public bool IsRunning => gpaFile != null || gpaPending != null;

    /// <summary>The screen's side of it, asked for anew each time.</summary>
    OwnPictures Host => game.Features!.Pictures;

    // ---- picking ----

    /// <summary>Asks for a file for the place that is being edited.</summary>
    public void gpaImport()
    {
        if (IsRunning) return;
        if (!game.Features!.Android.gmbFiles())
        {
            Cancel("Разрешите доступ к файлам и повторите");
            return;
        }

        gpaPending = Here();
        gpaFile = new();
        gpaFile.Listen(Event.SELECT, gpaFileSelected);
        gpaFile.Listen(Event.CANCEL, gpaCancelled);
        gpaFile.Listen(Event.COMPLETE, gpaFileRead);
        gpaFile.Listen(IOErrorEvent.IO_ERROR, gpaFileError);
        gpaFile.Listen(SecurityErrorEvent.SECURITY_ERROR, gpaFileError);
        try
        {
            if (!gpaFile.browse([.. filters.Select(filter => new FileFilter(filter.Description, filter.Extensions))])) gpaCancelled(null);
        }
        catch (AsThrow)
        {
            Cancel("Не удалось открыть выбор файла");
        }
    }

    PendingImport Here() => new(Host.Place.gpaCat, Host.Place.gpaContext, Host.Place.gpaAttach);

    public void gpaFileSelected(Event? selected) => gpaFile?.load();
    public void gpaCancelled(Event? cancelled) => Cancel("Импорт отменён");
    public void gpaFileError(Event? failure) => Refuse("Не удалось прочитать PNG");

    public void gpaFileRead(Event? completed)
    {
        if (gpaFile is not { } file) return;
        gpaFile = null;
        gpzAcceptResource(file.data.As<ByteArray>(), file.name ?? "");
    }

    // ---- converting ----

    /// <summary>Knows a file by its first bytes; a drawing, which may begin with anything, also by its name.</summary>
    [Names("gpzAcceptResource gpaAcceptBytes")]
    public void gpzAcceptResource(ByteArray? bytes, string name)
    {
        ReadOnlySpan<byte> file = bytes == null ? [] : bytes.Content;
        if (bytes == null) Refuse(Unreadable);
        else if (file is [0xFF, 0xD8, 0xFF, ..]) Convert(name, "JPEG", () => ReadJpeg(bytes));
        else if (file.StartsWith("8BPS"u8)) Convert(name, "PSD", () => PsdReader.Read(bytes.Content));
        else if (file.StartsWith(PngReader.SignatureBytes[..4])) gpaAcceptPNG(bytes, name);
        else if (name.EndsWith(".svg", StringComparison.OrdinalIgnoreCase) || file.StartsWith("<svg"u8) || file.StartsWith("<?xm"u8))
            Convert(name, "SVG", () => SvgReader.Read(bytes.Content));
        else Refuse("Выберите PNG, PSD или SVG");
    }

    static BitmapData ReadJpeg(ByteArray file) =>
        BitmapData.Of(Platform.Current.DecodeImage(file.ToBytes()) ?? throw Throw.Error("Не удалось прочитать JPEG."));

    // however a file fails, the import must end, or no other could begin
    void Convert(string name, string format, Func<BitmapData> read)
    {
        try
        {
            var bitmap = read();
            var png = PNGEncoder.encode(bitmap);
            bitmap.dispose();
            gpaAcceptPNG(png, name, format);
        }
        catch (AsThrow refusal)
        {
            Refuse(refusal.Value["message"].ToString());
        }
        catch (OutOfMemoryException)
        {
            Refuse(NoMemory);
        }
        catch (Exception failure)
        {
            Stage.Report(failure, $"reading a {format} file");
            Refuse("Не удалось подготовить ресурс: " + failure.Message);
        }
    }

    // ---- keeping ----

    /// <param name="format">What the file was before it became a PNG.</param>
    public void gpaAcceptPNG(ByteArray? png, string name, string format = "PNG")
    {
        if (png == null || !PngReader.Signature(png.Content))
        {
            Refuse(png == null ? Unreadable : "Это не PNG-файл");
            return;
        }

        int width = PngReader.Int32At(png.Content, 16), height = PngReader.Int32At(png.Content, 20);
        if (!library.gpaSizeOK((uint)width, (uint)height))
        {
            Refuse("Картинка не поместится в память игры: уменьшите её");
            return;
        }

        gpaPending ??= Here();
        gpaDecode(library.NewAsset(gpaPending.Category, name, format, width, height, png), fresh: true);
    }

    /// <param name="fresh">It is the picture of the running import, which ends with it. No other picture's failure ends that.</param>
    public void gpaDecode(PictureAsset asset, bool fresh)
    {
        if (!fresh)
        {
            library.Decoded.gpaImage(asset.Id);
            return;
        }

        var place = gpaPending ??= Here();
        library.Decoded.Decode(asset, Keep, Discard);

        void Keep()
        {
            gpaPending = null;
            library.Add(asset);
            Host.Actions.Imported(asset, place);
        }

        void Discard(string reason)
        {
            library.Files.gpaDeleteBytes(asset.Id);
            Refuse(reason);
        }
    }

    void Cancel(string reason)
    {
        gpaFile = null;
        gpaPending = null;
        library.Status.gpaSay(reason);
    }

    /// <summary>The library page opens, since its status line tells why.</summary>
    void Refuse(string reason)
    {
        Cancel(reason);
        if (Host.Place.IsOpen) Host.Panel.gpaShow(PanelPage.Library);
    }
}

/// <summary>The place for which an import was begun: its picture goes there, wherever the player is by then.</summary>
sealed class PendingImport(int category, string context, int attach) : AsObject
{
    public int Category => category;
    public string Context => context;
    public int Attach => attach;
}
