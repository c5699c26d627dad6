namespace Plumiver.Game;

/// <summary>The tab "profile": who the character is. Its buttons open sheets that change it.</summary>
sealed class ProfileTab(CustomiseScreen screen) : Feature(screen)
{
    const int MostDraws = 8;

    /// <summary>Shows the character that is dressed.</summary>
    public void updatex()
    {
        var who = game.Chosen;
        screen.elementx.gotoAndStop(who.Element);
        screen.rarityx.gotoAndStop(who.Rarity);
        ProfileTexts.ShowOwn(screen.namex, "namex", who.Name, game);
        ProfileTexts.ShowTitles(screen, game);
    }

    public void relationshipbtx(MouseEvent press) => OpenTitles(TitlePicker.Relationship);
    public void personbtx(MouseEvent press) => OpenTitles(TitlePicker.Trait);
    public void occubtx(MouseEvent press) => OpenTitles(TitlePicker.Job);

    void OpenTitles(int which)
    {
        game.PlayClick();
        game.openinfo = which;
        game.bottombar.visible = false;
        MakeRoom(game, forSheet: true);
        screen.relationgo.gotoAndStop(Panel.Open);
    }

    public void namebtx(MouseEvent press)
    {
        game.PlayClick();
        screen.typename.gotoAndStop(Panel.Open);
    }

    public void editbtx(MouseEvent press)
    {
        game.PlayClick();
        MakeRoom(game, forSheet: true);
        screen.infoopen.gotoAndStop(Panel.Open);
    }

    /// <summary>The figure steps aside for a sheet. Its tools go meanwhile: they would put it back, half behind the sheet.</summary>
    internal static void MakeRoom(MainTimeline game, bool forSheet)
    {
        game.otherbts.visible = !forSheet;
        game.Layout.MakeRoomForSheet(forSheet);
    }

    /// <summary>Closes the box and shows the finished card beside the figure.</summary>
    public void viewprofilebtx(MouseEvent press)
    {
        game.PlayClick();
        game.Layout.ShowProfileCard();
        screen.gotoAndStop(Panel.Closed);
    }

    public void randomnamebtx(MouseEvent press)
    {
        game.PlayClick();
        RandomName();
    }

    /// <summary>Another name than before, unless the random draws keep bringing it.</summary>
    [Names("grnRandomName")]
    public void RandomName()
    {
        var who = game.Slot(Slot);
        string before = who.Name.ToString(), name = before;
        for (int i = 0; i < MostDraws && name == before; i++) name = RandomNames.Draw();
        who.Name = name;

        // the name is to be seen even when it can't be saved
        Stage.Guard(SaveName, "save the name");
        Stage.Guard(updatex, "show the name");
        Stage.Guard(game.SlotList.leftbarupdate, "show the name in the list");
    }

    void SaveName()
    {
        game.savex();
        game.savechar();
    }
}
