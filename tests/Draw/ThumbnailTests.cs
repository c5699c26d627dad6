/*
 * Covers the small pictures that stand in for the cells of a grid: when they appear, how long the
 * grid waits for them, which are dropped, and how they are kept on disk. Grid makes cells with one
 * piece of art each, and the tests build the stage step by step while reading the counters of
 * Thumbnails. Its limits are set low in several tests, so that waiting and making room happen with
 * few cells.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public sealed class ThumbnailTests : IDisposable
{
    readonly DrawnStage stage = new((pack, rig) =>
    {
        for (int art = 1; art <= 20; art++)
        {
            rig.Art[art] = new(0, 0, 8, 8);
            // Green is ten times the number of the art, so a pixel tells which cell it came from:
            // 0x0A is art 1 and 0xC8 is art 20.
            pack.Add(art, 24, 24, [.. Enumerable.Repeat(new byte[] { 255, (byte)(art * 10), 0, 255 }, 24 * 24).SelectMany(pixel => pixel)]);
        }
    });

    /// <summary>
    /// Looked up at each use, so that after Restart the counters are those of the renderer then in
    /// use.
    /// </summary>
    Thumbnails Thumbnails => stage.Renderer.Thumbnails!;

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Cells stand 10 units apart, ten to a row, and cell i shows art i + 1. The pack has 20
    /// pieces, so count may not exceed 20.
    /// </summary>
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
            // While the grid is pending, the number of quads stays as it was, so no part of the
            // grid shows early. Dirty must be set again by the build itself, or no further build
            // would be asked for.
            Assert.Equal(before, stage.Renderer.Quads);
            Assert.True(Stage.Dirty);
        }
        Assert.Equal(before + 20, stage.Renderer.Quads);
        Assert.Equal((20, 0), (Thumbnails.ThumbMade, Thumbnails.CatalogThumbMissing));

        var shot = stage.Shot();
        Assert.Equal([0xFFFF0A00, 0xFFFF1400, 0xFFFFC800], new[] { (4, 4), (14, 4), (94, 14) }.Select(at => shot.getPixel32(at.Item1, at.Item2)));
    }

    [Fact]
    public void A_grid_waits_for_a_preview_but_not_for_ever()
    {
        var grid = Grid(2);
        grid.Kids[1].PreviewPending = true;
        stage.Root.addChild(grid);

        void Build() => stage.Renderer.Build(stage.Stage);

        long start = Environment.TickCount64;
        // Both pictures are made by now, so the preview is all that still holds the grid back.
        Patience.Until(() => Thumbnails is { CatalogThumbCells: 2, CatalogThumbMissing: 0 }, Build);
        Assert.True(Stage.CatalogPending);
        // The shorter limit ends the wait. The time is measured from before the first build, and
        // the grid then shows both cells although the preview never came.
        Thumbnails.LongestWaitMs = 100;
        Patience.Until(() => !Stage.CatalogPending, Build);
        Assert.True(Environment.TickCount64 - start >= 100);
        Assert.Equal(2, stage.Renderer.Quads);
    }

    [Fact]
    public void Cells_that_come_too_late_are_left_empty_until_they_are_there()
    {
        stage.Root.addChild(new Shape(20) { x = 50, y = 50 });
        stage.Root.addChild(Grid(3));
        (Thumbnails.ThumbsPerFrame, Thumbnails.LongestWaitMs) = (0, 10);
        Patience.Until(() => stage.Renderer.Quads > 0, () => stage.Renderer.Build(stage.Stage));
        Assert.Equal(1, stage.Renderer.Quads);

        Thumbnails.ThumbsPerFrame = 1;
        stage.Build();
        Assert.Equal(4, stage.Renderer.Quads);
    }

    [Fact]
    public void Old_thumbnails_make_room_but_never_those_on_the_screen()
    {
        var grid = Grid(12);
        stage.Root.addChild(grid);
        Thumbnails.ThumbCapacity = 8;
        stage.Build();
        // All 12 are on the screen, so they stay although there is room for only 8.
        Assert.Equal((12, 12), (Thumbnails.ThumbCount, stage.Renderer.Quads));

        grid.removeChildren(2, 11);
        stage.Build();
        stage.Build();
        // Two cells are left after the removal. The old pictures are now trimmed to 6, below the
        // capacity, and ThumbMade stays at 12, so the two on the screen were not made again.
        Assert.Equal((6, 12, 2), (Thumbnails.ThumbCount, Thumbnails.ThumbMade, stage.Renderer.Quads));
    }

    [Fact]
    public void The_key_of_a_cell_is_what_it_shows_and_how_large()
    {
        var grid = Grid(1);
        var cell = (Sprite)grid.Kids[0];
        // A turned mask at a fraction of a unit gives the key numbers that could shift by rounding
        // when the cell moves. Moving the cell must leave the key alone.
        cell.Kids[0].mask = cell.addChild(new Shape(2) { x = 0.35, rotation = 7 });
        stage.Root.addChild(grid);
        long Key()
        {
            stage.Build();
            return cell.ThumbShown;
        }

        long key = Key();
        (cell.x, cell.y) = (33.35, 71.15);
        Assert.Equal(key, Key());
        cell.scaleX = 1.1;
        Assert.NotEqual(key, Key());
        // The scale goes back first, so that the next difference comes from the moved child alone.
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
        // Found before the older folder is made below, as that one matches the same pattern and
        // Single would throw.
        string folder = Directory.GetDirectories(stage.Folder, "ThumbCache_*").Single();
        Patience.Until(() => Directory.GetFiles(folder, "*.png").Length == 12, () => stage.Renderer.Build(stage.Stage));

        // a damaged file is drawn anew, and what an older version left goes
        System.IO.File.WriteAllText(Directory.GetFiles(folder, "*.png")[0], "no picture");
        var older = Directory.CreateDirectory(Path.Combine(stage.Folder, "ThumbCache_0.1_v2"));
        stage.Restart();
        Assert.Equal(known.Px, stage.Shot().Px);
        // Eleven come from the disk, and only the damaged one is drawn anew.
        Assert.Equal((11, 1), (Thumbnails.ThumbDisk, Thumbnails.ThumbMade));
        Assert.False(Directory.Exists(older.FullName));

        // The damaged text is 10 bytes long, so a length above 20 shows that a picture has taken
        // its place.
        Patience.Until(() => Directory.GetFiles(folder, "*.png").All(file => new FileInfo(file).Length > 20), stage.Build);
        // Made only for what its constructor does: the name of another pack empties the folder.
        _ = new ThumbnailFiles(stage.Folder, "another pack");
        Assert.Empty(Directory.GetFiles(folder, "*.png"));
    }

    [Fact]
    public void What_a_driver_loses_over_a_sleep_is_drawn_anew()
    {
        var blurred = new Sprite { x = 50, y = 50, filters = AsArray.Of(new BlurFilter()) };
        blurred.addChild(new Shape(20));
        stage.Root.addChild(blurred);
        stage.Root.addChild(Grid(12));
        var known = stage.Shot();

        // pages of pictures, which have mipmaps, were uploaded and stay
        for (int i = 0; i < stage.Renderer.Mesh.Polygons; i++)
        {
            stage.Renderer.Mesh.CornersOf(i, out var surface);
            // Textures without mipmaps are painted white here, in place of what a driver would
            // lose. The shot that follows must differ, or the test would not have hit anything on
            // the screen.
            if (surface.Texture is { Mipmaps: 0, Width: var width, Height: var height } drawn)
                drawn.Upload(0, 0, width, height, [.. Enumerable.Repeat((byte)255, width * height * 4)]);
        }
        Assert.NotEqual(known.Px, stage.Shot().Px);
        stage.Renderer.ForgetDrawn();

        // a screen where nothing moves is built only then
        Assert.True(Stage.Dirty);
        Assert.Equal(known.Px, stage.Shot().Px);
    }
}
