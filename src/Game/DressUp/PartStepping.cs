namespace Plumiver.Game;

/// <summary>The arrows of the customisation box: a step at once, and more while the player holds on.</summary>
sealed class PartStepping(MainTimeline game) : Controller(game)
{
    public const int NothingHeld = 1;

    AsFunc? pointerLost;

    public void Listen()
    {
        game.holddown = NothingHeld;
        game.holdtimer = 0;
        game.maxholdtimer = 4;
        On(game.letgo, "mouseUp", nameof(letgox));
        stage.addEventListener("mouseUp", pointerLost ??= new(_ => LetGoOfAll()));
    }

    /// <summary>An arrow is pressed. A cover over the stage waits for its release.</summary>
    /// <param name="direction">-1 is left, 1 right.</param>
    public void Hold(PartCategory part, int direction)
    {
        game.PlayClick();
        game.holddown = direction < 0 ? part.Step : part.Step + 1;
        game.holdtimer = 0;
        custupdate();
        game.letgo.gotoAndStop(Panel.Open);
        game.custombox.Clip(part.RowClip).gotoAndStop(ArrowFrame.Held(direction));
    }

    /// <summary>Runs in every frame, and makes a step in every fifth.</summary>
    public void Repeat()
    {
        if (game.holdtimer >= 1) game.holdtimer--;
        else custupdate();
    }

    /// <summary>One step of the part whose arrow is held.</summary>
    public void custupdate()
    {
        if (PartCategory.Held(game.holddown) is not { } part) return;

        var who = game.Chosen;
        who[part] = game.holddown == part.Step ? Before(part, who[part]) : After(part, who[part]);
        game.updatechar();
        game.holdtimer = game.maxholdtimer;
    }

    Value Before(PartCategory part, Value item)
    {
        item--;
        if (item < part.Lowest) return game.GetMember(part.HighestField);

        bool leavesBoysHair = part.HighestForGirls > 0 && item == PartCategory.FirstBoysHair - 1;
        return leavesBoysHair ? game.GetMember(part.HighestForGirlsField) : item;
    }

    Value After(PartCategory part, Value item)
    {
        item += 1;
        Value highest = game.GetMember(part.HighestField);
        if (part.HighestForGirls == 0) return item > highest ? part.Lowest : item;

        // hair that other ways have brought beyond the last style grows on
        if (item == game.GetMember(part.HighestForGirlsField) + 1) return PartCategory.FirstBoysHair;
        return item == highest + 1 ? 0 : item;
    }

    /// <summary>The arrow is released: its row shows both arrows at rest again.</summary>
    public void letgox(MouseEvent? release)
    {
        game.holddown = NothingHeld;
        game.letgo.gotoAndStop(Panel.Closed);
        foreach (var part in PartCategory.All)
            if (game.custompage == (int)part.Tab) game.custombox.Clip(part.RowClip).gotoAndStop(ArrowFrame.AtRest);
    }

    /// <summary>The stage hears of every release, even of one that happens in another program's window.</summary>
    Value LetGoOfAll()
    {
        if (game.mapx != Map.Home) return default;
        if (PartCategory.Held(game.holddown) != null) letgox(null);
        game.mousedown = ColourBox.Released;
        return default;
    }
}
