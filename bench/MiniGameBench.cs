using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Bench;

/// <summary>A step of the stage in each mini-game at its highest tier, with nobody playing and lives that never run out.</summary>
static class MiniGameBench
{
    const double FrameMs = 1000.0 / 60;
    const int HighScore = 1000, WarmUp = 600, Counted = 2000;

    static void Run()
    {
        Console.WriteLine($"  reference: one frame at 60 Hz, {FrameMs:0.0} ms");
        for (int number = 1; number <= GameRules.All.Length; number++)
        {
            using var played = new PlayedGame();
            var game = played.Timeline;
            MovieClip.FrameGuard = null;
            game.gotoAndStop("home");
            game.minigame = number;
            game.gotoAndStop("gamespage");
            game.Round.GoToGame();
            game.scorex = game.gamequestions = HighScore;
            game.livesx = int.MaxValue;
            played.Step(WarmUp);

            var (quiet, allocating) = CountAllocations(game);
            double ms = Measure.Time($"a step of {game.Showing!.GetType().Name}", Stage.Current!.Tick);
            Console.WriteLine($"    1/{FrameMs / ms:0} of the reference; {allocating} of {quiet} quiet steps allocate");
        }
    }

    /// <summary>A step is quiet when it brings no score, costs no life and starts no sound.</summary>
    static (int Quiet, int Allocating) CountAllocations(MainTimeline game)
    {
        int quiet = 0, allocating = 0;
        for (int step = 0; step < Counted; step++)
        {
            var before = (game.scorex, game.livesx, game.myChannel2);
            long bytes = GC.GetAllocatedBytesForCurrentThread();
            Stage.Current!.Tick();
            bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
            if (!before.Equals((game.scorex, game.livesx, game.myChannel2))) continue;

            quiet++;
            if (bytes > 0) allocating++;
        }
        return (quiet, allocating);
    }
}
