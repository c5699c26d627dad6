/*
 * Works the colour palette as a player would: typing codes, dragging, picking favourites, copying,
 * and going back to the colour before. Open starts a game on a tab and taps its way to the
 * palette. The tests then compare the saved field, the tint that is drawn, the status line and the
 * lists, since a change has to reach them together. The Palette, Status and Recent shortcuts read
 * the running game, so they need one to be started first.
 */
using Plumiver.Engine;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class PaletteTests
{
    static ColourPalette Palette => MainTimeline.Current.Features!.Palette;
    static string Status => Palette.Status!.text;
    /// <summary>
    /// Newest first, as codes in the form that saves use.
    /// </summary>
    static string[] Recent => [.. Palette.Lists.RecentCodes!.Select(code => code.ToString())];

    /// <summary>
    /// The controls are tapped in the order given, each looked up after the tap before, so a later
    /// one may sit in a window that an earlier one opens. The caller disposes of the game.
    /// </summary>
    static TestGame Open(Tab tab, params string[] controls)
    {
        var game = ButtonTests.At(tab);
        game.TapNamed(controls);
        return game;
    }

    /// <summary>
    /// The tint on the drawn layer, which can differ from the saved field if the painter has not
    /// followed.
    /// </summary>
    static uint Shown(TestGame game, string layer) => game["char.char." + layer].As<DisplayObject>()!.Tint.color;

    [Fact]
    public void A_typed_colour_shows_at_once_and_survives_a_power_cut()
    {
        using var game = Open(Tab.Body, "gch_skin_base");
        game.Retype("hex", "#12AB9F");
        // Six digits apply without Enter. The save keeps the form 0x, the status line shows #.
        Assert.Equal(("0x12AB9F", 0x12AB9Fu, "Применён #12AB9F"), (game["skincolor1"].Text, Shown(game, "body.skinc.c1"), Status));

        // The save is written some frames after the change. A kill before that would lose the
        // colour.
        game.Step(ButtonTests.StepsToSave);
        game.Kill();
        game.GoHome();
        Assert.Equal("0x12AB9F", game["skincolor1"].Text);
    }

    [Fact]
    public void Three_digits_wait_for_Enter_and_nonsense_changes_nothing()
    {
        using var game = Open(Tab.Hair, "gch_hair_tips");
        string before = game["haircoloralt1"].ToString();
        // Three digits may be the start of six, so nothing is applied until Enter, which doubles
        // each digit: f80 becomes FF8800.
        game.Retype("hex", "f80");
        Assert.Equal(before, game["haircoloralt1"].Text);
        game.Press(Key.Return);
        Assert.Equal("0xFF8800", game["haircoloralt1"].Text);

        game.Retype("hex", "pink");
        game.Press(Key.Return);
        Assert.Equal(("0xFF8800", "Нужен код #RRGGBB"), (game["haircoloralt1"].Text, Status));
    }

    [Fact]
    public void A_black_fill_is_not_quite_black_but_a_black_outline_is()
    {
        using var game = Open(Tab.Clothes, "shirtcolorbt1");
        game.Retype("hex", "000000");
        game.TapNamed("kind_line");
        game.Press(Key.Return);
        game.Retype("hex", "000");
        game.Press(Key.Return);
        // A black fill is stored as 0x010101, while an outline keeps true black.
        Assert.Equal(("0x010101", "0x000000"), (game["shirtcolor1"].Text, game["morloLineV3_shirt_1"].Text));
    }

    [Theory]
    [InlineData("tabSlider", "sat", 900, 0)]
    [InlineData("tabWheel", "saturationBrightness", 900, -200)]
    public void A_drag_colours_as_it_goes_and_leaves_one_recent_colour(string tab, string control, double toX, double toY)
    {
        using var game = Open(Tab.Hair, "gch_hair_base", tab);
        // Hue 0 at about half saturation and full brightness, so dragging saturation to its end
        // gives pure red in both cases.
        game.Retype("hex", "FF8080");
        var (x, y) = game.Middle(game.Named(control));
        game.Press(x, y);
        game.Move(x - 20, y);
        // The end point is held to x 849 and y 0 at the least, so a target of 900 becomes 849.
        game.Move(Math.Min(toX, 849), Math.Max(0, y + toY));
        Assert.Equal("0xFF0000", game["haircolor1"].Text);

        game.Release(849, 5);
        // The button is up by now, so moving back over the control must not colour any more.
        game.Move(x, y);
        // The steps of the drag leave one entry, its last colour. The other entry is the typed
        // one.
        Assert.Equal(["0xFF0000", "0xFF8080"], Recent);
        Assert.Equal("0xFF0000", game["haircolor1"].Text);
    }

    [Fact]
    public void The_wheel_takes_numbers_and_is_the_page_that_opens_next_time()
    {
        // The wheel tab is tapped for the first chip and not for the second, so finding the field
        // "h" below proves that the page was remembered.
        using var game = Open(Tab.Hair, "gch_hair_base", "tabWheel", "back", "gch_hair_alt");
        game.Retype("hex", "FF0000");
        // Hue -120 wraps to 240, which is blue.
        game.Retype("h", "-120");
        game.Press(Key.Return);
        Assert.Equal("0x0000FF", game["haircolorfade1"].Text);

        game.Retype("s", "1,2,3");
        game.Press(Key.Return);
        // A refused number puts the old one back in its field and leaves the colour as it was.
        Assert.Equal(("0x0000FF", "100"), (game["haircolorfade1"].Text, ((TextField)game.Named("s")).text));
        Assert.StartsWith("HSB:", Status);
    }

    [Fact]
    public void Favourites_page_and_go_in_delete_mode()
    {
        using var game = Open(Tab.Body, "gch_skin_base");
        // One more than a page of favourites holds, which is 30, and more than the 16 recent
        // colours that are kept.
        for (uint colour = 1; colour <= 31; colour++)
        {
            Palette.Choose(colour);
            Palette.Lists.AddFavourite();
        }
        game.TapNamed("favAdd");
        Assert.Equal(("Уже в избранном: 0x00001F", 16), (Status, Recent.Length));

        // The second step to the right has nowhere to go: page 2 is the last.
        game.TapNamed("favRight", "favRight", "favDelete");
        Assert.Equal("2/2", Palette.Lists.PageText!.text);
        // The first cell of page 2 is the 31st favourite. With it gone the second page is empty,
        // and the view must fall back to page 1.
        game.Tap(Palette.Lists.FavouriteBox!.getChildAt(0));
        Assert.Equal(("1/1", 30), (Palette.Lists.PageText.text, game["save1.data.morloFavV3"]["length"].Int));

        // Leaves delete mode, so the next tap chooses again. Favourites stand in the order they
        // were added, which makes the cell at index 4 colour 5.
        game.TapNamed("favDelete");
        game.Tap(Palette.Lists.FavouriteBox.getChildAt(4));
        Assert.Equal("0x000005", game["skincolor1"].Text);
    }

    [Fact]
    public void A_copied_colour_is_pasted_on_another_kind()
    {
        // The copied code has to outlast the change of kind between copy and paste.
        using var game = Open(Tab.Hair, "gch_hair_base", "copy", "kind_acc", "paste");
        Assert.Equal(game["haircolor1"].Text, game["haircoloracc1"].Text);
    }

    [Theory]
    [InlineData("gch_hair_tips", "haircoloralt1", "0x000000")]
    [InlineData("gch_hair_line", "morloLineV3_hair_1", "")]
    public void The_colour_before_may_be_none_at_all(string chip, string field, string none)
    {
        using var game = ButtonTests.At(Tab.Hair);
        game[field] = none;
        // Read before the palette opens, as the state to return to. Going back must restore the
        // very text, even an empty one, and the outline that was drawn with it.
        uint outline = Shown(game, "head.head.fronthair.c2");
        game.TapNamed(chip);
        game.Retype("hex", "FF0000");
        game.TapNamed("gcpColorBefore");
        Assert.Equal((none, outline), (game[field].Text, Shown(game, "head.head.fronthair.c2")));
    }

    [Fact]
    public void Another_character_brings_its_own_colour_and_its_own_before()
    {
        using var game = Open(Tab.Hair, "gch_hair_base");
        game.Retype("hex", "FF0000");
        game["haircolor2"] = "0x00FF00";
        // The slot changes while the palette stays open, so the hex field must follow to character
        // 2. A colour before that was shared would put character 1's old hair on character 2.
        game["slot"] = 2;
        game.Step();
        Assert.Equal("#00FF00", Palette.Hex.Field!.text);

        game.TapNamed("gcpColorBefore");
        Assert.Equal(("0xFF0000", "0x00FF00"), (game["haircolor1"].Text, game["haircolor2"].Text));
    }

    [Fact]
    public void A_new_colour_for_the_ties_switches_them_on_again()
    {
        using var game = Open(Tab.Hair, "gch_hair_acc", "gcpTiesSwitch");
        game["rearhair1"] = 3;    // buns with bows
        game.Call("updatechar");
        game.Step();
        // The names expand to the layers c4 and tie. They start hidden because the switch was
        // tapped on opening.
        DisplayObject[] ties = [.. Names.Expand("{c4,tie}").Select(layer => game["char.char.head.head.rearhair." + layer].As<DisplayObject>()!)];
        Assert.All(ties, layer => Assert.Equal(0, layer.alpha));
        game.Retype("hex", "123456");
        Assert.All(ties, layer => Assert.Equal(1, layer.alpha));
        // An empty field means that the ties are not switched off.
        Assert.Equal("", game["morloHairAccOffV1_1"].Text);
    }

    [Fact]
    public void A_phone_shows_one_family_of_large_cells_and_types_through_a_pad()
    {
        using var game = ButtonTests.At(Tab.Hair);
        // Set before the palette opens, so that it is built in its phone form.
        Stage.Root!["tovikPhone"] = 1;
        game.TapNamed("gch_hair_base", "tabPalette", "gphFamilyUp", "gphFamilyUp");
        Assert.Equal("Кожа  ·  5/5", Palette.Presets.FamilyText!.text);
        Assert.Equal((4, 12), (Palette.Lists.RecentBox!.numChildren, Palette.Lists.FavouriteBox!.numChildren));

        game.Tap(Palette.Presets.Box!.getChildAt(49));
        Assert.Equal("0x5A3A26", game["haircolor1"].Text);
        game.TapNamed("gphHexPad");
        // The pad button must put the focus in the same hex field that a keyboard would use.
        Assert.Same(Palette.Hex.Field, game.Stage.focus);
    }
}
