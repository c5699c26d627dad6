/*
 * Drives the studio's picker of props by taps and drags and compares the game's variables with
 * what is drawn. A prop takes one of ten places, and the numbered variables (proppick4, propflip4)
 * belong to the place, while the number on a button leads to the item. The bare proppick is the
 * place being edited, 0 for none.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class StudioPropsTests
{
    static TestGame AtPicker(params int[] characters)
    {
        var game = StudioGame.With(characters);
        game.Tap("topscene.propsbt");
        return game;
    }

    [Fact]
    public void Ten_props_fit_and_the_eleventh_shows_the_notice()
    {
        using var game = AtPicker();
        for (int n = 1; n <= 11; n++) game.Tap($"propsgo.propbt{n}");
        Assert.Equal("10/10 10 true", game.Values("propsgo.desc.text proppick10 propsgo.toomany.isPlaying"));

        // one that stands there already is edited; its place is free for the next when it goes
        game.StepUntil(() => !game["propsgo.toomany.isPlaying"].Truth);
        // Item 4 stands in place 4, so this tap selects it. Size then shows on the outer clip
        // (0.9) and mirroring on the inner one (-1).
        game.TapAll("propsgo.propbt4 propsgo.scalea.minusbt propsgo.flipbt");
        Assert.Equal("4 x0.90 0.9 -1", game.Values("proppick propsgo.scalea.scalex.text prop4.scaleX prop4.propx.scaleX"));
        game.TapAll("propsgo.removebt propsgo.propbt16");
        Assert.Equal("16 1 1 4 false", game.Values("proppick4 propflip4 propheight4 propsgo.poseon16.numx.text propsgo.poseon4.visible"));

        game.Tap("propsgo.removeallbt");
        Assert.Equal("0/10 false false", game.Values("propsgo.desc.text prop4.visible propsgo.scalea.visible"));
    }

    // each group ends in a page for own pictures
    [Theory]
    [InlineData("rightbt", "2/11 17"), InlineData("propsbt rightbt", "2/14 177"), InlineData("extrabt leftbt leftbt", "9/10 673")]
    public void Tabs_and_arrows_lead_to_their_items(string buttons, string pageAndItem)
    {
        // A page has 16 items, so one step right from item 1 gives 17, and from 161 gives 177. Two
        // steps left reach page 9 of 10, because the arrow goes round from the first page to the
        // last.
        using var game = AtPicker();
        foreach (string button in buttons.Split(' ')) game.Tap($"propsgo.{button}");
        game.Tap("propsgo.propbt1");
        Assert.Equal(pageAndItem, game.Values("propsgo.pagex.text prop1.propx.currentFrame"));
    }

    [Fact]
    public void The_edited_prop_stays_edited_on_the_lowered_panel_and_alone_follows_the_ground()
    {
        using var game = AtPicker(8);
        game.TapAll("propsgo.propbt1 propsgo.propbt2 propsgo.godownbt");
        game.Drag(300, 100, 340, 150);
        Assert.Equal("340 150 780", game.Values("propxpos2 propypos2 xpos8"));

        game.TapAll("propsgo.flipbt propsgo.godownbt");
        Assert.Equal("2 2 true", game.Values("proppick propflip2 propsgo.removebt.visible"));

        // a press on a prop takes that one, where it is
        game.Drag(50, 380, 70, 390);
        // The drag ended at y 390, yet the prop lies at 423: a prop that is taken keeps its
        // distance from the pointer, while free ground brings it exactly there.
        Assert.Equal("1 70 423 1", game.Values("proppick propxpos1 propypos1 propsgo.poseselect.currentFrame"));
        game.Tap("propsgo.closebt");
        Assert.Equal("0 0 true", game.Values("proppick sceneselectchar botx.visible"));
    }

    [Fact]
    public void The_mark_stays_with_the_edited_prop_when_pages_turn_until_the_shelf_is_lowered()
    {
        // The frame after those for the 16 buttons of a page.
        const int Unmarked = 17;
        using var game = AtPicker();
        game.TapAll("propsgo.propbt2 propsgo.rightbt");
        Assert.Equal($"1 {Unmarked}", game.Values("proppick propsgo.poseselect.currentFrame"));
        game.Tap("propsgo.leftbt");
        Assert.Equal("1 2", game.Values("proppick propsgo.poseselect.currentFrame"));

        // Lowering alone keeps the prop edited, so it is the turn of the page on the lowered shelf
        // that ends the editing here.
        game.TapAll("propsgo.godownbt propsgo.rightbt");
        Assert.Equal($"0 {Unmarked} 2", game.Values("proppick propsgo.poseselect.currentFrame propsgo.proppage"));
    }

    [Fact]
    public void A_prop_has_its_own_colours_in_the_picker()
    {
        using var game = AtPicker();
        game.Step();

        double red = 100;
        // Sends a red of 100 through the tints from the picture up to the root; a tint left on any
        // parent would move the result.
        for (var o = game["propsgo.prop1.propx"].As<DisplayObject>(); o != null; o = o.Parent) red = red * o.Tint.redMultiplier + o.Tint.redOffset;
        Assert.Equal(100, red, tolerance: 0.5);
    }
}
