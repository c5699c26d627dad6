/*
 * Follows levels, stamina and the gift through their counters. updatelevel works out the levels of
 * friends from their points and updatetop writes the bar at the top, so they are called in that
 * order after the values are set. Stamina is refilled by a timer that counts down with the frames.
 */
namespace Plumiver.Tests;

public class LevelTests
{
    [Fact]
    public void Friendships_and_quizzes_raise_the_level_and_the_level_raises_stamina()
    {
        using var game = TestGame.AtHome();
        Assert.Equal("Lv.1 Stamina 200/200 0", Bar());

        // The values sit at the edges: 99 is still level 1 and 100 is level 2, 4101100 just
        // reaches 20, and a negative count falls back to 1.
        int[] points = [99, 100, 300, 4101099, 4101100, -1];
        for (int n = 1; n <= points.Length; n++) game[$"xp{n}"] = points[n - 1];
        (game["qc1"], game["o1"], game["staminax"]) = (2, 1005, 198);
        game.Call("updatelevel");
        game.Call("updatetop");

        Assert.Equal([1, 2, 3, 19, 20, 1], points.Select((_, i) => game[$"ulevel{i + 1}"].Int));
        // The 15 levels above the first add 5 stamina each: 200 + 75 = 275.
        Assert.Equal("Lv.16 Stamina 198/275 1,005", Bar());    // 1, and 1 + 6 + 7 of friends, and a quiz

        string Bar() => $"{game["topbar.lvlx.text"]} {game["topbar.stamx.text"]} {game["topbar.gemsx.text"]}";
    }

    [Fact]
    public void Stamina_comes_back_in_time()
    {
        using var game = TestGame.AtHome();
        (game["stamtimer"], game["staminax"]) = (2, 190);
        game.Step(2);
        // The second frame brings the timer to its end, which gives 5 points and starts it again
        // at 360.
        Assert.Equal((195, 360), (game["staminax"].Int, game["stamtimer"].Int));

        // the clock runs on in the options, where nothing cuts stamina
        game.Tap("bottombar.chatbt");
        (game["stamtimer"], game["staminax"]) = (1, 200);
        game.Step();
        // A refill may go past the limit of 200 and is not trimmed on this page.
        Assert.Equal(205, game["staminax"]);
    }

    [Fact]
    public void The_gift_is_given_once()
    {
        using var game = TestGame.AtHome();
        game.Call("claimsystem.gotoAndStop", 2);
        game.Tap("claimsystem.claimbt");
        // The handler is called directly, as if a second click had still got through; the gems
        // must stay at 20000.
        game.Call("claimsystem.claimbtx");
        Assert.Equal((20000, 201, true), (game["o1"].Int, game["giftsclaimed"].Int, game["claimsystem.soldx.visible"].Truth));
    }
}
