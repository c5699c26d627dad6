using System.Diagnostics;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Bench;

/// <summary>Own poses: their pages in the picker, and a step of a drag in their editor.</summary>
static class PoseBench
{
    const int Pages = 10;

    static void Run()
    {
        using var played = new PlayedGame();
        var game = played.Timeline;
        game.gotoAndStop("home");
        played.Step(60);
        game.Bars.bodybtx(null!);
        played.Step(10);

        // Every pose has a stance that no page has shown before, and turns every bone: no joint is known, and all are needed.
        var poses = game.Features!.Poses;
        for (int n = 1; n <= Pages * PosePicker.OnPage; n++)
        {
            var pose = Pose.New(Pose.LastBase - n, $"Pose {n}");
            foreach (var bone in Bone.All) pose.Parts![bone.Key] = new AsPlain { ["x"] = 0, ["y"] = 0, ["r"] = 5 + bone.Index };
            poses.Catalog.Add(pose);
        }

        // a page can be new only once, so each gives one run
        var runs = Enumerable.Range(1, Pages).Select(page => (BuiltIn: Open(page), Own: Open(PosePicker.StillPages + page))).ToArray();
        Report("the first opening of a page of twelve own poses", runs.Select(run => run.Own));
        Report("  beside it: of a page of built-in poses", runs.Select(run => run.BuiltIn));

        poses.Editor.Open();
        int direction = 1;
        Measure.Time("a bone turned in the editor, with panel and markers", () =>
        {
            poses.Draft.Nudge(BoneAxis.Rotation, direction = -direction);
            poses.Panel.Refresh();
            poses.Tick();
        });
        Measure.Time("  beside it: the character drawn anew", game.updatechar);

        double Open(int page)
        {
            long start = Stopwatch.GetTimestamp();
            game.pagepose = page;
            game.custombox.posesgo.gotoAndStop(Panel.Open);
            DrawAll();
            double ms = Stopwatch.GetElapsedTime(start).TotalMilliseconds;

            game.custombox.posesgo.gotoAndStop(Panel.Closed);
            DrawAll();
            return ms;
        }

        // a build marks the stage again while images are on their way
        void DrawAll()
        {
            played.Step();
            while (played.Host.Game.Redraw() && Stage.Dirty) Thread.Yield();
        }

        static void Report(string name, IEnumerable<double> times) =>
            Console.WriteLine($"  {name,-60} {times.Order().ElementAt(Pages / 2),10:0.000} ms, at most {times.Max():0.0}");
    }
}
