/*
 * Checks how ShapeAtlas spends memory on art: at what detail images are loaded, when they are
 * dropped, and how thinly used pages are packed together. The stage field offers six large and
 * forty-eight small single-coloured pictures. Show replaces what is on the stage, draws it and
 * checks the top colour and the number of quads; the tests then read Bytes, Loads, PageCount and
 * IsResident from the atlas. ArtBudget is set only after the pictures that serve as its measure
 * have been loaded.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>Art takes memory for what the screen shows, not for all that it has ever shown.</summary>
public sealed class BudgetTests : IDisposable
{
    // the first are large, and get pages of their own; sixteen of the others fill a shared page
    const int LastLarge = 6, LastSmall = LastLarge + 48, Large = 1200, Small = 480;
    /// <summary>
    /// This comes to 22,369,621 bytes: 2048 × 2048 pixels of four bytes, and a third more, which is
    /// what a chain of copies halved on both sides adds up to.
    /// </summary>
    const long SharedPage = 2048 * 2048 * 4 * 4 / 3;

    readonly DrawnStage stage = new((pack, rig) =>
    {
        for (int art = 1; art <= LastSmall; art++)
        {
            int side = art <= LastLarge ? Large : Small;
            var pixels = new byte[side * side * 4];
            // The number of the art goes into bits 16 to 23 of the packed word, but Show finds it
            // in the lowest byte of an ARGB pixel, as the two layouts have red and blue exchanged.
            // Art 5 is written as FF050000 and read as FF000005.
            PixelWords.Of(pixels.AsSpan()).Fill(0xFF000000 | (uint)art << 16);
            rig.Art[art] = new(0, 0, side / PackWriter.Zoom, side / PackWriter.Zoom);
            pack.Add(art, side, side, pixels);
        }
    });

    ShapeAtlas Atlas => stage.Atlas;

    public void Dispose() => stage.Dispose();

    /// <summary>Shows these alone, and checks that the last lies on top.</summary>
    void Show(params int[] arts)
    {
        // the small ones are enlarged, or they would be halved
        stage.Root.removeChildren();
        foreach (int art in arts) stage.Root.addChild(new Shape(art) { scaleX = art > LastLarge ? 2 : 1 });
        Assert.Equal(0xFF000000 | (uint)arts[^1], stage.Shot().getPixel32(50, 50));
        Assert.Equal(arts.Length, stage.Renderer.Quads);
    }

    [Fact]
    public void Art_is_kept_at_half_its_size_until_the_screen_or_an_export_needs_more()
    {
        Show(1, 2);
        Assert.Equal((true, false), (Atlas.IsResident(1, detail: 1), Atlas.IsResident(1, detail: 2)));

        // Only art 1 is drawn at three times its size, so art 2 must stay at half detail until the
        // zoomed shot asks for more of it.
        new BitmapData(9, 9).draw(stage.Root.getChildAt(0), new Matrix(3, 0, 0, 3));
        Assert.Equal((true, false), (Atlas.IsResident(1), Atlas.IsResident(2)));
        stage.Shot(zoom: 2);
        Assert.True(Atlas.IsResident(2));
    }

    [Fact]
    public void Halving_an_odd_side_moves_nothing()
    {
        // black, with a white block near the far corner
        const int Side = 601, From = 540, To = 580;
        // Building this stage makes it the platform of the World and sets Rig.Current, so the
        // bitmaps below are drawn from its atlas and not from that of the field.
        using var odd = new DrawnStage((pack, rig) =>
        {
            var pixels = new byte[Side * Side * 4];
            var words = PixelWords.Of(pixels.AsSpan());
            words.Fill(0xFF000000);
            for (int y = From; y < To; y++) words[(y * Side + From)..(y * Side + To)].Fill(0xFFFFFFFF);
            rig.Art[1] = new(0, 0, Side / (float)PackWriter.Zoom, Side / (float)PackWriter.Zoom);
            pack.Add(1, Side, Side, pixels);
        });
        // The half-size picture has to be drawn before LoadMany brings in the full one, or there
        // would be nothing to compare.
        uint[] half = Drawn();
        Assert.False(odd.Atlas.IsResident(1));

        odd.Atlas.LoadMany([1]);
        Assert.All(half.Zip(Drawn()), pair => Assert.InRange((byte)pair.First - (byte)pair.Second, -2, 2));

        uint[] Drawn()
        {
            var bitmap = new BitmapData(140, 140);
            // One picture pixel becomes a quarter of a bitmap pixel: the white block starts at 540
            // / 4 = 135, inside the 140 drawn, where a shift would show at its edge.
            double quarter = PackWriter.Zoom / 4.0;
            bitmap.draw(new Shape(1), new Matrix(quarter, 0, 0, quarter));
            return bitmap.Px;
        }
    }

    [Fact]
    public void The_budget_drops_old_art_but_denies_a_screen_nothing()
    {
        Show(1);
        long one = Atlas.Bytes;
        Atlas.ArtBudget = 3 * one;
        for (int art = 2; art <= LastLarge; art++) Show(art);
        Assert.InRange(Atlas.Bytes, one, 4 * one);

        // All six are needed at once, twice the budget of three, and none may be missing.
        Show([.. Enumerable.Range(1, LastLarge)]);
        Assert.Equal(LastLarge * one, Atlas.Bytes);
    }

    [Fact]
    public void A_build_in_pieces_keeps_what_it_has_made_even_above_the_budget()
    {
        Atlas.ArtBudget = 0;
        for (int art = LastLarge + 1; art <= LastSmall; art++) stage.Root.addChild(new Shape(art) { scaleX = 2 });

        // its images are being decoded meanwhile, so it breaks off at first
        stage.Renderer.Build(stage.Stage, budgetMs: 0);
        Assert.True(stage.Renderer.BrokenOff);
        Patience.Until(() => !stage.Renderer.BrokenOff, () => stage.Renderer.Build(stage.Stage, budgetMs: 0));
        // One load for each of the 48 images proves that none was dropped and fetched again
        // between the broken-off builds, though the budget is zero.
        Assert.Equal((LastSmall - LastLarge, LastSmall - LastLarge), (Atlas.Loads, stage.Renderer.Quads));
    }

    [Fact]
    public void Art_asked_for_ahead_waits_for_its_screen_even_above_the_budget()
    {
        Show(1);
        Atlas.ArtBudget = Atlas.Bytes;
        Atlas.RequestArt([2, 3]);
        Patience.Until(() => Atlas.DescribePages().Contains("artDone 2", StringComparison.Ordinal));
        // Arts 2 and 3 are not on the stage during these builds, and art 1 alone uses up the
        // budget, so nothing but the request keeps them.
        for (int build = 0; build < 10; build++) stage.Build();
        Assert.True(Atlas.IsResident(2) && Atlas.IsResident(3));
    }

    [Fact]
    public void Pages_that_one_image_each_holds_on_to_are_packed_anew()
    {
        Atlas.ArtBudget = SharedPage;
        int[] all = [.. Enumerable.Range(LastLarge + 1, LastSmall - LastLarge)];
        Show(all);
        Assert.Equal(3, Atlas.PageCount);

        // Places 0, 20 and 40 of a list packed sixteen to a page fall on three different pages.
        // Each page is then held by one image, and together they exceed the budget of one page.
        int[] few = [all[0], all[20], all[40]];
        for (int build = 0; build < 200; build++) Show(few);
        Assert.Equal(1, Atlas.PageCount);

        // Once packed, the page must be left in peace: further builds may not load anything again.
        int loads = Atlas.Loads;
        for (int build = 0; build < 40; build++) Show(few);
        Assert.Equal(loads, Atlas.Loads);
    }
}
