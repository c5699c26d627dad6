/*
 * Times starts from outside the process that starts. Run plays two parts: where FirstFrame has set
 * the environment variable, it is the child that draws one picture, prints a line and returns;
 * otherwise it is the bench that starts such children and reads their output. That check has to
 * come first, or a child would start children of its own. Launch times the real program instead,
 * by watching its log file. Report repeats each measurement in fresh folders and prints the middle
 * figure.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;
using Plumiver.Engine;
using Plumiver.Host;
using Plumiver.Player;
using Plumiver.Tests;

namespace Plumiver.Bench;

/// <summary>How long a player waits. Every start is a new process, timed from outside; the middle one of five counts.</summary>
static partial class StartBench
{
    // in a process that the bench has started: what to start there
    const string Task = "PLUMIVER_BENCH_START", Done = "first picture";
    /// <summary>
    /// Odd, so that the sorted times have a true middle: index 5 / 2 = 2, the third of five.
    /// </summary>
    const int Runs = 5;

    sealed class Nothing : IApplication;

    static readonly Settings window = new("bench", EnginePlatform.FirstWidth, EnginePlatform.FirstHeight, Offscreen: true);

    public static void Run()
    {
        if (Environment.GetEnvironmentVariable(Task)?.Split('|') is { } task)
        {
            // "content|folder" splits into two parts and starts the game; "window" stays one part
            // and gives the empty window.
            if (task is [var data, var store]) Game(data, store);
            else EmptyWindow();
            return;
        }

        // the content is built first, if need be
        string content = SampleData.Folder;

        // both compile their code as they go, which ./run has done beforehand
        Report(folder => [FirstFrame($"{content}|{folder}")], "to the root's first picture");
        Report(_ => [FirstFrame("window")], "for comparison: an empty window");

        string run = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../run"));
        // Building ends before any clock starts, so it is not counted in the first launch.
        using (var build = Process.Start(run, "--build-only")) build.WaitForExit();
        Report(folder => Launch(run, folder),
            "./run to the title, ready behind the film", "./run to the title, the film gone", "for comparison: the film itself");
    }

    /// <summary>
    /// The array from measure holds one figure for each name, in the same order.
    /// </summary>
    static void Report(Func<string, double[]> measure, params string[] names)
    {
        var folder = Directory.CreateTempSubdirectory("plumiver-bench-");
        // A folder of its own makes each run a first start. The array is filled here, before the
        // folder is deleted.
        double[][] runs = [.. Enumerable.Range(0, Runs).Select(n => measure(folder.CreateSubdirectory($"{n}").FullName))];
        TempFolder.Delete(folder.FullName);

        foreach (var (i, name) in names.Index())
            Console.WriteLine($"  {name,-60} {runs.Select(times => times[i]).Order().ElementAt(Runs / 2),10:0} ms");
    }

    static double FirstFrame(string task)
    {
        var clock = Stopwatch.StartNew();
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, "start")
        {
            RedirectStandardOutput = true,
            Environment = { [Task] = task },
        })!;
        // Other output is skipped; null means that the child ended without its picture.
        while (process.StandardOutput.ReadLine() is var line and not Done)
            if (line == null) throw new InvalidOperationException($"No picture from {task}");

        // Read before the child shuts down, so that its ending is not counted.
        double ms = clock.Elapsed.TotalMilliseconds;
        process.WaitForExit();
        return ms;
    }

    static void EmptyWindow()
    {
        using var loop = new MainLoop(window, new Nothing());
        loop.Step(0);
        loop.Capture();
        Console.WriteLine(Done);
    }

    static void Game(string data, string store)
    {
        World.Reset();
        using var host = new GameHost(new Options(data, store), window);
        host.Loop.Step(0);
        // Without the line the parent meets the end of the output and throws.
        if (host.Failure != null) return;

        host.Game.Redraw();
        host.Loop.Capture();
        Console.WriteLine(Done);
    }

    /// <summary>A first start as a player makes it, but without a display; the game's own log tells when it has got where.</summary>
    static double[] Launch(string run, string folder)
    {
        string log = Path.Combine(folder, "log");
        var clock = Stopwatch.StartNew();
        using var game = Process.Start(new ProcessStartInfo(run, ["--store", folder, "--log", log, "--commands", Path.Combine(folder, "commands")])
        {
            RedirectStandardOutput = true,
            Environment = { ["SDL_VIDEO_DRIVER"] = "offscreen", ["SDL_AUDIO_DRIVER"] = "dummy" },
        })!;

        // The second search begins when the first has succeeded, so shown is never less than
        // ready.
        double ready = When("[title]"), shown = When("[splash] ");
        game.Kill();
        game.WaitForExit();
        // The log gives the film's length in seconds: "total 2.5" becomes 2500 ms.
        return [ready, shown, double.Parse(FilmLength().Match(File.ReadAllText(log)).Groups[1].Value) * 1000];

        double When(string line)
        {
            // WaitForExit(5) is both the pause between two looks and the check that the game still
            // runs.
            while (!File.Exists(log) || !File.ReadAllText(log).Contains(line))
                if (game.WaitForExit(5)) throw new InvalidOperationException($"The game ended before {line}");
            return clock.Elapsed.TotalMilliseconds;
        }
    }

    [GeneratedRegex(@"\[splash\] .* total (\S+)")]
    private static partial Regex FilmLength();
}
