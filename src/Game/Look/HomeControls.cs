namespace Plumiver.Game;

/// <summary>What the home screen shows besides its own panels: the frame rate and the links, but nothing of gems and gifts.</summary>
sealed class HomeControls(CustomiseScreen screen, Overlays overlays, FrameRate frameRate, LinkBanner linkBanner, CodeEntry codeEntry)
    : Feature(screen)
{
    const int Closed = 1, Profile = 37, AllSlots = 2;

    DisplayObject? muted;

    /// <summary>Shows frame rate, links and the button for share codes while nothing else wants the player's attention.</summary>
    [Names("gshTick")]
    public void Tick()
    {
        bool suitable = IsSuitable, free = suitable && !IsModalOpen;
        codeEntry.Update(suitable, offered: free && game.custombox!.currentFrame == Profile, overlays.Opacity);
        overlays.CoverUnderPoses();

        bool show = free && game.custombox!.currentFrame == Closed && !codeEntry.DialogOpen;
        frameRate.Tick(show);
        linkBanner.Tick(show);
    }

    /// <summary>At home, with the box closed or on the profile.</summary>
    bool IsSuitable =>
        game.mapx == Map.Home && game.custombox is { currentFrame: Closed or Profile }
        && !game.CleanView && game.leftbar is not { currentFrame: AllSlots } && !Panel.IsOpen(game.myprogo) && !Panel.IsOpen(game.tutorialgo);

    bool IsModalOpen => game.numopen != View.Home
        || Panel.IsOpen(game.bgscenego) || Panel.IsOpen(game.studioban) || Panel.IsOpen(game.claimsystem)
        || Panel.IsOpen(game.custombox.infoopen) || Panel.IsOpen(game.custombox.relationgo) || Panel.IsOpen(game.custombox.typename)
        || overlays.IsEditorOpen() || game.FindStage()?.focus is TextField;

    /// <summary>Gems and gifts belong to games that this edition does without.</summary>
    [Names("gscHideHomeControls")]
    public void HideGemsAndGifts()
    {
        if (game.mapx != Map.Home)
        {
            MuteTopBar(false);
            return;
        }
        MuteTopBar(true);
        TakeAway(game.topbar);
        TakeAway(game.otherbts?.Clip("giftshow"));
        TakeAway(game.otherbts?.Clip("giftsbt"));
    }

    static void TakeAway(DisplayObject? o)
    {
        if (o == null) return;
        o.visible = false;
        if (o is InteractiveObject control) control.mouseEnabled = false;
        if (o is DisplayObjectContainer holder) holder.mouseChildren = false;
    }

    /// <summary>Makes the top bar transparent as well: other code shows it again. Elsewhere it gets its opacity back.</summary>
    void MuteTopBar(bool mute)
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
