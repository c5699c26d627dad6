using System.Diagnostics;
using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>
/// Small versions of the many images that a picker shows at once. They arrive in the background and share a sheet of a few pages.
/// </summary>
sealed class Catalog(ShapeAtlas atlas, Gpu gpu, PackFile pack) : IDisposable
{
    const int MostSheets = 2;

    sealed class Sheet
    {
        public readonly List<AtlasPage> Pages = [];
        public readonly Dictionary<int, AtlasRegion> Regions = [];

        /// <summary>What the page was laid out for.</summary>
        public HashSet<int> Arts = [];
        public int WantedEdge, Edge;

        public bool Presented => Pages.Exists(page => page.Presented);

        /// <summary>The build that used it last.</summary>
        public int Stamp;
    }

    readonly List<Sheet> sheets = [];
    Sheet? active;
    ArtQueue? queue;

    // workers read these two
    volatile HashSet<int> wanted = [];
    volatile int edge = 256;

    /// <summary>Images are still on their way.</summary>
    public bool Busy => queue?.Pending > 0;

    public bool TryGet(int art, out AtlasRegion region)
    {
        region = default;
        if (active == null || !active.Regions.TryGetValue(art, out region)) return false;
        active.Stamp = atlas.Stamp;
        region.Page.Touch(atlas.Stamp);
        return true;
    }

    /// <summary>Whether an image of the object, or below it, is still to come. Cells below it have thumbnails instead.</summary>
    public bool Lacks(DisplayObject o, in Tint tint)
    {
        int art = ArtOf(o);
        if (art != 0 && !TryGet(art, out _) && !atlas.HasFailed(art)) return true;

        if (o is DisplayObjectContainer container)
            foreach (var child in container.Kids)
                if (!child.ThumbCache && StageRenderer.Shows(child, tint, out var shown) && Lacks(child, shown)) return true;
        return false;
    }

    /// <summary>The art picture that an object shows itself, or 0.</summary>
    public static int ArtOf(DisplayObject o) => o switch { Shape shape => shape.ArtId, StaticText text => text.ArtId, _ => 0 };

    /// <summary>Chooses what the catalog on screen shows, and asks for what is missing.</summary>
    /// <param name="longestEdge">The largest side that an image is shown with.</param>
    public void RequestCatalog(HashSet<int> arts, int longestEdge)
    {
        if (!wanted.SetEquals(arts)) wanted = [.. arts];

        active = arts.Count == 0 ? null : SheetFor(arts, longestEdge);
        if (active == null) return;

        edge = active.Edge;
        queue ??= new(pack, "catalog-decode-", art => wanted.Contains(art), () => edge);
        foreach (int art in arts)
            if (!active.Regions.ContainsKey(art) && !atlas.HasFailed(art)) atlas.Ask(queue, art);
    }

    Sheet? SheetFor(HashSet<int> arts, int longestEdge)
    {
        foreach (var known in sheets)
            if (known.WantedEdge >= longestEdge && known.Arts.IsSupersetOf(arts)) return known;

        var sheet = new Sheet();
        if (sheets.Count < MostSheets) sheets.Add(sheet);
        else
        {
            var hidden = sheets.Where(sheet => !sheet.Presented).MinBy(sheet => sheet.Stamp);
            if (hidden == null) return null;
            sheet = hidden;
            atlas.Epoch++;
        }

        int cells = (int)Math.Ceiling(Math.Sqrt(arts.Count));
        sheet.Pages.ForEach(page => page.Empty());
        sheet.Regions.Clear();
        sheet.Arts = [.. arts];
        sheet.WantedEdge = longestEdge;
        int largest = AtlasCell.LargestIn(Math.Min(ShapeAtlas.PageWidth / cells, ShapeAtlas.PageHeight));
        sheet.Edge = Math.Max(1, Math.Min(longestEdge, largest));
        return sheet;
    }

    /// <summary>Places images that arrived, until the time is up; true when there was any.</summary>
    public bool PumpCatalog(double budgetMs)
    {
        if (queue == null) return false;

        long start = Stopwatch.GetTimestamp();
        bool placed = false;
        while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < budgetMs && queue.TryTake(out int art, out var image))
        {
            using (image)
            {
                if (image == null) atlas.GiveUp(art);
                else placed |= Place(image);
            }
        }
        return placed;
    }

    bool Place(ArtImage image)
    {
        if (active == null || !active.Arts.Contains(image.Art) || active.Regions.ContainsKey(image.Art)) return false;

        // it may have been decoded for another page: too small, it would be blurred, and is asked for again
        if (image.Shrunk && 2 * Math.Max(image.Width, image.Height) <= active.Edge) return false;
        image.ShrinkTo(active.Edge);
        AtlasRegion region = default;
        if (!active.Pages.Exists(page => page.TryPut(image.Cell, image.DisplayWidth, image.DisplayHeight, out region)))
        {
            active.Pages.Add(new(gpu, ShapeAtlas.PageWidth, ShapeAtlas.PageHeight));
            active.Pages[^1].TryPut(image.Cell, image.DisplayWidth, image.DisplayHeight, out region);
        }

        active.Regions[image.Art] = region;
        atlas.Uploads++;
        atlas.CountLoad();
        return true;
    }

    public void PinPresented(int stamp)
    {
        foreach (var sheet in sheets)
            foreach (var page in sheet.Pages) page.Presented = page.Stamp == stamp;
    }

    public long Bytes => sheets.Sum(sheet => sheet.Pages.Sum(page => page.Bytes));

    /// <summary>Frees the pages that no build from this one on has used.</summary>
    public void FreeIdle(int stamp)
    {
        foreach (var sheet in sheets.FindAll(sheet => sheet != active && sheet.Stamp < stamp))
        {
            sheets.Remove(sheet);
            sheet.Pages.ForEach(page => page.Dispose());
        }
    }

    public IEnumerable<int> Ages(int stamp) => sheets.Select(sheet => stamp - sheet.Stamp);

    public string Describe() =>
        $"queued={queue?.Pending ?? 0} decoded={queue?.Decoded ?? 0} pages={sheets.Count} " +
        $"epoch={atlas.Epoch} active={sheets.IndexOf(active!)}";

    public void Dispose()
    {
        queue?.Dispose();
        foreach (var sheet in sheets) sheet.Pages.ForEach(page => page.Dispose());
    }
}
