using System.Diagnostics;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Bench;

/// <summary>
/// What all features together cost, from the theme to the painters: whole frames of the home screen with an open tab, with them and without.
/// The two take turns, so that both meet the same noise.
/// </summary>
static class LookBench
{
    const int Turns = 200, Frames = 500;

    static void Run()
    {
        using var played = new PlayedGame();
        var game = played.Timeline;
        game.gotoAndStop("home");
        game.Bars.hairbtx(null!);

        Compare("a frame at rest, hair open", played, Frames, played.Step);
        Compare("of that, the stage's step alone", played, Frames, Stage.Current!.Tick);
        Compare("a frame in which the picture is built anew", played, Frames / 20, () =>
        {
            DisplayObject.MarkDirty();
            played.Step();
            played.Host.Game.Redraw();
        });
    }

    static void Compare(string name, PlayedGame played, int frames, Action frame)
    {
        var host = (CustomiseScreen)played.Timeline.custombox;
        List<(double Ms, long Bytes)> with = [], without = [];
        for (int turn = 0; turn < Turns; turn++)
        {
            with.Add(Time());
            host.Host.Detach();
            without.Add(Time());
            host.Host.Boot(played.Timeline);
        }

        var (dressed, bare) = (with.Order().ElementAt(Turns / 2), without.Order().ElementAt(Turns / 2));
        Console.WriteLine($"  {name,-60} {dressed.Ms,10:0.0000} ms {dressed.Bytes,12:N0} bytes");
        Console.WriteLine($"  {"  without the features",-60} {bare.Ms,10:0.0000} ms {bare.Bytes,12:N0} bytes");
        Console.WriteLine($"  {"  so it costs",-60} {dressed.Ms / bare.Ms,10:0.00} times as much");

        (double, long) Time()
        {
            played.Step(24);    // until all has faded in
            frame();
            long start = Stopwatch.GetTimestamp(), bytes = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < frames; i++) frame();
            return (Stopwatch.GetElapsedTime(start).TotalMilliseconds / frames, (GC.GetAllocatedBytesForCurrentThread() - bytes) / frames);
        }
    }
}
