namespace Plumiver.Game;

/// <summary>Game 8: bunnies pop up in ten holes and want a tap before they leave. A tap on an empty hole costs a life, too.</summary>
sealed class BunnyGame(MainTimeline game) : MiniGame(game, GameRules.Bunnies, nameof(minigameloop8))
{
    // what bunnygo holds of a hole
    const int Empty = 1, Up = 2;

    const int Kinds = 5, HighestDifficulty = 21;

    // in steps, less the difficulty: how long a bunny stays, and the least that a hole rests after each outcome
    const int Stay = 50, RestAfterCatch = 46, RestAfterMiss = 30, RestAfterLate = 24;

    /// <summary>By hole, the least steps before its first bunny.</summary>
    static readonly int[] firstWaits = [1, 10, 10, 1, 20, 1, 20, 10, 20, 10];

    protected override void SetUp()
    {
        SetPace();
        game.gainpoints = 10;
        game.bunnypopup = 1;
        for (int hole = 1; hole <= firstWaits.Length; hole++)
        {
            game.bunnyshow[hole] = 1;
            game.bunnygo[hole] = Empty;
            game.bunnytapOf[hole] = Flag.No;
            game.bunnytimer[hole] = firstWaits[hole - 1] + Dice.Between(0, 99);
            OnPress(game.bunnybt[hole], $"bunnybt{hole}x");
        }
    }

    [Names("bunnybt{1..10}x")]
    public void Tap(int hole, MouseEvent press)
    {
        if (IsRunning) game.bunnytapOf[hole] = Flag.Yes;
    }

    public void minigameloop8(Event e)
    {
        if (!IsRunning) return;

        game.difficulty = Tiers.ByTens(game.scorex, HighestDifficulty);
        for (int hole = 1; hole <= firstWaits.Length; hole++) Step(hole);
        if (IsLost) End();
    }

    void Step(int hole)
    {
        if (game.bunnytimer[hole] >= 0) game.bunnytimer[hole]--;
        bool up = game.bunnygo[hole] == Up, tapped = game.bunnytapOf[hole] == Flag.Yes, due = game.bunnytimer[hole] < 1;

        // the tap first: it was meant for the hole as the player saw it
        if (tapped && up) Catch(hole);
        else if (tapped) Fail(hole, "miss", RestAfterMiss);
        else if (due && up) Fail(hole, "late", RestAfterLate);
        else if (due) PopUp(hole);
    }

    void PopUp(int hole)
    {
        game.bunnygo[hole] = Up;
        game.bunnyshow[hole] = game.bunnypopup;
        game.bunnytimer[hole] = Stay - game.difficulty;
        game.bunny[hole].gotoAndPlay("popup");
        game.bunny[hole].Clip("bunny").gotoAndStop(game.bunnypopup);
        game.bunnypopup = Next(game.bunnypopup, Kinds);
    }

    void Catch(int hole)
    {
        if (Voice(game.bunnyshow[hole].Int, first: game.playrndsfx == 1) is { } voice) Play(voice);
        round.Score();
        Clear(hole, "catch", RestAfterCatch);
    }

    void Fail(int hole, string outcome, int rest)
    {
        round.LoseLife();
        PlayLoud(game.misssfx);
        Clear(hole, outcome, rest);
    }

    void Clear(int hole, string outcome, int rest)
    {
        int difficulty = game.difficulty.Int;
        game.bunny[hole].gotoAndPlay(outcome);
        game.bunnytimer[hole] = rest - difficulty + Dice.Between(0, 99 - difficulty);
        game.bunnygo[hole] = Empty;
        game.bunnytapOf[hole] = Flag.No;
    }

    Sound? Voice(int kind, bool first) => kind switch
    {
        1 => first ? game.aburozaza1sfx : game.aburozaza2sfx,
        2 => first ? game.abuisa1sfx : game.abuisa2sfx,
        3 => first ? game.abukune1sfx : game.abukune2sfx,
        4 => first ? game.abutuyu1sfx : game.abutuyu2sfx,
        5 => first ? game.abuzuwa1sfx : game.abuzuwa2sfx,
        _ => null,
    };
}
