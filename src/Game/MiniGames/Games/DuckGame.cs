/*
 * Sends ducks down again and again while the player steers a runner between them. Taps set target
 * and stride, onEnterFrame moves the runner and notes its arrival, and minigameloop3 counts down
 * the dash, drops the ducks and handles touches. Three fields keep the runner's state: still for
 * being on the way, charani for the animation, and dash for the dash. Arrival resets all three;
 * the end of a dash on the way resets the dash and shows the run again.
 */
namespace Plumiver.Game;

/// <summary>Game 3: ducks rain down, and each that falls past scores. A second tap soon after the first dashes through them.</summary>
sealed class DuckGame(MainTimeline game) : MiniGame(game, GameRules.Ducks, nameof(minigameloop3))
{
    // what goduck holds of a duck, and what still and dash hold of the runner
    const int Waiting = 1, Falling = 2;
    const int AtRest = 1, OnTheWay = 2;
    /// <summary>
    /// Both values belong to dash; still has its own pair above.
    /// </summary>
    const int NoDash = 1, Dashing = 3;

    /// <summary>The first ducks come back near the runner; the others anywhere, and with a quack.</summary>
    const int Ducks = 18, Aimed = 8;

    const int Top = -140, Bottom = 650;
    const int RunStride = 15, DashStride = 28, DashSteps = 12, DoubleTapSteps = 6;

    static readonly Tiers<(int Fall, int Spin)> tiers = new(
        (20, (8, 25)), (40, (9, 28)), (60, (10, 30)), (80, (11, 32)), (100, (12, 35)), (120, (13, 38)),
        (140, (14, 40)), (160, (15, 42)), (180, (16, 45)), (200, (17, 50)), (Tiers.Beyond, (18, 60)));

    readonly Runner runner = new(game, nameof(onEnterFrame));

    MovieClip Figure => game.tobren.Clip("tobren");
    Grace Grace => new(game, game.tobren, game.minic);
    /// <summary>
    /// The map is compared too, so neither a tap nor the runner's frame handler acts while the game
    /// shows another screen.
    /// </summary>
    bool TakesTaps => game.mapx == GameRules.Ducks.Map && IsRunning;

    /// <summary>The steps before a duck's first fall: two rows of them set off side by side.</summary>
    public static int FirstWait(int duck) => Math.Max(1, (duck - 1) % 10 * 15);

    protected override void SetUp()
    {
        for (int n = 1; n <= Ducks; n++)
        {
            // Duck 1 gets 1, duck 2 gets 15 and duck 10 gets 135; duck 11 starts over at 1 beside
            // duck 1.
            game.goducktimer[n] = FirstWait(n);
            game.goduck[n] = Waiting;
        }
        game.duckspeed = 15;
        game.duckrotspeed = 25;

        runner.Stop();
        game.scaler = game.tobren.scaleX;
        game.speed = RunStride;
        game.still = AtRest;
        game.charani = Gait.Standing;
        game.dash = NoDash;
        game.dashtimer = 1;
        game.dashquick = game.facetimer = 0;
        Grace.Reset();
        OnPress(game.box, nameof(myClickReaction));
    }

    public void myClickReaction(MouseEvent press)
    {
        if (!TakesTaps) return;

        runner.RunToTap();
        game.still = OnTheWay;
        // dashquick is above 0 for a few steps after an ordinary tap. A tap in that time starts a
        // dash of 12 steps, or renews one that has just begun.
        if (game.dashquick >= 1)
        {
            game.dash = Dashing;
            game.dashtimer = DashSteps;
            runner.Stride = DashStride;
            Figure.gotoAndPlay("dash");
        }
        else if (game.dash == NoDash)
        {
            game.dashquick = DoubleTapSteps;
            runner.Stride = game.speed;
            if (game.charani == Gait.Standing) ShowRun();
        }
    }

    void ShowRun()
    {
        Figure.gotoAndPlay("run");
        game.charani = Gait.Running;
    }

    public void onEnterFrame(Event e)
    {
        if (!TakesTaps || !runner.Step(game.tobren)) return;

        game.dash = NoDash;
        game.still = AtRest;
        game.charani = Gait.Standing;
        Figure.gotoAndPlay("still");
    }

    public void minigameloop3(Event e)
    {
        if (!IsRunning) return;

        (game.duckspeed, game.duckrotspeed) = tiers[game.scorex];
        CountDashDown();
        for (int n = 1; n <= Ducks; n++)
        {
            // The timer has to fall below zero: a wait of 1 goes to 0, then to -1, and the duck
            // falls in the third step. It then stays at -1, so the duck keeps falling for the rest
            // of the round.
            if (game.goducktimer[n] < 0) game.goduck[n] = Falling;
            else game.goducktimer[n]--;
            if (game.goduck[n] == Falling) Fall(game.duckx[n], aimed: n <= Aimed);
        }
        Mood.Show(game, Figure);
        Grace.Step();
        if (!IsLost) return;

        Figure.Clip("head").gotoAndStop(Mood.Plain);
        Figure.gotoAndPlay("still");
        runner.Stop();
        End();
    }

    void CountDashDown()
    {
        if (game.dashtimer >= 1) game.dashtimer--;
        if (game.dashquick >= 1) game.dashquick--;
        // Arrival may have ended the dash already; without this test the stride would be set back
        // in every ordinary step.
        if (game.dash == NoDash || game.dashtimer >= 1) return;

        game.dash = NoDash;
        runner.Stride = game.speed;
        if (game.still == OnTheWay) ShowRun();
    }

    void Fall(MovieClip duck, bool aimed)
    {
        // A dashing runner is not tested at all, which is what lets it pass through. Otherwise the
        // first touch leaves Ready, so further ducks don't count until the state returns to it.
        if (game.minigethit == Contact.Ready && game.dash == NoDash && Touch(duck, game.tobren))
        {
            game.minigethit = Contact.Touched;
            game.facetimer = Mood.HurtSteps;
        }

        duck.Clip("duckx").rotation += game.duckrotspeed * (aimed ? 1 : -1);
        duck.y += game.duckspeed.Number;
        if (duck.y <= Bottom) return;

        // An aimed duck comes back up to 200 to the left or 199 to the right of where the runner
        // is now, so standing still draws these ducks in.
        duck.x = aimed ? game.tobren.x + Dice.Between(-200, 199) : Dice.Between(-50, 849);
        duck.y = Top;
        round.Score();
        if (!aimed) PlaySoft(OneOf(game.quacksfx[1], game.quacksfx[2]));
    }
}
