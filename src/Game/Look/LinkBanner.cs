namespace Plumiver.Game;

/// <summary>
/// Two slides at the top of the home screen that lead to pages outside. They change by themselves, rest under the
/// pointer, and turn over when an end of the banner is pressed.
/// </summary>
sealed class LinkBanner(CustomiseScreen screen, Assets assets, Overlays overlays, PanelWindow picturePanel) : Feature(screen)
{
    const double BannerWidth = 276, BannerHeight = 76, ArrowWidth = 30, ArrowsShowWithin = 35;
    const double StayMs = 6000, FadeMs = 450;

    static readonly Rectangle[] regions = [new(59, 242, 1923, 531), new(70, 1302, 1922, 531)];

    readonly Sprite[] slides = new Sprite[regions.Length];
    Sprite? banner, left, right;
    int before;
    double countedFrom, lastStep;

    /// <summary>When the slides began to change; null while one rests.</summary>
    double? changingSince;
    bool wasVisible;

    static double Now => Platform.Current.Milliseconds;

    int Shown { get => HandedOver.BannerSlide; set => HandedOver.BannerSlide = value; }

    /// <summary>The slide and where it leads; null before there is a banner.</summary>
    internal (int Slide, string Url)? State => banner == null ? null : (Shown, Url);

    /// <summary>Where a press leads: to the page of the slide that is seen best.</summary>
    string Url => Links.OfBanner(changingSince is { } start && Now - start < FadeMs / 2 ? before : Shown);

    /// <summary>A step of the banner.</summary>
    internal void Tick(bool show)
    {
        if (!show || picturePanel.IsOpen
            || game.bgscenego is { currentFrame: > Panel.Closed } || game.propsgo is { currentFrame: > Panel.Closed })
        {
            Hide();
            return;
        }
        if (banner == null)
        {
            if (assets.Details("social_banners.png", regions) is not { } pictures) return;
            Build(pictures);
        }
        if (banner!.Parent != game) game.addChild(banner);

        double now = Now;
        banner.visible = true;
        banner.alpha = overlays.Opacity;
        if (!wasVisible)
        {
            countedFrom = lastStep = now;
            changingSince = null;
            wasVisible = true;
        }

        // who looks at a slide keeps it
        double x = banner.mouseX, y = banner.mouseY;
        bool inside = x is >= 0 and <= BannerWidth && y is >= 0 and <= BannerHeight;
        left!.visible = inside && x < ArrowsShowWithin;
        right!.visible = inside && x > BannerWidth - ArrowsShowWithin;
        if (inside) countedFrom += now - lastStep;
        lastStep = now;

        if (changingSince == null && now - countedFrom >= StayMs) SwitchSlide();
        ShowSlides(now);
    }

    void ShowSlides(double now)
    {
        double e = changingSince is { } start ? Math.Min(1, (now - start) / FadeMs) : 1;
        for (int i = 0; i < slides.Length; i++)
        {
            slides[i].alpha = i == Shown ? e * e * (3 - 2 * e) : 1;
            slides[i].visible = i == Shown || e < 1;
        }

        // the new one over the old one, and both below the arrows
        banner!.setChildIndex(slides[Shown], slides.Length - 1);
        if (e >= 1) changingSince = null;
    }

    internal void Hide()
    {
        if (banner != null) banner.visible = false;
        wasVisible = false;
    }

    /// <summary>Takes the banner off the stage, which would keep its whole host in memory.</summary>
    internal void Remove() => banner?.Parent?.removeChild(banner);

    void SwitchSlide()
    {
        before = Shown;
        Shown = (Shown + 1) % slides.Length;
        countedFrom = Now;
        changingSince = countedFrom;
    }

    void Build(BitmapData[] pictures)
    {
        banner = new() { name = "socialBanner", x = 287.5, y = 6, mouseChildren = false, buttonMode = true };
        for (int i = 0; i < slides.Length; i++) banner.addChild(slides[i] = Assets.Region(pictures[i], pictures[i].rect, BannerWidth, BannerHeight));
        banner.addChild(left = MakeArrow(right: false));
        banner.addChild(right = MakeArrow(right: true));
        banner.addEventListener(MouseEvent.CLICK, new AsFunc(args =>
        {
            args[0].As<Event>()!.stopImmediatePropagation();
            if (banner.mouseX is < ArrowWidth or > BannerWidth - ArrowWidth) SwitchSlide();
            else Platform.Current.OpenUrl(Url);
            return default;
        }));
    }

    static Sprite MakeArrow(bool right)
    {
        var arrow = new Sprite
        {
            name = right ? "bannerNext" : "bannerPrevious", x = right ? BannerWidth - ArrowWidth : 0, mouseEnabled = false, mouseChildren = false,
        };
        double foot = right ? 11 : 19, tip = right ? 20 : 10;
        var g = arrow.graphics;
        g.beginFill(0x3A1640, 0.4);
        g.drawRoundRect(0, 10, ArrowWidth, 56, 10);
        g.endFill();
        g.lineStyle(3, 0xFFFFFF, 0.8, true, "normal");
        g.moveTo(foot, 28);
        g.lineTo(tip, 38);
        g.lineTo(foot, 48);
        return arrow;
    }
}
