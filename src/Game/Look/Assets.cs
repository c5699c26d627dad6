namespace Plumiver.Game;

/// <summary>The picture files beside the game. Each is read once, whichever host asks first.</summary>
sealed class Assets(CustomiseScreen screen) : Feature(screen)
{
    /// <summary>More pixels than this no screen shows of a picture that is only a detail.</summary>
    const int LongestDetail = 1024;

    readonly HashSet<string> missing = [];

    /// <summary>A picture that this host asked for could not be read.</summary>
    [Names("gtsFailed")] public bool HasFailed;

    /// <summary>The picture of that file; null while it is on its way, and when there is none.</summary>
    [Names("gtsAsset")]
    public BitmapData? Picture(string file)
    {
        var shared = HandedOver;
        var known = shared.LoosePictures[file];
        if (!known.IsNothing) return known.As<BitmapData>();
        if (!shared.PicturesAsked[file].Truth && !missing.Contains(file)) Load(file);
        return null;
    }

    /// <summary>
    /// Details of a picture, no larger than a screen can show them; null while there are none. The picture itself is let go, being
    /// many times larger.
    /// </summary>
    public BitmapData[]? Details(string file, params Rectangle[] regions)
    {
        var details = HandedOver.Details;
        if (details.TryGetValue(file, out var known)) return known;
        if (Picture(file) is not { } picture) return null;

        Forget(file);
        return details[file] = Array.ConvertAll(regions, region => BitmapData.Of(picture.Cropped(region).Pixels.Within(LongestDetail)));
    }

    /// <summary>Lets go of a picture that has served. Whoever asks for it again has it read again.</summary>
    public void Forget(string file)
    {
        Rt.Set(HandedOver.LoosePictures, file, default);
        Rt.Set(HandedOver.PicturesAsked, file, 0);
    }

    void Load(string file)
    {
        var shared = HandedOver;
        Rt.Set(shared.PicturesAsked, file, 1);
        shared.PicturesPending++;
        var loader = new Loader();
        loader.contentLoaderInfo.addEventListener(Event.COMPLETE, new AsFunc(_ => Answer(loader.content)));
        loader.contentLoaderInfo.addEventListener(IOErrorEvent.IO_ERROR, new AsFunc(_ => Answer(null)));
        loader.load(new URLRequest(FolderOf(game.loaderInfo.url ?? "") + file));

        Value Answer(DisplayObject? content)
        {
            shared.PicturesPending--;
            if (content is Bitmap { bitmapData: { } bitmap }) Rt.Set(shared.LoosePictures, file, bitmap);
            else
            {
                // the next host may try again
                Rt.Set(shared.PicturesAsked, file, 0);
                missing.Add(file);
                HasFailed = true;
            }
            return default;
        }
    }

    // what follows a question mark is no path
    static string FolderOf(string url)
    {
        string path = url.Split('?')[0];
        return path[..(path.LastIndexOf('/') + 1)];
    }

    /// <summary>Places a picture so that it covers the stage, its middle in the stage's.</summary>
    internal static Matrix OverStage(BitmapData bitmap)
    {
        double scale = Math.Max(850.0 / bitmap.width, 500.0 / bitmap.height);
        return new(scale, 0, 0, scale, (850 - scale * bitmap.width) / 2, (500 - scale * bitmap.height) / 2);
    }

    /// <summary>Part of a picture, as large as fits in a box, in its middle.</summary>
    internal static Sprite Region(BitmapData bitmap, Rectangle source, double width, double height)
    {
        double scale = Math.Min(width / source.width, height / source.height);
        double w = scale * source.width, h = scale * source.height, x = (width - w) / 2, y = (height - h) / 2;
        var picture = new Sprite { mouseEnabled = false, mouseChildren = false };
        picture.graphics.beginBitmapFill(bitmap, new(scale, 0, 0, scale, x - scale * source.x, y - scale * source.y), false, true);
        picture.graphics.drawRect(x, y, w, h);
        picture.graphics.endFill();
        return picture;
    }
}
