namespace Plumiver.Player;

/// <summary>
/// How long pages live. The budgets are soft: a screen gets all that it needs, and what it doesn't show goes first.
/// </summary>
partial class ShapeAtlas
{
    /// <summary>Bytes of art pages, and of pages for drawings and glyphs, above which unused ones are freed.</summary>
    internal long ArtBudget = 64 << 20, RasterBudget = 32 << 20;

    /// <summary>An image that so many builds did not draw no longer holds its page: the longest animations come round in this time.</summary>
    const int DeadAfterBuilds = 120;

    /// <summary>Pages are looked through only now and then, since that visits every image.</summary>
    const int RepackEvery = 4;

    int lastRepack;

    /// <summary>The build that the screen shows.</summary>
    int presentedStamp;

    /// <summary>What was last drawn before this build has lain unused for a whole round of <see cref="FreeIdle"/>.</summary>
    int idleBefore;

    /// <summary>Memory that all pages take.</summary>
    internal long Bytes => BytesOf(artPages) + BytesOf(rasterPages) + Catalog.Bytes;

    static long BytesOf(List<AtlasPage> pages)
    {
        long bytes = 0;
        foreach (var page in pages) bytes += page.Bytes;
        return bytes;
    }

    /// <summary>Frees the pages that were unused for longest, until so many bytes more fit the budget.</summary>
    void FreeUnused(List<AtlasPage> pages, long budget, long needed = 0)
    {
        while (BytesOf(pages) + needed > budget && OldestUnused(pages) is { } page) Free(page);
    }

    AtlasPage? OldestUnused(List<AtlasPage> pages)
    {
        AtlasPage? oldest = null;
        foreach (var page in pages)
            if (!page.Presented && page.KeptUntil < Stamp && page.Stamp < (oldest?.Stamp ?? Stamp)) oldest = page;
        return oldest;
    }

    /// <summary>Another build will soon need what this one has drawn from, although the screen doesn't show it.</summary>
    internal void KeepForLater()
    {
        foreach (var page in artPages.Concat(rasterPages))
            if (page.Stamp == Stamp) page.KeptUntil = Stamp + ExpectedForBuilds;
    }

    /// <summary>Before the stage is walked, which brings back whatever it still needs of a page that goes here.</summary>
    internal void KeepBudgets()
    {
        FreeUnused(artPages, ArtBudget);
        FreeUnused(rasterPages, RasterBudget);
        if (Stamp - lastRepack < RepackEvery) return;

        lastRepack = Stamp;
        int deadBefore = Math.Max(Stamp - DeadAfterBuilds, idleBefore);
        if (BytesOf(artPages) > ArtBudget) Repack(artPages, regions, deadBefore);
        if (BytesOf(rasterPages) > RasterBudget) Repack(rasterPages, rawRegions, deadBefore);
    }

    /// <summary>A single image in use holds a whole page. This frees the one with the most dead images, if they are most of it.</summary>
    void Repack<TKey>(List<AtlasPage> pages, Dictionary<TKey, Resident> residents, int deadBefore) where TKey : notnull
    {
        foreach (var page in pages) page.LivePixels = 0;
        foreach (var (region, lastUsed, _) in residents.Values)
            if (lastUsed >= Math.Min(deadBefore, presentedStamp)) region.Page.LivePixels += region.Pixels;

        AtlasPage? worst = null;
        foreach (var page in pages)
            if (page.KeptUntil < Stamp && page.DeadPixels > Math.Max(page.LivePixels, worst?.DeadPixels ?? page.Width * page.Height / 8)) worst = page;
        if (worst != null) Free(worst);
    }

    /// <summary>
    /// Frees what was neither drawn since the last call nor is on the screen, and answers the first build whose images stay.
    /// Art within its budget stays too, since it is slow to come back.
    /// </summary>
    internal int FreeIdle(int since)
    {
        idleBefore = Math.Min(since, presentedStamp);
        rasterPages.FindAll(page => page.Stamp < idleBefore).ForEach(Free);
        artPages.FindAll(page => page.Stamp < idleBefore && page.HoldsOne).ForEach(Free);
        FreeUnused(artPages, ArtBudget);
        Catalog.FreeIdle(idleBefore);
        return idleBefore;
    }
}
