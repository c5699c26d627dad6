namespace Plumiver.Game;

/// <summary>Life mode: the player walks through the places of a town and makes friends. This edition has no way in.</summary>
sealed class LifeScreen(MainTimeline game) : ScreenController(game)
{
    const int StepsUntilPeople = 3;

    // talks cost stamina and earn affection, but don't save
    public override Action[] Writers => [game.savex];

    public override void Enter()
    {
        game.stop();
        game.mapx = Map.Life;
        game.fademe2.gotoAndPlay(FadeFrame.Start);
        game.Level.updatetop();
        game.showad = game.showad.Number - 10;
        game.Level.updatelevel();
        Listen();

        // the player's figure; a tap on it reaches the ground
        game.@char.mouseEnabled = game.@char.mouseChildren = false;
        game.clickpointa = 1;
        game.scaleme = game.@char.scaleX;
        game.updatechar();

        game.Townsfolk.Reset();
        game.quicktimer = StepsUntilPeople;
        On(stage, "enterFrame", nameof(npcloop));
        game.Portals.ShowSavedPlace();
    }

    void Listen()
    {
        OnPress(game.travelbt, nameof(travelbtx));
        OnPress(game.walkbox, nameof(walkboxx));
        OnPresses(game.lifebts, ("exitbt", nameof(exitbtd)), ("statusbt", nameof(statusbtd)));
        OnPresses(game.npc[1], ("hitbox", nameof(hitboxxx)));
        OnPresses(game.npc[2], ("hitbox", nameof(hitboxxx2)));
        foreach (var door in Door.All) OnPress(game.Clip(door.Button), door.Button + "x");
    }

    /// <summary>Lets the people come, some steps after the player.</summary>
    public void npcloop(Event e)
    {
        // on another screen, their presets would go to the player's character
        if (game.mapx == Map.Life)
        {
            game.quicktimer = game.quicktimer.Number - 1;
            if (game.quicktimer >= 1) return;

            game.Townsfolk.updatequestions();
            game.Dresser.presetgo();
        }
        Off(stage, "enterFrame", nameof(npcloop));
    }

    public void walkboxx(MouseEvent press) => movement();

    /// <summary>Puts the player where the pointer is, facing the way they came.</summary>
    public void movement()
    {
        double x = game.mouseX;
        game.clickpointa = x;
        Face(right: x > game.@char.x);
        game.@char.x = x;
    }

    public void Face(bool right) => game.@char.scaleX = right ? game.scaleme.Number : -game.scaleme.Number;

    public void hitboxxx(MouseEvent press) => OpenChat(slot: 1);
    public void hitboxxx2(MouseEvent press) => OpenChat(slot: 2);

    void OpenChat(int slot)
    {
        game.PlayClick();
        game.npctap = slot;
        ShowTown(false);
        game.npcchatgo.gotoAndStop(Panel.Open);
    }

    /// <summary>Figures, buttons, doors and title make room for a chat; the scenery stays.</summary>
    public void ShowTown(bool shown)
    {
        game.@char.visible = game.lifebts.visible = game.travelbt.visible = game.box.Clip("namex").visible = shown;
        for (int slot = 1; slot <= Resident.Slots; slot++) game.npc[slot].visible = shown && game.npcchar[slot] >= 1;
        game.Portals.ShowDoors(shown);
    }

    public void statusbtd(MouseEvent press) => Open(game.statusgo);
    public void travelbtx(MouseEvent press) => Open(game.travelopen);

    void Open(MovieClip panel)
    {
        game.PlayClick();
        panel.gotoAndStop(Panel.Open);
    }

    public void exitbtd(MouseEvent press)
    {
        game.PlayClick();
        exitlife();
    }

    public void exitlife()
    {
        game.fademe.gotoAndPlay(FadeFrame.Start);
        game.RestartsMusic = true;
        game.Rig.gotoAndStop(Stances.Standing);
        foreach (string child in (ReadOnlySpan<string>)["npc1", "npc2", "npcchatgo", "statusgo", "travelopen", "box"])
        {
            game.removeChild(game.Clip(child));
            game.SetMember(child, Value.Null);
        }
        game.gotoAndStop("home");
    }
}
