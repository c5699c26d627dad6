using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class HostTests
{
    [Fact]
    public void The_title_makes_the_first_host_and_home_takes_over()
    {
        using var game = TestGame.AtTitle();
        var first = game["gpzRuntime"];
        Assert.True(first["stage"].IsNull);

        game.GoHome();
        Assert.True(game["gpzRuntime"] == game["custombox"]);
        Assert.True(first["gpaCache"] == game["custombox.gpaCache"]);

        game.Call("gotoAndStop", "optionspage");
        Assert.True(game["gpzRuntime"].Is(out CustomiseScreen? host) && host.stage == null && host.gchRoot == Stage.Root);
    }

    [Fact]
    public void Fifty_visits_home_leave_one_host()
    {
        using var game = TestGame.AtHome();
        var visits = new List<WeakReference>();
        int listeners = World.Current.EnterFrame.Length;
        for (int i = 0; i < 50; i++)
        {
            visits.Add(new(game["custombox"].Object));
            game.Call("gotoAndStop", "optionspage");
            game.Call("gotoAndStop", "home");
        }
        Assert.Equal(listeners, World.Current.EnterFrame.Length);

        GC.Collect();
        Assert.True(visits.Count(v => v.IsAlive) <= 1, $"{visits.Count(v => v.IsAlive)} old screens are still in memory");
    }
}
