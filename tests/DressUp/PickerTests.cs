/*
 * Plays the item picker and the pose picker of a running TestGame through taps and named
 * variables, and reads the outcome back by name. Open brings the item panel to a category and
 * page, and Shown boils the page down to text such as "0-19 1/11", which the paging test compares
 * from tap to tap. Items are numbered on from page to page but boxes from 1 on each page;
 * openaddnum is what turns a box number into an item number.
 */
namespace Plumiver.Tests;

public class PickerTests
{
    const string Panel = "custombox.opencustom";

    /// <summary>
    /// The tap comes first because it opens the panel. Then the two variables pick category and
    /// page for opencustomgo, and one step lets a frame pass before a test looks.
    /// </summary>
    static TestGame Open(string tab, int category, int page = 1)
    {
        var game = TestGame.AtHome();
        game.Tap($"rightbar.{tab}bt");
        (game["opencustompage"], game["opencustompageon"]) = (category, page);
        game.Call("opencustomgo");
        game.Step();
        return game;
    }

    /// <summary>The items that the boxes show, from the first to the last visible one.</summary>
    static string Shown(TestGame game)
    {
        var boxes = Enumerable.Range(1, 20).Where(n => game[$"{Panel}.itemx{n}.visible"].Truth).ToArray();

        // the cell that imports a picture may have a page to itself
        if (boxes.Length == 0) return $"+ {game[Panel + ".pagex.text"]}";
        // The last visible number equals the count only if the boxes are filled from 1 without a
        // gap, and the range below relies on that.
        Assert.Equal(boxes.Length, boxes[^1]);
        // Where item 0 takes the first box, openaddnum is -1 and twenty boxes read 0-19. With 119
        // and eight boxes the text is 120-127.
        int first = game["openaddnum"].Int;
        return $"{first + 1}-{first + boxes[^1]} {game[Panel + ".pagex.text"]}";
    }

    /// <summary>
    /// The stops are a sample of the pages in the order of the right button; they begin and end
    /// with the first page.
    /// </summary>
    [Theory]
    [InlineData("hair", 1, "0-19 1/11", "120-127 7/11", "201-220 8/11", "261-264 11/11", "0-19 1/11")]     // rear hair
    [InlineData("hair", 2, "0-19 1/14", "140-155 8/14", "201-220 9/14", "301-309 14/14", "0-19 1/14")]     // front hair
    [InlineData("face", 6, "1-20 1/5", "81-92 5/5", "1-20 1/5")]                                           // eyes
    [InlineData("face", 8, "0-19 1/11", "200-202 11/11", "0-19 1/11")]                                     // mouth
    [InlineData("clothes", 12, "1-20 1/6", "81-100 5/6", "+ 6/6", "1-20 1/6")]                             // shirt
    [InlineData("other", 21, "0-19 1/3", "40-40 3/3", "0-19 1/3")]                                         // cape
    public void Pages_go_round_both_ways(string tab, int category, params string[] stops)
    {
        using var game = Open(tab, category);
        Assert.Equal(stops[0], Shown(game));

        // Both lists start with the page on show and grow until its text comes up again, so each
        // holds one entry more than there are pages.
        List<string> forth = [stops[0]], back = [stops[0]];
        while (forth.Count == 1 || forth[^1] != stops[0]) Turn("rightbt", forth);
        while (back.Count == 1 || back[^1] != stops[0]) Turn("leftbt", back);

        // Intersect keeps the order of forth but drops repeats, so the first page has to be
        // appended again as the end of the round.
        Assert.Equal(stops, forth.Intersect(stops).Append(stops[0]));
        Assert.Equal(forth, back.AsEnumerable().Reverse());
        // For rear hair the text ends in 11 and forth holds 12 entries.
        Assert.Equal(int.Parse(stops[0].Split('/')[1]), forth.Count - 1);

        void Turn(string button, List<string> seen)
        {
            game.Tap($"{Panel}.{button}");
            seen.Add(Shown(game));
            // Ends the loops above if the first page never comes back; the longest round here has
            // 14 pages.
            Assert.True(seen.Count < 20, string.Join(", ", seen));
        }
    }

    /// <summary>
    /// The counts belong to consecutive categories: in the first row category 1 has 11 pages and
    /// category 5 has 3.
    /// </summary>
    [Theory]
    [InlineData("hair", 1, 11, 14, 5, 4, 3)]
    [InlineData("face", 6, 5, 4, 11, 4, 3, 6)]
    [InlineData("clothes", 12, 6, 4, 3, 4, 2, 3)]
    [InlineData("other", 18, 6, 2, 4, 3, 2, 4)]
    [InlineData("weapon", 24, 10, 10, 2)]
    public void Every_page_of_every_part_can_be_shown(string tab, int firstCategory, params int[] pages)
    {
        using var game = Open(tab, firstCategory);
        foreach (var (i, count) in pages.Index())
        {
            (game["opencustompage"], game["opencustompageon"]) = (firstCategory + i, 1);
            game.Call("opencustomgo");
            game.Step();
            for (int page = 1; page <= count; page++)
            {
                Assert.Equal($"{page}/{count}", game[Panel + ".pagex.text"]);
                game.Tap(Panel + ".rightbt");
            }
        }
    }

    [Fact]
    public void A_tapped_item_is_worn_and_marked()
    {
        using var game = Open("face", 10, page: 2);
        game.Tap($"{Panel}.itemx5.itembt");

        // Page 1 holds items 0 to 19, so box 5 of page 2 is item 19 + 5 = 24.
        Assert.Equal((24, 24), (game["glasses1"].Int, game["char.char.head.head.glasses.currentFrame"].Int));
        // The mark goes by the box, 5, and not by the item, 24.
        Assert.Equal((0, 5), (game["pickitem"].Int, game[Panel + ".itemon.currentFrame"].Int));

        // the first one of all takes them off, and shows nothing
        game.Tap($"{Panel}.leftbt");
        Assert.False(game[Panel + ".itemx1.itemx.visible"].Truth);
        game.Tap($"{Panel}.itemx1.itembt");
        Assert.Equal(0, game["glasses1"]);

        game.Tap($"{Panel}.closebt");
        Assert.Equal(1, game[Panel + ".currentFrame"]);
    }

    [Fact]
    public void Items_have_the_colours_of_the_character()
    {
        using var game = Open("hair", 2);
        game["haircolor1"] = "0xFF0000";
        game["haircoloralt1"] = "0x000000";
        game.Call("updatechar");
        game.Call("opencustomgo");

        // Box 2 holds item 1, since this category begins with 0. The red part 0xFF arrives as an
        // offset of 255, and an alternative colour of 0x000000 hides layer c3.
        Assert.Equal(255, game[Panel + ".itemx2.itemx.c1.transform.colorTransform.redOffset"]);
        Assert.False(game[Panel + ".itemx2.itemx.c3.visible"].Truth);
    }

    [Theory]
    [InlineData(1, true), InlineData(2, false)]
    public void Both_eyes_shine_or_neither(int eyehigh, bool shine)
    {
        using var game = Open("face", 6);
        game["eyehigh1"] = eyehigh;
        game.Call("opencustomgo");
        const string Eyes = Panel + ".itemx1.itemx.";
        Assert.Equal((shine, shine), (game[Eyes + "highlight.visible"].Truth, game[Eyes + "highlight2.visible"].Truth));
    }

    [Fact]
    public void Poses_still_and_animated()
    {
        const string Picker = "custombox.posesgo";
        using var game = TestGame.AtHome();
        game.Tap("rightbar.bodybt");
        game.Tap("custombox.stancebt");
        for (int page = 1; page <= 22; page++)
        {
            // The twelfth box shows frame 12 on page 1 and frame 264 on page 22.
            Assert.Equal(($"{page}/22", page * 12), (game[Picker + ".pagex.text"].Text, game[Picker + ".posex12.char.currentFrame"].Int));
            game.Tap(Picker + ".rightbt");
        }

        // The last tap of the loop came round to page 1, so two more lead to page 3, where box 5
        // is pose 2 * 12 + 5 = 29.
        game.Tap(Picker + ".rightbt");
        game.Tap(Picker + ".rightbt");
        game.Tap(Picker + ".posebt5");
        Assert.Equal((29, 5), (game["stance1"].Int, game[Picker + ".selectedpose.currentFrame"].Int));

        game.Tap(Picker + ".anipickbt");
        game.Tap(Picker + ".leftbt");
        // Left leads round to the last animated page. Pose 29 is not on it, and the mark stands at
        // frame 13, one past the twelve boxes.
        Assert.Equal(("10/10", 13), (game[Picker + ".pagex.text"].Text, game[Picker + ".selectedpose.currentFrame"].Int));
        game.Tap(Picker + ".posebt12");
        // Box 12 of page 10 is the 120th animated pose and is stored as 420, out of the range of
        // the still ones, which end at 264.
        Assert.Equal(420, game["stance1"]);

        game.Tap(Picker + ".shadowbt");
        Assert.Equal((2, 2), (game["shadow1"].Int, game[Picker + ".shadowx.currentFrame"].Int));

        game.Tap(Picker + ".closebt");
        Assert.Equal(("Pose.420", 1), (game["custombox.stancetxt.text"].Text, game["openthing"].Int));
        Assert.True(game["rightbar.visible"].Truth);
    }
}
