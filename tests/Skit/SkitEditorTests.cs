/*
 * Checks the skit editor: its rows, its panels, copying, inserting and removing lines, and what
 * reaches the save. A skit is 100 lines, shown five to a page, and each member of a line is a game
 * variable such as skitpose1m12. The tests press buttons through SkitGame.Edit, then read those
 * variables back. Where a whole skit matters, NumberAllLines marks each value with its line number
 * and AllLines takes a snapshot to compare, so a moved, copied or lost line can be told by its
 * numbers.
 */
using Plumiver.Engine;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class SkitEditorTests
{
    /// <summary>
    /// Two members without a side and fifteen for each of two speakers make 32. Their order is the
    /// order of the values in Line, which expected strings rely on: scene, bg, char1, char2, chat1,
    /// chat2 and so on.
    /// </summary>
    static readonly List<string> words = Names.Expand(
        "scene bg {char,chat,talk,flip,pose,eyes,eyebrows,blush,mouth,textcolor,bubblecolor,emote,wink,cam,high}{1..2}");

    /// <summary>Every value of the skit tells on which line it began.</summary>
    static void NumberAllLines(TestGame game)
    {
        // What is said is stored as text, the rest as numbers.
        for (int line = 1; line <= 100; line++)
            foreach (string word in words) game[$"skit{word}m{line}"] = word.StartsWith("chat") ? $"{line}" : (Value)line;
    }

    /// <summary>
    /// An empty member still takes its place, so it shows up as two spaces in a row.
    /// </summary>
    static string Line(TestGame game, int line) => string.Join(' ', words.Select(word => game[$"skit{word}m{line}"]));
    static string[] AllLines(TestGame game) => [.. Enumerable.Range(1, 100).Select(line => Line(game, line))];

    /// <summary>What a line has of the first, by the names of the left speaker's members.</summary>
    static string TakenFromFirst(TestGame game, int line) =>
        string.Join(' ', words.Where(word => game[$"skit{word}m{line}"] == 1 && !word.EndsWith('2')).Select(word => word.TrimEnd('1')));

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void The_panels_of_a_row_write_its_line_and_speaker_and_nothing_else(int font)
    {
        using var game = TestGame.AtHome();
        game["o13"] = font;
        game.EnterSkitMaker();
        var before = AllLines(game);

        game.Edit("rightbt rightbt skit2.rightbt choosechar.char4.bt");
        game.Edit("skit2.posebt2 posego.anipickbt posego.rightbt posego.posebt3 posego.closebt");
        game.Edit("skit2.facebt2 facego.facebt10 facego.winkleftbt facego.lookbt facego.shinebt facego.savebt");
        game.Edit("skit2.scenebt choosescene.closeupbt choosescene.charx10.bt choosescene.rightcharbt choosescene.savebt");
        game.Edit("skit2.bgbt choosebg.leftbt choosebg.bgbt3 skit2.chatbt2");
        game.Type("Hello");
        game.Edit("typego.bubblebt typego.bubblecolorbt typego.coloropen.colorbt7 typego.textcolorbt typego.coloropen.colorbt12");
        game.Edit("typego.emotebt typego.emotego.emotebt12");
        game.Type("!");
        game.Press(Key.Return);

        before[11] = "60 578 0 4  Hello! 1 2 1 2 1 315 0 38 0 5 0 7 0 69 29 12 25 7 2 13 0 10 1 2 1 2";
        Assert.Equal(before, AllLines(game));
        Assert.Equal(("#12", "Hello!", 315, 38), (game["editor.skit2.skitnum.text"].Text, game["editor.skit2.chat2.text"].Text,
            game["editor.skit2.posex2.currentFrame"].Int, game["editor.skit2.facex2.eyes.currentFrame"].Int));
        // Only the right speaker has a character in this row, so only that face is shown.
        Assert.True(game["editor.skit2.facex2.visible"].Truth && !game["editor.skit2.facex1.visible"].Truth);
    }

    [Theory]
    [InlineData("skit1.rightbt", "skit5.posebt2")]
    [InlineData("skit1.posebt1", "skit3.leftbt")]
    [InlineData("skit1.chatbt1", "skit5.leftbt")]
    [InlineData("skit1.bgbt", "skit5.upbt")]
    [InlineData("titlebt", "skit5.upbt")]
    public void An_open_panel_covers_the_rows(string opener, string covered)
    {
        using var game = SkitGame.Open();
        game.Edit(opener);
        // The tap itself throws when something lies over the button, and the message tells this
        // from other failures.
        Assert.Contains("takes no press", Assert.Throws<InvalidOperationException>(() => game.Edit(covered)).Message);
    }

    [Fact]
    public void Inserting_drops_only_the_hundredth_line_and_removing_brings_the_others_back()
    {
        using var game = TestGame.AtHome();
        game["o13"] = 2;
        game.EnterSkitMaker();
        string blank = Line(game, 1);
        NumberAllLines(game);
        var before = AllLines(game);

        game.Edit("leftbt skit5.downbt skit5.copybt");
        Assert.Equal(before, AllLines(game));

        game.Edit("rightbt rightbt skit2.downbt");
        Assert.Equal([.. before[..7], blank, .. before[7..99]], AllLines(game));

        game.Edit("skit3.upbt");
        Assert.Equal([.. before[..99], blank], AllLines(game));
        Assert.False(game.Has("skitscenem101"));
    }

    [Fact]
    public void A_double_click_on_the_bin_removes_one_line_and_quick_presses_on_two_bins_remove_both()
    {
        using var game = SkitGame.Open();
        NumberAllLines(game);
        var before = AllLines(game);
        game.Edit("skit2.upbt skit2.upbt skit4.upbt");
        Assert.Equal([before[0], .. before[2..4], .. before[5..]], AllLines(game)[..^2]);

        game.Step(24);
        game.Edit("skit4.upbt");
        Assert.Equal(before[6], AllLines(game)[3]);
    }

    [Theory]
    [InlineData("skit1.copybt", "scene bg char talk flip pose eyes eyebrows blush mouth", "2")]
    [InlineData("copyfirstbt copy1st.confirmbt1", "char textcolor bubblecolor emote", "")]
    [InlineData("copyfirstbt copy1st.confirmbt2", "scene bg char flip textcolor bubblecolor emote", "")]
    [InlineData("copyfirstbt copy1st.confirmbt3", "scene bg char talk flip pose eyes eyebrows blush mouth textcolor bubblecolor emote", "")]
    public void Each_way_to_copy_takes_its_share_and_stops_at_the_last_line(string buttons, string taken, string text)
    {
        using var game = SkitGame.Open();
        NumberAllLines(game);
        string beyond = Line(game, 8);

        game.Edit($"maxbt rightbt maxlinesgo.maxbt2 leftbt {buttons}");

        Assert.Equal((taken, text), (TakenFromFirst(game, 2), game["skitchat2m2"].Text));
        Assert.Equal((7, beyond), (game["maxpartsm"].Int, Line(game, 8)));
    }

    /// <summary>
    /// For the eyes 0 is a stop on the ring, between the last value 60 and the first one 31. The
    /// wink differs by direction: 10 goes on to 1 and passes over 0, while 1 steps back to 0.
    /// </summary>
    [Theory]
    [InlineData("eyes", 0, "right", 31)]
    [InlineData("eyes", 31, "left", 0)]
    [InlineData("eyes", 0, "left", 60)]
    [InlineData("eyes", 60, "right", 0)]
    [InlineData("mouth", 0, "left", 202)]
    [InlineData("eyebrows", 61, "right", 0)]
    [InlineData("wink", 10, "right", 1)]
    [InlineData("wink", 1, "left", 0)]
    public void The_parts_of_a_face_go_round(string part, int from, string way, int to)
    {
        using var game = SkitGame.Open();
        game.SetLine(1, $"{part}1={from}");
        game.Edit($"skit1.facebt1 facego.{part}{way}bt");
        Assert.Equal(to, game[$"skit{part}1m1"].Int);
    }

    [Fact]
    public void The_pose_chooser_keeps_to_the_poses_of_the_game()
    {
        using var game = SkitGame.Open();
        game["pagepose"] = 40;
        game.Edit("skit1.posebt1 posego.posebt12");
        // The page 40 set above is brought down to the last, 22. With twelve poses to a page its
        // last button is 22 * 12 = 264.
        Assert.Equal(("22/22", 264), (game["editor.posego.pagex.text"].Text, game["skitpose1m1"].Int));
    }

    [Fact]
    public void The_title_outlives_an_entry_opened_by_mistake_and_goes_with_a_new_skit()
    {
        using var game = SkitGame.Open();
        game.Edit("titlebt titlego.typebt");
        game.Type("The wheel");
        game.Press(Key.Return);
        // Words on the very last line show whether a new skit clears all the way to the end.
        game.SetLine(100, "chat2=Bye");
        game.Edit("titlebt");
        game.Type("s");
        game.Edit("titlego.savebt newskitbt newskitgo.cancelbt");
        // Opening the title again kept its text, so the typed s was added to it, and cancelling
        // the new skit changed nothing.
        Assert.Equal("The wheels", game["editor.skittitle.skittitle.text"].Text);

        game.Edit("newskitbt newskitgo.confirmbt");
        Assert.Equal(("Skit Title", "", 25), (game["skittitlem"].Text, game["skitchat2m100"].Text, game["skitemote1m50"].Int));

        game.Edit("titlebt");
        game.Type("My joke");
        game.Press(Key.Return);
        // The title of a new skit is replaced by what is typed, not continued as the player's own
        // title was above.
        Assert.Equal("My joke", game["skittitlem"].Text);
    }

    [Fact]
    public void The_music_page_has_no_button_in_this_edition_but_works()
    {
        using var game = SkitGame.Open();
        game.Edit("namesbt");
        // The path works because Edit has just stored the screen under the name editor. A read
        // before the first Edit would not find it.
        Assert.False(game["editor.musicbt.visible"].Truth);

        game.Call("editor.musicbtx", Value.Null);
        game.Edit("musicgo.musicbt12 musicgo.closebt");
        Assert.Equal((12, "#12"), (game["skitmusicm"].Int, game["editor.musicx.text"].Text));
    }

    [Fact]
    public void A_saved_skit_survives_a_power_cut()
    {
        using var game = SkitGame.Open();
        SharedObject.Pump(force: true);    // nothing that home has asked for is left to write
        NumberAllLines(game);
        game.Edit("maxbt maxlinesgo.maxbt3 namesbt savebt");
        var saved = AllLines(game);
        Assert.True(game["editor.saveskit.currentFrame"] > 1);

        // No orderly end, so the skit must have been written by the save button's own work.
        game.Kill();
        game.GoHome();
        game.EnterSkitMaker();

        Assert.Equal(saved, AllLines(game));
        Assert.Equal((3, 2), (game["maxpartsm"].Int, game["skitnameshowm"].Int));
    }

    [Fact]
    public void Odd_values_in_the_save_cost_neither_the_skit_nor_the_editor()
    {
        using var game = TestGame.AtHome();
        var data = MainTimeline.Current.save1.data;
        (data["firsttime2"], data["skitchat1m1"], data["skitbubblecolor1m1"], data["skittextcolor2m1"]) = (3, "Hello", "blue", "");
        game.EnterSkitMaker();
        // The good text is kept, while a word and an empty string in the place of colours give way
        // to 25 and 29.
        Assert.Equal(("Hello", 25, 29), (game["skitchat1m1"].Text, game["skitbubblecolor1m1"].Int, game["skittextcolor2m1"].Int));
        game.Edit("skit1.chatbt1 typego.savebt rightbt");
    }

    [Fact]
    public void Saving_claims_no_success_while_the_disk_refuses()
    {
        using var game = SkitGame.Open();
        SharedObject.Drain(10_000);
        string store = Directory.GetFiles(Platform.Current.StorageDir, "redararevuz10.sol", SearchOption.AllDirectories).Single();
        game.SetLine(1, "chat1=Hi");

        // Holding the file open without sharing makes the write fail for as long as the taps run.
        using (new FileStream(store, FileMode.Open, FileAccess.Read, FileShare.None)) game.Edit("savebt");

        Assert.StartsWith("Не удалось сохранить", TestGame.Notice);
        // The effect that moves past frame 1 after a good save must not start here.
        Assert.Equal(EffectFrame.Rest, game["editor.saveskit.currentFrame"].Int);
    }

    [Fact]
    public void A_save_that_claims_a_skit_and_lacks_it_opens_a_working_editor()
    {
        using var game = TestGame.AtHome();
        MainTimeline.Current.save1.data["firsttime2"] = 2;
        game.EnterSkitMaker();
        game.Edit("rightbt skit1.leftbt choosechar.char2.bt");
        Assert.Equal((2, "Skit Title", ""), (game["skitchar1m6"].Int, game["skittitlem"].Text, game["skitchat1m6"].Text));
    }

    [Fact]
    public void The_tenth_rude_line_is_stored_masked_and_leads_home()
    {
        using var game = SkitGame.Open();
        string word = RudeWords.Read().First(word => word.Length > 3);
        // Nine earlier offences are counted already, so the next one is the tenth.
        game["o14"] = 9;
        game.Edit("skit1.chatbt1");
        game.Type(word);
        game.Edit("typego.savebt");

        Assert.Equal((Map.Home, 2), (game["mapx"].Int, game["studioban.currentFrame"].Int));
        // Read from the save and not from the screen: one star for each letter.
        Assert.Equal(new string('*', word.Length), MainTimeline.Current.save1.data["skitchat1m1"].Text);
    }
}
