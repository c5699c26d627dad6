/*
 * Checks the town of life mode: its doors, people, music, fades, travel map, friends list and
 * collection. Most tests enter through LifeGame.Enter, which waits for the fade to end, while
 * those about the fade itself start from home and call lifebtx on their own. Places are reached by
 * door, by map, or by setting lifemap and calling the timeline function that refreshes what is
 * being tested. AssertShows compares the screen with the data of a TownPlace, and the test of the
 * doors runs it after every move.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class TownTests
{
    [Fact]
    public void Every_door_leads_where_it_should_and_the_new_place_shows_its_own_people_doors_and_title()
    {
        using var game = LifeGame.Enter();
        // High enough for the secret doors, which open at level 100 or 200. Below that they could
        // not be tapped.
        game["levelnum"] = 200;
        int moves = 0;
        foreach (var place in TownPlace.All)
            foreach (var door in Door.All.Where(door => place[door].Target != Passage.Nowhere))
            {
                // Puts the player straight into the place, so that each door is tried from its own
                // side whatever the last move was.
                game["lifemap"] = place.Number;
                game["portalpick"] = 0;
                game.Call("changemap");

                game.WalkThrough(door);
                // Arrival is the number of a spawn point in the target place, so the player must
                // stand exactly there.
                Assert.Equal($"{place[door].Target} {game[$"spawn{place[door].Arrival}.x"]}", game.Values("lifemap char.x"));
                AssertShows(game, TownPlace.Find(place[door].Target)!);
                moves++;
            }
        // The totals keep the loops honest: if places or passages went missing from the data, the
        // checks above would just run less often and still pass.
        Assert.Equal((138, 391), (TownPlace.All.Count(), moves));
    }

    /// <summary>
    /// Expects a door to show wherever the data has a passage. The player's level must therefore be
    /// high enough for any secret door of the place.
    /// </summary>
    static void AssertShows(TestGame game, TownPlace place)
    {
        Assert.Equal(place.Title, game["box.namex.namex.text"].ToString());
        foreach (var door in Door.All)
            Assert.Equal(place[door].Target != Passage.Nowhere ? "true true" : "false false",
                game.Values($"{door.Button}.visible box.{door.Picture}.visible"));

        for (int slot = 1; slot <= 2; slot++)
        {
            // Throws if two residents share a slot. An empty slot gives null, and its figure must
            // then be hidden.
            var who = Resident.Of(place.Number).SingleOrDefault(resident => resident.Slot == slot);
            Assert.Equal(who != null, game[$"npc{slot}.visible"].Truth);
            if (who == null) continue;

            var spot = place.Spots[slot - 1];
            Assert.Equal($"{who.Number} {who.Name} {spot.X}", game.Values($"npcorderx{slot} npc{slot}.char.chatx.namex.namex.text npc{slot}.x"));
            // A figure that faces the other way is mirrored by a negative scaleX.
            Assert.Equal(spot.Facing == Standpoint.AsDrawn, game[$"npc{slot}.char.scaleX"] > 0);
        }
    }

    [Fact]
    public void Outside_the_mazes_every_door_but_one_arrives_at_the_door_that_leads_back()
    {
        // Follows each door to its target and looks at the passage it arrives by. Arrival counts
        // from 1, hence the index minus 1. Doors that lead nowhere drop out because Find gives
        // null for them.
        var oneWay =
            from place in TownPlace.All
            from door in Door.All
            let target = TownPlace.Find(place[door].Target)
            where target != null && !IsMaze(place) && !IsMaze(target) && target.Passages[place[door].Arrival - 1].Target != place.Number
            select (place.Number, door);
        Assert.Equal([(150, Door.Left)], oneWay);

        // Places 151 to 190 are the mazes, where a way back through the same door is not expected.
        static bool IsMaze(TownPlace place) => place.Number is >= 151 and <= 190;
    }

    [Theory]
    [InlineData(42, 100, "midright", "secport")]
    [InlineData(58, 100, "midleft", "secport")]
    [InlineData(138, 100, "midright", "secport2")]
    [InlineData(92, 200, "right", "rightportal")]
    public void A_secret_door_shows_from_its_level_on(int place, int level, string side, string picture)
    {
        using var game = LifeGame.Enter(("lifemap", place));
        // One level below, both the button and the picture are hidden; at the level itself both
        // show. Only entermap brings the doors up to date with levelnum, so it is called each
        // time.
        foreach (var (playerLevel, shown) in new[] { (level - 1, "false false"), (level, "true true") })
        {
            game["levelnum"] = playerLevel;
            game.Call("entermap");
            Assert.Equal(shown, game.Values($"tele{side}bt.visible box.{picture}.visible"));
        }
    }

    [Fact]
    public void Each_part_of_town_has_its_music()
    {
        using var game = LifeGame.Enter();
        (int Place, int Track)[] rows =
            [(11, 9), (12, 8), (70, 8), (71, 3), (78, 9), (81, 4), (100, 10), (110, 4), (111, 15), (121, 13), (131, 12), (160, 14), (161, 3)];
        foreach (var (place, track) in rows)
        {
            game["lifemap"] = place;
            game.Call("changemusic");
            Assert.Equal($"{track} {track}", game.Values("musicchoice oldmusicpick"));
        }
    }

    [Fact]
    public void The_player_goes_to_a_tap_and_faces_the_way_they_came()
    {
        using var game = LifeGame.Enter();
        double right = game["scaleme"].Number;
        // The second tap on 380 covers no distance, and the player must keep facing left.
        foreach (var (x, facing) in new[] { (480, right), (380, -right), (380, -right), (400, right) })
        {
            game.Tap(x, 480);
            Assert.Equal(x, game["char.x"].Number);
            Assert.Equal(facing, game["char.scaleX"].Number, 3);
        }
        game.KeepPicture("life-01-place");
    }

    [Fact]
    public void Nobody_can_be_tapped_during_a_fade()
    {
        using var game = TestGame.AtHome(wholeMovie: true);
        game.Call("lifebtx", Value.Null);
        // The chat must still be on frame 1 after taps through both fades, the one into life mode
        // and the one between places. Place 2 in the result proves that the door was really taken.
        TapWhile("fademe2");
        game.Tap("teleleftbt");
        TapWhile("trans");
        Assert.Equal("1 2", game.Values("npcchatgo.currentFrame lifemap"));

        void TapWhile(string fade)
        {
            while (game[fade + ".currentFrame"] > 1) game.Tap(240, 380);
        }
    }

    [Fact]
    public void Leaving_at_once_leaves_the_character_alone()
    {
        using var game = TestGame.AtHome(wholeMovie: true);
        string before = Looks();
        game.Call("lifebtx", Value.Null);
        // A single step leaves the fade unfinished when the player goes home again.
        game.Step();
        game.Call("exitlife");
        game.Step(10);
        Assert.Equal((Map.Home, before), (game["mapx"].Int, Looks()));

        static string Looks() => string.Join(' ', CharacterRecord.All.Select(attribute => MainTimeline.Current.Chosen[attribute]));
    }

    [Fact]
    public void The_next_visit_begins_in_the_middle_of_the_last_place()
    {
        using var game = LifeGame.Enter();
        game.WalkThrough(Door.Right);
        game.Tap("lifebts.exitbt");
        Assert.Equal("5 true", game.Values("mapx char.visible"));

        game.EnterTown();
        AssertShows(game, TownPlace.Find(3)!);
        // Coming from home the player stands at spawn 3, not at the spawn of the door used last.
        Assert.Equal(game["spawn3.x"], game["char.x"]);
    }

    [Fact]
    public void The_travel_map_leads_to_eleven_places_but_not_to_where_the_player_is()
    {
        using var game = LifeGame.Enter();
        game.Tap("travelbt");
        // Button 3 is the hometown, where the player already is, so the map stays open on frame 2
        // and no fade starts. In the loop below the same button works, as the player then comes
        // from the School Gate.
        game.Tap("travelopen.mapbt3");
        Assert.Equal("2 1", game.Values("travelopen.currentFrame trans.currentFrame"));
        game.Step(LifeGame.FadeSteps);
        game.KeepPicture("life-07-travel-map");
        game.Tap("travelopen.closebt");

        List<string> titles = [];
        for (int button = 1; button <= 11; button++)
        {
            game.Tap("travelbt");
            game.Tap($"travelopen.mapbt{button}");
            game.Step(LifeGame.FadeSteps);
            titles.Add(game["box.namex.namex.text"].ToString());
        }
        Assert.Equal("Park, School Gate, Hometown, Morlo City, Train Station, School Roof, Beach, Snowlands, Desert, Bamboo Village, Dezororidor",
            string.Join(", ", titles));
    }

    [Fact]
    public void The_list_shows_friends_in_their_places_and_leads_to_the_best_of_them()
    {
        const int LevelTen = 51100;
        // Person 2 is at the middle of level 2, which runs from 100 to 300, so the bar is at 0.5.
        // Person 9 is one short of the affection that allows a visit.
        using var game = LifeGame.Enter(("xp1", LevelTen), ("xp2", 200), ("xp4", 2000), ("xp7", 90000), ("xp9", LevelTen - 1), ("xp11", LevelTen));
        game.Tap("lifebts.statusbt");
        Assert.Equal("true true false Friend Lv.2 0.5", game.Values("npcx{1..3}.visible npcx2.friendlvlx.text npcx2.xpbar.scaleX", "statusgo."));

        // the first lives here, and the ninth is not close enough
        Assert.Equal("false true false", game.Values("npcx{1,7,9}.gotravelbt.visible", "statusgo."));
        game.Step(LifeGame.FadeSteps);
        game.KeepPicture("life-05-friends");

        // Ten people to a page make 11 pages for 108. Left from the first page wraps to the last,
        // and two taps to the right lead to page 2, whose first entry is person 11.
        game.Tap("statusgo.leftbt");
        Assert.Equal("11/11", game.Values("statusgo.pagex.text"));
        foreach (string button in (string[])["rightbt", "rightbt", "npcx1.gotravelbt", "travelgo.nobt", "npcx1.gotravelbt"])
            game.Tap("statusgo." + button);
        Assert.Equal((game["namenpc11"], 11), (game["statusgo.travelgo.namex.text"], game["statusgo.travelgo.char.currentFrame"].Int));
        game.KeepPicture("life-08-visit");

        game.Tap("statusgo.travelgo.yesbt");
        game.Step(LifeGame.FadeSteps);
        Assert.Equal("43 1 1", game.Values("lifemap lifespawn statusgo.currentFrame"));
    }

    [Fact]
    public void The_collection_locks_only_what_was_never_owned_and_shows_the_rest_large()
    {
        using var game = LifeGame.Enter(("c102", 0), ("c103", 3), ("c23", 1));
        game.Tap("lifebts.statusbt");
        game.Tap("statusgo.giftsbt");
        const string Page = "statusgo.collectiongo.";
        // Page 6 starts at item 101, as 5 times 20 come before it. Item 101 was never set and is
        // locked, while 102 is unlocked with a count of 0, because a zero means it was owned once.
        Assert.Equal("6 true false false x0 x0 x3", game.Values("cpage lockx{1..3}.visible giftx{1..3}.amountx.text", Page));
        game.Step(LifeGame.FadeSteps);
        game.KeepPicture("life-06-collection");

        // The handler is called past the lock and must not open the preview, which stays on its
        // empty frame 1.
        game.Call(Page + "giftxx1", Value.Null);
        Assert.Equal(1, game[Page + "previewgo.currentFrame"].Int);

        // From page 6 of 7, three taps wrap round to page 2, where the third cell is item 23. The
        // preview shows item n on frame n + 1, here 24.
        foreach (string button in (string[])["rightbt", "rightbt", "rightbt", "giftx3.giftbt"]) game.Tap(Page + button);
        Assert.Equal("24 Bubble Wand", game.Values("currentFrame namex.namex.text", Page + "previewgo."));
        foreach (string button in (string[])["previewgo.closebt", "starbt5", "closebt"]) game.Tap(Page + button);
        Assert.Equal("5 1", game.Values("cpage currentFrame", Page));
    }

    [Theory]
    [InlineData("npc1.hitbox", "npcchatgo", 53)]
    [InlineData("travelbt", "travelopen", 0)]
    [InlineData("lifebts.statusbt", "statusgo", 0)]
    [InlineData("lifebts.statusbt statusgo.giftsbt", "statusgo.collectiongo", 0)]
    [InlineData("lifebts.statusbt statusgo.npcx3.gotravelbt", "statusgo.travelgo", 0)]
    [InlineData("lifebts.statusbt statusgo.giftsbt statusgo.collectiongo.giftx1.giftbt", "statusgo.collectiongo.previewgo", 0)]
    public void No_tap_passes_through_an_open_panel(string buttons, string path, int top)
    {
        // Person 3 is close enough for a visit and item 101 is owned, otherwise the buttons of the
        // last rows would do nothing.
        using var game = LifeGame.Enter(("xp3", 51100), ("c101", 1));
        foreach (string button in buttons.Split(' ')) game.Tap(button);

        var panel = game[path].As<MovieClip>()!;
        // Samples the stage in a grid below top, and whatever is hit must lie inside the panel.
        // The chat starts at 53 because it leaves the strip above it free.
        for (int y = top + 1; y < 500; y += 31)
            for (int x = 1; x < 850; x += 53) Assert.True(panel.contains(game.Stage.PickAt(x, y)), $"at {x}, {y}");
    }
}
