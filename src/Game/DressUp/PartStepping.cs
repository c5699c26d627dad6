namespace Plumiver.Game;

/// <summary>The arrows of the customisation box: a step at once, and more while the player holds on.</summary>
partial class MainTimeline
{
    const int NothingHeld = 1;

    AsFunc? pointerLost;

    /// <summary>One step of the part whose arrow is held.</summary>
    public void custupdate()
    {
        if (PartCategory.Held(holddown) is not { } part) return;

        string field = part.Attribute.Key(slot.Int);
        Value item = GetMember(field);
        SetMember(field, holddown == part.Step ? Before(part, item) : After(part, item));
        updatechar();
        holdtimer = maxholdtimer;
    }

    Value Before(PartCategory part, Value item)
    {
        item--;
        if (item < part.Lowest) return GetMember(part.HighestField);

        bool leavesBoysHair = part.HighestForGirls > 0 && item == PartCategory.FirstBoysHair - 1;
        return leavesBoysHair ? GetMember(part.HighestForGirlsField) : item;
    }

    Value After(PartCategory part, Value item)
    {
        item += 1;
        Value highest = GetMember(part.HighestField);
        if (part.HighestForGirls == 0) return item > highest ? part.Lowest : item;

        // hair that other ways have brought beyond the last style grows on
        if (item == GetMember(part.HighestForGirlsField) + 1) return PartCategory.FirstBoysHair;
        return item == highest + 1 ? 0 : item;
    }

    /// <summary>The arrow is released: its row shows both arrows at rest again.</summary>
    public void letgox(MouseEvent? release)
    {
        holddown = NothingHeld;
        letgo.gotoAndStop(1);
        foreach (var part in PartCategory.All)
            if (custompage == (int)part.Tab) custombox.Clip(part.RowClip).gotoAndStop(1);
    }

    /// <summary>The stage hears of every release, even of one that happens in another program's window.</summary>
    Value LetGoOfAll()
    {
        if (mapx != Map.Home) return default;
        if (PartCategory.Held(holddown) != null) letgox(null);
        mousedown = ColourBox.Released;
        return default;
    }

    /// <summary>Leaves the close-up of a face, or brings the bars back that were hidden.</summary>
    public void letgox2(MouseEvent press)
    {
        PlayClick();
        if (numopen >= View.Face) LeaveCloseUp();
        else LeaveCleanView();
        letgo2.gotoAndStop(1);
    }

    void LeaveCloseUp()
    {
        dontbedumb = 1;
        FaceLayers.ShowAll(Rig.Clip("head").Clip("head"));
        Global.trace("let go");
        heightx[slot] = oldheightx;
        numopen = View.Home;
        updatechar();
        customupdate();
        ApplyQuality();
    }

    void LeaveCleanView()
    {
        holddown = NothingHeld;
        if (hideall != 2) return;

        hideall = 1;
        customupdate();
        ApplyQuality();
    }
}
