namespace Plumiver.Game;

/// <summary>
/// Records the frames of an animated figure as bitmaps, and shows those in its place. The game itself makes no film, since the
/// renderer keeps up with the figures; scripts can.
/// </summary>
sealed class FilmCache(CustomiseScreen screen, PictureLibrary pictures) : Feature(screen)
{
    const int MostBytes = 640 << 20, MostFrames = 400, LeastScratch = 1024;

    /// <summary>What is recorded of a figure: in its own units, and in pixels a side.</summary>
    const int FarthestUnit = -1000, MostUnits = 2000, MostPixels = 4000;

    /// <summary>A clip that is found on the same frame so often stands still.</summary>
    const int LongestHold = 6;

    /// <summary>All that a film of a character depends on.</summary>
    Family[] Appearance =>
    [
        game.stance, game.gender, game.sceneflip, game.sceneemote, game.scenechat, game.scenebubble, game.scenebubblecolor, game.scenetextcolor,
        game.scenehidechat, game.namex, game.showweaponOf, game.eyes, game.eyewink, game.eyecam, game.eyehigh, game.mouth, game.eyebrows, game.blush,
        game.pupil, game.hat, game.other, game.scarf, game.cape, game.wings, game.tail, game.weapon, game.backweapon, game.shield, game.shirt,
        game.sleeves, game.pants, game.belt, game.gloves, game.shoes, game.glasses, game.accessory, game.rearhair, game.fronthair, game.backhair,
        game.ponytail, game.ahoge,
    ];

    /// <summary>By the clip that holds the figure.</summary>
    [Names("gflFilms")] public Dictionary? Films = new(true);
    [Names("gflBytes")] public double Bytes;
    [Names("gflScratch")] public BitmapData? Scratch;

    /// <summary>The frames of the poses that were asked for.</summary>
    [Names("gflEnds")] public Value PoseRanges = new AsPlain();

    public bool Shows(DisplayObject holder) => Films?[holder].Object is { } film && new Film(film).Ready;

    [Names("gflSignature")]
    public string Signature(int slot) => string.Concat(Appearance.Select(field => $"{field[slot]}|"));

    /// <summary>Pixels a unit that look sharp in the window, in quarters from 1 to 2.</summary>
    [Names("gflPixelScale")]
    public double PixelScale(DisplayObject holder)
    {
        double zoom = game.FindStage() switch
        {
            null => 1,
            { displayState: "normal" } stage => Zoom(stage, stage.nativeWindow.width, stage.nativeWindow.height),
            var stage => Zoom(stage, stage.fullScreenWidth, stage.fullScreenHeight),
        };
        return Math.Clamp(Math.Ceiling(zoom * Math.Abs(holder.scaleX) * 4) / 4, 1, 2);

        static double Zoom(Stage stage, double width, double height) => Math.Min(width / stage.stageWidth, height / stage.stageHeight);
    }

    /// <summary>From a pose's label up to the next label that is not one of its own loops.</summary>
    [Names("gflPoseRange")]
    public Value PoseRange(MovieClip avatar, int pose)
    {
        string key = $"{Global.getQualifiedClassName(avatar)}#{pose}", name = $"pose{pose}";
        if (!PoseRanges[key].IsNothing) return PoseRanges[key];

        int start = Film.NoFrame, end = int.MaxValue;
        foreach (var label in avatar.currentLabels.Select(label => label.As<FrameLabel>()!))
        {
            if (label.name == name) start = label.frame;
            else if (start >= 0 && label.frame > start && !label.name.StartsWith(name + "loop")) end = Math.Min(end, label.frame - 1);
        }
        Rt.Set(PoseRanges, key, new AsPlain { ["start"] = start, ["end"] = end });
        return PoseRanges[key];
    }

    /// <summary>Whether the character's own pictures are all decoded or known to be broken; asking sets the others going.</summary>
    [Names("gflAssetsReady")]
    public bool ArePicturesReady(int slot)
    {
        string prefix = PictureKeys.SlotPrefix(slot);
        return pictures.MapOf(prefix).MemberKeys().Where(key => key.StartsWith(prefix, StringComparison.Ordinal))
            .All(key => pictures.At(key) is not { Id: var id } || pictures.Decoded.Image(id) != null || pictures.Decoded.IsBroken(id));
    }

    /// <summary>To be called for each frame that the figure shows, until the film is ready.</summary>
    [Names("gflRecord")]
    public void Record(Film film, MovieClip avatar)
    {
        int frame = avatar.currentFrame;
        if (frame < film.Start || frame > film.End) return;

        if (film.Seen[$"{frame}"] is { IsNothing: false } place)
        {
            if (frame == film.Last && ++film.Hold < LongestHold) return;
            if (frame == film.Last || frame == film.Last + 1 || film.Last >= film.End - 1)
            {
                Finish(film, avatar, loop: place.Int);
                return;
            }

            // the clip was sent back before its end: what there is makes no loop
            Free(film);
        }

        var (bitmap, x, y) = Snapshot(avatar, film.Scale);
        if (Bytes + BytesOf(bitmap) > MostBytes || film.Frames.length >= MostFrames)
        {
            Free(film);
            film.Skip = true;
            return;
        }

        Bytes += BytesOf(bitmap);
        film.Seen[$"{frame}"] = film.Frames.length;
        film.Frames.push(new AsPlain { ["data"] = bitmap, ["x"] = x, ["y"] = y });
        film.Last = frame;
        film.Hold = 0;
    }

    static double BytesOf(BitmapData bitmap) => 4.0 * bitmap.W * bitmap.H;

    /// <summary>What the figure paints, and where that begins in its own coordinates.</summary>
    (BitmapData Bitmap, double X, double Y) Snapshot(MovieClip avatar, double scale)
    {
        var bounds = avatar.getBounds(avatar);
        double left = Math.Max(FarthestUnit, bounds.x), top = Math.Max(FarthestUnit, bounds.y);
        int width = Side(bounds.width), height = Side(bounds.height);
        if (Scratch == null || Scratch.W < width || Scratch.H < height)
        {
            Scratch?.dispose();
            Scratch = new(Math.Max(width, LeastScratch), Math.Max(height, LeastScratch), true, 0);
        }

        // all of it is cleared, or the rest of a larger frame would count as painted
        Scratch.fillRect(Scratch.rect, 0);
        Scratch.draw(avatar, new(scale, 0, 0, scale, 1 - scale * left, 1 - scale * top), clipRect: new(0, 0, width, height), smoothing: true);
        var painted = Scratch.PaintedArea;
        if (painted.isEmpty()) painted = new(0, 0, 1, 1);
        return (Scratch.Cropped(painted), left + (painted.x - 1) / scale, top + (painted.y - 1) / scale);

        // with a pixel to spare on either side
        int Side(double units) => Math.Min(MostPixels, (int)Math.Ceiling(scale * Math.Min(MostUnits, units)) + 2);
    }

    static void Finish(Film film, MovieClip avatar, int loop)
    {
        film.Loop = film.Index = loop;
        film.Ready = true;
        film.Holder = new() { name = "gflFilm", mouseEnabled = false, mouseChildren = false };
        film.Holder.addChild(film.Bitmap = new());
        avatar.parent.addChildAt(film.Holder, avatar.parent.getChildIndex(avatar) + 1);
        avatar.stop();
        avatar.visible = false;
    }

    /// <summary>Shows the next frame of a film that is ready.</summary>
    [Names("gflPlay")]
    public void Play(Film film, MovieClip avatar)
    {
        avatar.stop();
        var frame = film.Frames[film.Index];
        var shown = film.Bitmap!;
        shown.bitmapData = frame["data"].As<BitmapData>();
        shown.smoothing = true;
        shown.scaleX = shown.scaleY = 1 / film.Scale;
        shown.x = frame["x"].Number;
        shown.y = frame["y"].Number;
        film.Holder!.SetMatrixFromScript(avatar.LocalMatrix());
        film.Index = film.Index + 1 < film.Frames.length ? film.Index + 1 : film.Loop;
    }

    [Names("gflFree")]
    public void Free(Film film)
    {
        foreach (var frame in film.Frames)
            if (frame["data"].Is(out BitmapData? bitmap))
            {
                Bytes -= BytesOf(bitmap);
                bitmap.dispose();
            }
        film.Frames = [];
        film.Seen = new AsPlain();
        film.Last = Film.NoFrame;
    }

    /// <summary>Ends a film and gives the clip its place back.</summary>
    [Names("gflDrop")]
    public void Drop(Value holder, Film film)
    {
        Free(film);
        film.Holder?.Parent?.removeChild(film.Holder);
        if (film is { Ready: true, Avatar: { } avatar })
        {
            avatar.visible = true;
            if (film.Resume && avatar.FindStage() != null) avatar.play();
        }
        Films?.Remove(holder);
    }

    [Names("gflClear")]
    public void Clear()
    {
        foreach (var holder in Films?.KeyList() ?? []) Drop(holder, Films![holder]);
    }
}
