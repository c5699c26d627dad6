using Plumiver.Player;
using Plumiver.Tests;

namespace Plumiver.Bench;

/// <summary>Eight figures of sixty parts, each part of four tinted layers, as a skit shows them.</summary>
static class RendererBench
{
    const int Figures = 8, Parts = 60, Layers = 4;

    static void Run()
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
        Measure.Time("Build and draw in software, nothing moves", () => stage.Draw());

        int step = 0;
        Measure.Time("Build, every part moves", () =>
        {
            step++;
            foreach (var part in parts) part.rotation = step % 20;
            stage.Renderer.Build(stage.Stage);
        });

        foreach (var figure in stage.Root.Kids) figure.filters = AsArray.Of(new GlowFilter(0, 1, 3, 3, 10, 1));
        Measure.Time("Build, nothing moves, outlined figures", () => stage.Renderer.Build(stage.Stage));
        Measure.Time("Build, every part moves, outlined figures", () =>
        {
            step++;
            foreach (var part in parts) part.rotation = step % 20;
            stage.Renderer.Build(stage.Stage);
        });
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
