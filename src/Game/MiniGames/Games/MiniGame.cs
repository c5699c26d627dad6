namespace Plumiver.Game;

/// <summary>A mini-game: a set-up, and a loop that plays one step of it.</summary>
/// <remarks>
/// The loop listens on the stage and never asks which screen shows. Only <see cref="End"/> takes it away,
/// so the frame of a game must offer no other way out than its results, or a retry of the same game.
/// </remarks>
/// <param name="loop">The name of the game's loop.</param>
abstract class MiniGame(MainTimeline game, GameRules rules, string loop) : ScreenController(game)
{
    protected Round round => game.Round;
    protected bool IsRunning => game.startgame == RoundState.Running;
    protected bool IsLost => game.livesx < 1;

    public sealed override void Enter()
    {
        round.SetUp(rules);
        SetUp();
        On(stage, "enterFrame", loop);
    }

    /// <summary>Sets the game's own state and listens to its buttons.</summary>
    protected abstract void SetUp();

    /// <summary>Stops the game and brings the results.</summary>
    protected void End()
    {
        game.startgame = RoundState.Waiting;
        HandOver(RoundResults.Entrance);
    }

    protected void HandOver(int resultsFrame)
    {
        game.minigameover.gotoAndPlay(resultsFrame);
        Off(stage, "enterFrame", loop);
    }

    /// <summary>The fields for pace that most games set, whether they go by them or not.</summary>
    protected void SetPace(int timer = 120, int longest = 120)
    {
        game.difficulty = 1;
        game.timer = timer;
        game.maxtimer = longest;
    }

    protected void Play(Sound effect) => game.Audio.PlayEffect(effect);
    protected void PlayLoud(Sound effect) => Play(effect, game.myTransform2);
    protected void PlaySoft(Sound effect) => Play(effect, game.myTransform);
    protected void PlayCatch() => PlayLoud(OneOf(game.catch1sfx, game.catch2sfx));

    void Play(Sound effect, Value volume)
    {
        Play(effect);
        game.myChannel2.soundTransform = volume.As<SoundTransform>()!;
    }

    protected Sound OneOf(Sound first, Sound second)
    {
        game.playrndsfx = Dice.Roll(2);
        return game.playrndsfx == 1 ? first : second;
    }

    protected static MovieClip HitBox(MovieClip thing) => thing.Clip("hitbox");
    protected static bool Touch(MovieClip one, MovieClip other) => HitBox(one).hitTestObject(HitBox(other));

    /// <summary>The number after this one among so many that take turns.</summary>
    protected static int Next(Value turn, int count) => turn.Int % count + 1;
}
