namespace Plumiver.Game;

/// <summary>
/// Rude texts are counted, and the tenth closes studio and skits for a while. Another one meanwhile begins the next ban,
/// which is longer.
/// </summary>
sealed class StudioBanning(MainTimeline game) : Controller(game)
{
    const int TextsForBan = 10;

    // frames of each ban; all further ones are as long as the last
    static readonly int[] banLengths = [2000, 4000, 6000, 8000, 10000, 15000, 20000, 25000, 30000, 35000, 40000, 50000];

    public void badwordadd()
    {
        if (game.o[Counter.StepsBanned] <= 1)
        {
            game.o[Counter.RudeTexts]++;
            Global.trace(game.o[Counter.StepsBanned]);
        }
        if (game.o[Counter.RudeTexts] < TextsForBan) return;

        game.o[Counter.Bans]++;
        game.o[Counter.StepsBanned] = banLengths[Math.Clamp(game.o[Counter.Bans].Int, 1, banLengths.Length) - 1];
        if (game.mapx == Map.Studio) game.Studio.Leave(StudioScreen.ToHome);
        else if (game.mapx == Map.SkitMaker) game.Skit.Leave();
        game.studioban.gotoAndStop(Panel.Open);
        game.savex();
        On(stage, "enterFrame", nameof(badwordtimer));
    }

    /// <summary>Counts a ban down; when it ends, so does the count of rude texts.</summary>
    public void badwordtimer(Event e)
    {
        game.o[Counter.StepsBanned]--;
        if (game.o[Counter.StepsBanned] > 1) return;

        game.o[Counter.StepsBanned] = 0;
        game.o[Counter.RudeTexts] = 0;
        Off(stage, "enterFrame", nameof(badwordtimer));
    }
}
