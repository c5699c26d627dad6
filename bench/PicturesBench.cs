/*
 * Measures own pictures in one running game, first for memory, then for time. StepThrough swaps
 * two hats on character 1 with the arrows and prints the memory after 50 and after 500 steps.
 * RestInStudio puts all characters on the scene and times a step before and after they wear ten
 * pictures each. Add supplies both with plain square pictures, and StepThrough clears character 1
 * again before the studio is measured.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Bench;

/// <summary>Own pictures: what they add to a step of the studio, and what stepping through them leaves in memory.</summary>
static class PicturesBench
{
    const int LastSteps = 16;

    static readonly string[] worn = ["fronthair", "eyes", "mouth", "glasses", "shirt", "belt", "hat", "scarf", "cape", "weapon"];

    static void Run()
    {
        using var played = new PlayedGame();
        var game = played.Timeline;
        game.gotoAndStop("home");
        played.Step(60);

        StepThrough(played);
        RestInStudio(played);
    }

    static void StepThrough(PlayedGame played)
    {
        var game = played.Timeline;
        int hat = PictureCategory.Named("hat")!.Number;
        string first = Add(played, hat, side: 1024);
        Add(played, hat, side: 1024);
        game.Pictures.Assign(first, hat, PictureKeys.OnCharacter(1, hat), 0);
        game.Bars.otherbtx(null!);

        int done = 0;
        // The counter done carries on between the passes, so the second adds 450 steps to the
        // first 50. Similar figures for both mean that memory doesn't grow with the number of
        // steps.
        foreach (int steps in (int[])[50, 500])
        {
            // old tints are let go in batches, so the heap swings: what counts is the top of a swing
            long most = 0;

            // to and fro between the two, each time with a new placement and its tint
            for (; done < steps; done++)
            {
                game.Arrows.Step(PictureCategory.Named("hat")!, done % 2 == 0 ? 1 : -1);
                played.Step();
                played.Host.Game.Redraw();
                // GetTotalMemory(true) forces a collection, so it is asked only near the end: in
                // the first pass while done is 34 to 49.
                if (steps - done <= LastSteps) most = Math.Max(most, GC.GetTotalMemory(true));
            }
            Console.WriteLine($"  {$"most memory in the last {LastSteps} of {steps} arrow steps over pictures",-60} {most / 1e6,10:0.0} MB");
        }
        game.Pictures.Put(1, default);
    }

    static void RestInStudio(PlayedGame played)
    {
        var game = played.Timeline;
        for (int n = 1; n <= SceneRecord.Characters; n++)
        {
            game.scenechar[n] = Scene.OnScene;
            game.Slot(n).Stance = 1;
        }
        game.gotoAndStop("studio");
        played.Step(120);
        double plain = Measure.Time("a step of the studio with eight characters", played.Step);

        foreach (var category in worn.Select(part => PictureCategory.Named(part)!))
        {
            // All characters share the one picture of a category, so there are ten assets, however
            // many wear them.
            string id = Add(played, category.Number, side: 256);
            for (int n = 1; n <= SceneRecord.Characters; n++)
                game.Pictures.Assign(id, category.Number, PictureKeys.OnCharacter(n, category.Number), 0);
        }
        played.Step(120);
        // Counted from here, the changes show whether the stage was really at rest while the
        // dressed step was timed.
        long changes = Stage.Changes;
        double dressed = Measure.Time("  with ten pictures on each", played.Step);
        Console.WriteLine($"  {dressed / plain:0.00} times; {Stage.Changes - changes} changes of the stage");
        Measure.Time("  the same while anything on the stage moves", () =>
        {
            // Marking the stage before each step makes it count as changed even though nothing
            // moves.
            Stage.Dirty = true;
            played.Step();
        });
    }

    static string Add(PlayedGame played, int category, int side)
    {
        var bitmap = new BitmapData(side, side, true, 0xFF201020);
        bitmap.fillRect(new(side / 8, side / 8, side * 0.75, side * 0.75), 0xFFD03040);

        var library = played.Timeline.Pictures;
        var asset = library.NewAsset(category, "square.png", "PNG", side, side, PNGEncoder.encode(bitmap));
        library.Add(asset);
        // The decoded pixels are handed over under the asset's id, beside the PNG bytes that the
        // asset itself carries.
        library.Decoded.Offer(asset.Id, PictureBitmap.Of(bitmap));
        return asset.Id;
    }
}
