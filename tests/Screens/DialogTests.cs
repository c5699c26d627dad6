using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class DialogTests
{
    [Fact]
    public void The_tutorial_gives_gems_once()
    {
        using var game = TestGame.AtHome(tutorial: true);
        game.StepUntil(() => game["tutorialgo.currentFrame"] == 31);
        game.Tap("tutorialgo.rightbt");
        Assert.Equal(32, game["tutorialgo.currentFrame"].Int);
        game.Tap("tutorialgo.leftbt");
        game.Tap("tutorialgo.skipbt");
        Assert.Equal((200, 1), (game["o1"].Int, game["tutorialgo.currentFrame"].Int));

        game.Restart();
        game.GoHome();
        game.Step(40);
        Assert.Equal((200, 1), (game["o1"].Int, game["tutorialgo.currentFrame"].Int));
    }

    [Fact]
    public void The_code_sheet_copies_what_it_shows()
    {
        using var game = TestGame.AtHome();
        (game["namex1"], game["haircolor1"], game["shoescoloralt1"], game["capecolor1"], game["stance1"]) = ("Mira", "0x000000", "0x123456", "0x123456", 305);
        game.Tap("otherbts.numbt");
        Assert.Equal("Mira 305 121", $"{game["numshow.namex.text"]} {game["numshow.numx17.num.text"]} {game["numshow.numx31.num.text"]}");

        game.Tap("numshow.copybt");
        string preset = Platform.Current.GetClipboard();
        Assert.StartsWith("pname = 'Mira';pgend = ", preset);
        Assert.Matches(";pshoea = 1;.*;pcapec|;pcapec = 14;.*;pshoea = 1;", preset);
        Assert.Equal(77, preset.Count(c => c == ';'));

        game.Tap("numshow.colorbt");
        string scheme = Platform.Current.GetClipboard();
        Assert.StartsWith("haircolor = 121;eyecolor = ", scheme);
        Assert.Equal(20, scheme.Count(c => c == ';'));

        game.Tap("numshow.closebt");
        Assert.Equal(1, game["numopen"].Int);
    }

    [Fact]
    public void A_background_shows_at_once_and_after_a_restart()
    {
        using var game = TestGame.AtHome();
        game.Tap("otherbts.bgbt");
        game.Tap("bgscenego.rightbt");
        game.Tap("bgscenego.rightbt");
        game.Tap("bgscenego.bgbt7");
        Assert.Equal((57, 1), (game["skitback.currentFrame"].Int, game["bgscenego.currentFrame"].Int));

        game.Call("savechar");
        game.Restart();
        game.GoHome();
        game.Tap("otherbts.bgbt");
        Assert.Equal("57 3/24", $"{game["skitback.currentFrame"]} {game["bgscenego.pagex.text"]}");
    }

    [Fact]
    public void Links_ask_before_they_open()
    {
        using var game = TestGame.AtHome();
        game.Tap("bottombar.chatbt");
        game.Step(30);
        game.Tap("creditsbt");
        game.Tap("creditsx.socialbt23");
        Assert.Equal(Links.OfCredits(23), game["creditsx.confirmgo.linkx.text"].Text);
        game.Tap("creditsx.confirmgo.closebt");

        game.Tap("creditsx.npclistbt");
        var list = (ListOfNames)game["creditsx"].As<DisplayObjectContainer>()!.Kids.First(k => k is ListOfNames);
        list.CallMember("sociallinkbt2xe", []);
        Assert.Equal(1, list.confirmgo.currentFrame);
        list.CallMember("sociallinkbt2xu728", []);
        Assert.Equal(Links.OfPerson(28, 2), list.linkname.Text);
        Assert.Equal(2, list.confirmgo.currentFrame);
    }

    [Fact]
    public void A_reset_holds_though_the_program_dies_on_the_title()
    {
        using var game = TestGame.AtHome();
        (game["namex1"], game["o1"]) = ("Gone", 500);
        game.Call("savechar");
        game.Tap("bottombar.chatbt");
        game.Step(30);
        game.Tap("resetbt");
        game.Tap("resetdata.yesbt");
        Assert.Equal((3, 1, 0), (game["mapx"].Int, game["firsttime"].Int, game["o1"].Int));

        game.Step(72);
        game.Kill();
        game.StepUntil(() => game["mapx"] == 3);
        Assert.Equal(1, game["firsttime"].Int);
    }
}
