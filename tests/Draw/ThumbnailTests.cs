using Plumiver.Player;

namespace Plumiver.Tests;

public sealed class ThumbnailTests : IDisposable
{
    readonly DrawnStage stage = new((pack, rig) =>
    {
        for (int art = 1; art <= 20; art++)
        {
            rig.Art[art] = new(0, 0, 8, 8);
            pack.Add(art, 24, 24, [.. Enumerable.Repeat(new byte[] { 255, (byte)(art * 10), 0, 255 }, 24 * 24).SelectMany(pixel => pixel)]);
        }
    });

    // a busy machine may take long over a grid, and it shall still be whole
    public ThumbnailTests() => stage.Renderer.Thumbnails!.LongestWaitMs = long.MaxValue;

    public void Dispose() => stage.Dispose();

    Sprite Grid(int count)
    {
        var grid = new Sprite { DeferArt = true };
        for (int i = 0; i < count; i++)
        {
            var cell = new Sprite { x = i % 10 * 10, y = i / 10 * 10, ThumbCache = true };
            cell.addChild(new Shape(i + 1));
            grid.addChild(cell);
        }
        return grid;
    }

    [Fact]
    public void A_grid_appears_as_a_whole()
    {
        stage.Root.addChild(new Shape(20) { x = 50, y = 50 });
        stage.Build();
        int before = stage.Renderer.Quads;

        stage.Root.addChild(Grid(20));
        while (true)
        {
            Stage.Dirty = false;
            stage.Renderer.Build(stage.Stage);
            if (!Stage.CatalogPending) break;
            Assert.Equal(before, stage.Renderer.Quads);
            Assert.True(Stage.Dirty);
        }
        Assert.Equal(before + 20, stage.Renderer.Quads);
        Assert.Equal((20, 0), (stage.Renderer.Thumbnails!.ThumbMade, stage.Renderer.Thumbnails.CatalogThumbMissing));

        var shot = stage.Shot();
        Assert.Equal([0xFFFF0A00, 0xFFFF1400, 0xFFFFC800], new[] { (4, 4), (14, 4), (94, 14) }.Select(at => shot.getPixel32(at.Item1, at.Item2)));
    }

    [Fact]
    public void A_cell_that_waits_too_long_is_left_empty()
    {
        var grid = Grid(2);
        grid.Kids[1].PreviewPending = true;
        stage.Root.addChild(grid);

        var thumbnails = stage.Renderer.Thumbnails!;
        void Build() => stage.Renderer.Build(stage.Stage);

        long start = Environment.TickCount64;
        Patience.Until(() => thumbnails is { CatalogThumbCells: 2, CatalogThumbMissing: 0 }, Build);
        Assert.True(Stage.CatalogPending);
        thumbnails.LongestWaitMs = 100;
        Patience.Until(() => !Stage.CatalogPending, Build);
        Assert.True(Environment.TickCount64 - start >= 100);
        Assert.Equal(2, stage.Renderer.Quads);
    }

    [Fact]
    public void The_key_of_a_cell_is_what_it_shows_and_how_large()
    {
        var grid = Grid(1);
        var cell = (Sprite)grid.Kids[0];
        stage.Root.addChild(grid);
        long Key()
        {
            stage.Build();
            return cell.ThumbShown;
        }

        long key = Key();
        cell.x = 33;
        Assert.Equal(key, Key());
        cell.scaleX = 1.1;
        Assert.NotEqual(key, Key());
        cell.scaleX = 1;
        cell.Kids[0].x = 1;
        Assert.NotEqual(key, Key());
    }

    [Fact]
    public void Thumbnails_are_kept_on_the_disk_until_the_pictures_change()
    {
        stage.Root.addChild(Grid(12));
        stage.Build();
        var known = stage.Shot();
        string folder = Directory.GetDirectories(stage.Folder, "ThumbCache_*").Single();
        Patience.Until(() => Directory.GetFiles(folder, "*.png").Length == 12, () => stage.Renderer.Build(stage.Stage));

        using (var again = new StageRenderer(stage.Offscreen, stage.Folder))
        {
            again.Thumbnails!.LongestWaitMs = long.MaxValue;
            do
            {
                Stage.Dirty = false;
                again.Build(stage.Stage);
            }
            while (Stage.Dirty);
            Assert.Equal((12, 0), (again.Thumbnails.ThumbDisk, again.Thumbnails.ThumbMade));
            Assert.Equal(known.Px, stage.Shot().Px);
        }

        _ = new ThumbnailFiles(stage.Folder, "another pack");
        Assert.Empty(Directory.GetFiles(folder, "*.png"));
    }
}
