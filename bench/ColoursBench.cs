/*
 * Measures two costs of the colour tools and prints each against a reference: the steps of a hue
 * drag against dressing the figure, and the painter with the pose tick against a bare walk over
 * the same figures. Run does the drag first, at home, then puts eight figures in the studio, poses
 * two of them and calls Paint three times. The settings pile up in the one game between those
 * calls, so their order decides what each label stands for.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Bench;

/// <summary>The colour tools: what the painter costs in every step, and a step of a colour drag.</summary>
static class ColoursBench
{
    const int Figures = 8;

    static void Run()
    {
        using var played = new PlayedGame();
        var game = played.Timeline;
        game.gotoAndStop("home");
        played.Step(30);
        Drag(played);

        for (int n = 1; n <= Figures; n++)
        {
            game.scenechar[n] = Scene.OnScene;
            game.stance[n] = n;
        }
        var poses = game.Features!.Poses.Catalog;
        for (int n = 1; n <= 2; n++)
        {
            var pose = Pose.New(n, "Leaning");
            pose.Parts = JSON.parse("""{"body":{"x":0,"y":0,"r":20}}""").Object;
            poses.Assign(n, poses.Add(pose));
        }
        game.gotoAndStop("studio");
        Paint(played, "as they come");

        var moved = Adjustment.Neutral with { X = 3, Angle = 5 };
        for (int n = 1; n <= Figures; n++)
        {
            foreach (var row in ColourRow.On(ColourRow.ClothesFrame)) game.Settings[n].Set(row.Outline, "0x6B0000");
            game.Settings[n].Set(SettingKey.Eyes, Side.Left, moved);
            game.Settings[n].Set(SettingKey.Adjust("fronthair")!, Side.Both, moved);
        }
        Paint(played, "8 settings each");

        // Gives each key a value of its kind: the colour for a text key, the same adjustment in
        // all three places for any other. The 62 in the label below is a literal and has to follow
        // the length of SettingKey.All.
        Value[] all = [.. SettingKey.All.Select(key => key.Kind == SettingKind.Text ? (Value)"0x6B0000" : key.Write(new(moved, moved, moved)))];
        for (int n = 1; n <= Figures; n++) game.Settings[n].Put(all);
        Paint(played, "all 62 settings each");
    }

    static void Paint(PlayedGame played, string settings)
    {
        played.Step(30);
        var game = played.Timeline;
        var features = game.Features!;
        var rigs = Enumerable.Range(1, Figures).Select(game.Studio.Scene.Rig).ToArray();

        // Read before both measurements, so the difference printed at the end covers all their
        // runs together, not a single one.
        long changes = Stage.Changes;
        double painted = Measure.Time($"painter and pose tick, 8 figures, 2 posed, {settings}", () =>
        {
            features.Painter.PaintAll();
            features.Poses.Tick();
        });
        double walked = Measure.Time("  for comparison: a walk over the same figures", () =>
        {
            foreach (var rig in rigs) Walk(rig);
        });
        Console.WriteLine($"  {painted / walked:0.0} times the walk, {Stage.Changes - changes} changes of the stage");
    }

    static int Walk(DisplayObject o)
    {
        int count = o.visible ? 1 : 0;
        // A leaf fails the type test and ends the loop at once. Children of a hidden container are
        // still visited, so one with two visible leaves gives 2.
        for (int i = 0; o is DisplayObjectContainer holder && i < holder.numChildren; i++) count += Walk(holder.getChildAt(i));
        return count;
    }

    static void Drag(PlayedGame played)
    {
        var game = played.Timeline;
        game.Bars.hairbtx(null!);
        played.Step();

        var palette = game.Features!.Palette;
        palette.Open("hair", ChipKind.Base);
        double hue = 0;

        // the first measurement of a run would time code that isn't optimised yet
        for (int i = 0; i < 100_000; i++) Step();
        double sliders = Measure.Time("a step of a drag on the hue slider", Step);
        palette.Tabs.Tabs[^1].dispatchEvent(new MouseEvent("mouseDown"));
        double wheel = Measure.Time("a step of a drag on the hue ring", Step);
        double dressed = Measure.Time("  for comparison: the figure dressed", game.updatechar);
        Console.WriteLine($"  {sliders / dressed:0.0} and {wheel / dressed:0.0} times that");
        palette.Close();

        // The hue differs from step to step, so no step mixes the colour that is already there;
        // the 277th reaches 360.1 and wraps to 0.1.
        void Step() => palette.Mix(hue = (hue + 1.3) % 360, 0.8, 0.9);
    }
}
