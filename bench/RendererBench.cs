/*
 * Measures the renderer in two independent parts. Decoding writes a temporary pack of drawn
 * ellipses and decodes it on all cores, once with ArtDecoder and once with SkiaSharp. Building
 * starts a game, sets dancing figures in the studio, and times the step, the step with its build,
 * and the software drawing. Its outlines come last, because they stay on the figures and would
 * slow the earlier measurements.
 */
using Plumiver.Player;
using SkiaSharp;

namespace Plumiver.Bench;

/// <summary>
/// A step, a build and a drawing of the game's own figures, eight of them dancing in the studio; and
/// decoding the pictures of a pack, beside SkiaSharp doing the same.
/// </summary>
static class RendererBench
{
    const int Figures = 8;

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
                // The largest ellipse goes first, or it would cover the smaller ones.
                for (int ring = 10; ring > 0; ring--)
                {
                    // The highest value, 199 * 4321 * 10 = 8,598,790, still fits 24 bits, while
                    // art 0 is black throughout.
                    drawing.beginFill((uint)(art * 4321 * ring));
                    drawing.drawEllipse(80 - ring * 8, 120 - ring * 12, ring * 16, ring * 24);
                }
                var pixels = drawing.Rasterize(PackWriter.Zoom, out var frame)!;
                writer.Add(art, frame.W, frame.H, pixels, premultiplied: true);
            }
            // The pack has to be finished and its writer disposed before PackFile opens the same
            // path.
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
        using var played = new PlayedGame();
        var (game, host, stage) = (played.Timeline, played.Host, Stage.Current!);
        game.gotoAndStop("home");
        for (int n = 1; n <= Figures; n++)
        {
            game.scenechar[n] = Game.Scene.OnScene;
            // Each figure gets a stance of its own beyond the last still one, so all of them are
            // animated.
            game.stance[n] = Stances.LastStill + n;
        }
        game.gotoAndStop("studio");
        played.Step(60);
        // Draws once, so that there is a picture before the measurements begin.
        host.Game.Redraw();

        Measure.Time($"a step with {Figures} animated figures", stage.Tick);
        Measure.Time($"a step and its build, {host.Game.Renderer.Quads} polygons", StepAndBuild);
        Measure.Time("its mesh drawn in software, 850 x 500", () => host.Loop.Capture());

        for (int n = 1; n <= Figures; n++) game.Studio.Scene.Rig(n).filters = AsArray.Of(new GlowFilter(0, 1, 3, 3, 10, 1));
        Measure.Time("a step and its build, an outline around each figure", StepAndBuild);

        void StepAndBuild()
        {
            stage.Tick();
            host.Game.Build(1);
        }
    }
}
