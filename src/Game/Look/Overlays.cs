namespace Plumiver.Game;

/// <summary>What the features lay over the movie's screens: it waits for fades to end, and stays out of photos.</summary>
sealed class Overlays(CustomiseScreen screen, PressEffects pressEffects, TapBursts tapBursts, Func<LinkBanner> linkBanner,
    Func<DisplayObject?>[] fading, Func<DisplayObject?>[] hiddenInPhotos, Func<bool> isPosing, Func<OwnPictures> pictures) : Feature(screen)
{
    const int BodyTab = 7;
    const double WaitMs = 60, FadeMs = 260;

    // buttons that are placed anew may have lost what their screen told them to do
    static readonly (string Button, string Handler)[] boxButtons = [("closebt", nameof(HomeBars.closebtx)), ("studiobt", nameof(HomeBars.studiobta))];
    static readonly string[] propButtons =
        [.. Names.Expand("{close,godown,pets,props,special,extra,right,left,remove,removeall,flip}bt"), .. Names.Expand("propbt{1..16}")];

    readonly List<DisplayObject> covered = [];

    /// <summary>The screen that showed last, and when it came or the last fade ended.</summary>
    [Names("g3pFadeMap")] public int FadedScreen = -1;
    [Names("g3pFadeEnd")] public double FadeEnd;

    /// <summary>How far the overlays have faded in: those that come later begin there.</summary>
    [Names("g3pFadeF")] public double Opacity = 1;

    /// <summary>Whether one of the movie's fades runs.</summary>
    [Names("g3pFading")]
    public bool IsFading() =>
        Runs(game.fademe) || Runs(game.fadeout)
        || Runs(game.fadex) && game.fadex is { currentFrame: >= FadeFrame.NewScreen, isPlaying: true };

    static bool Runs(MovieClip? fade) =>
        fade is { visible: true, totalFrames: > FadeFrame.Start, currentFrame: >= FadeFrame.Start } && fade.currentFrame < fade.totalFrames;

    /// <summary>Hides the overlays while the screen changes, and fades them in after it.</summary>
    [Names("g3pFadeOverlays")]
    public void Fade()
    {
        double now = Math.Floor(Platform.Current.Milliseconds);
        if (game.mapx != FadedScreen || IsFading())
        {
            FadedScreen = game.mapx.Int;
            FadeEnd = now;

            // nothing that was pressed matters on another screen
            pressEffects.Stop();
            tapBursts.Bursts.length = 0;
        }
        Opacity = Math.Clamp((now - FadeEnd - WaitMs) / FadeMs, 0, 1);
        foreach (var find in fading)
            if (find() is { } overlay) overlay.alpha = Opacity;
    }

    /// <summary>Runs before the home screen takes a photo of itself.</summary>
    [Names("gchExportNativePNGGuard")]
    public void HideForPhoto(MouseEvent press)
    {
        if (game.otherbts?.Clip("savebt").contains(press.target as DisplayObject) != true) return;

        foreach (var find in hiddenInPhotos)
            if (find() is { } overlay) overlay.visible = false;
        linkBanner().Hide();
        pressEffects.Stop();

        // pictures that the player has put before the background
        pictures().Scene.HideBackground();
    }

    /// <summary>Gives the buttons of the open tab their listeners back, if they have none.</summary>
    [Names("g3pRewire")]
    public void RepairTab()
    {
        if (game.mapx != Map.Home || game.custombox is not { } box) return;
        foreach (var (button, handler) in boxButtons) Repair(box[button], game, handler);
    }

    /// <summary>The same for the studio's picker of props, which then shows its page anew.</summary>
    [Names("g3pRewireProps")]
    public void RepairProps()
    {
        if (game.propsgo is not PropsPicker { currentFrame: > Panel.Closed } props) return;

        bool repaired = false;
        foreach (string button in propButtons) repaired |= Repair(props[button], props, button + "x");
        if (props.scalea is { } size)
            foreach (string button in (ReadOnlySpan<string>)["plusbt", "minusbt"]) repaired |= Repair(size[button], props, button + "x");
        if (!repaired || props.already == Flag.No) return;

        props.already = Flag.No;
        props.enablebts = 1;
        Stage.Guard(props.proploop, nameof(props.proploop));
    }

    static bool Repair(Value target, AsObject owner, string handler)
    {
        if (!target.Is(out DisplayObject? button) || button.hasEventListener("mouseDown") || !owner[handler].Is(out AsFunc? listener)) return false;
        button.addEventListener(MouseEvent.MOUSE_DOWN, listener);
        return true;
    }

    /// <summary>Hides what lies under the open pose picker, which is smaller than its page.</summary>
    public void CoverUnderPoses()
    {
        var box = game.custombox;
        var poses = box?.posesgo;
        if (game.mapx == Map.Home && box is { visible: true, currentFrame: BodyTab }
            && poses is { visible: true, currentFrame: > Panel.Closed })
        {
            for (int i = 0; i < box.getChildIndex(poses); i++)
            {
                var below = box.getChildAt(i);
                if (!below.visible || below.alpha < PanelSkins.Unseen && below is not InteractiveObject) continue;
                below.visible = false;
                covered.Add(below);
            }
            return;
        }
        foreach (var below in covered)
            if (below.Parent == box) below.visible = true;
        covered.Clear();
    }

    /// <summary>Whether one of the editors has the player's attention.</summary>
    public bool IsEditorOpen() =>
        game.numshow is { visible: true, currentFrame: > Panel.Closed } || game.numopen == View.Codes
        || pictures().Window.IsOpen || isPosing();
}
