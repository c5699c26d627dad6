using System.Globalization;

namespace Plumiver.Host;

/// <summary>How long frames take and where the time goes, since the figures were last taken.</summary>
sealed class FrameFigures(GameHost host)
{
    readonly List<double> frameMs = new(8192);
    int frames, collections = GC.CollectionCount(0), picturesBefore;
    double seconds, worst, logicMs, buildMs, longestLogicMs, longestBuildMs, pictureMsBefore;

    // of the frame before this one
    double lastLogicMs, lastBuildMs;
    int lastCollections;

    static long HeapMegabytes => GC.GetTotalMemory(false) >> 20;
    int Pictures => host.Atlas.Loads - picturesBefore;
    double PictureMs => host.Atlas.LoadMs - pictureMsBefore;

    public void Frame(double frameSeconds)
    {
        frames++;
        seconds += frameSeconds;
        worst = Math.Max(worst, frameSeconds);
        frameMs.Add(frameSeconds * 1000);
    }

    public void Logic(double ms)
    {
        lastLogicMs = ms;
        logicMs += ms;
        longestLogicMs = Math.Max(longestLogicMs, ms);
    }

    public void Build(double ms)
    {
        lastBuildMs = ms;
        buildMs += ms;
        longestBuildMs = Math.Max(longestBuildMs, ms);
    }

    public void NoteCollections() => lastCollections = GC.CollectionCount(0);

    /// <summary>Where the time of the frame before this one went.</summary>
    public string LastFrame() =>
        Harness.Line($"logic {lastLogicMs:F0} build {lastBuildMs:F0} gc {GC.CollectionCount(0)} was {lastCollections} heap {HeapMegabytes}MB");

    /// <summary>The figures in a line; a new period begins.</summary>
    public string Take()
    {
        int n = Math.Max(1, frames);
        string line = string.Create(CultureInfo.InvariantCulture,
            $"fps {(seconds > 0 ? frames / seconds : 0):F1} over {seconds:F1}s worst {worst * 1000:F0}ms " +
            $"logic {logicMs / n:F1}ms build {buildMs / n:F1}ms memory {HeapMegabytes}MB gc {GC.CollectionCount(0) - collections} " +
            $"pictures {Pictures} in {PictureMs:F0}ms hitmaps {host.Adapter.HitLoads} in {host.Adapter.HitLoadMs:F0}ms");
        Restart();
        return line;
    }

    void Restart()
    {
        frames = 0;
        seconds = worst = logicMs = buildMs = 0;
        collections = GC.CollectionCount(0);
        (picturesBefore, pictureMsBefore) = (host.Atlas.Loads, host.Atlas.LoadMs);
        (host.Adapter.HitLoads, host.Adapter.HitLoadMs) = (0, 0);
    }

    /// <summary>The distribution of frame times; a new measurement begins.</summary>
    public string TakeBench()
    {
        frameMs.Sort();
        double sum = frameMs.Sum();
        int n = frameMs.Count, m = Math.Max(1, frames);
        string line = string.Create(CultureInfo.InvariantCulture,
            $"frames={n} fps={(sum > 0 ? n * 1000 / sum : 0):F1} " +
            $"p50={Percentile(0.5):F1} p95={Percentile(0.95):F1} p99={Percentile(0.99):F1} max={Percentile(1):F0} " +
            $"over33={Over(33.5)} over50={Over(50)} over100={Over(100)} " +
            $"logic={logicMs / m:F2} logicmax={longestLogicMs:F0} build={buildMs / m:F2} buildmax={longestBuildMs:F0} " +
            $"gc={GC.CollectionCount(0) - collections} pictures={Pictures} loadms={PictureMs:F0} heap={HeapMegabytes} warmms={host.Atlas.WarmMs:F0}");
        frameMs.Clear();
        longestLogicMs = longestBuildMs = 0;
        Restart();
        return line;

        double Percentile(double part) => n == 0 ? 0 : frameMs[Math.Min(n - 1, (int)(n * part))];
        int Over(double ms) => frameMs.Count(t => t > ms);
    }
}
