/*
 * Plays one step of the moon game on each enterFrame. SetUp parks the moons and stills the flyer.
 * After that, minigameloop5 moves the flyer, launches a moon when the timer runs out, drifts those
 * in flight, and lastly lets Grace turn a touch into a lost life. The press and release handlers
 * just set viitouching, which Fly reads in the next step. All state sits in fields of the
 * timeline, so Grace can be made anew at each use.
 */
namespace Plumiver.Game;

/// <summary>Game 5: the flyer rises while the player holds the stage, and sinks otherwise. Good moons score, bad ones hurt.</summary>
sealed class MoonGame(MainTimeline game) : MiniGame(game, GameRules.Moons, nameof(minigameloop5))
{
    // what moongo holds of a moon, and the frames of its clip
    const int Parked = 1, Good = 2, Bad = 3;
    const int GoodFrame = 1, BadFrame = 2;

    const int Moons = 25, HighestDifficulty = 10, LaunchLine = 940, ExitLine = -120;

    /// <summary>Of a launch's ten rolls, this one and those above it bring a good moon.</summary>
    const int LeastGoodRoll = 5;

    const int Pull = 2, Fastest = 16, OnFloor = 506, AtCeiling = 105;

    static readonly Tiers<int> speeds = new((10, 10), (30, 11), (50, 12), (60, 13), (80, 14), (100, 15), (Tiers.Beyond, 16));

    Grace Grace => new(game, game.vav, game.viic);

    protected override void SetUp()
    {
        // With the timer at 0, the first running step launches a moon at once.
        SetPace(timer: 0, longest: 13);
        game.speed = 10;
        for (int n = 1; n <= Moons; n++) game.moongo[n] = Parked;
        game.moonturn = 1;
        game.viispeed = 0;
        game.viitouching = Flag.No;
        game.ceiling.visible = game.floorx.visible = false;
        Grace.Reset();

        OnPress(game.viitouch, nameof(viitouchx));

        // the stage hears a release wherever the pointer has gone meanwhile
        On(stage, "mouseUp", nameof(viitouchxx));
    }

    public void viitouchx(MouseEvent press) => game.viitouching = Flag.Yes;
    public void viitouchxx(MouseEvent release) => game.viitouching = Flag.No;

    public void minigameloop5(Event e)
    {
        game.difficulty = Tiers.ByTens(game.scorex, HighestDifficulty);
        game.speed = speeds[game.scorex];
        if (!IsRunning) return;

        Fly();
        if (--game.timer < 1) Launch();
        for (int n = 1; n <= Moons; n++)
            if (game.moongo[n] != Parked) Drift(n);
        // Has to follow the drifting: a bad moon marks Touched in this step, and Step takes the
        // life that IsLost then looks at.
        if (Grace.Step()) PlayLoud(game.misssfx);
        if (!IsLost) return;

        // End takes away the loop's listener but not this one, which would stay on the stage.
        Off(stage, "mouseUp", nameof(viitouchxx));
        End();
    }

    void Fly()
    {
        int pull = game.viitouching == Flag.No ? Pull : -Pull;
        game.viispeed = Math.Clamp(game.viispeed.Int + pull, -Fastest, Fastest);
        BounceOff(game.floorx, OnFloor);
        BounceOff(game.ceiling, AtCeiling);
        game.vav.y += game.viispeed.Number;
    }

    /// <summary>
    /// A flyer that meets the floor at speed 10 is set to 506 and turned to -10, so Fly then moves
    /// it to 496.
    /// </summary>
    void BounceOff(MovieClip band, int y)
    {
        if (!HitBox(game.vav).hitTestObject(band)) return;
        game.viispeed = -game.viispeed.Int;
        game.vav.y = y;
    }

    void Launch()
    {
        game.moonrandom = Dice.Roll(10);
        bool good = game.moonrandom >= LeastGoodRoll;
        game.moongo[game.moonturn] = good ? Good : Bad;

        var moon = game.moon[game.moonturn];
        moon.x = LaunchLine;
        moon.y = Dice.Between(75, 444);
        moon.gotoAndStop(good ? GoodFrame : BadFrame);

        game.moonturn = Next(game.moonturn, Moons);
        // Difficulties 1 to 10 leave 12 down to 3 steps between launches. At 3, a moon's turn
        // comes again after 75 steps; at speed 15 it is past the exit line after 71, so it is
        // parked by then.
        game.timer = game.maxtimer - game.difficulty;
    }

    void Drift(int n)
    {
        var moon = game.moon[n];
        moon.x -= game.speed.Number;
        if (moon.x < ExitLine) Park(n);
        else if (Touch(moon, game.vav)) Meet(n);
    }

    /// <summary>
    /// A bad moon flies on and may touch again in the next steps. As it counts only while Ready,
    /// several touches in one step, or during the recovery, cost no further life.
    /// </summary>
    void Meet(int n)
    {
        if (game.moongo[n] == Good)
        {
            round.Score();
            PlayCatch();
            Park(n);
        }
        else if (game.minigethit == Contact.Ready) game.minigethit = Contact.Touched;
    }

    void Park(int n)
    {
        game.moon[n].x = LaunchLine;
        game.moongo[n] = Parked;
    }
}
