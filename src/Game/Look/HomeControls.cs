namespace Plumiver.Game;

/// <summary>What the home screen shows besides its own panels: the frame rate and the links, but nothing of gems and gifts.</summary>
sealed class HomeControls(CustomiseScreen screen, Overlays overlays, FrameRate frameRate, LinkBanner linkBanner) : Feature(screen)
{
    const int Closed = 1, Profile = 37, AllSlots = 2;

    DisplayObject? muted;

    /// <summary>Shows frame rate and links while nothing else wants the player's attention.</summary>
    public void gshTick()
    {
        overlays.ReleaseCoverUnderPoses();
        bool show = IsUndisturbed && game.custombox!.currentFrame == Closed;
        frameRate.gfpTick(show);
        linkBanner.ReleaseSocialBanner(show);
    }

    /// <summary>At home, with the box closed or on the profile, and nothing open above it.</summary>
    bool IsUndisturbed =>
        game.mapx == Map.Home && game.custombox is { currentFrame: Closed or Profile } box
        && !game.CleanView && game.numopen == View.Home && game.leftbar is not { currentFrame: AllSlots }
        && !IsOpen(game.myprogo) && !IsOpen(game.tutorialgo) && !IsOpen(game.bgscenego)
        && !IsOpen(game.studioban) && !IsOpen(game.claimsystem) && !IsOpen(box["infoopen"].As<MovieClip>())
        && !overlays.ReleaseEditorModalOpen() && game.FindStage()?.focus is not TextField;

    static bool IsOpen(MovieClip? panel) => panel is { visible: true, currentFrame: > Panel.Closed };

    /// <summary>Gems and gifts belong to games that this edition does without.</summary>
    public void gscHideHomeControls()
    {
        if (game.mapx != Map.Home)
        {
            ReleaseTopbarMuted(false);
            return;
        }
        ReleaseTopbarMuted(true);
        TakeAway(game.topbar);
        TakeAway(game.otherbts?["giftshow"].As<DisplayObject>());
        TakeAway(game.otherbts?["giftsbt"].As<DisplayObject>());
    }

    static void TakeAway(DisplayObject? o)
    {
        if (o == null) return;
        o.visible = false;
        if (o is InteractiveObject control) control.mouseEnabled = false;
        if (o is DisplayObjectContainer holder) holder.mouseChildren = false;
    }

    /// <summary>Makes the top bar transparent as well: other code shows it again. Elsewhere it gets its opacity back.</summary>
    void ReleaseTopbarMuted(bool mute)
    {
        if (mute && game.topbar == null) return;
        if (muted != null && (!mute || muted != game.topbar))
        {
            muted.alpha = 1;
            muted = null;
        }
        if (!mute) return;
        muted = game.topbar;
        muted!.alpha = 0;
    }
}
