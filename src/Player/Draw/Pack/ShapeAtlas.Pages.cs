namespace Plumiver.Player;

/// <summary>
/// What the renderer rasterised: the content's hash and pixels a unit; letters count their size as below zero,
/// so that the two never meet.
/// </summary>
readonly record struct RasterKey(ulong Content, float Detail);

partial class ShapeAtlas
{
    /// <summary>The first pages are small: many screens need no more, and large ones take time and memory.</summary>
    const int PageSize = 4096, SmallSize = 2048, SmallPages = 2;

    /// <summary>
    /// Room for rasterised drawings and letters, on small pages of their own: those change more often, and must not push
    /// out art.
    /// </summary>
    const int RasterPixels = 3 * PageSize * PageSize;

    /// <summary>
    /// A moving drawing is rasterised anew for every step. After so many builds without use its page serves again, before
    /// another is added.
    /// </summary>
    const int RasterPatience = 8;

    enum PageKind { Art, Raster }

    readonly List<AtlasPage>[] pages = [[], []];
    readonly Dictionary<RasterKey, AtlasRegion> rasters = [];

    int buildDepth, stamp = 1, forced;
    bool stageBuild;

    // art that nobody waits for takes no page that was used a moment ago
    bool gentle;

    /// <summary>Most pages of art.</summary>
    public int PageLimit = 8;
    internal int PageCount => pages[0].Count;

    /// <summary>Counts pages taken away within a build: what the build drew from them so far is wrong.</summary>
    internal int Generation { get; private set; }

    /// <summary>The longest side that a picture on a page may have.</summary>
    internal int LargestPicture => largestPicture != 0 ? largestPicture : largestPicture = AtlasCell.LargestIn(Math.Min(PageSize, gpu.LargestTexture));
    int largestPicture;

    /// <summary>Begins a build. Builds nest; pages used by the outermost one are safe until it ends.</summary>
    internal void EnterBuild(bool ofStage)
    {
        if (buildDepth++ > 0) return;
        stageBuild = ofStage;
        stamp++;
        forced = 0;
    }

    internal void LeaveBuild() => buildDepth--;

    internal bool TryGetRaster(RasterKey key, out AtlasRegion region)
    {
        if (!rasters.TryGetValue(key, out region)) return false;
        region.Page.Touch(stamp);
        return true;
    }

    /// <summary>Keeps what the renderer drew: premultiplied pixels, the top row first.</summary>
    internal bool TryAddRaster(RasterKey key, ReadOnlySpan<byte> pixels, int width, int height, float zoom, out AtlasRegion region)
    {
        using var cell = new AtlasCell(pixels, width, height);
        if (!TryPut(PageKind.Raster, cell, width / zoom, height / zoom, out region)) return false;
        rasters[key] = region;
        return true;
    }

    bool TryPut(ArtPicture picture, out AtlasRegion region)
    {
        int longest = Math.Max(picture.Width, picture.Height);
        if (longest > LargestPicture) picture.Shrink((longest + LargestPicture - 1) / LargestPicture);
        return TryPut(PageKind.Art, picture.Cell, picture.DisplayWidth, picture.DisplayHeight, out region);
    }

    bool TryPut(PageKind kind, AtlasCell cell, float width, float height, out AtlasRegion region)
    {
        foreach (var page in pages[(int)kind])
            if (Put(page, out region)) return true;

        region = default;
        return FreePage(kind, cell) is { } free && Put(free, out region);

        bool Put(AtlasPage page, out AtlasRegion region)
        {
            if (!page.TryPut(cell, width, height, out region)) return false;
            page.Touch(stamp);
            return true;
        }
    }

    // a new page, or the one that was out of use for longest
    AtlasPage? FreePage(PageKind kind, AtlasCell cell)
    {
        var pages = this.pages[(int)kind];
        var large = pages.Where(page => cell.Width <= page.Width && cell.Height <= page.Height);
        if (kind == PageKind.Raster && large.FirstOrDefault(page => !page.Presented && page.Stamp < stamp - RasterPatience) is { } idle)
        {
            Evict(idle);
            return idle;
        }

        bool small = kind == PageKind.Raster || pages.Count < Math.Min(SmallPages, PageLimit - 1);
        int Side(int needed) => Math.Min(small && needed <= SmallSize ? SmallSize : PageSize, gpu.LargestTexture);
        int width = Side(cell.Width), height = Side(cell.Height);
        if (kind == PageKind.Art ? pages.Count < PageLimit : pages.Sum(page => page.Width * page.Height) + width * height <= RasterPixels)
        {
            var page = new AtlasPage(gpu, width, height);
            pages.Add(page);
            return page;
        }

        var oldest = large.MinBy(page => page.Stamp);
        if (oldest == null || gentle && oldest.Stamp >= stamp - 1) return null;
        if (oldest.Stamp == stamp)
        {
            // this build has used them all: it goes on with the least used one, and must start over
            if (forced >= pages.Count) return null;
            forced++;
            Generation++;
            oldest = large.MinBy(page => page.Uses)!;
        }
        Evict(oldest);
        return oldest;
    }

    void Evict(AtlasPage page)
    {
        foreach (var (art, region) in regions)
            if (region.Page == page) regions.Remove(art);
        foreach (var (key, region) in rasters)
            if (region.Page == page) rasters.Remove(key);
        page.Empty();

        // the screen still draws from this page; a build of the stage mends that by itself
        if (page.Presented && !stageBuild) Stage.Dirty = true;
    }

    /// <summary>Remembers which pages the screen shows, now that the stage was built.</summary>
    internal void PinPresented()
    {
        foreach (var page in pages[0]) page.Presented = page.Stamp == stamp;
        foreach (var page in pages[1]) page.Presented = page.Stamp == stamp;
        Catalogue.PinPresented(stamp);
    }

    internal int Stamp => stamp;

    void ClearPages()
    {
        foreach (var page in pages.SelectMany(pages => pages)) page.Dispose();
        pages[0].Clear();
        pages[1].Clear();
        regions.Clear();
        rasters.Clear();
    }

    /// <summary>One line on the pages: for each the number of builds since its last use.</summary>
    public string DescribePages()
    {
        var each = pages[0].Select((page, i) => $" {i}@{stamp - page.Stamp}")
            .Concat(pages[1].Select((page, i) => $" {i}r@{stamp - page.Stamp}"))
            .Concat(Catalogue.Ages(stamp).Select((age, i) => $" {i}c@{age}"));
        return $"stamp {stamp} pages {pages[0].Count}/{PageLimit} regions {regions.Count} artPending {ArtWaiting} artDone {artQueue.Decoded} :"
            + string.Concat(each);
    }
}
