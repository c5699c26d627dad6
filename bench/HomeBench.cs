/*
 * Times what a player does on the home screen, in one game from start to end: steps with different
 * tabs open, the item pages, redrawing the character, changing presets and saving a photo. Most
 * jobs go through Measure.Time, but the item pages are timed by hand in OpenItemPages, since a
 * first opening can't be repeated. The photo's file is read again at the end as a reference.
 */
using System.Diagnostics;
using Plumiver.Player;

namespace Plumiver.Bench;

/// <summary>The home screen: steps with and without an open tab, the item picker, drawing the character anew, the photo.</summary>
static class HomeBench
{
    static void Run()
    {
        using var played = new PlayedGame();
        var game = played.Timeline;
        game.gotoAndStop("home");
        played.Step(60);

        Measure.Time("a step at home, nothing open", Stage.Current!.Tick);
        game.Bars.clothesbtx(null!);
        Measure.Time("a step with the clothes open", Stage.Current!.Tick);
        game.Bars.hairbtx(null!);
        Measure.Time("a step with the hair open", Stage.Current!.Tick);
        OpenItemPages(played);
        Measure.Time("the character drawn anew", game.updatechar);
        int[] presets = [.. Presets.Numbers];
        int next = 0;
        Measure.Time("another preset put on and drawn", () =>
        {
            game.pickpreset = presets[next++ % presets.Length];
            game.Dresser.presetgo();
        });
        game.Bars.closebtx(null!);

        string photo = Path.Combine(played.Folder, "photo.png");
        Measure.Time("a photo of 2550 x 1500, written to a file", () =>
        {
            // savegg writes to the path named here; the file is read from there after the
            // measurement.
            FileReference.NextPick = photo;
            game.Photo.savegg(null!);
        });
        byte[] bytes = File.ReadAllBytes(photo);
        Measure.Time("  beside it: the same picture read again", () => Platform.Current.DecodeImage(bytes));
    }

    /// <summary>A page can be new only once, so each of the 26 parts gives one run: from the tap until no picture is missing.</summary>
    static void OpenItemPages(PlayedGame played)
    {
        var game = played.Timeline;
        List<double> first = [], again = [];
        foreach (var part in PartCategory.All)
        {
            game.custompage = (int)part.Tab;
            game.Layout.customupdate();
            // Draws the tab itself before the clock starts, so that Open times the page alone.
            DrawAll();
            first.Add(Open(part));
            again.Add(Open(part));
        }
        Report("the first opening of an item page, with all its pictures", first);
        Report("  beside it: the same page opened again", again);

        double Open(PartCategory part)
        {
            long start = Stopwatch.GetTimestamp();
            (game.opencustompage, game.opencustompageon) = (part.Number, 1);
            game.Items.opencustomgo();
            DrawAll();
            double ms = Stopwatch.GetElapsedTime(start).TotalMilliseconds;

            // Closes the page after the time is taken and draws that too, so the next opening
            // starts from a closed page with no work left over.
            game.custombox.Clip("opencustom").gotoAndStop(1);
            DrawAll();
            return ms;
        }

        // a build marks the stage again while pictures are on their way
        void DrawAll()
        {
            // One step, then redraws until one has nothing to do or leaves the stage clean.
            // Yielding gives other threads the chance to finish the pictures.
            played.Step();
            while (played.Host.Game.Redraw() && Stage.Dirty) Thread.Yield();
        }

        // Prints the median, which one slow page can't shift, and the worst time beside it. With
        // 26 times it takes the element at index 13, the upper of the two in the middle.
        static void Report(string name, List<double> times) =>
            Console.WriteLine($"  {name,-60} {times.Order().ElementAt(times.Count / 2),10:0.000} ms, at most {times.Max():0.0}");
    }
}
