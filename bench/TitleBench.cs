using System.Numerics;
using Plumiver.Engine;
using Plumiver.Game;
using Plumiver.Host;
using Plumiver.Player;
using Plumiver.Tests;

namespace Plumiver.Bench;

/// <summary>The title at rest, whose sky, ring and 201 pieces move all the time: a step of it, and its picture drawn in software.</summary>
static class TitleBench
{
    static void Run()
    {
        var store = Directory.CreateTempSubdirectory("plumiver-bench-");
        using var host = new GameHost(new Options(Data: SampleData.Folder, Store: store.FullName), new Settings("bench", 850, 500, Offscreen: true));
        host.Loop.Step(0);
        host.Loop.Step(0);
        var game = MainTimeline.Current;
        while (game.getChildByName("gglGalaxy") is not Sprite { numChildren: > 202 })
        {
            Step();
            Thread.Sleep(5);
        }

        Measure.Time("a step of the title", Step);
        Measure.Time("  and its picture built", () =>
        {
            Step();
            host.Build(1);
        });
        using var target = host.Loop.Gpu.Rent(850, 500);
        var pixels = new byte[850 * 500 * 4];
        Measure.Time("  drawn in software", () =>
        {
            host.Loop.Gpu.Draw(target, host.Renderer.Mesh, Matrix3x2.Identity, smooth: false);
            host.Loop.Gpu.Read(target, pixels);
        });
        store.Delete(recursive: true);

        void Step() => host.Loop.Step(1 / Stage.Current!.frameRate);
    }
}
