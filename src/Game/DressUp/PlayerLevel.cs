namespace Plumiver.Game;

/// <summary>The player's level, which grows with friendships and quizzes, and the stamina that it allows.</summary>
sealed class PlayerLevel(MainTimeline game) : Controller(game)
{
    const int StaminaFrames = 360, Endless = 99999999;

    // no screen is number 9, but scripts may say so
    static readonly double[] withTopBar = [Map.Home, Map.Games, Map.GameIntro, 9, Map.Prizes, Map.Life];

    // the points at which each level of friendship begins
    static readonly double[] friendship =
    [
        0, 100, 300, 700, 1500, 3100, 6300, 12700, 25500, 51100, 101100, 201100, 351100, 551100,
        851100, 1251100, 1751100, 2351100, 3101100, 4101100,
    ];

    public void updatelevel()
    {
        game.levelnum = 1;
        for (int n = game.xp.First; n <= game.xp.Last; n++)
        {
            int level = Array.FindLastIndex(friendship, start => game.xp[n].Number >= start);
            if (level >= 0)
            {
                game.ulevel[n] = level + 1;
                game.xpneed[n] = level + 1 < friendship.Length ? friendship[level + 1] - friendship[level] : Endless;
                game.xphigh[n] = friendship[level];
            }

            game.levelnum += Bonus(game.ulevel[n].Number);
            if (game.qc[n] == Flag.Yes) game.levelnum++;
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
        if (!withTopBar.Contains(game.mapx.Number)) return;

        game.maxstam = game.levelnum * 5 + 195;
        if (game.staminax >= game.maxstam) game.staminax = game.maxstam;

        game.topbar.lvlx.text = $"Lv.{game.levelnum}";
        game.topbar.stamx.text = $"Stamina {game.staminax}/{game.maxstam}";
        game.topbar.gemsx.text = game.Texts.Count(game.o[Counter.Gems]);
        game.topbar.stambar.Clip("stambar").scaleX = game.staminax / game.maxstam;
    }

    /// <summary>The stamina clock: it runs on every screen once the player has been home.</summary>
    public void adloopx(Event e)
    {
        game.stamtimer--;
        if (game.stamtimer < 1)
        {
            game.stamtimer = StaminaFrames;
            game.staminax += 5;
            updatetop();
        }
        if (game.o[Counter.Countdown] > -1) game.o[Counter.Countdown] -= 1;
        game.o[Counter.StepsPlayed] += 1;
    }
}
