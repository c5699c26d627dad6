namespace Plumiver.Game;

/// <summary>
/// The pixels of the library's pictures. Each is read in the background when it is first asked for, and no larger than can be seen:
/// all that show together share one budget, however many they are and whatever files the player has.
/// </summary>
sealed class DecodedPictures(PictureLibrary library)
{
    /// <summary>A picture that shows nowhere stays for so long, since it may be on its way to a place.</summary>
    const int RestingSteps = 24;

    const string Damaged = "Повреждённый PNG: импорт не выполнен";

    /// <summary>A background always fills the screen, a figure's part never does; in a crowd all others are smaller.</summary>
    const int LargestScene = 4096, SmallestBackground = 2048, LargestPart = 2048, Smallest = 256;

    /// <summary>Thumbnails that are kept, some pages of a picker.</summary>
    const int MostThumbnails = 120;

    /// <summary>By picture: its bitmap, whether it is on its way, whether it failed, and when it was asked for last.</summary>
    [Names("gpaCache")] public readonly Dictionary Cache = new();
    [Names("gpaLoading")] public readonly AsPlain Loading = new();
    [Names("gpaBroken")] public readonly AsPlain Broken = new();
    [Names("gpaUse")] public readonly AsPlain LastUse = new();

    /// <summary>For cells, which must not keep large pictures: those that show nowhere else.</summary>
    readonly OrderedDictionary<string, PictureBitmap?> thumbnails = [];

    // the game itself needs a processor too
    readonly SemaphoreSlim readers = new(Math.Max(1, Environment.ProcessorCount / 2));

    /// <summary>Counts the steps.</summary>
    [Names("gpaClock")] public int Clock;

    /// <summary>Grows whenever there is a bitmap to draw in place of none or of an earlier one.</summary>
    public int Revision { get; private set; }

    /// <summary>A picture has arrived that the library page may be waiting for.</summary>
    [Names("gpaLibraryDirty")] public bool HasNews;

    /// <summary>Bytes of pixels that pictures may take together, with their recoloured copies.</summary>
    public long Budget { get; set; } = 128 << 20;

    /// <summary>The picture as it was imported. Null while it is on its way, so whoever draws it asks again in the next step.</summary>
    [Names("gpaImage")]
    public PictureBitmap? Image(string id)
    {
        LastUse[id] = Clock;
        if (Cache[id].Is(out PictureBitmap? decoded)) return decoded;
        if (Loading[id].Truth || IsBroken(id) || library.Find(id) is not { } asset) return null;

        Decode(asset);
        return null;
    }

    /// <summary>A small copy of a picture for a cell; null while it is on its way.</summary>
    public PictureBitmap? ThumbnailOf(string id)
    {
        if (Cache[id].Is(out PictureBitmap? decoded)) return decoded.Thumbnail;
        if (thumbnails.TryGetValue(id, out var known)) return known;
        if (IsBroken(id) || library.Find(id) is not { } asset) return null;

        KeepThumbnail(id, null);
        Read(asset, PictureBitmap.ThumbnailSide, thumbnail =>
        {
            if (thumbnails.ContainsKey(id)) thumbnails[id] = thumbnail;
            HasNews = true;
        });
        return null;
    }

    void KeepThumbnail(string id, PictureBitmap? thumbnail)
    {
        while (thumbnails.Count >= MostThumbnails) thumbnails.RemoveAt(0);
        thumbnails[id] = thumbnail;
    }

    public bool IsBroken(string id) => Broken[id].Truth;

    public bool CanRead(string id) => !IsBroken(id) && library.Find(id) != null;

    /// <summary>Whether more may be read than shows: with their recoloured copies, pictures take less than the budget.</summary>
    public bool HasRoom => 2 * Cache.ValueList().Sum(BytesOf) <= Budget;

    /// <summary>Takes a bitmap that was decoded elsewhere, unless the picture has one already.</summary>
    public void Offer(string id, PictureBitmap decoded)
    {
        if (Cache.Has(id)) return;
        Broken.DeleteMember(id);
        Keep(id, decoded);
    }

    /// <summary>Reads a picture anew; until that is done, an earlier copy goes on.</summary>
    void Decode(PictureAsset asset)
    {
        string id = asset.Id;
        Loading[id] = true;
        Read(asset, SideFor(asset.Category), decoded =>
        {
            if (Loading.DeleteMember(id)) Keep(id, decoded);    // or it was deleted meanwhile
            HasNews = true;
        });
    }

    void Keep(string id, PictureBitmap decoded)
    {
        Cache[id] = decoded;
        Revision++;
        LastUse[id] = Clock;
        thumbnails.Remove(id);
        Trim();
    }

    /// <summary>A picture that can't be read is never tried again.</summary>
    void Read(PictureAsset asset, int longestSide, Action<PictureBitmap> done)
    {
        if (library.Files.Opener(asset) is not { } open)
        {
            Fail("Ошибка чтения PNG: " + asset.Name);
            return;
        }
        Stage.Current!.InBackground(() => ReadPng(open, longestSide), decoded =>
        {
            if (decoded != null) done(decoded);
            else Fail(Damaged);
        }, failure => Fail(failure is OutOfMemoryException ? PictureImport.NoMemory : Damaged), readers);

        void Fail(string reason)
        {
            Loading.DeleteMember(asset.Id);
            thumbnails.Remove(asset.Id);
            Broken[asset.Id] = true;
            library.Status.Say(reason);
        }
    }

    /// <summary>Null for a damaged file. For any thread.</summary>
    public static PictureBitmap? ReadPng(Func<Stream> open, int longestSide)
    {
        try
        {
            using var file = open();
            using var rows = PngRows.Open(file);
            return rows == null ? null : PictureBitmap.Read(rows, longestSide);
        }
        catch (Exception damaged) when (damaged is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public void Forget(string id)
    {
        Cache.DeleteMember(id);
        Loading.DeleteMember(id);
        LastUse.DeleteMember(id);
        thumbnails.Remove(id);
    }

    // ---- the budget ----

    /// <summary>The most pixels on a side with which pictures fit the budget together.</summary>
    public int SideFor(IReadOnlyCollection<PictureSize> pictures)
    {
        int side = LargestScene;
        while (side > Smallest && pictures.Sum(picture => BytesOf(picture, side)) > Budget) side -= side / 4;
        return Math.Max(side, Smallest);
    }

    /// <summary>How large a new picture may be, beside those that show now.</summary>
    public int SideFor(int category) => SideOf(category, SideNow());

    int SideNow() => SideFor([.. from placed in library.Shown
                                 let asset = library.Find(placed.Id)
                                 where asset != null
                                 select new PictureSize(asset.Value.Category, asset.Value.Width, asset.Value.Height)]);

    /// <summary>How large a picture of a category may be where others may have that side.</summary>
    public static int SideOf(int category, int side) =>
        category == PictureCategory.Background.Number ? Math.Max(side, SmallestBackground)
        : Math.Min(side, PictureCategory.Of(category) is { IsScene: true } ? LargestScene : LargestPart);

    // each placement may need a copy in other colours
    static long BytesOf(PictureSize picture, int side)
    {
        var (width, height) = Reduction.SizeWithin(Math.Max(1, picture.Width), Math.Max(1, picture.Height), SideOf(picture.Category, side));
        return 2 * 4L * width * height;
    }

    /// <summary>
    /// Lets go of pictures that show nowhere and were not asked for lately, the oldest first, until the budget holds; those that show
    /// are read again when their size no longer suits their number.
    /// </summary>
    [Names("gpaTrimCache")]
    public void Trim()
    {
        var decoded = Cache.ValueList();
        if (decoded.Count == 0) return;

        var shown = library.Shown.Select(placement => placement.Id).ToHashSet();
        long size = decoded.Sum(BytesOf);
        int side = SideNow();
        foreach (string id in Cache.MemberKeys())
        {
            if (!shown.Contains(id))
            {
                if (size <= Budget || Clock - LastUse[id].Int <= RestingSteps) continue;
                size -= BytesOf(Cache[id]);
                KeepThumbnail(id, Cache[id].As<PictureBitmap>()!.Thumbnail);
                Cache.DeleteMember(id);
                library.ForgetTints(id);
            }
            else if (!Loading[id].Truth && !IsBroken(id) && library.Find(id) is { } asset && !Suits(Cache[id].As<PictureBitmap>()!, SideOf(asset.Category, side)))
                Decode(asset);
        }
    }

    // a picture is not read again for a small difference
    static bool Suits(PictureBitmap decoded, int side)
    {
        int present = Math.Max(decoded.W, decoded.H), wanted = Math.Min(side, Math.Max(decoded.FullWidth, decoded.FullHeight));
        return present <= wanted * 3 / 2 && present >= wanted * 2 / 3;
    }

    static long BytesOf(Value decoded) => 4L * decoded.As<BitmapData>()!.Px.Length;
}

/// <summary>What a picture is for, and the pixels of its file.</summary>
readonly record struct PictureSize(int Category, int Width, int Height);
