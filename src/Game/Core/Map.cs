namespace Plumiver.Game;

/// <summary>The screens of the game, by the numbers that <c>mapx</c> holds.</summary>
static class Map
{
    public const int Opening = 1, Loading = 2, Title = 3, Home = 5, Games = 6, GameIntro = 7, Options = 10,
        Studio = 22, SkitMaker = 23, Skit = 24, Prizes = 26, Life = 30, FirstGame = 31, Retry = 99;
}
