/*
 * Checks the grid in which a player picks built-in items and imported pictures, and the arrows of
 * a tab that step through the same choices. Pictures come after the built-in items, followed by
 * the import cell. Choosing a picture stores a placement in the library, while choosing an item
 * clears it and sets the attribute. Cells sums up a page as text, so that order, paging and cell
 * counts can be compared at once.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class PicturePickerTests
{
    const string Picker = "custombox.opencustom";

    /// <summary>
    /// Joins the page text, the number of visible built-in cells out of 20 and the picture cells
    /// without their prefix. "6/6 18 png1 import" is page 6 of 6 with 18 items, one picture and the
    /// import cell.
    /// </summary>
    static string Cells(TestGame game) =>
        $"{game[Picker + ".pagex.text"]} {Enumerable.Range(1, 20).Count(n => game[$"{Picker}.itemx{n}.visible"].Truth)} " +
        string.Join(' ', game.Pictures.Grid.Layer!.Kids.Select(cell => cell.name["gchPNG_grid_".Length..]));

    [Fact]
    public void Pictures_follow_the_built_in_items_and_a_built_in_item_takes_them_off()
    {
        using var game = TestGame.AtHome();
        game.OpenPicker("hat");
        game.Import();
        Assert.Equal("6/6 18 png1 import", Cells(game));
        game.Import();
        // 18 items and two pictures fill all 20 cells, so the import cell moves to a page of its
        // own.
        Assert.Equal("6/7 18 png1 png2", Cells(game));
        game.Tap(Picker + ".rightbt");
        Assert.Equal("7/7 0 import", Cells(game));
        game.Tap(Picker + ".leftbt");

        game.Act("png1");
        Assert.Equal("png1", game.Library.At("char:1:18:0")!.Value.Id);

        // also the one that lies beneath the picture
        game["hat1"] = 100;
        // The picture is bound to item 100, the one in the first cell of this page. The tap then
        // leaves hat1 unchanged, so taking the picture off cannot depend on a change of value.
        game.Library.BindToWornItems();
        game.Tap(Picker + ".itemx1");
        Assert.Null(game.Library.At("char:1:18:0"));
        Assert.Equal(100, game["hat1"].Int);
    }

    [Fact]
    public void Cells_need_no_more_than_thumbnails()
    {
        using var game = TestGame.AtHome();
        game.OpenPicker("cape");    // its last page has room for both
        game.Import();
        game.Library.Add(game.Library.NewAsset(21, "large.png", "PNG", 900, 900, new(SamplePictures.Png(900))));
        // Waits until the cell of the large picture shows a bitmap of thumbnail width. The cache
        // of decoded images must then still lack png2, so the grid did not decode its 900 pixels
        // in full.
        game.Await(() => game.Pictures.Grid.Layer!.getChildByName("gchPNG_grid_png2") is Sprite cell
            && cell.Kids.OfType<Bitmap>().Any(shown => shown.bitmapData!.W == PictureBitmap.ThumbnailSide));
        Assert.Equal(["png1"], game.Library.Decoded.Cache.MemberKeys());
    }

    [Fact]
    public void A_press_on_a_page_that_is_not_drawn_yet_is_refused_with_its_click()
    {
        using var game = TestGame.AtHome();
        game.OpenPicker("hat");
        game.Import();
        // Importing also puts the picture on, so it is taken off first; otherwise the final check
        // would say nothing about the click.
        game.Library.TakeOff("char:1:18:0");
        game.Step();

        var cell = game.Button("png1");
        Stage.CatalogPending = true;
        cell.dispatchEvent(new MouseEvent(MouseEvent.MOUSE_DOWN));
        // The page counts as drawn again before the click arrives, so the click is refused because
        // of its press. The flag is static and would otherwise outlive this test.
        Stage.CatalogPending = false;
        cell.dispatchEvent(new MouseEvent(MouseEvent.CLICK));
        Assert.Null(game.Library.At("char:1:18:0"));
    }

    /// <summary>
    /// The rows cover a gap in the numbers, where 155 is followed by 201, the step from the last
    /// item to the first picture, and the step back from item 1 round to the pictures.
    /// </summary>
    [Theory]
    [InlineData("fronthair", "right", 155, "201")]
    [InlineData("fronthair", "right", 309, "png1")]
    [InlineData("shirt", "left", 1, "png1")]
    [InlineData("weapon", "right", 188, "png1")]
    public void Arrows_step_through_items_and_then_pictures(string part, string arrow, int from, string to)
    {
        using var game = TestGame.AtHome();
        var category = PictureCategory.Named(part)!;
        string key = category.Points[0].Key(1);
        game.Wear(part);
        // Wearing and taking off leaves the picture in the library but not on the figure, so the
        // arrows start from a built-in item.
        game.Library.TakeOff(key);
        game[part + "1"] = from;
        game.OpenTab(part);

        game.Tap($"custombox.{arrow}{category.Stem}bt");
        // A worn picture is compared by its id; without one, the number in the attribute is what
        // the arrow reached.
        Assert.Equal(to, game.Library.At(key)?.Id ?? game[part + "1"].ToString());
        Assert.Equal(to == "png1" ? $"{category.Name} · PNG" : $"{category.Part!.Label}.{to}", game[$"custombox.{category.Stem}txt.text"].Text);
    }

    [Fact]
    public void A_held_arrow_repeats_and_a_picture_comes_back_as_it_was_left()
    {
        using var game = TestGame.AtHome();
        var placed = game.Wear("hat");
        placed.Adjustment = Adjustment.Neutral with { Angle = 30 };
        game.OpenTab("hat");
        game.Tap("custombox.righthatbt");
        game.Tap("custombox.lefthatbt");
        // The angle has to survive the visit to a built-in item, although choosing that item takes
        // the picture off.
        Assert.Equal(30, game.Library.At("char:1:18:0")!.Value.Adjustment.Angle);

        var (x, y) = PictureGame.Middle(game["custombox.righthatbt"].As<DisplayObject>()!);
        game.Press(x, y);
        game.Step(10);
        // After 10 steps only the first move has happened, from the picture to item 0; the repeats
        // come later and reach 6 to 9 within the next 24 steps.
        Assert.Equal(0, game["hat1"].Int);
        game.Step(24);
        game.Release(x, y);
        int reached = game["hat1"].Int;
        game.Step(24);
        Assert.InRange(reached, 6, 9);
        Assert.Equal(reached, game["hat1"].Int);
        Assert.True(game["custombox.hatshow.itemx.visible"].Truth);
    }
}
