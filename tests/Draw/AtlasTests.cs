/*
 * Checks how pictures get into the atlas and out of it: loaded at once, fetched in the background,
 * shrunk for a catalog, dropped when pages are full, and tried again after a lack of room. The
 * tests share the setup of a DrawnStage whose pack holds arts 1 to 12. Background work is finished
 * by pumping, which Patience.Until repeats until its condition holds.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public sealed class AtlasTests : IDisposable
{
    /// <summary>
    /// The pack ends at 12, so this number has no picture.
    /// </summary>
    const int Missing = 99;

    readonly DrawnStage stage = new((pack, rig) =>
    {
        for (int art = 1; art <= 12; art++)
        {
            // A box of 100 by 10 is drawn from 300 by 30 opaque pixels, three per unit in each
            // direction. The size tests rely on this.
            rig.Art[art] = new(0, 0, 100, 10);
            pack.Add(art, 300, 30, [.. Enumerable.Repeat((byte)255, 300 * 30 * 4)]);
        }
    });

    ShapeAtlas Atlas => stage.Atlas;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Art_is_loaded_once_and_missing_art_is_given_up()
    {
        Atlas.LoadMany([5, 5, Missing]);
        // Art 5 is resident by now, so Loads stays at 1, as it did for the number given twice
        // above.
        Atlas.LoadMany([5]);
        Assert.Equal((1, true, true), (Atlas.Loads, Atlas.IsResident(5), Atlas.HasFailed(Missing)));
        Assert.StartsWith(" pics 1 ", Atlas.TakeFrameDetail());
        Assert.Equal("", Atlas.TakeFrameDetail());
    }

    [Fact]
    public void Art_asked_for_ahead_arrives_in_the_background()
    {
        Atlas.RequestArt([1, 2, 3, Missing]);
        // The missing art must not keep the atlas busy, or this wait would not end.
        Patience.Until(() => !Atlas.ArtBusy, () => Atlas.PumpArt(6));
        Assert.True(Atlas.IsResident(1) && Atlas.IsResident(2) && Atlas.IsResident(3));
    }

    [Fact]
    public void Art_that_arrives_ahead_breaks_no_build_off()
    {
        stage.Root.addChild(new Shape(1));
        stage.Build();
        Atlas.RequestArt([2, 3]);
        // Waits without pumping, so both pictures are ready but not taken in when the build
        // starts. With a budget of 0, spending time on them could break the build off.
        Patience.Until(() => Atlas.DescribePages().Contains("artDone 2", StringComparison.Ordinal));

        stage.Renderer.Build(stage.Stage, budgetMs: 0);
        Assert.Equal((false, 1), (stage.Renderer.BrokenOff, stage.Renderer.Quads));
    }

    [Fact]
    public void A_catalog_holds_small_pictures_in_full_size_places()
    {
        HashSet<int> arts = [1, 2, 3];
        Patience.Until(() => Atlas.Catalog.TryGet(3, out _) && !Atlas.Catalog.Busy, () =>
        {
            Atlas.Catalog.RequestCatalog(arts, longestEdge: 256);
            Atlas.Catalog.PumpCatalog(6);
        });

        Atlas.Catalog.TryGet(1, out var region);
        Assert.Equal((100f, 10f), (region.Width, region.Height));
        // A longest edge of 300 is over the limit of 256, so the picture is halved to 150 pixels.
        // The region still reports the full 100 by 10, so drawing sizes don't change.
        Assert.Equal(150, (region.U1 - region.U0) * region.Page.Width, 0.01);

        // another catalog takes its place at once
        Atlas.Catalog.RequestCatalog([7], longestEdge: 256);
        Assert.False(Atlas.Catalog.TryGet(1, out _));
        Atlas.Catalog.RequestCatalog(arts, longestEdge: 256);
        Assert.True(Atlas.Catalog.TryGet(1, out _));
    }

    [Fact]
    public void Full_pages_make_room_for_what_is_drawn_now()
    {
        var image = new byte[4000 * 3000 * 4];
        var keys = Enumerable.Range(1, 5).Select(i => new RasterKey((ulong)i, 1)).ToArray();

        // three pages hold one of these each
        for (int i = 0; i < 4; i++)
        {
            // Each image gets a build of its own, so the pages of earlier builds may be given up.
            // The fourth image takes the room of the first.
            Atlas.EnterBuild(BuildOf.Stage);
            Assert.True(Atlas.TryAddRaw(keys[i], image, 4000, 3000, 1, out _));
            Atlas.LeaveBuild();
        }
        Assert.Equal([false, true, true, true], keys.Take(4).Select(key => Atlas.TryGetRaw(key, out _)));

        // a build that needs more than there is has to start over
        int generation = Atlas.Generation;
        Assert.True(Atlas.TryAddRaw(keys[4], image, 4000, 3000, 1, out _));
        Assert.Equal(generation + 1, Atlas.Generation);
    }

    [Fact]
    public void A_bitmap_that_lacks_art_raises_an_error()
    {
        Atlas.PageLimit = 0;
        Assert.Throws<AsThrow>(() => new BitmapData(4, 4).draw(new Shape(1)));
    }

    [Fact]
    public void Art_without_room_is_tried_again_later_and_keeps_nobody_busy()
    {
        (Atlas.PageLimit, Atlas.RetryMs) = (0, long.MaxValue);
        stage.Root.addChild(new Shape(1));
        stage.Build();
        Atlas.PageLimit = 1;
        stage.Build();
        Assert.Equal((0, 1), (stage.Renderer.Quads, Atlas.ArtRetries));

        Atlas.RetryMs = 0;
        stage.Build();
        Assert.Equal(1, stage.Renderer.Quads);
    }

    [Fact]
    public void A_picture_shrunk_for_a_coarser_catalog_does_not_end_up_in_a_finer_one()
    {
        var catalog = Atlas.Catalog;
        catalog.RequestCatalog([1], longestEdge: 40);
        // Nothing is pumped here, so the picture shrunk to 40 is decoded and still waiting when
        // the finer catalog is asked for. That one must not take it, and shows all 300 pixels.
        Patience.Until(() => Atlas.CatalogDiagnostics.Contains("decoded=1"), () => { });
        Patience.Until(() => catalog.TryGet(1, out _), () =>
        {
            catalog.RequestCatalog([1], longestEdge: 1024);
            catalog.PumpCatalog(6);
        });

        catalog.TryGet(1, out var region);
        Assert.Equal(300, (region.U1 - region.U0) * region.Page.Width, 0.01);
    }

    [Fact]
    public void Clicks_meet_only_what_is_opaque()
    {
        // The mask is asked in pixels of the picture, and 299,29 is its last one.
        Assert.True(Atlas.MaskOf(1)!.Hit(299, 29));
        Assert.Null(Atlas.MaskOf(Missing));
        Assert.Same(Atlas.MaskOf(1), Atlas.MaskOf(1));
    }
}
