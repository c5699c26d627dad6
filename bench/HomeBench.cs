using Plumiver.Engine;
using Plumiver.Game;
using Plumiver.Host;
using Plumiver.Player;
using Plumiver.Tests;

namespace Plumiver.Bench;

/// <summary>The home screen: steps with and without an open tab, drawing the character anew, the photo.</summary>
static class HomeBench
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
        game.gotoAndStop("home");
        for (int i = 0; i < 60; i++) Step();

        Measure.Time("a step at home, nothing open", Stage.Current!.Tick);
        game.clothesbtx(null!);
        Measure.Time("a step with the clothes open", Stage.Current!.Tick);
        game.hairbtx(null!);
        Measure.Time("a step with the hair open", Stage.Current!.Tick);
        var screen = (CustomiseScreen)game["gpzRuntime"].Object!;
        Measure.Time("  of that, theme, skins and press effects", () =>
        {
            screen.theme.gthTick();
            screen.skins.g3pTick();
        });
        game.opencustompage = 2;
        game.opencustompageon = 1;
        Measure.Time("a page of the item picker", game.opencustomgo);
        Measure.Time("the character drawn anew", game.updatechar);
        int[] presets = [.. Presets.Numbers];
        int next = 0;
        Measure.Time("another preset put on and drawn", () =>
        {
            game.pickpreset = presets[next++ % presets.Length];
            game.presetgo();
        });
        game.closebtx(null!);
        Measure.Time("the layout", game.customupdate);

        string photo = Path.Combine(store.FullName, "photo.png");
        Measure.Time("a photo of 2550 x 1500, written to a file", () =>
        {
            FileReference.NextPick = photo;
            game.savegg(null!);
        });
        byte[] bytes = File.ReadAllBytes(photo);
        Measure.Time("  beside it: the same picture read again", () => Platform.Current.DecodeImage(bytes));
        store.Delete(recursive: true);

        void Step() => host.Loop.Step(1 / Stage.Current!.frameRate);
    }
}
