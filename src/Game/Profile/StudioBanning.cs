namespace Plumiver.Game;

/// <summary>
/// Rude texts are counted, and the tenth closes studio and skits for a while. Another one meanwhile begins the next ban,
/// which is longer.
/// </summary>
partial class MainTimeline
{
    const int TextsForBan = 10;

    // frames of each ban; all further ones are as long as the last
    static readonly int[] banLengths = [2000, 4000, 6000, 8000, 10000, 15000, 20000, 25000, 30000, 35000, 40000, 50000];

    public void badwordadd()
    {
        if (o[Counter.StepsBanned] <= 1)
        {
            o[Counter.RudeTexts]++;
            Global.trace(o[Counter.StepsBanned]);
        }
        if (o[Counter.RudeTexts] < TextsForBan) return;

        o[Counter.Bans]++;
        o[Counter.StepsBanned] = banLengths[Math.Clamp(o[Counter.Bans].Int, 1, banLengths.Length) - 1];
        if (mapx == Map.Studio)
        {
            musicplay = 1;
            leavestudio = 1;
            CallMember("exitstudio", Arguments.None);
        }
        else if (mapx == Map.SkitMaker)
        {
            musicplay = 2;
            CallMember("savex2", Arguments.None);
            gotoAndStop("home");
        }
        studioban.gotoAndStop(2);
        savex();
        On(stage, "enterFrame", nameof(badwordtimer));
    }

    /// <summary>Counts a ban down; when it ends, so does the count of rude texts.</summary>
    public void badwordtimer(Event e)
    {
        o[Counter.StepsBanned]--;
        if (o[Counter.StepsBanned] > 1) return;

        o[Counter.StepsBanned] = 0;
        o[Counter.RudeTexts] = 0;
        Off(stage, "enterFrame", nameof(badwordtimer));
    }
}
