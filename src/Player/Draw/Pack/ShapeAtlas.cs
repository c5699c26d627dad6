using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>
/// The picture pack and the atlas pages that its images are drawn from. Art that a build needs is decoded at once,
/// several images side by side; catalogs and art asked for ahead arrive in the background.
/// </summary>
public sealed partial class ShapeAtlas : IDisposable
{
    /// <summary>Most images decoded before they go to the GPU: a scene of hundreds must not fill the memory.</summary>
    const int Batch = 64, FewestInParallel = 3;

    const float FullDetail = float.PositiveInfinity;

    /// <summary>An image that found no room is tried again after this time.</summary>
    internal long RetryMs = 1000;

    /// <summary>Art that was asked for ahead is still welcome after so many builds.</summary>
    const int WantedForBuilds = 8;

    /// <summary>Builds for which art that was asked for ahead keeps its page although nothing draws it: a fade takes fewer.</summary>
    const int ExpectedForBuilds = 30;

    readonly Gpu gpu;
    readonly PackFile pack;
    readonly Dictionary<int, Resident> regions = [];
    readonly Dictionary<int, HitMask?> masks = [];
    readonly HashSet<int> failed = [];
    readonly Dictionary<int, long> noRoom = [];

    readonly ArtQueue artQueue, urgentQueue;
    volatile Dictionary<int, int> artWanted = [];

    Thread? warming;
    volatile bool readingImages, closing;

    int frameLoads;
    TimeSpan frameRead, frameDecode, frameCopy;

    /// <summary>Opens the pack; any other file is refused.</summary>
    public ShapeAtlas(Gpu gpu, string path)
    {
        this.gpu = gpu;
        pack = new(path);
        PackStamp = $"{pack.Length} {Disk.GetLastWriteTimeUtc(path).Ticks}";
        artQueue = new(pack, "thumb-decode-", art => artWanted.ContainsKey(art));
        urgentQueue = new(pack, "art-decode-", _ => true, urgent: true);
        Catalog = new(this, gpu, pack);
    }

    internal Catalog Catalog { get; }

    /// <summary>Tells this pack from another, or from a later version of itself.</summary>
    internal string PackStamp { get; }

    /// <summary>How often images were brought to a page.</summary>
    public int Loads { get; private set; }

    /// <summary>How often art found no room, and was left for later.</summary>
    public int ArtRetries { get; private set; }

    /// <summary>Time spent on loading art that a build waited for.</summary>
    public double LoadMs { get; private set; }

    /// <summary>How long the background reader took to bring the pack into the system's cache.</summary>
    public double WarmMs { get; private set; }

    /// <param name="detail">Screen pixels a stage unit that it has to be good for.</param>
    public bool IsResident(int art, float detail = FullDetail) => regions.TryGetValue(art, out var resident) && detail <= resident.GoodUpTo;

    /// <summary>There is no such image to show: it is missing, can't be decoded, or found no room a moment ago.</summary>
    public bool HasFailed(int art) => failed.Contains(art) || WaitsForRoom(art);

    /// <summary>The image found no room, and it is too early to try again.</summary>
    internal bool WaitsForRoom(int art) => noRoom.TryGetValue(art, out long since) && Environment.TickCount64 - since < RetryMs;

    /// <summary>Art asked for in the background is still on its way.</summary>
    public bool ArtBusy => artQueue.Pending > 0;

    public int ArtWaiting => artQueue.Pending;

    internal bool TryGetLoaded(int art, out AtlasRegion region, float detail = FullDetail) => TryUse(regions, art, detail, out region);

    /// <summary>Where the image takes clicks; null when there is none.</summary>
    public HitMask? MaskOf(int art)
    {
        if (masks.TryGetValue(art, out var mask)) return mask;
        if (!pack.Has(art)) return null;

        using var image = ArtDecoder.Decode(pack, art, Units(art));
        return masks[art] = image?.Mask;
    }

    static float Units(int art) => Rig.Current is { } rig ? rig.Art[art].XMax - rig.Art[art].XMin : 0;

    static float HeightOf(int art) => Rig.Current is { } rig ? rig.Art[art].YMax - rig.Art[art].YMin : 0;

    /// <summary>Brings art to the pages now, in its full size.</summary>
    public void LoadMany(IEnumerable<int> arts) => LoadMany(arts.Distinct().ToDictionary(art => art, _ => FullDetail));

    /// <param name="details">For each, the screen pixels a stage unit that it is shown with.</param>
    internal void LoadMany(Dictionary<int, float> details)
    {
        long start = Stopwatch.GetTimestamp();
        failed.UnionWith(details.Keys.Where(art => !pack.Has(art)));

        // tall ones first: they fill the shelves of a page best, and no large one is left for a single core at the end
        var missing = details.Keys.Where(art => pack.Has(art) && !IsResident(art, details[art])).OrderByDescending(HeightOf);

        // the workers don't see this game's content, so they are told the widths
        readingImages = true;
        foreach (var batch in missing.Select(art => new Job(art, Units(art), details[art])).Chunk(Batch)) LoadBatch([.. batch]);
        readingImages = false;

        LoadMs += Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>The same, until time is up: what is still being decoded then is there for a later call. True when nothing is left.</summary>
    internal bool LoadUntil(long stopAt, Dictionary<int, float> details)
    {
        long start = Stopwatch.GetTimestamp();

        // the last is decoded first
        foreach (int art in details.Keys.OrderBy(HeightOf)) Ask(urgentQueue, art, details[art]);
        readingImages = true;
        while (urgentQueue.TryTake(out int art, out var image, TimeLeft(stopAt)))
        {
            long ready = Stopwatch.GetTimestamp();
            frameRead += image?.Reading ?? default;
            if (image != null && IsResident(art, image.GoodUpTo)) image.Dispose();
            else Place(art, image, ClaimOfBuild);
            frameCopy += Stopwatch.GetElapsedTime(ready);
            if (Stopwatch.GetTimestamp() >= stopAt) break;
        }
        readingImages = urgentQueue.Pending > 0;

        LoadMs += Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        return urgentQueue.Pending == 0;
    }

    static TimeSpan TimeLeft(long stopAt) => TimeSpan.FromTicks(Math.Max(0, Stopwatch.GetElapsedTime(Stopwatch.GetTimestamp(), stopAt).Ticks));

    readonly record struct Job(int Art, float Units, float Detail);

    void LoadBatch(List<Job> jobs)
    {
        long start = Stopwatch.GetTimestamp();
        var copying = TimeSpan.Zero;

        foreach (var (art, image) in jobs.Count < FewestInParallel ? jobs.Select(Decode) : DecodeAll(jobs))
        {
            long ready = Stopwatch.GetTimestamp();
            frameRead += image?.Reading ?? default;
            Place(art, image, ClaimOfBuild);
            copying += Stopwatch.GetElapsedTime(ready);
        }

        frameCopy += copying;
        frameDecode += Stopwatch.GetElapsedTime(start) - copying;
    }

    // each image goes to its page while others are still being decoded
    IEnumerable<(int Art, ArtImage? Image)> DecodeAll(List<Job> jobs) =>
        Partitioner.Create(jobs, EnumerablePartitionerOptions.NoBuffering).AsParallel()
            .WithDegreeOfParallelism(Math.Max(1, Environment.ProcessorCount - 1))
            .WithMergeOptions(ParallelMergeOptions.NotBuffered)
            .Select(Decode);

    (int Art, ArtImage? Image) Decode(Job job)
    {
        var image = ArtDecoder.Decode(pack, job.Art, job.Units);
        image?.ShrinkFor(job.Detail);
        _ = image?.Cell;
        return (job.Art, image);
    }

    // the image is used up
    bool Place(int art, ArtImage? image, Claim claim)
    {
        if (image == null)
        {
            failed.Add(art);
            return false;
        }

        using (image)
        {
            masks[art] = image.Mask;
            if (!TryPut(image, claim, out var region))
            {
                ArtRetries++;

                // what may not take every page yet can still find room when it is needed, or in the next batch
                if (claim == Claim.Any) noRoom[art] = Environment.TickCount64;
                return false;
            }

            regions[art] = new(region, Stamp, image.GoodUpTo);
            noRoom.Remove(art);
            if (claim == Claim.Idle && !region.Page.Presented) region.Page.Stamp = Stamp + ExpectedForBuilds;
            CountLoad();
            return true;
        }
    }

    /// <summary>Asks a queue for an image, if the pack has it.</summary>
    internal void Ask(ArtQueue queue, int art, float detail = FullDetail)
    {
        if (pack.Has(art)) queue.Ask(art, Units(art), detail);
        else failed.Add(art);
    }

    /// <summary>The image can't be decoded, and never will be.</summary>
    internal void GiveUp(int art) => failed.Add(art);

    internal void CountLoad()
    {
        Loads++;
        frameLoads++;
    }

    /// <summary>Asks for art ahead of need; <see cref="PumpArt"/> places it.</summary>
    /// <param name="detail">Screen pixels a stage unit that it will be shown with.</param>
    public void RequestArt(IEnumerable<int> arts, float detail = FullDetail)
    {
        var wanted = artWanted.Where(w => w.Value >= Stamp - WantedForBuilds).ToDictionary();
        foreach (int art in arts)
        {
            if (IsResident(art, detail) || HasFailed(art)) continue;
            wanted[art] = Stamp;
        }
        artWanted = wanted;   // replaced as a whole, since the workers read it

        // what is asked for last is read first: large images, which whoever needs them would wait for longest
        foreach (int art in wanted.Keys.OrderBy(HeightOf))
            if (!IsResident(art, detail)) Ask(artQueue, art, detail);
    }

    /// <summary>Places art that arrived, until the time is up; true when there was any.</summary>
    public bool PumpArt(double budgetMs)
    {
        long start = Stopwatch.GetTimestamp();
        bool placed = false;
        while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < budgetMs && artQueue.TryTake(out int art, out var image))
        {
            if (image != null && IsResident(art, image.GoodUpTo)) image.Dispose();
            else placed |= Place(art, image, Claim.Idle);
        }
        return placed;
    }

    /// <summary>Reads the whole pack once in the background, so that later reads come from the system's cache.</summary>
    public void WarmDiskCache()
    {
        if (warming != null) return;
        warming = new(Warm) { Name = "pack-reader", IsBackground = true, Priority = ThreadPriority.BelowNormal };
        warming.Start();
    }

    void Warm()
    {
        long start = Stopwatch.GetTimestamp();
        var block = new byte[1 << 20];
        try
        {
            for (long at = 0; at < pack.Length && !closing; at += block.Length)
            {
                pack.Fill(at, block);
                while (readingImages && !closing) Thread.Sleep(4);   // the screen waits for those
            }
            WarmMs = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        catch (IOException)
        {
            // nothing is lost: images are read from the disk when they are needed
        }
    }

    /// <summary>What loading cost since the last call; empty when nothing was loaded. Reading is a part of decoding.</summary>
    public string TakeFrameDetail()
    {
        if (frameLoads == 0) return "";

        string detail = string.Create(CultureInfo.InvariantCulture,
            $" pics {frameLoads} read {frameRead.TotalMilliseconds:F0} " +
            $"decode {frameDecode.TotalMilliseconds:F0} copy {frameCopy.TotalMilliseconds:F0}");
        frameLoads = 0;
        frameRead = frameDecode = frameCopy = default;
        return detail;
    }

    public void Dispose()
    {
        closing = true;
        warming?.Join();
        artQueue.Dispose();
        urgentQueue.Dispose();
        Catalog.Dispose();
        ClearPages();
        pack.Dispose();
    }
}
