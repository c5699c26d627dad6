using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text;
using System.Text.RegularExpressions;
using Plumiver.Host;

namespace Plumiver.Tests;

/// <summary>
/// The program as a process, in a real window that fills a display of its own: no other window takes its focus.
/// PLUMIVER_PROGRAM names a command that starts the game with its data, such as ./run; without it, the tests' build runs.
/// </summary>
sealed partial class RealProgram : IDisposable
{
    public const int Width = EnginePlatform.FirstWidth, Height = EnginePlatform.FirstHeight;

    readonly DirectoryInfo screen = Directory.CreateTempSubdirectory("plumiver-screen-");
    readonly StringBuilder output = new();
    readonly Process server, game;
    readonly string? display;

    /// <param name="data">The folder of the game's data; without one, the sample content.</param>
    public RealProgram(string? data, params string[] options)
    {
        string[] command = Command(data);
        server = Start(["Xvfb", "-displayfd", "1", "-screen", "0", $"{Width}x{Height}x24", "-fbdir", screen.FullName, "-nolisten", "tcp", "-noreset"]);

        // the server finds a free number, and may say other things before it tells that
        string? number = null;
        while (!int.TryParse(number, out _)) number = server.StandardOutput.ReadLine() ?? throw new InvalidOperationException("Xvfb did not start");
        display = ":" + number;

        game = Start([.. command, .. options]);
        game.OutputDataReceived += (_, line) =>
        {
            lock (output) output.AppendLine(line.Data);
        };
        game.BeginOutputReadLine();
    }

    static string[] Command(string? data)
    {
        if (Environment.GetEnvironmentVariable("PLUMIVER_PROGRAM") is { } program) return data == null ? [program] : [program, "--data", data];

        // the tests' own list of libraries names those of the program as well
        string tests = Path.ChangeExtension(typeof(RealProgram).Assembly.Location, null);
        return
        [
            "dotnet", "exec", "--depsfile", tests + ".deps.json", "--runtimeconfig", tests + ".runtimeconfig.json",
            typeof(GameHost).Assembly.Location, "--data", data ?? SampleData.Folder,
        ];
    }

    /// <summary>Starts a process that ends with this one, even when that is killed: a shell beside it waits for the end of its input.</summary>
    Process Start(string[] command)
    {
        // under nohup it would inherit deafness to the signal of a closing terminal
        const string Script = "exec 3<&0; (cat <&3; kill -9 $$) >/dev/null 2>&1 & exec env --default-signal=HUP \"$0\" \"$@\" 2>&1 3<&-";
        var start = new ProcessStartInfo("sh", ["-c", Script, .. command]) { RedirectStandardInput = true, RedirectStandardOutput = true };
        start.Environment["DISPLAY"] = display;
        start.Environment["SDL_VIDEO_DRIVER"] = "x11";
        start.Environment["SDL_AUDIO_DRIVER"] = "dummy";

        // letters arrive even where the input method that the session names isn't running
        start.Environment["XMODIFIERS"] = "@im=missing";

        // a game whose saves lie elsewhere must start where the home folder can't be written
        start.Environment["XDG_DATA_HOME"] = "/proc/none";
        return Process.Start(start)!;
    }

    /// <summary>All that the program has written to its console.</summary>
    public string Output
    {
        get { lock (output) return output.ToString(); }
    }

    public bool HasEnded => game.HasExited;

    /// <summary>What the program has cost so far. Under software OpenGL its textures count as memory, and its drawing as time.</summary>
    public (long Resident, long Peak, TimeSpan Processor) Usage
    {
        get
        {
            game.Refresh();
            return (game.WorkingSet64, game.PeakWorkingSet64, game.TotalProcessorTime);
        }
    }

    /// <summary>The lines of a log that tell of a fault. An exception shows by its stack.</summary>
    public static string[] FaultsIn(string log) => [.. Fault().Matches(log).Select(line => line.Value)];

    [GeneratedRegex(@"^(\[(script error|command failed|notice|pause|not implemented)\]|Sound not found|   at ).*", RegexOptions.Multiline)]
    private static partial Regex Fault();

    /// <summary>Fails, with all that the program said, when it ends first or takes too long.</summary>
    public void WaitUntil(string what, Func<bool> reached)
    {
        var clock = Stopwatch.StartNew();
        for (bool ended = HasEnded; !reached(); ended = HasEnded)
        {
            if (ended) throw new InvalidOperationException($"The program ended with {game.ExitCode} before \"{what}\":\n{Output}");
            if (clock.Elapsed > Patience.Longest) throw new TimeoutException($"Waited in vain for \"{what}\":\n{Output}");
            Thread.Sleep(10);
        }
    }

    /// <summary>Clicks a pixel of the window with the display's mouse.</summary>
    public void Click(double x, double y) => Run("xdotool", "mousemove", $"{x:0}", $"{y:0}", "click", "1");

    /// <summary>Presses keys of the display's keyboard, by their names there: "a", "ctrl+a", "Return".</summary>
    public void Press(params string[] keys) => Run(["xdotool", "key", .. keys]);

    /// <summary>Gives the display's keyboard the layout of a country.</summary>
    public void SwitchKeyboard(string layout) => Run("setxkbmap", layout);

    /// <summary>Asks for the clipboard as another program, and is gone before the answer comes.</summary>
    public void AskInVain()
    {
        nint desktop = XOpenDisplay(display!), window = XCreateSimpleWindow(desktop, XDefaultRootWindow(desktop), 0, 0, 1, 1, 0, 0, 0);
        XConvertSelection(desktop, XInternAtom(desktop, "CLIPBOARD", 0), PlainText, PlainText, window, 0);
        XDestroyWindow(desktop, window);
        XCloseDisplay(desktop);
    }

    /// <summary>Destroys the window as another program can, without asking this one.</summary>
    public void DestroyWindow()
    {
        Run("xdotool", "getwindowfocus", "windowclose");
        WaitUntil("the end", () => HasEnded);
    }

    const string X11 = "libX11.so.6";
    const nint PlainText = 31;

    [DllImport(X11)] static extern nint XOpenDisplay(string display);
    [DllImport(X11)] static extern nint XDefaultRootWindow(nint display);
    [DllImport(X11)]
    static extern nint XCreateSimpleWindow(
        nint display, nint parent, int x, int y, int width, int height, int border, nint line, nint ground);

    [DllImport(X11)] static extern nint XInternAtom(nint display, string name, int onlyIfKnown);
    [DllImport(X11)] static extern int XConvertSelection(nint display, nint selection, nint kind, nint answer, nint window, nint time);
    [DllImport(X11)] static extern int XDestroyWindow(nint display, nint window);
    [DllImport(X11)] static extern int XCloseDisplay(nint display);

    void Run(params string[] command)
    {
        using var tool = Process.Start(new ProcessStartInfo(command[0], command[1..]) { Environment = { ["DISPLAY"] = display } })!;
        tool.WaitForExit();
    }

    /// <summary>What the display shows: four bytes a pixel, blue first.</summary>
    public byte[] Screen()
    {
        byte[] dump = File.ReadAllBytes(screen.GetFiles().Single().FullName);
        return dump[^(Width * Height * 4)..];
    }

    /// <summary>Whether a picture of four bytes a pixel has fewer colours than any screen of the game.</summary>
    public static bool IsBlank(byte[] pixels) => MemoryMarshal.Cast<byte, int>(pixels).ToArray().Distinct().Count() < 500;

    /// <summary>Asks the program to end, as the system does, and answers its exit code.</summary>
    public int End(string signal = "TERM")
    {
        if (!HasEnded) Run("kill", "-" + signal, $"{game.Id}");
        WaitUntil("the end", () => HasEnded);
        return game.ExitCode;
    }

    /// <summary>Takes the display away, as the end of a session does.</summary>
    public void LoseDisplay()
    {
        Run("kill", "-TERM", $"{server.Id}");
        WaitUntil("the end", () => HasEnded);
    }

    /// <summary>Ends the program as a power cut does.</summary>
    public void Dispose()
    {
        game.Kill();
        game.WaitForExit();

        // asked kindly, the server gives its number back
        if (!server.HasExited) Run("kill", "-TERM", $"{server.Id}");
        server.WaitForExit();
        foreach (var process in (Process[])[game, server])
        {
            process.StandardInput.Close();
            process.Dispose();
        }
        screen.Delete(recursive: true);
    }
}
