using System.Numerics;
using Plumiver.Engine;
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>A stage with a real renderer and no window: put objects on <see cref="Root"/>, then look at pixels.</summary>
sealed class DrawnStage : IDisposable
{
    sealed class NoApplication : IApplication;

    /// <summary>Draws display objects into bitmaps, as the game's host does.</summary>
    sealed class DrawingPlatform(DrawnStage stage) : PlainPlatform
    {
        public override void DrawToBitmap(DisplayObject source, BitmapData target, Matrix? matrix, ColorTransform? color, Rectangle? clip, bool smoothing) =>
            stage.Offscreen.DrawToBitmap(source, target, matrix, color, clip);
        public override GlyphFace.Painted? PaintGlyph(in LaidGlyph glyph, int code, int pixelSize) =>
            stage.Offscreen.Glyphs.Paint(glyph, code, pixelSize);
        public override float GlyphAdvance(string family, bool bold, bool italic, float size, char c) => stage.fonts.Advance(family, bold, italic, size, c);
        public override (float Ascent, float Descent) FontMetrics(string family, bool bold, bool italic, float size) => stage.fonts.LineMetrics(family, bold, italic, size);
    }

    readonly MainLoop loop;
    readonly FontBank fonts;
    readonly string folder = Directory.CreateTempSubdirectory("plumiver-draw-").FullName;

    /// <param name="art">Fills the picture pack, and says in the content where each picture lies.</param>
    public DrawnStage(Action<PackWriter, Rig>? art = null, int width = 100, int height = 100)
    {
        World.Reset();
        World.Current.Platform = new DrawingPlatform(this) { Storage = folder };
        Rig.Current = new() { StageWidth = width, StageHeight = height };

        string path = Path.Combine(folder, "shapes.pak");
        using (var pack = new PackWriter(path))
        {
            art?.Invoke(pack, Rig.Current);
            pack.Finish();
        }

        loop = new(new("test", width, height, Offscreen: true), new NoApplication());
        Atlas = new(loop.Gpu, path);
        fonts = new(Path.Combine(folder, "fonts.bin"));
        Offscreen = new(loop.Gpu, Atlas, fonts);
        Renderer = NewRenderer();
        Stage.Boot(() => Root);
    }

    public string Folder => folder;
    public Stage Stage { get; } = new();
    public Sprite Root { get; } = new();
    public ShapeAtlas Atlas { get; }
    public Offscreen Offscreen { get; }
    public StageRenderer Renderer { get; private set; }

    /// <summary>Takes a new renderer, which knows only what the old one left on the disk.</summary>
    public void Restart()
    {
        Renderer.Dispose();
        Renderer = NewRenderer();
    }

    // a busy machine may take long over a grid, and it shall still be whole
    StageRenderer NewRenderer()
    {
        var renderer = new StageRenderer(Offscreen, folder);
        renderer.Thumbnails!.LongestWaitMs = long.MaxValue;
        return renderer;
    }

    /// <summary>Builds as the host does, until nothing is left to do.</summary>
    public void Build()
    {
        do
        {
            Stage.Dirty = false;
            Renderer.Build(Stage);
        }
        while (Stage.Dirty);
    }

    /// <summary>Puts an object on the stage and draws it.</summary>
    public BitmapData Show(DisplayObject o)
    {
        Root.addChild(o);
        return Shot();
    }

    /// <summary>What the stage shows on a clear ground, at so many pixels a unit.</summary>
    public BitmapData Shot(float zoom = 1)
    {
        Renderer.PixelsPerUnit = zoom;
        Build();

        var pixels = Draw(zoom);
        var shot = new BitmapData((int)(Rig.Current!.StageWidth * zoom), (int)(Rig.Current.StageHeight * zoom), true, 0);
        PixelRows.Over(PixelWords.Of(pixels), shot.Px);
        return shot;
    }

    /// <summary>Draws what was built, as bytes with premultiplied colours.</summary>
    /// <param name="pixels">Where they go; without it, to a new array.</param>
    public byte[] Draw(float zoom = 1, byte[]? pixels = null)
    {
        int width = (int)(Rig.Current!.StageWidth * zoom), height = (int)(Rig.Current.StageHeight * zoom);
        using var target = loop.Gpu.Rent(width, height);
        loop.Gpu.Clear(target, Colour.Clear);
        loop.Gpu.Draw(target, Renderer.Mesh, Matrix3x2.CreateScale(zoom));

        pixels ??= new byte[width * height * 4];
        loop.Gpu.Read(target, pixels);
        return pixels;
    }

    /// <summary>For each pixel, how far two pictures lie apart in the channel that differs most. Colours count by their alpha.</summary>
    public static IEnumerable<int> Differences(BitmapData one, BitmapData other)
    {
        byte[] a = new byte[one.Px.Length * 4], b = new byte[a.Length];
        PixelRows.FromArgb(one.Px, a);
        PixelRows.FromArgb(other.Px, b);
        return a.Zip(b, (first, second) => Math.Abs(first - second)).Chunk(4).Select(channels => channels.Max());
    }

    public void Dispose()
    {
        Renderer.Dispose();
        Offscreen.Dispose();
        Atlas.Dispose();
        loop.Dispose();
        TempFolder.Delete(folder);
    }
}
