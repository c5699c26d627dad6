/*
 * Drives the export buttons in a running game and reads back the files they write, the status text
 * and the gpzRuntime variables. Each test gets its own game, already past the fade, and its own
 * temporary path. Export sets the path that the file dialog will return, taps a button and steps
 * once, after which the outcome can be read. Other tests go below the buttons to the layer
 * capture, and compare its layers with the figure as drawn or with the names of its clips.
 */
using Plumiver.Engine;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public sealed class ExportPanelTests : IDisposable
{
    readonly TestGame game = TestGame.AtHome();
    /// <summary>
    /// The random part of the name keeps tests that run at the same time from sharing a file.
    /// </summary>
    readonly string file = Path.Combine(Path.GetTempPath(), $"plumiver-layers-{Guid.NewGuid()}");

    public ExportPanelTests() => game.Step(30);    // the fade from the title has ended

    public void Dispose()
    {
        // Deleting is no error when a test never wrote the file.
        File.Delete(file);
        game.Dispose();
    }

    string? Status => game["gpzRuntime.gchExportStatus.text"].Text;
    Sprite Buttons => game["gchLayerExportPanel"].As<Sprite>()!;

    /// <summary>
    /// The pick must be set before the tap, because the tap is what asks for a file.
    /// </summary>
    void Export(string format, string path)
    {
        FileReference.NextPick = path;
        game.Tap("gchLayerExportPanel.gchExport" + format);
        game.Step();
    }

    [Fact]
    public void The_layers_together_look_like_a_figure_with_pose_adjustments_and_pictures_and_both_files_import_again()
    {
        // Adjustments, pose and clothes are put on before the capture, so that layers with their
        // own offsets, turns and sizes are compared too.
        var settings = MainTimeline.Current.Settings[1];
        foreach (string item in (string[])["eyes", "fronthair", "scarf"])
            settings.Set(SettingKey.Adjust(item)!, Side.Both, Adjustment.Neutral with { X = 6, Angle = 20, Size = 130 });
        game.Give(1, "{'shoulder':{'r':70},'head':{'r':-15},'thigh':{'r':30}}");
        foreach (string part in (string[])["hat", "shirt", "eyebrows", "pants"]) game.Wear(part);

        var figure = game["char.char"].As<MovieClip>()!;
        var bundle = MainTimeline.Current.Features!.Capture.Capture(figure);
        Assert.Contains(bundle.Layers, layer => layer.Name == "Head / Hat");
        var merged = bundle.Merged;
        // The six numbers are the matrix from the figure to the picture of the layers. Drawing the
        // whole figure through it puts both on the same pixels.
        double[] m = [.. game["gpzRuntime.gchExportLast.mapping"].As<AsArray>()!.Select(number => number.Number)];
        // Comes after the capture and before the draw: the shadows are not among the layers and
        // would show up as differences.
        HideShadows(figure);
        var whole = new BitmapData(merged.W, merged.H, true, 0);
        whole.draw(figure, new(m[0], m[1], m[2], m[3], m[4], m[5]), smoothing: true);

        // parts are sampled on other pixel grids, which can tip a lone pixel at a mask's edge
        Assert.InRange(DrawnStage.Differences(whole, merged).Count(difference => difference > 16), 0, 10);

        Export("PSD", file);
        Assert.Equal("Сохранено", Status);
        // A PSD holds the pixels themselves, so they must come back exactly.
        Assert.Equal(merged.Px, PsdReader.Read(File.ReadAllBytes(file)).Px);

        Export("SVG", file);
        var small = SvgReader.Read(File.ReadAllBytes(file)).Pixels.Within(Math.Max(merged.W, merged.H));
        // The SVG's picture need not lie on the same pixels, so just the mean opacity is compared,
        // to within 1 of 255.
        Assert.Equal(merged.Px.Average(pixel => pixel >> 24), small.Argb.Average(pixel => pixel >> 24), tolerance: 1);

        // Stops at a shadow, since hiding a clip hides its children as well.
        static void HideShadows(DisplayObject part)
        {
            if (FigureLayers.IsShadow(part)) part.visible = false;
            else foreach (var child in FigureLayers.ChildrenOf(part)) HideShadows(child);
        }
    }

    [Fact]
    public void Every_layer_is_called_after_what_it_shows()
    {
        const int Sitting = 12;
        (game["blush1"], game["stance1"]) = (7, Sitting);
        // The variables set above reach the figure's clips through this script call.
        game.Call("updatechar");
        game["char.char.body.underwear.visible"] = true;

        using var bundle = MainTimeline.Current.Features!.Capture.Capture(game["char.char"].As<MovieClip>());
        string[] names = [.. bundle.Layers.Select(layer => layer.Name)];
        Assert.Contains("Head / blush", names);
        Assert.Contains("Body / underwear", names);
        // The stool belongs to the sitting stance and lies behind the figure, so it is the first
        // layer.
        Assert.Equal("Stool", names[0]);
        // Flash names an unnamed clip "instance" and a number, which would tell the user nothing.
        Assert.DoesNotContain(names, name => name.Contains("instance"));

        HashSet<string> clips = [];
        Note(MainTimeline.Current.@char);
        // Walks the whole figure to prove that each name in the table of known clips still belongs
        // to a clip; a misspelt or outdated key would show here.
        Assert.Empty(FigureLayers.Known.Keys.Except(clips));

        void Note(DisplayObject part)
        {
            clips.Add(part.name);
            FigureLayers.ChildrenOf(part).ForEach(Note);
        }
    }

    [Fact]
    public void A_key_exports_in_the_format_of_the_button_that_has_the_focus()
    {
        // The key goes to what has the focus, so no tap is needed, and the file's first characters
        // tell which format was written.
        game.Stage.focus = (InteractiveObject)Buttons.getChildByName("gchExportSVG")!;
        FileReference.NextPick = file;
        game.Press(Key.Space);
        Assert.StartsWith("<?xml", File.ReadAllText(file));
    }

    [Fact]
    public void Failures_are_told_and_leave_the_buttons_ready()
    {
        Export("PSD", "/no/such/folder/layers.psd");
        // The busy flag must fall after a failure too, or the buttons could not be used again.
        Assert.Equal(("Ошибка записи", false), (Status, game["gpzRuntime.gchExportBusy"].Truth));
        Assert.Contains("Не удалось сохранить", TestGame.Notice);

        // With the figure hidden the capture itself fails, before there is anything to save. The
        // click is sent straight to the button, without a pick.
        game["char.char.visible"] = false;
        Buttons.getChildByName("gchExportSVG")!.dispatchEvent(new MouseEvent("click"));
        Assert.Equal(("Ошибка", false), (Status, game["gpzRuntime.gchExportBusy"].Truth));
        Assert.Equal("Invalid character parts", game["gpzRuntime.gchExportLast.error"].Text);
    }

    [Fact]
    public void The_outcome_shows_for_some_seconds()
    {
        Export("SVG", file);
        // The message is still there after 72 more frames and gone after 144.
        game.Step(72);
        Assert.Equal("Сохранено", Status);
        game.Step(72);
        Assert.Equal("", Status);
    }

    [Theory]
    [InlineData("otherbts.bgbt", "bgscenego.closebt")]
    [InlineData("otherbts.visiblebt", "letgo2")]
    [InlineData("bottombar.studiobt", "studioban.yesbt")]
    [InlineData("rightbar.hairbt", "custombox.closebt")]
    public void The_buttons_give_way_to_what_opens(string open, string close)
    {
        game["o15"] = 2000;    // the studio is closed
        game.Tap(open);
        // Each of these taps opens something that needs the room; closing it must bring the panel
        // back.
        Assert.False(Buttons.visible);
        game.Tap(close);
        Assert.True(Buttons.visible);
    }
}
