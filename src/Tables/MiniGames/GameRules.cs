namespace Plumiver.Tables;

/// <summary>What sets the round of one mini-game apart from the others.</summary>
/// <param name="Label">Its frame of the main timeline.</param>
/// <param name="Map">What <c>mapx</c> holds meanwhile.</param>
/// <param name="Track">Its music.</param>
/// <param name="Steps">The scores from which each of the <see cref="Prizes"/> is paid.</param>
sealed record GameRules(string Label, int Map, int Lives, int Track, int[] Steps)
{
    /// <summary>The gems that each step pays.</summary>
    public static readonly int[] Prizes = [2, 5, 10, 20, 30, 40, 50, 100];

    /// <summary>The bonus game pays so many times as much.</summary>
    public const int BonusFactor = 2;

    static readonly int[]
        slow = [10, 25, 40, 60, 80, 100, 150, 250],
        medium = [10, 30, 50, 75, 100, 150, 200, 500],
        fast = [20, 40, 75, 100, 150, 250, 500, 1000];

    public static readonly GameRules
        Quiz    = new("minigame1", Map: 31, Lives: 3,  Track: 7,  slow),
        Catch   = new("minigame2", Map: 32, Lives: 5,  Track: 4,  slow),
        Ducks   = new("minigame3", Map: 33, Lives: 3,  Track: 8,  fast),
        Rhythm  = new("minigame4", Map: 35, Lives: 5,  Track: 16, fast),
        Moons   = new("minigame5", Map: 36, Lives: 3,  Track: 2,  medium),
        Balls   = new("minigame6", Map: 36, Lives: 10, Track: 10, slow),
        Lanes   = new("minigame7", Map: 37, Lives: 10, Track: 6,  fast),
        Bunnies = new("minigame8", Map: 38, Lives: 3,  Track: 3,  fast);

    /// <summary>In the order of the numbers that <c>minigame</c> and <c>bonusgame</c> hold.</summary>
    public static readonly GameRules[] All = [Quiz, Catch, Ducks, Rhythm, Moons, Balls, Lanes, Bunnies];

    public static GameRules? Of(Value number) => Place.Among(All.Length, number) is { } n ? All[n - 1] : null;
}
