using Plumiver.Engine;
using Plumiver.Host;
using Plumiver.Player;

namespace Plumiver.Tests;

public sealed class GameHostTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("plumiver-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(5, true)]
    [InlineData(10, true)]
    [InlineData(2, false)]
    [InlineData(3, false)]
    public void Closing_keeps_the_characters_on_screens_that_change_them(int screen, bool kept)
    {
        using var game = TestGame.Start();
        game.StepUntil(() => game["mapx"] == 3);
        game["firsttime"] = 2;
        game["hat4"] = 77;
        game["mapx"] = screen;

        game.Restart();
        game.StepUntil(() => game["mapx"] == 3);
        Assert.Equal(kept, game["hat4"] == 77);
    }

    GameHost Open(int width = 850)
    {
        World.Reset();
        var host = new GameHost(new Options(SampleData.Folder, Path.Combine(folder, "store")), new Settings("test", width, 500, Offscreen: true));
        for (int i = 0; i < 3; i++) host.Loop.Step(1 / 24.0);
        return host;
    }

    [Fact]
    public void A_failed_last_save_is_shown_before_the_window_closes()
    {
        using var host = Open();
        while (Stage.Root!.GetMember("mapx") != 3) host.Loop.Step(1 / 24.0);
        SharedObject.Drain(1000);

        string saves = Path.Combine(folder, "store", "#SharedObjects");
        File.WriteAllText(saves, "no folder any more");
        Stage.Root.CallMember("savex", []);

        IApplication application = host;
        Assert.False(application.MayClose());
        Assert.True(RuntimeNotice.IsError);
        Assert.StartsWith("Не удалось сохранить", RuntimeNotice.Message);
        Assert.True(application.MayClose());
    }

    static List<string> Hear(params string[] types)
    {
        var heard = new List<string>();
        foreach (string type in types)
            Stage.Current!.addEventListener(type, new AsFunc(_ =>
            {
                heard.Add(type);
                return default;
            }));
        return heard;
    }

    static void Click(GameHost host, float x, float y)
    {
        host.Loop.Input.Post(new(InputKind.Press, x, y));
        host.Loop.Input.Post(new(InputKind.Release, x, y));
        host.Loop.Step(1 / 24.0);
    }

    [Fact]
    public void Bars_beside_the_stage_take_no_press_but_every_release()
    {
        using var host = Open(width: 1050);
        var heard = Hear("mouseDown", "mouseUp");
        Click(host, 99, 250);
        Click(host, 101, 250);
        Assert.Equal(["mouseUp", "mouseDown", "mouseUp"], heard);
    }

    [Fact]
    public void The_click_that_dismisses_a_notice_does_not_reach_the_game()
    {
        using var host = Open();
        int tick = Stage.TickCount;
        RuntimeNotice.Show("Saved", isError: false);
        host.Loop.Step(1 / 24.0);
        Assert.Equal(tick, Stage.TickCount);

        // the button spans the lower edge of the panel, 200 units high, in the middle of the window
        var heard = Hear("mouseDown", "mouseUp", "click");
        Click(host, 425, 320);
        Assert.Null(RuntimeNotice.Message);
        host.Loop.Step(1 / 24.0);
        Assert.Empty(heard);
        Assert.Equal(tick + 1, Stage.TickCount);
    }

    [Theory]
    [InlineData(Modifiers.None, "ж")]
    [InlineData(Modifiers.Shift, "ж")]
    [InlineData(Modifiers.Control | Modifiers.Alt, "ж")]
    [InlineData(Modifiers.Control, "")]
    public void Text_is_typed_unless_it_belongs_to_a_command(Modifiers held, string typed)
    {
        using var host = Open();
        var field = new TextField { type = "input" };
        ((MovieClip)Stage.Root!).addChild(field);
        Stage.Current!.focus = field;
        host.Loop.Input.Post(new(InputKind.Text, Text: "ж", Modifiers: held));
        host.Loop.Step(1 / 24.0);
        Assert.Equal(typed, field.text);
    }

    [Fact]
    public void A_phone_has_no_full_screen_button_nor_what_lies_on_it()
    {
        World.Reset();
        var options = Options.Parse(["--data", SampleData.Folder, "--store", Path.Combine(folder, "store"), "--mobile-ui", "1", "--log"]);
        Assert.Null(options.Log);
        using var host = new GameHost(options, new Settings("test", 850, 500, Offscreen: true));
        while (Stage.Root == null) host.Loop.Step(1 / 24.0);

        MovieClip button = Add(60, 60), small = Add(200, 100), large = Add(300, 100);
        Stage.Root.SetMember("fullscreenbt", button);
        for (int i = 0; i < 3; i++) host.Loop.Step(1 / 24.0);
        Assert.Equal((-9900, -9900, 100), (button.x, small.x, large.x));

        static MovieClip Add(double width, double height)
        {
            var clip = new MovieClip { x = 100 };
            clip.graphics.beginFill(0);
            clip.graphics.drawRect(0, 0, width, height);
            ((MovieClip)Stage.Root!).addChild(clip);
            return clip;
        }
    }
}
