using System.Buffers;
using System.Diagnostics;
using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>
/// Pickers show grids of small pictures. Each cell is drawn once from the catalogue's pictures and kept, in memory and
/// on the disk. Until all cells are ready the old picture stays on the screen, so that a grid appears as a whole.
/// </summary>
public sealed class Thumbnails : IDisposable
{
    const int LargestSide = 1024, Margin = 2;

    /// <summary>Pictures of a catalogue are as small as its cells allow.</summary>
    const int SmallEdge = 256, LargeEdge = 1024;

    readonly record struct Cell(DisplayObject Node, ulong Key, float Scale);

    sealed class Thumbnail
    {
        /// <summary>Null for an object without a size.</summary>
        public Texture? Texture;
        public Mat Place;
        public int LastUsed;
        public long Bytes => Texture == null ? 0 : Texture.Width * Texture.Height * 4L;
    }

    readonly Offscreen offscreen;
    readonly ThumbnailFiles files;
    readonly Dictionary<ulong, Thumbnail> known = [];
    readonly List<Cell> cells = [];
    readonly Dictionary<DisplayObject, Cell> cellOf = [];
    readonly HashSet<ulong> requested = [];
    readonly HashSet<int> looseArt = [], cellArt = [];
    readonly Queue<(ulong Key, Thumbnail Thumbnail)> unsaved = [];
    (ulong Key, PendingPixels Pixels)? saving;
    HashSet<ulong> presented = [];
    bool previewPending;
    long waitingSince = -1;

    /// <summary>How much is made in one frame; slower devices show fewer frames and make more in each.</summary>
    public int PerFrame = 6;
    public double BudgetMs = 8;

    /// <summary>After this time a grid appears with what is there.</summary>
    public long LongestWaitMs = 1000;

    /// <summary>What is kept in memory.</summary>
    public int Capacity = 500;
    public long ByteLimit = 64 << 20;

    internal Thumbnails(Offscreen offscreen, string? storage)
    {
        this.offscreen = offscreen;
        files = new(storage, offscreen.Atlas.PackStamp);
    }

    public int Count => known.Count;
    public long Bytes { get; private set; }

    /// <summary>How often thumbnails were shown, drawn, read from the disk, and not ready.</summary>
    public int Hits { get; private set; }
    public int Made { get; private set; }
    public int FromDisk { get; private set; }
    public int Waits { get; private set; }

    /// <summary>The catalogue of the last build: its cells and pictures, and how many of each are missing.</summary>
    public int Cells => cells.Count;
    public int CellsMissing { get; private set; }
    public int Pictures => looseArt.Count + cellArt.Count;
    public int PicturesMissing { get; private set; }

    /// <summary>Looks for cells, and brings what they lack nearer; false while the old picture should stay.</summary>
    internal bool Prepare(DisplayObject top, float pixelsPerUnit, double pumpMs, out bool complete)
    {
        cells.Clear();
        cellOf.Clear();
        requested.Clear();
        looseArt.Clear();
        cellArt.Clear();
        previewPending = false;
        Survey(top, Mat.Identity, Tint.Identity, pixelsPerUnit, deferred: false, inCell: top.ThumbCache);

        files.Want(requested);
        RequestPictures(pumpMs);
        MakeMissing();
        SaveOne();

        complete = PicturesMissing == 0 && CellsMissing == 0 && !previewPending;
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
            AddCell(o, ScaleOf(world, pixelsPerUnit));
        }

        int art = deferred ? Catalogue.ArtOf(o) : 0;
        if (art != 0) (inCell ? cellArt : looseArt).Add(art);

        if (o is not DisplayObjectContainer container) return;
        foreach (var child in container.Kids)
            if (StageRenderer.Shows(child, tint, out var shown))
                Survey(child, Mat.Mul(world, child.LocalMat), shown, pixelsPerUnit, deferred, inCell);
    }

    void AddCell(DisplayObject o, float scale)
    {
        // the scale is a multiple of a quarter, and part of the key
        var cell = new Cell(o, offscreen.Hasher.Of(o) * 31 + (ulong)(scale * 4), scale);
        cells.Add(cell);
        cellOf[o] = cell;
        requested.Add(cell.Key);
    }

    /// <summary>Quarter steps of the scale on the screen, so that small changes share a thumbnail.</summary>
    internal static float ScaleOf(in Mat world, float pixelsPerUnit) =>
        Math.Clamp(MathF.Ceiling(MathF.Sqrt(world.a * world.a + world.b * world.b) * pixelsPerUnit * 4) / 4, 0.25f, 6);

    void RequestPictures(double pumpMs)
    {
        // what lies ready needs no pictures; the set must not shrink cell by cell, or their page would be laid out anew each time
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

        var catalogue = offscreen.Atlas.Catalogue;
        catalogue.Request(looseArt, edge);
        catalogue.Pump(pumpMs);
        PicturesMissing = 0;
        foreach (int art in looseArt)
            if (!catalogue.TryGet(art, out _) && !offscreen.Atlas.HasFailed(art)) PicturesMissing++;
    }

    void MakeMissing()
    {
        long start = Stopwatch.GetTimestamp();
        int made = 0;
        CellsMissing = 0;
        foreach (var cell in cells)
        {
            if (known.TryGetValue(cell.Key, out var thumbnail)) thumbnail.LastUsed = offscreen.Atlas.Stamp;
            else if (made < PerFrame && Stopwatch.GetElapsedTime(start).TotalMilliseconds < BudgetMs && TryMake(cell)) made++;
            else
            {
                CellsMissing++;
                Waits++;
            }
        }
        if (made > 0) Trim();
    }

    bool TryMake(in Cell cell)
    {
        var bounds = cell.Node.LocalBounds();
        double longest = Math.Max(bounds.width, bounds.height);
        if (!(bounds.width > 0 && bounds.height > 0))
        {
            Keep(cell.Key, null, Mat.Identity);
            return true;
        }

        float scale = (float)Math.Min(cell.Scale, LargestSide / longest);
        Mat place = new(1 / scale, 0, 0, 1 / scale, (float)bounds.x - Margin / scale, (float)bounds.y - Margin / scale);
        if (files.Has(cell.Key))
        {
            if (files.TryTake(cell.Key) is not { } file) return false;
            Keep(cell.Key, new(offscreen.Gpu, "Thumbnail", file.Width, file.Height, file.Pixels), place);
            FromDisk++;
            return true;
        }

        if (offscreen.Atlas.Catalogue.Lacks(cell.Node, Tint.Identity)) return false;

        int width = (int)Math.Ceiling(scale * bounds.width) + 2 * Margin, height = (int)Math.Ceiling(scale * bounds.height) + 2 * Margin;
        var picture = offscreen.DrawToTexture(cell.Node, width, height, place.Inverse(), fromCatalogue: true, out bool complete);
        if (!complete)
        {
            picture.Dispose();
            return false;
        }
        unsaved.Enqueue((cell.Key, Keep(cell.Key, picture, place)));
        Made++;
        return true;
    }

    Thumbnail Keep(ulong key, Texture? picture, in Mat place)
    {
        var thumbnail = known[key] = new() { Texture = picture, Place = place, LastUsed = offscreen.Atlas.Stamp };
        Bytes += thumbnail.Bytes;
        return thumbnail;
    }

    internal void Draw(DisplayObject o, in Mat world, in Tint tint, Painter painter)
    {
        if (!cellOf.TryGetValue(o, out var cell) || !known.TryGetValue(cell.Key, out var thumbnail)) return;

        Hits++;
        o.ThumbShown = (long)cell.Key;
        if (thumbnail.Texture is { } picture)
            painter.Quad(new(picture), 0, 0, picture.Width, picture.Height, 0, 0, 1, 1, Mat.Mul(world, thumbnail.Place), tint);
    }

    /// <summary>What was asked for is on the screen now.</summary>
    internal void Presented()
    {
        if (!presented.SetEquals(requested)) presented = [.. requested];
    }

    // the longest unused go first; what the screen shows stays
    void Trim()
    {
        if (known.Count <= Capacity && Bytes <= ByteLimit) return;
        foreach (var (key, thumbnail) in known.OrderBy(entry => entry.Value.LastUsed).ToList())
        {
            if (known.Count <= Capacity * 3 / 4 && Bytes <= ByteLimit * 3 / 4) break;
            if (requested.Contains(key) || presented.Contains(key)) continue;

            Bytes -= thumbnail.Bytes;
            thumbnail.Texture?.Dispose();
            known.Remove(key);
        }
    }

    // one at a time, since reading back slows the frame
    void SaveOne()
    {
        if (saving is { Pixels.Ready: true } done)
        {
            int length = done.Pixels.Width * done.Pixels.Height * 4;
            var pixels = ArrayPool<byte>.Shared.Rent(length);
            done.Pixels.Take(pixels.AsSpan(0, length));
            files.Write(done.Key, done.Pixels.Width, done.Pixels.Height, pixels);
            done.Pixels.Dispose();
            saving = null;
        }
        if (saving != null || !files.TakesMore) return;

        while (unsaved.TryDequeue(out var next))
        {
            if (next.Thumbnail.Texture is not { } picture || known.GetValueOrDefault(next.Key) != next.Thumbnail) continue;
            saving = (next.Key, offscreen.Gpu.ReadLater(picture));
            break;
        }
    }

    public void Dispose()
    {
        saving?.Pixels.Dispose();
        foreach (var thumbnail in known.Values) thumbnail.Texture?.Dispose();
        known.Clear();
    }
}
