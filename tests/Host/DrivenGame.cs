using System.Globalization;
using System.Text.RegularExpressions;
using Plumiver.Engine;

namespace Plumiver.Tests;

/// <summary>
/// The real program, driven as another program would do it: a batch of commands is renamed into place, its last line
/// leaves a mark in the log, and the log is watched for faults. Nothing here waits for a fixed time.
/// </summary>
sealed partial class DrivenGame : IDisposable
{
    readonly string logPath, commandPath;
    int batches;

    /// <param name="folder">Where saves and log go; a second game on the same folder is a second copy.</param>
    /// <param name="data">The folder of the game's data; without one, the sample content.</param>
    public DrivenGame(string folder, string? data = null, string name = "game")
    {
        logPath = Path.Combine(folder, name + ".log");
        commandPath = Path.Combine(folder, name + ".commands");
        Program = new(data, "--store", Path.Combine(folder, "store"), "--log", logPath, "--commands", commandPath);
    }

    public RealProgram Program { get; }

    public string Log => File.Exists(logPath) ? File.ReadAllText(logPath) : "";

    /// <summary>What went wrong so far.</summary>
    public string[] Faults => RealProgram.FaultsIn(Log);

    /// <summary>Hands over a batch at once, waits until its last line has run, and answers what was logged meanwhile.</summary>
    public string Send(params string[] lines)
    {
        int before = Log.Length;
        string mark = $"batch{++batches}";
        File.WriteAllLines(commandPath + ".new", [.. lines, "bench|" + mark]);
        File.Move(commandPath + ".new", commandPath);

        // a notice stops the commands, so nothing but the fault would come
        Program.WaitUntil(mark, () => Log.Contains($"[bench] {mark} ") || Faults.Length > 0);
        if (Faults.Length > 0) throw new InvalidOperationException($"At {string.Join(", ", lines)} the game reported:\n{Program.Output}");
        return Log[before..];
    }

    /// <summary>Waits until the log holds a text.</summary>
    public void WaitFor(string text) => Program.WaitUntil(text, () => Log.Contains(text));

    /// <summary>The value of a member, as the harness describes it.</summary>
    public string Probe(string path)
    {
        string start = $"[probe] {path} = ";
        return Send("probe|" + path).Split('\n').First(line => line.StartsWith(start, StringComparison.Ordinal))[start.Length..];
    }

    /// <summary>Waits until a member has a value.</summary>
    public void WaitFor(string path, string value) => Program.WaitUntil($"{path} = {value}", () => Probe(path) == value);

    /// <summary>Waits until the saves are loaded and the title screen shows.</summary>
    public void WaitForTitle() => WaitFor("mapx", "3");

    /// <summary>The short way home: past the opening, the terms and the tutorial.</summary>
    public void GoHome()
    {
        Send("set|godo|2", "set|checkterms|2");
        WaitForTitle();
        Send("set|tutorial|2");
        Tap("touchx");
        WaitFor("mapx", "5");
    }

    /// <summary>Taps the middle of an object as soon as it shows. The game stands still from the look to the tap.</summary>
    public void Tap(string path)
    {
        WaitFor(path + ".visible", "true");
        var place = Place().Match(Send("freeze|1", $"invoke|{path}|getBounds|@stage"));
        TapFrozen(Number(1) + Number(3) / 2, Number(2) + Number(4) / 2);

        double Number(int group) => double.Parse(place.Groups[group].Value, CultureInfo.InvariantCulture);
    }

    /// <summary>Taps a point of the stage: for buttons that code draws, to which no path leads.</summary>
    public void Tap(double x, double y)
    {
        Send("freeze|1");
        TapFrozen(x, y);
    }

    void TapFrozen(double x, double y)
    {
        // A picker takes no presses until its page has been drawn. Any step may begin such a page, so the answer holds only while frozen.
        Program.WaitUntil("the picker's page", () => Send("catalog-state").Contains("pending=False"));

        // there are more frames than steps: without this one, chance would decide whether the game answers a tap before the next
        string point = FormattableString.Invariant($"{x}|{y}");
        Send("press|" + point, "release|" + point, "step", "freeze|0");
    }

    [GeneratedRegex(@"\(x=(.+?), y=(.+?), w=(.+?), h=(.+?)\)")]
    private static partial Regex Place();

    /// <summary>Saves what the window shows once no picker waits for its pictures, and answers it.</summary>
    public RgbaImage Screenshot(string path)
    {
        WaitForPictures();

        // taken at the end of the frame, so it is there when the next batch has run
        Send("screen|" + path);
        Send();
        return Shell.Decode(File.ReadAllBytes(path))!;
    }

    public void WaitForPictures() => Program.WaitUntil("the pictures", () => CatalogAtRest().IsMatch(Send("catalog-state")));

    [GeneratedRegex("pending=False .* thumbMissing=0 ")]
    private static partial Regex CatalogAtRest();

    public int End() => Program.End();
    public void Dispose() => Program.Dispose();
}
