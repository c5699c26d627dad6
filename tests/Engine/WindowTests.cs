using System.Diagnostics;

namespace Plumiver.Tests;

/// <summary>The real program in a real window, with a real mouse.</summary>
public sealed class WindowTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly List<Process> started = [];

    [Fact]
    public void Without_its_data_the_game_says_so_and_closes_by_its_button()
    {
        if (!OperatingSystem.IsLinux()) return;

        var (server, screen) = DrivenGame.OpenDisplay("1020x600x24");
        started.Add(server);

        // the game's libraries lie here as the tests want them
        string game = Path.Combine(AppContext.BaseDirectory, "Plumiver"), libraries = Path.Combine(AppContext.BaseDirectory, "Plumiver.Tests.deps.json");
        var window = Start(screen, "dotnet", "exec", "--depsfile", libraries, "--runtimeconfig", game + ".runtimeconfig.json", game + ".dll",
            "--data", folder, "--store", Path.Combine(folder, "store"));

        var clock = Stopwatch.StartNew();
        while (!window.HasExited && clock.Elapsed.TotalSeconds < 60)
        {
            // the button lies at the bottom of the notice, in the middle of the window
            Start(screen, "xdotool", "mousemove", "510", "367", "sleep", "0.1", "mousedown", "1", "sleep", "0.1", "mouseup", "1").WaitForExit();
            Thread.Sleep(200);
        }
        Assert.True(window.HasExited, "The window did not close.");
        Assert.Equal(1, window.ExitCode);
    }

    Process Start(string screen, string program, params string[] arguments)
    {
        var process = DrivenGame.Start(program, arguments, ("DISPLAY", screen), ("SDL_AUDIO_DRIVER", "dummy"));
        started.Add(process);
        return process;
    }

    public void Dispose()
    {
        foreach (var process in started)
        {
            if (!process.HasExited) process.Kill();
            process.Dispose();
        }
        Directory.Delete(folder, recursive: true);
    }
}
