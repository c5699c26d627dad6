/*
 * Tests the catalog of own poses: unique names, damaged stores, assignments to character slots,
 * saved scenes and the pages of the picker. Give adds a pose and assigns it to a slot; ids count
 * up as p1, p2 and so on, which the expected values rely on.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class PoseCatalogTests
{
    [Fact]
    public void Names_are_made_unique_and_stay_short_enough_for_a_code()
    {
        using var game = TestGame.AtHome();
        string longest = new('a', Pose.LongestName);
        foreach (string name in (string[])["Walk", "Walk 6", "Моя поза 3", "2024", longest]) game.Give(1, "{}", name: name);

        string[] wanted = ["walk", "Walk", "Моя поза 3", "2024", longest];
        // With five poses stored, counting starts at 6, and "Walk" goes on to 7 as "Walk 6" is
        // taken. Case matters, a number at the end is replaced, but "2024" is a name by itself.
        // The longest name gives up two characters for its " 6".
        Assert.Equal(["walk", "Walk 7", "Моя поза 6", "2024 6", longest[2..] + " 6"], wanted.Select(game.Poses.Catalog.UniqueName));
    }

    [Theory]
    [InlineData("""{"version":1,"poses":7,"slots":"none"}""", 0)]
    [InlineData("""{"version":1,"next":3,"poses":[null,{"id":"p2","base":3,"parts":4}],"slots":{"1":{"id":"p2"},"2":5,"3":{"id":"p7"}}}""", 2)]
    public void An_odd_store_is_read_as_far_as_it_makes_sense(string library, int poses)
    {
        using var game = TestGame.AtHome();
        game.Poses.Catalog.Store!.data["library"] = JSON.parse(library);
        game["stance1"] = 3;
        // Written out and read back by the restart, so the odd data passes through loading.
        game.Poses.Catalog.Store!.flush();
        game.Restart();
        game.GoHome();

        Assert.Equal(poses, game.Poses.Catalog.Count());
        // Only slot 1 names a pose that exists: slot 2 holds a number, and p7 is not in the list.
        Assert.Equal(poses > 0 ? ["1"] : [], game["custombox.gpeData.slots"].Object!.MemberKeys());
        game.Tap("rightbar.bodybt");
        game.Tap("custombox.gpeEntry.gpe_catalog");
    }

    [Fact]
    public void A_crafted_assignment_does_not_grow_when_the_slot_page_turns()
    {
        using var game = TestGame.AtHome();
        game.Give(9, "{}");
        Value levels = 1;
        // Each level holds the one below ten times, so memory stays small while a deep copy would
        // reach 10 to the power of 12 values.
        for (int level = 0; level < 12; level++) levels = new AsArray([.. Enumerable.Repeat(levels, 10)]);
        game["custombox.gpeData.slots.9"].Object!["more"] = levels;

        game.Call("gpzRuntime.gzsGo", 2);
        game.Call("gpzRuntime.gzsGo", 1);
        Assert.Equal("p1", game.Poses.Catalog.Assigned(9)?.Id);
    }

    [Fact]
    public void A_saved_scene_keeps_the_poses_of_the_studio_and_leaves_the_others_alone()
    {
        using var game = TestGame.AtHome();
        var catalog = game.Poses.Catalog;
        game.Give(2, "{}");
        game.Give(8, "{}");
        catalog.SaveScene(4);
        int[] slots = [2, 3, 8, 9];
        foreach (int slot in slots) game.Give(slot, "{}");

        catalog.LoadScene(4);
        // Slots 2 and 8 return to p1 and p2, and slot 3 is emptied because it was empty when
        // saved. Slot 9 is not part of the scene and keeps p6.
        Assert.Equal(["p1", null, "p2", "p6"], slots.Select(slot => catalog.Assigned(slot)?.Id));
    }

    [Fact]
    public void Own_poses_follow_the_stills_twelve_to_a_page()
    {
        using var game = TestGame.AtHome();
        for (int n = 1; n <= 13; n++) game.Give(2, "{'head':{'r':25}}", stance: 56 + n);
        game.Tap("rightbar.bodybt");
        // A page number beyond the end must lead to the last page. Thirteen poses fill one page
        // and put a single one on the next.
        game["pagepose"] = 40;
        game.Tap("custombox.stancebt");
        Assert.Equal(("24/24", true, false), (Picker("pagex.text").Text, Picker("posex1.visible").Truth, Picker("posex2.visible").Truth));

        // The second place on this page is empty, so the tap must assign nothing. The first holds
        // the thirteenth pose, built on stance 56 + 13 = 69.
        game.Tap("custombox.posesgo.posebt2");
        Assert.Null(game.Poses.Catalog.Assigned(1));
        game.Tap("custombox.posesgo.posebt1");
        Assert.Equal((69, 1), (game["stance1"].Int, Picker("selectedpose.currentFrame").Int));

        // the mannequins are the same on every page
        game.Tap("custombox.posesgo.rightbt");
        // The head was turned for an own pose and must be back as its timeline has it when the
        // page changes.
        Assert.True(Picker("posex1.char.head").As<MovieClip>()!.IsAsItsTimelineSays() && Picker("posex2.visible").Truth);

        Value Picker(string path) => game["custombox.posesgo." + path];
    }
}
