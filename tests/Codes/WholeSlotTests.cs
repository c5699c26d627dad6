/*
 * Follows the whole state of character slots, as Sharing.Whole writes it out as text, through
 * paging, swapping, resetting and the built-in preset cards. Each test starts a game of its own,
 * fills slots by an import or by writing fields, acts through taps or calls, and compares that
 * text or looks at its tail with IsBare. Where Kill and GoHome stand in the middle, the state read
 * afterwards has to come through a restart.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class WholeSlotTests
{
    /// <summary>
    /// Compares just the tail of the text: the last four entries must be empty or null. Name,
    /// clothes and colours come earlier and are not looked at, so a dressed and named character
    /// still counts as bare.
    /// </summary>
    static bool IsBare(int slot) => Sharing.Whole(slot).EndsWith("""
        "extra":{},"assign":{},"profiles":{},"pose":null}
        """);

    [Fact]
    public void Six_pages_and_back_return_every_character_whole()
    {
        using var game = TestGame.AtHome();
        game.Import(Sharing.RichCode(), slot: 12);
        (game["answer1x9"], game["bg9"]) = ("Plums", 40);
        // Taken after the import and the two writes to slot 9, so the comparison at the end covers
        // them as well.
        string[] before = [.. Enumerable.Range(1, 20).Select(Sharing.Whole)];

        game.Tap("otherbts.slotsbt");
        game.Step();
        // One step back from the first page wraps round to the last, page 6.
        game.Tap("gpzRuntime.gzsBar.previousPage");
        Assert.Equal(("Страница 6 из 6", Presets.Find(73)![0]), (game["gpzRuntime.gzsLabel.text"].Text, game["namex9"]));
        // Slot 9 held "Plums" and 40 on page 1. Nothing of that may shine through on page 6.
        Assert.Equal(("", 1), (game["answer1x9"].Text, game["bg9"].Int));
        Assert.True(IsBare(12));

        game.Step(24);
        game.Kill();
        game.GoHome();
        game.Tap("otherbts.slotsbt");
        // The restart has to come back on page 6, for five taps then lead through 5, 4, 3 and 2 to
        // 1. Starting from page 1 they would wrap and end on page 2.
        for (int page = 5; page >= 1; page--) game.Tap("gpzRuntime.gzsBar.previousPage");
        Assert.Equal(before, Enumerable.Range(1, 20).Select(Sharing.Whole));
    }

    [Fact]
    public void A_swap_takes_all_along_and_a_reset_leaves_nothing_on_any_page()
    {
        using var game = TestGame.AtHome();
        game.Import(Sharing.RichCode(), slot: 3);
        string rich = Sharing.Whole(3), plain = Sharing.Whole(15);
        (game["firstpick"], game["secondpick"]) = (3, 15);
        game.Call("switcharoo");
        Assert.Equal((plain, rich), (Sharing.Whole(3), Sharing.Whole(15)));

        // The swap has moved the first rich character to slot 15, so page 1 now holds two of them,
        // in 3 and 15. The reset is then called from page 2 and must reach page 1 too.
        game.Import(Sharing.RichCode(), slot: 3);
        game.Call("gpzRuntime.gzsGo", 2);
        game.Call("gpzRuntime.gpcResetCharacters");
        game.Step(24);
        game.Kill();
        game.GoHome();
        for (int page = 1; page <= 2; page++)
        {
            game.Call("gpzRuntime.gzsGo", page);
            Assert.All(Enumerable.Range(1, 20), slot => Assert.True(IsBare(slot)));
        }
        // One asset is left, although the rich code was imported twice.
        Assert.Single(MainTimeline.Current.Pictures.Assets);
    }

    [Fact]
    public void The_built_in_cards_apply_and_a_preset_clears_what_they_brought()
    {
        using var game = TestGame.AtHome();
        var settings = MainTimeline.Current.Settings[1];
        game.Tap("rightbar.presetbtt");
        game.Step(12);
        Assert.Equal("0/52", game["custombox.pagex.text"]);

        game.Tap("custombox.presetbt2");
        // The card is applied over several frames. Checking the name or the pictures before this
        // field returns to 0 would be too early.
        game.Await(() => game["gpzRuntime.gzpZelmSlot"] == 0);
        Assert.True(game["namex1"] == "quennolt" && game.Call("gpzRuntime.gpvSlotHasPics", 1).Truth);

        // the base has no eyes until others are chosen, whatever it is called by then
        game.Tap("custombox.presetbt1");
        Assert.Equal(("base", "0xFFFFFF", false), (game["namex1"].Text, game["skincolor1"].Text, game.Call("gpzRuntime.gpvSlotHasPics", 1).Truth));
        game["namex1"] = "Ann";
        // The character goes out as a code and comes back under its new name, so the size of 0
        // that hides the eyes has to travel in the code and can't hang on the name "base".
        Assert.True(game.Import(Sharing.Features.Codes.Export(1, withPics: true)));
        Assert.Equal(0, settings.Adjustments(SettingKey.Eyes).Both.Size);
        // Choosing eyes removes the hiding adjustment, which leaves the slot bare.
        game["eyes1"] = 9;
        game.Step();
        Assert.True(IsBare(1));

        game.Tap("custombox.presetrightbt");
        game.Await(() => game["gpzRuntime.gzlThumb"].As<Sprite>()?.stage != null);
        game.Tap("custombox.presetbt1");
        Assert.True(game["namex1"] == "quennolt" && !IsBare(1));
        game.Tap("custombox.presetbt3");
        Assert.True(IsBare(1));
    }

    [Fact]
    public void The_base_shows_all_eyes_that_it_is_given()
    {
        const string Eyes = "head.head.eyes.width";
        using var game = TestGame.AtHome();
        ChooseBase();
        game.Wear("eyes");
        Assert.NotEqual(0, game["char.char." + Eyes]);
        game.Library.TakeOffAll(1, PictureCategory.Eyes);
        game.Step();
        Assert.Equal(0, game["char.char." + Eyes]);

        // the very ones that it hides
        ChooseBase();
        Assert.Equal(0, game["char.char." + Eyes]);
        game.OpenPicker("eyes");
        // Taps the item whose number eyes1 already holds. The field keeps its value, yet the
        // choice must bring the eyes back.
        game.Tap($"custombox.opencustom.itemx{game["eyes1"]}.itembt");
        game.Step(2);
        Assert.NotEqual(0, game["char.char." + Eyes]);

        ChooseBase();
        game.Tap("custombox.closebt");
        game.EnterSkitMaker();
        // Both places show character 1. The first has just a wink set and stays without eyes,
        // while the second names eyes and must show them.
        game.SetLine(1, "scene=3 char1=1 wink1=3 char2=1 eyes2=3");
        game.PlayFrom(1);
        game.Step(2);
        Assert.Equal((true, false), (game["chars.char1.char." + Eyes] == 0, game["chars.char2.char." + Eyes] == 0));

        void ChooseBase()
        {
            game.Tap("rightbar.presetbtt");
            game.Tap("custombox.presetbt1");
            game.Step(2);
        }
    }
}
