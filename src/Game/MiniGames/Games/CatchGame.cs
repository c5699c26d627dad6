/*
 * Drops treats in a fixed rotation and scores those that the catcher touches. A tap gives the
 * runner its target, onEnterFramex carries the figure there, and minigameloop2 releases, moves and
 * tests the treats. Fall records a touch in game.minigethit, and CountCatch turns it into a point,
 * a sound and a glow later in the same step. The score picks the tier, so speed, spin, interval
 * and stride change together.
 */
namespace Plumiver.Game;

/// <summary>Game 2: treats drop one after the other, and the catcher runs to where the player taps.</summary>
sealed class CatchGame(MainTimeline game) : MiniGame(game, GameRules.Catch, nameof(minigameloop2))
{
    // what goduck holds of a treat
    const int Idle = 1, Falling = 2;

    const int Treats = 12, Bottom = 650, AfterCatch = -140, AfterMiss = -105, GlowSteps = 5;
    const uint Green = 0x66FF66;
    const double SunTurn = 0.5;

    static readonly Tiers<(int Fall, int Spin, int Interval, int Stride)> tiers = new(
        (10, (7, 15, 16, 30)), (20, (8, 18, 15, 30)), (30, (9, 21, 14, 30)),
        (40, (10, 24, 13, 34)), (50, (11, 27, 12, 34)), (60, (12, 30, 11, 34)),
        (70, (13, 33, 10, 38)), (80, (14, 36, 9, 38)), (90, (15, 39, 8, 38)),
        (100, (16, 42, 7, 42)), (Tiers.Beyond, (17, 45, 6, 42)));

    readonly Runner runner = new(game, nameof(onEnterFramex));

    MovieClip Figure => game.quib.Clip("quib");

    protected override void SetUp()
    {
        // Each treat keeps the height it has on the stage and gets a random x; later returns use
        // fixed heights above the screen.
        for (int n = 1; n <= Treats; n++) PutBack(n, game.nugget[n].y);
        // With the timer at 1, the first running step already releases treat 1.
        game.nuggetdrop = game.nuggetdroptimer = 1;
        // This interval and the speeds below last until the first running step, which overwrites
        // them from the tiers.
        game.nuggetdroptimercd = 10;
        game.duckspeed = 15;
        game.duckrotspeed = 25;

        runner.Stop();
        game.scaler = game.quib.scaleX;
        game.charani = Gait.Standing;
        game.speed = 20;
        game.facetimer = 0;
        Glow(0);
        OnPress(game.box, nameof(myClickReactionx));
    }

    public void myClickReactionx(MouseEvent press)
    {
        if (!IsRunning) return;

        runner.RunToTap();
        runner.Stride = game.speed;
        // A tap during a run changes the target and leaves the animation alone, which would
        // otherwise jump back to its start.
        if (game.charani == Gait.Standing) Figure.gotoAndPlay("run");
        game.charani = Gait.Running;
    }

    public void onEnterFramex(Event e)
    {
        // The order matters: the runner does not move once the round has stopped. A true result
        // from its step is taken as arrival and puts the figure back to standing.
        if (!IsRunning || !runner.Step(game.quib)) return;

        game.charani = Gait.Standing;
        Figure.gotoAndPlay("still");
    }

    public void minigameloop2(Event e)
    {
        game.bgb.Clip("sunx").rotation += SunTurn;
        if (!IsRunning) return;

        (game.duckspeed, game.duckrotspeed, game.nuggetdroptimercd, game.speed) = tiers[game.scorex];
        if (--game.nuggetdroptimer < 1)
        {
            game.goduck[game.nuggetdrop] = Falling;
            game.nuggetdrop = Next(game.nuggetdrop, Treats);
            game.nuggetdroptimer = game.nuggetdroptimercd;
        }

        for (int n = 1; n <= Treats; n++)
            if (game.goduck[n] == Falling) Fall(n);
        // Both calls come after all treats have moved, so they see the touch or miss of this very
        // step.
        Mood.Show(game, Figure);
        CountCatch();
        if (!IsLost) return;

        Figure.gotoAndPlay("still");
        Figure.Clip("head").gotoAndStop(Mood.Done);
        runner.Stop();
        End();
    }

    void Fall(int n)
    {
        var treat = game.nugget[n];
        // The first touch leaves Ready, so a second treat on the catcher in the same step is not
        // caught and falls on.
        if (game.minigethit == Contact.Ready && Touch(treat, game.quib))
        {
            game.minigethit = Contact.Touched;
            PutBack(n, AfterCatch);
        }

        // A treat just caught passes through here as well: it moves from -140 to -133 at a fall of
        // 7 and, being idle, stays there until its next release.
        treat.Clip("nugget").rotation += game.duckrotspeed.Number;
        treat.y += game.duckspeed.Number;
        if (treat.y <= Bottom) return;

        PutBack(n, AfterMiss);
        Play(game.misssfx);
        game.facetimer = Mood.HurtSteps;
        round.LoseLife();
    }

    void PutBack(int n, double y)
    {
        game.goduck[n] = Idle;
        game.nugget[n].x = Dice.Between(50, 799);
        game.nugget[n].y = y;
    }

    /// <summary>The catcher glows after a catch, and lets treats pass meanwhile.</summary>
    void CountCatch()
    {
        if (game.minigethit == Contact.Touched)
        {
            game.minigethit = Contact.Recovering;
            // The count starts in the step after the catch and reaches 0 in the fifth. Fall runs
            // before it, so treats pass for five steps and can be caught again in the sixth.
            game.minigethittimer = GlowSteps;
            PlayCatch();
            round.Score();
            Glow(0.5);
        }
        else if (game.minigethit == Contact.Recovering && --game.minigethittimer < 1)
        {
            game.minigethit = Contact.Ready;
            Glow(0);
        }
    }

    void Glow(double strength) => Contact.Tint(game.quib, game.minic, Green, strength);
}

/// <summary>The catcher's figure: it stands or runs, round and round.</summary>
[Symbol("quibcatch_5231")]
public sealed partial class Catcher : MovieClip
{
    public MovieClip head, shadow;

    /// <summary>
    /// The two animations loop by jumping back to their own labels, so a change of gait has to be a
    /// gotoAndPlay from outside.
    /// </summary>
    public void frame25() => gotoAndPlay("still");
    public void frame38() => gotoAndPlay("run");
    public void frame53() => stop();
}
