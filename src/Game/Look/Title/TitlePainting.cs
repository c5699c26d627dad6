namespace Plumiver.Game;

/// <summary>
/// Paints the title: a sky over the movie's foreground, the game's name and the button to begin over its clips. Below the
/// pictures the movie's own title goes on as before, and shows when one of them is missing.
/// </summary>
sealed class TitlePainting(CustomiseScreen screen, Assets assets, TitleCharacter character) : Feature(screen)
{
    const double LowestBottom = 496;

    [Names("gtsLogo")] public PaintedClip? Logo;
    [Names("gtsStart")] public PaintedClip? StartButton;
    [Names("gtsOriginalForeground")] public PaintedShape? Foreground;

    /// <summary>What is hidden until the pictures are there.</summary>
    [Names("gtsHiddenWait")] public AsArray HiddenUntilReady = [];

    [Exposed] public TitleGlow Glow => field ??= new(screen, this);
    [Exposed] public Galaxy Galaxy => field ??= new(screen, this, assets);
    public TitleCover Cover => field ??= new(screen, this, assets);

    /// <summary>Whether the player sees the pictures.</summary>
    internal bool IsPainted => Logo is { painted: true } && StartButton is { painted: true };

    // nothing of the movie's own title may show before it is painted over: that can't wait for the end of the step
    [Names("gtsExitFrame")]
    public void LeaveFrame(Event e)
    {
        if (!IsPainted && game.mapx == Map.Title && game.titlebg != null) Tick();
    }

    [Names("gtsTick")]
    public void Tick()
    {
        if (game.mapx != Map.Title || game.titlebg == null)
        {
            if (Logo != null || StartButton != null || Foreground != null || character.IsAtWork) Clear();
            return;
        }
        character.ShowFirstSlot();
        character.WatchLeaving();

        if (Logo?.old.Parent != game) Logo = Note(FindClip(logo: true));
        if (StartButton?.old.Parent != game) StartButton = Note(FindClip(logo: false));

        BitmapData? sky = assets.Picture("galaxy_base.png"), name = assets.Picture("plumiver_logo.png"),
            start = assets.Picture("plumiver_start.png");

        bool complete = sky != null && name != null && start != null && BetaSign != null && BlurInBackground(sky);
        if (complete && Logo != null && StartButton != null)
        {
            ShowHidden();
            if (!PaintForeground(sky!)) return;
            PaintClip(Logo, name!, logo: true);
            PaintClip(StartButton, start!, logo: false);
            character.Move();
            Glow.Draw();
            Galaxy.Tick();
        }
        else if (Cover.IsWaiting && HandedOver.PicturesPending > 0) HideForNow();
        else ShowHidden();
    }

    /// <summary>Gives the movie back all that the title took, but for the shape of the foreground.</summary>
    [Names("gtsClear")]
    public void Clear()
    {
        Galaxy.Clear();
        character.Leave();
        Glow.Remove();
        ShowHidden();
        Foreground = null;
        foreach (var state in (PaintedClip?[])[Logo, StartButton])
        {
            if (state?.old is not MovieClip { Parent: not null } clip) continue;
            clip.graphics.clear();
            for (int i = 0; i < clip.numChildren; i++) clip.getChildAt(i).visible = true;
        }
        Logo = StartButton = null;
    }

    // ---- waiting for the pictures --------------------------------------------------------------------------------

    void HideForNow()
    {
        Hide(game.titlebg);
        Hide(game.@char);
        Hide(game.circleb);
        Hide(Logo?.old);
        Hide(StartButton?.old);
        for (int i = 0; i < game.numChildren; i++) Hide(game.getChildAt(i) as Shape);

        void Hide(DisplayObject? o)
        {
            if (o is not { visible: true }) return;
            o.visible = false;
            HiddenUntilReady.push(o);
        }
    }

    [Names("gtsUnhideWait")]
    public void ShowHidden()
    {
        if (HiddenUntilReady.length == 0) return;
        foreach (Value hidden in HiddenUntilReady) hidden.As<DisplayObject>()!.visible = true;
        HiddenUntilReady = [];
    }

    // ---- finding what to paint over --------------------------------------------------------------------------------

    /// <summary>The clip of the game's name or of the button to begin.</summary>
    [Names("gtsFind")]
    public DisplayObject? FindClip(bool logo) => game.getChildByName(logo ? OwnNames.TitleLogo : OwnNames.TitleStart);

    PaintedClip? Note(DisplayObject? found) => found == null ? null : new(found, found.getBounds(game));

    // ---- painting ------------------------------------------------------------------------------------------------

    /// <summary>Paints the sky, and around it its mirrored likeness, for windows that show more than the stage.</summary>
    [Names("gtsPaintForeground")]
    public bool PaintForeground(BitmapData sky)
    {
        if (Foreground?.node.Parent != game) Foreground = game.getChildByName(OwnNames.TitleSky) is Shape found ? new(found) : null;
        if (Foreground is not { node: var shape } state) return false;
        shape.visible = true;
        if (state.painted) return true;

        var inverse = RootMatrix(shape);
        inverse.invert();
        var g = shape.graphics;
        g.clear();

        var middle = Assets.OverStage(sky);
        double s = middle.a, left = middle.tx, top = middle.ty, w = s * sky.width, h = s * sky.height;
        var beyond = Extend(sky);
        for (int i = -1; i <= 1; i++)
            for (int j = -1; j <= 1; j++)
            {
                if (i == 0 && j == 0) continue;
                var place = new Matrix(i == 0 ? s : -s, 0, 0, j == 0 ? s : -s, i == 1 ? left + 2 * w : left, j == 1 ? top + 2 * h : top);
                Fill(g, beyond, place, new(left + w * i, top + h * j, w, h), inverse);
            }
        Fill(g, sky, middle, new(left, top, w, h), inverse);
        return state.painted = true;
    }

    /// <summary>The sky blurred and a little darker, its hole closed with the colours around it.</summary>
    [Names("gtsExtension")]
    public BitmapData Extend(BitmapData sky)
    {
        if (HandedOver.TitleSky is { } known) return known;

        var extension = WithoutHole(sky);
        Blur(extension.Pixels);
        return HandedOver.TitleSky = Darkened(extension);
    }

    /// <summary>
    /// Whether the blurred sky is there. The first time it is made on another thread: it takes as long as several frames of the film
    /// that plays over the title.
    /// </summary>
    bool BlurInBackground(BitmapData sky)
    {
        var shared = HandedOver;
        if (shared.TitleSky != null) return true;
        if (shared.SkyIsBlurring) return false;

        shared.SkyIsBlurring = true;
        shared.PicturesPending++;
        var extension = WithoutHole(sky);
        var pixels = extension.Pixels;
        Stage.Current!.InBackground(() => Blur(pixels), _ => Answer(Darkened(extension)), _ => Answer(null));
        return false;

        void Answer(BitmapData? blurred)
        {
            shared.PicturesPending--;
            shared.TitleSky = blurred;
        }
    }

    static DecodedImage Blur(DecodedImage image)
    {
        FilterPixels.Apply(image.Argb, image.Width, image.Height, new BlurFilter(28, 28, 2), scale: 1);
        return image;
    }

    static BitmapData Darkened(BitmapData extension)
    {
        // a blur leaves the edges half clear
        extension.colorTransform(extension.rect, new(0.9, 0.9, 0.92, 1, 0, 0, 0, 255));
        return extension;
    }

    static BitmapData WithoutHole(BitmapData sky)
    {
        const int Samples = 32;
        int width = sky.width, height = sky.height;

        // a circle round the hole, whatever the picture's size
        int x = width * 230 / 1700, y = height * 550 / 1000, r = width * 214 / 1700 + 24;
        uint red = 0, green = 0, blue = 0;
        for (int i = 0; i < Samples; i++)
        {
            var (sin, cos) = Math.SinCos(i * 0.2);
            uint colour = sky.getPixel(Math.Clamp((int)(cos * r + x), 0, width - 1), Math.Clamp((int)(sin * r + y), 0, height - 1));
            red += colour >> 16;
            green += colour >> 8 & 255;
            blue += colour & 255;
        }

        var extension = new BitmapData(width, height, false, 0xFF000000 | red / Samples << 16 | green / Samples << 8 | blue / Samples);
        extension.draw(sky);
        return extension;
    }

    /// <summary>Paints a picture over a clip, as wide as the clip was.</summary>
    [Names("gtsPaintClip")]
    public void PaintClip(PaintedClip state, BitmapData picture, bool logo)
    {
        if (state.old is not MovieClip clip || clip.Parent != game) return;
        for (int i = 0; i < clip.numChildren; i++)
            if (clip.getChildAt(i) is { OwnName: not TitleGlow.LayerName } child) child.visible = false;
        if (state.painted) return;

        var box = state.box;
        double s = box.width / picture.width, h = s * picture.height;
        double top = logo ? box.y : Math.Min(box.y + (box.height - h) / 2, LowestBottom - h);
        var inverse = RootMatrix(clip);
        inverse.invert();
        clip.graphics.clear();
        Fill(clip.graphics, picture, new(s, 0, 0, s, box.x, top), new(box.x, top, box.width, h), inverse);
        if (logo && BetaSign is [var badge]) PaintBetaSign(clip.graphics, inverse, badge);
        state.painted = true;
    }

    // the badge is only a part of its picture
    BitmapData[]? BetaSign => assets.Details("beta_badge.png", new Rectangle(159, 406, 2494, 944));

    void PaintBetaSign(Graphics g, Matrix inverse, BitmapData badge)
    {
        const double Left = 212, Top = 170, Width = 135;
        double scale = Width / badge.width;
        Fill(g, badge, new(scale, 0, 0, scale, Left, Top), new(Left, Top, Width, badge.height * scale), inverse);
    }

    /// <summary>Fills a rectangle of the main timeline with a picture.</summary>
    /// <param name="toRoot">Places the picture on the main timeline.</param>
    /// <param name="toDrawing">From the main timeline to the drawing.</param>
    [Names("gtsFill")]
    public void Fill(Graphics g, BitmapData picture, Matrix toRoot, Rectangle area, Matrix toDrawing)
    {
        var place = toRoot.clone();
        place.concat(toDrawing);
        g.lineStyle();
        g.beginBitmapFill(picture, place, false, true);
        Corner(area.x, area.y, g.moveTo);
        Corner(area.right, area.y, g.lineTo);
        Corner(area.right, area.bottom, g.lineTo);
        Corner(area.x, area.bottom, g.lineTo);
        Corner(area.x, area.y, g.lineTo);
        g.endFill();

        void Corner(double x, double y, Action<double, double> go)
        {
            var p = toDrawing.transformPoint(new(x, y));
            go(p.x, p.y);
        }
    }

    /// <summary>From an object's coordinates to those of the main timeline.</summary>
    [Names("gtsRootMatrix")] public Matrix RootMatrix(DisplayObject o) => game.MatrixOf(o);
}
