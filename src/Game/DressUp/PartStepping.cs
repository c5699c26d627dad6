namespace Plumiver.Game;

/// <summary>
/// The arrows beside what a character wears: a step at once, and more while the player holds on. They lead through the
/// built-in items and then through the player's own pictures.
/// </summary>
sealed class PartStepping(MainTimeline game) : Controller(game)
{
    public const int NothingHeld = 1;

    // what holddown is for the left arrow of blush, which is no part; the parts have the numbers before
    const int BlushHeld = 54;

    // in frames, for a row that has pictures: a press that was a little long makes one step, and whoever holds on is there soon
    const int FirstWaitWithPictures = 12, WaitWithPictures = 2;

    AsFunc? pointerLost;

    PictureLibrary pictures => game.Pictures;

    public void Listen()
    {
        game.holddown = NothingHeld;
        game.holdtimer = 0;
        game.maxholdtimer = 4;
        On(game.letgo, "mouseUp", nameof(letgox));
        stage.addEventListener(MouseEvent.MOUSE_UP, pointerLost ??= new(_ => LetGoOfAll()));
    }

    /// <summary>An arrow is pressed. A cover over the stage waits for its release.</summary>
    /// <param name="direction">-1 is left, 1 right.</param>
    public void Hold(PictureCategory worn, int direction)
    {
        game.PlayClick();
        int left = worn.Part?.Step ?? BlushHeld;
        game.holddown = direction < 0 ? left : left + 1;
        custupdate();

        // blush has few steps, and goes on only for the sake of pictures
        if (pictures.CountOf(worn) > 0) game.holdtimer = FirstWaitWithPictures;
        else if (worn == PictureCategory.Blush) game.holdtimer = int.MaxValue;

        game.letgo.gotoAndStop(Panel.Open);
        Row(worn).gotoAndStop(ArrowFrame.Held(direction));
    }

    /// <summary>Runs in every frame, and makes a step whenever one is due.</summary>
    public void Repeat()
    {
        if (game.holdtimer >= 1) game.holdtimer--;
        else custupdate();
    }

    /// <summary>One step of what the held arrow belongs to.</summary>
    public void custupdate()
    {
        if (Held() is not var (worn, direction)) return;

        Step(worn, direction);
        game.holdtimer = pictures.CountOf(worn) > 0 ? WaitWithPictures : game.maxholdtimer;
    }

    (PictureCategory Worn, int Direction)? Held()
    {
        foreach (var worn in PictureCategory.OnFigure)
        {
            int left = worn.Part?.Step ?? BlushHeld;
            if (game.holddown == left) return (worn, -1);
            if (game.holddown == left + 1) return (worn, 1);
        }
        return null;
    }

    /// <summary>Puts on what comes next. A picture leaves the built-in item beneath it as it is.</summary>
    public void Step(PictureCategory worn, int direction)
    {
        int slot = game.slot.Int;
        var own = pictures.AssetsOf(worn);
        string? shown = pictures.At(slot, worn.Points[0])?.Id;
        int picture = own.FindIndex(asset => asset.Id == shown);
        Value item = game.Chosen[worn.Attribute!];

        if (picture >= 0)
        {
            picture += direction;
            item = direction < 0 ? Highest(worn) : Lowest(worn);
        }
        else
        {
            // pictures lie where the items begin anew
            Value next = direction < 0 ? Before(worn, item) : After(worn, item);
            if (direction < 0 ? next > item : next < item) picture = direction < 0 ? own.Count - 1 : 0;
            item = next;
        }

        bool isPicture = picture >= 0 && picture < own.Count, tookOff = pictures.TakeOffAll(slot, worn);
        if (isPicture) pictures.Assign(own[picture].Id, worn.Number, PictureKeys.OnCharacter(slot, worn.Number), 0);
        else game.Chosen[worn.Attribute!] = item;
        if (isPicture || tookOff) pictures.Save();
        game.updatechar();
    }

    static Value Lowest(PictureCategory worn) => worn.Part?.Lowest ?? 0;
    Value Highest(PictureCategory worn) => worn.Part is { } part ? game.GetMember(part.HighestField) : game.maxblush;

    Value Before(PictureCategory worn, Value item)
    {
        item--;
        if (item < Lowest(worn)) return Highest(worn);

        bool leavesBoysHair = worn.Part is { HighestForGirls: > 0 } && item == PartCategory.FirstBoysHair - 1;
        return leavesBoysHair ? game.GetMember(worn.Part!.HighestForGirlsField) : item;
    }

    Value After(PictureCategory worn, Value item)
    {
        item += 1;
        if (worn.Part is not { HighestForGirls: > 0 } hair) return item > Highest(worn) ? Lowest(worn) : item;

        // hair that other ways have brought beyond the last style grows on
        if (item == game.GetMember(hair.HighestForGirlsField) + 1) return PartCategory.FirstBoysHair;
        return item == Highest(worn) + 1 ? Lowest(worn) : item;
    }

    /// <summary>The arrow is released: its row shows both arrows at rest again.</summary>
    public void letgox(MouseEvent? release)
    {
        game.holddown = NothingHeld;
        game.letgo.gotoAndStop(Panel.Closed);
        foreach (var worn in PictureCategory.OnFigure)
            if (game.custompage == (int?)worn.Tab) Row(worn).gotoAndStop(ArrowFrame.AtRest);
    }

    MovieClip Row(PictureCategory worn) => game.custombox.Clip(worn.Part?.RowClip ?? "blushx");

    /// <summary>The stage hears of every release, even of one that happens in another program's window.</summary>
    Value LetGoOfAll()
    {
        if (game.mapx != Map.Home) return default;
        if (Held() != null) letgox(null);
        game.mousedown = ColourBox.Released;
        return default;
    }
}
