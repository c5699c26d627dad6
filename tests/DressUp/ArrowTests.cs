/*
 * Checks how the arrow buttons beside a wardrobe item change that item's number. Two of the tests
 * skip the pointer: they write the attribute and holddown into the game and call custupdate once,
 * so a single step can be compared with a table. The third opens the face tab, presses a real
 * button on the stage and lets frames pass, which covers the repeat and the two ways in which a
 * hold ends.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class ArrowTests
{
    // what holddown is for the left arrow; the right one has the next number
    const int FrontHair = 2, RearHair = 4, Eyes = 12, Glasses = 18, Shirt = 22, Pupils = 46, Shield = 52;

    /// <summary>
    /// A pair a&gt;b is tested both ways: the right arrow must lead from a to b and the left one
    /// from b back to a. In 155&gt;201 the numbers between are skipped, and 309&gt;0 closes the
    /// circle. Eyes and shirts go round to 1 instead of 0, as in 92&gt;1, because these have no
    /// empty choice.
    /// </summary>
    [Theory]
    [InlineData("fronthair", FrontHair, "0>1 154>155 155>201 308>309 309>0")]
    [InlineData("rearhair", RearHair, "0>1 127>201 264>0")]
    [InlineData("eyes", Eyes, "1>2 92>1")]
    [InlineData("shirt", Shirt, "1>2 100>1")]
    [InlineData("pupil", Pupils, "0>1 60>0")]
    [InlineData("shield", Shield, "0>1 25>0")]
    public void Items_go_round_in_both_directions(string attribute, int code, string steps)
    {
        using var game = TestGame.AtHome();
        foreach (int[] items in steps.Split(' ').Select(step => Array.ConvertAll(step.Split('>'), int.Parse)))
        {
            Step(items[0], code + 1, items[1]);
            Step(items[1], code, items[0]);
        }

        void Step(int from, int held, int to)
        {
            (game[attribute + "1"], game["holddown"]) = (from, held);
            game.Call("custupdate");
            // The start and the held code stand on both sides only so that a failure names the
            // step that broke.
            Assert.Equal((from, held, to), (from, held, game[attribute + "1"].Int));
        }
    }

    /// <summary>
    /// A step that points back to the range moves by one, so 60 goes left to 59 and -3 goes right
    /// to -2. Only a step that leads further out wraps: 60 goes right to 0, and -3 goes left to 52.
    /// </summary>
    [Theory]
    [InlineData(60, 1, 0)]     // more glasses than there are come from share codes
    [InlineData(60, 0, 59)]
    [InlineData(-3, 0, 52)]
    [InlineData(-3, 1, -2)]
    public void Numbers_beyond_the_range_find_back(int from, int way, int to)
    {
        using var game = TestGame.AtHome();
        (game["glasses1"], game["holddown"]) = (from, Glasses + way);
        game.Call("custupdate");
        Assert.Equal(to, game["glasses1"]);
    }

    [Fact]
    public void A_held_arrow_repeats_until_it_is_released_or_the_window_loses_the_player()
    {
        using var game = TestGame.AtHome();
        game.Tap("rightbar.facebt");

        Hold();
        game.Step(12);
        Assert.Equal(12, game["glasses1"]);    // at once, then on the fifth and tenth frames

        // The button is let go away from the arrow, and the hold must end all the same. A holddown
        // of 1 means that no arrow is held.
        game.Release(300, 100);
        Assert.Equal((1, 1, 1), (game["holddown"].Int, game["letgo.currentFrame"].Int, game["custombox.glassesx.currentFrame"].Int));

        Hold();
        game.Stage.CancelPointer();
        game.Step(12);
        // Only the step made by the press itself has counted, 9 to 10; the twelve frames after the
        // cancelled pointer add none.
        Assert.Equal((10, 1), (game["glasses1"].Int, game["letgo.currentFrame"].Int));

        void Hold()
        {
            // Starting from 9 again makes the two holds comparable, whatever the first one left
            // behind.
            game["glasses1"] = 9;
            var arrow = game["custombox.rightglassesbt"].As<DisplayObject>()!.getBounds(game.Stage);
            game.Press(arrow.x + arrow.width / 2, arrow.y + arrow.height / 2);
            Assert.Equal(3, game["custombox.glassesx.currentFrame"]);
        }
    }

    [Fact]
    public void An_open_tab_shows_what_the_character_wears()
    {
        using var game = TestGame.AtHome();
        game.Tap("rightbar.hairbt");
        (game["fronthair1"], game["ponytail1"], game["haircolor1"], game["haircoloralt1"]) = (12, 0, "0x40BF8A", "0x000000");
        game.Call("updatechar");
        game.Step();
        Assert.Equal(("Front Hair.12", 12), (Box("fronthairtxt.text").Text, Box("fronthairshow.itemx.currentFrame").Int));
        Assert.Equal((false, true), (Box("ponytailshow.itemx.visible").Truth, Box("rearhairshow.itemx.visible").Truth));
        Assert.Equal((0x40BF8A, 2), (Colour("haircolor.colbox.colx"), Box("haircoloralt.colbox.currentFrame").Int));
        Assert.False(Box("fronthairshow.itemx.c3.visible").Truth);

        game.Tap("rightbar.clothesbt");
        (game["belt1"], game["pants1"], game["pantscolor1"]) = (0, 3, "0x30AAEE");
        game.Call("updatechar");
        game.Step();
        Assert.Equal((false, false), (Box("beltshow.itemx.visible").Truth, Box("beltx.colbox1.visible").Truth));
        Assert.Equal((3, 0x30AAEE), (Box("pantsshow.itemx5.currentFrame").Int, Colour("pantsshow.itemx5.c1")));
        Assert.False(Box("pantsshow.itemx.skinc.visible").Truth);

        game.Tap("rightbar.bodybt");
        game["stance1"] = 305;
        game.Step();
        Assert.Equal("Pose.305", Box("stancetxt.text"));

        Value Box(string path) => game["custombox." + path];
        int Colour(string path) => Box(path + ".transform.colorTransform.color").Int;
    }
}
