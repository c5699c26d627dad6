namespace Plumiver.Game;

/// <summary>The scenery of the town: a frame for each place, whose script tells the main timeline who stands there and where its doors lead.</summary>
[Symbol("worldmaps_5313")]
public sealed partial class WorldMap : TableScreen
{
    static readonly Lazy<Dictionary<string, int>> scripts = new(() => TownPlace.All.ToDictionary(p => $"frame{p.Number}", p => p.Number));

    public MovieClip leftportal, midleftportal, midportal, midrightportal, rightportal, namex;

    /// <summary>What marks a secret door, in the places that have one.</summary>
    public MovieClip? secport, secport2;

    protected override Dictionary<string, int> Handlers => scripts.Value;
    protected override void RunScript(int frame) => Choose(frame);

    protected override void Choose(int place)
    {
        if (place == 1) stop();
        WriteRecord(place);
    }

    /// <summary>Describes the place that shows.</summary>
    internal void WriteRecord() => WriteRecord(currentFrame);

    void WriteRecord(int number)
    {
        if (TownPlace.Find(number) is not { } place) return;

        for (int slot = 1; slot <= Resident.Slots; slot++)
        {
            var spot = place.Spots[slot - 1];
            game.npcchar[slot] = Townsfolk.Nobody;
            game.npcxpos[slot] = spot.X;
            if (spot.Facing is { } facing) game.npcflip[slot] = facing;
        }
        foreach (var resident in Resident.Of(number)) game.npcchar[resident.Slot] = resident.Slot;

        foreach (var door in Door.All)
        {
            var passage = place[door];
            bool open = passage.IsOpen(game.levelnum);
            game.SetMember(door.TargetField, open ? passage.Target : Passage.Nowhere);
            game.SetMember(door.ArrivalField, passage.Arrival);
            if (passage.Level != null) (secport ?? secport2)?.visible = open;
        }
        namex.Text("namex").text = place.Title;
    }
}
