using Plumiver.Engine;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Bench;

/// <summary>The home screen: steps with and without an open tab, drawing the character anew, the photo.</summary>
static class HomeBench
{
    static void Run()
    {
        using var played = new PlayedGame();
        var game = played.Timeline;
        game.gotoAndStop("home");
        played.Step(60);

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

        string photo = Path.Combine(played.Folder, "photo.png");
        Measure.Time("a photo of 2550 x 1500, written to a file", () =>
        {
            FileReference.NextPick = photo;
            game.savegg(null!);
        });
        byte[] bytes = File.ReadAllBytes(photo);
        Measure.Time("  beside it: the same picture read again", () => Platform.Current.DecodeImage(bytes));
    }
}
