using Plumiver.Player;

namespace Plumiver.Tests;

public sealed class GameHostTests
{
    [Fact]
    public void The_game_starts_on_the_sample_content_and_keeps_what_was_saved()
    {
        using var game = TestGame.Start();
        game.Step(5);

        var saves = SharedObject.getLocal("test", "/");
        saves.data["hair"] = 12;
        saves.flush();
        game.Restart();

        Assert.True(SharedObject.getLocal("test", "/").data["hair"] == 12);
    }
}
