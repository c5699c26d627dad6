using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Plumiver.Player;

/// <summary>
/// What the renderer rasterised: the content's hash and pixels a unit; glyphs count their size as below zero,
/// so that the two never meet.
/// </summary>
readonly record struct RasterKey(ulong Content, float Detail);

/// <summary>What a build makes, which decides what it does when all pages are in use.</summary>
enum BuildOf
{
    /// <summary>The mesh of the stage: it takes away even a page that it has drawn from, and starts over.</summary>
    Stage,

    /// <summary>The mesh of one object: the same. Where the screen shows that page, the stage has to be built anew as well.</summary>
    Object,

    /// <summary>A bitmap, painted in batches: it takes none of its own pages away, but begins the next batch.</summary>
    Bitmap,
}

partial class ShapeAtlas
{
    /// <summary>
    /// Pages that images share are small, so that few unused ones hide among those in use. Art lies on higher ones: on halves, a
    /// screen's runs of polygons would be seven times as many. The others are low, since software OpenGL takes long to clear a new
    /// page. Only large drawings need more.
    /// </summary>
    internal const int PageWidth = 2048, PageHeight = 1024;
    const int ArtPageHeight = 2048, LargestPage = 4096, MaxPages = 32;

    /// <summary>
    /// Room for rasterised drawings and glyphs, on small pages of their own: those change more often, and must not push
    /// out art.
    /// </summary>
    const int RasterPixels = 3 * LargestPage * LargestPage;

    /// <summary>
    /// A moving drawing is rasterised anew for every step. After so many builds without use its page serves again, before
    /// another is added.
    /// </summary>
    const int RasterPatience = 8;

    /// <summary>An image on a page.</summary>
    /// <param name="LastUsed">The build that drew it last.</param>
    /// <param name="GoodUpTo">Screen pixels a stage unit; more need it in a larger size.</param>
    record struct Resident(AtlasRegion Region, int LastUsed, float GoodUpTo);

    readonly List<AtlasPage> artPages = [], rasterPages = [];
    readonly Dictionary<RasterKey, Resident> rawRegions = [];

    /// <summary>Which pages an image may push out when all are in use.</summary>
    enum Claim
    {
        /// <summary>Those that were not used a moment ago either: nobody waits for the image.</summary>
        Idle,

        /// <summary>Those that this build has not drawn from.</summary>
        Unused,

        /// <summary>Every one, although the build may have to start over.</summary>
        Any,
    }

    int buildDepth, forcedThisBuild;

    /// <summary>Most shared pages of art. All art together takes no more memory than so many would.</summary>
    public int PageLimit = MaxPages;
    internal int PageCount => artPages.Count;

    /// <summary>Counts pages taken away within a build: what the build drew from them so far is wrong.</summary>
    internal int Generation { get; private set; }

    /// <summary>Counts all pages that were emptied for other images.</summary>
    internal int Epoch { get; set; }

    /// <summary>Counts all images brought to a page: art, drawings and glyphs.</summary>
    internal int Uploads { get; set; }

    /// <summary>The number of the build that is running, or of the last one.</summary>
    internal int Stamp { get; private set; } = 1;

    /// <summary>The longest side that an image on a page may have.</summary>
    internal int LargestImage => field != 0 ? field : field = AtlasCell.LargestIn(Math.Min(LargestPage, gpu.LargestTexture));

    /// <summary>What the outermost build makes; null between builds.</summary>
    internal BuildOf? Building { get; private set; }

    Claim ClaimOfBuild => Building == BuildOf.Bitmap ? Claim.Unused : Claim.Any;

    /// <summary>Begins a build. Builds nest; pages used by the outermost one are safe until it ends.</summary>
    /// <param name="goesOn">It takes up the last one, which was broken off: what that has made is still needed.</param>
    internal void EnterBuild(BuildOf what, bool goesOn = false)
    {
        if (buildDepth++ > 0) return;
        Building = what;
        if (goesOn) return;
        Stamp++;
        forcedThisBuild = 0;
    }

    internal void LeaveBuild()
    {
        if (--buildDepth == 0) Building = null;
    }

    /// <summary>All that the build has drawn so far is painted, so its pages may serve again.</summary>
    internal void NextBatch() => Stamp++;

    internal bool TryGetRaw(RasterKey key, out AtlasRegion region) => TryUse(rawRegions, key, FullDetail, out region);

    bool TryUse<TKey>(Dictionary<TKey, Resident> residents, TKey key, float detail, out AtlasRegion region) where TKey : notnull
    {
        region = default;
        ref var resident = ref CollectionsMarshal.GetValueRefOrNullRef(residents, key);
        if (Unsafe.IsNullRef(ref resident) || detail > resident.GoodUpTo) return false;

        resident.LastUsed = Stamp;
        region = resident.Region;
        region.Page.Touch(Stamp);
        return true;
    }

    /// <summary>Keeps what the renderer drew: premultiplied pixels, the top row first.</summary>
    internal bool TryAddRaw(RasterKey key, ReadOnlySpan<byte> pixels, int width, int height, float zoom, out AtlasRegion region)
    {
        using var cell = new AtlasCell(pixels, width, height);
        if (!TryShare(rasterPages, cell, width / zoom, height / zoom, out region)
            && !TryPut(FreeRasterPage(cell), cell, width / zoom, height / zoom, out region)) return false;
        rawRegions[key] = new(region, Stamp, FullDetail);
        return true;
    }

    bool TryPut(ArtImage image, Claim claim, out AtlasRegion region)
    {
        int longest = Math.Max(image.Width, image.Height);
        if (longest > LargestImage) image.Shrink((longest + LargestImage - 1) / LargestImage);

        var (width, height) = (image.DisplayWidth, image.DisplayHeight);
        return !image.IsLarge && TryShare(artPages, image.Cell, width, height, out region)
            || TryPut(NewArtPage(image, claim), image.Cell, width, height, out region);
    }

    bool TryShare(List<AtlasPage> pages, AtlasCell cell, float width, float height, out AtlasRegion region)
    {
        region = default;
        foreach (var page in pages)
            if (TryPut(page, cell, width, height, out region)) return true;
        return false;
    }

    bool TryPut(AtlasPage? page, AtlasCell cell, float width, float height, out AtlasRegion region)
    {
        region = default;
        if (page == null || !page.TryPut(cell, width, height, out region)) return false;
        page.Touch(Stamp);
        Uploads++;
        return true;
    }

    /// <summary>An empty page for the image; null when all the memory that art may have is in use.</summary>
    AtlasPage? NewArtPage(ArtImage image, Claim claim)
    {
        var (width, height) = image.IsLarge ? (image.Cell.Width, image.Cell.Height) : (PageWidth, ArtPageHeight);
        FreeUnused(artPages, ArtBudget, needed: 4L * width * height);

        while (PixelsOf(artPages) + width * height > (long)PageLimit * PageWidth * ArtPageHeight)
        {
            if (Victim(artPages, claim) is not { } victim) return null;
            Free(victim);
        }
        artPages.Add(new(gpu, width, height) { HoldsOne = image.IsLarge });
        return artPages[^1];
    }

    /// <summary>Sees to it that one page is empty, while nothing moves that could halt.</summary>
    public void MakeSparePage()
    {
        if (artPages.TrueForAll(page => page.LivePixels + page.DeadPixels > 0)) artPages.Add(new(gpu, PageWidth, ArtPageHeight));
    }

    static long PixelsOf(List<AtlasPage> pages) => pages.Sum(page => (long)page.Width * page.Height);

    /// <summary>An empty page with room for the cell, or null.</summary>
    AtlasPage? FreeRasterPage(AtlasCell cell)
    {
        var largeEnough = rasterPages.FindAll(page => cell.Width <= page.Width && cell.Height <= page.Height);
        var idle = largeEnough.Find(page => !page.Presented && page.Stamp < Stamp - RasterPatience);
        if (idle == null && NewRasterPage(cell) is { } added) return added;

        // small pages must not hold the whole budget against a large drawing
        if (largeEnough.TrueForAll(page => page.Stamp == Stamp))
            while (rasterPages.Where(page => page.Stamp != Stamp).MinBy(page => page.Stamp) is { } unused)
            {
                Free(unused);
                if (NewRasterPage(cell) is { } inItsPlace) return inItsPlace;
            }

        var taken = idle ?? Victim(largeEnough, ClaimOfBuild);
        if (taken != null) Evict(taken);
        return taken;
    }

    AtlasPage? NewRasterPage(AtlasCell cell)
    {
        int width = cell.Width <= PageWidth ? PageWidth : LargestPage;
        int height = cell.Height <= PageHeight ? PageHeight : cell.Height <= PageWidth ? PageWidth : LargestPage;
        if (PixelsOf(rasterPages) + width * height > RasterPixels) return null;

        rasterPages.Add(new(gpu, width, height));
        return rasterPages[^1];
    }

    /// <summary>The page that was out of use for longest.</summary>
    AtlasPage? Victim(List<AtlasPage> pages, Claim claim)
    {
        var oldest = pages.MinBy(page => page.Stamp);
        if (oldest == null || claim == Claim.Idle && oldest.Stamp >= Stamp - 1) return null;
        if (oldest.Stamp != Stamp) return oldest;

        // this build has used them all: it goes on with the least used one, and must start over
        if (claim != Claim.Any || forcedThisBuild >= pages.Count) return null;
        forcedThisBuild++;
        Generation++;
        return pages.MinBy(page => page.Uses);
    }

    void Evict(AtlasPage page)
    {
        foreach (var (art, resident) in regions)
            if (resident.Region.Page == page) regions.Remove(art);
        foreach (var (key, resident) in rawRegions)
            if (resident.Region.Page == page) rawRegions.Remove(key);
        page.Empty();
        Epoch++;

        // the screen still draws from this page; a build of the stage mends that by itself
        if (page.Presented && Building != BuildOf.Stage) Stage.Dirty = true;
    }

    void Free(AtlasPage page)
    {
        Evict(page);
        if (!rasterPages.Remove(page)) artPages.Remove(page);
        page.Dispose();
    }

    /// <summary>Gives up all pages of drawings and glyphs that the screen doesn't show.</summary>
    internal void FreeIdlePages() => rasterPages.FindAll(page => !page.Presented).ForEach(Free);

    /// <summary>Remembers which pages the screen shows, now that the stage was built.</summary>
    internal void PinPresented()
    {
        foreach (var page in artPages) page.Presented = page.Stamp == Stamp;
        foreach (var page in rasterPages) page.Presented = page.Stamp == Stamp;
        Catalog.PinPresented(Stamp);
        presentedStamp = Stamp;
    }

    /// <summary>One line on the catalog: what is on its way, and which of the pages is in use.</summary>
    public string CatalogDiagnostics => Catalog.Describe();

    void ClearPages()
    {
        foreach (var page in artPages.Concat(rasterPages)) page.Dispose();
        artPages.Clear();
        rasterPages.Clear();
        regions.Clear();
        rawRegions.Clear();
    }

    /// <summary>One line on the pages: for each the number of builds since its last use.</summary>
    public string DescribePages()
    {
        var each = artPages.Select((page, i) => $" {i}@{Stamp - page.Stamp}")
            .Concat(rasterPages.Select((page, i) => $" {i}r@{Stamp - page.Stamp}"))
            .Concat(Catalog.Ages(Stamp).Select((age, i) => $" {i}c@{age}"));
        return $"stamp {Stamp} pages {artPages.Count}/{PageLimit} regions {regions.Count} " +
            $"artPending {ArtWaiting} artDone {artQueue.Decoded} retries {ArtRetries} :{string.Concat(each)}";
    }
}
