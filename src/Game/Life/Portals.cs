namespace Plumiver.Game;

/// <summary>The way from one place of the town to the next: a door starts a fade, and behind the fade the place changes.</summary>
sealed class Portals(MainTimeline game) : Controller(game)
{
    const int Calm = 3, Funky = 4, School = 8, Town = 9, Tropic = 10, Bamboo = 12, Desert = 13, Halloween = 14, Snow = 15;

    // the first row that holds a place gives its track
    static readonly (int First, int Last, int Track)[] music =
    [
        (1, 11, Town), (78, 80, Town), (12, 70, School), (71, 78, Calm), (81, 95, Funky), (96, 100, Tropic), (101, 110, Funky),
        (111, 120, Snow), (121, 130, Desert), (131, 140, Bamboo), (141, 160, Halloween),
    ];

    WorldMap WorldMap => game.Child<WorldMap>("box");

    /// <summary>On entering life mode. The rest follows in <see cref="entermap"/>, behind the fade.</summary>
    public void ShowSavedPlace()
    {
        game.portalpick = 0;
        game.oldmusicpick = 0;
        PlacePlayer();
        game.box.gotoAndStop(game.lifemap);
        game.lifespawn = Door.Middle.Number;
    }

    public void teleleftbtx(MouseEvent press) => WalkThrough(Door.Left);
    public void telerightbtx(MouseEvent press) => WalkThrough(Door.Right);
    public void telemidbtx(MouseEvent press) => WalkThrough(Door.Middle);
    public void telemidleftbtx(MouseEvent press) => WalkThrough(Door.MiddleLeft);
    public void telemidrightbtx(MouseEvent press) => WalkThrough(Door.MiddleRight);

    void WalkThrough(Door door)
    {
        Take(door);
        game.Life.movement();
    }

    /// <summary>A journey is the middle door with another target.</summary>
    public void Travel(Value place, Door arrival)
    {
        Take(Door.Middle);
        game.teleportmid = place;
        game.spawnmid = arrival.Number;
    }

    void Take(Door door)
    {
        game.trans.gotoAndPlay(FadeFrame.Start);
        game.portalpick = door.Number;
    }

    public void changemap()
    {
        if (Door.Numbered(game.portalpick) is { } door)
        {
            game.lifemap = game.GetMember(door.TargetField);
            game.lifespawn = game.GetMember(door.ArrivalField);
        }
        game.box.gotoAndStop(game.lifemap);
        entermap();
    }

    public void entermap()
    {
        PlacePlayer();

        // the script of the map's new frame runs only after that of the fade, and all below needs its doors and people now
        WorldMap.WriteRecord();
        game.Townsfolk.updatequestions();
        hideportals();
        game.Townsfolk.Load();
        changemusic();
    }

    void PlacePlayer()
    {
        if (Door.Numbered(game.lifespawn) is not { } door) return;

        game.@char.x = game.spawn[door.Number].x;
        if (door == Door.Left || door == Door.Right) game.Life.Face(right: door == Door.Left);
    }

    public void hideportals() => ShowDoors(true);

    /// <summary>Shows the doors that lead somewhere, or none.</summary>
    public void ShowDoors(bool shown)
    {
        foreach (var door in Door.All)
        {
            bool leadsOn = game.GetMember(door.TargetField) != Passage.Nowhere;
            game.box.Clip(door.Picture).visible = game.Clip(door.Button).visible = shown && leadsOn;
        }
    }

    public void changemusic()
    {
        game.musicchoice = TrackOf(game.lifemap.Number);
        if (game.oldmusicpick == game.musicchoice) return;

        game.RestartsMusic = true;
        game.Audio.updatemusic();
        game.oldmusicpick = game.musicchoice;
    }

    static int TrackOf(double place)
    {
        foreach (var (first, last, track) in music)
            if (place >= first && place <= last) return track;
        return Calm;
    }
}

/// <summary>The cover that plays while a portal leads to the next place.</summary>
[Symbol(ClipNames.PortalFade)]
public sealed partial class PortalFade : Screen
{
    public void frame1() => stop();

    // the place changes while the cover hides it
    public void frame6() => game.Portals.changemap();

    public void frame11() => gotoAndStop(1);
}

/// <summary>The cover behind which the first place is set up.</summary>
[Symbol("fade8e83_5375")]
public sealed partial class ArrivalFade : Screen
{
    public void frame1() => stop();
    public void frame2() => Global.trace("start");

    public void frame5()
    {
        game.Portals.entermap();
        Global.trace("start2");
    }

    public void frame11() => gotoAndStop(1);
}
