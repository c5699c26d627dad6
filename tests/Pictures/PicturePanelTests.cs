/*
 * Works the panel for fitting and colouring pictures as a player does, with taps, drags, held
 * buttons, keys and typed text. Fitting opens a picker, imports a picture and opens the adjusting
 * page; FitOf then reads the fit of the current target, while Library.At shows what is stored for
 * a key. Buttons are pressed by action name through Act, or by position when holding them matters.
 * Messages to the player are compared through Said. Further tests cover failed saving, the library
 * page, blush and backgrounds, whose panels also move or hide other parts of the scene.
 */
using Plumiver.Engine;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class PicturePanelTests
{
    /// <summary>
    /// The third part of a key is a category number such as 12 for the shirt, or bg for the
    /// background, which is not worn on the figure.
    /// </summary>
    const string Shirt = "char:1:12:0", Background = "char:1:bg:0";

    /// <summary>
    /// The order counts: the picker chooses the part, the import supplies a picture for it, and
    /// only then is there something to adjust. The caller owns the game and must dispose of it.
    /// </summary>
    static TestGame Fitting(string part)
    {
        var game = TestGame.AtHome();
        game.OpenPicker(part);
        game.Import();
        game.Act("adjust");
        return game;
    }

    /// <summary>
    /// Needs a target that is being fitted; with none, taking the value fails the test at once.
    /// </summary>
    static Adjustment FitOf(TestGame game) => game.Pictures.Target.Fit!.Value;
    static DisplayObject Child(TestGame game, string name) => game.Pictures.Window.Window!.getChildByName(name)!;

    [Fact]
    public void Typed_numbers_are_rounded_limited_or_forgotten()
    {
        using var game = Fitting("shirt");
        // The cases run in this order on one field. 12,35 accepts a decimal comma and rounds to
        // 12.4, 900 is cut to 500, a lone minus is no number and leaves that 500, and 0 is raised
        // to 5.
        foreach (var (typed, kept) in new[] { ("12,35", 12.4), ("900", 500), ("-", 500), ("0", 5) })
        {
            var input = (TextField)Child(game, "size");
            game.TapOn(input);
            input.text = typed;
            game.Press(Key.Return);
            Assert.Equal(kept, FitOf(game).Size);
            // The field must be rewritten with the value kept, so that refused text does not stay
            // on screen.
            Assert.Equal(Numbers.Text(kept), input.text);
        }
    }

    [Fact]
    public void Buttons_keys_and_the_pointer_move_a_picture_for_good()
    {
        using var game = Fitting("shirt");
        var before = PictureGame.Middle(game.Shown(Shirt)!);
        game.Drag(before.X, before.Y, before.X + 20, before.Y - 30);
        var after = PictureGame.Middle(game.Shown(Shirt)!);
        Assert.Equal(before.X + 20, after.X, 0.3);
        Assert.Equal(before.Y - 30, after.Y, 0.3);

        // Reset removes what the drag moved, so X = -25 comes from the one key press alone, made
        // with Shift after the step size was switched twice.
        game.Act("reset");
        game.Act("step");
        game.Act("step");
        game.Press(Key.Left, Modifiers.Shift);
        game.Act("flipY");
        Assert.Equal(Adjustment.Neutral with { X = -25, FlipY = true }, FitOf(game));

        var (x, y) = PictureGame.Middle(game.Button("angle:1"));
        game.Press(x, y);
        game.Step(8);
        // Eight steps into the hold the angle has moved by 5; the long hold that follows carries
        // it to 180, the value expected after the restart.
        Assert.Equal(5, FitOf(game).Angle);
        game.Step(100);
        game.Release(x, y);

        game.Step(24);
        // The fit is read from a game that was killed and started again, so it has to come from
        // the store and not from memory.
        game.Kill();
        game.GoHome();
        Assert.Equal(Adjustment.Neutral with { X = -25, FlipY = true, Angle = 180 }, game.Library.At(Shirt)!.Value.Adjustment);
    }

    [Fact]
    public void A_built_in_item_is_fitted_along_the_screen_until_its_tab_is_left()
    {
        using var game = TestGame.AtHome();
        game.OpenTab("sleeves");
        game.Pictures.Actions.OpenFit(PictureCategory.Named("sleeves")!);
        game.Step();
        var sleeve = game["char.char.shoulder.sleeves"].As<DisplayObject>()!;
        // The turned parent tells screen axes from the item's own. Moving 10 along an axis turned
        // by 40 degrees would also shift Y by about 6.4, far beyond the tolerance of 0.2.
        sleeve.parent.rotation = 40;
        var before = PictureGame.Middle(sleeve);

        game.Press(Key.Right, Modifiers.Shift);
        game.Step();
        var after = PictureGame.Middle(sleeve);
        Assert.InRange(after.X - before.X, 2, 20);
        Assert.Equal(before.Y, after.Y, 0.2);
        Assert.Equal(PictureLibrary.Saved, game.Said);

        var store = game["save1"];
        // Without a store the key press must report NoStore rather than repeat the earlier
        // success. The store is put back before the slot changes.
        game["save1"] = Value.Null;
        game.Press(Key.Right);
        Assert.Equal(PictureLibrary.NoStore, game.Said);
        game["save1"] = store;

        game["slot"] = 2;
        game.Step();
        Assert.False(game.Pictures.Window.IsOpen);
    }

    [Fact]
    public void While_the_disk_refuses_nothing_counts_as_saved()
    {
        using var game = TestGame.AtHome();
        Assert.Equal(PictureLibrary.Saved, SaidAfterSaving());
        // The exclusive handle keeps the save file from being opened for writing. Two attempts
        // show that the refusal is reported again and not only the first time; once the handle is
        // closed, saving succeeds.
        using (new FileStream(game.Library.Store!.FilePath, FileMode.Open, FileAccess.Read, FileShare.None))
            for (int i = 0; i < 2; i++) Assert.Equal("Запись отклонена: освободите место", SaidAfterSaving());
        Assert.Equal(PictureLibrary.Saved, SaidAfterSaving());

        string SaidAfterSaving()
        {
            // A changed attribute gives each save something new to write. Drain lets the write
            // finish before Step and Said, so the message returned belongs to this save.
            game["o1"] = game["o1"].Int + 1;
            game.Library.Save();
            SharedObject.Drain(60_000);
            RuntimeNotice.Dismiss();
            game.Step();
            return game.Said;
        }
    }

    [Fact]
    public void The_library_turns_its_pages_and_puts_a_picture_at_the_chosen_point()
    {
        using var game = TestGame.AtHome();
        game.OpenPicker("shirt");
        // Nine pictures are more than the first page offers, so png9 is chosen after turning to
        // the next one.
        for (int i = 1; i <= 9; i++) game.Library.Add(game.Library.NewAsset(12, "disc.png", "PNG", 64, 64, new(SamplePictures.Png())));

        game.Act("library");
        game.Act("attach");
        game.Act("next");
        game.Act("png9");
        // The key ends in 1 because attach moved the choice on from point 0, which must stay
        // empty.
        Assert.Equal("png9", game.Library.At("char:1:12:1")!.Value.Id);
        Assert.Null(game.Library.At(Shirt));
    }

    [Fact]
    public void An_ink_colours_the_item_and_the_picture_can_have_its_own_colours_back()
    {
        using var game = Fitting("shirt");
        game.Act("colours");
        // One tap changes both the item's attribute and the tint of the picture, which follows it.
        game.Act("swatch56A7DB");
        Assert.Equal("0x56A7DB", game["shirtcolor1"].Text);
        PictureGame.AssertNear(0x56A7DB, game.ColourOf(Shirt));

        game.Act("ownColours");
        PictureGame.AssertNear(SamplePictures.Red, game.ColourOf(Shirt));

        // Two digits are too few for a colour, so applying them only brings up the message with
        // the expected form.
        game.Pictures.ColourPage.HexField!.text = "12";
        game.Act("apply");
        Assert.Equal("HEX: шесть символов, например FF80AA", game.Said);

        // the eyedropper makes red the second colour
        game.Act("channel:Second");
        game.TapOn(Child(game, "swatchSample"));
        // The second colour is kept at index 2 of the asset's anchors, on the asset itself and not
        // on one placement of it.
        Assert.Equal(SamplePictures.Red, game.Library.Assets.Single().Anchors![2].UInt);
    }

    [Fact]
    public void A_mouth_has_only_a_line_to_colour()
    {
        using var game = Fitting("mouth");
        game.Act("colours");
        // The channel selected at first is not the line, so the ink is refused with a reason;
        // after switching to Line the same ink is written to the mouth's own attribute.
        game.Act("swatch56A7DB");
        Assert.Equal("У этой детали в игре есть только цвет линии", game.Said);

        game.Act("channel:Line");
        game.Act("swatch56A7DB");
        Assert.Equal("0x56A7DB", game["morloLineV3_mouth_1"].Text);
    }

    [Fact]
    public void Blush_has_rules_of_its_own_and_the_figure_makes_room_for_its_panel()
    {
        using var game = TestGame.AtHome();
        game.Tap("rightbar.bodybt");
        // Remembered before the panel opens, since closing it has to bring the figure back exactly
        // here from 130.
        double stood = game["char.x"].Number;
        game.TapOn(game.Pictures.Blush.Plus!);
        game.Import(button: "gblAddCard");
        Assert.Equal(130, game["char.x"].Number);

        game.Act("colours");
        game.Act("swatch56A7DB");
        PictureGame.AssertNear(0x56A7DB, game.ColourOf("char:1:30:0"));
        game.Act("channel:Whole");
        game.Act("swatch000000");
        // Black on the Whole channel must give exactly 0, with none of the picture's own shading
        // left over.
        Assert.Equal(0u, game.ColourOf("char:1:30:0"));

        game.Act("close");
        Assert.Equal(stood, game["char.x"].Number);

        // the sheet of numbers closes the panel, and has its own place for the figure
        game.TapOn(game.Pictures.Blush.Plus!);
        game.Tap("otherbts.numbt");
        Assert.False(game.Pictures.Window.IsOpen);
        Assert.Equal(124, game["char.x"].Number);
    }

    [Fact]
    public void The_close_button_of_the_tab_first_closes_the_panel_over_it()
    {
        using var game = TestGame.AtHome();
        game.Tap("rightbar.bodybt");
        game.TapOn(game.Pictures.Blush.Plus!);

        // nothing is seen of the way back to the studio, which may stand beside the close button
        var back = game["custombox.studiobt"].As<MovieClip>()!;
        // The bar reaches further right than the way back to the studio, so that button's right
        // edge does not stick out from behind it.
        Assert.True(game.Pictures.Header.Bar!.getBounds(game.Stage).right > back.getBounds(game.Stage).right);
        game.Tap("custombox.closebt");
        // The first tap closes only the panel and leaves custompage on the body tab; the second
        // tap on the same button closes the tab.
        Assert.Equal((false, (int)Tab.Body), (game.Pictures.Window.IsOpen, game["custompage"].Int));
        game.Tap("custombox.closebt");
        Assert.Equal((int)Tab.Closed, game["custompage"].Int);
    }

    [Fact]
    public void A_background_is_slid_dragged_and_gives_way_to_a_built_in_one()
    {
        using var game = TestGame.AtHome();
        game.Tap("otherbts.bgbt");
        game.Import();
        Assert.False(game["skitback.visible"].Truth || game["bgscenego.visible"].Truth || game.Pictures.Header.Bar!.visible);
        Assert.Equal(850, game.Shown(Background)!.width, 0.1);

        var slider = Child(game, "sizeSlider").localToGlobal(new(0, 14));
        // Positions are measured from the slider's left end. A tap 5 units before it still counts
        // and gives the smallest size here, 20.
        foreach (var (at, size) in new[] { (170.0, 300), (50, 100), (-5, 20) })
        {
            game.Tap(slider.x + at, slider.y);
            Assert.Equal(size, FitOf(game).Size);
        }
        game.Drag(560, 300, 520, 312);
        // The drag from 560, 300 to 520, 312 arrives unscaled as -40, 12, even though the picture
        // is at size 20.
        Assert.Equal((-40, 12), (FitOf(game).X, FitOf(game).Y));

        // a held arrow moves a step at once, waits, and then goes faster and faster
        var (x, y) = PictureGame.Middle(game.Button("move:0:-1"));
        game.Press(x, y);
        // One unit up from 12 happens with the press itself, before any step. The second wait
        // after the release proves that the repeating has stopped.
        Assert.Equal(11, FitOf(game).Y);
        game.Step(24);
        game.Release(x, y);
        double reached = FitOf(game).Y;
        game.Step(24);
        Assert.InRange(reached, 0, 4);
        Assert.Equal((-40, reached), (FitOf(game).X, FitOf(game).Y));

        game.Act("flip");
        game.Act("fill");
        // Filling restores size and position but keeps the mirroring, so only FlipX differs from
        // neutral.
        Assert.Equal(Adjustment.Neutral with { FlipX = true }, FitOf(game));
        game.Act("done");
        Assert.Equal(1, game["bgscenego.currentFrame"].Int);

        game.Tap("otherbts.bgbt");
        game.Tap("bgscenego.bgbt7");
        // Choosing a built-in background removes the placement, after which the scene behind it is
        // visible again.
        Assert.Null(game.Library.At(Background));
        Assert.True(game["skitback.visible"].Truth);
    }
}
