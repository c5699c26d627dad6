namespace Plumiver.Game;

/// <summary>The buttons of the home screen's bars: to other screens, tools, and tabs of the customisation box.</summary>
partial class MainTimeline
{
    // ---- to other screens --------------------------------------------------------------------------------

    public void homebtx(MouseEvent press) => Leave("home", Map.Home);
    public void studiobtx(MouseEvent press) => LeaveUnlessBanned("studio");
    public void morlobtx(MouseEvent press) => Leave("morlosetup", Map.Prizes);
    public void lifebtx(MouseEvent press) => Leave("life");
    public void gamesbtx(MouseEvent press) => Leave("games", Map.Games);
    public void chatbtz(MouseEvent press) => Leave("optionspage", Map.Options);
    public void skitmakerbtaa(MouseEvent press) => LeaveUnlessBanned("gotomaker");

    /// <param name="label">The screen's frame.</param>
    /// <param name="idleOn">The screen on which the button does nothing.</param>
    void Leave(string label, int? idleOn = null)
    {
        if (idleOn is { } screen && mapx == screen) return;

        PlayClick();
        GoTo(label);
    }

    void LeaveUnlessBanned(string label)
    {
        PlayClick();
        if (o[Counter.StepsBanned] > 1) studioban.gotoAndStop(2);
        else GoTo(label);
    }

    void GoTo(string label)
    {
        int here = currentFrame;
        if (mapx == Map.Home) Rig.gotoAndStop(1);
        gotoAndStop(label);
        if (mapx != Map.Home || currentFrame != here) return;

        // a screen that this edition does without leads home again: the figure needs its pose back
        oldpose1 = 0;
        updatechar();
    }

    // ---- tools -------------------------------------------------------------------------------------------

    public void bgbtxz(MouseEvent press)
    {
        PlayClick();
        bgscenego.gotoAndStop(2);
    }

    /// <summary>Shows all twenty characters.</summary>
    public void slotsbtx(MouseEvent press)
    {
        PlayClick();
        leftbar.gotoAndStop(2);
        leftamount = CharacterRecord.Slots;
        leftbarupdate();
        numopen = View.AllSlots;
        customupdate();
    }

    public void giftbtxd(MouseEvent press)
    {
        PlayClick();
        claimsystem.gotoAndStop(2);
    }

    /// <summary>Opens the sheet of the character's numbers, unless a pose is being edited: it would be lost.</summary>
    public void numbtx(MouseEvent press)
    {
        if (custombox is CustomiseScreen && !custombox["gpePanel"].IsNothing)
        {
            Rt.Call(custombox, "gpeSay", "Сначала сохраните или закройте позу, затем откройте номера кнопкой #.");
            return;
        }

        PlayClick();
        numshow.gotoAndStop(2);
        numopen = View.Codes;
        zoomin = 1;
        hideall = 1;
        customupdate();
    }

    public void zoombtx(MouseEvent press)
    {
        PlayClick();
        zoomin++;
        if (zoomin > zooms.Length) zoomin = 1;
        customupdate();
    }

    /// <summary>Hides everything but the character.</summary>
    public void visiblebtx(MouseEvent press)
    {
        PlayClick();
        hideall = 2;
        customupdate();
        stage.quality = "high";
    }

    // ---- tabs --------------------------------------------------------------------------------------------

    public void presetbttx(MouseEvent press) => Open(Tab.Presets, zoom: 1);
    public void bodybtx(MouseEvent press) => Open(Tab.Body, zoom: 1);
    public void hairbtx(MouseEvent press) => Open(Tab.Hair, zoom: 2);
    public void facebtx(MouseEvent press) => Open(Tab.Face, FaceZoom);
    public void clothesbtx(MouseEvent press) => Open(Tab.Clothes, zoom: 4);
    public void otherbtx(MouseEvent press) => Open(Tab.Other, zoom: 2);
    public void weaponbtx(MouseEvent press) => Open(Tab.Weapon, zoom: 2);
    public void profilebtx(MouseEvent press) => Open(Tab.Profile, zoom: 1);

    void Open(Tab tab, int zoom)
    {
        PlayClick();
        CloseColours();
        zoomin = zoom;
        custompage = (int)tab;

        // most tabs show the character standing still, and its pose again afterwards
        if (tab >= Tab.Hair) oldpose1 = 0;
        updatechar();
        customupdate();
    }

    /// <summary>Closes the customisation box, which is when the characters are saved.</summary>
    public void closebtx(MouseEvent press)
    {
        PlayClose();
        custompage = (int)Tab.Closed;
        zoomin = 1;
        customupdate();
        leftbarupdate();
        oldpose1 = 0;
        updatechar();
        savechar();
    }

    /// <summary>Back to the studio, which selects the character again that it had sent here.</summary>
    public void studiobta(MouseEvent press)
    {
        PlayClick();
        gotodressup = 3;
        gotoAndStop("studio");
    }
}
