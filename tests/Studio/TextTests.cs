/*
 * Plays the studio's texts as a player would: adding, styling, dragging, deleting, storing and
 * exporting them as a PNG. Each test opens its own game, works it mostly with presses at stage
 * points and with the editor's buttons, then checks the StudioTexts object, the status lines or
 * the saved pixels. After a restart, ReturnAfterRestart comes before the texts are looked at
 * again.
 */
using Plumiver.Game;
using Plumiver.Player;
using SkiaSharp;

namespace Plumiver.Tests;

public class StudioTextTests
{
    const string Fields = "gpzRuntime.gstFields", Status = "gpzRuntime.gstStatus.text", Note = "gpzRuntime.gstNote.text";

    /// <summary>
    /// Looked up anew at each use, because a restart puts another game in place of the one that ran
    /// before.
    /// </summary>
    static StudioTexts Texts => MainTimeline.Current.Features!.StudioTexts;

    [Fact]
    public void A_text_is_written_styled_moved_kept_and_deleted()
    {
        using var game = StudioGame.With();
        game.AddText("One");
        game.AddText("Two");
        // The press lands 5 points inside the text's corner at (270, 150) and the grip is kept, so
        // 500 - 5 and 300 - 5 give (495, 295).
        game.Drag(275, 155, 500, 300);
        Assert.Equal((495, 295), (Texts[0].X, Texts[0].Y));

        // the pressed one is edited: a swatch, and the size dragged beyond the end of its track
        game.OpenTextEditor();
        game.Tap(189, 253);
        game.Drag(500, 190, 800, 100);
        game.TapApply();

        game.Restart();
        game.ReturnAfterRestart();
        Assert.Equal(["One", "Two"], game.Texts());
        Assert.Equal((0xE95B75u, 100, 495), (Texts[0].Colour, Texts[0].Size, Texts[0].X));

        // The selection does not outlast a restart, so Delete only answers with a message until a
        // tap picks the moved text.
        game.OpenTextEditor();
        game.TapDelete();
        Assert.Equal("Сначала выберите текст на сцене.", game[Status].Text);
        game.Call("gpzRuntime.gstClose");
        game.Tap(520, 340);
        game.OpenTextEditor();
        game.TapDelete();
        Assert.Equal(["Two"], game.Texts());
    }

    [Fact]
    public void Words_that_wait_for_the_button_outlast_the_end_of_the_game_unless_they_are_given_up()
    {
        using var game = StudioGame.With();
        game.AddText("One");
        game.OpenTextEditor();
        game.Type(" and a half");
        game.Restart();
        game.ReturnAfterRestart();
        Assert.Equal(["One and a half"], game.Texts());

        game.OpenTextEditor();
        game.Type("Two");
        // Pump runs while "Two" still waits; the tap after it gives the words up, and they must
        // not return as a second text.
        SharedObject.Pump(force: true);
        game.Tap(662, 416);
        game.Restart();
        game.ReturnAfterRestart();
        Assert.Equal(["One and a half"], game.Texts());
    }

    [Fact]
    public void What_can_not_be_applied_is_told_and_changes_nothing()
    {
        using var game = StudioGame.With();
        for (int i = 0; i < StudioTexts.MostTexts; i++) game.AddText("Text");
        game.OpenTextEditor();

        (string Field, string Typed, string Answer)[] cases =
        [
            ("text", " \r ", "Введите"), ("font", "Nowhere Sans", "Шрифт не найден"), ("size", "101", "Проверьте"),
            ("color", "#FFF", "Проверьте"), ("outline", "##FF00AA", "Проверьте"), ("font", " comfortaa bold ", "На сцене может быть до 20"),
        ];
        // The scene is already full, yet the first five cases are answered by the fault of their
        // own field, so the fields are checked before the count. The last font is accepted despite
        // its spaces and small letters, and that case meets the limit only if TapNewText has
        // cleared the wrong values before it.
        foreach (var (field, typed, answer) in cases)
        {
            game.TapNewText();
            game[$"{Fields}.text.text"] = "Words";
            game[$"{Fields}.{field}.text"] = typed;
            game.TapApply();
            Assert.StartsWith(answer, game[Status].Text);
        }
        Assert.Equal(Enumerable.Repeat("Text", StudioTexts.MostTexts), game.Texts());
    }

    /// <summary>
    /// A text of 401 letters is dropped alone and leaves 19; a list of 21 is dropped whole.
    /// </summary>
    [Theory]
    [InlineData(20, 400, 20), InlineData(20, 401, 19), InlineData(21, 1, 0)]
    public void Only_sound_texts_are_read_from_the_store(int stored, int lettersOfFirst, int shown)
    {
        using var game = TestGame.AtHome();
        SharedObject.getLocal("PlumiverStudioText_v1").data["items"] = new AsArray(
            [.. Enumerable.Range(0, stored).Select(i => (Value)(TextItem.At(0, 0) with { Text = new('a', i == 0 ? lettersOfFirst : 1) }).Record)]);
        game.Tap("bottombar.studiobt");
        Assert.Equal(shown, game.Texts().Length);
    }

    [Theory]
    [InlineData(300, 499), InlineData(300, 0), InlineData(0, 200), InlineData(785, 89)]
    public void A_text_can_not_be_dragged_out_of_reach(double x, double y)
    {
        using var game = StudioGame.With();
        game.AddText("i");
        game.Drag(275, 155, x, y);

        // somewhere in its box a press takes it again
        var box = Texts.Layer!.getBounds(game.Stage).intersection(StudioPresses.Band);
        // Cleared first, so that index 0 can only come from the tap, one point inside the lower
        // left corner of what remains within the band.
        Texts.SelectedIndex = StudioTexts.None;
        game.Tap(box.x + 1, box.bottom - 1);
        Assert.Equal(0, Texts.SelectedIndex);
    }

    [Fact]
    public void The_PNG_has_the_scene_and_outlined_texts_of_the_moment_and_nothing_of_the_interface()
    {
        using var game = StudioGame.With(8);
        game["scenebg"] = 22;    // plain white
        game["xpos8"] = 2000;
        game.Call("updatescene");
        game.AddText("Í");
        var item = Texts[0];
        (item.Colour, item.Outline) = (0x0000FF, 0xFF0000);
        (item.Size, item.Stroke) = (100, 10);
        Texts.Render();
        game.Step(4);

        string path = FileReference.NextPick = Path.Combine(Platform.Current.StorageDir, "scene.png");
        // The scene changes while the save is under way; the pixel checks fail if the new
        // background, outline or position gets into the file.
        game.TapSavePng(meanwhile: () =>
        {
            game["scenebg"] = 23;
            game.Call("updatescene");
            (item.X, item.Outline) = (0, 0x00FF00);
            Texts.Render();
        });
        Assert.Equal("PNG сохранён. true true", game.Values($"{Note} botx.visible gpzRuntime.gstLayer.visible"));
        Assert.InRange(game["gpzRuntime.gstNote.width"].Number, 50, 120);    // no wider than its text, over the faces

        using var png = SKBitmap.Decode(path);
        Assert.Equal((2550, 1500), (png.Width, png.Height));
        var pixels = png.Pixels;
        var text = new SKRectI(3 * 255, 3 * 120, 3 * 325, 3 * 280);
        // Pixels lie row by row: index 918765 is column 765, row 360, the rectangle's upper left
        // corner.
        Assert.DoesNotContain(pixels.Index(), pixel => pixel.Item != SKColors.White && !text.Contains(pixel.Index % 2550, pixel.Index / 2550));

        // across the stem of the letter: thirty pixels of outline on either side
        var row = pixels.AsSpan(3 * 205 * 2550, 2550).ToArray();
        // A stroke of 10 at three pixels a point makes 30 + 30 = 60; blended edge pixels don't
        // equal pure red, hence the margin.
        Assert.InRange(row.Count(pixel => pixel == SKColors.Red), 56, 62);
        Assert.Contains(SKColors.Blue, row);

        // the accent rises above the text's box, which begins at 150
        Assert.Contains(SKColors.Blue, pixels[..(3 * 138 * 2550)]);
    }

    [Fact]
    public void A_PNG_that_can_not_be_written_is_told_of()
    {
        using var game = StudioGame.With();
        FileReference.NextPick = Platform.Current.StorageDir;    // a folder
        game.TapSavePng();
        // The second value is gstFile, which has to be null once the save has failed.
        Assert.Equal("Не удалось сохранить PNG. null", game.Values($"{Note} gpzRuntime.gstFile"));
        Assert.StartsWith("Не удалось сохранить картинку", TestGame.Notice);
    }
}
