namespace Plumiver.Game;

/// <summary>The player's level, which grows with friendships and quizzes, and the stamina that it allows.</summary>
partial class MainTimeline
{
    const int StaminaFrames = 360, Endless = 99999999;

    // no screen is number 9, but scripts may say so
    static readonly int[] withTopBar = [Map.Home, Map.Games, Map.GameIntro, 9, Map.Prizes, Map.Life];

    // the points at which each level of friendship begins
    static readonly double[] friendship =
    [
        0, 100, 300, 700, 1500, 3100, 6300, 12700, 25500, 51100, 101100, 201100, 351100, 551100,
        851100, 1251100, 1751100, 2351100, 3101100, 4101100,
    ];

    public void updatelevel()
    {
        levelnum = 1;
        for (int n = xp.First; n <= xp.Last; n++)
        {
            int level = Array.FindLastIndex(friendship, start => xp[n].Number >= start);
            if (level >= 0)
            {
                ulevel[n] = level + 1;
                xpneed[n] = level + 1 < friendship.Length ? friendship[level + 1] - friendship[level] : Endless;
                xphigh[n] = friendship[level];
            }

            levelnum += Bonus(ulevel[n].Number);
            if (qc[n] == 2) levelnum++;
        }
    }

    static int Bonus(double friendshipLevel) => friendshipLevel switch
    {
        >= 20 => 7,
        >= 10 => (int)(friendshipLevel - 6) / 2,
        >= 3 => 1,
        _ => 0,
    };

    /// <summary>Writes the top bar, on the screens that have one, and cuts stamina to what the level allows.</summary>
    public void updatetop()
    {
        if (!withTopBar.Any(map => mapx == map)) return;

        maxstam = levelnum * 5 + 195;
        if (staminax >= maxstam) staminax = maxstam;

        topbar["lvlx"].As<TextField>()!.text = $"Lv.{levelnum}";
        topbar["stamx"].As<TextField>()!.text = $"Stamina {staminax}/{maxstam}";
        topbar["gemsx"].As<TextField>()!.text = o[Counter.Gems] <= 0 ? "0" : addComma(o[Counter.Gems].UInt);
        topbar.Clip("stambar").Clip("stambar").scaleX = staminax / maxstam;
    }

    /// <summary>The stamina clock: it runs on every screen once the player has been home.</summary>
    public void adloopx(Event e)
    {
        stamtimer--;
        if (stamtimer < 1)
        {
            stamtimer = StaminaFrames;
            staminax += 5;
            updatetop();
        }
        if (o[Counter.Countdown] > -1) o[Counter.Countdown] -= 1;
        o[Counter.StepsPlayed] += 1;
    }

    // its panel is switched off for good
    public void cheatsbtx(MouseEvent press) { }
}
