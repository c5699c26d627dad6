namespace Plumiver.Game;

/// <summary>What the home screen shows besides its own panels: the frame rate and the links, but nothing of gems and gifts.</summary>
sealed class HomeControls(CustomiseScreen screen) : Feature(screen)
{
    const int Closed = 1, Profile = 37, AllSlots = 2;

    DisplayObject? muted;

    /// <summary>Shows frame rate and links while nothing else wants the player's attention.</summary>
    public void gshTick()
    {
        bool atHome = game.custombox is { currentFrame: Closed or Profile } && game.mapx == Map.Home && game.hideall == 1
            && game.leftbar is not { currentFrame: AllSlots }
            && game.myprogo is not { visible: true, currentFrame: > 1 } && game.tutorialgo is not { visible: true, currentFrame: > 1 };

        screen.overlays.ReleaseCoverUnderPoses();
        bool show = atHome && game.custombox!.currentFrame == Closed && !IsSomethingOpen();
        screen.frameRate.gfpTick(show);
        screen.linkBanner.ReleaseSocialBanner(show);
    }

    bool IsSomethingOpen() =>
        game.custombox!["infoopen"].As<MovieClip>() is { visible: true, currentFrame: > 1 }
        || game.bgscenego is { visible: true, currentFrame: > 1 }
        || game.studioban is { currentFrame: > 1 } || game.claimsystem is { currentFrame: > 1 }
        || screen.overlays.ReleaseEditorModalOpen() || game.numopen != View.Home || game.FindStage()?.focus is TextField;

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
