namespace Plumiver.Host;

/// <summary>How long frames take and where the time goes, since the figures were last taken.</summary>
sealed class FrameFigures(RunningGame game)
{
    /// <summary>The sums of a state line. A line of the bench begins a new period as well.</summary>
    sealed class Period
    {
        public int Frames, CollectionsBefore = GC.CollectionCount(0), LoadsBefore;
        public double Seconds, Worst, LogicMs, BuildMs, RasterMs, FilterMs, UploadMs, LoadMsBefore;

        public double PerFrame(double sum) => sum / Math.Max(1, Frames);
    }

    Period period = new();

    // since the last line of the bench
    readonly List<double> frameMs = new(8192);
    double longestLogicMs, longestBuildMs, heldMs, longestHeldMs;

    // of the frame before this one
    double lastLogicMs, lastBuildMs;
    int lastCollections;

    static long HeapMegabytes => GC.GetTotalMemory(false) >> 20;
    int Collections => GC.CollectionCount(0) - period.CollectionsBefore;
    int Loads => game.Atlas.Loads - period.LoadsBefore;
    double LoadMs => game.Atlas.LoadMs - period.LoadMsBefore;

    public void Frame(double seconds)
    {
        period.Frames++;
        period.Seconds += seconds;
        period.Worst = Math.Max(period.Worst, seconds);
        frameMs.Add(seconds * 1000);

        // a build that takes several frames: the window shows the picture from before
        heldMs = game.Loop.SceneInWork ? heldMs + seconds * 1000 : 0;
        longestHeldMs = Math.Max(longestHeldMs, heldMs);
    }

    public void Logic(double ms)
    {
        lastLogicMs = ms;
        period.LogicMs += ms;
        longestLogicMs = Math.Max(longestLogicMs, ms);
    }

    public void Build(double ms)
    {
        lastBuildMs = ms;
        period.BuildMs += ms;
        longestBuildMs = Math.Max(longestBuildMs, ms);
    }

    /// <summary>Where the time of the frame before this one went. Once a frame: what it tells is then forgotten.</summary>
    public string TakeLastFrame()
    {
        var times = game.Drawing.Times;
        period.RasterMs += times.Vector.TotalMilliseconds;
        period.FilterMs += times.Filter.TotalMilliseconds;
        period.UploadMs += times.Image.TotalMilliseconds;

        int before = lastCollections;
        lastCollections = GC.CollectionCount(0);
        return Harness.Line($"logic {lastLogicMs:F0} build {lastBuildMs:F0} gc {lastCollections} was {before} heap {HeapMegabytes}MB")
            + game.Atlas.TakeFrameDetail() + game.Drawing.TakeFrameDetail() + Stage.TakeProfile();
    }

    /// <summary>
    /// The figures in a line; a new period begins. Some are always 0: pictures bring their mipmaps with them,
    /// and the engine has no timings of its threads.
    /// </summary>
    public string TakeFrameStats()
    {
        var p = period;
        string line = Harness.Line(
            $"fps {(p.Seconds > 0 ? p.Frames / p.Seconds : 0):F1} over {p.Seconds:F1}s worst {p.Worst * 1000:F0}ms",
            $"logic {p.PerFrame(p.LogicMs):F1}ms build {p.PerFrame(p.BuildMs):F1}ms memory {HeapMegabytes}MB",
            $"uploads {game.Atlas.Uploads} mips 0 generation {game.Atlas.Generation} main 0.0 render 0.0 gpu 0.0 present 0.0 gc {Collections}",
            $"raster {p.PerFrame(p.RasterMs):F1} filter {p.PerFrame(p.FilterMs):F1} upload {p.PerFrame(p.UploadMs):F1}",
            $"size {game.Drawing.Times.FilteredSize} pictures {Loads} in {LoadMs:F0}ms mips 0ms",
            $"hitmaps {game.Adapter.HitLoads} in {game.Adapter.HitLoadMs:F0}ms epoch {game.Atlas.Epoch} prepared still going");
        BeginPeriod();
        return line;
    }

    void BeginPeriod()
    {
        period = new() { LoadsBefore = game.Atlas.Loads, LoadMsBefore = game.Atlas.LoadMs };
        (game.Atlas.Uploads, game.Adapter.HitLoads, game.Adapter.HitLoadMs) = (0, 0, 0);
    }

    /// <summary>The distribution of frame times; a new measurement begins.</summary>
    public string BenchLine()
    {
        frameMs.Sort();
        var (p, n, sum) = (period, frameMs.Count, frameMs.Sum());
        var memory = GC.GetGCMemoryInfo();
        string line = Harness.Line(
            $"frames={n} fps={(sum > 0 ? n * 1000 / sum : 0):F1}",
            $"p50={Percentile(0.5):F1} p95={Percentile(0.95):F1} p99={Percentile(0.99):F1} max={Percentile(1):F0} held={longestHeldMs:F0}",
            $"over33={Over(33.5)} over50={Over(50)} over100={Over(100)}",
            $"logic={p.PerFrame(p.LogicMs):F2} logicmax={longestLogicMs:F0} build={p.PerFrame(p.BuildMs):F2} buildmax={longestBuildMs:F0}",
            $"main=0.0 render=0.0 gpu=0.0 gc={Collections} pictures={Loads} loadms={LoadMs:F0}",
            $"uploads={game.Atlas.Uploads} mipruns=0 rasterms={p.RasterMs:F0} epoch={game.Atlas.Epoch}",
            $"heap={HeapMegabytes} allocated={Environment.WorkingSet >> 20} reserved={memory.TotalCommittedBytes >> 20}",
            $"monoheap={memory.HeapSizeBytes >> 20} monoused={HeapMegabytes} warmms={game.Atlas.WarmMs:F0}");
        frameMs.Clear();
        longestLogicMs = longestBuildMs = longestHeldMs = 0;
        BeginPeriod();
        return line;

        double Percentile(double part) => n == 0 ? 0 : frameMs[Math.Min(n - 1, (int)(n * part))];
        int Over(double ms) => frameMs.Count(t => t > ms);
    }
}
