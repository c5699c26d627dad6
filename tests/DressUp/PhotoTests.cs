/*
 * Saves photos through the real button and reads the PNG files back, or lets the saving fail.
 * While a photo is taken, bars and tools must vanish from the picture, and afterwards the screen
 * has to be as before, whether a file was written or not. FileReference.NextPick takes the place
 * of the save dialog and is set before the tap.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class PhotoTests
{
    [Fact]
    public void A_photo_shows_the_character_alone()
    {
        string path = Path.Combine(Path.GetTempPath(), $"plumiver-photo-{Guid.NewGuid()}.png");
        using var game = TestGame.AtHome();
        game.Step(30);    // the fade from the title has ended
        FileReference.NextPick = path;
        game.Tap("otherbts.savebt");
        game.Step();

        var image = Platform.Current.DecodeImage(File.ReadAllBytes(path))!;
        File.Delete(path);
        Assert.Equal((2550, 1500), (image.Width, image.Height));
        Assert.Equal(0xFFu, At(431, 200) >> 24);

        // no bar, tool, banner or counter of frames
        Assert.All([(60, 60), (220, 20), (425, 30), (620, 240), (750, 100), (425, 470)], at => Assert.Equal(0u, At(at.Item1, at.Item2) >> 24));

        // everything is back, and the next tap is heard
        Assert.Equal((1, true, true), (game["hideall"].Int, game["skitback.visible"].Truth, game["otherbts.savebt.visible"].Truth));
        game.Tap("rightbar.bodybt");
        Assert.Equal(3, game["custompage"]);

        // A photo has three times the size of the stage, 850 by 500, so stage point (431, 200) is
        // read at column 1293 of row 600. The top byte is the opacity.
        uint At(int x, int y) => image.Argb[y * 3 * image.Width + x * 3];
    }

    [Theory]
    [InlineData("bodybt", "gpe_editor")]
    [InlineData("otherbt", "gchAdjust_hat")]
    public void An_open_tool_stays_out_of_the_photo_and_is_there_again_after_it(string tab, string opener)
    {
        using var game = PainterTests.Dressed();
        game.Tap("rightbar." + tab);
        game.TapNamed(opener);
        game.Step(30);
        // The control under this point is remembered, to prove afterwards that the same object is
        // back and not a new one.
        var control = game.Stage.PickAt(750, 150);
        string path = FileReference.NextPick = Path.Combine(Platform.Current.StorageDir, "photo.png");
        game.Tap("otherbts.savebt");

        // left and right of the figure
        var image = Platform.Current.DecodeImage(File.ReadAllBytes(path))!;
        // The index modulo the width is the column, and a third of it the stage x. Outside 200 to
        // 700 every pixel must be fully transparent.
        Assert.DoesNotContain(image.Argb.Index(), pixel => pixel.Item >> 24 != 0 && pixel.Index % image.Width / 3 is < 200 or > 700);
        Assert.Same(control, game.Stage.PickAt(750, 150));
    }

    [Fact]
    public void A_photo_that_cannot_be_saved_tells_so()
    {
        using var game = TestGame.AtHome();
        // The folder does not exist, so writing fails after the bars have been hidden for the
        // photo; the right one must still come back.
        FileReference.NextPick = "/no/such/folder/photo.png";
        game.Tap("otherbts.savebt");
        game.Step(2);
        Assert.Contains("картинку", TestGame.Notice);
        Assert.True(game["rightbar.visible"].Truth);
    }
}
