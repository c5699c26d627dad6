namespace Plumiver.Game;

/// <summary>The buttons of the home screen's bars: its tools, and the tabs of the customisation box.</summary>
sealed class HomeBars(MainTimeline game) : Controller(game)
{
    public void Listen()
    {
        OnPresses(game.otherbts, ("bgbt", nameof(bgbtxz)), ("slotsbt", nameof(slotsbtx)), ("giftsbt", nameof(giftbtxd)),
            ("numbt", nameof(numbtx)), ("zoombt", nameof(zoombtx)), ("visiblebt", nameof(visiblebtx)));
        OnPresses(game.rightbar, ("presetbtt", nameof(presetbttx)), ("bodybt", nameof(bodybtx)), ("hairbt", nameof(hairbtx)),
            ("facebt", nameof(facebtx)), ("clothesbt", nameof(clothesbtx)), ("otherbt", nameof(otherbtx)),
            ("weaponbt", nameof(weaponbtx)), ("profilebt", nameof(profilebtx)));
        OnPresses(game.custombox, ("studiobt", nameof(studiobta)), ("closebt", nameof(closebtx)));
    }

    // ---- tools -------------------------------------------------------------------------------------------

    public void bgbtxz(MouseEvent press)
    {
        game.PlayClick();
        game.bgscenego.gotoAndStop(Panel.Open);
    }

    /// <summary>Shows all twenty characters.</summary>
    public void slotsbtx(MouseEvent press)
    {
        game.PlayClick();
        game.leftbar.gotoAndStop(Sidebar.LongFrame);
        game.leftamount = CharacterRecord.Slots;
        game.SlotList.leftbarupdate();
        game.numopen = View.AllSlots;
        game.Layout.customupdate();
    }

    public void giftbtxd(MouseEvent press)
    {
        game.PlayClick();
        game.claimsystem.gotoAndStop(Panel.Open);
    }

    /// <summary>Opens the sheet of the character's numbers, unless a pose is being edited: it would be lost.</summary>
    public void numbtx(MouseEvent press)
    {
        if (game.Features?.Poses is { Editor.IsOpen: true } poses)
        {
            poses.Status.Say("Сначала сохраните или закройте позу, затем откройте номера кнопкой #.");
            return;
        }

        game.PlayClick();
        game.numshow.gotoAndStop(Panel.Open);
        game.numopen = View.Codes;
        game.zoomin = Zoom.Whole;
        game.CleanView = false;
        game.Layout.customupdate();
    }

    public void zoombtx(MouseEvent press)
    {
        game.PlayClick();
        game.zoomin++;
        if (game.zoomin > Zoom.Face) game.zoomin = Zoom.Whole;
        game.Layout.customupdate();
    }

    /// <summary>Hides everything but the character.</summary>
    public void visiblebtx(MouseEvent press)
    {
        game.PlayClick();
        game.CleanView = true;
        game.Layout.customupdate();
        stage.quality = "high";
    }

    // ---- tabs --------------------------------------------------------------------------------------------

    public void presetbttx(MouseEvent press) => Open(Tab.Presets, Zoom.Whole);
    public void bodybtx(MouseEvent press) => Open(Tab.Body, Zoom.Whole);
    public void hairbtx(MouseEvent press) => Open(Tab.Hair, Zoom.Near);
    public void facebtx(MouseEvent press) => Open(Tab.Face, Zoom.Face);
    public void clothesbtx(MouseEvent press) => Open(Tab.Clothes, Zoom.Clothes);
    public void otherbtx(MouseEvent press) => Open(Tab.Other, Zoom.Near);
    public void weaponbtx(MouseEvent press) => Open(Tab.Weapon, Zoom.Near);
    public void profilebtx(MouseEvent press) => Open(Tab.Profile, Zoom.Whole);

    void Open(Tab tab, int zoom)
    {
        game.PlayClick();
        game.Layout.CloseColours();
        game.zoomin = zoom;
        game.custompage = (int)tab;

        // most tabs show the character standing still, and its pose again afterwards
        if (tab >= Tab.Hair) game.Figure.ForgetPose();
        game.updatechar();
        game.Layout.customupdate();
    }

    /// <summary>Closes the customisation box, which is when the characters are saved; a picture panel over a tab goes first.</summary>
    public void closebtx(MouseEvent press)
    {
        game.PlayClose();
        if (game.Features?.Pictures is { Place.IsFromRow: true } pictures)
        {
            pictures.Actions.Close();
            return;
        }

        game.custompage = (int)Tab.Closed;
        game.zoomin = Zoom.Whole;
        game.Layout.customupdate();
        game.SlotList.leftbarupdate();
        game.Figure.ForgetPose();
        game.updatechar();
        game.savechar();
    }

    /// <summary>Back to the studio, which selects the character again that it had sent here.</summary>
    public void studiobta(MouseEvent press)
    {
        game.PlayClick();
        game.gotodressup = StudioVisit.Returns;
        game.gotoAndStop("studio");
    }
}
