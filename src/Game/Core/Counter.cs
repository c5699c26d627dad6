namespace Plumiver.Game;

/// <summary>What the saved counters <c>o1</c> to <c>o50</c> hold, as far as the game uses them.</summary>
static class Counter
{
    public const int Gems = 1, StepsPlayed = 7, Countdown = 30;

    /// <summary>Which of two fonts shows what players write, and the two numbers that it can hold.</summary>
    public const int Font = 13, FirstFont = 1, SecondFont = 2;

    /// <summary>Rude texts since the last ban, the steps that are left of a ban, and the bans so far.</summary>
    public const int RudeTexts = 14, StepsBanned = 15, Bans = 16;
}
