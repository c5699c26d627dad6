using System.Numerics;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Bench;

/// <summary>The title at rest, whose sky, ring and 201 pieces move all the time: a step of it, and its picture drawn in software.</summary>
static class TitleBench
{
    static void Run()
    {
        using var played = new PlayedGame();
        var game = played.Timeline;
        while (game.getChildByName("gglGalaxy") is not Sprite { numChildren: > 202 })
        {
            played.Step();
            Thread.Sleep(5);
        }

        Measure.Time("a step of the title", played.Step);
        Measure.Time("  and its picture built", StepAndBuild);
        using var target = played.Host.Loop.Gpu.Rent(850, 500);
        var pixels = new byte[850 * 500 * 4];
        Measure.Time("  drawn in software", () =>
        {
            played.Host.Loop.Gpu.Draw(target, played.Host.Game.Renderer.Mesh, Matrix3x2.Identity, smooth: false);
            played.Host.Loop.Gpu.Read(target, pixels);
        });

        // what is left for the processor where a graphics card blurs
        var glow = ((CustomiseScreen)game["gpzRuntime"].Object!).Features.Title.Glow;
        foreach (var shape in (Shape?[])[glow.Halo, glow.Ring, glow.Sparks]) shape!.filters = new AsArray();
        Measure.Time("a step and its picture built, the ring without its blurs", StepAndBuild);

        glow.Layer!.visible = false;
        Measure.Time("  without the ring: the sky and its 201 pieces", StepAndBuild);

        void StepAndBuild()
        {
            played.Step();
            played.Host.Game.Build(1);
        }
    }
}
