using System.Diagnostics;

namespace Plumiver.Host;

/// <summary>
/// Lets another program play the game: it puts a file of commands in place, the game runs its lines within one frame
/// and deletes it, and answers in the report file. The real pointer is ignored meanwhile.
/// </summary>
sealed partial class Harness
{
    const int TapFrames = 3;
    const double SlowClickMs = 25, StallSeconds = 0.06;

    readonly RunningGame game;
    readonly string commandFile;
    readonly ReportFile report;
    readonly Diagnostics diagnostics = new();
    readonly Recorder recorder;

    (double X, double Y) tap;
    int tapReleaseIn;
    Sweep? sweep;
    Burst? burst;
    double inputMs, lastInputMs;
    double titleAt = -1;
    float levelPeak;

    /// <summary>A movement of the pointer over several frames.</summary>
    sealed class Sweep(double x0, double y0, double x1, double y1, int steps)
    {
        int at;

        /// <summary>The next point; null once the last was reached.</summary>
        public (double X, double Y)? Next()
        {
            if (at > steps || steps <= 0) return null;
            double part = (double)at++ / steps;
            return (x0 + (x1 - x0) * part, y0 + (y1 - y0) * part);
        }
    }

    /// <summary>Clicks that follow each other, on several points in turn.</summary>
    sealed record Burst(List<(double X, double Y)> Points, int Period)
    {
        public int Left, Frame, Done;
    }

    public Harness(RunningGame game, string commandFile, ReportFile report)
    {
        this.game = game;
        this.commandFile = commandFile;
        this.report = report;
        recorder = new(game, report);
        Figures = new(game);
        commands = CommandTable();
    }

    public FrameFigures Figures { get; }

    /// <summary>The game stands still; drawing and commands go on.</summary>
    public bool FreezeLogic { get; private set; }

    /// <summary>How many placements the content fixes replaced.</summary>
    public int RigFixes { get; init; }

    /// <summary>Releases a tap and moves a sweep on. Goes on while the splash plays.</summary>
    public void MovePointer(Stage stage)
    {
        if (tapReleaseIn > 0 && --tapReleaseIn == 0) ReleaseTap(stage);
        if (sweep?.Next() is { } point) stage.PointerMove(point.X, point.Y);
        else sweep = null;
    }

    void ReleaseTap(Stage stage)
    {
        tapReleaseIn = 0;
        stage.PointerMove(tap.X, tap.Y);
        stage.PointerUp(tap.X, tap.Y);
    }

    /// <summary>Once a frame, when the splash is over.</summary>
    public void RunCommands(Stage stage)
    {
        long start = Stopwatch.GetTimestamp();
        if (burst != null) BurstStep(stage, burst);
        foreach (string line in ReadCommands()) Command(stage, line);
        lastInputMs = inputMs;
        inputMs = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>Each click takes a frame to press and one to release; the rest of its period passes.</summary>
    void BurstStep(Stage stage, Burst burst)
    {
        var (x, y) = burst.Points[burst.Done % burst.Points.Count];
        switch (burst.Frame++ % burst.Period)
        {
            case 0:
                Stage.TakeProfile();
                long start = Stopwatch.GetTimestamp();
                stage.PointerMove(x, y);
                stage.PointerDown(x, y);
                double ms = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                if (ms > SlowClickMs) Report($"[clickms] {ms:F0}{Stage.TakeProfile()}");
                break;
            case 1:
                stage.PointerUp(x, y);
                burst.Done++;
                if (--burst.Left > 0) break;
                Report($"[clicks] done");
                this.burst = null;
                break;
        }
    }

    string[] ReadCommands()
    {
        if (!File.Exists(commandFile)) return [];
        try
        {
            string[] lines = File.ReadAllLines(commandFile);
            File.Delete(commandFile);
            return lines;
        }
        catch (IOException)
        {
            // whoever writes it still holds it: the next frame tries again
            return [];
        }
    }

    void Command(Stage stage, string line)
    {
        string[] fields = line.Split('|');
        try
        {
            if (commands.TryGetValue(fields[0], out var command)) command(stage, fields);
        }
        catch (Exception failure)
        {
            // one bad line must not cost the rest of the batch
            string reason = failure is IndexOutOfRangeException ? "a field is missing" : failure.Message;
            Platform.Log($"[command failed] {line}: {reason}");
        }
    }

    /// <summary>Appends a line to the report file. Numbers have a point whatever the system's language.</summary>
    void Report(params FormattableString[] parts) => report.Append(Line(parts) + "\n");

    public static string Line(params FormattableString[] parts) => string.Join(' ', parts.Select(FormattableString.Invariant));

    /// <summary>Notes a frame that took long, with what may have held it up.</summary>
    public void FrameBegins()
    {
        string details = Figures.TakeLastFrame();
        if (game.Loop.FrameTime > StallSeconds)
            Report($"[stall] {game.Loop.FrameTime * 1000:F0}ms at {game.Loop.Now:F1}s input {lastInputMs:F0} {details}");
    }

    public void FrameDone()
    {
        Figures.Frame(game.Loop.FrameTime);
        levelPeak = Math.Max(levelPeak, game.Loop.Mixer.Level);
        if (titleAt >= 0 || !game.TitleIsUp) return;

        titleAt = game.Loop.Now;
        double age = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;
        Report($"[title] {titleAt:F2} since launch {age:F2} script start {age - titleAt:F2}");
    }

    public void SplashDone(string summary)
    {
        Platform.Log(Line($"[splash-audio] output peak={levelPeak:F4}"));
        report.Append(summary + "\n");
    }

    /// <summary>After the redraw: recordings and screenshots that wait for it.</summary>
    public void Redrawn(bool redrawn) => recorder.Redrawn(redrawn);
}
