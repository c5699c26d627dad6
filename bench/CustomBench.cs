/*
 * Times the customisation screen: the trip to the options and back, a tick of all features with
 * and without an open tab, four tabs opened and closed, and a random look. All of it runs in one
 * game, so each measurement starts from the state the one before has left.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Bench;

/// <summary>The customisation screen: taking over as host with every visit home, opening tabs, the features at rest.</summary>
static class CustomBench
{
    static void Run()
    {
        using var played = new PlayedGame();
        var game = played.Timeline;

        Measure.Time("the options and home again, with a new host", () =>
        {
            game.gotoAndStop("optionspage");
            game.gotoAndStop("home");
        });
        Measure.Time("  for comparison: the same screen's save copied", game.savechar);
        played.Step(60);

        var screen = (CustomiseScreen)game.custombox;
        Measure.Time("all features at rest, nothing open", () => screen.Host.Tick(null));
        TimeTab("body", game.Bars.bodybtx);
        TimeTab("hair", game.Bars.hairbtx);
        TimeTab("clothes", game.Bars.clothesbtx);
        TimeTab("presets", game.Bars.presetbttx);
        // TimeTab closes what it opens, so the clothes are opened anew here and get one step
        // before the tick is timed with them.
        game.Bars.clothesbtx(null!);
        played.Step();
        Measure.Time("all features at rest, clothes open", () => screen.Host.Tick(null));
        Measure.Time("a random look, put on", screen.Features.RandomLook.randomizer);

        void TimeTab(string name, Action<MouseEvent> open) => Measure.Time($"the tab \"{name}\" opened and closed", () =>
        {
            // the features fit themselves to each tab before its first picture
            open(null!);
            screen.PrepareRender();
            game.custompage = (int)Tab.Closed;
            game.Layout.customupdate();
            screen.PrepareRender();
        });
    }
}
