/*
 * Checks that a link opens after a question has shown its address and been answered with yes.
 * AtCredits leads to the credits, and Confirm reads the shown address, says yes and compares it
 * with the link that the game last opened. The tests go through the tiles, the list of names and
 * the claim screen this way.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class LinkTests
{
    /// <summary>
    /// The caller owns the game and has to dispose of it.
    /// </summary>
    static TestGame AtCredits()
    {
        var game = TestGame.AtHome();
        game.Tap("bottombar.chatbt");
        game.Tap("creditsbt");
        return game;
    }

    /// <summary>Says yes to the question of a panel, and answers the address that it showed.</summary>
    static string Confirm(TestGame game, string panel)
    {
        string shown = game[panel + ".confirmgo.linkx.text"].Text!;
        // Rules out a pass on an old link. LastLink keeps its value between calls, so two links
        // confirmed one after the other must have different addresses.
        Assert.NotEqual(shown, game.LastLink);
        game.Tap(panel + ".confirmgo.yesbt");
        Assert.Equal((shown, 1), (game.LastLink, game[panel + ".confirmgo.currentFrame"].Int));
        Assert.Matches("^https?://", shown);
        return shown;
    }

    [Fact]
    public void Each_link_of_the_credits_opens_what_it_shows()
    {
        using var game = AtCredits();
        game.Tap("creditsx.socialbt5");
        game.Tap("creditsx.confirmgo.closebt");
        Assert.Null(game.LastLink);

        for (int n = 1; n <= Links.Tiles.Length; n++)
        {
            game.Tap($"creditsx.socialbt{n}");
            Assert.Equal(Links.OfCredits(n), Confirm(game, "creditsx"));
        }
    }

    [Fact]
    public void So_does_each_link_of_the_list_of_names()
    {
        using var game = AtCredits();
        game.Tap("creditsx.npclistbt");

        // it has no name of its own
        MainTimeline.Current["list"] = game["creditsx"].As<DisplayObjectContainer>()!.Kids.OfType<ListOfNames>().Single();
        for (int row = 1; row <= Links.All.Length; row++)
            for (int side = 1; side <= (Links.OfPerson(row, 2) == Links.None ? 1 : 2); side++)
            {
                game.Tap($"list.socialbts{row}.bt{side}");
                Assert.Equal(Links.OfPerson(row, side), Confirm(game, "list"));
            }

        // row 6 has a single address, and row 28 a handler whose name breaks the rule
        Value click = game["myChannel2"];
        game.Call("list.sociallinkbt2xe");
        // The panel still on frame 1 and the unchanged myChannel2 show that the call for a second
        // address that row 6 lacks had no effect on either.
        Assert.Equal((1, click), (game["list.confirmgo.currentFrame"].Int, game["myChannel2"]));
        Assert.True(game["list.sociallinkbt2xu728"].Is(out AsFunc? _));

        game.Tap("creditsx.closebt2");
        Assert.Equal(2, game["creditsx.currentFrame"]);
    }

    [Fact]
    public void A_second_link_does_not_change_an_open_question()
    {
        using var game = AtCredits();
        game.Tap("creditsx.socialbt1");
        game.Call("creditsx.sociallinkbt1xr");
        // A tuple is evaluated from left to right, so linkname is read while the question is still
        // open. It already holds link 19, yet the panel shows and opens link 1.
        Assert.Equal((Links.OfCredits(19), Links.OfCredits(1)), (game["creditsx.linkname"].Text, Confirm(game, "creditsx")));

        game.Tap("creditsx.closebt");
        game.Tap("bottombar.homebt");
        game.Call("giftbtxd");
        game.Step();
        game.Tap("claimsystem.ratebt");
        game.Call("claimsystem.vurnbtx");
        Assert.Equal((Links.Friends, Links.Rating), (game["claimsystem.currentlink"].Text, Confirm(game, "claimsystem")));
    }
}
