/*
 * Tests the dress-up screen as a whole: its buttons, the layout, requests and bans that concern
 * the studio, and the repair of saved characters. The state lies in a few variables that the tests
 * set or read: mapx is 5 while the player is at home, custompage is the open tab, and numopen and
 * hideall are 1 when nothing covers or hides the screen. customupdate turns these into positions
 * and visible bars, and fixcolor mends what a character wears.
 */
namespace Plumiver.Tests;

public class HomeTests
{
    /// <summary>
    /// One long walk through the screen in a single game, so a button that leaves something open or
    /// hidden makes a later tap fail.
    /// </summary>
    [Fact]
    public void Every_button_can_be_tapped()
    {
        using var game = TestGame.AtTitle();
        game.GoHome();
        // The first visit starts the tutorial, and its skip button is tapped once frame 31 is
        // reached.
        game.StepUntil(() => game["tutorialgo.currentFrame"] == 31);
        game.Tap("tutorialgo.skipbt");

        // a second visit must not double any listener
        game.Tap("bottombar.chatbt");
        game.Tap("bottombar.homebt");
        Assert.Equal(5, game["mapx"]);

        // If the second visit had added a listener again, this one tap would count as two steps of
        // the zoom.
        game.Tap("otherbts.zoombt");
        Assert.Equal(2, game["zoomin"]);
        game.Tap("otherbts.visiblebt");
        game.Tap(20, 20);
        Assert.Equal(1, game["hideall"]);
        game.Tap("otherbts.bgbt");
        game.Tap("bgscenego.closebt");
        game.Tap("otherbts.numbt");
        game.Tap("numshow.closebt");

        game.Tap("leftbar.selectbt");
        game.Tap("leftbar.selectbt");
        Assert.Equal(1, game["selecton"]);

        game.Tap("otherbts.slotsbt");
        // Going down from 20 ends on slot 1, so the rest of the test works on the first character.
        for (int n = 20; n > 0; n--) game.Tap($"leftbar.slotbt{n}");
        game.Tap("leftbar.closebt");

        List<(int Tab, int Zoom)> opened = [];
        foreach (string tab in "presetbtt bodybt hairbt facebt clothesbt otherbt weaponbt profilebt".Split(' '))
        {
            game.Tap("rightbar." + tab);
            game.Step(2);
            // A tab brings its own zoom along, so the pair is recorded: faces open at 5 and
            // clothes at 4, for example.
            opened.Add((game["custompage"].Int, game["zoomin"].Int));
        }
        Assert.Equal([(2, 1), (3, 1), (4, 2), (5, 5), (6, 4), (7, 2), (8, 2), (9, 1)], opened);

        foreach (string tool in "zoombt visiblebt".Split(' ')) game.Tap("otherbts." + tool);
        game.Tap(20, 20);
        game.Tap("custombox.closebt");
        Assert.Equal((5, 1, 1), (game["mapx"].Int, game["custompage"].Int, game["custombox.currentFrame"].Int));

        int clock = game["o7"].Int;
        // The clock o7 gains one per frame. Ten frames must add exactly 10; a frame listener
        // registered twice would add 20.
        game.Step(10);
        Assert.Equal(clock + 10, game["o7"].Int);
    }

    /// <summary>
    /// An open tab takes away the left and bottom bars, and zoom and tab together place the figure:
    /// zoom 5 puts it at x 215 on tab 3 but at 125 on tab 5. With hideall at 2 no bar shows, though
    /// the box still goes to its frame. Tabs 0 and 10 do not exist and leave the box on frame 1.
    /// </summary>
    [Theory]
    // numopen, hideall, custompage, zoomin: figure, box, what shows
    [InlineData(1, 1, 1, 1, 431, 408, 1, "leftbar bottombar rightbar custombox otherbts")]
    [InlineData(1, 1, 3, 5, 215, 680, 7, "rightbar custombox otherbts")]
    [InlineData(1, 1, 5, 5, 125, 680, 16, "rightbar custombox otherbts")]
    [InlineData(1, 1, 9, 2, 215, 470, 37, "rightbar custombox otherbts")]
    [InlineData(1, 2, 4, 3, 431, 540, 11, "")]
    [InlineData(2, 1, 1, 1, 124, 408, 1, "")]
    [InlineData(4, 1, 1, 1, 431, 470, 1, "")]
    [InlineData(6, 1, 1, 4, 550, 408, 1, "leftbar bottombar custombox")]
    [InlineData(7, 1, 1, 4, 160, 470, 1, "")]
    [InlineData(1, 1, 10, 6, 144, 408, 1, "rightbar custombox otherbts")]    // a tab and a zoom that there are not
    [InlineData(1, 1, 0, 1, 431, 408, 1, "leftbar bottombar rightbar custombox otherbts")]
    public void The_layout_follows_the_state(int open, int hidden, int tab, int zoom, double x, double y, int box, string shown)
    {
        using var game = TestGame.AtHome();
        (game["numopen"], game["hideall"], game["custompage"], game["zoomin"]) = (open, hidden, tab, zoom);
        game.Call("customupdate");

        Assert.Equal((x, y, box), (game["char.x"].Number, game["char.y"].Number, game["custombox.currentFrame"].Int));
        string[] bars = ["leftbar", "bottombar", "rightbar", "custombox", "otherbts"];
        Assert.Equal(shown, string.Join(' ', bars.Where(bar => game[bar + ".visible"].Truth)));
        // An open of 7 lasts for one layout only: customupdate places the figure for it and sets
        // numopen back to 1.
        Assert.Equal(open == 7 ? 1 : open, game["numopen"]);
    }

    [Fact]
    public void The_figure_stands_in_its_pose_on_the_first_visit_after_a_start()
    {
        using var game = TestGame.AtHome();
        game["stance1"] = 29;
        game.Restart();
        game.GoHome();
        Assert.Equal(29, game["char.char.currentFrame"]);
    }

    [Fact]
    public void The_studio_can_ask_for_a_character_to_be_dressed()
    {
        using var game = TestGame.AtHome();
        Assert.False(game["custombox.studiobt.visible"].Truth);

        (game["backx"], game["dressslot"]) = (5, 7);
        // The request is taken up on arrival, so the player has to leave for the options and come
        // back. It opens slot 7 on the face tab and is then used up: backx is 1 again, and a later
        // visit is an ordinary one.
        game.Tap("bottombar.chatbt");
        game.Tap("bottombar.homebt");
        Assert.Equal((7, 5, 5, true), (game["slot"].Int, game["custompage"].Int, game["zoomin"].Int, game["custombox.studiobt.visible"].Truth));
        Assert.Equal((1, 1), (game["backx"].Int, game["gotodressup"].Int));
    }

    [Theory]
    [InlineData("bottombar.studiobt"), InlineData("otherbts.skitmakerbtt")]
    public void A_banned_player_is_told_so_and_stays_home(string button)
    {
        using var game = TestGame.AtHome();
        // A value of 2 in o15 marks the ban. Closing the message must not lift it, which is why it
        // is read again at the end.
        game["o15"] = 2;
        game.Tap(button);
        Assert.Equal((5, 2), (game["mapx"].Int, game["studioban.currentFrame"].Int));

        game.Tap("studioban.yesbt");
        Assert.Equal((1, 2), (game["studioban.currentFrame"].Int, game["o15"].Int));
    }

    /// <summary>
    /// The suffix 4 picks the fourth character. Heads end at 7, so 8 becomes 1. A shirt is mended
    /// for having any of the skin tones, not just the wearer's: 0xFFE5CB is replaced although the
    /// skin is 0xFFF0E2. Sleeves are exempt.
    /// </summary>
    [Theory]
    [InlineData("head", "8", "1")]
    [InlineData("head", "7", "7")]
    [InlineData("shirtcolor", "0xFFE5CB", "0xAFBED9")]
    [InlineData("pantscoloralt", "0xD9A687", "0xAFBED9")]
    [InlineData("sleevescolor", "0xFFE5CB", "0xFFE5CB")]
    [InlineData("shirtcolor", "0xFFE5CB", "0xFFE5CB", "0xFFFBEE")]    // the lightest skin of all is pale enough
    public void Odd_heads_and_skin_coloured_clothes_are_mended(string attribute, string before, string after, string skin = "0xFFF0E2")
    {
        using var game = TestGame.AtHome();
        (game["skincolor4"], game[attribute + "4"]) = (skin, before);
        game.Call("fixcolor");
        Assert.Equal(after, game[attribute + "4"].ToString());
    }

    [Fact]
    public void Clothes_keep_the_colours_that_the_player_gives_them()
    {
        using var game = ButtonTests.At(Tab.Clothes);
        game["skincolor1"] = "0xFFF0E2";
        // The colours are drawn at random, so one tap could miss a skin tone by luck; fifty make
        // that unlikely.
        for (int i = 0; i < 50; i++)
        {
            game.Tap("custombox.randomclothescolbt");
            AssertKept();
        }
        game.TapNamed("pantscolorbt1");
        game.Retype("hex", "D9A687");
        // The typed D9A687 is a skin tone that fixcolor would replace. It is stored with its last
        // digit one lower, which looks the same and no longer matches.
        Assert.Equal("0xD9A686", game["pantscolor1"]);
        AssertKept();

        void AssertKept()
        {
            string before = game.Values("{shirt,pants}color{,alt}1");
            game.Call("fixcolor");
            Assert.Equal(before, game.Values("{shirt,pants}color{,alt}1"));
        }
    }
}
