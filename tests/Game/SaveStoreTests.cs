/*
 * Exercises how the game's state is saved and loaded: the order of the stored fields, first-run
 * values, odd or damaged content, and stores that stem from different moments. Most tests start a
 * TestGame, change its members, the stored data or the files, restart it and look at what was
 * loaded. Characters live in the main store, pictures and poses in two others, so the later tests
 * set one store back and see how the three are matched. Files are swapped right after Restart,
 * before the game steps on and reads them. A test that looks at the files of a running game waits
 * for pending writes first.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class SaveStoreTests
{
    /// <summary>
    /// Looked up anew on each use, so after a restart it is the data of the new run.
    /// </summary>
    static AsPlain Stored => MainTimeline.Current.save1.data;

    /// <summary>
    /// The saves are loaded by the time the title shows. Tests that swap files call game.Restart
    /// themselves, to get in before that.
    /// </summary>
    static void Restart(TestGame game)
    {
        game.Restart();
        game.StepUntil(() => game["mapx"] == Map.Title);
    }

    /// <summary>
    /// Landmarks are one-based positions among the keys that the writer adds: 36=scenerotation1
    /// means keys[35]. The last landmark of each row equals the count, so it pins the end of the
    /// list too.
    /// </summary>
    [Theory]
    [InlineData("savex", "savegame", 688, "1=saveslot1 36=scenerotation1 172=propxpos1 196=mutemusic 688=qc150")]
    [InlineData("savechar", "savechar", 1880, "1=bg1 17=namex1 18=job1 633=eyecam1 753=namex9 756=job9 1880=shadow20")]
    [InlineData("savescene", "savescene", 1485, "1=scenebgx1 158=scenebgx2 1413=propypos10x9 1415=stance2x1 1485=stance8x9")]
    public void A_writer_lists_its_fields_in_the_order_that_old_saves_have(string writer, string line, int count, string landmarks)
    {
        using var game = TestGame.AtTitle();
        int before = Stored.MemberKeys().Count;
        game.Call(writer);

        // Relies on keys being listed in the order they were added. A key that the store held
        // before the call would be missing here and lower the count.
        var keys = Stored.MemberKeys()[before..];
        Assert.Equal(count, keys.Count);
        Assert.Empty(keys.Except(MemberList.AnsweredBy(typeof(MainTimeline))));
        foreach (string[] mark in landmarks.Split(' ').Select(mark => mark.Split('='))) Assert.Equal(mark[1], keys[int.Parse(mark[0]) - 1]);
        Assert.Single(game.Log, line);
    }

    [Fact]
    public void A_new_game_has_its_first_run_values()
    {
        (string Fields, Value Start)[] expected =
        [
            ("saveslot1 skitchat1m0 skitchat1m101", default), ("passx scenechat{5,5x4} answer8x{20,21} skitchat{1,2}m100", ""),
            ("firsttime{,2} tutorial mute{music,sfx} o31 qc150 scenechar{3,3x7} stance8x9 bg21 skitbgm1 skit{cam,high}{1,2}m{1,100}", 1),
            ("o{1,11,30} xp1 highscore16 propon{1,10x9} eyewink21 skitscenem100 skitchar2m1", 0), ("lag sceneemote8x9 skitemote2m7", 2),
            ("staminax", 200), ("o12", 5000), ("c{1,140}", -1), ("xpos{8,8x2}", 780), ("ypos{8,4x2}", 436), ("propxpos{7,7x5}", 600),
            ("propypos{9,1x1}", 413), ("scenetextcolor1x3 skittextcolor1m1", 29), ("namex21 npcnamex2", "Character Name"),
            ("capecoloralt21 npccapecolor1", 14), ("skincolor21", "0xFFF0E2"), ("skittitlem", "Skit Title"),
        ];

        using var game = TestGame.AtTitle();
        // The name is part of both pairs, so that a failure tells which of the many expanded
        // fields is wrong.
        foreach (var (fields, start) in expected)
            foreach (string field in Names.Expand(fields)) Assert.Equal((field, start), (field, MainTimeline.Current[field]));

        // Nine digits without a leading zero, then codes of 7 and 12 characters that leave out I,
        // O and 0.
        Assert.Matches("^[1-9][0-9]{8} [A-HJ-NP-Z1-9]{7} [A-HJ-NP-Z1-9]{12}$", $"{game["accountx"]} {game["friendid"]} {game["secretid"]}");
        Assert.Equal(3200, MainTimeline.Current.MemberKeys().Count(name => name.StartsWith("skit")));
        Assert.Equal(140, Names.Expand("giftname{1..140}").Select(name => game[name].Text).OfType<string>().Distinct().Count());
        // Shows that the values above come from a new start and not from a save.
        Assert.DoesNotContain("data loaded", game.Log);
    }

    [Fact]
    public void Every_saved_field_comes_back_as_it_was_and_to_its_own_place()
    {
        using var game = TestGame.AtTitle();

        // the title reads these few
        var fields = SavedFields.All.Select(field => field.Name).Except(["firsttime", "slot"]).Index().ToArray();
        var texts = SavedFields.All.Where(field => field.Start.IsText).Select(field => field.Name).ToHashSet();
        foreach (var (n, name) in fields) game[name] = Mark(n);
        (game["firsttime"], game["namex21"]) = (2, "Swapped");
        // With firsttime at 2 the next start takes the store for a game to load, so the flag has
        // to be set before the writers run.
        foreach (string writer in (string[])["savex", "savechar", "savescene"]) game.Call(writer);

        Restart(game);
        foreach (var (n, name) in fields) Assert.Equal((name, Mark(n)), (name, game[name]));
        // This field is not among the saved ones, so the swapped name is gone after the restart
        // and the first-run value is back.
        Assert.Equal("Character Name", game["namex21"]);
        Assert.Single(game.Log, "data loaded");

        // The index makes each mark unique, and n % 3 varies its type: 3 gives the number 3, 4
        // gives 4.5 and 5 gives the string "5", while a text field gets "text 5". A value that
        // lands in another field or changes its type on the way does not match.
        Value Mark(int n) => texts.Contains(fields[n].Item) ? $"text {n}" : (n % 3) switch { 0 => n, 1 => n + 0.5, _ => $"{n}" };
    }

    /// <summary>
    /// Flag 2 loads, as number or as text, and 1 starts over even if characters are stored. With
    /// null the stored characters decide: without them a new game begins, with them the save is
    /// loaded. An unknown flag such as 3 does not give them up either.
    /// </summary>
    [Theory]
    [InlineData(2, false, true)]
    [InlineData("2", false, true)]
    [InlineData(1, true, false)]
    [InlineData(null, false, false)]
    [InlineData(null, true, true)]
    [InlineData(3, true, true)]
    public void The_stored_flag_decides_whether_a_game_is_loaded_and_only_a_reset_gives_up_characters(object? flag, bool characters, bool loaded)
    {
        using var game = TestGame.AtTitle();
        game["namex3"] = "Mira";
        // Without this call the name never reaches the store, which is why Mira is expected only
        // for loaded && characters.
        if (characters) game.Call("savechar");
        Stored["firsttime"] = flag switch { int number => number, string text => text, _ => Value.Null };
        Stored["o1"] = 77;
        game.Call("save1.flush");

        Restart(game);
        game["tutorial"] = 2;
        game.GoHome();
        // Whatever the flag was, it is 2 once home has been reached.
        Assert.Equal((loaded, loaded && characters, 2), (game["o1"] == 77, game["namex3"] == "Mira", Stored["firsttime"].Int));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("abc")]
    [InlineData(true)]
    [InlineData(double.NaN)]
    [InlineData(999.0)]
    [InlineData(-1.0)]
    [InlineData(0.0)]
    [InlineData(1.5)]
    public void No_odd_value_in_the_save_disables_the_home_screen(object? odd)
    {
        using var game = TestGame.AtTitle();
        Value value = odd switch { double number => number, string text => text, bool truth => truth, _ => Value.Null };
        // The loop overwrites the flags as well, so they get their proper values after it. With
        // firsttime at 2 the save is loaded, and o1 = 77 proves at the end that it was.
        foreach (var field in SavedFields.All) Stored[field.Name] = value;
        (Stored["firsttime"], Stored["tutorial"], Stored["o1"]) = (2, 2, 77);
        game.Call("save1.flush");

        game.Restart();
        game.GoHome();
        // Each tab has to open on the odd values, and the chat button must still lead on to the
        // options afterwards.
        foreach (string tab in "presetbtt bodybt hairbt facebt clothesbt otherbt weaponbt profilebt".Split(' ')) game.Tap("rightbar." + tab);
        game.Tap("custombox.closebt");
        game.Tap("bottombar.chatbt");
        Assert.Equal((Map.Options, 77), (game["mapx"].Int, game["o1"].Int));
    }

    [Fact]
    public void A_save_that_lacks_keys_keeps_their_first_run_values_and_leads_home()
    {
        using var game = TestGame.AtTitle();
        (Stored["firsttime"], Stored["slot"], Stored["passx"], Stored["namex1"]) = (2, default, "oldsecret", "Mira");
        game.Call("save1.flush");

        game.Restart();
        game.GoHome();
        // The slot was stored as undefined and becomes 1. staminax, eyewink3 and namex2 were not
        // stored and get 200, 0 and the default name, while namex1 keeps what the save says.
        Assert.Equal("1 200 0 Mira Character Name", $"{game["slot"]} {game["staminax"]} {game["eyewink3"]} {game["namex1"]} {game["namex2"]}");

        // saved again at home
        Assert.Equal(("oldsecret", 200), (Stored["passx"].Text, Stored["staminax"].Int));
    }

    [Fact]
    public void An_unreadable_save_stays_as_it_is_and_stops_no_screen()
    {
        using var game = TestGame.Start();
        string folder = Directory.CreateDirectory(Path.Combine(Platform.Current.StorageDir, "#SharedObjects", "VimbrelPC.swf")).FullName;
        string file = Path.Combine(folder, "redararevuz10.sol");
        // The game has been started but has not read its save yet, so the damage is in place in
        // time.
        File.WriteAllText(file, "damaged");

        game.StepUntil(() => game["mapx"] == Map.Title);
        Assert.StartsWith("Не удалось прочитать", TestGame.Notice);
        RuntimeNotice.Dismiss();

        game["tutorial"] = 2;
        game.GoHome();
        Assert.StartsWith("Не удалось сохранить", TestGame.Notice);
        RuntimeNotice.Dismiss();

        // More changes of screen may bring no second notice: the failure to save is told once, and
        // the log holds a single line of it.
        foreach (string button in "rightbar.hairbt custombox.closebt bottombar.chatbt bottombar.homebt".Split(' ')) game.Tap(button);
        Assert.Equal((Map.Home, null), (game["mapx"].Int, TestGame.Notice));
        Assert.Single(game.Log, line => line.StartsWith("[notice] Не удалось сохранить"));
        Assert.DoesNotContain("savechar", game.Log);

        game.Restart();
        Assert.Equal("damaged", File.ReadAllText(file));
    }

    /// <summary>
    /// The main store has a folder of its own; the other two are opened with the path "/" and lie
    /// directly in #SharedObjects.
    /// </summary>
    static string FileOf(string store) =>
        Path.Combine(Platform.Current.StorageDir, "#SharedObjects", store == Main ? "VimbrelPC.swf" : "", store + ".sol");

    const string Main = "redararevuz10";
    static readonly string[] stores = [Main, "MorloPNG_v15", "MorloPoses_v19"];

    [Theory]
    [InlineData(Main, false)]
    [InlineData("MorloPNG_v15", true)]
    [InlineData("MorloPoses_v19", true)]
    public void A_store_that_cannot_be_read_or_comes_from_a_later_version_keeps_all_as_they_are(string odd, bool later)
    {
        using var game = TestGame.AtHome();
        GivePoseAndHat(game);
        if (later) SharedObject.getLocal(odd, "/").data["library"].Object!["version"] = 2;

        // the new start has not read them yet
        game.Restart();
        // The picture's own file is watched along with the three stores, because deleting the
        // picture further down must not remove it.
        string[] files = [.. stores.Select(FileOf), Path.Combine(Platform.Current.StorageDir, "PlumiverAssets", "png1.png")];
        // Both backups are spoiled too, so that neither can stand in for the damaged store.
        if (!later) Array.ForEach([FileOf(odd), FileOf(odd) + ".bak", FileOf(odd) + ".bak2"], file => File.WriteAllText(file, "rubbish"));
        var before = files.Select(File.ReadAllBytes).ToArray();

        game.StepUntil(() => TestGame.Notice != null);
        Assert.StartsWith(later ? $"Сохранение «{odd}» сделано более новой версией" : $"Не удалось прочитать сохранение «{odd}»", TestGame.Notice);

        // made-up characters stand in no pose of the store, which is to be saved without them at once
        RuntimeNotice.Dismiss();
        game.Step(30);
        RuntimeNotice.Dismiss();
        game["tutorial"] = 2;
        game.GoHome();
        RuntimeNotice.Dismiss();
        game.Tap("rightbar.bodybt");

        // what is deleted now keeps its file, since the store will name it again
        Library.Delete("png1");
        game.Restart();
        // The two stores that could be read must be unchanged as well: one that cannot be used
        // holds back the writing of all three.
        Assert.Equal(before, files.Select(File.ReadAllBytes));
    }

    /// <summary>As when a sync tool brings the files one by one, or a new computer gets one of them last.</summary>
    [Theory]
    [InlineData(Main, true)]
    [InlineData(Main, false)]
    [InlineData("MorloPNG_v15", true)]
    [InlineData("MorloPNG_v15", false)]
    [InlineData("MorloPoses_v19", true)]
    [InlineData("MorloPoses_v19", false)]
    public void One_store_that_is_older_or_missing_for_a_start_costs_no_picture_and_no_pose(string store, bool hasOlder)
    {
        // Two states are saved in turn: stance 5 with hat 7, then stance 40 with hat 9, a pose and
        // a picture. The store under test goes back to the first state or disappears, while the
        // other two stay at the second.
        using var game = TestGame.AtHome();
        (game["stance3"], game["hat3"]) = (5, 7);
        game.Call("savechar");
        Assert.True(Library.Save());
        SharedObject.Drain(10_000);
        byte[]? older = hasOlder ? File.ReadAllBytes(FileOf(store)) : null;

        game["hat3"] = 9;
        GivePoseAndHat(game);

        // it is seen first, and fitted, after the new start
        game["slot"] = 3;

        // a new start has not read its saves yet
        game.Restart();
        byte[] newest = File.ReadAllBytes(FileOf(store));
        // The pattern takes the backups along, from which the newest state could otherwise return.
        foreach (string file in Directory.GetFiles(Path.GetDirectoryName(FileOf(store))!, store + ".*")) File.Delete(file);
        if (older != null) File.WriteAllBytes(FileOf(store), older);
        GoHomePastNotice(game);

        // whoever only looks leaves the files to the program that has yet to bring the others
        byte[][] before = [.. StoreFiles().Select(File.ReadAllBytes)];
        game.Step(30);
        SharedObject.Drain(10_000);
        if (hasOlder) Assert.Equal(before, StoreFiles().Select(File.ReadAllBytes));

        ShowSlot3();
        Assert.False(WearsBoth);
        // Unlike the looking before, this gives the game something to save, so the stores are
        // written while one of them is still behind. The newest file returns only after that.
        game["hat5"] = 8;

        game.Restart();
        File.WriteAllBytes(FileOf(store), newest);
        GoHomePastNotice(game);
        // Once the three fit together again, the pose and the picture are back on the character
        // although the game was played and saved in between.
        Assert.Equal((40, 9, true), (game["stance3"].Int, game["hat3"].Int, WearsBoth));

        void ShowSlot3()
        {
            // Choosing the slot is not enough: the character has to be updated and some steps run
            // before WearsBoth tells what really fits.
            game["slot"] = 3;
            game.Call("updatechar");
            game.Step(30);
        }
    }

    [Fact]
    public void An_older_save_of_the_characters_alone_gives_nobody_the_picture_or_pose_of_another()
    {
        using var game = TestGame.AtHome();
        (game["stance3"], game["hat3"]) = (5, 7);
        game.Call("savechar");
        SharedObject.Drain(10_000);
        byte[] older = File.ReadAllBytes(FileOf(Main));
        game["hat3"] = 9;
        GivePoseAndHat(game);

        // the new start has not read it yet
        game.Restart();
        File.WriteAllBytes(FileOf(Main), older);
        GoHomePastNotice(game);
        // The picture store still assigns the picture to slot 3, but it was given to a character
        // with hat 9 and the older save has hat 7, so it is not worn.
        Assert.Equal((5, 7, false), (game["stance3"].Int, game["hat3"].Int, Library.Wears(3, Hat)));
    }

    [Fact]
    public void Pictures_of_saves_without_a_seal_stay_on_whatever_the_characters_wear()
    {
        using var game = TestGame.AtHome();
        game["hat3"] = 9;
        GivePoseAndHat(game);

        // the new start has not read them yet
        game.Restart();
        foreach (string store in stores)
        {
            // Writing through Amf3 directly leaves stores that the game does not compare with each
            // other. Hat 7 differs from the 9 that the picture was given with, yet here the
            // picture stays on and no notice has to be dismissed.
            var data = Amf3.ReadSol(FileOf(store));
            if (store == Main) data["hat3"] = 7;
            File.WriteAllBytes(FileOf(store), Amf3.SerializeSol(store, data));
        }
        game.GoHome();
        Assert.Equal((7, true), (game["hat3"].Int, Library.Wears(3, Hat)));
    }

    [Fact]
    public void A_game_that_nobody_touches_leaves_what_another_computer_has_saved_meanwhile()
    {
        using var game = TestGame.AtHome();
        game.Step(300);
        // The game's own writes must be finished first, or a late one could replace the foreign
        // file and fail the test by chance.
        SharedObject.Drain(10_000);
        File.WriteAllBytes(FileOf(Main), Amf3.SerializeSol(Main, new AsPlain { ["o1"] = 4711 }));
        game.Step(300);
        game.Restart();
        Assert.Equal(4711, Amf3.ReadSol(FileOf(Main))["o1"]);
    }

    [Fact]
    public void What_waits_for_a_newer_save_shows_as_soon_as_it_fits_and_comes_off_when_the_player_chooses_something_else()
    {
        using var game = TestGame.AtHome();
        game["hat3"] = 9;
        GivePoseAndHat(game);
        game.Restart();
        // At the title the saves are loaded, so the other stance and hat set next are not
        // overwritten, and home meets them first.
        game.StepUntil(() => game["mapx"] == Map.Title);
        (game["stance3"], game["hat3"]) = (5, 7);
        game.GoHome();
        game["slot"] = 3;
        // The pose and hat were given for (40, 9), so (5, 7) shows nothing and (40, 9) shows both.
        // Choosing (6, 8) takes them off for good: the same (40, 9) no longer brings them back.
        Assert.Equal([false, true, false, false], new[] { (5, 7), (40, 9), (6, 8), (40, 9) }.Select(ShowsBoth));

        bool ShowsBoth((int Stance, int Hat) chosen)
        {
            (game["stance3"], game["hat3"]) = chosen;
            game.Call("updatechar");
            game.Step(30);
            return WearsBoth;
        }
    }

    /// <summary>
    /// A test may have removed a store, and reading a file that is not there would throw.
    /// </summary>
    static IEnumerable<string> StoreFiles() => stores.Select(FileOf).Where(File.Exists);

    /// <summary>
    /// This is a check as well as a way home: the start has to report that the stores differ in
    /// age, and the test fails if it says something else.
    /// </summary>
    static void GoHomePastNotice(TestGame game)
    {
        game.StepUntil(() => TestGame.Notice != null);
        Assert.StartsWith("Файлы сохранений — от разных моментов", TestGame.Notice);
        RuntimeNotice.Dismiss();
        game.GoHome();
    }

    static PictureLibrary Library => MainTimeline.Current.Pictures;
    static PictureCategory Hat => PictureCategory.Of(18)!;
    /// <summary>
    /// Asks about slot 3, whichever slot is current.
    /// </summary>
    static bool WearsBoth => Library.Wears(3, Hat) && MainTimeline.Current.Features!.Poses.Catalog.Assigned(3) != null;

    /// <summary>
    /// The picture is tied to what the character wears at this moment, so tests that depend on the
    /// match set hat3 before the call. The stance becomes 40 here.
    /// </summary>
    static void GivePoseAndHat(TestGame game)
    {
        game.Give(3, "{'head':{'r':25}}", stance: 40);
        var picture = Library.NewAsset(Hat.Number, "hat.png", "PNG", 64, 64, new(SamplePictures.Png()));
        Library.Add(picture);
        Library.Assign(picture.Id, Hat.Number, PictureKeys.OnCharacter(3, Hat.Number), 0);
        Assert.True(Library.Save());
    }

    [Theory]
    [InlineData("home", "hat4", 77)]
    [InlineData("studio", "scenebg", 5)]
    [InlineData("gotomaker", "skitchat1m3", "Hello")]
    public void Work_reaches_the_disk_while_it_is_made_but_not_in_the_middle_of_a_drag(string screen, string member, object made)
    {
        using var game = TestGame.AtHome();
        game.Call("gotoAndStop", screen);
        // Gives anything that the change of screen wants saved the time to be written before the
        // member is changed.
        game.Step(200);
        Value value = made is string text ? text : (int)made;
        game[member] = value;
        Assert.False(OnDisk());

        // 150 steps with the button held write nothing. After the release the work is still
        // missing at 100 steps and there at 150, so the wait counts from the end of the drag.
        game.Press(10, 495);
        game.Step(150);
        Assert.False(OnDisk());
        game.Release(10, 495);
        game.Step(100);
        Assert.False(OnDisk());
        game.Step(50);
        Assert.True(OnDisk());

        // whatever else is written takes the screen's work along
        game[member] = value = 9;
        MainTimeline.Current.Pictures.Save();
        // After 12 steps the timed save is not due yet, as the 100 steps above show, so the
        // library's save must have brought the change along.
        game.Step(12);
        Assert.True(OnDisk());

        bool OnDisk()
        {
            // Waits for queued writes, so that false means the game has not saved and not that the
            // disk is slow. The captured value follows the change to 9.
            World.Current.Saves.Writer.Wait(10_000);
            return Amf3.ReadSol(FileOf(Main))[member] == value;
        }
    }

    [Fact]
    public void Loading_again_after_a_reset_begins_a_new_game_on_the_same_store()
    {
        using var game = TestGame.AtHome();
        Value store = game["save1"], account = game["accountx"], name = game["namex7"];
        (game["namex7"], game["answer2x7"], game["scenechar3x7"], game["skitchat1m1"]) = ("Gone", "Gone", 2, "Gone");
        game.Call("savechar");

        // Flag 1 makes loaddata start over, so the values above have to vanish although savechar
        // has just stored them.
        Stored["firsttime"] = 1;
        game.Call("gotoAndStop", "loaddata");
        game.StepUntil(() => game["touchx.visible"].Truth);
        // The store stays the same while the fields go back to what a new game gives them.
        Assert.Equal([store, name, "", 1, ""], Names.Expand("save1 namex7 answer2x7 scenechar3x7 skitchat1m1").Select(field => game[field]));
        Assert.NotEqual(account, game["accountx"]);

        // there was one listener for the ripple, so there is none now
        game.Stage.removeEventListener("mouseDown", game["tappinz"].As<AsFunc>());
        // The tap at 400 would move the circle there. If it stays at 0, no second listener was
        // added by loading twice.
        game["gocir.x"] = 0;
        game.Tap(400, 20);
        Assert.Equal(0, game["gocir.x"].Number);
    }
}
