using Plumiver.Player;

namespace Plumiver.Bench;

/// <summary>What saving costs the game's own thread, with the values of a real game. It may take 3 ms.</summary>
static class SaveBench
{
    static void Run()
    {
        using var played = new PlayedGame();
        var game = played.Timeline;
        var data = game.save1.data;
        Measure.Time("profile, characters and scenes copied into the save", () =>
        {
            game.savex();
            game.savechar();
            game.savescene();
        });

        Measure.Time("a save while somebody plays", () =>
        {
            game.staminax++;
            game.savex();
            game.savechar();
            SharedObject.Pump(force: true);
        });

        // whoever has opened the skit maker has its hundred lines in the save as well
        foreach (string line in game.MemberKeys().Where(name => name.StartsWith("skit"))) data[line] = game[line];
        var keys = data.MemberKeys();
        Measure.Time($"the whole save encoded, {keys.Count} keys", () => Amf3.SerializeSol("bench", data));
        Measure.Time("for comparison: the same as JSON", () => JSON.stringify(data));
    }
}
