using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>What only the whole program can show: a real mouse and keyboard, its end, and a second copy of it.</summary>
public sealed class RealProgramTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("plumiver-").FullName;

    string In(string name) => Path.Combine(folder, name);

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_real_mouse_leads_from_the_title_through_the_terms_home()
    {
        var way = WayHome();
        using var program = new RealProgram(null, "--store", In("store"));

        // Nothing tells when the film is over, but clicks that come too early are lost and do no harm.
        // One during the fade starts that again, so each round waits longer.
        var (pause, next) = (TimeSpan.FromSeconds(1), DateTime.MinValue);
        program.WaitUntil("home", () =>
        {
            if (program.Output.Contains("savechar")) return true;
            if (DateTime.UtcNow < next) return false;

            foreach (var (x, y) in way) program.Click(x, y);
            next = DateTime.UtcNow + (pause *= 1.2);
            return false;
        });
        program.WaitUntil("a picture", () => !RealProgram.IsBlank(program.Screen()));

        Assert.Equal(0, program.End());
        Assert.Empty(RealProgram.FaultsIn(program.Output));
    }

    /// <summary>The pixels to click, as a game without a window finds them.</summary>
    static List<(double X, double Y)> WayHome()
    {
        using var game = TestGame.AtTitle();
        double scale = RealProgram.Width / game.Stage.stageWidth;
        List<(double, double)> way = [];
        foreach (string button in (string[])["touchx", "termsopen.agreebt", "termsopen.continuebt"])
        {
            var bounds = game[button].As<DisplayObject>()!.getBounds(game.Stage);
            way.Add(((bounds.x + bounds.width / 2) * scale, (bounds.y + bounds.height / 2) * scale));
            game.Tap(button);
        }
        return way;
    }

    [Fact]
    public void A_name_from_a_real_keyboard_outlasts_a_second_copy_and_the_end()
    {
        string data = SampleData.Without(In("data"), "splash.bin");
        using (var game = new DrivenGame(folder, data))
        {
            game.GoHome();
            game.Tap("rightbar.profilebt");
            game.Tap("custombox.namebt");
            game.Program.Press("ctrl+a", "M", "i", "r", "x", "BackSpace");
            game.WaitFor("stage.focus.text", "Mir");
            game.Program.SwitchKeyboard("ru");
            game.Program.Press("Cyrillic_ya");
            game.WaitFor("stage.focus.text", "Mirя");
            game.Tap("custombox.typename.savebt");

            using var second = new DrivenGame(folder, data, "second");
            second.WaitFor("Этот профиль уже открыт в другой копии Plumiver.");
            Assert.Equal(1, second.End());

            // nothing but the end saves this, here by the closing of its terminal
            game.Send("set|hat4|77");
            Assert.Equal(0, game.Program.End("HUP"));
        }

        using (var next = new DrivenGame(folder, data, "next"))
        {
            next.WaitForTitle();
            Assert.Equal(("Mirя", "77"), (next.Probe("namex1"), next.Probe("hat4")));

            // the same when the player's session ends, with a pose in its editor
            next.GoHome();
            foreach (string button in (string[])["rightbar.bodybt", "custombox.gpeEntry.gpe_editor", "custombox.gpePanel.gpe_flip:x"]) next.Tap(button);
            next.Send("set|hat4|78");
            next.Program.LoseDisplay();
        }

        using var last = new DrivenGame(folder, data, "last");
        last.GoHome();
        Assert.Equal(("78", "1"), (last.Probe("hat4"), last.Probe("gpzRuntime.gpeData.poses.length")));
    }

    [Fact]
    public void Without_its_data_the_game_says_so_and_closes_by_its_button()
    {
        using var program = new RealProgram(folder, "--store", In("store"));
        program.WaitUntil("the reason", () => program.Output.Contains("game.rig"));

        // the button spans the lower edge of the dialog, 200 pixels high, in the middle of the window
        Patience.Until(() => program.HasEnded, () => program.Click(RealProgram.Width / 2, RealProgram.Height / 2 + 67));
        Assert.Equal(1, program.End());
    }
}
