/*
 * Runs a round in which each ball switches between waiting and flying. SetUp staggers the releases
 * and wires the pointer; after that, minigameloop6 moves every ball once per step while the runner
 * moves the swimmer from its own frame handler. Both sides meet in the shared game fields: the
 * press handlers set orlietouching, and the loop reads it to give the runner a new target. A lost
 * round removes the stage listener before it ends.
 */
namespace Plumiver.Game;

/// <summary>Game 6: the swimmer follows the held pointer and keeps six balls out of the water.</summary>
sealed class BallGame(MainTimeline game) : MiniGame(game, GameRules.Balls, nameof(minigameloop6))
{
    // what ballgo holds of a ball
    const int Waiting = 1, InPlay = 2;

    const int Balls = 6, HighestSpeed = 16, ReleaseSteps = 20, StepsAfterMiss = 50;

    // where a ball is put when it has met something, and where it waits after a miss
    const int OnHead = 410, AtLeft = 55, AtRight = 796, AtTop = 66, Sunk = 560, WaitX = 425, WaitY = 108;

    /// <summary>Degrees that a ball turns for each step of speed.</summary>
    const double Spin = 1.2;

    static readonly Tiers<int> strides = new((50, 25), (100, 27), (150, 29), (Tiers.Beyond, 31));

    readonly Runner runner = new(game, nameof(onEnterFramexf));

    /// <summary>
    /// Read anew at each release, header and bounce off the top, so a ball already in flight keeps
    /// its old vertical speed until one of these happens.
    /// </summary>
    double BallSpeed => game.speed.Number + game.basespeed.Number;

    protected override void SetUp()
    {
        SetPace();
        game.basespeed = 4;
        for (int n = 1; n <= Balls; n++)
        {
            // Ball 1 gets 0 and starts in the first running step, ball 2 waits 20 steps and ball 6
            // waits 100.
            game.balltimer[n] = (n - 1) * ReleaseSteps;
            game.ballgo[n] = Waiting;
            game.ballx[n].Clip("ballx").gotoAndStop(n);
        }
        // The walls and hit boxes are only hidden: hitTestObject compares bounds and works on
        // invisible clips too.
        game.hitleft.visible = game.hitright.visible = game.hittop.visible = HitBox(game.orlie).visible = false;

        runner.Stop();
        game.orliespeed = strides[game.scorex];
        game.orlietouching = Flag.No;
        OnPress(game.orlietouch, nameof(orlietouchx));

        // the stage hears a release wherever the pointer has gone meanwhile
        On(stage, "mouseUp", nameof(orlietouchxx));
    }

    public void orlietouchx(MouseEvent press) => game.orlietouching = Flag.Yes;
    public void orlietouchxx(MouseEvent release) => game.orlietouching = Flag.No;
    public void onEnterFramexf(Event e) => runner.Step(game.orlie);

    public void minigameloop6(Event e)
    {
        game.speed = Tiers.ByTens(game.scorex, HighestSpeed);
        game.orliespeed = strides[game.scorex];
        if (!IsRunning) return;

        if (game.orlietouching == Flag.Yes)
        {
            runner.FollowPointer();
            runner.Stride = game.orliespeed;
        }

        for (int n = 1; n <= Balls; n++)
        {
            // Wait may set the ball to InPlay, and the next test then lets it fly in the same
            // step. With the tests swapped, each release would come one step later.
            if (game.ballgo[n] == Waiting) Wait(n);
            if (game.ballgo[n] == InPlay) Fly(n);
        }
        if (!IsLost) return;

        // The stage is not part of this screen, so its listener would stay on after the round if
        // it were not taken off here.
        Off(stage, "mouseUp", nameof(orlietouchxx));
        End();
    }

    void Wait(int n)
    {
        if (game.balltimer[n] > 0)
        {
            game.balltimer[n]--;
            return;
        }
        // No sideways speed and a positive vertical one: the ball drops straight down until the
        // swimmer heads it.
        game.ballxspeed[n] = 0;
        game.ballyspeed[n] = BallSpeed;
        game.ballgo[n] = InPlay;
    }

    void Fly(int n)
    {
        var ball = game.ballx[n];
        if (Touch(ball, game.orlie)) Head(n);
        if (Meets(game.hitleft)) Rebound(AtLeft);
        if (Meets(game.hitright)) Rebound(AtRight);
        if (Meets(game.hittop))
        {
            ball.y = AtTop;
            game.ballyspeed[n] = BallSpeed;
        }

        // At speed 5 and base speed 4 this gives 5 * 1.2 + 4 = 10 degrees. A ball with no sideways
        // speed turns the same way as one flying left.
        double turn = game.speed * Spin + game.basespeed.Number;
        ball.Clip("ballx").rotation += game.ballxspeed[n] >= 1 ? turn : -turn;
        ball.x += game.ballxspeed[n].Number;
        ball.y += game.ballyspeed[n].Number;
        if (ball.y > Sunk) Miss(n);

        bool Meets(MovieClip wall) => HitBox(ball).hitTestObject(wall);

        void Rebound(int x)
        {
            // The fixed position comes with the flip of the sign, since a ball that still
            // overlapped the wall in the next step would be turned round again.
            ball.x = x;
            game.ballxspeed[n] = -game.ballxspeed[n];
        }
    }

    void Head(int n)
    {
        game.orlie.Clip("sploosh").gotoAndPlay(1);
        game.ballx[n].y = OnHead;
        // The sideways speed is drawn afresh at every header, so the ball's earlier direction has
        // no influence on the next one.
        game.ballxspeed[n] = Dice.Between(-15, 14);
        game.ballyspeed[n] = -BallSpeed;
        round.Score();
        PlayCatch();
    }

    void Miss(int n)
    {
        round.LoseLife();
        PlayLoud(game.misssfx);
        game.balltimer[n] = StepsAfterMiss;
        game.ballgo[n] = Waiting;
        game.ballx[n].x = WaitX;
        game.ballx[n].y = WaitY;
    }
}
