using Plumiver.Engine;
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>Whatever a player taps, in whatever order, no script may fail.</summary>
public sealed class RandomTapsTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Five_hundred_taps_anywhere_raise_no_error(int seed)
    {
        using var game = TestGame.AtHome();
        var random = new Random(seed);
        for (int i = 0; i < 500; i++)
        {
            game.Tap(random.Next(850), random.Next(500));
            if (i % 50 == 0) game.Type("abc");

            // nobody can choose a file here
            RuntimeNotice.Dismiss();
            if (i % 70 == 0) game.Press(Key.Return);
        }
    }
}
