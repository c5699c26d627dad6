/*
 * Checks the colour chips that the tools add to the tabs of the customization window: what they
 * open, when they hide, and what they leave behind. The tests start a game on a tab through
 * ButtonTests or PainterTests and reach the tools' own controls by name with the helpers in
 * ToolTaps. Results are read from two sides, from the tools through Features and from the game's
 * own fields and clips, because the two must agree.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class ChipTests
{
    /// <summary>
    /// Looked up at each use, so it belongs to the game that runs now. A game must have been
    /// started before.
    /// </summary>
    static Features Features => MainTimeline.Current.Features!;

    [Fact]
    public void Every_chip_opens_the_palette_on_its_own_colour()
    {
        using var game = PainterTests.Dressed();
        foreach (var row in ColourRow.All.Where(row => row.Part != null))
        {
            // Rows of the same tab follow on without opening it again.
            if (game["custompage"] != (int)row.Part!.Tab) ButtonTests.Open(game, row.Part.Tab);

            // a colour answers over all of its box, up to the corners, and over no other
            if (row.bt1 != null)
                foreach (var (kind, box) in new[] { ("base", "colbox1"), ("alt", "colbox2") })
                    foreach (double place in new[] { 0.1, 0.9 })
                    {
                        // Two points on the diagonal, close to opposite corners: a box 20 wide at
                        // x 100 is tapped at 102 and 118. A neighbour that overlaps it would
                        // answer with another kind.
                        var seen = game[$"custombox.{row.row}.{box}"].As<DisplayObject>()!.getBounds(game.Stage);
                        game.Tap(seen.x + place * seen.width, seen.y + place * seen.height);
                        AssertOpen(kind);
                    }

            game.TapNamed($"gch_{row.id}_line");
            AssertOpen("line");

            // Frame 1 of colorbox means that the game's own colour window stayed shut. The palette
            // is closed again at the end, so that the next chip can be reached.
            void AssertOpen(string kind)
            {
                Assert.Equal((row.id, kind, 1), (Features.Palette.Item, Features.Palette.Kind, game["colorbox.currentFrame"].Int));
                game.TapNamed("back");
            }
        }
    }

    [Fact]
    public void A_missing_item_has_no_colours_unless_a_picture_stands_in()
    {
        using var game = ButtonTests.At(Tab.Other);
        game["hat1"] = 0;
        game.TapNamed("hatcolorbt1");
        Assert.False(game.Named("gch_hat_line").visible);
        Assert.Null(Features.Palette.Window);

        var hat = PictureCategory.Named("hat")!;
        var picture = Placement.New("png1", hat.Number);
        // Matches the 0 in hat1: the picture stands in for the choice of no hat.
        picture.NativeValue = 0;
        MainTimeline.Current.Pictures.MapOf("char:1")[hat.Points[0].Key(1)] = picture;
        game.Step();
        game.TapNamed("gch_hat_line");
        Assert.NotNull(Features.Palette.Window);
    }

    [Theory]
    [InlineData(Tab.Clothes, "shirtbt", "gchAdjustToolbar_cat:12")]
    [InlineData(Tab.Body, "stancebt", "gchBodyTwoColors")]
    internal void Chips_make_way_for_a_picker(Tab tab, string button, string panel)
    {
        using var game = ButtonTests.At(tab);
        Assert.True(game.Named(panel).visible);
        game.Tap("custombox." + button);
        Assert.False(game.Named(panel).visible);
    }

    [Fact]
    public void A_tab_is_given_back_as_it_was()
    {
        using var game = ButtonTests.At(Tab.Face);
        var box = game["custombox"].As<MovieClip>()!;
        Features.Chips.TearDown();

        // No child may be left shifted from the place that the timeline gives it.
        Assert.All(Enumerable.Range(0, box.numChildren).Select(box.getChildAt), child => Assert.Equal(child.TimelineMat, child.LocalMat));
        // With the tools gone, the button must work the game's own colour window again, which is
        // frame 2, and no palette may open.
        box.Clip("lefteyecolorbt").dispatchEvent(new MouseEvent("mouseDown"));
        Assert.Equal((2, null), (game["colorbox.currentFrame"].Int, Features.Palette.Window));
    }

    [Fact]
    public void Random_colours_bring_outlines_that_go_with_them()
    {
        using var game = PainterTests.Dressed();
        ButtonTests.Open(game, Tab.Clothes);
        // All rows start from one known colour before the button is pressed.
        foreach (var row in ColourRow.On(ColourRow.ClothesFrame)) game[row.prop + "1"] = "0x123456";
        game.Tap("custombox.randomclothescolbt");

        foreach (var row in ColourRow.On(ColourRow.ClothesFrame))
        {
            // The colours are random, so the outline is worked out from whatever came up. It must
            // be both in the saved field and on the painted contour of each path.
            uint shade = Features.Outlines.Shade(Rgb.Parse(game[row.prop + "1"].Text));
            Assert.Equal(Rgb.Code(shade), game[row.Outline.Key(1)].Text);
            Assert.All(row.Paths, path => Assert.Equal(shade, game["char.char"].As<MovieClip>().Find(path).Find("gchContour")!.Tint.color));
        }
        // A full channel of 0xFF goes down to 0x6B, about 42 percent. Black can't get darker and
        // is given the grey 0x333333 instead.
        Assert.Equal([0x6B0000u, 0x333333, 0x6B6B6B], new[] { 0xFF0000u, Rgb.Black, Rgb.White }.Select(Features.Outlines.Shade));
    }

    [Fact]
    public void The_tools_work_on_while_the_save_cannot_be_written()
    {
        using var game = ButtonTests.At(Tab.Hair);
        MainTimeline.Current.save1.Protect();
        // Clears any earlier notice, so that the one found below was raised by the failed write.
        RuntimeNotice.Dismiss();

        Features.Palette.Open("hair", "base");
        Features.Palette.Choose(0x12AB9F);
        Assert.Equal(0x12AB9Fu, game["char.char.head.head.fronthair.c1"].As<DisplayObject>()!.Tint.color);
        Assert.NotNull(TestGame.Notice);

        game.Named("gchAdjust_ahoge").dispatchEvent(new MouseEvent("mouseDown"));
        // Held before closing, since the check needs the window object itself: it must be off the
        // stage even though nothing could be saved.
        var window = Features.AdjustWindow.Window!;
        Features.AdjustWindow.Close();
        Assert.Null(window.Parent);
    }

    [Theory]
    [InlineData("gch_eyebrows_base")]
    [InlineData("gchAdjust_eyebrows")]
    public void An_open_window_at_rest_asks_for_no_new_frame(string opener)
    {
        using var game = ButtonTests.At(Tab.Face);
        game.TapNamed(opener);
        // Counts changes to the stage. A tick and a full repaint that find nothing new must leave
        // it alone, or an idle window would keep asking for frames.
        long changes = Stage.Changes;
        Features.Chips.Tick();
        Features.Painter.PaintAll();
        Assert.Equal(changes, Stage.Changes);
    }
}
