using System.Diagnostics;
using System.Text.RegularExpressions;
using Plumiver.Host;

namespace Plumiver.Tests;

/// <summary>The real program in a real window on a display without a screen, driven as another program would do it.</summary>
sealed partial class DrivenGame : IDisposable
{
    static readonly Lazy<string> display = new(OpenDisplay);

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
        var start = new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["DISPLAY"] = display.Value;
        start.Environment["SDL_AUDIO_DRIVER"] = "dummy";
        program = Process.Start(start)!;
        program.OutputDataReceived += (_, _) => { };
        program.ErrorDataReceived += (_, _) => { };
        program.BeginOutputReadLine();
        program.BeginErrorReadLine();
    }

    string LogPath { get; }
    string CommandPath { get; }

    public string Log => File.Exists(LogPath) ? File.ReadAllText(LogPath) : "";

    /// <summary>What went wrong so far.</summary>
    public string[] Faults => [.. Log.Split('\n').Where(line => FaultStart().IsMatch(line))];

    [GeneratedRegex(@"^\[(script error|command failed|notice)\]")]
    private static partial Regex FaultStart();

    /// <summary>Finds a free display and leaves it open for the other tests; it ends with this process.</summary>
    static string OpenDisplay()
    {
        var server = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", "1280x800x24", "-nolisten", "tcp"])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => server.Kill();
        return ":" + server.StandardOutput.ReadLine();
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

    /// <summary>Waits until the saves are loaded and the title screen shows.</summary>
    public void WaitForTitle()
    {
        while (Probe("mapx") != "3") Thread.Sleep(20);
    }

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
        program.WaitForExit();
    }

    public void Dispose()
    {
        if (!program.HasExited) Kill();
        program.Dispose();
    }
}
