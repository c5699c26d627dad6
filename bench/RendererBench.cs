using Plumiver.Player;
using Plumiver.Tests;
using SkiaSharp;

namespace Plumiver.Bench;

/// <summary>
/// Building the mesh of eight figures of sixty parts, each part of four tinted layers, as a skit shows them; and
/// decoding the pictures of a pack, beside SkiaSharp doing the same.
/// </summary>
static class RendererBench
{
    const int Figures = 8, Parts = 60, Layers = 4;

    static void Run()
    {
        Decoding();
        Building();
    }

    static void Decoding()
    {
        const int Count = 200;
        string path = Path.GetTempFileName();
        using (var writer = new PackWriter(path))
        {
            for (int art = 0; art < Count; art++)
            {
                var drawing = new Graphics();
                for (int ring = 10; ring > 0; ring--)
                {
                    drawing.beginFill((uint)(art * 4321 * ring));
                    drawing.drawEllipse(80 - ring * 8, 120 - ring * 12, ring * 16, ring * 24);
                }
                var pixels = drawing.Rasterize(PackWriter.Zoom, out var frame)!;
                writer.Add(art, frame.W, frame.H, pixels, premultiplied: true);
            }
            writer.Finish();
        }

        using (var pack = new PackFile(path))
        {
            Measure.Time($"{Count} pictures of 486 x 726 decoded on all cores", () =>
                Parallel.For(0, Count, art => ArtDecoder.Decode(pack, art, units: 162)!.Dispose()));
            Measure.Time("for comparison: SkiaSharp", () => Parallel.For(0, Count, art =>
            {
                var file = new byte[pack.LengthOf(art)];
                pack.Read(art, file);
                SKBitmap.Decode(file).Dispose();
            }));
        }
        File.Delete(path);
    }

    static void Building()
    {
        using var stage = new DrawnStage(AddArt, 850, 500);
        var parts = new List<Sprite>();
        for (int f = 0; f < Figures; f++)
        {
            var figure = new Sprite { x = 60 + f * 100, y = 250 };
            stage.Root.addChild(figure);
            for (int p = 0; p < Parts; p++)
            {
                var part = new Sprite { x = p % 8 * 10 - 40, y = p / 8 * 20 - 80 };
                figure.addChild(part);
                parts.Add(part);
                for (int l = 0; l < Layers; l++)
                {
                    var layer = new Sprite();
                    layer.addChild(new Shape(1 + p * Layers + l));
                    layer.transform.colorTransform = new(0, 0, 0, 1, p * 4, l * 60, f * 30);
                    part.addChild(layer);
                }
            }
        }
        stage.Build();

        Measure.Time("Build, nothing moves", () => stage.Renderer.Build(stage.Stage));
        var pixels = stage.Draw();
        Measure.Time("Its mesh drawn in software", () => stage.Draw(1, pixels));

        int step = 0;
        Measure.Time("Build, every part moves", MoveAndBuild);

        foreach (var figure in stage.Root.Kids) figure.filters = AsArray.Of(new GlowFilter(0, 1, 3, 3, 10, 1));
        Measure.Time("Build, nothing moves, outlined figures", () => stage.Renderer.Build(stage.Stage));
        Measure.Time("Build, every part moves, outlined figures", MoveAndBuild);

        void MoveAndBuild()
        {
            step++;
            foreach (var part in parts) part.rotation = step % 20;
            stage.Renderer.Build(stage.Stage);
        }
    }

    static void AddArt(PackWriter pack, Rig rig)
    {
        var (width, height) = PackWriter.PixelSize(30, 40);
        var pixels = new byte[width * height * 4];
        for (int id = 1; id <= Parts * Layers; id++)
        {
            rig.Art[id] = new(-15, -20, 15, 20);
            for (int i = 0; i < pixels.Length; i++) pixels[i] = (byte)(i / 997 * id);
            pack.Add(id, width, height, pixels);
        }
    }
}
