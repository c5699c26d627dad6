/*
 * Checks the list of character slots on the left: choosing one, swapping two, and the marks that
 * show either. The tests tap the list in its short form of eight and its long form, then compare
 * the variable slot with what the bar displays. Slot data lies in variables that end in the slot
 * number, such as namex3.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class SlotTests
{
    [Fact]
    public void Two_characters_change_places_and_stay_there()
    {
        using var game = TestGame.AtHome();
        game.Tap("leftbar.slotbt3");
        Assert.Equal((3, 3), (game["slot"].Int, game["leftbar.slotson.currentFrame"].Int));

        // a first pick is forgotten when the player goes back to choosing
        game.Tap("leftbar.selectbt");
        // Slot 8 is the pick to be forgotten. If it outlived the two taps on selectbt, the tap on
        // slot 3 would complete a swap of 8 and 3.
        game.Tap("leftbar.slotbt8");
        game.Tap("leftbar.selectbt");
        game.Tap("leftbar.selectbt");

        (Value three, Value five) = (game["namex3"], game["namex5"]) = ("Mira", "Teo");
        game.Tap("leftbar.slotbt3");
        Assert.True(game["leftbar.switchx.visible"].Truth);
        game.Tap("leftbar.slotbt5");

        // The names have changed places, but slot stays 3: the choice belongs to the place and not
        // to the character.
        Assert.Equal((five, three, 3), (game["namex3"], game["namex5"], game["slot"].Int));
        Assert.Equal(five, game["leftbar.charslot3.namex.namex.text"]);
        Assert.Equal(five, game["save1.data.namex3"]);    // at once: pictures and poses are saved with it

        game.Restart();
        game.GoHome();
        Assert.Equal((five, three, 3), (game["namex3"], game["namex5"], game["slot"].Int));
    }

    [Fact]
    public void The_list_shows_eight_or_all()
    {
        using var game = TestGame.AtHome();
        (game["haircoloralt2"], game["haircoloralt12"], game["haircolorfade12"]) = ("0x000000", "0x40BF8A", "0x000000");
        game.Tap("otherbts.slotsbt");
        game.Tap("leftbar.slotbt12");
        Assert.Equal((12, true), (game["slot"].Int, game["leftbar.slotson.visible"].Truth));
        // 0x000000 hides a layer: c3 follows haircoloralt and c5 follows haircolorfade.
        Assert.Equal((false, true, false), (Shows(2, "c3"), Shows(12, "c3"), Shows(12, "c5")));
        Assert.Equal(0x40BF8A, game["leftbar.charslot12.char.c3.transform.colorTransform.color"]);

        game.Tap("leftbar.closebt");
        // Closing goes back to eight entries, so the mark of slot 12 has no entry to stand at and
        // is hidden, although 12 was chosen.
        Assert.Equal((1, 8, false), (game["numopen"].Int, game["leftamount"].Int, game["leftbar.slotson.visible"].Truth));

        bool Shows(int slot, string layer) => game[$"leftbar.charslot{slot}.char.{layer}.visible"].Truth;
    }

    [Fact]
    public void No_mark_is_left_where_the_short_list_shows_nobody()
    {
        using var game = TestGame.AtHome();
        game.Tap("otherbts.slotsbt");
        game.Tap("leftbar.slotbt12");
        game.Tap("leftbar.selectbt");
        game.Tap("leftbar.slotbt11");
        game.Tap("leftbar.closebt");
        // The first pick, 11, is beyond the eight that are left.
        Assert.False(game["leftbar.switchx.visible"].Truth);

        game.Tap("leftbar.selectbt");
        game.Tap("leftbar.selectbt");
        // Two more taps on selectbt switch choosing over and back, and neither may bring up the
        // mark for slot 12.
        Assert.False(game["leftbar.slotson.visible"].Truth);
    }
}
