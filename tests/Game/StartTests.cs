namespace Plumiver.Tests;

public class StartTests
{
    [Fact]
    public void The_first_start_leads_through_the_terms_to_home_and_the_second_remembers()
    {
        using var game = TestGame.Start();
        game.StepUntil(() => game["mapx"] == 3);
        game.StepUntil(() => game["touchx.visible"].Truth);
        Assert.Equal(1, game["firsttime"].Int);

        game.Tap("touchx");
        game.Tap("termsopen.continuebt");
        Assert.Equal(1, game["checkterms"].Int);
        game.Tap("termsopen.agreebt");
        game.Tap("termsopen.continuebt");
        game.StepUntil(() => game["currentFrame"] == 10);
        Assert.Equal(2, game["firsttime"].Int);
    }
}
