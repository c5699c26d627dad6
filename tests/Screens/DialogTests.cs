/*
 * Tests the dialogs of the running game: that they catch every tap meant for what lies below, that
 * their buttons close them, and that quitting and resetting leave the right saves. After reaches a
 * dialog by a list of taps from the home screen, and AssertCovers then probes the stage point by
 * point. The reset tests read the files on the disk or kill the program, because the state in
 * memory would prove nothing about the saves.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class DialogTests
{
    const string Options = "bottombar.chatbt ", Credits = Options + "creditsbt ";

    /// <summary>A game at home after some taps. What ends in "()" is a handler that no button leads to.</summary>
    static TestGame After(string taps)
    {
        var game = TestGame.AtHome();
        game["o15"] = 100;    // banned from the studio
        // Every step of the path is followed by a frame, so that a dialog opened by one tap is
        // there for the next. "giftbtxd()" loses its brackets and is called by name.
        foreach (string tap in taps.Split(' '))
        {
            if (tap.EndsWith("()")) game.Call(tap[..^2]);
            else game.Tap(tap);
            game.Step();
        }
        return game;
    }

    /// <summary>
    /// The second column names the object that must catch the taps, or an ancestor of whatever
    /// catches them. Reset and exit share the dialog resetdata.
    /// </summary>
    [Theory]
    [InlineData("otherbts.bgbt", "bgscenego")]
    [InlineData("bottombar.studiobt", "studioban")]
    [InlineData("giftbtxd()", "claimsystem")]
    [InlineData("giftbtxd() claimsystem.ratebt", "confirmgo")]
    [InlineData(Options + "tutorialbt", "tutorialgo")]
    [InlineData(Options + "resetbt", "resetdata")]
    [InlineData(Options + "exitbt", "resetdata")]
    [InlineData(Options + "creditsbt", "creditsx")]
    [InlineData(Credits + "creditsx.musicbt", "musicgo")]
    [InlineData(Credits + "creditsx.socialbt1", "confirmgo")]
    [InlineData(Credits + "creditsx.npclistbt", "creditsx")]
    public void Nothing_below_a_dialog_takes_a_tap(string taps, string dialog)
    {
        using var game = After(taps);
        AssertCovers(game, dialog);
    }

    [Fact]
    public void The_question_of_the_list_of_names_covers_its_close_button()
    {
        using var game = After(Credits + "creditsx.npclistbt");
        // Tapped by position, on an entry of the list, which brings up the question.
        game.Tap(45, 120);
        AssertCovers(game, "confirmgo");
    }

    static void AssertCovers(TestGame game, string dialog)
    {
        game.Step(30);    // the banner takes its time
        // Probes every 20 points. A finer flaw between two points would go unseen, while a point
        // where nothing at all is hit counts as a failure.
        for (int y = 5; y < 500; y += 20)
            for (int x = 5; x < 850; x += 20)
            {
                // The object hit is usually a part deep inside the dialog, so the loop climbs
                // through its parents until it meets the dialog by name. Running out of parents
                // means that the tap landed elsewhere.
                DisplayObject? hit = game.Stage.PickAt(x, y);

                // the bar for own pictures belongs to the picker below it
                while (hit != null && hit.name != dialog && hit != game["gpzRuntime.gpaHeader"].Object) hit = hit.Parent;
                if (hit == null) Assert.Fail($"At {x}, {y} a tap goes past {dialog}:\n{game.Stage.DescribeAt(x, y)}");
            }
    }

    [Theory]
    [InlineData(Options + "resetbt", "resetdata", "closebt", "myChannel4")]
    [InlineData(Options + "resetbt", "resetdata", "nobt", "myChannel2")]
    [InlineData(Options + "exitbt", "resetdata", "closebt2", "myChannel4")]
    [InlineData(Options + "exitbt", "resetdata", "nobt2", "myChannel2")]
    [InlineData(Credits + "creditsx.socialbt1", "creditsx.confirmgo", "yesbt", "myChannel2")]
    [InlineData("giftbtxd() claimsystem.ratebt", "claimsystem.confirmgo", "yesbt", "myChannel4")]
    [InlineData("giftbtxd()", "claimsystem", "closebt", "myChannel4")]
    public void A_button_closes_its_dialog_with_a_click(string taps, string dialog, string button, string channel)
    {
        using var game = After(taps);
        // Emptied first, so that a channel found filled afterwards comes from the click of this
        // button and not from an earlier tap on the way here.
        game[channel] = Value.Null;
        game.Tap($"{dialog}.{button}");
        Assert.Equal((1, false), (game[dialog + ".currentFrame"].Int, game[channel].IsNothing));
    }

    [Fact]
    public void The_music_panel_closes_when_its_button_is_released()
    {
        using var game = After(Credits + "creditsx.musicbt");
        // Pressing must leave the panel open at frame 2, and letting go at the same point closes
        // it. A tap would do both at once and could not tell them apart.
        game.Press(701, 163);
        Assert.Equal(2, game["creditsx.musicgo.currentFrame"]);
        game.Release(701, 163);
        Assert.Equal(1, game["creditsx.musicgo.currentFrame"]);
    }

    [Fact]
    public void Quitting_saves_as_closing_the_window_does()
    {
        // The path turns the music off and then quits through the dialog. The kill comes right
        // after, so the 2 read at the next start has to come from what quitting saved.
        using var game = After(Options + "bgmbt exitbt resetdata.yesbt2");
        game.Kill();
        game.GoHome();
        Assert.Equal(2, game["mutemusic"]);
    }

    [Fact]
    public void A_reset_leaves_no_word_of_the_old_game_in_the_saves()
    {
        using var game = StudioGame.With(2);
        game.AddText("Gone for good");
        game.SaveScene(3);
        // Puts the words into names and chats besides the scene, so that several stores contain
        // them before the reset.
        game["namex3"] = game["scenechat2"] = game["skitchat1m7"] = "Gone for good";
        MainTimeline.Current.Skit.savex2();
        game.Call("gotoAndStop", "optionspage");
        foreach (string button in (string[])["resetbt", "resetdata.yesbt"]) game.Tap(button);
        // The files are read directly below, so the writes must have ended.
        SharedObject.Drain(10_000);

        string folder = Path.Combine(Platform.Current.StorageDir, "#SharedObjects");
        // The pattern takes in backups and unfinished files as well, where old words could survive
        // a reset.
        string[] files = Directory.GetFiles(folder, "*.sol*", SearchOption.AllDirectories);
        // Keeps the check below from passing on an empty or incomplete list.
        Assert.Equal(12, files.Length);
        // Searches the raw bytes for the words in UTF-8, and -1 means not found.
        Assert.All(files, file => Assert.Equal(-1, File.ReadAllBytes(file).AsSpan().IndexOf("Gone for good"u8)));
    }

    [Fact]
    public void A_reset_holds_though_the_program_dies_on_the_title()
    {
        using var game = TestGame.AtHome();
        // The name a new game starts with, read before it is overwritten, to be compared at the
        // end.
        Value first = game["namex1"];
        (game["namex1"], game["o1"]) = ("Gone", 500);

        // the old game is on the disk
        game.Restart();
        game.GoHome();
        game.Step(72);
        // Shows that the old name did reach the disk. Otherwise the last check could pass without
        // the reset having saved anything.
        Assert.Equal("Gone", game["namex1"]);

        foreach (string button in (string[])["bottombar.chatbt", "resetbt", "resetdata.yesbt"]) game.Tap(button);
        Assert.Equal((3, 1, 0), (game["mapx"].Int, game["firsttime"].Int, game["o1"].Int));

        game.Step(72);
        // Killed 72 frames after the reset with no other action in between, so the empty game must
        // have been saved by then, or the old name and the 500 would return.
        game.Kill();
        game.GoHome();
        Assert.Equal((first, 0, 1), (game["namex1"], game["o1"].Int, game["tutorial"].Int));
    }
}
