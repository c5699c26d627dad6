using Plumiver.Engine;
using Plumiver.Game;
using Plumiver.Host;
using Plumiver.Player;
using Plumiver.Tests;

namespace Plumiver.Bench;

/// <summary>The customisation screen: taking over as host with every visit home, opening tabs, the features at rest.</summary>
static class CustomBench
{
    static void Run()
    {
        var store = Directory.CreateTempSubdirectory("plumiver-bench-");
        using var host = new GameHost(new Options(Data: SampleData.Folder, Store: store.FullName), new Settings("bench", 850, 500, Offscreen: true));
        host.Loop.Step(0);
        host.Loop.Step(0);
        var game = MainTimeline.Current;
        while (game.mapx != 3 || !game.touchx.visible) Step();
        game.tutorial = 2;

        Measure.Time("home entered, with a new host", () =>
        {
            game.gotoAndStop("optionspage");
            game.gotoAndStop("home");
        });
        Measure.Time("  for comparison: the same screen's save copied", game.savechar);
        for (int i = 0; i < 60; i++) Step();

        var screen = (CustomiseScreen)game.custombox;
        Measure.Time("all features at rest, nothing open", () => screen.gchWorldTick(null));
        foreach (var (name, open) in new (string, Action<MouseEvent>)[] { ("body", game.bodybtx), ("hair", game.hairbtx), ("clothes", game.clothesbtx), ("presets", game.presetbttx) })
            Measure.Time($"the tab \"{name}\" opened and closed", () =>
            {
                open(null!);
                game.custompage = 1;
                game.customupdate();
            });
        game.clothesbtx(null!);
        Step();
        Measure.Time("all features at rest, clothes open", () => screen.gchWorldTick(null));
        Measure.Time("a new look by chance, drawn", screen.randomLook.randomizer);
        store.Delete(recursive: true);

        void Step() => host.Loop.Step(1 / Stage.Current!.frameRate);
    }
}
