namespace Plumiver.Game;

/// <summary>The pixels of the library's pictures. Each is decoded in the background when it is first asked for.</summary>
sealed class DecodedPictures(PictureLibrary library)
{
    const int RestingSteps = 300;

    /// <summary>By picture: its bitmap, whether it is on its way, whether it failed, and when it was asked for last.</summary>
    public readonly Dictionary gpaCache = new();
    public readonly AsPlain gpaLoading = new(), gpaBroken = new(), gpaUse = new();

    /// <summary>By picture, the bounds of what isn't transparent in it.</summary>
    public readonly AsPlain gfiPainted = new();

    /// <summary>Counts the steps.</summary>
    public int gpaClock;

    /// <summary>A picture has arrived that the library page may be waiting for.</summary>
    public bool gpaLibraryDirty;

    /// <summary>Bytes of pixels beyond which pictures that show nowhere are let go.</summary>
    public long Budget { get; set; } = 512 << 20;

    /// <summary>The picture as it was imported. Null while it is on its way, so whoever draws it asks again in the next step.</summary>
    public BitmapData? gpaImage(string id)
    {
        gpaUse[id] = gpaClock;
        if (gpaCache[id].Is(out BitmapData? decoded)) return decoded;
        if (gpaLoading[id].Truth || IsBroken(id) || library.gpaAsset(id) is not { } asset) return null;

        Decode(asset, done: () => gpaLibraryDirty = true, failed: library.Status.gpaSay);
        return null;
    }

    public bool IsBroken(string id) => gpaBroken[id].Truth;

    /// <summary>Takes a bitmap that was decoded elsewhere. False when the picture has one already.</summary>
    public bool Offer(string id, BitmapData decoded)
    {
        if (gpaCache.Has(id)) return false;
        gpaCache[id] = decoded;
        gpaBroken.DeleteMember(id);
        return true;
    }

    /// <summary>Starts decoding. A picture that fails is never tried again.</summary>
    /// <param name="failed">Gets the reason, in words for the player.</param>
    public void Decode(PictureAsset asset, Action done, Action<string> failed)
    {
        string id = asset.Id;
        if (gpaLoading[id].Truth) return;
        if (library.Files.gpaBytes(asset) is not { } png)
        {
            Fail("Ошибка чтения PNG: " + asset.Name);
            return;
        }

        gpaLoading[id] = true;
        var loader = new Loader();
        loader.contentLoaderInfo.Listen(Event.COMPLETE, _ => Arrive((loader.content as Bitmap)?.bitmapData));
        loader.contentLoaderInfo.Listen(IOErrorEvent.IO_ERROR, _ =>
            Fail(loader.RanOutOfMemory ? PictureImport.NoMemory : "Повреждённый PNG: импорт не выполнен"));
        loader.loadBytes(png);

        void Arrive(BitmapData? decoded)
        {
            if (decoded == null) Fail("PNG не удалось декодировать");
            else if (gpaLoading.DeleteMember(id))    // or it was deleted meanwhile
            {
                gpaCache[id] = decoded;
                done();
            }
        }

        void Fail(string reason)
        {
            gpaLoading.DeleteMember(id);
            gpaBroken[id] = true;
            failed(reason);
        }
    }

    public void Forget(string id)
    {
        gpaCache.DeleteMember(id);
        gpaLoading.DeleteMember(id);
        gpaUse.DeleteMember(id);
    }

    /// <summary>Above the budget, lets go of pictures that are placed nowhere and were not asked for lately, the oldest first.</summary>
    public void gpaTrimCache()
    {
        long size = 0;
        foreach (var (_, decoded) in gpaCache.Entries) size += BytesOf(decoded);
        if (size > Budget) LetGo(size);
    }

    void LetGo(long size)
    {
        var placed = library.Placements.Select(placement => placement.Id).ToHashSet();
        foreach (string id in gpaCache.MemberKeys())
        {
            if (size <= Budget) return;
            if (placed.Contains(id) || gpaClock - gpaUse[id].Int <= RestingSteps) continue;
            size -= BytesOf(gpaCache[id]);
            gpaCache.DeleteMember(id);
        }
    }

    static long BytesOf(Value decoded) => 4L * decoded.As<BitmapData>()!.Px.Length;
}
