/*
 * Covers the close-up of the face, which is opened from the code sheet, and the hidden arrows for
 * the shape of the head. The close-up changes how the figure is shown, so the tests check that the
 * character's record, above all the height, stays as it was: while it is open, after it is left,
 * and when the game is restarted in the middle of it.
 */
namespace Plumiver.Tests;

public class FaceTests
{
    const string Head = "char.char.head.head.";

    [Fact]
    public void A_close_up_looks_at_the_layers_in_turn_and_leaves_the_record_alone()
    {
        using var game = TestGame.AtHome();
        (game["heightx1"], game["hat1"], game["fronthair1"], game["eyes1"], game["mouth1"], game["rearhair1"]) = (4, 0, 5, 3, 2, 1);
        var glasses = game.Wear("glasses");
        game.Tap("otherbts.numbt");
        game.Tap("numshow.sheetbt1");
        Assert.Equal((4, 2), (game["heightx1"].Int, game["faceopen.currentFrame"].Int));

        string[] layers = ["hat", "fronthair", "eyes", "mouth", "rearhair", "skinc"];
        List<string> views = [];
        // Four taps make a full round: front hair, then eyes and mouth, then rear hair and skin,
        // then everything again. The glasses show with the front hair and in the full view, hence
        // rounds 0 and 3. With hat1 at 0 the hat layer appears in none of them.
        for (int i = 0; i < 4; i++)
        {
            game.Tap("faceopen.changebt");
            views.Add(string.Join(' ', layers.Where(layer => game[Head + layer + ".visible"].Truth)));
            Assert.Equal(i is 0 or 3, game.Pictures.Painter.SpriteOf(glasses) != null);
        }
        Assert.Equal(["fronthair", "eyes mouth", "rearhair skinc", "fronthair eyes mouth rearhair skinc"], views);

        // a new layout keeps the view; a tap beside the button leaves the close-up
        game.Tap("faceopen.changebt");
        // The fifth tap has brought back the first view, front hair alone. Laying out the screen
        // anew must not make the eyes visible again.
        game.Call("customupdate");
        Assert.False(game[Head + "eyes.visible"].Truth);
        game.Tap(20, 20);
        Assert.Equal((1, 1, 4), (game["numopen"].Int, game["faceopen.currentFrame"].Int, game["heightx1"].Int));
        Assert.True(game[Head + "eyes.visible"].Truth);
    }

    [Fact]
    public void A_game_that_is_closed_in_a_close_up_keeps_the_height()
    {
        using var game = TestGame.AtHome();
        game["heightx1"] = 4;
        game.Tap("otherbts.numbt");
        game.Tap("numshow.sheetbt2");
        // The restart comes while the close-up is still open, so any height that it had put into
        // the record for its own use would be loaded again here.
        game.Restart();
        game.GoHome();
        Assert.Equal(4, game["heightx1"]);
    }

    [Fact]
    public void A_close_up_closes_an_open_tab_for_good()
    {
        using var game = TestGame.AtHome();
        game["haircolor1"] = "0x40BF8A";
        // The order builds the state up: body tab, pose picker on it, code sheet, and from there
        // the close-up, which has to clear away everything below it.
        foreach (string button in (string[])["rightbar.bodybt", "custombox.stancebt", "otherbts.numbt", "numshow.sheetbt1"]) game.Tap(button);
        game.Tap(20, 20);
        Assert.Equal(0x40BF8A, game["leftbar.charslot1.char.hair.transform.colorTransform.color"]);

        // the pose picker, which went with the tab, had hidden the tabs
        game.Tap("rightbar.hairbt");
        Assert.True(game["rightbar.visible"].Truth);
    }

    /// <summary>
    /// Heads go round from 1 to 7 and chins from 1 to 5. A number outside still moves by one
    /// towards the range: head 9 goes left to 8, chin 0 goes right to 1.
    /// </summary>
    [Theory]
    [InlineData("head", 1, "left", 7)]
    [InlineData("head", 7, "right", 1)]
    [InlineData("head", 9, "left", 8)]
    [InlineData("chin", 1, "left", 5)]
    [InlineData("chin", 5, "right", 1)]
    [InlineData("chin", 0, "right", 1)]
    public void Hidden_arrows_step_through_shapes_of_the_head(string shape, int from, string way, int to)
    {
        using var game = TestGame.AtHome();
        game["mememode"] = 5;
        // For the head rows the next line replaces this value; the chin rows run with head 2.
        game["head1"] = 2;
        game[shape + "1"] = from;
        game.Tap("rightbar.bodybt");
        game.Tap($"custombox.secretx.{shape}{way}bt");
        Assert.Equal((to, $"{to}"), (game[shape + "1"].Int, game[$"custombox.secretx.{shape}x.text"]));
    }
}
