using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using Plumiver.Host;

namespace Plumiver.Tests;

/// <summary>The real program in a real window on a display without a screen, driven as another program would do it.</summary>
sealed partial class DrivenGame : IDisposable
{
    // one for all of these games; it ends with this process, and not before: something holds on to it
    static readonly Lazy<(Process Server, string Name)> display = new(() => OpenDisplay("1280x800x24"));

    readonly string folder;
    readonly Process program;
    int batches;

    /// <param name="folder">Where saves, log and pictures go; a second game on the same folder is a second copy.</param>
    public DrivenGame(string folder, string? data = null, string name = "game")
    {
        this.folder = folder;
        LogPath = Path.Combine(folder, name + ".log");
        CommandPath = Path.Combine(folder, name + ".commands");

        // the tests' own list of libraries names those of the program as well
        string tests = Path.ChangeExtension(typeof(DrivenGame).Assembly.Location, null);
        string[] arguments =
        [
            "exec", "--depsfile", tests + ".deps.json", "--runtimeconfig", tests + ".runtimeconfig.json",
            typeof(GameHost).Assembly.Location, "--data", data ?? SampleData.Folder, "--store", Path.Combine(folder, "store"),
            "--log", LogPath, "--commands", CommandPath,
        ];
        program = Start("dotnet", arguments, ("DISPLAY", display.Value.Name), ("SDL_AUDIO_DRIVER", "dummy"));
        program.OutputDataReceived += (_, _) => { };
        program.BeginOutputReadLine();
    }

    /// <summary>Starts a program that ends when this process does, even when that one is killed: a shell beside it waits for the end of its input.</summary>
    public static Process Start(string name, string[] arguments, params (string Name, string Value)[] environment)
    {
        const string Script = "exec 3<&0; (cat <&3 >/dev/null; kill -9 $$ 2>/dev/null) & exec \"$0\" \"$@\" 2>&1 3<&-";
        var start = new ProcessStartInfo("sh", ["-c", Script, name, .. arguments]) { RedirectStandardInput = true, RedirectStandardOutput = true };
        foreach (var (variable, value) in environment) start.Environment[variable] = value;
        return Process.Start(start)!;
    }

    string LogPath { get; }
    string CommandPath { get; }

    public string Log => File.Exists(LogPath) ? File.ReadAllText(LogPath) : "";

    /// <summary>What went wrong so far.</summary>
    public string[] Faults => [.. Log.Split('\n').Where(line => FaultStart().IsMatch(line))];

    [GeneratedRegex(@"^\[(script error|command failed|notice)\]")]
    private static partial Regex FaultStart();

    /// <summary>Opens a display without a screen, under a free number. The server may say other things before it tells that.</summary>
    public static (Process Server, string Name) OpenDisplay(string size)
    {
        var server = Start("Xvfb", ["-displayfd", "1", "-screen", "0", size, "-nolisten", "tcp"]);
        string? number = null;
        while (!int.TryParse(number, out _)) number = server.StandardOutput.ReadLine() ?? throw new InvalidOperationException("Xvfb did not start");
        return (server, ":" + number);
    }

    /// <summary>Hands over a batch at once and waits until its last line has run.</summary>
    public void Send(params string[] lines)
    {
        string mark = $"batch{++batches}";
        File.WriteAllLines(CommandPath + ".new", [.. lines, "bench|" + mark]);
        File.Move(CommandPath + ".new", CommandPath);
        WaitFor($"[bench] {mark} ");
    }

    public void WaitFor(string text)
    {
        var patience = Stopwatch.StartNew();
        while (!Log.Contains(text))
        {
            if (program.HasExited) throw new InvalidOperationException($"The program ended with {program.ExitCode}:\n{Log}");
            if (patience.Elapsed.TotalSeconds > 60) throw new TimeoutException($"No \"{text}\" within a minute:\n{Log}");
            Thread.Sleep(20);
        }
    }

    /// <summary>The value of a member, as the harness describes it.</summary>
    public string Probe(string path)
    {
        int before = Log.Length;
        Send("probe|" + path);
        string start = $"[probe] {path} = ";
        return Log[before..].Split('\n').First(line => line.StartsWith(start, StringComparison.Ordinal))[start.Length..];
    }

    /// <summary>Waits until a member has a value.</summary>
    public void WaitFor(string path, string value) => WaitFor(path, now => now == value);

    void WaitFor(string path, Func<string, bool> reached)
    {
        var patience = Stopwatch.StartNew();
        while (!reached(Probe(path)))
        {
            if (patience.Elapsed.TotalSeconds > 60) throw new TimeoutException($"{path} did not get there within a minute:\n{Log}");
            Thread.Sleep(20);
        }
    }

    /// <summary>Waits until the saves are loaded and the title screen shows.</summary>
    public void WaitForTitle() => WaitFor("mapx", "3");

    /// <summary>Saves what the window shows, once it has drawn it.</summary>
    public void Picture(string path)
    {
        Send("screen|" + path);
        while (!File.Exists(path)) Send();
    }

    /// <summary>Taps the middle of an object as soon as it shows.</summary>
    public void Tap(string path)
    {
        WaitFor(path, value => value.Contains(" visible=True"));
        int before = Log.Length;
        Send($"invoke|{path}|getBounds|@stage");
        var place = Place().Match(Log[before..]);
        double Number(int group) => double.Parse(place.Groups[group].Value, CultureInfo.InvariantCulture);
        Send(string.Create(CultureInfo.InvariantCulture, $"tap|{Number(1) + Number(3) / 2}|{Number(2) + Number(4) / 2}"));
    }

    [GeneratedRegex(@"\(x=(.+?), y=(.+?), w=(.+?), h=(.+?)\)")]
    private static partial Regex Place();

    /// <summary>Asks the program to end, as the system does, and answers its exit code.</summary>
    public int End()
    {
        using (var kill = Process.Start("kill", $"-TERM {program.Id}")) kill.WaitForExit();
        if (!program.WaitForExit(30000)) throw new TimeoutException($"The program does not end:\n{Log}");
        return program.ExitCode;
    }

    /// <summary>Ends the program as a power cut does.</summary>
    public void Kill()
    {
        program.Kill();
        program.WaitForExit(10000);
    }

    public void Dispose()
    {
        if (!program.HasExited) Kill();
        program.StandardInput.Close();
        program.Dispose();
    }
}
