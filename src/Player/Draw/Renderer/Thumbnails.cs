using System.Diagnostics;
using System.Runtime.InteropServices;
using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>
/// Pickers show grids of small images. Each cell is drawn once from the catalog's images and kept, in memory and
/// on the disk. Until all cells are ready the old frame stays on the screen, so that a grid appears as a whole.
/// </summary>
public sealed class Thumbnails : IDisposable
{
    const int LargestSide = 1024, Margin = 2;

    /// <summary>Images of a catalog are as small as its cells allow.</summary>
    const int SmallEdge = 256, LargeEdge = 1024;

    readonly record struct ThumbCell(DisplayObject Node, ulong Key, float Scale);

    sealed class Thumb
    {
        /// <summary>Null for an object without a size.</summary>
        public Texture? Texture;
        public Mat Place;
        public int LastUsed;
        public long Bytes => Texture == null ? 0 : Texture.Width * Texture.Height * 4L;
    }

    readonly Offscreen offscreen;
    readonly ThumbnailFiles files;
    readonly Dictionary<ulong, Thumb> known = [];
    readonly List<ThumbCell> cells = [];
    readonly Dictionary<DisplayObject, ThumbCell> cellOf = [];
    readonly HashSet<ulong> requested = [];

    // images of the catalog: those drawn as they are, and those that only thumbnails need
    readonly HashSet<int> looseArt = [], cellArt = [];

    readonly Queue<(ulong Key, Thumb Thumb)> unsaved = [];
    (ulong Key, PendingPixels Pixels)? saving;
    HashSet<ulong> presented = [];
    bool previewPending;
    long waitingSince = -1;

    /// <summary>How much is made in one frame.</summary>
    public int ThumbsPerFrame = 6;
    public double ThumbBudgetMs = 8;

    /// <summary>After this time a grid appears with what is there.</summary>
    public long LongestWaitMs = 1000;

    /// <summary>What is kept in memory.</summary>
    public int ThumbCapacity = 500;
    public long ThumbByteLimit = 16 << 20;

    internal Thumbnails(Offscreen offscreen, string? storage)
    {
        this.offscreen = offscreen;
        files = new(storage, offscreen.Atlas.PackStamp);
    }

    /// <summary>A phone shows fewer frames, so it makes more in each.</summary>
    public void FitToMobile() => (ThumbsPerFrame, ThumbBudgetMs) = (25, 30);

    public int ThumbCount => known.Count;
    public long ThumbBytes { get; private set; }

    /// <summary>How often thumbnails were shown, drawn, read from the disk, and not ready.</summary>
    public int ThumbHits { get; private set; }
    public int ThumbMade { get; private set; }
    public int ThumbDisk { get; private set; }
    public int ThumbWaiting { get; private set; }

    /// <summary>The catalog of the last build: its cells and images, and how many of each are missing.</summary>
    public int CatalogThumbCells => cells.Count;
    public int CatalogThumbMissing { get; private set; }
    public int CatalogRequested => looseArt.Count;
    public int CatalogMissing { get; private set; }

    /// <summary>Looks for cells, and brings what they lack nearer; false while the old frame should stay.</summary>
    /// <param name="complete">Nothing is missing; after a long wait the frame is built all the same.</param>
    internal bool PrepareCatalog(DisplayObject top, float pixelsPerUnit, out bool complete)
    {
        cells.Clear();
        cellOf.Clear();
        requested.Clear();
        looseArt.Clear();
        cellArt.Clear();
        previewPending = false;
        Survey(top, Mat.Identity, Tint.Identity, pixelsPerUnit, deferred: false, inCell: top.ThumbCache);

        files.Want(requested);
        RequestImages();
        MakeMissing();
        PumpThumbSaves();

        complete = CatalogMissing == 0 && CatalogThumbMissing == 0 && !previewPending;
        if (complete)
        {
            waitingSince = -1;
            return true;
        }
        if (waitingSince < 0) waitingSince = Environment.TickCount64;
        return Environment.TickCount64 - waitingSince > LongestWaitMs;
    }

    void Survey(DisplayObject o, in Mat world, in Tint tint, float pixelsPerUnit, bool deferred, bool inCell)
    {
        previewPending |= o.PreviewPending;
        deferred |= o.DeferArt;
        if (o.ThumbCache && !inCell)
        {
            inCell = true;
            AddCell(o, ThumbScaleOf(world, pixelsPerUnit));
        }

        int art = deferred ? Catalog.ArtOf(o) : 0;
        if (art != 0) (inCell ? cellArt : looseArt).Add(art);

        if (o is not DisplayObjectContainer container) return;
        foreach (var child in container.Kids)
            if (StageRenderer.Shows(child, tint, out var shown))
                Survey(child, Mat.Mul(world, child.LocalMat), shown, pixelsPerUnit, deferred, inCell);
    }

    void AddCell(DisplayObject o, float scale)
    {
        // the scale is a multiple of a quarter, and part of the key
        var cell = new ThumbCell(o, offscreen.Hasher.Of(o) * 31 + (ulong)(scale * 4), scale);
        cells.Add(cell);
        cellOf[o] = cell;
        requested.Add(cell.Key);
    }

    /// <summary>Quarter steps of the scale on the screen, so that small changes share a thumbnail.</summary>
    internal static float ThumbScaleOf(in Mat world, float pixelsPerUnit) =>
        Math.Clamp(MathF.Ceiling(StageRenderer.ScaleOf(world) * pixelsPerUnit * 4) / 4, 0.25f, 6);

    void RequestImages()
    {
        // what lies ready needs no images; the set must not shrink cell by cell, or their page would be laid out anew each time
        bool allKept = true;
        int edge = SmallEdge;
        foreach (var cell in cells)
        {
            if (known.ContainsKey(cell.Key) || files.Has(cell.Key)) continue;
            allKept = false;
            var bounds = cell.Node.LocalBounds();
            if (Math.Max(bounds.width, bounds.height) * cell.Scale > LargeEdge / 2) edge = LargeEdge;
        }
        if (!allKept) looseArt.UnionWith(cellArt);

        var catalog = offscreen.Atlas.Catalog;
        catalog.RequestCatalog(looseArt, edge);
        catalog.PumpCatalog(StageRenderer.DeferBudgetMs);
        CatalogMissing = 0;
        foreach (int art in looseArt)
            if (!catalog.TryGet(art, out _) && !offscreen.Atlas.HasFailed(art)) CatalogMissing++;
    }

    void MakeMissing()
    {
        long start = Stopwatch.GetTimestamp();
        int made = 0;
        CatalogThumbMissing = 0;
        foreach (var cell in cells)
        {
            bool mayMake = made < ThumbsPerFrame && (made == 0 || Stopwatch.GetElapsedTime(start).TotalMilliseconds < ThumbBudgetMs);
            if (known.TryGetValue(cell.Key, out var thumbnail)) thumbnail.LastUsed = offscreen.Atlas.Stamp;
            else if (mayMake && ProduceThumb(cell)) made++;
            else
            {
                CatalogThumbMissing++;
                ThumbWaiting++;
            }
        }
        TrimThumbs();
    }

    bool ProduceThumb(in ThumbCell cell)
    {
        var bounds = cell.Node.LocalBounds();
        double longest = Math.Max(bounds.width, bounds.height);
        if (!(bounds.width > 0 && bounds.height > 0))
        {
            MakeThumb(cell.Key, null, Mat.Identity);
            return true;
        }

        float scale = (float)Math.Min(cell.Scale, LargestSide / longest);
        Mat place = new(1 / scale, 0, 0, 1 / scale, (float)bounds.x - Margin / scale, (float)bounds.y - Margin / scale);
        if (files.Has(cell.Key))
        {
            if (files.TryTake(cell.Key) is not { } file) return false;
            MakeThumb(cell.Key, new(offscreen.Gpu, "Thumbnail", file.Width, file.Height, file.Pixels), place);
            ThumbDisk++;
            return true;
        }

        if (offscreen.Atlas.Catalog.Lacks(cell.Node, Tint.Identity)) return false;

        int width = (int)Math.Ceiling(scale * bounds.width) + 2 * Margin;
        int height = (int)Math.Ceiling(scale * bounds.height) + 2 * Margin;
        var texture = offscreen.DrawToTexture(cell.Node, width, height, place.Inverse(), fromCatalog: true, out var gaps);
        if (gaps != Gaps.None)
        {
            texture.Dispose();
            return false;
        }
        var thumbnail = MakeThumb(cell.Key, texture, place);
        if (files.HasRoom) unsaved.Enqueue((cell.Key, thumbnail));
        ThumbMade++;
        return true;
    }

    Thumb MakeThumb(ulong key, Texture? texture, in Mat place)
    {
        var thumbnail = known[key] = new() { Texture = texture, Place = place, LastUsed = offscreen.Atlas.Stamp };
        ThumbBytes += thumbnail.Bytes;
        return thumbnail;
    }

    internal void DrawThumb(DisplayObject o, in Mat world, in Tint tint, Painter painter)
    {
        if (!cellOf.TryGetValue(o, out var cell) || !known.TryGetValue(cell.Key, out var thumbnail)) return;

        ThumbHits++;
        o.ThumbShown = (long)cell.Key;
        if (thumbnail.Texture is { } texture) painter.Quad(texture, Mat.Mul(world, thumbnail.Place), tint);
    }

    /// <summary>What was asked for is on the screen now.</summary>
    internal void Presented()
    {
        if (!presented.SetEquals(requested)) presented = [.. requested];
    }

    // the longest unused go first; what the screen shows stays
    void TrimThumbs()
    {
        if (known.Count <= ThumbCapacity && ThumbBytes <= ThumbByteLimit) return;
        foreach (var (key, thumbnail) in known.OrderBy(entry => entry.Value.LastUsed).ToList())
        {
            if (known.Count <= ThumbCapacity * 3 / 4 && ThumbBytes <= ThumbByteLimit * 3 / 4) break;
            if (requested.Contains(key) || presented.Contains(key)) continue;

            ThumbBytes -= thumbnail.Bytes;
            thumbnail.Texture?.Dispose();
            known.Remove(key);
        }
    }

    // one at a time, since reading back slows the frame
    void PumpThumbSaves()
    {
        if (saving is { Pixels.Ready: true } done)
        {
            var pixels = new uint[done.Pixels.Width * done.Pixels.Height];
            done.Pixels.Take(MemoryMarshal.AsBytes(pixels.AsSpan()));
            files.Write(done.Key, done.Pixels.Width, done.Pixels.Height, pixels);
            done.Pixels.Dispose();
            saving = null;
        }
        if (saving != null || !files.HasRoom || files.Busy) return;

        while (unsaved.TryDequeue(out var next))
        {
            if (next.Thumb.Texture is not { } texture || known.GetValueOrDefault(next.Key) != next.Thumb) continue;
            saving = (next.Key, offscreen.Gpu.ReadLater(texture));
            break;
        }
    }

    /// <summary>Lets go of all, also of those that were still to be kept on the disk.</summary>
    internal void Forget()
    {
        saving?.Pixels.Dispose();
        saving = null;
        foreach (var thumbnail in known.Values) thumbnail.Texture?.Dispose();
        known.Clear();
        ThumbBytes = 0;
    }

    public void Dispose() => Forget();
}
