/*
 * Covers the colour picker from opening to closing: dragging over swatches, the mark that follows,
 * removing a colour, hiding skin tones from clothes, and whole schemes. Which attribute gets the
 * colour is decided by choosecolor, where 1 means that nothing is being coloured. Most tests open
 * the picker by setting that code and moving colorbox to a frame, then work with the pointer on
 * the centres of swatches.
 */
using System.Text.RegularExpressions;
using Plumiver.Player;

namespace Plumiver.Tests;

public class ColourTests
{
    /// <summary>
    /// Skin tones have a palette of their own on frame 3, while the other codes use frame 2. The
    /// code is set before the frame is entered, since the frame arranges itself by it. The caller
    /// owns the game and has to dispose of it.
    /// </summary>
    static TestGame Open(int code)
    {
        var game = TestGame.AtHome();
        game.Tap("rightbar.hairbt");
        game["choosecolor"] = code;
        game.Call("colorbox.gotoAndStop", code == 2 ? 3 : 2);
        return game;
    }

    /// <summary>
    /// Bounds are taken relative to the stage because Press, Move and Tap expect stage coordinates.
    /// </summary>
    static (double X, double Y) Swatch(TestGame game, int n)
    {
        var bounds = game[$"colorbox.colorbt{n}"].As<DisplayObject>()!.getBounds(game.Stage);
        return (bounds.x + bounds.width / 2, bounds.y + bounds.height / 2);
    }

    /// <summary>
    /// The number of the last swatch is also the frame expected of the coloron mark. The strings
    /// pair an attribute with its new value, and one code may fill two: 13 colours the shirt and
    /// the sleeves, 5 both eyes, but 6 only the second eye.
    /// </summary>
    [Theory]
    [InlineData(2, 1, 50, "skincolor1 0x101010")]
    [InlineData(3, 1, 120, "haircolor1 0x020202")]
    [InlineData(5, 2, 30, "eye1color1 0xFAEF5B", "eye2color1 0xFAEF5B")]      // the right eye goes along
    [InlineData(6, 2, 30, "eye2color1 0xFAEF5B")]
    [InlineData(13, 3, 86, "shirtcolor1 0xFFFFFF", "sleevescolor1 0xFFFFFF")]
    [InlineData(44, 3, 86, "haircoloracc1 0xFFFFFF")]
    public void Dragging_takes_the_colour_below_the_pointer(int code, int first, int last, params string[] colours)
    {
        using var game = Open(code);
        var (x, y) = Swatch(game, first);
        // The button goes down on the first swatch only; the last one is reached by moving, so its
        // colour can come from nothing but the drag.
        game.Press(x, y);
        (x, y) = Swatch(game, last);
        game.Move(x, y);
        game.Step();
        foreach (string colour in colours) Assert.Equal(colour, $"{colour.Split(' ')[0]} {game[colour.Split(' ')[0]]}");
        Assert.Equal(last, game["colorbox.coloron.currentFrame"]);

        // the drag ends wherever the button is released
        game.Release(5, 5);
        // A mousedown of 1 means that no button is down. The point (5, 5) lies away from the
        // swatches, so the release must be noticed there too.
        Assert.Equal(1, game["mousedown"]);
    }

    /// <summary>
    /// No frame passes between the move from swatch 3 to swatch 7 and the check. The hair index is
    /// already 7 then, while the skin index still holds the 3 of the press.
    /// </summary>
    [Theory]
    [InlineData(3, "haircoloron", 7)]
    [InlineData(2, "skincoloron", 3)]    // the mark on the skin tones follows a step behind
    public void The_mark_follows_the_drag(int code, string index, int marked)
    {
        using var game = Open(code);
        var (x, y) = Swatch(game, 3);
        game.Press(x, y);
        (x, y) = Swatch(game, 7);
        game.Move(x, y);
        Assert.Equal(marked, game[index]);
    }

    [Theory]
    [InlineData(4, "haircoloralt")]
    [InlineData(43, "haircolorfade")]
    public void Streaks_and_tips_can_be_removed(int code, string attribute)
    {
        using var game = Open(code);
        var (x, y) = Swatch(game, 7);
        game.Tap(x, y);
        Assert.Equal("0xFFD0E2", game[attribute + "1"]);

        game.Tap("colorbox.removebt");
        // Removing writes 0x000000 with palette number 121, the pair that stands for no streak or
        // tip, and ends the choice by setting choosecolor back to 1.
        Assert.Equal(("0x000000", 121, 1), (game[attribute + "1"].Text, game[attribute + "on"].Int, game["choosecolor"].Int));
    }

    [Theory]
    [InlineData(13, "0xFFF0E2", true)]
    [InlineData(13, "0xFFFBEE", false)]
    [InlineData(23, "0xFFF0E2", false)]     // sleeves may
    public void A_shirt_has_no_colour_of_skin(int code, string skin, bool covered)
    {
        using var game = TestGame.AtHome();
        (game["skincolor1"], game["choosecolor"]) = (skin, code);
        game.Call("colorbox.gotoAndStop", 2);
        Assert.Equal(covered, game["colorbox.hideskin.visible"].Truth);
        // Where the skin tones are covered, swatch 9 is moved to 300 as well. Comparing with the
        // flag also proves that it stays elsewhere when nothing is covered.
        Assert.Equal(covered, game["colorbox.colorbt9.x"] == 300);
        Assert.False(game["colorbox.removebt.visible"].Truth);
    }

    [Theory]
    [InlineData("rightbar.bodybt")]
    [InlineData("otherbts.visiblebt")]
    [InlineData("otherbts.numbt")]
    public void The_colours_close_with_their_tab(string button)
    {
        using var game = TestGame.AtHome();
        game.Tap("rightbar.hairbt");
        game.Call("custombox.haircolorbtx");
        Assert.Equal(2, game["colorbox.currentFrame"]);
        game.Tap(button);
        Assert.Equal((1, 1), (game["colorbox.currentFrame"].Int, game["choosecolor"].Int));
    }

    [Fact]
    public void A_scheme_colours_everything_but_the_skin()
    {
        const string Picker = "custombox.setcolors";
        using var game = TestGame.AtHome();
        game.Tap("rightbar.bodybt");
        game.Call(Picker + ".gotoAndStop", 2);
        // The skin is remembered before any scheme is chosen, for comparison afterwards.
        Value skin = game["skincolor1"];

        // Pages go round: left from the first leads to 9/9, and three steps right lead over 1 and
        // 2 to page 3. With 14 schemes to a page, its fifth is 2 * 14 + 5 = 33.
        game.Tap(Picker + ".leftbt");
        Assert.Equal("9/9", game[Picker + ".pagex.text"]);
        game.Tap(Picker + ".rightbt");
        game.Tap(Picker + ".rightbt");
        game.Tap(Picker + ".rightbt");
        game.Tap(Picker + ".colorbt5");    // scheme 33, the third page's fifth

        Assert.Equal((33, 33), (game[Picker + ".colorpick"].Int, game[Picker + ".colorbt5.currentFrame"].Int));
        Assert.Equal(skin, game["skincolor1"]);
        Assert.Equal(0x912020, game["custombox.char.hair.transform.colorTransform.color"]);    // the portrait on the tab follows
        foreach (var (attribute, colour) in new[] { ("eye2color", "0x912020"), ("pupil1color", "0x33E23A"), ("wingscolor", "0x912020") })
            Assert.Equal((attribute, colour), (attribute, game[attribute + "1"].Text));

        // what the code sheet writes down as a scheme is that scheme again
        game.Tap(Picker + ".rightbt");
        game.Tap(Picker + ".colorbt5");
        game.Tap("otherbts.numbt");
        Assert.Equal("90 90 23 90 90 90 90 90 90 89 121 23 53 23 13 53 13 3 13 13",
            string.Join(' ', Regex.Matches(game["numshow.copyc"].Text!, @"\d+").Select(number => number.Value)));
        // Hats and accessories have no second colour of their own in the written scheme, so they
        // must take it over from the shirt and the cape.
        Assert.Equal(game["capecoloralt1"], game["accessorycoloralt1"]);
        Assert.Equal(game["shirtcoloralt1"], game["hatcoloralt1"]);
    }
}
