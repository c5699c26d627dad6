/*
 * Times the studio within one played game, so each part begins with what the one before has left:
 * entering it empty, filling it, entering it full, then rest, drag, animation, panels and export.
 * Some figures have a comparison beside them that does like work by another way. Work that can be
 * repeated goes to Measure.Time; single or interleaved runs are timed by Time and printed by
 * Report. DrawAll finishes outstanding pictures, so that they don't fall into the next
 * measurement.
 */
using System.Diagnostics;
using Plumiver.Content;
using Plumiver.Game;
using Plumiver.Player;
using SkiaSharp;
using MainTimeline = Plumiver.Game.MainTimeline;

namespace Plumiver.Bench;

/// <summary>The studio with eight characters and ten props: entering, drawing, dragging, its panels and its PNG.</summary>
static class StudioBench
{
    const int Entries = 300, EmptyFrame = 2;

    static void Run()
    {
        using var played = new PlayedGame();
        var game = played.Timeline;
        game.gotoAndStop("home");
        played.Step(60);
        Measure.Time("for comparison: the figure at home drawn anew eight times", () =>
        {
            for (int n = 0; n < SceneRecord.Characters; n++) game.updatechar();
        });

        Entering(played, "empty");
        FillScene(game);
        Entering(played, "full");
        played.Step(60);
        Measure.Time("the scene drawn anew", game.Studio.Scene.updatescenechars);
        Resting(played);
        Dragging(played);
        Animating(played);
        OpeningPanels(played);
        Exporting(played);
    }

    /// <summary>
    /// Indices start at 1. Animating calls this again to put its still poses back.
    /// </summary>
    static void FillScene(MainTimeline game)
    {
        for (int n = 1; n <= SceneRecord.Characters; n++)
        {
            game.scenechar[n] = Game.Scene.OnScene;
            // Each character has a different stance, so that no two share a figure.
            game.stance[n] = n;
        }
        for (int n = 1; n <= SceneRecord.Props; n++)
        {
            game.proppickOf[n] = 160 + n;
            game.propon[n] = n;
        }
    }

    static void Entering(PlayedGame played, string scene)
    {
        var game = played.Timeline;

        // a plain clip on the main timeline builds the same children, and runs none of the studio's code
        var plain = new MovieClip();
        plain.BindSymbol(game.Sym);
        plain.gotoAndStop(EmptyFrame);
        game.addChild(plain);

        // in turns, so that a busy machine slows both alike
        (double Game, double Plain)[] runs = [.. Enumerable.Range(0, Entries).Select(_ => (Enter(game), Enter(plain)))];
        // The plain clip has to go, or all later measurements would carry its tree as well.
        game.removeChild(plain);
        Report($"entering the studio, {scene}", runs.Select(run => run.Game));
        Report("  beside it: the same tree under a plain clip", runs.Select(run => run.Plain));

        static double Enter(MovieClip timeline)
        {
            // Leaves the studio outside the timing; without this the jump would start on the frame
            // it goes to.
            timeline.gotoAndStop(EmptyFrame);
            GC.Collect(0);    // or one of the two pays for the other's garbage, round after round
            return Time(() => timeline.gotoAndStop("studio"));
        }
    }

    static void Resting(PlayedGame played)
    {
        DrawAll(played);
        // The difference printed below covers all repetitions together, not one step.
        long changes = Stage.Changes;
        Measure.Time("a step at rest", Stage.Current!.Tick);
        Console.WriteLine($"  changes of the stage meanwhile: {Stage.Changes - changes}");
    }

    static void Dragging(PlayedGame played)
    {
        var (studio, stage) = (played.Timeline.Studio, Stage.Current!);
        // Selection and press come before the timing, which then holds nothing but moves.
        studio.Bars.Select(1, null!);
        studio.Ground.groundtouchx(new("mouseDown"));

        // the pointer stands still, so the character is pushed away for each move; it then passes nine others
        stage.PointerMove(80, 450);
        Measure.Time("one move of a drag over the ground", () =>
        {
            studio.Scene.Characters.Holder(1).y = 400;
            studio.Ground.Move(null);
        });
        // Ends the drag, so that the parts after this one don't run with it still open.
        studio.Ground.End();
    }

    static void Animating(PlayedGame played)
    {
        var game = played.Timeline;
        for (int n = 1; n <= SceneRecord.Characters; n++)
        {
            // Stances 301 to 308 take the place of 1 to 8.
            game.stance[n] = 300 + n;
            game.scenechat[n] = "Is that cake for me?";
        }
        game.Studio.Deselect();
        // Sixty rounds go untimed, so that the change to the new poses is not part of the figure.
        for (int i = 0; i < 60; i++) BuildStep();
        Measure.Time("step and build, eight animated characters with bubbles", BuildStep);

        // Brings back stances and props; the texts in scenechat stay, as FillScene doesn't touch
        // them.
        FillScene(game);
        game.Studio.updatescene();

        void BuildStep()
        {
            Stage.Current!.Tick();
            played.Host.Game.Build(1);
        }
    }

    /// <summary>A page can be new only once, so each figure is one run: from the press until no picture is missing.</summary>
    static void OpeningPanels(PlayedGame played)
    {
        var game = played.Timeline;
        for (int slot = 1; slot <= SceneRecord.Slots; slot++) game.scenebgx[slot] = slot;

        // the first of all panels would pay for compiling the code
        Open(() => game.Studio.Bars.chatbtaa(null!));
        // Nothing earlier may open this panel, or its first opening is spent. With a single run
        // Report prints that run, as index 1 / 2 is 0.
        Report("the first opening of the saved scenes", [Open(() => game.Studio.Bars.savesbtaa(null!))]);
        Measure.Time("  beside it: SkiaSharp draws its pictures", () => DrawWithSkia(SavedScenes.Clip, 2));
        Report("the first opening of a page of props", [Open(() => game.Studio.Bars.propbtaa(null!))]);
        Measure.Time("  beside it: SkiaSharp draws its pictures", () => DrawWithSkia(PropsSheet.Clip, 2));
        ((PropsPicker)game.propsgo).closebtx(null);

        double Open(Action press)
        {
            // Pictures still on their way from before are finished ahead of the clock.
            DrawAll(played);
            return Time(() =>
            {
                press();
                DrawAll(played);
            });
        }
    }

    /// <summary>All that stands on a frame, at the three pixels a unit of the game's pictures; numbered clips show their own number.</summary>
    static void DrawWithSkia(Clip clip, int frame)
    {
        // The stage of 850 × 500 units at three pixels a unit.
        using var surface = SKSurface.Create(new SKImageInfo(2550, 1500));
        surface.Canvas.Scale(3);
        Draw(clip.Frames[frame], 1);

        void Draw(Frame things, int number)
        {
            foreach (var placed in things)
            {
                var m = placed.Matrix;
                surface.Canvas.Save();
                // Matrix3x2 is made for row vectors, while SKMatrix takes its rows for column
                // vectors. So M21 comes second and M12 fourth, and the shift M31, M32 ends the
                // first two rows.
                surface.Canvas.Concat(new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1));
                // All digits of the name are joined, so "item12" gives 12. A name without digits
                // fails to parse and takes the number of the clip around it.
                int own = int.TryParse(string.Concat(placed.Name.Where(char.IsDigit)), out int n) ? n : number;
                // A clip of 600 frames or more shows the frame of its number, a shorter one its
                // first.
                if (placed.Thing is Content.Picture picture) picture.Drawing.Paint(surface.Canvas);
                else if (placed.Thing is Clip inner) Draw(inner.Frames[inner.FrameCount >= 600 ? own : 1], own);
                surface.Canvas.Restore();
            }
        }
    }

    static void Exporting(PlayedGame played)
    {
        var features = played.Timeline.Features!;
        played.Step();
        MeasurePng("for comparison: the PNG without texts");

        for (int i = 0; i < StudioTexts.MostTexts; i++)
        {
            // Three columns, filled row by row: text 4 is in column 1 of row 1, at 300, 110.
            var item = TextItem.At(20 + 280 * (i % 3), 60 + 50 * (i / 3))
                with
            { Text = "Happy birthday!", Font = StudioTexts.OwnFont, Size = 32, Colour = 0xFFFFFF, Outline = 0x6F3154, Stroke = 10 };
            features.StudioTexts.Items.push(item.Record);
        }
        features.StudioTexts.Render();
        MeasurePng("the PNG with twenty texts, outline 10");

        void MeasurePng(string name)
        {
            List<double> stops = [];
            Measure.Time(name, () =>
            {
                var painting = features.ScenePhoto.Take();
                double longest = 0;
                // Take works in pieces, and Current stays null until the picture is finished. Each
                // MoveNext is one stretch without a break, and the longest of them is kept for
                // this run.
                do longest = Math.Max(longest, Time(() => painting.MoveNext()));
                while (painting.Current == null);
                stops.Add(longest);
                // Encoding counts in the whole time, but not among the stretches.
                PNGEncoder.encode(painting.Current);
            });
            Report("  the game stands still for, at most", stops);
        }
    }

    // a build marks the stage again while pictures are on their way
    static void DrawAll(PlayedGame played)
    {
        // Redraw is called at least once; the loop ends when it answers false or the stage is no
        // longer dirty.
        played.Step();
        while (played.Host.Game.Redraw() && Stage.Dirty) Thread.Yield();
    }

    static double Time(Action action)
    {
        long start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static void Report(string name, IEnumerable<double> runs)
    {
        // With an even count this takes the upper of the two middle times: index 150 of 300. An
        // empty series would throw.
        double[] times = [.. runs.Order()];
        Console.WriteLine($"  {name,-60} {times[times.Length / 2],10:0.0000} ms");
    }
}
